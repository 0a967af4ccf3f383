using Avalonia.Controls;

namespace Varnok.Desktop.Online;

/// <summary>Five slots for what may happen, and what there is to choose from.</summary>
public partial class QiYu_WinView : UserControl
{
    public QiYu_WinView() => InitializeComponent();
}
