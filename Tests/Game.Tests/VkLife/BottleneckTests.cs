/*
 * Plays the training screen for a person near or at the limit of his realm, and checks what the
 * cards say, which buttons work and what is spent. Experience in cultivation and body grows up to
 * a cap that depends on the thunder index m_uJJ_Idx; passing a thunder raises that index and opens
 * the next stretch. Tests set these numbers directly, then open a card with Screen.Practise, press
 * with Tap and read Card, Told or the world's log. Settle runs between steps where windows or
 * messages are still pending.
 */
namespace Varnok.Tests;

public sealed class BottleneckTests : LifeFixture
{
    const string Hat = "斗笠丹", Coat = "蓑衣丹", Umbrella = "油伞丹";

    static string Pill => ManageExplains.GI().getExplainByTypeIdx("丹药", 1, "修真速度")!.name;

    /// <summary>
    /// Worked out anew from m_uJJ_Idx on each read, so a test that changes the index must do so
    /// before it uses Cap.
    /// </summary>
    double Cap => XiuLianJingJie.GI().getCanToJJ(Player.m_uJJ_Idx).to;

    [Fact]
    public void Whoever_is_stuck_keeps_his_pills_and_is_shown_to_the_thunder()
    {
        Player.XiuZhenExp = Player.BodyExp = Cap;
        Player.addGoods4Bag(Pill, 30);
        Screen.Practise("修真");
        Settle();
        Assert.Contains(Hat, Card!.m_oLabel.Text);
        Assert.True(Card.Buttons.Single(button => button.Text == "服丹").IsOutOfReach);
        // A button out of reach still answers a tap: it tells the reason and spends nothing.
        Tap("服丹");
        Assert.Equal(30, Player.getGoodNum(Pill));
        Assert.StartsWith("瓶颈未破", Told);
        Tap("去渡劫");
        Assert.Equal("渡劫", Card!.getCharacterName());
        Assert.Contains("还差1颗", Card.m_oLabel.Text);
    }

    [Theory]
    [InlineData(true, false, "你的修真到了瓶颈")]
    [InlineData(false, true, "你的炼体到了瓶颈")]
    [InlineData(true, true, "你的修真、炼体到了瓶颈")]
    public void Whoever_can_still_grow_in_one_of_the_two_is_not_told_that_he_is_stuck_in_both(bool isMindFull, bool isBodyFull, string told)
    {
        if (isMindFull) Player.XiuZhenExp = Cap;
        if (isBodyFull) Player.BodyExp = Cap;
        Screen.Me();
        Assert.Contains(told, Card!.m_oLabel.Text);
    }

    [Fact]
    public void Whoever_gains_what_he_lacked_to_the_next_realm_is_in_it()
    {
        // The third level includes 900, so 850 is 51 short: 50 more stays in it, and one more
        // point begins the fourth.
        Player.XiuZhenExp = 850;
        Screen.Practise("修真");
        Assert.Contains("离下一重还差51。", Card!.m_oLabel.Text);
        Player.XiuZhenExp += 50;
        Assert.Equal("炼气三重天", XiuLianJingJie.GI().CultivationRealm(Player).name);
        Player.XiuZhenExp++;
        Assert.Equal("炼气四重天", XiuLianJingJie.GI().CultivationRealm(Player).name);
    }

    /// <summary>
    /// The last level before the bottleneck begins 1032 below the cap. At 1100 missing there are 68
    /// points to it; at 1032 he is in it, and only the bottleneck lies ahead.
    /// </summary>
    [Theory]
    [InlineData(1100, "离下一重还差68。")]
    [InlineData(1033, "离下一重还差1。")]
    [InlineData(1032, "离瓶颈还差1032。")]
    public void Whoever_will_be_stuck_next_is_not_told_that_he_will_rise(int missing, string told)
    {
        Player.XiuZhenExp = Cap - missing;
        Screen.Practise("修真");
        Assert.Contains(told, Card!.m_oLabel.Text);
    }

    /// <summary>The better book is worth a point more in each sitting only to those who have the gift for it.</summary>
    [Theory]
    [InlineData(54, false)]
    [InlineData(60, true)]
    public void Nobody_is_sent_to_a_book_that_brings_him_no_further(int gift, bool isAdvised)
    {
        Player.m_uX_ZhiZi = gift;
        Player.TakeUp(ManageWuGong.GI().getBRByName("排队养性")!);
        // The better book is only in the bag, not learnt, so the advice is to learn it; for an art
        // already known it is to switch.
        Player.addGoods4Bag("落种", 1);
        Screen.Practise("修真");
        Assert.Equal(isAdvised, Card!.m_oLabel.Text.Contains("《落种》比它快，先去背包里学会它。"));
    }

    [Fact]
    public void Whoever_knows_a_faster_art_is_not_sent_to_read_it_again()
    {
        Player.m_uX_ZhiZi = 60;
        Player.TakeUp(ManageWuGong.GI().getBRByName("落种")!);
        // The art taken up last is the one in use, so the slower one must come second.
        Player.TakeUp(ManageWuGong.GI().getBRByName("排队养性")!);
        Screen.Practise("修真");
        Assert.Contains("《落种》比它快，换上再练。", Card!.m_oLabel.Text);
    }

    /// <summary>
    /// The advice drops what can no longer help: aptitude at 100 is not mentioned, and with 如初
    /// neither is a better art, which leaves only pills.
    /// </summary>
    [Theory]
    [InlineData("落种", 99, "想再快，换更好的心法（拍卖会有，自己的炉子也炼得出），养高修真资质，或者服了丹再来。")]
    [InlineData("落种", 100, "想再快，换更好的心法（拍卖会有，自己的炉子也炼得出），或者服了丹再来。")]
    [InlineData("如初", 100, "想再快，只能服了丹再来。")]
    public void Nobody_is_told_to_better_what_is_at_its_best(string art, int gift, string advice)
    {
        Player.m_uX_ZhiZi = gift;
        Player.TakeUp(ManageWuGong.GI().getBRByName(art)!);
        Screen.Practise("修真");
        Assert.EndsWith(advice, Card!.m_oLabel.Text);
    }

    [Fact]
    public void The_last_thunder_is_not_said_to_open_a_realm()
    {
        // The index goes first because Cap follows it. One point below the last cap, a single 吐纳
        // reaches the end.
        Player.m_uJJ_Idx = XiuLianJingJie.GI().getMaxKey();
        Player.XiuZhenExp = Cap - 1;
        Screen.Practise("修真");
        Assert.Contains("离尽头只剩1", Card!.m_oLabel.Text);
        Tap("吐纳");
        Assert.Contains(World.m_oListAddText, line => line.Contains("你感觉到了尽头"));
        Assert.DoesNotContain(World.m_oListAddText, line => line.Contains("渡劫"));
        ConfirmWin.GI()!.m_oOk.Click();
        Screen.Practise("修真");
        Assert.Contains("走到头", Card!.m_oLabel.Text);
        Assert.DoesNotContain("瓶颈", Card.m_oLabel.Text);
        Assert.Equal("敏捷、体质等六项属性各+3", VK_RelationGen.GI().AfterTribulation(Player));
    }

    [Fact]
    public void Nobody_repeats_a_practice_that_brings_nothing()
    {
        // Cultivation is full while the body can still grow, so 照旧 must skip the first without a
        // complaint, train the second, and then offer the way to the thunder.
        Player.XiuZhenExp = Cap;
        (World.m_dicHabits["修真"], World.m_dicHabits["炼体"]) = ("修真·服丹", "炼体·打熬");
        var before = Player.BodyExp;
        Screen.HuoDongC("照旧");
        Assert.True(Player.BodyExp > before);
        Assert.DoesNotContain(World.m_oListAddText, line => line.Contains("瓶颈未破"));
        Settle();
        ConfirmWin.GI()!.m_oOk.Click();
        Settle();
        Assert.Equal("渡劫", Card!.getCharacterName());
    }

    /// <summary>
    /// The row lists the habits that can still bring something, by the part after the dot. It gives
    /// the bottleneck as the reason only when both are full.
    /// </summary>
    [Theory]
    [InlineData(false, false, "吐纳、打熬")]
    [InlineData(true, false, "打熬")]
    [InlineData(true, true, "瓶颈未破")]
    public void As_last_year_names_only_what_still_brings_something(bool isHeldBack, bool isBodyToo, string told)
    {
        (World.m_dicHabits["修真"], World.m_dicHabits["炼体"]) = ("修真·吐纳", "炼体·打熬");
        if (isHeldBack) Player.XiuZhenExp = Cap;
        if (isBodyToo) Player.BodyExp = Cap;
        Screen.ClickHuoDong(Screen.m_oHuoDongC);
        Assert.Equal(told, SimpleSelWin.getTop()!.getList().Single(row => row.getN() == "照旧").m_oLvExp.Text);
    }

    [Fact]
    public void Whoever_is_held_back_for_years_hears_it_each_time_but_not_twice_at_once()
    {
        Player.XiuZhenExp = Cap;
        World.m_dicHabits["修真"] = "修真·吐纳";
        Screen.HuoDongC("照旧");
        Settle();
        Assert.Contains("得先渡劫", ConfirmWin.GI()!.m_oTitleL.Text);
        // The first refusal explains itself in a window. Once that is dismissed, later years bring
        // only the short line counted below.
        ConfirmWin.GI()!.m_oCancel.Click();
        Session.Current.Stage.IsMotionOff = false;
        // Counts the notices open on the stage at this moment, not those shown so far, so notices
        // piled up by quick presses would give more than 1.
        static int Heard() => Session.Current.Stage.Windows.OfType<CenterText>().Count(text => text.m_oLabel.Text.StartsWith("修真卡在瓶颈上", StringComparison.Ordinal));
        for (int year = 0; year < 3; year++)
        {
            // Lets last year's notice go, so the count starts from 0 again.
            Settle();
            Assert.Equal(0, Heard());
            for (int times = 0; times < 3; times++)
            {
                Screen.HuoDongC("照旧");
                for (int i = 0; i < 20; i++) Session.Current.Stage.Step();
                Assert.Equal((1, "修真卡在瓶颈上，今年就不练了。"), (Heard(), Told)); // what opens it he has heard
            }
        }
    }

    [Theory]
    [InlineData("炼体")]
    [InlineData("对练")]
    public void Whoever_grows_to_his_limit_this_year_is_not_told_that_he_sat_idle(string first)
    {
        Player.BodyExp = Cap - 1;
        // Both practices feed BodyExp, and one point is missing, so whichever runs first fills it
        // and the other finds nothing to do. Distinct keeps first occurrences, giving 炼体, 对练 or
        // 对练, 炼体, so both orders are covered.
        foreach (string practice in new[] { first, "炼体", "对练" }.Distinct()) World.m_dicHabits[practice] = practice == "对练" ? "炼体·对练" : "炼体·打熬";
        Screen.HuoDong("1", "活动");
        Screen.HuoDongC("照旧");
        Settle();
        Assert.Equal(Cap, Player.BodyExp);
        // The limit was reached by this year's own training, so no window about the bottleneck may
        // open. With the body full, the next 照旧 has only cultivation left, for which no habit was
        // ever chosen.
        Assert.Null(ConfirmWin.GI());
        Screen.HuoDongC("照旧");
        Assert.Equal("修真还没选过。先去选一回，往后才有旧可照。", Told);
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(60, true)]
    public void Only_pills_that_bring_something_are_offered(int missing, bool isAsked)
    {
        Player.XiuZhenExp = Cap - missing;
        Player.addGoods4Bag(Pill, 30);
        // UsefulPills decides both whether the button is in reach and whether a tap asks for
        // confirmation. With 1 point missing it returns 0 although 30 pills are in the bag.
        var most = VK_RelationGen.GI().UsefulPills(Player, "心法", 8);
        Assert.Equal(isAsked, most > 0);
        Screen.Practise("修真");
        Assert.Equal(isAsked, !Card!.Buttons.Single(button => button.Text == "服丹").IsOutOfReach);
        Tap("服丹");
        Assert.Equal(isAsked, ConfirmWin.GI() != null);
    }

    /// <summary>
    /// The thunder takes three pills, coats before umbrellas: one coat and two umbrellas are used
    /// up, and of four umbrellas one remains.
    /// </summary>
    [Theory]
    [InlineData(3, 0, 0, 1)]
    [InlineData(1, 2, 0, 0)]
    [InlineData(0, 4, 0, 1)]
    public void Better_shelter_serves_as_well_and_goes_last(int coats, int umbrellas, int coatsLeft, int umbrellasLeft)
    {
        MakeStrong();
        Player.m_uJJ_Idx = 9;
        Player.addGoods4Bag(Coat, coats);
        // With three coats one umbrella is added on top of the row's 0, to show that it is left
        // alone when coats suffice.
        Player.addGoods4Bag(Umbrella, umbrellas + (coats == 3 ? 1 : 0));
        Screen.Practise("渡劫");
        Tap("吞");
        Assert.Equal((coatsLeft, umbrellasLeft), ((int)Player.getGoodNum(Coat), (int)Player.getGoodNum(Umbrella)));
        Assert.Equal(12, Player.m_uJJ_Idx);
        Settle();
        ConfirmWin.GI()?.m_oOk.Click();
        Screen.Practise("渡劫");
        Assert.Contains("明年再去接", Card!.m_oLabel.Text); // one thunder a year, and the card says so
    }

    [Theory]
    [InlineData(false, "渡劫·空手·筑基")]
    [InlineData(true, "渡劫·空手·金丹")]
    public void The_thunder_speaks_of_a_golden_core_only_where_there_is_one(bool hasCore, string told)
    {
        Player.m_uJJ_Idx = XiuLianJingJie.BetweenThunders;
        Player.BodyExp = Cap;
        // Cultivation at the cap is what makes the core; a full body alone gets the 筑基 row.
        Player.XiuZhenExp = hasCore ? Cap : 0;
        List<string> rows = [];
        // RowRuns is called with the name of a row as it runs, so the last name collected is the
        // scene that the tap led to.
        VK_Game.GI().RowRuns = rows.Add;
        Screen.Practise("渡劫");
        Tap("空手去接");
        Assert.Equal(told, rows[^1]);
    }

    [Fact]
    public void A_lesser_pill_does_not_stand_in_for_a_better_one()
    {
        Player.addGoods4Bag(Hat, 9);
        // Payment returns null when the bag cannot pay. Nine lesser pills do not add up to one
        // better, and 撑天丹 stands in for 掀帘丹 but not for a coat.
        Assert.Null(VK_RelationGen.Payment(Player, Coat, 1));
        Player.addGoods4Bag("撑天丹", 1);
        Assert.Equal([("撑天丹", 1)], VK_RelationGen.Payment(Player, "掀帘丹", 1)!); // whoever is ill takes what helps
        Assert.Null(VK_RelationGen.Payment(Player, Coat, 1));
    }

    [Theory]
    [InlineData(0, "金丹一重天")]
    [InlineData(XiuLianJingJie.BetweenThunders, "金丹四重天")]
    public void Whoever_has_passed_the_thunder_is_in_the_next_realm_at_once(int behind, string next)
    {
        var realms = XiuLianJingJie.GI();
        Player.m_uJJ_Idx = behind;
        // Both experiences stand at the cap of the old index and are not touched again, so the
        // change of realm below comes from the index alone.
        Player.XiuZhenExp = Player.BodyExp = Cap;
        Assert.NotEqual(next, realms.CultivationRealm(Player).name);
        Player.m_uJJ_Idx += XiuLianJingJie.BetweenThunders;
        Assert.Equal(next, realms.CultivationRealm(Player).name);
        Assert.Equal(3, VK_RelationGen.GI().getPD_JJ_Idx(Player)); // so much he is taught, and books of that realm come his way
        Assert.True(XiuLianManage.MostBeside(Player, Discipline.Cultivation) > Player.XiuZhenExp); // whoever goes with him grows on, too
        // The index was set directly on the player, so the screen is refreshed before its realm
        // text is compared with the card.
        Screen.flushPD();
        Screen.Me();
        Assert.Contains(Screen.Realm.Text, Card!.m_oLabel.Text);
    }
}
