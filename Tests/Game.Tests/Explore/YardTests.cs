namespace Varnok.Tests;

/// <summary>The courtyard with its chests.</summary>
public sealed class YardTests : IDisposable
{
    const string Content = "#######\n#@ $ .#\n#######";

    readonly Session session = Session.Open(world: World.Above);

    public YardTests()
    {
        session.StartGame();
        New.Player();
    }

    public void Dispose() => session.Dispose();

    static SokobanMa Come(int round)
    {
        var yard = SokobanMa.GI() ?? UIManage.GI().ShowTianDao();
        yard.Flush(new() { round = round, content = Content });
        return yard;
    }

    [Fact]
    public void Chests_stay_where_they_were_pushed_until_somebody_begins_anew()
    {
        var yard = Come(3);
        foreach (char way in "rrr") yard.ToPos(way, isImmediately: true);
        yard.Remove();
        yard = Come(3);
        Assert.Equal(("步数:3", true), (yard.m_oTimes.Text, yard.IsSolved));
        yard.Remove();
        Assert.Equal("步数:0", Come(4).m_oTimes.Text); // another yard
        SokobanMa.GI()!.ToPos('r', isImmediately: true);
        Assert.Equal("步数:0", Come(4).m_oTimes.Text); // he has asked for it anew
    }
}
