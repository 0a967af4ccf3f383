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
        UIManage.GI().ShowWaitTime(isMain: true);
        game.Pass(0.1f);
        game.Write("么");
        WaitingMa.GI()!.end();
        game.Pass(0.1f);
        game.Write("？");
        Assert.Equal("碗洗了么？", ChatWinMaFS.GI()!.m_oSend.m_oInput.Text);
    }
}
