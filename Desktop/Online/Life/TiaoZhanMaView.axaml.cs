/*
 * Constructing the control loads its markup, and nothing else happens.
 */
using Avalonia.Controls;

namespace Varnok.Desktop.Online;

public partial class TiaoZhanMaView : UserControl
{
    public TiaoZhanMaView() => InitializeComponent();
}
