/*
 * Shows the economy index and the player's two shares, from auctions and from jade, and lets him
 * claim them. ShowJingJiWin opens the window and at once hands the server's figures to Flush(rc).
 * The purse isn't among those: the Flush without arguments reads it from ManagePerson. A claim
 * changes no figure here; its answer, like midnight, only asks for the figures anew.
 */
using System.Globalization;

namespace Varnok;

/// <summary>How trade goes above (经济 JingJi), and the player's share of it.</summary>
public sealed class JingJiWin : TopWinBase, IShowsPerson
{
    /// <summary>
    /// Sent as they stand as the type of a claim, so they must stay the words that the server
    /// knows.
    /// </summary>
    const string Auction = "拍卖", Jade = "仙玉";

    public JingJiWin()
    {
        Own(m_oClose, m_oC_PM, m_oC_XY, m_oC_PM_LQ, m_oC_XY_LQ, m_oPM, m_oXY, m_oJingJiZhiShuL, m_oPM_SaveL,
            m_oXY_SaveL, m_oPD_LS_NumL, m_oPM_DayL, m_oXY_SumL);
        m_oClose.cb = Remove;
        (m_oC_PM.cb, m_oC_XY.cb) = (() => ClickShow("拍卖灵石", m_oPM), () => ClickShow("仙玉灵石", m_oXY));
        (m_oC_PM_LQ.cb, m_oC_XY_LQ.cb) = (() => Take(Auction), () => Take(Jade));
    }

    public BtnC m_oClose { get; } = new() { Text = "返回" };
    /// <summary>What the two shares are.</summary>
    public BtnC m_oC_PM { get; } = new() { Text = "说明" };
    public BtnC m_oC_XY { get; } = new() { Text = "说明" };
    public BtnC m_oC_PM_LQ { get; } = new() { Text = "领取" };
    public BtnC m_oC_XY_LQ { get; } = new() { Text = "领取" };

    public Label m_oPM { get; } = new() { Text = "拍卖分红" };
    public Label m_oXY { get; } = new() { Text = "仙玉返利" };
    public Label m_oJingJiZhiShuL { get; } = new();
    public Label m_oPM_SaveL { get; } = new();
    public Label m_oXY_SaveL { get; } = new();
    public Label m_oPD_LS_NumL { get; } = new();
    public Label m_oPM_DayL { get; } = new();
    public Label m_oXY_SumL { get; } = new();

    public static JingJiWin? GI() => Session.Current.Stage.Find<JingJiWin>();

    /// <summary>
    /// A share below 1 puts its claim button out of reach; at exactly 1 it can be claimed.
    /// </summary>
    public void Flush(WS_EC_GetInfoRC rc)
    {
        Flush();
        // The invariant culture keeps the index alike on each machine: 1234.56 becomes 1,234.6.
        m_oJingJiZhiShuL.Text = string.Create(CultureInfo.InvariantCulture, $"经济指数:{rc.jj_zhishu:N1} ({rc.pm_pd_count})");
        (m_oPM_SaveL.Text, m_oXY_SaveL.Text) = ($"拍:{rc.un_get_pm_ls}", $"仙:{rc.un_get_xy_ls}");
        (m_oPM_DayL.Text, m_oXY_SumL.Text) = ($"今日可领取:{rc.pm_ls}", $"总共可领取:{rc.xy_ls}");
        (m_oC_PM_LQ.IsOutOfReach, m_oC_XY_LQ.IsOutOfReach) = (rc.pm_ls < 1, rc.xy_ls < 1);
    }

    /// <summary>Shows the purse as it is now.</summary>
    public void Flush() => m_oPD_LS_NumL.Text = ManagePerson.GI().Purse;

    /// <summary>The fees of the day that is over are shared now.</summary>
    public override void HearOfMidnight() => FS_Ma.WS_EC_GetInfo();

    static void Take(string type) => DeedMessages.TakeShare.Ask(new() { type = type }, _ => FS_Ma.WS_EC_GetInfo());

    static void ClickShow(string type, Label at)
    {
        // A word without an explanation opens nothing.
        if (ManageExplains.GI().getExplainByName(type) is { } word)
            UIManage.GI().ShowExplain(at, word.name, word.explain, word.type, word.getAddKV(1));
    }
}
