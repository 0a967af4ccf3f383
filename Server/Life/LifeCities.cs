namespace Varnok.Server;

/// <summary>What the cities of the other realm yield to those who hold them.</summary>
sealed class LifeCities : LifeRoom
{
    const int Fullest = 40, Share = 10;
    const double OfCamp = 0.01;
    const string Coins = "铜钱";

    readonly Dictionary<string, ExploreCityPosD_One> table = Realms.ReadCities().data.ToDictionary(city => city.Key, city => city.Value);

    public LifeCities(Rules rules, Answers answers) : base(rules, answers)
    {
        Quietly(FactionMessages.Income, Earn);
        On(FactionMessages.Yields, (deed, ask) => new() { list = Yields(deed.Me, ask.type) });
        On(FactionMessages.Dig, Dig);
    }

    List<string> Of(Character owner) => Data.All($"SELECT id FROM city WHERE owner = {owner.Id}", row => row.GetString(0));

    /// <summary>Coins that a city brings in a year.</summary>
    int AYear(Character owner, string city) => Rules.Lands.CoinsOfYear(owner.World, table[city].getPosS());

    /// <summary>
    /// The part of a day for which a city owes its owner something: since he asked last, but never more than a day, and nothing
    /// of the time when another one had it.
    /// </summary>
    double DaysOf(Character who, string pos, int last) =>
        DaysSince(Math.Max(last, Data.Number($"SELECT since FROM harvest WHERE world = {who.World} AND pos = {pos}")));

    double DaysSince(int t) => Math.Clamp(Now - t, 0, Day) / (double)Day;

    /// <summary>What has come in since the last time.</summary>
    WS_FreeSL_GetCityAddRC Earn(Deed deed, WS_FreeSL_GetCityAddC ask)
    {
        var (me, cities) = (deed.Me, Of(deed.Me));
        int since = Data.All($"SELECT t FROM tax WHERE c = {me.Id}", row => row.GetInt32(0)) is [var last] ? last : Now;
        Data.Change($"INSERT OR REPLACE INTO tax (c, t) VALUES ({me.Id}, {Now})");
        var days = cities.ConvertAll(city => DaysOf(me, table[city].getPosS(), since));
        int coins = (int)(cities.Zip(days, (city, part) => AYear(me, city) * part).Sum() / 2);
        var reply = new WS_FreeSL_GetCityAddRC { IsC = ask.IsC, nowT = Now, addNum = coins, addLS = Math.Floor((days.Sum() * 100) + Manage.Next(0f, 1f)) / 100 };
        me.Person.m_uTongQian += coins;
        if (reply.addLS > 0)
        {
            me.Person.addGoods4Bag(Stones, reply.addLS);
            SendHome(me, reply.addLS);
        }
        deed.Call.Tell(me.Account, ValueMessages.Coins, new() { now = me.Person.m_uTongQian }); // whoever watched the clock has counted ahead
        if (since < Now && me.Camp != 0) reply.addWH_LS = ShareOfCamp(deed, since);
        return reply;
    }

    /// <summary>Of what his land gives somebody a tenth more goes into the basket at home.</summary>
    void SendHome(Character who, double stones) =>
        Rules.Economy.Put(Rules.Characters.Find(Rules.Homes.ParentOf(who.Account))!, LifeEconomy.Children, stones / Share);

    /// <summary>The land's element stones go to its people, as each is strong.</summary>
    OrderedDictionary<string, double> ShareOfCamp(Deed deed, int since)
    {
        var (me, got) = (deed.Me, new OrderedDictionary<string, double>());
        double part = me.Power / Math.Max(
            1.0, Data.All($"SELECT total(power) FROM character WHERE world = {me.World} AND camp = {me.Camp}", row => row.GetDouble(0))[0]);
        int cap = Data.Number($"SELECT cap FROM world WHERE id = {me.World}");
        var own = Of(me).ConvertAll(city => table[city].getPosS());
        foreach (var (element, stock) in Data.All(
                $"SELECT element, stock FROM camp WHERE world = {me.World} AND zy = {me.Camp}", row => (row.GetString(0), row.GetInt32(1))))
        {
            var veins = Rules.Lands.VeinsOf(me.World, me.Camp, element).Places;
            double land = (stock * DaysSince(since)) + (veins.Sum(pos => DaysOf(me, pos, since)) * Lands.Vein);
            double due = Math.Max(land * OfCamp * part, veins.Intersect(own).Sum(pos => DaysOf(me, pos, since))); // whoever holds a vein has a stone of it each day
            int whole = (int)(due + Manage.Next(0f, 1f)); // what is left of one is given by lot
            if (whole == 0) continue;
            string stone = ManageExplains.getWH_LS_Name(element, cap);
            deed.Call.Give(me, stone, whole, isSaidElsewhere: true);
            got[stone] = whole;
        }
        return got;
    }

    double Pile(Character owner, string city) =>
        Data.All(
            $"SELECT stones, t FROM pile WHERE world = {owner.World} AND id = {city}",
            row => row.GetDouble(0) + ((Now - row.GetInt32(1)) / (double)Day)) is [var grown]
            ? Math.Clamp(grown, 0, Fullest)
            : Fullest;

    double Left(Character owner, string city, string type) => type == Coins ? AYear(owner, city) : Pile(owner, city);

    List<WS_FreeSL_GetCityLS_RC_One> Yields(Character owner, string type) =>
        Of(owner).ConvertAll(city => new WS_FreeSL_GetCityLS_RC_One
        {
            n = table[city].name,
            pos = table[city].getPosS(),
            lave = Left(owner, city, type)
        });

    /// <summary>Nobody has dug up coins there today.</summary>
    bool IsFresh(Character owner, string city) =>
        Data.Number($"SELECT dug FROM harvest WHERE world = {owner.World} AND pos = {table[city].getPosS()}") != Rules.Clock.Today;

    WS_FreeSL_GetWaJueLS_RC Dig(Deed deed, WS_FreeSL_GetWaJueLS_C ask)
    {
        if (ask.type is not (Stones or Coins)) throw Rules.Words.No("找不到人");
        var (me, cities) = (deed.Me, Of(deed.Me));
        if (cities.Count == 0) throw new Refused("你还没有自己的城。");
        if (ask.type == Coins) cities.RemoveAll(city => !IsFresh(me, city));
        if (cities.Count == 0) throw Rules.Words.No("已领过");
        deed.Count(DoneToday.Dug + ask.type, 1);
        deed.Spend(1);
        double found = cities.Sum(city => Left(me, city, ask.type)) / Share;
        if (ask.type == Coins)
        {
            deed.Person.m_uTongQian += (int)found;
            foreach (string city in cities)
                Data.Change($"""
                    INSERT INTO harvest (world, pos, since, dug) VALUES ({me.World}, {table[city].getPosS()}, 0, {Rules.Clock.Today})
                    ON CONFLICT DO UPDATE SET dug = {Rules.Clock.Today}
                    """);
        }
        else
        {
            foreach (string city in cities)
                Data.Change(
                    $"INSERT OR REPLACE INTO pile (world, id, stones, t) VALUES ({me.World}, {city}, {Pile(me, city) * (Share - 1) / Share}, {Now})");
            deed.Gain(Math.Round(found, 2));
            SendHome(me, found);
        }
        return new();
    }
}
