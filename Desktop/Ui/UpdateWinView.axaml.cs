/*
 * Loads the markup for its window; no logic is added here.
 */
using Avalonia.Controls;

namespace Varnok.Desktop.Ui;

public partial class UpdateWinView : UserControl
{
    public UpdateWinView() => InitializeComponent();
}
