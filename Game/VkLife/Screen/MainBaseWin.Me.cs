namespace Varnok;

public sealed partial class MainBaseWin
{
    const string BackText = "返回";

    /// <summary>The protagonist's own card.</summary>
    public void Me()
    {
        var player = getPD();
        var card = Card(player.getName(), $"这是你自己，今年{player.m_uAge}岁。{StandingAndRealms(player, "你")}{Bottleneck()}", [BackText], ME_CB);
        ShowCard(card, portrait: player.m_sTouXiang, layout: new() { slider_list = PersonBars(player) });
    }

    public void ME_CB(string a_n, CharacterWin win)
    {
        if (a_n == BackText) CharacterManage.GI().StartRemoveCharacterWin();
    }

    /// <summary>The state menu.</summary>
    public void TouXiang()
    {
        if (isClickSave) Save(false);
        Manage.GI().playerMusic("菜单1");
        CStateManage.GI().Show(this);
    }

    /// <summary>Save whenever the state button is tapped.</summary>
    public bool isClickSave { get; set; }

    /// <summary>Power, wealth and charm as a card shows them.</summary>
    static List<C_WinSliderD> PersonBars(M_PData person) =>
    [
        PersonBar("战力", "参考战斗力", Calculate.getFT(person)),
        PersonBar("财富", "参考灵石", (int)person.getLS_Num()),
        PersonBar("魅力", "魅力", person.m_uMeiLi),
    ];

    /// <summary>Its length compares with the greatest there are, so it also says its number.</summary>
    static C_WinSliderD PersonBar(string name, string measure, int value) =>
        new(name, VK_Game.GI().getPD_SliderRate(measure, value), value.ToString());

    /// <summary>Place in the sect, body realm and cultivation realm.</summary>
    string StandingAndRealms(M_PData person, string who)
    {
        var standing = string.IsNullOrEmpty(person.m_oZM_Name) || string.IsNullOrEmpty(person.m_oJob)
            ? "" : $"\n{who}是{person.m_oZM_Name}的{person.m_oJob}。";
        var body = XiuLianJingJie.GI().getZhiZiColorS(person, JJEnum.炼体, false);
        var cultivation = XiuLianJingJie.GI().getZhiZiColorS(person, JJEnum.修真, false);
        return $"{standing}\n\n{who}炼体造诣在{body}\n{who}修真境界在{cultivation}{BestArt(person, who)}";
    }

    /// <summary>Why somebody of the same realm is so much stronger: the art he knows, and where he has it from.</summary>
    string BestArt(M_PData person, string who)
    {
        if (BestArtOf(person) is not { } art) return "";
        var beside = person.m_bIsPlayer || person.m_oJob != getPD().m_oJob || BestArtOf(getPD()) != null ? "" : "你练的还是入门发的薄本子。";
        return $"\n{who}最拿手的是《{art}》。{beside}{(VK_Game.PastOf(person) is { Length: > 0 } past ? "\n" + past : "")}";
    }

    /// <summary>Null for those who know only what everybody is given.</summary>
    static string? BestArtOf(M_PData person) =>
        person.m_dicPD_BagWG.Values.SelectMany(arts => arts).Where(art => art.isEquip).MaxBy(art => ManageWuGong.GI().getFT(art.lsName))?.lsName
            is { } best && !best.StartsWith("基础", StringComparison.Ordinal) ? best : null;
}
