/*
 * Leafs through a tale longer than its page and checks that only a tap moves it on or closes it.
 */
using Avalonia.Controls;
using Avalonia.Headless.XUnit;

namespace Varnok.Desktop.Tests;

public class TaleTests
{
    [AvaloniaFact]
    public void Words_stay_until_whoever_reads_turns_the_page()
    {
        using var game = new TestWindow();
        var tale = Session.Current.Stage.Add(new ContinuePlot { Scene = "迟了一声" });
        tale.SetD(string.Join("\n\n", Enumerable.Repeat(new string('字', 120), 8)), null, isSkip: true);
        game.Pass(0.2f);
        var words = game.Find<ScrollViewer>(list => list.Name == "Words");
        // Waits at most 100 times half a second, so a tale that never finishes typing can't hang
        // the test.
        for (int i = 0; i < 100 && tale.m_oTE.IsTyping; i++) game.Pass(0.5f);
        Assert.Equal(("往下看", 0), (tale.m_oClickGo.Text, words.Offset.Y));
        game.Tap(tale.m_oClickGo);
        Assert.True(words.Offset.Y > 0 && !tale.IsDestroyed);
        while (tale.m_oClickGo.Text == "往下看") game.Tap(tale.m_oClickGo);
        // Reaching the end doesn't close the tale. That takes one more tap.
        Assert.False(tale.IsDestroyed);
        game.Tap(tale.m_oClickGo);
        Assert.True(tale.IsDestroyed);
    }
}
