/*
 * Checks what reward words such as "[五行资质]" or "[双修]" turn into once realms, arts and goods come
 * from the game's own data. The constructor starts the game and then puts a table with a single
 * row in place of the shipped one. Tests rewrite that row through The and either compute its
 * rewards with Lines, apply one reward with FlushOne, or run the whole action with DoAction. The
 * remaining tests ask the action and rule methods directly about tribulations, masters and
 * remembered events.
 */
namespace Varnok.Tests;

/// <summary>Results that depend on the persons, with the game's own realms, arts and goods.</summary>
public sealed class ActionRewardTests : ActionFixture
{
    public ActionRewardTests()
    {
        // StartGame must come before Load, because it brings in the shipped action table, which
        // Load then replaces with this one. The other way round "行" would be looked up among the
        // shipped rows.
        session.StartGame();
        Row("行", row => (row.r_name, row.r_num) = (["[修真]"], [1]));
        Load();
    }

    VK_RelationActionOneD The => table.data["0"];

    /// <summary>What the row would bring.</summary>
    Dictionary<string, double> Lines(string word, int count, bool isFrom = false)
    {
        // Rewrites the shared row, clones it into a run marked as successful and returns the
        // reward lines that flushRewardList collects, without going through DoAction. With isFrom
        // the one who acts receives them, otherwise the other person. ToDictionary throws if a
        // name comes twice, so a reward must not be listed in two lines.
        The.r_name = [word];
        The.r_num = [count];
        The.r_isFrom = [isFrom];
        var run = new ActionRun(The.Clone(), player, other, sd) { IsSuccess = true };
        session.Actions.flushRewardList(run);
        return run.Rewards.ToDictionary(line => line.name, line => line.num);
    }

    [Fact]
    public void Aptitudes_are_spread_and_add_up()
    {
        // The spread is random, hence thirty rounds. The sums are fixed: five points per count for
        // the elements (2 gives 10) and two per count for the other aptitudes (3 gives 6). A
        // failed treatment stays between -5 and -1 although the count is 9.
        for (var i = 0; i < 30; i++)
        {
            var elements = Lines("[五行资质]", 2);
            Assert.Equal(10, elements.Values.Sum());
            Assert.All(elements.Keys, name => Assert.Contains(name, session.Rules.list_wh));
            Assert.Equal(6, Lines("[修炼资质]", 3).Values.Sum());
            Assert.InRange(Lines("[治疗失败]", 9).Values.Single(), -5, -1);
        }
    }

    /// <summary>
    /// Experience is held at both ends: 500 - 900 would be -400 and becomes 0, and 29,900 + 300
    /// would be 30,200 and becomes 30,000.
    /// </summary>
    [Theory]
    [InlineData(500, 300, 800)]
    [InlineData(500, -900, 0)] // nobody owes experience
    [InlineData(29_900, 300, 30_000)] // up to the end of 金丹, though nobody counted his tribulations
    public void Others_grow_and_fall_with_what_happens_to_them(int before, int change, int after)
    {
        other.XiuZhenExp = before;
        session.Actions.FlushOne("修真经验", change, player, other, new(), sd);
        Assert.Equal(after, other.XiuZhenExp);
    }

    [Theory]
    [InlineData(100, "修真经验x40")]
    [InlineData(40, "修真经验x40")]
    [InlineData(15, "修真经验x15")]
    [InlineData(0, "瓶颈未破，修为不长")]
    public void Only_experience_that_counts_is_told(int room, string told)
    {
        player.m_bIsPlayer = true;
        // Places the player exactly room points below his next tribulation. A gain of 40 fits into
        // 100 or 40, shrinks to 15 when that is what is left, and at 0 gives way to a sentence of
        // its own.
        player.XiuZhenExp = session.Realms.getCanToJJ(player.m_uJJ_Idx).to - room;
        (The.r_name, The.r_num, The.success) = (["修真经验"], [40], ["[奖励]"]);
        (The.condiK, The.condiV) = (["随机"], [100]);
        Assert.Equal(told, session.Actions.DoAction(player, player, The.name, sd, null)!.tag);
    }

    /// <summary>
    /// "[修炼经验]" brings 150 of both kinds here, and the plain 500 is added to the matching one: 150
    /// + 500 is told as 650 instead of as two entries of the same name.
    /// </summary>
    [Fact]
    public void What_two_results_bring_is_told_as_one()
    {
        (The.r_name, The.r_num, The.success) = (["[修炼经验]", "修真经验"], [1, 500], ["[奖励]"]);
        (The.condiK, The.condiV) = (["随机"], [100]);
        Assert.Equal("炼体经验x150，修真经验x650", session.Actions.DoAction(player, other, The.name, sd, null)!.tag);
    }

    /// <summary>
    /// Promotion and demotion move one step along the ranks. At the top and at the bottom the job
    /// stays as it was.
    /// </summary>
    [Theory]
    [InlineData("[高升]", "内门弟子", "供奉")]
    [InlineData("[高升]", "大长老", "大长老")]
    [InlineData("[贬降]", "内门弟子", "普通弟子")]
    [InlineData("[贬降]", "普通弟子", "普通弟子")]
    public void A_place_in_the_sect_is_won_and_lost(string word, string before, string after)
    {
        other.m_oJob = before;
        session.Actions.FlushOne(word, 1, player, other, new(), sd);
        Assert.Equal(after, other.m_oJob);
    }

    [Theory]
    [InlineData(0, 150)]
    [InlineData(1, 150)]
    [InlineData(3, 800)]
    [InlineData(6, 3500)]
    public void Advice_grows_with_the_realm(int realm, int experience)
    {
        // With isFrom the player is the one who gains, so his own experience sets the realm.
        // ExperienceOf gives 0 where no row fits, because null plus 1 stays null and the ?? takes
        // over.
        player.m_uBodyExp = player.m_uXiuZhenExp = ExperienceOf(realm);
        var lines = Lines("[请教]", 1, isFrom: true);
        Assert.Equal((experience, experience), (lines["修真经验"], lines["炼体经验"]));
    }

    [Fact]
    public void A_master_first_gives_what_his_pupil_does_not_know()
    {
        string[] arts = [.. VK_Gen.GI().getListD4JJ_Idx("武技", 1, 0)!.Select(book => book.name).Take(2)];
        foreach (var art in arts) other.learnNewWG(true, art, 0, isAddBag: true);
        string? Given() => session.Actions.getPD_GF(other, 1, ["武技"], player);
        player.learnNewWG(true, arts[0], 0, isAddBag: true);
        // The player knows the first art, so twenty random draws must all give the second. Once
        // that book is in his bag he lacks neither, and the choice is open to both again.
        for (var i = 0; i < 20; i++) Assert.Equal(arts[1], Given());
        player.addGoods4Bag(arts[1], 1);
        Assert.Contains(Given(), arts); // one more of them makes better
    }

    /// <summary>Just inside the realm: its first point still belongs to the one below.</summary>
    static int ExperienceOf(int realm) =>
        XiuLianJingJie.GI().m_oData.data.Values.FirstOrDefault(row => row.type == 0 && row.JJ_Idx == realm)?.from + 1 ?? 0;

    /// <summary>
    /// The numbers follow 150 × 3 × others / own, with 300 as the upper limit: 200 against 1000
    /// gives 90, and 1000 against 1000 would give 450 but is held at 300. Two persons without
    /// strength get the plain 150, so zero against zero is a case of its own.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 150)] // as strong as each other
    [InlineData(1000, 1000, 300)] // three times as much, held at twice
    [InlineData(1000, 200, 90)]
    [InlineData(1000, 0, 0)]
    public void Two_cultivate_by_how_strong_the_other_is(int own, int others, int experience)
    {
        (player.m_uBodyExp, other.m_uBodyExp) = (own, others);
        Assert.Equal(experience, Lines("[双修]", 1)["修真经验"]);
    }

    [Theory]
    [InlineData("[等阶人阶秘籍]", 0)]
    [InlineData("[等阶地阶秘籍]", 1)]
    public void Art_books_fit_the_realm(string word, int grade)
    {
        // The receiver's body experience decides the realm of the book, while the word decides its
        // grade. That is why both cases expect realm 3 and differ in br_lv.
        other.m_uBodyExp = ExperienceOf(3);
        var book = Lines(word, 1).Keys.Single();
        Assert.Equal(3, ManageExplains.GI().getExplainByName(book)!.JJ_Idx);
        Assert.Equal(grade, ManageWuGong.GI().getBRByName(book)!.br_lv);
    }

    [Fact]
    public void A_year_of_practice_uses_up_pills_and_pays_nothing_else()
    {
        other.initWG(true);
        other.m_uX_ZhiZi = 50;
        var pill = ManageExplains.GI().getExplainByTypeIdx("丹药", 1, "修真速度")!.name;
        other.addGoods4Bag(pill, 12);
        // The pill condition is also a price here, because condi_a_cost is true. One year takes
        // all twelve pills although condiV asks for 1.
        The.r_name = ["[修真]"];
        (The.condiK, The.condiV, The.condi_a_cost, The.r_isFrom) = (["[修真丹药]"], [1], [true], null);

        // Runs the row once on the other person alone and measures the gain from his experience,
        // not from the told text. The row is shared, so what is changed on it between two calls
        // applies to the second.
        double Practise()
        {
            var before = other.m_uXiuZhenExp;
            Assert.True(session.Actions.DoAction(other, other, "行", sd, null)!.isSuc);
            return other.m_uXiuZhenExp - before;
        }
        var withPills = Practise();
        Assert.Equal(0, other.getGoodNum(pill));
        The.condiK = ["随机"];
        The.condiV = [100];
        The.condi_a_cost = null;
        // Twelve pills must have been worth at least one point each: the year without them may
        // bring at most withPills - 12, and at least 1.
        Assert.InRange(Practise(), 1, withPills - 12);
    }

    [Theory]
    [InlineData(0, "筑基雷劫", "筑基雷劫")]
    [InlineData(3, "3", "金丹第一道雷劫")]
    [InlineData(9, "9", "金丹第三道雷劫")]
    public void Tribulations_are_named_after_their_realm(int index, string end, string said)
    {
        other.m_uJJ_Idx = index;
        var name = session.Actions.getLeiJieN(other);
        // The name is the key under which the opponent is found, while the title is what a reader
        // sees. Index 3 has a name ending in "3" but is told as the first tribulation of 金丹.
        Assert.EndsWith(end, name);
        Assert.Equal(said, session.Actions.TribulationTitle(other));
        Assert.NotNull(ManagePerson.GI().getPDByName(name)); // its opponent waits
    }

    [Fact]
    public void The_chance_of_a_tribulation_follows_strength()
    {
        Assert.Equal((0, 0), (session.Actions.getDuJieRate(other), session.Actions.getDuJieUpRate(other)));
        other.m_uBodyExp = other.m_uXiuZhenExp = 100000;
        Assert.Equal((60, 100), (session.Actions.getDuJieRate(other), session.Actions.getDuJieUpRate(other)));
    }

    [Fact]
    public void The_player_gets_a_master_who_may_teach()
    {
        // An ordinary disciple must not be chosen as master, so the elder is the one candidate
        // left. Assert.Single also proves that no relation with the disciple came along.
        other.m_oJob = "普通弟子";
        var elder = New.Person("莫问");
        elder.m_oJob = "长老";
        sd.m_dicPD["莫问"] = elder;
        session.Actions.GenRel(sd);
        var known = Assert.Single(player.m_oRelation_D.dic).Value;
        Assert.Equal(("莫问", "师徒", 1), (known.n, known.relation, known.rel_pos));
        Assert.InRange(known.friend, 20, 99);
    }

    [Fact]
    public void Of_an_event_with_somebody_one_may_ask_whether_he_still_lives()
    {
        (The.r_name, The.r_num) = (["[事件-甲]"], [1]);
        (The.condiK, The.condiV) = (["随机"], [100]);
        // The other person acts and the player receives, so the event ties the player to him.
        // isInLimit4EventCondi answers true when a condition bars the way: "[在世-甲]" turns true
        // once that person is gone from the save, while "[事件-甲]" stays false because the event
        // itself is still remembered.
        player.m_bIsPlayer = true;
        session.Actions.DoAction(other, player, The.name, sd, null);
        Assert.False(session.Rules.isInLimit4EventCondi(["[在世-甲]"], player, sd));
        sd.m_dicPD.Remove(other.getName());
        Assert.True(session.Rules.isInLimit4EventCondi(["[在世-甲]"], player, sd));
        Assert.False(session.Rules.isInLimit4EventCondi(["[事件-甲]"], player, sd));
    }

    [Fact]
    public void What_two_have_been_through_goes_on_between_them()
    {
        var stranger = New.Person("莫问");
        // A local function, so the filter runs anew at each call. Before the event nobody passes,
        // and afterwards the stranger is still dropped because he had no part in it.
        List<M_PData> Asked() => session.Rules.fixLimitListPD([stranger, other], ["[当年-甲]"], player, sd);
        Assert.Empty(Asked());
        (The.r_name, The.r_num) = (["[事件-甲]"], [1]);
        (The.condiK, The.condiV) = (["随机"], [100]);
        session.Actions.DoAction(other, player, The.name, sd, null);
        Assert.Equal([other], Asked());
    }
}
