/*
 * Shows a card, with a scene and without one, and taps its button twice, 0.3 seconds after it came
 * up: the first tap must leave the card standing, and the second must destroy it.
 */
using Avalonia.Headless.XUnit;

namespace Varnok.Desktop.Tests;

public class CardTests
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
}
