/*
 * Checks what the encounter page writes on its labels and buttons for a player in the world above.
 * The constructor starts the game in a fresh session and Dispose closes it, once per test case. A
 * test makes the player first, opens the page with ShowQiYuWin, fetches it through QiYu_Win.GI()
 * and only then feeds it with FlushChoose, whose result is read from the labels.
 */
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
        // Empty data must end the countdown; otherwise another 130 steps would leave about 57
        // seconds on the label.
        page.Flush(new());
        for (int step = 0; step < 130; step++) session.Stage.Step();
        Assert.StartsWith("行动力", page.m_oXDL.Text);
    }

    [Theory]
    [InlineData(2, "奇缘石不足。这要3颗，你有2颗。")]
    [InlineData(3, null)]
    public void Nobody_is_asked_for_stones_of_luck_that_he_has_not(int stones, string? told)
    {
        New.Player().addGoods4Bag(QiYu_Win.Luck, stones);
        UIManage.GI().ShowQiYuWin(new() { sel_dic = new() { ["0"] = new() { name = "敲窗的人", need_t = 60, sum_t = 120 } } });
        var page = QiYu_Win.GI()!;
        Assert.True(page.listP[0].m_oJiaSuC.IsOfUse);
        page.FlushChoose(new() { NextFlushT = 60 }, 1);
        Assert.Equal(told == null, page.m_oFlushC.IsOfUse);
        // Clicked even when it is of no use, because the refusal is told by the click.
        page.m_oFlushC.Click();
        session.Stage.Settle();
        Assert.Equal((told == null, told ?? ""), (ConfirmWin.GI() != null, session.Ui.LastCenterText));
    }

    [Theory]
    [InlineData("炼体经验", 0.4, "需突破")] // the world above keeps it for him until there is room for most of it
    [InlineData("炼体经验", 0.5, "炼体经验+15")]
    [InlineData("灵石", 0.4, "灵石+15")]
    public void Whoever_is_nearly_full_reads_which_of_them_bring_him_nothing_yet(string gain, double fits, string end)
    {
        var player = New.Player();
        var encounter = QiYuData.GI().getList4Type("日常")!.First(one => one.AddKey is [var only] && only == gain);
        // Leaves room for just that share of the gain: 0.4 is too little for 炼体经验, 0.5 is enough.
        player.BodyExp = XiuLianJingJie.GI().getCanToJJ(player.m_uJJ_Idx).to - encounter.AddV![0] * fits;
        encounter.showAdd = gain + "+15";
        UIManage.GI().ShowQiYuWin(new());
        QiYu_Win.GI()!.FlushChoose(new() { dic = { [encounter.id] = new() { qy_id = encounter.id } } }, 0);
        Assert.EndsWith(end, QiYu_Win.GI()!.listP.Single().m_oLV.Text);
    }
}
