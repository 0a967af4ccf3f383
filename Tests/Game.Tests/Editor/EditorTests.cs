/*
 * Drives the map editor through its buttons and tables, then checks what is on the screen, in the
 * log and in the files. The fixture gives each case a folder of its own, and Begin closes and
 * reopens the editor on it, which shows what was really saved. Most tests draw places, invite
 * persons, write what they say, and then switch m_oOpenAction off, because a tap on a person opens
 * his text while it is on and a talk while it is off. Saved tales are found by keys such as
 * 阿飞_借伞_谢他, made of person, event and answers.
 */
namespace Varnok.Tests;

/// <summary>A map is drawn, peopled, entered, changed and found again.</summary>
public sealed class EditorTests : EditorFixture
{
    static M_PData Player => ManagePerson.GI().m_oPlayerPD;
    /// <summary>
    /// The card on top, or null when no talk is open; a null here is how the tests see that a talk
    /// has ended.
    /// </summary>
    static CharacterWin? Card => CharacterManage.GI().getTopWin();
    static List<string> Log => ManageSave.GI().Playing!.m_oListAddText;
    static string[] Answers => [.. Card!.Buttons.Select(button => button.Text)];

    /// <summary>
    /// Leaves the maker on (1, 0), the teahouse, so whoever is invited next stands there and not on
    /// the first place.
    /// </summary>
    void DrawFivePlaces()
    {
        Name("渡口", "船不在，绳子在。");
        MakePlace(1, 0);
        MakePlace(0, 1);
        MakePlace(-1, 0);
        GoTo(1, 0);
        Name("茶棚");
        MakePlace(2, 0);
        // Switches the tool for new places off again before the long walk.
        Tap(Tools.m_oNewPlace);
        GoTo(-1, 0); // however far it is
        Assert.Equal((-1, 0), Map.getNowPos());
        GoTo(1, 0);
    }

    /// <summary>Six nodes: the greeting, a talk with an answer of its own, a fight with both of its ends.</summary>
    void TellTheTale()
    {
        // Both persons go to the place where the maker stands when this is called.
        Invite(["阿飞", "借伞"], ["妹妹", "等船"]);
        Edit("阿飞");
        Tap(Person.m_oAction);
        Write(["借伞"], ["切磋"]);
        Tap(Person.m_oA_InfoBack);
        // Back in the list, node 0 is the greeting and shows both answers; the one tapped opens
        // the node behind it.
        Tap(Person.A_listP[0].Answers.Single(one => one.Text == "借伞"));
        Tap(Person.m_oSpeak);
        Write(["伞借你，雨不借。"]);
        Tap(Person.m_oAction);
        Write(["谢他"]);
        Tap(Person.m_oA_InfoBack);
        Tap(Person.A_listP[1].Answers.Single());
        Tap(Person.m_oReward);
        // A row holds what is given, how much, the chance in percent, and one more number. A
        // chance of 0 means that it comes for certain.
        Write(["灵石", "5", "0", "0"], ["好友度", "3", "0", "0"], ["关闭对话框", "1", "0", "0"]);
        Tap(Person.m_oA_InfoBack);
        Tap(Person.A_listP[0].Answers.Single(one => one.Text == "切磋"));
        Tap(Person.m_oReward);
        Write(["战斗", "1", "0", "0"]);
        Tap(Person.m_oBattleWin);
        Tap(Person.m_oReward);
        Write(["铜钱", "70", "0", "0"]);
        // From the node of a won fight the way back leads to the fight itself, where the button
        // for a lost one is.
        Tap(Person.m_oA_InfoBack);
        Tap(Person.m_oBattleLose);
        Tap(Person.m_oSpeak);
        Write(["承让，承让。"]);
        Tap(Person.m_oClose);
        // Edit has switched this tool on. It goes off here so that the next tap on a person starts
        // a talk.
        Tap(Tools.m_oOpenAction);
    }

    [Fact]
    public void The_first_steps_are_told_until_there_is_something_on_the_map()
    {
        // Nothing has been drawn yet, so opening the editor a second time must still tell the
        // first steps.
        Begin();
        Assert.Contains(Log, line => line.Contains("第一块地", StringComparison.Ordinal));
        Name("渡口");
        MakePlace(1, 0);
        Begin();
        Assert.DoesNotContain(Log, line => line.Contains("第一块地", StringComparison.Ordinal));
    }

    [Fact]
    public void Whoever_stands_beside_the_maker_greets_him_once_when_he_comes_back()
    {
        MakePlace(1, 0);
        GoTo(1, 0);
        Invite(["阿飞", "借伞"]);
        Edit("阿飞");
        Tap(Person.m_oSpeak);
        Write(["伞借你。"], ["雨不借。"], ["走慢些。"]);
        Tap(Person.m_oClose);
        Tap(Tools.m_oOpenAction);
        // Three lines are written and the map is opened four times, so the greeting must also work
        // after each line has had its turn. Single fails on silence as well as on two greetings.
        for (int evening = 0; evening < 4; evening++)
        {
            Begin();
            Assert.Single(Log, line => line.Contains("阿飞：", StringComparison.Ordinal));
        }
    }

    [Fact]
    public void Whoever_asks_more_people_to_a_place_than_it_shows_hears_who_is_hidden()
    {
        // Only persons without an entry on the map are taken, since somebody who already stands
        // elsewhere would not come.
        string[] names = [.. EM_Control.Known().Select(one => one.Name).Distinct().Where(name => Map.EntryOf(name) == null).Take(8)];
        Invite([.. names.Select(name => new[] { name, "赶集" })]);
        // Six of the eight find room, so the last two, names[6] and names[7], must be named in the
        // log.
        Assert.Equal(6, Map.m_ListNPCBtn.Count);
        Assert.Contains(Log, line => line.Contains($"{names[6]}、{names[7]}给挡住了", StringComparison.Ordinal));
    }

    [Fact]
    public void A_friend_who_gets_the_map_is_a_guest_until_he_draws_himself()
    {
        MakePlace(1, 0);
        string settings = SaveData.PathOf("Setting");
        // The maker is known by his settings, so without that file whoever opens the map is a
        // guest. The path is asked for beforehand, because the deletion runs while no session is
        // open.
        Begin(() => File.Delete(settings)); // only the map comes to him
        // Begin stands in the loop's last part and so runs after each check. The map has been
        // opened a third time when the loop ends, and the maker's tool must still be hidden.
        for (int visit = 0; visit < 2; visit++, Begin())
            Assert.Contains(Log, line => line.Contains("别人画的", StringComparison.Ordinal));
        Assert.False(Tools.m_oNewPlace.IsShown);
        // From here on the guest counts as a maker, and the next opening speaks to him as one.
        Tap(Tools.Redraw);
        Assert.Contains(Log, line => line.Contains("要改一处地方", StringComparison.Ordinal));
        Name("茶棚");
        Begin();
        Assert.Contains(Log, line => line.Contains("要送给朋友", StringComparison.Ordinal));
    }

    [Fact]
    public void A_guest_is_welcomed_before_anybody_greets_him()
    {
        Invite(["阿飞", "借伞"]);
        Edit("阿飞");
        Tap(Person.m_oSpeak);
        Write(["伞借你，雨不借。"]);
        string settings = SaveData.PathOf("Setting");
        Begin(() => File.Delete(settings));
        // Each log line is turned into the mark that it contains and lines without one drop out,
        // so the comparison tests the order: first the welcome, then the greeting.
        Assert.Equal(["别人画的", "雨不借"], Log.Select(line => new[] { "别人画的", "雨不借" }.FirstOrDefault(line.Contains)).OfType<string>());
    }

    [Fact]
    public void What_brings_nothing_lists_no_reward()
    {
        Invite(["阿飞", "借伞"]);
        // A person who was just invited already has one answer, 新建, with an empty node behind it.
        Edit("阿飞", "新建");
        Assert.Equal("没有奖励", Person.m_oRewardL.Text);
        Tap(Person.m_oReward);
        Assert.Empty(Table.List_EMC);
    }

    [Fact]
    public void Only_whoever_draws_sees_the_answer_that_nobody_has_written_yet()
    {
        Invite(["阿飞", "借伞"]);
        string settings = SaveData.PathOf("Setting");
        Begin(() => File.Delete(settings)); // only the map comes to a friend
        Tap(Map.m_ListNPCBtn.Single());
        Assert.Equal(["返回"], Answers);
        // The open card has to go first, so that the next tap on the person builds a new one with
        // the maker's answers.
        Answer("返回");
        Tap(Tools.Redraw);
        Tap(Map.m_ListNPCBtn.Single());
        Assert.Contains("新建", Answers);
    }

    /// <summary>
    /// Picks an answer on the top card by its whole text. It needs an open card with just one
    /// button of that text, and fails if the button can't be reached.
    /// </summary>
    void Answer(string text)
    {
        Tap(Card!.Buttons.Single(button => button.Text == text));
        Session.Stage.Settle();
    }

    [Fact]
    public void Whoever_is_asked_to_come_from_elsewhere_comes_when_he_is_free_and_can_be_written_about_before()
    {
        MakePlace(1, 0);
        Invite(["阿飞", "借伞"]);
        GoTo(1, 0);
        Invite(["阿飞", "还伞"]);
        // He still stands at (0, 0) for his first event, so the second one can't show him here
        // yet.
        Assert.Contains(Log, line => line.Contains("阿飞眼下在", StringComparison.Ordinal)); // it stays to be read
        Tap(Tools.m_oEventList);
        // Rows of the event list begin with person and event, as in 阿飞_还伞. This way to his text
        // doesn't need him to be on the map.
        Tap(Table.List_EMC.Single(row => row.getV()[0].EndsWith("还伞", StringComparison.Ordinal)).Buttons.Single(button => button.Text == "写"));
        Assert.IsType<EM_PersonAction>(Desk.Right);
    }

    [Fact]
    public void Nothing_that_was_written_goes_without_a_question()
    {
        TellTheTale();
        Tap(Tools.m_oAddPerson);
        Tap(Table.List_EMC.Single(row => row.getV()[0] == "阿飞").Buttons.Single(button => button.Text == "删"));
        // Tapping beside the question and going back both mean to write on: the table keeps its
        // changed row, and the files still hold 阿飞.
        foreach (Action writeOn in (Action[])[() => ConfirmWin.GI()!.TapGround(), () => ConfirmWin.GI()!.Back()])
        {
            Tap(Table.m_oClose);
            writeOn();
            Session.Stage.Settle();
            Assert.Single(Table.List_EMC);
            Assert.Contains(Tools.Files.Persons.Values, person => person.name == "阿飞");
        }
        Tap(Table.m_oClose);
        // Yes to saving leads to a second question, because saving would also lose the words
        // behind the deleted person. No to that one leaves the table open and the files as they
        // were.
        Tap(ConfirmWin.GI()!.m_oOk);
        Assert.Contains("真要删掉么", ConfirmWin.GI()!.m_oTitleL.Text);
        Tap(ConfirmWin.GI()!.m_oCancel);
        // This time the maker turns to another table instead of closing, and that wish must
        // outlive both questions.
        Table.List_EMC[0].listD[1].Write("看船");
        Tap(Tools.m_oEventList);
        Tap(ConfirmWin.GI()!.m_oOk);
        Assert.Contains("真要删掉么", ConfirmWin.GI()!.m_oTitleL.Text);
        Assert.Contains(Tools.Files.Persons.Values, person => person.name == "阿飞");
        // Only now is the table saved: 阿飞 is gone, and 妹妹 has the event that was written into her
        // row.
        Tap(ConfirmWin.GI()!.m_oOk);
        Assert.Equal(["妹妹_看船"], Tools.Files.Persons.Keys);
        Assert.Equal("事件列表", Table.Title); // what he had turned to
    }

    [Fact]
    public void What_was_written_behind_the_first_answer_does_not_go_without_a_question()
    {
        Invite(["阿飞", "借伞"]);
        Edit("阿飞", "新建");
        Tap(Person.m_oSpeak);
        Write(["伞借你，雨不借。"]);
        // Inviting nobody empties the table and saves it. The words lie one answer deep, and even
        // so they must be asked about before the person goes.
        Invite();
        Assert.Contains("真要删掉么", ConfirmWin.GI()!.m_oTitleL.Text);
        Assert.Equal(["阿飞_借伞"], Tools.Files.Persons.Keys);
    }

    [Fact]
    public void Of_several_things_that_somebody_may_say_each_is_heard()
    {
        Invite(["阿飞", "借伞"]);
        Edit("阿飞", "新建");
        Tap(Person.m_oSpeak);
        Write(["伞借你。"], ["雨不借。"]);
        Tap(Person.m_oAction);
        Write(["谢他"]);
        Tap(Person.m_oClose);
        Tap(Tools.m_oOpenAction);
        // Two talks must bring both lines, so no line may be repeated before the other was heard.
        // Which comes first doesn't matter, hence the set and the sorting.
        HashSet<string> heard = [];
        for (int talk = 0; talk < 2; talk++)
        {
            Tap(Map.m_ListNPCBtn.Single());
            Answer("新建");
            heard.Add(Card!.m_oLabel.Text);
            Answer("谢他");
        }
        Assert.Equal(["“伞借你。”", "“雨不借。”"], heard.Order());
    }

    [Fact]
    public void Whoever_leaves_the_desk_is_asked_about_each_thing_that_he_has_not_saved()
    {
        GoTo(0, 0);
        Assert.IsType<EM_MapOne>(Desk.Right).m_oTitle.Text = "渡口";
        bool hasLeft = false;
        // Leave hands itself over as what to do afterwards. MayLeave returns false while it asks,
        // and once the question is answered Leave runs again and sets hasLeft to true.
        void Leave() => hasLeft = Desk.MayLeave(Leave);
        Leave();
        Session.Stage.Settle();
        Assert.False(hasLeft);
        Tap(ConfirmWin.GI()!.m_oOk);
        Assert.Equal((true, "渡口"), (hasLeft, Tools.Files.At((0, 0))!.name));
        Tap(Tools.m_oAddPerson);
        Tap(Table.m_oAdd);
        Table.List_EMC[0].listD[0].Write("阿飞");
        Tap(Tools.GoBack);
        Assert.Null(StartMenu.GI());
        // No gives up the unsaved row but not the wish to leave, so the start menu opens.
        Tap(ConfirmWin.GI()!.m_oCancel);
        Assert.NotNull(StartMenu.GI());
    }

    [Fact]
    public void Nobody_gives_up_what_was_written_for_a_table_that_cannot_be_saved()
    {
        TellTheTale();
        MakePlace(1, 0);
        GoTo(1, 0);
        Invite(["凌霸", "看船"]);
        GoTo(0, 0);
        // This table would drop 阿飞 with his tale and repeat an event that exists at (1, 0). The
        // repetition is found first, so nobody is asked to give up a tale for a table that is
        // refused anyway.
        Invite(["凌霸", "看船"]);
        Assert.Equal((null, "已经存在此事件"), (ConfirmWin.GI(), Told));
    }

    [Fact]
    public void Nobody_is_asked_to_save_a_row_in_which_nothing_stands()
    {
        Tap(Tools.m_oAddPerson);
        Tap(Table.m_oAdd);
        Tap(Table.m_oClose);
        Assert.Equal((null, null), (ConfirmWin.GI(), EM_ChangeData.GI()));
    }

    [Fact]
    public void Whoever_gets_another_event_in_a_new_row_keeps_his_tale_until_its_maker_gives_it_up()
    {
        TellTheTale();
        // The old row is deleted and a new one added, which doesn't count as renaming the event
        // even though the person is the same. The tale would be lost, so there is a question.
        Invite(["阿飞", "还伞"]);
        Assert.Contains("真要删掉么", ConfirmWin.GI()!.m_oTitleL.Text);
        Tap(ConfirmWin.GI()!.m_oOk);
        Assert.Equal(["阿飞_还伞"], Tools.Files.Persons.Keys);
    }

    [Fact]
    public void Whoever_turns_from_a_half_written_table_to_something_else_is_asked_first()
    {
        MakePlace(1, 0);
        Tap(Tools.m_oAddPerson);
        Tap(Table.m_oAdd);
        // The list to pick from takes the place of the table; picking somebody leads back to the
        // half-written row with his name in it.
        Tap(Table.List_EMC[0].Buttons.Single(button => button.Text == "挑"));
        Tap(Table.List_EMC.Single(row => row.getV()[0] == "叶知秋").Buttons.Single()); // also who has never been in the village
        Table.List_EMC[0].listD[1].Write("借伞");
        // The table stays open during the walk and still belongs to (0, 0).
        GoTo(1, 0);
        Tap(Table.List_EMC[0].Buttons.Single(button => button.Text == "挑"));
        // The maker turns away while the list to pick from is open, and yes must save the row that
        // waits behind it.
        Tap(Tools.m_oEventList);
        Tap(ConfirmWin.GI()!.m_oOk);
        Assert.Equal(("事件列表", "叶知秋_借伞"), (Table.Title, Table.List_EMC.Single().getV()[0]));
        Assert.DoesNotContain(Log, line => line.Contains("眼下在", StringComparison.Ordinal)); // he stands where he was asked to, though his maker has gone on
    }

    [Fact]
    public void What_somebody_says_is_headed_by_the_place_where_he_says_it()
    {
        Name("茶棚");
        Invite(["阿飞", "借伞"]);
        MakePlace(1, 0);
        GoTo(1, 0);
        Name("渡口");
        Invite(["阿飞", "还伞"]); // he still stands in the teahouse
        // Both tales are opened from the event list, so neither the maker's place nor the person's
        // can stand in for the place of the event.
        foreach (var (tale, place) in (ReadOnlySpan<(string, string)>)[("阿飞_借伞", "茶棚"), ("阿飞_还伞", "渡口")])
        {
            Tap(Tools.m_oEventList);
            Tap(Table.List_EMC.Single(row => row.getV()[0] == tale).Buttons.Single(button => button.Text == "写"));
            Assert.EndsWith(" " + place, Person.m_oA_ListTitleL.Text);
        }
    }

    [Fact]
    public void Whoever_has_nothing_to_say_yet_lets_himself_be_left()
    {
        Invite(["阿飞", "借伞"]);
        Tap(Map.m_ListNPCBtn.Single());
        Answer("新建");
        // The empty node answers with a hint on how to write something, and 返回 is the way out.
        Assert.Contains("打开行动", Card!.m_oLabel.Text, StringComparison.Ordinal);
        Answer("返回");
        Assert.Null(Card);
    }

    /// <summary>
    /// Speech gets quotation marks, and marks inside it become single ones. A line wholly in
    /// brackets is a deed and loses the brackets, while one that only begins with a bracket is
    /// still speech. A deed that quotes somebody stays as written.
    /// </summary>
    [Theory]
    [InlineData("（小声）伞借你。", "“（小声）伞借你。”")]
    [InlineData("（他递过来一把伞。）", "他递过来一把伞。")]
    [InlineData("阿飞递过来一把伞：“借你。”", "阿飞递过来一把伞：“借你。”")]
    [InlineData("好。“伞”字我写大些。", "“好。‘伞’字我写大些。”")]
    public void A_card_tells_words_from_deeds(string written, string read)
    {
        Invite(["阿飞", "借伞"]);
        Edit("阿飞", "新建");
        Tap(Person.m_oSpeak);
        Write([written]);
        Tap(Person.m_oAction);
        Write(["谢他"]);
        Tap(Person.m_oClose);
        Tap(Tools.m_oOpenAction);
        Tap(Map.m_ListNPCBtn.Single());
        Answer("新建");
        Assert.Equal(read, Card!.m_oLabel.Text);
    }

    [Fact]
    public void What_was_written_about_a_place_stays_when_its_maker_goes_on()
    {
        // Fetches the page anew each time, since walking on puts the page of another place on the
        // right.
        EM_MapOne Page() => Assert.IsType<EM_MapOne>(Desk.Right);
        MakePlace(1, 0);
        GoTo(0, 0);
        Page().m_oTitle.Text = "茶棚";
        // Walking to another place saves the title without a question; closing the page and
        // turning to a table both ask.
        GoTo(1, 0);
        Assert.Equal(("茶棚", ""), (Tools.Files.At((0, 0))!.name, Page().m_oTitle.Text)); // and the page is about the next one
        Page().m_oTitle.Text = "渡口";
        Tap(Page().m_oClose);
        Tap(ConfirmWin.GI()!.m_oOk);
        Assert.Equal(("渡口", null), (Tools.Files.At((1, 0))!.name, Desk.Right));
        GoTo(1, 0);
        Page().m_oTitle.Text = "石桥";
        Tap(Tools.m_oEventList);
        Tap(ConfirmWin.GI()!.m_oCancel); // he turns to something else, and doesn't want it
        Assert.Equal(("渡口", Table), (Tools.Files.At((1, 0))!.name, Desk.Right));
    }

    [Fact]
    public void A_small_world_is_made_played_changed_and_found_again()
    {
        DrawFivePlaces();
        TellTheTale();
        Assert.Equal([], Problems());

        double stones = Player.getLS_Num();
        Tap(Map.m_ListNPCBtn.Single(person => person.Name == "阿飞"));
        Assert.Equal(["借伞", "切磋", "返回"], Answers);
        Answer("借伞");
        Assert.Equal("“伞借你，雨不借。”", Card!.m_oLabel.Text);
        Answer("谢他");
        // A short reply may come between the answer and the end of the talk, and then it has to be
        // passed first.
        if (Card is { IsReply: true }) Answer("继续");
        Assert.Null(Card);
        Assert.Equal(stones + 5, Player.getLS_Num());

        // With this setting the fight is over within the answer, so the reward can be checked at
        // once.
        ManageSetting.GI().SetInt("FastBattle", 1);
        double coins = Player.m_uTongQian;
        Tap(Map.m_ListNPCBtn.Single(person => person.Name == "阿飞"));
        Answer("切磋");
        Assert.Equal((70, "你获得了 70铜钱。"), (Player.m_uTongQian - coins, Told));
        Tap(Map.m_ListNPCBtn.Single(person => person.Name == "阿飞"));
        // A fight that was won stays in the list but can't be had twice.
        Assert.Equal((false, "做过了"), (Card!.Buttons[1].IsEnabled, Card.Buttons[1].Price));
        CharacterManage.GI().RemoveAllCharacterWin();

        Edit("阿飞");
        Tap(Person.m_oAction);
        // 切磋 is written again by the same name and keeps its fight; 借伞 is missing, so the question
        // names that one alone.
        Write(["切磋"], ["道别"]);
        Assert.Contains("“借伞”后头的话都写好了", ConfirmWin.GI()!.m_oTitleL.Text);
        Tap(ConfirmWin.GI()!.m_oOk);
        Begin();
        Assert.Empty(Directory.GetFiles(Path.Combine(folder, "save"), "above*")); // nobody has been there
        // Places without a name of their own are called 新建.
        Assert.Equal(["渡口", "茶棚", "新建", "新建", "新建"], new[] { (0, 0), (1, 0), (0, 1), (-1, 0), (2, 0) }.Select(cell => Map.getPosD_ByPos(cell)!.name));
        Assert.Equal((1, 0), Map.getNowPos());
        // The tool was left on by Edit, and the reopened editor remembers that.
        Tap(Tools.m_oOpenAction);
        Tap(Map.m_ListNPCBtn.Single(person => person.Name == "阿飞"));
        // 返回 isn't offered this time: nothing is written behind 道别, so that answer already ends
        // the talk.
        Assert.Equal(["切磋", "道别"], Answers);
        Assert.Equal([], Problems());
    }

    [Fact]
    public void A_place_looks_as_its_maker_has_chosen_whatever_its_name_speaks_of()
    {
        // The last argument tells which pictures exist. The chosen icon comes first; if it is
        // empty or there is no picture of it, the name decides.
        foreach (var (icon, seen) in (ReadOnlySpan<(string, string)>)[("商店", "商店"), ("", "茶棚"), ("没有画", "茶棚")])
            Assert.Equal(seen, MapWords.GI().Woodcut("茶棚", icon, mark => mark is "茶棚" or "商店"));
    }

    [Fact]
    public void Who_deletes_the_ground_under_his_feet_is_where_he_was_before()
    {
        MakePlace(1, 0);
        // Marks lie on the eight cells around the present place, corners included, and one of
        // these is taken: 8 - 1 = 7.
        Assert.Equal(7, Desk.listNewPlace.Count);
        GoTo(1, 0);
        MakePlace(1, 1);
        GoTo(1, 1);
        Tap(Tools.m_oDelPlace);
        // While the tool for deleting is on, a tap on a place asks to delete it instead of going
        // there.
        GoTo(1, 1);
        Tap(ConfirmWin.GI()!.m_oOk);
        Assert.Equal((1, 0), Map.getNowPos());
        Assert.Equal(2, Map.getKuang().Count);
    }

    /// <summary>Three in a row, or four in a square.</summary>
    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void Whoever_deletes_the_only_road_to_a_place_reads_it_before(bool isSquare, bool isCut)
    {
        // Roads run along the sides of cells and not over corners. Without (1, 0), the way from
        // (0, 0) to (1, 1) is cut, unless (0, 1) offers a way round.
        MakePlace(1, 0);
        GoTo(1, 0);
        MakePlace(1, 1);
        if (isSquare) MakePlace(0, 1);
        Tap(Tools.m_oDelPlace);
        GoTo(1, 0);
        Assert.Equal(isCut, ConfirmWin.GI()!.m_oTitleL.Text.Contains("路也断在这儿"));
    }

    [Fact]
    public void Whoever_cuts_himself_off_from_his_tale_stands_in_it_afterwards()
    {
        MakePlace(1, 0);
        GoTo(1, 0);
        MakePlace(2, 0);
        GoTo(2, 0);
        MakePlace(3, 0);
        GoTo(0, 0);
        Tap(Tools.m_oDelPlace);
        GoTo(1, 0);
        // Deleting (1, 0) leaves (0, 0) alone and (2, 0) joined to (3, 0). The ground under the
        // maker remains, and he is still moved to the larger part.
        Tap(ConfirmWin.GI()!.m_oOk);
        Assert.Equal((2, 0), Map.getNowPos());
    }

    [Fact]
    public void Whoever_makes_a_place_no_road_leads_to_reads_it()
    {
        bool IsTold() => Log.Exists(line => line.Contains("客人走不过来", StringComparison.Ordinal));
        MakePlace(1, 0);
        Assert.False(IsTold());
        // (-1, 1) touches (0, 0) only at a corner, so it can be made but not walked to.
        MakePlace(-1, 1);
        Assert.True(IsTold());
    }

    [Fact]
    public void Who_deletes_all_the_ground_he_knows_stands_where_some_is_left()
    {
        MakePlace(0, 1);
        MakePlace(1, 0);
        GoTo(1, 0);
        Tap(Tools.m_oDelPlace);
        // Clicks and single steps take the place of Tap, which would wait until the map is at
        // rest. The second deletion thus meets a map that is still moving after the first.
        foreach (int x in (int[])[0, 1]) // faster than the map glides
        {
            Map.getKuang()[ExploreManage.getPosS(x, 0)].Click();
            Session.Stage.Step();
            ConfirmWin.GI()!.m_oOk.Click();
            Session.Stage.Step();
        }
        Session.Stage.Settle();
        Assert.Equal((0, 1), Map.getNowPos());
        // The ground he ends on must be a real place: somebody invited there has to appear.
        Invite(["阿飞", "借伞"]);
        Assert.Equal("阿飞", Map.m_ListNPCBtn.Single().Name);
    }

    [Fact]
    public void An_event_that_is_off_hides_its_person_and_the_list_leads_to_him()
    {
        MakePlace(1, 0);
        GoTo(1, 0);
        Invite(["阿飞", "借伞"]);
        GoTo(0, 0);
        Tap(Tools.m_oEventList);
        Tap(Table.List_EMC[0].Buttons.Single(button => button.Text == "跳转"));
        Assert.Equal((1, 0), Map.getNowPos());
        // The last cell of a row in the event list switches the event on or off.
        Table.List_EMC[0].listD[^1].Write("0");
        Tap(Table.m_oSave);
        Assert.Empty(Map.m_ListNPCBtn);
        // The person isn't counted among those present but among the hidden ones.
        Assert.Equal((0, 1), (Map.getNowKuang().num, Map.getNowKuang().m_oHideNum));
        Begin();
        Assert.Empty(Map.m_ListNPCBtn);
        Tap(Tools.m_oAddPerson);
        // A changed event takes its switch along, both to the new word and back to the old one.
        // Only a 1 in the event list brings the person back.
        Table.List_EMC[0].listD[1].Write("借把伞");
        Tap(Table.m_oSave);
        Assert.Empty(Map.m_ListNPCBtn); // another word turns nothing on
        Tap(Tools.m_oAddPerson);
        Table.List_EMC[0].listD[1].Write("借伞");
        Tap(Table.m_oSave);
        Assert.Empty(Map.m_ListNPCBtn); // nor the one with which it was on
        Tap(Tools.m_oEventList);
        Table.List_EMC[0].listD[^1].Write("1");
        Tap(Table.m_oSave);
        Assert.Equal("阿飞", Map.m_ListNPCBtn.Single().Name);
    }

    [Fact]
    public void What_was_had_once_can_be_had_again_when_its_maker_wants_it()
    {
        Invite(["阿飞", "借伞"]);
        Edit("阿飞", "新建");
        Tap(Person.m_oReward);
        Write(["铜钱", "70", "0", "0"]);
        Tap(Person.m_oClose);
        Tap(Tools.m_oOpenAction);
        double coins = Player.m_uTongQian;
        Tap(Map.m_ListNPCBtn.Single());
        Answer("新建");
        if (Card is { IsReply: true }) Answer("继续");
        Tap(Map.m_ListNPCBtn.Single());
        // What was given is marked as had, and its answer is greyed out.
        Assert.False(Card!.Buttons.Single(button => button.Text == "新建").IsEnabled);
        Answer("返回");
        Assert.Equal(70, Player.m_uTongQian - coins);
        Tap(Tools.m_oFB_EventList);
        Assert.Equal("阿飞_借伞_新建", Table.List_EMC.Single().getV()[0]);
        // Saving this list empty forgets what was had, so the same gift comes again: 70 + 70 =
        // 140.
        Write();
        Assert.Equal("上传成功", Told);
        Tap(Map.m_ListNPCBtn.Single());
        Answer("新建");
        Assert.Equal(140, Player.m_uTongQian - coins);
    }

    [Fact]
    public void Whatever_is_offered_as_a_gift_can_be_given()
    {
        Name("村口");
        Invite(["阿飞", "初遇"]);
        Edit("阿飞", "新建");
        Tap(Person.m_oReward);
        // One row for each thing in the game's own list, so a new thing there is tested without a
        // change here. The table closes once it is saved, so null below means that no row was
        // refused.
        Write([.. ManageExplains.GI().getDicExplains().Values.Where(goods => goods.IsThing).Select(goods => new[] { goods.name, "1", "0", "0" })]);
        Assert.Null(EM_ChangeData.GI());
    }

    [Fact]
    public void Whoever_was_hurt_is_healed_by_a_tap()
    {
        Player.m_uPD_NowHP = 3;
        Tap(Tools.fullHP);
        // Full health is kept as -1 and not as a number of points.
        Assert.Equal(("满血 成功", -1), (Told, Player.m_uPD_NowHP));
    }

    [Fact]
    public void Whoever_is_not_close_enough_is_greeted_by_nobody()
    {
        Invite(["阿飞", "借伞"]);
        Edit("阿飞");
        Assert.Equal(("0", "100"), (Person.m_oMinF.Text, Person.m_oMaxF.Text));
        Person.m_oMinF.Text = "50";
        Tap(Person.m_oA_Info_Save);
        Tap(Person.m_oClose);
        Tap(Tools.m_oOpenAction);
        Assert.Null(ManageCharacterAction.GI().getPriorityAction("阿飞"));
        // 30 more is enough to reach the bound of 50 that was missed before, so he starts
        // somewhere from 20 up to just below 50.
        ManageSave.GI().AddFriend("阿飞", 30);
        Tap(Map.m_ListNPCBtn.Single());
        Assert.Equal(["新建"], Answers);
    }

    [Fact]
    public void Whoever_takes_somebodys_place_says_what_he_has_said()
    {
        TellTheTale();
        Tap(Tools.m_oAddPerson);
        var (first, second) = (Table.List_EMC.Single(row => row.getV()[0] == "阿飞"), Table.List_EMC.Single(row => row.getV()[0] == "妹妹"));
        // The cells are changed in place because Write deletes the rows, and the tales with them.
        // 阿飞 is an old name in one row and a new one in the other, so both tales must move without
        // one covering the other.
        first.listD[0].Write("林依凝");
        second.listD[0].Write("阿飞"); // and he hers
        Tap(Table.m_oSave);
        Assert.Null(ConfirmWin.GI());
        Assert.Equal([], Problems());
        Tap(Map.m_ListNPCBtn.Single(person => person.Name == "林依凝"));
        Answer("借伞");
        Assert.Equal("“伞借你，雨不借。”", Card!.m_oLabel.Text);
    }

    [Fact]
    public void Whoever_has_become_close_can_be_asked_for_more()
    {
        Invite(["阿飞", "喝酒"]);
        Edit("阿飞");
        Tap(Person.m_oAction);
        Write(["陪他喝"], ["问他的事"]);
        Tap(Person.m_oA_InfoBack);
        Tap(Person.A_listP.SelectMany(node => node.Answers).Single(one => one.Text == "问他的事"));
        // 500 lies above the upper bound, so the way back is barred and the page stays open. 50 is
        // accepted, and going back saves it.
        Person.m_oMinF.Text = "500";
        Tap(Person.m_oA_InfoBack);
        Assert.Equal(EM_PersonPage.Action, Person.Shown);
        Person.m_oMinF.Text = "50";
        Tap(Person.m_oA_InfoBack); // nobody has to look for its button
        Tap(Person.m_oClose);
        Tap(Tools.m_oOpenAction);
        Tap(Map.m_ListNPCBtn.Single());
        Assert.Equal(["陪他喝"], Answers);
        // Ends the first talk, so that the next card is made after the friendship has grown.
        Answer("陪他喝");
        ManageSave.GI().AddFriend("阿飞", 30);
        Tap(Map.m_ListNPCBtn.Single());
        Assert.Equal(["陪他喝", "问他的事"], Answers);
    }

    [Fact]
    public void Who_may_be_challenged_is_kept_when_one_goes_on_to_the_end_of_the_fight()
    {
        TellTheTale();
        Edit("阿飞");
        Tap(Person.m_oA_InfoBack);
        Tap(Person.A_listP[0].Answers.Single(one => one.Text == "切磋"));
        Person.m_oMinF.Text = "50";
        // Going on to the won fight must save the bound first, because the same field is then used
        // for another node.
        Tap(Person.m_oBattleWin);
        Tap(Person.m_oA_InfoBack);
        Assert.Equal("50", Person.m_oMinF.Text);
    }

    [Fact]
    public void Whoever_turns_away_from_bounds_of_friendship_is_asked_about_them()
    {
        Invite(["阿飞", "借伞"]);
        Edit("阿飞");
        Person.m_oMinF.Text = "50";
        Tap(Person.m_oSpeak);
        Tap(Table.m_oAdd);
        Table.List_EMC[0].listD[0].Write("你先。");
        // Two things are unsaved, the line in the table and the bounds on the page behind it. They
        // are asked about one after the other, the table first, and a no to one doesn't decide the
        // other.
        Tap(Tools.m_oEventList);
        Tap(ConfirmWin.GI()!.m_oCancel); // he gives up the line, not the bounds
        Tap(ConfirmWin.GI()!.m_oOk);
        Assert.Equal((50, "事件列表"), (Tools.Files.Actions["阿飞_借伞"].minFriend, Table.Title));
    }

    [Fact]
    public void Whoever_deletes_several_people_reads_whose_words_he_loses()
    {
        Invite(["阿飞", "借伞"], ["妹妹", "等船"]);
        foreach (string name in (string[])["阿飞", "妹妹"])
        {
            Edit(name, "新建");
            Tap(Person.m_oSpeak);
            Write(["雨不借。"]);
        }
        // Both persons go with one save, and a single question must name them both.
        Invite();
        Assert.StartsWith("阿飞、妹妹在这儿说的话", ConfirmWin.GI()!.m_oTitleL.Text);
    }

    /// <summary>
    /// A chance of 1 means that the reward nearly always stays out. Only things that would have
    /// pleased the player are put down to bad luck, so not a loss of friendship, a fight or the end
    /// of the talk.
    /// </summary>
    [Theory]
    [InlineData("铜钱", "5", true)]
    [InlineData("好友度", "5", true)]
    [InlineData("好友度", "-5", false)]
    [InlineData("战斗", "1", false)]
    [InlineData("关闭对话框", "1", false)]
    public void Only_for_a_gift_that_stayed_out_luck_is_to_blame(string reward, string amount, bool isGift)
    {
        Invite(["阿飞", "借伞"]);
        Edit("阿飞", "新建");
        Tap(Person.m_oReward);
        Write([reward, amount, "1", "0"]);
        Tap(Person.m_oClose);
        Tap(Tools.m_oOpenAction);
        Tap(Map.m_ListNPCBtn.Single());
        // Set right before the answer, so that opening the card can't change what is drawn.
        Session.Randoms.Seed = 1; // one time in a hundred it comes
        Answer("新建");
        Assert.Equal(isGift, Log.Any(line => line.Contains("手气", StringComparison.Ordinal)));
    }

    [Fact]
    public void A_gift_in_place_of_a_fight_that_was_won_can_be_had()
    {
        ManageSetting.GI().SetInt("FastBattle", 1);
        Invite(["阿飞", "比剑"]);
        // The second round puts a gift into the same node whose fight was won in the first. That
        // the fight is done with must not bar the gift.
        foreach (var (reward, told) in (ReadOnlySpan<(string, string)>)[("战斗", "你获得了 70铜钱。"), ("铜钱", "你获得了 5铜钱。")])
        {
            Edit("阿飞", "新建");
            Tap(Person.m_oReward);
            Write([reward, "5", "0", "0"]);
            if (reward == "战斗")
            {
                Tap(Person.m_oBattleWin);
                Tap(Person.m_oReward);
                Write(["铜钱", "70", "0", "0"]);
            }
            Tap(Person.m_oClose);
            Tap(Tools.m_oOpenAction);
            Tap(Map.m_ListNPCBtn.Single());
            Answer("新建");
            Assert.Equal(told, Told);
        }
    }

    [Fact]
    public void Whoever_writes_one_answer_over_the_next_is_asked_before_its_tale_is_lost()
    {
        TellTheTale();
        Edit("阿飞");
        Tap(Person.m_oAction);
        // The first row takes the word of the second, which itself becomes 道别. Two tales now claim
        // 切磋, and the one behind 借伞 would be lost.
        Table.List_EMC[0].listD[0].Write("切磋");
        Table.List_EMC[1].listD[0].Write("道别");
        Tap(Table.m_oSave);
        Assert.Contains("“借伞”后头的话", ConfirmWin.GI()?.m_oTitleL.Text);
    }

    [Fact]
    public void What_was_given_up_does_not_come_back_with_the_same_word()
    {
        TellTheTale();
        Edit("阿飞");
        Tap(Person.m_oAction);
        Write(["切磋"]);
        Tap(ConfirmWin.GI()!.m_oOk);
        Tap(Person.m_oAction);
        // 借伞 is written anew after its tale was given up, so its node must begin empty.
        Write(["切磋"], ["借伞"]);
        Assert.False(Tools.Files.IsWritten("阿飞_借伞_借伞"));
    }

    [Fact]
    public void Whoever_mends_a_word_keeps_the_tale_behind_it()
    {
        TellTheTale();
        Edit("阿飞");
        Tap(Person.m_oAction);
        // Changing the cell of an existing row counts as mending a word, so the tale moves to the
        // new key. The event is renamed next, which changes the key once more.
        Table.List_EMC[0].listD[0].Write("借把伞");
        Tap(Table.m_oSave);
        Tap(Tools.m_oAddPerson);
        Table.List_EMC[0].listD[1].Write("躲雨");
        Tap(Table.m_oSave);
        Tap(Tools.m_oOpenAction);
        Begin();
        Assert.Equal([], Problems());

        Tap(Map.m_ListNPCBtn.Single(person => person.Name == "阿飞"));
        Assert.Equal(["借把伞", "切磋", "返回"], Answers);
        Answer("借把伞");
        Assert.Equal("“伞借你，雨不借。”", Card!.m_oLabel.Text);
        Answer("谢他");
        // The reward must have moved with the words, and so must the money for the won fight
        // further down.
        Assert.Equal(5, Player.getLS_Num());
        ManageSetting.GI().SetInt("FastBattle", 1);
        if (Card is { IsReply: true }) Answer("继续");
        Tap(Map.m_ListNPCBtn.Single(person => person.Name == "阿飞"));
        Answer("切磋");
        Assert.Equal("你获得了 70铜钱。", Told);
    }

    [Fact]
    public void Somebody_with_two_events_stays_where_the_first_one_is_and_says_only_what_belongs_there()
    {
        MakePlace(1, 0);
        Invite(["阿飞", "借伞"]);
        GoTo(1, 0);
        Invite(["阿飞", "还伞"]);
        GoTo(0, 0);
        // Writes the same event again beside a new person. Its key stays the same, so nothing is
        // lost and no question comes.
        Invite(["阿飞", "借伞"], ["妹妹", "等船"]);
        Assert.Equal(["阿飞", "妹妹"], Map.m_ListNPCBtn.Select(person => person.Name));
        Edit("阿飞");
        (Person.m_oMinF.Text, Person.m_oMaxF.Text) = ("50", "100");
        Tap(Person.m_oA_Info_Save);
        Tap(Person.m_oClose);
        Tap(Tools.m_oOpenAction);
        Tap(Map.m_ListNPCBtn[0]);
        // His event here asks for more friendship than he has. The answer from his other event,
        // which has no such bound, must not slip in.
        Assert.Equal(["返回"], Answers);
    }

    [Fact]
    public void Whoever_helps_in_a_fight_can_be_looked_at_before_and_is_no_help_to_himself()
    {
        Invite(["阿飞", "比剑"]);
        Edit("阿飞", "新建");
        Tap(Person.m_oReward);
        Write(["战斗", "1", "0", "0"]);
        Tap(Person.m_oDF);
        Write(["鹅"], ["樊铁匠"]);
        Tap(Person.m_oClose);
        Tap(Tools.m_oOpenAction);
        Tap(Map.m_ListNPCBtn.Single());
        Answer("新建");
        Answer("鹅");
        Assert.Equal("鹅", Card!.getCharacterName());
        // The first step back leads from the helper to the card of the fight, the second out of
        // the talk.
        Answer("返回");
        Answer("返回");
        Tap(Tools.m_oAddPerson);
        // The helper 樊铁匠 now takes the place of the one who is fought, so he must drop out of the
        // list of helpers.
        Table.List_EMC[0].listD[0].Write("樊铁匠");
        Tap(Table.m_oSave);
        Assert.Equal(["鹅"], Tools.Files.Actions["樊铁匠_比剑"].roleNames!);
    }

    [Fact]
    public void Whoever_was_beaten_can_be_healed()
    {
        ManageSetting.GI().SetInt("FastBattle", 1);
        Invite(["欧阳立", "比剑"]);
        Edit("欧阳立");
        Tap(Person.m_oAction);
        Write(["比剑"], ["再比"]);
        foreach (string answer in (string[])["比剑", "再比"])
        {
            Edit("欧阳立", answer);
            Tap(Person.m_oReward);
            Write(["战斗", "1", "0", "0"]);
        }
        Tap(Person.m_oClose);
        Tap(Tools.m_oOpenAction);
        // The first fight leaves the player too weak, and the second answer must then be refused
        // with advice and without a card left open.
        foreach (string answer in (string[])["比剑", "再比"])
        {
            Tap(Map.m_ListNPCBtn.Single());
            Answer(answer);
        }
        Assert.Equal("你需要休息才能继续战斗。左边的“回满气血”管这个。", Told);
        Assert.Null(Card);
        Tap(Tools.fullHP);
        Assert.Equal(-1, Player.m_uPD_NowHP);
    }

    [Fact]
    public void A_table_belongs_to_the_place_where_it_was_opened_and_a_walk_is_remembered()
    {
        MakePlace(1, 0);
        Tap(Tools.m_oAddPerson);
        GoTo(1, 0);
        Write(["阿飞", "借伞"]);
        // The rows were written while the maker stood on (1, 0), but they go to (0, 0), where the
        // table was opened.
        Assert.Equal("阿飞", Tools.Files.PersonsAt((0, 0)).Single().name);
        Tap(Tools.m_oOpenAction);
        // The second tap switches the tool off again, and that is the state the reopened editor
        // must show.
        Tap(Tools.m_oOpenAction);
        // Also if the program ends at once.
        Assert.Contains("\"x\": 1", G_Fun.getObFromJosn<Dictionary<string, string>>(SaveFiles.Read(SaveData.PathOf("Setting")))!["EM_C_Setting"]);
        Begin();
        Assert.Equal((1, 0), Map.getNowPos());
        Assert.False(Tools.m_oOpenAction.IsChosen);
    }

    [Fact]
    public void Whatever_a_hand_has_written_into_a_condition_can_be_read_in_the_table()
    {
        Invite(["阿飞", "借伞"]);
        // The condition has only two parts where the table expects more. The event is read from
        // there and not from the key, so 伞 is shown and not 借伞.
        Tools.Files.Persons["阿飞_借伞"].ShowCondiK = ["副本_伞"];
        Tap(Tools.m_oAddPerson);
        Assert.Equal(["阿飞", "伞"], Table.List_EMC.Single().getV());
    }

    [Fact]
    public void A_file_that_cannot_be_read_is_kept_aside_and_the_rest_goes_on()
    {
        MakePlace(1, 0);
        string places = Directory.GetFiles(Path.Combine(folder, "save", "100"), "config_place*").Single();
        File.WriteAllText(places, "{ half a");
        Begin();
        Assert.StartsWith("地图无法读取", ConfirmWin.GI()!.m_oTitleL.Text);
        Tap(ConfirmWin.GI()!.m_oOk);
        // The broken text is moved aside unchanged, so that its owner can still mend it.
        Assert.Equal("{ half a", File.ReadAllText(Directory.GetFiles(Path.GetDirectoryName(places)!, "*.bad").Single()));
        MakePlace(0, 1);
        // Only the first place is there again after the loss; with the new one that makes two.
        Assert.Equal(2, Map.getKuang().Count);
    }

    [Fact]
    public void Whoever_mends_the_places_of_his_map_finds_their_people_again()
    {
        Invite(["阿飞", "借伞"]);
        string maps = Path.Combine(folder, "save", "100"), places = Directory.GetFiles(maps, "config_place*").Single(), whole = File.ReadAllText(places);
        File.WriteAllText(places, "{ half a");
        Begin();
        // Without places the persons have nowhere to stand, so their file is put aside too instead
        // of being saved over.
        Assert.Empty(Tools.Files.Persons);
        while (ConfirmWin.GI() is { } told) Tap(told.m_oOk);
        MakePlace(1, 0); // meanwhile he can draw on
        Assert.Equal(2, Tools.Files.Places.Count);
        // Cuts off whatever was added after ".data", whose length is the 5, and so gives the files
        // their old names. They may cover what was drawn meanwhile. The whole places are written
        // afterwards, because the broken ones come back here too.
        foreach (string aside in Directory.GetFiles(maps, "*.bad")) File.Move(aside, aside[..(aside.IndexOf(".data", StringComparison.Ordinal) + 5)], overwrite: true);
        File.WriteAllText(places, whole);
        Begin();
        Assert.Equal("阿飞_借伞", Assert.Single(Tools.Files.Persons).Key);
    }

    [Fact]
    public void A_friend_who_gets_the_map_meets_whoever_its_maker_left_there()
    {
        Invite(["阿飞", "借伞"], ["妹妹", "等船"]);
        Tap(Tools.m_oEventList);
        Table.List_EMC[1].listD[^1].Write("0");
        Tap(Table.m_oSave);
        Session.Dispose();
        string given = Path.Combine(folder, "save", "100");
        // Only the folder of the map is handed over. The session is closed first, so that it
        // writes nothing after the deletion.
        foreach (string own in Directory.GetFiles(folder, "*", SearchOption.AllDirectories)) if (!own.StartsWith(given, StringComparison.Ordinal)) File.Delete(own);
        Begin();
        // 妹妹 was switched off, and this must travel with the map and not with the maker's
        // settings.
        Assert.Equal(["阿飞"], Map.m_ListNPCBtn.Select(person => person.Name));
    }

    [Fact]
    public void A_gift_whose_number_somebody_has_cut_out_by_hand_is_given_once()
    {
        TellTheTale();
        string actions = Directory.GetFiles(Path.Combine(folder, "save", "100"), "config_character_action*").Single();
        // Takes the list of amounts out of the file while the names of the rewards stay. A missing
        // amount then counts as 1, not as nothing and not as the 5 that was written.
        File.WriteAllText(actions, System.Text.RegularExpressions.Regex.Replace(File.ReadAllText(actions), @"""rewardNum"": \[[^]]*\],", ""));
        Begin();
        if (Tools.m_oOpenAction.IsChosen) Tap(Tools.m_oOpenAction);
        double stones = Player.getLS_Num();
        Tap(Map.m_ListNPCBtn.Single(person => person.Name == "阿飞"));
        Answer("借伞");
        Answer("谢他");
        Assert.Equal(stones + 1, Player.getLS_Num());
    }

    [Theory]
    [InlineData("战胜凌霸")]
    [InlineData("第三章结束")]
    [InlineData("游戏失败")]
    public void Whatever_a_friend_has_written_into_his_map_the_story_of_his_guest_stays_as_it_is(string chapter)
    {
        TellTheTale();
        string actions = Directory.GetFiles(Path.Combine(folder, "save", "100"), "config_character_action*").Single();
        File.WriteAllText(actions, File.ReadAllText(actions).Replace("灵石", chapter, StringComparison.Ordinal));
        // Two files stand for the guest's own story, its first slot and the morning one. The other
        // slots stay empty, so a save that shouldn't happen would show as a new file.
        string[] story = [.. SaveData.Slots(World.Story).Select(SaveData.PathOf)], own = [story[0], SaveData.PathOf(SaveData.MorningSlot)];
        foreach (string save in own) File.WriteAllText(save, "his own");
        Begin();
        if (Tools.m_oOpenAction.IsChosen) Tap(Tools.m_oOpenAction);
        Tap(Map.m_ListNPCBtn.Single(person => person.Name == "阿飞"));
        Answer("借伞");
        Answer("谢他");
        // The reward may open several pages in a row, so they are passed one by one. The bound of
        // nine keeps a page that doesn't close from holding up the test.
        for (int page = 0; page < 9 && Session.Stage.Top is CharacterWin or ContinuePlot; page++)
        {
            Session.Stage.Settle(6000);
            Session.Stage.Top!.Back();
        }
        // Waits for saves that are still being written, or one could arrive after the check.
        Session.Saves.Finish();
        Assert.Equal(own, story.Where(File.Exists));
        Assert.All(own, save => Assert.Equal("his own", File.ReadAllText(save)));
        Assert.False(Session.Stage.Top is GameEndWin { m_oAgain.IsShown: true }); // it would lead into his own story
    }

    /// <summary>
    /// In turn: a whole list is missing, the values of a condition are missing, one list is shorter
    /// than those beside it, and a name is gone while its comma stays.
    /// </summary>
    [Theory]
    [InlineData(@"""actionText"": \[[^]]*\],")]
    [InlineData(@"""ShowCondiV"": \[[^]]*\]")]
    [InlineData(@"(?<=""rewardRand"": \[\s*)0,")]
    [InlineData(@"(?<=""roleNames"": \[\s*)""鹅""(?=,)")]
    public void Whatever_a_hand_has_cut_out_of_the_files_the_map_opens_and_can_be_drawn_on(string cut)
    {
        TellTheTale();
        Edit("阿飞", "切磋");
        Tap(Person.m_oDF);
        Write(["鹅"], ["樊铁匠"]);
        // Finds the file by the text to be cut. Single also makes sure that the pattern still fits
        // exactly one file, so the test can't pass without cutting anything.
        string file = Directory.GetFiles(Path.Combine(folder, "save", "100")).Single(file => System.Text.RegularExpressions.Regex.IsMatch(File.ReadAllText(file), cut));
        File.WriteAllText(file, System.Text.RegularExpressions.Regex.Replace(File.ReadAllText(file), cut, ""));
        Begin();
        MakePlace(1, 0);
        Assert.Equal((2, 2), (Tools.Files.Places.Count, Map.m_ListNPCBtn.Count));
    }

    [Fact]
    public void Whoever_can_be_asked_to_come_is_somebody_of_whom_one_can_read()
    {
        var known = EM_Control.Known().ToList();
        Assert.Contains("三眼癞蛙", known.Select(one => one.Name));
        // Compares names instead of a count, so a failure tells who has no description.
        Assert.Empty(known.Where(one => one.Told.Length == 0).Select(one => one.Name));
    }
}
