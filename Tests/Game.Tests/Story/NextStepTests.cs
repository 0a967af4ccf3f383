/*
 * Checks the guidance a player gets day by day: what the map tells at an empty place, the next
 * step with its way and aim, the rumours, and the answers and prices on a person's card. Most
 * tests wake on a chosen day, plant memories, goods or friendship, enter a part of the map where
 * one is needed, and then read the words. Day, memories and map are all shared state behind
 * singletons and the fixture, so order matters: some tests plant before waking, others change
 * something afterwards and read again to see whether the words follow. Many small local functions
 * exist just for that second reading.
 */
namespace Varnok.Tests;

/// <summary>There is always something to do, and somebody tells where.</summary>
public sealed class NextStepTests : StoryFixture
{
    [Fact]
    public void On_every_day_each_place_has_somebody_or_tells_when()
    {
        // Failures are gathered as "day place: text" and asserted once at the end, so that one run
        // shows every silent place instead of stopping at the first.
        List<string> silent = [];
        for (int day = 1; day <= 31; day++)
        {
            WakeUpOn(day);
            foreach (var place in Map.getKuang().Values.Where(place => place.m_oData.over_to_pos.Length == 0))
            {
                // Places are visited in the order of the dictionary and not along a path, so the
                // check whether one can walk there has to be off.
                Map.goToPos(place.getPos(), isCheckMoveTo: false, isAni: false, isCheckStop: false);
                string told = Map.m_oNobodyL.Text;
                // An empty place passes only if its own reason comes first and something follows
                // it. A text that equals the reason fails, because then nobody has told who comes
                // or when; a place without a reason of its own fails too.
                if (Map.m_ListNPCBtn.Count == 0 && !(EmptyPlaces.GI().Of(place.m_sName) is { Length: > 0 } why && told.StartsWith(why) && told.Length > why.Length))
                    silent.Add($"{day} {place.m_sName}: {told}");
            }
        }
        Assert.Empty(silent);
    }

    [Fact]
    public void Each_empty_place_of_the_eight_cities_has_something_to_tell()
    {
        WakeUpOn(121);
        List<string> silent = [];
        foreach (int part in Enumerable.Range(1, 8))
        {
            Enter(chapter: 2, part);
            foreach (var place in Map.getKuang().Values)
            {
                Map.goToPos(place.getPos(), isCheckMoveTo: false, isAni: false, isCheckStop: false);
                // This asks less than the test of the 31 days: the place needs a reason of its
                // own, but the text on the map isn't compared with it, and nobody has to be
                // announced.
                if (Map.m_ListNPCBtn.Count == 0 && EmptyPlaces.GI().Of(place.m_sName).Length == 0) silent.Add($"{part} {place.m_sName}");
            }
        }
        Assert.Empty(silent);
    }

    [Theory]
    [InlineData(1, "写信摊", "陆先生明天回来")] // his table stands there
    [InlineData(17, "写信摊", "陆先生明天回来")]
    [InlineData(18, "北巷", "阿飞二十六到这里来")] // 凌霸 tells nobody that he will stand there
    [InlineData(19, "北门", "韩三娘二十八到这里来")] // nor does the sister
    public void Neighbours_tell_who_comes_as_far_as_they_can_know(int day, string where, string told)
    {
        WakeUpOn(day);
        // Single makes the test fail with an exception if the name is missing on this map or
        // stands there twice, so a renamed place can't pass unnoticed.
        Map.goToPos(Map.getKuang().Values.Single(place => place.m_sName == where).getPos(), isCheckMoveTo: false, isAni: false, isCheckStop: false);
        Assert.Contains(told, Map.m_oNobodyL.Text);
    }

    [Theory]
    [InlineData(571, "南坡")] // he comes to look where the corn stands, before he attacks
    [InlineData(511, "盐道")] // nobody may know whose donkey carries the medicine
    public void No_neighbour_knows_when_the_other_bank_comes_over(int day, string where)
    {
        WakeUpOn(day);
        Enter(chapter: 2, MapPart.Cities);
        Map.goToPos(Map.getKuang().Values.Single(place => place.m_sName == where).getPos(), isCheckMoveTo: false, isAni: false, isCheckStop: false);
        // This is the phrase with which the neighbours announce an arrival in the test above. Only
        // the announcement is forbidden; the place may still say why it is empty.
        Assert.DoesNotContain("到这里来", Map.m_oNobodyL.Text);
    }

    [Theory]
    [InlineData(241)]
    [InlineData(601)] // with another face
    public void Where_somebody_stood_before_one_hears_where_he_is_now(int day)
    {
        WakeUpOn(day);
        Enter(chapter: 2, MapPart.Cities);
        Map.goToPos(Map.getKuang().Values.Single(place => place.m_sName == "盐道").getPos(), isCheckMoveTo: false, isAni: false, isCheckStop: false);
        Assert.Contains("罗宇浩这个月在渡口", Map.m_oNobodyL.Text);
    }

    [Fact]
    public void Whoever_has_moved_for_good_is_there_for_more_than_this_month()
    {
        WakeUpOn(301);
        // Planted before Enter and before the step to the place, so the text is made when the
        // bridge is already open.
        ManageCharacterAction.AddFuBenCondi("副本_桥通");
        Enter(chapter: 2, part: 6);
        Map.goToPos(Map.getKuang().Values.Single(place => place.m_sName == "西桥头").getPos(), isCheckMoveTo: false, isAni: false, isCheckStop: false);
        // The word for "nowadays" is the point here: somebody who is elsewhere for a month only is
        // told with "this month", as in the test of the salt road.
        Assert.Contains("何半桥如今在老断口", Map.m_oNobodyL.Text);
    }

    [Theory]
    [InlineData(331)]
    [InlineData(601)]
    public void Whoever_is_out_in_the_land_is_not_at_home_too(int day)
    {
        WakeUpOn(day);
        Enter(chapter: 2, part: 3);
        // Looks through the people of all places of this part, not just at his usual one, so he
        // can't hide at another spot of the same map.
        Assert.DoesNotContain(Map.getDicC_D().Values, people => people.Exists(one => one.name == "罗宇浩"));
    }

    [Theory]
    [InlineData(511, 1, "药铺", "林依凝下个月回来，这个月在长桌")]
    [InlineData(301, 3, "剑井", "薛颜下个月回来")] // the month before she was elsewhere, too
    public void Whoever_is_away_from_his_own_place_comes_back_there(int day, int part, string place, string told)
    {
        // She has to have spoken once, or her name might be withheld: the test with the stranger
        // shows that nobody is named before he was heard. The other row doesn't need it.
        ChatWindow.GI().Say("薛颜", "我来收棋子。");
        WakeUpOn(day);
        Enter(chapter: 2, part);
        Map.goToPos(Map.getKuang().Values.Single(one => one.m_sName == place).getPos(), isCheckMoveTo: false, isAni: false, isCheckStop: false);
        Assert.Contains(told, Map.m_oNobodyL.Text);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Nobody_can_tell_when_a_stranger_comes_before_he_was_seen(bool wasSeen)
    {
        WakeUpOn(541);
        Enter(chapter: 2, MapPart.Cities);
        // One spoken line is all that counts as having been seen. It has to come before the step
        // to the place, since the text is read right after that step.
        if (wasSeen) ChatWindow.GI().Say("白袍客", "请问，这一带有没有大一点的锅？");
        Map.goToPos(Map.getKuang().Values.Single(one => one.m_sName == "干河").getPos(), isCheckMoveTo: false, isAni: false, isCheckStop: false);
        Assert.Equal(wasSeen, Map.m_oNobodyL.Text.Contains("白袍客"));
    }

    [Fact]
    public void The_pond_from_which_the_goose_has_walked_away_doesnt_ask_it()
    {
        WakeUpOn(121);
        ManageCharacterAction.AddFuBenCondi("副本_鹅案结了");
        Enter(chapter: 2, part: 5);
        Map.goToPos((0, 2), isCheckMoveTo: false, isAni: false, isCheckStop: false);
        // The position is given by numbers, so this also proves that (0, 2) is the goose pond. The
        // next line then asks the reason itself, as the map might add names after it.
        Assert.StartsWith(EmptyPlaces.GI().Of("鹅池"), Map.m_oNobodyL.Text);
        Assert.DoesNotContain('鹅', EmptyPlaces.GI().Of("鹅池"));
    }

    [Fact]
    public void On_the_second_day_people_wait_in_the_north()
    {
        WakeUpOn(2);
        // The expected names are filtered by who has somebody waiting and compared with the full
        // list. If a place is empty or gone, the shorter list in the message shows which one.
        Assert.Equal(["菜市", "河滩", "北门", "竹林", "青竹帮营寨"],
            ((string[])["菜市", "河滩", "北门", "竹林", "青竹帮营寨"]).Where(place => Map.getKuang().Values.Any(one => one.m_sName == place && one.num > 0)));
    }

    [Fact]
    public void Every_day_has_a_next_step_whose_words_are_whole()
    {
        // Each day of the first month, then the first day of each month: 1 to 31, then 61, 91 and
        // so on up to 1351, which is 31 + 44 * 30. A step of another length would miss the last
        // one.
        for (int day = 1; day <= 1351; day += day < 31 ? 1 : 30)
        {
            WakeUpOn(day);
            var (what, way, aim) = NextSteps.GI().Ahead()!.Value;
            // A brace left in the words means that a name was never filled in. The length catches
            // words that are empty or a mere stub.
            Assert.All((string[])[what, way], words => Assert.True(words.Length > 4 && !words.Contains('{'), $"{day}: {words}"));
            Assert.True(day == 1 ? aim == "" : aim.Length > 3, $"{day}: {aim}"); // before he has knocked nobody speaks of a fight
        }
    }

    [Fact]
    public void What_was_begun_stays_the_next_step()
    {
        ManageCharacterAction.AddFuBenCondi("副本_半本册子");
        Session.Saves.AddFriend("樊铁匠", 5);
        List<string> seen = [];
        for (int day = 6; day <= 10; day++)
        {
            WakeUpOn(day);
            // He isn't on the map every day, and on such a day another step may rightly come
            // first, so only days on which he can be met are counted.
            if (Map.PlaceOf("樊铁匠") != null) seen.Add(NextSteps.GI().Ahead()!.Value.What);
        }
        // Without this the next line would pass on an empty list, if he were never there between
        // the 6th and the 10th.
        Assert.NotEmpty(seen);
        Assert.All(seen, what => Assert.Contains("樊铁匠", what));
    }

    /// <summary>Somebody waits in most months, and the bar says where, on whatever map the player is, until it is settled.</summary>
    [Fact]
    public void A_month_tells_what_only_it_has()
    {
        WakeUpOn(61);
        Assert.Contains("长桌", NextSteps.GI().Ahead()!.Value.What);
        Meet("妹妹", "去看看队伍");
        Session.Cards.getTopWin()!.Buttons[0].Click();
        Session.Stage.Settle();
        Listen();
        Assert.DoesNotContain("长桌", NextSteps.GI().Ahead()!.Value.What);
        List<int> own = [];
        for (int day = 91; day <= 900; day += 30)
        {
            WakeUpOn(day);
            // The pattern lets a day without any step pass as "nothing of its own" instead of
            // throwing.
            if (NextSteps.GI().Ahead() is ({ } what, _, _) && what.Contains("就这个月")) own.Add(day);
        }
        // Month 1 gives day 91 and month 27 gives 871, the last day the loop reaches before 900.
        // Months 13 and 21, days 451 and 691, are the two without such a step, and a month that
        // gains or loses one has to be changed here.
        Assert.Equal(Enumerable.Range(1, 27).Select(month => 61 + 30 * month).Except([451, 691]), own);
    }

    [Theory]
    [InlineData(451)]
    [InlineData(691)]
    public void A_step_that_is_settled_meanwhile_doesnt_change_the_one_that_was_seen(int day)
    {
        WakeUpOn(day);
        ManageCharacterAction.AddFuBenCondi("副本_不守_薛颜");
        // Kept before anybody joins, because taking friends along is what might settle the step on
        // the same day.
        var seen = NextSteps.GI().Next!;
        foreach (string friend in (string[])["阿飞", "樊铁匠"]) Player.TakeAlong(friend);
        // Proves that the two friends have filled the party. If there were still room, the
        // comparison below would say nothing about a step settled meanwhile.
        Assert.False(DW_Ma.HasPlace);
        Assert.Equal(seen, NextSteps.GI().Next);
    }

    [Fact]
    public void Whoever_promises_to_come_is_named()
    {
        ManageCharacterAction.AddFuBenCondi("副本_铁匠二");
        WakeUpOn(4);
        Meet("樊铁匠", "问他初一怎么办", "请他带上大锤来");
        Assert.Contains("樊铁匠成了你的帮手", Heard);
        Assert.Contains("初一站在你这边的：樊铁匠", NextSteps.GI().Ahead()!.Value.Way);
    }

    [Theory]
    [InlineData("副本_三娘站你", "副本_铁匠二", "樊铁匠", "问他初一怎么办", "请他带上大锤来")]
    [InlineData("副本_铁匠站你", "副本_三娘二", "韩三娘", "请她初一下山", "说我去替你问石头")]
    public void Whoever_has_to_give_way_to_a_third_helper_is_named(string promised, string asked, string helper, string question, string answer)
    {
        foreach (string kept in (string[])["副本_阿飞站你", promised, asked]) ManageCharacterAction.AddFuBenCondi(kept);
        WakeUpOn(4);
        // The mark before his name shows that he stands in the list behind another helper. Both
        // places are thus taken before the third one is asked, otherwise nobody would have to give
        // way.
        Assert.Contains("、阿飞", NextSteps.GI().Ahead()!.Value.Way);
        Meet(helper, question, answer);
        Assert.Contains("阿飞去守后院", Heard);
    }

    [Fact]
    public void Whoever_has_more_to_tell_another_day_is_named()
    {
        WakeUpOn(4);
        Session.Saves.AddFriend("樊铁匠", 40);
        Player.addGoods4Bag("生锈铁条", 1);
        Meet("樊铁匠", "问墙上那张图样", "把生锈铁条给他");
        Assert.Contains("改天再去找樊铁匠。", NextSteps.GI().Ahead()!.Value.Way);
        // The hint to come another day belongs to the day of the talk. Once that day is closed and
        // the next has begun, he can be asked again and mustn't be put off any longer.
        ManageSave.GI().DayEnd();
        WakeUpOn(5);
        Assert.DoesNotContain("改天再去找", NextSteps.GI().Ahead()!.Value.Way);
    }

    [Theory]
    [InlineData(29, true)]
    [InlineData(30, false)]
    public void Nobody_is_sought_who_cant_be_won_before_the_first(int day, bool isInTime)
    {
        ManageCharacterAction.AddFuBenCondi("副本_三娘一");
        Session.Saves.AddFriend("韩三娘", 40);
        WakeUpOn(day);
        // The border lies between the 29th and the 30th. The talk below can be held on both days,
        // yet on the 30th neither the step nor the hint may name her, as there is no other day
        // left.
        Assert.Equal(isInTime, NextSteps.GI().Ahead()!.Value.What.Contains("韩三娘"));
        Meet("韩三娘", "商量把狗要回来", "带麻绳");
        Assert.Equal(isInTime, NextSteps.GI().Ahead()!.Value.Way.Contains("改天再去找韩三娘"));
    }

    /// <summary>On the 27th she can be asked beside her news; on the 28th she is in town, and looks at roofs.</summary>
    [Fact]
    public void Whoever_has_something_else_on_her_mind_isnt_forgotten()
    {
        foreach (string memory in (string[])["三娘一", "三娘二"]) ManageCharacterAction.AddFuBenCondi("副本_" + memory);
        WakeUpOn(27);
        Assert.Equal("请韩三娘初一下山", NextSteps.GI().Next!.做);
        WakeUpOn(28);
        Assert.Contains("改天再去找韩三娘。", NextSteps.GI().Ahead()!.Value.Way);
    }

    /// <summary>On the 17th the smith digs for what his teacher left, and nobody has asked him yet what the iron is for.</summary>
    [Fact]
    public void No_talk_is_broken_off_that_hasnt_begun()
    {
        // The same friendship and the same iron as in the test where he is put off. Only the talk
        // is missing, so the hint has to come from a talk begun and not from what the player owns.
        Session.Saves.AddFriend("樊铁匠", 40);
        Player.addGoods4Bag("生锈铁条", 1);
        WakeUpOn(17);
        Assert.DoesNotContain("改天再去找", NextSteps.GI().Ahead()!.Value.Way);
    }

    [Fact]
    public void Whoever_can_be_led_on_today_isnt_put_off()
    {
        ManageCharacterAction.AddFuBenCondi("副本_阿飞一");
        WakeUpOn(4);
        Meet("阿飞", "看他画的图", "替他走一趟墨点");
        var (what, way, _) = NextSteps.GI().Ahead()!.Value;
        Assert.Contains("炒米", what);
        Assert.DoesNotContain("改天再去找", way);
    }

    /// <summary>The rice is a reason to knock at the door, not another way past it.</summary>
    [Fact]
    public void Whoever_has_had_the_rice_can_still_be_taken_home()
    {
        ManageCharacterAction.AddFuBenCondi("副本_阿飞二");
        Player.addGoods4Bag("炒米一包", 1);
        WakeUpOn(4);
        Meet("阿飞", "把炒米给他");
        Tap("阿飞");
        Answer("拉他去敲门", "替他敲门");
        Assert.True(Remembers("阿飞三"));
        // The card is opened anew, since the answers are those of the moment when it was opened.
        // With the memory set, the way to the door is closed: it can be gone once.
        Tap("阿飞");
        Assert.DoesNotContain(Session.Cards.getTopWin()!.Buttons, answer => answer.Text == "拉他去敲门");
    }

    /// <summary>Of other maps the table only says who stands where. He does, and it can be settled with him.</summary>
    [Fact]
    public void Whoever_is_named_on_another_map_stands_there_with_an_answer()
    {
        List<string> wrong = [];
        foreach (var step in Manage.getTable<NextSteps.NextStepList>("config_next_steps.json").data.Values.Where(step => step.at.Length > 0))
        {
            // Rounds the first day of the step up to the first day of a month, by whole division:
            // 1 stays 1, 2 gives 31, 31 stays 31 and 32 gives 61.
            WakeUpOn(1 + 30 * ((step.days[0] + 28) / 30));
            foreach (string need in step.need) ManageCharacterAction.AddFuBenCondi(need);
            // Find gives 0 if no part fits, which no real part has as its number. It also stops at
            // the first hit, so the map stays on that part, and the lookups of the greeting below
            // depend on it.
            int part = Array.Find([1, 2, 3], part =>
            {
                Enter(2, part);
                return Map.PlaceOf(step.who) is { } place && step.at.Contains(place, StringComparison.Ordinal);
            });
            // A step without deeds in its list is only checked for the place, because there is no
            // answer to look for.
            if (part == 0) wrong.Add($"{step.id} {step.做}: {step.who} isn't at {step.at} on day {Today}");
            else if (step.done.Count > 0 && !Leads(ManageCharacterAction.GI().Greeting(step.who, Map.EntryOf(step.who)), step.done, 3))
                wrong.Add($"{step.id} {step.做}: {step.who} has no such answer on day {Today}: "
                    + $"{ManageCharacterAction.GI().Greeting(step.who, Map.EntryOf(step.who))?.id}");
        }
        Assert.Empty(wrong);
    }

    [Theory]
    [InlineData(241, "罗宇浩", "1332")]
    [InlineData(301, "薛颜", "1342")]
    [InlineData(571, "庞烈川", "2262")]
    public void Nobody_is_sent_to_a_guest_of_the_stall_that_he_has_overturned(int day, string guest, params string[] done)
    {
        foreach (string deed in done) ManageSave.GI().AddSaveP(ManageSave.Rewarded, deed); // whoever else waits this month comes first
        WakeUpOn(day);
        Assert.Contains(guest + "在城外的渡口", NextSteps.GI().Ahead()!.Value.Way);
        ManageCharacterAction.AddFuBenCondi("副本_掀过摊");
        Assert.DoesNotContain("渡口", NextSteps.GI().Ahead()!.Value.Way);
        Assert.DoesNotContain(ManageRumors.GI().Of(day, isMonth: true), rumour => rumour.Contains("面摊"));
    }

    [Theory]
    [InlineData(301, 8, "老笊", "替他挑一担", "三斗", "替他挑一程")]
    [InlineData(181, 4, "白三娘", "看云", "盐井", "能仰着放的东西")]
    public void Nobody_whispers_of_an_errand_that_a_city_has_no_more(int day, int part, string person, string errand, string city, string rumour)
    {
        // Both are functions and not values, because they are asked twice: before and after the
        // city has changed.
        bool IsOffered() => ManageCharacterAction.GI().Menu(person)!.actionText!.Contains(errand);
        bool IsWhispered() => ManageRumors.GI().Of(day, isMonth: true).Any(told => told.Contains(rumour));
        WakeUpOn(day);
        Enter(2, part);
        Assert.True(IsOffered() && IsWhispered());
        // For the first row this plants "副本_取三斗" and "副本_三斗城_联合". The names are put together from
        // the city, so a city in a new row must be written without its last character.
        foreach (string memory in (string[])["取" + city, city + "城_联合"]) ManageCharacterAction.AddFuBenCondi("副本_" + memory);
        // Fails if either is left, so the errand and its rumour have to vanish together. The line
        // above asks the opposite: both must be there at first.
        Assert.False(IsOffered() || IsWhispered());
    }

    [Fact]
    public void Whatever_was_borrowed_for_the_rain_is_filled_while_it_falls_unless_the_city_is_taken()
    {
        WakeUpOn(211);
        foreach (string memory in (string[])["等雨", "接_斗", "喝过雨"]) ManageCharacterAction.AddFuBenCondi("副本_" + memory); // one was full already
        Assert.Equal("去盐井城接雨", NextSteps.GI().Next!.做);
        ManageCharacterAction.AddFuBenCondi("副本_取盐井");
        Assert.NotEqual("去盐井城接雨", NextSteps.GI().Next!.做);
    }

    [Fact]
    public void Whoever_was_taken_out_of_town_is_not_seen_there_in_the_evening()
    {
        WakeUpOn(16);
        Assert.Contains(ManageRumors.GI().Of(16, isMonth: false), rumour => rumour.EndsWith("赶紧去请。"));
        ManageCharacterAction.AddFuBenCondi("副本_送过客人");
        // The day stays the same, so the rumours must be made from the memories whenever they are
        // asked for, and not once in the morning.
        Assert.Contains(ManageRumors.GI().Of(16, isMonth: false), rumour => rumour.StartsWith("逃荒的老太太") && rumour.EndsWith("只追着一股饭香。"));
    }

    /// <summary>
    /// Looks whether one of the answers can be reached from a menu through resultTo. With depth 3
    /// it searches the menu's own results and three levels below them, so an answer five talks deep
    /// isn't found. The limit also ends the search where talks lead back into each other. No menu,
    /// or one without results, gives false.
    /// </summary>
    static bool Leads(MC_ActionOne_D? menu, List<string> answers, int depth) => menu?.resultTo?.Exists(id =>
        answers.Contains(id) || depth > 0 && Leads(ManageCharacterAction.GI().getActionByID(id, isAllowNull: true), answers, depth - 1)) == true;

    [Fact]
    public void What_the_feast_lacks_is_named_and_counted_and_stands_out_among_the_answers()
    {
        WakeUpOn(902);
        for (int done = 0; done < 6; done++)
        {
            // The step is read anew in each round, and the words before its first space decide
            // which memory settles it. So the test follows the order in which the game names the
            // six, and the count must go from 0/6 to 5/6.
            string what = NextSteps.GI().Ahead()!.Value.What;
            Assert.Contains($"{done}/6", what);
            // The answer that belongs to the step must be known for the person named in it; this
            // is what lets it stand out on his card.
            Assert.NotNull(NextSteps.GI().AnswerOf(NextSteps.GI().Next!.who));
            ManageCharacterAction.AddFuBenCondi(what.Split(' ')[0] switch
            {
                "同阿飞商量桌子" => "副本_席_花厅",
                "找赌馆老板借碗" => "副本_席_碗",
                "问林依凝饿久了怎么吃" => "副本_席_米汤",
                "找凌霸借灯" => "副本_席_灯",
                "问庞烈川那个本子" => "副本_席_空座",
                _ => "副本_席_对面",
            });
        }
        Assert.DoesNotContain("/6", NextSteps.GI().Ahead()!.Value.What);
    }

    [Fact]
    public void The_last_point_says_so_before_it_is_spent()
    {
        string Price()
        {
            Tap("旧灶台");
            var card = Session.Cards.getTopWin()!;
            string price = card.Buttons.Single(answer => answer.Text == "静坐看火").Price;
            // The card is closed again, because the function is called twice and the second price
            // has to come from a card opened after the points were changed.
            card.Back();
            Session.Stage.Settle();
            return price;
        }
        WakeUpOn(2);
        Assert.Equal("1行动力 修真+6", Price());
        Player.setXingDongLi(1);
        Assert.Equal("最后1行动力 修真+6", Price());
    }

    [Fact]
    public void Whoever_is_out_in_the_land_isnt_at_home()
    {
        const int hometown = 3;
        foreach (var (day, isHome) in new[] { (91, true), (121, false), (151, true) })
        {
            WakeUpOn(day);
            Manage.GI().SetNowC_Part(new() { toPart = 2 });
            // Asked in both parts on the same day: he has to be in exactly one of them, neither in
            // both nor in none.
            Assert.Equal(!isHome, Map.PlaceOf("庞烈川") != null);
            Manage.GI().SetNowC_Part(new() { toPart = hometown });
            Assert.Equal(isHome, Map.PlaceOf("庞烈川") != null);
        }
        foreach (int day in new[] { 181, 901 }) // he eats at the ferry, where he has a card of his own; he stands before the gate with his people
        {
            WakeUpOn(day);
            Manage.GI().SetNowC_Part(new() { toPart = hometown });
            Assert.Null(Map.PlaceOf("庞烈川"));
        }
        // Still day 901 and the map of part 3, as the last round of the loop has left them.
        Assert.Null(Map.PlaceOf("罗宇浩"));
    }

    [Fact]
    public void Nobody_slides_down_a_mountain_without_a_word()
    {
        WakeUpOn(2);
        Map.goToPos((2, 3), isCheckMoveTo: false, isAni: false, isCheckStop: false);
        // Unlike the jump before it, this is an ordinary step with the default checks. It leads to
        // (3, 3), but the player ends at (3, -4).
        Map.goToPos((3, 3));
        Session.Stage.Settle();
        Assert.Equal((3, -4), Map.getNowPos());
        Assert.Contains(Log, line => line.Contains('坡'));
    }

    /// <summary>From the mountain top no step leads home, but the grass slope does.</summary>
    [Theory]
    [InlineData(0, -8, 0, -3, "北巷")]
    [InlineData(2, 4, 0, -8, "筐站")]
    [InlineData(2, 3, 0, -8, "滑草坡", true)]
    public void The_map_names_what_lies_between(int x, int y, int toX, int toY, string first, bool carriesOn = false)
    {
        WakeUpOn(2);
        Map.goToPos((x, y), isCheckMoveTo: false, isAni: false, isCheckStop: false);
        // The second value tells whether the first unknown place carries the player on by itself.
        // Of the three rows only the grass slope does.
        Assert.Equal((first, carriesOn), Map.FirstUnknown((toX, toY)));
    }

    [Fact]
    public void Whoever_has_all_cities_but_one_is_sent_there()
    {
        WakeUpOn(391);
        Enter(2, 2);
        foreach (var city in Map.getCityPosD()!.data.Values.Where(city => city.name != "世虞城")) ManageSave.GI().AddCityAppertain(city.getPosS(), Player.getName());
        List<string> seen = [];
        for (int day = 391; day <= 871; day += 30)
        {
            WakeUpOn(day);
            // Only steps without a person and without a place count here, as the advice to visit a
            // city is one of these. Other months may name somebody first, so the list is gathered
            // over 17 months.
            if (NextSteps.GI().Next is { who: "", at: "" } next) seen.Add(next.做);
        }
        Assert.Contains("去世虞城看看", seen);
        Assert.DoesNotContain("挑一座城去看看", seen);
    }

    [Fact]
    public void Whoever_stands_before_the_gate_comes_first()
    {
        WakeUpOn(721);
        Enter(2, 2);
        string Goal() => NextSteps.GI().Ahead()!.Value.What;
        Assert.DoesNotContain("庞烈川", Goal());
        // Only now does his army stand at the gate. The goal is read before, during and after, so
        // the step must come and go with the attack and not with the month.
        ShiLiMa.DayStart(2);
        Assert.Equal("去青竹城外迎庞烈川", Goal());
        ShiLiMa.RemoveShiLiAtkPos(PlaceKey.Of(0, 0));
        Assert.DoesNotContain("庞烈川", Goal());
    }

    [Fact]
    public void The_map_sends_nobody_to_new_places_when_he_knows_another_way()
    {
        WakeUpOn(91);
        Enter(2, 2);
        // Makes these six places known and leaves the player on the last one, (1, 2), from where
        // the way to (0, -2) is then searched.
        foreach (var place in new[] { (0, -1), (0, 0), (2, 0), (2, 1), (2, 2), (1, 2) }) Map.goToPos(place, isCheckMoveTo: false, isAni: false, isCheckStop: false);
        Assert.Equal("盐道", Map.FirstUnknown((0, -2))?.Name);
    }

    [Theory]
    [InlineData(false, "钉掌布鞋")]
    [InlineData(true, "铜钱")]
    public void Nobody_is_given_what_he_wears_already(bool hasShoes, string gift)
    {
        WakeUpOn(31);
        if (hasShoes)
        {
            Player.addGoods4Bag("钉掌布鞋", 1);
            // Having the shoes in the bag isn't enough for this test: they must be worn before the
            // gift is chosen.
            Calculate.EquipBest(Player);
        }
        ManageCharacterAction.AddFuBenCondi("副本_驴掌多两只");
        Meet("妹妹", "接过来");
        Assert.Contains(Log, line => line.StartsWith("你获得了") && line.Contains(gift));
    }

    /// <summary>Iron, then fire: what was bought is no longer named, and neither is what he can't pay.</summary>
    [Fact]
    public void Money_is_worth_something_before_the_last_evening()
    {
        string Goal() => NextSteps.GI().Ahead()!.Value.What;
        ManageCharacterAction.AddFuBenCondi("副本_半本册子");
        WakeUpOn(10);
        Player.setTongQian(100);
        Assert.DoesNotContain("铜钱", Goal());
        Player.setTongQian(100000);
        foreach (string piece in (string[])["铁锅帽", "打铁围裙", "顶门杠"])
        {
            Assert.Contains(piece, Goal());
            Player.addGoods4Bag(piece, 1);
            // The piece must be put on before the goal moves to the next one. The order of the
            // three is fixed, so a change of prices or values may change which is named first.
            Calculate.EquipBest(Player);
        }
        Player.getPDEDByType("头盔")!.getGID(Player)!.lv = 3; // its next fire is dearer than a first one
        Assert.Contains("添一火 · 300铜钱", Goal());
    }

    [Fact]
    public void Whoever_can_hardly_stand_is_not_sent_to_a_bout()
    {
        const string bout = "6004";
        WakeUpOn(6);
        string? Offered() => CharacterWin.Offered("韩三娘", bout, Map.EntryOf("韩三娘"));
        Assert.Equal("请她指点两手", Offered());
        Player.m_uPD_NowHP = 10;
        Assert.Null(Offered());
        Meet("韩三娘");
        // The bout isn't offered as something to do, but the answer stays on the card and says in
        // its price why it has to wait.
        Assert.Contains("先养伤", Session.Cards.getTopWin()!.Buttons.Single(answer => answer.Text == "请她指点两手").Price);
    }

    [Fact]
    public void The_bar_tells_how_the_last_evening_would_go()
    {
        string Aim() => NextSteps.GI().Ahead()!.Value.Aim;
        WakeUpOn(10);
        // The day is the same for all three readings and only the experience grows, so the aim has
        // to be worked out from the player's present strength.
        Assert.Contains("还碰不动他", Aim());
        (Player.m_uBodyExp, Player.m_uXiuZhenExp) = (800, 700);
        Assert.Contains("能打掉他", Aim());
        (Player.m_uBodyExp, Player.m_uXiuZhenExp) = (9000, 9000);
        Assert.Contains("十回能赢他十回", Aim());
    }

    [Fact]
    public void What_it_told_of_that_evening_it_still_tells_whoever_comes_back()
    {
        string Aim() => NextSteps.GI().Ahead()!.Value.Aim;
        WakeUpOn(10);
        string told = "";
        foreach (int practised in (int[])[1440, 1500]) // too little to try again
        {
            (Player.m_uBodyExp, Player.m_uXiuZhenExp) = (practised, practised);
            told = Aim();
        }
        // The last words heard at 1500 must survive saving and loading. If the forecast itself
        // weren't kept, it would be tried anew at 1500 after loading, and might then say something
        // else.
        ManageSave.GI().Save();
        Begin();
        Assert.Equal(told, Aim());
    }

    [Fact]
    public void Whoever_has_paid_is_told_that_a_fight_is_left()
    {
        WakeUpOn(31);
        // Twice the price, so that the answer can't be missing at the second visit merely because
        // the money is gone.
        Player.setTongQian(400000);
        Meet("凌霸", "交二十万平安钱");
        Assert.Contains("得动手赢他", Heard);
        Assert.Contains("还差一架", NextSteps.GI().Ahead()!.Value.What);
        Tap("凌霸");
        Assert.DoesNotContain(Session.Cards.getTopWin()!.Buttons, answer => answer.Text == "交二十万平安钱"); // once is enough
    }

    [Fact]
    public void Whoever_comes_back_on_the_same_day_stands_where_he_stood()
    {
        WakeUpOn(2);
        Map.goToPos((0, -6), isCheckMoveTo: false, isAni: false, isCheckStop: false);
        Session.Stage.Settle();
        Begin();
        Assert.Equal((2, (0, -6)), (Today, Map.getNowPos()));
        // The first entry has another day and no place, the second a proper place but a day that
        // isn't written in digits. Either way the game must start at (0, -8) on the same day, and
        // not throw.
        foreach (string[] bent in (string[][])[["1", ""], ["一", "x_0_y_-6"]]) // somebody has written into the save by hand
        {
            ManageSave.GI().getSaveData().m_dicSaveP["所在"] = [.. bent];
            Session.ShowAndSave();
            Begin();
            Assert.Equal((2, (0, -8)), (Today, Map.getNowPos()));
        }
        TimeManage.GI().DayEnd();
        Session.Stage.Settle();
        Assert.Equal((0, -8), Map.getNowPos());
    }

    [Fact]
    public void Who_waits_for_an_answer_says_so()
    {
        Tap("凌霸");
        var card = Session.Cards.getTopWin()!;
        Assert.EndsWith("他等着你回话，没有要走的意思。", card.m_oLabel.Text);
        card.Back();
        Session.Stage.Settle();
        // Going back doesn't close this card: the very same one must still be on top, because he
        // hasn't got his answer.
        Assert.Same(card, Session.Cards.getTopWin());
    }

    [Fact]
    public void Who_was_fed_need_not_be_chased_away()
    {
        WakeUpOn(931);
        Meet("杜斗");
        Assert.DoesNotContain(Session.Cards.getTopWin()!.Buttons, answer => answer.Text == "返回" || answer is { IsRed: true, Text: "赶他走" });
        Answer("给碗米汤");
        Tap("杜斗");
        Answer("返回");
        // Before he was fed there was no way to just leave. Now there is one, and it closes the
        // card without chasing him off.
        Assert.Null(Session.Cards.getTopWin());
    }

    [Theory]
    [InlineData("西桥头")]
    [InlineData("老断口", "副本_桥通")]
    public void The_half_sheet_leads_to_where_its_reader_stands(string place, params string[] done)
    {
        foreach (string memory in (string[])["副本_上半句", .. done]) ManageCharacterAction.AddFuBenCondi(memory);
        WakeUpOn(101);
        // Read before Enter, so the bar must know where he stands on a map that isn't open. The
        // last line then finds him there.
        Assert.Contains(place, NextSteps.GI().Ahead()!.Value.Way);
        Enter(2, 6);
        Assert.Equal(place, Map.PlaceOf("何半桥"));
    }

    [Fact]
    public void The_water_is_handed_over_also_in_the_month_of_the_canal()
    {
        WakeUpOn(62);
        Enter(2, 8);
        Meet("老笊", "干井", "请半渡城的人来修渠");
        // The canal is already agreed on in this month. The memory and the empty buckets put the
        // player at the end of the other errand, which must still be open beside it.
        ManageCharacterAction.AddFuBenCondi("副本_担空");
        Player.addGoods4Bag("空担子", 1);
        Meet("老笊", "放下空桶");
        Assert.Equal(0, Player.getGoodNum("空担子"));
    }

    [Fact]
    public void Of_the_arts_at_hand_one_strikes()
    {
        foreach (string art in new[] { "借光咒", "盖好锅盖", "并摊", "讨碗茶" })
            Player.learnNewWG(true, art, Player.MakeRoomFor(art), isAddBag: true, ForceIdx: true);
        Assert.True(Player.getWGData("借光咒")!.IsChoice);
        var (strike, ready) = (Player.getWGData("借光咒")!, Player.m_dicPD_BagWG.Values.SelectMany(arts => arts).First(art => art.idx == 3));
        // The slot has to be kept before the exchange, because that changes idx on both arts.
        // Afterwards each must have the other's old number: the strike 3, and the ready one this
        // slot.
        int slot = strike.idx;
        Player.Exchange(ready.lsName, slot);
        Assert.Equal((3, slot), (strike.idx, ready.idx));
    }

    [Fact]
    public void The_only_strike_at_hand_stays_there_though_it_is_the_weakest()
    {
        // The strike is learnt first, so each of the four that follow has a chance to push it out
        // of its place.
        foreach (string art in new[] { "锅底一响", "盖好锅盖", "讨碗茶", "并摊", "挤着避雨" })
            Player.learnNewWG(true, art, Player.MakeRoomFor(art), isAddBag: true, ForceIdx: true);
        Assert.True(Player.getWGData("锅底一响")!.IsChoice);
    }

    [Fact]
    public void Nobody_grows_weaker_by_learning()
    {
        string[] taught = ["锅底一响", "擀面推掌", "揭盖放汽", "盖好锅盖", "讨碗茶", "并摊", "过桥刀", "泼水咒", "挤门肩", "挤着避雨", "借光咒"];
        // Eleven starts with four steps give 44 orders of learning. As 11 is a prime number, each
        // step meets every art exactly once before it comes round; with 12 arts a step of 3 would
        // repeat after four. Step 10 goes through the list backwards.
        for (int first = 0; first < taught.Length; first++)
            foreach (int step in new[] { 1, 3, 5, 10 })
            {
                // Each order begins with a fresh copy, so that nothing learnt in one order counts
                // in the next and the player himself stays as he is.
                var person = Player.DeepClone();
                for (int i = 0; i < taught.Length; i++)
                {
                    int before = Calculate.getFT(person);
                    string art = taught[(first + i * step) % taught.Length];
                    person.TakeUp(ManageWuGong.GI().getBRByName(art)!);
                    // Equal is allowed: an art that is of no use at the moment may leave the
                    // strength as it was, but none may lower it.
                    Assert.True(Calculate.getFT(person) >= before, $"{art}, {i + 1} of {taught[first]} and every {step}");
                }
            }
    }

    [Fact]
    public void Gear_from_the_smith_is_put_on_with_one_tap()
    {
        string[] bought = ["打铁围裙", "铁锅帽", "钉掌布鞋"];
        foreach (string piece in bought) Player.addGoods4Bag(piece, 1);
        Assert.True(Calculate.EquipBest(Player) > 0);
        Assert.All(bought, piece => Assert.NotNull(Player.getPDEDByName(piece)));
        // A second call finds nothing better and must give 0, so it doesn't swap equal pieces back
        // and forth.
        Assert.Equal(0, Calculate.EquipBest(Player));
    }

    [Fact]
    public void Nobody_speaks_of_a_bowl_that_he_hasnt_found()
    {
        TimeManage.GI().DayEnd();
        Read();
        Meet("妹妹");
        Assert.DoesNotContain(Session.Cards.getTopWin()!.Buttons, answer => answer.Text == "给她看缺口粗碗");
        // The open card still shows the answers from before the bowl was found. It has to be
        // closed, so that the next meeting makes them anew.
        Session.Cards.getTopWin()!.Back();
        Session.Stage.Settle();
        Player.addGoods4Bag("缺口粗碗", 1);
        Meet("妹妹");
        Assert.Contains("给她看缺口粗碗", Session.Cards.getTopWin()!.Buttons.Select(answer => answer.Text));
    }

    [Fact]
    public void The_pages_of_a_day_lead_back_to_the_map()
    {
        UIManage.GI().ShowSchedule();
        Session.Stage.Settle();
        foreach (string page in (string[])[BottomMenu.Self, BottomMenu.Schedule, BottomMenu.World])
        {
            // The window is looked up again for each page, and Single demands that only one with
            // such pages is open at a time.
            Session.Stage.Windows.OfType<IDayPages>().Single().Menu.Pages.Single(tab => tab.Name == page).Click();
            Session.Stage.Settle();
        }
        // One step back must be enough after three pages, so the pages replace each other and
        // don't pile up above the map.
        Session.Stage.Top!.Back();
        Session.Stage.Settle();
        Assert.Same(Map, Session.Stage.Top);
    }
}
