/*
 * Checks buying, selling, giving and strengthening, and that purse, bag, shelf and companion agree
 * afterwards. The constructor stocks one smith with a piece of armour and a stackable good. Tests
 * then either tap through MarketWin with Open, Shelf, Mine and Do, or hand a request to
 * Trade.Settle or a present to Gifts.Give without a window. Purse and goods are set up first, and
 * World before the market opens, since it decides what lies on the shelf and which windows appear.
 * Gifts.Give answers null when the present is accepted and otherwise an object whose Why holds the
 * reason.
 */
namespace Varnok.Tests;

/// <summary>A smith, and what can go wrong between two who deal.</summary>
public sealed class MarketTests : PlayerTests
{
    const string Smith = "老铁匠";

    /// <summary>
    /// Runs before each test case, because xUnit builds a new instance for it. The second good is
    /// made stackable, so several can be bought at once, while the armour is sold as a single
    /// piece.
    /// </summary>
    public MarketTests()
    {
        Offer("铁锅盖", "铠甲", 600);
        Offer("门钉", "任务", 40).isDieJia = true;
    }

    /// <summary>
    /// Registers an item and puts it on the smith's shelf. It returns the item so that a test can
    /// still change it, for instance give it a price in spirit stones, but this has to happen
    /// before the deal.
    /// </summary>
    static explainsData Offer(string name, string type, int price)
    {
        var goods = New.Item(name, type, more: item => item.buyMoney = price);
        G_Fun.getAddListT4Dic(ManageExplains.GI().oExplainsDataList.sell_name_data, Smith, goods);
        return goods;
    }

    MarketWin Open()
    {
        session.Ui.ShowMarket(Smith, MarketTypeE.Normal);
        session.Stage.Settle();
        return MarketWin.GI()!;
    }

    /// <summary>Taps a thing and one of its buttons; answers whether it was offered.</summary>
    bool Do(MarketOneClick? cell, SWBPOneClickType action, int count = 1, bool isHasty = false)
    {
        // A missing cell counts as not offered, so that Mine can be passed on directly when the
        // bag holds no such thing.
        if (cell == null) return false;
        cell.Tap();
        session.Stage.Settle();
        var popup = (WinClickShow)session.Stage.Top!;
        var slider = popup.getSlider();
        // Aims at the middle of the wanted step and not at its edge, where rounding could give a
        // neighbour: 2 of at most 3 sets the slider to 0.5.
        if (slider.IsShown) slider.sli.Value = (count - 0.5f) / slider.maxNum;
        var button = popup.Buttons.Find(button => button.m_oEnum == action);
        button?.Click();
        // The second click comes before the stage settles, as with a double tap, and must not make
        // a second deal.
        if (isHasty) button?.Click();
        // Without the button the popup would stay on top and be taken for the next cell's popup,
        // so it is closed here.
        if (button == null) popup.Close();
        session.Stage.Settle();
        return button != null;
    }

    /// <summary>
    /// The shelf must hold the thing exactly once or the test fails here, whereas Mine returns null
    /// when the bag has none.
    /// </summary>
    MarketOneClick Shelf(string name) => MarketWin.GI()!.listSellOneC.Single(cell => cell.name == name);
    MarketOneClick? Mine(string name) => MarketWin.GI()!.listBagOneC.FirstOrDefault(cell => cell.name == name);

    [Theory]
    [InlineData(1, 0.15f, "0.15灵石")] // a hundred of them bring fifteen, and not twenty
    [InlineData(2, 0.15f, "0.3灵石")]
    [InlineData(3, 7.5, "22.5灵石")]
    [InlineData(99, 20, "1980灵石")]
    public void A_price_in_spirit_stones_is_told_to_the_hundredth(int count, double one, string told) =>
        Assert.Equal(told, MarketPrices.Told(count * one, MarketTypeE.LingShi));

    [Theory]
    [InlineData(599, false)]
    [InlineData(600, true)]
    public void What_the_purse_doesnt_suffice_for_looks_so(int copper, bool canPay)
    {
        player.setTongQian(copper);
        Open();
        Shelf("铁锅盖").Tap();
        session.Stage.Settle();
        Assert.Equal(canPay, ((WinClickShow)session.Stage.Top!).Buttons.Single().IsOfUse);
    }

    /// <summary>
    /// 140 copper pays for three at 40, which cost 120. In the story the slider sits in the popup
    /// itself, above it comes in the question after the tap on the button, so the test looks in the
    /// question first.
    /// </summary>
    [Theory]
    [InlineData(World.Story)]
    [InlineData(World.Above)]
    public void Whoever_buys_several_reads_what_they_cost_together(World world)
    {
        session.World = world;
        player.setTongQian(140);
        Open();
        Shelf("门钉").Tap();
        session.Stage.Settle();
        var popup = (WinClickShow)session.Stage.Top!;
        if (world == World.Above) popup.Buttons.Single().Click();
        session.Stage.Settle();
        var slider = ConfirmWin.GI()?.m_oSlider ?? popup.getSlider();
        slider.sli.Value = 1;
        Assert.Equal(("最多3个，这些共120铜钱", true), (slider.Total.Text, slider.Total.IsShown));
    }

    /// <summary>
    /// One costs 8 points. With 7 the button looks out of reach and a tap tells that 1 is missing,
    /// with no question. With 17 the question allows 2, since a third would need 24.
    /// </summary>
    [Theory]
    [InlineData(7, "一个淬体丹要8积分，你还差1。", null)]
    [InlineData(17, "", 2)]
    public void The_days_score_is_asked_for_no_number_that_it_cannot_pay(int score, string told, int? most)
    {
        var market = session.Stage.Add(new ScoreMarketUI_Ma());
        market.Init(new() { score = score });
        market.Goods.Single(goods => goods.Text == "淬体丹").Tap();
        session.Stage.Step();
        var buy = session.Stage.Windows.OfType<WinClickShow>().Single().Buttons.Single();
        Assert.Equal(most == null, buy.IsOutOfReach);
        buy.Click();
        session.Stage.Step();
        Assert.Equal((told, most), (session.Ui.LastCenterText, ConfirmWin.GI()?.m_oSlider.maxNum));
    }

    /// <summary>
    /// Two at 40 take 80 of the 100 copper, and 120 pays for exactly three. With 39 nothing
    /// changes, and the message says that the money is short.
    /// </summary>
    [Theory]
    [InlineData(100, 2, 20, 2, "你获得了门钉x2")]
    [InlineData(120, 3, 0, 3, "你获得了门钉x3")]
    [InlineData(39, 1, 39, 0, "金钱不足~")]
    public void Copper_buys_what_it_pays_for(int copper, int count, int left, int got, string told)
    {
        player.setTongQian(copper);
        Open();
        Assert.True(Do(Shelf("门钉"), SWBPOneClickType.购买, count));
        Assert.Equal((left, got, told), (player.getTongQian(), player.getGoodNum("门钉"), session.Ui.LastCenterText));
    }

    /// <summary>
    /// The popup is opened while the purse holds 80, then the purse drops below the price of 40.
    /// Payment has to be checked against the purse at the moment of the deal and not against what
    /// the window worked out.
    /// </summary>
    [Fact]
    public void What_the_window_showed_counts_for_nothing_when_the_deal_is_done()
    {
        player.setTongQian(80);
        Open();
        var cell = Shelf("门钉");
        cell.Tap();
        session.Stage.Settle();
        player.setTongQian(30); // spent elsewhere meanwhile
        ((WinClickShow)session.Stage.Top!).Buttons[0].Click();
        Assert.Equal((30, 0), (player.getTongQian(), player.getGoodNum("门钉")));
        // A request with an unknown seller and a negative number, which no button could produce,
        // must be refused as well.
        var forged = Trade.Settle(player, new() { name = "门钉", tagN = "没有这个人", e = SWBPOneClickType.购买, num = -5 });
        Assert.False(forged.isSuc);
    }

    [Fact]
    public void Gear_is_sold_once_worn_and_taken_back_for_half()
    {
        player.setTongQian(1000);
        var market = Open();
        // Tapped twice in haste, yet only one price of 600 leaves the purse. The smith has a
        // single piece, so it is gone from the shelf afterwards.
        Do(Shelf("铁锅盖"), SWBPOneClickType.购买, isHasty: true);
        Assert.Equal((400, 1), (player.getTongQian(), player.getGoodNum("铁锅盖")));
        Assert.DoesNotContain(market.listSellOneC, cell => cell.name == "铁锅盖");

        // Worn gear can't be sold; the piece stays in the bag until it is taken off below.
        player.AddPD_ED("铠甲", "铁锅盖", 1);
        Do(Mine("铁锅盖"), SWBPOneClickType.出售);
        Assert.Equal(("该装备在使用中。", 1), (session.Ui.LastCenterText, player.getGoodNum("铁锅盖")));

        player.SubEDByName("铠甲");
        // Selling brings half of 600, so the purse goes from 400 to 700 even though the button is
        // hit twice, and the piece returns to the shelf.
        Do(Mine("铁锅盖"), SWBPOneClickType.出售所有, isHasty: true);
        Assert.Equal((700, 0), (player.getTongQian(), player.getGoodNum("铁锅盖")));
        Assert.Contains(market.listSellOneC, cell => cell.name == "铁锅盖");
    }

    /// <summary>Whoever taps without sense may lose by it, but never gains, and nothing vanishes unpaid.</summary>
    [Fact]
    public void Purse_and_bag_add_up_after_every_tap()
    {
        // A fixed seed repeats the same choices on each run of the same runtime, so a failure can
        // be traced again.
        var whim = new Random(7);
        player.setTongQian(3000);
        player.addGoods4Bag("灵石", 3);
        player.addGoods4Bag("门钉", 5);
        var market = Open();
        for (var i = 0; i < 1500; i++)
        {
            // Both sums are taken before the tap. The local functions below count anew at each
            // call, so calling them later gives the state after it.
            var (before, things) = (Worth(), Things());
            List<MarketOneClick> cells = [.. market.listSellOneC, .. market.listBagOneC];
            var cell = cells[whim.Next(cells.Count)];
            Do(cell, new[] { SWBPOneClickType.购买, SWBPOneClickType.出售, SWBPOneClickType.出售所有 }[whim.Next(3)],
                whim.Next(1, 9), isHasty: whim.Next(2) == 0);
            Assert.True(player.getTongQian() >= 0);
            // Buying turns copper into goods of equal worth, so the sum stays. Selling pays half:
            // a good of 40 sold for 20 lowers things by 40 and the whole by 20. Any other
            // difference means that something was gained or lost unpaid.
            Assert.Equal(before - (Things() < things ? (things - Things()) / 2 : 0), Worth());
        }

        double Things() => player.getGoodNum("门钉") * 40 + player.getGoodNum("铁锅盖") * 600;
        // A spirit stone weighs a million here, far more than the copper and goods in play, so
        // losing or gaining one can't be hidden by another change.
        double Worth() => player.getTongQian() + Things() + 1_000_000 * player.getLS_Num();
    }

    /// <summary>
    /// One copy is already in the bag in all four rows. Only an inner art in the world above stays
    /// on the shelf; the armour, the shop good and the same book in the story disappear from it.
    /// </summary>
    [Theory]
    [InlineData(World.Above, "内功", 1)] // one to read, and one for a companion
    [InlineData(World.Above, "铠甲", 0)]
    [InlineData(World.Above, "商城", 0)]
    [InlineData(World.Story, "内功", 0)]
    public void Above_a_book_stays_on_the_shelf_while_one_is_in_the_bag(World world, string type, int left)
    {
        session.World = world;
        Offer("旧账本", type, 10);
        player.addGoods4Bag("旧账本", 1);
        Assert.Equal(left, Open().listSellOneC.Count(cell => cell.name == "旧账本"));
    }

    [Fact]
    public void Other_markets_deal_in_what_they_are_for()
    {
        Offer("井水", "任务", 0).buyLS = 2;
        player.addGoods4Bag("灵石", 5);
        // Settles in stones and not in copper, so the price of 2 comes from buyLS and leaves 3 of
        // the 5.
        Assert.True(Trade.Settle(player, new() { name = "井水", tagN = Smith, e = SWBPOneClickType.购买, m_oType = MarketTypeE.LingShi }).isSuc);
        Assert.Equal(3, player.getLS_Num());
        session.Ui.ShowMarket("妹妹", MarketTypeE.GiveGongFa);
        Assert.Empty(MarketWin.GI()!.listBagOneC);
        Assert.Equal("没有可送的。", MarketWin.GI()!.NothingCarried);
        // The same good from the same smith is refused under another market type in this world, so
        // it is the type that decides here.
        Assert.Equal("该功能剧情模式无法使用。", Trade.Settle(player, new() { name = "井水", tagN = Smith, e = SWBPOneClickType.购买, m_oType = MarketTypeE.XianYu }).tag);
    }

    /// <summary>
    /// The pill can't be sold in this stone market under either save type. The hint at what it
    /// would fetch in copper belongs only where such a trade exists.
    /// </summary>
    [Theory]
    [InlineData(SaveDataE.YueKa_Son, true)]
    [InlineData(SaveDataE.YueKa_FS, false)]
    public void Only_where_somebody_deals_in_copper_one_reads_what_it_would_bring(SaveDataE half, bool isTold)
    {
        session.World = World.Above;
        ManageSave.GI().getSaveData().sd_type = (int)half;
        player.addGoods4Bag("吹灯丹", 1);
        session.Ui.ShowMarket("炼丹童子", MarketTypeE.LingShi);
        session.Stage.Settle();
        Mine("吹灯丹")!.Tap();
        session.Stage.Settle();
        string told = session.Stage.Find<WinClickShow>()!.m_oAddXinJingL.Text;
        Assert.Equal((true, isTold), (told.StartsWith("这里不收。"), told.Contains("铜钱")));
    }

    [Theory]
    [InlineData(World.Story, 5000)] // seeds cost copper there, and a month's care three times
    [InlineData(World.Above, 2400)] // six stones, and a bed holds at least six plants
    public void Only_in_the_story_a_garden_earns_copper(World world, int seed)
    {
        const int herbs = 3;
        session.World = world;
        ManageSave.GI().getSaveData().sd_type = (int)SaveDataE.YueKa_Son;
        // Compares what three herbs bring in copper with the cost of the seed: it has to be above
        // 5000 in the story and must not exceed 2400 above. A change to either price can tip this
        // balance.
        double earned = herbs * MarketPrices.Paid(ManageExplains.GI().getExplainByName("猫耳青")!, 1, MarketTypeE.Normal);
        Assert.Equal(world == World.Story, earned > seed);
    }

    [Fact]
    public void A_companion_wears_and_learns_what_he_is_given()
    {
        var kept = PD_SD.CreatePD_MPD(New.Person("阿飞"));
        player.addGoods4Bag("铁锅盖", 1);
        player.addGoods4Bag("青钢剑", 2);
        player.addGoods4Bag("劈柴直拳", 1);
        // Forged swords are known only by their own keys, so they are collected before anything is
        // given away and changes the bag.
        string[] swords = [.. player.m_dicGoodsNum.Where(entry => entry.Value.IsForged).Select(entry => entry.Key)];
        // The second sword replaces the first, which is handed back to the player, while the
        // armour and the book are used up. That is why one key remains.
        foreach (var key in swords.Append("铁锅盖").Append("劈柴直拳")) Assert.Null(Gifts.Give(player, kept, key, 1));
        Assert.Equal([swords[0]], player.m_dicGoodsNum.Keys); // the first sword came back
        player.addGoods4Bag("劈柴直拳碎片", 40);
        Assert.Null(Gifts.Give(player, kept, "劈柴直拳碎片", 40));
        var companion = kept.toPD(player);
        Assert.Equal(3, companion.getWGData("劈柴直拳")!.lsLV); // a hundred experience
        Assert.Equal((swords[1], "铁锅盖"), (companion.getPDEDByType("武器")!.getGID(companion)!.gi_id, companion.getPDEDByType("铠甲")!.getGID(companion)!.baseN));
        Assert.True(companion.getWGData("劈柴直拳")!.isEquip);
        // The presents must be put on the companion and not on the player who gave them.
        Assert.Empty(player.m_dicPDED);
    }

    [Fact]
    public void Above_no_companion_wears_what_the_player_is_too_young_for()
    {
        session.World = World.Above;
        var armour = LianQi_Ma.GI().getD().Values.First(gear => gear.JJ > 0);
        player.addGoods4Bag(armour.name, 1);
        string key = player.m_dicGoodsNum.Keys.Last();
        // The player's own grade is the measure, not the companion's: once m_uJJ_Idx reaches the
        // gear's JJ, a companion in the same state as before accepts the piece.
        Assert.EndsWith("才穿得上", Gifts.Give(player, new PD_SD { n = "阿飞" }, key, 1)!.Why);
        player.m_uJJ_Idx = armour.JJ;
        Assert.Null(Gifts.Give(player, new PD_SD { n = "阿飞" }, key, 1));
    }

    [Fact]
    public void Of_two_alike_the_one_that_is_not_worn_can_be_given_away()
    {
        var kept = new PD_SD { n = "阿飞" };
        player.addGoods4Bag("铁锅盖", 2);
        player.AddPD_ED("铠甲", "铁锅盖", 1);
        // Two pieces share one key and one of them is worn. The first gift takes the spare, the
        // second would take the worn one and is refused, so one stays in the bag and on the body.
        Assert.Equal([null, "该装备在使用中。"], new[] { 1, 2 }.Select(_ => Gifts.Give(player, kept, "铁锅盖", 1)?.Why));
        Assert.Equal((1, "铁锅盖"), (player.getGoodNum("铁锅盖"), player.getPDEDByType("铠甲")?.lsName));
    }

    [Fact]
    public void A_present_of_an_art_that_he_knows_brings_a_companion_on_and_leaves_the_others_in_use()
    {
        var kept = new PD_SD { n = "阿飞", wg1 = "灶王吹火", wg2 = "劈柴直拳-4" };
        kept.initWG();
        // Makes a second object for the same art, as loading a save can. The gifts must raise
        // both, otherwise the slot and the list by name would show different levels.
        kept.m_dicNameWG["劈柴直拳"] = PDWuGongData.Parse(kept.wg2, -1); // a save knows it twice
        player.addGoods4Bag("劈柴直拳", 2);
        player.addGoods4Bag("劈柴直拳碎片", 1);
        player.addGoods4Bag("擀面推掌", 1);
        foreach (string present in (string[])["劈柴直拳", "劈柴直拳", "劈柴直拳碎片"]) Assert.Null(Gifts.Give(player, kept, present, 1));
        // The three presents bring the art from 4 to 5 with 2 experience left over, and the spell
        // in the other slot isn't touched.
        Assert.Equal(("灶王吹火", "劈柴直拳-5", 2), (kept.wg1, kept.wg2, kept.m_dicWG["武技"].exp));
        Assert.Equal(5, kept.m_dicNameWG["劈柴直拳"].lsLV);
        // Unlike the known art, a new one needs a place: it takes the slot of the same kind and
        // starts at level 1, while the spell stays.
        Assert.Null(Gifts.Give(player, kept, "擀面推掌", 1));
        Assert.Equal(("灶王吹火", "擀面推掌-1"), (kept.wg1, kept.wg2));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // he has gone home, and comes along again
    public void A_new_art_takes_the_free_place_of_a_companion_and_not_that_of_another_kind(bool isBack)
    {
        const string spell = "灶王吹火", fist = "劈柴直拳";
        var kept = new PD_SD { n = "阿飞" };
        foreach (string book in (string[])[spell, fist]) player.addGoods4Bag(book, 1);
        Assert.Null(Gifts.Give(player, kept, spell, 1));
        // Puts the spell into the first place, leaving the second free for the fist art. Null
        // means that it worked.
        Assert.Null(kept.UseArt(spell, 0));
        if (isBack) kept.initWG();
        Assert.Null(Gifts.Give(player, kept, fist, 1));
        var companion = kept.toPD(player);
        Assert.Equal((spell, fist), (companion.OuterArtIn(0)?.lsName, companion.OuterArtIn(1)?.lsName));
    }

    [Fact]
    public void Whoever_comes_along_again_forgets_nothing_of_what_he_has_practised()
    {
        const string spell = "灶王吹火", other = "添柴诀";
        var kept = new PD_SD { n = "阿飞" };
        foreach (string book in (string[])[spell, other]) player.addGoods4Bag(book, 1);
        Assert.Null(Gifts.Give(player, kept, spell, 1));
        Assert.Null(kept.UseArt(spell, 0));
        kept.initWG();
        // The lesson raises the spell after initWG has read the saved slots. The gift that follows
        // must keep this progress and not fall back to the saved level, hence the expected 2.
        SectLesson.Take(kept, spell);
        Assert.Null(Gifts.Give(player, kept, other, 1));
        Assert.Equal(2, kept.Known(spell)?.lsLV);
    }

    [Fact]
    public void Whoever_has_mastered_an_art_takes_no_more_of_it()
    {
        var kept = new PD_SD { n = "阿飞", wg2 = "劈柴直拳-9" };
        kept.initWG();
        player.addGoods4Bag("劈柴直拳", 1);
        player.addGoods4Bag("劈柴直拳碎片", 130);
        // Of the 130 pieces only the 100 needed to reach the peak are taken. The other 30 stay,
        // and from then on both the book and the pieces are refused and kept.
        Assert.Null(Gifts.Give(player, kept, "劈柴直拳碎片", 130));
        foreach (string present in (string[])["劈柴直拳", "劈柴直拳碎片"]) Assert.Equal(Books.AtPeak, Gifts.Give(player, kept, present, 1)?.Why);
        Assert.Equal((1, 30), (player.getGoodNum("劈柴直拳"), player.getGoodNum("劈柴直拳碎片")));
    }

    [Fact]
    public void A_book_that_nobody_understands_teaches_no_companion_either()
    {
        player.addGoods4Bag("五行诀", 1);
        Assert.NotNull(Gifts.Give(player, new PD_SD { n = "阿飞" }, "五行诀", 1));
        Assert.Equal(1, player.getGoodNum("五行诀"));
    }

    /// <summary>
    /// Each level costs two and a half times the one before, starting at 300 and cut to whole
    /// copper: 1875 times 2.5 is 4687.5 and becomes 4687. Missing gear is reported first, then a
    /// purse that is one copper short, and the exact sum is enough and leaves 0.
    /// </summary>
    [Theory]
    [InlineData(1, 300)]
    [InlineData(2, 750)]
    [InlineData(3, 1875)]
    [InlineData(4, 4687)]
    public void A_smith_strengthens_worn_gear_for_copper(int lv, int cost)
    {
        QiangHuaManage.QiangHua("铠甲");
        Assert.Equal("你还没有装备上铠甲。", session.Ui.LastCenterText);
        player.addGoods4Bag("铁锅盖", 1, lv);
        player.AddPD_ED("铠甲", "铁锅盖", lv);
        player.setTongQian(cost - 1);
        QiangHuaManage.QiangHua("铠甲");
        Assert.Equal("你没有足够的金钱强化铠甲。", session.Ui.LastCenterText);
        player.setTongQian(cost);
        QiangHuaManage.QiangHua("铠甲");
        Assert.Equal((0, lv + 1), (player.getTongQian(), player.m_dicGoodsNum["铁锅盖"].lv));
        Assert.Contains("铁锅盖 的等级提升了", ManageSave.GI().getSaveData().m_oListAddText[^1]);
    }

    [Fact]
    public void Each_fire_tells_what_the_piece_is_good_for_now()
    {
        player.addGoods4Bag("顶门杠", 1);
        player.AddPD_ED("武器", "顶门杠", 1);
        player.setTongQian(300);
        QiangHuaManage.QiangHua("武器");
        // The newest line of the log is read, so the strength after the fire has to be in the last
        // message and not in an earlier one.
        Assert.Matches("如今物伤\\+[0-9]+", ManageSave.GI().getSaveData().m_oListAddText[^1]);
    }
}
