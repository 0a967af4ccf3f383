namespace Varnok.Server;

/// <summary>What makes the cities of a world differ: copper and spirit veins under some, and people who moved to others.</summary>
sealed class Lands
{
    /// <summary>Something is found near small places: three times copper, and a vein for each element of the world.</summary>
    const int Villages = 9, Mines = 3;

    /// <summary>Coins that a find of copper brings in a year, and stones that a vein adds to its camp's land.</summary>
    const int Copper = 50_000;
    public const int Vein = 1000;
    const string Coins = "铜钱", Followers = "随行人口";

    readonly Rules rules;
    readonly Dictionary<string, ExploreCityPosD_One> table = Realms.ReadCities().data.Values.ToDictionary(city => city.getPosS());

    public Lands(Rules rules)
    {
        this.rules = rules;
        foreach (var (world, elements) in Data.All(
                $"SELECT id, elements FROM world WHERE kind = 0 AND id NOT IN (SELECT world FROM find)",
                row => (row.GetInt32(0), row.GetString(1))))
            Lay(world, elements.Split(' '));
    }

    Database Data => rules.Data;

    /// <summary>Something that lies near a city. Copper has no element.</summary>
    sealed record Find(string Pos, string Element);

    /// <summary>What lies near the cities of a world, as far as a newer version still has them.</summary>
    List<Find> In(int world) =>
        Data.All($"SELECT pos, element FROM find WHERE world = {world} ORDER BY pos", row => new Find(row.GetString(0), row.GetString(1)))
            .FindAll(find => table.ContainsKey(find.Pos));

    /// <summary>Decides what will be found in a new world.</summary>
    public void Lay(int world, IEnumerable<string> elements)
    {
        var villages = table.Values.OrderBy(city => city.Population)
            .Take(Villages)
            .OrderBy(_ => Manage.Next(0, int.MaxValue))
            .Select(city => city.getPosS());
        foreach (var (pos, element) in villages.Zip(Enumerable.Repeat("", Mines).Concat(elements)))
            Data.Change($"INSERT INTO find (world, pos, element) VALUES ({world}, {pos}, {element})");
    }

    /// <summary>All finds as the map shows them.</summary>
    public FreeSpecialRes FindsOf(int world)
    {
        int cap = Data.Number($"SELECT cap FROM world WHERE id = {world}");
        var finds = new FreeSpecialRes();
        foreach (var (pos, element) in In(world))
        {
            var ((x, y), isCopper) = (PlaceKey.Cell(pos), element.Length == 0);
            int amount = isCopper ? Copper : Vein;
            finds.dic[pos] = new()
            {
                x = x,
                y = y,
                jj = cap,
                name = table[pos].name + (isCopper ? "铜矿" : $"{element}灵脉"),
                wh = element,
                AddKey = isCopper ? Coins : ManageExplains.getWH_LS_Name(element, cap),
                num = amount,
                initNum = amount,
            };
        }
        return finds;
    }

    /// <summary>Coins that a city brings in a year.</summary>
    public int CoinsOfYear(int world, string pos) =>
        (PeopleOf(world, pos) * table[pos].Prosperity / 4000 * 1000)
            + (Data.Number($"SELECT count(*) FROM find WHERE world = {world} AND pos = {pos} AND element = ''") * Copper);

    /// <summary>Where the camp holds veins of an element, and how much they add to the stones of its land.</summary>
    public (List<string> Places, int Stones) VeinsOf(int world, int camp, string element)
    {
        var places = Data.All($"""
            SELECT find.pos FROM find JOIN city USING (world, pos) JOIN character ON character.id = owner
            WHERE find.world = {world} AND camp = {camp} AND element = {element} ORDER BY find.pos
            """, row => row.GetString(0));
        return (places, places.Count * Vein);
    }

    /// <summary>How many live in a city: its own people and those who came.</summary>
    public int PeopleOf(int world, string pos) =>
        table[pos].Population + Data.Number($"SELECT people FROM moved WHERE world = {world} AND pos = {pos}");

    /// <summary>People follow somebody and wait for his first city.</summary>
    public void Follow(Character leader, int people) => rules.Limits.UseUp(leader, Followers, people);

    /// <summary>He has a city: whoever still follows him stays there, whatever becomes of him.</summary>
    public void MoveIn(Character leader, string pos)
    {
        int people = rules.Limits.Ever(leader, Followers);
        if (people == 0) return;
        Data.Change(
            $"INSERT INTO moved (world, pos, people) VALUES ({leader.World}, {pos}, {people}) ON CONFLICT DO UPDATE SET people = people + {people}");
        rules.Limits.UseUp(leader, Followers, -people);
    }
}
