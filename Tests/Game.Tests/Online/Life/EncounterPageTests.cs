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

    [Theory]
    [InlineData("炼体经验", -1, "需突破")] // the world above keeps it for him until there is room for all of it
    [InlineData("炼体经验", 0, "炼体经验+15")]
    [InlineData("灵石", -1, "灵石+15")]
    public void Whoever_is_nearly_full_reads_which_of_them_bring_him_nothing_yet(string gain, int spare, string end)
    {
        var player = New.Player();
        var encounter = QiYuData.GI().getList4Type("日常")!.First(one => one.AddKey is [var only] && only == gain);
        player.BodyExp = XiuLianJingJie.GI().getCanToJJ(player.m_uJJ_Idx).to - encounter.AddV![0] - spare;
        encounter.showAdd = gain + "+15";
        UIManage.GI().ShowQiYuWin(new());
        QiYu_Win.GI()!.FlushChoose(new() { dic = { [encounter.id] = new() { qy_id = encounter.id } } }, 0);
        Assert.EndsWith(end, QiYu_Win.GI()!.listP.Single().m_oLV.Text);
    }
}
