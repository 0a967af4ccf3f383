namespace Varnok;

/// <summary>
/// The clock by which days are planned and pass. The story's calendar sets its date. It has no time of its own: whoever watches
/// the day turns it, tick by tick or from hour to hour, and what the day brings doesn't depend on how.
/// </summary>
public sealed class ManageTime
{
    /// <summary>Seconds between two ticks.</summary>
    internal const float TickSeconds = 0.05f;
    const int Quarters = TimeBase.Quarters, Faster = 10;
    const float m_fAddTime = 0.00675f;

    /// <summary>
    /// Every part of a day draws from a seed of its own, by these numbers: first what each quarter brings, then what is told of each, the
    /// evening, the morning, and what everybody else does.
    /// </summary>
    const int Telling = Quarters, Evening = 2 * Quarters, Morning = Evening + 1, FirstPerson = 100;

    /// <summary>The player's quarters that have begun; nothing for an empty one.</summary>
    readonly List<PlayerAction?> quarters = [];
    int told;
    /// <summary>Today has something to tell of the player: what he planned, or who knocked.</summary>
    bool isEventful;
    ManageThread? others;

    public static ManageTime GI() => Session.Current.DayClock;

    /// <summary>Today.</summary>
    public TimeBase m_oTB { get; private set; }

    /// <summary>How much of today has passed: 0 in the morning, 1 at night.</summary>
    public float m_fNowTime { get; private set; }

    /// <summary>The player holds the day.</summary>
    public bool isPause { get; set; }

    static M_PData Player => ManagePerson.GI().m_oPlayerPD;

    internal static DaysSD Kept => ManageSave.GI().getSaveData().m_oDays ??= new() { Seed = Manage.Next(1, int.MaxValue) };

    /// <summary>After the first month of days each turn is a month long, and the day that was planned stands for all of it.</summary>
    public bool IsMonth => TimeManage.GI().getTimeVerion() != 1;

    /// <summary>Today has been lived. That happens once, whenever the program ends.</summary>
    public bool IsOver => Kept.Lived == m_oTB.Day;

    /// <summary>The people of the story besides the player. Beings without an age have no days either.</summary>
    public static IEnumerable<M_PData> People() =>
        CharacterManage.GI().getDicName().Keys.Select(name => ManagePerson.GI().m_dicName4PD.GetValueOrDefault(name)).OfType<M_PData>()
            .Where(person => person != Player && person.m_uAge > 0);

    /// <summary>A morning.</summary>
    public void DayStart()
    {
        m_oTB = new(TimeManage.Today);
        (m_fNowTime, told, isPause, others) = (IsOver ? 1 : 0, 0, false, null);
        quarters.Clear();
        ManageMarket.GI().DayStart();
        if (!IsOver) Player.PlanAsBefore(m_oTB.Day);
        Player.ForgetPlansBefore(m_oTB.Day - m_oTB.getTimeWeekIdx() + 1);
        UI_SelRoleTask.Remind();
        ManageEvent.GI().startEvent();
    }

    /// <summary>The player has planned something for today.</summary>
    public bool HasPlan => Player.getDPA(m_oTB.Day) is { m_dicPA.Count: > 0 };

    /// <summary>The player's quarter that begins at an hour of today, once it has begun.</summary>
    public PlayerAction? QuarterOf(int part) => quarters.ElementAtOrDefault(part);

    /// <summary>A quarter has begun and isn't over yet.</summary>
    public bool IsAtWork => told < quarters.Count;

    /// <summary>A tick of the clock, before the player's eyes. It waits for whoever still reads the world, and for those who aren't in bed yet.</summary>
    public void UpdateOne()
    {
        if (isPause || IsOver || ManageSave.GI().IsCopying) return;
        if (m_fNowTime <= 1) Advance(m_fNowTime + m_fAddTime * (KV.GI().bIsFastMode ? Faster : 1), isWatched: true);
        else if (others!.isThreadEnd) End();
    }

    /// <summary>The next hour strikes at once.</summary>
    /// <param name="isWatched">Tales are told at their hour; without a listener they wait for the next morning.</param>
    public void Hurry(bool isWatched)
    {
        if (IsOver) return;
        if (told < Quarters) Advance((told + 1f) / Quarters, isWatched);
        else End();
    }

    /// <summary>An evening: what was planned has happened. A day is lived once, however often it is asked to end.</summary>
    public void DayEnd()
    {
        while (!IsOver) Hurry(isWatched: false);
        if (Kept.Pages.TryGetValue(m_oTB.Day, out var page)) page.said = Said; // somebody may have spoken since
        Kept.Evening = "";
    }

    static List<string> Said => [.. ExploreManage.GI()?.m_oTextList.Select(line => line.Text) ?? []];

    void Advance(float to, bool isWatched)
    {
        if (others == null) Begin(isWatched);
        if (quarters.Count < Quarters && m_fNowTime >= (float)quarters.Count / Quarters)
        {
            var quarter = BeginQuarter(new(m_oTB.Day, (float)quarters.Count / Quarters));
            if (isWatched && quarter is { isGenPA: true } && ManageEvent.GI().startEvent(quarter)) return; // the day goes on when it has been told
        }
        m_fNowTime = to;
        while (told < quarters.Count && m_fNowTime >= (told + 1f) / Quarters) Draw(Telling + told, () => C_PData.GI().Tell(quarters[told++]));
    }

    void Begin(bool isWatched)
    {
        var day = m_oTB.Day;
        var plans = Player.getDPA(day);
        isEventful = plans is { isLived: false } || plans == null && Player.IsVisited(day);
        plans?.isLived = true;
        if (isEventful) Draw(Morning, () => C_PData.GI().DayStart(m_oTB));
        var kept = Kept;
        others = new([.. People()], (person, i) => ThreadRandoms.With(kept.SeedOf(day, FirstPerson + i), () => person.LiveByWhim(day)),
            isWatched && !Session.Current.Stage.IsMotionOff ? Environment.ProcessorCount : 0);
    }

    int SeedOf(int part) => Kept.SeedOf(m_oTB.Day, part);

    void Draw(int part, Action deed) => ThreadRandoms.With(SeedOf(part), deed);

    /// <summary>What an hour brings is drawn as it begins.</summary>
    PlayerAction? BeginQuarter(TimeBase time)
    {
        var quarter = isEventful ? ThreadRandoms.With(SeedOf(quarters.Count), () => Player.completeAction(time)) : null;
        quarters.Add(quarter);
        if (quarter != null) ManageIGWorldEvent.GI().compeleteAction(Player, quarter);
        return quarter;
    }

    void End()
    {
        foreach (var (person, day) in others!.End())
            foreach (var quarter in day) ManageIGWorldEvent.GI().compeleteAction(person, quarter);
        m_fNowTime = 1;
        if (isEventful) Draw(Evening, C_PData.GI().DayEnd);
        ManageMarket.GI().dayEnd();
        Kept.Lived = m_oTB.Day;
        Kept.Pages[m_oTB.Day] = new()
        {
            told = isEventful ? C_PData.GI().Page : "",
            said = Said,
            heard = Heard(ManageSave.GI().getSaveData().Talk),
        };
        ManageSave.GI().getSaveData().Talk.Clear();
    }

    /// <summary>What the player did to a city comes first. Where nobody was seen, people talk all the same.</summary>
    List<string> Heard(List<string> talk)
    {
        List<string> seen = [.. ManageIGWorldEvent.GI().Whereabouts(m_oTB.Day)];
        return [.. talk, .. seen.Count > 0 ? seen : ManageRumors.GI().Of(m_oTB.Day, IsMonth)];
    }

    /// <summary>Does a day belong to the time that is being planned: to this week, or later to this month? Days that the story skips don't.</summary>
    public bool IsNow(int day) => IsMonth
        ? (day - 1) / TimeManage.DaysOfAMonth == (m_oTB.Day - 1) / TimeManage.DaysOfAMonth
        : new TimeBase(day).getTimeWeekCount() == m_oTB.getTimeWeekCount() && day < TimeManage.SecondPhase;

    /// <summary>The days of that time that are still ahead and can be planned.</summary>
    public IEnumerable<int> getSameWeekDay() =>
        Enumerable.Range(m_oTB.Day, IsMonth ? 1 : TimeBase.DaysOfAWeek).Where(day => IsNow(day) && Player.getDPA(day) is not { isLived: true } && !(day == m_oTB.Day && IsOver));
}
