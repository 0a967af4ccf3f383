/*
 * Loads the XAML and leaves all behaviour out of code.
 */
using Avalonia.Controls;

namespace Varnok.Desktop.Start;

public partial class StartMenuView : UserControl
{
    public StartMenuView() => InitializeComponent();
}
