/*
 * Opens, answers and closes cards on a stage that the test moves by hand, to check which card is
 * on top and when it is gone. Show builds a card whose answers are noted in a shared list and
 * start its closing. A closing card stays on the stage until Settle or Step has run, and most
 * cases are about what may happen in between.
 */
namespace Varnok.Tests;

public sealed class CardTests : IDisposable
{
    readonly Session session = Session.Open();
    readonly List<string> answers = [];

    public void Dispose() => session.Dispose();

    CharacterManage Cards => session.Cards;

    CharacterWin Show(string title, bool isAdd = false, bool canClose = true, params string[] buttons)
    {
        var card = new CharacterOne_D { name = title, explain = "…" };
        // The title travels with the card as its post data and comes back through the window, so
        // an entry such as 酒馆:清茶 proves which card was answered.
        card.AddMCA([.. buttons], (text, window) => { answers.Add($"{window.getPostD()}:{text}"); Cards.StartRemoveCharacterWin(); });
        Cards.ShowCharacterWin(card, isAdd, _cbd: title, isCanClickBG: canClose);
        // Returns whichever card is on top, which is the earlier one if the new card was refused.
        return Cards.getTopWin()!;
    }

    [Fact]
    public void An_answer_counts_once_however_fast_the_finger()
    {
        var card = Show("酒馆", buttons: ["清茶", "返回"]);
        card.Buttons[0].Click();
        // The card is still there while it leaves, so the second click on the same answer and the
        // click on another must both be ignored.
        card.Buttons[0].Click();
        card.Buttons[1].Click();
        Assert.Equal(["酒馆:清茶"], answers);
        session.Stage.Settle();
        Assert.Null(Cards.getTopWin());
        Assert.Empty(session.Stage.Windows);
    }

    [Fact]
    public void Without_leave_no_card_opens_over_another()
    {
        var first = Show("a");
        // Without isAdd the second card is refused, and Show hands back the first.
        Assert.Same(first, Show("b"));
        var third = Show("c", isAdd: true);
        Assert.NotSame(first, third);
        Assert.False(first.IsActive);
        session.Stage.Settle();
        Cards.StartRemoveCharacterWin();
        Assert.True(first.IsActive);
        // The third card is still on its way out. A second call must not close the first, which is
        // active again by now.
        Cards.StartRemoveCharacterWin(); // it leaves already: the one below stays
        session.Stage.Settle();
        Assert.Same(first, Cards.getTopWin());
    }

    [Fact]
    public void A_card_that_opens_while_another_leaves_is_not_taken_for_it()
    {
        Show("a");
        session.Stage.Settle();
        Cards.StartRemoveCharacterWin();
        // Opened before the old card has gone. When the stage settles, the closing has to remove
        // the card it began with and not the one on top by then.
        var next = Show("b", isAdd: true);
        session.Stage.Settle();
        Assert.False(next.IsDestroyed);
        Assert.Same(next, Cards.getTopWin());
    }

    [Theory]
    [InlineData(true, true)]
    [InlineData(false, false)]
    public void A_tap_beside_it_closes_it_once_it_has_arrived(bool canClose, bool closes)
    {
        var card = Show("a", canClose: canClose);
        // After one step the card is still arriving, so a tap beside it does nothing even where it
        // may close the card.
        session.Stage.Step();
        session.Stage.TapGround();
        Assert.False(card.IsLeaving);
        session.Stage.Settle();
        session.Stage.TapGround();
        Assert.Equal(closes, card.IsLeaving);
    }

    [Fact]
    public void Without_motion_a_closed_card_is_gone_after_one_step()
    {
        // Set before the card opens; one step is then enough to remove it after the answer.
        session.Stage.IsMotionOff = true;
        var card = Show("a", buttons: "返回");
        card.Buttons[0].Click();
        session.Stage.Step();
        Assert.Null(Cards.getTopWin());
        Assert.Empty(session.Stage.Windows);
    }
}
