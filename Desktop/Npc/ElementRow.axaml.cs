using Avalonia.Controls;

namespace Varnok.Desktop.Npc;

/// <summary>One element: its grade, what it adds to arts, and the person's gift for it.</summary>
public partial class ElementRow : UserControl
{
    public ElementRow() => InitializeComponent();
}
