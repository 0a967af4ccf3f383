using Avalonia.Controls;

namespace Varnok.Desktop.Npc;

/// <summary>Everything about one person, and the place to change gear and arts.</summary>
public partial class BattleStateMenuView : UserControl
{
    public BattleStateMenuView() => InitializeComponent();
}
