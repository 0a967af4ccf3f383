namespace Varnok.Tests;

public sealed class EncounterPageTests : IDisposable
{
    readonly Session session = Session.Open(world: World.Above);

    public EncounterPageTests() => session.StartGame();

    public void Dispose() => session.Dispose();

    [Fact]
    public void The_time_until_others_come_goes_by()
    {
        New.Player();
        UIManage.GI().ShowQiYuWin(new());
        var page = QiYu_Win.GI()!;
        page.FlushChoose(new() { NextFlushT = 61 }, 0);
        Assert.Equal("1分1秒后刷新", page.m_oXDL.Text);
        for (int step = 0; step < 130; step++) session.Stage.Step();
        Assert.Equal("59秒后刷新", page.m_oXDL.Text);
        page.Flush(new());
        for (int step = 0; step < 130; step++) session.Stage.Step();
        Assert.StartsWith("行动力", page.m_oXDL.Text);
    }
}
