using Avalonia.Headless.XUnit;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Tests;

/// <summary>A finger that taps twice has read nothing in between.</summary>
public class HastyTapTests
{
    [AvaloniaTheory]
    [InlineData(null)]
    [InlineData("开席")] // a great scene has the whole page
    public void The_second_half_of_a_double_tap_answers_no_card_that_came_up_under_the_finger(string? scene)
    {
        using var game = new TestWindow();
        game.HoldTime();
        var card = CharacterManage.GI().ShowCharacterWin(
            new() { name = "灶台" }, menu: new() { scene = scene, actionText = ["明白"], resultTo = ["100001"] }, type: CW_TypeEnum.子窗口)!;
        game.Pass(0.3f);
        game.Tap(card.Buttons[0]);
        Assert.False(card.IsDestroyed);
        game.Tap(card.Buttons[0]);
        Assert.True(card.IsDestroyed);
    }

    [AvaloniaTheory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_taps_twice_still_reads_the_question_that_his_first_tap_has_called(bool isBeside)
    {
        using var game = new TestWindow();
        game.HoldTime();
        var question = UIManage.GI().ShowConfirmWin("酒馆失火，你跟着满座的人端汤去救。", null);
        game.Pass(0.2f);
        Tap();
        Assert.False(question.IsDestroyed);
        Tap();
        Assert.True(question.IsDestroyed);

        void Tap()
        {
            if (isBeside) game.Tap(game.Find<Page>(_ => true), new(30, 30));
            else game.Tap(question.m_oOk);
        }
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
        game.Tap(back, new(back.Bounds.Width / 2, back.Bounds.Height / 2), times: 4); // the button for the next year lies there
        Assert.Equal((year, MainBaseWin.GI()), (world.m_uYear, game.Top));
    }
}
