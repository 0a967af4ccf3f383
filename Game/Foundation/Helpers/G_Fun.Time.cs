using System.Globalization;

namespace Varnok;

/// <summary>Seconds since 1970, and how long something takes.</summary>
public sealed partial class G_Fun
{
    const int Day = 86400, Hour = 3600;

    /// <summary>The time by the clock on the player's desk, which may have a summer time.</summary>
    public static DateTime getDT_ByInt(int t, TimeZoneInfo? zone = null) =>
        TimeZoneInfo.ConvertTimeFromUtc(DateTime.UnixEpoch.AddSeconds(t), zone ?? TimeZoneInfo.Local);

    public static int ConvertDateTimeToInt(DateTime time) =>
        (int)((time.ToUniversalTime() - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerSecond);

    public static int getNowTimeInt() => ConvertDateTimeToInt(DateTime.Now);

    public static int getOneDaySec() => Day;

    /// <summary>A duration for the player: "45秒", "1分1秒", "1.5小时", "2.0天".</summary>
    public static string GetTimeT(int sec) => sec switch
    {
        > Day => ((float)sec / Day).ToString("F1", CultureInfo.InvariantCulture) + "天",
        > Hour => ((float)sec / Hour).ToString("F1", CultureInfo.InvariantCulture) + "小时",
        < 61 => $"{sec}秒",
        _ => $"{sec / 60}分{sec % 60}秒",
    };

    /// <summary>Reads "2.3.15": the 15th of March of the year 2.</summary>
    public static DateTime getDT_FromS(string s)
    {
        string[] parts = s.Split('.', 3);
        if (parts.Length < 3) throw new FormatException($"\"{s}\" is no date. Write it as year.month.day.");
        return new DateTime(String2Int(parts[0]), String2Int(parts[1]), String2Int(parts[2]));
    }
}
