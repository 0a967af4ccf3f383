/*
 * Plays the second chapter through its cards, map and battles and checks what becomes of its
 * cities. A typical test wakes up on a day, enters a part of the chapter, goes to a place, taps
 * and answers cards, lets Fight decide the battle and then chooses how the city is treated. The
 * outcome is read from state that the steps share: owners and posts in the save, remembered deeds,
 * the city data of the map, and the log of what was said. Tests of the shared world set the online
 * chapter instead and hand server messages straight to ShiLiMa.
 */
namespace Varnok.Tests;

/// <summary>Cities of the second chapter: taken and treated, paid for, lost and held.</summary>
public class CityTests : StoryFixture
{
    const string Hero = "秦天", Rival = "庞烈川";
    /// <summary>
    /// Keys of two places on the map: (0, 1) is 城北村庄 and (0, 0) is 青竹城, as the labels checked
    /// further down show.
    /// </summary>
    static readonly string Village = PlaceKey.Of(0, 1), Home = PlaceKey.Of(0, 0);

    [Theory]
    // heart, people and wealth of 1000 and 50, and tael gained
    [InlineData("联合", 10, 1000, 50, 0)]
    [InlineData("压制", 5, 1000, 40, 0)]
    [InlineData("降服", -5, 800, 35, 50)]
    [InlineData("劫掠", -10, 500, 10, 250)]
    public void A_taken_city_is_treated_in_one_of_four_ways_and_remembers_it(string policy, int heart, int people, int wealth, int tael)
    {
        // Days count on from one chapter to the next and a month has 30 of them, so 61, 121 and
        // 451 are each the first day of a month.
        WakeUpOn(61);
        Enter(2, 2);
        MakeStrong(Hero);
        var city = Map.getCityD_ByPos(PlaceKey.Of(2, 0))!;
        city.SetPopulation(1000);
        city.SetProsperity(50);
        // Taken before the attack, because the policy alone may change it: the last column is in
        // tael and a tael is 1000 coins, so 劫掠 has to bring 250,000.
        double coins = Player.getTongQian();
        Map.goToPos((2, 0), isCheckMoveTo: false, isAni: false);
        Tap("查看此地");
        Assert.Equal("驻防人数:2", Session.Cards.getTopWin()!.m_oRoleNumL.Text);
        Answer("进攻");
        Assert.Equal(["白三娘", "当地修真者", "战斗", "返回"], Session.Cards.getTopWin()!.Buttons.Select(button => button.Text));
        Answer("战斗");
        Assert.True(Fight());
        // Going back after the victory must leave the four choices standing, which the next check
        // proves.
        Session.Cards.getTopWin()!.Back();
        Assert.Equal(["联合", "压制", "降服", "劫掠"], Session.Cards.getTopWin()!.Buttons.Select(button => button.Text)); // there is no way around the decision
        Answer(policy);
        Assert.Equal((heart, people, wealth, coins + tael * 1000, XiuLianManage.PointsOfADay - 1),
            (Player.getXJ(), city.GetPopulation(), city.GetProsperity(), Player.getTongQian(), Player.getXingDongLi()));
        // Two deeds are kept: that the city was taken at all, and in which way. Later talk and
        // cards depend on both.
        Assert.True(Remembers("盐井城_" + policy) && Remembers("取盐井"));
        Assert.Equal(Hero, ManageSave.GI().GetAppertain(PlaceKey.Of(2, 0)));
    }

    /// <summary>Wins 盐井城, and says what becomes of it.</summary>
    void TakeTheSaltTown(string policy)
    {
        // The caller must have entered part 2 and made the hero strong, since the fight has to be
        // won here. The policy is chosen only after a Back that doesn't close the decision.
        Map.goToPos((2, 0), isCheckMoveTo: false, isAni: false);
        Tap("查看此地");
        Answer("进攻", "战斗");
        Assert.True(Fight());
        Session.Cards.getTopWin()!.Back();
        Answer(policy);
    }

    [Theory]
    [InlineData("压制", true)]
    [InlineData("降服", false)]
    [InlineData("劫掠", false)]
    public void Nobody_marches_with_whoever_bleeds_his_own_city(string policy, bool isStaying)
    {
        WakeUpOn(61);
        Enter(2, 2);
        MakeStrong(Hero);
        // She is also one of the defenders of 盐井城, so the player attacks her own city with her in
        // his party. 压制 keeps her there; 降服 and 劫掠 cost him her company.
        DW_Ma.GI().JoinDW4Net("白三娘");
        TakeTheSaltTown(policy);
        Assert.Equal(isStaying, DW_Ma.IsCompanion("白三娘"));
    }

    [Theory]
    [InlineData("", true)]
    [InlineData("副本_帮过三斗", false)]
    public void Whoever_would_attack_a_city_reads_what_he_could_still_have_helped_it_with(string memory, bool isTold)
    {
        WakeUpOn(61);
        // Deeds are added with the prefix 副本_, while Remembers is asked without it. The empty row
        // stands for a player who has helped nobody, and he is the one who gets the hint.
        if (memory.Length > 0) ManageCharacterAction.AddFuBenCondi(memory);
        Enter(2, 2);
        Map.goToPos((2, -2), isCheckMoveTo: false, isAni: false);
        Tap("查看此地");
        Answer("进攻");
        Assert.Equal(isTold, Session.Cards.getTopWin()!.m_oLabel.Text.Contains("没有人再为这个来求你"));
    }

    [Fact]
    public void Whoever_puts_the_game_down_before_he_has_decided_about_a_city_is_asked_again()
    {
        WakeUpOn(61);
        Enter(2, 2);
        MakeStrong(Hero);
        Map.goToPos((2, 0), isCheckMoveTo: false, isAni: false);
        Tap("查看此地");
        Answer("进攻", "战斗");
        Assert.True(Fight());
        // Two starts in a row show that asking again doesn't use the question up. The action
        // points below show that the attack is still paid for just once.
        for (int i = 0; i < 2; i++)
        {
            Begin();
            Assert.Equal(["联合", "压制", "降服", "劫掠"], Session.Cards.getTopWin()!.Buttons.Select(button => button.Text));
        }
        Answer("联合");
        // Once he has answered, another start must bring no window, and the deeds, the owner and
        // the spent point must have outlasted it.
        Begin();
        Assert.Null(Session.Cards.getTopWin());
        Assert.True(Remembers("取盐井") && Remembers("盐井城_联合"));
        Assert.Equal((Hero, XiuLianManage.PointsOfADay - 1), (ManageSave.GI().GetAppertain(PlaceKey.Of(2, 0)), Player.getXingDongLi()));
    }

    [Fact]
    public void Whoever_helps_a_city_and_takes_it_in_the_same_month_is_offered_what_its_people_owe_him()
    {
        WakeUpOn(61);
        MakeStrong(Hero);
        // Helping comes first and taking second, with no DayEnd between them, so the gift has to
        // be on offer within the month in which both happened.
        Enter(2, part: 4);
        Meet("白三娘", "淡水的事", "同三斗城换水路");
        Enter(2, 2);
        TakeTheSaltTown("联合");
        Enter(2, part: 4);
        Meet("白三娘");
        Assert.Contains("收月礼", Session.Cards.getTopWin()!.Buttons.Select(button => button.Text));
    }

    [Theory]
    [InlineData("联合", "进来吃饭")]
    [InlineData("劫掠", "淡水给你留了一碗")]
    public void The_lord_of_a_city_that_was_helped_answers_the_fight_as_somebody_who_knows_the_player(string policy, string said)
    {
        WakeUpOn(61);
        // The help is put into memory directly, before the attack. Her answer then depends on
        // both: 联合 after help earns an invitation, 劫掠 after help a reproach.
        ManageCharacterAction.AddFuBenCondi("副本_帮过盐井");
        Enter(2, 2);
        MakeStrong(Hero);
        TakeTheSaltTown(policy);
        Assert.Contains(Log, line => line.Contains(said));
        Assert.True(Remembers("取盐井"));
    }

    [Fact]
    public void Whoever_is_thrown_back_from_a_city_is_no_stranger_there()
    {
        WakeUpOn(61);
        Enter(2, 2);
        Map.goToPos((2, 0), isCheckMoveTo: false, isAni: false);
        Tap("查看此地");
        Answer("进攻", "战斗");
        // Nobody was made strong, so this fight is lost, and the city still has its lord to talk
        // to.
        Assert.False(Fight());
        Enter(2, 4);
        Meet("白三娘");
        Assert.Contains(Log, line => line.Contains("刀我放下了"));
        Answer("谈话");
        // The line about the knife belongs to the first meeting after the fight. Once he has
        // talked to her, the greeting must have moved on.
        Assert.DoesNotContain("刀我放下了", ManageCharacterAction.GI().Greeting("白三娘")!.speakText!.First());
    }

    /// <summary>Whatever its people say afterwards, they say it on a bridge.</summary>
    [Fact]
    public void A_city_that_runs_together_against_the_player_has_joined_its_bridge()
    {
        WakeUpOn(61);
        Enter(2, 2);
        MakeStrong(Hero);
        Map.goToPos((2, 2), isCheckMoveTo: false, isAni: false);
        Tap("查看此地");
        Answer("进攻", "战斗");
        Assert.True(Fight());
        Session.Cards.getTopWin()!.Back();
        Answer("降服");
        Enter(2, 6);
        // The bridge shows in two places that have to agree: the gap no longer has an entry on the
        // map, and the description of (1, 1) says that it is joined.
        Assert.Null(Map.EntryOf("三尺空当"));
        Assert.Contains("接上了", Map.getPosD_ByPos((1, 1))!.description);
    }

    [Theory]
    [InlineData(6, "艾老东", "半渡城", "还梁")]
    [InlineData(2, "过河的", "半渡城", "还梁")]
    [InlineData(2, "挑盐的", "盐井城", "还盐罐")]
    [InlineData(2, "背麦的", "三斗城", "还麦")]
    public void Nobody_misses_what_was_brought_back(int part, string person, string city, string deed)
    {
        // All three cities count as taken, but only the one of the row was plundered, and the deed
        // says that its goods came back. For 挑盐的 that is 盐井城_劫掠 together with 还盐罐.
        foreach (string done in (string[])[$"{city}_劫掠", "取半渡", "取盐井", "取三斗", deed]) ManageCharacterAction.AddFuBenCondi("副本_" + done);
        WakeUpOn(61);
        Enter(2, part);
        Meet(person);
        // The card that was picked must name the deed among its conditions; otherwise a more
        // general card, such as one about the plunder, has won over it.
        Assert.Contains("副本_" + deed, Session.Cards.getNowOneD()!.priorityName!);
    }

    [Fact]
    public void Over_the_beams_that_were_brought_back_one_walks_with_dry_feet()
    {
        const string gap = "三尺空当";
        WakeUpOn(61);
        ManageCharacterAction.AddFuBenCondi("副本_半渡城_劫掠");
        Enter(2, 6);
        Player.setTongQian(100_000);
        // The gap is listed among the people of the map like a person, which is why it is searched
        // for by name.
        Assert.Contains(Map.getDicC_D().Values.SelectMany(people => people), person => person.name == gap);
        Meet("何半桥", "把梁送回来");
        // The part is entered again so that its people are placed anew from the deeds. The gap
        // must then be gone, and 何半桥 must stand there once, not in an old and a new version
        // together.
        Enter(2, 6);
        Assert.DoesNotContain(Map.getDicC_D().Values.SelectMany(people => people), person => person.name == gap);
        Assert.Single(Map.getDicC_D().Values.SelectMany(people => people), person => person.name == "何半桥");
        Assert.True(Remembers("还梁"));
    }

    [Fact]
    public void The_lord_of_an_allied_city_helps_to_hold_the_village()
    {
        WakeUpOn(121);
        // What has to be known before she offers to help: an earlier deed and the alliance with
        // her city.
        foreach (string known in (string[])["要缸", "盐井城_联合"]) ManageCharacterAction.AddFuBenCondi("副本_" + known);
        Enter(2, 4);
        Meet("白三娘", "一起守城");
        // Emptied so that the second request is judged alone: it may bring only the notice in the
        // centre and no spoken line.
        Heard = "";
        Tap("白三娘");
        Answer("一起守城");
        Assert.Equal(("该人物已经在你的势力了。", ""), (UIManage.GI().LastCenterText, Heard)); // she doesn't say yes twice
        ManageSave.GI().AddCityAppertain(Village, Hero);
        UIManage.GI().ShowShiLiGo(Village);
        // Joining the player's side doesn't put her on the wall; she has to be sent to the village
        // before the attack of day 451.
        ShiLiMa.GI()!.Candidates.Single(one => one.Name == "白三娘").m_oPaiQianOneC.Click();
        ShiLiMa.GI()!.Remove();
        WakeUpOn(451);
        Tap(Rival);
        Answer("迎战");
        Assert.Equal([Hero, "白三娘"], Names(ManagerBattle.GI().getFirstIA()!, isLeft: true));
    }

    [Fact]
    public void Whoever_is_sent_to_the_village_and_called_home_again_is_met_where_he_serves()
    {
        // The places of the current part where 阿飞 stands, so the answer changes with each Enter.
        string[] Places() => [.. Map.getDicC_D().Where(place => place.Value.Exists(person => person.name == "阿飞")).Select(place => place.Key)];
        void Send(string city)
        {
            // People are sent from part 2, so the map of that part is the one Places looks at
            // after a Send.
            Enter(2, 2);
            UIManage.GI().ShowShiLiGo(city);
            ShiLiMa.GI()!.Candidates.Single(one => one.Name == "阿飞").m_oPaiQianOneC.Click();
            ShiLiMa.GI()!.Remove();
        }
        ManageSave.GI().AddCityAppertain(Village, Hero);
        WakeUpOn(121);
        Enter(2, 1);
        Meet("阿飞", "去守村庄");
        Assert.Empty(Places());
        Send(Home);
        Assert.DoesNotContain(Village, Places());
        Enter(2, 1);
        // Sent home, he is met in part 1 again, and at one place only; the old post must not leave
        // a second 阿飞 behind.
        Assert.Single(Places());
        Send(Village);
        Assert.Contains(Village, Places());
    }

    [Fact]
    public void Whoever_watches_the_village_already_isnt_sent_there_again_while_he_visits()
    {
        ManageSave.GI().AddCityAppertain(Village, Hero);
        ManageCharacterAction.AddFuBenCondi("副本_阿飞北");
        WakeUpOn(421);
        Enter(2, 1);
        Meet("阿飞", "看图", "把图烧了，不逃");
        // The first meeting is played to its end, so this one shows the answers that remain, and
        // guarding the village isn't among them.
        Meet("阿飞");
        Assert.DoesNotContain(Session.Cards.getTopWin()!.Buttons, answer => answer.Text == "去守村庄");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_companion_who_is_sent_away_says_that_he_comes_along_until_he_is_needed_there(bool isSentHome)
    {
        ManageSave.GI().AddCityAppertain(Village, Hero);
        WakeUpOn(121);
        Enter(2, 1);
        Meet("阿飞", "加入队伍");
        Enter(2, 2);
        UIManage.GI().ShowShiLiGo(Village);
        // Both rows leave him in the party. Only the order to the village makes him say that he
        // still comes along, because at home there is no post to explain.
        ShiLiMa.GI()!.OnClickPaiQiang("阿飞", isSentHome ? Home : Village);
        Assert.Equal((true, !isSentHome), (DW_Ma.IsCompanion("阿飞"), Log.Any(line => line.Contains("脚还跟着你"))));
    }

    [Fact]
    public void Whoever_sends_more_to_a_city_than_its_wall_holds_reads_who_will_stand_there()
    {
        ManageSave.GI().AddCityAppertain(Village, Hero);
        WakeUpOn(421);
        Enter(2, 2);
        ShiLiMa.LaLongPD("樊铁匠");
        ShiLiMa.LaLongPD("白三娘");
        UIManage.GI().ShowShiLiGo(Village);
        void Send(string name) => ShiLiMa.GI()!.Candidates.Single(one => one.Name == name).m_oPaiQianOneC.Click();
        Send("白三娘");
        Send("樊铁匠");
        // The hero and two others fill the three places, so nothing is said yet about anybody left
        // over.
        Assert.DoesNotContain("烧水", UIManage.GI().LastCenterText);
        Send("阿飞");
        // With the third one there are four for three places. 白三娘 was sent first and still is the
        // one who stays behind, so the order of sending doesn't decide it.
        Assert.StartsWith("阵前站得下三个人：你，阿飞，樊铁匠。白三娘在后头烧水", UIManage.GI().LastCenterText);
        ShiLiMa.GI()!.Remove();
        // Ends the month, from day 421 to 451, when the rival stands before the village. The fight
        // must then bring exactly those whom the notice named.
        TimeManage.GI().DayEnd();
        Session.Stage.Settle();
        Tap(Rival);
        Answer("迎战");
        Assert.Equal([Hero, "阿飞", "樊铁匠"], Names(ManagerBattle.GI().getFirstIA()!, isLeft: true));
    }

    [Fact]
    public void An_attack_that_nobody_met_is_over_in_the_evening_and_a_lost_city_is_nobody_s()
    {
        ManageSave.GI().AddCityAppertain(Village, Hero);
        WakeUpOn(451);
        var village = Map.getKuang()[Village];
        Assert.Contains("城北村庄", village.m_oLabel.Text);
        // While the attack lasts, the rival's people are posted at the village itself; after the
        // evening none of them may be left there.
        Assert.All(ManageSave.GI().getSLD_ByName(Rival)!.dicPD_Name.Values, place => Assert.Equal(Village, place));
        ManageSetting.GI().SetInt(ExploreManage.ShowOwners, 1);
        // The owner appears on the label only with the setting on and after the cities are drawn
        // again.
        Map.FlushCities();
        Assert.Contains(Hero, village.m_oEndL.Text);
        TimeManage.GI().DayEnd();
        Assert.All(ManageSave.GI().getSLD_ByName(Rival)!.dicPD_Name.Values, place => Assert.NotEqual(Village, place));

        Enter(2, 2);
        village = Map.getKuang()[Village];
        // The owner is kept twice, in the save and in the city data. Both are cleared before the
        // redraw, so that neither can bring the old name back.
        ManageSave.GI().getSaveData().m_dicCityAppertain.Remove(Village);
        Map.getCityD_ByPos(Village)!.appertain = null;
        Map.FlushCities();
        Assert.Equal(("城北村庄", ""), (village.m_oLabel.Text, village.m_oEndL.Text));
    }

    [Fact]
    public void Each_month_the_owners_of_a_city_share_its_income()
    {
        var lord = ManagePerson.GI().getPDByName("叶知秋")!;
        WakeUpOn(61);
        (double own, double his) = (Player.getTongQian(), lord.getTongQian());
        TimeManage.GI().DayEnd();
        // The city yields 22,000 coins a month, and the two owners get 11,000 each.
        Assert.Equal((own + 11000, his + 11000), (Player.getTongQian(), lord.getTongQian()));
        ShiLiMa.YaZhiYeZhiQiu();
        TimeManage.GI().DayEnd();
        // After 叶知秋 is put down the player has the whole income: 11,000 of the first month and
        // 22,000 of the second make 33,000. The log tells the latter as 22 tael.
        Assert.Equal(own + 33000, Player.getTongQian());
        Assert.Contains(Log, line => line.Contains("在本月收获 22 两白银"));
    }

    [Fact]
    public void A_village_that_nobody_holds_falls_to_the_rival_without_a_fight()
    {
        // The village was given to nobody, so day 451 brings no battle and the rival simply
        // becomes its owner.
        WakeUpOn(451);
        Assert.Equal(Rival, ManageSave.GI().GetAppertain(Village));
        Assert.Contains("阿飞：帮主，城北村庄归庞烈川了。他离咱们就剩一条路，路还是平的。", Log);
        Assert.Equal(1, Manage.GI().m_uChapterPart); // nobody is called away
        MakeStrong(Hero);
        Enter(2, 2);
        Meet("田婶");
        Assert.Contains(Log, line => line.Contains("井归他们管了") || line.Contains("管桶的换了人")); // and she knows it
        Answer("返回");
        // Meeting 田婶 has already brought the player to her village, so the card of the place opens
        // without another move.
        Tap("查看此地");
        Answer("夺回村庄", "战斗");
        Assert.True(Fight());
        Answer("联合");
        Assert.Contains(Log, line => line.Contains("占了我的井"));
        // Winning it back records the village as taken and removes the memory of its loss, or
        // people would go on speaking of both.
        Assert.True(Remembers("村庄") && !Remembers("城北村庄_失守"));
    }

    [Fact]
    public void Whoever_leaves_the_village_to_the_rival_still_hears_the_other_news_of_his_scout()
    {
        ManageCharacterAction.AddFuBenCondi("副本_后门");
        WakeUpOn(451);
        Enter(2, 1);
        Meet("阿飞", "谈话");
        Assert.Contains(Log, line => line.Contains("后门的轴"));
        // A piece of news is used up when it is told. The loss of the village, known since day
        // 451, has waited behind this one and comes with the next talk.
        Assert.False(Remembers("后门"));
        WakeUpOn(481);
        Meet("阿飞", "谈话");
        Assert.Contains(Log, line => line.Contains("村庄插了他们的旗"));
    }

    [Fact]
    public void Whoever_has_thrown_her_in_a_bout_isnt_the_first_in_forty_years()
    {
        WakeUpOn(121);
        Enter(2, 2);
        MakeStrong(Hero);
        // This bout is won before the village is attacked, and her line after the attack has to
        // take account of it.
        Meet("田婶", "请教");
        Assert.True(Fight());
        Tap("查看此地");
        Answer("比摔跤", "战斗");
        Assert.True(Fight());
        Answer("联合");
        Assert.Contains(Log, line => line.Contains("四十年没人在井边把我放倒过")); // the bout was on the field
    }

    [Fact]
    public void Whoever_is_told_what_the_rival_brings_to_his_village_finds_as_many_people_there_as_before()
    {
        // The first waking lets the village fall undefended; the second goes on to the eve of the
        // rival's next move, which the DayEnd brings.
        WakeUpOn(451);
        WakeUpOn(661);
        TimeManage.GI().DayEnd();
        Assert.Contains(Log, line => line.StartsWith("阿飞：帮主，庞烈川往城北村庄抬进去一把椅子", StringComparison.Ordinal)); // it has been his for months
        Enter(2, 2);
        // The news tells of what he brings in, but the defenders have to stay the single local
        // one.
        Assert.Equal(["当地修真者"], Map.getCityD_ByPos(Village)!.getDefend()!);
    }

    [Fact]
    public void A_village_that_fell_before_the_player_came_is_won_from_those_who_took_it_and_nobody_is_thrown()
    {
        WakeUpOn(451);
        Enter(2, 2);
        MakeStrong(Hero);
        Map.goToPos((0, 1), isCheckMoveTo: false, isAni: false);
        // Reads her greeting afresh at each call, so the same question shows the change of owner
        // before and after the fight.
        string Said() => ManageCharacterAction.GI().Greeting("田婶")!.speakText![0];
        Assert.StartsWith("井归他们管了", Said());
        Tap("查看此地");
        Answer("夺回村庄", "战斗");
        Assert.True(Fight());
        Answer("联合");
        Assert.Contains(Log, line => line.Contains("你敢。先欠着"));
        Assert.True(Remembers("村庄"));
        Assert.Equal(1, Player.getGoodNum("讨碗茶"));
        Assert.StartsWith("井边加了条凳子", Said());
    }

    [Fact]
    public void Whoever_takes_the_village_back_in_the_same_month_keeps_it_when_he_comes_again()
    {
        WakeUpOn(451);
        // The village is given back after the day has begun and its fall is settled. Starting the
        // same day once more must neither take it away again nor begin a siege.
        ManageSave.GI().AddCityAppertain(Village, Hero);
        Session.AskForSave();
        // The save is only asked for above; the stage takes a step before the game is started from
        // it.
        Session.Stage.Step();
        Begin();
        Assert.Equal((451, null), (Today, ShiLiMa.Besieged));
        Assert.Equal(Hero, ManageSave.GI().GetAppertain(Village));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_player_defends_the_village_with_whoever_was_sent_there(bool isStrong)
    {
        ManageSave.GI().AddCityAppertain(Village, Hero);
        ShiLiMa.AFeiZhuShou();
        // Here 阿飞 is made strong and not the hero, so the village is held by whoever was posted
        // there.
        if (isStrong) MakeStrong("阿飞");
        WakeUpOn(451);
        // The attack itself calls the player to part 2 and puts him at the village, without Enter
        // or goToPos.
        Assert.Equal((2, (0, 1)), (Manage.GI().m_uChapterPart, Map.getNowPos()));
        Map.goToPos((0, 0));
        Assert.Equal((0, 1), Map.getNowPos()); // the attacker holds the player
        Tap(Rival);
        Answer("迎战");
        var fight = ManagerBattle.GI().getFirstIA()!;
        Assert.Equal([Hero, "阿飞"], Names(fight, isLeft: true));
        Assert.Equal([Rival, "薛颜", "罗宇浩"], Names(fight, isLeft: false));
        Assert.Equal(isStrong, Fight());
        Assert.Equal(isStrong ? Hero : Rival, ManageSave.GI().GetAppertain(Village));
        Assert.Contains(Log, line => ManageCharacterAction.GI().getActionByID(isStrong ? "2666" : "2667", isAllowNull: false)!.speakText!.Exists(line.Contains)); // he doesn't go, or stay, without a word
        var (own, theirs) = (ManageSave.GI().getSLD_ByName(Hero)!, ManageSave.GI().getSLD_ByName(Rival)!);
        // Whoever wins has his people in the village: 阿飞 stays at his post or falls back home, and
        // the rival goes back to (0, 2) or moves in.
        Assert.Equal(isStrong ? Village : Home, own.dicPD_Name["阿飞"]);
        Assert.Equal(isStrong ? PlaceKey.Of(0, 2) : Village, theirs.dicPD_Name[Rival]);
        Assert.DoesNotContain(Map.m_ListNPCBtn, person => person.Name == Rival);
        // Saved and started again on the day of the attack, which must remember that the fight is
        // over.
        Session.AskForSave();
        Session.Stage.Step();
        Begin();
        Assert.Equal((2, (0, 1)), (Manage.GI().m_uChapterPart, Map.getNowPos()));
        Assert.DoesNotContain(Map.m_ListNPCBtn, person => person.Name == Rival); // he doesn't come twice
    }

    [Theory]
    [InlineData("樊铁匠", "樊铁匠", "白三娘")]
    [InlineData("当地修真者", "白三娘")]
    public void Whoever_comes_to_the_wall_with_two_friends_fights_beside_both(string third, params string[] friends)
    {
        ManageSave.GI().AddCityAppertain(Village, Hero);
        WakeUpOn(421);
        // The wall holds three. Two friends fill it beside the hero; with one friend the third
        // place goes to a local. Names are sorted before comparing, as their order isn't the
        // point.
        foreach (string friend in friends) DW_Ma.GI().JoinDW4Net(friend);
        WakeUpOn(451);
        Tap(Rival);
        Answer("迎战");
        Assert.Equal(new[] { Hero, "白三娘", third }.Order(), Names(ManagerBattle.GI().getFirstIA()!, isLeft: true).Order());
    }

    [Fact]
    public void Whoever_stands_before_the_village_offers_no_chair()
    {
        ManageSave.GI().AddCityAppertain(Village, Hero);
        WakeUpOn(451);
        List<string> words = ["打归打，水井别填。", "不签？那纸你留着使。"];
        // Both lines count as said already, and Of must still return both in their order instead
        // of putting another greeting in their place.
        foreach (string line in words) ChatWindow.GI().Say(Rival, [line]);
        Assert.Equal(words, Greetings.GI().Of(Rival, words));
    }

    [Fact]
    public void A_village_that_was_lost_is_won_back_from_those_who_took_it()
    {
        foreach (string known in (string[])["村庄", "城北村庄_劫掠", "还桶"]) ManageCharacterAction.AddFuBenCondi("副本_" + known);
        ManageSave.GI().AddCityAppertain(Village, Hero);
        WakeUpOn(451);
        Tap(Rival);
        Answer("迎战");
        // The hero wasn't made strong yet, so the village is lost in a real fight and not for want
        // of an owner.
        Assert.False(Fight());
        MakeStrong(Hero);
        TimeManage.GI().DayEnd(); // he has to rest
        Enter(2, 2);
        Map.goToPos((0, 1), isCheckMoveTo: false, isAni: false);
        string Said() => ManageCharacterAction.GI().Greeting("田婶")!.speakText![0];
        Assert.StartsWith("井归他们管了", Said()); // whoever lives there knows whose it is
        Assert.Contains(Log, line => line.Contains("村庄插了他们的旗")); // and so does who runs there for the player
        Tap("查看此地");
        Assert.Contains(Log, line => line.Contains("世虞城那头听得见，庞烈川就到")); // he lives at home meanwhile
        Answer("夺回村庄");
        // The first buttons of the card name the defenders, who are now the rival and the two who
        // attacked with him.
        Assert.Equal([Rival, "薛颜", "罗宇浩"], Session.Cards.getTopWin()!.Buttons.Select(button => button.Text).Take(3));
        Answer("战斗");
        Assert.True(Fight());
        Answer("联合");
        Assert.Contains(Log, line => line.Contains("占了我的井"));
        Assert.StartsWith("井边加了条凳子", Said());
        Assert.DoesNotContain(Village, ManageSave.GI().getSLD_ByName(Rival)!.dicPD_Name.Values);
    }

    [Theory]
    [InlineData(421, "在外头叫阵")]
    [InlineData(661, "在外头叫阵")]
    [InlineData(871, "他们到了")]
    public void An_attack_is_reported_once_however_often_the_day_begins(int before, string told)
    {
        ManageSave.GI().AddCityAppertain(Village, Hero);
        WakeUpOn(before);
        // Each row starts a month before an attack: 421, 661 and 871 lead to 451, 691 and 901. The
        // two starts after it repeat the morning, and the report must not be added again.
        TimeManage.GI().DayEnd();
        Session.Stage.Settle();
        Begin();
        Begin();
        Assert.Single(ManageSave.GI().getSaveData().m_oListAddText, line => line.Contains(told));
    }

    [Fact]
    public void Whoever_is_elsewhere_when_a_city_of_a_shared_world_changes_hands_finds_it_changed()
    {
        string taken = PlaceKey.Of(2, 0), left = Village;
        WakeUpOn(61);
        // Both cities start with an old owner and old defenders, so whatever is left of them
        // afterwards shows a message that wasn't fully applied.
        foreach (string place in (string[])[taken, left])
            (Map.getCityPosD()!.PosData[place].appertain, Map.getCityPosD()!.PosData[place].defend) = (["甲_1"], ["甲", "乙"]);
        Map.ChangeECD();
        (Manage.GI().m_uZY, Manage.GI().m_uNowChapter) = (1, Manage.OnlineChapter);
        ShiLiMa.WS_FreeChangeCityFun(new() { pos = taken, name = "丙_2", people = 777, zy = 1, slei = new() { n = "丁" } });
        // A message without a name sets the city free: no owner remains, and neither does the old
        // defender.
        ShiLiMa.WS_FreeChangeCityFun(new() { pos = left });
        Assert.True(Map.getCityPosD()!.PosData[taken].isPlayerShiLi(), "a friend who came to this world later is taken for a stranger");
        Enter(2, 2);
        var (his, free) = (Map.getCityD_ByPos(taken)!, Map.getCityD_ByPos(left)!);
        // The message names a new owner but no defenders, so the old ones go and a local stands in
        // for them.
        Assert.Equal(("丙_2", "当地修真者", 777, "丁"), (his.getApperatain()!.Single(), his.getDefend()!.Single(), his.GetPopulation(), his.slei?.n));
        Assert.Null(free.getApperatain());
        Assert.DoesNotContain("甲", free.getDefend()!);
    }

    [Fact]
    public void Where_an_older_server_says_nothing_about_them_those_who_hold_a_city_stay()
    {
        WakeUpOn(61);
        var city = Map.getCityPosD()!.PosData[Village];
        (city.appertain, city.defend) = (["甲_1"], ["林大", "林二"]);
        (Manage.GI().m_uZY, Manage.GI().m_uNowChapter) = (1, Manage.OnlineChapter);
        // Again no defenders are named, but the owner is the same as before, so the two who stand
        // there must not be replaced.
        ShiLiMa.WS_FreeChangeCityFun(new() { pos = Village, name = "甲_1", zy = 1 });
        Assert.Equal(["林大", "林二"], city.getDefend());
    }

    [Fact]
    public void Whoever_loses_a_city_of_a_shared_world_while_he_thinks_of_sending_somebody_there_sees_that_it_is_gone()
    {
        WakeUpOn(61);
        (Manage.GI().m_uZY, Manage.GI().m_uNowChapter, Manage.GI().m_sID, Manage.GI().m_sNickName) = (1, Manage.OnlineChapter, "7", "阿木");
        void Fall(string owner) => ShiLiMa.WS_FreeChangeCityFun(new() { pos = Village, name = owner, zy = 1 });
        // An owner in the shared world is written as nickname and id, here 阿木 and 7, and that
        // makes the city the player's own.
        Fall("阿木_7");
        UIManage.GI().ShowShiLiGo("");
        var page = ShiLiMa.GI()!;
        page.Cities.Single().m_oSend.Click();
        Assert.Equal(ShiLiPage.Sending, page.Page);
        // The message arrives while the page for sending is open. The same page must turn back to
        // the list of cities and count none, without being opened again.
        Fall("乙_8");
        Assert.Equal((ShiLiPage.Cities, 0, "占领地域：0"), (page.Page, page.Cities.Count, page.m_oCityNumL.Text));
    }

    [Fact]
    public void Only_whoever_was_sent_to_a_city_of_the_shared_world_holds_it()
    {
        const string wife = "姚半晴";
        WakeUpOn(61);
        (Manage.GI().m_uZY, Manage.GI().m_uNowChapter, Manage.GI().m_sID, Manage.GI().m_sNickName) = (1, Manage.OnlineChapter, "7", "阿木");
        // The player's people are kept under the nickname alone, and both are posted to the
        // village in the save. What the server says about its defenders has to outweigh that.
        var own = ManageSave.GI().getSaveData().m_dicShiLiD["阿木"] = new() { BaseCampPosS = Village };
        foreach (string member in (string[])[wife, "小石头"]) own.AddPD(member, Village);
        var city = Map.getCityPosD()!.PosData[Village];
        string Hold(string owner, string guard)
        {
            ShiLiMa.WS_FreeChangeCityFun(new() { pos = Village, name = owner, defend = [guard], zy = 1 });
            Assert.Equal([guard], city.getDefend());
            return ShiLiMa.WhereIs(wife, Village);
        }
        // She is at the village only if the city is the player's and she is named as its guard.
        // The first call fails the owner, the second the guard, and the third meets both.
        Assert.Equal("老宅", Hold("乙_8", wife)); // a neighbour's wife has the same name
        Assert.Equal("老宅", Hold("阿木_7", ExploreCityPosD_One.Local));
        Assert.Equal(city.name, Hold("阿木_7", wife));
    }

    [Fact]
    public void Nobody_counts_the_cities_of_a_namesake_from_the_other_half_of_the_world()
    {
        WakeUpOn(61);
        (Manage.GI().m_uZY, Manage.GI().m_uNowChapter, Manage.GI().m_sID, Manage.GI().m_sNickName) = (1, Manage.OnlineChapter, "7", "阿木");
        // Two players share the nickname 阿木 and differ in the id, so only the city of 阿木_7 may be
        // counted.
        var cities = Map.getCityPosD()!.PosData;
        (cities[Home].appertain, cities[Village].appertain) = (["阿木_7"], ["阿木_8"]);
        Assert.Equal([Home], CityMa.GI().GetPlayerCityAdd().Keys);
    }

    /// <summary>
    /// Names of the fighters on one side; the left is the player's, whether he attacks or defends.
    /// </summary>
    static string[] Names(MB_InitAction fight, bool isLeft) => [.. fight.getRoles(isLeft, false).Select(fighter => fighter.getD().name)];

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_last_day_of_the_chapter_decides_about_the_home(bool isStrong)
    {
        if (isStrong) MakeStrong(Hero);
        WakeUpOn(871);
        TimeManage.GI().DayEnd();
        Session.Stage.Settle();
        Read();
        Tap(Rival);
        Answer("迎战");
        Assert.Equal(isStrong, Fight());
        if (isStrong)
        {
            Read();
            Assert.StartsWith("罗家进攻失败后", Told!.m_oTE.Text);
        }
        else
        {
            // A lost home ends the game, and the window must offer another try, which starts from
            // the morning of the attack.
            var end = Session.Stage.Windows.OfType<GameEndWin>().Single();
            Assert.Equal(("不响的钟", true), (end.Scene, end.m_oAgain.IsShown));
            Begin(); // the same morning once more
            Tap(Rival);
            Answer("迎战");
            Fight();
        }
    }

    [Theory]
    [InlineData("阿飞", "樊铁匠")]
    [InlineData("白三娘", "阿飞", "白三娘")]
    [InlineData("白三娘", "樊铁匠", "樊铁匠", "白三娘")]
    public void Those_who_serve_at_home_stand_on_its_wall_where_the_party_leaves_room(string second, string third, params string[] party)
    {
        WakeUpOn(871);
        ShiLiMa.MeiMeiJoin();
        ShiLiMa.LaLongPD("樊铁匠");
        // Friends in the party come first, then 阿飞, then 樊铁匠. With nobody along both of them stand
        // there, with 白三娘 only 阿飞 does, and with two friends there is no room for him.
        foreach (string friend in party) DW_Ma.GI().JoinDW4Net(friend);
        TimeManage.GI().DayEnd();
        Session.Stage.Settle();
        Read();
        Tap(Rival);
        Answer("迎战");
        Assert.Equal(new[] { Hero, second, third }.Order(), Names(ManagerBattle.GI().getFirstIA()!, isLeft: true).Order());
    }

    [Fact]
    public void A_truce_stands_on_the_card_of_its_city_and_on_the_map()
    {
        WakeUpOn(121);
        Enter(2, 2);
        // The name of the truce looks like colour markup. It has to appear as plain text, with
        // wide brackets, and not colour the label.
        Map.getCityD_ByPos(Home)!.slei = new() { n = "[FF0000]盟", m_uLastT = 0 };
        Tap("查看此地");
        Assert.EndsWith("［FF0000］盟 免战截止时间:2年12月30日", UI_Fun.StripMarkup(Session.Cards.getTopWin()!.m_oLabel.Text));
        Map.initPlaceNameCol();
        var tags = Map.getKuang().Values.Where(place => place.m_oEndL.IsShown).Select(place => (place.m_sName, UI_Fun.StripMarkup(place.m_oEndL.Text)));
        Assert.Equal([("青竹城", "［FF0000］盟")], tags);
        // 86400 seconds are one day, which is enough to run past the truce. The tag must go by the
        // clock alone, since slei is still set on the city.
        TimeManage.GI().SetTime4Free(0, 86400); // the day after, and nobody has told
        Map.initPlaceNameCol();
        Assert.DoesNotContain(Map.getKuang().Values, place => place.m_oEndL.IsShown);
    }

    [Fact]
    public void Whoever_promised_to_stay_away_isnt_among_the_attackers()
    {
        WakeUpOn(811);
        Enter(2, 2);
        // The promise is made on day 811, a month or more before the attack on the home, and has
        // to last until then.
        Meet("薛颜", "跟着数", "请薛颜进来喝水");
        WakeUpOn(901);
        Tap(Rival);
        Answer("迎战");
        var fight = ManagerBattle.GI().getFirstIA()!;
        Assert.Equal([Rival, "罗宇浩", "扛梯老兵", "馒头师傅"], Names(fight, isLeft: false));
        Assert.Equal("城墙白天", fight.getRecData().Scene); // he says himself that it is afternoon
    }

    [Fact]
    public void Who_has_found_the_right_words_meets_fewer_on_the_wall()
    {
        WakeUpOn(61);
        Enter(2, 2);
        // Exactly what the two conversations cost together, so the purse is empty afterwards.
        Player.saveTongQian(20000);
        Map.goToPos((0, 2), isCheckMoveTo: false, isAni: false);
        foreach (string word in (string[])["给薛颜送布", "说那把剑看不清"])
        {
            Tap("查看此地");
            // Each word is chosen from the card of the wall, and the replies are closed until none
            // is left, or the next tap would meet an open window.
            Answer("看看城头", word);
            while (Session.Cards.getTopWin() is { } reply) reply.Back();
        }
        Assert.Equal(0, Player.getTongQian());
        Tap("查看此地");
        Answer("攻城", "战斗");
        // Without the talks he would have others beside him; now the rival stands there alone.
        Assert.Equal([Rival], Names(ManagerBattle.GI().getFirstIA()!, isLeft: false));
    }

    [Fact]
    public void Taking_the_rivals_city_opens_the_third_chapter()
    {
        WakeUpOn(61);
        Enter(2, 2);
        MakeStrong(Hero);
        Map.goToPos((0, 2), isCheckMoveTo: false, isAni: false);
        Tap("查看此地");
        Answer("攻城");
        Assert.Contains("两岸的仗就打完了", Session.Cards.getTopWin()!.m_oLabel.Text); // whoever has still something to do here is told before
        Answer("战斗");
        Assert.True(Fight());
        Read();
        Assert.StartsWith("占领世虞城之后", Told!.m_oTE.Text);
        Read();
        Assert.Contains("二十九个月", Told!.m_oTE.Text);
        Read();
        // The story skips 29 months, 870 days: from day 61 to day 931, where the third chapter
        // begins even for somebody who wins this early.
        Assert.Equal((3, 931), (Manage.GI().m_uNowChapter, Today));
        Assert.Equal(Hero, ManageSave.GI().getSaveData().m_dicCityAppertain[PlaceKey.Of(0, 2)]);
    }
}
