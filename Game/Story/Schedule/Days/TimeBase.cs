namespace Varnok;

/// <summary>A quarter of a day of the story's calendar. Weeks have seven days and run on across the months.</summary>
/// <param name="Day">Number of the day; the story's first is 1.</param>
/// <param name="fDayPart">0, 0.25, 0.5 or 0.75.</param>
public readonly record struct TimeBase(int Day, float fDayPart = 0)
{
    public const int Quarters = 4, DaysOfAWeek = 7;

    /// <summary>What the quarters are called.</summary>
    public static readonly string[] actionTimeTitle = ["早上", "中午", "下午", "晚上"];

    public static TimeBase Of(int day, string part) => new(day, (float)Array.IndexOf(actionTimeTitle, part) / Quarters);

    /// <summary>The four quarters of a day.</summary>
    public static IEnumerable<TimeBase> PartsOf(int day) => actionTimeTitle.Select(part => Of(day, part));

    public string Part => actionTimeTitle[(int)(fDayPart * Quarters)];

    public float toNumber() => Day + fDayPart;

    public int getTimeWeekIdx() => (Day - 1) % DaysOfAWeek + 1;

    public int getTimeWeekCount() => (Day - 1) / DaysOfAWeek + 1;

    /// <summary>Its date; after the story's days each stands for its month.</summary>
    public string getTimeString() => TimeManage.NumToTD(Day).toTurnS();
}
