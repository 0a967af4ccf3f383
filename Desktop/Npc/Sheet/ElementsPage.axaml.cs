using Avalonia.Controls;

namespace Varnok.Desktop.Npc;

/// <summary>How far the person has come with each element.</summary>
public partial class ElementsPage : UserControl
{
    public ElementsPage() => InitializeComponent();
}
