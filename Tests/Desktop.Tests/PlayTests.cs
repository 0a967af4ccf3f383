/*
 * Plays the opening years by tapping whatever button the frontmost page offers, until the child is
 * ten.
 */
using Avalonia.Headless.XUnit;

namespace Varnok.Desktop.Tests;

public class PlayTests
{
    /// <summary>From the first start to ten years of age, with nothing but a finger.</summary>
    [AvaloniaFact]
    public void A_child_grows_to_ten_by_tapping()
    {
        using var game = new TestWindow();
        var main = MainBaseWin.GI()!;
        for (int taps = 0; main.getPD().m_uAge < 10; taps++)
        {
            // Turns an endless loop into a failure that names the age and the page where it got
            // stuck.
            Assert.True(taps < 60, $"Stuck at {main.getPD().m_uAge} before {game.Top.GetType().Name}.");
            // The order matters: a tale whose button is already shown passes the third arm and is
            // tapped by its main button in the last.
            game.Tap(game.Top switch
            {
                MainBaseWin => main.m_oNextYearC,
                ConfirmWin question => question.m_oOk,
                ContinuePlot story when !story.m_oClickGo.IsShown => Wait(story),
                CharacterWin card => card.Buttons[^1],
                var other => other.MainButton!,
            });
        }
        Assert.Contains("10岁", main.m_oTextList.Select(line => line.Text));

        BtnC Wait(ContinuePlot story)
        {
            game.Pass(4);
            return story.m_oClickGo;
        }
    }
}
