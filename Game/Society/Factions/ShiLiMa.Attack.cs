namespace Varnok;

// The other faction comes over the river.
public sealed partial class ShiLiMa
{
    const string Marker = "10000000", Talk = "110001", Fight = "110002", VillageName = "城北村庄";
    static readonly (int x, int y) Home = (0, 0), Village = (0, 1);

    /// <summary>The leader who stands before each attacked city, and what he offers there. Neither outlives the turn.</summary>
    public static Dictionary<string, ExplorePosC_One_D> dicShiLiAtkPos => Session.Current.Attackers;
    public static Dictionary<string, MC_ActionOne_D> dicShiLiAtkAction => Session.Current.AttackMenus;

    /// <summary>Are the attackers on the map that is entered now?</summary>
    public static bool IsAttackSeen => Manage.GI() is { m_uNowChapter: 2, m_uChapterPart: MapPart.Cities };

    /// <summary>Which of the player's cities the rival stands before today, until that is settled.</summary>
    public static string? Besieged => dicShiLiAtkPos.Count == 0 || ManageSave.GI().isExistP(ManageSave.Rewarded, Marker) ? null
        : dicShiLiAtkPos.ContainsKey(PlaceKey.Of(Home)) ? "青竹城" : VillageName;

    /// <summary>He stands there himself.</summary>
    internal static bool Besieges(string name) => Besieged != null && Members(Rival).Contains(name) && Comes(name);

    /// <summary>The rival marches: on the village (type 1), which falls at once unless it is the player's, or on his home (type 2).</summary>
    public static void DayStart(int type)
    {
        ClearShiLiData();
        if (ManageSave.GI().isExistP(ManageSave.Rewarded, Marker)) return; // he has been here, and the game was closed since
        var place = type == 1 ? Village : Home;
        string key = PlaceKey.Of(place);
        if (type == 1 && ManageSave.GI().GetAppertain(key) is var owner && owner != Manage.HeroOfTheStory)
        {
            ManageSave.GI().AddCityAppertain(key, Rival);
            ManageCharacterAction.AddFuBenCondi($"副本_{VillageName}_{Lost}");
            ManageSave.GI().AddSaveP(ManageSave.Rewarded, Marker); // whoever takes it back this month has it
            if (IsAttackSeen) Map?.EnterLand();
            Report(owner == Rival ? $"{Rival}往{VillageName}抬进去一把椅子，没见抬出来。我看他们是不打算走了。" : $"{VillageName}归{Rival}了。他离咱们就剩一条路，路还是平的。");
            return;
        }
        string[] others = March(key);
        dicShiLiAtkPos[key] = new()
        {
            id = Marker,
            name = Rival,
            pos = [place.x, place.y],
            uDay = TimeManage.Today,
            isPassDayRemove = true,
            isStopAction = true,
            isRemove = true,
        };
        dicShiLiAtkAction[Rival] = new()
        {
            id = Marker,
            name = Rival,
            maxFriend = 100,
            roleNames = others,
            actionText = ["谈话", "迎战"],
            resultTo = [Talk, Fight],
        };
        if (type == 1) Report($"{Rival}到{VillageName}了，在外头叫阵。你不去，他就一直叫。"); // of the last attack the day itself tells
        Map?.EnterLand(place);
    }

    /// <summary>The attack is over, also when nobody went to meet it: whoever has no city to hold goes home.</summary>
    public static void ClearShiLiData()
    {
        SendHome();
        dicShiLiAtkPos.Clear();
        dicShiLiAtkAction.Clear();
    }

    /// <summary>The attackers offer battle. Whoever promised the player to stay away isn't among them: 副本_不来_薛颜.</summary>
    public static void Muster(MC_Action_D menus)
    {
        foreach (var (leader, menu) in dicShiLiAtkAction)
        {
            menus.data.TryAdd(menu.id!, menu);
            foreach (var node in menus.data.Values.Where(node => node.name == leader && node.roleNames != null)) node.roleNames = [.. node.roleNames!.Where(Comes)];
        }
    }

    static bool Comes(string name) => !HasPromised("不来", name);

    /// <summary>Words that the player found for somebody keep him out of a fight: 副本_不来_薛颜, 副本_不守_罗宇浩.</summary>
    internal static bool HasPromised(string what, string name) => ManageCharacterAction.IsMarked($"副本_{what}_{name}");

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

    /// <summary>Somebody leaves the map. If it is the attacker, his people go home with him, unless the city is theirs now.</summary>
    internal static void Leaves(ExplorePosC_One_D entry)
    {
        if (dicShiLiAtkPos.FirstOrDefault(attack => attack.Value == entry) is not { Key: { } city }) return;
        ManageSave.GI().AddSaveP(ManageSave.Rewarded, Marker);
        SendHome();
    }

    static void SendHome()
    {
        foreach (string member in Members(Rival))
            if (ManageSave.GI().GetAppertain(FactionOf(Rival)!.dicPD_Name[member]) != Rival) PD_BackBaseCamp(member);
    }

    /// <summary>The attack is made ready again whenever the game is opened, but heard of once.</summary>
    static void Report(string what)
    {
        if (ManageSave.GI().isExistP(ManageSave.Rewarded, what)) return;
        ManageSave.GI().AddSaveP(ManageSave.Rewarded, what);
        ChatWindow.GI().addText(Rgba.Yellow, "阿飞：帮主，" + what);
    }
}
