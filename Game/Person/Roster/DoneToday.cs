namespace Varnok;

/// <summary>How often the player has done today what the shared world counts. It tells him anew after each of them, and at midnight.</summary>
public sealed class DoneToday
{
    /// <summary>What it is counted as: a journey with the number of its dungeon.</summary>
    public const string Journey = "进入副本 ", Search = "探寻灵石", Pondering = "参悟剑法", SignIn = "签到",
        Feast = "节礼", Meals = "吃", Dishes = "做菜", Chore = "杂活", Helped = "宗门差事", GivenUp = "放弃任务", Swept = "扫荡", Summit = "虚空之巅", Dug = "挖掘 ", Spar = "切磋";

    /// <summary>He is the head of his sect or its deputy: its offices are his to give.</summary>
    public const string LedSect = "宗门主事";

    /// <summary>He belongs to a sect.</summary>
    public const string InSect = "宗门弟子";

    /// <summary>Its head has always lived there, and enters it for no war.</summary>
    public const string PeacefulSect = "宗门不打仗";

    /// <summary>It has saved what it takes to be made larger.</summary>
    public const string SectCanGrow = "宗门可扩建";

    /// <summary>He has reached for spirit stones, today or ever.</summary>
    public const string HasSearched = "伸过手";

    /// <summary>What he has done that is done once in a life.</summary>
    public const string Appraised = "鉴定五行", PointsReset = "重置加点", TookSide = "选择立场";
    public static readonly string[] OnceInALife = [Appraised, PointsReset, TookSide, Relative];

    /// <summary>In the other realm: the cultivation of the ancestor whose place he takes when he ascends, and the thunders behind that one.</summary>
    public const string Elder = "先祖修真", EldersThunders = "先祖雷劫";

    /// <summary>He left for the other realm as nobody's child.</summary>
    public const string Relative = "远亲";

    /// <summary>Stands before the name of his wife: the year of this world in which the two last had a night for themselves.</summary>
    public const string Night = "同房 ";

    /// <summary>An art has shown him, or one of his companions, all that it leads to.</summary>
    public const string LedOn = "参悟 ";
    public static string Comprehended(string art, string? companion) => $"{LedOn}{art} {companion}";

    /// <summary>Of some goods a seller has only a few a day for each customer.</summary>
    public static string Bought(string goods) => $"买 {goods}";

    /// <summary>How many of a seller's goods the player can still have today; -1 for as many as he likes.</summary>
    public int Left(explainsData offer) => KV.isAbove && offer.r_num is [var stock, ..] ? Math.Max(0, stock - Of(Bought(offer.name))) : -1;

    /// <summary>The contest of his age, by its board; 0 as long as he is too young for any.</summary>
    public const string Season = "界石";

    /// <summary>He has entered this week's contest of a board.</summary>
    public static string Entry(int board) => $"报名 {board}";

    /// <summary>In so many of his beds something grows; or is ripe there.</summary>
    public const string Grows = "药圃", RipeHerbs = "熟草";

    /// <summary>An herb grows in one of them.</summary>
    public static string Growing(string herb) => $"{Grows} {herb}";

    /// <summary>He has been at the end of a day of somebody's past, and only then the next one comes; or of a journey, and takes its rewards without going.</summary>
    public static string Lived(int part) => $"走到底 {part}";

    /// <summary>So many stones went to his sect.</summary>
    public const string Given = "捐献";

    /// <summary>Nothing more fits into the bag of his idle journey.</summary>
    public const string FullBag = "历练满了";

    /// <summary>None of his chance encounters is under way; or so many have come to their end, and wait.</summary>
    public const string FreeLots = "空签", RipeLots = "熟签";

    /// <summary>Prizes of last week's contests wait for him.</summary>
    public const string Won = "彩头";

    /// <summary>An answer that counts once a day, with its place and number.</summary>
    public static string Answer(int part, string? id) => $"行 {part} {id}";

    /// <summary>A question that somebody has been asked: the next one costs an action point.</summary>
    public static string Question(string? asker) => $"再答 {asker}";

    /// <summary>Something small went to a friend, whom his number names.</summary>
    public static string GiftTo(int friend) => $"送礼 {friend}";

    /// <summary>He has given a friend as many books as one gives in a life.</summary>
    public static string AllBooksTo(int friend) => $"赠满 {friend}";

    /// <summary>What an attack on a city takes.</summary>
    public const int EffortOfAttack = 5;

    /// <summary>What a bout for practice takes.</summary>
    public const double EffortOfSpar = 0.6;

    public const int MostSearches = 3, MostPonderings = 3, MostHelps = 10, MostGivenUp = 15, MostClimbs = 20, FreeSweeps = 3, MostMeals = 10, MostDishes = 10, MostSpars = 10;

    /// <summary>How often a sect's errands were done today, and how often they still can be.</summary>
    public static string Helps(int done) => done switch
    {
        0 => $"宗门的差事一天收{MostHelps}回。",
        >= MostHelps => $"今天交满{MostHelps}回了，明天再收。",
        _ => $"今天各处一共交了{done}回，还收{MostHelps - done}回。",
    };

    Dictionary<string, int> times = [];

    public static DoneToday GI() => Session.Current.Today;

    /// <summary>When everything can be done again, in Unix seconds: the day is that of the shared world, which may lie elsewhere.</summary>
    public int Until { get; private set; }

    /// <summary>What the clock says at a moment where the server stands: its day may begin while it is still yesterday here.</summary>
    public DateTime At(int moment)
    {
        const int wholeDay = 24 * 60 * 60;
        return day > 0 ? DateOnly.FromDayNumber(day).ToDateTime(default).AddSeconds(wholeDay - (Until - moment)) : G_Fun.getDT_ByInt(moment);
    }

    /// <summary>The number of the day that ends then; 0 from an older server.</summary>
    int day;

    public void Hear(Dictionary<string, int> told, int until = 0, int day = 0)
    {
        bool isNewDay = until > Until;
        if (isNewDay) ManageSave.GI().Midnight();
        (times, Until, this.day) = (told, until, day);
        if (Of(Search) > 0) times[HasSearched] = 1; // an older server tells only of today
        if (Of(Elder) is > 0 and var learned) times.TryAdd(EldersThunders, XiuLianJingJie.GI().TribulationsBehind(learned)); // nor does it count the thunders
        if (Of(Grows) > 0 && !times.Keys.Any(what => what.StartsWith(Growing(""), StringComparison.Ordinal))) times[Grows] = NextThing.Beds; // nor does it say what grows, and where there is room
        Session.Current.Screen.Refresh();
        foreach (var window in Session.Current.Stage.Windows.ToArray())
        {
            window.HearOfToday();
            if (isNewDay) window.HearOfMidnight();
        }
    }

    /// <summary>What a journey teaches it teaches once a day.</summary>
    public static string LearntIn(int journey) => $"历练心得 {journey}";

    public int Of(string what) => times.GetValueOrDefault(what);

    /// <summary>He has come to the end of a journey today.</summary>
    public bool HasTravelled => times.Keys.Any(what => what.StartsWith(Journey, StringComparison.Ordinal));

    /// <summary>Is it over for today?</summary>
    public bool IsOver(string what) => Of(what) >= what switch { Search => MostSearches, Pondering => MostPonderings, Helped => MostHelps, GivenUp => MostGivenUp, Summit => MostClimbs, Meals => MostMeals, Dishes => MostDishes, _ => 1 };

    /// <summary>The same for what an answer's word does.</summary>
    public bool IsWordOver(string word) => word switch
    {
        "fs_探寻灵石" => IsOver(Search),
        "fs_参悟" => IsOver(Pondering),
        "挖掘灵石" or "提炼铜钱" => IsOver(Dug + word[2..]),
        _ => false,
    };
}
