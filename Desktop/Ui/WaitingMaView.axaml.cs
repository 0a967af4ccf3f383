/*
 * Builds itself from its markup and does nothing further in code.
 */
using Avalonia.Controls;

namespace Varnok.Desktop.Ui;

public partial class WaitingMaView : UserControl
{
    public WaitingMaView() => InitializeComponent();
}
