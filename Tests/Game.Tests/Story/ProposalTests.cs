/*
 * Follows a proposal from the button in her conversation through the quiz window to what is saved,
 * paid and said. Propose is the common start; after it a test clicks an answer of Quiz or lets the
 * time run out, and steps the stage so that the window can move on or close. Quiz turning null is
 * the sign that the questions are over. The last test goes round the buttons and asks for the quiz
 * directly, to check the limit of age.
 */
namespace Varnok.Tests;

/// <summary>Her questions against the clock, and who may ask for a hand at all.</summary>
public class ProposalTests : StoryFixture
{
    /// <summary>
    /// Null as soon as no quiz is open, which ends loops and serves as an assertion; two at once
    /// would throw.
    /// </summary>
    static DaTiWin? Quiz => Session.Current.Stage.Windows.OfType<DaTiWin>().SingleOrDefault();

    void Propose()
    {
        WakeUpOn(61);
        ManageCharacterAction.AddFuBenCondi("副本_依凝诊");
        Meet("林依凝");
        Assert.Equal("1行动力", Session.Cards.getTopWin()!.Buttons.Single(button => button.Text == "求亲").Price);
        Answer("求亲");
    }

    /// <summary>
    /// The window may show something before the question, so only the end of its text is compared.
    /// Two questions with the same ending would make Single throw. It needs an open quiz.
    /// </summary>
    static string RightAnswer() => DaTiManage.GI().getListDByName("林依凝").Single(question => Quiz!.m_oContentL.Text.EndsWith(question.Question, StringComparison.Ordinal)).Right;

    [Fact]
    public void Who_knows_her_well_is_promised_her_hand()
    {
        Propose();
        // Read after the proposal and before the first answer, so the 100000 coins checked below
        // come from the quiz and what follows it.
        double coins = Player.getTongQian();
        // Every round answers the question now shown, and one step brings the next question or
        // closes the window. The number of questions isn't fixed here.
        while (Quiz is { } quiz)
        {
            quiz.m_listDaAnL.Single(answer => answer.Text == RightAnswer()).Click();
            Session.Stage.Step();
        }
        Session.Stage.Settle();
        Listen();
        Assert.StartsWith("“其实我对你也倾心已久", Heard);
        Assert.Contains("只有一个：好。", Heard, StringComparison.Ordinal);
        Assert.True(ManageSave.GI().isExistP("成亲", "林依凝"));
        Assert.Equal((coins + 100000, XiuLianManage.PointsOfADay - 1), (Player.getTongQian(), Player.getXingDongLi()));
        Meet("林依凝", "问凌霸的事");
    }

    [Theory]
    [InlineData(true)] // a wrong answer
    [InlineData(false)] // none in time
    public void Who_errs_or_hesitates_may_try_again_another_day(bool isAnswered)
    {
        Propose();
        // 660 steps without a click outlast the time that she gives for an answer.
        if (isAnswered) Quiz!.m_listDaAnL.First(answer => answer.Text != RightAnswer()).Click();
        else for (int step = 0; step < 11 * 60; step++) Session.Stage.Step();
        Session.Stage.Step();
        Assert.Null(Quiz);
        Assert.False(ManageSave.GI().isExistP("成亲", "林依凝"));
        // The one point that the button named is gone although she refused, and no second one is
        // taken.
        Assert.Equal(XiuLianManage.PointsOfADay - 1, Player.getXingDongLi());
    }

    [Fact]
    public void The_evening_waits_until_she_has_spoken()
    {
        Propose();
        Player.setXingDongLi(1);
        Quiz!.m_listDaAnL.First(answer => answer.Text != RightAnswer()).Click();
        Session.Stage.Settle();
        Listen();
        Assert.Contains("想好了再来", Heard, StringComparison.Ordinal);
        // The notice about used-up points has to be the last entry of the log, with nothing
        // written after it.
        Assert.Contains("行动力已经用完", Log[^1], StringComparison.Ordinal);
    }

    [Fact]
    public void Nobody_under_18_is_courted_or_married_whatever_a_save_says()
    {
        WakeUpOn(61);
        // All flags are set, so a missing button can't be blamed on a condition that wasn't met.
        foreach (string flag in (string[])["依凝诊", "灯定", "成家"]) ManageCharacterAction.AddFuBenCondi("副本_" + flag);
        ManageSave.GI().AddSaveP("成亲", "林依凝");
        ManageSave.GI().AddSaveP("成亲", "妹妹");
        Player.m_uAge = 17;
        Meet("林依凝");
        Assert.DoesNotContain(Session.Cards.getTopWin()!.Buttons, button => button.Text is "求亲" or "定日子");
        // Asks past the buttons, in three ways: a player of 17, the sister when he is 19, and a
        // name that nobody bears. One check at the end covers them all, as none may open a quiz.
        Session.Ui.ShowProposal("林依凝");
        Player.m_uAge = 19;
        Session.Ui.ShowProposal("妹妹");
        Session.Ui.ShowProposal("nobody");
        Session.Stage.Settle();
        Assert.Null(Quiz);
    }
}
