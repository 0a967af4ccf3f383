/*
 * Server answers are built by hand and given straight to UIManage or to an open page, and the
 * tests then read labels, tabs and buttons, so no server takes part. Pages are fetched through
 * their static GI() after they have been shown, which is why the session must be started and given
 * a save before a test body runs. Lot makes the message for a single thing on sale, and OpenHouse
 * opens the buying page for the tests that compare prices. Selling, watching and bidding pages are
 * opened where they are needed, sometimes two at once, to see that news reaches both. The last
 * test checks the bidding rule by itself, without a page.
 */
namespace Varnok.Tests;

/// <summary>What the pages of the auction house make of a server's answers.</summary>
public sealed class AuctionWinTests : IDisposable
{
    readonly Session session = Session.Open(world: World.Above);

    /// <summary>
    /// StartGame comes before SetSD, so the save with 甲 is the one the pages find. His name
    /// matters: the tests on bidding use it as the nick of a bidder to tell a mere namesake from
    /// the player himself.
    /// </summary>
    public AuctionWinTests()
    {
        session.StartGame();
        ManagePerson.GI().SetSD(new SaveData { sd_type = (int)SaveDataE.YueKa_FS, m_oPlayer = New.Person("甲") });
        session.Stage.IsMotionOff = true;
    }

    public void Dispose() => session.Dispose();

    /// <summary>
    /// One price fills both the starting and the highest bid, and one number fills both the lot and
    /// the goods inside it, so the two cannot disagree. The default of 5400 seconds is an hour and
    /// a half. The detail page is given its own time as t beside the lot.
    /// </summary>
    static PaiMaiMsgC Lot(string name, int price = 100, int number = 1, int left = 5400, int id = 1) =>
        new() { pm_id = id, pm_c = new() { name = name, gid = new() { baseN = name, lv = 1, num = number }, max_m = price, start_m = price, num = number, lave_t = left } };

    /// <summary>
    /// The rows stand on both sides of each change of unit. 3599 seconds are 59 whole minutes, cut
    /// off and not rounded, while 3600 turn into hours with one decimal. A lot marked isOver has
    /// stopped even with an hour left, so the mark outweighs the time.
    /// </summary>
    [Theory]
    [InlineData(-5, false, "已停止竞拍")]
    [InlineData(59, false, "59秒")]
    [InlineData(60, false, "1分钟")]
    [InlineData(3599, false, "59分钟")]
    [InlineData(3600, false, "1.0小时")]
    [InlineData(3600, true, "已停止竞拍")]
    public void A_lot_tells_how_long_its_lamp_still_burns(int seconds, bool isOver, string told)
    {
        var lot = Lot("灵草", number: 3);
        lot.pm_c.isOver = isOver;
        UIManage.GI().ShowPM_Detail(new() { msgC = lot, t = seconds, nick = "乙" });
        var page = PM_UI_Detail_Ma.GI()!;
        // The list holds one text although this lot has no bids at all.
        Assert.Equal((told, "总数量:3个", 1), (page.m_oTime.Text, page.m_NaiJiu.Text, page.m_oListText.Count));
        Assert.Equal(told != "已停止竞拍", page.m_oJingPai.IsEnabled);
    }

    [Theory]
    [InlineData(0, "0耐久度")] // nobody buys a broken sword for a whole one
    [InlineData(500, "500耐久度")]
    public void Gear_on_sale_tells_how_worn_it_is(double durability, string told)
    {
        var player = ManagePerson.GI().m_oPlayerPD;
        player.addGoods4Bag("青钢剑", 1);
        var sword = player.m_dicGoodsNum.Values.Single();
        // The lot below carries this very object from the bag, so the wear set here is what the
        // page has to show where a herb would show its count.
        sword.NaiJiu = durability;
        var lot = Lot("青钢剑");
        lot.pm_c.gid = sword;
        UIManage.GI().ShowPM_Detail(new() { msgC = lot, t = 60, nick = "乙" });
        Assert.Equal(told, PM_UI_Detail_Ma.GI()!.m_NaiJiu.Text);
        // Tapping the picture opens the window about the goods, which must also work for a thing
        // that is on sale.
        PM_UI_Detail_Ma.GI()!.m_oOneGid.Tapped!();
        Assert.Contains("要求:炼气期", session.Stage.Windows.OfType<WinClickShow>().Single().m_oAddXinJingL.Text);
    }

    /// <summary>
    /// The nick and the earlier bid are 甲 in all the rows, yet the first may still bid: isOwn and
    /// isTop decide, not the name. With 100 already bid, the least that can follow is 100 and a
    /// twentieth, 105.
    /// </summary>
    [Theory]
    [InlineData(false, false, "至少105灵石")] // they only have his name
    [InlineData(false, true, "眼下你出得最高")]
    [InlineData(true, false, "这是你自己的东西")]
    public void Nobody_is_asked_to_bid_against_himself(bool isOwn, bool isTop, string told)
    {
        UIManage.GI().ShowPM_Detail(new() { msgC = Lot("灵草"), t = 60, nick = "甲", isOwn = isOwn, isTop = isTop, list_His = [new() { nick = "甲", m = 100 }] });
        var page = PM_UI_Detail_Ma.GI()!;
        Assert.Equal((told, !isOwn && !isTop), (page.m_oInputL.Hint, page.m_oJingPai.IsEnabled));
    }

    /// <summary>
    /// A single piece shows the bare price, and several add their count in brackets. 5400 seconds
    /// divided by 3600 give 1.5 hours; with nothing left, the time gives way to a red notice.
    /// </summary>
    [Theory]
    [InlineData(1, 5400, "300", "1.5小时")]
    [InlineData(5, 0, "300（5个）", "[FF0000]已停止[-]")]
    public void Lots_of_one_thing_show_price_count_and_time(int number, int left, string price, string time)
    {
        var house = OpenHouse();
        house.WS_FreePM_GID_Name(new() { page = 1, list = [Lot("灵草", 300, number, left)] }, "灵草");
        Assert.Equal((price, time), (house.listP[0].m_oLS.Text, house.listP[0].m_oAdd1.Text));
    }

    [Fact]
    public void The_lamps_burn_down_before_whoever_compares_prices()
    {
        var house = OpenHouse();
        house.WS_FreePM_GID_Name(new() { page = 1, list = [Lot("灵草", left: 61), Lot("灵草", left: 1)] }, "灵草");
        // Two and a half seconds pass two ticks and stay well short of a third. 61 becomes 59 and
        // so changes from minutes to seconds, while 1 runs out and stops instead of going below
        // zero.
        for (int i = 0; i < 2.5 / Stage.StepSeconds; i++) session.Stage.Step();
        Assert.Equal(["59秒", "[FF0000]已停止[-]"], house.listP.Select(lot => lot.m_oAdd1.Text));
    }

    /// <summary>
    /// Prices rise from 1 to 17 in the order sent, so 17 in front proves that the page sorts. Eight
    /// fit on a page, which leaves 17 - 16 = 1 for the third, and that is the cheapest.
    /// </summary>
    [Fact]
    public void Seventeen_things_fill_three_pages_the_dearest_first()
    {
        var house = OpenHouse();
        var names = ManageExplains.GI().getTypeList("植物").Take(17).ToList();
        house.ShowNames(new() { list = [.. names.Select((item, i) => Lot(item.name, i + 1))] }, "其他");
        Assert.Equal(("17", 8), (house.listP[0].m_oLS.Text, house.listP.Count));
        // Turning back from the first page must leave it in place: two steps forward then reach
        // page 3.
        house.Previous.Click();
        Assert.Equal("你已经到达第一页。", session.Ui.LastCenterText);
        for (int i = 0; i < 2; i++) house.Following.Click();
        Assert.Equal(("3", "1"), (house.m_oPageL.Text, Assert.Single(house.listP).m_oLS.Text));
        house.Following.Click();
        Assert.Equal("这已经是最后一页。", session.Ui.LastCenterText);
    }

    /// <summary>
    /// Looking for the same thing while the check for sets is on would hide a herb, so the click on
    /// it switches the check off. For the sword it stays as the player set it.
    /// </summary>
    [Theory]
    [InlineData("灵草", false)]
    [InlineData("青钢剑", true)]
    public void Whoever_has_looked_for_pieces_of_a_set_still_finds_herbs(string thing, bool isSetWanted)
    {
        var house = OpenHouse();
        house.m_oCheck.IsOn = true;
        house.ShowNames(new() { list = [Lot(thing)] }, "其他");
        house.listP[0].m_oSameC.Click();
        Assert.Equal(isSetWanted, house.m_oCheck.IsOn);
    }

    /// <summary>
    /// Armour and helmets share the second tab: 60 + 60 = 120, shown as 99, the most a tab tells.
    /// Kinds missing from the answer count 0. The check sits here, so it runs for every test that
    /// opens the house.
    /// </summary>
    PM_UI_BuyMa OpenHouse()
    {
        UIManage.GI().ShowJingPai(new() { dic = new() { ["武器"] = new() { n = 70 }, ["铠甲"] = new() { n = 60 }, ["头盔"] = new() { n = 60 }, ["其他"] = new() { n = 1 } } });
        var house = PM_UI_BuyMa.GI()!;
        Assert.Equal([70, 99, 0, 0, 1], house.Tabs.Select(tab => tab.getNum()));
        return house;
    }

    [Fact]
    public void Whoever_is_outbid_sees_in_the_house_that_his_stones_are_back()
    {
        var house = OpenHouse();
        // The stones come after the house was opened, so its label is out of date until the news
        // arrives. It must then read the bag, which holds 60, and not the 100 named in the news.
        ManagePerson.GI().m_oPlayerPD.addGoods4Bag("灵石", 60);
        PM_Ma.WS_FreePM_FlushJP(new() { pd_n = "乙", gid_n = "灵草", pm_id = 1, ls = 100 });
        Assert.Equal("灵石:60", house.m_oLS_Num.Text);
    }

    /// <summary>A friend may send something, or a lot of his own ends, while he looks.</summary>
    [Fact]
    public void Whatever_comes_meanwhile_can_be_sold_and_spent_at_once()
    {
        UIManage.GI().ShowPM_Sell();
        UIManage.GI().ShowPM_Detail(new() { msgC = Lot("灵草"), t = 60, nick = "乙" });
        var (mine, lot) = (PM_SellUI_Ma.GI()!, PM_UI_Detail_Ma.GI()!);
        // Before anything comes, the last tab is empty and the bid is out of reach for want of
        // stones.
        Assert.Equal((0, true), (mine.listBtn[^1].getNum(), lot.m_oJingPai.IsOutOfReach));
        // 105 stones cover the lot's price of 100. The same number of herbs adds just 1 to the
        // tab, which counts kinds and not pieces.
        foreach (string goods in (string[])["灵草", "灵石"]) GoodsNews.Receive(new() { name = goods, baseN = goods, lv = 1, add = 105 });
        Assert.Equal((1, "灵石:105", "灵石:105", false), (mine.listBtn[^1].getNum(), mine.m_oLS_N.Text, lot.m_LS.Text, lot.m_oJingPai.IsOutOfReach));
    }

    /// <summary>
    /// The number is compared with the bag before the fee is looked at: 9 of 8 fails on the count,
    /// and 8 of 8 gets as far as the fee. Either way no question may be asked, hence the null for
    /// ConfirmWin.
    /// </summary>
    [Theory]
    [InlineData("9", "你只有8个。")]
    [InlineData("8", "手续费要3灵石，你有0。")]
    public void Whoever_offers_more_than_he_has_reads_how_much_that_is(string number, string told)
    {
        ManagePerson.GI().m_oPlayerPD.addGoods4Bag("灵草", 8);
        UIManage.GI().ShowPM_Sell();
        var page = PM_SellUI_Ma.GI()!;
        page.listBtn.Single(tab => tab.Name == "其他").Click();
        page.listP.Single().Tapped!();
        (page.m_oInput.Text, page.m_oNumInput.Text) = ("50", number);
        page.m_oSell.Click();
        Assert.Equal((told, null), (session.Ui.LastCenterText, ConfirmWin.GI()));
    }

    [Fact]
    public void Nobody_sets_a_price_for_what_he_still_wears()
    {
        var player = ManagePerson.GI().m_oPlayerPD;
        player.addGoods4Bag("青钢剑", 1);
        // The bag's key, not the name, says which sword is worn. It stays in the list of things to
        // sell, so the refusal has to come from the sell button.
        player.AddPD_ED("武器", player.m_dicGoodsNum.Keys.Single(), 1);
        UIManage.GI().ShowPM_Sell();
        var page = PM_SellUI_Ma.GI()!;
        page.listBtn[0].Click();
        page.listP.Single().Tap();
        page.m_oInput.Text = "50";
        page.m_oSell.Click();
        // Settling first gives a question time to appear, so that its absence means something.
        session.Stage.Settle();
        Assert.Equal(("请先卸下装备。", null), (session.Ui.LastCenterText, ConfirmWin.GI()));
    }

    /// <summary>
    /// Two lots watched leave 18, so the limit is 20. Names of sellers come in a list beside the
    /// lots and must be removed in step with them: after the first lot goes, the row left must
    /// still belong to 丙.
    /// </summary>
    [Fact]
    public void What_is_given_up_on_its_own_page_leaves_the_list_and_makes_room()
    {
        WS_FreePM_GuanZhuListRC lots = new() { list = [Lot("灵草", id: 1), Lot("陨铁", id: 2)], listNick = ["乙", "丙"] };
        UIManage.GI().ShowPM_GuanZhu(lots);
        var watched = PM_GuanZhuMa.GI()!;
        watched.listP[1].m_oNameC.Click();
        // The same answer again must not move the choice back to the first row.
        watched.Flush(lots); // somebody has bid
        Assert.Equal("陨铁", watched.m_oHead.m_oZB_S.Text);
        Assert.Equal("你还可以关注18个竞拍", watched.m_oGZ_L.Text);
        // The list is handed to the detail page, which lets giving up there reach it. Doing so
        // twice must free one place, not two.
        UIManage.GI().ShowPM_Detail(new() { msgC = Lot("灵草", id: 1), isGZ = true, t = 60 }, watched);
        for (int i = 0; i < 2; i++) PM_UI_Detail_Ma.GI()!.SetGZ(false);
        Assert.Equal(("你还可以关注19个竞拍", "丙"), (watched.m_oGZ_L.Text, Assert.Single(watched.listP).m_oMaiJiaL.Text));
    }

    /// <summary>
    /// The lot keeps its default 5400 seconds in both rows, so the mark isOver alone makes the
    /// difference.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_what_is_over_can_be_cleared_away(bool isOver)
    {
        var lot = Lot("灵草", id: 1);
        lot.pm_c.isOver = isOver;
        UIManage.GI().ShowPM_GuanZhu(new() { list = [lot], listNick = ["乙"] });
        Assert.Equal(isOver, PM_GuanZhuMa.GI()!.m_oQX.IsEnabled);
    }

    [Fact]
    public void Only_what_may_be_traded_can_be_put_up_and_a_drawing_lies_beside_its_piece()
    {
        foreach (string goods in (string[])["灵草", "奇缘石", "灵石", "青钢剑图纸"])
            ManagePerson.GI().m_oPlayerPD.addGoods4Bag(goods, 2);
        UIManage.GI().ShowPM_Sell();
        var page = PM_SellUI_Ma.GI()!;
        // Of four kinds in the bag two are counted: the herb in the last tab and the drawing of a
        // sword in the first, with the weapons. The other two appear under no tab.
        Assert.Equal([1, 0, 0, 0, 1], page.listBtn.Select(tab => tab.getNum()));
        page.m_oSell.Click();
        Assert.Equal("请先选择要出售的物品。", session.Ui.LastCenterText);
        page.m_oOneGid.Tap(); // nothing lies there yet
        Assert.Empty(session.Stage.Windows.OfType<WinClickShow>());
        page.listP[0].Tap();
        // Price is asked for before number, and both before their values are judged. A price of 0
        // is a number but no offer, so it is refused.
        foreach (var (price, number, told) in new[] { ("", "1", "请输入起拍价格。"), ("5", "", "请输入出售个数。"), ("0", "1", "输入错误。") })
        {
            (page.m_oInput.Text, page.m_oNumInput.Text) = (price, number);
            page.m_oSell.Click();
            Assert.Equal(told, session.Ui.LastCenterText);
        }
    }

    /// <summary>
    /// Without bids the starting price itself will do. After that a twentieth is added and
    /// fractions go up: 101 and 5.05 make 106.05, hence 107. For 1 the twentieth is 0.05, which
    /// rounding up turns into a whole stone.
    /// </summary>
    [Theory]
    [InlineData(100, false, 100)]
    [InlineData(100, true, 105)]
    [InlineData(1, true, 2)]
    [InlineData(101, true, 107)]
    public void Each_bid_is_a_twentieth_higher_or_at_least_one_stone(int highest, bool hasBids, int next) =>
        Assert.Equal(next, AuctionRules.NextBid(highest, hasBids));
}
