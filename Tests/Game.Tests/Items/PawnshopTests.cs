/*
 * Plays sales at the pawnshop through its window, from filling the bag to counting the stones
 * paid. xUnit builds the class anew for each test, so each starts with a fresh session, a player
 * and a small catalogue in which only the herb has a value. Goods go from the bag's list to the
 * counter, by tapping a cell or through Sell, and the sale then turns them into stones.
 */
namespace Varnok.Tests;

/// <summary>Goods for stones: whatever is paid has left the bag.</summary>
public sealed class PawnshopTests : IDisposable
{
    /// <summary>
    /// Has to stand before the player: field initialisers run from top to bottom, and New.Player
    /// writes to the game's managers and its save.
    /// </summary>
    readonly Session session = Session.Open();
    readonly M_PData player = New.Player();

    public PawnshopTests()
    {
        New.Item("灵石", "灵石");
        New.Item("灵草", "植物");
        New.Item("养气丹", "丹药");
        New.Value("灵草", mu: 35);
    }

    public void Dispose() => session.Dispose();

    DianDangPuUI Open()
    {
        UIManage.GI().ShowDianDangPu(null);
        session.Stage.Step();
        return DianDangPuUI.GI()!;
    }

    void Confirm()
    {
        session.Stage.Step();
        ConfirmWin.GI()!.m_oOk.Click();
        session.Stage.Step();
    }

    [Fact]
    public void Only_whole_goods_that_are_neither_stones_nor_pills_are_offered()
    {
        player.addGoods4Bag("灵石", 9);
        player.addGoods4Bag("养气丹", 9);
        // Only whole pieces count, so 3.7 is offered as x3.
        player.addGoods4Bag("灵草", 3.7);
        var cell = Assert.Single(Open().ListBagC);
        Assert.EndsWith("灵草\nx3", cell.Text.Replace("[-]", ""));
    }

    [Fact]
    public void A_sale_takes_what_it_pays_for()
    {
        player.addGoods4Bag("灵草", 150);
        var shop = Open();
        shop.m_oSelToSell.Click();
        shop.ListBagC[0].Tap();
        Assert.Empty(shop.ListBagC);
        Assert.Equal(("1050", "150", "1"), (shop.m_oLS_NumL.Text, shop.m_oSell_NumL.Text, shop.m_oSell_Type_NumL.Text));
        // Of the 150 on the counter only 50 are still owned, so the sale pays 50 x 7 = 350 and not
        // the 1050 shown before.
        player.subGoods4Bags("灵草", 100); // gone in the meantime
        shop.m_oOK_Sell.Click();
        Confirm();
        Assert.Equal((0, 350), (player.getGoodsNum("灵草"), player.getGoodsNum("灵石")));
        Assert.Equal("0", shop.m_oLS_NumL.Text);
    }

    /// <summary>
    /// An empty list has three reasons, and EmptyText tells them apart: the chosen kind is used up
    /// while ore is left, the last goods lie on the counter, or the bag has nothing to offer.
    /// Stones already earned do not count as goods.
    /// </summary>
    [Fact]
    public void An_empty_shelf_is_no_empty_bag()
    {
        New.Item("陨铁", "矿石");
        player.addGoods4Bag("灵草", 2);
        player.addGoods4Bag("陨铁", 1);
        var shop = Open();
        shop.m_oPop.Choose("植物");
        shop.Sell("灵草", 2);
        shop.SellAction(isFlush: false);
        Assert.Empty(shop.ListBagC);
        Assert.StartsWith("这一类空了", shop.EmptyText);
        shop.Sell("陨铁", 1);
        Assert.StartsWith("都在柜台上了", shop.EmptyText);
        shop.SellAction(isFlush: false);
        Assert.StartsWith("包袱里没有", shop.EmptyText);
    }

    [Fact]
    public void Whoever_leaves_without_selling_is_told()
    {
        player.addGoods4Bag("灵草", 2);
        var shop = Open();
        shop.Sell("灵草", 2);
        shop.m_oClose.Click();
        Assert.Contains("放回了包袱", UIManage.GI().LastCenterText);
        Assert.Equal(2, player.getGoodsNum("灵草"));
    }

    [Fact]
    public void One_piece_is_sold_without_questions()
    {
        player.addGoods4Bag("灵草", 1);
        var shop = Open();
        shop.ListBagC[0].Tap();
        session.Stage.Step();
        session.Stage.Find<WinClickShow>()!.Buttons.Single().Click();
        session.Stage.Settle();
        Assert.True(shop.IsSomethingChosen);
        shop.m_oOK_Sell.Click();
        Assert.Equal((0, 7), (player.getGoodsNum("灵草"), player.getGoodsNum("灵石")));
    }

    /// <summary>
    /// Sell is asked for 5 but 2 are held, so 2 x 7 = 14 is paid, at the value entered for the
    /// plain herb. The second Sell finds no stack and leaves the counter empty.
    /// </summary>
    [Fact]
    public void A_stack_with_a_level_is_sold_under_its_own_key()
    {
        player.addGoods4Bag("灵草+2", 2, lv: 3);
        var shop = Open();
        shop.Sell("灵草+2", 5);
        shop.SellAction(isFlush: false);
        shop.Sell("灵草+2", 5);
        Assert.Empty(shop.m_oGID_Dic);
        Assert.Equal(14, player.getGoodsNum("灵石"));
    }

    /// <summary>
    /// Both ways to the counter refuse a worn sword: the popup's button and the tap that picks at
    /// once. Taken off, it sells for 6.
    /// </summary>
    [Fact]
    public void Worn_gear_cannot_be_pawned()
    {
        New.Recipe("青钢剑", "武器", "物伤 10~30");
        New.Value("青钢剑", jin: 30);
        var identity = LianQi_Ma.GI().getLQD("青钢剑", 0, 1, 0);
        player.addGoods4Bag("青钢剑", 1, lq_d: identity, lq_pd_n: "韩雪");
        var key = player.m_dicGoodsNum.Keys.Single();
        player.AddPD_ED("武器", key, 1);
        var shop = Open();
        shop.ListBagC[0].Tap();
        var popup = session.Stage.Windows.OfType<WinClickShow>().Single();
        Assert.True(popup.Buttons.Single().IsOutOfReach);
        popup.Close();
        session.Stage.Settle();
        shop.m_oSelToSell.Click();
        shop.ListBagC[0].Tap();
        Assert.Empty(shop.m_oGID_Dic);
        Assert.Equal("该装备在使用中。", UIManage.GI().LastCenterText);
        player.SubEDByName("武器");
        shop.ListBagC[0].Tap();
        shop.SellAction(isFlush: false);
        Assert.Equal(["灵石"], player.m_dicGoodsNum.Keys);
        Assert.Equal(6, player.getGoodsNum("灵石"));
    }
}
