/*
 * Answers a quiz both too soon and in good time. A wrong answer tapped as soon as a question
 * appears must be ignored, and the right one must count after a pause.
 */
using Avalonia.Headless.XUnit;

namespace Varnok.Desktop.Tests;

public class QuizSheetTests
{
    [AvaloniaFact]
    public void A_finger_that_was_in_a_hurry_doesnt_answer_a_question_that_nobody_has_read()
    {
        using var game = new TestWindow();
        Samples.Open("DaTiWin");
        game.HoldTime();
        var quiz = Session.Current.Stage.Windows.OfType<DaTiWin>().Single();
        while (quiz.m_oContentL.Text.Length == 0) game.Pass(0.02f);
        foreach (string question in (string[])["1:", "2:"])
        {
            while (!quiz.m_oContentL.Text.StartsWith(question, StringComparison.Ordinal)) game.Pass(0.02f);
            // The label puts a number before the question, so only its end is compared.
            string right = DaTiManage.GI().getListDByName("林依凝").Single(one => quiz.m_oContentL.Text.EndsWith(one.Question, StringComparison.Ordinal)).Right;
            game.Tap(quiz.m_listDaAnL.First(answer => answer.Text != right));
            Assert.False(quiz.IsDestroyed);
            game.Pass(0.8f);
            game.Tap(quiz.m_listDaAnL.Single(answer => answer.Text == right));
        }
        game.Pass(2);
        // The third question comes up only if both right answers were taken.
        Assert.StartsWith("3:", quiz.m_oContentL.Text);
    }
}
