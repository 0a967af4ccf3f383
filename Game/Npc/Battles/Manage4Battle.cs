namespace Varnok;

/// <summary>Sets both sides of a battle up.</summary>
public static class Manage4Battle
{
    /// <summary>Fighters of the player's side, and strangers where nobody is named.</summary>
    const int OwnSide = 3, Strangers = 2;

    public static MB_RecData Set(List<CharacterBattleData> list, string type, string pos)
    {
        var record = new MB_RecData { sRecBattleName = "sRecBattleName01", isOnlyShow = true, isImmediatelyEnd = false, bIsSave = true };
        foreach (var person in OwnPeople(list.FindAll(one => one.isPlayerTeam), type)) Lineup.Add(record, person, isLeft: true);
        var others = list.FindAll(one => !one.isPlayerTeam);
        for (var i = 0; i < (others.Count == 0 ? Strangers : Math.Min(others.Count, MB_InitAction.Slots)); i++)
            if (Find(others.ElementAtOrDefault(i)?.name ?? "") is { } person) Lineup.Add(record, person, isLeft: false);
        return record;
    }

    /// <summary>The player with his party, unless he came for advice; then whoever joins him for this once.</summary>
    static List<M_PData> OwnPeople(List<CharacterBattleData> joining, string type)
    {
        List<M_PData> people = [];
        if (type != "被攻击")
        {
            var player = ManagePerson.GI().m_oPlayerPD;
            people.Add(player);
            if (type != "请教") people.AddRange(player.getAryDW().Select(one => one.getPD()).OfType<M_PData>().Where(one => one != player));
        }
        people.AddRange(joining.Select(one => Find(one.name)).OfType<M_PData>());
        if (people.Count <= OwnSide) return people;
        UIManage.GI().ShowCenterText("由于队友过多，临时队友无法加入");
        return people[..OwnSide];
    }

    /// <summary>The person of a name, or a stranger for none. A name that nobody bears is left out.</summary>
    static M_PData? Find(string name)
    {
        if (name.Length == 0) return ManagePerson.GI().getRandomPersonD();
        var person = ManagePerson.GI().getPD4Battle(name);
        if (person == null) GameLog.Current.Error($"Nobody is called {name}: the battle goes on without him.");
        return person;
    }
}
