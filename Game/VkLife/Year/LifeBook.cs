namespace Varnok;

/// <summary>
/// The chronicle of a life that has ended: what it came to, and then its years from the first to the last night.
/// </summary>
public sealed class LifeBook : TopWinBase
{
    const string ToEnd = "最后一页", OnTheShelf = "\n\n书只写到这一夜，往后还有没有日子，它不管。它会收在架上：状态，设置，翻开书架。";
    internal const string Morning = "百岁天明";

    public LifeBook(PastLife life, bool isOver)
    {
        Own(TitleL, BackButton, Leaf, NextLife);
        TitleL.Text = life.name;
        Lines = [.. life.lines.Select(LogLine.Read)];
        NextLife.IsShown = isOver;
        Leaf.cb = () => Show(!IsAtEnd);
        BackButton.cb = Remove;
        NextLife.cb = () => UIManage.GI().ShowConfirmWin(MainBaseWin.LifeIsOver + OnTheShelf, ResetGame.Again, CancelS: "再看看");
    }

    public Label TitleL { get; } = new();
    public BtnC BackButton { get; } = new() { Text = "返回" };
    /// <summary>Turns to the last page, and from there to the first.</summary>
    public BtnC Leaf { get; } = new() { Text = ToEnd };
    public BtnC NextLife { get; } = new() { Text = "开始新的人生" };

    public bool IsAtEnd { get; private set; }
    public event Action? Turned;

    /// <summary>What it came to, then its years, oldest first.</summary>
    public IReadOnlyList<LogLine> Lines { get; }

    /// <summary>Enter turns pages: who has pressed it for a hundred years doesn't throw them away with it.</summary>
    public override BtnC MainButton => Leaf;
    public override PlaceLook? Place => Looks.GI().Place(Morning);

    void Show(bool isEnd)
    {
        IsAtEnd = isEnd;
        Leaf.Text = isEnd ? "从头读" : ToEnd;
        Turned?.Invoke();
    }
}
