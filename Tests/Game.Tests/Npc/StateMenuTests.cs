/*
 * Drives the state menu and the sheet above it by taps: bag, arts, gear, talents, settings and the
 * books that are learned in one go. The session and the player come from PlayerTests, and a test
 * often sets session.World first, because what is offered and told depends on it. Open brings up
 * the menu on a page, Choose picks an action from a popup, Forge and Study supply gear and arts.
 * Messages are read from LastCenterText or from the CenterText windows; the latter fade, so those
 * tests look before they settle the stage or step through it.
 */
namespace Varnok.Tests;

/// <summary>The state menu and the character sheet, on the shipped tables and with the player's own taps.</summary>
public sealed class StateMenuTests : PlayerTests
{
    public StateMenuTests()
    {
        player.initWG(isAddBag: true);
        session.Stage.Settle();
    }

    /// <summary>
    /// Show works as a switch, so this may be called only while the menu is closed; with an open
    /// menu it would close it and GI would return null.
    /// </summary>
    StateMenuManage Open(string page)
    {
        CStateManage.GI().Show(null);
        session.Stage.Settle();
        var menu = StateMenuManage.GI()!;
        menu.Tabs.Single(tab => tab.Name == page).Click();
        return menu;
    }

    /// <summary>Taps something and then one of the actions that its popup offers.</summary>
    void Choose(Label thing, string action)
    {
        thing.Tap();
        // The last one is the newest, since an older popup may still lie below it.
        var popup = session.Stage.Windows.OfType<WinClickShow>().Last();
        var button = popup.Buttons.Find(button => button.Text == action);
        // Names what was on offer, so that a failing test tells which actions the popup had
        // instead.
        Assert.True(button != null, $"{popup.m_oTitleL.Text} offers {string.Join(", ", popup.Buttons.Select(offered => offered.Text))}");
        button.Click();
        session.Stage.Settle();
    }

    /// <summary>
    /// Searches for a part of the text, because a cell may show more than the name; it throws when
    /// no cell matches.
    /// </summary>
    static BagL_Click Cell(IEnumerable<BagL_Click> cells, string name) => cells.First(cell => cell.Text.Contains(name));

    /// <summary>
    /// Makes a piece from the first recipe of that type and returns its name, so that tests need
    /// not rely on a certain recipe being in the table. The number of kinds in the bag goes into
    /// getLQD as well.
    /// </summary>
    string Forge(string type)
    {
        var recipe = LianQi_Ma.GI().m_oData.data.Values.First(recipe => recipe.type == type);
        player.addGoods4Bag(recipe.name, 1, lq_d: LianQi_Ma.GI().getLQD(recipe.name, player.id, player.m_dicGoodsNum.Count, 0), lq_pd_n: "铁匠");
        return recipe.name;
    }

    [Fact]
    public void A_beginner_is_rated_as_one()
    {
        player.m_uXiuZhenExp = 0;
        session.Ui.ShowPD_FT_Win(null, player);
        session.Stage.Settle();
        Assert.Equal("炼气期", BattleStateMenu.GI()!.m_oPJ.V.Text);
    }

    [Theory]
    [InlineData(World.Life, false)]
    [InlineData(World.Story, true)]
    public void Spar_is_counted_where_people_earn_it(World world, bool isCounted)
    {
        // Set before the table is posted, since the rows are read without opening it a second
        // time.
        session.World = world;
        NC.DC().Post(NC_Msg.Show_PersonInfoWin, null, player);
        Assert.Equal(isCounted, session.Stage.Find<TablePersonInfo>()!.Rows.Any(row => row.Text == "晶石"));
    }

    [Theory]
    [InlineData(World.Life, true, true)]
    [InlineData(World.Life, false, false)] // a gift of 0 beside the experience of a sect's head would be nonsense
    [InlineData(World.Story, false, true)]
    public void Gifts_are_shown_where_somebody_knows_them(World world, bool isOwn, bool isKnown)
    {
        session.World = world;
        NC.DC().Post(NC_Msg.Show_PersonInfoWin, null, isOwn ? player : New.Person("韩雪"));
        // Two rows end in 资质 when the gifts are known; otherwise both must be missing, not just
        // empty.
        Assert.Equal(isKnown ? 2 : 0, session.Stage.Find<TablePersonInfo>()!.Rows.Count(row => row.Text.EndsWith("资质", StringComparison.Ordinal)));
    }

    [Fact]
    public void Above_nobody_stands_among_people_of_the_story()
    {
        session.World = World.Above;
        session.Cards.start(Manage.OnlineChapter, MapPart.Home);
        NC.DC().Post(NC_Msg.Show_PersonInfoWin, null, player);
        var table = session.Stage.Find<TablePersonInfo>()!;
        table.Tabs.Single(tab => tab.Name == "排名").Click();
        // Shows that the ranking is filled at all; without it the next check would pass on an
        // empty table too.
        Assert.Contains(table.Rows, row => row.Text.EndsWith("采药老者", StringComparison.Ordinal));
        Assert.DoesNotContain(table.Rows, row => row.Text.EndsWith("妹妹", StringComparison.Ordinal));
    }

    [Fact]
    public void Who_has_company_finds_it_on_a_page_of_its_own()
    {
        Assert.DoesNotContain(Open("状态").Tabs, tab => tab.Name == "队伍");
        // Closes the menu again, as Open below needs it closed.
        CStateManage.GI().Show(null);
        player.AddDW(-1, true, "阿飞");
        // The page 队伍 exists now that somebody has joined, and Open would throw without it.
        var row = Assert.Single(Open("队伍").Party.Rows);
        Assert.Equal(("阿飞", "阿飞"), (row.m_oNameL.Text, row.Portrait.Picture));
        row.b_c.Click();
        session.Stage.Settle();
        Assert.Equal("阿飞", BattleStateMenu.GI()!.m_oNameL.Text);
    }

    [Fact]
    public void The_button_that_opens_the_menu_also_closes_it()
    {
        Open("状态");
        CStateManage.GI().Show(null);
        Assert.Null(StateMenuManage.GI());
    }

    [Theory]
    [InlineData("背包", "背包")]
    [InlineData("技能", "状态")] // the arts are never the first page
    public void It_opens_on_the_page_seen_last(string left, string opened)
    {
        // The page is remembered across closing. 技能 is the exception and falls back to 状态.
        Open(left).m_oCloseC.Click();
        CStateManage.GI().Show(null);
        Assert.Equal(opened, StateMenuManage.GI()!.Page);
    }

    [Fact]
    public void Gear_is_put_on_and_taken_off()
    {
        string sword = Forge("武器");
        var bag = Open("背包").Bag;
        bag.SelClick("武器");
        Choose(Cell(bag.ListBagC, sword), "装备");
        Assert.NotNull(player.getPDEDByType("武器"));
        Assert.StartsWith("你的战斗力增加了", session.Ui.LastCenterText);
        // The piece stays in the bag list while it is worn, and the same cell now offers the way
        // back.
        Choose(Cell(bag.ListBagC, sword), "卸下");
        Assert.Null(player.getPDEDByType("武器"));
    }

    [Fact]
    public void A_book_is_studied_as_often_as_the_player_likes()
    {
        player.addGoods4Bag("劈柴直拳", 3);
        var menu = Open("背包");
        menu.Bag.SelClick("修炼");
        Choose(Cell(menu.Bag.ListBagC, "劈柴直拳"), "学习");
        var question = ConfirmWin.GI()!;
        // The far end of the slider stands for all three copies, which is why none is left
        // afterwards.
        question.m_oSlider.sli.Value = 1;
        question.m_oOk.Click();
        session.Stage.Settle();
        Assert.Equal(0, player.getGoodNum("劈柴直拳"));
        // A reading may end exactly on a new level with no experience over, so either sign of
        // progress will do.
        Assert.True(player.getWGData("劈柴直拳") is { exp: > 0 } or { lsLV: > 1 });
        menu.Tabs.Single(tab => tab.Name == "技能").Click();
        Assert.Contains(menu.Arts.m_listWuGongC, row => row.m_sName == "劈柴直拳");
        menu.Arts.m_listWuGongC.First(row => row.m_sName == "劈柴直拳").m_oNameL.Tap();
        Assert.DoesNotContain(session.Stage.Windows.OfType<WinClickShow>().Last().Buttons, button => button.Text == "学习"); // no book is left
    }

    /// <summary>Studies a book of the player's bag once, with every question agreed to.</summary>
    void Study(string book)
    {
        // Needs a book that the player can learn: for one that is refused no question opens, and
        // the next use of ConfirmWin fails.
        player.addGoods4Bag(book, 1);
        BagL_Click.Click(SWBPOneClickType.学习, book, null, 1, null);
        session.Stage.Settle();
        ConfirmWin.GI()!.m_oOk.Click();
        session.Stage.Settle();
    }

    [Fact]
    public void What_was_learned_on_the_sheet_stands_in_the_list_of_arts_below_it()
    {
        var menu = Open("技能");
        // Opens the sheet over the menu, whose list of arts was drawn before the book is read and
        // has to be renewed on the way back.
        menu.m_oMoreBtnC.Click();
        session.Stage.Settle();
        Study("劈柴直拳");
        BattleStateMenu.GI()!.BackButton.Click();
        session.Stage.Settle();
        Assert.Contains(menu.Arts.m_listWuGongC, row => row.m_sName == "劈柴直拳");
    }

    [Fact]
    public void A_weak_book_never_costs_the_best_art_its_place()
    {
        player.m_uBodyExp = player.m_uXiuZhenExp = 20_000;
        Study("作罢");
        // Measured with the strong art alone. The four weak ones fill the remaining places and
        // must change neither its slot 0 nor this power.
        var power = Calculate.getFT(player);
        foreach (var book in new[] { "劈柴直拳", "收摊扫腿", "灶王吹火", "拔葱手" }) Study(book); // one more than there are places
        Assert.Equal((0, power), (player.getWGData("作罢")!.idx, Calculate.getFT(player)));
        // Five arts are known by now but four have a place; the 基础 ones are left out of the count.
        Assert.Equal(4, player.getDicPD_BagWG().Values.SelectMany(arts => arts).Count(art => art.isEquip && !art.lsName.StartsWith("基础")));
        Study("未出剑"); // a strong one takes the place of the weakest
        Assert.True(player.getWGData("未出剑")!.isEquip && player.getWGData("作罢")!.isEquip);
    }

    [Fact]
    public void An_art_that_this_version_no_longer_knows_does_no_harm()
    {
        // Goes into the bag by name with no entry behind it in the tables. The row must still be
        // listed, and a tap on it must open nothing and not throw.
        player.AddWuGong4Bag("武技", "旧时拳", 3, null);
        Open("技能").Arts.m_listWuGongC.First(row => row.m_sName == "旧时拳").m_oNameL.Tap();
        session.Stage.Settle();
        Assert.Null(session.Stage.Find<WinClickShow>());
    }

    [Theory]
    [InlineData(9, "7/250")]
    [InlineData(10, "已满级")]
    public void An_art_at_its_peak_has_no_way_before_it(int level, string way)
    {
        Study("收摊扫腿");
        // Set after Study, which itself may change both. At level 10 the 7 points are still stored
        // but no longer shown.
        var art = player.getWGData("收摊扫腿")!;
        (art.lsLV, art.exp) = (level, 7);
        Assert.Equal(way, Open("技能").Arts.m_listWuGongC.First(row => row.m_sName == art.lsName).m_oExpL.Text);
    }

    [Fact]
    public void An_art_among_the_numbers_explains_itself()
    {
        Study("劈柴直拳");
        session.Ui.ShowPD_FT_Win(null, player);
        session.Stage.Settle();
        // Compares only the beginning, because level and experience follow the name, as in
        // 擀面推掌(1-0).
        BattleStateMenu.GI()!.Numbers.Arts.First(row => row.V.Text.StartsWith("劈柴直拳")).Tap();
        Assert.Equal("劈柴直拳", session.Stage.Windows.OfType<WinClickShow>().Last().m_oTitleL.Text);
    }

    [Fact]
    public void No_button_teaches_the_book_that_is_too_deep()
    {
        player.addGoods4Bag("五行诀", 1);
        Calculate.UseBestWG(player);
        // The book must still be in the bag: a refusal that used it up would leave 0 here.
        Assert.Equal((null, 1), (player.getWGData("五行诀"), player.getGoodNum("五行诀")));
    }

    [Fact]
    public void The_best_book_lands_where_it_counts()
    {
        session.World = World.Story;
        player.m_uBodyExp = player.m_uXiuZhenExp = 20_000;
        foreach (var book in new[] { "劈柴直拳", "收摊扫腿", "灶王吹火", "拔葱手" }) Study(book);
        // The surplus matters: reading has to stop at level 10 and leave between 1 and 29 books
        // over.
        player.addGoods4Bag("作罢", 30); // more than it takes to master it
        Calculate.UseBestWG(player);
        // Being learned is not enough; with four arts already there, the better one must get one
        // of the chosen slots.
        Assert.InRange(player.getWGData("作罢")!.idx, 0, M_PData.ChosenSlots - 1);
        Assert.Equal(10, player.getWGData("作罢")!.lsLV);
        Assert.InRange(player.getGoodNum("作罢"), 1, 29);
        Assert.Empty(Calculate.BestBooks(player)); // what is left teaches nothing, and says so
        var bag = Open("背包").Bag;
        bag.SelClick("修炼");
        Cell(bag.ListBagC, "作罢").Tap();
        session.Stage.Step();
        Assert.StartsWith("已练到顶", session.Stage.Windows.OfType<WinClickShow>().Last().m_oAddXinJingL.Text);
    }

    [Theory]
    [InlineData(World.Life, 9, false)]
    [InlineData(World.Life, 10, true)]
    [InlineData(World.Above, 9, false)]
    [InlineData(World.Above, 10, true)]
    public void What_somebody_has_mastered_offers_him_no_more_lessons(World world, int level, bool isMastered)
    {
        session.World = world;
        Study("收摊扫腿");
        player.getWGData("收摊扫腿")!.lsLV = level;
        // Book and piece are both in the bag, so the button is out of reach because of the level
        // and not for want of something to read.
        player.addGoods4Bag("收摊扫腿", 1);
        player.addGoods4Bag("收摊扫腿碎片", 1);
        Open("技能").Arts.m_listWuGongC.First(row => row.m_sName == "收摊扫腿").m_oNameL.Tap();
        session.Stage.Step();
        var popup = session.Stage.Windows.OfType<WinClickShow>().Last();
        Assert.Equal(isMastered, popup.Buttons.Single(button => button.m_oEnum == SWBPOneClickType.学习).IsOutOfReach);
    }

    /// <summary>
    /// Three outcomes of learning all at once: the story lets the new art wait, a life puts a
    /// better one in place, and a new art that replaces a practised one comes with a warning that
    /// it is still raw.
    /// </summary>
    [Theory]
    [InlineData(World.Story, "收摊扫腿", "《收摊扫腿》先备着")]
    [InlineData(World.Life, "收摊扫腿", "更管用的已经摆上")]
    [InlineData(World.Life, "等雾篇", "新的已经摆上，手还生")] // it teaches faster, and he has practised the old one for long
    public void Whoever_learns_everything_at_once_reads_whether_he_fights_with_it(World world, string found, string told)
    {
        session.World = world;
        (player.m_uBodyExp, player.m_uXiuZhenExp) = (20_000, 20_000);
        foreach (string book in new[] { "劈柴直拳", "揭盖放汽", "清明扫心" }) Study(book);
        // Stands for long practice, which a new art at its first level has to be measured against.
        player.getWGData("清明扫心")!.lsLV = 10;
        player.addGoods4Bag(found, 1);
        session.Ui.ShowPD_FT_Win(null, player);
        session.Stage.Settle();
        BattleStateMenu.GI()!.m_oOneKeyGF_Learn.Click();
        session.Stage.Settle();
        ConfirmWin.GI()!.m_oOk.Click();
        // Read straight after the click, without settling, while the message is still on the
        // stage.
        Assert.StartsWith("学习完成。" + told, session.Stage.Windows.OfType<CenterText>().First().m_oLabel.Text);
    }

    [Fact]
    public void Whoever_has_room_for_another_book_is_not_told_to_leave_it()
    {
        foreach (string book in new[] { "劈柴直拳", "收摊扫腿" }) player.addGoods4Bag(book, 1);
        session.Ui.ShowPD_FT_Win(null, player);
        session.Stage.Settle();
        // One click does not use up both books, so the first message has to send him back and the
        // second must not.
        Assert.EndsWith("》。包袱里还有用得上的，再点一回。", ReadAll());
        Assert.EndsWith("》。", ReadAll());

        string ReadAll()
        {
            BattleStateMenu.GI()!.m_oOneKeyGF_Learn.Click();
            session.Stage.Settle();
            ConfirmWin.GI()!.m_oOk.Click();
            // Stays null if the message never comes within 120 steps, and then the assertion on it
            // fails instead of the loop running on.
            string? told = null;
            for (int steps = 0; told == null && steps < 120; steps++) // the second message comes half a second after the first
            {
                session.Stage.Step();
                told = session.Stage.Windows.OfType<CenterText>().Select(text => text.m_oLabel.Text).FirstOrDefault(text => text.StartsWith("这回读的是", StringComparison.Ordinal));
            }
            // Lets the old messages go, so that the next round cannot find the text of this one.
            session.Stage.Settle(600);
            return told!;
        }
    }

    [Fact]
    public void Whoever_is_weaker_after_learning_reads_why_also_when_another_art_waits()
    {
        session.World = World.Story;
        (player.m_uBodyExp, player.m_uXiuZhenExp) = (20_000, 20_000);
        foreach (string book in new[] { "劈柴直拳", "揭盖放汽", "清明扫心" }) Study(book);
        // At level 10 the old art is ahead of any newly learned one, which is what makes him
        // weaker after the exchange.
        player.getWGData("清明扫心")!.lsLV = 10;
        // One of them waits and the other takes a place, so two separate remarks are due and
        // neither may swallow the other.
        foreach (string book in new[] { "收摊扫腿", "等雾篇" }) player.addGoods4Bag(book, 1);
        session.Ui.ShowPD_FT_Win(null, player);
        session.Stage.Settle();
        BattleStateMenu.GI()!.m_oOneKeyGF_Learn.Click();
        session.Stage.Settle();
        ConfirmWin.GI()!.m_oOk.Click();
        HashSet<string> told = [];
        // The messages follow one another, so what is visible is collected before each step;
        // looking just once would catch one of them.
        for (int i = 0; i < 300; i++)
        {
            told.UnionWith(session.Stage.Windows.OfType<CenterText>().Select(text => text.m_oLabel.Text));
            session.Stage.Step();
        }
        Assert.Contains(told, text => text.Contains("先备着", StringComparison.Ordinal));
        Assert.Contains(told, text => text.Contains("手还生", StringComparison.Ordinal));
    }

    [Fact]
    public void In_a_life_an_art_that_waits_may_take_any_place()
    {
        session.World = World.Life;
        (player.m_uBodyExp, player.m_uXiuZhenExp) = (20_000, 20_000);
        foreach (string book in new[] { "剁骨刀", "白露剑", "让路", "当头一秤" }) Study(book);
        player.addGoods4Bag("揭盖放汽", 1);
        session.Ui.ShowPD_FT_Win(null, player);
        session.Stage.Settle();
        BattleStateMenu.GI()!.m_oOneKeyGF_Learn.Click();
        session.Stage.Settle();
        ConfirmWin.GI()!.m_oOk.Click();
        Assert.Equal("学习完成。《揭盖放汽》先备着，想用它动手，点一格换上。", session.Stage.Windows.OfType<CenterText>().First().m_oLabel.Text);
        var arts = BattleStateMenu.GI()!.Arts;
        // The slot is chosen first and the art second. This takes the last outer slot, to show
        // that a waiting art is not bound to a certain place.
        arts.m_oListWG_Set[M_PData.OuterSlots - 1].Click();
        arts.isChangeWG("揭盖放汽");
        Assert.Contains("揭盖放汽", player.ArtsAtHand().Select(art => art.lsName));
    }

    [Fact]
    public void A_cover_at_hand_hides_no_better_strike()
    {
        session.World = World.Story;
        foreach (string book in new[] { "盖好锅盖", "灶王吹火" }) Study(book);
        foreach (string book in new[] { "借光咒", "揭盖放汽" }) player.addGoods4Bag(book, 1);
        // 揭盖放汽 is in the bag as well but is not among the best, although 盖好锅盖 holds a place.
        Assert.Equal(["借光咒"], Calculate.BestBooks(player).Select(book => book.n));
        Calculate.UseBestWG(player);
        // Sorted, since the test is about which arts are at hand and not about their slots.
        Assert.Equal(["借光咒", "盖好锅盖"], player.ArtsAtHand().Select(art => art.lsName).Order(StringComparer.Ordinal));
        // 揭盖放汽 still lies in the bag unread, so empty means that it would not help, not that there
        // are no books.
        Assert.Empty(Calculate.BestBooks(player));
    }

    [Fact]
    public void A_book_that_has_nothing_more_to_teach_hides_no_other()
    {
        session.World = World.Story;
        Study("收摊扫腿");
        player.getWGData("收摊扫腿")!.lsLV = 10;
        // The first book teaches nothing at level 10. If it were still chosen as the best of its
        // kind, the other one would never be offered.
        foreach (string book in new[] { "收摊扫腿", "劈柴直拳" }) player.addGoods4Bag(book, 1);
        Assert.Equal(["劈柴直拳"], Calculate.BestBooks(player).Select(book => book.n)); // there is still room for it
    }

    [Fact]
    public void Who_gives_a_companion_a_book_hears_first_what_he_forgets_for_it()
    {
        session.World = World.Above;
        var companion = new PD_SD { n = "阿飞", wg1 = "收摊扫腿-6" };
        companion.initWG();
        ManageSave.GI().SavePD_SD(companion);
        foreach (string book in new[] { "收摊扫腿", "劈柴直拳" }) player.addGoods4Bag(book, 1);
        // 劈柴直拳 would push out the art he knows, so the question names the loss; a second book of
        // the same art costs him nothing.
        Assert.Equal("你确定要赠送【劈柴直拳】么？该人物将学会此功法。原来的【收摊扫腿】就忘了。", Question("劈柴直拳"));
        Assert.EndsWith("该人物将会更加精通此技能。", Question("收摊扫腿"));

        string Question(string book)
        {
            Choose(BagL_Click.Of(player.m_dicGoodsNum[book], owner: "阿飞"), "赠送");
            var asked = ConfirmWin.GI()!;
            // Cancelling keeps book and companion as they were, so the second question starts from
            // the same state. The title can be read afterwards, as the window is still held here.
            asked.m_oCancel.Click();
            session.Stage.Settle();
            return asked.m_oTitleL.Text;
        }
    }

    [Fact]
    public void A_book_that_stays_unread_is_weaker_than_what_is_named()
    {
        session.World = World.Story;
        foreach (string book in new[] { "擀面推掌", "收摊扫腿" }) Study(book);
        player.addGoods4Bag("劈柴直拳", 1);
        session.Ui.ShowPD_FT_Win(null, player);
        session.Stage.Settle();
        BattleStateMenu.GI()!.m_oOneKeyGF_Learn.Click();
        // Of the two known arts the message has to name one that really is stronger, 擀面推掌, or the
        // reason given would be false.
        Assert.StartsWith("《劈柴直拳》没有你使着的《擀面推掌》管用", session.Ui.LastCenterText);
    }

    [Fact]
    public void In_the_story_he_reads_how_far_he_has_come_as_he_reads_it_of_others()
    {
        session.World = World.Story;
        // With 700 in both, the expected names come from the realm tables instead of being written
        // out, so a change of the tables does not break the test.
        player.m_uBodyExp = player.m_uXiuZhenExp = 700;
        var realms = XiuLianJingJie.GI();
        Assert.Equal($"{realms.BodyRealm(player).name}，{realms.CultivationRealm(player).name}", UI_Fun.StripMarkup(Open("状态").State.Realm.Text));
    }

    [Fact]
    public void A_companions_sheet_offers_nothing_that_he_does_not_take()
    {
        // The player does own a weapon, so an empty list can only come from the companion's
        // refusal.
        Forge("武器");
        session.Ui.ShowPD_FT_Win(null, New.Person("阿飞"));
        session.Stage.Settle();
        Assert.Empty(BattleStateMenu.GI()!.Bag.ListBagC);
        Assert.Equal("阿飞穿惯了这一身，给什么也不换。", BattleStateMenu.GI()!.NoGear);
    }

    [Theory]
    [InlineData(1, 1, "武器", "没有能换上的。\n兵甲铁匠铺有卖。")]
    [InlineData(2, 3, "武器", "没有能换上的。\n兵甲铁匠铺有卖，别的城门口也碰得着。")]
    [InlineData(3, 8, "武器", "没有能换上的。\n八座城的兵器，都化进钟台上那口钟里了。")]
    [InlineData(1, 1, "修炼", "包袱里没有秘籍。")]
    public void Whoever_has_nothing_to_put_on_is_sent_only_where_there_is_something(int year, int month, string kind, string told)
    {
        session.World = World.Story;
        // Set before the sheet opens: the hint for weapons depends on the date, from one shop in
        // the first year to none at all by the eighth month of the third.
        TimeManage.GI().SetTime(year, month, 1);
        session.Ui.ShowPD_FT_Win(null, player);
        session.Stage.Settle();
        BattleStateMenu.GI()!.m_oBagBtns.Single(tab => tab.Name == kind).Click();
        Assert.Equal(told, BattleStateMenu.GI()!.NoGear);
    }

    [Fact]
    public void A_salve_leaves_no_wound_behind()
    {
        player.addGoods4Bag("疗伤丹", 3);
        // The player lacks health and the companion lacks the other value, so one salve must help
        // both, each where it is needed.
        player.m_uPD_NowHP = 1;
        PD_SD tired = new() { n = "阿飞", m_body = 3000, m_uXiuZhen = 3000, nowSD_HP = -1, nowSD_MP = 1 };
        ManageSave.GI().SavePD_SD(tired);
        player.TakeAlong(tired.n);
        BagL_Click.Click(SWBPOneClickType.使用, "疗伤丹", null, 1, null);
        Assert.InRange(player.m_uPD_NowHP, 2, int.MaxValue);
        // Read from the object that was saved, so the healing must have reached this very record
        // and not a copy of it.
        Assert.InRange(tired.nowSD_MP, 2, int.MaxValue);
        // -1 must stay -1, where a count of points would have been raised. The salve is still
        // used, because the companion in the party needs it.
        player.m_uPD_NowHP = -1;
        BagL_Click.Click(SWBPOneClickType.使用, "疗伤丹", null, 1, null);
        Assert.Equal((-1, -1), (player.m_uPD_NowHP, player.m_uPD_NowMP));
        player.clearDW();
        BagL_Click.Click(SWBPOneClickType.使用, "疗伤丹", null, 1, null);
        // Three salves and three clicks, but one is left: the last click finds nobody present who
        // needs it and costs nothing.
        Assert.Equal((1, false), (player.getGoodNum("疗伤丹"), tired is { nowSD_MP: -1 })); // he needs another one, but isn't here
    }

    [Fact]
    public void A_fourth_talent_takes_the_place_that_the_player_gives_it()
    {
        string[] talents = [.. TianFuData.GI().m_oData!.data.Values.Take(4).Select(talent => talent.name)];
        Open("状态").m_oMoreBtnC.Click();
        session.Stage.Settle();
        var sheet = BattleStateMenu.GI()!;
        Assert.Empty(sheet.Talents.Rows); // nobody down here has heard of them
        // Three places fill up in the order of learning, and the fourth talent is known but has
        // none.
        foreach (var talent in talents)
        {
            player.addGoods4Bag(talent, 1);
            BagL_Click.Click(SWBPOneClickType.学习, talent, null, 1, null);
        }
        // Slot 0 goes from the first talent to the fourth, and the first loses its place.
        Use(0, talents[3]);
        Use(1, talents[3]); // and from there it changes places
        Assert.Equal([$"{talents[1]} Lv.1", $"{talents[3]} Lv.1", $"{talents[2]} Lv.1"], sheet.Talents.Rows.Select(row => row.m_oN.Text));
        // The third talent already sits in the last slot, so it trades places with the second
        // instead of standing there twice.
        Use(0, talents[2]);
        // Rows are counted from 0, while m_oIdxDic is keyed by the texts 1 to 3.
        Assert.Equal([talents[2], talents[3], talents[1]],
            new[] { "1", "2", "3" }.Select(slot => player.m_oTF_D.learn_d.m_oIdxDic[slot]));

        void Use(int slot, string talent)
        {
            sheet.Talents.Rows[slot].m_oChange.Click();
            session.Stage.Settle();
            var choice = SimpleSelWin.GI()!.getList().Single(row => row.getN() == talent);
            Assert.Equal("Lv.1", choice.m_oLvExp.Text); // no experience: the next essence lifts it
            choice.m_oChange.Click();
            session.Stage.Settle();
        }
    }

    [Theory]
    [InlineData(50, 52, "你的修真资质+2")]
    [InlineData(99, 100, "你的修真资质+1")] // up to what the pill can do
    public void A_pill_lifts_an_aptitude(int before, int after, string told)
    {
        player.m_uX_ZhiZi = before;
        player.addGoods4Bag("洗髓丹", 1);
        var bag = Open("背包").Bag;
        bag.SelClick("修炼");
        Choose(Cell(bag.ListBagC, "洗髓丹"), "使用");
        // The last pill is gone from the list as well, so no empty cell stays behind.
        Assert.Equal((after, told, 0), (player.m_uX_ZhiZi, session.Ui.LastCenterText, bag.ListBagC.Count));
    }

    [Fact]
    public void Many_pills_are_taken_at_once_and_none_in_vain()
    {
        player.m_uX_ZhiZi = 90;
        player.addGoods4Bag("洗髓丹", 21);
        var bag = Open("背包").Bag;
        bag.SelClick("修炼");
        Choose(Cell(bag.ListBagC, "洗髓丹"), "使用");
        var question = ConfirmWin.GI()!;
        question.m_oSlider.sli.Value = 1;
        question.m_oOk.Click();
        // Each pill adds 2, so going from 90 to 100 takes 5 of the 21 and 16 remain, even with the
        // slider at its end.
        Assert.Equal((100, 16), (player.m_uX_ZhiZi, (int)player.getGoodNum("洗髓丹")));
    }

    [Fact]
    public void The_sheet_puts_an_art_into_a_slot_and_chooses_the_best_gear()
    {
        foreach (string art in new[] { "劈柴直拳", "擀面推掌" }) player.AddWuGong4Bag("武技", art, 1, null);
        Forge("武器");
        var menu = Open("状态");
        menu.m_oMoreBtnC.Click();
        session.Stage.Settle();
        var sheet = BattleStateMenu.GI()!;
        // The menu is covered but not closed: it rests below the sheet and must be active again
        // after Escape.
        Assert.False(menu.IsActive);
        var slot = sheet.Arts.m_oListWG_Set[1];
        // The click marks the slot, and the tap on an art then fills it; the other way round the
        // art would have no target.
        slot.Click();
        sheet.Arts.m_listWuGongC.First(row => row.m_sName == "擀面推掌").m_oNameL.Tap();
        Assert.Equal(("擀面推掌", "擀面推掌(1-0)"), (slot.Text, sheet.Numbers.m_oFaShuL.V.Text));
        // The last slot belongs to the ordinary attack and refuses any choice.
        sheet.Arts.m_oListWG_Set[^1].Click();
        Assert.Equal("无法修改普通攻击。", session.Ui.LastCenterText);
        sheet.m_oOneKeyChange.Click();
        Assert.NotEqual("无", sheet.Gear["武器"].V.Text);
        // A second click finds the best pieces already worn and has to say so instead of changing
        // them again.
        sheet.m_oOneKeyChange.Click();
        Assert.Equal("包袱里没有更好的装备可换。", session.Ui.LastCenterText);
        session.Stage.PressEscape();
        Assert.True(menu.IsActive);
    }

    [Fact]
    public void Gear_whose_piece_is_gone_counts_as_none()
    {
        // Worn by name only, with no such piece in the bag; the sheet has to open all the same and
        // show 无.
        player.AddPD_ED("武器", "早已不见的剑", 1);
        player.m_oTF_D.learn_d.m_oIdxDic["1"] = "早已忘记的天赋";
        session.Ui.ShowPD_FT_Win(null, player);
        var sheet = BattleStateMenu.GI()!;
        Assert.Equal(("无", 0), (sheet.Gear["武器"].V.Text, sheet.Talents.Rows.Count));
    }

    [Theory]
    [InlineData("""{"ed_name":"洗髓丹","type":"说明"}""", true)]
    [InlineData("""{"ed_name":"灵石","type":"说明"}""", false)]
    [InlineData("""{"ed_name":"没有的东西","type":"说明"}""", false)]
    [InlineData("""{"battleID":"7"}""", false)]
    [InlineData("no link", false)]
    public void A_link_in_a_text_explains_its_good(string link, bool isExplained)
    {
        session.Cards.ShowCharacterWin(new CharacterOne_D { name = "险地", explain = "…" });
        // Text that is no JSON, a link of another kind and an unknown good must all be passed over
        // without an error.
        session.Cards.getTopWin()!.m_oLabel.TapLink(link);
        Assert.Equal(isExplained, session.Stage.Windows.OfType<WinClickShow>().Any());
    }

    [Theory]
    [InlineData(0, 1000)]
    [InlineData(5000, 1000)]
    [InlineData(5001, 1000)]
    [InlineData(12345, 2469)]
    [InlineData(1e12, int.MaxValue)]
    public void The_gift_grows_with_what_there_is(double stones, int gift) =>
        Assert.Equal(gift, SettingMa.GiftFor(stones));

    [Fact]
    public void The_gift_is_paid_once_in_a_life()
    {
        var settings = Open("设置").Settings;
        settings.m_oLiBao.Click();
        session.Stage.Settle();
        var card = session.Cards.getTopWin()!;
        // The second click hits the same card before it has settled, as a hasty double click
        // would; 1000 and not 2000 must arrive.
        for (int i = 0; i < 2; i++) card.Buttons[0].Click();
        session.Stage.Settle();
        Assert.Equal((1000, false), (player.getLS_Num(), settings.m_oLiBao.IsEnabled));
    }

    [Theory]
    [InlineData(World.Life, true)]
    [InlineData(World.Story, false)] // nobody there takes stones
    public void The_gift_is_offered_where_it_buys_something(World world, bool isShown)
    {
        session.World = world;
        Assert.Equal(isShown, Open("设置").Settings.m_oLiBao.IsShown);
    }

    [Theory]
    [InlineData(0, "入门教程")]
    [InlineData(2, "更新日志")]
    public void The_guides_open_over_the_menu_and_lead_back_to_it(int book, string title)
    {
        var menu = Open("设置");
        menu.Settings.m_oGuides.Click();
        session.Stage.Settle();
        session.Cards.getTopWin()!.Buttons[book].Click();
        session.Stage.Settle();
        // The cast is part of the test: the guide itself must be on top, with the menu resting
        // below it.
        var guide = (UpdateWin)session.Stage.Top!;
        Assert.Equal((title, false), (guide.m_oTitleL.Text, menu.IsActive));
        guide.BackButton.Click();
        session.Stage.Settle();
        Assert.True(menu.IsActive);
    }

    [Fact]
    public void Music_is_switched()
    {
        var settings = Open("设置").Settings;
        settings.CloseMusic.Click();
        // The button names what the next click does, so it offers to turn the music on while the
        // stored 1 means that it is off.
        Assert.Equal(("打开音乐", 1), (settings.CloseMusic.Text, ManageSetting.GI().GetInt("MusicUnOpen")));
        settings.CloseMusic.Click();
        Assert.Equal(0, ManageSetting.GI().GetInt("MusicUnOpen"));
    }

    [Theory]
    [InlineData(World.Life, false, 0)] // one roll decides there
    [InlineData(World.Story, true, 1)]
    public void Fast_battles_are_offered_where_there_are_battles(World world, bool isShown, int setting)
    {
        // A second session over the same data folder, opened in the world under test and disposed
        // at the end of the case.
        using var played = Session.Open(new Computer { DataFolder = session.Computer.DataFolder }, world);
        var settings = new SettingMa();
        settings.Open();
        // In a life the button is hidden and a click on it must change nothing, so the setting
        // stays 0.
        settings.m_oFastBattle.Click();
        Assert.Equal((isShown, setting), (settings.m_oFastBattle.IsShown, ManageSetting.GI().GetInt("FastBattle")));
        settings.m_oFastBlows.Click();
        // The pace follows the same rule: 2 where the button is shown, and 1 where the click had
        // no effect.
        Assert.Equal(isShown ? 2 : 1, KV.GI().BattlePace);
    }
}
