/*
 * Drives the windows of alchemy as a player would: choosing a recipe, melting goods into the pool
 * of elements, reading the advice on a recipe and refining. Fill stocks the pool, Choose walks
 * through the lists, and Settle lets the stage finish its pending work before a window or a
 * message is read. The pool keeps an average quality and an amount for each element, and many
 * tests turn on the difference between the two. Those on advice buy what the text names and check
 * that the chance of success really rises.
 */
using System.Text.RegularExpressions;

namespace Varnok.Tests;

/// <summary>The windows of alchemy on the shipped tables, with the player's own taps.</summary>
public sealed class AlchemyScreenTests : PlayerTests
{
    readonly MainBaseWin main;

    public AlchemyScreenTests()
    {
        session.Screen = main = new MainBaseWin(); // not on the stage: it would begin a life of its own
        session.Stage.Settle();
    }

    void Fill(string element, int quality, int units)
    {
        // Adds the units one by one, as melting would, so the pool works out average and amount
        // itself. Tests that need an exact pair write to m_oDic instead.
        for (var i = 0; i < units; i++) player.m_oLC_D.AddD(element, quality);
    }

    SimpleSelWin Choose(string type)
    {
        // The first list shows the kinds. The click opens a second one with the recipes of that
        // kind, and this becomes the top window that is returned.
        main.Varnok("炼金");
        session.Stage.Settle();
        SimpleSelWin.getTop()!.getList().Single(row => row.getN() == type).m_oChange.Click();
        session.Stage.Settle();
        return SimpleSelWin.getTop()!;
    }

    [Fact]
    public void Every_kind_has_recipes()
    {
        main.Varnok("炼金");
        session.Stage.Settle();
        Assert.All(SimpleSelWin.getTop()!.getList(), row => Assert.NotEqual("0", row.m_oLvExp.Text));
    }

    [Fact]
    public void Nobody_refines_teaches_or_sells_a_book_that_nobody_understands()
    {
        // The book is missing from the recipes and from the auction list, but the lookup by name
        // must still find it.
        Assert.DoesNotContain(VK_Gen.GI().getListD("心法")!, entry => entry.name == "五行诀");
        Assert.DoesNotContain(VK_Gen.GI().list_pmh, entry => entry.name == "五行诀");
        Assert.NotNull(VK_Gen.GI().getD4Name("五行诀")); // whoever has one can pawn it
    }

    [Fact]
    public void Whatever_a_pill_of_the_furnace_promises_to_lift_rises()
    {
        var pills = VK_Gen.GI().getListD("丹药")!.ConvertAll(recipe => ManageExplains.GI().getExplainByName(recipe.name)!)
            .FindAll(pill => ManageExplains.GI().isTeShuDanYao(pill.name));
        Assert.NotEmpty(pills);
        foreach (var pill in pills)
        {
            // The promise reads like "name+amount", so the part before the plus is the attribute.
            // It is set to 50 first, which leaves room to rise and gives a known value to compare
            // with.
            var promised = pill.getAddKV(1)!.Split('+')[0];
            VK_Game.GI().SetOne(promised, 50, player);
            player.addGoods4Bag(pill.name, 1);
            BagL_Click.Click(SWBPOneClickType.使用, pill.name, null, 1, null);
            Assert.True(VK_Game.GI().getOne(promised, player) > 50, pill.name);
        }
    }

    [Fact]
    public void The_surest_recipes_come_first_when_the_player_wants_it_and_next_time_too()
    {
        Fill("木", 20, 3);
        Fill("水", 20, 3);
        Fill("土", 20, 3);
        var list = Choose("丹药");
        var model = list.getList().ConvertAll(row => row.getN());
        // Before sorting, the list keeps the order of the recipe table. The choice is then read
        // back from the settings, where the next visit finds it.
        Assert.Equal(VK_Gen.GI().getListD("丹药")!.ConvertAll(recipe => recipe.name), model);
        list.m_oPop.Choose("成功率排序");
        var sorted = list.getList().ConvertAll(row => VK_Gen.GI().getRate(row.getN(), player));
        Assert.Equal(sorted.OrderDescending(), sorted);
        Assert.Equal("成功率排序", ManageSetting.GI().GetString("炼金排序"));
    }

    /// <summary>
    /// The scarcest element decides, rounded down: 250 / 100 and 90 / 40 both give 2. The result is
    /// kept between 1 and 99. With 350 metal and no fire at all, fire is left out and metal alone
    /// gives 3.
    /// </summary>
    [Theory]
    [InlineData(250, 90, 2)]
    [InlineData(99999, 99999, 99)]
    [InlineData(0, 0, 1)] // an empty pool still lets the player try
    [InlineData(350, 0, 3)] // what the pool lacks altogether is not counted
    public void The_pool_bounds_how_often_one_can_refine(int metal, int fire, int most)
    {
        New.Value("测试剑", jin: 100, huo: 40);
        if (metal > 0) player.m_oLC_D.m_oDic["金"] = new PD_LingChiOneD { avg = 1, volume = metal };
        if (fire > 0) player.m_oLC_D.m_oDic["火"] = new PD_LingChiOneD { avg = 1, volume = fire };
        Assert.Equal(most, MainBaseWin.MostRefinements("测试剑"));
    }

    [Fact]
    public void Nobody_is_asked_how_often_he_refines_what_the_pool_has_nothing_for()
    {
        New.Value("测试剑", jin: 100, huo: 40);
        player.m_oLC_D.m_oDic["金"] = new PD_LingChiOneD { avg = 1, volume = 350 };
        var card = CharacterManage.GI().ShowCharacterWin(new() { name = "炼金" }, _cbd: "测试剑")!;
        // The button already knows the reason, a lack of fire. Starting all the same must end in
        // the message, with no window asking for a number.
        Assert.Equal("缺火", session.Keywords.WhyInVain("炼金开始")!(card));
        main.WS_VK_GenFun("测试剑");
        session.Stage.Settle();
        Assert.Equal((null, "成功率太低，无法炼制"), (ConfirmWin.GI(), session.Ui.LastCenterText));
    }

    [Fact]
    public void Melting_ores_and_refining_a_sword_from_them()
    {
        // The strongest ore has a quality of 146. Forty of them make an amount of 40 × 146 = 5840
        // while the average stays 146, and these are the two numbers shown for metal.
        var ore = ManageExplains.GI().getTypeList("矿石").MaxBy(item => item.JJ_Idx)!.name;
        player.addGoods4Bag(ore, 40);
        player.addGoods4Bag("养气丹", 1);
        UIManage.GI().ShowLingChiWin(main, isShowBtns: true);
        session.Stage.Settle();
        var pool = LingChiUI.GI()!;
        pool.m_oRongHeC.Click();
        // The filter for wood hides the ore, and the one for metal leaves it as the single entry.
        // The pill in the bag appears under neither.
        pool.m_oPop.Choose("木属性");
        Assert.Empty(pool.ListBagC);
        pool.m_oPop.Choose("金属性");
        pool.m_oZhiJieRH_C.Click();
        Assert.Single(pool.ListBagC).Tap();
        session.Stage.Settle();
        Assert.Empty(pool.ListBagC);
        Assert.Equal("5840\n146", pool.m_oJin.Text);
        Assert.Equal("灵池：金灵气+5840，火灵气+5840", session.Ui.LastCenterText);
        Assert.Equal(0, player.getGoodNum(ore));
        pool.m_oGoodsBack.Click();
        pool.m_oBackC.Click();

        // The pool holds just metal and fire, so the recipe may ask for nothing else. A sum of at
        // most 146 keeps each of the two within the quality at hand.
        var art = VK_Gen.GI().getListD("武技")!.First(recipe => recipe is { mu: 0, shui: 0, tu: 0 } && recipe.getSum() <= 146).name;
        main.WS_VK_GenFun(art);
        session.Stage.Settle();
        Assert.Equal(1, ConfirmWin.GI()!.getSliderNum()); // more only when asked for
        ConfirmWin.GI()!.m_oOk.Click();
        session.Stage.Settle();
        Assert.True(player.getGoodNum(art) >= 1);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Nobody_is_asked_whether_he_melts_what_he_wears(bool isDirect)
    {
        player.addGoods4Bag("青钢剑", 1);
        Calculate.EquipBest(player);
        UIManage.GI().ShowLingChiWin(main, isShowBtns: false);
        session.Stage.Settle();
        var pool = LingChiUI.GI()!;
        if (isDirect) pool.m_oZhiJieRH_C.Click();
        Assert.Single(pool.ListBagC).Tap();
        // In direct mode the tap itself tries to melt, no card is found and the ?. skips the
        // click. Otherwise the tap opens a card whose button has to be pressed. Both ways must end
        // in the same refusal.
        session.Stage.Find<WinClickShow>()?.Buttons.Single(button => button.Text == "融合").Click();
        session.Stage.Settle();
        Assert.Equal((null, "该装备在使用中。"), (ConfirmWin.GI(), session.Ui.LastCenterText));
    }

    [Fact]
    public void Weak_goods_thin_a_big_pool_and_the_player_is_told()
    {
        player.addGoods4Bag("陨铁", 1);
        // The meteor iron is weaker than 146 and the pool is large, so the average drops by one
        // while the amount grows. The message has to tell both.
        player.m_oLC_D.m_oDic["金"] = new PD_LingChiOneD { avg = 146, volume = 200 };
        UIManage.GI().ShowLingChiWin(main, isShowBtns: false);
        session.Stage.Settle();
        LingChiUI.GI()!.RH_Start("陨铁", 1);
        session.Stage.Settle();
        Assert.Matches("金灵气\\+[0-9]+，.*金从146到145$", session.Ui.LastCenterText); // nothing that goes in is lost
    }

    /// <summary>
    /// The same iron goes into the same thin quality of 2, and only the old amount differs. Six
    /// units pull the average down enough for a warning, a tenth of a unit does not.
    /// </summary>
    [Theory]
    [InlineData(6, true)]
    [InlineData(0.1f, false)] // hardly a spoonful is left
    public void Whoever_pours_something_rich_into_old_thin_soup_hears_where_it_went(float left, bool isDrowned)
    {
        player.addGoods4Bag("陨铁", 1);
        player.m_oLC_D.m_oDic["金"] = new PD_LingChiOneD { avg = 2, volume = left };
        UIManage.GI().ShowLingChiWin(main, isShowBtns: false);
        session.Stage.Settle();
        LingChiUI.GI()!.RH_Start("陨铁", 1);
        session.Stage.Settle();
        Assert.Equal(isDrowned, session.Ui.LastCenterText!.Contains("嫌淡，下回先重置再投"));
    }

    [Fact]
    public void A_recipe_tells_before_anything_is_bought_that_more_of_the_same_does_not_help()
    {
        Assert.Matches("淡汤添多少碗.*【灵草】一份木6，【陨铁】一份火16。$", Card("养气丹"));
        player.addGoods4Bag("烛泪红", 1);
        Assert.Matches("你包袱里的【烛泪红】就浓，一份火[0-9]+。杂货铺里", Card("养气丹"));
        // Takes the pill's rival out of the bag again, because the advice prefers what the player
        // already owns to what the shop sells.
        player.subGoods4Bags("烛泪红", 1);
        Fill("木", 2, 60); // sixty more would hardly be tasted
        Assert.Contains("先把木的旧汤倒掉，新的才不会冲淡：退出炼金，灵池里有“重置”。", Card("养气丹"));
        player.m_oLC_D.RemoveD("木");
        Fill("火", 500, 1);
        // Leaves the quality at 500 and shrinks the amount alone. The card must then ask for more
        // fire without asking for stronger fire.
        player.m_oLC_D.m_oDic["火"].volume = 0.01f;
        Assert.Matches("火够浓了，总量不够一炉，再投一份一样浓的。\n\n木看平均.*【灵草】一份木6。", Card("养气丹"));
        Assert.Matches("】最浓，一份土58。再浓的要自己带来：副本里拾的草石，用不上的旧书，都能投进灵池。$", Card("五行诀"));
        Fill("土", 57, 20);
        Assert.Matches("杂货铺里的，再添十份，池里的土也浓不起来。再浓的要自己带来", Card("五行诀")); // 58 beside 57: he could buy for ever
        player.m_oLC_D.RemoveD("土");
        Fill("土", 300, 1);
        Assert.DoesNotContain("先添一份", Card("五行诀"));
        // From here on the amount changes while the average stays at 300. Half a unit is too
        // little to work with, so a first portion is advised. One whole unit is enough, and the
        // text goes back to saying that the shop's earth cannot raise the quality.
        player.m_oLC_D.m_oDic["土"].volume = 0.5f;
        Assert.Contains("土剩得连一勺都不满，先添一份。", Card("五行诀"));
        player.m_oLC_D.m_oDic["土"].volume = 1;
        Assert.Contains("池里的土也浓不起来", Card("五行诀"));
        Fill("土", 3000, 1);
        Assert.DoesNotContain("淡汤", Card("五行诀"));

        string Card(string recipe)
        {
            // Closes the cards of the previous step, so that the top window is the one just opened
            // and not an older text.
            CharacterManage.GI().RemoveAllCharacterWin();
            main.VarnokOneCB(recipe);
            session.Stage.Settle();
            return CharacterManage.GI().getTopWin()!.getCOD().explain!;
        }
    }

    [Fact]
    public void Nobody_is_sent_for_herbs_that_would_not_raise_his_chance()
    {
        // What matters is how much of its need an element reaches. Fire has 146 of 160, about
        // 0.91. Earth at 55 of 58 has 0.95, so fire is the weakest and earth would not help. At 50
        // of 58 earth falls to 0.86, becomes the weakest, and buying it is worth the money.
        var cost = new Dictionary<BR_WXType, int> { [BR_WXType.火] = 160, [BR_WXType.土] = 58 };
        Fill("火", 146, 200); // nobody sells a stronger one
        Fill("土", 55, 2); // could be stronger, but the fire would still be what is missing
        Assert.Contains("杂货铺里的，再添十份，池里的火也浓不起来。", new PoolAdvice(player, cost).Words);
        player.m_oLC_D.RemoveD("土");
        Fill("土", 50, 2);
        Assert.Matches("杂货铺里，.*土58", new PoolAdvice(player, cost).Words);
    }

    /// <summary>What is just enough by itself is lost in a big pool; something much stronger isn't.</summary>
    [Theory]
    [InlineData("青钢剑", "金", 21, 60)]
    [InlineData("青钢剑", "水", 13, 150)]
    [InlineData("青钢剑", "水", 10, 10)]
    [InlineData("记仇刀", "金", 76, 150)]
    [InlineData("记仇刀", "金", 30, 20)]
    [InlineData("五行诀", "土", 57, 20)]
    [InlineData("五行诀", "土", 50, 20)]
    public void Whoever_follows_the_advice_has_a_better_chance_and_without_any_nothing_would_help(string recipe, string thin, int quality, int units)
    {
        var cost = VK_Gen.GI().getD4Name(recipe)!;
        var needed = new Dictionary<BR_WXType, int>();
        foreach (var element in FiveElements.Each) if (cost[element] > 0) needed[element] = cost[element];
        // Starts again with a fresh pool in which all elements but the thin one have exactly the
        // needed quality. The chance then depends on the thin one, and each good is tried on the
        // same pool.
        void Refill()
        {
            player.m_oLC_D = new();
            foreach (var (element, all) in needed) player.m_oLC_D.m_oDic[element.Name()] = new() { avg = element.Name() == thin ? quality : all, volume = element.Name() == thin ? units : 100 };
        }

        Refill();
        int before = VK_Gen.GI().getRate(recipe, player);
        string told = new PoolAdvice(player, needed).Words;
        // Reads the names of goods only from the mention of the shop onwards, because earlier
        // brackets can name things in the player's own bag. The phrase has to occur, since an
        // index of -1 cannot start a range.
        var advised = Regex.Matches(told[told.IndexOf("杂货铺里", StringComparison.Ordinal)..], "【(.+?)】").Select(good => good.Groups[1].Value).ToList();
        // Without a named good the advice claims that nothing sold would help. The loop then tries
        // the whole shop, and no good may raise the chance.
        foreach (string good in advised.Count > 0 ? advised : VK_Gen.GI().getSellList().Select(good => good.name))
        {
            Refill();
            // Advice to pour out the old brew has to be followed before anything is added, or the
            // new portions would be thinned by it.
            if (told.Contains("旧汤", StringComparison.Ordinal)) player.m_oLC_D.RemoveD(thin);
            player.addGoods4Bag(good, 10);
            DB_Free4VK.GI().WS_VK_LingChiTouRu(new() { n = good, num = 10 });
            Assert.Equal((good, advised.Count > 0), (good, VK_Gen.GI().getRate(recipe, player) > before));
        }
    }

    [Fact]
    public void Whoever_buys_what_a_recipe_names_can_make_it()
    {
        int followed = 0;
        foreach (string recipe in ManageExplains.GearTypes.Concat(ManageExplains.ArtTypes).Append("丹药").SelectMany(type => VK_Gen.GI().getListD(type)!).Select(one => one.name))
        {
            player.m_oLC_D = new();
            main.VarnokOneCB(recipe);
            session.Stage.Settle();
            string told = CharacterManage.GI().getTopWin()!.getCOD().explain!;
            CharacterManage.GI().RemoveAllCharacterWin();
            // Recipes that need more than the shop can give say so themselves and are passed over.
            if (told.Contains("再浓的要自己带来", StringComparison.Ordinal)) continue; // nobody sells it
            foreach (Match good in Regex.Matches(told[told.IndexOf("杂货铺里", StringComparison.Ordinal)..], "【(.+?)】"))
            {
                player.addGoods4Bag(good.Groups[1].Value, 1);
                DB_Free4VK.GI().WS_VK_LingChiTouRu(new() { n = good.Groups[1].Value, num = 1 });
            }
            // One portion of each named good, put into an empty pool, must lift the rate to 1000.
            // The name in the tuple shows which recipe failed.
            Assert.Equal((recipe, 1000), (recipe, VK_Gen.GI().getRate(recipe, player)));
            followed++;
        }
        // Guards the test itself: if nearly all recipes were skipped above, the loop would prove
        // nothing.
        Assert.True(followed > 10);
    }

    [Fact]
    public void A_book_that_nobody_has_read_melts_only_after_a_question()
    {
        var book = VK_Gen.GI().getListD("武技")![0].name;
        player.addGoods4Bag(book, 2);
        UIManage.GI().ShowLingChiWin(main, isShowBtns: false);
        session.Stage.Settle();
        LingChiUI.GI()!.m_oZhiJieRH_C.Click();
        Assert.Single(LingChiUI.GI()!.ListBagC).Tap();
        session.Stage.Settle();
        // Still two books, because the tap has only raised the question. After the confirmation
        // both are gone.
        Assert.Equal(2, player.getGoodNum(book));
        ConfirmWin.GI()!.m_oOk.Click();
        session.Stage.Settle();
        Assert.Equal(0, player.getGoodNum(book));

        player.learnNewWG(true, book, 0, isAddBag: true);
        player.addGoods4Bag(book, 1);
        // The art has been learned now, so the copy in the bag melts at the tap. No window is
        // confirmed this time.
        LingChiUI.GI()!.RongHe(true);
        Assert.Single(LingChiUI.GI()!.ListBagC).Tap();
        session.Stage.Settle();
        Assert.Equal(0, player.getGoodNum(book));
    }

    [Fact]
    public void Whoever_comes_back_from_the_pool_reads_the_new_chances()
    {
        var row = Choose("武技").getList().First(row => row.m_oLvExp.Text.EndsWith("/缺金", StringComparison.Ordinal));
        var ore = ManageExplains.GI().getTypeList("矿石").MaxBy(item => item.JJ_Idx)!.name;
        player.addGoods4Bag(ore, 1);
        // The pool is opened from the list of recipes, which stays open beneath it. The row
        // fetched before must change its own text from the missing metal to a percentage.
        UIManage.GI().ShowLingChiWin(SimpleSelWin.getTop(), isShowBtns: false);
        session.Stage.Settle();
        LingChiUI.GI()!.RH_Start(ore, 1);
        session.Stage.Settle();
        Assert.EndsWith("%", row.m_oLvExp.Text);
    }

    [Fact]
    public void Many_refinements_are_told_as_one_sum()
    {
        var pill = VK_Gen.GI().getListD("丹药")!.First(recipe => recipe.getSum() > 0);
        // A hundred times the cost in a single unit gives quality and amount enough for eleven
        // rounds.
        foreach (var (element, cost) in pill.getCostDic(false)) Fill(element.Name(), cost * 100, 1);
        // The eleven requests go out before the stage settles once, so their messages can be
        // gathered. At least 33 pills means three or more a round, and the text has to name the
        // sum in the bag.
        for (var i = 0; i < 11; i++) AlchemyMessages.Refine.Ask(new() { n = pill.name });
        session.Stage.Settle();
        Assert.True(player.getGoodNum(pill.name) >= 33);
        Assert.Contains($"你获得了{player.getGoodNum(pill.name)}个{pill.name}", session.Ui.LastCenterText);
        Assert.StartsWith("Notice:开了11炉", session.Saves.getSaveData().m_oListAddText[^1], StringComparison.Ordinal); // no line for the book of a life
    }
}
