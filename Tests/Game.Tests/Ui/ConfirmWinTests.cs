/*
 * Checks how a confirm window is answered by buttons, keys and taps beside it, and how its number
 * slider picks and remembers an amount. In most answer tests the two callbacks write "ok" or "no"
 * into answers, so the list shows a wrong answer as well as a doubled one. The slider tests set
 * sli.Value, a share from 0 to 1, or move it by steps, and read the whole number back.
 */
namespace Varnok.Tests;

public sealed class ConfirmWinTests : IDisposable
{
    readonly Session session = Session.Open();
    readonly List<string> answers = [];

    Stage Stage => session.Stage;

    ConfirmWin Ask(bool mayTapBeside = true, bool onlyOk = false)
    {
        var question = session.Ui.ShowConfirmWin("?", () => answers.Add("ok"), () => answers.Add("no"), isBGClickClose: mayTapBeside, OnlyOk: onlyOk);
        // A window just opened does not yet take Enter or a tap beside it, so the key cases need
        // it settled first.
        Stage.Settle();
        return question;
    }

    public void Dispose() => session.Dispose();

    [Theory]
    [InlineData("Esc", true, false, "no")]
    [InlineData("ground", true, false, "no")]
    [InlineData("ground", false, false, null)] // must be answered with a button
    [InlineData("Esc", false, false, "no")]
    [InlineData("Enter", false, false, "ok")]
    [InlineData("Esc", true, true, "ok")]      // with OK alone there is no other way out
    [InlineData("ground", true, true, null)]
    [InlineData("Enter", true, true, "ok")]
    public void Keys_and_taps_beside_it_do_what_the_asker_allows(string input, bool mayTapBeside, bool onlyOk,
        string? answer)
    {
        var question = Ask(mayTapBeside, onlyOk);
        if (input == "Esc") Stage.PressEscape();
        else if (input == "Enter") Stage.PressEnter();
        else Stage.TapGround();
        // A null answer means that neither callback ran and the window is still open; otherwise
        // one ran, once, and the window is gone.
        Assert.Equal(answer == null ? [] : [answer], answers);
        Assert.Equal(answer != null, question.IsDestroyed);
    }

    [Fact]
    public void A_hasty_finger_and_a_key_held_down_drive_no_question_away()
    {
        // Opened without Ask, and so without Settle: the input reaches the window from its first
        // step on.
        var question = session.Ui.ShowConfirmWin("?", () => answers.Add("ok"), () => answers.Add("no"));
        for (int step = 0; step < 15; step++)
        {
            Stage.Step();
            Stage.TapGround();
            Stage.PressEnter();
        }
        Assert.Empty(answers);
        Assert.False(question.IsDestroyed);
    }

    [Fact]
    public void Enter_agrees_to_no_loss()
    {
        session.Ui.AskBeforeLoss("?", () => answers.Add("gone"));
        Stage.Step();
        Stage.PressEnter();
        Assert.Empty(answers);
        // Enter has left the question open, so GI still finds it, and a click on OK does run the
        // action.
        ConfirmWin.GI()!.m_oOk.Click();
        Assert.Equal(["gone"], answers);
    }

    [Fact]
    public void A_second_quick_tap_does_nothing()
    {
        var question = Ask();
        question.m_oOk.Click();
        question.m_oOk.Click();
        question.m_oCancel.Click();
        Assert.Equal(["ok"], answers);
        Assert.True(Stage.HasJustClosed);
    }

    [Fact]
    public void A_newer_question_takes_the_place_of_an_older()
    {
        var old = Ask();
        var newer = Ask();
        old.m_oOk.Click();
        // Empty proves two things: the replaced window's button is dead, and being replaced did
        // not count as a "no".
        Assert.Empty(answers);
        Assert.Same(newer, ConfirmWin.GI());
        newer.m_oCancel.Click();
        Assert.Null(ConfirmWin.GI());
    }

    [Theory]
    [InlineData(null, 1)]
    [InlineData("融合", 40)] // all of a few last time: all of many
    [InlineData("出售", 1)]
    public void Each_use_of_the_slider_begins_where_it_was_left_and_a_purchase_at_one(string? use, int offered)
    {
        // Moving the slider is enough to be remembered, without an answer. "融合" was left at 5 of 5
        // and so offers 40 of 40, while a question without a use starts at 1 although the last one
        // stood at 5.
        session.Ui.AskForNumber("?", 5, _ => { }, "融合").m_oSlider.sli.Value = 1;
        session.Ui.AskForNumber("?", 5, _ => { }).m_oSlider.sli.Value = 1;
        var question = session.Ui.AskForNumber("?", 40, _ => { }, use);
        Assert.Equal(offered, question.getSliderNum());
        Assert.Equal(offered + "个", question.m_oSlider.NumberLabel.Text);
    }

    [Theory]
    [InlineData(2, 3)]
    [InlineData(3, 7)]
    [InlineData(98, 99)]
    public void Whoever_has_as_many_as_last_time_is_offered_the_same_number(int chosen, int most)
    {
        // The share is chosen / most, so 2 of 3 sets about 0.67, which must come back as 2 and not
        // slip to a neighbour.
        session.Ui.AskForNumber("?", most, _ => { }, "出售").m_oSlider.sli.Value = (float)chosen / most;
        Assert.Equal(chosen, session.Ui.AskForNumber("?", most, _ => { }, "出售").getSliderNum());
    }

    [Fact]
    public void A_look_at_a_few_changes_nothing_for_the_many()
    {
        session.Ui.AskForNumber("?", 99, _ => { }, "出售").m_oSlider.sli.Value = 0.1f;
        // A tenth of 99 gives 10, and of 3 gives 1. Were that 1 of 3 stored merely by being shown,
        // the next question for 99 would no longer offer 10.
        Assert.Equal(1, session.Ui.AskForNumber("?", 3, _ => { }, "出售").getSliderNum());
        Assert.Equal(10, session.Ui.AskForNumber("?", 99, _ => { }, "出售").getSliderNum());
    }

    [Fact]
    public void The_slider_reaches_everything_from_one_to_the_most()
    {
        var slider = session.Ui.AskForNumber("?", 7, _ => { }).m_oSlider;
        // The lowest position still means one, so a number of zero can't be chosen.
        slider.sli.Value = 0;
        Assert.Equal(1, slider.getNum());
        slider.sli.Value = 1;
        Assert.Equal(7, slider.getNum());
    }

    [Theory]
    [InlineData(3)]
    [InlineData(99)]
    [InlineData(300)]
    public void An_arrow_key_is_one_more_or_one_less(int most)
    {
        var slider = session.Ui.AskForNumber("?", most, _ => { }).m_oSlider;
        for (int number = 2; number <= most; number++)
        {
            // The slider starts at 1, so the first step must give 2. Over 299 steps, rounding in
            // the share must not skip or repeat a number.
            slider.sli.Step(1);
            Assert.Equal(number, slider.getNum());
        }
        // A step past the end must be dropped, not saved up: with 99 the number stays 99, and one
        // step back gives 98.
        slider.sli.Step(1);
        slider.sli.Step(-1);
        Assert.Equal(most - 1, slider.getNum());
    }
}
