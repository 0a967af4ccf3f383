/*
 * Checks the advice that a returning player gets, and the reasons and prices on the answers he can
 * choose. NextThing.Now takes the player's memories and his person and returns the step for today;
 * NextThing.Of names the larger aim, Behind tells which aim a given step serves, and ThunderAhead
 * judges whether he would stand the next thunder. A test sets up the person, often through Struck,
 * tells DoneToday what was done today, and then compares the texts. The later tests open a card
 * with a menu from ManageCharacterAction and read its buttons. DoneToday, Manage and the save are
 * shared state, so they are set before the advice is asked for.
 */
using System.Globalization;

namespace Varnok.Tests;

/// <summary>Somebody who comes back after a day reads one thing that he can do now.</summary>
public sealed class NextThingTests : IDisposable
{
    /// <summary>
    /// The test framework makes a new object for each row of a theory, so every row gets its own
    /// session and starts without the deeds, stones and menus of the row before.
    /// </summary>
    readonly Session session = Session.Open(world: World.Above);

    public NextThingTests() => session.StartGame();

    public void Dispose() => session.Dispose();

    /// <summary>
    /// The columns are memories, experience, stones, points, what was done today and the expected
    /// step. Neighbouring rows mostly differ in one thing, and that shows what decides: after 结一 he
    /// is sent to reach for stones, and once 伸过手 is in the list the same person is sent to tie his
    /// second knot. When adding a row, change one column at a time and put it beside the row it
    /// differs from.
    /// </summary>
    [Theory]
    [InlineData("", 900, 0, 24, "", "去月亮湾赢一只螃蟹")]
    [InlineData("", 900, 80, 24, "", "去月亮湾赢一只螃蟹")] // the first thunder is far: his stones stay with him
    [InlineData("", 900, 2566, 24, "", "学一门听蛙篇")] // nobody with such a purse fights a crab for eight stones
    [InlineData("", 2700, 133, 24, "", "学一门听蛙篇")] // he has grown up in the other realm
    [InlineData("走过一趟", 900, 0, 24, "", "找迎新使者打第一个结")]
    [InlineData("走过一趟 结一", 900, 0, 24, "", "去漏灵缝伸手")]
    [InlineData("走过一趟 结一", 900, 0, 24, "伸过手", "找迎新使者打第二个结")]
    [InlineData("走过一趟 结一 结二", 2700, 10, 24, "探寻灵石", "找迎新使者打第三个结")]
    [InlineData("走过一趟 结一 结二", 2700, 50, 24, "探寻灵石", "找迎新使者打第三个结")] // he would walk past him to the shop
    [InlineData("走过一趟 结一 结二 结三", 2700, 50, 24, "探寻灵石", "学一门听蛙篇")]
    [InlineData("走过一趟 结一 结二 结三", 12000, 50, 24, "探寻灵石", "学一门添柴诀")] // it strikes harder than he can
    [InlineData("走过一趟 结一 结二", 900, 0, 24, "探寻灵石", "领今天那份礼")]
    [InlineData("走过一趟 结一 结二", 900, 0, 24, "探寻灵石 签到", "走一趟月亮湾")]
    [InlineData("走过一趟 结一 结二", 900, 0, 24, "探寻灵石 签到 空签", "去后巷抽签")]
    [InlineData("走过一趟 结一 结二", 900, 0, 24, "探寻灵石 签到 熟签", "去后巷收签")]
    [InlineData("走过一趟 结一 结二", 900, 0, 24, "探寻灵石 签到 药圃 熟草", "去药圃收药草")]
    [InlineData("走过一趟 结一 结二", 2017, 0, 12, "探寻灵石 签到 扫荡 走到底#20 进入副本#17 进入副本#11 进入副本#18 进入副本#20", "走一趟河湾渡")] // a sweep teaches nothing
    [InlineData("走过一趟 结一 结二", 900, 0, 0, "探寻灵石 签到", "回卧室扫一回山门")]
    [InlineData("走过一趟 结一 结二", 900, 0, 15, "探寻灵石 签到 杂活 进入副本#17", "走一趟河湾渡")]
    [InlineData("走过一趟 结一 结二", 900, 0, 24, "探寻灵石 签到 杂活 进入副本#17", "推开一院子箱子")]
    [InlineData("走过一趟 结一 结二", 900, 40, 24, "探寻灵石 签到 杂活 进入副本#17", "走一趟河湾渡")] // five stones more, and the yard is worth twice as much
    [InlineData("走过一趟 结一 结二", 500, 0, 24, "探寻灵石 签到 杂活 进入副本#17", "推开一院子箱子")]
    [InlineData("走过一趟 结一 结二", 500, 0, 3, "探寻灵石 签到 杂活 进入副本#17", "去门板桌切磋几招")]
    [InlineData("走过一趟 结一 结二", 500, 0, 3, "探寻灵石 签到 杂活 进入副本#17 切磋", "去剑痕墙站一会儿")]
    [InlineData("走过一趟 结一 结二", 500, 0, 3, "探寻灵石 签到 杂活 进入副本#17 切磋 参悟剑法", "歇一歇，或回卧室做点杂活")]
    [InlineData("走过一趟 结一 结二 结三", 12000, 0, 24, "探寻灵石 签到 进入副本#17", "走一趟名字当铺")] // chests would teach him nothing before the thunder
    [InlineData("走过一趟 结一 结二 结三", 12000, 0, 24,
        "探寻灵石 切磋 签到 进入副本#17 进入副本#31 进入副本#11 进入副本#18 进入副本#12 进入副本#13 进入副本#20 进入副本#21 进入副本#23 进入副本#30",
        "回卧室，把从前的日子再过一遍")]
    [InlineData("走过一趟 结一 结二", 900, 0, 24, "探寻灵石 签到 走到底#20 走到底#21", "扫荡老戏台")]
    [InlineData("走过一趟 结一 结二", 900, 0, 24, "探寻灵石 签到 走到底#40", "扫荡垫床脚的书")]
    [InlineData("走过一趟 结一 结二 结三", 2700, 10, 24, "探寻灵石 签到 进入副本#17", "走一趟空城晚饭")] // the bridge at the river pays nothing
    [InlineData("走过一趟 结一 结二 结三", 2700, 10, 24,
        "探寻灵石 签到 扫荡 走到底#21 进入副本#17 进入副本#31 进入副本#11 进入副本#18 进入副本#12 进入副本#20 进入副本#21 进入副本#23", "扫荡老戏台")]
    [InlineData("走过一趟 结一 结二 结三", 900, 0, 12, "探寻灵石 签到 扫荡 走到底#20 进入副本#17", "走一趟河湾渡")] // where he has never been
    [InlineData("走过一趟 结一 结二 结三", 200_000, 0, 24, "探寻灵石 签到", "去魔界走一趟补星铺")] // it pays three times as much as what he could walk blindfolded
    [InlineData("", 900, 0, 0, "探寻灵石 签到 杂活", "歇一歇，或回卧室做点杂活")]
    public void There_is_always_one_thing_and_it_is_possible_today(string memories, int experience, int stones, int points, string done, string expected)
    {
        // One number serves for cultivation and body alike, so these rows say nothing about
        // somebody whose body lags behind; the tests with Struck do that.
        var person = new M_PData { Name = "韩雪", m_bIsPlayer = true, m_uAge = 18, m_uXiuZhenExp = experience, m_uBodyExp = experience, m_uXingDongLi = points, m_sLastXiuLian = "心法" };
        if (stones > 0) person.addGoods4Bag("灵石", stones);
        // The list is split at spaces, so a space inside a key is written as #: "进入副本#17" becomes
        // "进入副本 17". Each deed is counted ten times, more than the three searches with which other
        // tests fill a day.
        DoneToday.GI().Hear(done.Split(' ', StringSplitOptions.RemoveEmptyEntries).ToDictionary(what => what.Replace('#', ' '), _ => 10));
        // Splitting an empty string yields one empty word, so a person without memories is passed
        // the single entry "副本_", which names nothing that he has lived through.
        var next = NextThing.Now([.. memories.Split(' ').Select(memory => "副本_" + memory)], person)!;
        Assert.Equal(expected, next.做);
        // A brace in the text would be a placeholder that nobody has filled in.
        Assert.DoesNotContain("{", next.Text + next.路);
    }

    [Fact]
    public void Whoever_is_tired_and_has_something_for_the_pot_cooks_and_eats()
    {
        var person = new M_PData { Name = "韩雪", m_bIsPlayer = true, m_uXiuZhenExp = 900, m_sLastXiuLian = "心法" };
        DoneToday.GI().Hear(new() { [DoneToday.Search] = 3, [DoneToday.SignIn] = 1 });
        // Asked anew each time, since the bag changes in between: the ingredient leads to cooking,
        // the cooked bun to eating.
        string Next() => NextThing.Now(["副本_走过一趟", "副本_结一", "副本_结二"], person)!.做;
        Assert.Equal("回卧室扫一回山门", Next());
        person.addGoods4Bag("一阶食材", 1);
        Assert.Equal("去炉坊做半个馒头", Next());
        person.addGoods4Bag("半个馒头", 1);
        Assert.Equal("把半个馒头吃了", Next());
        // The bun is still in the bag, so only the full count of meals can turn the advice back to
        // sweeping.
        DoneToday.GI().Hear(new() { [DoneToday.Search] = 3, [DoneToday.SignIn] = 1, [DoneToday.Meals] = DoneToday.MostMeals });
        Assert.Equal("回卧室扫一回山门", Next());
    }

    [Theory]
    [InlineData("", "", "拜进一家宗门")]
    [InlineData("", "半个馒头", "把半个馒头吃了")] // whoever wants no sect still hears of his supper
    [InlineData("宗门弟子", "", "去灭灯楼添件家伙")]
    [InlineData("宗门弟子", "更夫刀", "把更夫刀佩上")] // he has just won it
    public void Whoever_is_tired_hears_of_what_he_lacks_and_not_of_what_lies_in_his_bag(string done, string bag, string expected)
    {
        var person = New.Player();
        (person.m_uXiuZhenExp, person.m_uJJ_Idx, person.m_uXingDongLi, person.m_sLastXiuLian) = (12_500, 3, 0, "心法");
        // With both books learned, no art for cultivation is left to come before the sect and the
        // weapon.
        foreach (string art in (string[])["听蛙篇", "揉面养劲"]) person.TakeUp(ManageWuGong.GI().getBRByName(art)!);
        person.addGoods4Bag("灵石", 200);
        if (bag.Length > 0) person.addGoods4Bag(bag, 1);
        // Without Trim an empty column would leave a space at the end, and the split would make a
        // deed with an empty name of it.
        DoneToday.GI().Hear($"{DoneToday.Search} {DoneToday.SignIn} {done}".Trim().Split(' ').ToDictionary(what => what, _ => 3));
        // All seven knots are tied, or the next one could be named instead.
        Assert.Equal(expected, NextThing.Now([.. "一二三四五六七".Select(knot => $"副本_结{knot}")], person)!.做);
    }

    /// <summary>
    /// Both rows end at the same 14 000: the advice names how hard he can become and not how much
    /// is missing, even when that is only five.
    /// </summary>
    [Theory]
    [InlineData(9000)]
    [InlineData(13_995)]
    public void Whom_nothing_saves_from_the_thunder_is_told_to_harden_himself_as_far_as_he_can(int body)
    {
        var person = New.Player();
        ManageSave.GI().getSaveData().sd_type = (int)SaveDataE.YueKa_Son; // where no shop has a book for him
        (person.m_uJJ_Idx, person.m_uXiuZhenExp, person.m_uBodyExp) = (1, 14_000, body);
        Assert.Equal(14_000, ThunderAhead.Of(person)!.Body);
    }

    [Fact]
    public void A_book_that_was_bought_wants_to_be_read()
    {
        var person = new M_PData { Name = "韩雪", m_bIsPlayer = true, m_uXiuZhenExp = 900, m_uXingDongLi = 24, m_sLastXiuLian = "内功" };
        person.addGoods4Bag("听蛙篇", 1);
        // A book in the bag comes before the search for stones, which the same memories would
        // otherwise bring up.
        Assert.Equal("把听蛙篇学了", NextThing.Now(["副本_走过一趟", "副本_结一"], person)!.做);
        person.m_uXiuZhenExp = 2700;
        Assert.Equal("把听蛙篇学了", NextThing.Of(person)!.做); // and asks for no stones
        // Once it is learned, the next book in the bag must take its place; the first may not be
        // named again.
        person.TakeUp(ManageWuGong.GI().getBRByName("听蛙篇")!);
        person.addGoods4Bag("揉面养劲", 1);
        Assert.Equal("把揉面养劲学了", NextThing.Now(["副本_走过一趟", "副本_结一"], person)!.做);
    }

    /// <summary>
    /// The purse holds 50 unless a row says otherwise, enough for any single thing named here. The
    /// last two rows stand on either side of a price: 添柴诀 costs 40, so with 39 he is sent to earn
    /// and with 40 to learn.
    /// </summary>
    [Theory]
    [InlineData(900, "", "学一门听蛙篇")]
    [InlineData(900, "听蛙篇", "学一门揉面养劲")]
    [InlineData(2700, "听蛙篇", "买一颗斗笠丹")]
    [InlineData(900, "听蛙篇 揉面养劲", "去漏灵缝伸手", 39)]
    [InlineData(900, "听蛙篇 揉面养劲", "学一门添柴诀", 40)] // his hat can wait longer than his fights
    public void Stones_are_for_one_thing_after_the_other(int experience, string learned, string expected, int stones = 50)
    {
        var person = New.Player();
        // This kind of save has a shop with books for him; with YueKa_Son he would be sent
        // elsewhere.
        ManageSave.GI().getSaveData().sd_type = (int)SaveDataE.YueKa_FS;
        (person.m_uXiuZhenExp, person.m_uBodyExp, person.m_uXingDongLi, person.m_sLastXiuLian) = (experience, 300, 24, "心法");
        person.initWG(isAddBag: true); // what everybody begins with
        foreach (string art in learned.Split(' ', StringSplitOptions.RemoveEmptyEntries)) person.TakeUp(ManageWuGong.GI().getBRByName(art)!);
        person.addGoods4Bag("灵石", stones);
        Assert.Equal(expected, NextThing.Now(["副本_走过一趟", "副本_结一"], person)!.做);
    }

    /// <summary>
    /// He has no points left, so only what stones can buy is open to him. In the first row 99
    /// stones become 49 pills. The other rows each take away one reason: no hat in the bag, pills
    /// already there, a better pill, a night that fills him anyway, or a book that is worth more.
    /// </summary>
    [Theory]
    [InlineData(99, "斗笠丹", "买49颗养气丹，夜里吃")]
    [InlineData(60, "", "歇一歇，或回卧室做点杂活", 2000)] // his hat comes first
    [InlineData(99, "斗笠丹 养气丹", "歇一歇，或回卧室做点杂活")]
    [InlineData(99, "斗笠丹 吹灯丹", "歇一歇，或回卧室做点杂活")] // a better one
    [InlineData(99, "斗笠丹", "歇一歇，或回卧室做点杂活", 11_900)] // the night fills him without them
    [InlineData(40, "斗笠丹", "歇一歇，或回卧室做点杂活", 9000, false)] // he saves for a book that doubles what he learns
    public void Whoever_is_tired_and_has_stones_to_spare_hears_of_pills_for_the_night(int stones, string bag, string expected, int experience = 9000, bool knowsFrogs = true)
    {
        var person = Struck("添柴诀 挑担功", body: 9000, stones: stones);
        (person.m_uXiuZhenExp, person.m_uXingDongLi) = (experience, 0);
        foreach (string goods in bag.Split(' ', StringSplitOptions.RemoveEmptyEntries)) person.addGoods4Bag(goods, 1);
        // Struck has taught him this art already, so for the row without it the art has to be
        // taken away again.
        if (!knowsFrogs) person.GetWuGong4Bag("心法")!.RemoveAll(art => art.lsName == "听蛙篇");
        // Search, gift, sect and chore are all marked as done, or one of them would be named
        // before the pills.
        DoneToday.GI().Hear(new() { [DoneToday.Search] = 3, [DoneToday.SignIn] = 1, [DoneToday.InSect] = 1, [DoneToday.Chore] = 1 });
        var step = NextThing.Now([.. "一二三四五六七".Select(knot => $"副本_结{knot}")], person)!;
        Assert.Equal(expected, step.做);
        // 245 is five for each of the 49 pills. Only the row that buys can be asked for it.
        if (expected.StartsWith('买')) Assert.Contains("多长245。", step.路);
    }

    [Fact]
    public void An_art_for_his_fights_brings_nobody_nearer_to_his_foundation()
    {
        var person = Struck("添柴诀", body: 900, stones: 200);
        person.m_uXiuZhenExp = 900;
        NextThing Next() => NextThing.Now(["副本_走过一趟", "副本_结一"], person)!;
        // Neither buying the art nor reading it may claim to bring him nearer to an aim. Both
        // steps are checked, since the book in the bag takes a different way through the advice
        // than the one in the shop.
        Assert.Equal(("学一门挑担功", null), (Next().做, NextThing.Behind(Next(), person)));
        person.addGoods4Bag("挑担功", 1);
        Assert.Equal(("把挑担功学了", null), (Next().做, NextThing.Behind(Next(), person)));
    }

    /// <summary>
    /// Both have an empty purse and no journey left that they haven't walked today. At 2820 the
    /// thunder is far off and sparring will do; at 12 000 the hat is missing right now, so a sweep
    /// for stones is worth its price.
    /// </summary>
    [Theory]
    [InlineData(2820, "心法", "去门板桌切磋几招")] // the thunder is far, and tomorrow brings stones for nothing
    [InlineData(12_000, "内功", "扫荡老戏台")] // they are all that he lacks
    public void Whoever_has_walked_every_journey_sweeps_for_his_hat_only_when_he_has_learned_enough(int experience, string homework, string expected)
    {
        var person = Struck("添柴诀 挑担功", body: 5000);
        (person.m_uXiuZhenExp, person.m_sLastXiuLian) = (experience, homework);
        // The journeys are taken from the table, so one that is added later counts as walked here,
        // too, and can't become the answer.
        var done = FuBenD_Ma.GI().getD().Keys.ToDictionary(journey => DoneToday.Journey + journey, _ => 1);
        (done[DoneToday.Search], done[DoneToday.SignIn], done[DoneToday.Swept], done[DoneToday.Lived(21)]) = (3, 1, 3, 1);
        // Three sweeps use up those that cost nothing, and Lived(21) leaves him a journey that he
        // can sweep, so another sweep takes one of his 24 points.
        DoneToday.GI().Hear(done);
        Assert.Equal(expected, NextThing.Now(["副本_走过一趟", .. "一二三".Select(knot => $"副本_结{knot}")], person)!.做);
    }

    [Fact]
    public void Whoever_can_buy_his_hat_today_still_reads_what_it_is_for()
    {
        var person = New.Player();
        (person.m_uXiuZhenExp, person.m_uXingDongLi, person.m_sLastXiuLian) = (2700, 24, "心法");
        person.TakeUp(ManageWuGong.GI().getBRByName("听蛙篇")!);
        person.addGoods4Bag("灵石", 50);
        // The step for today is to buy the pill, for 40 of his 50 stones. The aim behind it must
        // be the thunder and not the same purchase over again.
        Assert.Equal("挨下一道雷", NextThing.Behind(NextThing.Now(["副本_走过一趟", "副本_结一"], person)!, person)?.做);
    }

    /// <summary>
    /// The columns are experience, thunders stood, end of the realm and the words expected. At 10
    /// 000 another level comes at 10 967; at 11 000 nothing lies before the thunder at 12 000, so
    /// that is named. An end of 12 000 turns the same number into the place from which he rises,
    /// and once he has reached the end he can go at any time.
    /// </summary>
    [Theory]
    [InlineData(10_000, 0, 0, "修真过 10967 再上一重天")]
    [InlineData(11_000, 0, 0, "修真满 12000 就有雷来")]
    [InlineData(12_000, 3, 0, "修真过 14000 再上一重天")] // the thunder has just let him through
    [InlineData(200_000, 39, 0, "修真满 202500 就到顶了")]
    [InlineData(11_000, 0, 12_000, "修真满 12000 就能飞升")]
    [InlineData(2_700, 0, 2_700, "随时能去渡劫崖飞升")]
    public void The_page_of_his_numbers_says_where_the_next_step_is_and_what_waits_there(int experience, int thunders, int end, string told)
    {
        (New.Player().m_uXiuZhenExp, ManagePerson.GI().m_oPlayerPD.m_uJJ_Idx) = (experience, thunders);
        (Manage.GI().m_uNowChapter, Manage.GI().EndOfRealm) = (Manage.OnlineChapter, end);
        var page = new StateMenu();
        page.FlushUI();
        Assert.Contains(told, page.Realm.Text);
        // Checked in both directions: whoever stands before a thunder or at the top may not read
        // of one more level.
        Assert.Equal(told.Contains("再上一重天"), page.Realm.Text.Contains("再上一重天"));
    }

    /// <summary>
    /// In the first row the journey earns stones, so the pill stands behind it. In the second he
    /// has walked them all and his body is as far as his cultivation, so sparring serves nothing.
    /// In the third it is the same sparring, but his body is at 4000 and 添柴诀 is missing, and now it
    /// has an aim.
    /// </summary>
    [Theory]
    [InlineData("添柴诀", 12_000, false, "走一趟名字当铺", "买一颗斗笠丹 · 灵石 0/40")]
    [InlineData("添柴诀", 12_000, true, "去门板桌切磋几招", "")] // which pays nothing
    [InlineData("", 4000, true, "去门板桌切磋几招", "接住下一道雷 · 差一门添柴诀")]
    public void A_step_names_only_what_it_brings_him_nearer_to(string learned, int body, bool hasTravelled, string now, string aim)
    {
        var person = Struck(learned, body);
        person.m_sLastXiuLian = "内功";
        var done = new Dictionary<string, int> { [DoneToday.Search] = DoneToday.MostSearches, [DoneToday.SignIn] = 1 };
        // With every journey walked today, the advice has to fall back on something nearer home.
        if (hasTravelled) foreach (string journey in FuBenD_Ma.GI().getD().Keys) done[DoneToday.Journey + journey] = 1;
        DoneToday.GI().Hear(done);
        var step = NextThing.Now([.. "一二三四五六七".Select(knot => $"副本_结{knot}")], person)!;
        Assert.Equal((now, aim), (step.做, NextThing.Behind(step, person)?.Text ?? ""));
    }

    /// <summary>
    /// In all four rows he is sent to reach for stones, and only the aim behind it changes with
    /// what he has learned. With 12 stones he can pay neither for 听蛙篇 at 45 nor for the pill at 40.
    /// </summary>
    [Theory]
    [InlineData(900, 900, "", "学一门听蛙篇 · 灵石 12/45，修真翻倍")]
    [InlineData(900, 900, "听蛙篇", "")] // until his foundation he needs nothing else
    [InlineData(12_000, 12_000, "听蛙篇 添柴诀 挑担功", "买一颗斗笠丹 · 灵石 12/40")]
    [InlineData(9000, 2600, "听蛙篇 添柴诀", "挨下一道雷 · 修真 9000/12000，差一门挑担功")]
    public void Whoever_reaches_for_stones_reads_what_they_are_for(int experience, int body, string learned, string aim)
    {
        var person = Struck(body: body, stones: 12);
        person.m_uXiuZhenExp = experience;
        // Struck teaches 听蛙篇 to everybody, so the row of somebody who knows nothing must take it
        // out again.
        if (learned.Length == 0) person.GetWuGong4Bag("心法")!.RemoveAll(art => art.lsName == "听蛙篇");
        // The first word is skipped because it is 听蛙篇, which Struck has taught him already. An
        // empty column splits into one empty word, and that is skipped as well.
        foreach (string art in learned.Split(' ').Skip(1)) person.TakeUp(ManageWuGong.GI().getBRByName(art)!);
        var step = NextThing.Now(["副本_走过一趟", "副本_结一"], person)!;
        Assert.Equal(("去漏灵缝伸手", aim), (step.做, NextThing.Behind(step, person)?.Text ?? ""));
    }

    [Fact]
    public void An_art_that_serves_in_every_fight_is_bought_before_the_pill_for_a_thunder_that_is_far()
    {
        // 59 stones pay for either the art or the pill at 40 but not for both, so the answer shows
        // which one comes first.
        var person = Struck("听蛙篇 揉面养劲", body: 900, stones: 59);
        (person.m_uXiuZhenExp, person.m_sLastXiuLian) = (3801, "心法");
        string[] memories = ["副本_走过一趟", .. "一二三四五".Select(knot => $"副本_结{knot}")];
        var step = NextThing.Now(memories, person)!;
        Assert.Equal(("学一门添柴诀", "挨下一道雷"), (step.做, NextThing.Behind(step, person)?.做));
        // They are taken up directly and not bought, so that the purse still reaches for the pill
        // when he asks again.
        foreach (string art in (string[])["添柴诀", "挑担功"]) person.TakeUp(ManageWuGong.GI().getBRByName(art)!);
        Assert.Equal("买一颗斗笠丹", NextThing.Now(memories, person)!.做);
    }

    [Theory]
    [InlineData("", "学一门添柴诀", true)]
    [InlineData("添柴诀", "学一门挑担功", false)]
    public void Nobody_strikes_back_at_the_thunder_with_an_art_that_only_lets_him_stand(string learned, string expected, bool strikes)
    {
        var person = Struck(learned, body: 900, stones: 100);
        (person.m_uXiuZhenExp, person.m_sLastXiuLian) = (3801, "心法");
        var step = NextThing.Now(["副本_走过一趟", .. "一二三四五".Select(knot => $"副本_结{knot}")], person)!;
        // 还手 promises a blow in return. It may stand beside 添柴诀 but not beside 挑担功, although both
        // are bought for the same thunder.
        Assert.Equal((expected, strikes), (step.做, step.路.Contains("还手")));
    }

    [Fact]
    public void Whoever_has_bought_the_pill_early_hears_of_the_art_that_he_lacks_once_he_can_pay_for_it()
    {
        var person = Struck(body: 900, stones: 39);
        (person.m_uXiuZhenExp, person.m_sLastXiuLian) = (3801, "心法");
        // The pill is there already, so the advice can't hide the missing art behind buying one.
        person.addGoods4Bag("斗笠丹", 1);
        string[] memories = ["副本_走过一趟", .. "一二三".Select(knot => $"副本_结{knot}")];
        Assert.Equal("找迎新使者打第四个结", NextThing.Now(memories, person)!.做);
        // One stone more makes 40, the price of 添柴诀; until then the knot is named and not a book
        // he can't pay for.
        person.addGoods4Bag("灵石", 1);
        Assert.Equal("学一门添柴诀", NextThing.Now(memories, person)!.做); // it lies beside the pill
    }

    /// <summary>
    /// The purse alone turns the advice: up to 499 he still reaches for stones, and from 500 on he
    /// is sent for today's gift.
    /// </summary>
    [Theory]
    [InlineData(499, "去漏灵缝伸手")]
    [InlineData(500, "领今天那份礼")] // five more are nothing to him
    public void Nobody_with_a_full_purse_reaches_for_single_stones(int stones, string expected)
    {
        var person = Struck("添柴诀 挑担功 认路篇", body: 60_000, stones);
        (person.m_uJJ_Idx, person.m_uXiuZhenExp) = (18, 53_001);
        Assert.Equal(expected, NextThing.Now([.. "一二三四五六七".Select(knot => $"副本_结{knot}")], person)!.做);
    }

    /// <summary>
    /// 450 is what the pills and the art cost together. With one stone less the art could only be
    /// paid for out of the stones for the pills, so he is sent to earn.
    /// </summary>
    [Theory]
    [InlineData(450, "学一门认路篇")]
    [InlineData(449, "去漏灵缝伸手")] // the pills come first
    public void Whoever_can_pay_for_the_pills_and_the_art_that_he_lacks_learns_it_before_he_stands_in_the_thunder(int stones, string expected)
    {
        var person = Struck("添柴诀 挑担功", body: 42_400, stones);
        (person.m_uJJ_Idx, person.m_uXiuZhenExp) = (18, 53_001);
        // The aim doesn't depend on the purse: it names the missing art in both rows, and only the
        // step for today differs.
        Assert.Equal("挨下一道雷 · 修真 53001/64500，差一门认路篇", NextThing.Of(person)!.Text);
        Assert.Equal(expected, NextThing.Now([.. "一二三四五六七".Select(knot => $"副本_结{knot}")], person)!.做);
    }

    [Fact]
    public void A_long_aim_keeps_its_beginning_on_one_line()
    {
        var aim = new NextThing { 做 = "挨下一道雷", 要 = "修真 11400/12000，差添柴诀、挑担功，叫上孟添茶一起挨" };
        // The whole clause about the friend is dropped at its comma, so the short form never ends
        // in the middle of a word, and the two missing arts stay together.
        Assert.Equal("挨下一道雷 · 修真 11400/12000，差添柴诀、挑担功", aim.Short);
    }

    /// <summary>Somebody who has only cultivated, and has paid for pill after pill.</summary>
    static M_PData Struck(string learned = "", int body = 1493, int stones = 0)
    {
        // This becomes the session's player as well, which matters for code that looks him up
        // itself, such as BeforeThunder. Cultivation starts at 12 000, where the first thunder
        // waits; tests that need another height overwrite it afterwards.
        var person = New.Player();
        ManageSave.GI().getSaveData().sd_type = (int)SaveDataE.YueKa_FS;
        (person.m_uXiuZhenExp, person.m_uBodyExp, person.m_uXingDongLi, person.m_sLastXiuLian) = (12_000, body, 24, "心法");
        // What everybody knows comes first and the arts of the test after it. Empty words are
        // dropped because an empty argument leaves a space at the end, and no art could be found
        // under an empty name.
        foreach (string art in $"基础内功 基础心法 劈柴直拳 揭盖放汽 听蛙篇 揉面养劲 {learned}".Split(' ', StringSplitOptions.RemoveEmptyEntries))
            person.TakeUp(ManageWuGong.GI().getBRByName(art)!);
        if (stones > 0) person.addGoods4Bag("灵石", stones);
        return person;
    }

    /// <summary>
    /// He lacks two arts: 添柴诀 for 40 and 挑担功 for 95, together 135. With 48 stones he buys the
    /// first, with 33 neither, so he changes his homework to harden his body. When only 挑担功 is
    /// missing, 48 are too few again. At a body of 9000 he needs no more art, and the same 48 pay
    /// for the pill.
    /// </summary>
    [Theory]
    [InlineData("", 1493, 48, "学一门添柴诀", "接住下一道雷 · 差添柴诀、挑担功，共135灵石")] // and not another pill
    [InlineData("", 1493, 33, "找管家换门功课，往后炼体", "接住下一道雷 · 差添柴诀、挑担功，共135灵石")]
    [InlineData("", 1080, 33, "找管家换门功课，往后炼体", "接住下一道雷 · 差添柴诀、挑担功，叫上孟添茶一起挨：门板桌上先问一句，再请他同路")]
    [InlineData("添柴诀", 1493, 48, "找管家换门功课，往后炼体", "接住下一道雷 · 差一门挑担功")]
    [InlineData("添柴诀", 9000, 48, "买一颗斗笠丹", "买一颗斗笠丹 · 灵石 48/40")]
    public void Whoever_could_not_stand_the_thunder_is_sent_for_what_he_lacks(string learned, int body, int stones, string now, string aim)
    {
        var person = Struck(learned, body, stones);
        // The step for today and the aim are asked for separately, since a step such as changing
        // homework may not sound like the aim at all.
        Assert.Equal((now, aim), (NextThing.Now(["副本_走过一趟", "副本_结一"], person)!.做, NextThing.Of(person)!.Text));
    }

    [Fact]
    public void Whoever_was_sent_for_a_book_long_before_the_thunder_is_told_to_read_it()
    {
        var person = Struck();
        // At 9000 the thunder is still 3000 away; the missing art must be named this early, or he
        // would be sent for a book and then forget it in his bag.
        person.m_uXiuZhenExp = 9000;
        person.addGoods4Bag("斗笠丹", 1);
        Assert.Contains("添柴诀", NextThing.Of(person)!.Text);
        person.addGoods4Bag("添柴诀", 1);
        Assert.Equal("把添柴诀学了", NextThing.Now(["副本_走过一趟", "副本_结一"], person)!.做);
    }

    /// <summary>
    /// The two rows mirror each other: whichever of cultivation and body stands at 12 000 has
    /// nothing more to learn, and if his homework still goes there, he is told to turn to the
    /// other.
    /// </summary>
    [Theory]
    [InlineData("内功", 9000, 12_000, "找管家换门功课，往后修真")]
    [InlineData("心法", 12_000, 9000, "找管家换门功课，往后炼体")]
    public void Nobody_sits_for_days_over_what_he_has_learned_to_the_end(string homework, int cultivation, int body, string now)
    {
        var person = Struck("添柴诀", body);
        (person.m_uXiuZhenExp, person.m_sLastXiuLian) = (cultivation, homework);
        Assert.Equal(now, NextThing.Now(["副本_走过一趟", "副本_结一"], person)!.做);
    }

    /// <summary>
    /// Only his body differs between the rows. At 1080 he would need the art and a friend, at 2600
    /// the art alone is enough, and at 9000 nothing but the pill, which he has.
    /// </summary>
    [Theory]
    [InlineData(9000, 1080, "挨下一道雷 · 修真 9000/12000，差挑担功，叫上孟添茶一起挨：门板桌上先问一句，再请他同路")]
    [InlineData(9000, 2600, "挨下一道雷 · 修真 9000/12000，差一门挑担功")]
    [InlineData(9000, 9000, "挨下一道雷 · 修真 9000/12000，斗笠丹 1/1")]
    public void Whoever_still_learns_knows_what_he_will_lack_in_the_end(int experience, int body, string aim)
    {
        var person = Struck("添柴诀", body);
        person.XiuZhenExp = experience;
        person.addGoods4Bag("斗笠丹", 1);
        Assert.Equal(aim, NextThing.Of(person)!.Text);
    }

    [Fact]
    public void Whoever_brews_too_well_to_make_a_plain_pill_is_not_sent_to_buy_one()
    {
        var person = Struck("添柴诀", body: 9000, stones: 200);
        person.addGoods4Bag("斗笠丹+2", 1, 3);
        // A better pill such as 斗笠丹+2 counts as the plain one that the thunder asks for, so the
        // aim reads 1/1.
        Assert.Equal("挨下一道雷 · 斗笠丹 1/1", NextThing.Of(person)!.Text);
        // What he is told instead doesn't matter here, only that he isn't sent to buy what he has.
        Assert.NotEqual("买一颗斗笠丹", NextThing.Now(["副本_走过一趟", "副本_结一"], person)!.做);
    }

    /// <summary>
    /// The columns are bag, stones, what grows in the beds and the step. Herbs in the bag or in a
    /// bed are left out of what he is told to sow, and when he holds both he is sent to brew. Three
    /// plants fill the beds, so nothing more can be sown, although neither of the two that he needs
    /// is complete.
    /// </summary>
    [Theory]
    [InlineData("", 200, "", "去药圃种数云草、崖上灯")]
    [InlineData("崖上灯", 200, "", "去药圃种数云草")]
    [InlineData("数云草 崖上灯", 0, "数云草", "去炉坊炼屋檐丹")]
    [InlineData("", 200, "数云草", "去药圃种崖上灯")] // half of it is done
    [InlineData("", 200, "数云草 崖上灯", "去漏灵缝伸手")] // they aren't ripe yet
    [InlineData("", 200, "数云草 牛皱眉 灶边蒿", "去漏灵缝伸手")] // there is no room
    [InlineData("", 20, "", "去漏灵缝伸手")] // seeds cost stones, too
    [InlineData("屋檐丹", 200, "", "上渡劫台，把雷挨了")]
    public void Whoever_needs_pills_that_no_shop_sells_for_stones_is_sent_to_brew_them(string bag, int stones, string beds, string expected)
    {
        var person = Struck("添柴诀 挑担功 点峰咒", body: 81_750, stones);
        (person.m_uJJ_Idx, person.m_uXiuZhenExp) = (21, 81_750);
        foreach (string goods in bag.Split(' ', StringSplitOptions.RemoveEmptyEntries)) person.addGoods4Bag(goods, 1);
        string[] growing = beds.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // Each herb is told by its own key, and the number of all of them by Grows below, which
        // decides whether a bed is free.
        var told = growing.ToDictionary(DoneToday.Growing, _ => 1);
        told[DoneToday.Grows] = growing.Length;
        DoneToday.GI().Hear(told);
        Assert.Equal(expected, NextThing.Now([.. "一二三四五六七".Select(knot => $"副本_结{knot}")], person)!.做);
    }

    [Fact]
    public void Whoever_has_sown_on_an_older_server_is_not_sent_to_sow_again()
    {
        var person = Struck("添柴诀 挑担功 点峰咒", body: 81_750, stones: 200);
        (person.m_uJJ_Idx, person.m_uXiuZhenExp) = (21, 81_750);
        DoneToday.GI().Hear(new() { [DoneToday.Grows] = 1 }); // it only says that something grows
        // The same person with empty beds is sent to sow both herbs. Here something grows and
        // nobody can tell what, so sowing isn't advised at all.
        Assert.Equal("去漏灵缝伸手", NextThing.Now([.. "一二三四五六七".Select(knot => $"副本_结{knot}")], person)!.做);
    }

    [Theory]
    [InlineData("收药")]
    [InlineData("种雷药")] // something else may grow in the first ones
    public void Whoever_is_sent_to_his_beds_reads_of_every_one(string step)
    {
        // The same name ends both files: one tells what stands where, the other what the places
        // are called.
        string home = $"{Manage.OnlineChapter}_{MapPart.Home}.json";
        var places = ManageExploreData.loadPlaceData($"{Manage.OnlineChapter}/config_place_pos_{home}").pos_data;
        var schedule = ExplorePosDataManage.loadData4D($"{Manage.OnlineChapter}/config_character_pos_{home}");
        ExplorePosDataManage.initD(schedule);
        // The beds are found by their tag and named by their position, so a bed that is renamed or
        // moved in the tables must also be renamed in the advice.
        string[] beds = [.. schedule.data.Values.Where(one => one.cp_tag == "土壤").Select(one => places[ExploreManage.getPosS(one.m_vPos)].name)];
        // Assert.All passes on an empty list, so the number has to be checked first or a changed
        // tag would make the test worthless.
        Assert.Equal(3, beds.Length);
        Assert.All(beds, bed => Assert.Contains(bed, TownWords.GI().下一件[step].路));
    }

    /// <summary>
    /// Both could get through by another road, one by training and one by a book. The friend is the
    /// shortest way, so neither of the others may be mentioned.
    /// </summary>
    [Theory]
    [InlineData("添柴诀 挑担功 点峰咒", 8000)] // years of training would do it, too
    [InlineData("添柴诀", 9600)] // or a book for a hundred and ninety stones
    public void Whom_a_friend_brings_through_the_thunder_is_sent_for_him_and_nothing_else(string learned, int body)
    {
        var person = Struck(learned, body);
        (person.m_uJJ_Idx, person.m_uXiuZhenExp) = (6, 24_000);
        person.addGoods4Bag("蓑衣丹", 2);
        Assert.Equal("接住下一道雷 · 叫上孟添茶一起挨：门板桌上先问一句，再请他同路", NextThing.Of(person)!.Text);
        // There are no memories at all, and he isn't even sent for his first knot: the friend
        // comes before it.
        Assert.Equal("叫孟添茶一起挨雷", NextThing.Now([], person)!.做);
        // Once the friend is in the party the same advice would be in vain, so it must disappear.
        person.TakeAlong("孟添茶");
        Assert.NotEqual("叫孟添茶一起挨雷", NextThing.Now([], person)!.做);
        // Both ends count: with friend and pills he must stand it at least five times of ten, or
        // sending him for the friend would be bad advice.
        Assert.InRange(ThunderAhead.OfTen(person, hasPills: true), 5, 10);
    }

    [Fact]
    public void Whom_a_friend_makes_much_surer_doesn_t_step_up_alone()
    {
        // A body of 2500 lies where the pill decides: without it he falls, with it he stands, and
        // a friend makes it surer still.
        var person = Struck("添柴诀 挑担功", body: 2500);
        Assert.EndsWith("带上一颗斗笠丹再来，雷轻三成。", XiuLianManage.BeforeThunder); // with it he would stand it
        Assert.Equal("买一颗斗笠丹 · 灵石 0/40", NextThing.Of(person)!.Text);
        person.addGoods4Bag("斗笠丹", 1);
        Assert.True(ThunderAhead.Of(person)!.IsStood);
        // IsStood alone is not the end of the advice; he is ready, and is told of the friend all
        // the same.
        Assert.EndsWith("回。要更稳，叫上孟添茶一起挨：门板桌上先问一句，再请他同路。", XiuLianManage.BeforeThunder);
        Assert.Equal("叫孟添茶一起挨雷", NextThing.Now([], person)!.做);
    }

    /// <summary>One of them may have stood up for good, or wait for his seat.</summary>
    [Theory]
    [InlineData("孟添茶", 2)]
    [InlineData("韩不挪", 4)]
    public void Whoever_is_sent_for_a_friend_finds_the_answer_that_wins_him_however_the_two_stand(string friend, int cards)
    {
        New.Player();
        session.Cards.start(100, 4);
        string way = TownWords.GI().下一件["搭伴" + friend].路;
        var greetings = ManageCharacterAction.GI().getNowD().data.Values.Where(menu => menu.name == friend && menu.actionText != null).ToList();
        // The number is checked so that All can't pass on an empty list, and so that a greeting
        // added for this friend makes somebody look at the advice again.
        Assert.Equal(cards, greetings.Count);
        // The answer must stand in the advice letter for letter and in its quotation marks,
        // because the player looks for a button with just these words.
        Assert.All(greetings, menu => Assert.Contains(menu.actionText!, answer => way.Contains($"“{answer}”")));
    }

    /// <summary>A little more of it makes him hardly stronger, and yet it is all that he was told to get.</summary>
    [Theory]
    [InlineData(6, 23_000, 24_000)]
    [InlineData(12, 5_000, 41_500)]
    public void Whoever_is_as_hard_as_he_can_be_is_not_told_to_harden_himself(int thunders, int body, int most)
    {
        var person = Struck("添柴诀 挑担功", body);
        (person.m_uJJ_Idx, person.m_uXiuZhenExp) = (thunders, most);
        for (int place = 0; place < DW_Ma.Most; place++) person.m_dicPD_DW[$"{place}"] = new(place, -1, $"没来的{place}"); // or somebody could come along
        // Body names the goal, 24 000 or 41 500, for as long as he is below it, however little the
        // last part would help.
        Assert.Equal(most, ThunderAhead.Of(person)!.Body);
        person.m_uBodyExp = most;
        // At the goal it must fall to 0, which means that there is nothing to harden; otherwise he
        // would be told forever to train what can't grow.
        Assert.Equal(0, ThunderAhead.Of(person)!.Body);
    }

    /// <summary>He knows how to strike, and has put it away: that is no reason to buy a book, and can wait until he steps up.</summary>
    [Theory]
    [InlineData(0, "买一颗斗笠丹")]
    [InlineData(1, "换劈柴直拳上阵，雷怕它")]
    public void Nobody_buys_a_book_for_the_thunder_while_a_better_art_lies_behind_the_others(int hats, string expected)
    {
        var person = Struck("添柴诀", body: 5000, stones: 200);
        // Two other arts are moved to the first slots, so 劈柴直拳, which serves him better here, ends
        // up behind them.
        person.Exchange("揭盖放汽", 0);
        person.Exchange("添柴诀", 1);
        if (hats > 0) person.addGoods4Bag("斗笠丹", hats);
        // He has 200 stones and could pay for a book, so it isn't want of stones that keeps one
        // from being named. Without a hat the pill comes first, and the change of arts follows
        // when he has it.
        Assert.Equal(expected, NextThing.Now(["副本_走过一趟", "副本_结一"], person)!.做);
    }

    /// <summary>
    /// With no thunder behind him, the pills in his bag are those for the one ahead and count as
    /// prepared when he comes back. After BetweenThunders steps he holds the pills for the next
    /// thunder, and entering this place may not set them aside.
    /// </summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(XiuLianJingJie.BetweenThunders, false)] // he has stood it, and those for the next one stay in the bag
    public void Whoever_comes_back_to_the_thunder_still_has_his_pills(int thunders, bool isReady)
    {
        var person = Struck();
        person.m_uJJ_Idx = thunders;
        var cap = XiuLianJingJie.GI().getCanToJJ(thunders);
        person.addGoods4Bag(cap.yaoK!, cap.yaoV);
        // Entering again stands for coming back to the place, without having prepared the pills a
        // second time.
        LiLianMa.AutoEnterFB(new() { nowFB = $"{MapPart.FirstTribulation}" });
        Assert.Equal(isReady, XiuLianManage.GI().isUseDuJieDan);
    }

    [Fact]
    public void Nobody_steps_up_with_pills_that_he_has_sold()
    {
        var person = Struck();
        var cap = XiuLianJingJie.GI().getCanToJJ(person.m_uJJ_Idx);
        person.addGoods4Bag(cap.yaoK!, cap.yaoV);
        // Preparing them leaves the pills in the bag, which is why they can still be taken out
        // below.
        XiuLianManage.UseDuJieDan();
        Assert.True(XiuLianManage.GI().isUseDuJieDan);
        person.subGoods4Bags(cap.yaoK!, 1);
        // Whether he is prepared must be judged by the bag at the moment of asking; a mark that
        // was only set once would still say yes.
        Assert.False(XiuLianManage.GI().isUseDuJieDan); // or the thunder would refuse him
        Assert.NotNull(XiuLianManage.MissingPills);
    }

    [Fact]
    public void An_art_that_he_has_just_learned_is_thought_of_though_it_lies_in_no_slot()
    {
        var person = Struck("添柴诀", body: 5000);
        person.Exchange("揭盖放汽", 0);
        person.Exchange("添柴诀", 1);
        // The art is fetched before it is taken away, since its level and id are needed to give it
        // back. It has to leave both the list and the dictionary to count as not learned.
        var (blows, blow) = (person.GetWuGong4Bag("武技")!, person.getWGData("劈柴直拳")!);
        blows.Remove(blow);
        person.m_dicPD_WG.Remove(blow.lsName);
        Assert.DoesNotContain(blow.lsName, NextThing.BeforeThunder(person)?.做 ?? "");
        // The -1 puts it in no slot, as with an art that he has only just learned, and it must be
        // found all the same.
        blows.Add(new(blow.lsName, blow.lsLV, blow.id, -1));
        Assert.Equal("换劈柴直拳上阵，雷怕它", NextThing.BeforeThunder(person)?.做);
    }

    /// <summary>
    /// Whoever has the pill is told that he wouldn't stand the thunder even once. Whoever has none
    /// is told that the pill can wait, so that he doesn't spend on it the stones that the art
    /// costs.
    /// </summary>
    [Theory]
    [InlineData("踏上渡劫台", 1, "一回也接不住。先学一门添柴诀")]
    [InlineData("备好渡劫丹", 1, "一回也接不住。先学一门添柴诀")]
    [InlineData("备好渡劫丹", 0, "丹不急，先学一门添柴诀")]
    public void The_cactus_tells_it_before_he_pays(string answer, int hats, string told)
    {
        var person = Struck();
        if (hats > 0) person.addGoods4Bag("斗笠丹", hats);
        session.Cards.start(100, 4);
        session.Cards.ShowCharacterWin(new CharacterOne_D { name = "台上的仙人掌", explain = "#渡劫" },
            menu: ManageCharacterAction.GI().getActionByID("10143", isAllowNull: false));
        session.Stage.Settle();
        session.Cards.getTopWin()!.Buttons.Single(button => button.Text == answer).Click();
        session.Stage.Settle();
        // Some answers open a question and others only show a line in the middle of the screen;
        // whichever came is read here.
        Assert.Contains(told, ConfirmWin.GI()?.m_oTitleL.Text ?? session.Ui.LastCenterText);
        // Only the row that prepares a pill he owns has something to agree to. It warns him, but
        // must still let him have his way.
        if (answer != "备好渡劫丹" || hats == 0) return;
        ConfirmWin.GI()!.OK();
        Assert.Contains("一颗斗笠丹已经备好", session.Cards.getTopWin()!.m_oLabel.Text);
    }

    [Theory]
    [InlineData("踏上渡劫台")]
    [InlineData("备好渡劫丹")]
    public void Whoever_has_stood_every_thunder_needs_no_pills_for_another_one(string answer)
    {
        var person = Struck();
        var top = XiuLianJingJie.GI().getMax()!;
        (person.m_uJJ_Idx, person.m_uXiuZhenExp) = (XiuLianJingJie.GI().getMaxKey() + XiuLianJingJie.BetweenThunders, top.to);
        // He carries the pills of the last thunder, so a refusal can't be for want of them.
        person.addGoods4Bag(top.yaoK, top.yaoV);
        session.Cards.start(100, 4);
        session.Cards.ShowCharacterWin(new CharacterOne_D { name = "台上的仙人掌" }, menu: ManageCharacterAction.GI().getActionByID("10143", isAllowNull: false));
        session.Stage.Settle();
        var choice = session.Cards.getTopWin()!.Buttons.Single(button => button.Text == answer);
        Assert.Equal("到顶了", choice.Price);
        choice.Click();
        session.Stage.Settle();
        // The click may open no question, since there is nothing that he could agree to.
        Assert.Equal((null, "已到达目前三界最高境界，无法再提升。"), (ConfirmWin.GI(), session.Ui.LastCenterText));
    }

    /// <summary>
    /// This thunder takes three pills. With two he buys one, with none all three, and with three he
    /// goes. With 50 stones the three are too dear, so he earns first and isn't sent to buy a part
    /// of them.
    /// </summary>
    [Theory]
    [InlineData(2, 500, "买一颗{0}")]
    [InlineData(0, 500, "买三颗{0}")]
    [InlineData(3, 500, "上渡劫台，把雷挨了")]
    [InlineData(0, 50, "去漏灵缝伸手")] // he can't pay for all of them yet
    public void Who_would_stand_a_later_thunder_is_sent_for_its_pills(int pills, int stones, string expected)
    {
        var person = Struck("添柴诀 点峰咒 挑担功", body: 60_000, stones: stones);
        person.m_uJJ_Idx = 9;
        var cap = XiuLianJingJie.GI().NextThunder(person)!;
        (person.m_uXiuZhenExp, person.m_sLastXiuLian) = (cap.to, "内功");
        if (pills > 0) person.addGoods4Bag(cap.yaoK, pills);
        // A guard for the rows above, whose numbers only hold while the table asks for three.
        Assert.Equal(3, cap.yaoV);
        Assert.Equal(string.Format(CultureInfo.InvariantCulture, expected, cap.yaoK), NextThing.Now(["副本_走过一趟", "副本_结一"], person)!.做);
    }

    [Fact]
    public void Whose_body_learns_nothing_more_hears_of_the_friend_who_would_bring_him_through()
    {
        var person = Struck("拔葱手 添柴诀 挤门肩 挑担功 认路篇 裂溪掌 老松盘根");
        person.m_uJJ_Idx = 9;
        // His body is set to the same limit as his cultivation, so hardening himself can't be the
        // answer; with the pills in his bag and seven arts learned, only the friend is left.
        var cap = XiuLianJingJie.GI().NextThunder(person)!;
        (person.m_uXiuZhenExp, person.m_uBodyExp, person.m_sLastXiuLian) = (cap.to, cap.to, "内功");
        person.addGoods4Bag(cap.yaoK, cap.yaoV);
        Assert.Equal("叫孟添茶一起挨雷", NextThing.MissingForThunder(person)?.做); // alone he would stand three of ten
        // MissingForThunder is asked alone and as part of the whole advice: the friend must not be
        // lost behind knots or stones.
        Assert.Equal("叫孟添茶一起挨雷", NextThing.Now(["副本_走过一趟", "副本_结一"], person)!.做);
    }

    /// <summary>Its spell is of water: on such a day more of those fall who would have stood it.</summary>
    [Theory]
    [InlineData("火", "上渡劫台，把雷挨了", "。", "差的是运气。")]
    [InlineData("水", "去漏灵缝伸手", "今天的风水向着雷，换一天再来。", "差的是天时。")]
    public void Nobody_is_sent_to_the_thunder_on_its_own_day(string today, string now, string before, string after)
    {
        // Arts, pills and body are the same in both rows, so the day alone makes the difference
        // between going up and reaching for stones.
        var person = Struck("添柴诀 点峰咒 挑担功", body: 9600);
        person.m_uJJ_Idx = 1;
        var cap = XiuLianJingJie.GI().NextThunder(person)!;
        (person.m_uXiuZhenExp, person.m_sLastXiuLian) = (cap.to, "内功");
        person.addGoods4Bag(cap.yaoK, cap.yaoV);
        (Manage.GI().m_sFengShui, Manage.GI().m_uNowChapter, Manage.GI().m_uChapterPart) = (today, Manage.OnlineChapter, MapPart.FirstTribulation + 1);
        Assert.Equal(now, NextThing.Now(["副本_走过一趟", "副本_结一"], person)!.做);
        Assert.EndsWith(before, XiuLianManage.BeforeThunder);
        var record = new MB_RecData();
        Lineup.Add(record, person, isLeft: true);
        Lineup.Add(record, ManagePerson.GI().getPDByName(XiuLianJingJie.GI().ThunderNamed(XiuLianJingJie.ThunderFor(person.m_uJJ_Idx)))!, isLeft: false);
        // The fight isn't played. Who stands on which side and what day it is are enough for the
        // lesson to blame the day or his luck.
        Assert.StartsWith(after, BattleLesson.Of(record, isLeft: true));
    }

    /// <summary>
    /// The pill lifts him from not once to five times in ten. Once he has it, the next improvement
    /// is named together with its shop and price; without it the pill is named first, being what
    /// helps most at once.
    /// </summary>
    [Theory]
    [InlineData(1, "十回里接得住五回。要更稳，学一门挑担功，三界铺有，95灵石。")]
    [InlineData(0, "十回里一回也接不住。带上一颗斗笠丹再来，雷轻三成。")]
    public void Whoever_stands_it_every_second_time_hears_what_makes_it_surer(int hats, string told)
    {
        var person = Struck("添柴诀", body: 4900);
        if (hats > 0) person.addGoods4Bag("斗笠丹", hats);
        Assert.EndsWith(told, XiuLianManage.BeforeThunder);
    }

    /// <summary>
    /// The columns are the end of the realm, thunders stood and the words expected. With an end of
    /// 0 thunders go on until 39. With an end of 12 000 the first one never comes, and with 30 000
    /// there is one at the start but none after 9.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "你需要渡劫突破")]
    [InlineData(0, 36, "你需要渡劫突破")]
    [InlineData(0, 39, "你已到达瓶颈，此修真界最高")] // the last thunder lies behind him
    [InlineData(12_000, 0, "你已到达瓶颈，此修真界最高")]
    [InlineData(30_000, 0, "你需要渡劫突破")]
    [InlineData(30_000, 9, "你已到达瓶颈，此修真界最高")]
    public void Whoever_can_learn_no_more_is_sent_to_a_thunder_where_one_comes(int endOfRealm, int tribulations, string told)
    {
        // Struck returns the session's own player, so the text below, which is given no person,
        // speaks of him.
        Struck().m_uJJ_Idx = tribulations;
        Manage.GI().EndOfRealm = endOfRealm;
        Assert.StartsWith(told, XiuLianJingJie.GI().getFullString(isB: false));
    }

    [Fact]
    public void Whoever_was_struck_down_hears_what_is_missing()
    {
        var person = Struck();
        (session.Manage.m_uNowChapter, session.Manage.m_uChapterPart) = (Manage.OnlineChapter, MapPart.FirstTribulation);
        var record = new MB_RecData();
        Lineup.Add(record, person, isLeft: true);
        Lineup.Add(record, ManagePerson.GI().getPDByName("筑基雷劫")!, isLeft: false);
        // The seed fixes what chance decides, and Finish plays the fight to its end, so the lesson
        // is drawn from the same defeat at every run.
        new MB_InitAction(record, seed: 1, isRehearsal: true).Finish();
        Assert.Equal("差的不是修真，也不是丹。先学一门添柴诀（灵石 0/40），挑担功也学了，再来挨它。", BattleLesson.Of(record, isLeft: true));
    }

    /// <summary>What stands on the button is what the question behind it asks for.</summary>
    [Theory]
    [InlineData("进攻据点")]
    [InlineData("围攻据点")]
    public void An_attack_on_a_city_names_its_five_points(string attack)
    {
        New.Player();
        session.Cards.start(100, 2);
        session.Cards.ShowCharacterWin(new CharacterOne_D { name = "查看此地" }, menu: ManageCharacterAction.GI().getActionByID("10006", isAllowNull: false));
        // Both attacks stand in one menu, so a price that is set for only one of them fails in the
        // other row.
        Assert.Equal("5行动力", session.Cards.getTopWin()!.Buttons.Single(button => button.Text == attack).Price);
    }

    /// <summary>
    /// Each answer comes in two rows, without a host and with one. Whoever has no server to play on
    /// reads at once that nobody will answer; with one the button carries no remark.
    /// </summary>
    [Theory]
    [InlineData("10028", "留话约战", "", "这一界没人应战")]
    [InlineData("10028", "留话约战", "friend.example", "")]
    [InlineData("10084", "交东西出售", "", "这一界没人买")]
    [InlineData("10084", "交东西出售", "friend.example", "")]
    [InlineData("10032", "领我的接引码", "", "这一界没人来拜师")]
    [InlineData("10032", "领我的接引码", "friend.example", "")]
    [InlineData("10032", "我有接引码", "", "这一界没有别人的码")]
    [InlineData("10032", "我有接引码", "friend.example", "")]
    [InlineData("10034", "就是这张", "", "这一界没有别人的码")]
    [InlineData("10034", "就是这张", "friend.example", "")]
    public void Whoever_plays_alone_reads_for_what_he_would_wait_in_vain(string menu, string answer, string host, string told)
    {
        New.Player();
        // Set before the card is opened, because its prices are read right after that.
        session.KV.Server = new() { host = host, key = "k", vector = Convert.ToBase64String(new byte[16]) };
        session.Cards.start(100, 4);
        session.Cards.ShowCharacterWin(new CharacterOne_D { name = "?" }, menu: ManageCharacterAction.GI().getActionByID(menu, isAllowNull: false));
        session.Stage.Settle();
        var button = session.Cards.getTopWin()!.Buttons.Single(button => button.Text == answer);
        Assert.Equal(told, button.Price);
        // With a host only the missing remark is checked, and the click is left out.
        if (told.Length == 0) return;
        button.Click();
        session.Stage.Settle();
        Assert.Equal(told + "。", session.Ui.LastCenterText);
    }

    /// <summary>
    /// The first row looks from a neighbouring city and needs a direction; in the second his own
    /// house stands on the ground of the weakest city, and a direction would make no sense.
    /// </summary>
    [Theory]
    [InlineData("青竹城", "城北村庄在青竹城往上一格。")]
    [InlineData("城北村庄", "你家的老宅就在城北村庄地界上，那儿还没有主，打下来头三天谁也不许来攻。")]
    public void The_next_city_lies_beside_ones_own(string home, string way)
    {
        New.Player();
        (Manage.GI().m_uNowChapter, Manage.GI().m_sNickName) = (Manage.OnlineChapter, "韩雪");
        session.Stage.Add(new ExploreManage());
        Manage.GI().SetNowC_Part(new() { toPart = 2 });
        var cities = ExploreManage.GI()!.getCityPosD()!.PosData.Values;
        ManageSave.GI().getSaveData().m_dicShiLiD[ShiLiMa.OwnFaction] = new() { BaseCampPosS = cities.Single(city => city.name == home).getPosS() };
        foreach (var city in cities)
        {
            // Owners are cleared and the strengths set by hand, so that 城北村庄 is the weakest
            // whatever the table says.
            city.BelongToNobody();
            city.strength = city.name == "城北村庄" ? 1 : 2;
        }
        Assert.Equal(way, ShiLiMa.Weakest()!.Value.Way);
    }

    /// <summary>
    /// The columns are the strength of nobody's cities, the strength of the one that is held, the
    /// side of its owner, whether it is a home, and whether it is named. It takes three things:
    /// nobody's cities are no choice for him, its owner is on side 2 while he is on side 1, and no
    /// family lives there. If it is as strong as the others at 999 999, it isn't named either.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 2, false, false)] // nobody's comes first
    [InlineData(999_999, 1, 2, false, true)]
    [InlineData(999_999, 1, 2, true, false)] // a family lives there, which no attack drives out
    [InlineData(999_999, 1, 1, false, false)] // a friend of his side holds it
    [InlineData(999_999, 999_999, 2, false, false)]
    [InlineData(0, 999_999, 2, false, true)] // there is no other one to train for
    public void Where_nobodys_city_is_too_strong_one_of_the_other_side_is_named(int strength, int held, int camp, bool isHome, bool isNamed)
    {
        const string taken = "城北村庄";
        var player = New.Player();
        (player.m_uXiuZhenExp, player.m_uBodyExp) = (9000, 9000);
        (Manage.GI().m_uNowChapter, Manage.GI().m_sNickName, Manage.GI().m_sID, Manage.GI().m_uZY) = (Manage.OnlineChapter, "韩雪", "7", 1);
        // The owner is written as "阿木_8" below; the number behind the line is looked up here to
        // learn which side he is on.
        Manage.GI().dic_ZY["8"] = camp;
        session.Stage.Add(new ExploreManage());
        Manage.GI().SetNowC_Part(new() { toPart = 2 });
        var cities = ExploreManage.GI()!.getCityPosD()!.PosData.Values;
        foreach (var city in cities)
        {
            city.BelongToNobody();
            city.strength = strength;
        }
        var next = cities.Single(city => city.name == taken);
        (next.strength, next.appertain, next.isHome) = (held, ["阿木_8"], isHome);
        ManageSave.GI().getSaveData().m_dicShiLiD[ShiLiMa.OwnFaction] = new() { BaseCampPosS = cities.Single(city => city.name == "青竹城").getPosS() };
        Assert.Equal(isNamed, ShiLiMa.Weakest()!.Value.Name == taken);
        // Reports a trial against just as many people as defend the city, at its present strength,
        // with none won. The local guards are counted where it has no defenders of its own.
        SiegeTrial.Hear(new() { def = [.. Enumerable.Repeat("林大", next.getDefend()?.Count ?? next.LocalGuards)], strength = held, won = 0 });
        // After such a defeat the city may still be named, but no longer as one that is within his
        // reach.
        if (isNamed) Assert.False(ShiLiMa.Weakest()!.Value.IsNear); // its server knows those people
    }

    [Fact]
    public void What_comes_of_an_attack_is_told_under_the_name_of_the_city()
    {
        New.Player();
        var game = Manage.GI();
        game.m_uNowChapter = Manage.OnlineChapter;
        session.Stage.Add(new ExploreManage());
        game.SetNowC_Part(new() { toPart = 2 });
        var city = ExploreManage.GI()!.getCityPosD()!.PosData.First();
        // Only the key of the city goes in here and no name is given; what is told afterwards must
        // find the name through it.
        game.ShowBattle(null, "进攻据点", city.Key, "10006", "10007", isFastBattle: true);
        session.Stage.Settle();
        // The result brings the next menu and who has won but no city, so the name can't come from
        // there.
        game.NetBattleEnd(new() { sFuBenToID = "10007", isLeftWin = true });
        session.Stage.Step();
        Assert.Equal(city.Value.name, session.Cards.getTopWin()!.getCharacterName());
    }

    /// <summary>
    /// Each failing row lacks one thing only: the first has the stones but stands too low, the
    /// second stands high enough and has 999 of 1000.
    /// </summary>
    [Theory]
    [InlineData(1, 1000, "要元婴期")]
    [InlineData(4, 999, "灵石不够")]
    [InlineData(4, 1000, "")]
    public void Whoever_would_found_a_sect_in_vain_reads_what_is_missing(int realm, int stones, string missing)
    {
        var founder = New.Player();
        // One above the lower end of the first step in that realm puts him just inside it,
        // whatever numbers the table holds.
        founder.m_uXiuZhenExp = XiuLianJingJie.GI().m_oData.data.Values.First(step => step.JJ_Idx == realm && step.getType() == JJEnum.修真).from + 1;
        founder.addGoods4Bag("灵石", stones);
        session.Cards.start(100, 4);
        session.Cards.ShowCharacterWin(new CharacterOne_D { name = "牌坊下的老石匠" }, menu: ManageCharacterAction.GI().getActionByID("10091", isAllowNull: false));
        Assert.Equal(missing, session.Cards.getTopWin()!.Buttons.Single(answer => answer.Text == "立个门户").Price);
    }

    /// <summary>
    /// As long as one of the two can grow the wall is worth its point, so only the point is shown.
    /// The remark 修真满了 is added when both stand at 12 000.
    /// </summary>
    [Theory]
    [InlineData(11_000, 12_000, "1行动力")]
    [InlineData(12_000, 0, "1行动力")] // his body still gains by it
    [InlineData(12_000, 12_000, "1行动力 修真满了")]
    public void A_wall_helps_whoever_can_still_learn_or_harden_himself(int experience, int body, string price)
    {
        var player = New.Player();
        (player.m_uXiuZhenExp, player.m_uBodyExp, player.m_uB_ZhiZi) = (experience, body, 60);
        player.learnNewWG(isWG: false, "基础内功", 0, isAddBag: true, ForceIdx: true);
        session.Cards.start(100, 4);
        session.Cards.ShowCharacterWin(new CharacterOne_D { name = "磨墙的妇人" }, menu: ManageCharacterAction.GI().getActionByID("10104", isAllowNull: false));
        Assert.Equal(price, session.Cards.getTopWin()!.Buttons.Single(answer => answer.Text == "面壁参悟").Price);
    }

    /// <summary>
    /// Two herbs make one stone, so 12 bring 6. With none in the bag there is nothing to sell, and
    /// no question may come up.
    /// </summary>
    [Theory]
    [InlineData(0, null)]
    [InlineData(12, "你确定要出售所有的灵草么？你有12个，换6灵石。")]
    public void Nobody_sells_all_his_herbs_with_one_tap(int herbs, string? question)
    {
        var player = New.Player();
        if (herbs > 0) player.addGoods4Bag("灵草", herbs);
        session.Cards.start(100, 4);
        session.Cards.ShowCharacterWin(new CharacterOne_D { name = "采药老者" }, menu: ManageCharacterAction.GI().getActionByID("10122", isAllowNull: false));
        session.Stage.Settle();
        session.Cards.getTopWin()!.Buttons.Single(answer => answer.Text == "卖给他灵草").Click();
        session.Stage.Settle();
        Assert.Equal(question, ConfirmWin.GI()?.m_oTitleL.Text);
    }

    /// <summary>
    /// The first two rows each lack one thing, stones or plants, and name just that; with one of
    /// each the answer stands without a remark.
    /// </summary>
    [Theory]
    [InlineData(0, 1, "灵石不够")]
    [InlineData(1, 0, "药圃空着")]
    [InlineData(1, 1, "")]
    public void Whoever_would_hire_somebody_in_vain_reads_why(int stones, int plants, string missing)
    {
        New.Player().addGoods4Bag("灵石", stones);
        DoneToday.GI().Hear(new() { [DoneToday.Grows] = plants });
        session.Cards.start(100, 4);
        session.Cards.ShowCharacterWin(new CharacterOne_D { name = "采药老者" }, menu: ManageCharacterAction.GI().getActionByID("10122", isAllowNull: false));
        session.Stage.Settle();
        Assert.Equal(missing, session.Cards.getTopWin()!.Buttons.Single(answer => answer.Text == "托他照看").Price);
    }

    [Theory]
    [InlineData("青钢剑", 0, "图纸筒")]
    [InlineData("更夫刀", 0, "灭灯楼")]
    [InlineData("更夫刀", 1, "")]
    public void Whoever_lacks_a_drawing_reads_where_there_are_some(string sword, int drawings, string place)
    {
        // With 0 drawings nothing is there to forge from, and the hint has to appear.
        New.Player().addGoods4Bag(sword + "图纸", drawings);
        session.Ui.ShowLianQi("炼器");
        session.Stage.Settle();
        var forge = LianQiUI.GI()!;
        forge.listP.Single(row => row.m_sName == sword).Click();
        string plain = ManageExplains.GI().getExplainByName(sword)!.explain;
        Assert.StartsWith(plain, forge.m_oContentL.Text);
        Assert.Contains(place, forge.m_oContentL.Text);
        // Every text contains the empty string, so for the row with a drawing the check above
        // proves nothing; this one makes sure that no hint was added.
        Assert.Equal(place == "", forge.m_oContentL.Text == plain);
    }

    /// <summary>
    /// The first three rows stay one below what is asked: level 10, 15 pieces of iron and 3 points.
    /// The fourth has all of that but no room in the bag. At level 100 the talisman takes twice as
    /// much, 30 and 6, and the question must name those numbers.
    /// </summary>
    [Theory]
    [InlineData(9, 15, 3, "要炼器10级", null)]
    [InlineData(35, 14, 3, "要15块陨铁", null)]
    [InlineData(35, 15, 2, "要3点行动力", null)]
    [InlineData(35, 15, 3, "背包满了", null, 100)]
    [InlineData(35, 15, 3, "", "这一张要15块陨铁、3点行动力。")]
    [InlineData(100, 30, 6, "", "这一张要30块陨铁、6点行动力。")] // with it everything can be forged
    public void Whoever_can_make_a_talisman_reads_first_what_it_takes(int level, int iron, int points, string missing, string? told, int others = 0)
    {
        var player = New.Player();
        // Each has a name of its own, so that they don't pile up in one place and a hundred of
        // them fill the bag.
        for (int i = 0; i < others; i++) player.addGoods4Bag("杂物" + i, 1);
        player.m_oZM_SK.m_oDic["炼器"] = new() { name = "炼器", lv = level };
        player.addGoods4Bag("陨铁", iron);
        player.m_uXingDongLi = points;
        session.Cards.start(100, 4);
        session.Cards.ShowCharacterWin(new CharacterOne_D { name = "铁三娘" }, menu: ManageCharacterAction.GI().getActionByID("10200", isAllowNull: false));
        session.Stage.Settle();
        var answer = session.Cards.getTopWin()!.Buttons.Single(answer => answer.Text == "制炼器符");
        Assert.Equal(missing, answer.Price);
        answer.Click();
        session.Stage.Settle();
        // Only the last line of the question is compared, the one with the costs. Where something
        // is missing there is no question, and null is expected.
        Assert.Equal(told, ConfirmWin.GI()?.m_oTitleL.Text.Split('\n')[^1]);
    }

    /// <summary>
    /// After two sweeps the third still costs nothing and goes on without a question; after three
    /// the next one takes a point, and he is asked first.
    /// </summary>
    [Theory]
    [InlineData(2, null)]
    [InlineData(3, "今天白扫的回数用完了。再扫，一回花1点行动力。还扫几回？")]
    public void Whoever_has_swept_enough_is_told_what_another_time_costs(int swept, string? question)
    {
        New.Player().m_uXingDongLi = 1;
        DoneToday.GI().Hear(new() { [DoneToday.Swept] = swept });
        // A copy is marked as walked to the end, so that the entry in the shared table stays as it
        // is.
        var journey = FuBenD_Ma.GI().getD4ID("40")!.Clone();
        journey.isEnd = true;
        session.Cards.start(100, 4);
        LiLianOne.Explain(journey, CW_TypeEnum.挂机);
        session.Stage.Settle();
        session.Cards.getTopWin()!.Buttons.Single(answer => answer.Text == "扫荡副本").Click();
        session.Stage.Settle();
        Assert.Equal(question, ConfirmWin.GI()?.m_oTitleL.Text);
    }

    [Fact]
    public void The_red_answer_helps_now_also_when_that_changes()
    {
        New.Player();
        session.Cards.start(100, 4);
        session.Cards.ShowCharacterWin(new CharacterOne_D { name = "牌坊下的老石匠" }, menu: ManageCharacterAction.GI().getActionByID("10091", isAllowNull: false));
        // Single fails when no answer is red or when two are, so this also holds the card to one
        // recommendation at a time.
        string Red() => session.Cards.getTopWin()!.Buttons.Single(answer => answer.IsRed).Text;
        Assert.Equal("投到别家", Red());
        // The news arrives while the card is open, and the red answer must move without the card
        // being opened again.
        DoneToday.GI().Hear(new() { [DoneToday.InSect] = 1 });
        Assert.Equal("去我的宗门", Red());
    }

    [Fact]
    public void What_is_done_once_a_day_can_be_done_again_after_midnight()
    {
        const int day = 24 * 60 * 60;
        New.Player();
        session.Cards.start(100, 4);
        // A menu entry made for this test: its reward can be had once a day and it costs a permit,
        // so the button has two possible remarks.
        ManageCharacterAction.GI().getNowD().data["duel"] = new() { id = "duel", isUnRepeatReward = true, costName = ["决斗许可"] };
        // The day has to be known before the deed is written down, or the deed couldn't be told
        // from one of an earlier day.
        DoneToday.GI().Hear([], until: day);
        ManageSave.GI().AddSaveP(ManageSave.Rewarded, "duel");
        session.Cards.ShowCharacterWin(new() { name = "第二名" }, menu: new() { actionText = ["决斗"], resultTo = ["duel"] });
        // The same end of day is told again. This may not wipe out what was done, or the duel
        // could be repeated after any news from the server.
        DoneToday.GI().Hear([], until: day);
        Assert.Equal((false, "今天做过了"), (session.Cards.getTopWin()!.Buttons[0].IsEnabled, session.Cards.getTopWin()!.Buttons[0].Price)); // another permit wouldn't help
        // A later end means that a new day has begun: the deed is forgotten, and the permit is
        // asked for again on the card that is still open.
        DoneToday.GI().Hear([], until: 2 * day);
        Assert.Equal((true, "决斗许可"), (session.Cards.getTopWin()!.Buttons[0].IsEnabled, session.Cards.getTopWin()!.Buttons[0].Price));
    }

    /// <summary>Who has come far before he first turns round gets all seven, one after the other.</summary>
    [Theory]
    [InlineData(1, DoneToday.HasSearched)]
    [InlineData(0, DoneToday.HasSearched)] // the thunder has used it up
    [InlineData(1, DoneToday.Search)] // as an older server tells it
    public void For_everything_that_one_has_done_there_is_a_knot(int hats, string searched)
    {
        const string Knot = "副本添加_";
        var player = New.Player();
        (player.m_uXiuZhenExp, player.m_uJJ_Idx) = (12000, 1);
        // In the second row there is no pill, but one thunder lies behind him, and that must count
        // for the knot just as well.
        if (hats > 0) player.addGoods4Bag("斗笠丹", hats);
        DoneToday.GI().Hear(new() { [searched] = 1 });
        session.Cards.start(100, 4);
        var menus = ManageCharacterAction.GI();
        var memories = ManageSave.GI().getSaveData();
        memories.AddFuBenCondi(NextThing.HasTravelled);
        List<string> knots = [];
        // Each round follows the advice as a player would: it reads the greeting, checks that the
        // advice names one of its answers, finds the knot behind these answers and adds it to the
        // memories. The next round then meets a changed greeting, so a knot that can't be reached
        // breaks the chain.
        for (int i = 0; i < 7; i++)
        {
            var greeting = menus.Greeting("迎新使者")!;
            string way = NextThing.Now(memories.getFuBenCondi(), player)!.路;
            Assert.Contains(greeting.actionText!, answer => way.Contains(answer)); // whoever follows it finds the button
            var answers = greeting.resultTo!.ConvertAll(id => menus.getActionByID(id, isAllowNull: false)!);
            // The knot may hang on the answer itself or one step further on, so both are searched,
            // the answers first. The rewards are words, and the one with the prefix names the
            // memory.
            var tied = answers.Concat(answers.SelectMany(answer => answer.resultTo ?? []).Select(id => menus.getActionByID(id, isAllowNull: false)!))
                .SelectMany(node => node.rewardName ?? []).First(word => word.StartsWith(Knot))[Knot.Length..];
            // The reward is written with one prefix and the memory is kept with another, so the
            // first is cut off and the second put in front.
            memories.AddFuBenCondi("副本_" + tied);
            knots.Add(tied);
        }
        Assert.Equal(["结一", "结二", "结三", "结四", "结五", "结六", "结七"], knots);
    }

    /// <summary>
    /// Each tale is read once before and once after the thunder it speaks of, and what it says in
    /// one case may not appear in the other. The bracket in the fifth row would be a piece of the
    /// template left standing in the text.
    /// </summary>
    [Theory]
    [InlineData("10005", 0, "去月亮湾", "你都走过了")]
    [InlineData("10005", 3, "你都走过了", "去月亮湾")]
    [InlineData("10183", 0, "还剩这一道", "你都走过了")]
    [InlineData("10183", 3, "你都走过了", "还剩这一道")]
    [InlineData("10178", 3, "你是金丹了", "[")]
    [InlineData("10178", 12, "功课要是", "你是金丹了")]
    public void Nobody_is_sent_to_a_thunder_that_lies_behind_him(string answer, int thunders, string told, string untold)
    {
        New.Player().m_uJJ_Idx = thunders;
        session.Cards.start(100, 4);
        string tale = ManageCharacterAction.GI().getActionByID(answer, isAllowNull: false)!.Tale!;
        Assert.Contains(told, tale);
        Assert.DoesNotContain(untold, tale);
    }
}
