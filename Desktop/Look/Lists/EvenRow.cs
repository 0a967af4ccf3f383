using Avalonia;
using Avalonia.Controls;

namespace Varnok.Desktop.Look;

/// <summary>Puts what is visible side by side, all equally wide.</summary>
public class EvenRow : Panel
{
    public double Gap { get; set; } = 18;

    /// <summary>A single one does not grow over the whole row.</summary>
    public double Widest { get; set; } = 420;

    /// <summary>More than these go into another row.</summary>
    public int Most { get; set; } = int.MaxValue;

    List<Control[]> Rows
    {
        get
        {
            List<Control> seen = [.. Children.Where(child => child.IsVisible)];
            int rows = (int)Math.Ceiling((double)seen.Count / Most);
            return rows == 0 ? [] : [.. seen.Chunk((seen.Count + rows - 1) / rows)];
        }
    }

    double WidthOfOne(double width, int count) => Math.Min(Widest, Math.Floor((width - Gap * (count - 1)) / count));

    protected override Size MeasureOverride(Size availableSize)
    {
        var rows = Rows;
        double one = rows.Count == 0 ? 0 : WidthOfOne(availableSize.Width, rows[0].Length), height = 0;
        foreach (var child in Children)
        {
            child.Measure(new Size(one, availableSize.Height));
            height = Math.Max(height, child.DesiredSize.Height);
        }
        return new Size(availableSize.Width, Math.Max(0, rows.Count * (height + Gap) - Gap));
    }

    protected override Size ArrangeOverride(Size finalSize)
    {
        var rows = Rows;
        double height = (finalSize.Height + Gap) / Math.Max(1, rows.Count) - Gap, y = 0;
        foreach (var row in rows)
        {
            double one = WidthOfOne(finalSize.Width, rows[0].Length), x = (finalSize.Width - one * row.Length - Gap * (row.Length - 1)) / 2;
            foreach (var child in row)
            {
                child.Arrange(new Rect(x, y, one, height));
                x += one + Gap;
            }
            y += height + Gap;
        }
        return finalSize;
    }
}
