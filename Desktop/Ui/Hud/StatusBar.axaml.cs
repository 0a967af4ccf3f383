using Avalonia.Controls;

namespace Varnok.Desktop.Ui;

/// <summary>
/// The head of a map: date and chapter on the left, action points and the player's own button on the right.
/// </summary>
public partial class StatusBar : UserControl
{
    public StatusBar() => InitializeComponent();
}
