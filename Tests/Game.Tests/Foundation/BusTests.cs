/*
 * Checks the two ways in which parts of the game reach each other: messages on the bus, which Post
 * delivers at once, and work queued through Loom, which waits for a step of the stage. The
 * listeners and the queued work write into one list, so its order shows who ran and when. The last
 * tests cover a change of game and delays.
 */
namespace Varnok.Tests;

/// <summary>The bus and the queue to the game's own thread.</summary>
public class BusTests
{
    readonly Session session = Session.Open();
    readonly List<string> heard = [];

    /// <summary>
    /// The name is written down before the extra action runs, so a listener that throws still
    /// counts as heard. The owner is what RemoveO looks for.
    /// </summary>
    void Listen(string who, object owner, Action? also = null) =>
        NC.DC().AddO(new NC_Event(NC_Msg.DayEnd, _ => { heard.Add(who); also?.Invoke(); }, owner));

    [Fact]
    public void Everybody_hears_a_message_in_order_and_before_the_post_returns()
    {
        Listen("a", this);
        Listen("b", session);
        Listen("a again", this);
        NC.DC().Post(NC_Msg.DayEnd, this);
        Assert.Equal(["a", "b", "a again"], heard);

        // Of the two registrations of this owner only the earlier one goes, so "a again" still
        // hears the next post.
        NC.DC().RemoveO(this); // one registration at a time
        heard.Clear();
        NC.DC().Post(NC_Msg.DayEnd, this);
        Assert.Equal(["b", "a again"], heard);
    }

    [Fact]
    public void A_failing_listener_ends_the_delivery_and_not_the_game()
    {
        Listen("a", this, () => throw new InvalidOperationException("broken"));
        Listen("b", session);
        NC.DC().Post(NC_Msg.DayEnd, this);
        Assert.Equal(["a"], heard);
        // Post catches the exception and logs it under the message's name. Whoever registered
        // after the failing listener isn't called.
        Assert.Contains(session.Log.Lines, line => line.StartsWith("DayEnd ") && line.Contains("broken"));
    }

    [Fact]
    public void Who_begins_to_listen_during_a_message_hears_it()
    {
        // The count is 1 only at the first call, so the new listener is added once. It is reached
        // in the same delivery, at the end of the row.
        Listen("a", this, () => { if (heard.Count == 1) Listen("new", session); });
        NC.DC().Post(NC_Msg.DayEnd, this);
        Assert.Equal(["a", "new"], heard);
    }

    sealed class Guest(List<string> heard) : NC_Parent { protected override void OnStart() => Listen(NC_Msg.DayEnd, _ => heard.Add("guest")); }

    [Fact]
    public void An_actor_stops_listening_when_it_leaves()
    {
        var guest = session.Stage.Add(new Guest(heard));
        // Gives the guest its OnStart, where it begins to listen; a post before this step would
        // not reach it. The step after Destroy likewise lets its leaving take effect.
        session.Stage.Step();
        NC.DC().Post(NC_Msg.DayEnd, this);
        guest.Destroy();
        session.Stage.Step();
        NC.DC().Post(NC_Msg.DayEnd, this);
        Assert.Equal(["guest"], heard);
    }

    [Fact]
    public void Queued_work_runs_late_in_the_next_step_and_its_own_work_one_later()
    {
        // The inner work is queued while the queue is being run, so it waits for the following
        // step instead of joining this one.
        Loom.QueueOnMainThread(() => { heard.Add("first"); Loom.QueueOnMainThread(() => heard.Add("third")); });
        Loom.QueueOnMainThread(() => heard.Add("second"));
        Loom.QueueOnMainThread(() => heard.Add("day's end"), 1);
        Loom.QueueOnMainThread(() => heard.Add("never"), 1.5f);
        Assert.Empty(heard);
        session.Stage.Step();
        Assert.Equal(["first", "second"], heard);
        session.Stage.Step();
        Assert.Equal("third", heard[^1]);
        // Work queued with 1 isn't run by the steps, only by this message. What was queued with
        // 1.5 stays out even then.
        NC.DC().Post(NC_Msg.runHeroUIFlush, this);
        Assert.Equal(["first", "second", "third", "day's end"], heard);
    }

    [Fact]
    public void What_waits_for_a_game_does_not_reach_the_next_one()
    {
        Loom.QueueOnMainThread(() => session.StartAgain());
        // Both stand in the same queue, but the first replaces the session, so the second must be
        // dropped and not run in the new game.
        Loom.QueueOnMainThread(() => heard.Add("an answer to the old game"));
        session.Stage.Step();
        Assert.NotSame(session, Session.Current);
        Assert.Empty(heard);
    }

    [Fact]
    public void A_delay_asked_for_on_the_bus_comes_in_game_time()
    {
        session.StartGame();
        // o1 holds the delay and o2 what is to be called. After one step 0.05 isn't over yet;
        // within three more it is, and the call comes just once.
        NC.DC().Post(NC_Msg.DelayCB, this, new PostMsg { o1 = 0.05f, o2 = () => heard.Add("later") });
        session.Stage.Step();
        Assert.Empty(heard);
        for (int i = 0; i < 3; i++) session.Stage.Step();
        Assert.Equal(["later"], heard);
    }
}
