using System.Globalization;

namespace Varnok;

/// <summary>Something that the hero of the story could do next.</summary>
public sealed class NextStep
{
    public string id = "";
    /// <summary>
    /// Of those that he can do the highest go first; of equal ones the one whose person likes him best, so that what was begun
    /// stays, and the cheapest fire. What needs nobody takes turns.
    /// </summary>
    public int priority;
    /// <summary>Who must stand somewhere on the map today, or where he stands on another one.</summary>
    public string who = "", at = "";
    /// <summary>Answers that settle it for this turn.</summary>
    public List<string> done = [];
    /// <summary>What he must remember or have, and what he mustn't.</summary>
    public List<string> need = [], without = [];
    /// <summary>The answer that does it. Whoever doesn't take it now isn't asked for it, nor is anybody who can't pay.</summary>
    public string answer = "";
    /// <summary>Whose friendship it is about, where somebody else has the means.</summary>
    public string friendOf = "";
    /// <summary>What is to be bought, as long as he has the money and nothing as good.</summary>
    public string buy = "";
    /// <summary>Where he wears what a smith shall put into the fire, and how often that is worth it.</summary>
    public string fire = "";
    public int fires;
    /// <summary>The first and the last day on which it counts.</summary>
    public int[] days = [1, int.MaxValue];
    /// <summary>How much the person likes him, from and to.</summary>
    public int[] friend = [];

    public string Friend => friendOf.Length > 0 ? friendOf : who;

    /// <summary>
    /// What it is, what it needs or brings, and how: {0} is where the person stands, {1} how much he likes the hero, {2} how many
    /// trials of the well he has passed, {3} how many steps with the same need are done, {4} what it costs, {5} the words of the answer, {6} what he
    /// should put on, {7} the coins that it brings, {8} where his friend stands.
    /// </summary>
    public string 做 = "", 要 = "", 路 = "";
}

/// <summary>What the hero of the story wants, how much is missing, and what he could do for it today.</summary>
public sealed class NextSteps
{
    const string NoPlan = "日程空着", InBag = "包里_", Wears = "穿着_", FullParty = "队伍满了",
        Inherited = "得了传承", Knows = "会_", Helped = "帮手齐了", Unworn = "有家伙没穿", Rich = "平安钱够了", Ready = "打得过凌霸", Vessel = "借了接雨的", LastCity = "只剩世虞城";
    const string HasCome = "副本_凌霸来过";
    const int Debt = 200000, Feast = TimeManage.Feast;

    /// <summary>The steps, those of the highest priority first.</summary>
    List<List<NextStep>> steps = [];

    public static NextSteps GI() => Session.Current.NextSteps;

    /// <summary>Whoever has lost the first chapter's last fight now was unlucky.</summary>
    internal bool IsLikelyToWin => Showdown.IsLikely;

    static M_PData Hero => ManagePerson.GI().m_oPlayerPD;

    static int Today => TimeManage.Today;

    public void Init() => steps = [.. Manage.getWords<NextStepList>("config_next_steps.json").data.Values
        .GroupBy(step => step.priority).OrderByDescending(equal => equal.Key).Select(equal => equal.ToList())];

    /// <summary>The one step, how it is done, and what for.</summary>
    public (string What, string Way, string Aim)? Ahead()
    {
        if (HuanJingMa.isInHJ() && HuanJingMa.GI().Next is var (errand, way)) return (errand, way, HuanJingMa.Title);
        if (ShiLiMa.Besieged is { } city) return ($"去{city}外迎{ShiLiMa.Rival}", $"他的人都站在{city}外头了。走过去，点他，“迎战”。带着伤的先歇一歇。", Aim);
        if (Next is not { } next) return null;
        var facts = FactsOf(next);
        string price = Say(next.要), friends = Today >= Showdown.Day ? ""
            : Told("\n话说到一半，改天再去找", steps.SelectMany(equal => equal).Where(IsForTomorrow).Select(step => step.who).Distinct())
                + Told("\n初一站在你这边的：", Showdown.Joining) + Told("\n那天", Showdown.Onlookers);
        return (Say(next.做) + (price.Length > 0 ? " · " + price : ""), Say(next.路) + friends, Aim);

        static string Told(string before, IEnumerable<string> people) => people.Any() ? $"{before}{string.Join('、', people)}。" : "";

        string Say(string words) => string.Format(CultureInfo.InvariantCulture, words, facts);
    }

    /// <summary>The answer by which somebody brings him further now.</summary>
    public string? AnswerOf(string person) => !HuanJingMa.isInHJ() && Next is { answer.Length: > 0 } next && next.who == person ? next.answer : null;

    /// <summary>The most urgent of the steps that can be done now.</summary>
    public NextStep? Next
    {
        get
        {
            if (steps.Find(equal => equal.Exists(IsOpen))?.FindAll(IsInTime) is not { } equal) return null;
            if (equal.Exists(step => step.who.Length > 0 && IsOpen(step))) return equal.FindAll(IsOpen).OrderByDescending(Liking).ThenBy(step => step.fire.Length > 0 ? PriceOf(step) : 0).First();
            int turn = TimeManage.GI().Turn % equal.Count; // what is done meanwhile doesn't change whose turn it is
            return equal.Skip(turn).Concat(equal.Take(turn)).First(IsOpen);
        }
    }

    static bool IsInTime(NextStep step) => Today >= step.days[0] && Today <= step.days[1];

    /// <summary>Whoever has begun to tell something, and has told enough today or has something else on his mind, goes on another day, if that isn't too late and nothing leads on at once.</summary>
    bool IsForTomorrow(NextStep step) => Today < step.days[1] && step.answer.Length > 0 && step.need.Exists(need => need.StartsWith(CardKeywords.Remembered, StringComparison.Ordinal)) && Fits(step) && Words(step) == null
        && ManageCharacterAction.GI().Menu(step.who, ExploreManage.GI()?.EntryOf(step.who))?.priorityName?.Exists(why => why == ManageSave.Rewarded || why == Action4Priority.getDayS()) == true
        && !steps.Exists(equal => equal.Exists(other => other.who == step.who && other.need.Contains(step.need[0]) && IsOpen(other)));

    bool IsOpen(NextStep step) => Fits(step) && (step.answer.Length == 0 || Words(step) != null);

    bool Fits(NextStep step) => IsInTime(step)
        && step.need.TrueForAll(Holds) && !step.without.Exists(Holds)
        && (step.who.Length == 0 || WhereIs(step) != null) && (step.friendOf.Length == 0 || ExploreManage.GI()?.PlaceOf(step.friendOf) != null)
        && !step.done.Exists(answer => ManageSave.GI().isExistP(ManageSave.Rewarded, answer))
        && (step.friend is not [int least, int most] || ManageCharacterAction.FriendshipWith(step.Friend) is var liking && liking >= least && liking <= most)
        && (step.buy.Length + step.fire.Length == 0 || PriceOf(step) is { } price && price <= Hero.getTongQian());

    static int Liking(NextStep step) => step.who.Length == 0 ? -1 : ManageCharacterAction.FriendshipWith(step.Friend);

    static string? Words(NextStep step) => step.answer.Length == 0 ? null : CharacterWin.Offered(step.who, step.answer, ExploreManage.GI()?.EntryOf(step.who));

    /// <summary>What an answer, gear or a fire costs; null when he has no use for it.</summary>
    static long? PriceOf(NextStep step)
    {
        if (step.fire.Length > 0) return Hero.getPDEDByType(step.fire)?.getGID(Hero) is { } worn && worn.lv <= step.fires ? QiangHuaManage.CostOf(worn.lv) : null;
        if (step.buy.Length == 0) return ManageCharacterAction.GI().getActionByID(step.answer, isAllowNull: true) is { costName: ["铜钱"], costNum: [var coins] } ? coins : null;
        if (ManageExplains.GI().getExplainBySellerName(step.who)?.Find(goods => goods.name == step.buy) is not { } offer) return null;
        if (!offer.isDieJia && Trade.IsHad(Hero, offer)) return null;
        return step.friendOf.Length == 0 && Hero.getPDEDByType(offer.type)?.toED(Hero)?.JJ_Idx >= offer.JJ_Idx ? null : offer.buyMoney;
    }

    /// <summary>The first piece of his bag that is better than what he wears.</summary>
    static string? BetterPiece => Calculate.BestPieces(Hero).FirstOrDefault(slot => Hero.getPDEDByType(slot.Key)?.lsName != slot.Value.k).Value?.n;

    /// <summary>A memory, something in the bag, or how things are with him.</summary>
    bool Holds(string need) => need == NoPlan ? !ManageTime.GI().HasPlan
        : need == FullParty ? !DW_Ma.HasPlace
        : need == Inherited ? HuanJingMa.HasInherited
        : need == Helped ? Showdown.IsFull
        : need == Unworn ? BetterPiece != null
        : need == Rich ? Hero.getTongQian() >= Debt
        : need == Ready ? Showdown.IsWon
        : need == Vessel ? ManageSave.GI().getSaveData().m_listFuBenCondi.Exists(memory => memory.StartsWith("副本_接_", StringComparison.Ordinal))
        : need == LastCity ? AllCities.Count(city => !city.isPlayerShiLi()) == 1
        : need.StartsWith(Knows, StringComparison.Ordinal) ? Hero.getWGData(need[Knows.Length..]) != null
        : need.StartsWith(Wears, StringComparison.Ordinal) ? Hero.getPDEDByType(need[Wears.Length..])?.getGID(Hero) != null
        : need.StartsWith(InBag, StringComparison.Ordinal) ? Hero.SpareOf(need[InBag.Length..]) >= 1
        : ManageCharacterAction.IsMarked(need);

    static string? WhereIs(NextStep step) => step.at.Length > 0 ? step.at : ExploreManage.GI()?.PlaceOf(step.who);

    /// <summary>What the texts of a step may tell, in the order of their numbers.</summary>
    object?[] FactsOf(NextStep step) =>
    [
        WhereIs(step), Math.Max(0, Liking(step)), HuanJingMa.Passed is > 0 and var passed ? $"过了{Numerals.Count(passed)}道" : "一道还没过",
        steps.Sum(equal => equal.Count(other => other.要 == step.要 && other.without.Exists(Holds))), PriceOf(step), Words(step),
        step.need.Contains(Unworn) ? BetterPiece : null, Wage(step), ExploreManage.GI()?.PlaceOf(step.Friend),
        step.need.Contains(Unworn) && ManageExplains.GI().getExplainByName(BetterPiece ?? "") is { } piece ? ManageExplains.GI().getParentTypeNull(piece.type) : null,
    ];

    static float Wage(NextStep step) => ManageCharacterAction.GI().getActionByID(step.answer, isAllowNull: true) is { rewardName: { } brings } node
        && brings.IndexOf("铜钱") is >= 0 and var at
        ? node.rewardNum![at] : 0;

    string Aim => Today switch
    {
        1 when !ManageCharacterAction.IsMarked(HasCome) => "", // nobody knows yet why he would fight whom
        < Showdown.Day => $"{(Showdown.Day - Today is > 1 and var days ? $"{days}天后" : "明天")}凌霸来敲门，{Showdown.Told}，交不交钱都有一架",
        Showdown.Day => $"今天打凌霸，{Showdown.Told}",
        < TimeManage.ThirdPhase => Cities,
        < Feast => $"离腊月初一还有{Numerals.Count((Feast - Today + TimeManage.DaysOfAMonth - 1) / TimeManage.DaysOfAMonth)}个月",
        _ when ManageCharacterAction.IsMarked("副本_席散") => "席散了",
        < Feast + TimeManage.DaysOfAMonth => "腊月初一",
        _ => "桌子还摆着",
    };

    /// <summary>How many of the land's cities are his.</summary>
    static string Cities
    {
        get
        {
            var cities = AllCities;
            return cities.Count == 0 ? "" : $"{Numerals.Of(cities.Count)}座城，{Numerals.Count(cities.Count(city => city.isPlayerShiLi()))}座归了青竹帮";
        }
    }

    static List<ExploreCityPosD_One> AllCities => ExploreManage.GI()?.getCityPosD()?.data.Values.ToList() ?? [];

    public sealed class NextStepList { public OrderedDictionary<string, NextStep> data = []; }
}
