namespace Varnok.Server;

/// <summary>
/// Those who have always lived in a world. They don't act, but boards and camps know them, their sect is full, and the auction house
/// sells in their name.
/// </summary>
sealed class Residents(Rules rules)
{
    const int Number = 80, Grown = 18, LeastStones = 20, MostStones = 60;
    const string Stones = "灵石";

    Database Data => rules.Data;

    /// <summary>People with accounts that nobody can open: no player's is called so long.</summary>
    public IEnumerable<(int Account, M_PData Person, int Age)> Come(int world)
    {
        foreach (var person in VK_Game.GI().GenSD(Number + 1).m_dicPD.Values.Where(person => !person.m_bIsPlayer))
            yield return (Data.Add($"INSERT INTO account (name, made) VALUES ({$"{person.getName()}@{world} {Guid.NewGuid()}"}, {rules.Clock.Now})"), person, Math.Max(person.m_uAge, Grown));
    }

    /// <summary>Those of all homes above, by the numbers of their characters.</summary>
    public List<int> Above()
    {
        foreach (int world in Data.All($"SELECT id FROM world WHERE kind = 1", row => row.GetInt32(0))) MoveIn(world);
        return Data.All($"SELECT character.id FROM character JOIN account ON account.id = account WHERE kind = 1 AND issued = 0", row => row.GetInt32(0));
    }

    /// <summary>A home that nobody has looked around in yet fills with people.</summary>
    public void MoveIn(int world)
    {
        if (Data.Number($"SELECT count(*) FROM character JOIN account ON account.id = account WHERE world = {world} AND issued = 0") > 0) return;
        int now = rules.Clock.Now, area = Data.Number($"SELECT area FROM world WHERE id = {world}");
        List<int> members = [];
        string sect = "";
        foreach (var (account, person, age) in Come(world))
        {
            int id = Data.Add($"""
                INSERT INTO character (account, area, kind, world, name, born, points_t, practised) VALUES ({account}, {area}, 1, {world}, {person.getName()}, {now - (age * Homes.Year)}, {now}, {now})
                """);
            var settled = rules.Characters.Find(id)!;
            settled.Become(person);
            person.addGoods4Bag(Stones, Manage.Next(LeastStones, MostStones) * (1 + XiuLianJingJie.GI().getD((int)person.XiuZhenExp, JJEnum.修真).JJ_Idx));
            settled.Keep(Data);
            members.Add(id);
            sect = person.m_oZM_Name;
        }
        rules.Sects.Settle(sect, members);
    }
}
