using System.Collections.ObjectModel;

namespace Varnok;

/// <summary>A window that fills itself anew with what it made, and covers nobody.</summary>
public abstract class WinGeneral : Window
{
    /// <summary>What it made.</summary>
    public ObservableCollection<Widget> list_go { get; } = [];

    protected virtual void Init4Base() => list_go.Clear();

    public void Remove() => Destroy();

    public override void Back() => Remove();
}
