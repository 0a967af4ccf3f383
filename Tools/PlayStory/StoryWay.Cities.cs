namespace Varnok.Tools;

// What a lord of cities does.
public abstract partial class StoryWay
{
    const int Companions = 4;

    /// <summary>The fates of a taken city.</summary>
    public static readonly string[] Policies = ["联合", "压制", "降服", "劫掠"];

    /// <summary>Asks friends to come along.</summary>
    protected void Gather(int today)
    {
        for (var i = 0; i < Companions && IsStill(today) && Visit("加入队伍", today); i++) { }
    }

    /// <summary>Coins that a city brings are best spent on those who hold it.</summary>
    protected void Fund(int today)
    {
        const double rich = 60000;
        while (IsStill(today) && Hands.Player.getTongQian() > rich && Visit(Hands.Taste.Next(2) == 0 ? "资助炼体" : "资助修真", today)) { }
    }

    /// <summary>Goes out to the land and asks a city for its gate.</summary>
    protected void Conquer(int today)
    {
        if (Foreign().Length == 0) LeaveMap(today);
        if (Foreign() is not { Length: > 0 } cities) return;
        var wanted = PlaceKey.Cell(cities[Hands.Taste.Next(cities.Length)].getPosS());
        if (Hands.WalkTo(wanted) && IsStill(today)) Ask("查看此地", IsConquest);
    }

    static bool IsConquest(MC_ActionOne_D node) => Holds("进攻据点")(node) || IsPolicy(node);

    /// <summary>One of the fates of a taken city; it waits for one.</summary>
    protected static bool IsPolicy(MC_ActionOne_D node) => node.rewardName?.Exists(Policies.Contains) == true;

    /// <summary>
    /// Goes to any other place of the world: from the land into a city, from anywhere else out to the land.
    /// </summary>
    protected void Travel(int today)
    {
        var streets = StoryHands.Map.getCityPosD()?.data.Values.Where(city => city.C_Part == Manage.GI().m_uChapterPart && city.CanBeEntered).ToArray() ?? [];
        if (streets.Length == 0) LeaveMap(today);
        else if (Hands.Taste.Next(4) == 0) Visit(LeadsElsewhere, today); // a ferry, say
        else if (Hands.WalkTo(PlaceKey.Cell(streets[Hands.Taste.Next(streets.Length)].getPosS())) && IsStill(today)) Ask("查看此地", LeadsElsewhere);
    }

    /// <summary>The cities of this map that belong to others.</summary>
    static ExploreCityPosD_One[] Foreign() =>
        StoryHands.Map.getCityPosD()?.data.Values.Where(city => city.C_Part == Manage.GI().m_uChapterPart && !city.isPlayerShiLi()).ToArray() ?? [];
}
