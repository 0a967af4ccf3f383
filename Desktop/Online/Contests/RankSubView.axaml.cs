using Avalonia.Controls;

namespace Varnok.Desktop.Online;

/// <summary>The way to every board.</summary>
public partial class RankSubView : UserControl
{
    public RankSubView() => InitializeComponent();
}
