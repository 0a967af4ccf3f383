/*
 * Checks what cards, chat lines and person lookups tell the player, mostly by comparing whole
 * texts in the game's own wording. xUnit builds a new instance for each case, so each starts with
 * its own session, a plain player and an empty save. Told is the common path: it shows a card and
 * returns its text without markup, and it leaves the card on top so that a test can go on to read
 * its buttons or labels. Several tests change the shared menu or person data directly before they
 * show a card.
 */
namespace Varnok.Tests;

/// <summary>Persons of the story and the cards that show them.</summary>
public sealed class StoryPersonTests : IDisposable
{
    readonly Session session = Session.Open();

    public StoryPersonTests()
    {
        session.Manage.Prepare();
        session.Manage.onStart();
        ManagePerson.GI().m_oPlayerPD = New.Person("我");
        session.Saves.SetSD(new SaveData());
    }

    public void Dispose() => session.Dispose();

    string Told(CharacterOne_D shown, CW_TypeEnum type = CW_TypeEnum.Default, object? about = null)
    {
        session.Cards.ShowCharacterWin(shown, isAdd: true, about, type: type);
        return UI_Fun.StripMarkup(session.Cards.getTopWin()!.m_oLabel.Text);
    }

    [Fact]
    public void A_chapter_knows_its_persons_the_family_and_the_monsters()
    {
        // The family and the beast are entered before the chapter starts, and the lookups after it
        // must find them beside the chapter's own person and a monster.
        session.Saves.AddPD_SD("韩雪", PD_SD_E.PD_Wife, 0);
        session.Cards.AddDWName("小满");
        session.Cards.start(1, 1);
        foreach (string name in new[] { "阿飞", "韩雪", "小满", "金之首领1" }) Assert.NotNull(session.Cards.getDByName(name));
        Told(session.Cards.getDByName("阿飞")!);
        Assert.Equal("谈话", session.Cards.getTopWin()!.Buttons[0].Text);
    }

    [Fact]
    public void Who_thinks_like_the_player_likes_him_better_wherever_it_counts()
    {
        ManagePerson.GI().m_oPlayerPD.setLiChang(2);
        session.Cards.start(1, 1);
        ManagePerson.GI().getPDByName("阿飞")!.m_uLiChang = 10;
        session.Cards.ShowCharacterWin(session.Cards.getDByName("阿飞")!);
        var card = session.Cards.getTopWin()!;
        // The card and the direct call must choose the same greeting, so both have to count
        // friendship alike.
        Assert.Equal(card.getMCA_OneD(), ManageCharacterAction.GI().Greeting("阿飞"));
        Assert.Contains(card.Buttons, button => button.Text == "帮他躲债"); // he asks this of friends only
        card.updataFriend();
        Assert.Equal("好友度：30", card.m_oFriendL.Text);
        // The lower limit is exactly the friendship of 30 shown above, so this greeting is chosen
        // only if the limit itself counts as enough.
        MC_ActionOne_D urgent = new() { id = "urgent", name = "阿飞", minFriend = 30, maxFriend = 100, priority = 99, priorityName = [] };
        ManageCharacterAction.GI().m_oData.name_data["阿飞"].Add(urgent);
        Assert.Same(urgent, ManageCharacterAction.GI().Greeting("阿飞"));
        // Only the chapter number changes here, and nothing is loaded again. The friendship of 30
        // falls to 20, so the extra 10 for thinking alike doesn't count in chapter 3.
        session.Manage.m_uNowChapter = 3;
        Assert.Equal(20, ManageCharacterAction.FriendshipWith("阿飞"));
    }

    [Theory]
    [InlineData(4, "雷来过。\n若要降低渡劫难度，需要使用两颗蓑衣丹。")]
    [InlineData(4, "雷来过。\n你包里有两颗蓑衣丹，够了。上台的时候先吃，雷轻三成。", 2)]
    [InlineData(99, "雷来过。\n你已经到达目前三界最高境界，无法再提升。")]
    public void Where_thunder_strikes_the_card_tells_which_pills_help(int behind, string told, int carried = 0)
    {
        if (carried > 0) ManagePerson.GI().m_oPlayerPD.addGoods4Bag("蓑衣丹", carried);
        ManagePerson.GI().m_oPlayerPD.m_uJJ_Idx = behind;
        // The mark after # is not shown: advice takes its place on a new line. It depends on the
        // player's level and on the pills in the bag, so both are set before the card is shown.
        Assert.Equal(told, Told(new() { name = "渡劫台", explain = "雷来过。#渡劫" }));
    }

    [Fact]
    public void A_person_is_told_with_age_looks_and_health()
    {
        ManagePerson.GI().addNewPD(New.Person("韩雪"), false);
        string told = Told(new() { name = "韩雪", explain = "…", isRole = true, isMale = true, age = "三十", zhangxiang = "眉清目秀" });
        Assert.StartsWith("…\n他看起来三十多岁，生得眉清目秀。\n他炼体造诣在", told);
        var (health, spirit) = (Bearing.GI().data["气血"]["气血充盈，"], Bearing.GI().data["真气"]["神采奕奕。"]);
        // Health and spirit each have several wordings, and the card may use any pair. All pairs
        // are built, so two wordings of one and three of the other would allow six endings.
        Assert.Contains(health.SelectMany(_ => spirit, (one, other) => $"他{one}{other}"),
            words => told.EndsWith(words, StringComparison.Ordinal));
        Assert.Equal("好友度：20", session.Cards.getTopWin()!.m_oFriendL.Text);
    }

    [Fact]
    public void Who_lives_next_door_is_spoken_of_in_other_words()
    {
        // Only the last argument differs between the twenty calls. One repeated wording would make
        // the distinct list shorter than the full one and fail the comparison.
        string[] told = [.. Enumerable.Range(1, 20).Select(number => Bearing.GI().Of("气血", "气血充盈，", "韩雪", 3, $"{number}"))];
        Assert.Equal(told, told.Distinct());
    }

    /// <summary>
    /// The name goes in front unless the words already tell who speaks. A quotation mark at the
    /// start doesn't settle it: the first case names the speaker after the quote, while the second
    /// only quotes two words and still needs the name.
    /// </summary>
    [Theory]
    [InlineData("“早！”秋大鼓说完，自己吓得蹲下了。", "“早！”秋大鼓说完，自己吓得蹲下了。")]
    [InlineData("“恭呈”两个字卖到脱销！", "秋大鼓：“恭呈”两个字卖到脱销！")]
    [InlineData("碗边缺了个口。秋大鼓：“朝你自己。”", "碗边缺了个口。秋大鼓：“朝你自己。”")]
    [InlineData("早！", "秋大鼓：早！")]
    [InlineData("", "秋大鼓：")] // an editor's cell was left empty
    public void A_speaker_is_named_once(string words, string written)
    {
        ChatWindow.GI().Say("秋大鼓", words);
        // Say adds its line to the save being played, so the newest entry is the one to read.
        Assert.Equal(written, UI_Fun.StripMarkup(LogLine.Read(ManageSave.GI().Playing!.m_oListAddText[^1]).Text));
    }

    [Fact]
    public void A_dungeon_tells_its_price_and_its_rewards()
    {
        // Costs and amounts are paired by position: 1 belongs to 行动力 and 2.5 to 灵石. Each has its
        // own counting word, and the fraction must be kept.
        var dungeon = new FuBenOne_D { costName = ["行动力", "灵石"], costNum = [1, 2.5], rewardS = ["灵草", "玉佩"], loop = true };
        Assert.Equal("古墓。\n\n消耗：1点 行动力 2.5个 灵石 \n奖励：灵草 玉佩 (可循环)",
            Told(new() { name = "古墓", explain = "古墓。" }, CW_TypeEnum.副本, dungeon));
    }

    [Theory]
    [InlineData(true, false, "在此历练", "设定奖励", "离开")]
    [InlineData(true, true, "设定奖励", "离开")]
    [InlineData(false, false, "离开")]
    public void A_dungeon_offers_only_what_is_possible_there(bool isSetTarget, bool isDayOne, params string[] offered)
    {
        ManageCharacterAction.GI().m_oData.data["110010"] = new() { id = "110010", actionText = ["在此历练", "设定奖励", "离开"], resultTo = ["1", "2", "3"] };
        Told(new() { name = "古墓" }, CW_TypeEnum.挂机, new FuBenOne_D { isSetTarget = isSetTarget, isDayOne = isDayOne });
        Assert.Equal(offered, session.Cards.getTopWin()!.Buttons.Select(button => button.Text));
        // Answers that aren't possible must be left out on the card only. Were they removed from
        // the shared node, they would be missing at the next opening as well.
        Assert.Equal(3, ManageCharacterAction.GI().m_oData.data["110010"].actionText!.Count);
    }

    /// <summary>
    /// Below ten the number itself is told; above that the rest is dropped for 多, so 35 becomes
    /// thirty-odd and 250 two hundred-odd. Zero has words of its own.
    /// </summary>
    [Theory]
    [InlineData(7, "约七")]
    [InlineData(35, "约三十多")]
    [InlineData(0, "不满一")]
    [InlineData(250, "约二百多")]
    public void Ages_are_told_in_words(int age, string told) =>
        Assert.Equal(told, ManageCharacterAction.GI().ageNumToS(age));

    [Fact]
    public void Who_left_the_map_comes_back_on_the_next_day_but_not_in_the_first_chapter()
    {
        // Both chapters share one save. The entry from chapter 1 is still there when chapter 2
        // adds the same one, and a single DayStart must then leave none.
        foreach (int chapter in new[] { 1, 2 })
        {
            session.Manage.m_uNowChapter = chapter;
            session.Saves.AddRemovePD("阿飞", "5");
            session.Saves.DayStart();
            Assert.Equal(chapter == 1, session.Saves.IsRemovePD("阿飞", "5"));
        }
    }
}
