namespace Varnok;

/// <summary>One dungeon (副本 FuBen) of the online world.</summary>
public sealed class FuBenOne_D
{
    public string name = "", id = "", detail = "";
    /// <summary>The group under which it is listed.</summary>
    public string parent = "";
    /// <summary>Whose own dungeon it is, if somebody's.</summary>
    public string pd_fb_n = "";
    /// <summary>What a day's end there takes: 天 (<see cref="passV"/> days) or 月.</summary>
    public string passK = "";
    public int passV;
    /// <summary>The dungeon before this one; 0 for none.</summary>
    public int pre_id;
    /// <summary>Action points at each day's beginning.</summary>
    public int init_xdl;
    /// <summary>Whoever ends it.</summary>
    public string fb_target_pd = "";
    /// <summary>Experience that one should bring along.</summary>
    public int jingjie;
    /// <summary>The hardest to beat of those who wait there.</summary>
    [Names(Named.Person)] public string guard = "";
    /// <summary>Who is fought before him, and leaves wounds; empty for nobody.</summary>
    [Names(Named.Person)] public string doorman = "";
    /// <summary>Its number on the world's map, unique.</summary>
    public int CPart;
    public int showID;
    /// <summary>It can be entered again; but not twice on a day.</summary>
    public bool loop, isDayOne;
    /// <summary>It opens a list of its own, or is on none.</summary>
    public bool isCity, isUnShow;
    /// <summary>Its rewards are added up from its menus; one of them may be chosen.</summary>
    public bool isAuoReward, isSetTarget;
    /// <summary>One of a chain of somebody's small dungeons, or its beginning.</summary>
    public bool is_pd_mini, is_pd_base;
    /// <summary>How its map is made, and whether it shows only what is one step away.</summary>
    public bool isRandMap, is1StepMap;
    /// <summary>Where one arrives, and where one is after leaving.</summary>
    public List<int>? pos, left_pos;
    [Names(Named.Goods)] public List<string>? rewardS;
    public List<string>? rewardNum;
    /// <summary>Chance of each reward in percent, and its kind.</summary>
    public List<int>? rewardRand, rewardType;
    /// <summary>What entering takes.</summary>
    public List<string>? costName;
    public List<double>? costNum;
    public List<int>? costType;
    /// <summary>The reward that was chosen.</summary>
    public string fb_target = "";
    /// <summary>Gifts that keep its owner strong (FT = combat power), how many of each, and the percent of his strength that he has.</summary>
    public string ft_r_name = "", ft_ly_r_name = "";
    public int ft_r_num, ft_ly_r_num, ft_rate;

    /// <summary>He has come to its end, has taken what waits there, has begun one of this person's.</summary>
    public bool isEnd, isTaken, isBegun;
    /// <summary>The one that must be done first; empty when this one is open.</summary>
    public string waitsFor = "";

    /// <summary>The date on which one wakes up there after a day's end.</summary>
    public TimeData Morning(TimeData evening) => TimeManage.NumToTD(evening.getNum() + (passK == "月" ? TimeManage.DaysOfAMonth : Math.Max(1, passV)));

    /// <summary>Action points that entering takes.</summary>
    public double Effort => costName?.IndexOf("行动力") is >= 0 and var at ? G_Fun.getListOne4Idx(costNum, at) : 0;

    /// <summary>Somebody hasn't the strength for it that he would need today.</summary>
    public bool IsTooMuchFor(M_PData person) => person.m_uXingDongLi < Effort;

    /// <summary>How far those have come who wait there above: nearly as far as it asks of the visitor.</summary>
    public double Strength => jingjie * OfRecommended;

    /// <summary>The spirit stones that lie at its end; 0 where only some of its people have a few.</summary>
    public int Stones => !isAuoReward && rewardS?.IndexOf("灵石") is >= 0 and var at ? (int)G_Fun.String2Float(G_Fun.getListOne4Idx(rewardNum, at) ?? "0") : 0;

    const float OfRecommended = 0.8f;

    /// <summary>Somebody who waits there, as far in body as in mind.</summary>
    public static M_PData Waiting(M_PData being, double strength)
    {
        var waiting = being.clone();
        waiting.m_uXiuZhenExp = waiting.m_uBodyExp = strength;
        return waiting;
    }

    /// <summary>How far somebody has come, as a journey measures it: who waits there has practised both.</summary>
    public static double Measure(M_PData person) => (person.XiuZhenExp + person.BodyExp) / 2;

    /// <summary>The boat takes nobody across who isn't grown up.</summary>
    public bool IsTooYoung(M_PData person) => CPart == MapPart.RiverFerry && !Romance.IsGrownUp(person);

    /// <summary>He wins its fights. At the ferry kind words do, too: whoever has learned as much as it asks gets across.</summary>
    public bool IsWithinReach(M_PData person) => !IsTooYoung(person)
        && (CPart == MapPart.RiverFerry && Measure(person) >= jingjie || JourneyAhead.IsWon(this, person));

    /// <summary>So many times what it asks, and nobody there can stop him.</summary>
    const int Ease = 2;

    /// <summary>He has learned far more than it takes, or could fight two of them at once.</summary>
    public bool IsEasyFor(M_PData person) => IsWithinReach(person) && (Measure(person) >= jingjie * Ease || JourneyAhead.IsWon(this, person, guards: 2));

    /// <summary>What somebody lacks of what it asks for, and how much of it.</summary>
    public List<(Discipline Of, double Much)> LacksOf(M_PData person) =>
        [.. from one in (Discipline[])[Discipline.Cultivation, Discipline.Body]
            let much = jingjie - Math.Floor(one.ExperienceOf(person))
            where much > 0
            select (one, much)];

    public bool isPD_FB() => pd_fb_n.Length > 0;

    public bool isFT_RateFB() => isPD_FB() && ft_r_name.Length > 0;

    /// <summary>Its rewards can be had without the way, by whoever has come through. A region's list takes the place of that.</summary>
    public bool IsSwept => parent.Length > 0 && !isCity && !isPD_FB();

    const int Weakest = 10;

    /// <summary>The percent of his strength that somebody has there, if gifts have raised it so far.</summary>
    public static int Vigour(int rate) => Math.Max(Weakest, rate);

    /// <summary>He has been given nothing there yet: gifts come before the way.</summary>
    public bool IsTooWeak => isFT_RateFB() && ft_rate <= 1;

    /// <summary>How many of so many gifts are still missing at a strength; 1 stands for none.</summary>
    public static int Missing(int rate, int full) => (int)MathF.Ceiling((1 - (rate == 1 ? 0 : rate) / 100f) * full);

    public int getType(int index) => rewardType != null && index < rewardType.Count ? rewardType[index] : -1;

    public FuBenOne_D Clone() => G_Fun.Copy(this);
}
