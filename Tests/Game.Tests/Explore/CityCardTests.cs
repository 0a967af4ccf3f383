/*
 * Puts the map and its cities into a given state, opens the card of a place and checks its name,
 * text and buttons. Enter(2, 2) comes first wherever the map is needed; then the test writes
 * straight into Manage, the save and the city, and only then asks for the card. The usual way
 * there is goToPos and a tap on 查看此地, while ShowCharacterWin opens a card directly, and getTopWin
 * returns it. An owner in appertain is a name with an id, as in 阿木_7, and dic_ZY holds the camp of
 * that id.
 */
namespace Varnok.Tests;

/// <summary>The card of a city tells whose it is, and offers only what can be done there.</summary>
public class CityCardTests : StoryFixture
{
    [Theory]
    [InlineData(0, 0, "青竹城", "此地归属:秦天 叶知秋", true)]
    [InlineData(0, 1, "城北村庄", "此地归属:田婶", false)] // no streets to walk in
    public void A_city_is_told_and_may_be_entered(int x, int y, string name, string told, bool canEnter)
    {
        Enter(2, 2);
        Map.goToPos((x, y), isCheckMoveTo: false, isAni: false);
        Map.m_ListNPCBtn.Single(button => button.Name == "查看此地").Click();
        Session.Stage.Settle();
        var card = Session.Cards.getTopWin()!;
        Assert.Equal(name, card.m_oNameLabel.Text);
        // StripMarkup takes out the colour tags, which would otherwise stand between the names.
        Assert.Contains(told, UI_Fun.StripMarkup(card.m_oLabel.Text));
        Assert.Equal(canEnter, card.Buttons.Exists(button => button.Text == "进入"));
    }

    /// <summary>
    /// The card drops the id from 阿木_7 but uses it to find the camp in dic_ZY: 1 gives 00FFFF, -1
    /// gives FF0000.
    /// </summary>
    [Theory]
    [InlineData(1, "00FFFF")]
    [InlineData(-1, "FF0000")]
    public void In_the_other_realm_an_owner_wears_the_colour_of_his_camp(int camp, string colour)
    {
        Enter(2, 2);
        Map.getCityD_ByPos(PlaceKey.Of(0, 1))!.appertain = ["阿木_7"];
        Manage.GI().m_uNowChapter = Manage.OnlineChapter;
        Manage.GI().dic_ZY["7"] = camp;
        Map.goToPos((0, 1), isCheckMoveTo: false, isAni: false);
        Tap("查看此地");
        Assert.Contains($"此地归属:[{colour}]阿木[-]", Session.Cards.getTopWin()!.m_oLabel.Text);
    }

    /// <summary>
    /// The single Local entry in defend stands for three guards. Without fallen all three count;
    /// with 'fallen':2 there is 3 - 2 = 1 left.
    /// </summary>
    [Theory]
    [InlineData("", 3)] // an older server doesn't count those who lie there
    [InlineData(",'fallen':2", 1)]
    public void A_city_of_nobody_is_held_by_all_its_people_who_still_stand(string told, int guards)
    {
        // Doubled braces become single ones in an interpolated string. The text of told lands
        // inside the city's object, right behind defend, which is why it begins with a comma.
        var cities = new ExploreCityDManage().loadString($"{{'PosData':{{'0_1':{{'name':'慢城','pos':[0,1],'defend':['{ExploreCityPosD_One.Local}']{told}}}}}}}");
        Assert.Equal(guards, cities.PosData["0_1"].getDefend()!.Count);
    }

    /// <summary>There only those at the gate are counted.</summary>
    [Theory]
    [InlineData(2, "(街上")]
    [InlineData(Manage.OnlineChapter, "(守城2人)")]
    public void Beside_those_who_live_in_a_city_stands_who_else_is_there(int chapter, string told)
    {
        Enter(2, 2);
        (int, int) place = chapter == 2 ? (0, 0) : (0, 1);
        var city = Map.getCityD_ByPos(place)!;
        // The entries of defend alone are counted: 乙 and 丙 make 守城2人, and the owner 阿木 is left
        // out.
        if (chapter != 2) (city.appertain, city.defend) = (["阿木_7"], ["乙", "丙"]);
        Manage.GI().m_uNowChapter = chapter;
        Map.FlushCities();
        Map.goToPos(place, isCheckMoveTo: false, isAni: false);
        Tap("查看此地");
        Assert.Contains(told, Session.Cards.getTopWin()!.m_oLabel.Text);
    }

    /// <summary>
    /// A slei entry names the besieger while the truce lasts. Player 7 owns the city: besieged by 9
    /// he may strike back, without an entry there is no button, and an sl_id equal to his own id
    /// marks a home he has moved into. Player 8 shares camp 1 but is not the owner, so he gets no
    /// button either.
    /// </summary>
    [Theory]
    [InlineData("7", 9, true)]
    [InlineData("7", null, false)]
    [InlineData("7", 7, false)] // he has just moved in
    [InlineData("8", 9, false)] // a neighbour of the same camp
    public void Only_whoever_was_besieged_may_strike_back_and_only_until_the_truce_ends(string player, int? besieger, bool mayStrikeBack)
    {
        Enter(2, 2);
        var city = Map.getCityD_ByPos(PlaceKey.Of(0, 1))!;
        (city.appertain, city.slei) = (["阿木_7"], besieger is { } id ? new() { sl_id = id, n = "乙" } : null);
        (Manage.GI().m_uNowChapter, Manage.GI().m_uZY, Manage.GI().m_sID, Manage.GI().dic_ZY["7"]) = (Manage.OnlineChapter, 1, player, 1);
        Session.Cards.start(Manage.OnlineChapter, MapPart.Cities);
        Map.goToPos((0, 1), isCheckMoveTo: false, isAni: false);
        Tap("查看此地");
        Assert.Equal(mayStrikeBack, Session.Cards.getTopWin()!.Buttons.Exists(button => button.Text == "打回去"));
    }

    [Fact]
    public void Those_who_hold_a_city_are_called_the_same_and_are_not_alike()
    {
        Enter(2, 2);
        Manage.GI().m_uNowChapter = Manage.OnlineChapter;
        const string name = ExploreCityPosD_One.Local;
        // Registers a person under the very name the locals bear. The three cards must differ all
        // the same, so the index given to Local, and not the name alone, has to decide what a card
        // says.
        ManagePerson.GI().AddNetNamePD(new() { Name = name, fullName = name, m_uAge = 30, m_uXiuZhenExp = 900, m_uBodyExp = 900, m_uX_ZhiZi = 60, m_uB_ZhiZi = 60 });
        HashSet<string> read = [];
        for (int at = 0; at < 3; at++)
        {
            Session.Cards.ShowCharacterWin(Session.Cards.Local(name, PlaceKey.Of(0, 1), at), isAdd: true, type: CW_TypeEnum.仅返回);
            var card = Session.Cards.getTopWin()!;
            Assert.Equal(name, card.getCharacterName());
            read.UnionWith(card.m_oLabel.Text.Split('\n'));
        }
        // Five lines are expected from each card. The set keeps a repeated line once, so a single
        // line shared by two cards would leave 14.
        Assert.Equal(3 * 5, read.Count); // no line twice
    }

    [Theory]
    [InlineData(false, "井")]
    [InlineData(true, "渠口")]
    public void Whoever_has_taken_a_city_reads_what_would_follow_as_things_stand_there(bool hasWater, string kept)
    {
        Enter(2, 2);
        // This has to be in the save before the card is opened, as the text follows the state
        // found there: without the condition it speaks of 井, with it of 渠口.
        if (hasWater) ManageSave.GI().getSaveData().m_listFuBenCondi.Add("副本_三斗有水");
        var city = Map.getCityPosD()!.PosData.Values.Single(city => city.name == "三斗城");
        Session.Cards.ShowCharacterWin(new() { name = "查看此地" }, isAdd: true, type: CW_TypeEnum.攻陷, COD: new() { name = "查看此地", m_vPos = (city.pos[0], city.pos[1]) });
        Assert.Contains($"走！\n压制，{kept}你看着，水价你定，我少说两句。\n降服", Session.Cards.getTopWin()!.m_oLabel.Text);
    }

    /// <summary>
    /// The letters count the locals alone: the first gets 甲 and the second 乙, although somebody
    /// really called 乙 stands between them. Take(3) leaves out whatever buttons come after the
    /// people at the gate.
    /// </summary>
    [Fact]
    public void Locals_at_a_gate_can_be_told_apart()
    {
        Enter(2, 2);
        var gate = new PostCB_Data { listCBD = [.. new[] { ExploreCityPosD_One.Local, "乙", ExploreCityPosD_One.Local }.Select(name => new CharacterBattleData { name = name })], Look = _ => { } };
        Session.Cards.ShowCharacterWin(new() { name = "查看此地" }, isAdd: true, gate, type: CW_TypeEnum.驻守, COD: new() { name = "查看此地", m_vPos = (0, 1) });
        Assert.Equal(["当地修真者甲", "乙", "当地修真者乙"], Session.Cards.getTopWin()!.Buttons.Take(3).Select(button => button.Text));
    }

    /// <summary>
    /// The city still holds a strength of 99 while the gate brings 123, and the card must tell 123.
    /// Player 7 owns the city and reads of those outside his door; for player 8 the same list is
    /// the garrison.
    /// </summary>
    [Theory]
    [InlineData("7", "堵在门外的是：乙。\n战力123，阵法在你这边，")]
    [InlineData("8", "此地驻守有：乙。\n守城战力123，阵法另算，")]
    public void Whoever_asks_who_stands_at_a_gate_reads_how_strong_they_are_now(string player, string told)
    {
        Enter(2, 2);
        var city = Map.getCityD_ByPos(PlaceKey.Of(0, 1))!;
        (city.appertain, city.strength) = (["阿木_7"], 99);
        (Manage.GI().m_uNowChapter, Manage.GI().m_sID) = (Manage.OnlineChapter, player);
        var gate = new PostCB_Data { listCBD = [new() { name = "乙" }], Strength = 123 };
        Session.Cards.ShowCharacterWin(new() { name = "查看此地" }, isAdd: true, gate, type: CW_TypeEnum.驻守, COD: new() { name = "查看此地", m_vPos = (0, 1) });
        Assert.Contains(told, UI_Fun.StripMarkup(Session.Cards.getTopWin()!.m_oLabel.Text));
    }

    /// <summary>
    /// The master is not in defend and is added to it: 乙 and 阿木 make 2. With 乙 丙 丁 he would be the
    /// fourth, but the count stops at 3. A Local entry counts as one here, unlike in a city of
    /// nobody, so it makes 2 as well. The master himself also reads a note behind the number.
    /// </summary>
    [Theory]
    [InlineData("8", "乙", "2")]
    [InlineData("7", "乙", "2（连你在内）")]
    [InlineData("8", "乙 丙 丁", "3")] // no more find room there
    [InlineData("8", ExploreCityPosD_One.Local, "2")]
    [InlineData("7", ExploreCityPosD_One.Local, "2（你和当地人守着）")]
    public void At_a_family_s_home_its_master_is_counted_among_those_who_hold_it_by_himself_too(string player, string others, string counted)
    {
        Enter(2, 2);
        var city = Map.getCityD_ByPos(PlaceKey.Of(0, 1))!;
        (city.appertain, city.isHome, city.defend, city.strength) = (["阿木_7"], true, [.. others.Split(' ')], 123);
        (Manage.GI().m_uNowChapter, Manage.GI().m_uZY, Manage.GI().m_sID, Manage.GI().m_sNickName) = (Manage.OnlineChapter, 1, player, "阿水");
        ManageSave.GI().getSaveData().m_dicShiLiD["阿水"] = new() { BaseCampPosS = PlaceKey.Of(0, 1) };
        Session.Cards.start(Manage.OnlineChapter, MapPart.Cities);
        Map.goToPos((0, 1), isCheckMoveTo: false, isAni: false);
        Tap("查看此地");
        var card = Session.Cards.getTopWin()!;
        Assert.Equal($"驻防人数:{counted}", card.m_oRoleNumL.Text);
        // The text starts with its digit, so counted[0] - '0' turns "2" into 2; one digit is
        // enough, as the count ends at 3. The odds are sought on the card of the stranger alone.
        if (player == "8") Assert.Contains(SiegeTrial.Odds(SiegeTrial.OfTen(123, counted[0] - '0')), card.m_oLabel.Text);
    }

    /// <summary>
    /// An sl_id equal to the owner's id is the truce of a family that has moved in. Player 7 must
    /// find his name from m_oPlayerPD, 小石, in place of the stored 阿木 on both lines; player 8 reads
    /// 阿木 twice.
    /// </summary>
    [Theory]
    [InlineData("7", "小石")] // at home he reads his own name
    [InlineData("8", "阿木")]
    public void A_family_that_has_just_moved_in_is_called_the_same_on_both_lines_of_its_card(string player, string told)
    {
        Enter(2, 2);
        var city = Map.getCityD_ByPos(PlaceKey.Of(0, 1))!;
        (city.appertain, city.isHome, city.slei) = (["阿木_7"], true, new() { sl_id = 7, n = "阿木" });
        (Manage.GI().m_uNowChapter, Manage.GI().m_sID) = (Manage.OnlineChapter, player);
        ManagePerson.GI().m_oPlayerPD.setName("小石");
        Session.Cards.start(Manage.OnlineChapter, MapPart.Cities);
        Map.goToPos((0, 1), isCheckMoveTo: false, isAni: false);
        Tap("查看此地");
        // The dot of a regular expression stops at a line break, so (.|\n)* is needed to reach
        // from the line of the owner to that of the truce.
        Assert.Matches($"此地归属:{told}\n(.|\n)*\n{told} 免战", UI_Fun.StripMarkup(Session.Cards.getTopWin()!.m_oLabel.Text));
    }

    /// <summary>The foot of the map has sent him there.</summary>
    [Theory]
    [InlineData(24, true)]
    [InlineData(4, false)] // not today
    public void Whoever_can_wear_down_the_guards_reads_it_on_the_card_of_the_city_too(int effort, bool isNear)
    {
        Enter(2, 2);
        (Manage.GI().m_uNowChapter, Manage.GI().m_uZY, Manage.GI().m_sID, Manage.GI().m_sNickName) = (Manage.OnlineChapter, 1, "7", "阿木");
        var player = ManagePerson.GI().m_oPlayerPD;
        (player.m_uXiuZhenExp, player.m_uBodyExp, player.m_uXingDongLi) = (4000, 4000, effort);
        var city = Map.getCityD_ByPos(PlaceKey.Of(0, 1))!;
        (city.appertain, city.strength) = (null, Calculate.getFT(SiegeTrial.Local(1300)) * city.LocalGuards);
        city.BelongToNobody();
        ManageSave.GI().getSaveData().m_dicShiLiD["阿木"] = new() { BaseCampPosS = PlaceKey.Of(0, 1) };
        // With strength 0 everywhere else, Weakest is left with this city, and its odds can be
        // compared with this card.
        foreach (var other in Map.getCityPosD()!.PosData.Values.Where(other => other != city)) other.strength = 0;
        // The answer depends on the player's 行动力 too: 24 is enough to wear the guards down by
        // repeated attacks, so IsNear holds and Odds begins with 连打, while 4 is not. In both cases
        // the card must quote the very same Odds.
        var next = ShiLiMa.Weakest()!.Value;
        Assert.Equal((isNear, isNear), (next.IsNear, next.Odds.StartsWith("连打", StringComparison.Ordinal)));
        Session.Cards.start(Manage.OnlineChapter, MapPart.Cities);
        Map.goToPos((0, 1), isCheckMoveTo: false, isAni: false);
        Tap("查看此地");
        Assert.Contains($"阵法另算，{next.Odds}。", Session.Cards.getTopWin()!.m_oLabel.Text);
    }

    [Theory]
    [InlineData(true, false, "围攻据点")]
    [InlineData(true, true, null)]
    [InlineData(false, false, "进攻据点")]
    public void A_home_is_besieged_unless_it_has_a_truce_and_any_other_city_of_somebody_attacked(bool isHome, bool hasTruce, string? way)
    {
        Enter(2, 2);
        var city = Map.getCityD_ByPos(PlaceKey.Of(0, 1))!;
        (city.appertain, city.isHome, city.slei) = (["乙_8"], isHome, hasTruce ? new() { sl_id = 8, n = "乙" } : null);
        (Manage.GI().m_uNowChapter, Manage.GI().m_uZY, Manage.GI().m_sID, Manage.GI().dic_ZY["8"]) = (Manage.OnlineChapter, 1, "7", -1);
        Session.Cards.start(Manage.OnlineChapter, MapPart.Cities);
        Map.goToPos((0, 1), isCheckMoveTo: false, isAni: false);
        Tap("查看此地");
        // Both 围攻据点 and 进攻据点 end in 攻据点, so one search covers either. SingleOrDefault gives null
        // when there is none, as under a truce, and throws if both were offered at once.
        Assert.Equal(way, Session.Cards.getTopWin()!.Buttons.Select(button => button.Text).SingleOrDefault(text => text.EndsWith("攻据点", StringComparison.Ordinal)));
    }

    [Fact]
    public void Whoever_loses_the_home_of_his_family_reads_it_at_once_and_is_sent_to_no_other_city()
    {
        Enter(2, 2);
        Map.ChangeECD();
        (Manage.GI().m_uNowChapter, Manage.GI().m_uZY, Manage.GI().m_sID, Manage.GI().m_sNickName) = (Manage.OnlineChapter, 1, "7", "阿木");
        var home = Map.getCityD_ByPos(PlaceKey.Of(0, 1))!;
        (home.appertain, Manage.GI().dic_ZY["7"]) = (["阿木_7"], 1);
        ManageSave.GI().getSaveData().m_dicShiLiD["阿木"] = new() { BaseCampPosS = home.getPosS() };
        // All other cities are nobody's and have some strength, so Weakest has a target while the
        // home stands. Hence the null after WS_FreeChangeCityFun comes from the loss of the home,
        // and not from a lack of targets.
        foreach (var city in Map.getCityPosD()!.PosData.Values.Where(city => city != home)) (city.appertain, city.strength) = (null, 100);
        Assert.NotNull(ShiLiMa.Weakest());
        ShiLiMa.WS_FreeChangeCityFun(new() { pos = home.getPosS(), name = "乙_8", zy = -1 });
        Assert.Contains(Log, line => line.Contains("你游戏已经结束"));
        Assert.Null(ShiLiMa.Weakest());

        Session.Cards.start(Manage.OnlineChapter, MapPart.Cities);
        Map.goToPos((0, 1), isCheckMoveTo: false, isAni: false);
        Tap("查看此地");
        var card = Session.Cards.getTopWin()!;
        Assert.DoesNotContain("守城战力", card.m_oLabel.Text);
        // The button stays on the card, out of reach and with the reason where its price would be.
        // A click on it must still tell the reason in the centre of the screen.
        var attack = card.Buttons.Single(button => button.Text == "进攻据点");
        Assert.True(attack.IsOutOfReach && attack.Price.EndsWith("游戏已经结束", StringComparison.Ordinal));
        attack.Click();
        Assert.Equal("游戏已经结束。", UIManage.GI().LastCenterText);
    }

    /// <summary>
    /// Here x and y are the home of the player's family, not the place he looks at. A home at (0,
    /// 1) is the city itself, at distance 0; one at (50, 50) is too far off. The button is there
    /// both times, and its reach and price tell the difference.
    /// </summary>
    [Theory]
    [InlineData(0, 1, false)]
    [InlineData(50, 50, true)]
    public void Whoever_lives_too_far_away_sees_so_on_the_attack(int x, int y, bool isTooFar)
    {
        Enter(2, 2);
        (Manage.GI().m_uNowChapter, Manage.GI().m_uZY, Manage.GI().m_sID, Manage.GI().m_sNickName) = (Manage.OnlineChapter, 1, "7", "阿木");
        ManageSave.GI().getSaveData().m_dicShiLiD["阿木"] = new() { BaseCampPosS = PlaceKey.Of(x, y) };
        Map.getCityD_ByPos(PlaceKey.Of(0, 1))!.appertain = null;
        Session.Cards.start(Manage.OnlineChapter, MapPart.Cities);
        Map.goToPos((0, 1), isCheckMoveTo: false, isAni: false);
        Tap("查看此地");
        var attack = Session.Cards.getTopWin()!.Buttons.Single(button => button.Text == "进攻据点");
        Assert.Equal((isTooFar, isTooFar), (attack.IsOutOfReach, attack.Price.EndsWith("还挨不着", StringComparison.Ordinal)));
    }

    [Fact]
    public void The_first_look_at_the_shared_land_shows_whose_its_cities_are()
    {
        Enter(2, 2);
        Map.getCityD_ByPos(PlaceKey.Of(0, 1))!.appertain = ["阿木_7"];
        Manage.GI().m_uNowChapter = Manage.OnlineChapter;
        Manage.GI().dic_ZY["7"] = 1;
        Map.initPlaceNameCol();
        MapMa.Open();
        var map = Session.Stage.Find<MapMa>()!;
        // TrimEnd takes off the joining space that is left over when the end label is empty, as it
        // is while places are shown without owners.
        string Name() => UI_Fun.StripMarkup($"{Map.getKuang()[PlaceKey.Of(0, 1)].m_oLabel.Text} {Map.getKuang()[PlaceKey.Of(0, 1)].m_oEndL.Text}").TrimEnd();
        Assert.Equal(("切换地名", "城北村庄 阿木"), (map.ChangeNames.Text, Name()));
        // ChangeNames tells which view a click would bring, not which is on show: it reads 切换地名
        // while the owners are shown.
        map.ChangeNames.Click();
        Assert.Equal(("切换势力", "城北村庄"), (map.ChangeNames.Text, Name()));
        map.ChangeNames.Click();
        Manage.GI().m_uNowChapter = 2; // back in the story, whose people speak of cities
        // The view of owners is switched on again at this point, so it is the chapter that makes
        // 阿木 disappear.
        Map.initPlaceNameCol();
        Assert.Equal("城北村庄", Name());
    }

    /// <summary>A city of the story has the same number.</summary>
    [Fact]
    public void The_whole_map_of_the_home_above_is_called_by_its_own_name()
    {
        Enter(2, 2);
        (Manage.GI().m_uNowChapter, Manage.GI().m_uChapterPart) = (Manage.OnlineChapter, MapPart.Home);
        // The title follows chapter and part, so both are set before MapMa is made.
        Assert.Equal("三界后厨", new MapMa().Title);
    }

    [Fact]
    public void Whoever_comes_to_the_shared_land_stands_before_his_family_s_home_whatever_he_is_called()
    {
        Enter(2, 2);
        Map.ChangeECD();
        (Manage.GI().m_uNowChapter, Manage.GI().m_sNickName) = (Manage.OnlineChapter, "阿木");
        // The home is filed under m_sNickName, and the player's own name is not set to match it.
        // SetNowC_Part must find the place by the nickname.
        ManageSave.GI().getSaveData().m_dicShiLiD["阿木"] = new() { BaseCampPosS = PlaceKey.Of(0, 1) };
        Manage.GI().SetNowC_Part(new() { toPart = MapPart.Cities });
        Assert.Equal(((0, 1), MapPart.OtherRealm), (Map.getNowPos(), Map.getCityD_ByPos((0, 1))!.ToPart));
    }

    [Fact]
    public void Whoever_stands_in_a_city_is_not_the_city()
    {
        Enter(2, 2);
        // The place (0, 0) is that of 青竹城, yet the card must keep the name and the words of the
        // person: a position alone does not make it the card of a city.
        Session.Cards.ShowCharacterWin(new() { name = "谷里的人", explain = "他在等着道谢。" }, COD: new() { name = "谷里的人", m_vPos = (0, 0) });
        var card = Session.Cards.getTopWin()!;
        Assert.Equal(("谷里的人", "他在等着道谢。"), (card.m_oNameLabel.Text, card.m_oLabel.Text));
    }
}
