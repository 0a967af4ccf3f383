using Avalonia.Controls;
using Varnok.Desktop.Explore;

namespace Varnok.Desktop.Society;

/// <summary>A city of the faction, with the woodcut that stands for it on the map.</summary>
public partial class CityRow : UserControl
{
    public CityRow()
    {
        InitializeComponent();
        DataContextChanged += (_, _) => { if (DataContext is ShiLiCityOne city) Sign.Source = Marks.Picture(city.Name, "城"); };
    }
}
