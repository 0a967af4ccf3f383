namespace Varnok;

/// <summary>The story's calendar. The yearly life counts its own years; its money and its texts ask here for the phase.</summary>
public sealed partial class TimeManage
{
    /// <summary>Day numbers at which the second and the third phase of the story begin, and that of the feast.</summary>
    internal const int SecondPhase = 32, ThirdPhase = 902, Feast = 1051;
    internal const int DaysOfAMonth = 30, DaysOfAYear = 12 * DaysOfAMonth;

    /// <summary>The last turn that is a day: each one after it is a month long.</summary>
    internal const int LastSingleDay = SecondPhase - 1;

    /// <summary>The world's own time counts so many units a day.</summary>
    internal const int StoryStampsADay = 120;

    /// <summary>So many seconds are a year of a shared world.</summary>
    public const int YearAbove = DaysOfAYear * StoryStampsADay;

    /// <summary>Today.</summary>
    public TimeData m_oD { get; private set; } = new();

    public static TimeManage GI() => Session.Current.Calendar;

    /// <summary>The number of the day that is played, from 1.</summary>
    public static int Today => GI().m_oD.getNum();

    public TimeData getTimeD() => m_oD;

    /// <summary>Sets the date; a year of -1 means the first.</summary>
    public void SetTime(int year, int month, int day)
    {
        m_oD.m_uY = year == -1 ? 1 : year;
        m_oD.m_uM = month;
        m_oD.m_uD = day;
    }

    /// <summary>The date of a shared world, from the Unix seconds of its beginning and of now.</summary>
    public void SetTime4Free(int startTime, int nowTime)
    {
        m_oD = DateAbove(startTime, nowTime);
        StateTime.GI()?.SetNowTime((nowTime - startTime) % StoryStampsADay / (float)StoryStampsADay);
        StateTime.GI()?.FlushL();
    }

    public static TimeData DateAbove(int startTime, int nowTime) => NumToTD((nowTime - startTime) / StoryStampsADay + 1);

    /// <summary>A day of a shared world is over.</summary>
    public void DayEnd4Free()
    {
        AddDay(isFree: true);
        StateTime.GI()?.FlushL();
    }

    /// <summary>The date of a day number.</summary>
    public static TimeData NumToTD(int n)
    {
        int days = n - 1, rest = days % DaysOfAYear;
        return new TimeData { m_uY = days / DaysOfAYear + 1, m_uM = rest / DaysOfAMonth + 1, m_uD = Math.Max(1, rest % DaysOfAMonth + 1) };
    }

    public static TimeData getTimeD_ByIntNum(int stamp) => NumToTD(stamp / StoryStampsADay);

    public static string getTimeS_ByIntNum(int stamp) => getTimeD_ByIntNum(stamp).toTimeS();

    /// <summary>The day on which the third phase begins.</summary>
    public static TimeData getThiredTD() => new() { m_uY = 3, m_uM = 7, m_uD = 1 };

    /// <summary>The story's phase, 1 to 3.</summary>
    public int getTimeVerion() => m_oD.getNum() switch { >= ThirdPhase => 3, < SecondPhase => 1, _ => 2 };

    /// <summary>The number of a turn, for what changes from one to the next.</summary>
    internal int Turn => m_oD.getNum() is var day && day < SecondPhase ? day : day / DaysOfAMonth;

    /// <summary>How people call a turn: a day at first, later a month; in the online world always a day.</summary>
    internal string ThisTurn => Manage.IsOnline || getTimeVerion() == 1 ? "今天" : "这个月";

    /// <summary>The date as the status bar shows it: days at first, months later.</summary>
    public string getTimeS() =>
        Manage.IsOnline || m_oD.getNum() < SecondPhase ? $"{m_oD.m_uM}月{m_oD.m_uD}日" : $"{m_oD.m_uY}年{m_oD.m_uM}月";

    /// <summary>The date of the next turn.</summary>
    public string NextTimeS =>
        new TimeManage { m_oD = NumToTD(m_oD.getNum() + (m_oD.getNum() < LastSingleDay ? 1 : DaysOfAMonth)) }.getTimeS();

    /// <summary>The next day; after the first month each turn is a month long, except in the online world.</summary>
    public void AddDay(bool isFree, int addNum = 1)
    {
        if (isFree) m_oD.m_uD += addNum;
        else if (m_oD.getNum() >= LastSingleDay) m_oD.m_uM++;
        else m_oD.m_uD++;
        if (m_oD.m_uD == DaysOfAMonth + 1) (m_oD.m_uD, m_oD.m_uM) = (1, m_oD.m_uM + 1);
        if (m_oD.m_uM == 13) (m_oD.m_uM, m_oD.m_uY) = (1, m_oD.m_uY + 1);
    }

    /// <summary>The season of the story's months; none where only days pass. A trial has weather of its own.</summary>
    public static string Season =>
        !Manage.IsStory || Manage.IsInTrial || GI().getTimeVerion() == 1 ? ""
        : GI().m_oD.m_uM switch { 12 or 1 => Winter, <= 4 => "春", <= 7 => "夏", _ => "秋" };

    /// <summary>Snow lies.</summary>
    public const string Winter = "冬";
}
