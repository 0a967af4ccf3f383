using System.Globalization;

namespace Varnok;

/// <summary>Asks the auction house, and hands what it answers to the open windows.</summary>
public static class PM_Ma
{
    const string NowWatched = "你已经关注该竞拍";
    internal const string LastKind = "PM_UI_BuyMa_Type";

    /// <summary>Goes into the house.</summary>
    public static void JingPai() => AuctionMessages.Kinds.Ask(UIManage.GI().ShowJingPai);

    public static void Sell() => UIManage.GI().ShowPM_Sell();

    public static void GuanZhuWin() =>
        AuctionMessages.Watched.Ask(new(), UIManage.GI().ShowPM_GuanZhu);

    /// <summary>What there is of a kind. The house opens on it the next time, too.</summary>
    public static void PM_GID_Type(string type)
    {
        ManageSetting.GI().SetString(LastKind, type);
        AuctionMessages.OfKind.Ask(new() { type = type }, rc => PM_UI_BuyMa.GI()?.ShowNames(rc, type));
    }

    /// <summary>The lots of one thing.</summary>
    public static void FreePM_GID_Type(WS_FreePM_GID_NameC ask) =>
        AuctionMessages.OfName.Ask(ask, rc =>
        {
            if (PM_UI_BuyMa.GI() is { } house && house.WaitsFor(ask)) house.WS_FreePM_GID_Name(rc, ask.n);
        }, isAside: ask.isAgain);

    /// <summary>Shows one lot; the open one is shown anew, and whoever has closed it meanwhile doesn't get it back.</summary>
    /// <param name="pm_id">Its number.</param>
    /// <param name="from">The window that steps aside for it.</param>
    public static void WS_FreePM_GID_BuyOneRC(int pm_id, Window? from)
    {
        bool isAgain = PM_UI_Detail_Ma.GI()?.getPM_ID() == pm_id;
        AuctionMessages.Look.Ask(new() { pm_id = pm_id }, rc =>
        {
            if (PM_UI_Detail_Ma.GI() is { } open) open.FlushUI(rc);
            else if (!isAgain) UIManage.GI().ShowPM_Detail(rc, Actor.Alive(from));
        }, isAside: isAgain);
    }

    public static void WS_FreePM_JingPai(int pm_id, int m) => AuctionMessages.Bid.Ask(new() { pm_id = pm_id, m = m }, rc =>
    {
        if (PM_UI_Detail_Ma.GI() is { } open) open.m_oInputL.Text = "";
        WS_FreePM_GID_BuyOneRC(rc.pm_id, null);
        PM_UI_BuyMa.GI()?.HearOfBid();
        RefreshWatched();
        UIManage.GI().ShowCenterText(NowWatched);
    }, _ => Refresh(pm_id));

    public static void WS_FreePM_Sell(WS_FreePM_SellC ask) => AuctionMessages.Sell.Ask(ask, _ =>
    {
        PM_SellUI_Ma.GI()?.HasSold();
        UIManage.GI().ShowCenterText(NowWatched);
    });

    public static void WS_FreePM_GuanZhu(int pm_id, bool isGZ) => AuctionMessages.Watch.Ask(new() { pm_id = pm_id, isGZ = isGZ }, rc =>
    {
        if (PM_UI_Detail_Ma.GI() is not { } open) return;
        UIManage.GI().ShowCenterText(rc.isGZ ? "关注成功" : "取消成功");
        open.SetGZ(rc.isGZ);
        RefreshWatched();
    });

    /// <summary>Somebody has bid for a lot that the player watches or looks at.</summary>
    public static void WS_FreePM_FlushJP(WS_FreePM_FlushJP_RC bid)
    {
        if (!ManageSave.GI().HasGame || ManageSave.getSDE() != SaveDataE.YueKa_FS) return;
        if (!bid.isUnGZ || PM_UI_Detail_Ma.GI()?.getPM_ID() == bid.pm_id) // whoever has turned away from it wants to hear no more
            UIManage.GI().ShowCenterText($"{UI_Fun.Quote(bid.pd_n)}刚才以{bid.ls}灵石竞拍了{bid.gid_n}");
        Refresh(bid.pm_id);
        PM_UI_BuyMa.GI()?.HearOfBid();
        RefreshWatched();
    }

    /// <summary>Something has changed among the lots that the player watches.</summary>
    internal static void RefreshWatched()
    {
        if (PM_GuanZhuMa.GI() != null) AuctionMessages.Watched.Ask(new(), rc => PM_GuanZhuMa.GI()?.Flush(rc), isAside: true);
    }

    /// <summary>Shows a lot anew if it is the open one.</summary>
    static void Refresh(int pm_id)
    {
        if (PM_UI_Detail_Ma.GI()?.getPM_ID() == pm_id) WS_FreePM_GID_BuyOneRC(pm_id, null);
    }

    /// <summary>What a number says that the player wrote; null when it is none, which he is told.</summary>
    internal static int? Number(Input written)
    {
        if (int.TryParse(written.Text, NumberStyles.None, CultureInfo.InvariantCulture, out int number) && number > 0)
            return number;
        UIManage.GI().Refuse("输入错误。");
        return null;
    }

    /// <summary>The rules beside a button.</summary>
    internal static void ShowRules(BtnC at, string which)
    {
        if (ManageExplains.GI().getExplainByName(which) is { } rules)
            UIManage.GI().ShowExplain(at, rules.name, rules.explain, rules.type);
    }
}

public sealed partial class UIManage
{
    public void ShowJingPai(WS_FreePM_BaseTypeRC rc) => FromScreen(new PM_UI_BuyMa()).Init(rc);

    public void ShowPM_Detail(WS_FreePM_GID_BuyOneRC rc, Window? from = null) =>
        Stage.Add(new PM_UI_Detail_Ma { m_oFromGo = from ?? Session.Current.Screen as Window }).FlushUI(rc);

    public void ShowPM_Sell() => FromScreen(new PM_SellUI_Ma()).Init();

    public void ShowPM_GuanZhu(WS_FreePM_GuanZhuListRC rc) => FromScreen(new PM_GuanZhuMa()).Flush(rc);
}
