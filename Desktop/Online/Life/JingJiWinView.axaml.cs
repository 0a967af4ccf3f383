/*
 * Only builds its view from markup; no logic lives here.
 */
using Avalonia.Controls;

namespace Varnok.Desktop.Online;

public partial class JingJiWinView : UserControl
{
    public JingJiWinView() => InitializeComponent();
}
