/*
 * Plays short scenes of the story through the map and its cards, and checks which answers are
 * offered, what they are said to cost and what is told or remembered afterwards. A scene usually
 * picks a day with WakeUpOn and a place with Enter, plants memories under the prefix 副本_, and
 * fills purse or bag. Meet, Tap, TurnTo and Answer then lead the talk. Results are read from the
 * card on top, from Heard, or from the saved lines through TimesTold. Session, Player and Map are
 * shared by the steps of a scene, so their order matters: a card must be open before it is
 * answered, and the stage settles after a direct click.
 */
namespace Varnok.Tests;

/// <summary>A talk on the story's first morning, from the map.</summary>
public class StoryTalkTests : StoryFixture
{
    /// <summary>
    /// Single fails the test if the map shows no button of that name or two of them. The stage has
    /// to settle before the top card is read, or the card of the click might not be there yet.
    /// </summary>
    CharacterWin TurnTo(string name)
    {
        Map.m_ListNPCBtn.Single(button => button.Name == name).Click();
        Session.Stage.Settle();
        return Session.Cards.getTopWin()!;
    }

    /// <summary>
    /// Counts saved lines, not occurrences: a line that has the words twice counts once. The words
    /// may stand anywhere in the line, so they should be distinctive enough to match no other tale.
    /// </summary>
    static int TimesTold(string words) =>
        ManageSave.GI().getSaveData().m_oListAddText.Count(line => line.Contains(words));

    /// <summary>
    /// The dates show that a month has thirty days: sleep on day 2 ends on 1月3日, while sleep on day
    /// 30 ends on 2月1日. An answer that takes nothing has an empty price, not a zero.
    /// </summary>
    [Theory]
    [InlineData(2, "静坐看火", "1行动力 修真+6")]
    [InlineData(2, "躺一会儿", "1行动力 不累")]
    [InlineData(2, "睡到明天", "1月3日")]
    [InlineData(30, "睡到明天", "2月1日")]
    [InlineData(2, "翻你记的炭笔账", "")]
    public void An_answer_names_what_it_takes_and_when_one_wakes_up(int day, string answer, string price)
    {
        WakeUpOn(day);
        Assert.Equal(price, TurnTo("旧灶台").Buttons.Single(button => button.Text == answer).Price);
    }

    /// <summary>
    /// The purse is far fuller than the 5铜钱 of a bowl, so the second refusal can only come from the
    /// month and not from the money.
    /// </summary>
    [Fact]
    public void What_was_bought_and_is_sold_once_a_month_names_no_price_as_if_it_could_not_be_paid()
    {
        WakeUpOn(40);
        Player.setTongQian(100_000);
        // A local function and not a variable, because the card is opened anew by Tap and a button
        // kept from the first card would show its old state.
        ActionBtnClick Bowl() => Session.Cards.getTopWin()!.Buttons.Single(button => button.Text == "盛一碗带走");
        Meet("孙豆腐");
        Assert.Equal((true, "5铜钱"), (Bowl().IsEnabled, Bowl().Price));
        Answer("盛一碗带走");
        Tap("孙豆腐");
        Assert.Equal((false, "这个月做过了"), (Bowl().IsEnabled, Bowl().Price));
    }

    /// <summary>
    /// With 10,000 coins the fee of three thousand could be paid again, so the closed answer is due
    /// to the day alone. Its slip must give that reason in place of a price.
    /// </summary>
    [Fact]
    public void Whoever_was_paid_off_takes_no_second_fee_that_day()
    {
        const string pay = "交三千打发他";
        WakeUpOn(2);
        Player.setTongQian(10_000);
        Meet("疤六", pay);
        var again = TurnTo("疤六").Buttons.Single(button => button.Text == pay);
        Assert.Equal((false, "今天做过了"), (again.IsEnabled, again.Price));
    }

    /// <summary>
    /// A memory that one city's news has begun must not make the other city's news start in its
    /// middle. Two talks have to bring the beginning and the sequel of both, which makes four
    /// phrases, once each.
    /// </summary>
    [Fact]
    public void Whoever_has_news_of_two_cities_begins_both_at_the_beginning()
    {
        // The inner loop plants two memories for a city, for 盐井 for instance 副本_讯_盐井 and
        // 副本_盐井城_联合: the news itself and how the city stands.
        WakeUpOn(241);
        Enter(2, 1);
        foreach (string city in (string[])["盐井", "墨池"])
            foreach (string mark in (string[])["讯_" + city, city + "城_联合"]) ManageCharacterAction.AddFuBenCondi("副本_" + mark);
        Meet("妹妹", "谈话");
        Meet("妹妹", "谈话");
        foreach (string said in (string[])["盐井城送来", "糖纸我也寄", "墨池城的兵器", "最后一页是道歉"]) Assert.Equal(1, TimesTold(said));
    }

    /// <summary>
    /// The same rule as for the cities, with two small events. The order of the four phrases is not
    /// checked, only that none is skipped or repeated within two talks.
    /// </summary>
    [Fact]
    public void Whoever_tells_of_several_small_things_begins_each_at_the_beginning()
    {
        WakeUpOn(181);
        Enter(2, 1);
        foreach (string thing in (string[])["糖船", "吴大回家"]) ManageCharacterAction.AddFuBenCondi("副本_" + thing);
        Meet("妹妹", "谈话");
        Meet("妹妹", "谈话");
        foreach (string said in (string[])["古井前几天还了我一颗糖", "放在窗台上了", "吴家晚上有人唱曲儿", "第三段是骂他自己的"]) Assert.Equal(1, TimesTold(said));
    }

    /// <summary>
    /// The tale has variants that hang on other memories. With both bowls known, the line about a
    /// missing one must stay out, and the prefix 副本_ must not show up in the told text, where it
    /// would mean that a condition was printed with it.
    /// </summary>
    [Fact]
    public void Small_things_that_depend_on_others_are_told_without_their_conditions()
    {
        WakeUpOn(691);
        Enter(2, 1);
        foreach (string thing in (string[])["碗痕", "空碗在秦家"]) ManageCharacterAction.AddFuBenCondi("副本_" + thing);
        Meet("妹妹", "谈话");
        Assert.Equal((1, 0, 0), (TimesTold("对上的是赌馆老板抱来的那只"), TimesTold("还差一只没见过的"), TimesTold("副本_")));
    }

    /// <summary>
    /// The answer is given once while it still fits, then the talk with 韩三娘 changes the situation.
    /// Only the third visit is the test: the answer must be gone from the buttons, not merely
    /// switched off.
    /// </summary>
    [Fact]
    public void Whoever_was_told_of_the_fireflies_is_not_told_again_once_the_dog_is_gone()
    {
        ManageCharacterAction.AddFuBenCondi("副本_三娘一");
        WakeUpOn(15);
        Meet("凌霸", "说这泉夏夜有萤火");
        Meet("韩三娘", "商量把狗要回来", "带麻绳");
        Meet("凌霸");
        Assert.DoesNotContain(Session.Cards.getTopWin()!.Buttons, button => button.Text == "说这泉夏夜有萤火");
    }

    /// <summary>
    /// The first visit tells the outcome. Tapping him again on the same day opens his card once
    /// more, and that greeting must not repeat the outcome, so the count stays at one.
    /// </summary>
    [Fact]
    public void What_came_of_an_answer_is_not_told_again_by_whoever_still_stands_there()
    {
        WakeUpOn(781);
        Enter(2, 2);
        Meet("白袍客", "什么日子", "往井里递一个馒头");
        Tap("白袍客");
        Assert.Equal(1, TimesTold("馒头没有响声"));
    }

    /// <summary>
    /// The lamp is a card without a person's own talk, so the greeting has to come out when its
    /// answer is chosen. Thanks are offered once: afterwards the button is still there but
    /// disabled, and Single would fail if it were removed.
    /// </summary>
    [Fact]
    public void Whoever_is_met_only_on_a_card_greets_there_and_is_grateful_once()
    {
        ManageCharacterAction.AddFuBenCondi("副本_怕黑");
        WakeUpOn(31);
        Meet("凌霸的灯", "吹灭它");
        Assert.Contains("谁吹的", Heard);
        Answer("把火折子递过去", "吹灭它");
        Assert.False(Session.Cards.getTopWin()!.Buttons.Single(button => button.Text == "把火折子递过去").IsEnabled);
        Assert.Equal(1, TimesTold("谁吹的"));
    }

    /// <summary>
    /// The player is made strong so that the fight is won, and Assert.True makes sure of it. A card
    /// still open afterwards would show the man as he was before the blows.
    /// </summary>
    [Fact]
    public void After_a_fight_nobody_is_left_standing_there_as_he_was_before()
    {
        WakeUpOn(601);
        Enter(2, 2);
        MakeStrong(Player.getName());
        Meet("练过的罗宇浩", "不轻点", "护住他们，接着打");
        Assert.True(Fight());
        Assert.Null(Session.Cards.getTopWin());
    }

    /// <summary>
    /// One card is kept through twelve payments, so its own label has to change while it stays
    /// open. The purse is large enough that money does not end the series early.
    /// </summary>
    [Fact]
    public void Whoever_pays_for_somebodys_practice_sees_him_rise()
    {
        WakeUpOn(61);
        Enter(2, 1);
        Player.setTongQian(100_000_000);
        Meet("阿飞");
        var card = Session.Cards.getTopWin()!;
        string before = card.m_oLabel.Text;
        for (int paid = 0; paid < 12; paid++)
        {
            card.Buttons.Single(answer => answer.Text == "资助炼体").Click();
            Session.Stage.Settle();
        }
        // The first check makes the second one mean something: unless the old rank was on the
        // label before, its absence afterwards would prove nothing.
        Assert.Contains("淬体二重", before);
        Assert.DoesNotContain("淬体二重", card.m_oLabel.Text);
    }

    /// <summary>
    /// Both days open a month: 721 is 24 × 30 + 1 and 751 is 25 × 30 + 1. The memory is the same in
    /// both cases, so only the day decides whether she can be called.
    /// </summary>
    [Theory]
    [InlineData(721, true)]
    [InlineData(751, false)] // he is out on the slope
    public void Nobody_is_called_from_the_wall_who_isnt_on_it(int day, bool isThere)
    {
        ManageCharacterAction.AddFuBenCondi("副本_不守_薛颜");
        WakeUpOn(day);
        Enter(2, 2);
        // The checks of the way, the animation and the stop are switched off, so he stands on the
        // spot at once and nothing on the road can interrupt the scene.
        Map.goToPos((0, 2), isCheckMoveTo: false, isAni: false, isCheckStop: false);
        Tap("查看此地");
        Answer("看看城头");
        Assert.Equal(isThere, Session.Cards.getTopWin()!.Buttons.Exists(answer => answer.Text == "说那把剑看不清"));
    }

    /// <summary>
    /// The coat goes on, off and on again. What others say must follow whether he wears it now, not
    /// whether he ever did.
    /// </summary>
    [Fact]
    public void Whoever_has_hung_the_old_coat_back_is_not_seen_in_it()
    {
        WakeUpOn(121);
        Enter(2, 1);
        foreach (string mark in (string[])["帮规收钱", "讯_收过钱"]) ManageCharacterAction.AddFuBenCondi("副本_" + mark);
        Player.AddChengHao("帮派准备就绪");
        Player.setTongQian(20_000);
        Meet("竹青短褂", "穿上");
        Meet("竹青短褂", "脱下来挂好");
        Meet("凌霸", "谈话");
        Meet("妹妹", "问她借给谁了", "再给她一袋");
        Assert.DoesNotContain("穿着那件褂子", Heard);
        Assert.Equal(0, TimesTold("你穿这个"));
        // The counterpart to the zero above: with the coat on again the same words are told once,
        // which shows that they can be reached and were held back only by the missing coat.
        Meet("竹青短褂", "穿上");
        Meet("凌霸", "谈话");
        Assert.Equal(1, TimesTold("你穿这个"));
    }

    /// <summary>
    /// The memory gives her something to talk about. That must not bring back the ledger, which was
    /// settled on day 121, when she is met again on day 211.
    /// </summary>
    [Theory]
    [InlineData("药柜顶上")]
    [InlineData("晒陈皮")]
    public void Nobody_adds_up_the_same_ledger_twice_for_having_something_else_to_talk_about(string memory)
    {
        ManageCharacterAction.AddFuBenCondi("副本_" + memory);
        WakeUpOn(121);
        Enter(2, 1);
        Meet("林依凝", "帮着理账", "看欠钱那本");
        // The day is closed by the game itself before the jump to day 211, so whatever the end of
        // a day does with the finished work has been done.
        TimeManage.GI().DayEnd();
        Session.Stage.Settle();
        WakeUpOn(211);
        Enter(2, 1);
        Meet("林依凝");
        string[] offered = [.. Session.Cards.getTopWin()!.Buttons.Select(button => button.Text)];
        Assert.Contains("陪着出诊", offered);
        Assert.DoesNotContain("帮着理账", offered);
        Answer("谈话");
        // Talking uses the memory up. If it stayed, she would begin the same topic again at the
        // next talk.
        Assert.False(Remembers(memory));
    }

    /// <summary>
    /// Six talks in a row give later lines a chance to come up too. A single talk would only test
    /// the first one.
    /// </summary>
    [Theory]
    [InlineData(12)] // at the well
    [InlineData(22)] // somebody sleeps behind her wood
    public void Whoever_has_her_husband_back_does_not_wait_for_him(int day)
    {
        ManageCharacterAction.AddFuBenCondi("副本_吴大回家");
        WakeUpOn(day);
        for (int i = 0; i < 6; i++) Meet("吴嫂", "谈话");
        Assert.Equal(0, TimesTold("说秋后回"));
    }

    /// <summary>
    /// The last parameter holds phrases divided by a bar. They are split and searched as plain
    /// text, and their counts are added, so zero means that none of them was told.
    /// </summary>
    [Theory]
    [InlineData("阿飞", "鹅走前头|鹅刚睡着|鹅今天没喊")]
    [InlineData("孙豆腐", "鹅跟阿飞走了|听见没有")]
    public void Nobody_has_the_goose_with_him_on_the_day_when_it_stands_on_the_scales(string name, string elsewhere)
    {
        ManageCharacterAction.AddFuBenCondi("副本_鹅");
        WakeUpOn(19);
        for (int i = 0; i < 9; i++) Meet(name, "谈话");
        Assert.Equal(0, elsewhere.Split('|').Sum(TimesTold));
    }

    /// <summary>
    /// Memories and answers are divided by spaces, so no single one may contain a space. The
    /// phrases in the last column are divided by bars.
    /// </summary>
    [Theory]
    [InlineData(6, "鹅在半渡 桥通", "鹅", "判它归西岸", "断口|差三尺")]
    [InlineData(1, "收印", "叶知秋", "查迁徙簿 照着地址走一趟", "盖章")] // he has handed over the seal
    [InlineData(1, "帮规收钱 灯上城墙", "竹青短褂", "穿上", "点灯")] // there is no lamp in that room any more
    public void Nobody_speaks_of_what_is_gone(int part, string memories, string name, string answers, string gone)
    {
        foreach (string memory in memories.Split(' ')) ManageCharacterAction.AddFuBenCondi("副本_" + memory);
        WakeUpOn(121);
        Enter(2, part);
        // Given in all three cases, though only some of them may need it, so that the cases can
        // share one path.
        Player.AddChengHao("帮派准备就绪");
        Meet(name, answers.Split(' '));
        Assert.Equal(0, gone.Split('|').Sum(TimesTold));
    }

    /// <summary>
    /// The lost goose is remembered in both cases; the second adds that it is home, and that must
    /// win. Either way the talk has to use up the memory 鹅, or the goose would be lost again at the
    /// next talk.
    /// </summary>
    [Theory]
    [InlineData(false, "有人看见它往墨池去了")]
    [InlineData(true, "回来头一件事，是看我的鞋")]
    public void The_lost_goose_is_only_lost_until_it_stands_below_the_bell(bool home, string told)
    {
        ManageCharacterAction.AddFuBenCondi("副本_鹅");
        if (home) ManageCharacterAction.AddFuBenCondi("副本_鹅在家");
        WakeUpOn(121);
        Enter(2, 1);
        Meet("阿飞", "谈话");
        Assert.Equal(1, TimesTold(told));
        Assert.False(Remembers("鹅"));
    }

    /// <summary>
    /// The hint that something has to wait is due in both cases. The line beginning with 那件事 may
    /// follow only where the question could have been asked before, which the second memory makes
    /// possible.
    /// </summary>
    [Theory]
    [InlineData("阿飞_站", false)]
    [InlineData("依凝诊", true)] // since then he could have asked her
    public void Only_a_question_that_could_be_asked_has_to_wait(string memory, bool isKnown)
    {
        ManageCharacterAction.AddFuBenCondi("副本_" + memory);
        WakeUpOn(931);
        Enter(3, 1);
        Session.Saves.AddFriend("林依凝", SaveData.MostFriendship);
        var said = ManageCharacterAction.GI().Greeting("林依凝")!.Spoken;
        Assert.Contains(said, words => words.StartsWith("有话先留着", StringComparison.Ordinal));
        Assert.Equal(isKnown, said.Exists(words => words.StartsWith("那件事", StringComparison.Ordinal)));
    }

    /// <summary>
    /// The soup costs one point and 60 coins: 3 becomes 2 and 1000 becomes 940. With nobody wounded
    /// both stay as they were and a word says why. An empty name stands for nobody, and a null text
    /// means that the healing is checked instead.
    /// </summary>
    [Theory]
    [InlineData("", "谁也没受伤，先省着。", 3, 1000)]
    [InlineData("吴嫂", null, 2, 940)]
    public void Nobody_pays_for_a_soup_that_heals_nobody(string wounded, string? told, int points, int coins)
    {
        WakeUpOn(40);
        Player.setTongQian(1000);
        if (wounded != "") ManagePerson.GI().getPDByName(wounded)!.m_uPD_NowHP = 1;
        Meet("熬汤大锅", "熬锅姜汤，治大家的伤");
        Assert.Equal((points, coins), (Player.getXingDongLi(), Player.getTongQian()));
        if (told != null) Assert.Equal(told, Session.Ui.LastCenterText);
        else Assert.True(ManagePerson.GI().getPDByName(wounded)!.IsRested);
    }

    /// <summary>
    /// The wound is written into the saved state of the friend, then the game is saved and begun
    /// again, so the rest has to reach somebody who was loaded and not one who stood there from the
    /// start.
    /// </summary>
    [Fact]
    public void A_friend_who_has_rested_needs_no_soup_also_for_whoever_came_back_meanwhile()
    {
        WakeUpOn(40);
        Session.Party.JoinDW4Net("阿飞");
        ManageSave.GI().getPD_SD("阿飞")!.nowSD_HP = 1;
        Session.AskForSave();
        Session.Stage.Step();
        Begin();
        XiuLianManage.GI().XiuXi();
        Player.setTongQian(1000);
        Meet("熬汤大锅", "熬锅姜汤，治大家的伤");
        // Of three points one went on the rest, which leaves 2. The untouched 1000 coins show that
        // the soup was refused, for it would have taken 60.
        Assert.Equal((2, 1000), (Player.getXingDongLi(), Player.getTongQian())); // he has spent a point on the rest
    }

    /// <summary>
    /// The faded row can still be chosen, and doing so tells where the present is to be had. If
    /// nobody within reach has it, the sentence ends after the first part: 你身上没有灵草。
    /// </summary>
    [Theory]
    [InlineData(2, "阿飞", "钉掌布鞋", "樊铁匠那儿有卖。")]
    [InlineData(40, "林依凝", "灵草", "")] // those who sell it live in another world
    public void Whoever_comes_without_a_present_is_sent_to_nobody_whom_he_cannot_meet(int day, string friend, string present, string where)
    {
        WakeUpOn(day);
        Meet(friend, friend == "林依凝" ? "送她点东西" : "送他点东西");
        Assert.True(SimpleSelWin.getTop()!.RowOf(present)!.IsFaded);
        SimpleSelWin.getTop()!.Change(present);
        Assert.Equal($"你身上没有{present}。{where}", Session.Ui.LastCenterText);
    }

    /// <summary>
    /// What is worn still counts in the bag. With one pair the gift is refused and 1 remains; with
    /// two pairs one is given and 1 remains. So both cases end with the same numbers, and only the
    /// first leaves a message.
    /// </summary>
    [Theory]
    [InlineData(1, "钉掌布鞋只有身上这一份，你自己正用着。")]
    [InlineData(2, null)]
    public void Nobody_gives_away_the_shoes_in_which_he_stands(int pairs, string? refused)
    {
        WakeUpOn(2);
        Player.addGoods4Bag("钉掌布鞋", pairs);
        Player.AddPD_ED("鞋子", "钉掌布鞋", 1);
        Meet("阿飞", "送他点东西");
        SimpleSelWin.getTop()!.Change("钉掌布鞋");
        if (refused != null) Assert.StartsWith(refused, Session.Ui.LastCenterText);
        Assert.Equal((1, true), (Player.getGoodNum("钉掌布鞋"), Player.getPDEDByName("钉掌布鞋") != null));
    }

    /// <summary>
    /// The bag is empty of the mirror in both cases. Only the record that it was once found
    /// differs, and it must turn the direction into the news that there is no second one.
    /// </summary>
    [Theory]
    [InlineData(false, "乱石堆里找得着。")]
    [InlineData(true, "乱石堆里只有那一份，早让你找着了。")]
    public void Nobody_is_sent_to_dig_for_what_he_has_dug_up_and_given_away(bool wasFound, string told)
    {
        WakeUpOn(2);
        if (wasFound) ManageSave.GI().AddGetGoods("锈铜镜");
        Meet("林依凝", "送她点东西");
        SimpleSelWin.getTop()!.Change("锈铜镜");
        Assert.Equal("你身上没有锈铜镜。" + told, Session.Ui.LastCenterText);
    }

    /// <summary>
    /// Asking, looking at the list and going back is no deed. Done twice, it may leave only one
    /// line with the question in the log.
    /// </summary>
    [Fact]
    public void Whoever_only_asks_again_what_somebody_likes_leaves_no_word_of_it()
    {
        WakeUpOn(2);
        const string asked = "送她点东西";
        for (int i = 0; i < 2; i++)
        {
            Meet("林依凝", asked);
            SimpleSelWin.getTop()!.Back();
            Session.Stage.Settle();
            // The card may already be closed when the list goes away, hence the question mark.
            // Going back from both makes the second round start at the map like the first.
            Session.Cards.getTopWin()?.Back();
            Session.Stage.Settle();
        }
        Assert.Single(ManageSave.GI().getSaveData().m_oListAddText, line => line.Contains(asked, StringComparison.Ordinal));
    }

    /// <summary>
    /// A unique present closes the matter: the answer carries a slip, and choosing it opens no list
    /// but tells who has it. For shoes, which can be had again, the slip stays empty and the list
    /// opens as before.
    /// </summary>
    [Theory]
    [InlineData("林依凝", "送她点东西", "锈铜镜", "送过了")] // there was only one
    [InlineData("阿飞", "送他点东西", "钉掌布鞋", "")]
    public void Nobody_holds_out_his_hand_for_the_one_thing_that_he_has_got(string friend, string answer, string present, string slip)
    {
        WakeUpOn(2);
        Player.addGoods4Bag(present, 1);
        Meet(friend, answer);
        SimpleSelWin.getTop()!.Change(present);
        Session.Stage.Settle();
        Listen();
        Assert.Equal(slip, TurnTo(friend).Buttons.Single(button => button.Text == answer).Price);
        Answer(answer);
        Assert.Equal(slip == "", SimpleSelWin.getTop() != null);
        if (slip != "") Assert.Equal("锈铜镜只有那一份，已经送给林依凝了。", Session.Ui.LastCenterText);
    }

    /// <summary>
    /// With 10 coins the payment fails in both scenes. One line must hold both the person's own
    /// hint and how much is missing, and the general message about missing goods must not appear.
    /// </summary>
    [Theory]
    [InlineData(61, "妹妹", "自己带", "去看看队伍", "买四十只新碗")]
    [InlineData(931, "赌馆老板", "我说了借", "借碗", "掏钱买下")]
    public void Whoever_cannot_pay_for_the_bowls_hears_what_else_he_may_do(int day, string person, string told, params string[] answers)
    {
        WakeUpOn(day);
        Player.setTongQian(10);
        Meet(person, answers);
        Assert.Contains(Log, line => line.Contains(told) && line.Contains("还差"));
        Assert.DoesNotContain(Log, line => line.Contains("你没有我需要的所有物品"));
    }

    /// <summary>
    /// The same order is settled twice. Between the two the shoes are worn, refused as a gift,
    /// taken off and given away, so the second purchase shows that the limit looks at what he owns
    /// now and not at what he once bought.
    /// </summary>
    [Fact]
    public void Whoever_gives_his_only_shoes_away_can_buy_others()
    {
        const string shoes = "钉掌布鞋", smith = "樊铁匠";
        WakeUpOn(2);
        Player.setTongQian(50_000);
        WS_FreeBuyGoods4GameC wish = new() { name = shoes, tagN = smith, e = SWBPOneClickType.购买, m_oType = MarketTypeE.Normal };
        Assert.True(Trade.Settle(Player, wish).isSuc);
        Player.AddPD_ED("鞋子", shoes, 1);
        Meet("阿飞", "送他点东西");
        SimpleSelWin.getTop()!.Change(shoes);
        // While he still has the pair, naming the smith would send him to somebody who would not
        // sell to him.
        Assert.DoesNotContain(smith, Session.Ui.LastCenterText); // he sells nobody a second pair
        Player.SubEDByName("鞋子");
        Session.Stage.Settle();
        Listen();
        Meet("阿飞", "送他点东西");
        SimpleSelWin.getTop()!.Change(shoes);
        // The bag must really be empty here; otherwise the purchase below would prove nothing
        // about buying again.
        Assert.Equal(0, Player.getGoodNum(shoes));
        Assert.True(Trade.Settle(Player, wish).isSuc);
    }

    /// <summary>
    /// The policy after which no bridge is left is the only case in which the sentence may not be
    /// offered.
    /// </summary>
    [Theory]
    [InlineData("门板桥", true)]
    [InlineData("半渡城_联合", true)]
    [InlineData("半渡城_劫掠", false)] // there is no bridge any more
    [InlineData("还梁", true)]
    public void Half_a_sentence_can_be_read_to_its_end_whoever_owns_the_bridge(string since, bool isAsked)
    {
        WakeUpOn(61);
        foreach (string memory in (string[])["上半句", "桥通", since]) ManageCharacterAction.AddFuBenCondi("副本_" + memory);
        Enter(2, 6);
        Map.goToPos((1, 1), isCheckMoveTo: false, isAni: false);
        var before = TurnTo("何半桥").Buttons.Select(button => button.Text).ToList();
        // Remove does two things: it reports whether the answer was there and takes it out of the
        // list. What is left is exactly what her card must show after the reading, in the same
        // order.
        Assert.Equal(isAsked, before.Remove("念给她听"));
        if (!isAsked) return;
        Answer("念给她听");
        Assert.True(Remembers("念过整句"));
        Assert.Equal(before, TurnTo("何半桥").Buttons.Select(button => button.Text));
    }

    /// <summary>
    /// Here the city is taken first and the sentence read later. Under each of the three policies
    /// the reading must still lead to the closed bridge, and leave both memories behind.
    /// </summary>
    [Theory]
    [InlineData("联合")]
    [InlineData("压制")]
    [InlineData("降服")]
    public void Whoever_takes_the_city_before_he_has_read_his_half_can_still_close_the_bridge_with_it(string policy)
    {
        WakeUpOn(61);
        foreach (string memory in (string[])["上半句", "半渡城_" + policy]) ManageCharacterAction.AddFuBenCondi("副本_" + memory);
        Enter(2, 6);
        Meet("何半桥", "念给她听", "照这句，歪着接");
        Assert.True(Remembers("念过整句") && Remembers("桥通"));
        Meet("何半桥");
        // Once read, the sentence is finished, so a new visit must not offer it.
        Assert.DoesNotContain(Session.Cards.getTopWin()!.Buttons, answer => answer.Text == "念给她听");
    }

    /// <summary>All that somebody may say then, and all that may come of it.</summary>
    [Theory]
    [InlineData("桥通 鹅在半渡", 121, 6, "鹅", "断口|差三尺")]
    [InlineData("等雨 接_鼓", 121, 7, "秋大鼓", "鼓槌")] // it catches rain elsewhere
    [InlineData("收印 包点心", 271, 1, "叶知秋", "县衙这|上堂|公文我照发|盖章")] // he has no office any more
    [InlineData("收印", 271, 1, "叶知秋", "公文我照发|盖章")]
    [InlineData("落过水 半渡城_劫掠", 121, 6, "何半桥", "四十一号|留着位子")] // whoever has taken half her bridge is no joke
    [InlineData("半渡城_劫掠", 121, 6, "三尺空当", "报数|那块板是")]
    [InlineData("还桶 城北村庄_联合", 481, 2, "田婶", "不是我们村的")] // plundered once, lost to the rival, and won back as a friend
    [InlineData("输罗一", 751, 2, "拿竹竿的罗宇浩", "井里")] // only whoever is beaten throws his sword away
    [InlineData("阿飞北", 871, 1, "妹妹", "阿飞在")] // he lives in the village
    [InlineData("鹅攻城", 961, 0, "灶台", "鹅")]
    public void Nobody_tells_what_is_no_longer_so(string since, int day, int part, string who, string untrue)
    {
        // A part of 0 means that no place is entered and the scene stays where WakeUpOn puts him.
        foreach (string memory in since.Split(' ')) ManageCharacterAction.AddFuBenCondi("副本_" + memory);
        WakeUpOn(day);
        if (part > 0) Enter(2, part);
        Meet(who);
        // The search starts at the node that the open card shows, without clicking anything, so it
        // also covers branches that one playthrough could not visit together.
        HashSet<MC_ActionOne_D> told = [Session.Cards.getNowOneD()!];
        // Three rounds follow the answers three steps deep. The set keeps a node only once, ids
        // that lead to no action are dropped, and the new nodes are gathered into a list first,
        // because the set cannot be changed while it is being read.
        for (int depth = 0; depth < 3; depth++)
            told.UnionWith([.. told.SelectMany(node => node.resultTo ?? []).Select(id => ManageCharacterAction.GI().getActionByID(id, isAllowNull: true)).OfType<MC_ActionOne_D>()]);
        string[] words = [.. told.SelectMany(node => (string?[])[node.showText, .. node.speakText ?? [], .. node.moreText ?? []]).OfType<string>()];
        // Needed because Assert.All passes on an empty list: without this check a card with no
        // text would count as a success.
        Assert.NotEmpty(words);
        // Here the phrases are a regular expression in which the bar means or, unlike the split
        // phrases of other tests. A character with a special meaning would have to be escaped.
        Assert.All(words, line => Assert.DoesNotMatch(untrue, line));
    }

    /// <summary>
    /// The numbers are chosen so that the first fire can be paid and the second cannot: 1000 − 300
    /// leaves 700, and the next costs 750.
    /// </summary>
    [Fact]
    public void The_next_fire_is_dearer_and_whoever_cannot_pay_it_sees_so_and_hears_no_hammer()
    {
        WakeUpOn(2);
        Player.addGoods4Bag("顶门杠", 1);
        Player.AddPD_ED("武器", "顶门杠", 1);
        Player.setTongQian(1000);
        ActionBtnClick Fire() => Session.Cards.getTopWin()!.Buttons.Single(button => button.Text == "武器添一火");
        Meet("樊铁匠", "看看货架");
        Assert.Equal(("300铜钱", false), (Fire().Price, Fire().IsOutOfReach));
        Answer("武器添一火");
        Assert.Equal(("750铜钱", true), (Fire().Price, Fire().IsOutOfReach));
        // Emptied so that the last check sees only what the refused attempt makes audible, and not
        // the first, successful fire.
        Heard = "";
        Answer("武器添一火");
        Assert.Equal(("你没有足够的金钱强化武器。", ""), (Session.Ui.LastCenterText, Heard));
    }

    /// <summary>
    /// Two payments at the first price make 50,000 − 2 × 10,000 = 30,000. Had the price risen with
    /// the first payment and stayed so after the change of place, less would be left.
    /// </summary>
    [Fact]
    public void Whoever_is_led_away_pays_the_first_price_again_where_he_arrives()
    {
        WakeUpOn(40);
        Player.setTongQian(50_000);
        Meet("阿飞", "资助修真");
        Enter(chapter: 2, part: 1); // as some answers do
        Meet("阿飞", "资助修真");
        Assert.Equal(30_000, Player.getTongQian());
    }

    [Fact]
    public void Whoever_cannot_pay_for_the_practice_of_a_friend_sees_so()
    {
        WakeUpOn(61);
        Enter(2, 1);
        Player.setTongQian(0);
        Meet("阿飞");
        Assert.True(Session.Cards.getTopWin()!.Buttons.Single(button => button.Text == "资助炼体").IsOutOfReach);
    }

    /// <summary>
    /// The name of what the plant needs is also the text of its button, so the test asks the soil
    /// and need not know which need comes first.
    /// </summary>
    [Fact]
    public void A_plant_that_was_cared_for_asks_for_no_more_whatever_else_comes_into_the_bag()
    {
        const string bed = "后墙那垄地";
        WakeUpOn(121);
        Enter(2, 3);
        var (x, y) = Map.EntryOf(bed)!.m_vPos;
        Player.addGoods4Bag("猫耳青种子", 1);
        Assert.True(FreeZZ.WS_ZZ_Plant("猫耳青种子", x, y).isSuc);
        Meet(bed);
        var card = Session.Cards.getTopWin()!;
        string need = FreeZZ.WS_ZZ_TuRang(x, y).zz_c!.e.ToString();
        Answer(need);
        Assert.False(card.Buttons.Single(button => button.Text == need).IsEnabled);
        IShowsPerson.FlushAll();
        // FlushAll refreshes what is shown. The button is checked again because a refresh that
        // works out its state anew could switch it on.
        Assert.False(card.Buttons.Single(button => button.Text == need).IsEnabled);
    }

    /// <summary>
    /// Without a pill the same answer reads 1行动力 修真+6. With one in the bag, the name of the pill
    /// takes the place of the gain.
    /// </summary>
    [Fact]
    public void Whoever_practises_with_a_pill_reads_which()
    {
        WakeUpOn(2);
        ManagePerson.GI().m_oPlayerPD.addGoods4Bag("养气丹", 1);
        Assert.Equal("1行动力 养气丹", TurnTo("旧灶台").Buttons.Single(button => button.Text == "静坐看火").Price);
    }

    /// <summary>
    /// Such a price has three parts: that it is only sometimes due, how many points it takes, and
    /// the tool that is missing. With a single point left, the slip warns that it is the last.
    /// </summary>
    [Fact]
    public void A_fight_that_takes_a_part_of_the_day_says_so_and_so_does_a_shovel()
    {
        WakeUpOn(6);
        Meet("乱石堆");
        Assert.Equal("有时花1行动力 缺洛阳铲", Session.Cards.getTopWin()!.Buttons.Single(button => button.Text == "用洛阳铲往下探").Price);
        Answer("返回");
        (int points, Player.m_uXingDongLi) = ((int)Player.m_uXingDongLi, 1);
        // The tuple above reads the old points before it writes the 1, so they are kept for later.
        // The card has to be opened again to show a slip for the changed number.
        Tap("乱石堆");
        Assert.Equal("有时花最后1行动力 缺洛阳铲", Session.Cards.getTopWin()!.Buttons.Single(button => button.Text == "用洛阳铲往下探").Price);
        Answer("返回");
        // The points are put back so that the slip of the fight is read on an ordinary day and not
        // with the last point.
        Player.m_uXingDongLi = points;
        Meet("疤六", "挡住他收钱");
        Assert.Equal("1行动力", Session.Cards.getTopWin()!.Buttons.Single(button => button.Text == "动手").Price);
    }

    /// <summary>He comes by on this day and on no other.</summary>
    [Theory]
    [InlineData(10, "")]      // a hand too weak to fight
    [InlineData(-1, "返回")]  // a look at who stands beside him
    public void Whoever_has_not_fought_yet_may_still_do_it_today(int health, string answer)
    {
        WakeUpOn(331);
        Enter(2, 2);
        Player.m_uPD_NowHP = health;
        Meet("罗宇浩", "比一场");
        if (answer.Length > 0) Answer(answer);
        // With the exploring screen on top again, no fight has begun. That is what makes it right
        // that the bout is still open.
        Assert.IsType<ExploreManage>(Session.Stage.Top);
        Player.flushHPMP();
        var bout = ManageCharacterAction.GI().getActionByID("2211", isAllowNull: false)!;
        Assert.False(bout.IsTakenToday);
        Meet("罗宇浩", "比一场", "战斗");
        // The result is left unchecked on purpose of the rule: a bout that was fought counts as
        // taken whether it was won or lost.
        Fight();
        Assert.True(bout.IsTakenToday);
    }

    /// <summary>
    /// An action made up for the test asks people to join, so the scene does not depend on who
    /// offers it in the story.
    /// </summary>
    [Fact]
    public void Companions_may_go_home_and_a_full_party_makes_room()
    {
        ManageCharacterAction.GI().getNowD().data["same way"] = new() { id = "same way", rewardName = ["加入队伍"] };
        // Older cards are removed first, so that the top card is surely the one just shown and its
        // only action is button 0.
        ActionBtnClick Ask(string name)
        {
            Session.Cards.RemoveAllCharacterWin();
            Session.Stage.Settle();
            Session.Cards.ShowCharacterWin(Session.Cards.getDByName(name)!, menu: new() { id = "1", actionText = ["同去"], resultTo = ["same way"] });
            Session.Stage.Settle();
            return Session.Cards.getTopWin()!.Buttons[0];
        }

        foreach (string name in (string[])["阿飞", "韩三娘"]) Session.Party.JoinDW4Net(name);
        // The menu says 同去, but for somebody who is already in the party the same button turns
        // into the way out.
        Assert.Equal("退出队伍", Ask("阿飞").Text);
        Assert.False(Session.Cards.getTopWin()!.Buttons[0].IsNews);
        var third = Ask("樊铁匠");
        // Two companions fill the party. The slip says so, yet the button still works and asks for
        // confirmation before somebody has to leave.
        Assert.Equal("队伍满了", third.Price);
        third.Click();
        Session.Stage.Find<ConfirmWin>()!.m_oOk.Click();
        Assert.Contains("樊铁匠", ManagePerson.GI().m_oPlayerPD.Companions.Select(one => one.getName()));
        // The newcomer is in and the number is still two, so one of the earlier companions made
        // room.
        Assert.Equal(2, ManagePerson.GI().m_oPlayerPD.Companions.Count());
    }

    /// <summary>
    /// The brackets in the expected text belong to the saved line. They pin that nothing stands
    /// directly before or after the gesture, such as a name or quotation marks.
    /// </summary>
    [Fact]
    public void Who_does_not_speak_aloud_leaves_without_a_loud_word()
    {
        WakeUpOn(40);
        Session.Cards.start(2, 2);
        Session.Party.JoinDW4Net("秋大鼓");
        Session.Cards.ShowCharacterWin(Session.Cards.getDByName("秋大鼓")!, menu: new() { id = "1", actionText = ["散伙"], resultTo = ["190003"] });
        Session.Stage.Settle();
        Session.Cards.getTopWin()!.ClickAction(0, isCheck: false);
        Assert.Contains("]他比划了一个洗碗的样子，走了。[", Session.Saves.getSaveData().m_oListAddText[^2]);
        Assert.Empty(ManagePerson.GI().m_oPlayerPD.Companions);
    }

    /// <summary>
    /// With an empty purse the whole price of 6 coins is missing. The bracket right before the
    /// words shows that no speaker is put in front of them.
    /// </summary>
    [Fact]
    public void A_stall_does_not_speak_of_what_a_bowl_costs()
    {
        WakeUpOn(40);
        Session.Cards.start(2, 2);
        Player.setTongQian(0);
        Session.Cards.ShowCharacterWin(Session.Cards.getDByName("面摊")!, menu: new() { id = "1", actionText = ["吃一碗"], resultTo = ["2511"] });
        Session.Cards.getTopWin()!.ClickAction(0, isCheck: false);
        Assert.Contains("]还差6铜钱。", Session.Saves.getSaveData().m_oListAddText[^1]);
    }

    /// <summary>
    /// Two companions already fill the party, so asking a third opens the confirmation, and
    /// cancelling it is the refusal under test. The smith answers in words, while for the goose
    /// only a gesture is told.
    /// </summary>
    [Theory]
    [InlineData("樊铁匠", "樊铁匠说，那就下回。")]
    [InlineData("鹅", "鹅又坐下了。")]
    public void Whoever_is_put_off_says_so_if_he_can_speak(string asked, string told)
    {
        WakeUpOn(40);
        foreach (string name in (string[])["阿飞", "凌霸"]) Session.Party.JoinDW4Net(name);
        ManageCharacterAction.GI().getNowD().data["same way"] = new() { id = "same way", rewardName = ["加入队伍"] };
        Session.Cards.ShowCharacterWin(Session.Cards.getDByName(asked)!, menu: new() { id = "1", actionText = ["同去"], resultTo = ["same way"] });
        Session.Cards.getTopWin()!.ClickAction(0, isCheck: false);
        Session.Stage.Find<ConfirmWin>()!.m_oCancel.Click();
        Assert.Contains(told, Session.Saves.getSaveData().m_oListAddText[^1]);
    }

    [Theory]
    [InlineData("阿飞", true)]
    [InlineData("鹅", false)]
    public void Whoever_is_sent_home_says_goodbye_if_he_can_speak(string companion, bool speaks)
    {
        WakeUpOn(40);
        Session.Party.JoinDW4Net(companion);
        Session.Cards.ShowCharacterWin(Session.Cards.getDByName(companion)!, type: CW_TypeEnum.仅遣散);
        Session.Stage.Settle();
        Answer("遣散");
        Assert.False(DW_Ma.IsCompanion(companion));
        // A farewell counts only if the line begins with the companion's name and a colon. Lines
        // that mention 帮主 are left out, so they cannot pass for it.
        Assert.Equal(speaks, Log.Any(line => line.StartsWith(companion + "：", StringComparison.Ordinal) && !line.Contains("帮主")));
    }

    /// <summary>
    /// Only the friend is wounded, so the answer has to be open on his account. Rest replaces his
    /// saved 1 by −1.
    /// </summary>
    [Fact]
    public void Whoever_is_well_himself_may_rest_for_a_wounded_friend()
    {
        WakeUpOn(2);
        Session.Party.JoinDW4Net("阿飞");
        var friend = ManageSave.GI().getPD_SD("阿飞")!;
        friend.nowSD_HP = 1;
        TurnTo("旧灶台");
        Answer("躺一会儿");
        Assert.Equal(-1, friend.nowSD_HP);
    }

    /// <summary>
    /// Listening and going back decides nothing, so the topic must stay the first button on the
    /// next visit.
    /// </summary>
    [Fact]
    public void Whoever_has_listened_may_still_think_about_it()
    {
        TurnTo("妹妹");
        Answer("听她说");
        Answer("返回");
        Assert.Equal("听她说", TurnTo("妹妹").Buttons[0].Text);
    }

    /// <summary>
    /// The receipt is in the bag in both cases, but only the first deed shows it. So the demand for
    /// money must vanish there and remain after the second deed, which the last line checks by
    /// comparing two truths.
    /// </summary>
    [Theory]
    [InlineData("拿出收讫条")]
    [InlineData("给他盛碗饭", "把碗放在灯旁边")]
    public void A_deed_that_is_done_is_not_offered_again(params string[] deed)
    {
        WakeUpOn(31);
        Player.addGoods4Bag("收讫条", 1);
        Meet("凌霸", deed);
        string[] offered = [.. TurnTo("凌霸").Buttons.Select(button => button.Text)];
        Assert.DoesNotContain(deed[0], offered);
        Assert.Contains("返回", offered);
        Assert.Equal(deed[0] != "拿出收讫条", offered.Contains("交二十万平安钱")); // he has just said that he had it from him
    }

    /// <summary>
    /// Walking away the first time leaves the tale open, or the second Answer would find no button.
    /// Only after the circle is mended may it disappear, while another question is still offered.
    /// </summary>
    [Fact]
    public void A_tale_in_which_nothing_is_left_to_do_is_not_told_again()
    {
        WakeUpOn(910);
        Meet("薛颜", "问她下不下棋", "走了");
        Tap("薛颜");
        Answer("问她下不下棋", "帮她补圈");
        var offered = TurnTo("薛颜").Buttons.Select(button => button.Text);
        Assert.DoesNotContain("问她下不下棋", offered);
        Assert.Contains("问她座次", offered);
    }

    [Fact]
    public void What_is_always_offered_keeps_its_place_below_what_is_new()
    {
        WakeUpOn(2);
        string[] Offered() => [.. TurnTo("旧灶台").Buttons.Select(button => button.Text)];
        string[] usual = ["打熬筋骨", "静坐看火", "躺一会儿", "睡到明天", "翻你记的炭笔账", "返回"];
        // The six standing answers are compared from the end of the list, since new ones may stand
        // above them. Once the new one is used up, the list must be exactly these six.
        Assert.Equal([.. usual], Offered()[^usual.Length..]);
        Answer("掏出那半本册子");
        Assert.Equal(usual, Offered());
    }

    [Fact]
    public void A_topic_moves_no_answer_and_is_red_until_it_was_decided()
    {
        WakeUpOn(2);
        // Begins with 返回, so a card must be open when it is called. The friendship is saved before
        // the new visit, because the answers are chosen when the card opens.
        CharacterWin Card(int friendship)
        {
            Answer("返回");
            Session.Saves.SaveFriend("林依凝", friendship);
            Meet("林依凝");
            return Session.Cards.getTopWin()!;
        }
        Meet("林依凝");
        string[] usual = [.. Session.Cards.getTopWin()!.Buttons.Select(button => button.Text)];
        Answer("谈话");
        Meet("林依凝");
        var friend = Card(40);
        // The topic that comes with a friendship of 40 is put on top, and the usual answers follow
        // unchanged in number and order.
        Assert.Equal(["看看那本账", .. usual], friend.Buttons.Select(button => button.Text));
        Assert.Equal("看看那本账", friend.Buttons.Find(answer => answer.IsRed)?.Text);
        Answer("看看那本账"); // and thinks about it
        // Opening the topic without choosing anything does not settle it, so it is still red. Only
        // the choice of a further answer below ends that.
        Assert.Equal("看看那本账", Card(40).Buttons.Find(answer => answer.IsRed)?.Text);
        Answer("看看那本账");
        Session.Cards.getTopWin()!.Buttons[0].Click();
        Session.Stage.Settle();
        Meet("林依凝");
        Assert.NotEqual("看看那本账", Session.Cards.getTopWin()!.Buttons.Find(answer => answer.IsRed)?.Text);
    }

    [Theory]
    [InlineData(0, null)]
    [InlineData(1, "送她点东西")]
    public void Nobody_is_urged_to_give_what_he_does_not_have(int sweets, string? red)
    {
        WakeUpOn(17);
        Session.Saves.SaveFriend("韩三娘", 40);
        if (sweets > 0) Player.addGoods4Bag("麦芽糖", sweets);
        Meet("韩三娘");
        // Marks the answers of her card as already asked, except 6090, so that no other one can be
        // red and the result hangs on the sweets alone.
        foreach (var answer in Session.Cards.getTopWin()!.getMCA_OneD()!.resultTo!) if (answer != "6090") ManageSave.GI().AddSaveP("问过的话", $"1 1 {answer}");
        Answer("返回");
        Meet("韩三娘");
        Assert.Equal(red, Session.Cards.getTopWin()!.Buttons.Find(answer => answer.IsRed)?.Text);
    }

    [Fact]
    public void Enter_gives_the_red_answer_and_else_says_a_word()
    {
        WakeUpOn(2);
        // Returns the red answer and the one that Enter would give. It leaves the card open, which
        // the loop below needs, and so the card must be closed before it is called again.
        string[] Main()
        {
            Meet("樊铁匠");
            var card = Session.Cards.getTopWin()!;
            return [card.Buttons.Find(answer => answer.IsRed)?.Text ?? "", ((ActionBtnClick)card.MainButton!).Text];
        }
        Assert.Equal(["抡大锤", "抡大锤"], Main());
        foreach (var answer in Session.Cards.getTopWin()!.getMCA_OneD()!.resultTo!) ManageSave.GI().AddSaveP("问过的话", $"1 1 {answer}");
        Answer("返回");
        // With everything marked as asked nothing is red, and the main button falls back to plain
        // talk instead of a choice with consequences.
        Assert.Equal(["", "谈话"], Main());
    }

    /// <summary>
    /// He has the money and the payment is useful, but it must not count as news, which would push
    /// him to spend it.
    /// </summary>
    [Fact]
    public void Nobody_is_urged_to_pay_for_the_practice_of_others()
    {
        WakeUpOn(61);
        Enter(2, 1);
        Player.setTongQian(1_000_000);
        Meet("阿飞");
        var funding = Session.Cards.getTopWin()!.Buttons.Single(answer => answer.Text == "资助修真");
        Assert.Equal((true, false), (funding.IsOfUse, funding.IsNews));
    }

    /// <summary>
    /// After the gift the card of 杜斗 must still end with 返回, so that he can be left without
    /// choosing anything else.
    /// </summary>
    [Fact]
    public void The_way_out_is_the_last_answer_also_where_there_was_none()
    {
        WakeUpOn(931);
        Meet("杜斗", "掰个馒头给他");
        Meet("杜斗");
        Assert.Equal("返回", Session.Cards.getTopWin()!.Buttons[^1].Text);
    }

    /// <summary>
    /// The same work is done three times, and three different texts are required. One repetition
    /// would leave only two.
    /// </summary>
    [Fact]
    public void Work_that_is_done_again_tells_itself_in_other_words()
    {
        WakeUpOn(2);
        List<string> told = [];
        for (int i = 0; i < 3; i++)
        {
            Meet("炭窑", "烧一窑炭");
            told.Add(Heard);
        }
        Assert.Equal(3, told.Distinct().Count());
    }

    /// <summary>
    /// Follows one question through a whole day: it is told on the card, answered, remembered, no
    /// longer offered, and followed by something new on the next morning.
    /// </summary>
    [Fact]
    public void A_question_of_the_day_is_answered_once_and_remembered()
    {
        TurnTo("妹妹");
        Answer("听她说");
        Assert.StartsWith("妹妹抱出腌菜坛子", Session.Cards.getTopWin()!.m_oLabel.Text);
        Answer("把坛子放回墙角");
        Assert.StartsWith("“那你还腌菜吗", Heard);
        // The answer closes the card by itself, so TurnTo can go to the map again without a 返回.
        Assert.Null(Session.Cards.getTopWin());
        Assert.Contains("副本_没提钱", ManageCharacterAction.getListFuBenCondi());
        Assert.Equal(46, Session.Saves.getFriend("妹妹"));
        Assert.Equal(1, TimesTold("那你还腌菜吗"));

        Assert.Equal(["谈话", "返回"], TurnTo("妹妹").Buttons.Select(button => button.Text));
        Answer("返回");
        Assert.Equal(1, TimesTold("那你还腌菜吗")); // what was said is not said again today

        TimeManage.GI().DayEnd();
        Session.Stage.Settle();
        // The number of pages told at night is not fixed here, so Enter is pressed until the map
        // is on top. A page that Enter does not close would keep this loop running for ever.
        while (Session.Stage.Top != Map) // the night is told first
        {
            Session.Stage.PressEnter();
            Session.Stage.Settle();
        }
        Assert.Contains("一起吃早饭", TurnTo("妹妹").Buttons.Select(button => button.Text));
    }

    /// <summary>
    /// What the petitions say is told in both cases. Only the beginning differs: they can be read,
    /// or they have gone up in fire and are told from memory.
    /// </summary>
    [Theory]
    [InlineData("墨池城_联合", "两张状子告的是同一只鹅")]
    [InlineData("墨池城_劫掠", "状子都引了火")]
    public void Nobody_reads_what_was_burned(string since, string begins)
    {
        WakeUpOn(121);
        ManageCharacterAction.AddFuBenCondi("副本_" + since);
        Enter(2, 5);
        Meet("鹅", "看它的状子");
        Assert.StartsWith(begins, Session.Cards.getTopWin()!.m_oLabel.Text);
        Assert.Contains("告的是同一只鹅", Session.Cards.getTopWin()!.m_oLabel.Text);
    }

    /// <summary>
    /// The tale chooses between two passages by the memory of the bowls. The other passage must be
    /// absent, and no opening bracket may be left in the text that is shown.
    /// </summary>
    [Theory]
    [InlineData(true, "赌馆那三百二十只碗", "碗是各家带来的")]
    [InlineData(false, "碗是各家带来的", "赌馆那三百二十只碗")]
    public void The_feast_shows_what_was_made_ready(bool hasBowls, string told, string untold)
    {
        WakeUpOn(1051);
        if (hasBowls) ManageCharacterAction.AddFuBenCondi("副本_席_碗");
        string tale = ManageCharacterAction.GI().getActionByID("4413", isAllowNull: false)!.Tale!;
        Assert.StartsWith(told, tale);
        Assert.DoesNotContain(untold, tale, StringComparison.Ordinal);
        Assert.DoesNotContain('[', tale);
    }

    /// <summary>
    /// The days are the first of three months in a row: 34, 35 and 36 times 30, plus 1. The menu
    /// itself is asked, without opening a card.
    /// </summary>
    [Theory]
    [InlineData(1021, true)]
    [InlineData(1051, false)]
    [InlineData(1081, false)]
    public void Nobody_sells_what_is_on_the_tables_of_the_feast(int day, bool isSold)
    {
        WakeUpOn(day);
        Enter(3, 1);
        Assert.Equal(isSold, ManageCharacterAction.GI().Menu("孙豆腐")!.actionText!.Contains("买块豆腐"));
    }

    /// <summary>
    /// The first answer only names the stake, and the purse stays at 100,000 until 推过去 confirms it.
    /// </summary>
    [Fact]
    public void Nobody_stakes_a_quarter_of_his_debt_with_one_tap()
    {
        Player.saveTongQian(100_000);
        Meet("赌馆老板", "押六万铜钱");
        Assert.Equal(100_000, Player.getTongQian());
        Answer("推过去");
        // Either outcome is accepted, since the game may be won or lost: 100,000 − 60,000 =
        // 40,000, or 140,000 more than before, which is 240,000. An unchanged purse would fail.
        Assert.Contains(Player.getTongQian(), (double[])[40_000, 240_000]);
    }
}
