using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>A step that can be taken: each line has two, one for each direction.</summary>
public sealed record ExplorePosClass((int x, int y) fromPos, (int x, int y) toPos, ExploreLine m_oLineGO);

/// <summary>The line between two joined places.</summary>
public sealed partial class ExploreLine((int x, int y) from, (int x, int y) to) : Widget
{
    public (int x, int y) From => from;
    public (int x, int y) To => to;

    /// <summary>It leads away from where the player stands.</summary>
    [ObservableProperty]
    public partial bool IsSelected { get; private set; }

    public void setSel() => IsSelected = true;

    public void setUnSel() => IsSelected = false;
}
