using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>A day of the calendar. Its text is what the day is known for.</summary>
public sealed partial class CalendarLabelClick(int day) : BtnC
{
    /// <summary>Its number in the story, and in its month.</summary>
    public int Day => day;
    public int DayOfMonth => TimeManage.NumToTD(day).m_uD;

    /// <summary>Something happens; something great happens.</summary>
    public bool IsNotable { get; init; }
    public bool IsGreat { get; init; }

    /// <summary>It belongs to the time that is being planned.</summary>
    public bool IsWeek { get; init; }

    [ObservableProperty]
    public partial bool IsChosen { get; set; }

    /// <summary>One of its quarters is empty.</summary>
    [ObservableProperty]
    public partial bool IsLacking { get; set; }
}
