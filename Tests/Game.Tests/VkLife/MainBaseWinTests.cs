/*
 * Plays the main screen from the first page of a life to its book on the shelf: yearly practice,
 * the log, events that wait for an answer, the head's succession, saving and coming back. Tests
 * set ages, years, experience or habits directly, press what the player would press, and read the
 * result from World, the log or the topmost window. Settle or Tap has to run between a press and
 * the look at what it opens. Saving is switched on through KV only where files matter, and
 * Session.Current.Files.Finish must then come before they are read. A new year is often imitated
 * by clearing World.m_oDicRoundA_Time, which holds what has been done this year.
 */
using Varnok.Tools;

namespace Varnok.Tests;

/// <summary>The main screen: bars, log, years and the end of a life.</summary>
public sealed class MainBaseWinTests : LifeFixture
{
    /// <summary>
    /// The fill is a hundredth of the value, held between 0.1 and 1: 3 would be 0.03 and is raised
    /// to 0.1, 150 is cut to 1. The text keeps the true number.
    /// </summary>
    [Theory]
    [InlineData(3, 0.1f, "3")] // room for the number
    [InlineData(55, 0.55f, "55")]
    [InlineData(150, 1f, "150")]
    public void A_bar_shows_between_a_tenth_and_all(int value, float fill, string text)
    {
        Screen.SetSlider("魅力", value);
        Assert.Equal((fill, text), (Screen.dicSlider["魅力"].m_oSlider.Value, Screen.dicSlider["魅力"].m_oL.Text));
    }

    /// <summary>
    /// Contests stand five years apart, from year 1: year 2 waits 4 and year 5 waits 1, both for
    /// year 6. A year of the contest itself gives 0.
    /// </summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(2, 4)]
    [InlineData(5, 1)]
    [InlineData(6, 0)]
    public void Years_until_the_contest(int year, int wait) =>
        Assert.Equal(wait, MainBaseWin.getZM_RankNextY(new() { m_uYear = year }));

    /// <summary>
    /// At most the last 50 lines return: of 120 the first shown is 120 - 50 + 1 = 71. A log of 30
    /// is shown whole.
    /// </summary>
    [Theory]
    [InlineData(120, 50, "71")]
    [InlineData(30, 30, "1")]
    public void After_loading_the_end_of_the_log_is_there_again(int stored, int shown, string first)
    {
        World.m_oListAddText = [.. Enumerable.Range(1, stored).Select(line => $"{line}")];
        Screen.m_oTextList.Clear();
        Screen.initText();
        Assert.Equal((shown, first, $"{stored}"), (Screen.m_oTextList.Count, Screen.m_oTextList[0].Text, Screen.m_oTextList[^1].Text));
    }

    [Fact]
    public void At_98_comes_the_last_year_and_then_the_last_round()
    {
        Player.m_uAge = 98;
        Life.PlayYear();
        Assert.Equal((99, false), (Player.m_uAge, World.isGameEnd));
        // Clicked directly instead of through PlayYear, to look at the state right after the turn
        // to 100, which is the one that ends the life.
        Screen.m_oNextYearC.Click();
        Assert.Equal((100, true), (Player.m_uAge, World.isGameEnd));
        Assert.Contains(World.m_oListAddText, line => line.Contains("100岁", StringComparison.Ordinal));
        Life.Hands.Finish();
        // Held in a local, so that the same window can be pressed after the stage has been
        // cleared; on an ended life it answers with a hint and opens no activities.
        var screen = Screen;
        Session.Current.Stage.Clear();
        screen.ClickHuoDong(screen.m_oHuoDongC);
        Assert.Equal("点击状态，设置重新开始", Told);
    }

    [Theory, InlineData(true, "掌门"), InlineData(false, "大长老")]
    public void In_the_hundredth_year_the_strongest_great_elder_becomes_head(bool isStrongest, string job)
    {
        var head = World.m_dicPD.Values.Single(person => person.m_oJob == "掌门");
        var rival = World.m_dicPD.Values.First(person => !person.m_bIsPlayer && person != head);
        (Player.m_uAge, Player.m_oJob, rival.m_oJob) = (99, "大长老", "大长老");
        // Everybody starts from nothing, the hero and the old head included, so that the 5,000,000
        // given next alone decide who is strongest.
        foreach (var other in World.m_dicPD.Values) other.BodyExp = other.XiuZhenExp = 0;
        if (isStrongest) MakeStrong();
        else rival.BodyExp = rival.XiuZhenExp = 5_000_000;
        Screen.m_oNextYearC.Click();
        Settle();
        // The old head steps down to 大长老 in both cases, and exactly one 掌门 remains, whoever won.
        Assert.Equal((job, "大长老"), (Player.m_oJob, head.m_oJob));
        Assert.Single(World.m_dicPD.Values, person => person.m_oJob == "掌门");
        Assert.Contains("新掌门", ConfirmWin.GI()!.m_oTitleL.Text, StringComparison.Ordinal);
        // The news of the new head lies over the card of the last night; it has to be closed
        // before that card can be read.
        ConfirmWin.GI()!.Back();
        Settle();
        Assert.Contains(Card!.m_oLabel.Text, World.m_oListAddText[^1], StringComparison.Ordinal); // who knocked stands in the book, too
    }

    [Fact]
    public void Whoever_waits_for_the_seal_reads_in_time_who_is_ahead_of_him()
    {
        var rival = World.m_dicPD.Values.First(person => !person.m_bIsPlayer && person.m_oJob != "掌门");
        (Player.m_oJob, rival.m_oJob, rival.BodyExp, rival.XiuZhenExp) = ("大长老", "大长老", 5_000_000, 5_000_000);
        (Player.m_uAge, World.m_uYear) = (87, 80);
        Life.PlayYear();
        // The year played makes the hero 88, and the seal changes hands when he is 100: 100 - 88 =
        // 12 years.
        Assert.Contains(World.m_oListAddText, line => line.Contains($"离掌门交大印还有12年，交给大长老里战力最高的一位。眼下是{rival.getName()}", StringComparison.Ordinal));
    }

    [Fact]
    public void A_sect_whose_head_has_died_has_another_by_the_next_year_and_the_player_waits_for_his()
    {
        World.m_dicPD.Remove(World.m_dicPD.Values.Single(person => person.m_oJob == "掌门").getName());
        Player.m_oJob = "大长老";
        // The hero is made by far the strongest great elder, so if strength decided here he would
        // become head. That he stays 大长老 shows that a seat left empty by a death goes to somebody
        // else.
        MakeStrong();
        Life.PlayYear();
        Assert.Equal("大长老", Player.m_oJob);
        var head = World.m_dicPD.Values.Single(person => person.m_oJob == "掌门");
        Assert.Contains(World.m_oListAddText, line => line.Contains($"{head.getName()}擦干净坐了上去", StringComparison.Ordinal));
    }

    [Fact]
    public void Husband_or_wife_is_there_on_the_last_night()
    {
        var spouse = World.m_dicPD.Values.First(person => !person.m_bIsPlayer);
        (Player.m_uAge, spouse.m_uAge) = (99, 90);
        // Set directly to 夫妻, without courtship; the card of the last night must then name this
        // person.
        VK_RelationGen.GI().SetRelation(Player, spouse, "夫妻", World);
        Screen.m_oNextYearC.Click();
        Settle();
        Assert.Contains(spouse.getName(), Card!.m_oLabel.Text, StringComparison.Ordinal);
    }

    [Fact]
    public void A_position_that_a_card_tells_of_is_held()
    {
        VK_Game.GI().RunVK_R_D("粮仓", Player, Player, World, null);
        // The card only tells of the post; what counts is that the person in the world really
        // holds it.
        Assert.Equal("执事", World.m_dicPD["纪小灯"].m_oJob);
    }

    [Fact]
    public void The_book_of_an_ended_life_can_be_opened_again()
    {
        World.isGameEnd = true;
        Screen.Again();
        Settle();
        Session.Current.Stage.Find<LifeBook>()!.BackButton.Click();
        Settle();
        Assert.Null(Session.Current.Stage.Find<LifeBook>());
        Assert.NotNull(Screen.EarlierGames); // it already stands on the shelf
        // On an ended life the button for the next year opens the book again instead of playing
        // on, so whoever has closed the book isn't stuck.
        Screen.m_oNextYearC.Click();
        Settle();
        Assert.NotNull(Session.Current.Stage.Find<LifeBook>());
    }

    [Fact]
    public void An_ended_life_is_summed_up_read_to_its_last_line_and_stays_on_the_shelf()
    {
        Life.PlayYear();
        var other = World.m_dicPD.Values.First(person => !person.m_bIsPlayer).getName();
        LifeSum.Marry(World, other);
        World.isGameEnd = true;
        // A notice is no part of the life: LineKind.Notice keeps it out of the book, as is checked
        // below.
        Screen.Tell("宗门大比已经开始，有兴趣的道友请速来参加。", LineKind.Notice);
        Screen.AddText("开了3炉【养气丹】，成了3炉，得了13份。"); // as lives begun before 2027 keep it
        Screen.AddText("你喂了它一株草。（灵草不够，用1份猫耳青抵。）");
        Screen.AddText("徒弟说他叫宗耀月，9岁。（“关系”里有他，每年能指点他一回。）");
        Screen.AddText("天亮了。（修真经验x300，好友度x2）");
        Screen.OkClick();
        Settle();
        var book = Assert.IsType<LifeBook>(Session.Current.Stage.Top);
        Assert.Equal("这一生", book.Lines[0].Text);
        // The book drops the bracketed remarks on costs, hints and gains at the end of a line and
        // keeps the sentence before them. The line about the furnaces is left out altogether, so
        // three of the four added last remain.
        Assert.Equal(["你喂了它一株草。", "徒弟说他叫宗耀月，9岁。", "天亮了。"], book.Lines.TakeLast(3).Select(line => line.Text));
        Assert.DoesNotContain(book.Lines, line => line.Text.StartsWith("开了", StringComparison.Ordinal));
        Assert.Contains(book.Lines, line => line.Text.Contains(other, StringComparison.Ordinal));
        Assert.DoesNotContain(book.Lines, line => line.Text.StartsWith("宗门大比已经", StringComparison.Ordinal));
        book.NextLife.Click();
        Settle();
        Assert.StartsWith(MainBaseWin.LifeIsOver, ConfirmWin.GI()!.m_oTitleL.Text, StringComparison.Ordinal);
        // Refusing keeps the life open and the button usable; only the second question is answered
        // with yes.
        ConfirmWin.GI()!.m_oCancel.Click();
        Settle();
        Assert.False(Life.Hands.HasLeft);
        book.NextLife.Click();
        Settle();
        // Switched on just before the answer that writes the book, so that nothing earlier in this
        // test reaches the shelf.
        KV.GI().bIsSaveData = true;
        ConfirmWin.GI()!.m_oOk.Click();
        Session.Current.Files.Finish();
        // The shelf holds the lines in their kept form, with the kind in front, so they are
        // compared by Kept and not by Text.
        Assert.Equal(book.Lines.Select(line => line.Kept), PastLife.All()[0].lines);
        // The life is left only with the next step of the stage, after the book has been written.
        Session.Current.Stage.Step();
        Assert.True(Life.Hands.HasLeft);
    }

    [Fact]
    public void Whoever_taught_somebody_is_not_said_to_have_kept_the_word_to_himself()
    {
        // Both marks are set, and having taught somebody goes before having kept the word. Without
        // 教过宿敌 the other ending appears, and 收徒 replaces it again, although 冷字独藏 is still there.
        foreach (string kept in new[] { "[冷字独藏]", "[教过宿敌]" }) World.m_dicEvent[kept] = new(kept, "默认", false);
        Assert.Contains("你只教过一个人", LifeSum.Of(World).Last());
        World.m_dicEvent.Remove("[教过宿敌]");
        Assert.Contains("你一个人收着", LifeSum.Of(World).Last());
        World.m_dicEvent["[收徒]"] = new("[收徒]", "默认", false);
        Assert.Contains("徒弟是拿手摸会的", LifeSum.Of(World).Last());
    }

    [Fact]
    public void Whoever_closes_the_game_over_the_last_words_finds_their_book()
    {
        Life.PlayYear();
        // One year past the last, so StartLastRound can be called without playing a whole life.
        Player.m_uAge = MainBaseWin.LastYearAge + 1;
        for (var i = 1; i <= 12; i++) Screen.Tell($"第{i}件事。", LineKind.Event);
        // Loading is needed as well as saving: coming back has to read the file and not begin a
        // new life.
        KV.GI().bIsSaveData = KV.GI().bIsLoadData = true;
        Screen.Save(true);
        ComeBack();
        // The first return is the control: before the last round nothing is waiting for an answer.
        Assert.Null(ConfirmWin.GI());
        Screen.StartLastRound();
        Settle();
        Card!.Buttons[0].Click();
        Settle();
        var lastWords = ConfirmWin.GI()!.m_oTitleL.Text;
        ComeBack();
        // After the last words the program comes back with another window, whose OK leads to the
        // book; the words themselves are its last line.
        Assert.NotEqual(lastWords, ConfirmWin.GI()!.m_oTitleL.Text);
        ConfirmWin.GI()!.m_oOk.Click();
        Settle();
        var book = Session.Current.Stage.Find<LifeBook>()!;
        Assert.True(book.NextLife.IsShown);
        Assert.Equal(lastWords, book.Lines[^1].Text);

        // Imitates closing and starting the game. Files still being written are finished first, or
        // initPD could load an older state.
        void ComeBack()
        {
            Session.Current.Files.Finish();
            Screen.initPD();
            Settle();
        }
    }

    [Fact]
    public void A_life_stands_once_on_a_shelf_that_somebody_has_bent()
    {
        Life.PlayYear();
        World.m_oListAddText.AddRange(Enumerable.Range(1, 12).Select(i => new LogLine($"第{i}件事。", LineKind.Event).Kept));
        World.isGameEnd = true;
        KV.GI().bIsSaveData = true;
        var shelf = SaveData.PathOf("kiv_past");
        // A shelf with damage of several kinds: an empty entry, a book without a name and one
        // whose only line is null. Those three must be skipped without an exception, and only 乙
        // survives.
        SaveFiles.Write(shelf, """[null, {"name": null}, {"name": "甲", "lines": [null]}, {"name": "乙", "lines": ["天亮了。"]}]""");
        for (var i = 0; i < 2; i++) // the game was closed after the book was written, and before the next life was
        {
            Assert.NotNull(Screen.EarlierGames);
            // Run in both rounds with the same log: the second time the book is recognised, and
            // the shelf stays at two.
            Screen.GiveWay();
            Session.Current.Files.Finish();
            Assert.Equal([Player.getName(), "乙"], PastLife.All().Select(book => book.name));
        }
        // A different ending to the same life replaces its book instead of adding one; the new
        // last line must be the one on the shelf.
        World.m_oListAddText.Add(new LogLine("火还烧着。", LineKind.Event).Kept); // another last night
        Screen.GiveWay();
        Session.Current.Files.Finish();
        Assert.Equal([Player.getName(), "乙"], PastLife.All().Select(book => book.name));
        Assert.Equal("火还烧着。", PastLife.All()[0].lines[^1]);
    }

    [Fact]
    public void A_book_of_before_2027_is_known_again_though_it_tells_more()
    {
        string[] told = ["8岁", "你喂了它一株草。（灵草不够，用1份猫耳青抵。）", "开了3炉【养气丹】，成了3炉，得了13份。", "天亮了。"];
        World.m_oListAddText = [.. told];
        KV.GI().bIsSaveData = true;
        // Join puts the quotes between the lines, so the prefix Year: stands before 8岁 only. The
        // result is a stored book that still has the furnace line and the brackets which a book
        // made today leaves out.
        SaveFiles.Write(SaveData.PathOf("kiv_past"), $$"""[{"name": "{{Player.getName()}}", "lines": ["Year:这一生", "Year:{{string.Join("\", \"", told)}}"]}]""");
        // The life must be found although its lines, as they would be written now, differ from the
        // stored ones; otherwise Keep would put it on the shelf twice.
        Assert.NotNull(PastLife.Written(World));
        PastLife.Keep(World);
        Session.Current.Files.Finish();
        Assert.Single(PastLife.All());
    }

    [Fact]
    public void Lives_are_counted_on_when_the_shelf_is_full()
    {
        KV.GI().bIsSaveData = true;
        // Twelve books, newest first and without numbers; their numbers have to be worked out from
        // their places.
        SaveFiles.Write(SaveData.PathOf("kiv_past"), $"[{string.Join(',', Enumerable.Range(1, 12).Reverse().Select(i => $$"""{"name": "甲{{i}}"}"""))}]");
        for (var life = 13; life < 16; life++)
        {
            // A log of its own for each round, or the shelf would take it for the same life and
            // replace the book.
            World.m_oListAddText = [new LogLine("8岁", LineKind.Year).Kept, $"第{life}生。"];
            PastLife.Keep(World);
            Session.Current.Files.Finish();
            // The shelf holds twelve, and the oldest falls off while the count goes on: after life
            // 13 the numbers run from 13 down to 2, after life 15 from 15 down to 4.
            Assert.Equal(Enumerable.Range(life - 11, 12).Reverse(), PastLife.All().Select(book => book.number));
        }
    }

    [Fact]
    public void A_second_life_does_not_begin_word_for_word_like_the_first()
    {
        // Opens the first page, reads its text and removes the page again, so that the second call
        // finds its own and not the one left over.
        string Beginning()
        {
            MainBaseWin.ShowInit();
            var page = Session.Current.Stage.Find<ContinuePlot>()!;
            Settle();
            page.Remove();
            Settle();
            return page.m_oTE.Text;
        }
        string first = Beginning();
        KV.GI().bIsSaveData = true;
        // One earlier book on the shelf is enough to make the next beginning a different one.
        SaveFiles.Write(SaveData.PathOf("kiv_past"), """[{"name": "甲", "lines": ["天亮了。"]}]""");
        Assert.NotEqual(first, Beginning());
    }

    [Fact]
    public void What_belongs_to_an_age_comes_seldom_to_somebody_who_has_lived_it_before()
    {
        List<string> Childhood(SaveData life) => [.. Enumerable.Range(0, 300).Select(_ => VK_Relation_Action.GI().getTimeD("4.1.1", life).a_d!.name)];
        // Every second name of those drawn, in ordinal order, is declared as already lived, so
        // that known and new events both remain to choose from.
        var met = Childhood(World).Distinct().Order(StringComparer.Ordinal).Where((_, i) => i % 2 == 0).ToHashSet();
        int before = Childhood(World).Count(met.Contains);
        KV.GI().bIsSaveData = true;
        SaveFiles.Write(SaveData.PathOf("kiv_past"), $$"""[{"name": "甲", "lines": ["天亮了。"], "met": {{G_Fun.getObToJosn(met, Newtonsoft.Json.Formatting.None)}}}]""");
        // Known events must still occur, but at most half as often as before in 300 draws. The
        // draws use a copy of the life, taken after the shelf was written.
        Assert.InRange(Childhood(G_Fun.Copy(World)).Count(met.Contains), 1, before / 2);
    }

    [Fact]
    public void Whatever_comes_once_is_remembered_once_and_the_rest_in_turn()
    {
        // Returns only the lines that the action has added, by skipping as many as there were
        // before it.
        string[] Told(Action what)
        {
            var before = World.m_oListAddText.Count;
            what();
            return [.. World.m_oListAddText.Skip(before)];
        }
        Assert.Contains("24灵石", Assert.Single(Told(() => Screen.RememberSale("灵草", 24))), StringComparison.Ordinal);
        Assert.Empty(Told(() => Screen.RememberSale("灵草", 99)));
        // Several great sales of one thing don't repeat a single sentence: the three must leave
        // exactly two different lines.
        var great = Told(() => { Screen.RememberSale("蝉声珀", 100); Screen.RememberSale("蝉声珀", 199); Screen.RememberSale("蝉声珀", 200); });
        Assert.Equal(2, great.Distinct().Count());
    }

    [Fact]
    public void The_year_in_which_one_comes_further_says_so_once()
    {
        const string News = "这一年，修真到了炼气";
        Life.PlayYear();
        // One point above the upper end of the present realm, so the next year played finds the
        // hero in the following one.
        Player.m_uXiuZhenExp = XiuLianJingJie.GI().CultivationRealm(Player).to + 1;
        Life.PlayYear();
        // A second year in the new realm, in which the news must not come again; Single counts
        // over the whole log.
        Life.PlayYear();
        Assert.Single(World.m_oListAddText, line => line.Contains(News, StringComparison.Ordinal));
    }

    [Fact]
    public void Nobody_whom_the_player_meets_wears_the_face_of_an_acquaintance_while_others_are_free()
    {
        // Copied first, so that the walk doesn't depend on what the chats change in the world.
        foreach (var stranger in World.m_dicPD.Values.Where(person => !person.m_bIsPlayer).ToArray())
        {
            VK_Game.GI().RunVK_R_D("闲聊", Player, stranger, World, new());
            Settle();
            var known = Player.m_oRelation_D.dic.Keys.Select(name => World.m_dicPD[name]).Append(Player).ToArray();
            // Nobody of the hero's sex may share his face, and this holds even when the faces have
            // run short.
            Assert.DoesNotContain(known, person => person != Player && person.isFeMale == Player.isFeMale && person.m_sTouXiang[^2..] == Player.m_sTouXiang[^2..]);
            // Beyond 20 known people of one sex, the hero included, faces may have to be shared,
            // so the check for different faces is left out.
            if (known.Count(person => person.isFeMale) > 20 || known.Count(person => !person.isFeMale) > 20) continue;
            Assert.Equal(known.Length, known.DistinctBy(person => (person.isFeMale, person.m_sTouXiang[^2..])).Count());
        }
        // Makes sure that enough people were really met for the checks above to mean something.
        Assert.True(Player.m_oRelation_D.dic.Count > 20);
    }

    [Theory]
    [InlineData("敲大钟", null, "去认")]
    [InlineData("兵分五路", "锈甲伍长", "抄起锅盖迎上去")] // who doesn't belong to the sect
    public void An_event_that_nobody_answered_is_asked_again(string row, string? guest, string answer)
    {
        // Without a guest the hero himself brings the event; 锈甲伍长 is fetched from ManagePerson
        // because he isn't among the people of the world.
        VK_Game.GI().RunVK_R_D(row, guest == null ? Player : ManagePerson.GI().getPDByName(guest)!, Player, World, null);
        Settle();
        Assert.Equal(row, Card!.m_oC_D.name);
        // Through JSON and back, as a save would go, so an open event that can't be written or
        // read fails here.
        var saved = G_Fun.getObFromJosn<SaveData>(G_Fun.getObToJosn(World, Newtonsoft.Json.Formatting.None))!;
        CharacterManage.GI().RemoveAllCharacterWin(); // the program was closed

        World.m_oOpenEvent = saved.m_oOpenEvent;
        Screen.AskAgain();
        Tap(answer);
        Assert.Null(World.m_oOpenEvent);
        // Once answered, the event is cleared, and asking again must bring no card.
        Screen.AskAgain();
        Assert.Null(Card);
    }

    [Fact]
    public void Whoever_closes_the_game_to_look_an_answer_up_is_asked_the_same_question()
    {
        VK_Game.GI().RunVK_R_D("大勺一问", Player, Player, World, null);
        Settle();
        string asked = Card!.m_oC_D.explain!;
        // Five returns, because a question drawn anew could match the first by chance once, but
        // hardly each time.
        for (int i = 0; i < 5; i++)
        {
            CharacterManage.GI().RemoveAllCharacterWin(); // the program was closed
            Screen.AskAgain();
            Settle();
            Assert.Equal(asked, Card!.m_oC_D.explain);
        }
    }

    [Fact]
    public void What_the_pay_of_the_year_is_enough_for_is_within_reach()
    {
        // Draws years until the card 埋罐子 comes up, at most 100 times. The old card is removed and
        // year and age are set back each time, so all draws start alike.
        for (var draws = 0; draws < 100 && Card?.m_oC_D.name != "埋罐子"; draws++)
        {
            CharacterManage.GI().RemoveAllCharacterWin();
            (World.m_uYear, Player.m_uAge) = (5, 12);
            // No stones at all before the turn of the year, so whatever the answers cost has to be
            // covered by what that year brings.
            Stones(0);
            Screen.RoundEnd(isInit: false);
            Settle();
        }
        Assert.All(Card!.Buttons, answer => Assert.False(answer.IsOutOfReach));
    }

    [Fact]
    public void Who_closes_the_game_in_front_of_a_second_card_finds_that_one_again()
    {
        var folder = Directory.CreateTempSubdirectory("varnok").FullName;
        // A life of its own in a folder of its own, because this test reads the real save from
        // disk.
        using var life = new Life(seed: 3, "lazy", folder);
        life.Begin();
        VK_Game.GI().RunVK_R_D("今天先考一题", life.Hands.Player, life.Hands.Player, life.Hands.Save, null);
        Tap("请他出题");
        // Read from the file, not from memory: after the answer, the save must name the second
        // card and no longer the first.
        Assert.Equal("大勺一问", ManageSave.GI().Load(isOnlyLoad: true).m_oOpenEvent!.row);
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Each gift claimed is worth 2000 stones in a new life: two give 4000, one gives 2000, none
    /// gives nothing.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 4000)]
    [InlineData(0, 1, 2000)]
    [InlineData(0, 0, 0)]
    public void Gifts_claimed_once_come_again_with_a_new_life(int first, int second, int stones)
    {
        ManageSetting.GI().SetInt("基础礼包", first);
        ManageSetting.GI().SetInt("基础礼包1", second);
        // Without this initPD would take up the saved life instead of beginning another.
        Screen.isLoadData = false;
        Screen.initPD();
        // The 999 leave room for the few stones a life has anyway, and are too few to hide a
        // missing or doubled gift.
        Assert.InRange(Player.getLS_Num(), stones, stones + 999);
        // A claim known only from the second setting is carried to the first: with 0 and 1 before,
        // 基础礼包 is 1 afterwards. With no claim at all it stays 0.
        Assert.Equal(stones > 0 ? 1 : 0, ManageSetting.GI().GetInt("基础礼包"));
    }

    [Fact]
    public void Each_bar_explains_itself()
    {
        foreach (var bar in Screen.dicSlider.Values)
        {
            bar.Button.Click();
            Settle();
            var popup = Assert.IsType<WinClickShow>(Session.Current.Stage.Top);
            Assert.Equal(bar.m_oSlider.Name, popup.m_oTitleL.Text);
            Assert.NotEqual("", popup.m_oContentL.Text);
            // Removed before the next bar is pressed, so that the topmost window belongs to that
            // bar.
            popup.Destroy();
            Settle();
        }
    }

    [Fact]
    public void What_this_year_has_changed_is_known_after_a_restart_too()
    {
        // Asks for the current main screen at each call, so it reads the first life before the
        // restart and the second after it.
        static string[] Changes() => [.. MainBaseWin.GI()!.dicSlider.Values.Select(bar => bar.ThisYear)];
        var folder = Directory.CreateTempSubdirectory("varnok").FullName;
        string[] before;
        // The block ends the first life before the second opens the same folder; the two must not
        // overlap.
        using (var life = new Life(seed: 3, "lazy", folder))
        {
            life.Begin();
            life.PlayYear();
            before = Changes();
        }
        using (var life = new Life(seed: 3, "lazy", folder))
        {
            life.Begin();
            Assert.Equal(before, Changes());
        }
        // Two sets of empty texts would be equal too, so at least one bar must have changed.
        Assert.Contains(before, change => change.Length > 0);
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void What_was_practised_last_year_is_practised_again_with_one_tap()
    {
        Screen.Practise("修真");
        Tap("服丹"); // without a pill: nothing that could be repeated
        Tap("吐纳");
        ConfirmWin.GI()?.OK();
        // 修真 has been done this year and 炼体 has no habit yet, so nothing is left to repeat and the
        // hint names the missing one.
        Screen.HuoDongC("照旧");
        Assert.Equal("炼体还没选过。先去选一回，往后才有旧可照。", Told);
        World.m_oDicRoundA_Time.Clear();
        var before = Player.XiuZhenExp;
        // In the new year one habit is enough: 修真 is repeated without a card being opened.
        Screen.HuoDongC("照旧");
        Assert.True(Player.XiuZhenExp > before);
        Assert.Null(Card);
    }

    [Fact]
    public void The_book_names_with_whom_something_happened()
    {
        // Both lines end with a bracket of gains. Of it the book keeps only the person's name, and
        // the sentence about the bottleneck before it is dropped as well.
        World.m_oListAddText.AddRange(["你俩把一句口诀倒着背，居然背通了。　你感觉到了瓶颈，需要渡劫才能进一步提升自己。（与纪小灯的好友度x2，心情x2）", "下雨·躲　大师兄替你撑着伞。（与公孙零落的好友度x2）"]);
        Assert.Equal(["你俩把一句口诀倒着背，居然背通了。（纪小灯）", "下雨·躲　大师兄替你撑着伞。（公孙零落）"], PastLife.Of(World).lines[^2..]);
    }

    [Fact]
    public void Only_so_many_pills_are_taken_as_the_player_says_this_year_and_later()
    {
        var pill = ManageExplains.GI().getExplainByTypeIdx("丹药", 1, "修真速度")!.name;
        Player.addGoods4Bag(pill, 30);
        Screen.Practise("修真");
        Tap("服丹");
        var question = ConfirmWin.GI()!;
        // The slider at its lowest still means one pill, not none: 30 - 1 = 29.
        question.m_oSlider.sli.Value = 0;
        question.m_oOk.Click();
        Assert.Equal(29, Player.getGoodNum(pill));
        Settle();
        ConfirmWin.GI()?.OK();
        Screen.Practise("修真");
        Tap("服丹"); // once a year: nobody asks how many
        Assert.Equal((null, "该行为一回合只能进行一次"), (ConfirmWin.GI(), Told));
        World.m_oDicRoundA_Time.Clear();
        // Given directly, so that 照旧 has both halves and its row can show them together.
        World.m_dicHabits["炼体"] = "炼体·打熬";
        Screen.ClickHuoDong(Screen.m_oHuoDongC);
        Assert.Equal("服丹1颗、打熬", SimpleSelWin.getTop()!.getList().Single(row => row.getN() == "照旧").m_oLvExp.Text);
        Screen.HuoDongC("照旧");
        // The number chosen is remembered with the habit: one more pill, 29 - 1 = 28, and not the
        // whole supply.
        Assert.Equal(28, Player.getGoodNum(pill));
    }

    [Fact]
    public void Whoever_is_asked_again_how_many_pills_he_takes_is_offered_as_many_as_for_the_same_practice_last_year()
    {
        Assert.Equal(8, Offered("修真", 8, take: 2));
        // Asked between two rounds of 修真: the 2 taken there don't count for 炼体, which offers all
        // 8, and the 6 taken here don't change the 2 offered next.
        Assert.Equal(8, Offered("炼体", 8, take: 6));
        Assert.Equal(2, Offered("修真", 8, take: 5));
        Assert.Equal(3, Offered("修真", 3, take: 3)); // he has no more, and wouldn't take all of them if he had
        Assert.Equal(5, Offered("修真", 5, take: 5)); // he has said yes to what he always takes
        // Still 5, from the round before last but two: taking all of 3 or of 5 hasn't changed it.
        // Taking all 8 when 5 were offered does, hence the 8 in the next line.
        Assert.Equal(5, Offered("修真", 8, take: 8));
        Assert.Equal(8, Offered("修真", 8, take: 8));

        int Offered(string practice, int owned, int take)
        {
            World.m_oDicRoundA_Time.Clear();
            // Empties the bag, so that the hero owns exactly the given number and nothing is left
            // from the round before.
            Player.m_dicGoodsNum.Clear();
            Player.addGoods4Bag(ManageExplains.GI().getExplainByTypeIdx("丹药", 1, practice + "速度")!.name, owned);
            Screen.Practise(practice);
            Tap("服丹");
            var question = ConfirmWin.GI()!;
            var offered = question.getSliderNum();
            // The slider takes a share of what is owned, not a count: 2 of 8 is 0.25.
            question.m_oSlider.sli.Value = (float)take / owned;
            question.m_oOk.Click();
            Settle();
            ConfirmWin.GI()?.OK(); // the outcome
            Settle();
            return offered;
        }
    }

    [Fact]
    public void Whoever_has_no_pills_left_practises_without()
    {
        (World.m_dicHabits["修真"], World.m_dicHabits["炼体"]) = ("修真·服丹", "炼体·打熬");
        Screen.ClickHuoDong(Screen.m_oHuoDongC);
        // The habit says 服丹, but the bag holds no pills, so the row already announces 吐纳 in its
        // place.
        Assert.Equal("吐纳、打熬", SimpleSelWin.getTop()!.getList().Single(row => row.getN() == "照旧").m_oLvExp.Text);
        var before = Player.XiuZhenExp;
        Screen.HuoDongC("照旧");
        Assert.True(Player.XiuZhenExp > before);
        Assert.Equal("丹药吃完了，修真先空手练着。", Told);
    }

    [Fact]
    public void A_year_as_usual_has_time_for_the_iron_and_for_a_friend()
    {
        (World.m_dicHabits["炼体"], World.m_dicHabits["对练"]) = ("炼体·打熬", "炼体·对练");
        Screen.HuoDongC("照旧");
        Settle();
        var done = World.m_oDicRoundA_Time[Player.getName()];
        // Body training and sparring are counted under separate names, so one doesn't use up the
        // other's turn for the year.
        Assert.Equal((1, 1), (done.GetValueOrDefault("炼体"), done.GetValueOrDefault("对练")));
    }

    [Fact]
    public void Whoever_gives_a_better_thing_reads_of_it_before_and_after()
    {
        Player.addGoods4Bag("锅底铜", 1);
        VK_Game.GI().RunVK_R_D("老槐发疯", Player, Player, World, null);
        Settle();
        // The card names the substitute before the choice, and the log names it after, so the
        // player doesn't lose the better thing unawares.
        Assert.Contains("用1份锅底铜抵", Card!.m_oLabel.Text);
        Tap("亮出陨铁");
        Assert.Equal(0, Player.getGoodNum("锅底铜"));
        Assert.Contains(World.m_oListAddText, line => line.Contains("用1份锅底铜抵"));
    }
}
