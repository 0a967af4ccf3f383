/*
 * Types, taps and scrolls in a TestWindow opened on a single page, to pin that focus, input
 * filtering and scroll position hold while the game changes around the player. Pass between the
 * steps lets the game take up one change before the next input comes.
 */
using Avalonia.Controls;
using Avalonia.Headless.XUnit;

namespace Varnok.Desktop.Tests;

public class WritingTests
{
    [AvaloniaFact]
    public void Whoever_writes_while_the_game_asks_for_something_goes_on_writing()
    {
        using var game = new TestWindow("--view", "ChatWinMaFS");
        game.Pass(1);
        var line = game.Find<TextBox>(_ => true);
        game.Tap(line);
        game.Write("碗洗了");
        // The wait comes up in the middle of the sentence and ends before its last sign. There is
        // no second tap, so all three pieces arrive only if the line keeps the focus.
        UIManage.GI().ShowWaitTime(isMain: true);
        game.Pass(0.1f);
        game.Write("么");
        WaitingMa.GI()!.end();
        game.Pass(0.1f);
        game.Write("？");
        Assert.Equal("碗洗了么？", ChatWinMaFS.GI()!.m_oSend.m_oInput.Text);
    }

    [AvaloniaFact]
    public void Letters_do_not_stay_where_a_number_belongs()
    {
        using var game = new TestWindow("--view", "BangDingShouJi");
        game.Pass(1);
        var page = (BangDingShouJi)game.Top;
        game.Tap(game.Find<TextBox>(line => line.PlaceholderText == page.m_oTJ_ID.Hint));
        // Signs are sent one at a time, so the a must be dropped without keeping the 2 after it
        // from arriving.
        foreach (var letter in "1a2") game.Write($"{letter}");
        Assert.Equal("12", page.m_oTJ_ID.Text);
    }

    [AvaloniaTheory]
    [InlineData(7, true)]
    [InlineData(8, false)] // somebody else: he reads on where he is
    public void Whoever_says_something_while_he_reads_old_lines_sees_it(int speaker, bool isSeen)
    {
        using var game = new TestWindow("--view", "ChatWinMaFS");
        game.Pass(1);
        // This makes speaker 7 the player himself and speaker 8 somebody else.
        Manage.GI().m_sID = "7";
        void Say(int who, int first, int lines)
        {
            ChatCache.SaveChatMsg(ChatMode.World, Enumerable.Range(first, lines)
                .Select(id => new WS_FreeGetChatListRC_One { n = "甲", pd_id = who, c = $"第{id}句", c_id = 90_000 + id }), 0);
            ChatWinMaFS.GI()!.Show(ChatMode.World, isOnlyFlush: true);
            game.Pass(0.5f);
        }
        Say(8, 1, 40);
        var lines = game.Find<ScrollViewer>(scroll => scroll.Name == "Scroll");
        // Back to the top, so that any offset above zero at the end was caused by the new line.
        lines.Offset = default;
        game.Pass(0.5f);
        Say(speaker, 41, 1);
        Assert.Equal(isSeen, lines.Offset.Y > 0);
    }
}
