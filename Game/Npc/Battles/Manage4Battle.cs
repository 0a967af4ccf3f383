namespace Varnok;

/// <summary>Sets both sides of a battle up.</summary>
public static class Manage4Battle
{
    /// <summary>The shield of those who have walls around them.</summary>
    public const int Walls = 1000;

    /// <summary>The battle of those who hold a city, and not of its lord.</summary>
    const string Defence = "被攻击";

    /// <param name="leader">Whose fight it is.</param>
    /// <param name="list">The others: who joins him, and who stands against him.</param>
    /// <param name="type">The kind of battle.</param>
    /// <param name="pos">Where it is fought; empty for nowhere in particular.</param>
    public static MB_RecData Set(M_PData leader, List<CharacterBattleData> list, string type, string pos)
    {
        var record = new MB_RecData { sRecBattleName = "sRecBattleName01", isOnlyShow = true, isImmediatelyEnd = false, bIsSave = true, m_sFengShui = Manage.GI().m_sFengShui, IsAlone = IsAlone(type) };
        var opponents = list.FindAll(one => !one.isPlayerTeam);
        var own = OwnPeople(leader, list.FindAll(one => one.isPlayerTeam), type, [.. opponents.Select(one => one.name)]);
        foreach (var person in own)
        {
            Lineup.Add(record, person, isLeft: true);
            // He has come to strike, and not to fall before he has.
            if (type != Defence && list.Exists(one => one.isPlayerTeam && one.name == person.getName())) record.m_aryRunRoleD[^1].fActionV = 1;
        }
        if (Session.Current.Keywords.Battles.Find(type)?.ShieldedSide?.Invoke(pos) is { } side) record.addTeamBuff(side, Walls, isAddInit: true);
        foreach (var person in Opponents([.. opponents.Select(one => one.name)], record)) Lineup.Add(record, person, isLeft: false);
        if (opponents.TrueForAll(one => one.isEqual || one.name.Length == 0) && record.WhyNoFight() == null) Rehearsal.MakeFair(record);
        return record;
    }

    /// <summary>Whoever asks for advice comes without his party, and in a trial everybody is alone.</summary>
    static bool IsAlone(string type) => type == "请教" || Manage.IsInTrial;

    /// <summary>Those who are named, and a stranger for each name that is missing; two of them when nobody is expected.</summary>
    static List<M_PData> Opponents(List<string> names, MB_RecData own)
    {
        if (names.Count == 0) names = ["", ""];
        if (names.Count > MB_InitAction.Slots) names = names[..MB_InitAction.Slots];
        var strangers = Strangers.GI().Draw(
            names.Count(name => name.Length == 0),
            own.m_aryRunRoleD.Sum(fighter => fighter.getFT()) / names.Count,
            Session.Current.Screen.getPlaceName());
        return [.. names.Select(name => name.Length == 0 ? strangers.Dequeue() : Find(name)).OfType<M_PData>()];
    }

    /// <summary>
    /// The leader with his party, unless he came for advice; then whoever joins him for this once. Who stands on the other
    /// side, such as the head of the town that he attacks, isn't on his.
    /// </summary>
    static List<M_PData> OwnPeople(M_PData leader, List<CharacterBattleData> joining, string type, List<string> against)
    {
        List<M_PData> people = [];
        if (type != Defence)
        {
            people.Add(leader);
            if (!IsAlone(type)) people.AddRange(leader.Companions);
        }
        people.AddRange(joining.Select(one => Find(one.name)).OfType<M_PData>());
        people = [.. people.DistinctBy(person => person.getName())]; // a companion may have promised it as well
        foreach (var torn in people.FindAll(person => person != leader && against.Contains(person.getName())))
        {
            people.Remove(torn);
            UIManage.GI().ShowCenterText($"{torn.getName()}站到对面去了，这一仗不在你这边。");
        }
        if (people.Count <= Lineup.OwnSide) return people;
        UIManage.GI().ShowCenterText("由于队友过多，临时队友无法加入");
        return people[..Lineup.OwnSide];
    }

    /// <summary>The person of a name. A name that nobody bears is left out.</summary>
    static M_PData? Find(string name)
    {
        var person = ManagePerson.GI().getPD4Battle(name);
        if (person == null) GameLog.Current.Error($"Nobody is called {name}: the battle goes on without him.");
        return person;
    }
}
