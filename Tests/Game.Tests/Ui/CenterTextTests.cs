/*
 * Checks when short on-screen messages appear, merge and vanish, and where the news of a gain ends
 * up. A test sends text through session.Ui, moves the stage on by hand, and reads the outcome from
 * the open CenterText windows, from LastCenterText, or from the label it has set as Ui.Tale. No
 * real clock is involved: Wait turns seconds into stage steps. xUnit builds a new instance for
 * each case, so each has its own session, which Dispose closes.
 */
namespace Varnok.Tests;

public sealed class CenterTextTests : IDisposable
{
    readonly Session session = Session.Open();

    public void Dispose() => session.Dispose();

    /// <summary>
    /// Joins the labels in the order of Stage.Windows without their closing stops, so "a。" and "b。"
    /// read "ab", and no open message reads "".
    /// </summary>
    string Shown => string.Concat(session.Stage.Windows.OfType<CenterText>().Select(text => text.m_oLabel.Text.TrimEnd('。')));

    void Wait(float seconds)
    {
        // Sixty steps make a second, so Wait(0.5f) runs 30.
        for (int i = 0; i < seconds * 60; i++) session.Stage.Step();
    }

    [Fact]
    public void Three_messages_start_half_a_second_apart_and_live_two_seconds()
    {
        session.Ui.ShowCenterText("a");
        session.Ui.ShowCenterText("b");
        session.Ui.ShowCenterText("c");
        Assert.Equal("a", Shown);
        // The waits add up to 0.6, 1.1, 2.1 and 3.3 seconds. The messages start at 0, 0.5 and 1
        // and end at 2, 2.5 and 3, so at 2.1 just "a" is gone.
        Wait(0.6f);
        Assert.Equal("ab", Shown);
        Wait(0.5f);
        Assert.Equal("abc", Shown);
        Wait(1);
        Assert.Equal("bc", Shown);
        Wait(1.2f);
        Assert.Equal("", Shown);
    }

    [Theory]
    [InlineData(LineKind.Refusal, 2)] // an impatient finger
    [InlineData(LineKind.Event, 4)] // four gains
    public void Equal_refusals_merge_and_equal_gains_are_each_told(LineKind kind, int told)
    {
        for (int i = 0; i < 4; i++) session.Ui.ShowCenterText("a", kind: kind);
        // At 1.9 seconds the fourth message, begun at 1.5, is already up and the first, which ends
        // at 2, is still there, so all that were not merged are counted.
        Wait(1.9f);
        Assert.Equal(new string('a', told), Shown);
    }

    [Fact]
    public void They_let_taps_through_and_leave_nothing_behind_where_nobody_reads_them()
    {
        bool isOk = false;
        var question = session.Ui.ShowConfirmWin("?", () => isOk = true);
        session.Ui.ShowCenterText("a");
        question.m_oOk.Click();
        Assert.True(isOk);
        session.Stage.IsMotionOff = true;
        int open = session.Stage.Windows.Count;
        // With motion off no window is added; the text can be read from LastCenterText alone.
        session.Ui.ShowCenterText("b");
        Assert.Equal(open, session.Stage.Windows.Count);
        Assert.Equal("b", session.Ui.LastCenterText);
    }

    [Theory]
    [InlineData("你获得了5个灵石", "你获得了5个灵石。")]
    [InlineData("你获得了[ff0000]灵草[-]", "你获得了[ff0000]灵草[-]。")]
    [InlineData("[ff0000]阿飞加入了队伍。[-]", "[ff0000]阿飞加入了队伍。[-]")]
    [InlineData("[bababa]你获得了5个灵石[-]", "[bababa]你获得了5个灵石。[-]")]
    [InlineData("够了么？", "够了么？")]
    public void A_sentence_ends_with_one_stop(string told, string shown)
    {
        // The stop goes inside a colour that spans the whole sentence, but after one that closes
        // on its last word. A sentence that already ends in a stop or question mark gets none.
        session.Ui.ShowCenterText(told);
        Assert.Equal(shown, session.Stage.Windows.OfType<CenterText>().Single().m_oLabel.Text);
        var tale = session.Ui.Tale = session.Ui.ShowConfirmWin("", null).m_oTitleL;
        session.Ui.TellGain(told);
        Assert.Equal("\n" + UI_Fun.StripMarkup(shown), UI_Fun.StripMarkup(tale.Text));
    }

    /// <summary>Gains wait for the tale of a deed. Where a refusal takes its place they are told at once.</summary>
    [Fact]
    public void A_refusal_holds_no_gains_back()
    {
        session.Ui.HoldGains();
        session.Ui.TellGain("你获得了灵草。");
        Request.Refuse(null);
        session.Stage.Step();
        Assert.StartsWith("你获得了灵草", Shown);
    }

    [Fact]
    public void News_that_fail_take_no_tale_away()
    {
        var tale = session.Ui.Tale = session.Ui.ShowConfirmWin("你历练回来了。", null).m_oTitleL;
        // The exception passes through TellAside to the caller, yet Ui.Tale must still be set, or
        // the next gain would miss the label.
        Assert.Throws<FormatException>(() => session.Ui.TellAside(() => throw new FormatException()));
        session.Ui.TellGain("你获得了灵草");
        Assert.Contains("你获得了灵草", tale.Text);
    }

    [Theory]
    [InlineData("nothing", false)]
    [InlineData("a question", true)]
    [InlineData("an answered question", false)]
    [InlineData("the wait for a server", false)]
    public void A_gain_below_a_tale_is_also_told_over_what_covers_it(string cover, bool isCovered)
    {
        void Gain() => session.Ui.TellGain("你获得了灵草");
        var tale = session.Ui.Tale = session.Ui.ShowConfirmWin("你历练回来了。", null).m_oTitleL;
        // OK() runs Gain as the answer itself, so the gain is told while its question is being
        // closed, which must not count as covered.
        if (cover == "an answered question") session.Ui.ShowConfirmWin("还去么？", Gain).OK();
        else
        {
            if (cover == "a question") session.Ui.ShowConfirmWin("还去么？", null);
            if (cover == "the wait for a server") session.Ui.ShowWaitTime(isMain: true);
            Gain();
        }
        Assert.Contains("你获得了灵草", tale.Text);
        Assert.Equal(isCovered, session.Ui.LastCenterText.StartsWith("你获得了灵草", StringComparison.Ordinal));
    }
}
