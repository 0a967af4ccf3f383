/*
 * Checks how the action table picks events by weight, by date and by tags on the people involved.
 * Event writes a row for the weighted draw and Dated turns one into a dated row; Draw loads the
 * rows and returns the name drawn, or null if nothing fits. The life in sd remembers what was
 * told, how often and when, so draws in one test influence each other unless that memory is
 * cleared. Most tests leave a single candidate, so that null or not null answers the question.
 */
namespace Varnok.Tests;

/// <summary>What happens by itself, by weight and by date.</summary>
public sealed class ActionEventTests : ActionFixture
{
    /// <summary>
    /// By default the player is the target, so the row can happen to anybody; change runs last and
    /// may override this.
    /// </summary>
    VK_RelationActionOneD Event(string name, int weight, Action<VK_RelationActionOneD>? change = null) => Row(name, row =>
    {
        (row.auto_key, row.auto_weight, row.target_pd, row.target_type) = ("事件", weight, "自己", "名称");
        change?.Invoke(row);
    });

    string? Draw()
    {
        Load();
        return session.ActionTable.getD4Event(sd, ["事件"])?.vk_d.name;
    }

    [Fact]
    public void Events_come_by_their_weight_among_those_that_can_happen()
    {
        Event("常事", 3);
        Event("少事", 1);
        Event("无人", 1000, row => (row.target_pd, row.target_type) = ("掌门", "职业"));
        // Its tag asks for an event that this life has not had, so even a weight of 1000 gives it
        // no share.
        Event("不到时候", 1000, row => row.target_limit = ["[事件-成年]"]);
        Event("从不", 0);
        var often = Enumerable.Range(0, 4000).Count(_ =>
        {
            // Forgets what was told, because otherwise the draws would take turns and not follow
            // the weights.
            sd.m_dicTold.Clear();
            return Draw() == "常事";
        });
        // Weights 3 and 1 give 3000 of 4000 on average; the spread is about 27, so 150 either way
        // leaves chance hardly any room.
        Assert.InRange(often, 2850, 3150);
    }

    [Fact]
    public void What_can_come_back_waits_until_the_others_came()
    {
        foreach (var name in (string[])["一", "二", "三"]) Event(name, 100);
        Event("难得", 1);
        string?[] drawn = [.. Enumerable.Range(0, 12).Select(_ => Draw())];
        // Each four draws in a row bring all four events, so even the one of weight 1 comes once a
        // round, whatever the others weigh.
        Assert.All(drawn.Chunk(4), round => Assert.Equal(4, round.Distinct().Count()));
    }

    [Theory]
    [InlineData("[新婚]", "夫妻", 10, true)]
    [InlineData("[新婚]", "夫妻", 6, false)]
    [InlineData("[新婚]", "相识", 10, false)]
    [InlineData("[老夫老妻]", "夫妻", 2, true)]
    [InlineData("[老夫老妻]", "夫妻", 6, false)]
    [InlineData("[独身]", "夫妻", 2, false)]
    [InlineData("[独身]", "相识", 2, true)]
    public void Years_of_marriage_decide_what_happens_at_home(string tag, string relation, int since, bool comes)
    {
        player.m_uAge = other.m_uAge = 40;
        // A relation is kept by both people, so it is set from either side.
        foreach (var (one, two) in ((M_PData, M_PData)[])[(player, other), (other, player)])
            one.m_oRelation_D.SetRelation(two.getName(), relation, 1, sd);
        // The year of the wedding: 10 counts as newly wed, 2 as long married and 6 as neither. It
        // is set for mere acquaintances too, so there the relation has to decide.
        sd.Weddings[other.getName()] = since;
        // Both nicknames are 邻居, so the row finds its target under any relation and only the tag
        // can turn it away.
        session.RelationKinds.m_oData.name_data[relation] = new() { name = relation, nick1 = "邻居", nick2 = "邻居" };
        Event("隔着一张桌子", 1, row => (row.target_pd, row.target_type, row.target_limit) = ("邻居", "关系", [tag]));
        Assert.Equal(comes, Draw() != null);
    }

    [Theory]
    [InlineData("[炼成过]", 1, 0)]
    [InlineData("[炼出名]", 12, 11)]
    public void Nobody_talks_of_a_furnace_that_gave_nothing(string tag, int enough, int tooFew)
    {
        New.Item("淬体丹", "丹药");
        Event("丹香", 1, row => row.target_limit = [tag]);
        for (var i = 0; i < tooFew; i++) LifeSum.Brew(sd, "吹灯丹");
        Assert.Null(Draw());
        // For [炼出名] eleven 吹灯丹 are too few and one 淬体丹 makes twelve, so brews of different pills
        // add up.
        for (var i = tooFew; i < enough; i++) LifeSum.Brew(sd, "淬体丹");
        Assert.NotNull(Draw());
    }

    [Fact]
    public void Whoever_has_only_made_a_book_has_no_first_pills()
    {
        // Its kind is 内功, so making it is no pill brewed for [炼成过].
        New.Item("绕磨步", "内功");
        Event("头一炉整丹", 1, row => row.target_limit = ["[炼成过]"]);
        LifeSum.Brew(sd, "绕磨步");
        Assert.Null(Draw());
    }

    [Theory]
    [InlineData(2, true)]
    [InlineData(3, false)]
    public void In_those_days_means_some_years_ago(int since, bool comes)
    {
        Event("坛子里的石头", 1, row => row.target_limit = ["[十年前-泡着的石头]"]);
        // An event that never happened has no year to count from, so nothing comes.
        Assert.Null(Draw());
        // Year 2 lies just far enough back for the tag; year 3 is one too late.
        sd.m_dicEvent["[泡着的石头]"] = new("[泡着的石头]", "默认", false) { year = since };
        Assert.Equal(comes, Draw() != null);
    }

    [Fact]
    public void A_date_may_come_later_in_some_lives_and_comes_once()
    {
        Row("口信", row =>
        {
            Dated(row, "3.1.1");
            row.auto_late = 5;
        });
        Load();
        HashSet<int> years = [];
        for (var life = 0; life < 60; life++)
        {
            sd.m_dicTold.Clear();
            // Single fails if the message comes twice in a life or not at all within 20 years.
            years.Add(Enumerable.Range(1, 20).Single(year => session.ActionTable.getTimeD($"{year}.1.1", sd).a_d != null));
        }
        // Year 3 and up to 5 later gives six possible years. If all are equally likely, 60 lives
        // miss one of them about once in 10,000 runs.
        Assert.Equal([3, 4, 5, 6, 7, 8], years.Order());
    }

    [Fact]
    public void A_life_of_last_year_remembers_its_wedding_and_its_furnace()
    {
        (sd.m_dicTold["结发·韩雪"], sd.m_dicTold["成炉·吹灯丹"], sd.m_dicTold["别的"]) = (12, 3, 1);
        // Moves the 结发· and 成炉· entries out of m_dicTold into the places where weddings and brews
        // are now kept; other entries stay.
        LifeSum.TakeOver(sd);
        LifeSum.TakeOver(sd); // the next time there is nothing left to take
        // Still 3 brews after the second call, not 6 and not 0.
        Assert.Equal((12, 3), (sd.Weddings["韩雪"], LifeSum.BrewsOf(sd)));
        Assert.Equal("别的", Assert.Single(sd.m_dicTold).Key);
    }

    [Fact]
    public void A_drawn_event_counts_before_it_runs()
    {
        Event("一年一次", 1, row => row.round_time = 1);
        Assert.Equal("一年一次", Draw());
        // Nothing ran the event, yet it is used up: the draw itself counts it.
        Assert.Null(Draw());
        // Emptying the count for the round makes the event possible again.
        sd.m_oDicRoundA_Time.Clear();
        Assert.Equal("一年一次", Draw());
    }

    [Theory]
    [InlineData("11.1.1", "成人礼")]
    [InlineData("12.1.1", "长夏")]
    [InlineData("15.1.1", "长夏")]
    [InlineData("16.1.1", null)]
    public void A_single_day_wins_over_a_range(string date, string? name)
    {
        Row("长夏", row => Dated(row, "10.1.1~15.1.1"));
        Row("成人礼", row => Dated(row, "11.1.1"));
        Load();
        // Asked five times, because a fair draw between two rows would pass a single check half
        // the time. The last day of the range still belongs to it; the 16th year doesn't.
        for (var i = 0; i < 5; i++) Assert.Equal(name, session.ActionTable.getTimeD(date, sd).a_d?.name);
    }

    /// <summary>
    /// A single day or a range joined by ~ goes into auto_data.
    /// </summary>
    static void Dated(VK_RelationActionOneD row, string days) =>
        (row.auto_key, row.auto_data, row.auto_weight, row.auto_rand, row.target_pd) = ("时间", days, 1, 100, "自己");

    [Fact]
    public void A_rival_turns_to_the_players_closest_friend_of_the_other_sex()
    {
        var rival = Meet("情敌", 90, isFeMale: false);
        // Closer than 沈青, but passed over because of the 师徒 relation set next.
        Meet("师姐", 80, isFeMale: true).m_oRelation_D.m_sZhuiQiu = "";
        player.m_oRelation_D.SetRelation("师姐", "师徒", 1, sd);
        // Passed over at 17.
        Meet("小妹", 70, isFeMale: true).m_uAge = 17;
        var closest = Meet("沈青", 60, isFeMale: true);
        Meet("故人", 99, isFeMale: true);
        // The friendship of 99 stays with the player, but whoever is missing from m_dicPD cannot
        // be chosen, which leaves 沈青 with 60.
        sd.m_dicPD.Remove("故人"); // dead, and not forgotten
        Event("横刀", 1, row =>
        {
            (row.to_target, row.target_pd, row.target_type) = (ActionKeywords.ClosestOfOtherSex, "大师兄", "职业");
        });
        // The row looks for its actor by this job, so the rival becomes f_pd and the friend to_pd.
        rival.m_oJob = "大师兄";
        Load();
        var found = session.ActionTable.getD4Event(sd, ["事件"])!;
        Assert.Equal((rival, closest, true), (found.f_pd, found.to_pd, found.isPlayerMsg));
    }

    [Theory]
    [InlineData("普通弟子", "职业", false)]
    [InlineData("", "同地位", false)]
    [InlineData("娘子", "关系", true)]
    public void What_could_happen_with_anybody_leaves_out_the_one_at_home(string target, string kind, bool comes)
    {
        // 韩雪 is the only one who could fit and is now the spouse. A job or equal rank passes over
        // the spouse, while the nickname 娘子 asks for just that person.
        player.m_oRelation_D.SetRelation("韩雪", "夫妻", 2, sd);
        session.RelationKinds.m_oData.name_data["夫妻"] = new() { name = "夫妻", nick1 = "夫君", nick2 = "娘子" };
        Event("问路", 1, row => (row.target_pd, row.target_type) = (target, kind));
        Assert.Equal(comes, Draw() != null);
    }

    M_PData Meet(string name, int friend, bool isFeMale)
    {
        var person = New.Person(name);
        person.isFeMale = isFeMale;
        sd.m_dicPD[name] = person;
        player.m_oRelation_D.AddF(name, friend, sd);
        return person;
    }

    [Theory]
    [InlineData("[好友度极低]", 20, true)]
    [InlineData("[好友度极低]", 21, false)]
    [InlineData("[好友度极低]", -1, true)] // a stranger
    [InlineData("[相识]", -1, false)]
    [InlineData("[相识]", 0, true)]
    [InlineData("[非相识]", 0, false)]
    [InlineData("[只是相识]", -1, false)]
    [InlineData("[只是相识]", 0, true)]
    [InlineData("[非宿敌]", 5, true)]
    [InlineData("事件-无括号", 5, true)] // no tag at all
    public void Tags_sort_out_candidates(string tag, int friend, bool isKept)
    {
        // -1 stands for a stranger: no friendship is entered at all, which is not the same as a
        // friendship of 0.
        if (friend >= 0) player.m_oRelation_D.AddF("韩雪", friend, sd);
        // 韩雪 is the one candidate with this job, so the tag alone decides between that person and
        // nobody.
        Assert.Equal(isKept, session.Rules.getPD4Target("普通弟子", "职业", [tag], player, sd) == other);
    }

    [Theory]
    [InlineData("师徒")]
    [InlineData("夫妻")]
    [InlineData("宿敌")]
    public void Whoever_is_closer_is_no_mere_acquaintance(string relation)
    {
        // Each of these relations goes beyond acquaintance, so [只是相识] leaves nobody.
        player.m_oRelation_D.SetRelation("韩雪", relation, 1, sd);
        Assert.Null(session.Rules.getPD4Target("普通弟子", "职业", ["[只是相识]"], player, sd));
    }
}
