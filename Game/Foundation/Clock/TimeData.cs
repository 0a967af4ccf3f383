namespace Varnok;

/// <summary>A date of the story's calendar: 12 months of 30 days.</summary>
public sealed class TimeData
{
    public int m_uM = -1;
    public int m_uD = -1;
    public int m_uY = 1;

    public int GetY() => m_uY;
    public int GetM() => m_uM;
    public int GetD() => m_uD;
    public void SetY(int y) => m_uY = y;
    public void SetM(int m) => m_uM = m;
    public void SetD(int d) => m_uD = d;

    /// <summary>Days since the story began; its first day is 1.</summary>
    public int getNum() => (m_uY - 1) * TimeManage.DaysOfAYear + (m_uM - 1) * TimeManage.DaysOfAMonth + m_uD;

    /// <summary>The start of the day in the world's own time.</summary>
    public int getNumStamp() => getNum() * TimeManage.StoryStampsADay;

    public string toTimeS() => $"{m_uY}年{m_uM}月{m_uD}日";

    /// <summary>The same as the story counts: its first month day by day, and then by months.</summary>
    public string toTurnS() => getNum() < TimeManage.SecondPhase ? toTimeS() : $"{m_uY}年{m_uM}月";
}
