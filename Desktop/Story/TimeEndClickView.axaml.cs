/*
 * Loads its layout from XAML, with no further logic in code.
 */
using Avalonia.Controls;

namespace Varnok.Desktop.Story;

public partial class TimeEndClickView : UserControl
{
    public TimeEndClickView() => InitializeComponent();
}
