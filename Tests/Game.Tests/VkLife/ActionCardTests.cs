/*
 * Plays through actions that open a card, from the rows of the table to the outcome told. Popup
 * and Row describe actions, Open loads them and runs one from the other person towards the player,
 * and Answer clicks a button by its text. Rows must therefore be written before Open. After each
 * answer the tests look at the card, the purses and the windows left on the stage.
 */
namespace Varnok.Tests;

/// <summary>Actions that open a card and wait for an answer.</summary>
public sealed class ActionCardTests : ActionFixture
{
    /// <summary>
    /// Null once the talk is over, because no card is left on top.
    /// </summary>
    CharacterWin? Card => session.Cards.getTopWin();

    CharacterWin Open(string name)
    {
        Load();
        session.Rules.RunVK_R_D(name, other, player, sd, null);
        session.Stage.Settle();
        return Card!;
    }

    void Answer(string text)
    {
        Card!.Buttons.Single(button => button.Text == text).Click();
        session.Stage.Settle();
    }

    /// <summary>
    /// Answers and next steps belong together by place: the second answer leads to the second name,
    /// and 无 ends the talk.
    /// </summary>
    VK_RelationActionOneD Popup(string name, string[] answers, string[] next) => Row(name, row =>
    {
        (row.type, row.condiK, row.condiV, row.showText) = (VK_RAOD_Type.弹窗, null, null, "[发起者]拦住了[接受者]。");
        (row.actionText, row.resultTo) = ([.. answers], [.. next]);
    });

    [Fact]
    public void An_answer_leads_on_and_its_outcome_is_told()
    {
        Popup("拦路", ["给钱", "再问", "走开"], ["给钱", "再问", "无"]);
        Popup("再问", ["算了"], ["无"]);
        // 给钱 costs 20 灵石: condi_a_cost makes the condition a price that is taken, not just looked
        // at.
        Row("给钱", row => (row.condiK, row.condiV, row.condi_a_cost, row.success) = (["灵石"], [20], [true], ["韩雪笑了。"]));
        Assert.Equal("韩雪拦住了你。", Open("拦路").m_oC_D.explain);
        Assert.Equal("再问", Card!.MainButton!.Text); // what he cannot pay doesn't stand out

        Answer("给钱");
        Assert.Equal("灵石不足", session.Ui.LastCenterText);
        // A refused answer leaves the card open instead of ending the talk.
        Assert.Equal("拦路", Card!.m_oC_D.name); // another answer may still do

        Answer("再问");
        Assert.Equal("再问", Card!.m_oC_D.name);
        Answer("算了");
        Assert.Null(Card);

        // A plain 灵石 is looked for with whoever began the action, here 韩雪, so this purse and not
        // the player's brings 给钱 within reach.
        other.addGoods4Bag("灵石", 20);
        Assert.Equal("给钱", Open("拦路").MainButton!.Text);
        Answer("给钱");
        Assert.Null(Card);
        Assert.Equal(["韩雪笑了。"], sd.m_oListAddText);
        // The outcome goes both into the log and into a window.
        Assert.Equal("韩雪笑了。", session.Stage.Windows.OfType<ConfirmWin>().Single().m_oTitleL.Text);
    }

    /// <summary>The other one asks, and has his own purse.</summary>
    [Theory]
    [InlineData("[接受者灵石]", null)]
    [InlineData("灵石", ActionKeywords.Self)]
    public void What_the_player_pays_is_looked_for_in_his_purse(string price, string? payer)
    {
        Popup("生辰", ["买簪", "煮面"], ["买", "无"]);
        // Both draws lead to 簪, so chance plays no part; the button must look through this row to
        // find the price behind it.
        Row("买", row => (row.type, row.resultTo) = (VK_RAOD_Type.随机, ["簪", "簪"]));
        Row("簪", row => (row.condiK, row.condiV, row.condi_a_cost, row.target_pd, row.target_type) = ([price], [40], [true], payer, payer == null ? null : "名称"));
        other.addGoods4Bag("灵石", 100);
        // The other's 100 don't help: the player has none, so the first button is out of reach.
        Assert.Equal([true, false], Open("生辰").Buttons.Select(button => button.IsOutOfReach));
        Answer("买簪");
        Assert.Equal("灵石不足", session.Ui.LastCenterText);

        player.addGoods4Bag("灵石", 50);
        other.subGoods4Bags("灵石", 100);
        Assert.False(Open("生辰").Buttons[0].IsOutOfReach);
        Answer("买簪");
        // 50 less 40 leaves the player 10, and the emptied purse of the other is not touched.
        Assert.Equal((10, 0), (player.getLS_Num(), other.getLS_Num()));
    }

    [Fact]
    public void What_was_done_this_year_is_out_of_reach()
    {
        Popup("送礼", ["送花", "送茶", "走开"], ["送花", "送茶", "无"]);
        // Both gifts count under the one name 送礼, once a round, so giving tea uses up the flowers
        // as well.
        foreach (var gift in new[] { "送花", "送茶" }) Row(gift, row => (row.addRoundType, row.round_time) = ("送礼", 1));
        Open("送礼");
        Answer("送茶");
        Assert.Equal([true, true, false], Open("送礼").Buttons.Select(button => button.IsOutOfReach));
        Assert.Equal("走开", Card!.MainButton!.Text);
    }

    [Fact]
    public void What_could_only_fail_does_not_stand_out()
    {
        Popup("试探", ["开口", "吃面"], ["开口", "无"]);
        Row("开口", row => (row.condiK, row.condiV) = (["好友度"], [80]));
        Assert.Equal("吃面", Open("试探").MainButton!.Text);
        // Exactly 80 is enough, and the first answer then stands out again.
        other.m_oRelation_D.getD(player.getName(), sd, true)!.friend = 80;
        Assert.Equal("开口", Open("试探").MainButton!.Text);
    }

    [Theory]
    [InlineData(true, 5)]
    [InlineData(false, 0)]
    public void Only_the_right_answer_is_rewarded(bool isRight, int herbs)
    {
        session.Manage.Prepare();
        var set = DaTiManage.GI().m_oData.name_data.Keys.First();
        Row("考校", row =>
        {
            (row.type, row.isUnCheckType, row.condiK, row.condiV, row.game_time) = (VK_RAOD_Type.弹窗, true, null, null, 1);
            (row.showEvent, row.r_name, row.r_num) = ("答题-" + set, ["灵草"], [5]);
        });
        var card = Open("考校");
        // The question is drawn when the card opens, so its id has to be read back from the action
        // the card carries.
        var question = DaTiManage.GI().getDByID(((VK_DoAction)card.m_oPostData!).a_d!.dati_name!);
        Assert.Equal(4, card.Buttons.Count);
        Assert.NotEqual(question.Right, card.Buttons[^1].Text);
        // Reads as (text == question.Right) == isRight: the right answer for true, the first wrong
        // one for false.
        Answer(card.Buttons.Select(button => button.Text).First(text => text == question.Right == isRight));
        Assert.Null(Card);
        Assert.Equal(herbs, player.getGoodNum("灵草"));
        Assert.Equal(1, sd.m_oDicGameA_Time["我"]["考校"]); // either way it isn't asked again
        if (!isRight) Assert.Contains("答案为" + question.Right, session.Stage.Windows.OfType<ConfirmWin>().Single().m_oTitleL.Text);
    }

    [Fact]
    public void A_life_without_an_audience_answers_by_itself()
    {
        Popup("拦路", ["走开", "给钱"], ["无", "给钱"]);
        Row("给钱", row => (row.r_name, row.r_num) = (["灵草"], [1]));
        session.Rules.init(true);
        // init(true) makes the rules answer without opening a card. 走开 stands first but leads to
        // 无, so 给钱 is taken and its herb arrives.
        Assert.Null(Open("拦路"));
        Assert.Equal(1, player.getGoodNum("灵草"));
    }
}
