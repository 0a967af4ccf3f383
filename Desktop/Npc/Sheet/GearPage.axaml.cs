using Avalonia.Controls;

namespace Varnok.Desktop.Npc;

/// <summary>The main numbers, what is worn, and the bag to choose from.</summary>
public partial class GearPage : UserControl
{
    public GearPage() => InitializeComponent();
}
