using Avalonia.Controls;

namespace Varnok.Desktop.Story;

/// <summary>A month: seven columns, one row for each week. Its name stands before its first day, or above it where there is no room.</summary>
public partial class MonthView : UserControl
{
    const int ColumnsOfTheName = 2;
    const double Above = 62, AboveSize = 42;

    public MonthView()
    {
        InitializeComponent();
        DataContextChanged += (_, _) =>
        {
            if (DataContext is not CalendarMonth { FirstColumn: < ColumnsOfTheName }) return;
            (Days.Margin, Title.FontSize, Title.Margin) = (new(0, Above, 0, 0), AboveSize, new(12, 4, 0, 0));
        };
    }
}
