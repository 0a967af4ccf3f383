/*
 * Loads the control's XAML and adds no behaviour in code.
 */
using Avalonia.Controls;

namespace Varnok.Desktop.Society;

public partial class CityM_UIMaView : UserControl
{
    public CityM_UIMaView() => InitializeComponent();
}
