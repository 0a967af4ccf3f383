using Avalonia.Controls;

namespace Varnok.Desktop.Online;

/// <summary>The storage room: shelves above, the bag below.</summary>
public partial class ChangKuWinView : UserControl
{
    public ChangKuWinView() => InitializeComponent();
}
