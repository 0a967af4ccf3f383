/*
 * Checks that a page of journeys which is already open follows the turn of the day without being
 * opened anew.
 */
namespace Varnok.Tests;

/// <summary>The pages from which journeys begin.</summary>
public sealed class JourneyPageTests : IDisposable
{
    const int Midnight = 86_400;

    readonly Session session = Session.Open(world: World.Above);

    public JourneyPageTests()
    {
        session.StartGame();
        New.Player();
    }

    public void Dispose() => session.Dispose();

    [Fact]
    public void Whoever_looks_at_his_journeys_at_midnight_can_set_out_again()
    {
        var journey = FuBenD_Ma.GI().getP_ListD("人界")!.First(dungeon => dungeon is { loop: false, isCity: false });
        // The journey is marked as done and the free sweeps as used up, so its button is off. The
        // empty record at 2 * Midnight begins a new day, which turns the button on and brings
        // three sweeps back.
        session.Today.Hear(new() { [DoneToday.Journey + journey.id] = 1, [DoneToday.Swept] = DoneToday.FreeSweeps }, Midnight);
        var page = session.Stage.Add(new FS_LiLianMa(new(), isWH: false));
        (string, bool) Seen() => (page.m_oRightTopL.Text, page.listP.Single(row => row.D == journey).m_oC.IsEnabled);
        Assert.Equal(("行动力:0", false), Seen());
        session.Today.Hear([], 2 * Midnight);
        Assert.Equal(("扫荡次数:3", true), Seen());
    }
}
