/*
 * Checks what the player reads about the people around him at home: guests, spouses, children,
 * heirs and strangers with an offer. AtHomeAbove starts a session in the world above and makes the
 * player, and the test that called it closes the session when it ends. People are put into the
 * save through ManageSave or through the handlers for server messages; then a window is opened or
 * somebody speaks, and the stage settles before texts and buttons are read. Save, windows and
 * cards are reached through GI(), so a test and the code it calls work on the same state.
 */
namespace Varnok.Tests;

public class GuestTests
{
    /// <summary>
    /// Saving is switched off before the game starts, so the start already runs without it. The
    /// caller owns the session and has to dispose it.
    /// </summary>
    static Session AtHomeAbove()
    {
        var session = Session.Open(world: World.Above);
        session.KV.bIsSaveData = false;
        session.StartGame();
        New.Player();
        return session;
    }

    /// <summary>No table describes whoever comes by; he has a face all the same, and keeps it.</summary>
    [Fact]
    public void A_guest_in_the_hall_has_a_face()
    {
        using var session = AtHomeAbove();
        ManageSave.GI().SavePD_SD(new() { n = "谢霖朔", borthN = "谢霖朔" });
        string Face() => ManagePerson.GI().getPDByName("谢霖朔", isCheckSon: true)!.m_sTouXiang;
        Assert.StartsWith("男", Face());
        // Face looks him up anew at each call, so a face drawn by chance for every lookup would
        // fail here.
        Assert.Equal(Face(), Face());
    }

    [Fact]
    public void No_guest_thanks_in_the_words_of_another_and_each_keeps_to_his_own()
    {
        using var session = AtHomeAbove();
        // Everybody is named twice, so that the first three thanks can be held against the last
        // three.
        string[] guests = ["霍云啸", "史劲聪", "闻人海潜", "霍云啸", "史劲聪", "闻人海潜"];
        ManageCharacterAction.GI().PaidGuests.UnionWith(guests);
        var thanks = guests.Select(guest =>
        {
            ManageWS4DW.Speak(guest);
            // His own name is cut out, or three equal sentences would count as different ones only
            // because of the names in them.
            return ManageSave.GI().getSaveData().m_oListAddText[^1].Replace(guest, "");
        }).ToList();
        Assert.Equal(thanks[..3], thanks[3..]);
        Assert.Equal(3, thanks.Distinct().Count());
    }

    [Fact]
    public void A_spouse_can_be_looked_at_on_the_wedding_day()
    {
        using var session = AtHomeAbove();
        ManageWS.WS_FreePD_SD_Flush(new() { l_sd = [new() { n = "谢霖朔", borthN = "谢霖朔", e = PD_SD_E.PD_Wife, preE = PD_SD_E.PD_Wife }] });
        session.Ui.ShowJZ_Win();
        // Single fails unless the house shows exactly one person, so the spouse must be listed
        // once and nobody beside him.
        JiaZuUI_Ma.GI()!.listP.Single().m_oC.Click();
        session.Stage.Settle();
        Assert.Equal("谢霖朔", session.Stage.Find<CharacterWin>()?.getCharacterName());
    }

    [Theory]
    [InlineData(17, "子嗣")]
    [InlineData(18, "妻子")]
    public void Nobody_under_age_reads_where_spouses_are_found(int age, string title)
    {
        using var session = AtHomeAbove();
        ManagePerson.GI().m_oPlayerPD.m_uAge = age;
        session.Ui.ShowJZ_Win();
        var house = JiaZuUI_Ma.GI()!;
        Assert.Equal((title, age >= 18), (house.m_oTitle.Text, house.m_oNoBodyL.Text.Contains("缘分")));
        // Both ages must end on the children's page: at 17 the house opens there, at 18 it opens
        // on the spouses' page and this button leads over.
        if (house.m_oChange.IsShown) house.m_oChange.Click();
        Assert.Equal("子嗣", house.m_oTitle.Text);
    }

    [Fact]
    public void A_child_marries_under_his_own_name()
    {
        using var session = AtHomeAbove();
        ManagePerson.GI().m_oPlayerPD.m_uAge = 20;
        Manage.GI().m_sNickName = "顾长安"; // his father, who plays him
        ManageWS4JZ.WS_QY_Event(new()
        {
            type = WS_QY_EventRC.Wedding,
            value1 = "林巧儿",
            sd = new() { n = "林巧儿", borthN = "林巧儿", BornYear = TimeManage.GI().m_oD.m_uY - 20 },
        });
        session.Stage.Settle();
        string told = string.Join('\n', ManageSave.GI().getSaveData().m_oListAddText);
        // The wedding must be told with getName() of the person who is played; the nickname set
        // above belongs to whoever plays him and may not slip in.
        Assert.Contains($"嫁给了{ManagePerson.GI().m_oPlayerPD.getName()}", told);
        Assert.DoesNotContain("顾长安", told);
    }

    /// <summary>
    /// The title and the listed names are joined by a space, so "夫君 " with nothing behind it means
    /// an empty list: he is not shown there a second time.
    /// </summary>
    [Theory]
    [InlineData(SaveDataE.YueKa_FS, "同伴 谢霖朔")]
    [InlineData(SaveDataE.YueKa_Son, "夫君 ")] // there they stand among those who hold his cities
    public void Whoever_came_up_with_the_player_and_stays_at_home_is_found_in_the_house(SaveDataE kind, string found)
    {
        using var session = AtHomeAbove();
        ManagePerson.GI().m_oPlayerPD.isFeMale = true;
        ManageSave.GI().getSaveData().sd_type = (int)kind;
        ManageSave.GI().SavePD_SD(new() { n = "谢霖朔", borthN = "谢霖朔" });
        session.Ui.ShowJZ_Win();
        var house = JiaZuUI_Ma.GI()!;
        Assert.Equal(found, $"{house.m_oTitle.Text} {string.Join(' ', house.listP.Select(one => one.m_oNameL.Text))}");
    }

    /// <summary>
    /// The prices of the two answers are joined by one space. At 9 both give a reason, at 10 only
    /// the first does, and at 18 a lone space means that neither does; for YueKa_Son the second
    /// still says that it takes the upper realm.
    /// </summary>
    [Theory]
    [InlineData(SaveDataE.YueKa_FS, 9, "满十八岁再说 满十岁再说")]
    [InlineData(SaveDataE.YueKa_FS, 10, "满十八岁再说 ")]
    [InlineData(SaveDataE.YueKa_FS, 18, " ")]
    [InlineData(SaveDataE.YueKa_Son, 18, " 上界才行")]
    public void A_child_s_card_says_what_it_is_too_early_for(SaveDataE kind, int age, string why)
    {
        using var session = AtHomeAbove();
        ManageSave.GI().getSaveData().sd_type = (int)kind;
        // His age comes from the year of birth alone: the current year less 9 makes him nine.
        ManageSave.GI().SavePD_SD(new() { n = "小石头", borthN = "小石头", e = PD_SD_E.PD_Son, preE = PD_SD_E.PD_Son, BornYear = TimeManage.GI().m_oD.m_uY - age });
        CharacterManage.GI().start(Manage.OnlineChapter, MapPart.Home);
        CharacterManage.GI().ShowCharacterWin(CharacterManage.GI().getDByName("小石头")!, isAdd: true, type: CW_TypeEnum.隐居);
        session.Stage.Settle();
        var answers = CharacterManage.GI().getTopWin()!.Buttons.FindAll(button => button.Text is "隐居" or "传承");
        Assert.Equal(why, string.Join(' ', answers.Select(button => button.Price)));
        // An answer with a reason on it can still be clicked, and the click repeats the reason as
        // a sentence.
        foreach (var early in answers.Where(button => button.Price.Length > 0))
        {
            early.Click();
            session.Stage.Settle();
            Assert.Equal((null, early.Price + "。"), (ConfirmWin.GI(), session.Ui.LastCenterText)); // he isn't asked whether he is sure
        }
    }

    /// <summary>He has his bed in the house, and what he once wanted of their father is no matter of the heir's.</summary>
    [Fact]
    public void The_heir_s_little_brother_speaks_to_him()
    {
        using var session = AtHomeAbove();
        const int age = 8;
        ManageSave.GI().SavePD_SD(new()
        {
            n = "小石头",
            borthN = "小石头",
            dad = "顾长安",
            BirthT = 1,
            e = PD_SD_E.PD_DW,
            preE = PD_SD_E.PD_DW,
            a = 1 * ChildMa.Options,
            BornYear = TimeManage.GI().m_oD.m_uY - age,
        });
        (Manage.GI().m_uNowChapter, Manage.GI().m_uChapterPart) = (Manage.OnlineChapter, MapPart.Home);
        CharacterManage.GI().start(Manage.OnlineChapter, MapPart.Home);
        CharacterManage.GI().ShowCharacterWin(CharacterManage.GI().getDByName("小石头")!);
        session.Stage.Settle();
        CharacterManage.GI().getTopWin()!.Buttons.Single(button => button.Text == "对话").Click();
        session.Stage.Settle();
        string told = ManageSave.GI().getSaveData().m_oListAddText[^1];
        // Any one of the sentences for an eight-year-old will do, as long as it occurs in the last
        // line that was told.
        Assert.Contains(ChildMa.GI().getCA(age).speak, told.Contains);
    }

    [Fact]
    public void Nobody_pays_for_what_his_child_has_outgrown_while_he_thought_about_it()
    {
        using var session = AtHomeAbove();
        ManagePerson.GI().m_oPlayerPD.addGoods4Bag("灵石", 1000);
        // The first call finds no question open and starts one with SonGeiYu. The second changes
        // the child's wish while that question still stands and then agrees to it, so what comes
        // up must be a new question about the new wish and not a payment for the old one.
        string Asks(int wish)
        {
            ManageSave.GI().SavePD_SD(new() { n = "小石头", e = PD_SD_E.PD_Son, preE = PD_SD_E.PD_Son, a = wish });
            if (ConfirmWin.GI() is { } question) question.OK();
            else JiaZuMa.SonGeiYu("小石头");
            session.Stage.Settle();
            return ConfirmWin.GI()!.m_oTitleL.Text;
        }
        // Arguments are evaluated from left to right, so the second Asks finds the question that
        // the first has left open.
        Assert.NotEqual(Asks(1 * ChildMa.Options), Asks(4 * ChildMa.Options));
    }

    [Theory]
    [InlineData(null)]
    [InlineData("小泥鳅")]
    public void Whoever_leaves_the_family_or_changes_his_name_does_so_in_the_party_and_the_faction_too(string? now)
    {
        using var session = AtHomeAbove();
        var save = ManageSave.GI().getSaveData();
        ManageSave.GI().SavePD_SD(new() { n = "小石头", e = PD_SD_E.PD_Son, preE = PD_SD_E.PD_Son });
        save.m_oPlayer!.TakeAlong("小石头");
        (save.m_dicShiLiD["甲"] = new()).AddPD("小石头", "x_0_y_1");
        if (now == null) ManageWS4JZ.WS_FreePD_Son_Remove(new() { n = "小石头" });
        else ManageSave.GI().ChangePD_SD("小石头", now);
        // Save, party and faction each hold the child by name. After a removal the joined list is
        // empty; after a change of name it holds the new name three times, and an old name left
        // behind in one of them would show up here.
        Assert.Equal(now == null ? [] : [now, now, now], [.. save.m_dicPD_SD.Keys, .. save.m_oPlayer.getAryDW().Select(one => one.n), .. save.m_dicShiLiD["甲"].dicPD_Name.Keys]);
    }

    [Fact]
    public void Whoever_has_grown_up_leaves_his_room_the_same_day()
    {
        using var session = AtHomeAbove();
        TimeManage.GI().SetTime(1, 1, 1);
        Manage.GI().m_uNowChapter = Manage.OnlineChapter;
        var map = session.Stage.Add(new ExploreManage());
        Manage.GI().SetNowC_Part(new() { toPart = MapPart.Home });
        bool IsAtHome(bool isGrown)
        {
            // The second message carries isUnFlushMap as well, and even so the people on the map
            // must no longer include him.
            ManageWS.WS_FreePD_SD_Flush(new() { l_sd = [new() { n = "小石头", e = PD_SD_E.PD_Son, preE = PD_SD_E.PD_Son, isChengNian = isGrown }], isUnFlushMap = isGrown });
            return map.getDicC_D().Values.Any(people => people.Exists(one => one.name == "小石头"));
        }
        Assert.Equal((true, false), (IsAtHome(isGrown: false), IsAtHome(isGrown: true)));
    }

    [Fact]
    public void Whoever_pays_for_a_child_reads_first_how_much()
    {
        using var session = AtHomeAbove();
        const int fishing = 20; // from three years on
        ManageSave.GI().SavePD_SD(new() { n = "小石头", a = fishing, e = PD_SD_E.PD_Son, preE = PD_SD_E.PD_Son });
        // Just as many stones as the question will name, so he is asked for the price and not
        // turned away for want of it.
        ManagePerson.GI().m_oPlayerPD.addGoods4Bag("灵石", 5);
        JiaZuMa.SonGeiYu("小石头");
        session.Stage.Settle();
        Assert.Contains("需要花费 5 灵石", ConfirmWin.GI()?.m_oTitleL.Text);
    }

    [Fact]
    public void A_remnant_soul_says_beforehand_what_it_would_like()
    {
        using var session = AtHomeAbove();
        CharacterManage.GI().start(Manage.OnlineChapter, MapPart.Home);
        CharacterManage.GI().ShowCharacterWin(new() { name = "残魂" }, menu: new() { yq_num = 7, actionText = ["给予"], resultTo = ["200502"] });
        var gift = CharacterManage.GI().getTopWin()!.Buttons[0];
        Assert.Equal(("7灵石", true), (gift.Price, gift.IsOutOfReach));
        ManagePerson.GI().m_oPlayerPD.addGoods4Bag("灵石", 7);
        // The window stays open while the stones arrive; the same button has to work out its price
        // again.
        gift.PriceAgain();
        Assert.False(gift.IsOutOfReach);
    }

    /// <summary>
    /// The columns are the answer, the questions already asked today, the points left, the price on
    /// the button and whether he is too tired. 200500 shows its point even at the first question.
    /// 200501 shows no price as long as he can ask, and says 没力气了 only when the free question is
    /// used and no point is left.
    /// </summary>
    [Theory]
    [InlineData("200500", 0, 0, "1行动力", true)] // he goes round whoever asks
    [InlineData("200500", 0, 1, "1行动力", false)]
    [InlineData("200501", 0, 0, "", false)] // the first question of a day is free
    [InlineData("200501", 1, 0, "没力气了", true)]
    [InlineData("200501", 1, 1, "", false)]
    public void Whoever_is_too_tired_for_the_illusion_realm_sees_so_and_is_asked_nothing(string answer, int questions, int points, string price, bool isTired)
    {
        using var session = AtHomeAbove();
        CharacterManage.GI().start(Manage.OnlineChapter, MapPart.Home);
        ManagePerson.GI().m_oPlayerPD.m_uXingDongLi = points;
        // The count is filed under the menu's id, so "203" here must match the id of the menu
        // opened below.
        session.Today.Hear(new() { [DoneToday.Question("203")] = questions });
        CharacterManage.GI().ShowCharacterWin(new() { name = "话多的井" }, menu: new() { id = "203", actionText = ["答"], resultTo = [answer] });
        session.Stage.Settle();
        var way = CharacterManage.GI().getTopWin()!.Buttons[0];
        Assert.Equal((price, isTired), (way.Price, way.IsOutOfReach));
        way.Click();
        session.Stage.Settle();
        // The question comes up only where he has a point to lose; the free one without points
        // goes on without it.
        Assert.Equal(points > 0, ConfirmWin.GI() != null);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_goes_on_as_his_child_reads_first_whom_he_leaves(bool isMarried)
    {
        using var session = AtHomeAbove();
        // He is saved as PD_DW with PD_Wife in preE, and must still be named as the one who is
        // left behind.
        if (isMarried) ManageSave.GI().SavePD_SD(new() { n = "谢霖朔", e = PD_SD_E.PD_DW, preE = PD_SD_E.PD_Wife });
        foreach (var way in (Action[])[() => JiaZuMa.ChuanCheng("小石头"), XiuLianManage.FeiSheng])
        {
            way();
            session.Stage.Settle();
            Assert.Equal(isMarried, ConfirmWin.GI()!.m_oTitleL.Text.Contains("谢霖朔"));
            // Without this the second way would be judged by the question that the first one left
            // open.
            ConfirmWin.GI()!.Destroy();
        }
    }

    [Fact]
    public void Whoever_goes_on_as_one_of_his_children_reads_what_becomes_of_the_others()
    {
        using var session = AtHomeAbove();
        foreach (string name in (string[])["小石头", "小泥鳅"]) ManageSave.GI().SavePD_SD(new() { n = name, e = PD_SD_E.PD_Son, preE = PD_SD_E.PD_Son });
        JiaZuMa.ChuanCheng("小石头");
        session.Stage.Settle();
        // The line break belongs to the check: what becomes of the brother starts on a line of its
        // own.
        Assert.Contains("\n小泥鳅就是兄弟", ConfirmWin.GI()!.m_oTitleL.Text);
    }
}
