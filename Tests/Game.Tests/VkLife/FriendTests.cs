/*
 * Plays single scenes of a freshly begun life and checks who counts as the hero's friend, how
 * liking grows and whom the game then picks as a partner. A test bends the shared state first (the
 * people in World.m_dicPD, the hero's own m_oRelation_D, year and age), then runs a rule through
 * VK_RelationGen, VK_Game or the main screen and reads the same state back. The two friends of the
 * first night, 石满仓 and 纪小灯, are looked up by name, so both must be there from the start.
 * Acquaintance is kept per person, so a scene that undoes it has to touch the world and the hero's
 * relations separately.
 */
namespace Varnok.Tests;

/// <summary>Whom a life knows from its first night, and whom it meets on the way.</summary>
public sealed class FriendTests : LifeFixture
{
    [Fact]
    public void Those_who_came_the_same_night_are_known_and_grow_up_beside_the_hero()
    {
        foreach (var name in (string[])["石满仓", "纪小灯"])
        {
            var friend = World.m_dicPD[name];
            // A child's portrait is the name with 小 behind it, so 石满仓 begins as 石满仓小; the check
            // after the loop expects the bare name once the hero is 30.
            Assert.Equal((8, "相识", name + "小"), (friend.m_uAge, Player.m_oRelation_D.dic[name].relation, friend.m_sTouXiang));
            Assert.True(friend.m_oRelation_D.isHave(Player.getName()));
        }
        while (Player.m_uAge < 30) Life.PlayYear();
        Assert.Equal(("石满仓", "纪小灯"), (World.m_dicPD["石满仓"].m_sTouXiang, World.m_dicPD["纪小灯"].m_sTouXiang));
    }

    [Fact]
    public void What_friends_go_through_together_brings_them_closer()
    {
        string[] friends = ["石满仓", "纪小灯"];
        // The spread copies the numbers into an array before the action runs; a lazy query would
        // be read afterwards and compare the new liking with itself.
        int[] before = [.. friends.Select(Player.m_oRelation_D.getF)];
        // The hero stands on both sides of this action, so the +2 has to reach the friends through
        // the action's own effects and not through its target.
        VK_RelationGen.GI().DoAction(Player, Player, "埋罐子·放一颗舍不得吃的糖", World, null);
        Assert.Equal(before.Select(liking => liking + 2), friends.Select(Player.m_oRelation_D.getF));
    }

    [Fact]
    public void What_is_done_to_a_friend_brings_him_as_close_as_it_says()
    {
        const string friend = "石满仓";
        int before = Player.m_oRelation_D.getF(friend);
        VK_RelationGen.GI().DoAction(Player, World.m_dicPD[friend], "拌嘴", World, null);
        Assert.Equal(before + 1, Player.m_oRelation_D.getF(friend));
    }

    [Fact]
    public void A_life_of_last_year_finds_them_among_those_it_never_met()
    {
        foreach (var name in (string[])["石满仓", "纪小灯"])
        {
            // Taken out of the world and out of the hero's relations alike, so that nothing is
            // left by which TakeOverFriends could find them.
            World.m_dicPD.Remove(name);
            Player.m_oRelation_D.Remove(name);
        }
        var spouse = World.m_dicPD.Values.First(person => person.m_oJob == Player.m_oJob && person != Player);
        VK_RelationGen.GI().AddF(Player, spouse, 90, World);
        (World.m_uYear, Player.m_uAge) = (50, 57);
        // Called twice on purpose: the head count is taken after the first call, and the second
        // must neither add anybody nor replace those present. The friends join at the hero's
        // present age, 57, and not at 8.
        VK_Game.GI().TakeOverFriends(World);
        var people = World.m_dicPD.Count;
        VK_Game.GI().TakeOverFriends(World);
        Assert.Equal((people, 57, 0), (World.m_dicPD.Count, World.m_dicPD["石满仓"].m_uAge, Player.m_oRelation_D.dic["纪小灯"].new_y));
        Assert.Same(spouse, World.m_dicPD[spouse.getName()]);
        // The dictionary is keyed by the person's own name, in the same order; whoever is added
        // under another key would break every lookup by name.
        Assert.Equal(World.m_dicPD.Keys, World.m_dicPD.Values.Select(person => person.getName()));
    }

    [Fact]
    public void Whoever_was_left_does_not_come_to_spar_next_year_and_the_oldest_friends_may()
    {
        var left = World.m_dicPD.Values.First(person => person.m_oJob == "普通弟子" && person != Player && person.getName() is not ("石满仓" or "纪小灯"));
        VK_RelationGen.GI().SetRelation(Player, left, "相识", World);
        // The control: he must be among the partners while he is an acquaintance, or his absence
        // after the break would prove nothing.
        Assert.Contains(left.getName(), Partners());
        VK_Game.GI().RunVK_R_D(VK_Relation_Action.GI().getD4Name("断交")!, Player, left, World, new());
        World.m_oDicRoundA_Time.Clear(); // a new year
        var others = Partners();
        Assert.DoesNotContain(left.getName(), others);
        Assert.Contains("石满仓", others);

        // The partner is drawn at random, so 200 draws are gathered into a set: whoever may come
        // has practically surely come by then. It is run anew at each call and sees the relations
        // of that moment.
        HashSet<string> Partners() =>
            [.. Enumerable.Range(0, 200).Select(_ => VK_Game.GI().InitiatorOf(VK_Relation_Action.GI().getD4Name("炼体·对练·人")!, Player, World)!.getName())];
    }

    /// <summary>The search goes on from one acquaintance to the next.</summary>
    [Theory]
    [InlineData("药引·老友")]
    [InlineData("枕边的布包·老友")]
    public void The_oldest_friends_neither_forget_the_hero_nor_die_in_somebody_elses_tale(string search)
    {
        var other = World.m_dicPD.Values.First(person => !person.m_bIsPlayer && !Player.m_oRelation_D.isHave(person.getName()));
        // With a liking of 90 he is the one acquaintance besides the friends of the first night,
        // so a search that leaves those out has only him to return, in all 30 draws.
        VK_RelationGen.GI().AddF(Player, other, 90, World);
        World.m_uYear = 70;
        for (var draws = 0; draws < 30; draws++)
            Assert.Same(other, VK_Game.GI().InitiatorOf(VK_Relation_Action.GI().getD4Name(search)!, Player, World));
    }

    [Fact]
    public void Who_comes_of_age_knows_somebody_to_court()
    {
        // ToList finishes the search before the first removal, since the loop changes the very
        // dictionary it looks through.
        foreach (var name in Player.m_oRelation_D.dic.Keys.Where(name => Player.m_oRelation_D.dic[name].relation == "相识").ToList())
            Player.m_oRelation_D.Remove(name);
        Player.m_uAge = 17;
        // Nine years on, those of the other sex who began at 8 are 17 like the hero, so the turn
        // of the year can bring both sides to the 18 that is asked for below.
        foreach (var person in World.m_dicPD.Values.Where(person => person.isFeMale != Player.isFeMale)) person.m_uAge += 9;
        VK_Game.GI().RoundEnd(World);
        var met = Player.m_oRelation_D.dic.Keys.Select(name => World.m_dicPD[name])
            .Where(person => person.isFeMale != Player.isFeMale && Romance.MayCourt(person, Player)).ToList();
        // Needed before the next check, which an empty list would pass.
        Assert.NotEmpty(met);
        Assert.All(met, person => Assert.True(person.m_uAge >= 18));
    }

    [Fact]
    public void Whoever_knows_many_can_have_the_closest_first()
    {
        List<M_PData> strangers = [.. World.m_dicPD.Values.Where(person => !person.m_bIsPlayer && !Player.m_oRelation_D.isHave(person.getName())).Take(12)];
        // Liking rises with the index, from 30 for the first to 41 for the twelfth, so the order
        // expected after sorting is known: 11, then 10.
        foreach (var (i, person) in strangers.Index()) VK_RelationGen.GI().AddF(Player, person, 30 + i, World);
        // The least liked of the twelve gets the teaching bond. He must still be in the first two
        // rows, which shows that this bond goes before liking; the rows compared by liking
        // therefore start at the third.
        VK_RelationGen.GI().SetRelation(Player, strangers[0], VK_Game.Teaching, World);
        Screen.GuanXi();
        var list = SimpleSelWin.getTop()!;
        Assert.Equal(Player.m_oRelation_D.dic.Keys, list.getList().Select(row => row.getN()));
        list.m_oWinD.popCB!("亲疏");
        Assert.Equal([strangers[11].getName(), strangers[10].getName()], list.getList().Skip(2).Take(2).Select(row => row.getN()));
        Assert.Contains(strangers[0].getName(), list.getList().Take(2).Select(row => row.getN()));
    }

    [Fact]
    public void The_hero_has_hair()
    {
        // The portrait is drawn by chance, so one world would say little; 200 make a forbidden
        // face very likely to turn up.
        for (var worlds = 0; worlds < 200; worlds++)
            Assert.NotEqual("男小04", VK_Game.GI().GenSD(1).m_oPlayer!.m_sTouXiang);
    }

    [Fact]
    public void Whoever_stands_beside_the_hero_in_the_contest_has_a_face_of_his_own()
    {
        // Year 6 is a year of the contest, with no wait left.
        World.m_uYear = 6;
        Stones(5000);
        // The worst case: all whom the hero doesn't know get his sex and his face, so any of them
        // who joins him must have been given another.
        foreach (var fellow in World.m_dicPD.Values.Where(person => !Player.m_oRelation_D.isHave(person.getName())))
            (fellow.isFeMale, fellow.m_sTouXiang) = (Player.isFeMale, Player.m_sTouXiang);
        // Fixed as a set before the contest, because those met there are in the hero's relations
        // afterwards and could no longer be told from old acquaintances.
        var strangers = World.m_dicPD.Keys.Where(name => !Player.m_oRelation_D.isHave(name)).ToHashSet();
        Screen.RankStart();
        var met = Player.m_oRelation_D.dic.Keys.Where(strangers.Contains).Select(name => World.m_dicPD[name]).ToList();
        Assert.NotEmpty(met);
        // Faces are compared by the last two characters of the portrait's name, as 04 in 男小04, so
        // the same face at another age counts as the same.
        Assert.DoesNotContain(met, person => person.m_sTouXiang[^2..] == Player.m_sTouXiang[^2..]);
    }

    [Fact]
    public void Whoever_wins_instead_of_the_hero_moves_up_and_out_of_his_way()
    {
        World.m_uYear = 6;
        Stones(5000);
        // Without any experience the hero can't win, and the 5,000,000 of his strongest equal
        // decide who does.
        Player.BodyExp = Player.XiuZhenExp = 0;
        var best = World.m_dicPD.Values.Where(person => person.m_oJob == Player.m_oJob && person != Player).MaxBy(Calculate.getFT)!;
        best.BodyExp = best.XiuZhenExp = 5_000_000;
        Screen.HuoDongC("宗门大比");
        Tap("报名");
        Assert.Equal(("普通弟子", "内门弟子"), (Player.m_oJob, best.m_oJob));
    }

    [Fact]
    public void Sparring_that_is_over_is_not_repeated_this_year()
    {
        Screen.HuoDong("1", "活动");
        Screen.Practise("炼体");
        Tap("找人对练");
        ConfirmWin.GI()?.OK();
        // Sparring alone leaves 照旧 without anything to repeat for 修真, and the row says so before
        // it is tapped.
        Assert.Equal("修真还没选过", SimpleSelWin.getTop()!.getList().Single(row => row.getN() == "照旧").m_oLvExp.Text);
        var experience = Player.BodyExp;
        Screen.HuoDong("1", "活动");
        Screen.HuoDongC("照旧");
        Assert.Equal("修真还没选过。先去选一回，往后才有旧可照。", Told);
        // The refusal must cost and give nothing: experience stays as it was, and the menu remains
        // open for another choice.
        Assert.Equal(experience, Player.BodyExp);
        Assert.NotNull(SimpleSelWin.getTop());
    }

    [Fact]
    public void The_store_names_the_essence_that_the_pool_will_get()
    {
        var plant = VK_Gen.GI().getSellList()[0].name;
        Screen.BuyColB(plant, new());
        Settle();
        var popup = Assert.IsType<WinClickShow>(Session.Current.Stage.Top);
        // The expected text comes from SmeltingYield itself, so the shop and the pool can't
        // promise different amounts without failing here.
        Assert.Contains(VK_Gen.GI().SmeltingYield(plant, Player)!.getShowCostString(true, false), popup.m_oAddValueL.Text);
    }
}
