/*
 * Lists the line-up of debates and opens the copy of whoever is picked. Reset fills the window
 * from a reply, whether it is new or already open, and a row asks for its copy by number.
 */
namespace Varnok;

/// <summary>The line-up of debates: whose points and arts are set?</summary>
public sealed class BW_LD_Setting : TopWinTitleWin<BW_LD_SettingOne>
{
    public BW_LD_Setting() => m_oTitleL.Text = "论道设定";

    public static BW_LD_Setting? GI() => Session.Current.Stage.Find<BW_LD_Setting>();

    public void Reset(WS_LD_PD_ListRC line)
    {
        ClearSV();
        // Index counts from 0, the places from 1; CB sends this number as idx.
        foreach (var (i, one) in line.list.Index()) listP.Add(new(this, one, i + 1));
    }
}

/// <summary>Somebody of the line-up.</summary>
public sealed class BW_LD_SettingOne : Widget
{
    readonly int m_oIdx;

    internal BW_LD_SettingOne(BW_LD_Setting page, WS_LD_PD_ListRC_One one, int idx)
    {
        (Window, m_oIdx, m_oC.Parent, m_oC.cb) = (page, idx, this, CB);
        (Place.Text, m_oNameL.Text, IsSet) = ($"{idx}", one.n, one.is_full_jd);
        (m_oSettingL.Text, m_oSettingL.Colour) = IsSet ? ("已设定", "00FF00") : ("未设定", "FF8400");
    }

    public Label Place { get; } = new();
    public Label m_oNameL { get; } = new();
    public Label m_oSettingL { get; } = new();
    public BtnC m_oC { get; } = new() { Text = "设定" };

    public bool IsSet { get; }

    /// <summary>
    /// Without m_oPD in the reply nothing opens. WS_LD_PD_List goes along as a callback: once run,
    /// it asks for the line-up again and refills this window if it is still open.
    /// </summary>
    void CB() => DebateMessages.Copy.Ask(new() { idx = m_oIdx }, found =>
    {
        if (found.m_oPD is { } copy)
            UIManage.GI().ShowPD_FT_Win(Window, copy, BattleStateMenu.Debate, BW_Rank_Ma.WS_LD_PD_List);
    });
}
