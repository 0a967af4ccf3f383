using Avalonia.Controls;

namespace Varnok.Desktop.Online;

/// <summary>The name of a lot, with the sign of its kind.</summary>
public partial class LotName : UserControl
{
    public LotName() => InitializeComponent();
}
