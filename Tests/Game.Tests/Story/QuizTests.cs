/*
 * Puts DaTiWin on the stage with a question given by its id, and checks what it reports through
 * Answered when it is clicked or left alone. The other tests compare the question sets of
 * DaTiManage with what can be drawn, shown and read elsewhere in the game.
 */
namespace Varnok.Tests;

/// <summary>A question of the shared world: its server judges what was answered.</summary>
public class QuizTests : StoryFixture
{
    [Theory]
    [InlineData(true)] // the answer is still on its way when the time is over
    [InlineData(false)] // none in time
    public void Who_is_asked_answers_once(bool isAnswered)
    {
        string question = DaTiManage.GI().m_oData.data.Keys.First();
        // Collects every report, so an answer sent twice shows up as a second entry.
        List<string> said = [];
        var quiz = Session.Stage.Add(new DaTiWin("", new() { dt_id = question, t = 2 }) { Answered = (answer, _) => said.Add(answer) });
        Session.Stage.Step();
        if (isAnswered) quiz.m_listDaAnL[0].Click();
        // 300 steps go on well past the time of the question, also after a click, when the running
        // out must not report again.
        for (int step = 0; step < 5 * 60; step++) Session.Stage.Step();
        Assert.Equal([isAnswered ? quiz.m_listDaAnL[0].Text : ""], said);
    }

    /// <summary>
    /// The names from 200 draws, without repeats, must equal the known sets: one that never comes
    /// and one that isn't listed both fail.
    /// </summary>
    [Fact]
    public void The_realms_above_ask_from_all_of_their_sets() =>
        Assert.Equal(DaTiManage.SetsOfTheRealms.Order(), Enumerable.Range(0, 200).Select(_ => DaTiManage.GI().DrawOfTheRealms().name).Distinct().Order());

    [Fact]
    public void What_the_realm_of_an_older_server_asks_can_still_be_read()
    {
        var quiz = Session.Stage.Add(new DaTiWin("", new() { dt_id = "6008" }));
        Session.Stage.Settle();
        Assert.Contains("圆坑", quiz.m_oContentL.Text);
    }

    [Fact]
    public void What_they_ask_about_the_kitchen_above_is_told_there()
    {
        string told = Manage.GI().m_oGDL.getText($"100/config_character_action_100_{MapPart.Home}.json")!;
        // Each right answer has to stand word for word in the text of that place, so rewording one
        // means rewording the other.
        Assert.All(DaTiManage.GI().getListDByName("后厨闲话"), question => Assert.Contains(question.Right, told));
    }
}
