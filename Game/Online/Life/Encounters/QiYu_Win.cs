using System.Globalization;
using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>The player's encounters: five slots, and for an empty one those that he can choose from.</summary>
public sealed partial class QiYu_Win : TopWinTitleWin<QiYu_WinOne>, IShowsPerson
{
    public const string Running = "获取", Choosing = "选择", Luck = "奇缘石", TooLittleLuck = "奇缘石不足。";
    public const int Slots = 5;

    /// <summary>Stones of luck for others to choose from.</summary>
    public const int PriceOfOthers = 3;

    int m_oSelIdx;

    public QiYu_Win()
    {
        Own(m_oClose, m_oFlushC, m_oQiYuanShiL, m_oPlaceL, m_oXDL);
        m_oTitleL.Text = "奇遇";
        (m_oClose.cb, m_oFlushC.cb) = (Back, FlushCB);
    }

    public BtnC m_oClose { get; } = new() { Text = "返回" };
    /// <summary>Draws other encounters to choose from.</summary>
    public BtnC m_oFlushC { get; } = new() { Text = "刷新" };
    public Label m_oQiYuanShiL { get; } = new();
    /// <summary>Where fortune is kind today.</summary>
    public Label m_oPlaceL { get; } = new();
    /// <summary>The player's action points, or when there will be others to choose from.</summary>
    public Label m_oXDL { get; } = new();

    /// <summary>获取: the slots. 选择: those to choose from.</summary>
    [ObservableProperty]
    public partial string Mode { get; private set; } = Running;

    public static QiYu_Win? GI() => Session.Current.Stage.Find<QiYu_Win>();

    /// <summary>Asks for the slots, and shows them.</summary>
    public static void WS_QY_List() => EncounterMessages.List.Ask(told =>
    {
        if (GI() is { } open) open.Flush(told);
        else UIManage.GI().ShowQiYuWin(told);
    });

    internal static string toMiniteS(int seconds) => seconds < 60 ? $"{seconds}秒" : $"{seconds / 60}分{seconds % 60}秒";

    public void Init(WS_QY_ListRC rc)
    {
        if (FuBenD_Ma.GI().getD4ID(rc.wh_fb_name) is { } lucky) m_oPlaceL.Text = $"今日福地：{lucky.name}";
        Flush(rc);
    }

    public void Flush(WS_QY_ListRC rc)
    {
        FlushType(Running, 0);
        for (int i = 0; i < Slots; i++)
        {
            var one = rc.sel_dic.GetValueOrDefault(i.ToString(CultureInfo.InvariantCulture));
            listP.Add(new(this, i, Titled(i + 1, one), one));
        }
        Flush();
    }

    public void FlushChoose(WS_QY_GetChooseListRC rc, int idx)
    {
        m_oSelIdx = idx;
        FlushType(Choosing, rc.NextFlushT);
        foreach (var one in rc.dic.Values)
            if (QiYuData.GI().m_oData.data.GetValueOrDefault(one.qy_id) is { } encounter)
                listP.Add(new(this, idx, Titled(listP.Count + 1, one), encounter));
    }

    static int Stones => (int)ManagePerson.GI().m_oPlayerPD.getGoodsNum(Luck);

    /// <summary>Shows how many stones of luck there are now, and what they suffice for.</summary>
    public void Flush()
    {
        (m_oQiYuanShiL.Text, m_oFlushC.IsOutOfReach) = ($"{Luck}:{Stones}", Stones < PriceOfOthers);
        foreach (var row in listP) row.m_oJiaSuC.IsOutOfReach = Stones < 1;
    }

    /// <summary>Asks whether he gives so many stones of luck, if he has them.</summary>
    internal static void AskForLuck(int stones, string question, Action give)
    {
        if (Stones < stones) UIManage.GI().Refuse($"{TooLittleLuck}这要{stones}颗，你有{Stones}颗。");
        else UIManage.GI().ShowConfirmWin(question, give);
    }

    /// <summary>Rare gifts stand out.</summary>
    static string Titled(int number, WS_QY_ListRC_One? one)
    {
        string title = $"{number}. {one?.name ?? "无"}";
        return one != null && QiYuData.GI().m_oData.data.GetValueOrDefault(one.qy_id)?.addType == QiYuDataOneD.Gift
            ? UI_Fun.getUILabelString(Rgba.Yellow, title)
            : title;
    }

    void FlushType(string mode, int seconds)
    {
        foreach (var row in listP) row.Stop();
        ClearSV();
        Mode = mode;
        m_oFlushC.IsShown = mode == Choosing;
        Flush();
        m_oXDL.Text = $"行动力:{G_Fun.Told(ManagePerson.GI().m_oPlayerPD.m_uXingDongLi)}";
        Cancel(nameof(Count));
        if (mode != Choosing) return;
        Tell();
        Repeat(1, 1, Count, nameof(Count));

        void Tell() => m_oXDL.Text = toMiniteS(Math.Max(0, seconds)) + "后刷新";

        void Count()
        {
            seconds--;
            Tell();
            if (seconds > 0 || Stage.Top != this) return; // whoever still reads about one of them may choose it
            Cancel(nameof(Count));
            Offer(m_oSelIdx, isFlush: false);
        }
    }

    internal void Offer(int idx, bool isFlush) =>
        EncounterMessages.Offers.Ask(new() { isFlush = isFlush }, told => FlushChoose(told, idx));

    void FlushCB() => AskForLuck(PriceOfOthers, $"你确定要使用{PriceOfOthers}个奇缘石刷新么？", () => Offer(m_oSelIdx, isFlush: true));

    public override void HearOfPause()
    {
        if (Mode == Running) WS_QY_List();
        else if (Stage.Top == this) Offer(m_oSelIdx, isFlush: false);
    }

    /// <summary>From the choice to the slots, and then out.</summary>
    public override void Back()
    {
        if (Mode == Choosing) WS_QY_List();
        else Remove();
    }
}

public sealed partial class UIManage
{
    public void ShowQiYuWin(WS_QY_ListRC told) => FromScreen(new QiYu_Win()).Init(told);
}
