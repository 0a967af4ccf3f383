using Avalonia.Controls;

namespace Varnok.Desktop.Npc;

/// <summary>One companion on the party's page.</summary>
public partial class CompanionRow : UserControl
{
    public CompanionRow() => InitializeComponent();
}
