/*
 * Checks the waiting window, which blocks taps from the start, becomes visible after a delay and
 * closes itself when no answer comes. Time passes only through Step, sixty to the second.
 */
namespace Varnok.Tests;

public sealed class WaitingTests : IDisposable
{
    readonly Session session = Session.Open();

    public void Dispose() => session.Dispose();

    [Fact]
    public void It_blocks_at_once_shows_late_and_gives_up()
    {
        bool isAnswered = false;
        var question = session.Ui.ShowConfirmWin("?", () => isAnswered = true);
        session.Ui.ShowWaitTime(isMain: true);
        session.Ui.ShowWaitTime(isMain: true);
        question.m_oOk.Click();
        Assert.False(isAnswered);
        // Two calls must share one window; a second would go on blocking after the first.
        Assert.Single(session.Stage.Windows.OfType<WaitingMa>(), window => !window.IsDestroyed);
        Assert.False(WaitingMa.GI()!.IsSeen);
        for (int i = 0; i < 30; i++) session.Stage.Step();
        Assert.True(WaitingMa.GI()!.IsSeen);
        // With the 30 before, that makes 230 steps, just under four seconds, by which the wait has
        // ended.
        for (int i = 0; i < 200; i++) session.Stage.Step();
        Assert.Null(WaitingMa.GI());
        Assert.Equal("连接超时，请检查网络或重新连接", session.Ui.LastCenterText);
        question.m_oOk.Click();
        Assert.True(isAnswered);
    }

    [Fact]
    public void Whoever_has_waited_in_vain_reads_again_what_he_gains()
    {
        session.Ui.HoldGains();
        session.Ui.ShowWaitTime(isMain: true);
        // Nothing releases the held gains but the wait running out.
        for (int i = 0; i < 230; i++) session.Stage.Step();
        session.Ui.TellGain("你获得了灵草。");
        Assert.Equal("你获得了灵草。", session.Ui.LastCenterText);
    }
}
