namespace Varnok;

/// <summary>Waiting for an opponent (匹配 PiPei): who closes it has gone home.</summary>
public sealed class BW_PiPei_UI_Ma : TopWinTitleWin
{
    const int AsksEvery = 10;

    int time;

    /// <param name="type">论道 waits at a table, everything else before a stage.</param>
    public BW_PiPei_UI_Ma(string type = "")
    {
        Own(m_oTimeL);
        m_oTitleL.Text = type == BW_Rank_Ma.Debate ? "等人入座" : "等人上台";
        Tick();
        Repeat(1, 1, Wait);
    }

    /// <summary>How long he has waited.</summary>
    public Label m_oTimeL { get; } = new();

    public static BW_PiPei_UI_Ma? GI() => Session.Current.Stage.Find<BW_PiPei_UI_Ma>();

    public void Flush(WS_FreePK_BiWuPiPaiTimeRC queue) =>
        (m_oRightTopL.Text, m_oRightDownL.Text) = ($"战斗中：{queue.battleT}", $"队列：{queue.idx + 1}");

    public override void Remove()
    {
        base.Remove();
        ContestMessages.Queue.Mention(new() { isGone = true });
    }

    void Wait()
    {
        time++;
        Tick();
        if (time % (KV.GI().isTest ? 1 : AsksEvery) == 0) BW_Rank_Ma.WS_FreePK_BiWuPiPaiTime(isInit: false);
    }

    void Tick() => m_oTimeL.Text = $"时间：{time}秒";
}
