/*
 * Tests the character sheet, BattleStateMenu, in the world above: attribute points, arts, gear,
 * the elements and the popups of goods. The constructor opens a session, starts the game and shows
 * the sheet of a player with known points, so each test begins with an open sheet. Tests that
 * change the player directly call Sheet.Flush before they read the sheet, and tests that need
 * somebody else's sheet remove the first one. Refusals are read from LastCenterText, and questions
 * from ConfirmWin, which is null when nothing was asked.
 */
namespace Varnok.Tests;

/// <summary>What the character sheet can do in the world above.</summary>
public sealed class SheetAboveTests : IDisposable
{
    readonly Session session = Session.Open(world: World.Above);
    readonly M_PData player;

    public SheetAboveTests()
    {
        // Set before StartGame, so that it already holds while the game starts.
        session.KV.bIsSaveData = false;
        session.StartGame();
        // The tests below count on these numbers: 10 points are granted and 4 of them sit in 体质,
        // which leaves 6 to spend.
        player = New.Player();
        (player.m_uJJ_Idx, player.m_oJD.m_uPJ_Num, player.m_oJD.m_oDicJD["体质"]) = (6, 10, 4);
        session.Ui.ShowPD_FT_Win(null, player);
        session.Stage.Settle();
    }

    /// <summary>
    /// Asked for anew at each use, because several tests remove the sheet and open another; a
    /// stored one would be stale.
    /// </summary>
    static BattleStateMenu Sheet => BattleStateMenu.GI()!;

    public void Dispose() => session.Dispose();

    /// <summary>
    /// Taps the attribute's row, sets the slider of the question and agrees. It needs a free point,
    /// since otherwise no ConfirmWin opens.
    /// </summary>
    void Try(string attribute, int count)
    {
        Sheet.Points.Single(row => row.Name == attribute).Tap();
        session.Stage.Settle();
        var question = ConfirmWin.GI()!;
        // Aims at the middle of the wanted step, so that rounding cannot tip it into the next one:
        // 2 out of a maxNum of 6 gives 1.5 / 6 = 0.25.
        question.m_oSlider.sli.Value = (count - 0.5f) / question.m_oSlider.maxNum;
        question.m_oOk.Click();
        session.Stage.Settle();
    }

    [Fact]
    public void Points_are_tried_out_on_a_copy()
    {
        var power = Sheet.Numbers.m_oWuAtkL.V.Text;
        Try("力量", 2);
        Try("力量", 3);
        // 2 + 3 points are tried, so 1 of the 6 is left and 力量 goes from 6 to 11.
        Assert.Equal(("1", "11", true), (Sheet.m_oUseJD.V.Text, Sheet.Points.Single(row => row.Name == "力量").V.Text, Sheet.ConfirmPoints.IsShown));
        Assert.NotEqual(power, Sheet.Numbers.m_oWuAtkL.V.Text);
        // The real player still has just the 4 points of 体质, because nothing was confirmed.
        Assert.Equal(4, player.JD_getAdd());
        Try("神识", 1);
        // 神识 took the last free point, so this tap can only be answered with where further points
        // come from.
        Sheet.Points[0].Tap();
        Assert.Equal("需参悟功法后才可以提升", session.Ui.LastCenterText);
        Sheet.ForgetPoints.Click();
        Assert.Equal(("6", power, false), (Sheet.m_oUseJD.V.Text, Sheet.Numbers.m_oWuAtkL.V.Text, Sheet.ConfirmPoints.IsShown));
    }

    [Theory]
    [InlineData(10)]
    [InlineData(4)] // all of them are spent
    public void Whoever_thinks_of_an_attribute_reads_what_it_is_good_for(int granted)
    {
        // With 4 granted and 4 spent no point is free, and the explanation comes in a plain popup
        // instead of a question.
        player.m_oJD.m_uPJ_Num = granted;
        Sheet.Flush();
        Sheet.Points.Single(row => row.Name == "敏捷").Tap();
        session.Stage.Settle();
        // Whichever of the two windows opened is read; the text must be the same help in both.
        Assert.Contains("出手的快慢", ConfirmWin.GI()?.m_oTitleL.Text ?? session.Stage.Find<WinClickShow>()!.m_oContentL.Text);
    }

    [Theory]
    [InlineData(2, 0, "需参悟功法后才可以提升")]
    [InlineData(0, 0, "渡过头一道雷劫，才装得下属性点。")] // no art would grant him one
    [InlineData(1, 3, "以你眼下的境界，属性点就装得下这么多。")]
    public void Nobody_is_sent_to_his_books_for_a_point_that_his_realm_does_not_bear(int tribulations, int granted, string told)
    {
        (player.m_uJJ_Idx, player.m_oJD.m_uPJ_Num) = (tribulations, granted);
        // The sheet was drawn in the constructor, before these numbers were set.
        Sheet.Flush();
        Sheet.Points[0].Tap();
        Assert.Equal(told, session.Ui.LastCenterText);
    }

    [Fact]
    public void The_chances_on_the_sheet_are_those_of_a_fight()
    {
        var fight = new MB_RecData();
        // Puts the same player into a fight, so that the sheet's percentages are held against the
        // numbers a fighter gets and not against a second calculation in the test.
        Lineup.AddEqual(fight, player, isLeft: true, isSteered: true);
        var fighter = fight.m_aryRunRoleD[0];
        var shown = Sheet.Numbers;
        Assert.Equal(
            ($"{fighter.m_uBaoJiRate}%", $"{fighter.m_uMoFaBaoJiRate}%", $"{fighter.m_uProtectRate}%"),
            (shown.m_oWuBaoRate.V.Text, shown.m_oFaBaoRate.V.Text, shown.m_oBodyDG.V.Text));
    }

    [Theory]
    [InlineData(1, "0", "0")]
    [InlineData(2, "2", "2")]
    public void Whoever_was_granted_more_than_his_realm_bears_is_offered_what_he_can_spend(int tribulations, string most, string free)
    {
        // 10 points are granted and 4 spent, yet the 6 others are not all offered: one tribulation
        // leaves 0 to spend and two leave 2.
        player.m_uJJ_Idx = tribulations;
        Sheet.Flush();
        Assert.Equal((most, free), (Sheet.m_oMaxJD.V.Text, Sheet.m_oUseJD.V.Text));
    }

    [Theory]
    [InlineData("一阶金灵石", 1, SWBPOneClickType.合成, false)] // nothing can be made of it
    [InlineData("一阶金灵石", 5, SWBPOneClickType.合成, true)]
    [InlineData("六阶金灵石", 5, SWBPOneClickType.合成, false)]
    [InlineData("一阶金灵石", 5, SWBPOneClickType.分解, false)]
    [InlineData("二阶金灵石", 5, SWBPOneClickType.分解, true)]
    [InlineData("劈柴直拳", 1, SWBPOneClickType.参悟, true)]
    [InlineData("劈柴直拳碎片", 19, SWBPOneClickType.参悟, false)]
    [InlineData("顶门杠", 1, SWBPOneClickType.修复, false)] // without a stone
    [InlineData("劈柴直拳", 1, SWBPOneClickType.学习, true)]
    [InlineData("五行诀", 1, SWBPOneClickType.学习, false)] // nobody understands it
    public void Nobody_is_asked_about_what_he_cannot_do(string goods, int held, SWBPOneClickType action, bool isAsked)
    {
        player.addGoods4Bag(goods, held);
        BagL_Click.Of(player.m_dicGoodsNum[goods], owner: player.getName()).Tap();
        session.Stage.Settle();
        // Single throws if the button is missing, so it is there in the refused cases as well;
        // what a refusal lacks is the question after the click.
        session.Stage.Find<WinClickShow>()!.Buttons.Single(button => button.m_oEnum == action).Click();
        session.Stage.Settle();
        Assert.Equal(isAsked, ConfirmWin.GI() != null);
    }

    [Theory]
    [InlineData(SaveDataE.YueKa_FS, "你没有可用的补天石。炉坊的筐里有卖。")]
    [InlineData(SaveDataE.YueKa_Son, "你没有可用的补天石。青龙阁后院里有卖。")]
    public void Whoever_cannot_mend_his_sword_reads_where_there_are_stones_for_it(SaveDataE half, string told)
    {
        // The two halves of this world have different shops, and the hint has to name the one that
        // can be reached.
        ManageSave.GI().getSaveData().sd_type = (int)half;
        // Receives the piece that addGoods4Bag creates, which gives the test a hold on this very
        // sword.
        AddGoods4BagBack sword = new();
        player.addGoods4Bag("青钢剑", 1, back: sword, lq_d: LianQi_Ma.GI().getLQD("青钢剑", 0, 1, 0), lq_pd_n: "韩雪");
        // Worn down to 0, so that the lack of a stone is what stands in the way of mending.
        sword.gid!.NaiJiu = 0;
        Assert.Equal(told, sword.gid.toED("")!.WhyNoMending(player, sword.gid)!.Why);
    }

    [Theory]
    [InlineData("劈柴直拳", 0, "学习：学会它。")]
    [InlineData("劈柴直拳", 1, "学习：已学会，再读一本更精进。")]
    [InlineData("劈柴直拳", 10, "学习：已练到顶，再读也不长了。")]
    [InlineData("五行诀", 0, "学习：此心法对你来说太过于深奥。")]
    [InlineData("劈柴直拳碎片", 0, "先学会")]
    [InlineData("劈柴直拳碎片", 9, "再点“学习”")]
    [InlineData("劈柴直拳碎片", 10, "已练到顶")]
    public void A_book_tells_whether_it_has_anything_new(string book, int level, string told)
    {
        // Level 0 stands for an art not yet learned. The art is the same in all rows, because the
        // pieces belong to it and 五行诀 is refused whatever else is known.
        if (level > 0) player.learnNewWG(isWG: true, "劈柴直拳", 0, isAddBag: true, lv: level);
        player.addGoods4Bag(book, 1);
        BagL_Click.Of(player.m_dicGoodsNum[book]).Tap();
        session.Stage.Settle();
        Assert.Contains(told, session.Stage.Find<WinClickShow>()!.m_oAddXinJingL.Text);
    }

    [Theory]
    [InlineData(0, "先学会")]
    [InlineData(9, "再点“学习”")]
    [InlineData(10, "已练到顶")]
    public void A_shop_does_not_praise_a_piece_like_a_book(int level, string told)
    {
        const string Pieces = "劈柴直拳碎片";
        if (level > 0) player.learnNewWG(isWG: true, "劈柴直拳", 0, isAddBag: true, lv: level);
        // The goods lie in the shop and not in the bag, so the card has to get its text from the
        // offer and from what the player has learned.
        explainsData offer = new() { name = Pieces, type = explainsData.Pieces, isDieJia = true, r_num = [1] };
        session.Ui.ShowMarket("三界商人", MarketTypeE.LingShi, new() { [Pieces] = offer }, explainsData.Pieces);
        session.Stage.Settle();
        MarketWin.GI()!.listSellOneC.Single().Tap();
        session.Stage.Settle();
        string card = session.Stage.Find<WinClickShow>()!.m_oAddXinJingL.Text;
        // The second half guards against the wording for whole books, which a piece would get if
        // it were treated as one.
        Assert.Equal((true, false), (card.Contains(told), card.Contains("再读一本")));
    }

    [Fact]
    public void Whoever_looks_for_a_companion_s_arts_reads_how_to_teach_him()
    {
        Assert.EndsWith("选“学习”。", Sheet.Arts.Gap);
        player.learnNewWG(isWG: true, "劈柴直拳", 0, isAddBag: true);
        // The one art learned is not of 天阶, so the list is empty because of the filter, and the
        // hint must say that instead of telling how to learn.
        Sheet.Arts.SelClick("武技", "天阶");
        Assert.Equal("这一门里，天阶的还没有学过。", Sheet.Arts.Gap);
        Sheet.Remove();
        var companion = new PD_SD { n = "韩不挪" };
        // The companion is entered in the save first, so that the sheet can know him as one and
        // advise 赠送 instead of 学习.
        ManageSave.GI().getSaveData().m_dicPD_SD["韩不挪"] = companion;
        session.Ui.ShowPD_FT_Win(null, companion.toPD(player));
        session.Stage.Settle();
        Assert.Equal("这一门还没有学过。\n去“装备”的“修炼”里挑一本秘籍，点开，选“赠送”。", Sheet.Arts.Gap);
        Sheet.Remove();
        session.Ui.ShowPD_FT_Win(null, companion.toPD(player), BattleStateMenu.Debate); // there is no page for gear
        session.Stage.Settle();
        Assert.Contains("先翻到他平时那一页", Sheet.Arts.Gap);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void An_art_is_brought_on_by_the_pieces_that_one_has(int pieces, bool isOffered)
    {
        player.learnNewWG(isWG: true, "劈柴直拳", 0, isAddBag: true);
        // Without pieces the bag stays empty of them, and the popup of the art must not have the
        // button at all.
        if (pieces > 0) player.addGoods4Bag("劈柴直拳碎片", pieces);
        new WuGongOneClick(player.getWGData("劈柴直拳")!, player, Sheet.Arts).m_oNameL.Tap();
        session.Stage.Settle();
        Assert.Equal(isOffered, session.Stage.Find<WinClickShow>()!.Buttons.Exists(button => button.m_oEnum == SWBPOneClickType.学习));
    }

    [Fact]
    public void Whoever_studies_the_pieces_in_his_bag_is_not_asked_about_somebody_else()
    {
        player.learnNewWG(isWG: true, "劈柴直拳", 0, isAddBag: true);
        player.addGoods4Bag("劈柴直拳碎片", 1);
        new WuGongOneClick(player.getWGData("劈柴直拳")!, player, Sheet.Arts).m_oNameL.Tap();
        session.Stage.Settle();
        session.Stage.Find<WinClickShow>()!.Buttons.Single(button => button.m_oEnum == SWBPOneClickType.学习).Click();
        session.Stage.Settle();
        // The question for a companion speaks of him in the third person, so that character must
        // not turn up when the player studies for himself.
        Assert.DoesNotContain('他', ConfirmWin.GI()!.m_oTitleL.Text);
    }

    [Fact]
    public void Nobody_is_asked_for_pieces_of_an_art_that_has_no_use_for_them()
    {
        player.learnNewWG(isWG: true, "劈柴直拳", 0, isAddBag: true, lv: 10);
        player.addGoods4Bag("劈柴直拳碎片", 1);
        new WuGongOneClick(player.getWGData("劈柴直拳")!, player, Sheet.Arts).m_oNameL.Tap();
        session.Stage.Settle();
        session.Stage.Find<WinClickShow>()!.Buttons.Single(button => button.m_oEnum == SWBPOneClickType.学习).Click();
        session.Stage.Settle();
        // At level 10 the button is still there, but the click ends in a message and no question
        // follows.
        Assert.Equal((Books.AtPeak, false), (session.Ui.LastCenterText, ConfirmWin.GI() != null));
    }

    [Fact]
    public void News_call_goods_as_the_bag_does()
    {
        player.addGoods4Bag("无字天书1", 2);
        // Comes in as a message from the server would, with the inner name; the text for the
        // player must carry the name shown in the bag.
        GoodsMessages.BagChanged.Receive("""{"name":"无字天书1","baseN":"无字天书1","sub":2,"lv":1,"isShowC":true}""");
        session.Stage.Settle();
        Assert.Equal("你失去了2个厚的无字天书", session.Ui.LastCenterText);
    }

    [Fact]
    public void What_happens_to_him_meanwhile_shows_beside_the_points_that_are_tried_out()
    {
        Try("力量", 2);
        // This changes the real player while the sheet works on a copy. Flush has to bring in the
        // new 900 and still keep the 2 tried points, 6 + 2 = 8.
        player.m_uBodyExp = 900;
        Sheet.Flush();
        Assert.Equal(("900", "8"), (Sheet.m_oLianTi.V.Text, Sheet.Points.Single(row => row.Name == "力量").V.Text));
    }

    [Theory]
    [InlineData("", "请输入转化经验")]
    [InlineData("-5", "请输入转化经验")]
    [InlineData("abc", "请输入转化经验")]
    public void Only_a_number_is_turned_into_experience_of_the_elements(string written, string told)
    {
        // Makes sure that the input is usable at all, so that the refusal below is due to what was
        // written.
        Assert.True(Sheet.Elements.CanTurn);
        Sheet.Elements.m_oWH_BodyIn.Text = written;
        Sheet.Elements.m_oWH_BodyC.Click();
        Assert.Equal((told, null), (session.Ui.LastCenterText, ConfirmWin.GI()));
    }

    [Fact]
    public void The_page_of_the_elements_tells_what_can_become_theirs()
    {
        (player.m_uBodyExp, player.m_uXiuZhenExp) = (900.5, 70);
        // The fraction is not shown: 900.5 reads as 900.
        Sheet.Flush();
        Assert.Equal(("900", "70"), (Sheet.Elements.m_oWH_LianTi.V.Text, Sheet.Elements.m_oWH_XiuZhen.V.Text));
    }

    [Theory]
    [InlineData(0, 0, 0, true, true)]
    [InlineData(900, 1000, 0, false, false)]
    [InlineData(900, 10, 0, false, true)]
    [InlineData(900, 10, 1, false, false)] // a stone makes ten times as much of it
    public void What_the_elements_lack_shows_on_their_buttons(int body, int experience, int stones, bool isTurnedInVain, bool isRaisedInVain)
    {
        (player.m_uBodyExp, player.m_oWH_D.m_oExp) = (body, experience);
        if (stones > 0) player.addGoods4Bag("一阶金灵石", stones);
        Sheet.Flush();
        // With 900 to turn, only the raising varies: 1000 is enough and 10 is not, but with one
        // stone the 10 count as 100 and suffice.
        Assert.Equal((isTurnedInVain, isRaisedInVain), (Sheet.Elements.m_oWH_BodyC.IsOutOfReach, Sheet.Elements.Rows[0].Raise.IsOutOfReach));
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(999_999, false)]
    public void An_element_is_raised_until_it_has_reached_its_peak(int points, bool isOffered)
    {
        player.m_oWH_D.m_oDic["金"] = points;
        Sheet.Flush();
        var gold = Sheet.Elements.Rows.Single(row => row.Name == "金");
        // At the peak the button goes away and Needed is no longer above 0, so no price is left
        // for a step that does not exist.
        Assert.Equal((isOffered, isOffered), (gold.Raise.IsShown, gold.Needed > 0));
    }

    /// <summary>
    /// From three thunders on the rows fit 3 + (thunders - 3) / 9 in whole numbers: 9 still gives
    /// 3, 12 gives 4 and 30 gives 6.
    /// </summary>
    [Theory]
    [InlineData(0, 2)] // the first thunder only strikes after 筑基
    [InlineData(3, 3)]
    [InlineData(9, 3)]
    [InlineData(12, 4)]
    [InlineData(21, 5)]
    [InlineData(30, 6)]
    public void Somebody_is_dressed_in_the_best_of_his_own_realm(int thunders, int grade)
    {
        session.Randoms.Seed = 1; // a lucky sword beats an unlucky one of the next realm
        // One of each weapon goes into the bag, so the choice is limited by the realm and not by
        // what is at hand.
        foreach (var sword in LianQi_Ma.GI().getD().Values.Where(recipe => recipe.type == "武器")) player.addGoods4Bag(sword.name, 1);
        player.m_uJJ_Idx = thunders;
        Assert.Equal(grade, LianQi_Ma.GI().getDByName(Calculate.BestPieces(player)["武器"].n)!.JJ_Idx);
    }

    [Fact]
    public void The_sheet_of_a_companion_follows_the_news_of_him()
    {
        Sheet.Remove();
        session.Stage.Settle();
        session.Saves.SetSD(new SaveData { m_oPlayer = player });
        // Saved before the sheet opens, because getPDByName has to find him among the companions.
        session.Saves.SavePD_SD(new() { n = "林小满" });
        session.Ui.ShowPD_FT_Win(null, ManagePerson.GI().getPDByName("林小满", isCheckSon: true)!);
        var dressed = new PD_SD { n = "林小满", m_body = 900 };
        dressed.m_dicGoods["武器"] = new() { baseN = "顶门杠", Name = "顶门杠", num = 1, lv = 1 };
        // Neither Flush nor a new opening follows, so the news itself must reach the sheet that is
        // open.
        ManageWS.WS_FreePD_SD_Flush(new() { l_sd = [dressed], isUnFlushMap = true });
        Assert.Equal(("顶门杠", "900"), (Sheet.Gear["武器"].V.Text, Sheet.m_oLianTi.V.Text));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // a fight begins, or he goes elsewhere
    public void Whoever_was_only_looked_at_is_never_taken_for_a_companion_of_that_name(bool isAtOnce)
    {
        session.Saves.SetSD(new SaveData { m_oPlayer = player });
        session.Saves.SavePD_SD(new() { n = "林小满", m_body = 900 });
        // A stranger of the same name now stands beside the saved companion. Both ways of closing
        // his card must end with Find giving the companion, known by his 900.
        ManagePerson.GI().AddNetNamePD("林小满", 5, 5, 0, 0);
        session.Cards.ShowCharacterWin(new() { name = "林小满", isRole = true }, type: CW_TypeEnum.仅返回);
        session.Stage.Settle();
        if (isAtOnce) session.Cards.RemoveAllCharacterWin();
        else session.Cards.StartRemoveCharacterWin();
        session.Stage.Settle();
        Assert.Equal(900, ManagePerson.GI().Find("林小满")!.m_uBodyExp);
    }

    [Fact]
    public void A_copy_for_debates_shows_only_what_is_set_apart()
    {
        Sheet.Remove();
        session.Stage.Settle();
        // The debate sheet has no such page, so the remembered one must give way to 切换功法.
        ManageSetting.GI().SetString("BattleState_", "切换基础"); // where the player's own sheet was left
        bool isClosed = false;
        session.Ui.ShowPD_FT_Win(null, player.DeepClone(), BattleStateMenu.Debate, () => isClosed = true);
        Assert.Equal(["切换功法", "切换加点"], Sheet.Tabs.Select(tab => tab.Name));
        Assert.Equal(("切换功法", false, true), (Sheet.m_sGF_Type, Sheet.m_oOneKeyGF_Learn.IsShown, Sheet.ForgetPoints.IsShown));
        session.Stage.Settle();
        // Here the click leads to a question, whereas points that were merely tried out are
        // dropped at once.
        Sheet.ForgetPoints.Click();
        session.Stage.Settle();
        Assert.Equal("你确定要恢复加点么？", ConfirmWin.GI()!.m_oTitleL.Text);
        Sheet.Remove();
        Assert.True(isClosed);
    }
}
