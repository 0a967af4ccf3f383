namespace Varnok;

/// <summary>
/// This month and the next, day by day. Only the days of this week answer to a tap; later the one that stands for its
/// month.
/// </summary>
public sealed class Calendar
{
    const int DaysOfAMonth = TimeManage.DaysOfAMonth, Great = 100, Notable = 10;

    public Calendar(Window window, Action<int> choose)
    {
        int first = ManageTime.GI().m_oTB.Day - 1;
        first -= first % DaysOfAMonth;
        Months = [Month(first + 1), Month(first + DaysOfAMonth + 1)];
        foreach (var cell in Cells.Where(cell => cell.IsWeek && (!ManageTime.GI().IsMonth || cell.Day == ManageTime.GI().m_oTB.Day)))
            (cell.Window, cell.cb) = (window, () => choose(cell.Day));
    }

    public IReadOnlyList<CalendarMonth> Months { get; }

    IEnumerable<CalendarLabelClick> Cells => Months.SelectMany(month => month.Days);

    static CalendarMonth Month(int first) =>
        new($"{Numerals.Whole(TimeManage.NumToTD(first).m_uM)}月", (first - 1) % 7, [.. Enumerable.Range(first, DaysOfAMonth).Select(Cell)]);

    /// <summary>A day that the story skips is like any other: nobody gets to its market.</summary>
    static CalendarLabelClick Cell(int day)
    {
        bool comes = day < TimeManage.SecondPhase || day % DaysOfAMonth == 1;
        var (clock, top) = (ManageTime.GI(), comes ? ManageAction.GI().getTopTimePA(day) : null);
        return new(day)
        {
            Text = top?.name ?? "日常",
            IsNotable = top is { priority: >= Notable },
            IsGreat = top is { priority: > Great },
            IsWeek = clock.IsNow(day),
        };
    }

    /// <summary>Marks the chosen day, and those ahead that still have an empty quarter.</summary>
    public void Flush(int chosen)
    {
        var ahead = ManageTime.GI().getSameWeekDay().ToHashSet();
        foreach (var cell in Cells)
            (cell.IsChosen, cell.IsLacking) = (cell.Day == chosen, ahead.Contains(cell.Day) && !ManagePerson.GI().m_oPlayerPD.getIsFullDefaultAction4Day(cell.Day));
    }
}

/// <summary>A month of the calendar.</summary>
/// <param name="Name">三月</param>
/// <param name="FirstColumn">Where its first day stands in the week, from 0.</param>
/// <param name="Days">Its days.</param>
public sealed record CalendarMonth(string Name, int FirstColumn, IReadOnlyList<CalendarLabelClick> Days);
