namespace Varnok;

/// <summary>Everything that was told on the way, to be read again.</summary>
public sealed class LogPage : TopWinBase
{
    /// <param name="follow">A link in a line was tapped.</param>
    public LogPage(Action<string, Widget> follow)
    {
        Own(TitleL, BackButton);
        BackButton.cb = Remove;
        if (ManageSave.GI().Playing is { } game)
            Lines = [.. game.m_oListAddText.Select(LogLine.Read).Where(line => line.Text.Length > 0)];
        foreach (var line in Lines) (line.Window, line.LinkTapped) = (this, link => follow(link, line));
    }

    public Label TitleL { get; } = new() { Text = "一路上的话" };
    public BtnC BackButton { get; } = new() { Text = "返回" };

    /// <summary>Oldest first.</summary>
    public IReadOnlyList<LogLine> Lines { get; } = [];

    public override BtnC MainButton => BackButton;
}
