using Avalonia;
using Avalonia.Controls;

namespace Varnok.Desktop.Look;

/// <summary>Puts what is visible side by side, all equally wide.</summary>
public class EvenRow : Panel
{
    public double Gap { get; set; } = 18;

    /// <summary>A single one does not grow over the whole row.</summary>
    public double Widest { get; set; } = 420;

    double WidthOfOne(double width, int count) => Math.Min(Widest, (width - Gap * (count - 1)) / Math.Max(1, count));

    protected override Size MeasureOverride(Size availableSize)
    {
        int count = Children.Count(child => child.IsVisible);
        double one = WidthOfOne(availableSize.Width, count), height = 0;
        foreach (var child in Children)
        {
            child.Measure(new Size(one, availableSize.Height));
            height = Math.Max(height, child.DesiredSize.Height);
        }
        return new Size(availableSize.Width, height);
    }

    protected override Size ArrangeOverride(Size finalSize)
    {
        int count = Children.Count(child => child.IsVisible);
        double one = WidthOfOne(finalSize.Width, count), x = (finalSize.Width - one * count - Gap * (count - 1)) / 2;
        foreach (var child in Children)
        {
            if (!child.IsVisible) continue;
            child.Arrange(new Rect(x, 0, one, finalSize.Height));
            x += one + Gap;
        }
        return finalSize;
    }
}
