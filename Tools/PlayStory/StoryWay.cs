namespace Varnok.Tools;

/// <summary>Somebody's habits in the story: how he spends a turn.</summary>
public abstract partial class StoryWay
{
    /// <summary>Maps that one may have to cross to find a bed.</summary>
    const int LongestJourney = 12;

    /// <summary>Places seen on a day, and how often one turns to the same person there.</summary>
    const int Outing = 7, Patience = 4;

    protected StoryWay(StoryHands hands) => (Hands = hands).Prefer = Prefer;

    protected StoryHands Hands { get; }

    /// <summary>Names of the ways and what makes them.</summary>
    public static readonly OrderedDictionary<string, Func<StoryHands, StoryWay>> All = new()
    {
        ["kind"] = hands => new KindDays(hands),
        ["hard"] = hands => new HardDays(hands),
        ["lazy"] = hands => new LazyDays(hands),
        ["led"] = hands => new LedDays(hands),
        ["random"] = hands => new RandomDays(hands),
    };

    /// <summary>Does what he likes, until the day is over or nothing is left that he cares for.</summary>
    public abstract void Turn();

    /// <summary>In which order he gives the answers of a card.</summary>
    protected abstract IEnumerable<int> Prefer(CharacterWin card);

    protected static bool IsLastChapter => Manage.GI().m_uNowChapter == 3;

    /// <summary>Walks about and turns to everybody, there too where an answer leads him.</summary>
    protected void LookAround(int today)
    {
        var map = StoryHands.Map.MapName;
        var places = StoryHands.Map.getKuang().Values.Where(place => StoryHands.Map.getDicC_D().ContainsKey(PlaceKey.Of(place.getPos()))).Select(place => place.getPos()).ToArray();
        Hands.Taste.Shuffle(places);
        foreach (var place in places.Take(Outing).Prepend(StoryHands.Map.getNowPos()))
        {
            if (Hands.WalkTo(place))
                foreach (var person in StoryHands.PeopleHere()) Hear(person, today);
            if (IsHere(map, today)) continue;
            if (IsStill(today)) LookAround(today);
            return;
        }
    }

    /// <summary>Stays as long as somebody has something new to say.</summary>
    void Hear(string person, int today)
    {
        for (var i = 0; i < Patience && IsStill(today); i++)
        {
            var known = Hands.Known.Count;
            Hands.Meet(person);
            if (Hands.Known.Count == known) return;
        }
    }

    /// <summary>Faces whoever holds him, and then ends the day wherever one can.</summary>
    public void EndTurn()
    {
        var today = StoryHands.Today;
        for (var roads = 0; roads < LongestJourney && IsStill(today); roads++)
        {
            foreach (var person in StoryHands.PeopleWhoHold()) if (IsStill(today)) Face(person);
            if (!IsStill(today) || Visit(IsNight, today)) return;
            LeaveMap(today);
        }
    }

    /// <summary>Fights if it must be; others only want an answer.</summary>
    void Face(string person)
    {
        Ask(person, IsFight);
        if (!Hands.IsOver && StoryHands.PeopleWhoHold().Contains(person)) Ask(person, _ => true);
    }

    /// <summary>Sleep, or the door behind the stove.</summary>
    static bool IsNight(MC_ActionOne_D node) => node.rewardName?.Exists(word => word is "下回合" or "第三章结束") == true;

    /// <summary>Home lies in the middle of the land, and the gate in the middle of most cities.</summary>
    protected void LeaveMap(int today)
    {
        if (StoryHands.Map.Top.m_oLeave.IsShown)
        {
            Hands.Press(StoryHands.Map.Top.m_oLeave);
            return;
        }
        var map = StoryHands.Map.MapName;
        if (Hands.WalkTo((0, 0)))
            foreach (var person in StoryHands.PeopleHere())
                if (IsHere(map, today)) Ask(person, LeadsElsewhere);
        if (IsHere(map, today)) Visit(LeadsElsewhere, today);
    }

    bool IsHere(string map, int today) => IsStill(today) && StoryHands.Map.MapName == map;

    protected static bool IsFight(MC_ActionOne_D node) =>
        node.rewardName?.Exists(Session.Current.Keywords.Battles.Contains) == true;

    static bool LeadsElsewhere(MC_ActionOne_D node) =>
        node.rewardName?.Exists(word => word is "进入城市" or "去秦家" || word.Contains("前往")) == true;

    protected bool IsStill(int day) => !Hands.IsOver && StoryHands.Today == day;

    /// <summary>Goes to whoever offers something, and takes it. False when nobody does, or the way is barred.</summary>
    protected bool Visit(Func<MC_ActionOne_D, bool> isWanted, int today)
    {
        var people = StoryHands.Map.getDicC_D().SelectMany(place => place.Value).ToArray();
        Hands.Taste.Shuffle(people);
        foreach (var person in people)
        {
            if (!Offers(person.name ?? "", isWanted) || !Hands.WalkTo(person.m_vPos)) continue;
            if (StoryHands.PeopleWhoHold().Count > 0) return false;
            if (IsStill(today)) Ask(person.name!, isWanted);
            return true;
        }
        return false;
    }

    protected bool Visit(string keyword, int today) => Visit(Holds(keyword), today);

    protected static Func<MC_ActionOne_D, bool> Holds(string keyword) =>
        node => node.rewardName?.Contains(keyword) == true;

    /// <summary>Turns to somebody at this place and gives the answers that lead to what he wants.</summary>
    protected void Ask(string person, Func<MC_ActionOne_D, bool> isWanted)
    {
        Hands.Prefer = card => Order(card, (_, node) => node != null && LeadsTo(node, isWanted) ? 1 : -1);
        try { Hands.Meet(person); }
        finally { Hands.Prefer = Prefer; }
    }

    /// <summary>Does the menu with which somebody greets now lead there?</summary>
    protected static bool Offers(string person, Func<MC_ActionOne_D, bool> isWanted) =>
        ManageCharacterAction.GI().Greeting(person) is { } menu && LeadsTo(menu, isWanted);

    /// <summary>Is it this node, or one of the answers behind it? The pages of a tale are turned one after the other.</summary>
    static bool LeadsTo(MC_ActionOne_D node, Func<MC_ActionOne_D, bool> isWanted, int depth = 3) => isWanted(node)
        || depth > 0 && node.resultTo?.Exists(id => ManageCharacterAction.GI().getActionByID(id, isAllowNull: true) is { } next
            && LeadsTo(next, isWanted, next.scene == null ? depth - 1 : depth)) == true;

    /// <summary>
    /// The answers of a card, those he likes best first; whatever he likes less than nothing he never gives.
    /// </summary>
    protected int[] Order(CharacterWin card, Func<ActionBtnClick, MC_ActionOne_D?, double> liking)
    {
        if (card.m_oPCBD != null) return [card.Buttons.FindIndex(answer => answer == card.MainButton)]; // the fight, among the fighters' names and the way back
        var answers = Enumerable.Range(0, card.Buttons.Count).ToArray();
        Hands.Taste.Shuffle(answers);
        return [.. answers.Select(i => (i, Liking: liking(card.Buttons[i], StoryHands.Behind(card, card.Buttons[i])))).Where(one => one.Liking >= 0)
            .OrderByDescending(one => one.Liking).Select(one => one.i)];
    }
}
