namespace Varnok;

// The other faction comes over the river.
public sealed partial class ShiLiMa
{
    const string Marker = "10000000", Talk = "110001", Fight = "110002";
    static readonly (int x, int y) Home = (0, 0), Village = (0, 1);

    /// <summary>The leader who stands before each attacked city, and what he offers there. Neither outlives the turn.</summary>
    public static Dictionary<string, ExplorePosC_One_D> dicShiLiAtkPos => Session.Current.Attackers;
    public static Dictionary<string, MC_ActionOne_D> dicShiLiAtkAction => Session.Current.AttackMenus;

    /// <summary>Are the attackers on the map that is entered now?</summary>
    public static bool IsAttackSeen => Manage.GI() is { m_uNowChapter: 2, m_uChapterPart: 2 };

    /// <summary>The rival marches: on the village (type 1), which falls at once unless it is the player's, or on his home (type 2).</summary>
    public static void DayStart(int type)
    {
        ClearShiLiData();
        var place = type == 1 ? Village : Home;
        string key = PlaceKey.Of(place);
        if (type == 1 && ManageSave.GI().GetAppertain(key) != Manage.HeroOfTheStory)
        {
            ManageSave.GI().AddCityAppertain(key, Rival);
            if (IsAttackSeen) Map?.EnterLand();
            Report($"{Rival}已经进攻下城北村庄，也许不久就会来攻打我们了。");
            return;
        }
        string[] others = March(key);
        dicShiLiAtkPos[key] = new()
        {
            id = Marker, name = Rival, pos = [place.x, place.y], uDay = TimeManage.GI().m_oD.getNum(), isStopAction = true, isRemove = true,
        };
        dicShiLiAtkAction[Rival] = new()
        {
            id = Marker, name = Rival, maxFriend = 100, roleNames = others, actionText = ["谈话", "迎战"], resultTo = [Talk, Fight],
        };
        Report($"{Rival}已经来进攻我们了，还请速去查看！");
        Map?.EnterLand(place);
    }

    /// <summary>Who was not met goes home.</summary>
    public static void ClearShiLiData()
    {
        if (dicShiLiAtkPos.Count > 0) Retreat(Rival);
        dicShiLiAtkPos.Clear();
        dicShiLiAtkAction.Clear();
    }

    /// <summary>An attack is over: its leader leaves the map.</summary>
    public static void RemoveShiLiAtkPos(string posS)
    {
        if (dicShiLiAtkPos.GetValueOrDefault(posS) is { id: { } marker }) Map?.RunPosD(marker);
    }

    /// <summary>Everybody of the rival's faction goes there; gives those who follow him.</summary>
    static string[] March(string key)
    {
        foreach (string member in Members(Rival)) FactionOf(Rival)!.dicPD_Name[member] = key;
        return [.. Members(Rival).Where(member => member != Rival)];
    }

    static void Retreat(string faction)
    {
        foreach (string member in Members(faction)) PD_BackBaseCamp(member);
    }

    static void Report(string what) => ChatWindow.GI().addText(Rgba.Yellow, "阿飞：帮主，" + what);
}
