namespace Varnok.Server;

/// <summary>Unix seconds that never run backwards.</summary>
sealed class Clock(TimeProvider time)
{
    int latest;

    public int Now => latest = Math.Max(latest, (int)time.GetUtcNow().ToUnixTimeSeconds());

    /// <summary>A real day begins at this computer's midnight.</summary>
    public int Today => DateOnly.FromDateTime(TimeZoneInfo.ConvertTime(DateTimeOffset.FromUnixTimeSeconds(Now), time.LocalTimeZone).DateTime).DayNumber;
}
