/*
 * Works the windows for brewing, forging, cooking, comprehending and strengthening as a player
 * would, by clicks and taps, and reads back labels and buttons. A test usually fills the bag,
 * opens the window through session.Ui, lets Stage.Settle carry out what is pending and only then
 * fetches the window by its GI method. The player and the session come from the base class. Tests
 * that depend on the world above set session.World before they open the window.
 */
namespace Varnok.Tests;

/// <summary>The workshops of the world above, as far as they go without its masters.</summary>
public sealed class CraftTests : PlayerTests
{
    /// <summary>
    /// The chance is practice in hundredths of what is needed, so 50 of 100 gives 50. It does not
    /// fall below 1 and is not cut off at 100. A need of 0 is a case of its own, as there is
    /// nothing to divide by.
    /// </summary>
    [Theory]
    [InlineData(0, 100, 60, 1)]
    [InlineData(50, 100, 60, 50)]
    [InlineData(300, 100, 60, 300)]
    [InlineData(0, 0, 0, 100)] // what asks for no practice never fails
    public void Practice_and_gift_decide_the_chance(float practice, float needed, int gift, int chance) =>
        Assert.Equal(chance, CraftWin.getLD_Rate(practice, needed, gift));

    [Fact]
    public void A_page_shows_one_of_its_own_pills()
    {
        player.addGoods4Bag("灵草", 3);
        session.Ui.ShowLianDan();
        session.Stage.Settle();
        var stove = LianDanUI.GI()!;
        stove.Tabs.Single(tab => tab.Name == "修真").Click();
        // A need reads as what he has over what it takes: three herbs, one of them used up.
        Assert.Equal(("养气丹", "3/1"), (stove.m_oNameL.Text, stove.Needs.Single().V.Text));
        stove.Act.Click();
        session.Stage.Settle();
        // The refusal must cost nothing, so the three herbs are still there.
        Assert.Equal(("该功能剧情模式无法使用。", 3), (session.Ui.LastCenterText, player.getGoodNum("灵草")));
        // The same click now brings the message about the full bag, so that is checked before the
        // refusal of the story.
        for (var i = 0; i < 101; i++) player.addGoods4Bag("杂物" + i, 1);
        stove.Act.Click();
        session.Stage.Settle();
        Assert.Equal("可在三界商人处出售多余物品", session.Ui.LastCenterText);
    }

    [Theory]
    [InlineData(98, false)]
    [InlineData(101, true)]
    public void Whoever_carries_too_much_sees_that_he_cannot_brew(int odds, bool isTooMuch)
    {
        // Effort and herbs are plentiful, so only the number of different things in the bag can
        // put the button out of reach. With the herb they come to 99 and 102.
        player.m_uXingDongLi = 5;
        player.addGoods4Bag("灵草", 3);
        for (var i = 0; i < odds; i++) player.addGoods4Bag("杂物" + i, 1);
        session.Ui.ShowLianDan();
        session.Stage.Settle();
        LianDanUI.GI()!.SetUIType("修真");
        Assert.Equal(("养气丹", isTooMuch), (LianDanUI.GI()!.m_oNameL.Text, LianDanUI.GI()!.Act.IsOutOfReach));
    }

    /// <summary>
    /// The last entry of Gifts shows his effort over the one point that a brew takes.
    /// </summary>
    [Theory, InlineData(0, "FF0000"), InlineData(1, "")]
    public void Whoever_is_too_tired_to_brew_sees_it_in_red(int effort, string colour)
    {
        player.m_uXingDongLi = effort;
        session.Ui.ShowLianDan();
        session.Stage.Settle();
        Assert.Equal(($"{effort}/1", colour), (LianDanUI.GI()!.Gifts[^1].V.Text, LianDanUI.GI()!.Gifts[^1].V.Colour));
    }

    /// <summary>
    /// Rewards that the catalogue does not know drop out in the filter and are not judged here. For
    /// each of the others MadeFrom must name at least one dish.
    /// </summary>
    [Fact]
    public void Whatever_a_journey_brings_for_the_pot_can_be_cooked() =>
        Assert.All(
            FuBenD_Ma.GI().getD().Values.SelectMany(journey => journey.rewardS ?? []).Distinct()
                .Where(thing => ManageExplains.GI().getExplainByName(thing)?.type == "食材"),
            thing => Assert.NotEmpty(ManageExplains.GI().MadeFrom(thing)));

    [Theory]
    [InlineData("", "淬体丹")]
    [InlineData("特殊", "洗髓丹")]
    public void The_stove_opens_on_the_kind_of_last_time(string last, string pill)
    {
        // The setting is read when the window opens, so it has to be stored before. An empty one
        // leads to the first pill.
        session.Settings.SetString("丹药类型", last);
        session.Ui.ShowLianDan();
        session.Stage.Settle();
        Assert.Equal(pill, LianDanUI.GI()!.m_oNameL.Text);
    }

    [Fact]
    public void A_talisman_is_taken_from_the_bag_and_put_back()
    {
        // The key in the bag is the JSON of the talisman itself. The entry must carry the same
        // text as its gi_id, and the forge later holds it as the chosen talisman.
        var identity = new LianQiFuID { lv = 1 };
        var key = G_Fun.getObToJosn(identity);
        player.m_dicGoodsNum[key] = new() { gi_id = key, gi_type = "炼器符", num = 1, lv = 1 };
        session.Ui.ShowLianQi(LianQiUI.Forging);
        session.Stage.Settle();
        var forge = LianQiUI.GI()!;
        forge.SetUIType("头盔");
        // This click fills listP with the talismans of the bag in place of the recipes, so the
        // single row is the one added above.
        forge.m_oLQF.Click();
        forge.listP.Single().Click();
        Choose("使用");
        // After the choice the page is back at the helmets it showed before.
        Assert.Equal((key, "头盔"), (forge.m_lqf_gid_n, forge.m_sType));
        Assert.Equal(("100%", ""), (forge.m_oRateL.V.Text, forge.m_oLQF_L.Colour));
        // Choosing a recipe that asks for more than level 1 does not take the talisman out; its
        // label only turns red.
        forge.Select(forge.listP.First(row => row.Item.lqf_lv > identity.lv));
        Assert.Equal("FF0000", forge.m_oLQF_L.Colour); // too weak for this one
        forge.m_oLQF_L.Tap();
        Choose("放回");
        Assert.Equal((null, "无炼器符", ""), (forge.m_lqf_gid_n, forge.m_oLQF_L.Text, forge.m_oLQF_L.Colour));
        Assert.Equal("1%", forge.m_oRateL.V.Text);

        void Choose(string action)
        {
            // The click before has only asked for the window, which must be on top before its
            // button can be found. The second Settle lets the choice take effect.
            session.Stage.Settle();
            ((WinClickShow)session.Stage.Top!).Buttons.Single(button => button.Text == action).Click();
            session.Stage.Settle();
        }
    }

    [Fact]
    public void Whoever_has_no_talisman_reads_how_to_come_by_one()
    {
        session.Ui.ShowLianQi(LianQiUI.Forging);
        session.Stage.Settle();
        var forge = LianQiUI.GI()!;
        forge.m_oLQF.Click();
        // The slot is marked as out of reach and still answers the click with advice. The page
        // stays with the weapons instead of showing an empty list of talismans.
        Assert.Equal((true, "武器"), (forge.m_oLQF.IsOutOfReach, forge.m_sType));
        Assert.Contains("炼器学到10级", session.Ui.LastCenterText);
    }

    [Fact]
    public void The_kitchen_offers_what_can_be_cooked()
    {
        session.Ui.ShowLianQi(LianQiUI.Cooking);
        session.Stage.Settle();
        Assert.NotEmpty(LianQiUI.GI()!.listP);
        // A dish whose MatK is null counts as one without ingredients and fails here.
        Assert.All(LianQiUI.GI()!.listP, food => Assert.NotEmpty(food.Item.MatK ?? []));
    }

    [Theory]
    [InlineData(9, false)]
    [InlineData(10, true)]
    public void Whoever_has_cooked_enough_today_sees_so_at_the_stove(int dishes, bool isOver)
    {
        session.World = World.Above;
        player.addGoods4Bag("一阶食材", 1);
        session.Ui.ShowLianQi(LianQiUI.Cooking);
        session.Stage.Settle();
        // The count arrives while the window is already open, so the page must take it up without
        // being opened again. The tenth dish is the last of the day.
        DoneToday.GI().Hear(new() { [DoneToday.Dishes] = dishes });
        Assert.Equal((isOver, $"{dishes}/10"), (LianQiUI.GI()!.Act.IsOutOfReach, LianQiUI.GI()!.Gifts.Single().V.Text));
    }

    [Fact]
    public void Arts_that_lead_on_are_listed_ten_a_page()
    {
        session.Ui.ShowCanWuGF(player.getName());
        // He knows no art yet. The empty window is removed so that the next call opens a new one
        // with the arts learned in between.
        Assert.Empty(CanWuGongFa.GI()!.listP);
        CanWuGongFa.GI()!.Remove();
        foreach (var art in ManageWuGong.GI().getRunAllWGList().Where(art => art.CanWuGF is { Length: > 0 }).Take(15))
            player.AddWuGong4Bag(ManageExplains.GI().getExplainByName(art.m_sName)!.type, art.m_sName, 3, null);
        // Fifteen arts lead on, which makes a page of ten and one of five; if this one were listed
        // too, the second page would hold six.
        player.AddWuGong4Bag("武技", "翻地", 3, null); // leads nowhere
        session.Ui.ShowCanWuGF(player.getName());
        session.Stage.Settle();
        var page = CanWuGongFa.GI()!;
        page.Previous.Click();
        Assert.Equal("已经无法翻页", session.Ui.LastCenterText);
        page.Following.Click();
        Assert.Equal((2, 5), (page.m_uPageNow, page.listP.Count));
        var grade = ManageExplains.GI().getExplainByName(page.listP[0].m_oCW.Text)!.JJ_Idx;
        page.listP[0].m_oC.Click();
        // The price grows with the grade of the art it leads to: grade 3 costs 3 * 500 + 1000 =
        // 2500. The button is marked but still takes the click and tells what is missing.
        Assert.Equal(($"参悟{page.listP[0].m_oCW.Text}要{grade * 500 + 1000}灵石，你有0。", true), (session.Ui.LastCenterText, page.listP[0].m_oC.IsOutOfReach));
        // The money comes in while the page is open, and the same row then asks for confirmation
        // instead of refusing.
        GoodsNews.Receive(new() { name = "灵石", baseN = "灵石", lv = 1, add = 10_000 });
        page.listP[0].m_oC.Click();
        session.Stage.Settle();
        Assert.Contains($"花费 {grade * 500 + 1000}灵石，参悟完成后可以获得6个", ConfirmWin.GI()!.m_oTitleL.Text);
    }

    [Fact]
    public void An_art_that_has_led_on_is_offered_no_more()
    {
        foreach (var art in ManageWuGong.GI().getRunAllWGList().Where(art => art.CanWuGF is { Length: > 0 }).Take(2))
            player.AddWuGong4Bag(ManageExplains.GI().getExplainByName(art.m_sName)!.type, art.m_sName, 3, null);
        session.Ui.ShowCanWuGF(player.getName());
        session.Stage.Settle();
        // The record is kept under the name of the art he comprehends. It switches off the first
        // row's button itself and must leave the second alone.
        DoneToday.GI().Hear(new() { [DoneToday.Comprehended(CanWuGongFa.GI()!.listP[0].m_oN.Text, null)] = 1 });
        Assert.Equal([false, true], CanWuGongFa.GI()!.listP.Select(row => row.m_oC.IsEnabled));
    }

    /// <summary>
    /// The level belongs to the art he comprehends, the second number to the one it leads to, where
    /// 0 means he has not learned it. The advice therefore turns on three things: whether waiting
    /// for level 10 pays, whether fragments can still raise the other art, and whether he has it at
    /// all.
    /// </summary>
    [Theory]
    [InlineData(1, 1, "到10级再悟，能得20个。")]
    [InlineData(10, 1, "可以获得20个守灶碎片，并且该功法只可参悟一次。")]
    [InlineData(10, 10, "《守灶》已练到顶，碎片添不上什么了。")]
    [InlineData(10, 0, "《守灶》你还不会。碎片教不会它，先得有整本的秘籍。")]
    public void Whoever_can_see_only_once_where_an_art_leads_reads_what_that_is_worth_now_and_later(int level, int known, string end)
    {
        player.AddWuGong4Bag("内功", "担水功", level, null);
        if (known > 0) player.AddWuGong4Bag("内功", "守灶", known, null);
        // Enough for the fee, so that the click reaches the confirmation.
        player.addGoods4Bag("灵石", 10_000);
        session.Ui.ShowCanWuGF(player.getName());
        var row = CanWuGongFa.GI()!.listP.Single();
        row.m_oCW.Tap();
        Assert.Equal("守灶", session.Stage.Find<WinClickShow>()!.m_oTitleL.Text);
        session.Stage.Find<WinClickShow>()!.Close();
        session.Stage.Settle();
        row.m_oC.Click();
        session.Stage.Settle();
        Assert.EndsWith(end, ConfirmWin.GI()!.m_oTitleL.Text);
    }

    [Fact]
    public void A_recipe_beyond_his_skill_is_marked_until_he_has_learned_enough()
    {
        const string blade = "更夫刀";
        var recipe = LianQi_Ma.GI().getDByName(blade)!;
        // All materials, the drawing and the effort are there, so only the missing skill can bar
        // the button.
        foreach (string need in recipe.MatK!.Append(blade + "图纸")) player.addGoods4Bag(need, 99);
        player.m_uXingDongLi = 5;
        session.Ui.ShowLianQi(LianQiUI.Forging);
        session.Stage.Settle();
        var forge = LianQiUI.GI()!;
        forge.Select(forge.listP.Single(row => row.m_sName == blade));
        // The demand for skill is the part after the last wide space of the label, and it loses
        // its red mark once the skill suffices.
        Assert.Equal((true, $"[FF0000]{recipe.skill_k}等级x{recipe.skill_v}[-]"), (forge.Act.IsOutOfReach, forge.m_oJJ_L.Text.Split('　')[^1]));
        player.m_oZM_SK.m_oDic[recipe.skill_k!] = new() { lv = recipe.skill_v };
        // Choosing the kind again makes the page judge the recipe by the new skill.
        forge.SetUIType("武器");
        Assert.Equal((false, $"{recipe.skill_k}等级x{recipe.skill_v}"), (forge.Act.IsOutOfReach, forge.m_oJJ_L.Text.Split('　')[^1]));
    }

    /// <summary>
    /// The last line of the text names the realm he lacks at 0, and the gain in strength once he
    /// has reached it.
    /// </summary>
    [Theory]
    [InlineData(0, "到了金丹一重天才穿得上")]
    [InlineData(1, "战斗力+")]
    public void Nobody_is_promised_strength_from_what_he_cannot_wear_yet(int thunders, string told)
    {
        session.World = World.Above;
        player.m_uJJ_Idx = thunders;
        session.Ui.ShowLianQi(LianQiUI.Forging);
        session.Stage.Settle();
        var forge = LianQiUI.GI()!;
        forge.Select(forge.listP.Single(row => row.m_sName == "记仇刀"));
        Assert.StartsWith(told, forge.m_oGongXiao_L.Text.Split('\n')[^1]);
    }

    [Theory]
    [InlineData(SaveDataE.YueKa_FS, "去找传功的师姐")]
    [InlineData(SaveDataE.YueKa_Son, "修炼带不下来")]
    public void Nobody_looks_for_a_teacher_where_there_is_none(SaveDataE half, string told)
    {
        session.World = World.Above;
        // The kind of save decides which advice is given, so it is set before the window opens.
        ManageSave.GI().getSaveData().sd_type = (int)half;
        session.Ui.ShowOtherSkills(null);
        Assert.Contains(told, LifeSkillWin.GI()!.Teacher.Text);
    }

    [Fact]
    public void Only_forged_gear_is_strengthened()
    {
        player.addGoods4Bag("灵草", 1);
        session.Ui.ShowQiangHua();
        // A herb alone does not count, and the message comes in place of a bench.
        Assert.StartsWith("背包里没有可以强化的物品。", session.Ui.LastCenterText);
        player.addGoods4Bag("青钢剑", 1);
        session.Ui.ShowQiangHua();
        session.Stage.Settle();
        var bench = LQ_QiangHuaMa.GI()!;
        Assert.Equal((1, "0/1"), (bench.listP.Count, bench.Needs[0].V.Text));
        Assert.EndsWith("强化到+3才长", bench.m_oGongXiao_L.Text);
        // A row of the bench is named by its key in the bag, so the level is changed on the thing
        // itself. SetUIType then reads it anew, and at the peak there are no needs left to list.
        player.m_dicGoodsNum[bench.listP[0].m_sName].lv = LQ_QiangHuaMa.Peak;
        bench.SetUIType("武器");
        Assert.EndsWith("已经满级！", bench.m_oGongXiao_L.Text);
        Assert.Equal((true, 0), (bench.Act.IsOutOfReach, bench.Needs.Count));
    }
}
