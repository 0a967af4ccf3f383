/*
 * Does nothing in code beyond loading the XAML layout.
 */
using Avalonia.Controls;

namespace Varnok.Desktop.Society;

public partial class ShiLiResMaView : UserControl
{
    public ShiLiResMaView() => InitializeComponent();
}
