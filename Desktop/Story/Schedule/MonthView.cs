using System.Globalization;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.Documents;
using Avalonia.Media;
using Avalonia.Media.Immutable;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Story;

/// <summary>
/// A month: seven columns, one row for each week. Its name stands before its first day, or above it where there is no room. It is
/// drawn as one sheet; only the days that can be planned are controls.
/// </summary>
public class MonthView : Panel
{
    public const double Wide = 92, Tall = 105;
    const int Columns = 7, ColumnsOfTheName = 2;
    const double Above = 56, Low = 94;

    static readonly IBrush Ink = new ImmutableSolidColorBrush(InkColour.Ink), Soft = Of("#5C5A52"), Daily = Of("#6B675C"), Notable = Of("#8C5E00"), Great = Of("#9C499A"),
        Band = Of("#2EC39A4A"), Edge = Of("#99C39A4A");

    static ImmutableSolidColorBrush Of(string colour) => new(Color.Parse(colour));

    CalendarMonth? Month => DataContext as CalendarMonth;

    double Top => Month is { FirstColumn: < ColumnsOfTheName } ? Above : 0;

    /// <summary>Below its name a month has lower weeks: every one of them shall fit on the page.</summary>
    double Row => Top > 0 ? Low : Tall;

    protected override void OnDataContextChanged(EventArgs e)
    {
        base.OnDataContextChanged(e);
        Children.Clear();
        Children.Add(new Sheet(this));
        foreach (var day in Month?.Days ?? [])
            if (day.IsWeek && day.cb != null) Children.Add(new DayCell { DataContext = day });
    }

    Rect Place(CalendarLabelClick day)
    {
        int at = Month!.FirstColumn + day.DayOfMonth - 1;
        return new(at % Columns * Wide, Top + at / Columns * Row, Wide, Row - 5);
    }

    protected override Size MeasureOverride(Size availableSize)
    {
        foreach (var cell in Children) cell.Measure(new(Wide, Tall));
        return Month == null ? default : new(Columns * Wide, Place(Month.Days[^1]).Bottom);
    }

    protected override Size ArrangeOverride(Size finalSize)
    {
        foreach (var child in Children)
            child.Arrange(child.DataContext is CalendarLabelClick day ? Place(day) : new(finalSize));
        return finalSize;
    }

    void Draw(DrawingContext context)
    {
        if (Month == null) return;
        var name = Text(Month.Name, Top > 0 ? 42 : 56, Ink, isBold: true);
        context.DrawText(name, new(14, Top > 0 ? 2 : 12));
        foreach (var day in Month.Days)
        {
            var place = Place(day);
            if (day.IsWeek)
            {
                context.FillRectangle(Band, place);
                context.FillRectangle(Edge, place.WithHeight(1.5));
                context.FillRectangle(Edge, new(place.X, place.Bottom - 1.5, place.Width, 1.5));
            }
            Write(Text($"{day.DayOfMonth}", day.IsWeek ? 34 : 30, day.IsWeek ? Ink : Soft, day.IsWeek), place.Y + 6);
            Write(Text(day.Text, 22, day.IsGreat ? Great : day.IsNotable ? Notable : Daily, day.IsNotable),
                place.Y + Row - 43);

            void Write(FormattedText words, double top) =>
                context.DrawText(words, new(place.Center.X - words.Width / 2, top));
        }
    }

    FormattedText Text(string words, double size, IBrush brush, bool isBold) =>
        new(words, CultureInfo.InvariantCulture, FlowDirection.LeftToRight,
            new(TextElement.GetFontFamily(this), weight: isBold ? FontWeight.Bold : FontWeight.Normal), size, brush);

    /// <summary>All that never changes while the month is seen.</summary>
    sealed class Sheet(MonthView month) : Control
    {
        public override void Render(DrawingContext context) => month.Draw(context);
    }
}
