namespace Varnok.Server;

/// <summary>
/// Those who have always lived at home. They do nothing by themselves; boards, shops and contests would be bare without them.
/// Nobody has ever held a ticket for one of them: that tells them from players.
/// </summary>
sealed class Natives(Rules rules)
{
    const int Number = 80, Day = 24 * 60 * 60;

    /// <summary>What each of four has reached: the first of them is as he was born.</summary>
    static readonly int[] realms = [0, 4, 5, 6];

    /// <summary>How many days each of five has been here; the last is the age of the mountain.</summary>
    static readonly int[] daysHere = [8, 45, 100, 200, 400];

    Database Data => rules.Data;

    /// <summary>Everybody of them in a home, by the numbers of their characters. An empty home gets them now.</summary>
    public List<int> Of(int world)
    {
        var here = Find(world);
        if (here.Count > 0 || Data.Number($"SELECT area FROM world WHERE id = {world} AND kind = 1") is not (> 0 and var area)) return here;
        int i = 0;
        foreach (var person in VK_Game.GI().GenSD(Number + 1).m_dicPD.Values.Where(person => !person.m_bIsPlayer))
        {
            Grow(person, realms[i % realms.Length]);
            Settle(person, world, area, daysHere[i++ % daysHere.Length]);
        }
        return Together(Find(world));
    }

    /// <summary>Everybody of them in all homes.</summary>
    public List<int> Everywhere() => [.. Data.All($"SELECT id FROM world WHERE kind = 1", row => row.GetInt32(0)).SelectMany(Of)];

    /// <summary>They have put something aside, whoever has come further the more, and all belong to one sect.</summary>
    List<int> Together(List<int> people)
    {
        const int least = 20, most = 60;
        string sect = "";
        foreach (var one in people.Select(id => rules.Characters.Find(id)!))
        {
            one.Person.addGoods4Bag("灵石", Manage.Next(least, most) * (1 + XiuLianJingJie.GI().getD((int)one.Person.XiuZhenExp, JJEnum.修真).JJ_Idx));
            one.Keep(Data);
            if (one.Person.m_oZM_Name is { Length: > 0 } name) sect = name;
        }
        rules.Sects.Settle(sect, people);
        return people;
    }

    List<int> Find(int world) => Data.All($"SELECT character.id FROM character JOIN account ON account.id = account WHERE world = {world} AND issued = 0", row => row.GetInt32(0));

    /// <summary>Somebody has come as far as a realm, and learned what one fights with there.</summary>
    static void Grow(M_PData person, int realm)
    {
        if (realm > 0)
        {
            person.m_uXiuZhenExp = Within(realm, JJEnum.修真);
            person.m_uBodyExp = Within(realm, JJEnum.炼体);
            foreach (string kind in (string[])["武技", "内功", "心法", "法术"]) VK_Game.GI().NPC_LearnWG_One(person, kind, realm);
        }
        person.m_sTouXiang = VK_TouXiang.At(person.isFeMale, Homes.AgeAtArrival, person.m_sTouXiang); // children have come of age here
        person.m_uJJ_Idx = XiuLianJingJie.GI().getJJ_YaZhi().FirstOrDefault(cap => cap.Value.to > person.m_uXiuZhenExp).Key;
    }

    static int Within(int realm, JJEnum kind)
    {
        var steps = XiuLianJingJie.GI().m_oData.data.Values.Where(step => step.JJ_Idx == realm && step.getType() == kind).ToList();
        return Manage.Next(steps[0].from, steps[^1].to);
    }

    void Settle(M_PData person, int world, int area, int days)
    {
        string name = person.getName();
        if (Data.Number($"SELECT count(*) FROM nick WHERE area = {area} AND name = {name}") > 0) return; // a player was faster
        int now = rules.Clock.Now, born = now - (Homes.AgeAtArrival * Homes.Year) - (days * Day);
        int account = Data.Add($"INSERT INTO account (name, area, made) VALUES ({$"{name}@{world}"}, {area}, {now})");
        Data.Change($"INSERT INTO nick (account, area, name) VALUES ({account}, {area}, {name})");
        int id = Data.Add($"""
            INSERT INTO character (account, area, kind, world, name, born, points_t, practised) VALUES ({account}, {area}, 1, {world}, {name}, {born}, {now}, {now})
            """);
        var settled = rules.Characters.Find(id)!;
        settled.Become(person);
        settled.Keep(Data);
    }
}
