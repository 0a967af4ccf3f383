/*
 * Applies action nodes to the player and to a person named 阿飞, then checks what is told and what
 * has changed in the player, the save and the cards. Most tests build a node from word and amount
 * pairs with Node and pass it to Happen, which hands it to ChatWindow and returns the told text
 * without markup. The later tests go through cards and menus instead, where answers, ages and
 * typed text decide. xUnit makes a new instance for each case, so each has its own session, player
 * and save, and Dispose closes that session.
 */
namespace Varnok.Tests;

/// <summary>What a node brings, whether an answer led to it or a battle ended so.</summary>
public sealed class CardResultTests : IDisposable
{
    readonly Session session = Session.Open();
    readonly M_PData player = New.Person("秦天");

    public CardResultTests()
    {
        session.KV.bIsSaveData = false;
        // One person object goes to ManagePerson and into the save, and the tests read their
        // results from this same field.
        ManagePerson.GI().m_oPlayerPD = player;
        session.Saves.SetSD(new SaveData { m_oPlayer = player });
        // Both goods need an entry here before a node names them. They share the type 灵草, also the
        // one called 灵石.
        foreach (string goods in (string[])["灵草", "灵石"])
            ManageExplains.GI().getDicExplains()[goods] = new() { name = goods, type = "灵草" };
    }

    public void Dispose() => session.Dispose();

    /// <summary>
    /// Null is passed on as null and not turned into an empty text, because the two differ: a node
    /// with 恢复气血 gives "", one without rewards gives null.
    /// </summary>
    static string? Happen(MC_ActionOne_D node) =>
        ChatWindow.GI().getRewardS_4Goods(node, "阿飞") is { } told ? UI_Fun.StripMarkup(told) : null;

    /// <summary>
    /// Splits the pairs into two lists that run in parallel, so that the amount at an index belongs
    /// to the word at the same index. Chances stay unset; a test that needs them fills rewardRand
    /// itself.
    /// </summary>
    static MC_ActionOne_D Node(params (string Word, float Amount)[] results) =>
        new() { id = "1", rewardName = [.. results.Select(one => one.Word)], rewardNum = [.. results.Select(one => one.Amount)] };

    [Fact]
    public void Gains_are_told_in_one_line()
    {
        // Goods are told as name and "x2", coins as amount and unit without a space, experience as
        // amount, space and word; 、 joins them and 。 ends the line.
        Assert.Equal("你获得了 灵草 x2、500铜钱、20 修真经验。", Happen(Node(("灵草", 2), ("铜钱", 500), ("修真增加", 20))));
        // The totals equal the amounts in the node, which holds because this player starts with
        // none of the three.
        Assert.Equal((2, 500, 20), ((int)player.getGoodNum("灵草"), (int)player.getTongQian(), (int)player.m_uXiuZhenExp));
        Assert.Equal("", Happen(Node(("恢复气血", 0))));
        Assert.Null(Happen(new() { id = "2" }));
    }

    /// <summary>
    /// Both cases end rested, but with -1 nothing is told about it, while 5 gives the line.
    /// </summary>
    [Theory]
    [InlineData(-1, "")]
    [InlineData(5, "你缓过来了，身上没有一处疼。")]
    public void Whoever_was_hurt_reads_that_he_is_well_again(int health, string told)
    {
        List<string> lines = [];
        // Subscribed before the node is applied, since lines told earlier would not reach the
        // list. Joined at the end, no line at all equals the empty text.
        session.LogLines.Told += line => lines.Add(UI_Fun.StripMarkup(line.Words));
        player.m_uPD_NowHP = health;
        Happen(Node(("恢复气血", 0)));
        Assert.Equal((told, true), (string.Concat(lines), player.IsRested));
    }

    [Fact]
    public void Where_chance_decides_only_friendship_is_given()
    {
        var node = Node(("灵草", 1), ("好友度", 7));
        // The chances run parallel to the words: 50 belongs to 灵草, 0 to 好友度. The herb is held back
        // without a roll, so the result does not depend on luck, and friendship goes from the
        // initial 20 to 27.
        node.rewardRand = [50, 0];
        Assert.Null(Happen(node));
        Assert.Equal((0, 27), ((int)player.getGoodNum("灵草"), (int)session.Saves.getFriend("阿飞")));
    }

    [Theory]
    [InlineData(7, "阿飞 好友度 +7。")]
    [InlineData(-2, "阿飞 好友度 -2。")]
    [InlineData(-50, "阿飞 好友度 -40。")] // nobody can lose more than there was
    public void Friendship_is_told_whichever_way_it_goes(float change, string told)
    {
        List<string> lines = [];
        session.LogLines.Told += line => lines.Add(UI_Fun.StripMarkup(line.Words));
        // With 40 saved, -50 is cut to -40 and told as such, while 7 and -2 are told as they are.
        session.Saves.SaveFriend("阿飞", 40);
        Happen(Node(("好友度", change)));
        // Compares the whole list, so a second line about the same change would fail too.
        Assert.Equal([told], lines);
    }

    /// <summary>
    /// Friendship starts at 40 + 20 = 60. A liked temper doubles the change: 5 becomes 10 and gives
    /// 70, -5 becomes -10 and gives 50. A hated one halves it: 15 becomes 7.5, counts as 7 and
    /// gives 67. Doubling 25 would lead to 110, so it stops at 100 and +40 is told.
    /// </summary>
    [Theory]
    [InlineData("随和", 5, 70, "该人物对你好友度 +10")]
    [InlineData("随和", -5, 50, "")]
    [InlineData("较真", 15, 67, "该人物对你好友度 +7")] // halves don't count
    [InlineData("随和", 25, 100, "该人物对你好友度 +40")] // more than that nobody can like him
    public void Above_whoever_gets_on_with_the_player_takes_to_heart_what_he_does(string temper, float change, int friendship, string told)
    {
        var friend = New.Person("阿飞");
        (friend.m_oTF_D.m_sTF_XG, player.m_oTF_D.m_sTF_XG) = ("护短", temper);
        // The friend's temper 护短 decides by the player's temper: 随和 is on its liked list and 较真 on
        // its hated one.
        XingGeData.GI().m_oData.name_data["护短"] = new() { name = "护短", xg_like = ["随和"], xg_hate = ["较真"] };
        ManagePerson.GI().m_dicName4PD["阿飞"] = friend;
        Manage.GI().m_uNowChapter = Manage.OnlineChapter;
        session.Saves.SaveFriend("阿飞", 40); // besides the 20 that everybody begins with
        Happen(Node(("好友度", change)));
        // A loss leaves the centre text empty, although the friendship has changed.
        Assert.Equal((friendship, told), ((int)session.Saves.getFriend("阿飞"), UIManage.GI().LastCenterText));
    }

    [Theory]
    [InlineData(false, "副本添加_鹅", "副本删除_鹅")]
    [InlineData(true, "副本删除_鹅", "副本添加_鹅")]
    public void What_a_node_remembers_it_may_forget_in_the_same_breath(bool isKept, params string[] words)
    {
        // Words take effect in the order of the list, so the last one wins: adding and then
        // deleting leaves no mark, the reverse leaves one. These words need no amounts, and the
        // mark is kept as 副本_鹅, without the verb.
        Happen(new() { id = "1", rewardName = [.. words] });
        Assert.Equal(isKept, ManageCharacterAction.IsMarked("副本_鹅"));
    }

    [Theory]
    [InlineData(290, 300)]
    [InlineData(310, 310)] // he has practised beyond it, and doesn't forget that
    public void Nobody_grows_past_his_next_thunder_on_a_map_of_the_world_above(int experience, int left)
    {
        // The limit is 300: 290 + 50 would be 340 and stops at 300, while 310 is over it already
        // and neither grows nor falls back.
        XiuLianJingJie.GI().dicX_JJ_YaZhi[0] = new() { name = "炼气一重天", to = 300 };
        Manage.GI().m_uNowChapter = Manage.OnlineChapter;
        player.BodyExp = experience;
        Assert.Equal("", Happen(Node(("炼体增加", 50))));
        Assert.Equal(left, player.BodyExp);
    }

    /// <summary>
    /// Starting from 0, -120 stops at -100 and 7 is taken whole.
    /// </summary>
    [Theory]
    [InlineData("立场", -120, -100)]
    [InlineData("立场", 7, 7)]
    public void A_stance_has_its_bounds(string word, float change, int stance)
    {
        Happen(Node((word, change)));
        Assert.Equal(stance, player.m_uLiChang);
    }

    [Theory]
    [InlineData(2, -5, "正派的人都听说了，对你的好友度降了些")]
    [InlineData(2, 5, "正派的人都听说了，对你的好友度涨了些")]
    [InlineData(3, -5, null)] // nobody asks at that table
    public void Who_moves_to_one_side_hears_what_the_others_think_of_it(int chapter, float change, string? heard)
    {
        Manage.GI().m_uNowChapter = chapter;
        // The same move is made twice, yet the log may hold the news just once.
        Happen(Node(("立场", change)));
        Happen(Node(("立场", change)));
        var log = session.Saves.getSaveData().m_oListAddText;
        // Where nothing should be heard, the search is for 听说, which both messages contain, so
        // neither of them may be in the log.
        Assert.Equal(heard == null ? 0 : 1, log.Count(line => line.Contains(heard ?? "听说")));
    }

    /// <summary>
    /// At a stance of -50 the promised 100 coins become 150; at 0 they stay 100.
    /// </summary>
    [Theory]
    [InlineData(-50, 150)]
    [InlineData(0, 100)]
    public void Who_takes_a_side_is_thanked_better(int stance, int coins)
    {
        player.setLiChang(stance);
        Happen(Node(("帮忙_铜钱", 100)));
        Assert.Equal(coins, player.getTongQian());
    }

    [Theory]
    [InlineData(30, "成了家还来？", true)]
    [InlineData(17, "成了家还来？", false)]
    [InlineData(30, "几时成亲？", false)] // of that she speaks to nobody
    public void Whoever_is_of_no_known_age_may_know_of_a_wedding(int his, string words, bool isSaid)
    {
        player.m_uAge = his;
        // The node names this mark as its condition. With the mark set, a refusal can come from
        // the age or the words alone.
        ManageCharacterAction.AddFuBenCondi("副本_巧儿成亲");
        // Nobody named 陆姑姑 is registered as a person here, so there is no age of hers to check and
        // the player's has to decide.
        var node = new MC_ActionOne_D { id = "1", name = "陆姑姑", maxFriend = 100, priorityName = ["副本_巧儿成亲"], speakText = [words] };
        ManageCharacterAction.GI().m_oData.name_data["陆姑姑"] = [node];
        Assert.Equal(isSaid, ManageCharacterAction.GI().getPriorityAction("陆姑姑") == node);
    }

    [Theory]
    [InlineData(30, 30, true)]
    [InlineData(30, 17, false)]
    [InlineData(17, 30, false)]
    [InlineData(30, 0, false)]  // nobody wrote down how old she is
    public void Romance_is_offered_to_grown_ups_alone(int his, int hers, bool isOffered)
    {
        player.m_uAge = his;
        var she = New.Person("林依凝");
        she.m_uAge = hers;
        ManagePerson.GI().addNewPD(she, false);
        var menus = ManageCharacterAction.GI().m_oData;
        // Node 1 has two answers, 谈话 leading to 2 and 问日子 leading to 3. Of the texts in node 3
        // just the longer one mentions the wedding, but both contain 下着雨, the words that the last
        // check looks for.
        foreach (var node in (MC_ActionOne_D[])
        [
            new() { id = "1", name = "林依凝", maxFriend = 100, actionText = ["谈话", "问日子"], resultTo = ["2", "3"] },
            new() { id = "2", rewardName = ["关闭对话框"] }, new() { id = "3", showText = "那天下着雨。", moreText = ["两个人成亲的那天下着雨。"], rewardName = ["关闭对话框"] },
        ])
        {
            node.init();
            menus.data.Add(node.id!, node);
        }
        // The person's list holds the very node that the table has under id 1, so both lead to the
        // same menu.
        menus.name_data["林依凝"] = [menus.data["1"]];
        session.Cards.ShowCharacterWin(new() { name = "林依凝" });
        var card = session.Cards.getTopWin()!;
        Assert.Equal(isOffered, card.Buttons.Exists(button => button.Text == "问日子"));
        session.Stage.Settle();
        // Index 1 is 问日子. It is called even where the button was not offered, so hiding the button
        // is not enough: the node behind it has to be refused as well.
        card.ClickAction(1, isCheck: false);
        session.Manage.RunResultByID("3", "林依凝"); // nor does a fight or a present lead there
        Assert.Equal(isOffered, session.Saves.getSaveData().m_oListAddText.Exists(line => line.Contains("下着雨")));
    }

    [Fact]
    public void A_card_without_an_answer_has_a_way_back()
    {
        // With taps beside the card switched off and no answers given, the card must supply a
        // button of its own. Single fails if there is none or more than one.
        session.Cards.ShowCharacterWin(new() { name = "空屋" }, isCanClickBG: false);
        session.Stage.Settle();
        session.Cards.getTopWin()!.Buttons.Single().Click();
        session.Stage.Settle();
        Assert.Null(session.Cards.getTopWin());
    }

    /// <summary>
    /// For Integer the tag is not removed as a whole: its letters and brackets drop out but its
    /// zeros stay, so -12, 0000 and 3 make -1200003. For Filename the tag and the slash disappear.
    /// Text that was nothing but tags leaves the earlier value, whereas an empty text is taken as
    /// empty.
    /// </summary>
    [Theory]
    [InlineData(InputValidation.Integer, "-12a[ff0000]3", "-1200003")]
    [InlineData(InputValidation.Filename, "阿[ff0000]飞/秦", "阿飞秦")]
    [InlineData(InputValidation.None, "[ff0000][-]", "before")]
    [InlineData(InputValidation.Filename, "", "")] // or a child would get the name that was wiped out again, for good
    public void What_is_written_on_a_card_is_plain(InputValidation allowed, string written, string taken)
    {
        session.Cards.ShowCharacterWin(new() { name = "账房", isShowInput = true, m_Validata = allowed });
        var card = session.Cards.getTopWin()!;
        // Gives the card a value to fall back on, so that the cases can tell a kept text from an
        // emptied one.
        card.setInputS("before");
        card.m_oInput.Text = written;
        card.m_oInput.Submit();
        Assert.Equal(taken, card.getInputS());
    }
}
