using Avalonia.Controls;

namespace Varnok.Desktop.Npc;

/// <summary>All numbers of the fighter, and his talents.</summary>
public partial class FightPage : UserControl
{
    public FightPage() => InitializeComponent();
}
