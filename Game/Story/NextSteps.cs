using System.Globalization;

namespace Varnok;

/// <summary>Something that the hero of the story could do next.</summary>
public sealed class NextStep
{
    public string id = "";
    /// <summary>Of those that he can do the highest go first; equal ones take turns, day by day.</summary>
    public int priority;
    /// <summary>Who must stand somewhere on the map today.</summary>
    public string who = "";
    /// <summary>What he must remember or have, and what he mustn't remember.</summary>
    public List<string> need = [], without = [];
    /// <summary>The first and the last day on which it counts.</summary>
    public int[] days = [1, int.MaxValue];
    /// <summary>How much the person likes him, from and to.</summary>
    public int[] friend = [];

    /// <summary>What it is, what it needs or brings, and how: {0} is where the person stands, {1} how much he likes the hero.</summary>
    public string 做 = "", 要 = "", 路 = "";
}

/// <summary>What the hero of the story wants, how much is missing, and what he could do for it today.</summary>
public sealed class NextSteps
{
    const string NoPlan = "日程空着", InBag = "包里_";
    const int Debt = 200000, DebtDay = 31, Feast = 1051;

    List<NextStep> steps = [];

    public static NextSteps GI() => Session.Current.NextSteps;

    static int Today => TimeManage.GI().m_oD.getNum();

    public void Init() => steps = [.. Manage.getTable<NextStepList>("config_next_steps.json").data.Values];

    /// <summary>The one step, how it is done, and what for.</summary>
    public (string What, string Way, string Aim)? Ahead()
    {
        var open = steps.Where(IsOpen).ToList();
        if (open.Count == 0) return null;
        int first = open.Max(step => step.priority);
        open.RemoveAll(step => step.priority < first);
        var next = open[TimeManage.GI().Turn % open.Count];
        string price = Say(next, next.要);
        return (Say(next, next.做) + (price.Length > 0 ? " · " + price : ""), Say(next, next.路), Aim);
    }

    static bool IsOpen(NextStep step)
    {
        var memories = ManageCharacterAction.getListFuBenCondi();
        return Today >= step.days[0] && Today <= step.days[1]
            && step.need.TrueForAll(Holds) && !step.without.Exists(memories.Contains)
            && (step.who.Length == 0 || PlaceOf(step.who) != null)
            && (step.friend is not [int least, int most] || ManageCharacterAction.FriendshipWith(step.who) is var liking && liking >= least && liking <= most);
    }

    /// <summary>A memory, something in the bag, or days without a plan.</summary>
    static bool Holds(string need) => need == NoPlan ? !ManageTime.GI().HasPlan
        : need.StartsWith(InBag, StringComparison.Ordinal) ? ManagePerson.GI().m_oPlayerPD.getGoodNum(need[InBag.Length..]) >= 1
        : ManageCharacterAction.getListFuBenCondi().Contains(need);

    static string? PlaceOf(string person) => ExploreManage.GI()?.PlaceOf(person);

    static string Say(NextStep step, string words) => step.who.Length == 0 ? words
        : string.Format(CultureInfo.InvariantCulture, words, PlaceOf(step.who), Math.Max(0, ManageCharacterAction.FriendshipWith(step.who)));

    static string Aim => Today switch
    {
        < DebtDay => (ManagePerson.GI().m_oPlayerPD.getTongQian() is var coins && coins < Debt ? $"平安钱还差{Debt - (long)coins}" : "平安钱凑够了") + $"，还有{DebtDay - Today}天",
        DebtDay => "三十天到了",
        < TimeManage.ThirdPhase => Cities,
        < Feast => $"离腊月初一还有{Numerals.Count((Feast - Today + TimeManage.DaysOfAMonth - 1) / TimeManage.DaysOfAMonth)}个月",
        _ => "腊月初一",
    };

    /// <summary>How many of the land's cities are his.</summary>
    static string Cities
    {
        get
        {
            var cities = ExploreManage.GI()?.getCityPosD()?.data.Values.ToList() ?? [];
            return cities.Count == 0 ? "" : $"{Numerals.Of(cities.Count)}座城，{Numerals.Count(cities.Count(city => city.isPlayerShiLi()))}座开了饭";
        }
    }

    public sealed class NextStepList { public OrderedDictionary<string, NextStep> data = []; }
}
