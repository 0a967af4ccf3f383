using Avalonia;
using Avalonia.Controls;

namespace Varnok.Desktop.Look;

/// <summary>
/// The answers of a card: one below the other, and from the fifth on in two columns. They are counted from the last one: another one
/// on top moves none of them. Above each is room for its price.
/// </summary>
public class AnswerStack : Panel
{
    const double Apart = 78, High = 62, ColumnGap = 18, Single = 420, OfTwo = 272;

    public static readonly StyledProperty<Seats?> SeatsProperty = AvaloniaProperty.Register<AnswerStack, Seats?>(nameof(Seats));

    static AnswerStack() => AffectsMeasure<AnswerStack>(SeatsProperty);

    /// <summary>With them every answer stands where it stood yesterday, however many there are.</summary>
    public Seats? Seats { get => GetValue(SeatsProperty); set => SetValue(SeatsProperty, value); }

    int Columns => Seats?.IsWide ?? Children.Count >= 5 ? 2 : 1;

    double Widest => Columns == 2 ? OfTwo : Single;

    protected override Size MeasureOverride(Size availableSize)
    {
        foreach (var child in Children) child.Measure(new Size(Widest, Apart));
        return new Size(Columns * Widest + (Columns - 1) * ColumnGap, (Children.Count + Columns - 1) / Columns * Apart);
    }

    protected override Size ArrangeOverride(Size finalSize)
    {
        double left = (finalSize.Width - Columns * Widest - (Columns - 1) * ColumnGap) / 2;
        int free = Children.Count % Columns;
        for (int i = 0; i < Children.Count; i++)
        {
            bool isAlone = i < free; // it takes the whole line, the seat to which hands are used among it
            int place = isAlone ? 0 : i + free;
            double wide = isAlone ? OfTwo * 2 + ColumnGap : Widest;
            Children[i].Arrange(new Rect(left + place % Columns * (Widest + ColumnGap), place / Columns * Apart + Apart - High - 2, wide, High));
        }
        return finalSize;
    }
}
