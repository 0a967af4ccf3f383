/*
 * Opens a session above and requires that no keyword is lost, checking one door's route word for
 * word.
 */
using Varnok.Tools;

namespace Varnok.Server.Tests;

public sealed class DoorTests
{
    [Fact]
    public void Somebody_above_leads_to_every_keyword()
    {
        using var session = Session.Open(world: World.Above);
        var doors = Doors.Find(session);
        Assert.Equal([], Doors.Lost(session, doors));
        Assert.Equal("1 接雷的婆婆“该走了，飞升”", doors["开始飞升"]);
    }
}
