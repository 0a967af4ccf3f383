namespace Varnok.Tests;

public sealed class CenterTextTests : IDisposable
{
    readonly Session session = Session.Open();

    public void Dispose() => session.Dispose();

    string Shown => string.Concat(session.Stage.Windows.OfType<CenterText>().Select(text => text.m_oLabel.Text));

    void Wait(float seconds)
    {
        for (int i = 0; i < seconds * 60; i++) session.Stage.Step();
    }

    [Fact]
    public void Three_messages_start_half_a_second_apart_and_live_two_seconds()
    {
        session.Ui.ShowCenterText("a");
        session.Ui.ShowCenterText("b");
        session.Ui.ShowCenterText("c");
        Assert.Equal("a", Shown);
        Wait(0.6f);
        Assert.Equal("ab", Shown);
        Wait(0.5f);
        Assert.Equal("abc", Shown);
        Wait(1);
        Assert.Equal("bc", Shown);
        Wait(1.2f);
        Assert.Equal("", Shown);
    }

    [Fact]
    public void They_let_taps_through_and_leave_nothing_behind_where_nobody_reads_them()
    {
        bool isOk = false;
        var question = session.Ui.ShowConfirmWin("?", () => isOk = true);
        session.Ui.ShowCenterText("a");
        question.m_oOk.Click();
        Assert.True(isOk);
        session.Stage.IsMotionOff = true;
        int open = session.Stage.Windows.Count;
        session.Ui.ShowCenterText("b");
        Assert.Equal(open, session.Stage.Windows.Count);
        Assert.Equal("b", session.Ui.LastCenterText);
    }
}
