/*
 * Checks what windows show of goods: the storage room, three windows in which they can be spent,
 * and the packing window. Each test starts the game on the shared session and makes a player
 * before it opens a window. Where goods come or go later, the windows stand open already, so the
 * tests compare what they show after news or a Flush.
 */
namespace Varnok.Tests;

/// <summary>What lies in the storage room is seen kind by kind.</summary>
public sealed class StoreRoomTests : IDisposable
{
    readonly Session session = Session.Open(world: World.Above);

    public void Dispose() => session.Dispose();

    /// <summary>
    /// Nothing lies under the first button in either case, so the list is empty twice. The text
    /// goes by the whole store: nothing at all, or three shovels that belong under another button.
    /// </summary>
    [Theory]
    [InlineData(0, "目前没有物品保存")]
    [InlineData(3, "这一格还空着。")]
    public void Whoever_has_stored_other_things_isnt_told_that_there_is_nothing(int shovels, string told)
    {
        session.StartGame();
        New.Player();
        var stored = new WS_MI_GetChangKuRC();
        if (shovels > 0) stored.dic["洛阳铲"] = new() { num = shovels, lv = 1, baseN = "洛阳铲" };
        var room = new ChangKuWin(stored);
        room.listBtn[0].Click();
        Assert.Equal((0, told), (room.ChooseListP.Count, room.Gap));
    }

    /// <summary>A friend may send something while he looks.</summary>
    [Fact]
    public void Whatever_comes_meanwhile_can_be_put_away_and_spent_at_once()
    {
        session.StartGame();
        New.Player();
        UIManage.GI().ShowChangKu(new() { dic = { ["洛阳铲"] = new() { num = 1, lv = 1, baseN = "洛阳铲" } } });
        UIManage.GI().ShowQiYuWin(new());
        UIManage.GI().ShowJingJiWin(new());
        UIManage.GI().ShowWuDao(new() { isLearn = true }, "");
        foreach (string goods in (string[])[QiYu_Win.Luck, "灵石"]) GoodsNews.Receive(new() { name = goods, baseN = goods, lv = 1, add = 7 });
        // Neither the spirit stones nor the shovel already in store are offered, but the stones
        // still count in the windows that spend them.
        Assert.Equal([QiYu_Win.Luck], session.Stage.Find<ChangKuWin>()!.listP.Select(cell => cell.m_sName2));
        Assert.Equal(("奇缘石:7", "灵石:7", "灵石:7"), (QiYu_Win.GI()!.m_oQiYuanShiL.Text, JingJiWin.GI()!.m_oPD_LS_NumL.Text, ZM_WuDao.GI()!.m_oRightDownL.Text));
    }

    [Fact]
    public void Whoever_packs_sees_at_once_what_he_has_and_takes_along_what_is_still_there()
    {
        const string pill = "疗伤丹";
        session.StartGame();
        New.Player();
        var player = ManagePerson.GI().m_oPlayerPD;
        player.addGoods4Bag(pill, 2);
        var luggage = new YiJieChooseMa(new() { jj_idx = 2 });
        Assert.Equal(pill, Assert.Single(luggage.listP).m_sName2);
        luggage.AddSel(pill, 2);
        // Two are chosen and each round takes one from the bag, so Flush has to cut the choice to
        // 1 and then to 0.
        foreach (int left in (int[])[1, 0])
        {
            player.subGoods4Bags(pill, 1);
            luggage.Flush();
            Assert.Equal((left, $"携带：{left}个"), (luggage.ChooseDic.GetValueOrDefault(pill), luggage.m_oRightTopL.Text));
        }
    }
}
