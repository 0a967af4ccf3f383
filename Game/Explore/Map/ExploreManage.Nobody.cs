namespace Varnok;

// A place where nobody stands tells why, and when somebody will.
public sealed partial class ExploreManage
{
    const int MonthsAhead = 3;

    /// <summary>In place of the people, where there are none.</summary>
    public Label m_oNobodyL { get; } = new() { IsShown = false };

    void TellOfNobody(string key)
    {
        m_oNobodyL.IsShown = m_ListNPCBtn.Count == 0 && Manage.IsStory && !HuanJingMa.isInHJ();
        m_oNobodyL.Text = m_oNobodyL.IsShown ? (EmptyPlaces.GI().Of(getPosD_ByPos(key)?.name ?? "") + NextVisitor(key)) is { Length: > 0 } told ? told : "这会儿没有人。" : "";
    }

    /// <summary>Who comes here next, and where he is today; or where the one is who was here last.</summary>
    string NextVisitor(string key)
    {
        int today = TimeManage.Today;
        bool isMonth = today >= TimeManage.SecondPhase;
        int turn = isMonth ? TimeManage.DaysOfAMonth : 1;
        var guests = m_oPosCharacterData.Of([.. m_oPosCharacterData.data.Values.Where(entry => IsAt(entry, key)).Select(entry => entry.name ?? "")]);
        var earlier = Enumerable.Range(1, (today - 1) / turn).Select(ago => VisitorOn(today - ago * turn, key, guests)).OfType<string>();
        foreach (int ahead in Enumerable.Range(1, isMonth ? MonthsAhead : TimeManage.LastSingleDay - today))
            if (VisitorOn(today + ahead * turn, key, guests, isForetold: true) is { } next && (!isMonth || IsAwaited(next)))
            {
                string who = CharacterManage.GI().WhoIs(next); // how he looks that day is seen that day
                string now = PlaceOf(who) is { } place ? $"{TimeManage.GI().ThisTurn}在{place}" : "";
                if (EmptyPlaces.GI().IsHome(getPosD_ByPos(key)?.name ?? "")) return now.Length > 0 ? $"{who}{now}。" : "";
                string comes = IsHome(next, key, guests, isMonth) || earlier.FirstOrDefault() == next ? "回来" : "到这里来";
                return $"{(next == SaveData.Sister ? "家里说好了" : "听街坊说")}，{who}{When(today, ahead, isMonth)}{comes}{(now.Length > 0 ? "，" : "")}{now}。";
            }
        foreach (string last in earlier)
            if ((!isMonth || IsAwaited(last))
                && CharacterManage.GI().WhoIs(last) is var who && PlaceOf(who) is { } now) return $"{who}{(isMonth && !IsAway(who, today) ? "如今" : TimeManage.GI().ThisTurn)}在{now}。"; // for good, or only now
        return "";
    }

    /// <param name="day">A day of the story.</param>
    /// <param name="key">The place.</param>
    /// <param name="guests">The schedule of those who are ever there: nobody else matters.</param>
    /// <param name="isForetold">Only whoever is known to come.</param>
    static string? VisitorOn(int day, string key, ExplorePosC_D guests, bool isForetold = false) =>
        Placed(guests, ChosenDays(guests, isOnline: false, day)).FirstOrDefault(entry => IsAt(entry, key) && !(isForetold && entry.isUnannounced))?.name;

    /// <summary>
    /// Somebody stands there from the first day on, whenever nothing calls him away. In the first month nobody is new in town: wherever he
    /// stays first, he has been before.
    /// </summary>
    static bool IsHome(string name, string key, ExplorePosC_D guests, bool isMonth)
    {
        List<ExplorePosC_One_D> stays = [.. guests.data.Values.Where(entry => !entry.isPassDayRemove && entry.name == name)];
        int first = isMonth || stays.Count == 0 ? 1 : stays.Min(entry => entry.uDay);
        return stays.Exists(entry => entry.uDay == first && IsAt(entry, key));
    }

    /// <summary>No neighbour knows of a stranger's way before anybody has seen him.</summary>
    static bool IsAwaited(string name) =>
        CharacterManage.GI().getDByName(name) is { isRole: true } || ChatWindow.GI().HasNamed(name);

    static bool IsAt(ExplorePosC_One_D entry, string key) => entry.pos != null && getPosS(entry.m_vPos) == key;

    static string When(int today, int turn, bool isMonth) => (isMonth, turn) switch
    {
        (true, 1) => "下个月",
        (true, _) => $"过{Numerals.Count(turn)}个月",
        (false, 1) => "明天",
        (false, 2) => "后天",
        _ => TimeManage.NumToTD(today + turn) is { m_uD: 1 } ? "下月初一" : Numerals.DayOf(today + turn),
    };
}
