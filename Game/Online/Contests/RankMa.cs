/*
 * Shows the six places of the day's ladder and sends the player's challenges. FlushUI asks for the
 * state, opens the page if need be and lets SetD fill it. RankStart and the button of a place both
 * end in Climb, which goes into battle or tells why not and asks for the state again. A won place
 * arrives by itself through WS_RankWinResultFun.
 */
using System.Globalization;

namespace Varnok;

/// <summary>The ladder of the day: who stands on its six places, and how to get there.</summary>
public sealed class RankMa : TopWinTitleWin<RankOne>
{
    public const int Places = 6;

    /// <summary>
    /// Copied from the latest state and not counted down here, so it is only as fresh as the last
    /// answer.
    /// </summary>
    int timesLeft;

    public RankMa()
    {
        Own(m_oNowRankL, m_oRankScoreL, m_oRankTimes, RankStart);
        RankStart.cb = StartRank;
    }

    /// <summary>The player's own place, his score, and the challenges that are left.</summary>
    public Label m_oNowRankL { get; } = new();
    public Label m_oRankScoreL { get; } = new();
    public Label m_oRankTimes { get; } = new();
    public BtnC RankStart { get; } = new() { Text = "往上站" };

    public override BtnC MainButton => RankStart;

    static int Today => TimeManage.Today;

    /// <summary>
    /// Null while the page isn't open.
    /// </summary>
    public static RankMa? GI() => Session.Current.Stage.Find<RankMa>();

    /// <summary>Asks how it stands, and shows it.</summary>
    public static void FlushUI() =>
        LadderMessages.State.Ask(new() { day = Today }, state => (GI() ?? UIManage.GI().ShowRankMa()).SetD(state));

    public void SetD(WS_GetN_RankStateRC state)
    {
        timesLeft = state.uRankTimes;
        m_oTitleL.Text = DoneToday.GI().At(G_Fun.getNowTimeInt()).ToString("M月d日排行榜", CultureInfo.InvariantCulture); // its day is a real one
        (m_oNowRankL.Text, m_oRankScoreL.Text) = ($"当前排名:{(state.nowIdx > 0 ? state.nowIdx : "无")}", $"当前积分:{state.rankScore}");
        (m_oRankTimes.Text, m_oRankTimes.IsShown) = ($"{timesLeft}", timesLeft > 0);
        // Nobody stands above the first place, so its holder can't climb either.
        RankStart.IsOutOfReach = timesLeft == 0 || state.nowIdx == 1;
        // The rows below are added, not replaced, so the old ones have to go first.
        ClearSV();
        // An empty place gets a row too, with a null role. Somebody on place 4 may challenge 1 to
        // 3; somebody without a place (0) may challenge any, as long as challenges are left.
        for (int place = 1; place <= Places; place++) listP.Add(new(this, place, state.dicRole.GetValueOrDefault(place), canClimb: timesLeft > 0 && (state.nowIdx == 0 || place < state.nowIdx)));
    }

    /// <summary>Somebody may have taken his place.</summary>
    public override void HearOfToday() => Refresh();

    /// <summary>Asks again. Whoever has closed it meanwhile has seen enough.</summary>
    static void Refresh() => LadderMessages.State.Ask(new() { day = Today }, state => GI()?.SetD(state));

    void StartRank()
    {
        // 0 lets the server pick the next place, while a row names its own.
        if (timesLeft == 0) UIManage.GI().Refuse("该回合挑战次数已消耗完。");
        else Climb(0);
    }

    internal static void ClickOne(int idx, string id)
    {
        if (id == Manage.GI().m_sID) UIManage.GI().Refuse("你不能挑战自己。");
        else Climb(idx);
    }

    /// <summary>
    /// An empty error means that there is a fight, and the page is left as it is. Otherwise the
    /// text is shown, and it need not be bad news, since points can come with it.
    /// </summary>
    static void Climb(int place) => LadderMessages.Climb.Ask(new() { day = Today, o_idx = place }, answer =>
    {
        if (answer.error.Length == 0)
        {
            Manage.GI().doWS_Battle();
            return;
        }
        if (answer.addScore != 0) TellScore(answer.addScore);
        UIManage.GI().ShowCenterText(answer.error);
        Refresh();
    });

    static void TellScore(int score) => UIManage.GI().ShowCenterText(string.Create(CultureInfo.InvariantCulture, $"你获得了{score}积分。"), isBattleShow: true);

    public static void WS_RankWinResultFun(WS_RankWinResultC won)
    {
        TellScore(won.addSocre);
        UIManage.GI().ShowCenterText($"你已经上升到第{won.WinIdx}名。", isBattleShow: true);
        // The news is told in any case; only an open page needs the new state.
        if (GI() != null) Refresh();
    }
}

/// <summary>A place of the ladder, and who stands there.</summary>
public sealed class RankOne : Widget
{
    internal RankOne(RankMa page, int place, RoleBaseC? role, bool canClimb)
    {
        (Window, Rank, m_oClick.Parent, IsTaken) = (page, place, this, role != null);
        // An empty place has no button; the way there is RankStart.
        m_oClick.IsShown = IsTaken;
        if (role == null)
        {
            (m_oName.Text, m_oName.Colour) = ("该名次虚位以待！", "808080");
            return;
        }
        (m_oName.Text, m_oJingJie.Text) = (role.nickName, XiuLianJingJie.GI().getColorS(role.b, role.x, role.jj, isHaveEnd: true));
        // His own row can't be challenged, nor any row when canClimb is false.
        m_oClick.IsOutOfReach = !canClimb || role.id == Manage.GI().m_sID;
        // Sends the place that the role itself carries, not the number of the row.
        m_oClick.cb = () => RankMa.ClickOne(role.rank_idx, role.id);
    }

    public int Rank { get; }
    public bool IsTaken { get; }
    public Label m_oName { get; } = new();
    public Label m_oJingJie { get; } = new();
    public BtnC m_oClick { get; } = new() { Text = "挑战" };
}

public sealed partial class UIManage
{
    public RankMa ShowRankMa() => Over(new RankMa());
}
