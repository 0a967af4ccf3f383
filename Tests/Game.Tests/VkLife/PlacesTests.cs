/*
 * Plays what a protagonist can do in a year, from dungeon, contest, doctor and shops to visits,
 * marriage and parting, by opening windows through Screen and tapping their buttons. Each test
 * first writes the purse, strength, age or year it needs into Player and World, then reads the
 * outcome there or from the windows. Settle runs before a freshly opened list is read. Rows and
 * cards fetched before a deed are often read again after it, which shows that open windows follow
 * the state. GrownUp and Marry find the partner for tests about two people.
 */
using Varnok.Tools;

namespace Varnok.Tests;

/// <summary>Dungeons, contest, tavern, store and auction, with the player's own taps.</summary>
public sealed class PlacesTests : LifeFixture
{
    [Fact]
    public void A_dungeon_can_be_entered_once_a_year()
    {
        // Strength comes before the list opens, so the odds read 100% and chance cannot decide the
        // fight.
        MakeStrong();
        var dungeon = VK_HuoDong.GI().getList4P("副本")![0];
        Screen.HuoDong("1", "活动");
        Settle();
        var menu = SimpleSelWin.getTop()!.getList().Single(row => row.getN() == "副本");
        Assert.Equal("", menu.m_oLvExp.Text);
        Screen.HuoDong("副本", "副本");
        Settle();
        var way = SimpleSelWin.getTop()!.RowOf(dungeon.name)!;
        Assert.Equal(("胜算100%", false), (way.m_oLvExp.Text, way.IsFaded));
        Screen.HuoDongC(dungeon.name);
        Assert.Contains("战斗胜利几率:100%", Card!.m_oLabel.Text);
        Tap("战斗");
        Assert.Contains("战斗胜利", Card!.m_oLabel.Text);
        // Both rows were fetched before the fight, so this also checks that the lists lying under
        // the card are refreshed.
        Assert.Equal(("今年去过了", true), (menu.m_oLvExp.Text, way.IsFaded));
        Tap("返回");
        Screen.HuoDongC(dungeon.name);
        Tap("战斗");
        Assert.Equal("一个回合只能进行一次副本", Told);
        // Two lists are still open, dungeons above activities, and both are closed before the year
        // is played on.
        SimpleSelWin.getTop()!.Back();
        SimpleSelWin.getTop()!.Back();
        Life.PlayYear();
        Assert.False(World.isFB_Battle);
    }

    [Fact]
    public void Whatever_an_answer_asks_for_can_be_bought_brewed_or_won()
    {
        string[] sources = [.. VK_Gen.GI().getSellList().Select(good => good.name), .. VK_Gen.GI().getListD("丹药")!.Select(pill => pill.name),
            .. VK_HuoDong.GI().getList4P("副本")!.SelectMany(dungeon => dungeon.r_name!)];
        // condiK holds more than goods: only words that ManageExplains can explain are looked up
        // among the sources, and rows without condiK pass.
        foreach (var row in VK_Relation_Action.GI().getDic().Values)
            Assert.All(row.condiK?.Where(word => ManageExplains.GI().getExplainByName(word) != null) ?? [], goods => Assert.Contains(goods, sources));
    }

    [Fact]
    public void A_lost_dungeon_leaves_one_breath()
    {
        // The last dungeon of the table is entered with the strength the fixture gives, and the
        // test relies on that being too little.
        var dungeon = VK_HuoDong.GI().getList4P("副本")![^1];
        Screen.HuoDongC(dungeon.name);
        Tap("战斗");
        Assert.Equal((1, 1), (Player.m_uPD_NowHP, Player.m_uPD_NowMP));
        Assert.StartsWith($"在{dungeon.name}历练失败", LogLine.Read(World.m_oListAddText[^1]).Text);
    }

    /// <summary>
    /// Each later case changes one thing of the first: the strength, the purse, then the year. Only
    /// the first may end in a promotion.
    /// </summary>
    [Theory]
    [InlineData(6, 5000, true, "内门弟子")] // first place leads upwards
    [InlineData(6, 5000, false, "普通弟子")]
    [InlineData(6, 1, true, "普通弟子")] // the fee is missing
    [InlineData(1, 5000, true, "普通弟子")] // too new
    public void The_contest_lifts_the_winner(int year, int stones, bool isStrong, string job)
    {
        World.m_uYear = year;
        Stones(stones);
        if (isStrong) MakeStrong(); else Player.BodyExp = Player.XiuZhenExp = 0;
        // Year, purse and strength were written past the screen, so it must be refreshed before
        // Call is read.
        Screen.flushPD();
        // The call depends on the year and not on the purse: with 1 stone it appears too, and it
        // remains after the sign-up has failed.
        Assert.Equal(year == 6 ? "大比" : "", Screen.Call);
        Screen.HuoDongC("宗门大比");
        Settle();
        Assert.Equal(year == 1 || stones == 1, Card!.Buttons[0].IsOutOfReach);
        Tap("报名");
        Assert.Equal(job, Player.m_oJob);
        // Taking part is what sets the mark, not winning: the weak player of the second case has
        // it as well.
        Assert.Equal(year == 6 && stones > 1, World.isZM_Rank);
        Assert.Equal(year == 6 && stones == 1 ? "大比" : "", Screen.Call);
    }

    [Fact]
    public void Whom_no_contest_can_lift_any_more_reads_every_year_who_would_be_the_head()
    {
        (World.m_uYear, Player.m_oJob) = (8, "大长老");
        Screen.HuoDongC("宗门大比");
        Assert.Contains("大印交给大长老里战力最高的一位", Card!.m_oLabel.Text);
    }

    [Fact]
    public void Whoever_has_lost_every_bout_reads_of_none_that_he_won()
    {
        World.m_uYear = 6;
        // Ten contests, because the texts vary from one to the next. The mark of having taken part
        // is reset each time, since it would keep him out of the second contest, and the fee is
        // paid in again.
        for (var contest = 0; contest < 10; contest++)
        {
            (World.isZM_Rank, Player.BodyExp, Player.XiuZhenExp) = (false, 0, 0);
            Stones(5000);
            // With 500,000 against 0 no fellow can be beaten, whoever is drawn.
            foreach (var fellow in World.m_dicPD.Values.Where(person => person != Player)) fellow.BodyExp = fellow.XiuZhenExp = 500_000;
            Screen.RankStart();
            Assert.Contains("一场也没有赢", Card!.m_oLabel.Text);
        }
        Assert.DoesNotContain(World.m_oListAddText, line => line.Contains("你赢", StringComparison.Ordinal));
    }

    [Fact]
    public void Whoever_is_married_to_the_winner_reads_how_they_came_home()
    {
        World.m_uYear = 6;
        Stones(5000);
        // The spouse must have the player's job to fight in the same contest, and gets 50 million
        // of both kinds of experience to win it.
        var spouse = Marry();
        (spouse.m_oJob, spouse.BodyExp, spouse.XiuZhenExp) = (Player.m_oJob, 50_000_000, 50_000_000);
        Screen.RankStart();
        Assert.Matches($"不在这张榜上。.*{spouse.getName()}", Card!.m_oLabel.Text);
    }

    [Fact]
    public void Who_has_a_single_opponent_reads_his_name()
    {
        World.m_uYear = 6;
        var rival = World.m_dicPD.Values.First(person => person.m_oJob == "长老");
        // Opponents are people of the same job, so turning the other elders into 供奉 leaves exactly
        // one.
        foreach (var elder in World.m_dicPD.Values.Where(person => person.m_oJob == "长老" && person != rival)) elder.m_oJob = "供奉";
        Player.m_oJob = rival.m_oJob;
        Screen.HuoDongC("宗门大比");
        Assert.Contains($"同场只有{rival.getName()}，战力{Calculate.getFT(rival)}，你是", Card!.m_oLabel.Text);
    }

    [Fact]
    public void Who_beats_nobody_still_stands_before_the_weakest()
    {
        Player.BodyExp = Player.XiuZhenExp = 0;
        List<M_PData> elders = [.. World.m_dicPD.Values.Where(person => person.m_oJob == "长老").Take(3)];
        var ranking = VK_Game.GI().getBattleRank([.. elders, Player]);
        // Three elders and the player fill the places 0 to 3. He beats nobody and is expected at
        // 2, so one elder still comes behind him.
        Assert.Equal(elders.Count - 1, ranking.IndexOf(Player));
        Assert.Equal(1, VK_Game.GI().getBattleRank([elders[0], Player]).IndexOf(Player)); // nobody is the first who beats nobody
        MakeStrong();
        Assert.Equal(Player, VK_Game.GI().getBattleRank([.. elders, Player])[0]);
        Assert.Equal(Player, Assert.Single(VK_Game.GI().getBattleRank([Player])));
    }

    [Theory]
    [InlineData(9, 500, "至少10岁才可以去酒馆")]
    [InlineData(10, 0, "灵石不足")]
    public void The_tavern_turns_children_and_paupers_away(int age, int stones, string answer)
    {
        Player.m_uAge = age;
        Stones(stones);
        Screen.HuoDongC("酒馆");
        // A child of 9 is refused before a card opens, so there are buttons to look at only from
        // 10 on; the pauper gets the card and is refused at the drink.
        if (age >= 10)
        {
            Assert.Equal(4, Card!.Buttons.Count);
            Assert.Equal("返回", Card.MainButton!.Text); // no drink that he cannot pay stands out
            Settle();
            Card.Buttons[0].Click();
        }
        Assert.Equal(answer, Told);
    }

    /// <summary>
    /// Part of a price buys nothing, so 2.5 prices give 2 pieces. A purse for 2000 pieces still
    /// gives 99, where the slider ends.
    /// </summary>
    [Theory]
    [InlineData(2.5, 2)]
    [InlineData(2000, 99)]
    public void The_store_offers_what_the_purse_allows(double purseInPrices, int most)
    {
        var good = VK_Gen.GI().getSellList()[0];
        Stones(good.getSellNum() * purseInPrices);
        // Whatever he already owned is taken away, so that the count at the end is what this
        // purchase brought.
        Player.m_dicGoodsNum.Remove(good.name);
        Screen.Buy(good.name);
        Settle();
        // The slider runs from 0 to 1, and 1 stands for the largest number on offer.
        ConfirmWin.GI()!.m_oSlider.sli.Value = 1;
        ConfirmWin.GI()!.m_oOk.Click();
        Assert.Equal(most, Player.getGoodNum(good.name));
    }

    [Fact]
    public void Nobody_is_asked_how_many_he_wants_of_what_he_cannot_pay()
    {
        Screen.FlushPM();
        var lot = World.dicPM.Values.First();
        // Seven stones short of a single piece: the window then shows no slider and names the gap.
        Stones(lot.sellNum - 7);
        Screen.PMH_Buy(lot.name);
        Settle();
        var answer = ConfirmWin.GI()!;
        Assert.False(answer.m_oSlider.IsShown);
        Assert.EndsWith("还差7。", answer.m_oTitleL.Text);
        // The button only closes the window here: the purse and all three lots must be as before.
        answer.m_oOk.Click();
        Assert.Equal((lot.sellNum - 7, 3), (Player.getLS_Num(), World.dicPM.Count));
    }

    [Fact]
    public void A_lost_fight_tells_how_it_went_and_what_it_cost()
    {
        foreach (var dungeon in VK_HuoDong.GI().getList4P("副本")!)
        {
            // The mark of this year's dungeon is taken back on each pass, or the second dungeon
            // would be refused.
            World.isFB_Battle = false;
            Player.BodyExp = Player.XiuZhenExp = 0;
            Screen.FuBen(dungeon);
            Settle();
            // Only a fight with odds of 0% is sure to be lost, so dungeons with better odds, or
            // without a card, are passed over.
            if (Card?.m_oC_D.explain?.Contains("几率:0%") != true) continue;
            Tap("战斗");
            // The report of the fight is the last line but one in the book; the card must repeat
            // it whole, followed by the cost in brackets.
            Assert.Contains(World.m_oListAddText[^2] + "（", Card!.m_oC_D.explain);
            Tap("返回");
        }
    }

    [Fact]
    public void Whoever_the_hero_might_have_become_has_his_face()
    {
        (Player.isFeMale, Player.m_sTouXiang) = (true, "女08");
        // The figure in this scene takes its face from the player: sex and number stay, and 老 goes
        // between them, so 女08 becomes 女老08.
        Screen.FuBen(VK_HuoDong.GI().getD("没上山")!);
        Settle();
        Assert.Equal("女老08", Card!.m_oSP.Picture);
    }

    [Fact]
    public void What_was_bought_is_still_there_after_the_game_was_closed()
    {
        // A folder of its own keeps other saves out, so that Load can only find what this life has
        // written.
        var folder = Directory.CreateTempSubdirectory("varnok").FullName;
        using var life = new Life(seed: 3, "lazy", folder);
        life.Begin();
        Settle();
        var good = VK_Gen.GI().getSellList()[0];
        // The purse holds three prices and the slider is left where it stands, so the test
        // compares with what he owns afterwards and not with a fixed number.
        life.Hands.Player.m_dicGoodsNum["灵石"] = new() { baseN = "灵石", lv = 1, num = good.getSellNum() * 3 };
        life.Hands.Screen.Buy(good.name);
        Settle();
        ConfirmWin.GI()!.m_oOk.Click();
        Settle();
        var owned = life.Hands.Player.getGoodNum(good.name);
        // Nothing asks for a save between purchase and Load, so the purchase itself must have
        // written one.
        Assert.Equal(owned, ManageSave.GI().Load(isOnlyLoad: true).m_oPlayer!.getGoodNum(good.name));
        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData("遗书篇", "修真效率")]
    [InlineData("搬溪诀", "回复真气")]
    public void At_the_auction_one_reads_what_a_book_is_good_for(string book, string told)
    {
        Stones(100000);
        // The book is put up by hand, so the test does not depend on which lots were drawn.
        World.dicPM[book] = new(book, 1, 1000);
        Screen.PMH_Buy(book);
        Settle();
        Assert.Contains(told, ConfirmWin.GI()!.m_oTitleL.Text);
    }

    [Fact]
    public void A_sold_out_lot_leaves_the_auction()
    {
        Screen.FlushPM();
        Assert.Equal(3, World.dicPM.Count);
        var lot = World.dicPM.Values.First();
        // The purse gets the price of the whole lot to the stone, so buying all of it must end at
        // 0.
        int price = lot.sellNum * lot.num;
        Stones(price);
        // The list is opened before the purchase, because the row has to vanish from a window that
        // is already there.
        Screen.HuoDongC("拍卖大会");
        Screen.PMH_Buy(lot.name);
        Settle();
        ConfirmWin.GI()!.m_oSlider.sli.Value = 1;
        ConfirmWin.GI()!.m_oOk.Click();
        Settle();
        Assert.Equal((0, 2), (Player.getLS_Num(), World.dicPM.Count));
        Assert.Contains(World.m_oListAddText, line => line.Contains(lot.name) && line.Contains($"{price}灵石")); // his book tells where they went
        var left = SimpleSelWin.getTop()!.getList();
        Assert.DoesNotContain(left, row => row.getN() == lot.name);
        // Names of rows begin with their number and a dot. The two that are left must count 1, 2
        // again, even though the first row has gone.
        Assert.Equal(["1", "2"], left.Select(row => row.m_oName.Text.Split('.')[0]));
    }

    [Fact]
    public void Nobody_is_called_to_an_auction_that_is_sold_out()
    {
        // One lot with one piece and a purse for just that piece: a single purchase sells the
        // auction out.
        Screen.FlushPM();
        while (World.dicPM.Count > 1) World.dicPM.RemoveAt(1);
        var lot = World.dicPM.Values.Single();
        lot.num = 1;
        Stones(lot.sellNum);
        Screen.flushPD();
        Assert.Equal("拍卖", Screen.Call);
        Screen.HuoDong("1", "活动");
        Settle();
        var entry = SimpleSelWin.getTop()!.getList().Single(row => row.getN() == "拍卖大会");
        Assert.Equal("今年开着", entry.m_oLvExp.Text);
        Screen.HuoDongC("拍卖大会");
        Screen.PMH_Buy(lot.name);
        Settle();
        ConfirmWin.GI()!.m_oOk.Click();
        Settle();
        // The row comes from the list of activities opened before the purchase, so its text must
        // have changed in place.
        Assert.Equal(("", "今年卖完了"), (Screen.Call, entry.m_oLvExp.Text));
        Screen.HuoDongC("拍卖大会");
        Assert.Equal("今年的东西都让你买走了，灯也灭了。", Told);
    }

    /// <summary>
    /// Bandaging a wound costs 20 of the 500 stones. The unhurt player pays nothing, yet counts as
    /// rested just the same.
    /// </summary>
    [Theory]
    [InlineData(true, 480)]
    [InlineData(false, 500)]
    public void The_doctor_bandages_only_wounds(bool isHurt, int left)
    {
        Stones(500);
        if (isHurt) Player.m_uPD_NowHP = 1;
        Screen.HuoDongC("医馆");
        Tap("包扎");
        Assert.Equal((left, true), (Player.getLS_Num(), Player.IsRested));
    }

    [Theory]
    [InlineData("修修眉眼", "魅力")]
    [InlineData("洗髓", "金", "木", "水", "火", "土")]
    [InlineData("正骨", "修真资质", "炼体资质")]
    public void The_doctor_takes_nothing_for_what_can_not_get_better(string help, params string[] gifts)
    {
        Stones(500);
        // At 100 a gift can rise no further. 洗髓 works on five of them, so all five must be there
        // before the help is refused.
        foreach (var gift in gifts) VK_Game.GI().SetOne(gift, 100, Player);
        Screen.HuoDongC("医馆");
        Settle();
        Assert.True(Card!.Buttons.Single(button => button.Text.StartsWith(help, StringComparison.Ordinal)).IsOutOfReach);
        Tap(help);
        Assert.Equal((500, "曲大夫看了看你：“够好了，灵石留着。”"), (Player.getLS_Num(), Told));
        // One gift at 99 is enough to make the help worth its price. The card is not opened again,
        // so the tap itself must look at the gifts anew.
        VK_Game.GI().SetOne(gifts[^1], 99, Player);
        Tap(help);
        Assert.True(Player.getLS_Num() < 500);
    }

    [Fact]
    public void A_card_shows_at_once_how_much_closer_somebody_is()
    {
        var master = Player.m_oRelation_D.dic.Values.Single(known => known.relation == "师徒");
        // A value of 30 leaves room for a change in either direction.
        int before = master.friend = 30;
        Screen.GuanXi();
        Screen.GuanXi_C(master.n);
        Tap("陪坐");
        Assert.NotEqual(before, master.friend);
        // Closeness runs to 100 and the bar to 1, so 35 would show as 0.35. The card that was
        // tapped must already hold the new value.
        Assert.Equal(master.friend / 100f, Card!.Bars[^1].Value);
    }

    [Fact]
    public void Whoever_has_many_friends_visits_all_of_them_at_once()
    {
        for (int i = 0; i < 2; i++)
        {
            // SetRelation puts the stranger among the known, so the second pass finds somebody
            // else.
            var stranger = World.m_dicPD.Values.First(person => !person.m_bIsPlayer && !Player.m_oRelation_D.isHave(person.getName()));
            VK_RelationGen.GI().SetRelation(Player, stranger, "相识", World);
        }
        var friends = Player.m_oRelation_D.dic.Values.Where(known => known.relation == "相识").ToList();
        // One friend starts at the limit: he cannot come closer, is left out of the comparison
        // below and must be told of as full.
        friends[0].friend = 100;
        int[] before = [.. friends.Select(known => known.friend)];
        Player.m_uXingQing = 100;
        Player.m_uPD_NowHP = 1;
        World.m_uYear = 0;
        Screen.GuanXi();
        Settle();
        var list = SimpleSelWin.getTop()!;
        list.m_oRightTopL.Tapped!();
        Assert.All(friends.Zip(before).Skip(1), one => Assert.True(one.First.friend > one.Second));
        Assert.Contains(World.m_oListAddText, line => line.EndsWith("好友度已满）", StringComparison.Ordinal));
        Assert.Equal(1, Player.m_uPD_NowHP); // the doctor lives next door
        Assert.DoesNotContain(World.m_oListAddText, line => $"{line}".Contains("心情已满", StringComparison.Ordinal)); // there is something else to tell
        int told = World.m_oListAddText.Count;
        // A second round in the same year is refused with a word and adds nothing to the book.
        list.m_oRightTopL.Tapped!();
        Assert.Equal(("今年家家都坐过了，钟响了再来。", told), (Told, World.m_oListAddText.Count));
    }

    [Fact]
    public void Whoever_goes_from_house_to_house_eats_at_home_too()
    {
        var spouse = World.m_dicPD.Values.First(person => !person.m_bIsPlayer && !Player.m_oRelation_D.isHave(person.getName()));
        Player.m_uAge = spouse.m_uAge = 30;
        VK_RelationGen.GI().SetRelation(Player, spouse, "夫妻", World);
        var known = Player.m_oRelation_D.dic.Values.Single(one => one.n == spouse.getName());
        // The relation starts in the middle of its range, so that a gain cannot be lost at the
        // limit.
        int before = known.friend = 50;
        Screen.GuanXi();
        Settle();
        SimpleSelWin.getTop()!.m_oRightTopL.Tapped!();
        Assert.True(known.friend > before);
    }

    [Fact]
    public void The_last_of_four_hosts_has_a_name_like_the_others()
    {
        var stranger = World.m_dicPD.Values.First(person => !person.m_bIsPlayer && !Player.m_oRelation_D.isHave(person.getName()));
        VK_RelationGen.GI().SetRelation(Player, stranger, "相识", World);
        Screen.GuanXi();
        Settle();
        int told = World.m_oListAddText.Count;
        SimpleSelWin.getTop()!.m_oRightTopL.Tapped!();
        // Four hosts fill four lines, each with a name, so 串门 must not have been told at all.
        Assert.Equal((4, 0), (World.m_oListAddText.Count - told, LifeMoments.TimesOf("串门", World)));
    }

    [Fact]
    public void Of_very_many_friends_a_few_have_a_story_each_year_and_next_year_others()
    {
        // The strangers are collected before the loop starts, because its body changes the very
        // relations that the filter asks about.
        foreach (var stranger in World.m_dicPD.Values.Where(person => !person.m_bIsPlayer && !Player.m_oRelation_D.isHave(person.getName())).Take(18).ToList())
            VK_RelationGen.GI().SetRelation(Player, stranger, "相识", World);
        var friends = Player.m_oRelation_D.dic.Values.Where(known => known.relation == "相识").ToList();
        HashSet<string> met = [];
        for (int year = 0; year < 8; year++)
        {
            int[] before = [.. friends.Select(known => known.friend)];
            int told = World.m_oListAddText.Count;
            // A low mood leaves room for what the visits add; at the limit, the slider could agree
            // by accident.
            Player.m_uXingQing = 10;
            Screen.GuanXi();
            Settle();
            SimpleSelWin.getTop()!.m_oRightTopL.Tapped!();
            Assert.Equal($"{Player.m_uXingQing}", Screen.dicSlider["心情"].m_oL.Text); // also what the unnamed hosts did for him
            Assert.All(friends.Zip(before), one => Assert.True(one.First.friend > one.Second));
            var lines = World.m_oListAddText.Skip(told).Select(line => $"{line}").ToList();
            // However many friends there are, a round takes four lines: three about single hosts
            // and a last one that sums up the rest.
            Assert.Equal(4, lines.Count);
            Assert.Contains("好友度见长", lines[^1], StringComparison.Ordinal);
            // The summary is left out, so only friends with a story of their own count as met.
            met.UnionWith(friends.Select(known => known.n).Where(name => lines.SkipLast(1).Any(line => line.Contains(name, StringComparison.Ordinal))));
            World.m_uYear++;
            // This holds what was already done in the year. The year is moved by hand here, so it
            // must be emptied too, or the next round would be refused.
            World.m_oDicRoundA_Time.Clear();
        }
        // Eight years with three stories each make 24 places for the 18 added friends; the choice
        // must go round for all to be met.
        Assert.Superset(friends.Select(known => known.n).ToHashSet(), met);
    }

    [Fact]
    public void A_new_friend_stays_for_three_years()
    {
        var stranger = World.m_dicPD.Values.First(person => !person.m_bIsPlayer && !Player.m_oRelation_D.isHave(person.getName()));
        // Opening the card of a stranger is enough to make him an acquaintance, as the next line
        // checks.
        Screen.GuanXi_C(stranger.getName());
        Assert.Equal("相识", Player.m_oRelation_D.getD(stranger.getName(), World, false)!.relation);
        Tap("断交");
        Assert.Equal("需要相识3年以上才可断交", Told);
        Assert.DoesNotContain(Card!.Buttons, button => button.Text == "求亲"); // the protagonist is 8
    }

    [Fact]
    public void A_marriage_ends_with_a_scene_of_its_own()
    {
        var spouse = Marry();
        Screen.GuanXi_C(spouse.getName());
        Assert.DoesNotContain(Card!.Buttons, button => button.Text == "断交");
        Assert.True(Card.Buttons.Single(button => button.Text == "和离").IsOutOfReach);
        Tap("和离");
        Assert.Equal("需要成亲3年以上才可和离", Told);

        // The limit is inclusive: exactly three years later the same button opens the scene.
        World.m_uYear += 3;
        Screen.GuanXi_C(spouse.getName());
        Tap("和离");
        Assert.Contains(spouse.getName(), Card!.m_oLabel.Text);
        // The button only opens the scene. They remain married until an answer is chosen.
        Assert.True(VK_RelationOneD.IsPD_Marry(Player));
        Tap("一人拿走一只");
        Assert.False(VK_RelationOneD.IsPD_Marry(Player));
        Assert.Contains(LifeSum.Of(World), line => line.Contains($"{spouse.getName()}带走了一副", StringComparison.Ordinal));
    }

    [Fact]
    public void The_wedding_is_told_after_the_word_that_led_to_it()
    {
        var loved = GrownUp();
        // The proposal needs this closeness to be accepted, and only then is there a wedding to
        // tell of.
        VK_RelationGen.GI().AddF(Player, loved, 100, World);
        Screen.GuanXi_C(loved.getName());
        Tap("求亲");
        Tap("把话说出口");
        // A window may or may not ask for confirmation here, hence the question mark.
        ConfirmWin.GI()?.m_oOk.Click();
        Settle();
        Assert.Contains("成了亲", World.m_oListAddText[^1], StringComparison.Ordinal);
    }

    [Fact]
    public void Who_asks_again_asks_in_other_words()
    {
        var loved = GrownUp();
        Assert.NotEqual(Ask(), Ask());

        string Ask()
        {
            Screen.GuanXi_C(loved.getName());
            Tap("求亲");
            // The text is kept before the answer is tapped, since another card may take its place
            // then.
            var text = Card!.m_oLabel.Text;
            Tap("把话说出口");
            ConfirmWin.GI()?.m_oOk.Click();
            Settle();
            return text;
        }
    }

    [Fact]
    public void An_answer_that_cannot_be_paid_looks_like_it()
    {
        MakeStrong();
        Screen.HuoDongC("渡劫");
        // Single demands that exactly one answer is out of reach, the one for which he lacks the
        // pills.
        var pills = Card!.Buttons.Single(button => button.IsOutOfReach);
        Assert.Matches(@"^吞\d颗斗笠丹再去$", pills.Text);
        Assert.Equal("改日再说", Card.MainButton!.Text);

        // The pattern above allows one digit, so 9 pills are enough whatever number the answer
        // asks for.
        Player.addGoods4Bag("斗笠丹", 9);
        Screen.HuoDongC("渡劫");
        Assert.DoesNotContain(Card!.Buttons, button => button.IsOutOfReach);
        Assert.Equal(pills.Text, Card.MainButton!.Text);
    }

    /// <summary>
    /// Finds the first person whom the player could marry: of the other sex, unmarried and not yet
    /// known to him. Both are made 30, because the protagonist starts as a child. It throws if
    /// nobody fits.
    /// </summary>
    M_PData GrownUp()
    {
        var other = World.m_dicPD.Values.First(person => person.isFeMale != Player.isFeMale && !VK_RelationOneD.IsPD_Marry(person)
            && !Player.m_oRelation_D.isHave(person.getName()));
        (Player.m_uAge, other.m_uAge) = (30, 30);
        return other;
    }

    /// <summary>
    /// Sets the marriage directly, without proposal or wedding card, so a test can begin with a
    /// couple.
    /// </summary>
    M_PData Marry()
    {
        var spouse = GrownUp();
        VK_RelationGen.GI().SetRelation(Player, spouse, "夫妻", World);
        return spouse;
    }

    [Theory]
    [InlineData("相识")]
    [InlineData("师徒")]
    [InlineData("夫妻")]
    [InlineData("宿敌")]
    [InlineData("和离")]
    [InlineData(null)] // of a stranger only the card tells
    public void The_year_tells_who_of_those_one_knows_has_died(string? relation)
    {
        var other = GrownUp();
        if (relation != null) VK_RelationGen.GI().SetRelation(Player, other, relation, World);
        World.m_uYear += 30;
        // The row is run with the other as the one who acts, and it takes him out of the world.
        // His name and age are still read from the object kept here.
        VK_Game.GI().RunVK_R_D("大的那半·咬一口", other, Player, World, null);
        Assert.False(World.m_dicPD.ContainsKey(other.getName()));
        Assert.Equal(relation != null, World.m_oListAddText.Exists(line => line.Contains(other.getName()) && line.Contains($"{other.m_uAge}岁")));
    }

    [Fact]
    public void What_was_done_with_somebody_this_year_is_pale_on_his_card()
    {
        var friend = GrownUp();
        Screen.GuanXi_C(friend.getName());
        Tap("闲聊");
        ConfirmWin.GI()!.m_oOk.Click();
        // The open card is removed first, so that the next call has to build one from what the
        // year remembers.
        CharacterManage.GI().RemoveAllCharacterWin();
        Screen.GuanXi_C(friend.getName());
        Settle();
        Assert.True(Card!.Buttons.Single(button => button.Text == "闲聊").IsOutOfReach);
        Assert.False(Card.Buttons.Single(button => button.Text == "送礼").IsOutOfReach);
        Assert.Equal("返回", Card.MainButton!.Text);
    }

    [Fact]
    public void After_a_present_his_row_shows_what_it_was_worth_and_his_card_offers_no_second()
    {
        var friend = GrownUp();
        // The entry is created before the present, so known is the object whose value the present
        // raises from nothing.
        var known = Player.m_oRelation_D.getD(friend.getName(), World, isNew: true)!;
        Screen.GuanXi();
        Screen.GuanXi_C(friend.getName());
        Tap("送礼");
        Tap("送袋灵石（30灵石）");
        ConfirmWin.GI()!.m_oOk.Click();
        Settle();
        Assert.True(known.friend > 0);
        // The list was opened before the card, and its row must end with the new value, such as /5
        // for 5.
        Assert.EndsWith($"/{known.friend}", SimpleSelWin.getTop()!.RowOf(friend.getName())!.m_oLvExp.Text);
        Assert.Equal(friend.getName(), Card!.getCharacterName());
        Assert.True(Card.Buttons.Single(button => button.Text == "送礼").IsOutOfReach);
        Tap("送礼");
        Assert.Equal((friend.getName(), "该行为一回合只能进行一次"), (Card.getCharacterName(), UIManage.GI().LastCenterText));
    }

    [Fact]
    public void Whoever_lacks_what_nobody_sells_reads_where_it_lies()
    {
        Screen.GuanXi_C(GrownUp().getName());
        Tap("送礼");
        Tap("送疗伤丹（1颗）");
        Assert.Equal("疗伤丹不足，副本里的废丹坑有", UIManage.GI().LastCenterText);
    }

    [Fact]
    public void Who_was_married_is_no_stranger_afterwards()
    {
        var other = Marry();
        VK_RelationGen.GI().AddF(Player, other, 100, World);
        Act("和离·一人拿走一只");
        var known = Player.m_oRelation_D.dic[other.getName()];
        Assert.Equal(other.isFeMale ? "前妻" : "前夫", VK_Relation.GI().NickOf(known));
        Assert.Equal(50, known.friend);
        Screen.GuanXi_C(other.getName());
        Settle();
        Assert.DoesNotContain(Card!.Buttons, button => button.Text is "求亲" or "闲聊");
        // At 50 he is refused and the relation stays 和离. Another 50 and an emptied record of the
        // year let the same row succeed.
        Act("复合·把碗放回桌上");
        Assert.Equal("和离", known.relation);
        VK_RelationGen.GI().AddF(Player, other, 50, World);
        World.m_oDicRoundA_Time.Clear();
        Act("复合·把碗放回桌上");
        Assert.Equal("夫妻", known.relation);

        // Runs a row of the action table by its name, deed and answer joined by a dot, without
        // going through cards and their pale buttons.
        void Act(string row) => VK_Game.GI().RunVK_R_D(row, Player, other, World, null);
    }
}
