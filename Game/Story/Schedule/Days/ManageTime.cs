namespace Varnok;

/// <summary>
/// The clock by which days are planned. It has no time of its own: the story's calendar sets its date, and when a turn ends,
/// its four quarters pass at once, for everybody.
/// </summary>
public sealed class ManageTime
{
    public static ManageTime GI() => Session.Current.DayClock;

    /// <summary>Today.</summary>
    public TimeBase m_oTB { get; private set; }

    static M_PData Player => ManagePerson.GI().m_oPlayerPD;

    /// <summary>After the first month of days each turn is a month long, and the day that was planned stands for all of it.</summary>
    public bool IsMonth => TimeManage.GI().getTimeVerion() != 1;

    /// <summary>The people of the story besides the player. Beings without an age have no days either.</summary>
    public static IEnumerable<M_PData> People() =>
        CharacterManage.GI().getDicName().Keys.Select(name => ManagePerson.GI().m_dicName4PD.GetValueOrDefault(name)).OfType<M_PData>().Where(person => !person.m_bIsPlayer && person.m_uAge > 0);

    /// <summary>A morning: the others know what they want to do.</summary>
    public void DayStart()
    {
        m_oTB = new(TimeManage.GI().m_oD.getNum());
        ManageMarket.GI().DayStart();
        foreach (var person in People()) person.flushDPA(m_oTB.Day);
        if (IsMonth) Player.PlanAsBefore(m_oTB.Day);
        Player.ForgetPlansBefore(m_oTB.Day);
        ManageEvent.GI().startEvent();
    }

    /// <summary>An evening: what was planned has happened.</summary>
    public void DayEnd()
    {
        foreach (var person in People()) person.completeAllAction(m_oTB.Day);
        C_PData.GI().Tell(Player.completeAllAction(m_oTB.Day));
        ManageMarket.GI().dayEnd();
    }

    /// <summary>The days that can be planned: those of this week that the story will see.</summary>
    public IEnumerable<int> getSameWeekDay()
    {
        int first = m_oTB.Day - m_oTB.getTimeWeekIdx() + 1;
        return IsMonth ? [m_oTB.Day] : Enumerable.Range(first, 7).Where(day => day >= m_oTB.Day && day < TimeManage.SecondPhase);
    }
}
