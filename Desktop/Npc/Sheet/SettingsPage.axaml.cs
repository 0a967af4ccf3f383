using Avalonia.Controls;

namespace Varnok.Desktop.Npc;

/// <summary>The settings of the game.</summary>
public partial class SettingsPage : UserControl
{
    public SettingsPage() => InitializeComponent();
}
