namespace Varnok.Server;

/// <summary>
/// Those who have always lived at home. They do nothing by themselves; boards, shops and contests would be bare without them.
/// Nobody has ever held a ticket for one of them: that tells them from players.
/// </summary>
sealed class Natives(Rules rules)
{
    const int Number = 80, LeastOfBeginners = Settler.Learned * 2 / 3, MostOfBeginners = Settler.Learned * 3;

    const int Beginner = -1, AsHeWas = 0;

    /// <summary>What each of five has reached, and how many days he has been here: who came up a week ago finds his like.</summary>
    static readonly (int Realm, int Days)[] stages = [(Beginner, 8), (AsHeWas, 45), (4, 100), (5, 200), (6, 400)];

    Database Data => rules.Data;

    /// <summary>Everybody of them in a home, by the numbers of their characters. An empty home gets them now.</summary>
    public List<int> Of(int world)
    {
        var here = Find(world);
        if (here.Count > 0 || Data.Number($"SELECT area FROM world WHERE id = {world} AND kind = 1") is not (> 0 and var area)) return here;
        int i = 0;
        foreach (var person in VK_Game.GI().GenSD(Number + 1).m_dicPD.Values.Where(person => !person.m_bIsPlayer))
        {
            var (realm, days) = stages[i++ % stages.Length];
            Settle(realm == Beginner ? Young(person) : Grown(person, realm), world, area, days);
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
            one.Person.addGoods4Bag(
                Character.Stones, Manage.Next(least, most) * (1 + one.Realm));
            one.Keep(Data);
            if (one.Person.m_oZM_Name is { Length: > 0 } name) sect = name;
        }
        rules.Sects.Settle(sect, [.. people.OrderByDescending(id => rules.Characters.Find(id)!.Power)]);
        return people;
    }

    /// <summary>A cross join is asked from left to right: these accounts are few, and whoever lives in a world may be many.</summary>
    List<int> Find(int world) => Data.All(
        $"SELECT character.id FROM account CROSS JOIN character ON account = account.id AND character.kind = 1 WHERE issued = 0 AND world = {world}",
        row => row.GetInt32(0));

    /// <summary>The same person as somebody who came up a few days ago.</summary>
    static M_PData Young(M_PData person)
    {
        var beginner = new M_PData
        {
            SurName = person.SurName,
            Name = person.Name,
            isFeMale = person.isFeMale,
            m_sTouXiang = person.m_sTouXiang,
            m_uMeiLi = person.m_uMeiLi,
            m_bIsPlayer = true,
            m_uXiuZhenExp = Manage.Next(LeastOfBeginners, MostOfBeginners),
            m_uBodyExp = Manage.Next(LeastOfBeginners, MostOfBeginners),
        };
        beginner.initWG(isAddBag: true);
        Homes.Arm(beginner);
        return Grown(beginner, AsHeWas);
    }

    /// <summary>Somebody has come as far as a realm, and learned what one fights with there.</summary>
    static M_PData Grown(M_PData person, int realm)
    {
        if (realm > AsHeWas)
        {
            person.m_uXiuZhenExp = Within(realm, JJEnum.修真);
            person.m_uBodyExp = Within(realm, JJEnum.炼体);
            foreach (string kind in (string[])["武技", "内功", "心法", "法术"]) VK_Game.GI().NPC_LearnWG_One(person, kind, realm);
        }
        person.m_sTouXiang = VK_TouXiang.At(person.isFeMale, Homes.AgeAtArrival, person.m_sTouXiang); // children have come of age here
        person.m_uJJ_Idx = XiuLianJingJie.GI().TribulationsBehind(person.m_uXiuZhenExp);
        return person;
    }

    /// <summary>The same person where nobody grows beyond a realm.</summary>
    public static M_PData UpTo(int realm, M_PData person)
    {
        var realms = XiuLianJingJie.GI();
        if (realms.getD((int)person.XiuZhenExp, JJEnum.修真).JJ_Idx <= realm && realms.getD((int)person.BodyExp, JJEnum.炼体).JJ_Idx <= realm)
            return person;
        var kept = Grown(Young(person), realm);
        kept.m_sTouXiang = person.m_sTouXiang;
        return kept;
    }

    static int Within(int realm, JJEnum kind)
    {
        var steps = XiuLianJingJie.GI().m_oData.data.Values.Where(step => step.JJ_Idx == realm && step.getType() == kind).ToList();
        return Manage.Next(steps[0].from, steps[^1].to);
    }

    /// <summary>Nobody comes up here without gifts.</summary>
    public static M_PData Gifted(M_PData person)
    {
        static int Gift() => Manage.Next(Settler.Gifts / 2, Gains.MostGift + 1);
        (person.m_uB_ZhiZi, person.m_uX_ZhiZi, person.m_oLS.ld_zz, person.m_oLS.lq_zz) = (Gift(), Gift(), Gift(), Gift());
        return person;
    }

    void Settle(M_PData person, int world, int area, int days)
    {
        string name = person.getName();
        if (Data.Number($"SELECT count(*) FROM nick WHERE area = {area} AND name = {name}") > 0) return; // a player was faster
        int now = rules.Clock.Now, arrived = now - (days * Clock.Day), born = arrived - (Homes.AgeAtArrival * Homes.Year);
        int account = rules.Accounts.AddNative(area);
        Data.Change($"INSERT INTO nick (account, area, name) VALUES ({account}, {area}, {name})");
        int id = Data.Add($"""
            INSERT INTO character (id, account, area, kind, world, name, born, arrived, points_t, practised)
            VALUES ({rules.Characters.NewNumber()}, {account}, {area}, 1, {world}, {name}, {born}, {arrived}, {now}, {now})
            """);
        var settled = rules.Characters.Find(id)!;
        settled.Become(Gifted(person));
        settled.Keep(Data);
    }
}
