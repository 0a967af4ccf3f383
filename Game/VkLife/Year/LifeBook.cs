namespace Varnok;

/// <summary>
/// The chronicle of a life that has ended: to be read from its first year to the last night, before the next one
/// begins.
/// </summary>
public sealed class LifeBook : TopWinBase
{
    public const string GoneForGood = "新的人生一开始，这一生就翻过去了，写下的这些年也不再留着。你确定开始么？";

    const string ToEnd = "最后一页";

    public LifeBook()
    {
        Own(TitleL, BackButton, Leaf, NextLife);
        Leaf.cb = () => Show(!IsAtEnd);
        BackButton.cb = Remove;
        NextLife.cb = () => UIManage.GI().ShowConfirmWin(GoneForGood, ResetGame.Again, CancelS: "再看看");
    }

    public Label TitleL { get; } = new();
    public BtnC BackButton { get; } = new() { Text = "返回" };
    /// <summary>Turns to the last page, and from there to the first.</summary>
    public BtnC Leaf { get; } = new() { Text = ToEnd };
    public BtnC NextLife { get; } = new() { Text = "开始新的人生" };

    public bool IsAtEnd { get; private set; }
    public event Action? Turned;

    /// <summary>Every line of the life, oldest first.</summary>
    public IReadOnlyList<LogLine> Lines { get; private set; } = [];

    /// <summary>Enter turns pages: who has pressed it for a hundred years doesn't throw them away with it.</summary>
    public override BtnC MainButton => Leaf;
    public override PlaceLook? Place => Looks.GI().Place("终夜");

    void Show(bool isEnd)
    {
        IsAtEnd = isEnd;
        Leaf.Text = isEnd ? "从头读" : ToEnd;
        Turned?.Invoke();
    }

    public void Open(SaveData life)
    {
        TitleL.Text = life.m_oPlayer!.getName();
        Lines = [.. life.m_oListAddText.Select(LogLine.Read).Where(line => line.Text.Length > 0 && line.Text != MainBaseWin.Guide)];
    }
}
