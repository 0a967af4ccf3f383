using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>The gifts (礼包) of the world above: one for coming each day, one for a feast. Only those that exist have a tab.</summary>
public sealed partial class GiftMa : TopWinBase
{
    const string Daily = "签到", Feast = "节日",
        DailyText = "每天来一回，门房替你记一笔。\n七天一轮，样样不同。\n头一天是灵石，往后他不肯说。";

    public GiftMa()
    {
        Tabs = [.. new[] { Daily, Feast }.Select(gift => new BtnC { Name = gift, Text = gift, Window = this, cb = () => ClickOne(gift) })];
        Own(BackButton, Take);
        (BackButton.cb, Take.cb) = (Remove, OnTake);
        Show(Daily, DailyText);
    }

    public Label m_oTitle { get; } = new();
    public Label m_oText { get; } = new();
    public BtnC BackButton { get; } = new() { Text = "返回" };
    public BtnC Take { get; } = new() { Text = "领取" };
    public IReadOnlyList<BtnC> Tabs { get; }

    /// <summary>The gift that is shown.</summary>
    [ObservableProperty]
    public partial string Page { get; private set; } = "";

    public override BtnC MainButton => Take;

    /// <summary>What the feast brings only the world above knows.</summary>
    void ClickOne(string gift)
    {
        if (gift == Daily) Show(gift, DailyText);
        else GiftMessages.FeastGift.Ask(new() { isPre = true }, found => Show(gift, found.s));
    }

    void Show(string gift, string text) => (Page, m_oTitle.Text, m_oText.Text) = (gift, gift + "礼包", text);

    void OnTake()
    {
        if (Page == Daily) GiftMessages.SignIn.Ask();
        else GiftMessages.FeastGift.Ask(new());
    }
}

/// <summary>What is asked about gifts. The gifts themselves come as news of the bag.</summary>
public static class GiftMessages
{
    public static readonly Request<WS_NormalRC> SignIn = new(WS_Enum.WS_FreeFS_QianDao);
    public static readonly Request<WS_FreeFS_GetJieRiC, WS_FreeFS_GetJieRiRC> FeastGift = new(WS_Enum.WS_FreeFS_GetJieRi);
}

public sealed class WS_FreeFS_GetJieRiC
{
    /// <summary>Only asks which feast it is.</summary>
    public bool isPre;
}

public sealed class WS_FreeFS_GetJieRiRC : WS_NormalRC
{
    public bool isPre;
    /// <summary>About the feast.</summary>
    public string s = "";
}

public sealed partial class UIManage
{
    public void ShowGiftWin(Window? from = null) => Stage.Add(new GiftMa { m_oFromGo = from });
}
