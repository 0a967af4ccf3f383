/*
 * Builds the look of one BidLine in code: cord and lamp in the 34 wide column, two texts beside
 * them. Each BidLine that arrives as data context clears the row and builds it anew; its IsFirst
 * and IsLast decide where the cord ends and how the lamp is coloured.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.Shapes;
using Avalonia.Layout;
using Avalonia.Media;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Online;

/// <summary>One bid in the string of lamps. Only the last one burns.</summary>
public class BidRow : Grid
{
    static readonly IBrush cord = Brush.Parse("#668A6420").ToImmutable(), rim = Brush.Parse("#8A6420").ToImmutable(),
        first = Brush.Parse("#2F6E53").ToImmutable(), cold = Brush.Parse("#CDBE9F").ToImmutable(), burning = Brush.Parse("#C2432F").ToImmutable();
    static readonly IBrush glow = new RadialGradientBrush { GradientStops = { new(Color.Parse("#E6F6B84E"), 0), new(Color.Parse("#00F6B84E"), 1) } }.ToImmutable();

    public BidRow()
    {
        (ColumnDefinitions, Height) = (new("34,*"), 75);
        DataContextChanged += (_, _) => { if (DataContext is BidLine bid) Show(bid); };
    }

    void Show(BidLine bid)
    {
        Children.Clear();
        // The cord ends at the lamps: in a row 75 high the first one starts at 24, the last one
        // stops at 35 (75 - 40), and one in between fills the height.
        Children.Add(new Border { Width = 2, Background = cord, HorizontalAlignment = HorizontalAlignment.Center, Margin = new(0, bid.IsFirst ? 24 : 0, 0, bid.IsLast ? 40 : 0) });
        if (bid.IsLast) Children.Add(new Ellipse { Width = 34, Height = 34, Margin = new(0, 8, 0, 0), VerticalAlignment = VerticalAlignment.Top, Fill = glow });
        // Added after the glow, so it lies on top of it; both have their centre at 25 (18 + 7 and
        // 8 + 17). IsLast is asked before IsFirst, so a sole bid burns.
        Children.Add(new Ellipse
        {
            Width = 14,
            Height = 14,
            Margin = new(0, 18, 0, 0),
            VerticalAlignment = VerticalAlignment.Top,
            Fill = bid.IsLast ? burning : bid.IsFirst ? first : cold,
            Stroke = rim,
            StrokeThickness = 1.5,
        });
        var words = new StackPanel
        {
            Margin = new(10, 6, 0, 5),
            Children =
            {
                new InkText { Model = bid.When, Classes = { "small" }, FontSize = 21 },
                new Viewbox
                {
                    StretchDirection = StretchDirection.DownOnly,
                    HorizontalAlignment = HorizontalAlignment.Left,
                    Child = new InkText { Model = bid, FontSize = 25 },
                },
            },
        };
        SetColumn(words, 1);
        Children.Add(words);
    }
}
