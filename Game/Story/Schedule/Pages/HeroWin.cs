namespace Varnok;

/// <summary>What the days have made of the player (个人): his purse, his practice, his crafts, and how the last day went.</summary>
public sealed class HeroWin : TopWinBase
{
    const string NoDayYet = "日程还是空的。排上几样，晚上这里就有话说。";
    const string NoEveningYet = "今天的日程排好了。等到晚上，这里就有话说。";

    public HeroWin()
    {
        Own(Face, m_oTitle, BackButton, Market, m_pDayEndA_Data);
        (BackButton.cb, Market.cb) = (Remove, () => SparShop.Open(this));
        m_pDayEndA_Data.LinkTapped = C_PData.GI().Replay;
        Flush();
    }

    static M_PData Player => ManagePerson.GI().m_oPlayerPD;

    /// <summary>His portrait; a tap shows him among all others.</summary>
    public string Portrait { get; } = Player.Face;
    public BtnC Face { get; } = TablePersonInfo.Portrait4(() => Player);
    public Label m_oTitle { get; } = new() { Text = "个人" };
    public BtnC BackButton { get; } = new() { Text = "返回" };
    public BtnC Market { get; } = new() { Text = "集市" };

    public IReadOnlyList<ValueLabel> Values { get; } = [.. new[] { "晶石", "家族", "修真", "炼体", "精力" }.Select(value => new ValueLabel(value))];

    /// <summary>The crafts he has begun.</summary>
    public IReadOnlyList<ValueLabel> Crafts { get; } = [.. (Player.m_dicLSD ?? []).Values.Select(Craft)];

    /// <summary>The last day's log.</summary>
    public Label m_pDayEndA_Data { get; } = new();

    static ValueLabel Craft(PDLifeSkillData skill)
    {
        var craft = new ValueLabel($"{skill.lsName} lv.{skill.lsLV + 1}");
        if (skill.lsLV < skill.getMaxLV()) craft.Set(skill.nowExp, skill.Skill!.lvExp[skill.lsLV]);
        else craft.V.Text = "已经满级";
        return craft;
    }

    /// <summary>Shows him as he is now.</summary>
    internal void Flush()
    {
        long[] now = [Player.Spar, Player.m_uJiaZu, (long)Player.XiuZhenExp, (long)Player.BodyExp, Player.Energy];
        foreach (var (label, value) in Values.Zip(now)) label.Set(value);
        m_pDayEndA_Data.Text = Player.m_sDayLog ?? (Player.getIsFullDefaultAction4Day(TimeManage.GI().m_oD.getNum()) ? NoEveningYet : NoDayYet);
    }
}
