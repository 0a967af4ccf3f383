using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>The date over a map, and in the shared world how far its day has come.</summary>
public sealed partial class StateTime : Widget
{
    /// <summary>A day of the shared world takes two minutes.</summary>
    const float m_fAdd = 1 / 7200f, Seen = 1 / 120f;

    float passed;

    public StateTime()
    {
        foreach (var part in (Widget[])[m_oL, m_oYearL, m_oTimeJingDuS, m_oFengShuiL]) part.Parent = this;
        SetType(0);
    }

    /// <summary>The date.</summary>
    public Label m_oL { get; } = new();
    public Label m_oYearL { get; } = new();
    /// <summary>How much of the day is over.</summary>
    public Bar m_oTimeJingDuS { get; } = new();
    /// <summary>The element that is stronger today (风水 FengShui).</summary>
    public Label m_oFengShuiL { get; } = new();

    /// <summary>The day runs by itself.</summary>
    [ObservableProperty]
    public partial bool isUpdate { get; private set; }

    /// <summary>The day of the shared world is over.</summary>
    public Action? DayIsOver { get; set; }

    public static StateTime? GI() => StateTopMa.GI()?.Time;

    /// <summary>1 lets the day run; anything else stops and hides it.</summary>
    public void SetType(int type) => isUpdate = type == 1;

    /// <summary>Writes the date anew.</summary>
    public void FlushL()
    {
        m_oL.Text = TimeManage.GI().getTimeS();
        m_oYearL.Text = Manage.IsOnline ? $"{TimeManage.GI().m_oD.m_uY}年" : "";
        m_oFengShuiL.Text = Manage.GI().m_sFengShui;
    }

    /// <summary>Seconds of the shared world's day that are over.</summary>
    public int Stamp => (int)(passed / Seen);

    /// <summary>So much of the day is over.</summary>
    public void SetNowTime(float part)
    {
        passed = part + m_fAdd;
        m_oTimeJingDuS.Value = passed;
    }

    /// <summary>A sixtieth of a second passes.</summary>
    internal void Step()
    {
        if (!isUpdate) return;
        passed += m_fAdd;
        if (passed > 1)
        {
            DayIsOver?.Invoke();
            passed = 0;
        }
        if (Math.Abs(passed - m_oTimeJingDuS.Value) > Seen) m_oTimeJingDuS.Value = passed; // a picture less often than a step
    }
}
