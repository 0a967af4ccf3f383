namespace Varnok;

/// <summary>
/// A page on which the world above lets its hours pass: whenever the bar is full one of them is over.
/// </summary>
public abstract class HourWin : TopWinBase
{
    const float m_fAdd = 1 / 300f;
    const int HoursADay = 24, TicksADay = 120, TicksABar = 5;

    /// <summary>How much of the hour is over.</summary>
    public Bar m_oProSP { get; } = new();

    public int m_uHour { get; private set; }

    /// <summary>Sets it by the server's clock.</summary>
    public void SetTime(int start, int now)
    {
        int passed = now - start;
        m_oProSP.Value = passed % TicksABar / (float)TicksABar;
        m_uHour = (int)(passed % TicksADay / (float)TicksADay * HoursADay);
        FlushUI();
    }

    protected override void OnStep()
    {
        m_oProSP.Value += m_fAdd;
        if (m_oProSP.Value <= 1) return;
        m_oProSP.Value = 0;
        m_uHour = (m_uHour + 1) % HoursADay;
        PassHour();
    }

    /// <summary>What an hour brings.</summary>
    protected abstract void PassHour();

    public abstract void FlushUI();
}
