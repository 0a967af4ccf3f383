/*
 * Has its markup loaded by the constructor and handles no events.
 */
using Avalonia.Controls;

namespace Varnok.Desktop.Online;

public partial class XiuLianUI_MaView : UserControl
{
    public XiuLianUI_MaView() => InitializeComponent();
}
