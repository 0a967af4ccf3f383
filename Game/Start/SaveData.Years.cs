namespace Varnok;

/// <summary>The years of a shared world go by for everybody in the save, also while somebody plays on.</summary>
public sealed partial class SaveData
{
    public void PassTime(int worldBegan, int now)
    {
        var today = TimeManage.DateAbove(worldBegan, now);
        (m_uYear, m_uMonth, m_uDay) = (today.m_uY, today.m_uM, today.m_uD);
        m_oPlayer!.m_uAge = (now - m_oBirthT) / TimeManage.YearAbove;
        foreach (var one in m_dicPD_SD.Values) one.PassTime(worldBegan, now);
    }
}
