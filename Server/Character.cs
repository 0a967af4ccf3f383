namespace Varnok.Server;

/// <summary>
/// Somebody who lives in one of the worlds: his rows as a save that the game's rules understand. What they change is written
/// back row by row; nothing is ever taken over from a game.
/// </summary>
sealed class Character
{
    public const string Stones = "灵石";
    const int PointEvery = 30 * 60;
    public const int MostPoints = 24;

    /// <summary>No two forged pieces of a world have the same number, whoever owns them later.</summary>
    const int PiecesOfOne = 10_000;
    const string Pieces = "件";

    Row row;
    int pointsT, realm, pieces;
    string sheet = "", role = "";
    readonly Dictionary<string, string> bag = [], family = [], memories = [], friends = [];

    /// <summary>What the table holds in columns of its own.</summary>
    sealed record Row(
        double Exp, double Body, double Coins, double Stones, double Points, int PointsT, int Place, int Practised, int Camp, string Base,
        string Name, int Born);

    Character(Statement at)
    {
        (Id, Account, Kind, World, Started, Born) =
            (at.Int("id"), at.Int("account"), (SaveDataE)at.Int("kind"), at.Int("world"), at.Int("started"), at.Int("born"));
        row = new(
            at.Real("exp"), at.Real("body"), at.Real("coins"), at.Real("stones"), at.Real("points"), at.Int("points_t"),
            at.Int("place"), at.Int("practised"), at.Int("camp"), at.Text("base")!, at.Text("name")!, Born);
        (Place, Practised, Camp, Power) = (row.Place, row.Practised, row.Camp, at.Int("power"));
        sheet = at.Text("sheet")!;
        var person = G_Fun.getObFromJosn<M_PData>(sheet)!;
        (person.m_uXiuZhenExp, person.m_uBodyExp, person.m_uTongQian) = (row.Exp, row.Body, row.Coins);
        (person.m_bIsPlayer, person.m_uXingDongLi, pointsT) = (true, row.Points, row.PointsT);
        (person.SurName, person.Name, person.fullName) = ("", row.Name, row.Name);
        Save = new SaveData { db_id = Account, sd_type = (int)Kind, m_oPlayer = person, m_oBirthT = Born };
        // The base camp tells a game that this character has been set up.
        Save.m_dicShiLiD[at.Text("nick") ?? row.Name] = new ShiLiData { BaseCampPosS = row.Base };
        realm = Realm;
        (IsNative, Arrived) = (at.Int("is_native") == 1, at.Int("arrived"));
    }

    public int Id { get; }
    public int Account { get; }
    public SaveDataE Kind { get; }

    /// <summary>The world in which he lives, and when it began.</summary>
    public int World { get; }
    public int Started { get; }
    public int Born { get; private set; }

    /// <summary>Since when he is there; an heir since his birth.</summary>
    public int Arrived { get; private set; }

    /// <summary>He has always lived there, and nobody has ever played him.</summary>
    public bool IsNative { get; }

    /// <summary>How old he is in years of his world.</summary>
    public int AgeAt(int now) => (now - Born) / Homes.Year;

    /// <summary>The part of the map.</summary>
    public int Place { get; set; }

    /// <summary>When he was last given what time has brought him.</summary>
    public int Lived { get; set; }

    /// <summary>Up to when his practice has been paid.</summary>
    public int Practised { get; set; }

    /// <summary>1 the righteous, -1 the evil, 0 none.</summary>
    public int Camp { get; set; }

    /// <summary>His strength with everybody who follows him.</summary>
    public int Power { get; private set; }

    /// <summary>He has left the worlds: nothing is written down of him any more.</summary>
    public bool IsGone { get; set; }

    public SaveData Save { get; }

    public M_PData Person => Save.m_oPlayer!;

    /// <summary>Somebody else whom he is in a dungeon; null while he is himself.</summary>
    public SaveData? Role { get; set; }

    /// <summary>Whom he plays.</summary>
    public SaveData Playing => Role ?? Save;

    public string Name => Person.getName();

    /// <summary>Where his family lives.</summary>
    public string Home => row.Base;

    /// <summary>His faction and where its people are, and the name under which the cities know it.</summary>
    public ShiLiData Faction => Save.m_dicShiLiD.First().Value;
    public string FactionName => $"{House}_{Account}";

    /// <summary>His family, after whoever founded it.</summary>
    public string House => Save.m_dicShiLiD.First().Key;

    /// <summary>What he is called among those who know only his house.</summary>
    public string NameWithHouse => House != Name ? $"{House}家的{Name}" : Name;

    public static Character? Read(Database data, int id)
    {
        var character = data.First($"""
            SELECT character.id, account, character.kind, world, started, born, arrived, exp, body, coins, stones, points, points_t,
              place, practised, camp, name, power, sheet, base,
              (SELECT nick.name FROM nick JOIN account ON account.id = nick.account AND account.area = nick.area
                WHERE account.id = character.account) AS nick,
              (SELECT issued = 0 FROM account WHERE account.id = character.account) AS is_native
            FROM character JOIN world ON world.id = character.world WHERE character.id = {id}
            """, row => new Character(row));
        if (character == null) return null;
        foreach (var (key, text) in data.All($"SELECT key, data FROM bag WHERE c = {id} ORDER BY rowid", Pair))
            character.Person.m_dicGoodsNum[key] = G_Fun.getObFromJosn<GoodsInfoData>(character.bag[key] = text)!;
        foreach (var (name, text) in data.All($"SELECT name, data FROM person WHERE c = {id} ORDER BY rowid", Pair))
            character.Save.m_dicPD_SD[name] = G_Fun.getObFromJosn<PD_SD>(character.family[name] = text)!;
        foreach (var (name, text) in character.family) character.Faction.AddPD(name, character.row.Base);
        foreach (var (name, pos) in data.All($"SELECT name, pos FROM garrison JOIN person USING (c, name) WHERE c = {id}", Pair))
            character.Faction.dicPD_Name[name] = pos;
        LifeGuests.Recall(data, id, character.Save);
        foreach (string memory in data.All($"SELECT text FROM flag WHERE c = {id}", row => row.GetString(0)))
            character.Save.AddFuBenCondi(character.memories[memory] = memory);
        foreach (var (name, n) in data.All($"SELECT name, n FROM friendship WHERE c = {id}", row => (row.GetString(0), row.GetDouble(1))))
        {
            character.Save.SaveFriend(name, n);
            character.friends[name] = G_Fun.getObToJosn(n);
        }
        if (data.First($"SELECT own FROM run WHERE c = {id} AND own IS NOT NULL", row => row.GetString(0)) is { } own)
            character.Role = G_Fun.getObFromJosn<SaveData>(character.role = own);
        character.pieces = data.Number($"SELECT n FROM daily WHERE c = {id} AND day = 0 AND key = {Pieces}");
        character.Save.m_oLQ_Num = (id * PiecesOfOne) + character.pieces;
        if (character.row.Stones > 0) character.Person.m_dicGoodsNum[Stones] = new() { num = character.row.Stones, lv = 1, baseN = Stones };
        return character;

        static (string, string) Pair(Statement row) => (row.GetString(0), row.GetString(1));
    }

    /// <summary>He is this person from now on.</summary>
    public void Become(M_PData person, int? born = null)
    {
        if (born is { } birth) Save.m_oBirthT = Born = Arrived = birth;
        (person.m_bIsPlayer, person.m_uXingDongLi) = (true, Person.m_uXingDongLi);
        person.flushHPMP(); // he may be ten times the man by now, and wounds are counted in what is left
        Save.m_oPlayer = person;
    }

    /// <summary>Whatever somebody owned belongs to his heir, on top of what that one has of the same; and what he could do, the heir can.</summary>
    public static void Bequeath(M_PData old, M_PData heir)
    {
        foreach (var (key, goods) in old.m_dicGoodsNum)
            if (!heir.m_dicGoodsNum.TryAdd(key, goods)) heir.m_dicGoodsNum[key].num += goods.num;
        foreach (var (type, arts) in old.m_dicPD_BagWG)
            foreach (var art in arts)
            {
                heir.AddWuGong4Bag(type, art.lsName, art.lsLV, null);
                var known = heir.getWGData(art.lsName)!;
                if ((art.lsLV, art.exp).CompareTo((known.lsLV, known.exp)) > 0) (known.lsLV, known.exp) = (art.lsLV, art.exp);
            }
        foreach (var (name, skill) in old.m_oZM_SK.m_oDic)
            if (skill.lv > heir.getZM_SK_LV(name)) heir.m_oZM_SK.m_oDic[name] = skill;
        foreach (var (element, points) in old.m_oWH_D.m_oDic) heir.m_oWH_D.m_oDic[element] = Math.Max(points, heir.GetWH(element));
        heir.m_oWH_D.m_oExp += old.m_oWH_D.m_oExp;
        (heir.m_oLS.ld_sld, heir.m_oLS.lq_sld) = (Math.Max(old.m_oLS.ld_sld, heir.m_oLS.ld_sld), Math.Max(old.m_oLS.lq_sld, heir.m_oLS.lq_sld));
        heir.m_oJD.m_uPJ_Num = Math.Max(old.m_oJD.m_uPJ_Num, heir.m_oJD.m_uPJ_Num); // what was pondered; what it is spent on is up to him
    }

    /// <summary>Fees leave hundredths of a stone, and nothing smaller.</summary>
    public static void CountStones(M_PData person)
    {
        if (person.m_dicGoodsNum.GetValueOrDefault(Stones) is { } stones) stones.num = Math.Round(stones.num, 2);
    }

    /// <summary>Time has brought him action points of which his game doesn't know yet.</summary>
    public bool HasRested { get; set; }

    /// <summary>Gives the action points that time has brought.</summary>
    public void Rest(int now)
    {
        Age(now);
        (pointsT, Practised) = (Math.Min(pointsT, now), Math.Min(Practised, now)); // the clock may have been ahead
        int came = (now - pointsT) / PointEvery;
        if (came <= 0) return;
        pointsT += came * PointEvery;
        double before = Person.m_uXingDongLi;
        Person.m_uXingDongLi = Math.Max(before, Math.Min(MostPoints, before + came));
        HasRested |= Person.m_uXingDongLi > before;
    }

    /// <summary>The years go by for him and his family. Whoever left home as a child grows up where he is.</summary>
    public void Age(int now)
    {
        Save.PassTime(Started, now);
        if (Role == null && Person.m_sTouXiang is [_, '小', ..])
            Person.m_sTouXiang = VK_TouXiang.At(Person.isFeMale, Math.Min(AgeAt(now), VK_TouXiang.OldestAbove), Person.m_sTouXiang);
    }

    /// <summary>Somebody of his family or party, as old as in his own world, whoever asks.</summary>
    public M_PData Revive(string name)
    {
        using var _ = new InCharge(Save, Place);
        return ManagePerson.GI().Revive(Save.m_dicPD_SD[name], Person);
    }

    /// <summary>How far his cultivation has come.</summary>
    public int Realm => XiuLianJingJie.GI().CultivationRealm(Person).JJ_Idx;

    /// <summary>The save as a game gets it, with today's date.</summary>
    public string ToText(int now)
    {
        HasRested = false;
        Age(now);
        return G_Fun.getObToJosn(Save);
    }

    /// <summary>Writes what has changed, and nothing else. Answers the realm that he has newly reached.</summary>
    public int? Keep(Database data)
    {
        if (IsGone) return null;
        Save.m_oListAddText.Clear(); // what the rules said to nobody
        Role?.m_oListAddText.Clear();
        var person = Person;
        string nowSheet = SheetOf(person);
        var now = RowNow;
        bool hasChanged = now != row || nowSheet != sheet;
        if (hasChanged)
            data.Change($"""
                UPDATE character
                SET exp = {now.Exp}, body = {now.Body}, coins = {now.Coins}, stones = {now.Stones}, points = {now.Points},
                  points_t = {now.PointsT}, place = {now.Place}, practised = {now.Practised}, camp = {now.Camp}, name = {now.Name},
                  born = {Born}, arrived = {Arrived}
                WHERE id = {Id}
                """);
        if (nowSheet != sheet) data.Change($"UPDATE character SET sheet = {nowSheet} WHERE id = {Id}");
        (row, sheet) = (now, nowSheet);
        hasChanged |= KeepRows(bag, person.m_dicGoodsNum.Where(goods => goods.Key != Stones),
            (key, text) => data.Change($"INSERT INTO bag (c, key, data) VALUES ({Id}, {key}, {text}) ON CONFLICT DO UPDATE SET data = excluded.data"),
            key => data.Change($"DELETE FROM bag WHERE c = {Id} AND key = {key}"));
        hasChanged |= KeepRows(family, Save.m_dicPD_SD,
            (name, text) => data.Change($"INSERT INTO person (c, name, data) VALUES ({Id}, {name}, {text}) ON CONFLICT DO UPDATE SET data = excluded.data"),
            name => data.Change($"DELETE FROM person WHERE c = {Id} AND name = {name}"));
        if (hasChanged) KeepPower(data);
        KeepRows(memories, Save.getFuBenCondi().Select(memory => KeyValuePair.Create(memory, memory)),
            (memory, _) => data.Change($"INSERT OR REPLACE INTO flag (c, text) VALUES ({Id}, {memory})"),
            memory => data.Change($"DELETE FROM flag WHERE c = {Id} AND text = {memory}"));
        KeepRows(friends, Save.m_dicD.Select(friend => KeyValuePair.Create(friend.Key, friend.Value.m_uFriend)),
            (name, _) => data.Change($"INSERT OR REPLACE INTO friendship (c, name, n) VALUES ({Id}, {name}, {Save.m_dicD[name].m_uFriend})"),
            name => data.Change($"DELETE FROM friendship WHERE c = {Id} AND name = {name}"));
        if (Save.m_oLQ_Num - (Id * PiecesOfOne) is var made && made != pieces)
            data.Change($"INSERT OR REPLACE INTO daily (c, day, key, n) VALUES ({Id}, 0, {Pieces}, {pieces = made})");
        if (Role == null) role = ""; // the next one is written down anew, however much he is like this one
        else if (G_Fun.getObToJosn(Role) is var own && own != role)
            data.Change($"UPDATE run SET own = {role = own} WHERE c = {Id}");
        int before = realm;
        return (realm = Realm) > before ? realm : null;
    }

    /// <summary>What he wears and who follows him counts as well. The boards are kept in this order: it is written only when it is another.</summary>
    void KeepPower(Database data)
    {
        int before = Power;
        using (new InCharge(Save, Place)) Power = Person.getTeamFT();
        if (Power != before) data.Change($"UPDATE character SET power = {Power} WHERE id = {Id}");
    }

    Row RowNow => new(
        Person.m_uXiuZhenExp, Person.m_uBodyExp, Person.m_uTongQian, Person.getLS_Num(), Person.m_uXingDongLi, pointsT, Place,
        Practised, Camp, row.Base, Name, Born);

    /// <summary>Does the file know him just as he is? A dungeon's other person is read again, to be sure.</summary>
    public bool IsAsKept =>
        !IsGone && Role == null && RowNow == row && Save.m_oLQ_Num - (Id * PiecesOfOne) == pieces && SheetOf(Person) == sheet
        && AreKept(bag, Person.m_dicGoodsNum.Where(goods => goods.Key != Stones)) && AreKept(family, Save.m_dicPD_SD)
        && memories.Keys.ToHashSet().SetEquals(Save.getFuBenCondi())
        && AreKept(friends, Save.m_dicD.Select(friend => KeyValuePair.Create(friend.Key, friend.Value.m_uFriend)));

    static bool AreKept<T>(Dictionary<string, string> kept, IEnumerable<KeyValuePair<string, T>> all)
    {
        int same = 0;
        foreach (var (key, one) in all)
            if (kept.GetValueOrDefault(key) == G_Fun.getObToJosn(one)) same++;
            else return false;
        return same == kept.Count;
    }

    /// <summary>Answers whether anything was another than before.</summary>
    static bool KeepRows<T>(
        Dictionary<string, string> kept, IEnumerable<KeyValuePair<string, T>> all, Action<string, string> write, Action<string> remove)
    {
        HashSet<string> gone = [.. kept.Keys];
        bool hasChanged = false;
        foreach (var (key, one) in all)
        {
            gone.Remove(key);
            string text = G_Fun.getObToJosn(one);
            if (kept.GetValueOrDefault(key) == text) continue;
            write(key, text);
            kept[key] = text;
            hasChanged = true;
        }
        foreach (string key in gone)
        {
            remove(key);
            kept.Remove(key);
        }
        return hasChanged || gone.Count > 0;
    }

    /// <summary>The person without what stands in columns and rows of its own.</summary>
    static string SheetOf(M_PData person)
    {
        var (exp, body, coins, points, goods) =
            (person.m_uXiuZhenExp, person.m_uBodyExp, person.m_uTongQian, person.m_uXingDongLi, person.m_dicGoodsNum);
        (person.m_uXiuZhenExp, person.m_uBodyExp, person.m_uTongQian, person.m_uXingDongLi, person.m_dicGoodsNum) = (0, 0, 0, 0, []);
        try { return G_Fun.getObToJosn(person); }
        finally
        {
            (person.m_uXiuZhenExp, person.m_uBodyExp, person.m_uTongQian, person.m_uXingDongLi, person.m_dicGoodsNum) =
                (exp, body, coins, points, goods);
        }
    }
}
