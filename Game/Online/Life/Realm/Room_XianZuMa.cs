/*
 * Fills its labels once, in the constructor, from the player's own character and from fighting
 * values calculated for him, and hands the start button to the page's StartGame; nothing here
 * refreshes the labels later.
 */
namespace Varnok;

/// <summary>The ancestor as he stands above, before he is played.</summary>
public sealed class Room_XianZuMa : Widget
{
    internal Room_XianZuMa(RoomMa page)
    {
        Window = page;
        (m_oStart.Parent, m_oStart.cb) = (this, page.StartGame);
        var person = ManagePerson.GI().m_oPlayerPD;
        // Calculated with isAddEquit off, so the two maxima below leave out what equipment would
        // add.
        var fighter = Calculate.getBRD_ByPData(person, isAddEquit: false);
        (m_oNameL.Text, Portrait.Picture) = (Manage.GI().m_sNickName, person.Face);
        // The maximum stands in both places, so a present loss of health doesn't show here.
        m_oHP_L.Set(fighter.max_hp, fighter.max_hp);
        m_oMP_L.Set(fighter.max_mp, fighter.max_mp);
        // The cast drops the fraction: 899.9 is shown as 899.
        m_oBodyL.Set((long)person.BodyExp);
        m_oXiuZhenL.Set((long)person.XiuZhenExp);
        m_oBodyZZ_L.Set(person.m_uB_ZhiZi);
        m_oXiuZhenZZ_L.Set(person.m_uX_ZhiZi);
        m_oMeiLiL.Set(person.GetMeiLi());
        m_oLingShiL.Set((long)person.getLS_Num());
        m_oLianDanL.Set(person.m_oLS.ld_zz);
        m_oLianQiL.Set(person.m_oLS.lq_zz);
    }

    public Sprite Portrait { get; } = new();
    public Label m_oNameL { get; } = new();
    public ValueLabel m_oHP_L { get; } = new("气血");
    public ValueLabel m_oMP_L { get; } = new("真气");
    public ValueLabel m_oBodyL { get; } = new("炼体");
    public ValueLabel m_oXiuZhenL { get; } = new("修真");
    public ValueLabel m_oBodyZZ_L { get; } = new("炼体资质");
    public ValueLabel m_oXiuZhenZZ_L { get; } = new("修真资质");
    public ValueLabel m_oMeiLiL { get; } = new("魅力");
    public ValueLabel m_oLingShiL { get; } = new("灵石");
    public ValueLabel m_oLianDanL { get; } = new("炼丹资质");
    public ValueLabel m_oLianQiL { get; } = new("炼器资质");

    /// <summary>
    /// This order is its own: the craft aptitudes come before charm and stones. A new label must be
    /// added here too, or the list lacks it.
    /// </summary>
    public IReadOnlyList<ValueLabel> Values => [m_oHP_L, m_oMP_L, m_oBodyL, m_oXiuZhenL, m_oBodyZZ_L, m_oXiuZhenZZ_L, m_oLianDanL, m_oLianQiL, m_oMeiLiL, m_oLingShiL];

    public BtnC m_oStart { get; } = new() { Text = "开始" };
}
