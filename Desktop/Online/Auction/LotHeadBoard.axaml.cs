using Avalonia.Controls;

namespace Varnok.Desktop.Online;

/// <summary>What lies under the lamp that one looks at.</summary>
public partial class LotHeadBoard : UserControl
{
    public LotHeadBoard() => InitializeComponent();
}
