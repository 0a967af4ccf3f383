namespace Varnok;

// What only holds in a shared world, where many factions meet.
public sealed partial class ShiLiMa
{
    /// <summary>Whom the player met last.</summary>
    public static string LastYouLiS { get => Session.Current.LastMet; private set => Session.Current.LastMet = value; }

    /// <summary>May the player's faction attack this place? Its cities must lead there from the base camp. The story asks for no roads.</summary>
    public static bool GetCanAtkCity((int x, int y) pos) =>
        !Manage.IsOnline || KV.GI().isTest || FactionOf(OwnFaction)?.BaseCampPosS is { } camp && (camp == PlaceKey.Of(pos) || Around(pos).Any(LandFrom(camp).Contains));

    static HashSet<string> LandFrom(string camp)
    {
        HashSet<string> land = [camp];
        getDicRoundPZY(camp, land);
        return land;
    }

    /// <summary>
    /// The weakest of nobody's cities that the player may attack, and how his people would fare there: first the one where his family lives,
    /// which nobody may attack for some days. Where they would lose, it is one of the other side's that they would take, but
    /// nobody's home: whoever loses that twice has lost everything. Null when there is nothing to do.
    /// </summary>
    public static (string Name, int Strength, bool IsNear, string Odds, string Way)? Weakest()
    {
        if (Manage.GI().IsBeaten || Map?.getCityPosD() is not { } map) return null;
        var within = map.PosData.Values.Where(city => city.strength > 0 && GetCanAtkCity((city.pos[0], city.pos[1]))).ToLookup(city => city.getApperatain() is { Count: > 0 });
        string home = FactionOf(OwnFaction)?.BaseCampPosS ?? "";
        var free = Weigh(within[false].Where(city => city.getPosS() == home)) is { IsNear: true } own ? own : Weigh(within[false]);
        if (free is { IsNear: true }) return free;
        var taken = Weigh(within[true].Where(city => city is { Truce: null, isHome: false } && !city.isPlayerShiLi()));
        return taken is { IsNear: true } ? taken : free ?? taken;

        static (string Name, int Strength, bool IsNear, string Odds, string Way)? Weigh(IEnumerable<ExploreCityPosD_One> cities) =>
            cities.MinBy(city => city.strength) is { } city && SiegeTrial.At(city, city.getDefend()?.Count ?? city.LocalGuards) is var (isNear, odds)
                ? (city.name, city.strength, isNear, odds, WayTo(city)) : null;
    }

    /// <summary>How one gets there from the player's own land; his people live in it already when no way is needed.</summary>
    static string WayTo(ExploreCityPosD_One city)
    {
        var land = LandFrom(FactionOf(OwnFaction)?.BaseCampPosS ?? "");
        string[] ways = ["左", "右", "下", "上"]; // back from the places around it
        return Around((city.pos[0], city.pos[1])).Zip(ways).FirstOrDefault(one => land.Contains(one.First)) is { First: { } beside, Second: var way } && Told(beside) is { } own
            ? $"{city.name}在{own.name}往{way}一格。" : $"你家的老宅就在{city.name}地界上，那儿{(city.getApperatain() is { Count: > 0 } ? "换了主" : "还没有主，打下来头三天谁也不许来攻")}。";
    }

    /// <summary>Adds the player's cities that lie side by side from there on.</summary>
    public static void getDicRoundPZY(string posS, HashSet<string> land)
    {
        foreach (string next in Around(PlaceKey.Cell(posS)))
            if (Map?.getCityPosD()?.PosData.GetValueOrDefault(next)?.isPlayerShiLi() == true && land.Add(next)) getDicRoundPZY(next, land);
    }

    /// <summary>The places beside one.</summary>
    public static IEnumerable<string> Around((int x, int y) at) =>
        [PlaceKey.Of(at.x + 1, at.y), PlaceKey.Of(at.x - 1, at.y), PlaceKey.Of(at.x, at.y + 1), PlaceKey.Of(at.x, at.y - 1)];

    /// <summary>A city of the shared world has another owner, or a truce.</summary>
    public static void WS_FreeChangeCityFun(WS_FreeChangeCityC change)
    {
        if (Manage.GI().m_uZY == 0 || Told(change.pos) is not { } city) return;
        bool wasOwn = city.IsOwn;
        Change(city, change);
        if (city.IsOwn != wasOwn) GI()?.FlushLand();
    }

    static void Change(ExploreCityPosD_One city, WS_FreeChangeCityC change)
    {
        if (change.people > 0) city.Population = change.people;
        (city.strength, city.strongest, city.isHome) = (change.strength, change.strongest, change.isHome);
        if (change.name.Length == 0)
        {
            Leave(city, change.defend);
            return;
        }
        if (change.zy != 0) Manage.GI().dic_ZY[G_Fun.getAppID(change.name)] = change.zy;
        if (change.defend.Count > 0) city.SetDefend(change.defend);
        else if (city.getApperatain()?.Contains(change.name) != true) city.SetDefend([ExploreCityPosD_One.Local]); // an older server doesn't tell who holds it
        if (city.IsOwn && FactionOf(OwnFaction)?.BaseCampPosS == change.pos && G_Fun.getAppID(change.name) != Manage.GI().m_sID) Manage.GI().LoseHome();
        AtkCity(change.pos, change.name, [], change.slei ?? new() { isEnd = true });
    }

    /// <summary>A city as the table or the server tells it, wherever the player is meanwhile.</summary>
    static ExploreCityPosD_One? Told(string place) => Map?.getCityPosD()?.PosData.GetValueOrDefault(place);

    /// <summary>Nobody has the city, and its own people hold it.</summary>
    static void Leave(ExploreCityPosD_One city, List<string> people)
    {
        ManageSave.GI().getSaveData().m_dicCityAppertain.Remove(city.getPosS());
        city.fallen = people.Count > 0 ? city.LocalGuards - people.Count : 0; // an older server names nobody
        city.BelongToNobody();
        Map!.ChangeECD();
        Map.FlushCities();
    }

    /// <summary>The colour of a camp (阵营 ZhenYing).</summary>
    public static Rgba getShiLiColor(int zy) => zy == 1 ? new(0, 1, 1) : Rgba.Red;

    /// <summary>Somebody says what he wants for coming along.</summary>
    public static void YaoQingHuaFei(string name)
    {
        if (PriceOf(name) is { } price) ChatWindow.GI().Say(name, $"你若赠送我 {price} 铜钱，我就加入你们！");
    }

    /// <summary>How much copper that is; null for somebody unknown.</summary>
    public static int? PriceOf(string name) => ManagePerson.GI().getPDByName(name, isCheckSon: true)?.getYaoQingNum(Player.GetMeiLi());

    /// <summary>Somebody will wander on; the server knows when.</summary>
    public static void YouLiPD(string name) => YouLiPD(name, () => { });

    /// <param name="name">Who.</param>
    /// <param name="before">Tells what stands above it on his card.</param>
    public static void YouLiPD(string name, Action before)
    {
        LastYouLiS = name;
        FactionMessages.Stay.Ask(new() { name = name }, told => CharacterManage.GI().Listen(name, () =>
        {
            before();
            TellDate($"【{LastYouLiS}】将于", told.t, " 离开此地。");
        }));
    }

    static string HowLong(TimeSpan left) =>
        left.TotalDays >= 1 ? $"{Numerals.Count((int)Math.Round(left.TotalDays))}天" : $"{Numerals.Count(Math.Max(1, (int)left.TotalHours))}个小时";

    /// <summary>The player has begun to befriend somebody.</summary>
    /// <param name="name">Whom.</param>
    /// <param name="friendship">How much that one likes him now.</param>
    /// <param name="wait">Server time until that one may be invited.</param>
    public static void JieJiaoPD(string name, double friendship, int wait)
    {
        ManageSave.GI().SaveFriend(name, friendship);
        TellDate($"你开始结交【{name}】，预计到", wait, "，才可邀请。");
    }

    /// <summary>Somebody has got his present, but isn't ready to stay.</summary>
    public static void TooEarlyPD(string name, int wait) =>
        TellDate($"礼物【{name}】收下了，茶还没喝完。等到", wait, "，才可邀请。");

    /// <summary>Tells when it will be, by the calendar there and by the player's own clock.</summary>
    static void TellDate(string before, int wait, string after)
    {
        string date = TimeManage.getTimeS_ByIntNum(TimeManage.GI().m_oD.getNumStamp() + (StateTime.GI()?.Stamp ?? 0) + wait);
        ChatWindow.GI().Narrate(before + UI_Fun.getUILabelString(Rgba.Magenta, " " + date) + after + $"照你那边的钟，还有{HowLong(TimeSpan.FromSeconds(wait))}。");
    }
}
