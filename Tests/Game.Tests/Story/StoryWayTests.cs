/*
 * Walks up to a wrestling match and checks that, with HardDays at work, the first choice of the
 * automatic player is to fight.
 */
using Varnok.Tools;

namespace Varnok.Tests;

/// <summary>The habits of those who play the story by themselves.</summary>
public sealed class StoryWayTests : StoryFixture
{
    [Fact]
    public void Whoever_looks_for_a_fight_does_not_turn_round_at_the_gate()
    {
        Enter(2, 2);
        Map.goToPos((0, 1), isCheckMoveTo: false, isAni: false, isCheckStop: false);
        Tap("查看此地");
        Answer("比摔跤");
        var hands = new StoryHands(Session, new Random(1));
        // Created only for its effect on hands, so it has to precede Prefer.
        _ = new HardDays(hands);
        var gate = Session.Cards.getTopWin()!;
        Assert.Equal("战斗", gate.Buttons[hands.Prefer(gate).First()].Text);
    }
}
