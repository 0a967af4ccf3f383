/*
 * Checks how the bag sorts its goods, which actions a popup offers, and what using, giving,
 * splitting or learning does to the player, the bag and the companions. Most tests put goods into
 * the player's bag, open a tab with OpenBag and go through the popup, often with Do; others call
 * BagL_Click, Calculate or an item's own Do directly. The player and the session come from
 * PlayerTests. World has to be set before the bag or popup is opened, since the same thing offers
 * other buttons and texts in another world. The stage must be stepped or settled after a tap
 * before its windows are read.
 */
namespace Varnok.Tests;

/// <summary>The bag and what can be done with the things in it.</summary>
public sealed class ItemActionTests : PlayerTests
{
    /// <summary>
    /// Goes the way a player does: shows the state, settles the stage so that the menu exists,
    /// opens the bag from it and picks the tab by name. An unknown tab name makes Single throw, so
    /// a misspelt one fails at once.
    /// </summary>
    BagManage OpenBag(string tab)
    {
        CStateManage.GI().Show(null);
        session.Stage.Settle();
        StateMenuManage.GI()!.OnMyClick("背包");
        var bag = BagManage.GI()!;
        bag.m_list_Type_Click.Single(one => one.Name == tab).Click();
        return bag;
    }

    /// <summary>Taps a cell and one of the actions that its popup offers.</summary>
    void Do(BagManage bag, string item, SWBPOneClickType action)
    {
        // Single wants exactly one cell whose text contains the name. A test that puts two goods
        // with overlapping names on one tab can't use this helper.
        bag.ListBagC.Single(cell => cell.Text.Contains(item)).Tap();
        session.Stage.Step();
        var popup = session.Stage.Windows.OfType<WinClickShow>().Last();
        popup.Buttons.Single(button => button.Text == action.ToString()).Click();
        session.Stage.Settle();
    }

    /// <summary>
    /// Forges a piece into the bag and returns its key, which is not the recipe's name, so it has
    /// to be read back through AddGoods4BagBack. The bag's current size goes into the identity as
    /// num, so that pieces made one after another while the bag grows get different keys.
    /// </summary>
    string Forge(string recipe)
    {
        var identity = LianQi_Ma.GI().getLQD(recipe, 0, player.m_dicGoodsNum.Count, 0);
        AddGoods4BagBack back = new();
        player.addGoods4Bag(recipe, 1, back: back, lq_d: identity, lq_pd_n: "韩雪");
        return back.gid!.gi_id!;
    }

    [Fact]
    public void The_worn_piece_stands_first_then_grades_rise()
    {
        // The four highest grades are forged from the top down, so the order of adding is the
        // reverse of the one expected and can't pass for a sorted list.
        var swords = LianQi_Ma.GI().getD().Values.Where(recipe => recipe.type == "武器").OrderByDescending(recipe => recipe.JJ_Idx).Take(4).ToList();
        var keys = swords.ConvertAll(recipe => Forge(recipe.name));
        player.AddPD_ED("武器", keys[1], 1);
        var order = OpenBag("武器").ListBagC.Select(cell => cell.m_oGID.gi_id!).ToList();
        Assert.Equal(keys[1], order[0]);
        // The worn piece is skipped because it stands first whatever its grade; only the rest has
        // to rise.
        var grades = order.Skip(1).Select(key => ManageExplains.GI().getExplainByName(key)!.JJ_Idx).ToList();
        Assert.Equal(grades.Order(), grades);
    }

    /// <summary>
    /// With no shoes on, both pairs lie in their usual places and only the four named goods take
    /// part. Once a pair is worn it leads, the other pair follows as its possible substitute, and
    /// the rest keeps its order.
    /// </summary>
    [Theory]
    [InlineData("", "洗髓丹 灵草 顶门杠 钉掌布鞋")]
    [InlineData("钉掌布鞋", "钉掌布鞋 千层布鞋 洗髓丹 灵草 顶门杠")]
    public void Beside_what_he_wears_lies_what_he_could_wear_instead(string worn, string order)
    {
        List<GoodsInfoData> goods = [];
        // Added in reverse, so that the bag doesn't already hold the expected order before
        // SortList runs.
        foreach (string name in order.Split(' ').Reverse()) player.addGoods4Bag(name, 1);
        if (worn != "") player.AddPD_ED("鞋子", worn, 1);
        // The key is copied into Name because the entry is looked up by it again below, when toED
        // turns it into a readable name.
        foreach (var (key, entry) in player.m_dicGoodsNum) (entry.Name, goods) = (key, [.. goods, entry]);
        BagManage.SortList(goods);
        Assert.Equal(order, string.Join(' ', goods.Select(entry => entry.toED(entry.Name)!.name)));
    }

    [Fact]
    public void A_new_piece_counts_for_what_it_adds_to_the_one_he_wears()
    {
        var pole = LianQi_Ma.GI().getDByName("船家篙")!;
        // The gain with empty hands is the yardstick. It must stay the same when the player is
        // wounded, and must turn negative once a better weapon is worn, since then the pole would
        // replace that one.
        int bare = Calculate.GainFrom(pole, player);
        (player.m_uPD_NowHP, player.m_uPD_NowMP) = (1, 1);
        Assert.Equal(bare, Calculate.GainFrom(pole, player)); // wounds heal, and the piece stays
        player.AddPD_ED("武器", Forge("没说完"), 1);
        Assert.True(bare > 0 && Calculate.GainFrom(pole, player) < 0);
    }

    /// <summary>
    /// Zero is a real amount of charm here and not a sign that none was set: the pill's 3 must be
    /// added to 0 and not to the amount a new player starts with.
    /// </summary>
    [Fact]
    public void Who_has_lost_all_his_charm_in_a_life_doesnt_get_the_usual_one_with_his_first_pill()
    {
        player.m_uMeiLi = 0;
        player.addGoods4Bag("人缘丹", 1);
        BagL_Click.UseDaoYao(ManageSave.GI().getSaveData(), player.m_dicGoodsNum["人缘丹"], "人缘丹");
        Assert.Equal(3, player.m_uMeiLi);
    }

    /// <summary>
    /// The pill adds 5: 40 becomes 45, while 48 would be 53 and stops at the bound of 50. A player
    /// already at 60 is not pulled down, yet the pill is still used up, so one of the two is left
    /// in all three cases.
    /// </summary>
    [Theory]
    [InlineData(40, 50, 45)]
    [InlineData(48, 50, 50)] // no further than the pill can lift
    [InlineData(60, 50, 60)] // and what stands higher stays
    public void A_special_pill_lifts_an_aptitude_up_to_its_bound(int now, int bound, int then)
    {
        New.Item("测试丹", "丹药", 1, pill => (pill.AddKey, pill.AddValue, pill.AddRange) = ("炼体资质", 5, bound));
        player.m_uB_ZhiZi = now;
        player.addGoods4Bag("测试丹", 2);
        Assert.True(BagL_Click.UseDaoYao(ManageSave.GI().getSaveData(), player.m_dicGoodsNum["测试丹"], "测试丹"));
        Assert.Equal((then, 1), (player.m_uB_ZhiZi, player.getGoodNum("测试丹")));
    }

    /// <summary>
    /// Three pills are at hand. From 40 they end well below the limit, so the question keeps quiet
    /// about it; from 95 they reach it and the title has to say so.
    /// </summary>
    [Theory]
    [InlineData(40, false)] // he could use many more than he has
    [InlineData(95, true)]
    public void Whoever_takes_several_pills_hears_of_the_limit_only_where_they_reach_it(int now, bool isTold)
    {
        player.m_uX_ZhiZi = now;
        player.addGoods4Bag("洗髓丹", 3);
        Do(OpenBag("修炼"), "洗髓丹", SWBPOneClickType.使用);
        Assert.Equal(isTold, ConfirmWin.GI()!.m_oTitleL.Text.Contains("到头"));
    }

    /// <summary>
    /// At 99 the pill still does something and goes down without a question. At 100 it would be
    /// wasted, so a question appears and the pill stays in the bag until it is answered.
    /// </summary>
    [Theory]
    [InlineData(99, 0)]
    [InlineData(100, 1)]
    public void Nobody_swallows_a_pill_in_vain_without_being_asked(int charm, int left)
    {
        player.m_uMeiLi = charm;
        player.addGoods4Bag("人缘丹", 1);
        Do(OpenBag("修炼"), "人缘丹", SWBPOneClickType.使用);
        // ConfirmWin may not exist at all when nothing was asked; comparing with true turns that
        // null into a plain no.
        Assert.Equal((left, left > 0), (player.getGoodNum("人缘丹"), ConfirmWin.GI()?.m_oTitleL.Text.Contains("再吃也不长") == true));
    }

    /// <summary>
    /// One point below 12,000 the pill still promises its 6 points; at 12,000 the first pill tells
    /// the player to keep it. The second pill still promises its gain at that same figure, so the
    /// stop must not be applied to it.
    /// </summary>
    [Theory]
    [InlineData("养气丹", 11_999, "吃了长6点")]
    [InlineData("养气丹", 12_000, "先留着")] // the thunder comes first
    [InlineData("淬体丹", 12_000, "吃了长6点")]
    public void A_pill_promises_nothing_to_whoever_cannot_learn_any_more(string pill, int cultivation, string told)
    {
        session.World = World.Above;
        player.initWG(isAddBag: true);
        player.m_uXiuZhenExp = cultivation;
        Assert.Contains(told, ManageExplains.GI().getExplainByName(pill)!.getExplain(1));
    }

    /// <summary>
    /// Twenty lie in the bag in all three cases, and the slider's upper end is the smaller of that
    /// and what may be used: ten meals a day less three eaten leaves 7.
    /// </summary>
    [Theory]
    [InlineData("洗髓丹", "修炼", 20)]
    [InlineData("一串铜钱", "其他", 20)]
    [InlineData("盐豆一碟", "其他", 7)] // three of the day's ten meals are eaten
    public void Nobody_above_takes_twenty_things_one_by_one(string goods, string kind, int most)
    {
        session.World = World.Above;
        player.m_uX_ZhiZi = 40;
        DoneToday.GI().Hear(new() { [DoneToday.Meals] = 3 });
        player.addGoods4Bag(goods, 20);
        Do(OpenBag(kind), goods, SWBPOneClickType.使用);
        Assert.Equal(most, ConfirmWin.GI()!.m_oSlider.maxNum);
    }

    /// <summary>
    /// The action is offered and refused only when it is tapped, so the second assertion matters: a
    /// refusal must not take the stone.
    /// </summary>
    [Fact]
    public void What_only_the_shared_world_knows_is_refused_and_kept()
    {
        player.addGoods4Bag("一阶金灵石", 1);
        Do(OpenBag("其他"), "一阶金灵石", SWBPOneClickType.分解);
        Assert.Equal("该功能剧情模式无法使用。", UIManage.GI().LastCenterText);
        Assert.Equal(1, player.getGoodNum("一阶金灵石"));
    }

    /// <summary>
    /// The number is odd on purpose, since only then is a half left over to warn about.
    /// </summary>
    [Fact]
    public void Whoever_splits_stones_above_hears_that_half_a_stone_is_lost()
    {
        session.World = World.Above;
        player.addGoods4Bag("二阶金灵石", 3);
        Do(OpenBag("其他"), "二阶金灵石", SWBPOneClickType.分解);
        Assert.EndsWith("最后那半个就碎了。", ConfirmWin.GI()!.m_oTitleL.Text);
    }

    /// <summary>
    /// The texts are joined and compared as one string, so the order of the buttons is tested along
    /// with their presence. Adding an action to these goods means changing the row.
    /// </summary>
    [Theory]
    [InlineData("劈柴直拳", "修炼", "学习 参悟 分解")]
    [InlineData("青钢剑", "武器", "装备 修复")]
    public void What_is_mostly_done_with_a_thing_is_offered_first_above(string goods, string kind, string offered)
    {
        session.World = World.Above;
        player.addGoods4Bag(goods, 1);
        OpenBag(kind).ListBagC.Single(cell => cell.Text.Contains(goods)).Tap();
        session.Stage.Step();
        Assert.Equal(offered, string.Join(' ', session.Stage.Windows.OfType<WinClickShow>().Last().Buttons.Select(button => button.Text)));
    }

    /// <summary>
    /// The button stays in the popup on a full day but looks out of reach; nine meals leave room
    /// for one more, ten don't.
    /// </summary>
    [Theory]
    [InlineData(9, false)]
    [InlineData(10, true)]
    public void Whoever_has_eaten_enough_today_sees_so_on_his_food(int meals, bool isFull)
    {
        session.World = World.Above;
        DoneToday.GI().Hear(new() { [DoneToday.Meals] = meals });
        player.addGoods4Bag("盐豆一碟", 1);
        OpenBag("其他").ListBagC.Single().Tap();
        session.Stage.Step();
        Assert.Equal(isFull, session.Stage.Find<WinClickShow>()!.Buttons.Single().IsOutOfReach);
    }

    /// <summary>
    /// A health of -1 stands for unhurt, and 20 is a wound. The salve is in vain only when both the
    /// player and the companion are at -1.
    /// </summary>
    [Theory]
    [InlineData(-1, -1, true)]
    [InlineData(20, -1, false)]
    [InlineData(-1, 20, false)] // a friend's wounds count, too
    public void A_salve_looks_ready_only_while_somebody_is_hurt(int own, int friends, bool isInVain)
    {
        session.World = World.Story;
        player.m_uPD_NowHP = own;
        ManageSave.GI().getSaveData().m_dicPD_SD["孟添茶"] = new() { n = "孟添茶", nowSD_HP = friends, nowSD_MP = -1 };
        // The companion's saved state has to be there before he is taken along, because his health
        // is set in that entry.
        player.TakeAlong("孟添茶");
        player.addGoods4Bag("疗伤丹", 1);
        OpenBag("修炼").ListBagC.Single().Tap();
        session.Stage.Step();
        Assert.Equal(isInVain, session.Stage.Find<WinClickShow>()!.Buttons.Single().IsOutOfReach);
    }

    [Theory]
    [InlineData(World.Life, "修真的时候服。")]
    [InlineData(World.Story, "")] // there its description says so already
    public void A_pill_for_practice_says_once_when_it_is_taken(World world, string told)
    {
        session.World = world;
        player.addGoods4Bag("养气丹", 1);
        OpenBag("修炼").ListBagC.Single().Tap();
        session.Stage.Step();
        Assert.Equal(told, session.Stage.Find<WinClickShow>()!.m_oAddXinJingL.Text);
    }

    /// <summary>
    /// The blade that can be worn ends the test early, since a tap on it would simply put it on.
    /// For the other one the button is still there and can be tapped, and the tap explains which
    /// grade is missing.
    /// </summary>
    [Theory]
    [InlineData("更夫刀", false)]
    [InlineData("记仇刀", true)]
    public void A_blade_that_somebody_cannot_bear_yet_says_so_before_he_tries(string blade, bool isTooEarly)
    {
        session.World = World.Above;
        player.addGoods4Bag(blade, 1);
        OpenBag("武器").ListBagC.Single().Tap();
        session.Stage.Step();
        var bear = session.Stage.Find<WinClickShow>()!.Buttons.Single(button => button.m_oEnum == SWBPOneClickType.装备);
        Assert.Equal(isTooEarly, bear.IsOutOfReach);
        if (!isTooEarly) return;
        bear.Click();
        Assert.Equal("到了金丹一重天才穿得上", session.Ui.LastCenterText);
    }

    /// <summary>
    /// Pieces only help with an art that is already learned, so the advice depends on it: first
    /// learn the art, or go to the skills page.
    /// </summary>
    [Theory]
    [InlineData(false, "先学会")]
    [InlineData(true, "去“技能”")]
    public void Pieces_send_nobody_to_an_art_that_he_does_not_know(bool isKnown, string told)
    {
        session.World = World.Above;
        if (isKnown) player.AddWuGong4Bag("武技", "劈柴直拳", 1, null);
        player.addGoods4Bag("劈柴直拳碎片", 1);
        OpenBag("修炼").ListBagC.Single().Tap();
        session.Stage.Step();
        Assert.Contains(told, session.Stage.Find<WinClickShow>()!.m_oAddXinJingL.Text);
    }

    /// <summary>
    /// One row has a stone for gear that never wears out, the other has worn-out gear's usual needs
    /// but no stone. Both get the same answer, so the state of the gear must be looked at before
    /// the stones are counted, and nothing may be asked.
    /// </summary>
    [Theory]
    [InlineData("顶门杠", 1)] // bought as it is, it never wears out
    [InlineData("青钢剑", 0)]
    public void Nobody_needs_a_stone_for_gear_that_is_whole(string gear, int stones)
    {
        session.World = World.Above;
        player.addGoods4Bag(gear, 1);
        if (stones > 0) player.addGoods4Bag("一阶补天石", stones);
        Do(OpenBag("武器"), gear, SWBPOneClickType.修复);
        Assert.Equal(("它还好好的。", false), (UIManage.GI().LastCenterText, ConfirmWin.GI() != null));
    }

    [Fact]
    public void A_talisman_tells_who_drew_it_and_nothing_that_only_gear_has()
    {
        session.World = World.Above;
        // The talisman carries its maker in LQ_N as forged gear does. The text is compared whole,
        // so a line on wear or sets would fail the test.
        player.addGoods4Bag("二阶炼器符", 1, gi: new() { num = 1, lv = 1, gi_type = "炼器符", gi_id = G_Fun.getObToJosn(new LianQiFuID { lv = 2 }), LQ_N = "韩雪" });
        OpenBag("其他").ListBagC.Single().Tap();
        session.Stage.Step();
        Assert.Equal("[A1A1A1]制作者:韩雪[-]", session.Stage.Find<WinClickShow>()!.m_oAddXinJingL.Text);
    }

    [Fact]
    public void Several_meals_are_eaten_at_once()
    {
        session.World = World.Story;
        player.m_uXingDongLi = 0;
        player.addGoods4Bag("盐豆一碟", 4);
        Do(OpenBag("其他"), "盐豆一碟", SWBPOneClickType.使用);
        // A slider value of 1 is the far right end, which means all four meals; they lift the
        // action points from 0 to 4.
        ConfirmWin.GI()!.m_oSlider.sli.Value = 1;
        ConfirmWin.GI()!.m_oOk.Click();
        Assert.Equal((0, 4), (player.getGoodNum("盐豆一碟"), player.m_uXingDongLi));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Food_is_eaten_where_action_points_count(bool isStory)
    {
        session.World = isStory ? World.Story : World.Life;
        string food = ManageExplains.GI().getShiWuList()[0].name;
        player.addGoods4Bag(food, 1);
        OpenBag("其他").ListBagC.Single(cell => cell.Text.Contains(food)).Tap();
        session.Stage.Step();
        var popup = session.Stage.Windows.OfType<WinClickShow>().Last();
        Assert.Equal(isStory, popup.Buttons.Any(button => button.Text == "使用"));
        // The entry's own text has to agree with the buttons: where food can't be eaten it names
        // no bonus, and getAddKeyV_S returns null.
        Assert.Equal(isStory, player.m_dicGoodsNum[food].getAddKeyV_S(food) != null);
    }

    /// <summary>
    /// The second attempt to learn must do nothing, so one copy of the talent remains as the only
    /// key in the bag. Level 2 then comes from the essence alone, which is used up.
    /// </summary>
    [Fact]
    public void A_talent_is_learned_once_and_raised_by_its_essence()
    {
        var talent = TianFuData.GI().m_oData.data.Values.First().name;
        player.addGoods4Bag(talent, 2);
        player.addGoods4Bag(talent + "精魄", 1);
        BagL_Click.Click(SWBPOneClickType.学习, talent, null, 1, null);
        BagL_Click.Click(SWBPOneClickType.学习, talent, null, 1, null);
        BagL_Click.Click(SWBPOneClickType.升级, talent + "精魄", null, 1, null);
        Assert.Equal(2, player.m_oTF_D.learn_d.m_oHaveDic[talent].lv);
        Assert.Equal(talent, player.m_oTF_D.learn_d.m_oIdxDic["1"]);
        Assert.Equal([talent], player.m_dicGoodsNum.Keys);
    }

    /// <summary>
    /// Ten essences are the price: nine are left untouched and teach nothing, twelve leave 2 and
    /// the talent is learned.
    /// </summary>
    [Theory]
    [InlineData(9, 9, false)]
    [InlineData(12, 2, true)]
    public void Ten_essences_make_a_talent_also_for_whoever_plays_alone(int essences, int left, bool isLearned)
    {
        player.addGoods4Bag("饭量大精魄", essences);
        Do(OpenBag("修炼"), "饭量大精魄", SWBPOneClickType.升级);
        Assert.Equal((left, isLearned), (player.getGoodNum("饭量大精魄"), player.m_oTF_D.learn_d.m_oHaveDic.ContainsKey("饭量大")));
    }

    /// <summary>
    /// The refusals come straight away, before a question is put. Pieces are studied 20 at a time,
    /// so 19 are refused and 20 lead to the question, while 30 pieces are no use as a gift to
    /// somebody who lacks the art.
    /// </summary>
    [Theory]
    [InlineData("韩不挪", "五行诀", 1, SWBPOneClickType.赠送, "他翻了两页，合上，还给你了。太深。")]
    [InlineData("姚半晴", "五行诀", 1, SWBPOneClickType.赠送, "她翻了两页，合上，还给你了。太深。")]
    [InlineData("韩不挪", "听蛙篇碎片", 30, SWBPOneClickType.赠送, "他还不会这门功法。")]
    [InlineData("韩不挪", "听蛙篇碎片", 19, SWBPOneClickType.参悟, "参悟一回要20份，你手里不够。")]
    [InlineData("韩不挪", "听蛙篇碎片", 20, SWBPOneClickType.参悟, "")]
    public void Nobody_is_asked_what_a_companion_should_do_with_things_that_are_of_no_use_to_him(string friend, string goods, int number, SWBPOneClickType action, string refusal)
    {
        session.World = World.Above;
        player.m_uJJ_Idx = 5;
        player.addGoods4Bag(goods, number);
        ManageSave.GI().getSaveData().m_dicPD_SD[friend] = new() { n = friend };
        // Done by hand because no bag window is opened here; the cell made by Of is given the
        // entry alone, without its key.
        player.m_dicGoodsNum[goods].Name = goods;
        BagL_Click.Of(player.m_dicGoodsNum[goods], owner: friend).ClickType(action, new());
        session.Stage.Settle();
        Assert.Equal(refusal == "", ConfirmWin.GI() != null);
        if (refusal != "") Assert.Equal(refusal, session.Ui.LastCenterText);
    }

    /// <summary>
    /// The same text is reached from the bag and from the gift market. It must speak of the
    /// companion's own inner art and not address the player, who knows that art as well.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_thinks_of_a_book_for_a_friend_reads_what_it_is_to_him(bool isAtTheMarket)
    {
        const string friend = "韩不挪", book = "听蛙篇";
        session.World = World.Above;
        player.learnNewWG(isWG: false, book, 0, isAddBag: true);
        player.addGoods4Bag(book, 1);
        player.m_dicGoodsNum[book].Name = book;
        ManageSave.GI().getSaveData().m_dicPD_SD[friend] = new() { n = friend, x_zz = 60 };
        if (isAtTheMarket) UIManage.GI().ShowMarket(friend, MarketTypeE.GiveGongFa);
        (isAtTheMarket ? MarketWin.GI()!.listBagOneC[0] : (Label)BagL_Click.Of(player.m_dicGoodsNum[book], owner: friend)).Tapped!();
        string told = session.Stage.Find<WinClickShow>()!.m_oAddXinJingL.Text;
        Assert.Contains("他会的那门心法", told);
        Assert.DoesNotContain("你", told);
    }

    /// <summary>
    /// The question has to use the pronoun of whoever receives the gift, whether it is opened from
    /// the bag or from the market.
    /// </summary>
    [Theory]
    [InlineData("韩不挪", false, "赠送他该装备")]
    [InlineData("姚半晴", false, "赠送她该装备")]
    [InlineData("姚半晴", true, "赠送她该装备")]
    public void A_woman_gets_her_present_as_a_woman(string friend, bool isAtTheMarket, string asked)
    {
        session.World = World.Above;
        player.addGoods4Bag("顶门杠", 1);
        ManageSave.GI().getSaveData().m_dicPD_SD[friend] = new() { n = friend };
        player.m_dicGoodsNum["顶门杠"].Name = "顶门杠";
        if (isAtTheMarket) UIManage.GI().ShowMarket(friend, MarketTypeE.GiveZhuangBei);
        (isAtTheMarket ? MarketWin.GI()!.listBagOneC[0] : (Label)BagL_Click.Of(player.m_dicGoodsNum["顶门杠"], owner: friend)).Tapped!();
        session.Stage.Step();
        session.Stage.Find<WinClickShow>()!.Buttons.Single(button => button.m_oEnum == SWBPOneClickType.赠送).Click();
        session.Stage.Settle();
        Assert.Contains(asked, ConfirmWin.GI()!.m_oTitleL.Text);
    }

    [Theory]
    [InlineData(null, 1)]
    [InlineData(MarketTypeE.GiveZhuangBei, 1)]
    [InlineData(MarketTypeE.Normal, 0)] // a smith may wear what he likes
    public void Whoever_thinks_of_a_present_reads_how_much_of_its_set_the_other_one_wears(MarketTypeE? market, int worn)
    {
        const string friend = "韩不挪", set = "团圆";
        session.World = World.Above;
        foreach (string gear in (string[])["青钢剑", "竹编盔"]) player.addGoods4Bag(gear, 1);
        // Both pieces are fetched before the helmet is removed from the bag, because RemoveAt
        // shifts the positions. The helmet then belongs to the friend alone, so the count of 1 is
        // what he wears and doesn't include the sword on offer.
        var (helmet, sword) = (player.m_dicGoodsNum.GetAt(1).Value, player.m_dicGoodsNum.GetAt(0).Value);
        helmet.TZ_N = sword.TZ_N = set;
        player.m_dicGoodsNum.RemoveAt(1);
        ManageSave.GI().getSaveData().m_dicPD_SD[friend] = new() { n = friend, m_dicGoods = { ["头盔"] = helmet } };
        sword.Name = sword.gi_id;
        if (market is { } kind) UIManage.GI().ShowMarket(friend, kind);
        (market != null ? MarketWin.GI()!.listBagOneC[0] : (Label)BagL_Click.Of(sword, owner: friend)).Tapped!();
        Assert.Equal($"个数:{worn}", session.Stage.Find<WinClickShow>()!.m_oTZ_NumL.Text);
    }

    [Theory]
    [InlineData(World.Story, 2, true)]
    [InlineData(World.Story, 2, false)]
    [InlineData(World.Life, 4, true)] // nobody chooses there: all that lie ready count
    [InlineData(World.Life, 4, false)]
    public void Whoever_learns_an_art_hears_which_one_makes_room_for_it_or_that_it_waits(World world, int places, bool isBetter)
    {
        // Arts fill the free places first, then one more is learned. When it is to be better, the
        // list rises in strength, so the weakest sits in books[0] and is the one named as making
        // room. Otherwise the list falls, and the newcomer is weaker than those in use and has to
        // wait.
        session.World = world;
        var books = ManageExplains.GI().getTypeList("武技").Where(book => ManageWuGong.GI().getFT(book.name) > 0)
            .OrderBy(book => ManageWuGong.GI().getFT(book.name) * (isBetter ? 1 : -1)).ToList();
        var news = books.Take(places).Append(isBetter ? books[^1] : books[places]).ToList().ConvertAll(Study);
        // While there are free places, learning gives one short line without a full stop; a longer
        // story there would mean that something was pushed out too early.
        Assert.All(news.SkipLast(1), told => Assert.DoesNotContain("。", Assert.Single(told)));
        Assert.Contains(isBetter ? $"【{books[0].name}】" : "先备着", Assert.Single(news[^1]));
    }

    /// <summary>
    /// The first inner art has nothing to be compared with, so its message is matched exactly. The
    /// second one is slower and has to name the art it is measured against.
    /// </summary>
    [Fact]
    public void Whoever_practises_more_slowly_with_a_new_art_hears_it()
    {
        player.m_uX_ZhiZi = 60;
        List<string> StudyNamed(string art) => Study(ManageExplains.GI().getExplainByName(art)!);
        Assert.Equal("你习得听蛙篇", Assert.Single(StudyNamed("听蛙篇")));
        Assert.Contains("【听蛙篇】", Assert.Single(StudyNamed("站着睡")));
    }

    /// <summary>
    /// The weakest art that a book can hold must have the book's own grade. This is tried for
    /// several values of m_uJJ_Idx and for the element choices offered, so a dearer book can't hand
    /// out a lesser art to an advanced player.
    /// </summary>
    [Theory]
    [InlineData("无字天书", 0)]
    [InlineData("无字天书1", 1)]
    [InlineData("无字天书2", 2)]
    public void A_dearer_book_without_words_holds_better_arts_for_everybody(string book, int grade)
    {
        foreach (int thunders in (int[])[0, 1, 10, 39])
        {
            player.m_uJJ_Idx = thunders;
            Assert.All(WordlessBook.ElementsOf(book, player), elements => Assert.Equal(grade, WordlessBook.ArtsIn(book, elements, player).Min(art => art.br_lv)));
        }
    }

    [Fact]
    public void Whoever_has_more_talents_than_count_hears_which_one_waits()
    {
        var talents = ManageExplains.GI().getTypeList("天赋").Take(4).ToList();
        // Three talents count at once, so only the fourth brings a second line saying that one
        // waits.
        Assert.Equal([1, 1, 1, 2], talents.ConvertAll(talent => Study(talent).Count));
        // Puts the fourth talent into the first place, which turns the first one out. Raising the
        // four in turn then gives the extra line for the first talent and no longer for the
        // fourth.
        player.m_oTF_D.learn_d.Use(talents[3].name, "1");
        Assert.Equal([2, 1, 1, 1], talents.ConvertAll(talent => Use(ManageExplains.GI().getExplainByName(talent.name + "精魄")!, SWBPOneClickType.升级).Count));
    }

    List<string> Study(explainsData book) => Use(book, SWBPOneClickType.学习);

    /// <summary>
    /// Puts one item into the bag, runs the action on that entry and returns the messages collected
    /// in News. The item has to be added first because GoodsUse is built from the bag entry, and
    /// the list is copied so that the tests can count its lines.
    /// </summary>
    List<string> Use(explainsData item, SWBPOneClickType action)
    {
        player.addGoods4Bag(item.name, 1);
        GoodsUse use = new(player, player.m_dicGoodsNum[item.name], item.name, 1);
        item.Do(action, use);
        return [.. use.News];
    }

    /// <summary>
    /// The hint about practice disappears when it can't help: at level 10 of the fist art, and for
    /// the basic inner art even at level 1.
    /// </summary>
    [Theory]
    [InlineData("劈柴直拳", 1, true)]
    [InlineData("劈柴直拳", 10, false)] // there is nothing more to know
    [InlineData("基础内功", 1, false)]
    public void A_learned_art_tells_how_to_know_it_better_as_long_as_one_can(string art, int level, bool isTold)
    {
        GoodsInfoData.ClickShow(null, new PDWuGongData(art, level, 0, 0), player, null, null);
        session.Stage.Step();
        Assert.Equal(isTold, session.Stage.Find<WinClickShow>()!.m_oAddXinJingL.Text.Contains("熟练度"));
    }
}
