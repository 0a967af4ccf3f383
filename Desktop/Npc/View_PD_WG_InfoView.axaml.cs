/*
 * Loads the view's markup and does no other work.
 */
using Avalonia.Controls;

namespace Varnok.Desktop.Npc;

public partial class View_PD_WG_InfoView : UserControl
{
    public View_PD_WG_InfoView() => InitializeComponent();
}
