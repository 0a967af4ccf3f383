using Avalonia.Controls;

namespace Varnok.Desktop.Explore;

/// <summary>What stands on the board of the present place: its words, who is there, what was said.</summary>
public partial class PlaceBoard : UserControl
{
    public PlaceBoard()
    {
        InitializeComponent();
        Log.Tapped += (_, e) => { if (!e.Handled) (DataContext as ExploreManage)?.m_oLogC.Click(); };
    }
}
