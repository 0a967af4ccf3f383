namespace Varnok;

// What somebody plans for his days.
public sealed partial class M_PData
{
    /// <summary>The plans, by the number of the day; none for whoever never planned.</summary>
    public OrderedDictionary<int, DayPlayerAction>? m_dicDPA;

    public DayPlayerAction? getDPA(int day) => m_dicDPA?.GetValueOrDefault(day);

    public PASaveD? getPlanned(TimeBase time) => getDPA(time.Day)?.m_dicPA.GetValueOrDefault(time.Part);

    public bool getIsFullDefaultAction4Day(int day) => getDPA(day) is { IsFull: true };

    /// <summary>The quarters that an action fills, past ones too.</summary>
    public IEnumerable<TimeBase> PlannedAt(string action) =>
        from day in m_dicDPA ?? []
        from slot in day.Value.m_dicPA
        where slot.Value.name == action
        select TimeBase.Of(day.Key, slot.Key);

    /// <summary>The first event that was lived, and whose story is still to be heard; an afternoon may have been planned before its noon.</summary>
    public PASaveD? getUntoldEvent() => (m_dicDPA ?? []).Where(day => day.Value.isLived).SelectMany(day => TimeBase.PartsOf(day.Key)).Select(getPlanned)
        .FirstOrDefault(slot => slot is { isTold: false, Action.isGenPA: true });

    /// <summary>Fills a quarter.</summary>
    public void Plan(TimeBase time, string action, PASelType use = PASelType.自用)
    {
        m_dicDPA ??= [];
        if (!m_dicDPA.TryGetValue(time.Day, out var day)) m_dicDPA[time.Day] = day = new();
        day.m_dicPA[time.Part] = new() { name = action, uSelType = use };
    }

    /// <summary>Somebody who isn't the player fills his day by whim.</summary>
    public void flushDPA(int day)
    {
        m_dicDPA = null;
        foreach (var time in TimeBase.PartsOf(day)) ManageAction.GI().getRandPA(this, time);
    }

    /// <summary>
    /// Whoever has a plan keeps it until he changes it: an empty quarter is filled like the same one before, as far as
    /// that is possible, and otherwise by lot. What fills it meanwhile is no new habit.
    /// </summary>
    public void PlanAsBefore(int day)
    {
        var before = (m_dicDPA ?? []).Where(plans => plans.Key < day).OrderByDescending(plans => plans.Key).Select(plans => plans.Value.m_dicPA).ToList();
        if (before.Count == 0) return;
        foreach (var time in TimeBase.PartsOf(day))
        {
            if (getPlanned(time) != null) continue;
            var offered = ManageAction.GI().getPlayerActionListByTB(time, this);
            List<PASaveD> habits = [.. before.Select(plans => plans.GetValueOrDefault(time.Part)).OfType<PASaveD>().OrderBy(plan => plan.isInstead)];
            if (offered is [{ Rank: > 0 } feast])
            {
                Plan(time, feast.name);
                getPlanned(time)!.isInstead = true; // it comes by itself, also to whoever keeps that hour free
            }
            else if (habits.Find(plan => offered.Exists(action => action.name == plan.name)) is { } usual)
            {
                Plan(time, usual.name, usual.uSelType);
                var plan = getPlanned(time)!;
                (plan.isInstead, plan.isChosen) = (usual != habits[0], usual.isChosen);
            }
            else if (habits.Exists(plan => !plan.isInstead && (plan.IsForEveryDay || !plan.isChosen)))
            {
                ManageAction.GI().getRandPA(this, time); // his art is at its top, or the lot had given him what is over with its day
                getPlanned(time)?.isInstead = habits.Exists(plan => plan.IsForEveryDay);
            }
        }
    }

    /// <summary>Days that are over needn't be remembered, unless an event was in them: those come once. Of every quarter the last habit stays.</summary>
    public void ForgetPlansBefore(int day)
    {
        HashSet<int> habits = [.. TimeBase.actionTimeTitle.SelectMany(part => new[] { LastHabit(part, isInstead: false), LastHabit(part, isInstead: true) })];
        foreach (var (past, plan) in m_dicDPA?.Where(entry => entry.Key < day && !habits.Contains(entry.Key)).ToList() ?? [])
            if (!plan.m_dicPA.Values.Any(slot => slot.Action is { isGenPA: true }))
                m_dicDPA!.Remove(past);
    }

    /// <summary>The last day on which he did something of his own at an hour, or something instead, that can be done on any day; 0 for none.</summary>
    int LastHabit(string part, bool isInstead) =>
        (from past in m_dicDPA ?? []
         where past.Value.isLived && past.Value.m_dicPA.TryGetValue(part, out var plan) && plan.isInstead == isInstead && plan.IsForEveryDay
         select past.Key).DefaultIfEmpty().Max();
}
