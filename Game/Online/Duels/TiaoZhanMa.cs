namespace Varnok;

/// <summary>The page of duels (挑战 TiaoZhan): how strong the player is, and whether he waits for an opponent.</summary>
public sealed class TiaoZhanMa : TopWinBase
{
    int waitT;

    public TiaoZhanMa()
    {
        Own(m_oZhanLiL, m_oRankL, m_oLS_L, m_oTimeL, m_oStart, m_oGuiZe, m_oClose);
        m_oStart.cb = () =>
        {
            if (waitT > 0) FS_Ma.CancelDuel();
            else FS_Ma.StartDuel();
        };
        m_oGuiZe.cb = ShowRules;
        m_oClose.cb = Remove;
    }

    /// <summary>Strength, and the place that goes with it.</summary>
    public Label m_oZhanLiL { get; } = new();
    public Label m_oRankL { get; } = new();
    /// <summary>Spirit stones.</summary>
    public Label m_oLS_L { get; } = new();
    /// <summary>How long the offer still stands.</summary>
    public Label m_oTimeL { get; } = new();
    public BtnC m_oStart { get; } = new();
    public BtnC m_oGuiZe { get; } = new() { Text = "规则" };
    public BtnC m_oClose { get; } = new() { Text = "返回" };

    public override BtnC? MainButton => m_oStart;

    public static TiaoZhanMa? GI() => Session.Current.Stage.Find<TiaoZhanMa>();

    public void Init(int power, int rank, WS_FreeHD_YueZhanRC state)
    {
        (m_oZhanLiL.Text, m_oRankL.Text) = ($"{power}", $"{rank}");
        Flush(state.wait_t);
    }

    /// <summary>The offer stands for so many seconds; 0 without one.</summary>
    public void Flush(int t)
    {
        m_oLS_L.Text = $"{(long)ManagePerson.GI().m_oPlayerPD.getLS_Num()}";
        Tell(t);
        Cancel(nameof(BurnDown));
        if (t > 0) Repeat(1, 1, BurnDown, nameof(BurnDown));
    }

    public override void HearOfPause() => DuelMessages.State.Ask(new(), state => GI()?.Flush(state.wait_t));

    void Tell(int t)
    {
        waitT = t;
        (m_oTimeL.Text, m_oTimeL.IsShown) = ($"{t}秒", t > 0);
        m_oStart.Text = t > 0 ? "取消约战" : "开始约战";
    }

    void BurnDown()
    {
        Tell(waitT - 1);
        if (waitT == 0) Cancel(nameof(BurnDown));
    }

    void ShowRules()
    {
        if (ManageExplains.GI().getExplainByName("挑战规则") is { } rules)
            UIManage.GI().ShowExplain(m_oGuiZe, rules.name, rules.explain, rules.type, rules.getAddKV(1));
    }
}
