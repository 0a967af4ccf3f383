namespace Varnok;

/// <summary>
/// The clock by which days are planned. It has no time of its own: the story's calendar sets its date, and when a turn ends,
/// its four quarters pass at once, for everybody.
/// </summary>
public sealed class ManageTime
{
    internal const int DaysOfAMonth = 30;
    const int DaysOfAWeek = 7;

    /// <summary>Today has been lived.</summary>
    bool isOver;

    public static ManageTime GI() => Session.Current.DayClock;

    /// <summary>Today.</summary>
    public TimeBase m_oTB { get; private set; }

    static M_PData Player => ManagePerson.GI().m_oPlayerPD;

    /// <summary>After the first month of days each turn is a month long, and the day that was planned stands for all of it.</summary>
    public bool IsMonth => TimeManage.GI().getTimeVerion() != 1;

    /// <summary>The people of the story besides the player. Beings without an age have no days either.</summary>
    public static IEnumerable<M_PData> People() =>
        CharacterManage.GI().getDicName().Keys.Select(name => ManagePerson.GI().m_dicName4PD.GetValueOrDefault(name)).OfType<M_PData>().Where(person => person != Player && person.m_uAge > 0);

    /// <summary>A morning: the others know what they want to do.</summary>
    public void DayStart()
    {
        (m_oTB, isOver) = (new(TimeManage.GI().m_oD.getNum()), false);
        ManageMarket.GI().DayStart();
        foreach (var person in People()) person.flushDPA(m_oTB.Day);
        if (IsMonth) Player.PlanAsBefore(m_oTB.Day);
        Player.ForgetPlansBefore(m_oTB.Day - m_oTB.getTimeWeekIdx() + 1);
        UI_SelRoleTask.Remind();
        ManageEvent.GI().startEvent();
    }

    /// <summary>The player has planned something for today, and it hasn't happened yet.</summary>
    public bool HasPlan => Player.getDPA(m_oTB.Day) is { isLived: false };

    /// <summary>An evening: what was planned has happened. A day is lived once, however often it is asked to end.</summary>
    public void DayEnd()
    {
        if (isOver) return;
        isOver = true;
        foreach (var person in People()) person.completeAllAction(m_oTB.Day);
        C_PData.GI().Tell(Player.completeAllAction(m_oTB.Day));
        ManageMarket.GI().dayEnd();
    }

    /// <summary>Does a day belong to the time that is being planned: to this week, or later to this month? Days that the story skips don't.</summary>
    public bool IsNow(int day) => IsMonth
        ? (day - 1) / DaysOfAMonth == (m_oTB.Day - 1) / DaysOfAMonth
        : new TimeBase(day).getTimeWeekCount() == m_oTB.getTimeWeekCount() && day < TimeManage.SecondPhase;

    /// <summary>The days of that time that are still ahead and can be planned.</summary>
    public IEnumerable<int> getSameWeekDay() =>
        Enumerable.Range(m_oTB.Day, IsMonth ? 1 : DaysOfAWeek).Where(day => IsNow(day) && Player.getDPA(day) is not { isLived: true });
}
