/*
 * Checks the one button of a story window, which turns from 跳过 to 确定 once the text stands there
 * whole. Tell opens the window, lets it run and hands it back; the tests then press Enter and look
 * at the button, at hasGoneOn, which the window's callback sets, and at whether the window is
 * gone.
 */
namespace Varnok.Tests;

public sealed class ContinuePlotTests : IDisposable
{
    readonly Session session = Session.Open();
    bool hasGoneOn;

    public void Dispose() => session.Dispose();

    ContinuePlot Tell(int letters, float seconds, bool isSkip)
    {
        session.Ui.ShowContinueWin(new string('字', letters), () => hasGoneOn = true, isSkip);
        // Sixty steps make a second, so 2.9 seconds are about 174 steps.
        for (int i = 0; i < seconds * 60; i++) session.Stage.Step();
        return session.Stage.Windows.OfType<ContinuePlot>().Single();
    }

    [Fact]
    public void Skipping_shows_the_whole_text_and_the_next_tap_goes_on()
    {
        var story = Tell(letters: 2000, seconds: 2.9f, isSkip: true);
        // No button shows yet after 2.9 seconds, so there is still nothing to press.
        Assert.False(story.m_oClickGo.IsShown);
        session.Stage.Settle(atMost: 12);
        Assert.Equal("跳过", story.m_oClickGo.Text);
        session.Stage.PressEnter();
        Assert.Equal(("确定", 2000, false), (story.m_oClickGo.Text, story.m_oTE.Typed, hasGoneOn));
        session.Stage.PressEnter();
        Assert.True(hasGoneOn);
        Assert.True(story.IsDestroyed);
    }

    [Fact]
    public void Nobody_is_asked_to_skip_what_he_has_read() =>
        Assert.Equal("确定", Tell(letters: 40, seconds: 4, isSkip: true).m_oClickGo.Text);

    [Fact]
    public void What_cannot_be_skipped_is_read_to_the_end()
    {
        var story = Tell(letters: 200, seconds: 5, isSkip: false);
        // With isSkip false this early Enter neither closes the window nor completes the text.
        session.Stage.PressEnter();
        Assert.False(story.IsDestroyed);
        session.Stage.Settle();
        session.Stage.PressEnter();
        Assert.True(hasGoneOn);
    }
}
