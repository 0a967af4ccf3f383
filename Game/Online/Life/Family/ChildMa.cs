namespace Varnok;

/// <summary>What children say at each age, and the opportunities that they ask money for.</summary>
public sealed class ChildMa
{
    /// <summary>The row for ages that no other row holds.</summary>
    public const string Grown = "200";
    public const int Options = 10;
    const int MostGift = 100;

    /// <summary>What an opportunity can bring.</summary>
    public static readonly IReadOnlyList<string> Gifts = ["炼体", "修真", "修真资质", "炼体资质", "魅力"];

    public ChildActionList CAList { get; } = Manage.getTable<ChildActionList>("100/config_son_action.json");

    public ChildMa()
    {
        foreach (var row in CAList.data.Values) row.init();
    }

    public static ChildMa GI() => Session.Current.Children;

    public ChildAction getCA(int age) =>
        CAList.data.Values.FirstOrDefault(row => row.minAge <= age && age < row.maxAge) ?? CAList.data[Grown];

    /// <summary>The row of an opportunity, and which of its options it is.</summary>
    public (ChildAction Row, int Option) getCAById(int code) =>
        (CAList.data[(code / Options).ToString(System.Globalization.CultureInfo.InvariantCulture)], code % Options);

    /// <summary>Can it still be told? Tables change, and a child may wait for something that none has any more.</summary>
    public bool Has(int code) => CAList.data.GetValueOrDefault($"{code / Options}") is { } row && code % Options < row.rewardPartS.Count;

    /// <summary>
    /// One of the opportunities of a child's age that still bring him something; 0 for none. They come in turn, one a year, every
    /// third of the row: what lies between comes to his younger brothers when they are as old, and while they are younger he has
    /// others than they. Nobody gets one that another waits for while there are others.
    /// </summary>
    public int Draw(PD_SD child, int age, IEnumerable<PD_SD> brothers)
    {
        var row = getCA(age);
        int count = row.rewardPartS.Count, older = brothers.Count(one => one.BirthT != 0 && one.BirthT < child.BirthT), first = (age * 3) + (older * 2);
        List<int> useful = [.. from turn in Enumerable.Range(first, count)
                               let option = turn % count
                               where row.rewardPartS[option].Any(gift => CanGrow(child, gift))
                               select (NumberOf(row) * Options) + option];
        return useful.Except(brothers.Select(one => one.a)).Concat(useful).FirstOrDefault();
    }

    static bool CanGrow(PD_SD child, string gift) => gift switch
    {
        "修真资质" => child.x_zz < MostGift,
        "炼体资质" => child.b_zz < MostGift,
        "魅力" => child.m < MostGift,
        _ => true,
    };

    /// <summary>Is it something for this age? Nobody of twelve cuts his teeth.</summary>
    public bool Suits(int code, int age) => code / Options == NumberOf(getCA(age));

    static int NumberOf(ChildAction row) => int.Parse(row.id, System.Globalization.CultureInfo.InvariantCulture);

    /// <summary>Stones that an opportunity costs. Charming people get things cheaper.</summary>
    public float PriceOf(int code, int charm)
    {
        var (row, option) = getCAById(code);
        return row.cost[option] * (1 / (charm / 60f));
    }

    /// <summary>A child takes an opportunity.</summary>
    public void RunCA(int code, PD_SD child)
    {
        var (row, option) = getCAById(code);
        for (int i = 0; i < row.rewardPartS[option].Length; i++) AddOne4SD(row.rewardPartS[option][i], G_Fun.RandS2Num(row.rewardPartNum[option][i]), child);
    }

    public static void AddOne4SD(string what, int number, PD_SD child)
    {
        switch (what)
        {
            case "炼体": child.m_body += number; break;
            case "修真": child.m_uXiuZhen += number; break;
            case "修真资质": child.x_zz += number; break;
            case "炼体资质": child.b_zz += number; break;
            case "魅力": child.m += number; break;
        }
        (child.b_zz, child.x_zz, child.m) = (Math.Min(child.b_zz, MostGift), Math.Min(child.x_zz, MostGift), Math.Min(child.m, MostGift));
    }

    public sealed class ChildActionList
    {
        public OrderedDictionary<string, ChildAction> data = [];
    }
}

/// <summary>What children of an age say, and what may happen to them.</summary>
public sealed class ChildAction
{
    public string id = "";
    public int minAge, maxAge;
    public List<string> speak = [];
    /// <summary>
    /// For each opportunity: what it brings and how much, joined by "&amp;"; the line that tells of it, and how it went; its price.
    /// </summary>
    public List<string>? reward;
    public List<string> rewardNumS = [], r_speek = [], r_done = [];
    public List<int> cost = [];
    /// <summary>The mother tells of it.</summary>
    public bool isMomRS;

    public List<string[]> rewardPartS { get; private set; } = [];
    public List<string[]> rewardPartNum { get; private set; } = [];

    public void init()
    {
        if (reward == null) return;
        (rewardPartS, rewardPartNum) = (reward.ConvertAll(Parts), rewardNumS.ConvertAll(Parts));
        if (rewardPartS.Count != rewardPartNum.Count) GameLog.Current.Error("rewardGoods.Length != rewardNum.Count");
        if (rewardPartS.Zip(rewardPartNum).Any(option => option.First.Length != option.Second.Length))
            GameLog.Current.Error("list1.Count != list2.Count");
    }

    public static string[] Parts(string text) => text.Replace("\n", "").Replace("\r", "").Split('&');
}
