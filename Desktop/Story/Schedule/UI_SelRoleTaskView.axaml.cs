using Avalonia;
using Avalonia.Controls;

namespace Varnok.Desktop.Story;

/// <summary>The schedule: a month that is dragged, and the chosen day below it.</summary>
public partial class UI_SelRoleTaskView : UserControl
{
    public UI_SelRoleTaskView() => InitializeComponent();

    /// <summary>Opens where the present week is seen.</summary>
    protected override void OnLoaded(Avalonia.Interactivity.RoutedEventArgs e)
    {
        base.OnLoaded(e);
        if (DataContext is not UI_SelRoleTask { oCalendar.Months: [var month, ..] }) return;
        int week = (month.FirstColumn + month.Days.Index().First(day => day.Item.IsWeek).Index) / 7;
        if (week > 2) Months.Offset = new Vector(0, (week - 2) * MonthView.Tall);
    }
}
