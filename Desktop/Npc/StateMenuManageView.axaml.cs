using Avalonia.Controls;

namespace Varnok.Desktop.Npc;

/// <summary>The player's menu: his state, his bag, his arts and the settings.</summary>
public partial class StateMenuManageView : UserControl
{
    public StateMenuManageView() => InitializeComponent();
}
