using System.Globalization;
using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>
/// The gifts (礼包) of the world above: good advice, something for coming each day, for a feast, and for bringing friends. Only
/// those that exist have a tab: nobody can follow into a world of one's own.
/// </summary>
public sealed partial class GiftMa : TopWinBase
{
    const string Advice = "攻略", Daily = "签到", Feast = "节日", Share = "分享",
        AdviceText = "门房抄的，抄了三百年，错字改得差不多了。\n先看第一页，别的等撞了墙再看。",
        DailyText = "每天来一回，门房替你记一笔。\n七天一轮，样样不同。\n头一天是灵石，往后他不肯说。";

    /// <summary>Whoever arranges apprenticeships lives above.</summary>
    static string ShareText => "把邀请码抄给朋友，或者把他的写在底下。\n写了，你们就是好友，能写信、送东西；\n头一回写，两边各有一份礼。\n"
        + $"（收徒弟用接引码，找{(ManageSave.IsAncestor ? "" : "上界")}门板桌的陆姑姑。）";

    public GiftMa()
    {
        Tabs = [.. (KV.GI().Server.IsWhole ? new[] { Advice, Daily, Share, Feast } : [Advice, Daily, Feast])
            .Select(gift => new BtnC { Name = gift, Text = gift, Window = this, cb = () => ClickOne(gift) })];
        Own(m_oText, m_oNextL, BackButton, Take, m_oInput, m_oInvited);
        (BackButton.cb, Take.cb, m_oInvited.cb) = (Remove, OnTake, Thank);
        ClickOne(KV.isAbove && !DoneToday.GI().IsOver(DoneToday.SignIn) ? Daily : Advice);
    }

    public Label m_oTitle { get; } = new();
    public Label m_oText { get; } = new();
    /// <summary>From when on there is something again.</summary>
    public Label m_oNextL { get; } = new();
    public BtnC BackButton { get; } = new() { Text = "返回" };
    public BtnC Take { get; } = new() { Text = "领取" };
    public IReadOnlyList<BtnC> Tabs { get; }

    /// <summary>So many signs has the code with which one brings others.</summary>
    public const int InvitationLength = 8;

    /// <summary>The code of the friend who brought the player, or the whole message in which he has sent it.</summary>
    public Input m_oInput { get; } = new() { Hint = "朋友的邀请码", MaxLength = 100 };
    public BtnC m_oInvited { get; } = new() { Text = "使用" };

    /// <summary>The gift that is shown.</summary>
    [ObservableProperty]
    [NotifyPropertyChangedFor(nameof(IsShare))]
    public partial string Page { get; private set; } = "";

    public bool IsShare => Page == Share;

    /// <summary>Today is no feast.</summary>
    bool isPlainDay;

    /// <summary>Whoever has written down a friend's code means that one.</summary>
    public override BtnC MainButton => IsShare && m_oInput.Text.Length > 0 ? m_oInvited : Take;

    /// <summary>What the feast brings only the world above knows.</summary>
    void ClickOne(string gift)
    {
        if (gift == Advice) Show(gift, AdviceText);
        else if (gift == Daily) Show(gift, DailyText);
        else if (gift == Share) Show(gift, ShareText);
        else GiftMessages.FeastGift.Ask(new() { isPre = true }, found =>
        {
            isPlainDay = found.isNone;
            Show(gift, found.s);
        });
    }

    void Show(string gift, string text)
    {
        (Page, m_oTitle.Text, m_oText.Text) = (gift, gift == Advice ? "查看攻略" : gift + "礼包", text);
        ShowTake();
    }

    void ShowTake()
    {
        var today = DoneToday.GI();
        bool isTaken = Page == Daily && today.IsOver(DoneToday.SignIn) || Page == Feast && today.IsOver(DoneToday.Feast);
        Take.IsEnabled = !isTaken && !(Page == Feast && isPlainDay);
        Take.Text = Page switch { Advice => "翻开", Share => "我的邀请码", _ => isTaken ? "今天领过了" : "领取" };
        m_oNextL.Text = Page == Daily && !Take.IsEnabled && today.Until > 0
            ? G_Fun.getDT_ByInt(today.Until).ToString("按你桌上的钟，H:mm起有下一份。", CultureInfo.InvariantCulture)
            : "";
    }

    /// <summary>Something was taken, or a new day has begun while the player looks at yesterday's.</summary>
    public override void HearOfToday()
    {
        bool wasOver = !Take.IsEnabled;
        ShowTake();
        if (wasOver && Take.IsEnabled && Page == Daily) m_oText.Text = DailyText;
    }

    /// <summary>A feast has begun, or is over.</summary>
    public override void HearOfMidnight()
    {
        if (Page == Feast) ClickOne(Feast);
    }

    void OnTake()
    {
        if (Page == Advice) UIManage.GI().ShowUpdate(this, "入门教程");
        else if (Page == Daily) Unpack(done => GiftMessages.SignIn.Ask(_ => done(), _ => done()));
        else if (Page == Share) GiftMessages.Invitation.Ask(own =>
        {
            Take.Text = own.yqm ?? "";
            Session.Current.Computer.Clipboard.Put(Take.Text);
            UIManage.GI().ShowCenterText("邀请码已复制，贴给朋友就行。");
        });
        else Unpack(done => GiftMessages.FeastGift.Ask(new(), _ => done(), _ => done()));
    }

    /// <summary>What lay in the bag stays to be read.</summary>
    void Unpack(Action<Action> ask)
    {
        UIManage.GI().Tale = m_oText;
        ask(() =>
        {
            UIManage.GI().Tale = null;
            ShowTake();
        });
    }

    /// <summary>To the codes by which friends find each other.</summary>
    internal void Invite() => ClickOne(Share);

    void Thank()
    {
        if (m_oInput.Text.Length == 0) UIManage.GI().Refuse("请输入邀请码");
        else Accept(G_Fun.CodeIn(m_oInput.Text, InvitationLength), () => m_oInput.Text = "");
    }

    /// <summary>Makes friends with whoever has given the player this code.</summary>
    internal static void Accept(string invitation, Action? done = null) => GiftMessages.Invited.Ask(new() { yqm = invitation }, _ =>
    {
        done?.Invoke();
        UIManage.GI().ShowCenterText("写上了，你们是好友了。" + (SeverInfo.GI().isYJ() ? "等你回了家，就能写信。" : "信在消息的师徒里。"));
    });
}

/// <summary>What is asked about gifts. The gifts themselves come as news of the bag.</summary>
public static class GiftMessages
{
    public static readonly Request<WS_NormalRC> SignIn = new(WS_Enum.WS_FreeFS_QianDao);
    public static readonly Request<WS_FreeFS_GetJieRiC, WS_FreeFS_GetJieRiRC> FeastGift = new(WS_Enum.WS_FreeFS_GetJieRi);

    /// <summary>The code with which the player brings others. If he asks for it to tell somebody, it says whom: the number of his account.</summary>
    public static readonly Request<WS_UI_FengXiangRC> Invitation = new(WS_Enum.WS_UI_FengXiang);

    /// <summary>Tells by whose code one came.</summary>
    public static readonly Request<WS_UI_YaoQingC, WS_NormalRC> Invited = new(WS_Enum.WS_UI_YaoQing);
}

public sealed class WS_FreeFS_GetJieRiC
{
    /// <summary>Only asks which feast it is.</summary>
    public bool isPre;
}

public sealed class WS_FreeFS_GetJieRiRC : WS_NormalRC
{
    public bool isPre;
    /// <summary>There is no feast today.</summary>
    public bool isNone;
    /// <summary>About the feast.</summary>
    public string s = "";
}

public sealed class WS_UI_FengXiangRC : WS_NormalRC
{
    public string? yqm;
}

public sealed class WS_UI_YaoQingC
{
    public string? yqm;
}

public sealed partial class UIManage
{
    public void ShowGiftWin(Window? from = null) => Stage.Add(new GiftMa { m_oFromGo = from });

    /// <summary>The player's own invitation, and a place for that of a friend.</summary>
    public void ShowInvitation(Window? from) => Stage.Add(new GiftMa { m_oFromGo = from }).Invite();
}
