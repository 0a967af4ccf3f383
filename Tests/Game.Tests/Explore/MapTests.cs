/*
 * Puts the player on the maps of the three chapters, taps places, people and buttons, and checks
 * where he comes to stand, whom he finds and what a place shows. The session, the open map, the
 * log and steps such as Enter, Meet and WakeUpOn come from StoryFixture. Memories are mostly noted
 * before a part is entered or a day begins, because descriptions, icons and people follow from
 * them. Tap goes by the rules of walking, while goToPos with its checks off sets the player down
 * where a test needs him. Settle lets everything run out; single steps catch him on the way.
 */
namespace Varnok.Tests;

/// <summary>The story's own maps, walked by tapping.</summary>
public class MapTests : StoryFixture
{
    /// <summary>
    /// Looks on the map that is open at the moment of the call, so after Enter the same numbers
    /// mean another place. Whatever is to be compared across two parts must be read before the
    /// change.
    /// </summary>
    static ExploreKuangClick Place(int x, int y) => Map.getKuang()[ExploreManage.getPosS(x, y)];

    /// <summary>
    /// Settles after the click, so the step and what it sets off are over when it returns. Tests
    /// that want to catch the player in between click the place themselves.
    /// </summary>
    void Tap(int x, int y)
    {
        Place(x, y).Click();
        Session.Stage.Settle();
    }

    /// <summary>
    /// Chapters 1 and 3 with one part each, and from chapter 2 the parts 1 to 8 and 41 to 47: 2 + 8
    /// + 7 = 17 cases.
    /// </summary>
    public static IEnumerable<TheoryDataRow<int, int>> Parts =>
        [(1, 1), (3, 1), .. Enumerable.Range(1, 8).Concat(Enumerable.Range(41, 7)).Select(part => new TheoryDataRow<int, int>(2, part))];

    [Theory]
    [InlineData(601, "渡口")]
    [InlineData(691, "渡口雪")]
    public void A_fight_at_the_ferry_is_seen_by_the_water_and_in_winter_in_the_snow(int day, string stage)
    {
        WakeUpOn(day);
        // Both days ask with the same four words, so the day alone brings the snow. Day 691 is
        // ninety days after 601.
        Assert.Equal(stage, BattleStages.GI().Of("2_2", "2522", "战斗", "渡口"));
    }

    [Fact]
    public void Whoever_finds_no_room_on_the_last_evening_is_still_heard()
    {
        // With these five memories so many people come on the last evening that one of them finds
        // no room. They have to be noted before that day begins.
        foreach (string kept in (string[])["副本_铁匠站你", "副本_三娘站你", "副本_怕黑", "副本_依凝来", "副本_提灯来"]) ManageCharacterAction.AddFuBenCondi(kept);
        WakeUpOn(Showdown.Day);
        // The place is found through the man who stands there. The check for people who hold the
        // traveller is off, so that nobody keeps him from arriving.
        Map.goToPos(ExploreManage.getVecFromS(Map.getDicC_D().First(place => place.Value.Exists(person => person.name == "凌霸")).Key), isCheckMoveTo: false, isAni: false, isCheckStop: false);
        Assert.DoesNotContain(Map.m_ListNPCBtn, person => person.Name == "韩三娘");
        // She has no button among the people there, yet her line must be in the chat.
        Assert.True(ChatWindow.GI().IsHeard("韩三娘", "我在第二排瓦上。你别仰头，一仰头他就知道了。"));
    }

    /// <summary>Whoever begins at the part's first place comes everywhere by tapping; the far bank of a river has its own way in.</summary>
    [Theory]
    [MemberData(nameof(Parts))]
    public void Every_place_of_a_part_can_be_reached(int chapter, int part)
    {
        Enter(chapter, part);
        Session.KV.isTest = true; // nobody stands in the way
        HashSet<(int, int)> seen = [];
        // Goes depth first: on to a neighbour, from there as far as the way leads, then to the
        // next neighbour. A place that has been walked from already ends the branch, so circles
        // don't run on for ever.
        void Walk((int x, int y) from)
        {
            if (!seen.Add(from)) return;
            // Which places are near depends on where the player stands. The list is therefore
            // written down before the first tap moves him.
            foreach (var next in Map.getKuang().Values.Where(place => place.IsNear).Select(place => place.getPos()).ToList())
            {
                // The branch before this one has left him somewhere else, so he is put back before
                // the next neighbour is tried.
                Map.goToPos(from, isCheckMoveTo: false, isAni: false);
                if (seen.Contains(next)) continue;
                Tap(next.x, next.y);
                if (Map.getNowPos() != next) seen.Add(next); // it carried the player on
                Walk(Map.getNowPos());
            }
        }
        Walk(Map.getNowPos());
        // Some places are entered through an answer in a talk and not by a tap. Such a reward
        // names the part and then the cell, which is read from the first 'x' on, and the walk
        // begins again from there.
        foreach (var word in ManageCharacterAction.GI().getNowD().data.Values.SelectMany(node => node.rewardName ?? [])
            .Where(word => word.StartsWith($"前往_{part}_", StringComparison.Ordinal)))
        {
            var cell = ExploreManage.getVecFromS(word[word.IndexOf('x')..]);
            Map.goToPos(cell, isCheckMoveTo: false, isAni: false);
            Walk(cell);
        }
        // Compares names, so a failure tells which places were missed.
        Assert.Equal([], Map.getKuang().Values.Where(place => !seen.Contains(place.getPos())).Select(place => place.m_sName));
    }

    /// <summary>
    /// Description and icon must tell the same story. In the last case both memories are there, and
    /// the drum that was taken away counts for more than the watch that was beaten: the tower is
    /// empty.
    /// </summary>
    [Theory]
    [InlineData("朝着墙", "蒙着的大鼓")]
    [InlineData("朝着全城", "蒙着的大鼓", "副本_打更")]
    [InlineData("一个圆印子", "空鼓楼", "副本_接_鼓")]
    [InlineData("一个圆印子", "空鼓楼", "副本_接_鼓", "副本_打更")]
    public void The_drum_is_where_its_tower_says(string told, string seen, params string[] memories)
    {
        foreach (string memory in memories) ManageCharacterAction.AddFuBenCondi(memory);
        // Entered after the memories are noted, since the tower is read as it stands on entry.
        Enter(2, 7);
        var tower = Map.getPosD_ByPos((1, 1))!;
        Assert.Contains(told, tower.description);
        Assert.Equal(seen, tower.iconFileName);
    }

    [Theory]
    [InlineData("放着斗的城门", "放着斗的城门")]
    [InlineData("路", "城门")]
    public void A_place_that_has_a_woodcut_keeps_it_unless_the_icon_shows_it_on_another_day(string icon, string seen) =>
        Assert.Equal(seen, MapWords.GI().Woodcut("城门", icon, _ => true));

    [Theory]
    [InlineData(3, "卖剑人", "问井里的剑", "再卖给他", "竹竿")]
    [InlineData(3, "卖剑人", "谈话", "雇一个伙计", "竹竿")]
    [InlineData(6, "何半桥", "谈话", "能过人了", "半渡城_劫掠", "还梁")]
    [InlineData(7, "秋大鼓", "谈话", "凳子坐着舒服吗", "喊话", "悄_差事")]
    public void Nobody_speaks_of_what_isnt_so(int part, string who, string answer, string said, params string[] done)
    {
        // The cases leave out the common beginning of the memories, which is put before each mark
        // here.
        foreach (string mark in done) ManageCharacterAction.AddFuBenCondi("副本_" + mark);
        Enter(2, part);
        Meet(who, answer);
        // Somebody who says nothing would pass the next line, so he must have spoken first.
        Assert.NotEmpty(Heard);
        Assert.DoesNotContain(said, Heard);
    }

    [Theory]
    [InlineData(2, "面摊", "四条凳子", "掀过摊")]
    [InlineData(1, "竹青短褂", "挂在", "帮规收钱", "穿着短褂")]
    [InlineData(3, "罗宇浩", "剑是新的", "竹竿")]
    public void A_card_does_not_show_what_is_gone(int part, string what, string shown, params string[] done)
    {
        foreach (string mark in done) ManageCharacterAction.AddFuBenCondi("副本_" + mark);
        Enter(2, part);
        // No answer is given, so the card is read as it stands when it opens.
        Meet(what);
        Assert.DoesNotContain(shown, Session.Cards.getTopWin()!.m_oLabel.Text);
    }

    [Fact]
    public void The_river_counts_everybody_once()
    {
        // Four rounds on one log. The part is entered anew each time, and the line may come up in
        // one round alone.
        for (int falls = 0; falls < 4; falls++)
        {
            Enter(2, 6);
            Map.goToPos((0, 2), isCheckMoveTo: false, isAni: false, isCheckStop: false); // from the west one doesn't see what he knows
            Tap("三尺空当");
            Session.Cards.getTopWin()!.Buttons[0].Click();
            Session.Stage.Settle();
            Listen();
            ManageCharacterAction.RemoveFuBenCondi("副本_落过水"); // she has made her joke
        }
        Assert.Single(Log, line => line.Contains("第四十一个"));
    }

    [Theory]
    [InlineData(5, "鹅", "看它的状子", "判给柳七")]
    [InlineData(2, "挑盐的", "请他全家来吃饭", null, "副本_取盐井", "副本_盐井城_劫掠")]
    [InlineData(5, "三百方砚台", "借去接雨", null, "副本_等雨")]
    public void Who_has_gone_for_good_is_not_there_again_next_month(int part, string who, string first, string? second, params string[] memories)
    {
        foreach (string memory in memories) ManageCharacterAction.AddFuBenCondi(memory);
        // Coins before the talk, so that the answers below don't hang on a newcomer's empty purse.
        Player.saveTongQian(1000);
        Enter(2, part);
        // Where there is no second answer the null is dropped, and the talk ends after the first.
        Meet(who, [.. new[] { first, second }.OfType<string>()]);
        // The day begins anew and the part is entered again, because that is when the people are
        // put in their places.
        ManageSave.GI().DayStart();
        Enter(2, part);
        // Looks through the whole part, so it isn't enough that he has moved to another place.
        Assert.DoesNotContain(Map.getDicC_D().Values.SelectMany(people => people), one => one.name == who);
    }

    [Fact]
    public void Water_is_carried_once()
    {
        ManageCharacterAction.AddFuBenCondi("副本_替挑");
        Enter(2, 2);
        Meet("一担水", "挑起来");
        // Asking changes things: each call begins a new day and leaves the player in part 2. That
        // is why part 8 has to be entered again before the load is put down.
        bool IsThereNextMonth()
        {
            ManageSave.GI().DayStart();
            Enter(2, 2);
            return Map.PlaceOf("一担水") != null;
        }
        // Asked twice, while he carries the water and after he has put it down. Neither may bring
        // a second load.
        Assert.False(IsThereNextMonth());
        Enter(2, 8);
        Meet("老笊", "放下扁担");
        Assert.False(IsThereNextMonth());
    }

    [Fact]
    public void The_buttons_of_the_menu_keep_their_places_whatever_was_opened()
    {
        // The head of the menu comes first, then the shown buttons in their order, so comparing
        // two lists compares the places too. Folded, the head alone is left.
        string[] Unfolded() => [Map.Menu.m_oW_C.Text, .. Map.Menu.Buttons.Where(button => button.IsShown).Select(button => button.Text)];
        Map.Menu.m_oW_C.Click();
        var before = Unfolded();
        Map.Menu.Buttons.Single(button => button.Name == "日程").Click();
        Session.Stage.Settle();
        // Closes what the button opened, so that the menu can be used again.
        Session.Stage.Find<UI_SelRoleTask>()!.Remove();
        Assert.Equal([Map.Menu.m_oW_C.Text], Unfolded()); // it folds when something is chosen
        Map.Menu.m_oW_C.Click();
        Assert.Equal(before, Unfolded());
        Map.Menu.m_oW_C.Click();
        Assert.Equal([Map.Menu.m_oW_C.Text], Unfolded());
    }

    [Fact]
    public void A_tap_walks_one_step_tells_of_the_place_and_shows_its_people()
    {
        Tap(0, -6);
        Assert.Equal((0, -8), Map.getNowPos()); // two steps at once are none
        Tap(0, -7);
        Assert.Equal((0, -7), Map.getNowPos());
        Assert.Equal(Place(0, -7).m_oData.description, Map.m_oPlaceL.Text);
        Assert.Equal((0, -7), Map.m_oKuangParent.Middle);
        // Compares both ways: the place he stands on is selected, and no other is.
        Assert.All(Map.getKuang().Values, place => Assert.Equal(place == Place(0, -7), place.IsSelected));
    }

    /// <summary>
    /// The name changes with the finished bridge alone. Plunder without the bridge leaves the gap
    /// as it was; after the bridge it opens the gap again, until the beams are given back.
    /// </summary>
    [Theory]
    [InlineData("断口", "抬头是对岸的人在晒被子")]
    [InlineData("断口", "抬头是对岸的人在晒被子", "半渡城_劫掠")]
    [InlineData("老断口", "接上了", "桥通")]
    [InlineData("老断口", "又断开了", "桥通", "半渡城_劫掠")]
    [InlineData("老断口", "梁架回去了", "桥通", "半渡城_劫掠", "还梁")]
    public void A_place_shows_what_was_done_there(string name, string told, params string[] done)
    {
        foreach (string mark in done) ManageCharacterAction.AddFuBenCondi("副本_" + mark);
        Enter(2, 6);
        Assert.Equal(name, Place(1, 1).m_oLabel.Text);
        Assert.Contains(told, Place(1, 1).m_oData.description);
    }

    /// <summary>
    /// Either of the two kind deeds opens one corner of the cotton. Plunder strips it off, also
    /// without a kind deed before it, and counts for more where both were done.
    /// </summary>
    [Theory]
    [InlineData("裹着棉花")]
    [InlineData("拆开了一个角", "帮过悄城")]
    [InlineData("拆开了一个角", "悄城_联合")]
    [InlineData("扯光了", "悄城_劫掠")]
    [InlineData("扯光了", "帮过悄城", "悄城_劫掠")]
    public void One_of_two_deeds_may_lead_on_to_what_follows_from_the_second(string told, params string[] done)
    {
        foreach (string mark in done) ManageCharacterAction.AddFuBenCondi("副本_" + mark);
        Enter(2, 2);
        Assert.Contains(told, Place(-2, 2).m_oData.description);
    }

    [Fact]
    public void Lamps_hang_on_the_wall_also_after_they_were_talked_about()
    {
        WakeUpOn(91);
        Enter(2, 1);
        Meet("凌霸", "陪他去灯房", "四十盏挂上城墙");
        // Lets the day end between the two talks, so the second one meets him on another day.
        TimeManage.GI().DayEnd();
        Session.Stage.Settle();
        Enter(2, 1);
        // The talk about the lamps may bring in a new memory. The wall is read after that talk and
        // after entering again, and must still show them.
        Meet("凌霸", "谈话");
        Enter(2, 1);
        Assert.Contains("灯都上了城墙", Place(2, -2).m_oData.description);
    }

    [Fact]
    public void A_tap_further_away_walks_there_over_places_that_one_knows()
    {
        // There and back, so that the place between is known. The test above shows that without
        // this the same tap leads nowhere.
        Tap(0, -7);
        Tap(0, -8);
        Place(0, -6).Click();
        for (int i = 0; i < 200; i++) Session.Stage.Step();
        Assert.Equal((0, -6), Map.getNowPos());
    }

    [Fact]
    public void A_tap_round_the_corner_walks_there_though_nobody_has_been_between()
    {
        // One to the side and one ahead of (0, -8). Two places straight ahead are refused while
        // the one between is unknown; round a corner that isn't asked for.
        Place(-1, -7).Click();
        for (int i = 0; i < 200; i++) Session.Stage.Step();
        Assert.Equal((-1, -7), Map.getNowPos());
    }

    [Fact]
    public void The_whole_map_leads_over_known_places_until_somebody_holds_the_traveller()
    {
        // Chooses a place on the whole map, gives the walk 200 steps, and closes the map if the
        // choice has left it open.
        void Choose(int x, int y)
        {
            UIManage.GI().ShowMap();
            Session.Stage.Find<MapMa>()!.Places[Place(x, y)].Click();
            for (int i = 0; i < 200; i++) Session.Stage.Step();
            Session.Stage.Find<MapMa>()?.Back();
            Session.Stage.Settle();
        }
        Choose(0, -6);
        Assert.Equal((0, -8), Map.getNowPos()); // he hasn't been at the place between
        Tap(0, -7);
        Tap(0, -8);
        // The same choice as before, but now the place between is known.
        Choose(0, -6);
        Assert.Equal((0, -6), Map.getNowPos());
        WakeUpOn(31); // somebody waits at the door
        Choose(0, -6);
        Assert.Equal((0, -8), Map.getNowPos());
    }

    [Fact]
    public void Whoever_looks_out_of_the_city_sees_as_many_people_as_outside()
    {
        ManageCharacterAction.AddFuBenCondi("副本_取三斗");
        WakeUpOn(661);
        Enter(2, 2);
        // The numbers are copied, because the next Enter opens another map and they could no
        // longer be read from this one.
        var outside = Map.getKuang().ToDictionary(place => place.Key, place => place.Value.num);
        Enter(2, 1);
        // Cities are left out, as their number is the sum of the people in their streets. What is
        // compared is the open land.
        var seen = Map.Outside()!.getKuang().Where(place => ExploreManage.GI()!.getCityD_ByPos(place.Key) == null).ToList();
        // If nobody were out there, equal zeros would prove nothing.
        Assert.Contains(seen, place => place.Value.num > 0);
        Assert.All(seen, place => Assert.Equal(outside[place.Key], place.Value.num));
    }

    /// <summary>From a place in a city's streets to its neighbour, over ways that he knows.</summary>
    static void SetOut((int x, int y) goal)
    {
        UIManage.GI().ShowMap();
        Session.Current.Stage.Settle();
        // The whole map opens on the city; this turns it to the land outside, and the window is
        // looked up again afterwards.
        Session.Current.Stage.Find<MapMa>()!.ChangeSide.Click();
        Session.Current.Stage.Settle();
        var land = Session.Current.Stage.Find<MapMa>()!;
        Assert.StartsWith("第二章", land.Chapter);
        Assert.Same(Map.Top, StateTopMa.GI()); // who looks out of the city keeps his clock
        // The places are keyed by the objects of the land's own map. They have to be taken from
        // land.Map, since Map is still the city in which he stands.
        land.Places[land.Map.getKuang()[ExploreManage.getPosS(goal)]].Click();
        // Three times the steps of the other walks, because this one goes through the streets, out
        // of the gate and over the land.
        for (int i = 0; i < 600; i++) Session.Current.Stage.Step();
    }

    static void KnowTheLand()
    {
        // Part 2 is the land between the cities. He is set down once on each of its places, so
        // that the whole map will lead over them; the list is copied before he is moved.
        Manage.GI().SetNowC_Part(new() { toPart = 2 });
        foreach (var place in Map.getKuang().Values.ToList()) Map.goToPos(place.getPos(), isCheckMoveTo: false, isAni: false, isCheckStop: false);
    }

    /// <summary>
    /// The part of the city, where he stands in its streets, and the place on the land to which he
    /// wants to go.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 0, 2, 0)]
    [InlineData(3, 0, -2, 0, 0)]
    [InlineData(3, 0, -2, 0, 2)] // before its own walls
    [InlineData(4, 0, 1, 0, 0)]
    [InlineData(5, 0, 1, 2, -2)]
    [InlineData(6, 0, 1, 0, 0)]
    [InlineData(6, 0, 2, 0, 2)] // the bridge isn't whole: a boat lies there
    [InlineData(7, 0, 1, 0, 0)]
    [InlineData(8, 0, 1, 0, 0)]
    public void From_inside_a_city_the_whole_map_leads_through_its_gate_to_another(int city, int x, int y, int toX, int toY)
    {
        // The land is entered and learned first, then the city, so that he sets out from inside
        // with the ways outside known.
        Enter(2, 2);
        KnowTheLand();
        Enter(2, city);
        Map.goToPos((x, y), isCheckMoveTo: false, isAni: false);
        SetOut((toX, toY));
        // The part is compared as well, since the same numbers could also be a place in the city.
        Assert.Equal((2, (toX, toY)), (Manage.GI().m_uChapterPart, Map.getNowPos()));
        Assert.Null(Session.Cards.getTopWin());
    }

    [Fact]
    public void Whoever_is_held_in_a_city_does_not_get_out_of_it_over_the_whole_map()
    {
        Enter(2, 2);
        KnowTheLand();
        Enter(2, 1);
        // The man is put into the map's data and then shown, so that he really stands there and
        // holds the player.
        Map.getDicC_D()[Map.getNowPosS()].Add(new() { name = "阿飞", isStopAction = true });
        Map.showNPC(Map.getNowPosS(), isShowSpeak: false);
        SetOut((2, 0));
        Assert.Equal((1, (1, -2)), (Manage.GI().m_uChapterPart, Map.getNowPos()));
        Assert.Equal("阿飞拦住了你", UIManage.GI().LastCenterText);
        Map.getDicC_D()[Map.getNowPosS()].RemoveAll(person => person.isStopAction);
        Map.showNPC(Map.getNowPosS(), isShowSpeak: false);
        // The man is gone, and 200 more steps pass. A walk that had merely been put off would go
        // on now.
        for (int i = 0; i < 200; i++) Session.Stage.Step();
        Assert.Equal((1, -2), Map.getNowPos()); // he has given it up
    }

    /// <summary>Somebody leaves, and those around him have greeted the player already.</summary>
    [Fact]
    public void Nobody_says_good_day_in_the_middle_of_a_talk()
    {
        WakeUpOn(8);
        Map.goToPos(Map.getDicC_D().Values.SelectMany(persons => persons).First(person => person.name == "凌霸").m_vPos, isCheckMoveTo: false, isAni: false);
        // Noted after the player has come to him, so a new greeting is ready that he hasn't spoken
        // yet.
        ManageCharacterAction.AddFuBenCondi("副本_说破灯杆"); // he has another greeting now
        int before = Log.Length;
        // Runs the entry by which somebody leaves and redraws the people. That redrawing must not
        // count as a new meeting; the log is searched from where it ended before.
        ExplorePosDataManage.GI()!.RunPosD("761", isFlush: true);
        Assert.DoesNotContain(Log.Skip(before), line => line.Contains("凌霸"));
    }

    [Theory]
    [InlineData(931, "麦茬地")]
    [InlineData(961, "营帐")]
    [InlineData(991, "营帐")]
    public void Tents_stand_before_the_city_from_the_month_in_which_they_came(int day, string seen)
    {
        // The three days lie thirty apart: on 931 there is still stubble, on 961 the tents are
        // there, and on 991 they are still standing.
        WakeUpOn(day);
        Enter(3, 1);
        Assert.Equal(seen, Map.getKuang().Values.Single(place => place.m_sName == "城外荒地").m_oData.iconFileName);
    }

    [Fact]
    public void A_slope_carries_the_player_on()
    {
        Map.goToPos((2, 3), isCheckMoveTo: false, isAni: false);
        Place(3, 3).Click();
        // A single step: he is on the slope and not yet at its foot, so the next click falls into
        // the slide.
        Session.Stage.Step();
        Place(2, 3).Click(); // nobody turns back while he slides
        Session.Stage.Settle();
        Assert.Equal((3, -4), Map.getNowPos());
    }

    [Fact]
    public void Whoever_closes_the_game_on_a_slope_has_come_down_when_he_is_back()
    {
        Map.goToPos((2, 3), isCheckMoveTo: false, isAni: false);
        Place(3, 3).Click();
        Session.Stage.Step();
        // Makes sure that the game is left in the middle of the slope, or the next start would
        // prove nothing.
        Assert.Equal((3, 3), Map.getNowPos());
        Begin();
        Assert.Equal((3, -4), Map.getNowPos());
    }

    /// <summary>
    /// The number 99 stands for nowhere: on that day the expected list is empty.
    /// </summary>
    [Theory]
    // 凌霸 through his month: at the door on the first day only, in his camp, on his rounds, and at the door again
    [InlineData(1, 0, -8)]
    [InlineData(4, 99, 99)]
    [InlineData(5, -2, -3)]
    [InlineData(14, -2, -3)]
    [InlineData(15, 0, -2)]
    [InlineData(16, -2, -3)]
    [InlineData(24, 0, -7)]
    [InlineData(25, -2, -3)]
    [InlineData(31, 0, -8)]
    public void Everybody_stands_where_his_day_puts_him(int day, int x, int y)
    {
        WakeUpOn(day);
        var where = Map.getDicC_D().Where(place => place.Value.Exists(person => person.name == "凌霸")).Select(place => place.Key);
        // Compares the whole list of places, so he may not stand in two at once.
        Assert.Equal(x == 99 ? [] : [ExploreManage.getPosS(x, y)], where);
    }

    [Fact]
    public void On_the_last_day_nobody_slips_past_the_man_at_the_door()
    {
        WakeUpOn(31);
        Tap(0, -7);
        Assert.Equal((0, -8), Map.getNowPos());
        Assert.Equal("凌霸拦住了你", UIManage.GI().LastCenterText);
        // While he stands there he holds up whatever is asked for, even an unknown action, but not
        // looking round. Talking to him also stays open, as the click below shows.
        Assert.True(Map.CheckStopAction("somebody else"));
        Assert.False(Map.CheckStopAction("查看此地"));
        Map.m_ListNPCBtn.Single(person => person.Name == "凌霸").Click();
        Assert.Equal("凌霸", CharacterManage.GI().getTopWin()?.getCharacterName());
    }

    [Fact]
    public void Whoever_has_won_everybody_finds_all_of_them_in_the_yard()
    {
        foreach (string friend in (string[])["怕黑", "依凝来", "阿飞站你", "提灯来", "铁匠站你"])
            ManageSave.GI().getSaveData().AddFuBenCondi("副本_" + friend);
        WakeUpOn(31);
        // Everybody who is placed in the yard also has a button there.
        Assert.Equal(Map.getDicC_D()[Map.getNowPosS()].Count, Map.m_ListNPCBtn.Count);
        Assert.Equal("北巷", Map.PlaceOf("阿飞")); // there is no room left
        Map.m_ListNPCBtn.Single(person => person.Name == "凌霸").Click();
        // The log is joined into one text, so the words are found even if they run over two
        // entries.
        Assert.Contains("阿飞被挤到巷子里", string.Concat(Log));
    }

    [Fact]
    public void Somebody_whose_entry_was_run_is_gone_until_the_map_says_otherwise()
    {
        var person = Map.getDicC_D().Values.SelectMany(persons => persons).First(person => person.isRemove);
        Map.m_oMEP.RunPosD(person.id!, isFlush: true);
        // Looks for the same person in every place, not just in the one he was taken from.
        Assert.DoesNotContain(Map.getDicC_D().Values, persons => persons.Contains(person));
        // An unknown entry is an error and isn't passed over in silence.
        Assert.Throws<KeyNotFoundException>(() => Map.m_oMEP.RunPosD("no such entry", isFlush: true));
    }

    [Fact]
    public void A_walk_leads_through_the_parts_of_the_map_whatever_is_tapped_on_the_way()
    {
        Enter(2, 1);
        // Two moves, the second into another part. The tap comes after one step, while the first
        // is still under way, and must not turn him aside.
        UIManage.GI().ShowPlayerMove([new() { toPart = 2, x = 0, y = 2, m_fMoveTime = 1, m_fDelayTime = 1 },
            new() { toPart = 3, x = -1, y = 2, m_fMoveTime = 1, m_fDelayTime = 1 }]);
        Session.Stage.Step();
        Map.getKuang()[PlaceKey.Of(0, 1)].Click();
        Session.Stage.Settle();
        Assert.Equal((3, (-1, 2)), (Manage.GI().m_uChapterPart, Map.getNowPos()));
        // The new part has to be fully shown, with its people, and not merely entered.
        Assert.NotEmpty(Map.m_ListNPCBtn);
    }

    [Fact]
    public void Whoever_looks_at_the_map_while_he_is_led_away_is_not_left_with_the_old_one()
    {
        Enter(2, 1);
        UIManage.GI().ShowPlayerMove([new() { toPart = 2, x = 0, y = 2, m_fMoveTime = 1, m_fDelayTime = 1 }, new() { toPart = 3, x = -1, y = 2 }]);
        // Opened while the moves still run. The map would show a part that he is about to leave,
        // so it has to be gone when he arrives.
        MapMa.Open();
        Session.Stage.Settle();
        Assert.Equal(3, Manage.GI().m_uChapterPart);
        Assert.Null(Session.Stage.Find<MapMa>());
    }

    /// <summary>A stranger has no strength that anybody knows, and is one to talk to all the same.</summary>
    [Theory]
    [InlineData(3, 0, -2, 1)] // somebody sells swords
    [InlineData(4, 0, 1, 0)] // a well
    public void Strangers_count_and_wells_do_not(int part, int x, int y, int people)
    {
        Enter(2, part);
        // Both places have something to meet, but a well isn't a person and adds nothing to the
        // number.
        Assert.Equal(people, Place(x, y).num);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(0, 2)]
    [InlineData(2, 0)]
    [InlineData(-2, 0)]
    [InlineData(2, 2)]
    [InlineData(-2, 2)]
    [InlineData(2, -2)]
    public void From_outside_a_city_has_as_many_people_as_in_its_streets(int x, int y)
    {
        Enter(2, 2);
        // Read before the city is entered, as Place looks on the open map.
        int outside = Place(x, y).num;
        // The city at this spot names the part that holds its streets. It is looked up before
        // Enter changes the map.
        Enter(2, Map.getCityD_ByPos((x, y))!.ToPart);
        Assert.Equal(outside, Map.getKuang().Values.Sum(place => place.num));
    }

    [Fact]
    public void Whoever_has_left_a_city_this_month_is_not_counted_from_outside()
    {
        Player.saveTongQian(1000);
        Enter(2, 5);
        Meet("鹅", "看它的状子", "判给柳七");
        // Counted after the goose has been given away, so the number outside must leave it out as
        // well.
        int inside = Map.getKuang().Values.Sum(place => place.num);
        Enter(2, 2);
        Assert.Equal(inside, Place(-2, 0).num);
    }

    [Fact]
    public void Cities_wear_their_owners_colour_and_count_who_is_inside()
    {
        Enter(2, 2);
        var home = Place(0, 0);
        // The label begins with the markup that gives it the owner's colour.
        Assert.StartsWith("[", home.m_oLabel.Text);
        Assert.True(home.num > 0);
        Assert.Equal(Map.getPersonNum("x_0_y_0"), home.num);
        Assert.Equal("查看此地", Map.m_ListNPCBtn[0].Name);
        Enter(2, 1);
        // The number at the gate is the sum over the streets, and things that can merely be
        // touched add nothing to it.
        Assert.Equal(home.num, Map.getKuang().Values.Sum(place => place.num)); // stoves and doors are nobody
    }

    [Theory]
    // people, wealth, owners, and what one of them earns
    [InlineData(1200, 50, 2, 7)]
    [InlineData(500, 30, 1, 3)]
    [InlineData(1000, 100, 3, 8)]
    [InlineData(1000, 100, 0, 0)]
    public void A_city_pays_each_of_its_owners(int population, int prosperity, int owners, int income)
    {
        var city = new ExploreCityPosD_One { pos = [40, 40], appertain = [.. Enumerable.Repeat("某人", owners)], Population = population, Prosperity = prosperity };
        // With no owner the income is 0, though the same city pays 8 to each of three.
        Assert.Equal(income, city.getAddMoney());
        city.SetPopulation(40);
        // Population doesn't fall below 100, nor prosperity below 10: 40 becomes 100, and -5
        // becomes 10. Setting one leaves the other as it was.
        Assert.Equal((100, prosperity), (city.GetPopulation(), city.GetProsperity()));
        city.SetProsperity(-5);
        Assert.Equal((100, 10), (city.GetPopulation(), city.GetProsperity()));
    }

    [Fact]
    public void The_whole_map_stays_closed_in_a_trial()
    {
        // Outside a trial the map opens. It is closed again before the trial begins, so the
        // refusal below can't come from a map that is still open.
        Assert.True(MapMa.Open());
        Session.Stage.PressEscape();
        Session.Stage.Settle();
        Enter(2, 41);
        Assert.False(MapMa.Open());
        Assert.Equal("幻境中无法查看地图", UIManage.GI().LastCenterText);
    }
}
