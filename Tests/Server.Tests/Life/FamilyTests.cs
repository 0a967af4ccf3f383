/*
 * Drives a test world from both sides and checks what time, birth, marriage, inheritance,
 * ascension, encounters and visiting guests leave in a player's save. Begin creates the player 林远;
 * the tests then send requests through guest, reach behind them with world.Change and
 * world.Rules.Do, and move the clock with world.Pass. What came of it is read from the answer,
 * from the messages gathered in guest.Heard, or from a fresh save. Tests about what a player sees
 * open a game session, act inside game.Run and wait with Playing.Until. A passed span often shows
 * its effects only with the next request, so a Base request frequently follows a Pass.
 */
using Varnok.Tools;

namespace Varnok.Server.Tests;

/// <summary>Encounters, a family, and guests: what time brings, and who may take part.</summary>
public sealed class FamilyTests : WorldTests
{
    /// <summary>
    /// Length of a game year in seconds of world time: ages, waits and due dates here are multiples
    /// or fractions of it.
    /// </summary>
    const int Year = Homes.Year;

    /// <summary>
    /// The connection of 林远. Begin fills it before a test body runs, hence the null!, and tests
    /// that restart the world put a new visitor here before they go on asking.
    /// </summary>
    Visitor guest = null!;

    protected override async Task Begin()
    {
        guest = await world.Guest("林远");
        // Fixes the sex, so that tests in which he marries 林巧儿 don't depend on how a guest starts
        // out. Tests about a heroine set it to true themselves.
        await world.Change("林远", who => who.Person.isFeMale = false);
    }

    /// <summary>
    /// Parses inside Rules.Do, as other uses of the game's own classes here do. The ! only quiets
    /// the compiler: a text that parses to null would fail at the caller's first use of it.
    /// </summary>
    Task<SaveData> Read(string save) => world.Rules.Do(() => G_Fun.getObFromJosn<SaveData>(save)!);

    /// <summary>
    /// Enters the game anew and parses the save in the answer. Each call is therefore a request of
    /// its own and gives a separate object: changing it changes nothing in the world, and a copy
    /// taken before a Pass or a Change stays as it was.
    /// </summary>
    async Task<SaveData> Save() => await Read(await guest.Enter());

    /// <summary>
    /// Puts a son into the save of the given character and returns that same object, so a caller
    /// can go on to alter his birth, father or birth name. A person already kept under the name is
    /// replaced. Despite the method's name the age is free, and some tests pass 0 or 1. Call it
    /// inside world.Change, where the character is at hand.
    /// </summary>
    PD_SD GrownSon(Character who, string name, int age = 20)
    {
        var son = who.Save.m_dicPD_SD[name] = world.Rules.Family.Person(name, age);
        son.e = son.preE = PD_SD_E.PD_Son;
        return son;
    }

    /// <summary>A child goes to the first world of the other realm, and the player with him. The child's name.</summary>
    async Task<string> SendChildToOtherRealm()
    {
        // First throws if no world of this rank is offered, so a change in the list of worlds
        // shows up here and not in a later assertion.
        int near = (await guest.Ask(RealmMessages.Worlds, new())).listR.First(one => one.jj_idx == 1).id;
        await guest.Ask(RealmMessages.Depart, new() { r_id = near, zy = -1 });
        await world.Rules.Do(() => world.Rules.Data.Change($"DELETE FROM daily WHERE key = '远亲'")); // whoever went is a child of his
        // The child's save is a separate one with its own player. His name is what callers hand to
        // world.Change to alter him instead of his ancestor.
        return (await Read((await guest.Ask(RealmMessages.Child)).sd)).m_oPlayer!.getName();
    }

    /// <summary>Plays the story at the ferry to the end at which two leave together.</summary>
    async Task LeaveTheFerryTogether(string groom = "林远")
    {
        Assert.True((await guest.Ask(DungeonMessages.Enter, new() { fb_id = "31" })).isSuc);
        // Writes the two memories that the choice below needs, instead of playing the scenes that
        // leave them. They go to the groom by name, because in the other realm it is the child who
        // plays the story and not 林远.
        await world.Change(groom, who =>
        {
            foreach (string memory in (string[])["副本_桥通", "副本_巧儿开铺"]) who.Save.AddFuBenCondi(memory);
        });
        Assert.True((await guest.Ask(NodeMessages.Run, new() { f_id = "10026", id = "10027", x = 0, y = 0 })).isSuc);
        // Ends the run, so that the caller finds the player outside and can enter or ask for other
        // things.
        await guest.Ask(DungeonMessages.Leave, new());
    }

    /// <summary>
    /// Eight yearly rounds, from age 20 to 27. In each, both sons have their wish fulfilled and
    /// draw another, which must differ from their own last one and, once both have drawn, from the
    /// brother's.
    /// </summary>
    [Fact]
    public async Task Brothers_wish_for_different_things_and_for_another_one_each_year() => await world.Change("林远", who =>
    {
        PD_SD[] sons = [GrownSon(who, "林一"), GrownSon(who, "一林")];
        for (int age = 20; age < 28; age++)
        {
            foreach (var son in sons)
            {
                int last = son.a;
                son.a = 0; // he got it
                // Draw is handed the whole house, and that is how it can see the brother's wish.
                // The first son draws against what his brother still wants from last year, the
                // second against what the first has just drawn.
                son.a = ChildMa.GI().Draw(son, age, who.Save.m_dicPD_SD.Values);
                Assert.NotEqual(last, son.a);
            }
            Assert.NotEqual(sons[0].a, sons[1].a);
        }
    });

    /// <summary>
    /// Follows five brothers year by year until the last is grown up, and gathers each wish of
    /// their childhood with the name of the one who had it. A pair that occurs twice means that
    /// somebody was given the same wish again.
    /// </summary>
    [Fact]
    public async Task Of_brothers_who_are_two_years_apart_none_has_the_same_wish_again_before_he_is_grown_up() => await world.Change("林远", who =>
    {
        const int between = 2;
        // Places count from the eldest: 林一 gets age 2 * (4 - 0) = 8, 林五 gets 2 * (4 - 4) = 0. Draw
        // is told the age separately in the loop, which starts at the eldest's birth.
        PD_SD[] sons = [.. "一二三四五".Select((name, place) => GrownSon(who, "林" + name, age: between * (4 - place)))];
        List<(string, int)> had = [];
        for (int year = 0; year < Romance.AdultAge + sons.Length * between; year++)
        {
            // A son at place p is born in year 2 * p, so in year 5 the first three are there, aged
            // 5, 3 and 1. Those still unborn must not be passed to Draw, since their wishes would
            // count as held in the house.
            List<PD_SD> born = [.. sons.Where((_, place) => year >= place * between)];
            foreach (var (place, son) in born.Index())
            {
                int age = year - place * between;
                son.a = ChildMa.GI().Draw(son, age, born);
                // Only childhood is recorded: a grown man may come back to an old wish without
                // failing the test.
                if (age < Romance.AdultAge) had.Add((son.n, son.a));
            }
        }
        Assert.Distinct(had);
    });

    [Fact]
    public async Task Whoever_goes_home_with_her_has_come_to_the_end_of_the_day_at_the_ferry()
    {
        Assert.True((await guest.Ask(DungeonMessages.Enter, new() { fb_id = "31" })).isSuc);
        await world.Change("林远", who =>
        {
            // Puts the two fights behind him without playing them, which together with the memory
            // below opens the choice that the test is about.
            foreach (string beaten in (string[])["10007", "10015"]) world.Rules.Runs.HasHappened(who, world.Rules.Maps.Of(31).Node(beaten)!);
            who.Save.AddFuBenCondi("副本_桥通");
        });
        Assert.True((await guest.Ask(NodeMessages.Run, new() { f_id = "10040", id = "10041", x = 0, y = 0 })).isSuc);
        await guest.Ask(DungeonMessages.Leave, new());
        // Going home with her has used up one journey of the day and left a friendship of 25. The
        // counted journey is what turns him away on the next line.
        await world.Change("林远", who => Assert.Equal((1, 25), (world.Rules.Limits.Today(who, DoneToday.Journey + "31"), who.Save.m_dicD["林巧儿"].m_uFriend)));
        Assert.False((await guest.Ask(DungeonMessages.Enter, new() { fb_id = "31" })).isSuc); // what she asks next waits until tomorrow
    }

    /// <summary>
    /// One life from end to end: marriage, birth, a fulfilled wish, a new name and the succession.
    /// The steps build on each other, since the child of the birth is later renamed, grows ten
    /// years older and takes over, so a step can't be moved without checking those behind it.
    /// </summary>
    [Fact]
    public async Task A_family_grows_and_its_heir_inherits_everything_but_the_wife()
    {
        await LeaveTheFerryTogether();
        // Takes the newest list of people that was sent and insists that it holds exactly one, the
        // bride.
        var told = G_Fun.getObFromJosn<WS_FreePD_SD_FlushRC>(guest.Heard.Last(msg => msg.eTag == WS_Enum.WS_FreePD_SD_Flush).data!)!.l_sd!.Single();
        Assert.NotNull(told.BornYear); // his game would take her for a child
        var wife = (await Save()).m_dicPD_SD["林巧儿"];
        Assert.Equal((PD_SD_E.PD_Wife, 21), (wife.e, (await Save()).m_uYear - wife.BornYear));
        Assert.True(wife is { m_uXiuZhen: > 0, m_body: > 0 }); // she has practised before

        // Brings the birth to one minute from now and gives the father a round 5000 of experience,
        // from which the inheritance below is reckoned.
        await world.Change("林远", who => (who.Save.m_dicPD_SD["林巧儿"].HuaiYunT, who.Person.XiuZhenExp, who.Person.m_sLastXiuLian) = (world.Rules.Clock.Now + 60, 5000, "内功"));
        // While she is expecting, Due answers with the time that is left and another night is
        // refused.
        Assert.True((await guest.Ask(FamilyMessages.Due, new() { n = "林巧儿" })).t > 0);
        Assert.False((await guest.Ask(FamilyMessages.Night, new() { n = "林巧儿" })).isSuc);
        world.Pass(TimeSpan.FromSeconds(Year));
        // The birth fell within the year just passed, and it is this request that brings it into
        // the save and into the news.
        await guest.Ask(WorldMessages.Base, new());
        var child = (await Save()).m_dicPD_SD.Values.Single(one => one.e == PD_SD_E.PD_Son);
        // The child bears his father's family name, knows both parents and already has a wish,
        // which the next steps pay for.
        Assert.Equal(("林", "林巧儿", "林远", true), (child.n[..1], child.mom, child.dad, child.a > 0));
        Assert.Contains(guest.Heard, news => news.data?.Contains($"【{child.n}】落地了") == true);

        // The number kept in a holds both a row of the table and one option in it. The option
        // picks the text in r_done that must turn up in the news once the wish is paid for.
        var (row, option) = await world.Rules.Do(() => ChildMa.GI().getCAById(child.a));
        Assert.True((await guest.Ask(FamilyMessages.Support, new() { n = child.n })).b);
        await guest.Ask(LoginMessages.Ping); // what comes of it is told behind the answer
        Assert.Contains(guest.Heard, news => news.data?.Contains(row.r_done[option]) == true);
        Assert.False((await guest.Ask(FamilyMessages.Support, new() { n = child.n })).isSuc); // until next year
        Assert.True((await guest.Ask(FamilyMessages.Rename, new() { n = child.n, newN = "小石头" })).isSuc);
        // A name can be chosen once. The refusal has nothing to do with the name 石头 itself.
        Assert.False((await guest.Ask(FamilyMessages.Rename, new() { n = "小石头", newN = "石头" })).isSuc);
        Assert.False((await guest.Ask(FamilyMessages.Inherit, new() { n = "小石头" })).isSuc);

        world.Pass(TimeSpan.FromSeconds(10 * Year));
        await world.Change("林远", who => who.Person.addGoods4Bag("龙须糖", 3));
        var heir = await Read((await guest.Ask(FamilyMessages.Inherit, new() { n = "小石头" })).sd);
        // 4500 is the father's 5000 less a tenth, while the three sweets pass over whole. The name
        // is the father's and the age the son's own.
        Assert.Equal(("林远", 4500, 3, 10), (heir.m_oPlayer!.getName(), heir.m_oPlayer.XiuZhenExp, heir.m_oPlayer.getGoodNum("龙须糖"), heir.m_oPlayer.m_uAge));
        Assert.Equal(child.borthN, heir.m_oPlayer.KnownAs()); // he takes the name over, and not the ears
        Assert.DoesNotContain(heir.m_dicPD_SD.Values, one => one.e == PD_SD_E.PD_Wife || one.preE == PD_SD_E.PD_Wife);
        Assert.Equal("渡口的人", (await guest.Ask(DungeonMessages.Enter, new() { fb_id = "31" })).tips![..4]); // he is ten
        // Read once more from a new entry, to show that the age was stored and not just put into
        // the answer to Inherit.
        Assert.Equal(10, (await Save()).m_oPlayer!.m_uAge);
    }

    /// <summary>
    /// Ages turn on the birthday and not on New Year. Both are moved half a year back, to 20.5 and
    /// 9.5 years; three quarters of a year later they are 21.25 and 10.25, so each has become one
    /// year older.
    /// </summary>
    [Fact]
    public async Task Whoever_plays_through_a_birthday_is_older_and_so_are_his_children()
    {
        await world.Change("林远", who =>
        {
            GrownSon(who, "小石头", 9).BirthT -= Year / 2;
            // Become with the same person changes only the birth, to half a year before the one he
            // had.
            who.Become(who.Person, who.Born - Year / 2);
        });
        using var game = await world.PlayApart("林远");
        int Age(string name) => ManagePerson.GI().getPDByName(name, isCheckSon: true)!.m_uAge;
        game.Run(() => Assert.Equal((20, 9), (Age("林远"), Age("小石头"))));
        world.Pass(TimeSpan.FromSeconds(Year * 3 / 4)); // New Year is still to come
        // The world's clock has moved, but the running game keeps its own. The ping fetches the
        // world's time and SetTime hands it over; without this the ages in the game would have no
        // reason to change.
        game.Run(() => LoginMessages.Ping.Ask(told => ManageWS.SetTime(told.now)));
        Playing.Until(game, () => Age("林远") == 21);
        game.Run(() => Assert.Equal(10, Age("小石头")));
    }

    /// <summary>
    /// The game names a date for the birth when the pregnancy is announced. The test moves the
    /// clock to the due time and checks that the date shown then is the one in that line.
    /// </summary>
    [Fact]
    public async Task A_child_is_born_on_the_day_that_was_told()
    {
        var wait = TimeSpan.FromSeconds(Year / 2);
        await world.Change("林远", who =>
        {
            var wife = who.Save.m_dicPD_SD["林巧儿"] = world.Rules.Family.Person("林巧儿", 21);
            (wife.e, wife.preE, wife.HuaiYunT) = (PD_SD_E.PD_Wife, PD_SD_E.PD_Wife, world.Rules.Clock.Now + (int)wait.TotalSeconds);
        });
        using var game = await world.PlayApart("林远");
        game.Run(() => JiaZuMa.HuaiYun("林巧儿"));
        Playing.Until(game, () => ChatWindow.GI().IsInSight("产下子嗣"));
        world.Pass(wait);
        game.Run(() =>
        {
            string foretold = ManageSave.GI().Playing!.m_oListAddText.Last(line => line.Contains("产下子嗣"));
            // Makes sure that the line doesn't simply carry today's date, in which case the
            // comparison below would prove nothing about the forecast.
            Assert.DoesNotContain(TimeManage.GI().m_oD.toTimeS(), foretold);
            LoginMessages.Ping.Ask(told => ManageWS.SetTime(told.now));
            Playing.Until(game, () => foretold.Contains(TimeManage.GI().m_oD.toTimeS()));
        });
    }

    /// <summary>
    /// Tells age from calendar years. The child is born at 0.75 of a year and the clock goes on to
    /// 3.25: three New Years have passed, yet he is only two and a half, so he must still use the
    /// lines for age 2.
    /// </summary>
    [Fact]
    public async Task Nobody_speaks_in_sentences_before_he_is_three()
    {
        world.Pass(TimeSpan.FromSeconds(Year * 3 / 4));
        await world.Change("林远", who => GrownSon(who, "小石头", age: 0));
        world.Pass(TimeSpan.FromSeconds(Year * 5 / 2)); // the third New Year of his life is over
        using var game = await world.PlayApart("林远");
        game.Run(() =>
        {
            // Takes his wish away, so that he speaks from the lines for his age and not of what he
            // would like.
            ManageSave.GI().getPD_SD("小石头")!.a = 0;
            JiaZuMa.SonSpeek("小石头");
            // It is enough that one of the lines is in sight, as he may choose among them.
            // Brackets around a line are cut off before the search.
            Assert.Contains(ChildMa.GI().getCA(2).speak, line => ChatWindow.GI().IsInSight(line.Trim('（', '）')));
        });
    }

    /// <summary>
    /// Fills the house with sons who were born under every given name in the list but one, and who
    /// are called something else today. If only present names were compared, a taken one could come
    /// up; since birth names count, 林有涯 is left.
    /// </summary>
    [Fact]
    public async Task A_child_is_born_under_a_name_that_nobody_in_the_house_was_born_with()
    {
        const string last = "林有涯";
        await world.Change("林远", who =>
        {
            foreach (string name in RandName.sMaleNames.Select(given => "林" + given).Where(name => name != last))
                GrownSon(who, "改名" + name).borthN = name;
            var wife = who.Save.m_dicPD_SD["林巧儿"] = world.Rules.Family.Person("林巧儿", 21);
            (wife.e, wife.preE, wife.HuaiYunT) = (PD_SD_E.PD_Wife, PD_SD_E.PD_Wife, world.Rules.Clock.Now);
        });
        await guest.Ask(WorldMessages.Base, new());
        Assert.Contains(last, (await Save()).m_dicPD_SD.Keys);
    }

    /// <summary>
    /// The same narrowing to one free name as in the test before, but the other names are borne by
    /// children in the house of another player, 沈河. The name must therefore be looked for beyond
    /// the player's own house.
    /// </summary>
    [Fact]
    public async Task No_two_houses_have_a_child_of_the_same_name_as_long_as_there_are_others()
    {
        const string last = "林有涯";
        await world.Guest("沈河");
        await world.Change("沈河", who =>
        {
            foreach (string name in RandName.sMaleNames.Select(given => "林" + given).Where(name => name != last)) GrownSon(who, name);
        });
        await world.Change("林远", who =>
        {
            var wife = who.Save.m_dicPD_SD["林巧儿"] = world.Rules.Family.Person("林巧儿", 21);
            (wife.e, wife.preE, wife.HuaiYunT) = (PD_SD_E.PD_Wife, PD_SD_E.PD_Wife, world.Rules.Clock.Now);
        });
        await guest.Ask(WorldMessages.Base, new());
        Assert.Contains(last, (await Save()).m_dicPD_SD.Keys);
        Assert.False((await guest.Ask(FamilyMessages.Rename, new() { n = last, newN = "林白" })).isSuc);
        // The refusal one line earlier hasn't used up the one change of name that a child has.
        Assert.True((await guest.Ask(FamilyMessages.Rename, new() { n = last, newN = "小石头" })).isSuc);
    }

    /// <summary>
    /// A heroine ends the story at the river by taking in a neighbour, and learns on a later day
    /// how it went on. Two visits are needed because the second choice belongs to what the first
    /// one left behind.
    /// </summary>
    [Fact]
    public async Task A_neighbour_moves_in_once_and_is_told_how_it_ended()
    {
        await world.Change("林远", who =>
        {
            who.Person.isFeMale = true;
            foreach (string memory in (string[])["副本_桥通", "副本_巧儿开铺"]) who.Save.AddFuBenCondi(memory);
        });
        // One visit from entry to exit, giving back whether the choice was accepted. It asserts
        // the entry itself, so a refusal at the door isn't mistaken for a refused choice. The day
        // that passes at the end is needed, as a finished journey bars the way until tomorrow.
        async Task<bool> Visit(string menu, string answer)
        {
            Assert.True((await guest.Ask(DungeonMessages.Enter, new() { fb_id = "31" })).isSuc);
            bool isDone = (await guest.Ask(NodeMessages.Run, new() { f_id = menu, id = answer, x = 0, y = 0 })).isSuc;
            await guest.Ask(DungeonMessages.Leave, new());
            world.Pass(TimeSpan.FromDays(1));
            return isDone;
        }
        Assert.True(await Visit("10045", "10046"));
        Assert.Contains(guest.Heard, msg => msg.data?.Contains(world.Rules.Words.林巧儿.AsNeighbour[^1]) == true);
        Assert.True(await Visit("10049", "10050"));
    }

    /// <summary>
    /// The ending that gives a man a wife adds nobody to a heroine's family. The second half gives
    /// her a husband and checks that the parents are entered the right way round.
    /// </summary>
    [Fact]
    public async Task A_heroine_stays_the_neighbour_of_the_girl_at_the_river_and_bears_her_children_herself()
    {
        await world.Change("林远", who => who.Person.isFeMale = true);
        await LeaveTheFerryTogether();
        Assert.Empty((await Save()).m_dicPD_SD);
        await world.Change("林远", who =>
        {
            // PD_Wife stands for the spouse here, whichever sex. The due date is kept on the
            // husband's entry too, although the child's mother turns out to be the player.
            var husband = who.Save.m_dicPD_SD["沈不急"] = world.Rules.Family.Person("沈不急", 26);
            (husband.e, husband.preE, husband.HuaiYunT) = (PD_SD_E.PD_Wife, PD_SD_E.PD_Wife, world.Rules.Clock.Now);
        });
        await guest.Ask(WorldMessages.Base, new());
        var child = (await Save()).m_dicPD_SD.Values.Single(one => one.e == PD_SD_E.PD_Son);
        Assert.Equal(("林远", "沈不急"), (child.mom, child.dad));
    }

    /// <summary>
    /// Whoever is a woman or already married becomes a neighbour at the river; an unmarried man
    /// does not. The one expected value then decides everything that follows: the memory on entry,
    /// the neighbour's choice, and whether the run counts as cleared.
    /// </summary>
    [Theory]
    [InlineData(false, false, false)]
    [InlineData(true, false, true)]
    [InlineData(false, true, true)]
    public async Task Who_cannot_stay_at_the_river_is_a_neighbour_there_and_comes_to_its_end(bool isHeroine, bool isMarried, bool isNeighbour)
    {
        const string memory = "巧儿邻居";
        await world.Change("林远", who =>
        {
            who.Person.isFeMale = isHeroine;
            who.Save.AddFuBenCondi("副本_巧儿开铺");
            if (isMarried) (who.Save.m_dicPD_SD["沈不急"] = world.Rules.Family.Person("沈不急", 26)).e = PD_SD_E.PD_Wife;
        });
        var entry = await guest.Ask(DungeonMessages.Enter, new() { fb_id = "31" });
        // The entry reports a memory that it adds under 副本添加_, while the save keeps it under 副本_.
        // Both are checked, so that what the game is told and what is stored agree.
        Assert.Equal(isNeighbour, entry.dicRun.ContainsKey("副本添加_" + memory));
        await world.Change("林远", who =>
        {
            Assert.Equal(isNeighbour, who.Save.IsMarked("副本_" + memory));
            who.Save.AddFuBenCondi("副本_桥通");
        });
        Assert.Equal(isNeighbour, (await guest.Ask(NodeMessages.Run, new() { f_id = "10045", id = "10046", x = 0, y = 0 })).isSuc);
        await world.Change("林远", who => Assert.Equal(isNeighbour, world.Rules.Runs.IsCleared(who, 31)));
        Assert.DoesNotContain("林巧儿", (await Save()).m_dicPD_SD.Keys);
    }

    /// <summary>
    /// The same woman counts differently for father and son. While she is the wife of the one who
    /// plays, the river doesn't make him her neighbour. Once the son has inherited, she is his
    /// father's widow: he becomes a neighbour, and the choice that leads to marriage is refused to
    /// him.
    /// </summary>
    [Fact]
    public async Task Nobody_is_asked_at_the_river_by_his_fathers_widow()
    {
        await world.Change("林远", who =>
        {
            var met = who.Save.m_dicPD_SD["林巧儿"] = world.Rules.Family.Person("林巧儿", 21); // on the road, not at the river
            met.e = met.preE = PD_SD_E.PD_Wife;
            who.Save.AddFuBenCondi("副本_巧儿开铺");
            GrownSon(who, "小石头", 18);
        });
        Assert.DoesNotContain("副本添加_巧儿邻居", (await guest.Ask(DungeonMessages.Enter, new() { fb_id = "31" })).dicRun.Keys);
        await guest.Ask(DungeonMessages.Leave, new());
        Assert.True((await guest.Ask(FamilyMessages.Inherit, new() { n = "小石头" })).isSuc);
        Assert.Contains("副本添加_巧儿邻居", (await guest.Ask(DungeonMessages.Enter, new() { fb_id = "31" })).dicRun.Keys);
        Assert.False((await guest.Ask(NodeMessages.Run, new() { f_id = "10026", id = "10027", x = 0, y = 0 })).isSuc);
    }

    /// <summary>
    /// The server checks that somebody belongs to the house before he may join, and the family
    /// window must lead to the same result. A name that isn't in the house is refused first, then a
    /// friend who is in it is asked through the card and the confirmation.
    /// </summary>
    [Fact]
    public async Task Whoever_came_up_with_somebody_comes_along_again_when_he_is_asked_at_home()
    {
        const string friend = "谢霖朔";
        await world.Change("林远", who => who.Save.m_dicPD_SD[friend] = world.Rules.Family.Person(friend, 30));
        Assert.False((await guest.Ask(ArtMessages.Join, new() { n = "猫耳青", a_id = "190002" })).isSuc); // a stranger
        using var game = await world.PlayApart("林远");
        game.Run(() =>
        {
            game.Ui.ShowJZ_Win();
            var house = JiaZuUI_Ma.GI()!;
            while (house.m_oTitle.Text != "同伴") house.m_oChange.Click();
            house.listP.Single().m_oC.Click();
            game.Stage.Settle();
            CharacterManage.GI().getTopWin()!.Buttons.Single(answer => answer.Text == "加入队伍").Click();
        });
        Playing.Until(game, () => ConfirmWin.GI() is { m_oOk.IsInReach: true });
        game.Run(() => ConfirmWin.GI()!.m_oOk.Click());
        Playing.Until(game, () => DW_Ma.IsCompanion(friend));
    }

    /// <summary>
    /// Both people are checked, one at a time. In the first half he is 17 and she is grown; in the
    /// second he is 30 and her birth is unknown. As the other one would pass each time, the refusal
    /// can only come from the one in question.
    /// </summary>
    [Fact]
    public async Task Nobody_under_age_has_a_part_in_it_whatever_his_game_says()
    {
        await LeaveTheFerryTogether();
        await world.Change("林远", who => who.Become(who.Person, world.Rules.Clock.Now - (17 * Year)));
        Assert.Equal("迎新使者", (await guest.Ask(FamilyMessages.Night, new() { n = "林巧儿" })).tips![..4]);
        await world.Change("林远", who =>
        {
            who.Become(who.Person, world.Rules.Clock.Now - (30 * Year));
            who.Save.m_dicPD_SD["林巧儿"].BirthT = 0;
        });
        Assert.Equal("迎新使者", (await guest.Ask(FamilyMessages.Night, new() { n = "林巧儿" })).tips![..4]); // her age is not known
    }

    /// <summary>
    /// Follows a rescue through the windows of the game: first the tale, then the question, then
    /// the answer. Nobody may be in the family before the answer, and afterwards only if it was
    /// yes.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task Whoever_was_rescued_asks_before_staying_for_life(bool isWanted)
    {
        using var game = await world.PlayApart("林远");
        await MeetSomebody();
        // Null until the tale is on the stage, which lets Until go on waiting. Two such windows at
        // once would throw.
        ContinuePlot? Tale() => game.Stage.Windows.OfType<ContinuePlot>().SingleOrDefault();
        Playing.Until(game, () => Tale() is { m_oClickGo.IsShown: true });
        Assert.Empty(await Family());
        game.Run(() =>
        {
            game.Stage.Settle(6000);
            Tale()!.m_oClickGo.Click();
        });
        Playing.Until(game, () => ConfirmWin.GI() is { m_oOk.IsInReach: true });
        game.Run(() => (isWanted ? ConfirmWin.GI()!.m_oOk : ConfirmWin.GI()!.m_oCancel).Click());
        // A yes can be awaited by its result. A no leaves nothing to wait for, so the game is
        // merely given time to settle before the count is taken.
        if (isWanted) Playing.Until(game, () => ManageSave.GI().getPDByE(PD_SD_E.PD_Wife, HavePreE: false).Count == 1);
        game.Run(() => game.Stage.Settle());
        Assert.Equal(isWanted ? 1 : 0, (await Family()).Count);

        // Asks the world and not the running game, so the check covers what is stored. The names
        // are copied out because world.Change gives no result of its own here.
        async Task<List<string>> Family()
        {
            List<string> names = [];
            await world.Change("林远", who => names = [.. who.Save.m_dicPD_SD.Keys]);
            return names;
        }
    }

    /// <summary>
    /// The question is part of what the world keeps: it outlives a restart and can still be
    /// answered afterwards. An answer closes it, whichever it is, and somebody who never asked
    /// can't be accepted in her place.
    /// </summary>
    [Fact]
    public async Task Who_has_asked_gets_one_answer_however_late()
    {
        string name = await WhoAsks();
        await world.Restart();
        guest = await world.Visitor("林远");
        await guest.Come();
        await guest.Enter();
        string other = world.Rules.Words.相遇.名单.Keys.First(stranger => stranger != name);
        Assert.False((await guest.Ask(EncounterMessages.Answer, new() { n = other, isYes = true })).isSuc); // she has never asked
        // isYes is left out and so false: this is a no. The yes on the next line comes too late.
        Assert.True((await guest.Ask(EncounterMessages.Answer, new() { n = name })).isSuc);
        Assert.False((await guest.Ask(EncounterMessages.Answer, new() { n = name, isYes = true })).isSuc);
    }

    /// <summary>
    /// A question is put to a person and not to his name. After either kind of succession somebody
    /// else is called 林远, and his yes to the woman whom his father rescued is refused.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task Whoever_takes_his_fathers_place_does_not_marry_whom_that_one_has_rescued(bool isFromOtherRealm)
    {
        const string son = "小石头";
        await world.Change("林远", who =>
        {
            who.Person.XiuZhenExp = 600;
            GrownSon(who, son, age: 19); // younger than his father
        });
        string rescued = await WhoAsks();
        if (isFromOtherRealm)
        {
            string name = await SendChildToOtherRealm();
            // 2700 is what the refusal in another test names as the condition for ascending.
            await world.Change(name, who => (who.Person.XiuZhenExp, who.Person.isFeMale) = (2700, false));
            Assert.True((await guest.Ask(XiuLianManage.Ascension, new())).isSuc);
        }
        else Assert.True((await guest.Ask(FamilyMessages.Inherit, new() { n = son })).isSuc);
        Assert.False((await guest.Ask(EncounterMessages.Answer, new() { n = rescued, isYes = true })).isSuc);
    }

    /// <summary>
    /// The father sends away as many people as there are on the list besides 林巧儿, so nobody else is
    /// left for him to meet. For the heir somebody must still come, which shows that refusals
    /// aren't inherited.
    /// </summary>
    [Fact]
    public async Task An_heir_meets_those_whom_his_father_has_sent_away()
    {
        const string son = "小石头";
        await world.Change("林远", who =>
        {
            GrownSon(who, son);
        });
        foreach (string _ in world.Rules.Words.相遇.名单.Keys.Where(one => one != "林巧儿")) // whoever marries her finds her at the river
        {
            string name = await WhoAsks();
            Assert.NotEqual("林巧儿", name);
            Assert.True((await guest.Ask(EncounterMessages.Answer, new() { n = name })).isSuc);
            // Needed for the next round: WhoAsks takes the first question in Heard, and an old one
            // left there would be returned again at once.
            guest.Heard.Clear();
        }
        Assert.True((await guest.Ask(FamilyMessages.Inherit, new() { n = son })).isSuc);
        Assert.NotEmpty(await WhoAsks());
    }

    /// <summary>
    /// Four of those whom this player could meet already live in his house, old as they are.
    /// Meetings have to get by with the names that are left, and For gives the list that fits the
    /// player, man or woman.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task Whoever_comes_of_an_old_family_still_meets_somebody(bool isWoman)
    {
        await world.Change("林远", who =>
        {
            who.Person.isFeMale = isWoman;
            foreach (string name in world.Rules.Words.相遇.For(who.Person).Keys.Take(4)) who.Save.m_dicPD_SD[name] = world.Rules.Family.Person(name, 70);
        });
        Assert.NotEmpty(await WhoAsks());
    }

    /// <summary>
    /// Brings about a meeting and gives back the name of whoever asks. It reads the earliest
    /// question in guest.Heard, so a test that calls it again has to clear the messages first. The
    /// question needs waiting for because it isn't the answer to any request.
    /// </summary>
    async Task<string> WhoAsks()
    {
        await MeetSomebody();
        await Playing.Until(() => guest.Heard.Any(msg => msg.eTag == WS_Enum.WS_QY_Event), "somebody asks");
        return G_Fun.getObFromJosn<WS_QY_EventRC>(guest.Heard.First(msg => msg.eTag == WS_Enum.WS_QY_Event).data!)!.value1;
    }

    /// <summary>
    /// Starts a meeting directly, without the long walk that leads to one in play. Single demands
    /// that exactly one player is present, so this can't be used while a second guest is in the
    /// world.
    /// </summary>
    Task<bool> MeetSomebody() => world.Rules.Do(() => world.Rules.Happen(
        call => world.Rules.Family.Meet(new(world.Rules, call, call.Me)), world.Rules.Here.Single()));

    /// <summary>
    /// With 49 walks already counted, the one encounter played here is the fiftieth, and it brings
    /// the meeting. The count has to be back at 0 afterwards, or every further walk would bring
    /// another.
    /// </summary>
    [Fact]
    public async Task Whoever_walks_alone_for_long_meets_somebody()
    {
        int alone = 0;
        await world.Change("林远", who => world.Rules.Limits.UseUp(who, LifeEncounters.WalkedAlone, 49));
        string id = (await guest.Ask(EncounterMessages.Offers, new())).dic.Keys.First(one => one.Length < 3);
        await guest.Ask(EncounterMessages.Choose, new() { idx = 0, id = id });
        world.Pass(TimeSpan.FromHours(12));
        Assert.True((await guest.Ask(EncounterMessages.Take, new() { idx = 0 })).isSuc);
        await Playing.Until(() => guest.Heard.Any(msg => msg.eTag == WS_Enum.WS_QY_Event), "somebody asks");
        await world.Change("林远", who => alone = world.Rules.Limits.Ever(who, LifeEncounters.WalkedAlone));
        Assert.Equal(0, alone);
    }

    /// <summary>
    /// The count of lonely walks belongs to the person. It stands at 49 for the father and must
    /// read 0 for the son under the same name, who would otherwise meet somebody on his very first
    /// walk.
    /// </summary>
    [Fact]
    public async Task An_heir_hasnt_walked_his_father_s_ways()
    {
        const string son = "小石头";
        await world.Change("林远", who =>
        {
            GrownSon(who, son);
            world.Rules.Limits.UseUp(who, LifeEncounters.WalkedAlone, 49);
        });
        Assert.True((await guest.Ask(FamilyMessages.Inherit, new() { n = son })).isSuc);
        await world.Change("林远", who => Assert.Equal(0, world.Rules.Limits.Ever(who, LifeEncounters.WalkedAlone)));
    }

    /// <summary>
    /// He keeps a single stone. Asking beforehand with isPre tells him the price and what he has,
    /// in place of a question that he couldn't say yes to. Without isPay the same encounter is
    /// still open to him.
    /// </summary>
    [Fact]
    public async Task Nobody_is_asked_whether_he_pays_more_for_an_encounter_than_he_has()
    {
        string id = (await guest.Ask(EncounterMessages.Offers, new())).dic.Keys.First(one => one.Length < 3);
        await world.Change("林远", who => who.Person.subGoods4Bags("灵石", who.Person.getLS_Num() - 1));
        Assert.Matches("^这要[0-9]+灵石，你有1。$", (await guest.Ask(EncounterMessages.Choose, new() { id = id, isPre = true })).tips);
        Assert.True((await guest.Ask(EncounterMessages.Choose, new() { id = id })).isSuc);
    }

    /// <summary>
    /// Takes one encounter through its whole course in slot 2: offered, asked about, paid, refused
    /// too early, shortened with a 奇缘石 and taken. The order matters, since each refusal is only
    /// meaningful in the state that the lines before it have made.
    /// </summary>
    [Fact]
    public async Task An_encounter_takes_its_time_or_a_stone_and_pays_what_was_paid_for()
    {
        var offers = await guest.Ask(EncounterMessages.Offers, new());
        Assert.Equal((6, 4 * 3600), (offers.dic.Count, offers.NextFlushT));
        string id = offers.dic.Keys.First(one => one.Length < 3);
        world.Pass(TimeSpan.FromHours(5)); // whoever thinks about it for long still finds what he has before his eyes
        // With isPre nothing is chosen yet: the answer carries the question to be confirmed. The
        // choice itself follows with isPay and takes the stones.
        Assert.NotEmpty((await guest.Ask(EncounterMessages.Choose, new() { idx = 2, id = id, isPre = true })).ok_s);
        double before = (await Save()).m_oPlayer!.getLS_Num();
        Assert.True((await guest.Ask(EncounterMessages.Choose, new() { idx = 2, id = id, isPay = true })).isSuc);
        Assert.True((await Save()).m_oPlayer!.getLS_Num() < before);
        // Looks at the newest message about the day alone, since Heard also keeps the older ones.
        // The mark is absent while the encounter runs and has to be there once it has been taken.
        bool HearsOfLots() => guest.Heard.Last(news => news.eTag == DeedMessages.Today.Code).data!.Contains(DoneToday.FreeLots);
        Assert.False(HearsOfLots());
        Assert.False((await guest.Ask(EncounterMessages.Choose, new() { idx = 3, id = id })).isSuc); // it is taken
        Assert.False((await guest.Ask(EncounterMessages.Take, new() { idx = 2 })).isSuc);
        Assert.Equal("奇缘石不足。", (await guest.Ask(EncounterMessages.Take, new() { idx = 2, isJiaSu = true })).tips);
        await world.Change("林远", who => who.Person.addGoods4Bag("奇缘石", 1));
        Assert.True((await guest.Ask(EncounterMessages.Take, new() { idx = 2, isJiaSu = true })).isSuc);
        // The stone doesn't finish the encounter but leaves one hour of it, so an hour has to pass
        // before it can be taken.
        Assert.Equal(3600, (await guest.Ask(EncounterMessages.List)).sel_dic["2"].need_t);
        world.Pass(TimeSpan.FromHours(1));
        var poor = (await Save()).m_oPlayer!;
        Assert.True((await guest.Ask(EncounterMessages.Take, new() { idx = 2 })).isSuc);
        var rich = (await Save()).m_oPlayer!;
        // An encounter may pay in cultivation, body experience or stones, so the three are added
        // up and only the sum must have grown by more than 20.
        Assert.True(rich.XiuZhenExp + rich.BodyExp + rich.getLS_Num() > poor.XiuZhenExp + poor.BodyExp + poor.getLS_Num() + 20);
        Assert.Empty((await guest.Ask(EncounterMessages.List)).sel_dic);
        Assert.True(HearsOfLots());
    }

    /// <summary>
    /// Slots count from 0, so slot 2 is spoken of as 第三根签, the third. With two waiting, in slots 0
    /// and 2, their number is told instead. Assert.Single also makes sure that it is said just
    /// once.
    /// </summary>
    [Theory]
    [InlineData("第三根签", 2)]
    [InlineData("两根", 0, 2)]
    public async Task Whoever_has_an_encounter_waiting_is_told_so_as_people_talk(string told, params int[] slots)
    {
        var ids = (await guest.Ask(EncounterMessages.Offers, new())).dic.Keys.Where(one => one.Length < 3).ToList();
        foreach (var (i, slot) in slots.Index()) Assert.True((await guest.Ask(EncounterMessages.Choose, new() { idx = slot, id = ids[i] })).isSuc);
        world.Pass(TimeSpan.FromHours(4));
        await guest.Ask(WorldMessages.Base, new()); // his game asks what time it is
        Assert.Single(guest.Heard, news => news.eTag == TextMessages.Said.Code && news.data!.Contains(told));
    }

    /// <summary>
    /// Two things come by themselves after four hours: the end of the encounter and a new set of
    /// offers. Asking to hurry either one at that moment must cost nothing, so the four stones
    /// remain. The next renewal comes before its time and costs three, which leaves one.
    /// </summary>
    [Fact]
    public async Task Nobody_pays_luck_for_what_has_come_by_itself_while_he_was_asked_about_it()
    {
        await world.Change("林远", who => who.Person.addGoods4Bag("奇缘石", 4));
        string id = (await guest.Ask(EncounterMessages.Offers, new())).dic.Keys.First(one => one.Length < 3);
        Assert.True((await guest.Ask(EncounterMessages.Choose, new() { id = id })).isSuc);
        world.Pass(TimeSpan.FromHours(4));
        Assert.Null((await guest.Ask(EncounterMessages.Take, new() { isJiaSu = true })).tips);
        Assert.Equal(4 * 3600, (await guest.Ask(EncounterMessages.Offers, new() { isFlush = true })).NextFlushT);
        Assert.Equal(4, await world.Held("林远", "奇缘石"));
        await guest.Ask(EncounterMessages.Offers, new() { isFlush = true });
        Assert.Equal(1, await world.Held("林远", "奇缘石"));
    }

    /// <summary>Whoever adds a tale to the table, or takes one out, does so between two days of a world that goes on.</summary>
    [Fact]
    public async Task What_somebody_has_chosen_outlives_a_change_of_the_tales()
    {
        string insight = await world.Rules.Do(() => Tales.Values.First(one => one.name.Contains("悟道")).id);
        // Asked once first, so that there is a stored choice for the update below to change. The
        // update then fixes the offers at 1, 2 and the insight, which the test has to know.
        await guest.Ask(EncounterMessages.Offers, new());
        await world.Rules.Do(() => world.Rules.Data.Change($"UPDATE choice SET ids = '1 2 ' || {insight}"));
        foreach (var (slot, id) in new[] { "1", insight }.Index()) Assert.True((await guest.Ask(EncounterMessages.Choose, new() { idx = slot, id = id })).isSuc);
        await world.Rules.Do(() =>
        {
            // Two changes at once. The tale in slot 0 now has an id that the table lacks; the one
            // in slot 1 stays as stored, while its entry in the table moves to another id. Only
            // the second may survive, under its new id.
            world.Rules.Data.Change($"UPDATE encounter SET id = 'gone' WHERE slot = 0");
            var one = Tales[insight];
            Tales.Remove(insight);
            Tales.Add(one.id = "another", one);
        });
        Assert.Equal("another", Assert.Single((await guest.Ask(EncounterMessages.List)).sel_dic).Value.qy_id);
        // Slot 0 is free again: the tale that no longer exists mustn't block it.
        Assert.True((await guest.Ask(EncounterMessages.Choose, new() { idx = 0, id = "2" })).isSuc);
    }

    /// <summary>
    /// The table that the rules themselves read, not a copy, so changes to it take effect at once.
    /// Tests touch it inside Rules.Do.
    /// </summary>
    static OrderedDictionary<string, QiYuDataOneD> Tales => QiYuData.GI().m_oData.data;

    /// <summary>
    /// An encounter that has run its course isn't lost when the player can't hold what it teaches.
    /// It stays in its slot, is refused with the reason, isn't announced as ripe, and can be taken
    /// as soon as there is room.
    /// </summary>
    [Fact]
    public async Task What_an_encounter_taught_waits_until_there_is_room_for_it()
    {
        await world.Change("林远", who => (who.Person.BodyExp, who.Person.XiuZhenExp) = (1_000_000, 1_000_000));
        // Only tales that pay in body experience and nothing else will do, since any other reward
        // could still be taken. The loop below waits four hours at a time until one of them is
        // offered.
        var hardening = await world.Rules.Do(() => QiYuData.GI().m_oData.data.Values.Where(one => one.AddKey is ["炼体经验"]).Select(one => one.id).ToHashSet());
        string? id;
        while ((id = (await guest.Ask(EncounterMessages.Offers, new())).dic.Keys.FirstOrDefault(hardening.Contains)) == null) world.Pass(TimeSpan.FromHours(4));
        Assert.True((await guest.Ask(EncounterMessages.Choose, new() { idx = 0, id = id })).isSuc);
        world.Pass(TimeSpan.FromHours(2));
        // The list is asked for first, so that the newest message about the day reflects the
        // present state. The two marks change places when room is made.
        async Task<(bool ForIt, bool ForAnother)> IsSent()
        {
            await guest.Ask(EncounterMessages.List);
            string told = guest.Heard.Last(news => news.eTag == DeedMessages.Today.Code).data!;
            return (told.Contains(DoneToday.RipeLots), told.Contains(DoneToday.FreeLots));
        }
        Assert.StartsWith("你眼下装不下", (await guest.Ask(EncounterMessages.Take, new() { idx = 0 })).tips);
        Assert.Equal((false, true), await IsSent());
        await world.Change("林远", who =>
        {
            who.Person.BodyExp = 1000;
            // The experience was changed behind the rules' back, so the player's limits are
            // renewed by hand before they are looked at again.
            world.Rules.Limits.Renew(who.Id);
        });
        Assert.Equal((true, false), await IsSent());
        Assert.True((await guest.Ask(EncounterMessages.Take, new() { idx = 0 })).isSuc);
        Assert.True((await Save()).m_oPlayer!.BodyExp > 1000);
    }

    /// <summary>
    /// Lives through twenty encounters and takes the first offer each time. Add returns false for
    /// an id that was lived before, which fails the test with the number reached. Each set must
    /// also have six offers, with at most one insight among them.
    /// </summary>
    [Fact]
    public async Task No_encounter_comes_again_before_all_others_have_come()
    {
        HashSet<string> lived = [];
        while (lived.Count < 20)
        {
            var offers = (await guest.Ask(EncounterMessages.Offers, new())).dic;
            Assert.True(offers.Count == 6 && offers.Values.Count(one => one.name.Contains("悟道")) <= 1);
            string id = offers.Keys.First();
            Assert.True(lived.Add(id), $"{id} comes again after {lived.Count}.");
            Assert.True((await guest.Ask(EncounterMessages.Choose, new() { idx = 0, id = id })).isSuc);
            // Twelve hours cover both the running encounter and the four hours after which new
            // offers come.
            world.Pass(TimeSpan.FromHours(12));
            Assert.True((await guest.Ask(EncounterMessages.Take, new() { idx = 0 })).isSuc);
        }
    }

    /// <summary>
    /// Twelve stones pay for four renewals at three each. Each new set is compared with the one
    /// before it only, so a tale may return after a set in between.
    /// </summary>
    [Fact]
    public async Task Whoever_pays_for_other_encounters_sees_none_of_the_old_ones()
    {
        await world.Change("林远", who => who.Person.addGoods4Bag("奇缘石", 12));
        var before = (await guest.Ask(EncounterMessages.Offers, new())).dic.Keys;
        for (int i = 0; i < 4; i++)
        {
            var now = (await guest.Ask(EncounterMessages.Offers, new() { isFlush = true })).dic.Keys;
            Assert.Empty(before.Intersect(now));
            before = now;
        }
    }

    [Fact]
    public async Task Whoever_has_no_room_for_experience_hears_it_before_he_pays()
    {
        // Asks about each offer with isPre and chooses none, so the same player can be asked again
        // in a different state. One warning is enough.
        async Task<bool> IsWarned() // at most some of them bring stones
        {
            foreach (string id in (await guest.Ask(EncounterMessages.Offers, new())).dic.Keys)
                if ((await guest.Ask(EncounterMessages.Choose, new() { id = id, isPre = true })).ok_s.Contains("装不下")) return true;
            return false;
        }
        Assert.False(await IsWarned());
        await world.Change("林远", who => (who.Person.XiuZhenExp, who.Person.BodyExp) = (12000, 12000));
        Assert.True(await IsWarned());
    }

    /// <summary>
    /// Raises each gift to its limit but one, so a single insight is left that could still improve
    /// him. Whatever else turned up among the offers would be an insight without use.
    /// </summary>
    [Fact]
    public async Task Nobody_is_offered_an_insight_into_what_he_cannot_do_better()
    {
        await world.Change("林远", who =>
        {
            foreach (string element in WuXingData.GI().getWH_List()) who.Person.SetWH_ZZ(element, Gains.MostGift);
            (who.Person.m_uB_ZhiZi, who.Person.m_uX_ZhiZi, who.Person.m_oLS.ld_zz, who.Person.m_oLS.lq_zz) = (Gains.MostGift, Gains.MostGift, 119, Gains.MostGift);
            who.Person.addGoods4Bag("奇缘石", 900);
        });
        HashSet<string> insights = [];
        // && binds tighter than ||: at least thirty rounds are drawn, and up to three hundred as
        // long as no insight has come at all. At three stones a renewal, the 900 stones cover the
        // longest run.
        for (int i = 0; i < 30 || insights.Count == 0 && i < 300; i++) // it comes by lot
            insights.UnionWith((await guest.Ask(EncounterMessages.Offers, new() { isFlush = true })).dic.Values.Select(one => one.name).Where(name => name.Contains("悟道")));
        Assert.Equal(["炼丹★悟道"], insights);
    }

    /// <summary>
    /// Follows one guest in the other realm over several days: as a stranger he takes no present
    /// and leaves within a day; befriended he stays longer, takes one present, can be invited later
    /// and finally joins. Time and a restart in between show that friendship and stay are stored.
    /// </summary>
    [Fact]
    public async Task A_guest_stays_with_whoever_befriends_him()
    {
        int far = (await guest.Ask(RealmMessages.Worlds, new())).listR[0].id;
        Assert.True((await guest.Ask(RealmMessages.Depart, new() { r_id = far, zy = 1 })).isSuc);
        var child = await Read((await guest.Ask(RealmMessages.Child)).sd);
        Assert.Equal(Homes.Coins, child.m_oPlayer!.m_uTongQian); // whoever comes without a child of his own isn't poor either
        string name = (await guest.Ask(GuestMessages.List)).n[0].name;
        var people = G_Fun.getObFromJosn<WS_FreePD_SD_FlushRC>(guest.Heard.Last(msg => msg.eTag == WS_Enum.WS_FreePD_SD_Flush).data!)!;
        // The subtraction comes before ??, so a guest without a year of birth counts as 0 and
        // falls outside 20 to 45. A missing year therefore fails here instead of slipping through.
        Assert.All(people.l_sd!, one => Assert.InRange(1 - one.BornYear ?? 0, 20, 45)); // his game shows their faces accordingly
        Assert.Equal(-1, (await guest.Ask(GuestMessages.Give, new() { name = name })).sub); // a stranger takes nothing
        Assert.InRange((await guest.Ask(FactionMessages.Stay, new() { name = name })).t, 1, 24 * 60 * 60);
        Assert.True((await guest.Ask(GuestMessages.Befriend, new() { name = name })).isSuc);
        Assert.InRange((await guest.Ask(FactionMessages.Stay, new() { name = name })).t, 6 * 24 * 60 * 60, int.MaxValue);
        await world.Change(child.m_oPlayer.getName(), who => who.Person.m_uTongQian = 1e9);
        Assert.True((await guest.Ask(GuestMessages.Give, new() { name = name })).sub > 0);
        // The answers differ by reason: -1 for a stranger, a price when the present is taken, and
        // 0 when he has already had one.
        Assert.Equal(0, (await guest.Ask(GuestMessages.Give, new() { name = name })).sub);
        Assert.Equal([true, false, false], (await guest.Ask(GuestMessages.List)).n.Select(one => one.isPaid)); // his game asks for no second present
        var early = await guest.Ask(GuestMessages.Invite, new() { name = name });
        Assert.True(early is { b: false, t: > 0 }); // there is nothing more to give, only to wait
        await world.Restart();
        guest = await world.Visitor("林远");
        await guest.Come(5970);
        Assert.Equal(80, (await Read((await guest.Ask(RealmMessages.Child)).sd)).m_dicD[name].m_uFriend);
        world.Pass(TimeSpan.FromDays(2)); // he waits for the next evening, and the one after
        Assert.Equal(3, (await guest.Ask(GuestMessages.List)).n.Count);
        Assert.True((await guest.Ask(GuestMessages.Invite, new() { name = name })).b);
        Assert.Equal(name, (await guest.Ask(ArtMessages.Join, new() { n = name, fb_id = "1", a_id = "190002" })).n); // from the list of his people
        Assert.Equal(2, (await guest.Ask(GuestMessages.List)).n.Count);
        // The place of the one who joined is empty until the next day, when the list is filled up
        // to three again.
        world.Pass(TimeSpan.FromDays(1));
        var others = (await guest.Ask(GuestMessages.List)).n;
        Assert.Equal(3, others.Count);
        await guest.Ask(GuestMessages.Befriend, new() { name = others[1].name });
        world.Pass(TimeSpan.FromDays(8));
        Assert.DoesNotContain(others[1].name, (await guest.Ask(GuestMessages.List)).n.Select(one => one.name));
        string farewell = guest.Heard.Last(msg => msg.eTag == WS_Enum.WS_FreeFlushTextChat).data!;
        Assert.Equal((true, false), (farewell.Contains(others[1].name), farewell.Contains(others[0].name))); // strangers come and go
    }

    /// <summary>
    /// Looks at twenty days, as names come by lot and one day could be right by chance. The day
    /// passes in the step of the loop, after the faces are compared.
    /// </summary>
    [Fact]
    public async Task No_two_guests_of_a_day_have_the_same_face()
    {
        await SendChildToOtherRealm();
        for (int day = 0; day < 20; day++, world.Pass(TimeSpan.FromDays(1)))
        {
            var names = (await guest.Ask(GuestMessages.List)).n.Select(one => one.name).ToList();
            // world.Change serves only to run the comparison among the rules; the character isn't
            // needed. Age and sex are the same for all, so faces can differ by name alone.
            await world.Change("林远", _ => Assert.Distinct(names.Select(name => VK_TouXiang.GI().Of(name, isFeMale: false, age: 30))));
        }
    }

    [Fact]
    public async Task Whoever_still_plays_when_his_guests_leave_hears_that_others_have_come()
    {
        await SendChildToOtherRealm();
        // The first request lets the world notice the hour, the second gives the news time to
        // arrive. With a single request the check at 24 hours could come too early.
        async Task<bool> HearsOfOthers()
        {
            await guest.Ask(WorldMessages.Base, new());
            await guest.Ask(GuestMessages.List); // such news comes after the answer
            return guest.Heard.Any(msg => msg.eTag == WS_Enum.WS_FreeGetDW_Flush);
        }
        // The guests have to be there before the waiting starts. Of the day that follows, 23 hours
        // bring no news and the 24th does.
        await guest.Ask(GuestMessages.List);
        world.Pass(TimeSpan.FromHours(23));
        Assert.False(await HearsOfOthers());
        world.Pass(TimeSpan.FromHours(1));
        Assert.True(await HearsOfOthers());
    }

    /// <summary>The answer on an only child's card that pays for his chance, once he has one.</summary>
    static ActionBtnClick GiveTo(Session game, string child)
    {
        // The wish comes from the world, so the card may not be opened before it has arrived. The
        // button is returned without being clicked, which lets a caller read its price first.
        Playing.Until(game, () => ManageSave.GI().getPD_SD(child)?.a > 0);
        UIManage.GI().ShowJZ_Win();
        JiaZuUI_Ma.GI()!.listP.Single().m_oC.Click();
        game.Stage.Settle();
        return CharacterManage.GI().getTopWin()!.Buttons.Single(button => button.Text == "给予");
    }

    [Fact]
    public async Task Whoever_comes_twice_in_a_year_hears_when_to_come_again()
    {
        const string wife = "林巧儿";
        // Puts her into the save anew each time. A pregnancy after the first night would also lead
        // to a refusal; with a new entry only the year can be the reason.
        Task HaveWife() => world.Change("林远", who =>
        {
            var one = who.Save.m_dicPD_SD[wife] = world.Rules.Family.Person(wife, 21);
            one.e = one.preE = PD_SD_E.PD_Wife;
        });
        await HaveWife();
        Assert.True((await guest.Ask(FamilyMessages.Night, new() { n = wife })).isSuc);
        await HaveWife(); // whether or not a child is on its way
        Assert.EndsWith("过了年再说。", (await guest.Ask(FamilyMessages.Night, new() { n = wife })).tips);
        world.Pass(TimeSpan.FromSeconds(Year));
        Assert.True((await guest.Ask(FamilyMessages.Night, new() { n = wife })).isSuc);
    }

    /// <summary>
    /// Five is the limit: with four children another night is possible, with five it is refused.
    /// The range takes the first characters of the text, so 4 makes 林一 to 林四.
    /// </summary>
    [Theory]
    [InlineData(4, true)]
    [InlineData(5, false)]
    public async Task A_house_has_room_for_five_children(int children, bool hasRoom)
    {
        await world.Change("林远", who =>
        {
            foreach (char name in "一二三四五"[..children]) GrownSon(who, $"林{name}");
            var wife = who.Save.m_dicPD_SD["林巧儿"] = world.Rules.Family.Person("林巧儿", 21);
            wife.e = wife.preE = PD_SD_E.PD_Wife;
        });
        Assert.Equal(hasRoom, (await guest.Ask(FamilyMessages.Night, new() { n = "林巧儿" })).isSuc);
    }

    /// <summary>
    /// TakeAlong returns null when somebody comes along and the reason otherwise. Hence the
    /// expected row: two nulls, then the refusal of the third.
    /// </summary>
    [Fact]
    public async Task Nobody_takes_along_more_than_two() => await world.Change("林远", who =>
    {
        foreach (string name in (string[])["林一", "林二", "林三"]) GrownSon(who, name);
        Assert.Equal([null, null, "队伍人数已超出上限"], new[] { "林一", "林二", "林三" }.Select(name => who.Person.TakeAlong(name)?.Why));
    });

    /// <summary>
    /// The younger brother is entered as a child of 林远, a name that passes to the elder with the
    /// house. He must still stand at his own place in the home, exactly once.
    /// </summary>
    [Fact]
    public async Task Whoever_takes_over_the_house_still_has_his_little_brother_in_it()
    {
        await world.Change("林远", who =>
        {
            GrownSon(who, "林一", 20);
            GrownSon(who, "林二", 7).dad = "林远";
        });
        await guest.Ask(FamilyMessages.Inherit, new() { n = "林一" });
        using var game = world.Play("林远");
        game.Run(() => Assert.Equal((0, -5), ExplorePosDataManage.GI()!.getDic().Values.Single(one => one.name == "林二").m_vPos));
    }

    /// <summary>
    /// The sons are 15, 9 and 3. The window lists them by age, and the places at home go the same
    /// way: the eldest has one for himself, while the two younger share the same spot.
    /// </summary>
    [Fact]
    public async Task The_eldest_stands_first_in_the_family_and_the_youngest_sleep_where_the_beds_are_short()
    {
        string[] sons = ["林一", "林二", "林三"]; // a table would put 三 before 二
        await world.Change("林远", who =>
        {
            foreach (var (i, name) in sons.Index()) GrownSon(who, name, 15 - (i * 6));
        });
        using var game = world.Play("林远");
        game.Run(() =>
        {
            game.Ui.ShowJZ_Win();
            Assert.Equal(sons, JiaZuUI_Ma.GI()!.listP.Select(one => one.m_oNameL.Text));
            var beds = ExplorePosDataManage.GI()!.getDic().Values.Where(one => sons.Contains(one.name)).ToDictionary(one => one.name!, one => one.m_vPos);
            Assert.Equal([(1, -4), (0, -5), (0, -5)], sons.Select(name => beds[name]));
        });
    }

    /// <summary>
    /// A wish stays until it is fulfilled or outgrown. It is the same at ages 1 and 2; at 12 it
    /// must come from the row for that age. Dividing by Options gives the row, leaving out which
    /// option was drawn.
    /// </summary>
    [Fact]
    public async Task What_a_child_has_outgrown_he_asks_for_no_longer()
    {
        async Task<int> Wish()
        {
            await guest.Ask(WorldMessages.Base, new());
            return (await Save()).m_dicPD_SD[Son].a;
        }
        await world.Change("林远", who => GrownSon(who, Son, age: 1));
        int toy = await Wish();
        world.Pass(TimeSpan.FromSeconds(Year));
        Assert.Equal(toy, await Wish()); // he waits for it
        world.Pass(TimeSpan.FromSeconds(10 * Year));
        int now = await Wish();
        Assert.Equal((1, true), (toy / ChildMa.Options, await world.Rules.Do(() => ChildMa.GI().getCAById(now).Row == ChildMa.GI().getCA(12))));
    }

    /// <summary>
    /// A stored wish may point to something that the table no longer has. The next request must
    /// replace it with one from the row for his age, 8, and that one has to be payable like any
    /// other.
    /// </summary>
    [Theory]
    [InlineData(990)] // a row that is gone
    [InlineData(39)] // and one that has fewer chances now
    public async Task A_child_whose_chance_no_table_has_any_more_finds_another_one(int gone)
    {
        await world.Change("林远", who => GrownSon(who, Son, age: 8));
        await guest.Ask(WorldMessages.Base, new());
        await world.Change("林远", who => who.Save.m_dicPD_SD[Son].a = gone);
        await guest.Ask(WorldMessages.Base, new());
        Assert.Equal(3, (await Save()).m_dicPD_SD[Son].a / ChildMa.Options);
        Assert.True((await guest.Ask(FamilyMessages.Support, new() { n = Son })).isSuc);
    }

    /// <summary>
    /// The heir keeps nine tenths, but never falls back below the last thunder passed. 15000 gives
    /// 13500, which stands. 12100 would give 10890 and is raised to 12001; 19000 would give 17100
    /// and is raised to 18001.
    /// </summary>
    [Theory]
    [InlineData(1, 12_100, 12_001)]
    [InlineData(3, 15_000, 13_500)] // a tenth is lost where no thunder lies behind it
    [InlineData(6, 19_000, 18_001)]
    public async Task Whoever_inherits_reads_it_at_once_and_stands_behind_the_thunder_of_his_house(int thunders, int learned, int left)
    {
        await world.Change("林远", who =>
        {
            (who.Person.m_uJJ_Idx, who.Person.XiuZhenExp) = (thunders, learned);
            GrownSon(who, Son, 15);
        });
        using var game = world.Play("林远");
        game.Run(() =>
        {
            JiaZuMa.ChuanCheng(Son);
            game.Stage.Settle();
            ConfirmWin.GI()!.OK();
        });
        Playing.Until(game, () => game.Saves.getSaveData().m_oListAddText.Any(line => line.Contains("老当家把钥匙和名字都交给了你")));
        Assert.Equal(left, game.Persons.m_oPlayerPD.XiuZhenExp);
    }

    /// <summary>
    /// A son of 25 is listed in the family window and can be paid for like a child. A wish of 0 in
    /// the game shows that the payment has gone through.
    /// </summary>
    [Fact]
    public async Task Whoever_has_grown_up_is_met_in_the_family_and_still_takes_his_chances()
    {
        await world.Change("林远", who =>
        {
            who.Person.addGoods4Bag("灵石", 5000);
            GrownSon(who, "林大", 25);
        });
        using var game = world.Play("林远");
        game.Run(() =>
        {
            GiveTo(game, "林大").Click();
            game.Stage.Settle();
            ConfirmWin.GI()!.OK();
        });
        Playing.Until(game, () => ManageSave.GI().getPD_SD("林大")!.a == 0);
    }

    [Fact]
    public async Task Whoever_pays_for_a_childs_chance_reads_what_came_of_it_and_finds_it_in_the_book_of_his_house()
    {
        await world.Change("林远", who =>
        {
            who.Person.addGoods4Bag("灵石", 100);
            GrownSon(who, "林小", age: 1);
        });
        using var game = await world.PlayApart("林远");
        string before = "";
        // Text of the only row in the family window, as the player reads it. It is noted before
        // the confirmation, because afterwards the gain may already be in it.
        string Page() => JiaZuUI_Ma.GI()!.listP.Single() is var row ? row.m_oB_L.Text + row.m_oMeiLi.Text : "";
        game.Run(() =>
        {
            GiveTo(game, "林小").Click();
            game.Stage.Settle();
            before = Page();
            ConfirmWin.GI()!.OK();
        });
        // Two separate results are awaited: the reply on a card, then the changed row. Either may
        // take longer than the other.
        Playing.Until(game, () => CharacterManage.GI().getTopWin() is { IsReply: true } card && card.m_oLabel.Text.Contains("（林小 "));
        Playing.Until(game, () => Page() != before);
    }

    /// <summary>
    /// Two of the son's gifts stand at 100 and charm at 99, so charm is the only one that can still
    /// rise. The wish drawn for him has to aim at it.
    /// </summary>
    [Fact]
    public async Task Nobody_is_asked_for_money_to_lift_a_gift_that_is_as_high_as_it_gets()
    {
        await world.Change("林远", who =>
        {
            var son = GrownSon(who, "林小", age: 1);
            (son.b_zz, son.x_zz, son.m) = (100, 100, 99);
        });
        await guest.Ask(WorldMessages.Base, new());
        await world.Change("林远", who => Assert.Equal("魅力", ChildMa.GI().getCAById(who.Save.m_dicPD_SD["林小"].a) is var (row, option) ? row.reward![option] : ""));
    }

    /// <summary>
    /// Whether a name was chosen is seen by comparing the present name with the one at birth. If
    /// they are equal, the button carries no note; if they differ, it says that the change is used
    /// up.
    /// </summary>
    [Theory]
    [InlineData("林大", "")]
    [InlineData("林小", "改过了")]
    public async Task Whoever_has_chosen_his_name_keeps_it_and_his_card_says_so(string born, string told)
    {
        await world.Change("林远", who => GrownSon(who, "林大", 25).borthN = born);
        using var game = world.Play("林远");
        game.Run(() =>
        {
            CharacterManage.GI().ShowCharacterWin(CharacterManage.GI().getDByName("林大")!);
            game.Stage.Settle();
            Assert.Equal(told, CharacterManage.GI().getTopWin()!.Buttons.Single(answer => answer.Text == "改名").Price);
        });
    }

    /// <summary>
    /// He has no stones left. The button shows the price, and a click gives the reason in the
    /// middle of the screen without opening a question.
    /// </summary>
    [Fact]
    public async Task Whoever_cannot_pay_for_a_childs_chance_reads_its_price_and_is_asked_nothing()
    {
        await world.Change("林远", who =>
        {
            who.Person.subGoods4Bags("灵石", who.Person.getLS_Num());
            GrownSon(who, "林大", 25);
        });
        using var game = world.Play("林远");
        game.Run(() =>
        {
            var give = GiveTo(game, "林大");
            Assert.Matches(@"^要[\d.]+灵石$", give.Price);
            give.Click();
            game.Stage.Settle();
            Assert.Equal((null, "金钱不足。"), (ConfirmWin.GI(), game.Ui.LastCenterText));
        });
    }

    /// <summary>
    /// Goes through the guest's card in three states: too little money, enough, and already given.
    /// Both buttons and what he says have to agree in each.
    /// </summary>
    [Fact]
    public async Task A_guest_says_what_he_would_like_until_he_has_got_it()
    {
        int far = (await guest.Ask(RealmMessages.Worlds, new())).listR[0].id;
        Assert.True((await guest.Ask(RealmMessages.Depart, new() { r_id = far, zy = 1 })).isSuc);
        using var game = world.Play("林远");
        game.Run(() => Manage.ChangePortPre(isToFS: false));
        Playing.Until(game, () => ManageCharacterAction.GI().DW_Data.Count > 0);
        game.Run(() =>
        {
            string name = ManageCharacterAction.GI().DW_Data[0];
            string Speaks()
            {
                ManageWS4DW.Speak(name);
                return ManageSave.GI().Playing!.m_oListAddText[^1];
            }
            // Builds the card anew at each call, since the prices are worked out when it is shown.
            // The first two buttons are the ones of the given menu.
            string Offers()
            {
                var card = CharacterManage.GI().ShowCharacterWin(new() { name = name }, isAdd: true,
                    menu: new() { actionText = ["赠送", "邀请"], resultTo = ["200005", "200006"] })!;
                return string.Join('|', card.Buttons.Take(2).Select(answer => answer.Price));
            }
            Assert.Contains("你若赠送我", Speaks());
            ManagePerson.GI().m_oPlayerPD.setTongQian(1);
            Assert.Equal($"要{ShiLiMa.PriceOf(name)}铜钱|先送礼", Offers());
            ManageWS4DW.WS_FreeGetDW_ZengSong(name);
            Assert.Equal((null, "所需铜钱不足。"), (ConfirmWin.GI(), game.Ui.LastCenterText));
            ManagePerson.GI().m_oPlayerPD.setTongQian(1_000_000);
            Assert.Equal("|先送礼", Offers());
            // Marks him as paid in the game itself, without a real present, to look at the third
            // state alone.
            ManageCharacterAction.GI().PaidGuests.Add(name);
            Assert.DoesNotContain("你若赠送我", Speaks());
            Assert.Equal("给过了|", Offers());
        });
    }

    /// <summary>
    /// The border is ten years: 林二 is 11 and may come, 林小 is 1 and may not. 林大 becomes the player
    /// down there, so the other two are his to ask.
    /// </summary>
    [Fact]
    public async Task Nobody_takes_a_small_child_into_a_fight()
    {
        await world.Change("林远", who =>
        {
            foreach (var (name, age) in new[] { ("林大", 12), ("林二", 11), ("林小", 1) }) GrownSon(who, name, age);
        });
        int far = (await guest.Ask(RealmMessages.Worlds, new())).listR[0].id;
        Assert.True((await guest.Ask(RealmMessages.Depart, new() { r_id = far, zy = 1, ChooseSonList = ["林大", "林二", "林小"] })).isSuc);
        using var game = world.Play("林远");
        game.Run(() => Manage.ChangePortPre(isToFS: false));
        Playing.Until(game, () => ManageSave.GI().HasGame && ManagePerson.GI().m_oPlayerPD.getName() == "林大" && Manage.GI().m_uChapterPart == MapPart.OtherRealm);
        game.Run(() =>
        {
            foreach (var (name, note) in new[] { ("林二", ""), ("林小", "满十岁再说") })
            {
                CharacterManage.GI().ShowCharacterWin(CharacterManage.GI().getDByName(name)!, isAdd: true, type: CW_TypeEnum.仅遣散);
                Assert.Equal(note, Invitation().Price);
                // Asks past the button, which would stop the small one at once. This way the
                // refusal has to come from further on, while the last click below tests the button
                // itself.
                DW_Ma.GI().JoinDW(name, new() { id = "190002" });
                game.Stage.Step();
                ConfirmWin.GI()!.OK();
            }
        });
        Playing.Until(game, () => game.Ui.LastCenterText?.Contains("满十岁") == true);
        game.Run(() =>
        {
            Assert.Equal(["林二"], ManagePerson.GI().m_oPlayerPD.Companions.Select(one => one.getName()));
            game.Stage.Settle();
            Invitation().Click();
            Assert.Equal((null, "满十岁再说。"), (ConfirmWin.GI(), game.Ui.LastCenterText)); // nobody is asked whether he is sure
        });

        static ActionBtnClick Invitation() => CharacterManage.GI().getTopWin()!.Buttons.Find(button => button.Text == "加入队伍")!;
    }

    /// <summary>
    /// Her shop at the river must not keep her from being met at home. In the other realm the
    /// husband is the child who was sent there, so the memory and the marriage go into his save.
    /// </summary>
    [Theory]
    [InlineData(MapPart.Home, 0, -4)]
    [InlineData(MapPart.OtherRealm, 0, 2)]
    public async Task A_wife_with_a_shop_is_met_at_home(int part, int x, int y)
    {
        const string wife = "林巧儿";
        string groom = part == MapPart.Home ? "林远" : await SendChildToOtherRealm();
        await world.Change(groom, who =>
        {
            who.Person.isFeMale = false;
            var one = who.Save.m_dicPD_SD[wife] = world.Rules.Family.Person(wife, 21);
            one.e = one.preE = PD_SD_E.PD_Wife;
            who.Save.AddFuBenCondi("副本_巧儿开铺");
        });
        using var game = world.Play("林远");
        if (part != MapPart.Home) game.Run(() => Manage.ChangePortPre(isToFS: false));
        Playing.Until(game, () => Manage.GI().m_uChapterPart == part && ExploreManage.GI()!.getDicC_D().Count > 0);
        game.Run(() =>
        {
            // Searches all places together and allows her exactly once, so she can't stand both in
            // the shop and at home.
            var place = Assert.Single(ExploreManage.GI()!.getDicC_D().Values.SelectMany(people => people), one => one.name == wife);
            Assert.Equal((x, y), place.m_vPos);
            Assert.Contains("同房", ManageCharacterAction.GI().Greeting(wife, place)!.actionText!);
        });
    }

    /// <summary>
    /// The note on the button follows the calendar of the game: after a night it appears, and with
    /// the first day of the next year it is gone.
    /// </summary>
    [Fact]
    public async Task Whoever_has_talked_the_night_away_reads_that_the_next_one_comes_with_the_new_year()
    {
        const string wife = "林巧儿";
        await world.Change("林远", who =>
        {
            who.Person.isFeMale = false;
            var one = who.Save.m_dicPD_SD[wife] = world.Rules.Family.Person(wife, 21);
            one.e = one.preE = PD_SD_E.PD_Wife;
        });
        using var game = await world.PlayApart("林远");
        string Price()
        {
            // Removes the open cards, so that the price comes from a new one and not from the
            // state before.
            CharacterManage.GI().RemoveAllCharacterWin();
            return CharacterManage.GI().ShowCharacterWin(CharacterManage.GI().getDByName(wife)!, isAdd: true)!.Buttons.Single(answer => answer.Text == "同房").Price;
        }
        game.Run(() =>
        {
            Assert.Equal("1行动力", Price());
            JiaZuMa.TongFang(wife);
        });
        // The night has to be counted before the second look, and the count arrives only after the
        // world has answered.
        Playing.Until(game, () => DoneToday.GI().Of(DoneToday.Night + wife) > 0);
        game.Run(() =>
        {
            ManageSave.GI().getPD_SD(wife)!.HuaiYunT = 0; // whatever came of it
            Assert.Equal("1行动力 过了年再说", Price());
            TimeManage.GI().SetTime(TimeManage.GI().m_oD.m_uY + 1, 1, 1);
            Assert.Equal("1行动力", Price());
        });
    }

    /// <summary>
    /// The story at the ferry is played by the child in the other realm. The message for the cities
    /// must name her right after the wedding, without a new entry into the game.
    /// </summary>
    [Fact]
    public async Task Whoever_marries_in_the_other_realm_can_send_her_to_a_city_at_once()
    {
        string groom = await SendChildToOtherRealm();
        await world.Change(groom, who => who.Person.isFeMale = false);
        await LeaveTheFerryTogether(groom);
        Assert.Contains(guest.Heard, msg => msg.eTag == WS_Enum.WS_FreeFlushAddToSL && msg.data!.Contains("林巧儿"));
    }

    /// <summary>
    /// The child from the other realm becomes 林远 in the place of his ancestor. He brings his own
    /// talent, the stones of both are added up, the ancestor's wife doesn't pass to him, and nobody
    /// is left in the other realm.
    /// </summary>
    [Fact]
    public async Task A_child_who_has_outgrown_his_world_takes_the_ancestors_place()
    {
        await LeaveTheFerryTogether();
        await world.Change("林远", who => (who.Person.XiuZhenExp, who.Person.m_uX_ZhiZi) = (600, 33));
        string name = await SendChildToOtherRealm();
        Assert.Equal("修真满2700，云才托得住你。你现在是900。", (await guest.Ask(XiuLianManage.Ascension, new())).tips);
        await world.Change(name, who => (who.Person.XiuZhenExp, who.Person.m_uX_ZhiZi) = (2700, 77));
        Assert.StartsWith("这处修真界到头了", (await guest.Ask(DungeonMessages.Enter, new() { fb_id = $"{MapPart.FirstTribulation}" })).tips);
        await world.Change(name, who =>
        {
            who.Person.addGoods4Bag("灵石", 7);
            who.Person.m_dicPD_BagWG["内功"] = [new("推磨圆桩", 1, -1, 0)]; // a book was his first
        });
        // The ancestor knows an art that the child lacks. It has to be named at the end of the
        // message, which tells what the ancestor has left to him.
        await world.Change("林远", who => who.Person.AddWuGong4Bag("武技", "让路", 1, null));
        // Added up before ascending, since afterwards the ancestor's own stones can no longer be
        // read apart. The 7 are those of the child.
        double together = 7 + (await world.Rules.Do(() => world.Rules.Characters.Find(world.Rules.Homes.AncestorOf(guest.Ticket!.id))!.Person.getLS_Num()));
        string told = (await guest.Ask(XiuLianManage.Ascension, new())).told;
        Assert.StartsWith("先祖留给你的：修真+", told);
        Assert.EndsWith("，《让路》。", told);
        var heir = await Save();
        Assert.Equal(("林远", 77, together, 18), (heir.m_oPlayer!.getName(), heir.m_oPlayer.m_uX_ZhiZi, heir.m_oPlayer.getLS_Num(), heir.m_oPlayer.m_uAge));
        Assert.True(heir.m_oPlayer.XiuZhenExp >= 2700);
        Assert.DoesNotContain(heir.m_dicPD_SD.Values, one => one.e == PD_SD_E.PD_Wife);
        Assert.True((await guest.Ask(RealmMessages.Child)).isNoneSD);
    }

    /// <summary>
    /// A companion from the other realm keeps his place in the house and his friendship of 95 when
    /// the child comes up. The hours passed put the ascent into a stretch where the years of the
    /// two have turned differently.
    /// </summary>
    [Fact]
    public async Task Whoever_went_with_a_child_in_the_other_realm_comes_up_with_him()
    {
        await world.Change("林远", who => who.Person.XiuZhenExp = 600);
        string name = await SendChildToOtherRealm();
        world.Pass(TimeSpan.FromHours(3));
        await world.Change(name, who =>
        {
            who.Person.XiuZhenExp = 2700;
            who.Save.m_dicPD_SD["同路人"] = world.Rules.Family.Person("同路人", 30);
            who.Save.SaveFriend("同路人", 95);
        });
        world.Pass(TimeSpan.FromHours(10)); // a year of his world has begun, and not yet one of his companion's
        Assert.True((await guest.Ask(XiuLianManage.Ascension, new())).isSuc);
        var save = await Save();
        Assert.Contains("同路人", save.m_dicPD_SD.Keys);
        Assert.Equal(95, save.m_dicD["同路人"].m_uFriend);
    }

    /// <summary>
    /// The ancestor sat at his exercises for five days. What he learned counts once, through the
    /// ascent; the heir mustn't be paid for the same days again, nor may they use up the pills.
    /// </summary>
    [Fact]
    public async Task Whoever_comes_up_is_not_paid_for_the_days_that_his_ancestor_sat_there()
    {
        string pill = await world.Rules.Do(() => ManageExplains.GI().getExplainByTypeIdx("丹药", 1, Discipline.Cultivation.Pace)!.name);
        await world.Change("林远", who =>
        {
            (who.Person.XiuZhenExp, who.Person.m_sLastXiuLian) = (600, Discipline.Cultivation.Art);
            who.Person.addGoods4Bag(pill, 50);
        });
        string name = await SendChildToOtherRealm();
        world.Pass(TimeSpan.FromDays(5));
        await guest.Ask(WorldMessages.Base, new()); // he has heard what he has learned down there
        await world.Change(name, who => who.Person.XiuZhenExp = 2700);
        Assert.True((await guest.Ask(XiuLianManage.Ascension, new())).isSuc);
        var heir = (await Save()).m_oPlayer!;
        Assert.True(heir.XiuZhenExp > 2700 + (600 / 2)); // half of what his ancestor has learned meanwhile
        // The tuple is worked out from left to right: the request would add what is due, and only
        // then is the save read. Nothing added and an unchanged total belong together.
        Assert.Equal((0, heir.XiuZhenExp), ((await guest.Ask(WorldMessages.Base, new())).add, (await Save()).m_oPlayer!.XiuZhenExp));
        Assert.Equal(50, (await Save()).m_oPlayer!.getGoodNum(pill));
    }

    /// <summary>
    /// Four hats come together: the ancestor's two, one from the companion and one from the wife in
    /// the other realm. What was only found in an unfinished run is gone, and the friend known in
    /// both worlds keeps the 5000 that he had up here.
    /// </summary>
    [Fact]
    public async Task Ascending_loses_nothing_that_was_given_away_and_keeps_nothing_that_was_lent()
    {
        const string hat = "铁锅帽", friend = "韩不挪", lent = "劈柴直拳碎片";
        await world.Change("林远", who =>
        {
            who.Person.XiuZhenExp = 600;
            who.Person.addGoods4Bag(hat, 2);
            who.Save.m_dicPD_SD[friend] = world.Rules.Family.Person(friend, 30);
            who.Save.m_dicPD_SD[friend].m_body = 5000;
        });
        string name = await SendChildToOtherRealm();
        await world.Change(name, who =>
        {
            who.Person.XiuZhenExp = 2700;
            foreach (var (one, kind) in new[] { (friend, PD_SD_E.PD_DW), ("她", PD_SD_E.PD_Wife) })
            {
                var relative = who.Save.m_dicPD_SD[one] = world.Rules.Family.Person(one, 30);
                relative.e = relative.preE = kind;
                Assert.Null(who.Person.TakeAlong(one));
                who.Person.addGoods4Bag(hat, 1);
                Assert.Null(Gifts.Give(who.Person, relative, hat, 1));
            }
        });
        // Enters a run, so that there is one for the borrowed piece to be entered in. The piece
        // lies in the bag and is noted as found there, and that note is what marks it as not yet
        // his.
        Assert.True((await guest.Ask(DungeonMessages.Enter, new() { fb_id = "17" })).isSuc);
        await world.Change(name, who =>
        {
            who.Person.addGoods4Bag(lent, 1);
            world.Rules.Data.Change($"UPDATE run SET found = {lent} WHERE c = {who.Id}");
        });
        Assert.True((await guest.Ask(XiuLianManage.Ascension, new())).isSuc);
        var heir = await Save();
        Assert.Equal((4, 0, 5000), (heir.m_oPlayer!.getGoodNum(hat), heir.m_oPlayer.getGoodNum(lent), heir.m_dicPD_SD[friend].m_body));
        // Only the companion comes along in the new party: the wife of the other realm stood in it
        // as well and stays out.
        Assert.Equal([friend], heir.m_oPlayer.getAryDW().Select(one => one.n));
    }

    const string Son = "小石头";

    /// <summary>
    /// Talents of both are joined. The ancestor has 饭量大 in place 1, and the child has 气长 in the
    /// same place. Both must be in use afterwards, each in a place of its own, and 气长 has the
    /// ancestor's level 5 and not the child's 2.
    /// </summary>
    [Fact]
    public async Task Whoever_ascends_fights_as_well_as_before_and_has_his_ancestor_s_talent()
    {
        await world.Change("林远", who =>
        {
            who.Person.XiuZhenExp = 600;
            who.Person.learnNewWG(isWG: true, "点峰咒", 0, 5, isAddBag: true, ForceIdx: true);
            who.Person.m_oTF_D.learn_d = new() { m_oHaveDic = { ["饭量大"] = new("饭量大", "1", 1, 0), ["气长"] = new("气长", "", 5, 0) }, m_oIdxDic = { ["1"] = "饭量大" } };
        });
        string name = await SendChildToOtherRealm();
        await world.Change(name, who =>
        {
            who.Person.XiuZhenExp = 2700;
            who.Person.m_oTF_D.learn_d = new() { m_oHaveDic = { ["气长"] = new("气长", "1", 2, 0) }, m_oIdxDic = { ["1"] = "气长" } };
        });
        Assert.True((await guest.Ask(XiuLianManage.Ascension, new())).isSuc);
        var heir = (await Save()).m_oPlayer!;
        Assert.Equal(["气长", "饭量大"], heir.m_oTF_D.learn_d.m_oIdxDic.Values.Order(StringComparer.Ordinal)); // two of three places: none waits for the other's
        Assert.Equal(5, heir.m_oTF_D.learn_d.m_oHaveDic["气长"].lv);
        Assert.True(heir.getWGData("点峰咒")!.IsChoice);
    }

    /// <summary>Somebody who is old enough to be followed, and a son who can.</summary>
    Task HaveHeir(Action<Character>? more = null) => world.Change("林远", who =>
    {
        who.Person.XiuZhenExp = 600;
        GrownSon(who, Son);
        // Runs last, when the son is already in the save, so the extra step can take him along or
        // build on him.
        more?.Invoke(who);
    });

    /// <summary>His son takes his place, or somebody who has outgrown the other realm.</summary>
    async Task Succeed(string? fromOtherRealm)
    {
        // One way for the two kinds of succession: null means the son at home, a name means the
        // child in the other realm, who is first given the experience that ascending asks for.
        // Success is asserted here, so callers can go on to what the heir has.
        if (fromOtherRealm == null) Assert.True((await guest.Ask(FamilyMessages.Inherit, new() { n = Son })).isSuc);
        else
        {
            await world.Change(fromOtherRealm, who => who.Person.XiuZhenExp = 2700);
            Assert.True((await guest.Ask(XiuLianManage.Ascension, new())).isSuc);
        }
    }

    /// <summary>
    /// Being appraised and taking a side happen once in a life, and an heir begins his own. What
    /// the child did in the other realm comes up with him, however, and so his side is already
    /// taken after ascending but still open for the son at home.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task An_heir_is_appraised_and_takes_a_side_for_himself(bool isFromOtherRealm)
    {
        await HaveHeir();
        async Task<bool> TakesSide() => (await guest.Ask(TempleMessages.Appraise, new() { n = "善" })).isSuc;
        async Task<bool> IsAppraised() => (await guest.Ask(DeedMessages.Appraise)).avg_num > 0;
        // The pair is worked out from left to right: the first appraisal succeeds, the second is
        // refused.
        Assert.Equal((true, false), (await IsAppraised(), await IsAppraised()));
        await world.Change("林远", who => world.Rules.Limits.UseUp(who, DoneToday.TookSide)); // when he was young, in the other realm
        string? there = isFromOtherRealm ? await SendChildToOtherRealm() : null;
        if (isFromOtherRealm) Assert.True(await TakesSide());
        await guest.Ask(WorldMessages.Base, new());
        await Succeed(there);
        // Asked again after the succession, because the check below reads the newest message about
        // the day, and the one before still speaks of the father.
        await guest.Ask(WorldMessages.Base, new());
        Assert.DoesNotContain(DoneToday.Appraised, guest.Heard.Last(msg => msg.eTag == WS_Enum.WS_FreeToday).data); // his button is open
        Assert.True(await IsAppraised());
        await world.Change("林远", who => Assert.Equal(isFromOtherRealm, world.Rules.Limits.Ever(who, DoneToday.TookSide) > 0)); // once is enough
    }

    /// <summary>He may be ten, and nobody has asked him anything by her lamp.</summary>
    [Fact]
    public async Task The_seamstress_next_door_takes_no_heir_for_the_one_who_brought_her()
    {
        // The shop is known to the house, although the heir himself had no part in it. After the
        // succession his save has to carry the mark that sets him apart from his father.
        await HaveHeir(who => who.Save.AddFuBenCondi(LifeRuns.HasShop));
        await Succeed(null);
        await world.Change("林远", who => Assert.True(who.Save.IsMarked(FamilyMessages.Elder)));
    }

    /// <summary>
    /// Gives the father one thing of each kind that is worth keeping, from arts and crafts to party
    /// and clothing, and looks for the same values in the heir. A new kind of progress that should
    /// be inherited belongs in this list.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task An_heir_can_do_whatever_was_learned_before_him(bool isFromOtherRealm)
    {
        const string known = "劈柴直拳", rare = "五行诀", skill = "炼器", companion = "同路人", hat = "铁锅帽";
        await HaveHeir(who =>
        {
            who.Save.m_dicPD_SD[companion] = world.Rules.Family.Person(companion, 30);
            foreach (string name in (string[])[Son, companion]) Assert.Null(who.Person.TakeAlong(name));
            who.Person.addGoods4Bag(hat, 1);
            who.Person.AddPD_ED("头部", hat, 1);
            who.Person.getWGData(known)!.lsLV = 5;
            who.Person.TakeUp(ManageWuGong.GI().getBRByName(rare)!);
            who.Person.m_oZM_SK.m_oDic[skill] = new() { name = skill, lv = 7 };
            (who.Person.m_oLS.ld_sld, who.Person.m_oJD.m_uPJ_Num) = (90, 4);
            (who.Person.m_oWH_D.m_oDic["金"], who.Person.m_oWH_D.m_oExp) = (300, 40);
        });
        await Succeed(isFromOtherRealm ? await SendChildToOtherRealm() : null);
        var heir = (await Save()).m_oPlayer!;
        Assert.Equal((5, 1, 7, 90, 4), (heir.getWGData(known)?.lsLV, heir.getWGData(rare)?.lsLV, heir.getZM_SK_LV(skill), heir.m_oLS.ld_sld, heir.JD_getPJ_Num()));
        Assert.Equal((300, 40), (heir.GetWH("金"), heir.m_oWH_D.m_oExp));
        Assert.NotNull(heir.OuterArtIn(0)); // nobody has to look for his fists first
        // After ascending, the son is still at home and stays in the party. If he inherits
        // himself, he is the player and can't be his own companion.
        Assert.Equal(isFromOtherRealm ? [Son, companion] : [companion], heir.getAryDW().Select(one => one.n));
        Assert.NotNull(heir.getPDEDByName(hat));
    }

    /// <summary>
    /// The father has spent both of his points. They are handed back to the heir unspent, and a
    /// line in the system chat has to tell him that 2 are waiting.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task An_heir_hears_that_nobody_has_spent_his_points_for_him(bool isFromOtherRealm)
    {
        await HaveHeir(who =>
        {
            (who.Person.m_uJJ_Idx, who.Person.m_oJD.m_uPJ_Num) = (3, 2);
            who.Person.JD_add("体质", 2);
        });
        await Succeed(isFromOtherRealm ? await SendChildToOtherRealm() : null);
        Assert.Contains((await guest.Ask(ChatMessages.Lines, new() { m_oE = ChatMode.SystemE })).list_h, line => line.c == world.Rules.Words.News("点数待加", 2));
    }

    /// <summary>
    /// Nine days read as 18 years, so a year lasts about twelve hours. For the father the count
    /// starts with his arrival, for the son of 16 with his birth.
    /// </summary>
    [Fact]
    public async Task An_heir_has_been_up_here_since_his_birth_and_his_father_since_he_came()
    {
        world.Pass(TimeSpan.FromDays(9));
        Assert.Equal(18, (await guest.Ask(DeedMessages.Age)).year);
        await world.Change("林远", who => GrownSon(who, "小石头", 16));
        Assert.True((await guest.Ask(FamilyMessages.Inherit, new() { n = "小石头" })).isSuc);
        var told = await guest.Ask(DeedMessages.Age);
        Assert.Equal((16, 101), (told.year, told.idx));
    }

    /// <summary>
    /// A visitor is known to the world before he comes. The two weeks in between mustn't count, so
    /// the years start at 0 with his first real entry.
    /// </summary>
    [Fact]
    public async Task Whoever_waits_two_weeks_before_he_comes_has_only_just_come()
    {
        await world.Visitor("晚来");
        world.Pass(TimeSpan.FromDays(14));
        var late = await world.Guest("晚来");
        Assert.Equal((0, 0), ((int)(await late.Ask(DeedMessages.Age)).year, (await late.Ask(DeedMessages.Age)).idx));
    }

    /// <summary>
    /// Of four hats one is given to the son, which leaves three in the bag. Whether he inherits or
    /// is let go, it has to come back: the count is four again.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task Hats_stay_in_the_family_whether_a_son_inherits_or_goes_his_own_way(bool isHeir)
    {
        const string hat = "铁锅帽", son = "小石头";
        await world.Change("林远", who =>
        {
            var child = GrownSon(who, son);
            who.Person.addGoods4Bag(hat, 4);
            Assert.Null(Gifts.Give(who.Person, child, hat, 1));
        });
        Assert.True(isHeir ? (await guest.Ask(FamilyMessages.Inherit, new() { n = son })).isSuc : (await guest.Ask(FamilyMessages.LetGo, new() { n = son })).b);
        Assert.Equal(4, (await Save()).m_oPlayer!.getGoodNum(hat));
    }

    /// <summary>
    /// The last two characters of a portrait's name tell which face it is. They are taken from the
    /// picture he had as a boy and must return behind the prefix of the grown man's pictures. Two
    /// names are tried, as the face follows from the name.
    /// </summary>
    [Theory]
    [InlineData("小石头")]
    [InlineData("小泥鳅")]
    public async Task An_heir_keeps_the_face_that_he_had_as_a_child(string name)
    {
        await world.Change("林远", who => GrownSon(who, name, 12));
        Assert.True((await guest.Ask(FamilyMessages.Inherit, new() { n = name })).isSuc);
        string before = await world.Rules.Do(() => VK_TouXiang.GI().Of(name, isFeMale: false, 12));
        Assert.Equal("男青" + before[^2..], (await Save()).m_oPlayer!.m_sTouXiang);
    }

    /// <summary>
    /// Whoever belonged to the family before isn't described to the heir as somebody new in town.
    /// Only 阿丁, who is no relative, may have such a text.
    /// </summary>
    [Fact]
    public async Task An_heirs_brother_and_his_fathers_widow_are_no_newcomers_to_him()
    {
        const string widow = "叶初九", brother = "林二", newcomer = "阿丁";
        await HaveHeir(who =>
        {
            GrownSon(who, brother, 12).dad = "林远";
            foreach (string name in (string[])[widow, newcomer]) who.Save.m_dicPD_SD[name] = world.Rules.Family.Person(name, 40);
            who.Save.m_dicPD_SD[widow].e = who.Save.m_dicPD_SD[widow].preE = PD_SD_E.PD_Wife;
            who.Save.AddFuBenCondi(ManageCharacterAction.ChildAway);
        });
        await Succeed(null);
        await world.Change("林远", who => Assert.False(who.Save.IsMarked(ManageCharacterAction.ChildAway))); // it is his brother who is away
        using var game = world.Play("林远");
        // The texts are patterns: {0} takes the name and {1} the word for the person. Each is
        // filled in before the comparison, and one match is enough to count as newcomer.
        game.Run(() => Assert.Equal([false, false, true], new[] { widow, brother, newcomer }.Select(name =>
            TownWords.GI().居民["新来"].Exists(text => CharacterManage.GI().getDByName(name)!.explain
                == text.Replace("{0}", name).Replace("{1}", ManagePerson.GI().Find(name)!.They)))));
    }

    /// <summary>
    /// The companion has to live with the one who takes over. For the son at home he is put into
    /// the father's house, and for the one from the other realm into the child's.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Whoever_lives_in_an_heirs_house_can_be_asked_along(bool isFromOtherRealm)
    {
        const string companion = "阿丁", answer = "190002";
        void Meet(Character who) => who.Save.m_dicPD_SD[companion] = world.Rules.Family.Person(companion, 30);
        await HaveHeir(isFromOtherRealm ? null : Meet);
        string? there = isFromOtherRealm ? await SendChildToOtherRealm() : null;
        if (there != null) await world.Change(there, Meet);
        await Succeed(there);
        Assert.Null((await guest.Ask(ArtMessages.Join, new() { n = companion, a_id = answer })).tips);
        Assert.Equal([companion], (await Save()).m_oPlayer!.getAryDW().Select(one => one.n));
        // A name that the house doesn't know is still refused, so the success above isn't due to a
        // check that lets everybody in.
        Assert.False((await guest.Ask(ArtMessages.Join, new() { n = "没来过的人", a_id = answer })).isSuc);
    }
}
