namespace Varnok;

public sealed partial class BattleStateMenu
{
    const string OnlyOnline = "该功能剧情模式无法使用。";

    public ValueLabel m_oLianTi { get; } = new("炼体经验");
    public ValueLabel m_oXiuZhen { get; } = new("修真经验");
    public ValueLabel m_oMaxJD { get; } = new("可加上限");
    public ValueLabel m_oUseJD { get; } = new("可用点数");
    /// <summary>What the granted points are worth (评级), as a realm.</summary>
    public ValueLabel m_oPJ { get; } = new("评级");

    /// <summary>The six attributes. Only the shared world gives points to spend on them.</summary>
    public IReadOnlyList<ValueLabel> Points { get; } =
        [.. new[] { "敏捷", "体质", "力量", "灵力", "神识", "耐力" }.Select(name => new ValueLabel(name) { Name = name, Tapped = JiaDian })];

    static void JiaDian() => UIManage.GI().Refuse(OnlyOnline);

    void FlushPoints()
    {
        m_oLianTi.Set((long)m_oPD.BodyExp);
        m_oXiuZhen.Set((long)m_oPD.XiuZhenExp);
        m_oMaxJD.Set(m_oPD.JD_getMax() - m_oPD.JD_getAdd());
        m_oUseJD.Set(m_oPD.JD_getPJ_Num() - m_oPD.JD_getAdd());
        m_oPJ.V.Text = XiuLianJingJie.GI().getCanToJJ(m_oPD.JD_getPJ_Num() / 3 + 1, false, true)?.name[..2] + "期";
        foreach (var row in Points) row.Set(m_oPD.JD_getPD(row.Name));
    }
}
