/*
 * Builds its content in code, a tile with name and price beside it, and fills the three from each
 * new ScoreMarketOne in DataContext. A click goes to the goods that are there at that moment.
 */
using Avalonia.Controls;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Items;

/// <summary>One of the goods for the day's score.</summary>
public class ScoreCell : QuickButton
{
    /// <summary>
    /// With its margins the tile takes 104, and the text beside it 106: 210 of the cell's 212.
    /// </summary>
    readonly GoodsTile tile = new() { Width = 84, Height = 84, Shade = 3, Margin = new(10, 0, 10, 0) };
    readonly InkText name = new() { FontSize = 22, FontWeight = Avalonia.Media.FontWeight.Bold }, price = new() { FontSize = 21 };

    public ScoreCell()
    {
        (Width, Height, HorizontalContentAlignment) = (212, 116, Avalonia.Layout.HorizontalAlignment.Left);
        Classes.Add("bare");
        Content = new StackPanel
        {
            Orientation = Avalonia.Layout.Orientation.Horizontal,
            Children = { tile, new StackPanel { VerticalAlignment = Avalonia.Layout.VerticalAlignment.Center, Spacing = 4, Width = 106, Children = { name, price } } },
        };
        // Any other context, null included, leaves the old picture standing.
        DataContextChanged += (_, _) => { if (DataContext is ScoreMarketOne goods) Show(goods); };
        Click += (_, _) => (DataContext as ScoreMarketOne)?.Tap();
    }

    void Show(ScoreMarketOne goods)
    {
        Shown.Remember(goods, this);
        tile.Show(goods.Item);
        (name.Markup, name.Foreground, price.Markup) = (goods.Text, Grade.Text(goods.Item.JJ_Idx), goods.PriceL.Text);
    }
}
