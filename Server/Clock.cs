using System.Globalization;

namespace Varnok.Server;

/// <summary>
/// Unix seconds that never run backwards. A computer's clock may have been ahead for a while: then the world goes on from where it
/// was, whole days before the calendar, so that midnight stays midnight, until the calendar has caught up.
/// </summary>
sealed class Clock(TimeProvider time)
{
    /// <summary>Seconds of a real day.</summary>
    public const int Day = 24 * 60 * 60;

    /// <summary>A clock that is put back by less has soon caught up.</summary>
    const int AWhile = 60 * 60;

    /// <summary>Nobody sleeps so long: a clock that leaps further was behind, and has been put right.</summary>
    const int Month = 30 * Day;

    const int DaysOfWeek = 7;

    int latest;

    /// <summary>So many seconds the world is before the calendar.</summary>
    public int Ahead { get; private set; }

    public int Now
    {
        get
        {
            int now = (int)time.GetUtcNow().ToUnixTimeSeconds(), missing = latest - now;
            if (missing <= Day || missing - Ahead is > AWhile or < -Month) Ahead = missing <= AWhile ? 0 : (missing + Day - 1) / Day * Day;
            return latest = Math.Max(latest, now + Ahead);
        }
    }

    /// <summary>The world has lived up to here before, and was so far before the calendar.</summary>
    public void GoOnFrom(int moment, int ahead) => (LivedUntil, latest, Ahead) = (moment, Math.Max(latest, moment), ahead);

    /// <summary>When somebody lived here last before the server slept.</summary>
    public int LivedUntil { get; private set; }

    /// <summary>What the calendar on the wall says.</summary>
    DateTime Here => At(Now - Ahead);

    DateTime At(int t) => TimeZoneInfo.ConvertTime(DateTimeOffset.FromUnixTimeSeconds(t), time.LocalTimeZone).DateTime;

    /// <summary>Is it Saturday or Sunday, between these hours?</summary>
    public bool IsWeekend(int from, int to) =>
        Here is { DayOfWeek: DayOfWeek.Saturday or DayOfWeek.Sunday, Hour: var hour } && hour >= from && hour < to;

    /// <summary>Is it a weekend or a feast?</summary>
    public bool IsFestive => IsWeekend(0, 24) || IsFeast;

    /// <summary>When today ends.</summary>
    public int Midnight
    {
        get
        {
            int now = Now; // a second may end here
            return now + (int)(TimeSpan.FromDays(1) - At(now).TimeOfDay).TotalSeconds;
        }
    }

    /// <summary>The feasts of the old calendar: New Year, the lanterns, the boats, the magpies, the full moon, and the day of climbing.</summary>
    static readonly Dictionary<(int Month, int Day), string> feasts = new()
    {
        [(1, 1)] = "春节",
        [(1, 15)] = "元宵",
        [(5, 5)] = "端午",
        [(7, 7)] = "七夕",
        [(8, 15)] = "中秋",
        [(9, 9)] = "重阳",
    };

    static readonly ChineseLunisolarCalendar calendar = new();

    public bool IsFeast => Feast.Length > 0;

    /// <summary>Today's feast, empty on any other day.</summary>
    public string Feast
    {
        get
        {
            var today = Here;
            int month = calendar.GetMonth(today), leap = calendar.GetLeapMonth(calendar.GetYear(today));
            if (leap > 0 && month >= leap) month = month == leap ? 0 : month - 1; // a leap month repeats the one before, without its feasts
            return feasts.GetValueOrDefault((month, calendar.GetDayOfMonth(today)), "");
        }
    }

    /// <summary>A real day begins at this computer's midnight.</summary>
    public int Today => DayAt(Now);

    /// <summary>The element that is stronger today (风水 FengShui).</summary>
    public string FengShui => FiveElements.Names[Today % FiveElements.Names.Count];

    /// <summary>The day of some other time.</summary>
    public int DayAt(int t) => DateOnly.FromDateTime(At(t)).DayNumber;

    /// <summary>A week begins on Monday, as on the wall.</summary>
    public int Week => WeekAt(Now);

    /// <summary>The week of some other time.</summary>
    public int WeekAt(int t) => DayOfWeeksAt(t) / DaysOfWeek;

    /// <summary>When this week began.</summary>
    public int Monday => Midnight - (((DayOfWeeksAt(Now) % DaysOfWeek) + 1) * Day);

    int DayOfWeeksAt(int t) => DayAt(t) - (Ahead / Day % DaysOfWeek);
}
