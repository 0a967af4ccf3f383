namespace Varnok;

// Who belongs to a faction, and where he serves.
public sealed partial class ShiLiMa
{
    static string[] Members(string leader) => [.. FactionOf(leader)?.dicPD_Name.Keys.AsEnumerable() ?? []];

    /// <summary>The members by the city where they are stationed.</summary>
    public static OrderedDictionary<string, List<string>> getCityDic(ShiLiData data)
    {
        OrderedDictionary<string, List<string>> cities = [];
        foreach (var (member, place) in data.dicPD_Name)
        {
            if (!cities.TryGetValue(place, out var members)) cities.Add(place, members = []);
            members.Add(member);
        }
        return cities;
    }

    /// <summary>Goes back to where his faction is at home.</summary>
    public static void PD_BackBaseCamp(string name)
    {
        if (ManageSave.GI().getPDShiLiName(name) is { } leader && FactionOf(leader) is { BaseCampPosS: { } camp } faction) Serve(faction, name, camp);
    }

    /// <summary>Those of the story's own faction who stand on the wall of a city when it is attacked, whoever else comes.</summary>
    internal static IEnumerable<string> ServingIn(string place) =>
        FactionOf(Manage.HeroOfTheStory)?.dicPD_Name.Where(member => member.Value == place && !StaysHome(member.Key)).Select(member => member.Key) ?? [];

    const string Scout = "阿飞", InTheNorth = "副本_阿飞北";

    /// <summary>Somebody's place is there from now on. 阿飞 moves to the village with his shoes, and home again.</summary>
    static void Serve(ShiLiData faction, string member, string place)
    {
        faction.dicPD_Name[member] = place;
        if (member != Scout || Manage.IsOnline) return;
        if (place == PlaceKey.Of(Village)) ManageCharacterAction.AddFuBenCondi(InTheNorth);
        else ManageCharacterAction.RemoveFuBenCondi(InTheNorth);
        Session.Current.Screen.PlacePeople();
    }

    /// <summary>Somebody joins the player's faction.</summary>
    public static void LaLongPD(string name)
    {
        if (ManageSave.GI().AddShiLiPD(name, OwnFaction))
            ChatWindow.GI().Report(name + "已经加入你的势力，详情在世界菜单中势力里查看。");
        else UIManage.GI().Refuse("该人物已经在你的势力了。");
    }

    const string Sister = "妹妹";

    public static void MeiMeiJoin() => ManageSave.GI().AddShiLiPD(Sister, Manage.HeroOfTheStory);

    /// <summary>
    /// She belongs to the faction and keeps its bell. She is a child: nobody sends her to a wall or takes her along.
    /// </summary>
    public static bool StaysHome(string member) => member == Sister;

    /// <summary>阿飞 watches the village in the north.</summary>
    public static void AFeiZhuShou()
    {
        if (FactionOf(Manage.HeroOfTheStory) is not { } own) return;
        Serve(own, Scout, PlaceKey.Of(Village));
        if (DW_Ma.IsCompanion(Scout)) DW_Ma.GoAway(Scout);
        Map?.FlushCities();
    }

    /// <summary>The home city has one lord from now on.</summary>
    public static void YaZhiYeZhiQiu()
    {
        ChatWindow.GI().Report("从此本地域将由你独占。势力收入将大幅度上升。");
        ManageSave.GI().AddCityAppertain(PlaceKey.Of(Home), Manage.HeroOfTheStory);
    }
}
