namespace Varnok;

// Longer ways, chosen on the whole map: step by step, each like a finger's.
public sealed partial class ExploreManage
{
    /// <summary>The list of places where somebody has been.</summary>
    internal const string Known = "去过";

    const string StandsAt = "所在";

    readonly Queue<ExplorePosClass> journey = [];

    /// <summary>Sets out for a place, over places where the player has been; out of a city through its gate. False: he knows no way.</summary>
    public bool TravelTo((int x, int y) goal)
    {
        StopTravelling();
        foreach (var step in Way(goal, isFree: true) ?? Way(goal, isFree: false) ?? []) journey.Enqueue(step);
        if (journey.Count == 0 && (inside == null || goal != m_vNowPos)) return false;
        if (inside is var (city, gate))
        {
            city.TravelTo(gate.Keeper.m_vPos);
            city.errand = (gate, goal);
        }
        return true;
    }

    /// <summary>Where he stands, and every place to which he knows a way.</summary>
    public HashSet<(int x, int y)> WithinReach()
    {
        HashSet<(int x, int y)> reached = [m_vNowPos];
        Queue<(int x, int y)> ends = new(reached);
        while (ends.TryDequeue(out var end))
            foreach (var next in StepsFrom(end))
                if (reached.Add(next.toPos) && IsPassed(next.toPos)) ends.Enqueue(next.toPos);
        foreach (var step in StepsFrom(m_vNowPos))
            reached.UnionWith(StepsFrom(step.toPos).Select(next => next.toPos).Where(goal => IsRoundTheCorner(step, goal)));
        return reached;
    }

    /// <summary>A finger on a place: one step where a line leads there, otherwise the way over places that he knows.</summary>
    internal void WalkTo((int x, int y) cell)
    {
        if (m_oKuangParent.IsLed) return; // he would be left halfway
        if (cell == m_vNowPos || isHaveLine(m_vNowPos, cell) || Editor is { IsGuest: false }) goToPos(cell);
        else if (!TravelTo(cell)) UIManage.GI().ShowCenterText($"从这儿还走不过去，先到{FirstUnknown(cell)?.Name ?? "它旁边的地方"}看看。");
    }

    /// <summary>
    /// The place before a goal where the player hasn't been yet, or from which he is carried on; null where no way leads to it.
    /// </summary>
    internal (string Name, bool CarriesOn)? FirstUnknown((int x, int y) goal) => Way(goal, isFree: false, isKnown: false)?.Find(step => !IsPassed(step.toPos)) is { } step
        && m_dicKuang.GetValueOrDefault(getPosS(step.toPos)) is { } place ? (place.m_sName, place.m_oData.over_to_pos is { Length: > 0 }) : null;

    /// <summary>He stays where he is, or where he is just going.</summary>
    internal void StopTravelling()
    {
        journey.Clear();
        errand = null;
    }

    /// <summary>
    /// The next step, as soon as the last one is done. Whatever asks for attention ends the journey, and so does whoever holds
    /// the traveller.
    /// </summary>
    void TravelOn()
    {
        if (journey.Count == 0 && errand == null || m_oKuangParent.isRunPosMove || Stage.Top is { IsLeaving: true }) return;
        if (!journey.TryDequeue(out var step))
        {
            if (errand is var (gate, goal)) GoThrough(gate, goal);
            return;
        }
        if (IsInFront && step.fromPos == m_vNowPos) goToPos(step.toPos);
        if (m_vNowPos != step.toPos) StopTravelling();
    }

    /// <summary>The shortest way.</summary>
    /// <param name="goal">Its end; only the places before it must be known.</param>
    /// <param name="isFree">Keeps away from steps that somebody blocks.</param>
    /// <param name="isKnown">Leads over places where he has been; otherwise over as few others as possible.</param>
    List<ExplorePosClass>? Way((int x, int y) goal, bool isFree, bool isKnown = true)
    {
        Dictionary<(int x, int y), ExplorePosClass?> reached = new() { [m_vNowPos] = null };
        PriorityQueue<(int x, int y), (int News, int Order)> ends = new([(m_vNowPos, (0, 0))]);
        while (!reached.ContainsKey(goal) && ends.TryDequeue(out var end, out var so))
            foreach (var next in isKnown ? StepsFrom(end) : StepsFrom(end).Concat(Slide(end)))
                if ((!isKnown || next.toPos == goal || IsPassed(next.toPos) || IsRoundTheCorner(next, goal)) && !(isFree && IsBlocked(next)) && reached.TryAdd(next.toPos, next))
                    ends.Enqueue(next.toPos, (so.News + (isKnown || IsPassed(next.toPos) ? 0 : 1), reached.Count));
        if (!reached.TryGetValue(goal, out var step)) return null;
        List<ExplorePosClass> way = [];
        for (; step != null; step = reached[step.fromPos]) way.Insert(0, step);
        return way;
    }

    /// <summary>Whoever enters some places comes out at another.</summary>
    IEnumerable<ExplorePosClass> Slide((int x, int y) cell) =>
        getPosD_ByPos(cell) is { over_to_pos: { Length: > 0 } further } && StepsFrom(cell) is [var way, ..] ? [new(cell, getVecFromS(further), way.m_oLineGO)] : [];

    /// <summary>He sees the place between, and the goal right behind it.</summary>
    bool IsRoundTheCorner(ExplorePosClass step, (int x, int y) goal) =>
        step.fromPos == m_vNowPos && Math.Abs(goal.x - m_vNowPos.x) == 1 && Math.Abs(goal.y - m_vNowPos.y) == 1
            && m_dicKuang.GetValueOrDefault(getPosS(step.toPos)) is { IsShown: true, m_oData.over_to_pos: not { Length: > 0 } };

    bool IsBlocked(ExplorePosClass step) => m_dicStopPosC_D.ContainsKey(getStopPosS(step.fromPos, step.toPos));

    /// <summary>He has been there, or lives there, or his people do, and it lets him go on where he wants to.</summary>
    bool IsPassed((int x, int y) cell) =>
        (ManageSave.GI().isExistP(Known, OnMap(cell)) || IsAtHome || getCityD_ByPos(getPosS(cell))?.isPlayerShiLi() == true)
            && getPosD_ByPos(cell) is { over_to_pos: not { Length: > 0 } };

    /// <summary>Above he has a home of his own, and one in the other realm; in the story's third chapter he has lived in its town for years.</summary>
    static bool IsAtHome => Manage.IsOnline ? Manage.GI().m_uChapterPart is MapPart.Home or MapPart.OtherRealm : Manage.IsStory && Manage.GI().m_uNowChapter == 3;

    /// <summary>Where the story was left: the part of the map, and the place.</summary>
    internal static PlayerMoveC? LastPlace => ManageSave.GI().getSaveData().m_dicSaveP.GetValueOrDefault(StandsAt) is [var told, var key]
        && int.TryParse(told, out int part) && PlaceKey.Find(key) is var (x, y) ? new() { toPart = part, x = x, y = y } : null;

    /// <summary>The morning passes once more, and nobody greets whom he has already seen in it.</summary>
    bool isReturning;

    /// <summary>Whoever comes back on the same day stands where he stood, and hears nobody but those who are there.</summary>
    /// <param name="place">Where it was.</param>
    /// <param name="morning">Begins the day, at home and wherever it leads him then.</param>
    internal void ReturnTo(PlayerMoveC place, Action morning)
    {
        isReturning = true;
        morning();
        isReturning = false;
        if (place.toPart != Manage.GI().m_uChapterPart) Manage.GI().SetNowC_Part(place);
        else goToPos((place.x, place.y), isCheckMoveTo: false, isCheckSame: false, isAni: false, isCheckStop: false);
    }

    /// <summary>Whoever comes back to a journey goes on where he stood, unless somebody bars the way there now.</summary>
    /// <param name="place">Where it was.</param>
    /// <param name="arrival">Brings him to where everybody begins. He doesn't stop there.</param>
    internal void GoBackTo((int x, int y) place, Action arrival)
    {
        isReturning = true;
        arrival();
        isReturning = false;
        var (x, y) = Way(place, isFree: true, isKnown: false) == null ? m_vNowPos : place;
        DayStart(new() { x = x, y = y });
    }

    /// <summary>Whoever is being carried on will find himself at the end of it: nobody stays on a slope.</summary>
    void RememberPlace()
    {
        if (!Manage.IsStory) return;
        string place = getPosD_ByPos(m_vNowPos) is { over_to_pos: { Length: > 0 } further } ? further : getNowPosS();
        ManageSave.GI().getSaveData().m_dicSaveP[StandsAt] = [$"{Manage.GI().m_uChapterPart}", place];
        Session.Current.AskForSave();
    }

    string OnMap((int x, int y) cell) => $"{MapName} {getPosS(cell)}";
}
