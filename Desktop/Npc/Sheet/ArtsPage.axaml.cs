using Avalonia.Controls;

namespace Varnok.Desktop.Npc;

/// <summary>The slots of the battle and the arts to put there.</summary>
public partial class ArtsPage : UserControl
{
    public ArtsPage() => InitializeComponent();
}
