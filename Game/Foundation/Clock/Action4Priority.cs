namespace Varnok;

/// <summary>Conditions that hold for everybody today. While a day of the story or of a dungeon runs, one of them is "Day" and its number.</summary>
public sealed class Action4Priority
{
    readonly Dictionary<string, bool> m_dicFullCondi = [];

    public static Action4Priority GI() => Session.Current.DayFlags;

    public static string getDayS() => DayS(TimeManage.GI().m_oD);

    public static string DayS(TimeData date) => Day + $"{date.getNum()}";

    /// <summary>That day of the story is today, or over.</summary>
    public static bool HasCome(string day) =>
        Manage.IsStory && day.StartsWith(Day, StringComparison.Ordinal) && int.TryParse(day[Day.Length..], out int number) && number <= TimeManage.Today;

    const string Day = "Day";

    public Dictionary<string, bool> getFullCondi() => m_dicFullCondi;

    public void ResetData() => m_dicFullCondi.Clear();

    /// <summary>The tables of the feast stay in the street until everybody has eaten, however many months that takes.</summary>
    public void DayStart()
    {
        m_dicFullCondi[getDayS()] = true;
        if (Manage.IsStory && TimeManage.Today > TimeManage.Feast) m_dicFullCondi[Day + $"{TimeManage.Feast}"] = true;
    }

    public void DayEnd() => m_dicFullCondi.Remove(getDayS());
}
