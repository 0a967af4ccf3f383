/*
 * Checks how a tale's sheet takes a finger: looking back, hurrying the words, answering, and
 * stopping the numbers of a role. The clock is held by hand, so each tap falls at a known moment.
 * Hear brings the sheet to the state that the first two tests need, and the others wait for the
 * block they want to touch.
 */
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Avalonia.VisualTree;
using Varnok.Desktop.Look;
using Varnok.Desktop.Story;

namespace Varnok.Desktop.Tests;

public class PlotSheetTests
{
    /// <summary>Hears a tale until long words are being written on a full sheet.</summary>
    static (ScrollViewer Sheet, TypedLabel Words) Hear(TestWindow game)
    {
        Samples.Open("Plot");
        game.HoldTime(); // a busy machine makes a long touch of a tap
        var page = Session.Current.Stage.Windows.OfType<PlotAddItems>().Single();
        game.Pass(0.1f);
        var sheet = game.Find<ScrollViewer>(list => list.FindAncestorOfType<PlotAddItemsView>() != null);
        // Two things must come together: more content than the sheet can show, and a last block
        // that is still typing, with over 40 characters in all and at least one written.
        while (sheet.Extent.Height <= sheet.Viewport.Height || page.Blocks.Last() is not PlotText { m_oTE: { IsTyping: true, Typed: > 0, Text.Length: > 40 } })
        {
            // An open choice would hold the tale up, so the first answer is taken each time.
            if (page.Blocks.Last() is PlotChoice choice) choice.Answers[0].Click();
            // Small steps, so that the words are caught in the middle of being written.
            game.Pass(0.05f);
        }
        return (sheet, ((PlotText)page.Blocks.Last()).m_oTE);
    }

    /// <summary>A finger holds the brush. One that only leafs back lets go of it, too.</summary>
    [AvaloniaFact]
    public void A_tale_goes_on_when_somebody_has_looked_back()
    {
        using var game = new TestWindow();
        var (sheet, words) = Hear(game);
        game.Drag(sheet, new(0, 60));
        // Drag itself lets no time pass. If the finger still held the brush after letting go, the
        // words would be unfinished even now.
        game.Pass(5);
        Assert.False(words.IsTyping);
    }

    [AvaloniaFact]
    public void One_tap_writes_the_words_to_their_end()
    {
        using var game = new TestWindow();
        var (sheet, words) = Hear(game);
        // A corner of the sheet will do: the tap needn't meet the words themselves.
        game.Tap(sheet, new(4, sheet.Bounds.Height - 4));
        Assert.False(words.IsTyping);
    }

    [AvaloniaFact]
    public void A_finger_that_hurries_the_words_gives_no_answer()
    {
        using var game = new TestWindow();
        Samples.Open("Plot");
        game.HoldTime();
        var page = Session.Current.Stage.Windows.OfType<PlotAddItems>().Single();
        while (page.Blocks.LastOrDefault() is not PlotChoice) game.Pass(0.05f);
        var answer = ((PlotChoice)page.Blocks[^1]).Answers[0];
        // The choice has only just come up, so this tap is taken as meant for the words before it.
        // The same tap counts half a second later.
        game.Tap(answer);
        Assert.False(answer.IsChosen);
        game.Pass(0.5f);
        game.Tap(answer);
        Assert.True(answer.IsChosen);
    }

    [AvaloniaFact]
    public void Whoever_taps_twice_to_stop_the_numbers_hasnt_taken_them()
    {
        using var game = new TestWindow();
        Samples.Open("PlotRole");
        game.HoldTime();
        var page = Session.Current.Stage.Windows.OfType<PlotAddItems>().Single();
        var role = page.Blocks.OfType<PlotRandomRole>().Single();
        game.Pass(0.1f);
        var stop = game.Find<TapButton>(button => button.Model == role.Stop);
        // Both taps fall on one point, a tenth of a second apart, far to the right, where the
        // second could meet the new button.
        game.Tap(stop, new(0.9 * stop.Bounds.Width, stop.Bounds.Height / 2), times: 2); // where the other button comes up
        // The first tap has brought up the confirming button, and the second must not have pressed
        // it: the page is still there.
        Assert.True(role.Confirm.IsShown && !page.IsDestroyed);
        game.Tap(role.Stop); // whoever looks for one number only has seen it by now
        Assert.False(role.Confirm.IsShown);
        game.Tap(role.Stop);
        game.Tap(role.Confirm);
        Assert.True(page.IsDestroyed);
    }
}
