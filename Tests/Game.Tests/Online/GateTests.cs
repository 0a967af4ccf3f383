/*
 * The login window is driven by steps and by the server's refusals, without a connection. It takes
 * up changes when the stage is stepped, so the tests step before they read the title, the reason
 * or the button to try again.
 */
namespace Varnok.Tests;

public sealed class GateTests : IDisposable
{
    readonly Session session = Session.Open(world: World.Above);

    public void Dispose() => session.Dispose();

    [Fact]
    public void Whoever_is_refused_while_the_gate_opens_reads_why_and_can_knock_again()
    {
        var gate = LoginWin.Open();
        session.Stage.Step();
        Assert.False(gate.m_oAgain.IsShown);
        ManageWS4Normal.ShowNormalRC(new() { tips = "磁盘满了。\n请告诉开服务器的人。" });
        session.Stage.Step();
        Assert.Equal(("磁盘满了。\n请告诉开服务器的人。", true), (gate.m_oTitle.Text, gate.m_oAgain.IsShown));
        // A new attempt hides the button again.
        gate.Turn(LoginStep.Waiting);
        Assert.False(gate.m_oAgain.IsShown);
    }

    [Fact]
    public void Whoever_taps_twice_at_once_reads_once_why_it_went_no_further()
    {
        var gate = LoginWin.Open();
        gate.Turn(LoginStep.Account);
        session.Stage.Settle();
        // Both taps fall before the next step, and the reason must not be doubled.
        for (int tap = 0; tap < 2; tap++) gate.m_oHistory.Click();
        session.Stage.Step();
        Assert.Equal(UI_Fun.getUILabelString(Rgba.Red, "并没有登录记录"), gate.m_oWhy.Text);
    }
}
