namespace Varnok;

// The people of the present place.
public sealed partial class ExploreManage
{
    internal const int MostPersons = 6;
    /// <summary>Looking around is never forbidden.</summary>
    internal const string LookAround = "查看此地";

    readonly List<ExplorePosC_One_D> m_listStopActions = [];

    /// <summary>
    /// Shows who is at a place; with <paramref name="isShowSpeak"/> those greet who have something new to say.
    /// </summary>
    /// <param name="greeted">Whoever stood here already and has greeted before.</param>
    public void showNPC(string pos_s, bool isShowSpeak, IReadOnlyCollection<ExplorePosC_One_D>? greeted = null)
    {
        m_ListNPCBtn.Clear();
        m_listStopActions.Clear();
        foreach (var person in ByUrgency(PersonsAt(pos_s)))
        {
            bool isSeen = m_ListNPCBtn.Count < MostPersons;
            if (!isSeen && !person.isStopAction) break;
            if (isShowSpeak && !isReturning && greeted?.Contains(person) != true) Greet(person); // on an evening when everybody comes, some are only heard
            if (!isSeen) continue;
            if (person.isStopAction) m_listStopActions.Add(person);
            m_ListNPCBtn.Add(new(this, person));
        }
        TellOfNobody(pos_s);
        Session.Current.SeesPlace?.Invoke(this, PlaceKey.Cell(pos_s));
    }

    /// <summary>
    /// Does anybody here hold the player when he turns to <paramref name="s"/>, or with an empty name, wants to leave?
    /// </summary>
    public bool CheckStopAction(string s)
    {
        if (KV.GI().isTest || s == LookAround || m_listStopActions.Exists(person => person.name == s)) return false;
        if (m_listStopActions.MaxBy(person => person.StopPriority) is not { } holding) return false;
        UIManage.GI().ShowCenterText(holding.name == ManagePerson.GI().m_oPlayerPD.getName() ? "你在这里还有事要处理" : holding.name + "拦住了你");
        return true;
    }

    /// <summary>Where there is no room for everybody, whoever wants something from the player isn't the one who is missing.</summary>
    static IEnumerable<ExplorePosC_One_D> ByUrgency(List<ExplorePosC_One_D> persons) =>
        persons.Count > MostPersons ? persons.OrderByDescending(person => person.isStopAction) : persons;

    /// <summary>In a city the city itself comes first.</summary>
    internal List<ExplorePosC_One_D> PersonsAt(string key)
    {
        List<ExplorePosC_One_D> persons = [.. m_dicPosC_D.GetValueOrDefault(key) ?? []];
        if (getCityD_ByPos(key) is { } city && m_oMEP.getDById("1") is { } itself)
        {
            itself.SetPos((city.pos[0], city.pos[1]));
            if (!persons.Exists(person => person == itself || person.name == itself.name)) persons.Insert(0, itself);
        }
        return persons;
    }

    static void Greet(ExplorePosC_One_D person)
    {
        string name = person.name ?? "";
        if (Manage.IsOnline && DW_Ma.IsCompanion(name)) return; // he has come along, and didn't sit here
        if (ManageCharacterAction.GI().Greeting(name, person) is not { isFirstShow: false } node) return;
        if (node.rewardName != null && ManageSave.GI().isExistP(ManageSave.Rewarded, node.id ?? "")) return; // the player has had this conversation today
        var log = ChatWindow.GI();
        string speaker = HuanJingMa.Seen(name)?.name ?? name;
        if (node.Spoken is { Count: > 0 } lines && Greetings.GI().Of(name, lines) is var words && !Greetings.IsWornOut(name, words)
            && !IsBackAt(speaker, words))
            log.Say(speaker, words);
        if (node.getShowText(name) is { Length: > 0 } told && !log.IsTold(log.getEnterShowS(told))) log.Show(told);
        ManageCharacterAction.Hear(node);
    }

    /// <summary>
    /// Above somebody logs in where he has logged out: the last greeting still stands there. On a map of one's own one passes by again and
    /// again on a single evening.
    /// </summary>
    static bool IsBackAt(string speaker, List<string> words) => KV.isEditMode
        ? words.TrueForAll(line => ChatWindow.GI().IsHeard(speaker, line))
        : Manage.IsOnline && words.Exists(line => ChatWindow.GI().IsJustSaid(speaker, line));
}
