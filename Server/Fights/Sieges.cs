namespace Varnok.Server;

/// <summary>
/// The war for the cities of the other realm. A city is taken by an attack (进攻); the one where its owner's family lives only by
/// sieges (围攻): after the first he has a day to strike back, the second within a week ends his tale there.
/// </summary>
sealed class Sieges : LifeRoom
{
    const int Effort = DoneToday.EffortOfAttack, Seats = ExploreCityPosD_One.MostDefenders, Truce = Day, Remembered = 7 * Truce, Spared = 3 * Truce, StepsOfRealm = 9;
    const int Minute = 60, Hour = 60 * Minute;
    const double Villagers = 0.4;
    const string Siege = "围攻据点", Attack = "进攻据点", Local = ExploreCityPosD_One.Local;

    readonly List<ExploreCityPosD_One> table = [.. Realms.ReadCities().data.Values];

    public Sieges(Rules rules, Answers answers) : base(rules, answers)
    {
        On(SiegeMessages.Garrison, (deed, ask) => Told(deed.Me, City(deed.Me, ask.pos), isSiege: false));
        On(SiegeMessages.Besieged, (deed, ask) => Told(deed.Me, City(deed.Me, ask.pos), isSiege: true));
        On(SiegeMessages.Defender, Look);
        On(FightMessages.AttackCity, Strike);
        On(FactionMessages.Send, Send);
        Data.Change($"UPDATE siege SET since = min(since, {Now}), t = min(t, {Now})"); // the clock may have been ahead
        Data.Change($"UPDATE harvest SET since = min(since, {Now})");
    }

    /// <summary>
    /// So many of a city's own people still stand after an attack that failed, the last of them perhaps hurt: 1.4 are one who is well and
    /// one with less than half of his health. Then the others get up again. Whoever of two friends comes second meets only these.
    /// </summary>
    readonly Dictionary<(int World, string Pos), (double Standing, int Until, HashSet<int> By)> weary = [];

    /// <summary>How strong one of a city's own people is with so much experience.</summary>
    readonly Dictionary<double, int> locals = [];

    /// <summary>A city as it stands: who has it, and who has besieged the family that lives there.</summary>
    sealed record Town(int World, ExploreCityPosD_One Row, Character? Owner, int Since, int Besieger, int BesiegedAt)
    {
        public string Pos => Row.getPosS();

        /// <summary>Its owner's family lives there.</summary>
        public bool IsHome => Owner?.Home == Pos;
    }

    Town City(Character asker, string pos)
    {
        if (asker.Kind != SaveDataE.YueKa_Son || table.Find(city => city.getPosS() == pos) is not { } row) throw Rules.Words.No("找不到人");
        return Read(asker.World, row);
    }

    Town Read(int world, ExploreCityPosD_One row)
    {
        var owner = Rules.Characters.Find(Data.Number($"SELECT owner FROM city WHERE world = {world} AND id = {row.id}"));
        if (owner?.Home == row.getPosS()
            && Data.First(
                $"SELECT since, ifnull(by, 0), iif(by IS NULL, 0, t) FROM siege WHERE c = {owner.Id}", // a siege is forgotten with whoever laid it
                one => new Town(world, row, owner, one.GetInt32(0), one.GetInt32(1), one.GetInt32(2))) is { } home)
            return home;
        return new(world, row, owner, 0, 0, 0);
    }

    bool HasTruce(Town town) => town.BesiegedAt > 0 && Now < town.BesiegedAt + Truce;

    /// <summary>Its owner has been besieged, and strikes back at whoever did it.</summary>
    bool IsRevenge(Character who, Town town) => town.Owner?.Id == who.Id && HasTruce(town);

    public bool IsOut(Character who) => Data.Number($"SELECT count(*) FROM beaten WHERE c = {who.Id}") > 0;

    /// <summary>All cities of a world for a game that begins there.</summary>
    public ExploreCityPosD CitiesOf(int world)
    {
        var cities = new ExploreCityPosD();
        foreach (var row in Realms.ReadCities().data.Values)
        {
            var town = Read(world, row);
            row.Population = Rules.Lands.PeopleOf(world, town.Pos);
            (row.strength, row.strongest) = StrengthOf(town);
            (row.isHome, row.fallen) = (town.IsHome, DownIn(town));
            if (town.Owner != null)
                (row.appertain, row.defend, row.slei) = ([town.Owner.FactionName], [.. Names(GarrisonOf(town))], TruceOf(town));
            cities.PosData.Add(town.Pos, row);
        }
        return cities;
    }

    /// <summary>Whoever was besieged has a truce with his besieger, and a family that has just moved in with everybody.</summary>
    ShiLiEndInfo? TruceOf(Town town) =>
        town.BesiegedAt > 0 ? new()
        {
            sl_id = Rules.Characters.Find(town.Besieger)?.Account ?? 0,
            n = Rules.Characters.Find(town.Besieger)?.House ?? "",
            m_uLastT = town.BesiegedAt,
            isEnd = !HasTruce(town)
        }
        : IsSpared(town) ? new() { sl_id = town.Owner!.Account, n = town.Owner.House, m_uLastT = town.Since + Spared - Truce }
        : null;

    bool IsSpared(Town town) => town.IsHome && Now < town.Since + Spared;

    // Who holds it.

    WS_FreeGetB_GetDefendRC Told(Character asker, Town town, bool isSiege)
    {
        var fight = Plan(asker, town, isSiege);
        var (strength, strongest) = Together(fight.Right.People);
        return new()
        {
            def = [.. Names(fight.Right)],
            strength = strength,
            strongest = strongest,
            won = fight.Right.Leader == null ? null : Rules.Fights.OfTen(fight), // how people of a player fight isn't seen from outside
        };
    }

    /// <summary>Who would meet there today.</summary>
    FightPlan Plan(Character me, Town town, bool isSiege)
    {
        var side = FightSide.Of(me);
        return new(
            MB_RecTypeE.AtkCity,
            side with { People = [.. side.People.Take(SiegeTrial.Attackers)] },
            isSiege ? Besieged(me, town) : GarrisonOf(town))
        { WalledSide = IsRevenge(me, town) }; // walls protect whoever owns them
    }

    static (int All, int Strongest) Together(IReadOnlyList<M_PData> people)
    {
        var each = people.Select(Calculate.getFT).ToList();
        return (each.Sum(), each.Max());
    }

    static IEnumerable<string> Names(FightSide side) => side.People.Select(one => one.getName());

    FightSide GarrisonOf(Town town)
    {
        List<M_PData> people = town.Owner is not { } owner ? []
            : [
                .. owner.Faction.dicPD_Name.Where(one => one.Value == town.Pos && IsStationed(owner, one.Key))
                    .Take(Seats)
                    .Select(one => owner.Revive(one.Key))
            ];
        if (people.Count > 0) return new(town.Owner, people) { IsPlayed = false };
        double standing = town.Owner != null ? 1 : StandingIn(town);
        people = [.. Enumerable.Range(1, (int)Math.Ceiling(standing)).Select(number => LocalOf(town, number))];
        return new(town.Owner, people) { IsPlayed = false, HealthOfLast = standing - (people.Count - 1) };
    }

    double StandingIn(Town town) => weary.TryGetValue((town.World, town.Pos), out var left) ? left.Standing : town.Row.LocalGuards;

    int DownIn(Town town) => town.Row.LocalGuards - (int)Math.Ceiling(StandingIn(town));

    bool IsStationed(Character owner, string name) =>
        Data.Number($"SELECT count(*) FROM garrison WHERE c = {owner.Id} AND name = {name}") > 0;

    /// <summary>Against a siege the owner himself stands at the gate; against his revenge, whoever besieged him.</summary>
    FightSide Besieged(Character asker, Town town)
    {
        if (IsRevenge(asker, town) && Rules.Characters.Find(town.Besieger) is { } besieger)
            return FightSide.Of(besieger) with { IsPlayed = false };
        return AtTheGate(town);
    }

    FightSide AtTheGate(Town town)
    {
        var garrison = GarrisonOf(town);
        return town.Owner == null ? garrison : garrison with { People = [town.Owner.Person, .. garrison.People.Take(Seats - 1)] };
    }

    /// <summary>
    /// How strong they are together, and the best of them. Most cities are held by their own people, who are equals. A family's home can only
    /// be besieged.
    /// </summary>
    (int All, int Strongest) StrengthOf(Town town)
    {
        var people = (town.IsHome ? AtTheGate(town) : GarrisonOf(town)).People;
        if (town.Owner != null) return Together(people);
        if (!locals.TryGetValue(people[0].m_uXiuZhenExp, out int one)) locals[people[0].m_uXiuZhenExp] = one = Calculate.getFT(people[0]);
        return ((int)(one * StandingIn(town)), 0); // whoever comes second sees that they are hurt
    }

    /// <summary>Those who have always lived there are as strong as their world allows, and as their city can feed. Whoever came a few days ago can win a village.</summary>
    M_PData LocalOf(Town town, int number)
    {
        int realm = Data.Number($"SELECT cap FROM world WHERE id = {town.World}");
        var person = SiegeTrial.Local(XiuLianJingJie.GI().getSubJJ4Idx(realm * StepsOfRealm).to * town.Row.Prosperity / 100.0 * (town.Row.isVillage ? Villagers : 1));
        person.isFeMale = number == 2;
        person.m_sTouXiang = number == 1 ? Local // he is on the city's card
            : VK_TouXiang.GI().Apart(VK_TouXiang.GI().Of($"{town.Row.name}{number}", person.isFeMale, person.m_uAge), FacesIn(town.World));
        return person;
    }

    /// <summary>Friends who fight side by side know each other's faces.</summary>
    List<string> FacesIn(int world) =>
        [.. (from player in Rules.Here let one = Rules.Characters.Here(player.Character) where one?.World == world select one.Person.m_sTouXiang).Distinct()];

    WS_FreeGetB_GetPD_RC Look(Deed deed, WS_FreeGetB_GetPD_C ask)
    {
        var town = City(deed.Me, ask.pos);
        var side = Siege.StartsWith(ask.type, StringComparison.Ordinal) && ask.type.Length > 0 ? Besieged(deed.Me, town) : GarrisonOf(town);
        var seen = (side.People.ElementAtOrDefault(ask.at) is { } asked && asked.getName() == ask.n ? asked : side.People.FirstOrDefault(one => one.getName() == ask.n))
            ?? throw Rules.Words.No("找不到人");
        return new()
        {
            name = ask.n,
            face = seen.m_sTouXiang,
            isFeMale = seen.isFeMale,
            x = (int)seen.m_uXiuZhenExp,
            b = (int)seen.m_uBodyExp,
            x_zz = seen.m_uX_ZhiZi,
            b_zz = seen.m_uB_ZhiZi,
            zy = side.Leader?.Camp ?? 0
        };
    }

    /// <summary>Somebody grown goes to hold a city, and leaves the one where he was.</summary>
    WS_FreeB_PaiQianRC Send(Deed deed, WS_FreeB_PaiQianC ask)
    {
        var (me, companion, town) = (deed.Me, deed.Companion(ask.n), City(deed.Me, ask.to));
        if (companion.toPD(deed.Person).m_uAge < Romance.AdultAge) throw new Refused("他还没有长大，守不了城。");
        if (town.Owner?.Id != me.Id) throw new Refused("这座城不是你的。");
        if (Data.Number($"SELECT count(*) FROM garrison WHERE c = {me.Id} AND pos = {town.Pos} AND name <> {ask.n}") >= Seats)
            throw Rules.Words.No("人数已满");
        string? before = Data.First($"SELECT pos FROM garrison WHERE c = {me.Id} AND name = {ask.n}", row => row.GetString(0));
        Data.Change($"INSERT OR REPLACE INTO garrison (c, name, pos) VALUES ({me.Id}, {ask.n}, {town.Pos})");
        me.Faction.dicPD_Name[ask.n] = town.Pos;
        foreach (var held in new[] { before, town.Pos }.OfType<string>().Distinct().Select(pos => City(me, pos)))
            Show(deed.Call, held); // whoever thinks of attacking reads how strong it is
        return new() { n = ask.n, to = ask.to };
    }

    // Taking it.

    WS_BattleAtkCityRC Strike(Deed deed, WS_BattleAtkCityC ask)
    {
        var (me, town, isSiege) = (deed.Me, City(deed.Me, ask.pos), ask.type == Siege);
        if (!isSiege && ask.type != Attack) throw Rules.Words.No("找不到人");
        if (Forbids(me, town, isSiege) is { } reason) throw new Refused(reason);
        deed.Spend(Effort);
        var (end, record) = Rules.Fights.FightOut(Plan(me, town, isSiege));
        string told = ask.type;
        if (end.IsLeftWin)
        {
            if (!isSiege) Take(deed, town, end.Id);
            else if (IsRevenge(me, town)) Free(deed, town);
            else if (town.BesiegedAt + Remembered > Now && town.BesiegedAt > 0)
            {
                BeatOut(deed, town, end.Id);
                told = Attack; // only now the city is his
            }
            else Besiege(deed, town, end.Id);
        }
        else if (town.Owner == null) Weary(deed, town, end);
        else if (town.Owner.Id != me.Id) TellCamp(deed, town, town.Owner, "城守住");
        else if (Rules.Characters.Find(town.Besieger) is { } besieger) Inform(deed, besieger, Rules.Words.News("围没散", town.Row.name, me.NameWithHouse));
        deed.Call.IsSecret = true;
        var answers = Rules.Maps.Of(MapPart.Cities).Menus.m_oData.data.Values.Where(node => node.rewardName?.Contains(told) == true);
        record.sFuBenToID = (IsRevenge(me, town) ? answers.LastOrDefault() : answers.FirstOrDefault())?.id; // one's own city has an answer of its own, behind the others
        return new() { recData = G_Fun.getObToJosn(record) };
    }

    /// <summary>He has lost, but not for nothing, if he has hurt them.</summary>
    void Weary(Deed deed, Town town, FightEnd end)
    {
        const double scratch = 0.1;
        double before = StandingIn(town);
        double standing = Math.Max(scratch, end.RightHealth * Math.Ceiling(before)); // the last of both sides may fall together, and somebody has to hold the city
        if (standing > before - scratch) return;
        bool isMoreDown = Math.Ceiling(standing) < Math.Ceiling(before);
        var (_, until, by) = weary.GetValueOrDefault((town.World, town.Pos), (0, Now + Hour, []));
        if (isMoreDown) until = Now + Hour; // a scratch keeps nobody down for longer
        weary[(town.World, town.Pos)] = (standing, until, [.. by, deed.Me.Id]);
        Show(deed.Call, town);
        deed.Call.Tell(deed.Call.Account, TextMessages.Said, new()
        {
            text = isMoreDown ? Rules.Words.News("守军倒下", town.Row.name, Numerals.Count(DownIn(town))) : Rules.Words.News("守军挂彩", town.Row.name, Told(until - Now)),
        });
    }

    /// <summary>How long somebody still lies there.</summary>
    static string Told(int seconds) => seconds >= Hour ? "一个钟头" : $"{Numerals.Count((seconds + Minute - 1) / Minute)}分钟";

    /// <summary>Whoever was beaten an hour ago stands at the gate again.</summary>
    public void Pass()
    {
        foreach (var (place, _) in weary.Where(one => Now >= one.Value.Until).ToList())
        {
            weary.Remove(place);
            Rules.Happen(call => Show(call, Read(place.World, table.Find(city => city.getPosS() == place.Pos)!)));
        }
    }

    string? Forbids(Character me, Town town, bool isSiege) =>
        IsOut(me) ? "你游戏已经结束。"
        : IsRevenge(me, town) && isSiege ? null
        : town.Owner?.Camp == me.Camp ? "此地已经归属我方。"
        : !Reaches(me, town.Pos) ? "该据点无法连接到你的家族据点。"
        : HasTruce(town) || IsSpared(town) ? "此地免战。"
        : town.IsHome && !isSiege ? "家族据点只能围攻。"
        : !town.IsHome && isSiege ? "此地直接进攻即可。"
        : null;

    /// <summary>His home, and whatever lies beside the land of his camp that hangs together with it.</summary>
    bool Reaches(Character me, string pos)
    {
        if (me.Home == pos) return true;
        var ours = Data.All(
            $"SELECT pos FROM city JOIN character ON character.id = owner WHERE city.world = {me.World} AND camp = {me.Camp}",
            row => row.GetString(0))
            .ToHashSet();
        HashSet<string> land = [me.Home];
        var open = new Queue<string>(land);
        while (open.TryDequeue(out string? at))
            foreach (string next in ShiLiMa.Around(PlaceKey.Cell(at)))
                if (next == pos) return true;
                else if (ours.Contains(next) && land.Add(next)) open.Enqueue(next);
        return false;
    }

    void Take(Deed deed, Town town, int battle)
    {
        if (weary.TryGetValue((town.World, town.Pos), out var left))
            foreach (int id in left.By)
                if (Rules.Characters.Find(id) is { } helper && helper.Id != deed.Me.Id && helper.Camp == deed.Me.Camp)
                    Inform(deed, helper, Rules.Words.News(Worded("合力打下", town), deed.Me.Name, town.Row.name));
        Give(town, deed.Me);
        Tell(deed, town, new() { b_id = battle });
    }

    /// <summary>The city has another owner; whoever held it goes home.</summary>
    void Give(Town town, Character? owner)
    {
        weary.Remove((town.World, town.Pos));
        Data.Change(
            $"INSERT INTO city (world, id, pos, owner) VALUES ({town.World}, {town.Row.id}, {town.Pos}, {owner?.Id}) ON CONFLICT DO UPDATE SET owner = {owner?.Id}");
        Data.Change(
            $"INSERT INTO harvest (world, pos, since) VALUES ({town.World}, {town.Pos}, {Now}) ON CONFLICT DO UPDATE SET since = {Now}");
        if (town.Owner is { } loser)
        {
            Data.Change($"DELETE FROM garrison WHERE c = {loser.Id} AND pos = {town.Pos}");
            foreach (string name in loser.Faction.dicPD_Name.Where(one => one.Value == town.Pos).Select(one => one.Key).ToList())
                loser.Faction.dicPD_Name[name] = loser.Home;
            if (town.IsHome) Data.Change($"DELETE FROM siege WHERE c = {loser.Id}");
        }
        if (owner != null) Rules.Lands.MoveIn(owner, town.Pos);
        if (owner?.Home == town.Pos) Data.Change($"INSERT OR REPLACE INTO siege (c, since) VALUES ({owner.Id}, {Now})");
    }

    void Besiege(Deed deed, Town town, int battle)
    {
        Data.Change($"UPDATE siege SET by = {deed.Me.Id}, t = {Now} WHERE c = {town.Owner!.Id}");
        Tell(deed, town, new() { b_id = battle, isPreEnd = true });
    }

    void Free(Deed deed, Town town)
    {
        Data.Change($"UPDATE siege SET by = NULL, t = 0 WHERE c = {deed.Me.Id}");
        Show(deed.Call, town);
        TellCamp(deed, town, deed.Me, "城打回");
        if (Rules.Characters.Find(town.Besieger) is { } besieger) Inform(deed, besieger, Rules.Words.News("围散了", town.Row.name));
    }

    /// <summary>The family has lost its home for good. Whatever else it had stands free.</summary>
    void BeatOut(Deed deed, Town town, int battle)
    {
        var loser = town.Owner!;
        Data.Change($"INSERT OR REPLACE INTO beaten (c) VALUES ({loser.Id})");
        Give(town, deed.Me);
        SetFree(deed.Call, loser);
        Tell(deed, town, new() { b_id = battle, isEnd = true });
    }

    /// <summary>Somebody goes for good. Those who still play in his world see that his cities have nobody any more.</summary>
    public void SetFree(Call call, Character who)
    {
        foreach (var town in table.Select(row => Read(who.World, row)).Where(town => town.Owner?.Id == who.Id).ToList())
        {
            Give(town, null);
            Show(call, town);
        }
    }

    /// <summary>Somebody who held his city for him is gone.</summary>
    public void Show(Deed deed, string pos) => Show(deed.Call, City(deed.Me, pos));

    /// <summary>Everybody of the world sees whose the city is now, and who holds it.</summary>
    void Show(Call call, Town town)
    {
        var held = Read(town.World, town.Row);
        var (strength, strongest) = StrengthOf(held);
        var change = new WS_FreeChangeCityC
        {
            pos = town.Pos,
            name = held.Owner?.FactionName ?? "",
            defend = [.. Names(GarrisonOf(held))],
            slei = TruceOf(held),
            people = Rules.Lands.PeopleOf(town.World, town.Pos),
            strength = strength,
            strongest = strongest,
            zy = held.Owner?.Camp ?? 0,
            isHome = held.IsHome
        };
        foreach (var player in Rules.Here)
            if (Rules.Characters.Here(player.Character)?.World == town.World) call.Tell(player.Account, SiegeMessages.Changed, change);
    }

    /// <summary>They read who did it, too; and whoever has lost his last one reads that before he reads that it is over for him.</summary>
    void Tell(Deed deed, Town town, ChatRC_One4AtkCity news)
    {
        (news.n, news.pd_id, news.pos) = (deed.Me.Name, deed.Me.Account, town.Pos);
        (news.o_n, news.def_pd_id) = (town.Owner?.Name ?? "", town.Owner?.Account ?? 0);
        (news.zy, news.def_zy) = (deed.Me.Camp, town.Owner?.Camp ?? 0);
        Rules.Chat.TellCity(deed.Call, town.World, news, town.Owner);
        if (!news.isPreEnd)
        {
            TellCamp(deed, town, deed.Me, "城打下");
            Rules.Chat.TellHome(deed.Call, deed.Me, Worded("底下打城", town), town.Row.name);
            if (town.Owner != null) Rules.Chat.TellHome(deed.Call, town.Owner, Worded("底下丢城", town), town.Row.name);
        }
        TellCamp(deed, town, town.Owner, news.isPreEnd ? "城被攻" : "城丢了");
        Show(deed.Call, town);
    }

    /// <summary>A village has neither gates nor keys.</summary>
    static string Worded(string what, Town town) => town.Row.isVillage ? what + "-村" : what;

    /// <summary>Whoever stands on the same side reads how the city fares, and whose it is reads it in his log, too.</summary>
    void TellCamp(Deed deed, Town town, Character? who, string what)
    {
        if (who == null) return;
        string news = Rules.Words.News(Worded(what, town), town.Row.name, deed.Me.NameWithHouse);
        Rules.Chat.AnnounceCamp(deed.Call, who, news);
        if (who != deed.Me) Inform(deed, who, news);
    }

    /// <summary>He reads it where he is. To whoever isn't here a letter goes up the ladder, too: nobody knows where he comes back.</summary>
    void Inform(Deed deed, Character who, string news)
    {
        Rules.Chat.Inform(deed.Call, who, news);
        if (!deed.Call.IsPlayed(who) && Rules.Characters.Find(Rules.Homes.ParentOf(who.Account)) is { } parent && parent.Id != who.Id)
            Rules.Chat.Inform(deed.Call, parent, news);
    }
}
