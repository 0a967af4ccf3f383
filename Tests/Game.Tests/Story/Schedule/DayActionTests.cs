/*
 * Plans deeds for parts of a day and checks what they bring, cost and say in the evening. A time
 * is a day and a fraction: 0 is the morning, 0.25 noon, 0.5 the afternoon and 0.75 the evening.
 * completeAllAction works out the plans of one day and returns its quarters, while DayEnd runs the
 * whole day and writes the log. Tests of wording mark lines as told in ManageTime.Kept, then call
 * DayStart and ask DayWords for a quarter. Player, Kept and the tables are shared, so loops reset
 * what an earlier round has changed.
 */
using System.Text.RegularExpressions;

namespace Varnok.Tests;

/// <summary>What is offered when, and what comes of it.</summary>
public sealed class DayActionTests : StoryFixture
{
    /// <summary>
    /// In 23.5 the 2 is the interval in weeks, the 3 the day of the week and .5 the hour. Day 10 is
    /// also a third day, but one week after day 3, so it is off; day 17 is two weeks after and on.
    /// 17 means every week on the seventh day in the morning, which day 14 meets.
    /// </summary>
    [Theory]
    [InlineData(23.5f, 3, 0.5f, true)] // the third day of every second week, in the afternoon
    [InlineData(23.5f, 10, 0.5f, false)]
    [InlineData(23.5f, 17, 0.5f, true)]
    [InlineData(23.5f, 3, 0.25f, false)]
    [InlineData(17f, 14, 0f, true)]
    [InlineData(7f, 7, 0f, false)] // without an interval it never comes
    public void Codes_of_a_week_name_day_interval_and_hour(float code, int day, float hour, bool isOn) =>
        Assert.Equal(isOn, new PlayerAction { condi_parts = [code] }.IsOn(new(day, hour)));

    /// <summary>
    /// Energy is the percentage of health. With a talent of 40, a gain of 100 in 境界 is worth 40 in
    /// full health and 20 at half, and health above 100 adds nothing. Losses, gains in 炼体 and what
    /// comes from 家族 are left whole.
    /// </summary>
    [Theory]
    [InlineData(goodsEnum.晶石, 5, 0, ADFromType.默认, 1)] // who can hardly stand earns the least there is
    [InlineData(goodsEnum.晶石, 5, 0, ADFromType.家族, 5)]
    [InlineData(goodsEnum.晶石, -5, 50, ADFromType.默认, -5)] // dinner for the neighbours costs what it costs
    [InlineData(goodsEnum.境界, 100, 50, ADFromType.默认, 20)]
    [InlineData(goodsEnum.境界, 100, 150, ADFromType.默认, 40)] // wounded in armour, and has taken it off: that makes nobody stronger
    [InlineData(goodsEnum.境界, -1, 50, ADFromType.默认, -1)]
    [InlineData(goodsEnum.炼体, 5, 0, ADFromType.默认, 5)]
    public void Wounds_and_gifts_decide_how_much_is_left_of_a_gain(goodsEnum key, int value, int energy,
        ADFromType from, int left)
    {
        Player.m_uB_ZhiZi = 40;
        Player.m_uPD_NowHP = Calculate.getBRD_ByPData(Player, true).max_hp * energy / 100;
        // Rounding can leave Energy just under the percentage asked for, and one more point of
        // health makes up for it. At 0 nothing is added, since that case needs no health at all.
        Player.m_uPD_NowHP += energy > 0 && Player.Energy < energy ? 1 : 0;
        Assert.Equal(left, ManageCalculate.addRoleValue(new(key, value, from), Player));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(5, -1)]
    public void Nobody_forgets_what_he_never_knew(int known, int forgotten)
    {
        Player.XiuZhenExp = known;
        Player.Plan(new(1, 0.75f), "月下练拳");
        // The change that is reported shrinks along with the loss: with 0 known it says 0 and not
        // -1, so the report and the hero's numbers agree.
        Assert.Equal(forgotten, Player.completeAllAction(1).Single().m_oAD.Single(change => change.key == goodsEnum.境界).value);
        Assert.Equal(known + forgotten, Player.XiuZhenExp);
    }

    [Fact]
    public void Who_cannot_pay_stays_at_home()
    {
        Player.Spar = 5;
        Player.Plan(new(1, 0.75f), "请街坊吃饭");
        var quarter = Player.completeAllAction(1).Single();
        // The dinner takes 5 from a purse of 50 in the test of the favour, yet holding exactly 5
        // isn't enough for it. A refused deed reports only 晶石不足, and neither the purse nor the
        // favours move.
        Assert.Equal((goodsEnum.晶石不足, 5, 0), (quarter.m_oAD.Single().key, Player.Spar, Player.m_uJiaZu));
    }

    [Fact]
    public void Who_cannot_pay_reads_why_on_every_evening()
    {
        for (int day = 1; day <= 3; day++)
        {
            WakeUpOn(day);
            Player.Plan(new(day, 0.25f), "背石头上山");
            ManageTime.GI().DayEnd();
            // The first refusal is told at length and the later ones briefly, but none is passed
            // over. The days must run in one story, because the second wording depends on the
            // first having been told.
            Assert.Contains(day == 1 ? "口袋翻过来了" : "晶石不够，没成", UI_Fun.StripMarkup(Player.m_sDayLog!));
        }
    }

    [Theory]
    [InlineData(10, 0, true)]
    [InlineData(100, 0, false)]
    [InlineData(10, 2, false)] // hurt when he had been paid
    public void The_evening_says_why_wages_were_low(int energy, int quartersBefore, bool isTold)
    {
        Player.Plan(new(1, 0.25f), "给药铺磨药");
        // Two quarters take the day past noon, so the wages are paid before the wound below is
        // dealt, and the wound can't be the reason for them.
        for (int i = 0; i < quartersBefore; i++) ManageTime.GI().Hurry(isWatched: false);
        Player.m_uPD_NowHP = Calculate.getBRD_ByPData(Player, true).max_hp * energy / 100;
        ManageTime.GI().DayEnd();
        Assert.Equal(isTold, Player.m_sDayLog!.Contains("工钱也跟着少"));
    }

    [Fact]
    public void A_favour_comes_back_as_a_basket_at_the_door()
    {
        Player.Spar = 50;
        Player.Plan(new(1, 0.75f), "请街坊吃饭");
        Player.Plan(new(2, 0.75f), "早些睡");
        Player.completeAllAction(1);
        // 50 less 5 for the dinner leaves 45, and 2 favours are owed. The next evening pays 5 for
        // each, which makes 55 and uses the favours up.
        Assert.Equal((45, 2), (Player.Spar, Player.m_uJiaZu));
        Player.completeAllAction(2);
        Assert.Equal((55, 0), (Player.Spar, Player.m_uJiaZu));
    }

    [Theory]
    [InlineData(1, 15)]
    [InlineData(2, 21)]
    public void Neighbours_say_their_thanks_in_other_words_each_time(int favours, int later)
    {
        string Thanks(int day)
        {
            WakeUpOn(day);
            // Set anew for each of the three evenings, since being thanked uses the favours up.
            Player.m_uJiaZu = favours;
            Player.Plan(new(day, 0.75f), "早些睡");
            ManageTime.GI().DayEnd();
            // Takes the last sentence before the bracket in the evening's part of the log, which
            // is the thanks without the gains that follow.
            return Regex.Match(UI_Fun.StripMarkup(Player.m_sDayLog!), "晚上：.*?([^。]+。)（").Groups[1].Value;
        }
        // For a gap of 15 these are the days 2, 17 and 18: the thanks may repeat neither after a
        // longer time nor on the very next evening.
        Assert.Distinct([Thanks(2), Thanks(2 + later), Thanks(3 + later)]);
    }

    [Theory]
    [InlineData("打木桩")]
    [InlineData(null)]
    public void Neighbours_also_pay_whoever_has_planned_nothing_for_the_evening_or_the_day(string? noon)
    {
        Player.m_uJiaZu = 2;
        if (noon != null) Player.Plan(new(1, 0.25f), noon);
        ManageTime.GI().DayEnd();
        // Two favours at 5 spar each, and nothing from the work at noon.
        Assert.Equal((10, 0), (Player.Spar, Player.m_uJiaZu));
        Assert.Contains("晚上：门口多了个篮子", UI_Fun.StripMarkup(Player.m_sDayLog!));
        // The basket must also be filed under the evening in what is kept of the day, not only in
        // the text of the log.
        Assert.Contains("晶石", ManageTime.Kept.Quarters["晚上"].gains);
    }

    [Fact]
    public void What_an_hour_brings_by_itself_is_explained_the_first_time()
    {
        string Log(int day, string work = "打木桩")
        {
            WakeUpOn(day);
            Player.Plan(new(day, 0), work);
            ManageTime.GI().DayEnd();
            return UI_Fun.StripMarkup(Player.m_sDayLog!);
        }
        // The three days are a week apart, so the same hour brings its gift on each. A day without
        // the gift must not use up the explanation: it comes on day 9, when the gift does, and not
        // again on day 16.
        const string explained = "你比鸡早醒一会儿";
        Assert.DoesNotContain(explained, Log(2, "背石头上山")); // he can't pay for it, and the hour brings nothing
        Assert.Contains(explained, Log(9));
        Assert.DoesNotContain(explained, Log(16));
    }

    [Fact]
    public void Neighbours_still_pay_when_the_town_has_told_all_its_days()
    {
        WakeUpOn(1381);
        Player.m_uJiaZu = 2;
        Player.Plan(new(1381, 0.75f), "早些睡");
        TimeManage.GI().DayEnd();
        Assert.Equal((10, 0), (Player.Spar, Player.m_uJiaZu));
    }

    /// <summary>
    /// Days past the last told month go back by whole steps of 1080, which is three years of 360
    /// days, so month and day stay the same: 1381 becomes 301, and 2461 needs two steps to get
    /// there.
    /// </summary>
    [Theory]
    [InlineData(1351, 1351)] // the last month that has words of its own
    [InlineData(1381, 301)]  // November, as in the first year
    [InlineData(1741, 661)]
    [InlineData(2461, 301)]
    [InlineData(1441, 361)]
    public void Whoever_outlives_the_towns_days_reads_of_the_same_season(int day, int told)
    {
        Assert.Equal(told, DayWords.GI().AsTold(new(day, 0.75f)).Day);
        // The visit that pays for favours must still be among the automatic actions of such an
        // evening, or favours would go unpaid in a long game.
        Assert.Contains(ManageAction.GI().getPAListByTB(new(day, 0.75f), isOnlyAuto: true), visit => visit.addKeyEnum.Contains(goodsEnum.家族_奖励));
    }

    [Theory]
    [InlineData(30, true)]
    [InlineData(61, false)] // nobody guards a camp any more
    public void What_came_of_a_deed_is_told_while_it_is_so(int day, bool isTold)
    {
        WakeUpOn(day);
        // The flag is set on both days, so only the date can decide whether the camp is still
        // mentioned.
        ManageCharacterAction.AddFuBenCondi("副本_豁牙走了");
        Player.Plan(new(day, 0.25f), "给药铺磨药");
        var noon = Player.completeAllAction(day).Single();
        DayWords.GI().DayStart([noon.Time.Part]);
        Assert.Equal(isTold, DayWords.GI().Of(noon).Town.Contains("营寨"));
    }

    [Theory]
    [InlineData(29, true)]
    [InlineData(30, false)]
    public void Nobody_is_told_of_moonlight_when_the_moon_is_new(int day, bool isTold)
    {
        WakeUpOn(day);
        Player.Plan(new(day, 0.75f), "早些睡");
        var night = Player.completeAllAction(day).Single();
        // Marks all lines without moonlight as told, by the name of the action and the index of
        // the line. That leaves the moonlit ones as the fresh choice, so on day 30 their absence
        // has to come from the moon and not from luck.
        foreach (var (i, told) in night.done!.Index())
            if (!told.Contains("月光")) ManageTime.Kept.Told.Add($"{night.name}+{i}");
        DayWords.GI().DayStart([]);
        Assert.Equal(isTold, DayWords.GI().Of(night).Own.Contains("月光"));
    }

    [Theory]
    [InlineData(11, "依凝", false)] // she sits on top of the cupboard
    [InlineData(14, "依凝", false)] // up on the hill
    [InlineData(15, "依凝", true)]
    public void Whoever_is_elsewhere_today_is_not_met_at_work(int day, string person, bool isMet)
    {
        WakeUpOn(day);
        Player.Plan(new(day, 0.25f), "给药铺磨药");
        var noon = Player.completeAllAction(day).Single();
        // Only lines that name her stay untold, so she would turn up on each of these days if her
        // whereabouts weren't looked at. The marks have to be set before DayStart.
        foreach (var (i, told) in noon.done!.Index())
            if (!told.Contains(person)) ManageTime.Kept.Told.Add($"{noon.name}+{i}");
        DayWords.GI().DayStart([]);
        Assert.Equal(isMet, DayWords.GI().Of(noon).Own.Contains(person));
    }

    [Theory]
    [InlineData(0.75f, "请街坊吃饭")]
    [InlineData(0, "拜年")]
    public void No_goose_is_met_in_the_town_that_has_run_away_from_it(float hour, string deed)
    {
        WakeUpOn(361);
        ManageCharacterAction.AddFuBenCondi("副本_鹅");
        var action = ManageAction.GI().getPAListByTB(new(361, hour), isOnlyAuto: false).Single(action => action.name == deed);
        // Looks at all the lines that the action could tell on that day, so the result doesn't
        // hang on which one is picked.
        Assert.All(action.done!, told => Assert.DoesNotContain('鹅', told));
    }

    [Theory]
    [InlineData("烧一窑炭")]
    [InlineData("打铁")]
    public void Whoever_has_the_will_tries_once_more(string work)
    {
        // Counts successes in 1000 tries. Purse, will and what was learned are set back before
        // each one, so practice can't raise the odds and no try fails for want of money.
        int Successes(int will)
        {
            int successes = 0;
            for (int day = 1; day <= 1000; day++)
            {
                (Player.Spar, Player.m_uYiLi, Player.m_dicLSD, Player.m_dicDPA) = (1000, will, null, null);
                Player.Plan(new(1, 0.25f), work);
                if (!Player.completeAllAction(1).Single().IsFailure) successes++;
            }
            return successes;
        }
        // The will has to be worth 15 to 35 more successes in a hundred tries. A full second try
        // at even odds, for example, would add 25.
        Assert.InRange(Successes(will: 100) - Successes(will: 0), 150, 350);
    }

    [Theory]
    [InlineData(1, 4)]
    [InlineData(121, 12)] // a month's practice counts three times, as on the mat
    public void The_evening_tells_an_arts_new_level_from_its_experience(int day, int missing)
    {
        WakeUpOn(day);
        Player.learnNewWG(isWG: false, "绕磨步", 0, isAddBag: true);
        // Starts just short of the next level. The same practice that covers 4 on day 1 has to
        // cover 12 on day 121, where it counts three times.
        Player.getWGData("绕磨步")!.exp = XiuLianWuGong.GI().getDByLV(1)!.needExp - missing;
        Player.Plan(new(day, 0.25f), "修炼主内功");
        ManageTime.GI().DayEnd();
        Assert.Equal(2, Player.getWGData("绕磨步")!.lsLV);
        Assert.Matches(@"绕磨步\s\+\d+，绕磨步等级\s\+1", UI_Fun.StripMarkup(Player.m_sDayLog!));
    }

    [Fact]
    public void The_others_fill_their_purses_but_the_chapter_decides_how_strong_they_are()
    {
        (double, double) Strength() =>
            (ManageTime.People().Sum(person => person.XiuZhenExp), ManageTime.People().Sum(person => person.BodyExp));
        var (before, spar) = (Strength(), ManageTime.People().Sum(person => person.Spar));
        // Only the days pass, and the player does nothing, so any change in these sums comes from
        // the daily routine of the others.
        for (int day = 0; day < 20; day++) TimeManage.GI().DayEnd();
        Assert.Equal(before, Strength());
        // Together they must earn at least 100 in 20 days and at most double what they had. The
        // range is empty unless they began with 100 or more.
        Assert.InRange(ManageTime.People().Sum(person => person.Spar), spar + 100, spar * 2);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(30)] // the shelves are fuller than ever: he has sold pills of his own
    public void Buying_everything_and_selling_it_back_makes_nobody_rich(int brewed)
    {
        var market = ManageMarket.GI();
        Player.addGoods4Bag("养气丹", brewed);
        market.sellGoods("养气丹", brewed, Player);
        // Set after his own pills are sold, so that income from brewing doesn't count as profit
        // from trading.
        Player.Spar = 1000;
        int pieces = market.m_dicGMD["养气丹"].num;
        // One more than the shelf holds is refused outright; if it took part of the order, the
        // full purchase on the next line would fail.
        Assert.False(market.buyGoods("养气丹", pieces + 1, Player));
        Assert.True(market.buyGoods("养气丹", pieces, Player));
        for (int i = 0; i < pieces; i++) market.sellGoods("养气丹", 1, Player);
        Assert.Equal((pieces, 0d), (market.m_dicGMD["养气丹"].num, Player.getGoodNum("养气丹")));
        // Selling piece by piece brings the stock back to where it was, and he may lose up to 300
        // on the way but never gain.
        Assert.InRange(Player.Spar, 700, 1000);
    }

    /// <summary>A favour is worth the five spar that it brings home, and practice two.</summary>
    [Fact]
    public void No_action_beats_all_others()
    {
        const int Days = 300;
        // Turns a change into one number for comparing deeds. The dinner, with -5 spar and 2
        // favours, comes to -5 + 10 = 5. Rises in level count nothing, whatever their value.
        static int Worth(ActionData change) =>
            change.fromType == ADFromType.技能升级
                ? 0
                : change.value * change.key switch { goodsEnum.晶石 => 1, goodsEnum.家族 => 5, _ => 2 };
        Dictionary<string, double> worth = [];
        // Only deeds that can be chosen on every day are compared; automatic, generated and
        // special ones are left out.
        foreach (var action in ManageAction.GI().getDicAction().Values
            .Where(action => action is { isAuto: false, isGenPA: false, condi_type: MATimePADataType.EveryDay, uAType: PAActionType.默认 }))
        {
            double sum = 0;
            // Each day starts with 1000 spar, no favours and nothing learned, so every deed is
            // judged by itself: neither want of money nor growing skill tilts the average over 300
            // days.
            for (int day = 1; day <= Days; day++)
            {
                (Player.Spar, Player.m_uJiaZu, Player.m_dicLSD, Player.m_dicDPA) = (1000, 0, null, null);
                Player.Plan(new(day, 0.25f), action.name);
                sum += Player.completeAllAction(day)[0].m_oAD.Sum(Worth);
            }
            worth[action.name] = sum / Days;
        }
        // The best deed may be worth at most three times the poorest, 7.5 against 2.5. A new
        // everyday action enters this check by itself.
        Assert.All(worth, action => Assert.InRange(action.Value, 2.5, 7.5));
    }
}
