using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>One piece of the column in which a story is told.</summary>
public abstract class PlotBlock : Widget;

/// <summary>Words that write themselves.</summary>
public sealed class PlotText : PlotBlock
{
    public PlotText() => (m_oTE.Parent, Read.Parent) = (this, this);

    public TypedLabel m_oTE { get; } = new();
    /// <summary>The same with its colours and links, once it is written.</summary>
    public Label Read { get; } = new();
    /// <summary>How the log keeps it.</summary>
    public string Words { get; init; } = "";
    public string Speaker { get; init; } = "";
    /// <summary>The player says it.</summary>
    public bool IsHero { get; init; }
}

/// <summary>An answer.</summary>
public sealed partial class PlotBtnClick : BtnC
{
    public string m_sOptionTo { get; init; } = "";
    public IReadOnlyList<(string Name, int Count)> Reward { get; init; } = [];

    /// <summary>It was given.</summary>
    [ObservableProperty]
    public partial bool IsChosen { get; internal set; }
}

/// <summary>The answers of a question.</summary>
public sealed class PlotChoice(IReadOnlyList<PlotBtnClick> answers) : PlotBlock
{
    public IReadOnlyList<PlotBtnClick> Answers { get; } = answers;
}
