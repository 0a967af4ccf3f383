/*
 * Pins down the rules of a single action with rows made for the purpose: conditions, price,
 * results, limits on repetition and the words in which it is told. A test describes a row, runs it
 * with Run or DoAction, and compares the outcome with the state of both persons and of the save.
 * The default row succeeds, as its "随机" condition stands at 100, and tests set it to 0 to make it
 * fail. Options passed to Run turn the action into a preview or into a question to the player.
 */
namespace Varnok.Tests;

/// <summary>What happens between two persons, on a table of a few rows.</summary>
public sealed class ActionTests : ActionFixture
{
    [Fact]
    public void Success_pays_the_price_and_gives_the_results()
    {
        player.addGoods4Bag("灵石", 150);
        Row("送礼", row =>
        {
            (row.cost, row.costV) = (["灵石"], [100]);
            (row.r_name, row.r_num_s, row.r_isFrom) = (["好友度", "灵草"], ["5", "2"], [false, true]);
            row.success = ["[发起者]送给[接受者]一份礼，[奖励]，花了[消耗]。"];
        });
        var outcome = Run("送礼")!;
        Assert.True(outcome.isSuc);
        Assert.Equal("你送给韩雪一份礼，好友度x5，灵草x2，花了灵石x100。", outcome.tag);
        // 150 stones less the price of 100 leave 50. r_isFrom sorts the results by position: false
        // gives the friendship to the receiver, true gives the grass to the one who acts.
        Assert.Equal((50, 2, 5), (player.getLS_Num(), player.getGoodNum("灵草"), other.m_oRelation_D.getF("我")));
    }

    [Fact]
    public void What_comes_back_is_told_in_other_words_until_all_were_heard()
    {
        Row("捶背", row => (row.success, row.success_again) = (["左"], ["右", "[接受者]睡着了"]));
        string[] told = [.. Enumerable.Range(0, 30).Select(_ => Run("捶背")!.tag)];
        // Three texts make one round, and thirty runs make ten of them. Within a round each text
        // comes once, the order differs between rounds, and the last text of a round must not open
        // the next. The expected list is in ordinal order because the rounds are sorted that way.
        var rounds = told.Chunk(3).ToArray();
        Assert.All(rounds, round => Assert.Equal(["右", "左", "韩雪睡着了"], round.Order(StringComparer.Ordinal)));
        Assert.True(rounds.Select(round => string.Concat(round)).Distinct().Count() > 1);
        Assert.All(told.Zip(told.Skip(1)), pair => Assert.NotEqual(pair.First, pair.Second));
    }

    [Fact]
    public void A_text_waits_until_it_is_true()
    {
        // A leading word in brackets holds a text back and is not told. "[又一回]" needs an earlier
        // time, so it is missing from the first run, and "[相识多年]" needs years of acquaintance.
        // Until then the round consists of the three other texts, and five years later the fourth
        // joins in.
        Row("闲话", row => (row.success, row.success_again) = (["下雨了"], ["[相识多年]那把伞呢", "[又一回]又是你", "天晴了"]));
        player.m_oRelation_D.SetRelation(other.getName(), "相识", 1, sd);
        Assert.DoesNotContain("又", Run("闲话")!.tag);
        var early = Enumerable.Range(0, 8).Select(_ => Run("闲话")!.tag).ToHashSet();
        Assert.True(early.SetEquals(["又是你", "天晴了", "下雨了"]));
        sd.m_uYear += 5;
        Assert.Contains("那把伞呢", Enumerable.Range(0, 4).Select(_ => Run("闲话")!.tag));
    }

    [Fact]
    public void What_is_done_once_in_a_life_is_told_once()
    {
        Row("请教", row => (row.success, row.success_again) = (["早"], ["[一生一回]把椅子让给你", "晚", "明天再来"]));
        // Twenty runs go through the other two texts many times, yet this one may appear exactly
        // once.
        Assert.Single(Enumerable.Range(0, 20).Select(_ => Run("请教")!.tag), "把椅子让给你");
    }

    [Theory]
    [InlineData(false, 150)]
    [InlineData(true, 50)]
    public void Failure_costs_only_where_the_row_says_so(bool isPaid, int left)
    {
        player.addGoods4Bag("灵石", 150);
        // A condition of 0 makes the row fail. The result marked "失败" then applies and takes 3
        // from the other's mood, 50 to 47, while the unmarked "快乐" belongs to success and is left
        // out. The stones go only if is_fail_cost is set.
        Row("赌石", row =>
        {
            (row.condiV, row.cost, row.costV, row.is_fail_cost) = ([0], ["灵石"], [100], isPaid);
            (row.r_name, row.r_num, row.r_type) = (["忧郁", "快乐"], [3, 3], ["失败", ""]);
        });
        player.m_uXingQing = other.m_uXingQing = 50;
        Assert.Equal("败", Run("赌石")!.tag);
        Assert.Equal((left, 47), (player.getLS_Num(), other.m_uXingQing));
    }

    /// <summary>
    /// The two results are added before the mood is limited: 4 - 10 = -6. From 50 that leaves 44.
    /// From 4 only 4 can go, so "心情-4" is told, and from 0 nothing changes and the text says so.
    /// </summary>
    [Theory]
    [InlineData(50, "心情-6", 44)] // joy and gloom are one number
    [InlineData(4, "心情-4", 0)] // and what is told is what has changed
    [InlineData(0, "心情见底", 0)]
    public void Mood_is_told_as_it_changes(int before, string told, int after)
    {
        Row("旧信", row => (row.r_name, row.r_num, row.success) = (["快乐", "忧郁"], [4, 10], ["[奖励]"]));
        player.m_uXingQing = before;
        // Run would aim at the other person. Acting on oneself needs DoAction directly, and then
        // Load has to be called by hand.
        Load();
        Assert.Equal((told, after), (session.Actions.DoAction(player, player, "旧信", sd, null)!.tag, player.m_uXingQing));
    }

    /// <summary>
    /// What is told is the difference after limiting to 0 and 100: 96 + 10 stops at 100, so x4 is
    /// told. When nothing can change, the text names the end that was reached.
    /// </summary>
    [Theory]
    [InlineData(96, 10, "与韩雪的好友度x4", 100)]
    [InlineData(100, 2, "与韩雪的好友度已满", 100)]
    [InlineData(0, -3, "与韩雪的好友度见底", 0)]
    public void Friendship_is_told_as_it_changes(int before, int change, string told, int after)
    {
        Row("对坐", row => (row.r_name, row.r_num, row.success) = (["好友度"], [change], ["[奖励]"]));
        session.Actions.AddF(player, other, before, sd);
        Assert.Equal((told, after), (Run("对坐")!.tag, player.m_oRelation_D.getF("韩雪")));
    }

    /// <summary>
    /// The full friendship earns no points, but it carries a name. It stays beside the mood gain
    /// when the tale speaks only of "大师兄", and is dropped when the tale itself already says 韩雪.
    /// </summary>
    [Theory]
    [InlineData("大师兄教你系剑穗。（[奖励]）", "大师兄教你系剑穗。（心情x5，与韩雪的好友度已满）")] // or nobody would know who that is
    [InlineData("[发起者]教你系剑穗。（[奖励]）", "韩雪教你系剑穗。（心情x5）")]
    public void What_is_full_is_told_beside_a_gain_only_where_it_names_somebody(string tale, string told)
    {
        Row("系剑穗", row => (row.r_name, row.r_num, row.success) = (["快乐", "好友度"], [5, 2], [tale]));
        session.Actions.AddF(player, other, 100, sd);
        player.m_uXingQing = 50;
        Load();
        Assert.Equal(told, session.Actions.DoAction(other, player, "系剑穗", sd, null)!.tag);
    }

    /// <summary>
    /// The loss is cut to what is in the purse, and the text follows: -60 from 25 takes 25 and says
    /// 25.
    /// </summary>
    [Theory]
    [InlineData(100, "灵石-60", 40)]
    [InlineData(25, "灵石-25", 0)] // nobody loses what he hasn't
    [InlineData(0, "灵石见底", 0)]
    public void A_loss_is_told_as_the_purse_feels_it(int before, string told, int after)
    {
        Row("买回来", row => (row.r_name, row.r_num, row.success) = (["灵石"], [-60], ["[奖励]"]));
        player.addGoods4Bag("灵石", before);
        Load();
        Assert.Equal((told, after), (session.Actions.DoAction(other, player, "买回来", sd, null)!.tag, player.getLS_Num()));
    }

    [Fact]
    public void Whoever_has_no_charm_left_reads_so_though_the_catalogue_explains_the_word()
    {
        // Puts the attribute into the catalogue, where goods such as 灵草 are listed too. It must
        // still be treated as an attribute that has run out, while goods the player doesn't own
        // vanish from the text.
        ManageExplains.GI().getDicExplains()["魅力"] = new() { name = "魅力", type = "说明" };
        Row("袖口", row => (row.r_name, row.r_num, row.success) = (["灵草", "魅力"], [-1, -2], ["（[奖励]）"]));
        Load();
        Assert.Equal("（魅力见底）", session.Actions.DoAction(player, player, "袖口", sd, null)!.tag); // and nothing of grass that he hasn't got
    }

    [Fact]
    public void A_price_that_cannot_be_paid_changes_nothing()
    {
        // The condition is a price as well. 30 stones are fewer than 40, so the action is refused
        // and takes nothing. With 30 more there are 60, and 20 remain after paying. The limit of
        // one a year would block the second run if the refusal had counted.
        player.addGoods4Bag("灵石", 30);
        Row("拜访", row => (row.condiK, row.condiV, row.condi_a_cost, row.round_time) = (["灵石"], [40], [true], 1));
        var refused = Run("拜访")!;
        Assert.Equal((VK_Rel_A_E.基础消耗不满足, "灵石不足"), (refused.e, refused.tag));
        player.addGoods4Bag("灵石", 30);
        Assert.True(Run("拜访")!.isSuc); // the refusal was not counted
        Assert.Equal(20, player.getLS_Num());
    }

    [Theory]
    [InlineData(100, true)]
    [InlineData(0, false)]
    public void Whoever_brews_before_everybody_is_judged_by_his_own_hand(int gift, bool isSuccess)
    {
        // The factor runs from 0 to 2 over an aptitude of 0 to 100, so a chance of 50 becomes 100
        // or 0 and no luck is left. cond_is_to takes the aptitude from the receiver. The player
        // gets the opposite gift, so reading it from the wrong person would turn both cases round.
        Row("当堂开炉", row => (row.condiV, row.cond_f_K, row.cond_f_Range, row.cond_fRate, row.cond_is_to) = ([50], ["炼金资质"], ["0~100"], ["0~2"], [true]));
        (player.m_oLS.vk_zz, other.m_oLS.vk_zz) = (100 - gift, gift);
        Assert.Equal(isSuccess, Run("当堂开炉")!.isSuc);
    }

    [Fact]
    public void A_row_without_conditions_always_fails()
    {
        // Without condiK the chance of 100 in condiV has nothing to belong to, and the row counts
        // as failed.
        Row("空想", row => row.condiK = null);
        Assert.False(Run("空想")!.isSuc);
    }

    [Fact]
    public void A_preview_tells_everything_and_changes_nothing()
    {
        player.addGoods4Bag("灵石", 100);
        // The preview has three texts: results, price and results of failure. "快乐" is marked as
        // hidden and stays out, the broken relation isn't listed either, and a count of 0 is still
        // shown.
        Row("切磋", row =>
        {
            (row.cost, row.costV, row.round_time) = (["灵石"], [10], 1);
            row.r_name = ["修真资质", "好友度", "[断交]", "魅力", "快乐"];
            (row.r_num, row.r_type, row.r_isUnShow) = ([-3, 0, 1, 4, 2], ["", "", "", "失败", ""], [false, false, false, false, true]);
        });
        var preview = new VK_PlayerActionMsg(type: VK_PlayerActionMsg.Preview);
        Run("切磋", preview);
        Assert.Equal(("修真资质-3，好友度x0", "灵石x10", "魅力x4"), (preview.r_s, preview.c_s, preview.f_s));
        Assert.Equal(100, player.getLS_Num());
        // The row allows one use a year, so this run gets through only if the preview was not
        // counted.
        Assert.Equal(VK_Rel_A_E.默认, Run("切磋")!.e);
    }

    [Theory]
    [InlineData("", "", 1, 0, VK_Rel_A_E.每回合只能够一次)]
    [InlineData("", "", 0, 1, VK_Rel_A_E.游戏中次数已经满了)]
    [InlineData("酒", "酒", 1, 0, VK_Rel_A_E.每回合只能够一次)] // two rows, one counter
    [InlineData("", "酒", 1, 0, VK_Rel_A_E.默认)]
    public void Uses_are_limited_per_counter(string first, string second, int aYear, int aLife, VK_Rel_A_E expected)
    {
        Row("对饮", row => (row.addRoundType, row.round_time, row.game_time) = (first, aYear, aLife));
        Row("再饮", row => (row.addRoundType, row.round_time, row.game_time) = (second, aYear, aLife));
        Run("对饮");
        // Without a counter name a row counts for itself, so the same row has to be run again to
        // meet its limit. Two rows that both say "酒" share one count, and the second is refused
        // although it has not run yet.
        Assert.Equal(expected, Run(second == first && first == "" ? "对饮" : "再饮")!.e);
    }

    [Fact]
    public void After_three_opponents_a_year_is_tired_of_it()
    {
        Row("切磋", row =>
        {
            (row.type, row.addRoundType, row.resultTo) = (VK_RAOD_Type.随机, "切磋", ["真打", "收着"]);
            (row.cond_f_K, row.cond_f_Range, row.cond_fRate) = (["[今年几人]"], ["2~3"], ["1~0"]);
        });
        Row("真打", row => (row.addRoundType, row.success) = ("切磋", ["打"]));
        Row("收着", row => (row.addRoundType, row.success) = ("切磋", ["歇"]));
        List<string> told = [];
        for (var met = 0; met < 5; met++)
        {
            told.Add(Run("切磋")!.tag);
            // Enters one more opponent after each run. The runs therefore see 0, 1, 2, 3 and 4 of
            // them, which gives three fights and two rests.
            sd.m_oDicRoundA_Time[$"第{met}位"] = new() { ["切磋"] = 1 };
        }
        Assert.Equal(["打", "打", "打", "歇", "歇"], told);
    }

    [Fact]
    public void Rows_may_forgive_failures_or_never_refuse()
    {
        // UnFaildAddRound keeps failures out of the count, so a row that fails can be tried again
        // in spite of its limit. NeedAddRound does count, up to 3 here, but does not let the limit
        // refuse.
        Row("试剑", row => (row.round_time, row.UnFaildAddRound, row.condiV) = (1, true, [0]));
        Row("问安", row => (row.round_time, row.NeedAddRound) = (1, true));
        for (var i = 0; i < 3; i++)
        {
            Assert.Equal(VK_Rel_A_E.默认, Run("试剑")!.e);
            Assert.Equal(VK_Rel_A_E.默认, Run("问安")!.e);
        }
        Assert.Equal(3, sd.m_oDicRoundA_Time["韩雪"]["问安"]);
        Assert.False(sd.m_oDicRoundA_Time["韩雪"].ContainsKey("试剑"));
    }

    [Fact]
    public void A_random_row_only_decides_and_counts_nothing()
    {
        // The first target stands for success and the second for failure, and a chance of 0 picks
        // "下签". The use is written down for the row that was reached, even though the deciding row
        // has a limit of its own.
        Row("掷签", row => (row.type, row.resultTo, row.condiV, row.round_time) = (VK_RAOD_Type.随机, ["上签", "下签"], [0], 1));
        Row("上签");
        Row("下签", row => (row.success, row.round_time) = (["下下签"], 5));
        Assert.Equal("下下签", Run("掷签")!.tag);
        Assert.Equal(["下签"], sd.m_oDicRoundA_Time["韩雪"].Keys);
    }

    [Fact]
    public void The_player_confirms_first_where_the_row_wants_it()
    {
        Row("断交", row => (row.need_confim, row.failed, row.r_name, row.r_num) = (true, ["[接受者]会伤心。"], ["[断交]"], [1]));
        session.Actions.AddF(player, other, 30, sd);
        // CheckClick only asks: the question is taken from the failure text and the relation still
        // stands. The second call with need_agin is the confirmed one, and it ends the relation on
        // both sides.
        var asked = Run("断交", new(CheckClick: true))!;
        Assert.Equal((VK_Rel_A_E.需确定, "韩雪会伤心。"), (asked.e, asked.tag));
        Assert.True(player.m_oRelation_D.isHave("韩雪"));
        Run("断交", new(need_agin: true));
        Assert.False(player.m_oRelation_D.isHave("韩雪") || other.m_oRelation_D.isHave("我"));
    }

    /// <summary>
    /// The value's place within the range picks a factor between the two ends. 50 of 0~100 lies in
    /// the middle of 0~2, so 10 × 1 = 10. 2 of 100 gives 0.02 and 0.2 pieces, which is raised to 1.
    /// A word that names no attribute leaves the count as it is.
    /// </summary>
    [Theory]
    [InlineData("魅力", "0~100", "0~2", 50, 10, 10)]
    [InlineData("魅力", "0~100", "0~2", 100, 10, 20)]
    [InlineData("魅力", "20~40", "1~3", 10, 10, 10)] // below its range: the lower end
    [InlineData("魅力", "10~10", "0.5~3", 99, 10, 30)] // no range at all: the upper end
    [InlineData("魅力", "0~100", "0~1", 2, 10, 1)] // never less than 1
    [InlineData("无", "0~100", "0~1", 2, 10, 10)]
    public void Modifiers_scale_results(string word, string range, string factor, int charm, int count, int expected)
    {
        player.m_uMeiLi = charm;
        Row("指点", row =>
        {
            (row.r_name, row.r_num, row.r_isFrom) = (["灵草"], [count], [true]);
            (row.r_fixK, row.r_fixRange, row.r_fixRate) = ([word], [range], [factor]);
        });
        Run("指点");
        Assert.Equal(expected, player.getGoodNum("灵草"));
    }

    /// <summary>
    /// The purse of the other person is what counts. A tenth of 300 is 30, and the sign of the
    /// count makes it a loss. A tenth of 20 would be 2, but 5 is told, so small purses meet a lower
    /// limit.
    /// </summary>
    [Theory]
    [InlineData("[身价灵石]", -1, 300, "灵石-30")]
    [InlineData("[身价灵石]", 1, 20, "灵石x5")]
    public void Worth_is_a_tenth_of_the_purse(string word, int count, int stones, string text)
    {
        other.addGoods4Bag("灵石", stones);
        Row("劫道", row => (row.r_name, row.r_num) = ([word], [count]));
        var preview = new VK_PlayerActionMsg(type: VK_PlayerActionMsg.Preview);
        Run("劫道", preview);
        Assert.Equal(text, preview.r_s);
    }

    /// <summary>
    /// The realm of the fixture ends at 12000. 11900 + 500 would be 12400 and stops there. Whoever
    /// already stands above the limit keeps his 90000, so limiting the sum must not pull him down.
    /// </summary>
    [Theory]
    [InlineData(11900, 500, 12000)] // up to the tribulation
    [InlineData(90000, 500, 90000)] // nobody loses what he has
    [InlineData(100, 500, 600)]
    public void Experience_grows_to_the_next_tribulation(int start, int gain, int end)
    {
        other.m_uXiuZhenExp = start;
        Row("讲道", row => (row.r_name, row.r_num) = (["修真经验"], [gain]));
        Run("讲道");
        Assert.Equal(end, other.m_uXiuZhenExp);
    }

    [Fact]
    public void The_dead_leave_the_world_and_the_player_ends_it()
    {
        // The first row strikes the receiver, the second the one who acts. The other person is
        // removed from the save, whereas the player stays in it and isGameEnd is set.
        Row("暗算", row => (row.r_name, row.r_num) = (["[人物死亡]"], [1]));
        Row("殒落", row => (row.r_name, row.r_num, row.r_isFrom) = (["[人物死亡]"], [1], [true]));
        Run("暗算");
        Assert.Equal(["我"], sd.m_dicPD.Keys);
        Run("殒落");
        Assert.Equal(["我"], sd.m_dicPD.Keys);
        Assert.True(sd.isGameEnd);
    }

    [Fact]
    public void An_event_is_remembered_once_and_opens_rows_that_ask_for_it()
    {
        Row("见闻", row => (row.r_name, row.r_num, row.r_isPassDelE) = (["[事件-奇遇]"], [1], [true]));
        Assert.Null(session.Rules.getPD4Target("自己", "", ["[事件-奇遇]"], player, sd));
        Run("见闻");
        Run("见闻");
        // The event is stored as "[奇遇]", without the "事件-" of the reward word, and r_isPassDelE
        // arrives as isPassRemove. The condition uses the long form: it yields nobody before the
        // event and the player afterwards.
        Assert.True(sd.m_dicEvent["[奇遇]"].isPassRemove);
        Assert.Same(player, session.Rules.getPD4Target("自己", "", ["[事件-奇遇]"], player, sd));
    }
}
