using Avalonia.Controls;

namespace Varnok.Desktop.Explore;

/// <summary>The story's main screen: the map glides below a head, and a board tells of the present place.</summary>
public partial class ExploreManageView : UserControl
{
    public ExploreManageView() => InitializeComponent();
}
