using Avalonia;
using Avalonia.Controls;

namespace Varnok.Desktop.Look;

/// <summary>The answers of a card: one below the other, and in two columns from the sixth on.</summary>
public class AnswerStack : Panel
{
    const double Apart = 78, ColumnGap = 18, Single = 420, OfTwo = 272;

    int Columns => Children.Count >= 6 ? 2 : 1;

    double Widest => Columns == 2 ? OfTwo : Single;

    protected override Size MeasureOverride(Size availableSize)
    {
        foreach (var child in Children) child.Measure(new Size(Widest, Apart));
        return new Size(Columns * Widest + (Columns - 1) * ColumnGap, (Children.Count + Columns - 1) / Columns * Apart);
    }

    protected override Size ArrangeOverride(Size finalSize)
    {
        double left = (finalSize.Width - Columns * Widest - (Columns - 1) * ColumnGap) / 2;
        for (int i = 0; i < Children.Count; i++)
            Children[i].Arrange(new Rect(left + i % Columns * (Widest + ColumnGap), i / Columns * Apart + (Apart - 62) / 2, Widest, 62));
        return finalSize;
    }
}
