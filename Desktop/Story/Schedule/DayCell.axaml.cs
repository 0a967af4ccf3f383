using Avalonia.Controls;

namespace Varnok.Desktop.Story;

/// <summary>
/// A day that can be planned: its ring when it is chosen, its bowl while a quarter is empty. The month behind it draws
/// its number.
/// </summary>
public partial class DayCell : UserControl
{
    public DayCell() => InitializeComponent();
}
