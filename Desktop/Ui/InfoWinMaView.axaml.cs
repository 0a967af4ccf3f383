/*
 * Only loads its markup; the class adds no behaviour of its own.
 */
using Avalonia.Controls;

namespace Varnok.Desktop.Ui;

public partial class InfoWinMaView : UserControl
{
    public InfoWinMaView() => InitializeComponent();
}
