/*
 * Follows cards through the table of menus: which node a title opens, which answers it offers, and
 * what a click on one does. Add puts nodes into the shared table and Open shows the card of a
 * title and returns the topmost one. An answer leads to the node whose id stands at the same place
 * in resultTo, and that node's keywords, costs or answers decide what happens next. Menus have to
 * be added before the card is opened, and the stage must settle between clicks where a new card
 * takes the place of the old.
 */
namespace Varnok.Tests;

/// <summary>Cards whose answers come from the table of menus.</summary>
public sealed class CardMenuTests : IDisposable
{
    readonly Session session = Session.Open();

    /// <summary>
    /// A fresh save for each test, so friendship, talks of the day and told news do not carry over.
    /// </summary>
    public CardMenuTests() => session.Saves.SetSD(new SaveData());

    public void Dispose() => session.Dispose();

    /// <summary>
    /// A node with a name can be opened by a card's title, and several may share one; a node
    /// without a name is reached just by its id. The table keeps the returned object itself, so
    /// tests may still set conditions and costs on it afterwards.
    /// </summary>
    MC_ActionOne_D Add(string id, string? name = null, string[]? answers = null, string[]? targets = null, string[]? keywords = null)
    {
        var node = new MC_ActionOne_D
        {
            id = id,
            name = name,
            maxFriend = 100,
            actionText = answers?.ToList(),
            resultTo = targets?.ToList(),
            rewardName = keywords?.ToList(),
        };
        var table = ManageCharacterAction.GI().m_oData;
        table.data[id] = node;
        if (name != null) G_Fun.getAddListT4Dic(table.name_data, name, node);
        return node;
    }

    CharacterWin Open(string title)
    {
        // The top card is read after the stage has settled. A card that answers by itself may be
        // gone by then, so such a test has to call ShowCharacterWin directly.
        session.Cards.ShowCharacterWin(new CharacterOne_D { name = title });
        session.Stage.Settle();
        return session.Cards.getTopWin()!;
    }

    [Fact]
    public void A_card_finds_its_menu_by_its_title_and_follows_it()
    {
        Add("1", "炼金", ["返回", "细说"], ["2", "3"]);
        Add("2", keywords: ["关闭对话框"]);
        Add("3", answers: ["明白"], targets: ["2"], keywords: ["子窗口"]);
        var card = Open("炼金");
        Assert.Equal(["返回", "细说"], card.Buttons.Select(button => button.Text));
        // The second answer leads to node 3, whose 子窗口 opens a card with its own answer. Enter
        // then takes that single answer to node 2, and 关闭对话框 closes the card.
        card.Buttons[1].Click();
        var next = session.Cards.getTopWin()!;
        Assert.Equal("明白", next.Buttons.Single().Text);
        Assert.True(card.IsDestroyed);
        session.Stage.Settle();
        session.Stage.PressEnter();
        session.Stage.Settle();
        Assert.Null(session.Cards.getTopWin());
    }

    /// <summary>
    /// The wish is for three. With 2 in the bag nothing is taken and friendship stands at 20; with
    /// 3 the bag is emptied and it stands at 30.
    /// </summary>
    [Theory]
    [InlineData(2, 2, 20)]
    [InlineData(3, 0, 30)]
    public void Whoever_gets_what_he_wishes_for_likes_the_player_better(int owned, int left, int friendship)
    {
        var player = ManagePerson.GI().m_oPlayerPD = New.Person("秦天");
        ManageExplains.GI().getDicExplains()["灵草"] = new() { name = "灵草", type = "灵草" };
        player.addGoods4Bag("灵草", owned);
        var wish = Add("88", "阿飞");
        (wish.xg_type, wish.xg_k, wish.xg_v) = (["赠送物品"], ["灵草"], [3]);
        // The wish is filled in after Add, so the table has to be prepared for it by hand, once
        // the three xg_ fields are set.
        ManageCharacterActionGX.initXG_ID(ManageCharacterAction.GI().m_oData, wish);
        OfferGift("阿飞");
        SimpleSelWin.getTop()!.getList()[0].m_oChange.Click();
        Assert.Equal((left, friendship), ((int)player.getGoodNum("灵草"), (int)session.Saves.getFriend("阿飞")));
    }

    [Fact]
    public void Nobody_takes_a_present_that_changes_nothing()
    {
        var player = ManagePerson.GI().m_oPlayerPD = New.Person("秦天");
        // Enough for the wish, so the refusal comes from the friendship, already at its most, and
        // not from an empty bag.
        player.addGoods4Bag("灵草", 3);
        var wish = Add("88", "阿飞");
        (wish.xg_type, wish.xg_k, wish.xg_v) = (["赠送物品"], ["灵草"], [3]);
        ManageCharacterActionGX.initXG_ID(ManageCharacterAction.GI().m_oData, wish);
        session.Saves.AddFriend("阿飞", SaveData.MostFriendship);
        OfferGift("阿飞");
        Assert.Null(SimpleSelWin.getTop());
        Assert.Contains("不让你再送", session.Ui.LastCenterText);
    }

    void OfferGift(string name)
    {
        Open(name);
        // Two answers deep: each click puts another card on top, so the top card is fetched anew
        // after settling.
        foreach (string answer in (string[])["普通行为", "赠送"])
        {
            session.Cards.getTopWin()!.Buttons.Single(button => button.Text == answer).Click();
            session.Stage.Settle();
        }
    }

    [Fact]
    public void What_becomes_of_a_present_is_told_once()
    {
        var thanks = new MC_ActionOne_D { id = "88_结束", speakText = ["绿的？"], showText = "剩下的铜敲成一只小鸟。" };
        // Run twice on purpose: the spoken and the shown words may each stand in the log once.
        for (int i = 0; i < 2; i++) Manage.RunResult(CharacterWin4XG.OnlyNews(thanks, "阿飞"), "阿飞");
        foreach (string words in (string[])["绿的？", "一只小鸟"])
            Assert.Single(session.Saves.getSaveData().m_oListAddText, line => line.Contains(words, StringComparison.Ordinal));

        session.Saves.getSaveData().m_oListAddText.Clear(); // the log forgets
        // Still nothing to show with an empty log, so what was told is remembered elsewhere than
        // in its lines.
        Assert.Null(CharacterWin4XG.OnlyNews(thanks, "阿飞").showText);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void Fast_battles_answer_by_themselves_when_the_player_wants_it(int setting, bool isAnswered)
    {
        KV.GI().bIsSaveData = false; // the setting is for this test alone
        ManageSetting.GI().SetInt("FastBattle", setting);
        // Both answers lead to the empty node 2. With the setting at 1 the fast one is taken
        // without a click and no card is left.
        Add("1", "险地", ["战斗", "快速战斗"], ["2", "2"]);
        Add("2");
        session.Cards.ShowCharacterWin(new CharacterOne_D { name = "险地" });
        Assert.Equal(isAnswered, session.Cards.getTopWin() == null);
    }

    [Fact]
    public void Whoever_is_too_weak_for_a_fast_battle_may_still_talk()
    {
        KV.GI().bIsSaveData = false;
        // The setting would answer at once, but with 5 health the fast battle is out of reach: the
        // card must stay open and show 先养伤 in place of a price.
        ManageSetting.GI().SetInt("FastBattle", 1);
        (ManagePerson.GI().m_oPlayerPD = New.Person("秦天")).m_uPD_NowHP = 5;
        Add("1", "险地", ["谈话", "快速战斗"], ["2", "3"]);
        Add("2");
        Add("3", keywords: ["战斗"]);
        Assert.Equal(["谈话", "快速战斗 先养伤"], Open("险地").Buttons.Select(answer => $"{answer.Text} {answer.Price}".Trim()));
    }

    [Theory]
    [InlineData("", "返回")]
    [InlineData("friend.example", "写字", "返回")]
    public void Only_a_friends_world_has_a_slate_to_write_on(string host, params string[] answers)
    {
        // Key and vector are set in both rows, so the host alone decides. Without one 写字
        // disappears, while 返回 keeps its own target.
        KV.GI().Server = new() { host = host, key = "k", vector = Convert.ToBase64String(new byte[16]) };
        Add("1", "收发先生", ["写字", "返回"], ["2", "3"]);
        Add("2", keywords: ["free_绑定手机"]);
        Add("3", keywords: ["关闭对话框"]);
        Assert.Equal(answers, Open("收发先生").Buttons.Select(button => button.Text));
    }

    [Fact]
    public void An_answer_that_leads_nowhere_is_noted_and_changes_nothing()
    {
        // No node has the id 99. The card stays as it is, and the log names the id so that the
        // broken menu can be found.
        Add("1", "炼金", ["?"], ["99"]);
        var card = Open("炼金");
        card.Buttons[0].Click();
        Assert.False(card.IsLeaving);
        Assert.Contains(session.Log.Lines, line => line.Contains("99"));
    }

    [Fact]
    public void The_shipped_menus_lead_somewhere()
    {
        session.Manage.Prepare();
        new ManageCharacterAction().init("Varnok/config_varnok_action.json");
        // A target that does not exist or an id used twice is noted while the tables load, so a
        // quiet log means that the shipped menus hold together.
        Assert.DoesNotContain(session.Log.Lines, line => line.Contains("查询不到") || line.Contains("重复"));
        Assert.Equal(["开始炼制", "前往灵池", "返回"], Open("炼金").Buttons.Select(button => button.Text));
    }

    [Theory]
    [InlineData("不存在的字", true)]
    [InlineData("关闭对话框", false)]
    public void A_keyword_that_no_room_knows_is_noted(string word, bool isNoted)
    {
        // The keyword sits on the target and is looked up at the click, not when the card opens.
        Add("1", "炼金", ["?"], ["2"]);
        Add("2", keywords: [word]);
        Open("炼金").Buttons[0].Click();
        Assert.Equal(isNoted, session.Log.Lines.Any(line => line.Contains(word)));
    }

    /// <summary>
    /// The price is 3 coins and one 灵草. 10 coins leave 7, even when the herb is then missing; with
    /// 2 coins nothing is taken and the herb stays.
    /// </summary>
    [Theory]
    [InlineData(10, 1, true, 7)]   // both are there
    [InlineData(10, 0, false, 7)]  // coins are handed over before the goods are counted
    [InlineData(2, 1, false, 2)]
    public void An_answer_may_have_its_price(int coins, int herbs, bool isPaid, int coinsLeft)
    {
        ManageExplains.GI().getDicExplains()["灵草"] = new() { name = "灵草" };
        var player = ManagePerson.GI().m_oPlayerPD = New.Person("我");
        player.setTongQian(coins);
        if (herbs > 0) player.m_dicGoodsNum["灵草"] = new() { baseN = "灵草", num = herbs };
        Add("1", "药铺", ["买"], ["2"]);
        var node = Add("2");
        node.costName = ["铜钱", "灵草"];
        // One number for two goods: the herb has none of its own and costs 1, as the first row
        // shows.
        node.costNum = [3];
        var card = Open("药铺");
        card.Buttons[0].Click();
        // IsLeaving is expected to be the opposite of isPaid: true where the price could not be
        // paid, false where it was.
        Assert.Equal((!isPaid, coinsLeft), (card.IsLeaving, (int)player.getTongQian()));
        Assert.Equal(isPaid ? 0 : herbs, player.getGoodNum("灵草"));
    }

    /// <summary>
    /// Both limits belong to their range: 49 still meets the stranger and 50 the friend. 150 lies
    /// above the friend's maxFriend of 100 and must find him all the same.
    /// </summary>
    [Theory]
    [InlineData(150, "friend")]
    [InlineData(50, "friend")]
    [InlineData(49, "stranger")]
    public void Friendship_decides_who_greets(int friendship, string greeted)
    {
        Add("stranger", "韩雪", ["…"], ["1"]).maxFriend = 49;
        Add("friend", "韩雪", ["…"], ["1"]).minFriend = 50;
        Assert.Equal(greeted, ManageCharacterAction.GI().getActionByNameFriend("韩雪", friendship)?.id);
    }

    /// <summary>
    /// The bag holds one 灵草 and the standing is 3. A thing that is there opens the menu even if
    /// 立场_10 fails; a thing that is missing, as with 灵草2, keeps it shut even if 立场_3 holds.
    /// Standing 3 satisfies 立场_3 but neither 立场_-3 nor 立场_0.
    /// </summary>
    [Theory]
    [InlineData("usual", "拥有物品_玉佩")]
    [InlineData("urgent", "拥有物品_灵草")]
    [InlineData("urgent", "立场_10", "拥有物品_灵草")]  // the thing opens the menu by itself
    [InlineData("usual", "拥有物品_灵草2", "立场_3")]
    [InlineData("urgent", "立场_3")]
    [InlineData("usual", "立场_-3")]
    [InlineData("usual", "立场_0")]
    [InlineData("urgent", "当天已谈话")]
    [InlineData("usual", "副本_古墓")]
    public void A_menu_whose_conditions_hold_greets_before_the_usual_one(string greeted, params string[] conditions)
    {
        var player = ManagePerson.GI().m_oPlayerPD = New.Person("我");
        player.m_dicGoodsNum["灵草"] = new() { baseN = "灵草", num = 1 };
        player.setLiChang(3);
        session.Saves.AddSaveP("当天已谈话", "药铺");
        Add("1", "药铺", ["usual"], ["1"]);
        // Added after the usual menu under the same name, so it is the condition and not the order
        // that lets it greet first.
        Add("2", "药铺", ["urgent"], ["1"]).priorityName = [.. conditions];
        Assert.Equal(greeted, Open("药铺").Buttons.Single().Text);
    }

    [Fact]
    public void Somebody_may_greet_otherwise_once_he_was_talked_with_today()
    {
        ManagePerson.GI().m_oPlayerPD = New.Person("我");
        Add("1", "药铺", ["谈话"], ["3"]);
        Add("2", "药铺", ["又来了"], ["3"]).priorityName = ["当天已谈话"];
        Add("3", keywords: ["关闭对话框"]);
        // The talk itself leaves the mark 当天已谈话 for this name, and the second menu waits for it.
        Open("药铺").Buttons.Single().Click();
        session.Stage.Settle();
        Assert.Equal("又来了", Open("药铺").Buttons.Single().Text);
        // The end of the day removes the mark. The card opened before still shows 又来了, so it is
        // cleared away before the next look.
        session.Saves.DayEnd();
        session.Cards.RemoveAllCharacterWin();
        Assert.Equal("谈话", Open("药铺").Buttons.Single().Text);
    }

    [Fact]
    public void Whoever_has_news_can_still_be_asked_everything_else()
    {
        ManagePerson.GI().m_oPlayerPD = New.Person("我");
        Add("1", "药铺", ["谈话", "同行"], ["talk", "join"]);
        Add("join", keywords: ["加入队伍"]);
        // A menu with isNews is joined with the usual one instead of hiding it. 谈话 is in both and
        // keeps the target of the news, so "talk" drops out; 同行 is added at the end with "join".
        var news = Add("2", "药铺", ["问那封信", "谈话"], ["letter", "news"]);
        (news.priorityName, news.isNews) = (["立场_3"], true);
        ManagePerson.GI().m_oPlayerPD.setLiChang(3);
        // The invitation is found although it belongs to the usual menu and the one with news
        // would greet now.
        Assert.Equal("join", DW_Ma.InvitationOf("药铺")?.id); // from afar, too
        Assert.Equal(["问那封信", "谈话", "同行"], Open("药铺").Buttons.Select(answer => answer.Text));
        // Answers and targets are paired by place, so both lists must have been joined in the same
        // order.
        Assert.Equal(["letter", "news", "join"], Open("药铺").getMCA_OneD()!.resultTo);
    }
}
