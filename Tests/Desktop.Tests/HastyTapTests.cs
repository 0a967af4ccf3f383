/*
 * Tests how the game tells a hasty finger or key from one that means it. Each test brings up a
 * card, a question or the main page, sends taps or presses at given distances, and counts what
 * came of them. Most call HoldTime first, so that the distances in the rows are what matters. The
 * two tests of the year try again when another window has come up in between, since that one
 * catches the taps.
 */
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Tests;

/// <summary>A finger that taps twice has read nothing in between.</summary>
public class HastyTapTests
{
    [AvaloniaTheory]
    [InlineData(null)]
    [InlineData("开席")] // a great scene has the whole page
    public void A_card_that_has_just_come_up_hears_the_finger_and_not_yet_the_key_that_called_it(string? scene)
    {
        using var game = new TestWindow();
        game.HoldTime();
        var card = CharacterManage.GI().ShowCharacterWin(
            new() { name = "灶台" }, menu: new() { scene = scene, actionText = ["明白"], resultTo = ["100001"] }, type: CW_TypeEnum.子窗口)!;
        game.Pass(0.3f);
        // Twelve quick presses must all be lost on the card, while the single tap after them is
        // heard.
        game.Hurry(PhysicalKey.Enter, times: 12);
        Assert.False(card.IsDestroyed);
        game.Tap(card.Buttons[0]); // he knows the card, and has moved his finger there
        Assert.True(card.IsDestroyed);
    }

    /// <summary>
    /// The rows give the taps, the seconds between them and the delay of the answer. Three taps
    /// fall at 0, 0.3 and 0.6: with an answer after 0.37 the question comes 0.23 seconds before the
    /// third, with one after 0.5 only 0.1 before it.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(3, 0.1f, 0)]
    [InlineData(2, 0.3f, 0)]
    [InlineData(3, 0.3f, 0.37f)] // above it comes with a slow answer, between two of his taps
    [InlineData(3, 0.3f, 0.5f)]
    public void Whoever_taps_again_still_reads_the_question_that_his_first_tap_has_called(int taps, float apart, float answer)
    {
        using var game = new TestWindow();
        game.HoldTime();
        ConfirmWin? fire = null;
        void Ask() => fire = UIManage.GI().ShowConfirmWin("酒馆失火，你跟着满座的人端汤去救。", null);
        var drink = UIManage.GI().ShowConfirmWin("要喝一碗么？", () =>
        {
            if (answer > 0) UIManage.GI().ShowWaitTime(isMain: true);
            // Without a cover the question comes within the tap itself. With one it waits for the
            // answer, and the cover is ended first so that the question isn't left below it.
            if (WaitingMa.GI() is not { } cover) Ask();
            else cover.Delay(answer, () =>
            {
                cover.end();
                Ask();
            });
        });
        game.Pass(1);
        var ok = game.Find<TapButton>(button => button.Model == drink.m_oOk);
        game.Tap(ok, new(ok.Bounds.Width / 2, ok.Bounds.Height / 2), taps, apart);
        // A question that is on its way out has been answered too, even if it isn't destroyed yet.
        Assert.False(fire!.IsDestroyed || fire.IsLeaving);
        game.Tap(fire.m_oOk);
        Assert.True(fire.IsDestroyed);
    }

    [AvaloniaFact]
    public void A_tap_beside_a_question_that_has_just_come_up_sends_it_nowhere()
    {
        using var game = new TestWindow();
        game.HoldTime();
        var question = UIManage.GI().ShowConfirmWin("要喝一碗么？", null);
        game.Pass(0.2f);
        game.Tap(game.Find<Page>(_ => true), new(30, 30));
        Assert.False(question.IsDestroyed);
        // The same tap at the same point now closes the question, so only the hasty one before it
        // was held back.
        game.Tap(game.Find<Page>(_ => true), new(30, 30));
        Assert.True(question.IsDestroyed);
    }

    [AvaloniaFact]
    public void No_year_passes_below_a_fight_that_was_tapped_away_in_a_hurry()
    {
        using var game = new TestWindow();
        Samples.Open("BattleLost");
        game.Pass(1);
        game.HoldTime();
        var world = ManageSave.GI().getSaveData();
        int year = world.m_uYear;
        var back = game.Find<TapButton>(button => button.Model?.Text == "返回");
        game.Tap(back, new(back.Bounds.Width / 2, back.Bounds.Height / 2), times: 10); // the button for the next year lies there
        // Both halves are needed: the year shows that no tap fell through to the button below, the
        // window on top that the fight was really closed.
        Assert.Equal((year, MainBaseWin.GI()), (world.m_uYear, game.Top));
    }

    /// <summary>
    /// The rows give the taps, the seconds between them and the years that may pass: eight at 0.1
    /// count as one, three at 0.26 as three.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(8, 0.1f, 1)]
    [InlineData(3, 0.26f, 3)] // he knows what he does
    public void However_often_somebody_taps_in_a_hurry_one_year_passes(int taps, float apart, int years)
    {
        using var game = new TestWindow();
        game.ReadOn();
        game.Pass(1);
        game.HoldTime();
        var world = ManageSave.GI().getSaveData();
        int year;
        // Tries again until the main page is still on top after the taps. The year is read anew
        // just before each attempt, so years that passed in an earlier one don't count.
        do
        {
            // Clears whatever lies above the main page, one window after another, with a second
            // for the next to show itself.
            for (; game.Top != MainBaseWin.GI(); game.Pass(1))
            {
                if (game.Top is ContinuePlot) game.ReadOn(); // only its last page leads back
                else game.Top.Destroy();
            }
            var next = game.Find<TapButton>(button => button.Model == MainBaseWin.GI()!.m_oNextYearC);
            year = world.m_uYear;
            game.Tap(next, new(next.Bounds.Width / 2, next.Bounds.Height / 2), taps, apart);
        }
        while (game.Top != MainBaseWin.GI()); // somebody came, and caught the other taps
        Assert.Equal(year + years, world.m_uYear);
    }

    [AvaloniaFact]
    public void However_often_somebody_presses_Enter_in_a_hurry_one_year_passes()
    {
        using var game = new TestWindow();
        game.ReadOn();
        game.Pass(2);
        game.HoldTime();
        var world = ManageSave.GI().getSaveData();
        int year;
        do
        {
            for (; game.Top != MainBaseWin.GI(); game.Pass(2))
            {
                if (game.Top is ContinuePlot) game.ReadOn(); // only its last page leads back
                else game.Top.Destroy();
            }
            year = world.m_uYear;
            game.Hurry(PhysicalKey.Enter, times: 16);
        }
        while (game.Top != MainBaseWin.GI()); // somebody came, and caught the other presses
        // Exactly one year: none would mean that the first press was lost as well.
        Assert.Equal(year + 1, world.m_uYear);
    }

    /// <summary>Above, every deed is covered until the server has answered.</summary>
    [AvaloniaTheory]
    [InlineData(6, 0.1f, 1)]
    [InlineData(3, 0.33f, 3)]
    [InlineData(4, 0.35f, 2, 0.8f)] // the two between fall upon the cover
    public void Whoever_taps_calmly_loses_no_tap_to_a_slow_answer(int taps, float apart, int expected, float answer = 0.2f)
    {
        using var game = new TestWindow();
        game.HoldTime();
        int deeds = 0;
        var pond = new CharacterOne_D { name = "鱼塘" };
        // The deed is counted before the cover goes up. From then on taps fall on the cover, until
        // the answer ends it.
        pond.AddMCA(["撒一把食"], (_, _) =>
        {
            deeds++;
            UIManage.GI().ShowWaitTime(isMain: true);
            var cover = WaitingMa.GI()!;
            cover.Delay(answer, cover.end);
        });
        var card = CharacterManage.GI().ShowCharacterWin(pond)!;
        game.Pass(1);
        var feed = game.Find<TapButton>(button => button.Model == card.Buttons[0]);
        game.Tap(feed, new(feed.Bounds.Width / 2, feed.Bounds.Height / 2), taps, apart);
        // Four taps at 0.35 fall at 0, 0.35, 0.7 and 1.05. With an answer after 0.8 the second and
        // third hit the cover, which leaves 2. Six at 0.1 go on after the cover of 0.2 has gone,
        // and still count as one.
        Assert.Equal(expected, deeds);
    }
}
