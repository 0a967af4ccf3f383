/*
 * Follows the table about a person through its pages for party, ranking, bag and arts, and
 * compares it with the sheet, the menu and the numbers behind it. StoryFixture supplies the
 * session, the player and the ways to change day and place. Tests open a table from the portrait
 * or by posting Show_PersonInfoWin, then use Page to change the page and Look to tap a row, which
 * may open another table on top. Greet decides whether somebody would join. The stage has to
 * settle after an opening before the next tap.
 */
namespace Varnok.Tests;

/// <summary>The table that opens from a portrait, on the story's first morning.</summary>
public sealed class PersonTableTests : StoryFixture
{
    /// <summary>
    /// Looked up anew at each use: a tap on a person can put a second table above the first, and
    /// closing it makes the first active again.
    /// </summary>
    TablePersonInfo Table => Session.Stage.Windows.OfType<TablePersonInfo>().Last(table => table.IsActive);

    void Page(string name) => Table.Tabs.Single(tab => tab.Name == name).Click();

    void Look(string row)
    {
        // Takes the first row that contains the text, since ranking rows have the place in front
        // of the name.
        Table.Rows.First(one => one.Text.Contains(row, StringComparison.Ordinal)).Tap();
        Session.Stage.Settle();
    }

    /// <summary>He greets with an invitation, or without.</summary>
    static void Greet(string name, bool invites)
    {
        // May be called again for the same person, as the entries are overwritten. The node with
        // the invitation always exists; what counts is whether the greeting leads to it.
        var menus = ManageCharacterAction.GI().getNowD();
        menus.data["invites"] = new() { id = "invites", rewardName = ["加入队伍"] };
        menus.name_data[name] = [new() { id = "greets", name = name, maxFriend = 100, actionText = ["走"], resultTo = [invites ? "invites" : "100001"] }];
    }

    [Fact]
    public void From_the_players_portrait_somebody_is_found_asked_and_replaced()
    {
        CStateManage.GI().Show(null);
        Session.Stage.Settle();
        StateMenuManage.GI()!.Face.Click();
        Session.Stage.Settle();
        // Kept to prove later that the same table is back on top, and not a new one with the same
        // content.
        var own = Table;

        Page("队伍");
        Look(Player.getName());
        // The player's own row can't be used to send him away; it answers with a hint, which has
        // to be closed before the next tap.
        Assert.Equal("队伍至少有一个人", UI_Fun.StripMarkup(Session.Stage.Windows.OfType<WinClickShow>().Last().m_oContentL.Text));
        Session.Stage.PressEscape();
        Session.Stage.Settle();
        // A free place leads to the ranking on the same table, where somebody can be chosen for
        // it.
        Look("空位");
        Assert.Equal("排名", own.Page);
        Greet("凌霸", invites: false);
        Look("凌霸");
        // Without an invitation the button is visible but out of reach, and clicking it must leave
        // the party empty.
        Assert.Equal(("加入队伍", true), (Table.Company.Text, Table.Company.IsOutOfReach));
        Table.Company.Click();
        Assert.Empty(Player.getDW());

        // The greeting changes while the table is open. The click has to ask again and not rely on
        // what was true at the opening.
        Greet("凌霸", invites: true);
        Table.Company.Click();
        Session.Stage.Settle();
        // After the yes the table about 凌霸 has closed and the player's own is on top.
        Assert.Same(own, Table);
        Assert.Equal(["凌霸"], Player.getAryDW().Select(one => one.n));
        Assert.Contains(StateMenuManage.GI()!.Tabs, tab => tab.Name == "队伍"); // there was no company before

        Page("队伍");
        // Starting from a place that is taken, the same button now offers to replace whoever
        // stands there.
        Look("凌霸");
        Greet("阿飞", invites: true);
        Look("阿飞");
        Assert.Equal(("替换人员", false), (Table.Company.Text, Table.Company.IsOutOfReach));
        Table.Company.Click();
        Assert.Equal(["阿飞"], Player.getAryDW().Select(one => one.n));

        Session.Stage.Settle();
        // Reached from the ranking, with no place chosen, the button on a companion's table sends
        // him home, but asks first.
        Page("排名");
        Look("阿飞");
        Table.Company.Click();
        Session.Stage.Settle();
        Assert.Equal(["阿飞"], Player.getAryDW().Select(one => one.n)); // nobody is sent home by a slip of the hand
        // The party changes with this click and not before.
        ConfirmWin.GI()!.m_oOk.Click();
        Session.Stage.Settle();
        Assert.Empty(Player.getDW());
        Assert.Same(own, Table);
    }

    /// <summary>
    /// A free place adds the new one behind 凌霸; choosing the place of 凌霸 puts the new one there
    /// instead.
    /// </summary>
    [Theory]
    [InlineData("空位", "凌霸", "阿飞")]
    [InlineData("凌霸", "阿飞")]
    public void Whoever_was_asked_from_the_table_stands_in_the_list_below_it(string place, params string[] companions)
    {
        DW_Ma.GI().JoinDW4Net("凌霸");
        CStateManage.GI().Show(null);
        Session.Stage.Settle();
        // The party page is open before the table covers it, so its rows have to be renewed while
        // it lies below.
        StateMenuManage.GI()!.OnMyClick("队伍");
        StateMenuManage.GI()!.Face.Click();
        Session.Stage.Settle();
        Page("队伍");
        Look(place);
        Greet("阿飞", invites: true);
        Look("阿飞");
        Table.Company.Click();
        Session.Stage.Settle();
        Assert.Equal(companions, StateMenuManage.GI()!.Party.Rows.Select(row => row.m_oNameL.Text));
    }

    [Fact]
    public void Whoever_reads_about_somebody_goes_on_reading_when_another_one_says_yes()
    {
        NC.DC().Post(NC_Msg.Show_PersonInfoWin, null, ManagePerson.GI().getPDByName("凌霸"));
        Session.Stage.Settle();
        // Somebody joins without having been asked from this table, so the table must neither
        // close nor change to him.
        DW_Ma.GI().JoinDW4Net("阿飞"); // a server far away has taken its time
        Assert.Equal("凌霸", Table.m_pName.Text);
    }

    [Fact]
    public void Whoever_comes_along_is_as_strong_in_the_party_as_among_all()
    {
        DW_Ma.GI().JoinDW4Net("凌霸");
        NC.DC().Post(NC_Msg.Show_PersonInfoWin, null, Player);
        Session.Stage.Settle();
        Page("队伍");
        // The last row of the party page holds the sum, checked against the team's strength below.
        var (his, all) = (Table.Rows.Single(row => row.Text == "凌霸").V.Text, Table.Rows[^1].V.Text);
        Page("排名");
        // The party page writes strength with a plus in front and the ranking without one, so the
        // sign is added for the comparison.
        Assert.Equal(his, "+" + Table.Rows.Single(row => row.Text.EndsWith("凌霸", StringComparison.Ordinal)).V.Text);
        Assert.Equal($"{Player.getTeamFT()}", all);
    }

    [Theory]
    [InlineData(2, 1, 1, "凌霸")]
    [InlineData(45, 2, 1, "庞烈川")]
    [InlineData(45, 2, 2, "罗宇浩")]
    public void Whoever_has_two_faces_stands_among_all_once_and_nobody_without_a_name(int day, int chapter, int part, string name)
    {
        // The day and the place are set before the table opens, because they decide who is listed.
        WakeUpOn(day);
        Enter(chapter, part);
        NC.DC().Post(NC_Msg.Show_PersonInfoWin, null, Player);
        Session.Stage.Settle();
        Page("排名");
        // Compares the end of the row, since the place comes first. Single fails if the person is
        // missing as well as if he is there twice.
        Assert.Single(Table.Rows, row => row.Text.EndsWith(name, StringComparison.Ordinal));
        Assert.DoesNotContain(Table.Rows, row => row.Text.EndsWith(ExploreCityPosD_One.Local, StringComparison.Ordinal));
    }

    /// <summary>
    /// Gear and simple goods both appear under their plain names, with the amount and 个.
    /// </summary>
    [Fact]
    public void Forged_gear_has_its_name_in_the_bag_too()
    {
        Player.addGoods4Bag("青钢剑", 1);
        Player.addGoods4Bag("灵草", 2);
        NC.DC().Post(NC_Msg.Show_PersonInfoWin, null, Player);
        Session.Stage.Settle();
        Page("背包");
        Assert.Equal("1个", Table.Rows.Single(row => row.Text == "青钢剑").V.Text);
        Assert.Equal("2个", Table.Rows.Single(row => row.Text == "灵草").V.Text);
    }

    [Fact]
    public void Whoever_has_learned_meanwhile_stands_higher_among_all()
    {
        const string friend = "孙豆腐";
        ManagePerson.GI().getPDByName(friend)!.Spar = 57;
        // The experience goes into the save and not onto the person. The ranking has to add it, or
        // the person would stand where he stood before.
        ManageSave.GI().SaveXiuLian(friend, JJEnum.修真, 90000);
        NC.DC().Post(NC_Msg.Show_PersonInfoWin, null, Player);
        Session.Stage.Settle();
        Page("排名");
        // Fetched again with isCheckSon, and the strength worked out from this person is what the
        // row must show.
        string power = $"{Calculate.getFT(ManagePerson.GI().getPDByName(friend, isCheckSon: true)!)}";
        Assert.Equal(power, Table.Rows.Single(row => row.Text.EndsWith(friend, StringComparison.Ordinal)).V.Text);
        // The row reads as place, space, name, so the part before the first space is the player's
        // place.
        string place = Table.Rows.Single(row => row.Text.EndsWith(Player.getName(), StringComparison.Ordinal)).Text.Split(' ')[0];
        Assert.Equal($"地区第{place}名", new HeroWin().oRankLabel.Text); // the page of his day counts them as the table does
        Look(friend);
        Assert.Equal("90000", Table.Rows.Single(row => row.Text == "修真经验").V.Text);
        Assert.Equal("57", Table.Rows.Single(row => row.Text == "晶石").V.Text); // and hasn't paid for it
    }

    [Fact]
    public void The_table_names_the_arts_that_the_sheet_names()
    {
        // The sheet and the table are both opened for this companion, one after the other, and
        // must agree.
        DW_Ma.GI().JoinDW4Net("阿飞"); // nobody ever taught him one for a fight
        var friend = Player.Companions.Single();
        Session.Ui.ShowPD_FT_Win(null, friend);
        Session.Stage.Settle();
        NC.DC().Post(NC_Msg.Show_PersonInfoWin, null, friend);
        Session.Stage.Settle();
        Page("功法");
        // The rows are four places for blows, of which two are not set, then inner art and heart
        // art. Each text begins with the name and its level, such as 劈柴直拳1.
        Assert.Equal(["劈柴直拳1", "灶王吹火1", "未设定", "未设定", "基础内功1", "基础心法1"], Table.Rows.Select(row => row.V.Text.Split(' ')[0]));
        // The sheet leaves out the empty places, so it has four rows where the table has six.
        Assert.Equal(["劈柴直拳(1-0)", "灶王吹火(1-0)", "基础内功(1-0)", "基础心法(1-0)"], BattleStateMenu.GI()!.Numbers.Arts.Select(row => row.V.Text));
    }

    [Fact]
    public void Whoever_knows_four_blows_finds_all_four_in_his_table()
    {
        string[] arts = ["劈柴直拳", "灶王吹火", "盖好锅盖", "剁骨刀"];
        // ForceIdx puts each art into the slot of its own index, so the order of the array is the
        // order expected in the table.
        for (int slot = 0; slot < arts.Length; slot++) Player.learnNewWG(isWG: true, arts[slot], slot, isAddBag: true, ForceIdx: true);
        NC.DC().Post(NC_Msg.Show_PersonInfoWin, null, Player);
        Session.Stage.Settle();
        Page("功法");
        // The arts are at level 1, and that digit is cut from the end to leave the bare name.
        Assert.Equal(arts, Table.Rows.Take(arts.Length).Select(row => row.V.Text.Split(' ')[0].TrimEnd('1')));
    }

    [Theory]
    [InlineData(1, "下一级")]
    [InlineData(10, null)] // there is none
    public void The_page_of_an_art_tells_what_one_more_level_is_good_for(int level, string? title)
    {
        (Player.BodyExp, Player.XiuZhenExp) = (60000, 60000);
        // The level is given directly, so that 10, after which there is no next one, can be tried
        // without practising.
        Player.learnNewWG(isWG: true, "劈柴直拳", 0, isAddBag: true, lv: level, ForceIdx: true);
        NC.DC().Post(NC_Msg.Show_PersonInfoWin, null, Player);
        Session.Stage.Settle();
        Page("功法");
        Look("外功一");
        var grids = Session.Stage.Find<View_PD_WG_Info>()!.Grids;
        // The first grid is the present level and a second one the next. At level 10 there is no
        // second, which gives null; more than two would throw.
        Assert.Equal(title, grids.Skip(1).SingleOrDefault()?.Title);
        if (title != null) Assert.True(Harm(grids[1]) > Harm(grids[0]));

        // Reads the number from the row 物伤, so the next level is compared as a number and not as
        // text.
        static int Harm(WG_InfoGrid grid) => int.Parse(grid.Values.Single(row => row.Text == "物伤").V.Text, System.Globalization.CultureInfo.InvariantCulture);
    }

    [Theory]
    [InlineData("盖好锅盖", "聚灵阵法")]
    [InlineData("锅底一响", "晕眩强度")]
    [InlineData("剁骨刀", "减速几率")]
    public void An_art_that_does_more_than_harm_says_so_and_none_in_use_is_worth_nothing(string art, string effect)
    {
        (Player.BodyExp, Player.XiuZhenExp) = (3000, 3000);
        Player.learnNewWG(isWG: true, art, 0, isAddBag: true, ForceIdx: true);
        // An inner art is set as well, so that the check for +0 covers more than the blow.
        Player.learnNewWG(isWG: false, "推磨圆桩", 0, isAddBag: true, ForceIdx: true);
        NC.DC().Post(NC_Msg.Show_PersonInfoWin, null, Player);
        Session.Stage.Settle();
        Page("功法");
        // An art in use whose worth is shown as +0 would say that it does nothing.
        Assert.DoesNotContain(Table.Rows, row => row.V.Text.EndsWith("+0", StringComparison.Ordinal));
        Look("外功一");
        Assert.Contains(Session.Stage.Find<View_PD_WG_Info>()!.Grids[0].Values, row => row.Text == effect);
    }

    /// <summary>
    /// From day 1 to day 961 he has grown two years older, from nineteen to twenty-one.
    /// </summary>
    [Theory]
    [InlineData(1, "你十九岁，")]
    [InlineData(961, "你二十一岁，")]
    public void A_tap_on_ones_own_name_tells_what_there_is_to_tell(int day, string age)
    {
        WakeUpOn(day);
        CStateManage.GI().Show(null);
        Session.Stage.Settle();
        StateMenuManage.GI()!.m_oName.Tap();
        Session.Stage.Settle();
        var card = CharacterManage.GI().getTopWin()!;
        Assert.Equal(Player.getName(), card.getCharacterName());
        Assert.Contains(age, UI_Fun.StripMarkup(card.m_oLabel.Text)); // nobody speaks of him as of somebody else
        // A card about oneself offers nothing but the way back.
        Assert.Equal("返回", card.Buttons.Single().Text);
    }

    [Fact]
    public void Whoever_comes_along_is_as_gifted_as_before()
    {
        var before = Gifts();
        // Makes sure that there are real numbers to compare; otherwise two lists of zeros would
        // pass as equal.
        Assert.DoesNotContain("0", before);
        DW_Ma.GI().JoinDW4Net("樊铁匠");
        Assert.Equal(before, Gifts());

        static string[] Gifts()
        {
            // Builds the numbers afresh from the name at each call, so the second reading sees the
            // person as he is after joining.
            var numbers = new CharacterState();
            numbers.setD("樊铁匠");
            return [.. numbers.Practice.Where(row => row.Text.EndsWith("资质", StringComparison.Ordinal)).Select(row => row.V.Text)];
        }
    }

    [Fact]
    public void A_companion_goes_on_using_the_arts_he_was_given()
    {
        // Fetched from the party at each use, so the last check reads what was stored and not an
        // older object.
        static M_PData Companion() => Player.getAryDW().Single().getPD()!;
        DW_Ma.GI().JoinDW4Net("韩三娘");
        Session.Ui.ShowPD_FT_Win(null, Companion());
        Session.Stage.Settle();
        var sheet = BattleStateMenu.GI()!;
        Assert.Equal(["擀面推掌", "惊麦"], sheet.Arts.m_oListWG_Set.Take(2).Select(slot => slot.Text));
        // Putting the second art into the first slot exchanges the two: the one that was there
        // moves to the second slot and is not lost.
        Put("惊麦", 0);
        Assert.Equal(["惊麦", "擀面推掌"], sheet.Arts.m_oListWG_Set.Take(2).Select(slot => slot.Text));
        // The third slot is refused for a companion: a hint appears and the slot does not become
        // chosen.
        sheet.Arts.m_oListWG_Set[2].Click();
        Assert.Equal(("同伴只用得上前两格。", false), (Session.Ui.LastCenterText, sheet.Arts.m_oListWG_Set[2].IsChosen));
        Assert.Equal(("惊麦", "擀面推掌"), (Companion().m_sWaiGong1, Companion().m_sWaiGong2));

        void Put(string art, int slot)
        {
            // The order matters: first the slot that is to be filled, then the kind of art so that
            // its list is shown, then the art itself.
            sheet.Arts.m_oListWG_Set[slot].Click();
            sheet.Arts.SelClick(ManageExplains.GI().getExplainByName(art)!.type);
            sheet.Arts.m_listWuGongC.Single(row => row.m_sName == art).m_oNameL.Tap();
            Session.Stage.Settle();
        }
    }

    /// <summary>
    /// One case is a companion, who could otherwise be sent home, the other an opponent, whose
    /// greeting would invite the player to ask him.
    /// </summary>
    [Theory]
    [InlineData("阿飞")]
    [InlineData("凌霸")]
    public void In_the_middle_of_a_fight_nobody_joins_or_goes_home(string seen)
    {
        DW_Ma.GI().JoinDW4Net("阿飞");
        Greet("凌霸", invites: true);
        Manage.GI().ShowBattle([new() { name = "凌霸" }], "战斗", "", "", "", isFastBattle: false);
        Session.Stage.Settle();
        // Goes the way a player would, from the fighter to his card and from 详情 to the table.
        // There the button must be hidden altogether and not just out of reach.
        Session.ObserveFighter(BattleWin.GI()!.Fighters.First(one => one.m_oBRC.getD().name == seen).m_oBRC);
        Session.Stage.Settle();
        Session.Cards.getTopWin()!.Buttons.Single(answer => answer.Text == "详情").Click();
        Session.Stage.Settle();
        Assert.False(Table.Company.IsShown);
    }
}
