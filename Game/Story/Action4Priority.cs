namespace Varnok;

/// <summary>Conditions that hold for everybody today. While a day of the story runs, one of them is "Day" and its number.</summary>
public sealed class Action4Priority
{
    readonly Dictionary<string, bool> m_dicFullCondi = [];

    public static Action4Priority GI() => Session.Current.DayFlags;

    public static string getDayS() => "Day" + TimeManage.GI().m_oD.getNum();

    public Dictionary<string, bool> getFullCondi() => m_dicFullCondi;

    public void ResetData() => m_dicFullCondi.Clear();

    public void DayStart() => m_dicFullCondi[getDayS()] = true;

    public void DayEnd() => m_dicFullCondi.Remove(getDayS());
}
