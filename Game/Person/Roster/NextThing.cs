using System.Globalization;

namespace Varnok;

/// <summary>Something that lies before somebody in the shared world: what it is, what it needs, and where it is done.</summary>
public sealed partial class NextThing
{
    /// <summary>The mark of whoever has come to the end of a journey.</summary>
    public const string HasTravelled = "副本_走过一趟";

    /// <summary>Stands before the name of a friend who would go up with him: where he is asked.</summary>
    public const string WithFriend = "搭伴";

    /// <summary>Stands in a tale for what he should do next.</summary>
    public const string Asked = "[下一件]";

    const string Knot = "副本_结", FirstHat = "斗笠丹", Breath = "养气丹", Frogs = "听蛙篇", Dough = "揉面养劲", Stones = "灵石", Points = "行动力", Cultivation = "心法", Inner = "内功";
    const string OldDays = "主角";
    const int FoundationAt = 2700, PriceOfHat = 40, PriceOfArt = 30, PriceOfBook = 45, Knots = 7, PriceOfWeapon = 100, PointsOfYard = 8, PlentyOfPoints = 16, FullPurse = 500;

    /// <summary>So many beds everybody has above.</summary>
    internal const int Beds = 3;

    /// <summary>So many knots are there when the next one waits behind a question.</summary>
    static readonly int[] KnotsAsked = [4, 6];

    /// <summary>
    /// So many knots are there when he earns the next one with his hat: what else he can buy lies beside it. For all others he would
    /// walk past whoever ties them.
    /// </summary>
    const int EarnedInShop = 3;

    /// <summary>What it is.</summary>
    public string 做 = "";
    /// <summary>What it needs.</summary>
    public string 要 = "";
    /// <summary>Where, and with whom.</summary>
    public string 路 = "";

    /// <summary>It is done on the way, and not for what he is on his way to.</summary>
    public bool 顺手;

    /// <summary>It teaches him something, and pays nothing.</summary>
    public bool 只长本事;

    /// <summary>It pays stones, and is good for nothing else.</summary>
    public bool 只给灵石;

    /// <summary>All that is missing for it is stones.</summary>
    public bool 只差灵石;

    public string Text => $"{做} · {要}";

    /// <summary>As much of it as can be read on one line: what is missed there stands on the page of his numbers.</summary>
    public string Short
    {
        get
        {
            const int line = 32;
            string text = Text;
            while (text.Length > line && text.LastIndexOf('，') is > 0 and var end) text = text[..end];
            return text;
        }
    }

    /// <summary>What he is on his way to, for days or weeks: his realm tells.</summary>
    public static NextThing? Of(M_PData person)
    {
        double experience = person.XiuZhenExp;
        if (person.m_uJJ_Idx == 0 && experience < FoundationAt) return Find("筑基", (int)experience, FoundationAt);
        if (Lacking(person, ThunderAhead.Of(person)) is { } lacking) return lacking;
        if (NeedsHat(person) && LearnsSlowly(person)) return Unread(person) ?? Frog(person);
        if (NeedsHat(person) && ThunderAhead.Later(person)?.Book == null) return Find("斗笠", (int)person.getLS_Num(), PriceOfHat);
        return Thunder(person);
    }

    static NextThing? Thunder(M_PData person)
    {
        double experience = person.XiuZhenExp;
        if (XiuLianJingJie.GI().NextThunder(person) is not { } cap) return null;
        if (experience < cap.to && Lacking(person, ThunderAhead.Later(person), isShort: true) is { } later) return Find("雷前还差", (int)experience, cap.to, later.要);
        if (IsReadyForThunder(person) && ThunderAhead.Of(person) is { IsBadDay: true }) return Find("等天时");
        return Find(experience < cap.to ? "渡劫之前" : "渡劫", (int)experience, cap.to, (int)person.CountOf(cap.yaoK), cap.yaoV, cap.yaoK);
    }

    /// <summary>What a step brings him nearer to; null when it is done on the way.</summary>
    public static NextThing? Behind(NextThing step, M_PData person)
    {
        if (step.只给灵石) return SavesFor(person);
        if (step.顺手 || Of(person) is not { } aim || step.只长本事 && aim.只差灵石) return null;
        if (aim.做 == step.做) aim = Thunder(person); // what he needs for it is had today
        return aim?.做 == step.做 ? null : aim;
    }

    /// <summary>What his stones are for; null when they only fill his purse.</summary>
    static NextThing? SavesFor(M_PData person)
    {
        if (LearnsSlowly(person)) return Frog(person);
        if (person.m_uJJ_Idx == 0 && person.XiuZhenExp < FoundationAt || Of(person) is not { } aim) return null;
        var thunder = ThunderAhead.Of(person) ?? ThunderAhead.Later(person);
        bool lacksPills = XiuLianJingJie.GI().NextThunder(person) is { } cap && person.CountOf(cap.yaoK) < cap.yaoV;
        return aim.只差灵石 || thunder?.Book != null || lacksPills && Lacking(person, thunder) == null ? aim : null;
    }

    /// <summary>What would turn a thunder that he can't stand; null when he can, or nothing lies ahead.</summary>
    /// <param name="isShort">Of two things it says only what they are.</param>
    static NextThing? Lacking(M_PData person, ThunderAhead? thunder, bool isShort = false) => thunder is { Book: not null } or { Body: > 0 } or { Friend: not null, IsStood: false }
        ? Find(thunder switch { { Friend: not null } => thunder.Book == null ? "差个伴" : "差艺和伴", { Book: null } => "差筋骨", { Body: > 0 } => isShort ? "还差两样" : "差两样", { Books.Count: > 1 } => "差几门", _ => "差一门" },
            (int)person.BodyExp, thunder.Body, string.Join('、', thunder.Books.Select(book => book.name)), thunder.Friend ?? "", thunder.Books.Sum(book => book.buyLS), thunder.WhereFriendIs)
        : null;

    /// <summary>The one thing that he can do for it now. There always is one, and it isn't over for today.</summary>
    /// <param name="memories">What he remembers: whoever greets newcomers ties a knot for each thing that they have learned.</param>
    public static NextThing? Now(IReadOnlyCollection<string> memories, M_PData person)
    {
        var today = DoneToday.GI();
        double points = person.getXingDongLi();
        int knots = memories.Count(memory => memory.StartsWith(Knot, StringComparison.Ordinal));
        bool hasEarned = HasEarned(knots, memories, person);
        if (knots == 0 && !hasEarned && points >= 1 && person.XiuZhenExp < FoundationAt && person.getLS_Num() < FullPurse) return Find("螃蟹");
        if (Unread(person) is { } book) return book;
        if ((!hasEarned || knots == EarnedInShop) && Purchase(person) is { } purchase) return purchase; // whatever he does next is worth more with it
        if (hasEarned) return Find(KnotsAsked.Contains(knots) ? "问结" : "打结", Numerals.Of(knots + 1));
        if (person.m_uJJ_Idx == 0 && person.XiuZhenExp < FoundationAt && person.m_sLastXiuLian != Cultivation) return Find("功课");
        if (IsReadyForThunder(person) && ThunderAhead.Of(person) is { Book: null, Body: 0, IsBadDay: false }) return BeforeThunder(person) ?? Find("挨雷");
        if (Brewing(person, points) is { } brewing) return brewing;
        if (SitsInVain(person) is { } other) return Find(other);
        if (!today.IsOver(DoneToday.Search) && (person.getLS_Num() < FullPurse || knots == 1)) return Find("伸手", DoneToday.MostSearches - today.Of(DoneToday.Search));
        if (!today.IsOver(DoneToday.SignIn)) return Find("签到");
        if (today.Of(DoneToday.RipeLots) is > 0 and var ripe) return Find("收签", Numerals.Count(ripe));
        if (today.Of(DoneToday.FreeLots) > 0) return Find("抽签");
        if (today.Of(DoneToday.RipeHerbs) > 0) return Find("收药");
        if (today.Of(DoneToday.FullBag) > 0) return Find("倒兜");
        if (today.Of(DoneToday.Swept) < DoneToday.FreeSweeps && Sweep("白扫荡") is { } free) return free;
        bool isFull = XiuLianManage.Room(XiuLianManage.Striving(person).Art, person) == 0;
        int spars = points >= DoneToday.EffortOfSpar ? DoneToday.MostSpars - today.Of(DoneToday.Spar) : 0;
        if (!isFull && today.HasTravelled && !NeedsHat(person)) // stones come from journeys
        {
            if (spars > 0 && person.XiuZhenExp >= FoundationAt) return Find("切磋", spars); // nothing teaches more for so little
            if (points >= PlentyOfPoints && !IsSavingForBook(person)) return Yard(person);
        }
        var journey = Journey(person, points);
        bool isBetterSwept = journey == null ? NeedsHat(person) && points >= 1 && (IsFull(person) || LearnsSlowly(person)) // whoever learns well goes on learning
            : isFull && BestWalked?.Stones > 2 * journey.Stones && journey.IsEasyFor(person); // whoever is just strong enough for a way goes and sees
        if (isBetterSwept && Sweep("扫荡") is { } sweep) return sweep;
        if (journey != null) return Find(journey.parent.Length == 0 ? "近差事" : "远差事", journey.name, journey.parent);
        if (spars > 0) return Find("切磋", spars);
        if (isFull && points >= 1) return Find("旧日子");
        if (points >= PointsOfYard) return Yard(person);
        if (points >= 1 && !today.IsOver(DoneToday.Pondering)) return Find("看墙");
        if (ForTheNight(person) is { } pills) return pills;
        if (Meal(person) is { } meal) return meal; // it is soon over, and gives him strength for all the rest
        if (Company(person, today) is { } company) return company;
        if (person.XiuZhenExp < FoundationAt && !today.IsOver(DoneToday.Chore)) return Find("杂活"); // it brings little, and costs nothing
        return !IsFull(person) && person.m_sLastXiuLian != Cultivation ? Find("换修真") : Find("歇着", (int)points);
    }

    /// <summary>A tale may ask for it: whoever is asked says what the foot of the map says.</summary>
    public static string Tell(string tale) => !tale.Contains(Asked, StringComparison.Ordinal) ? tale
        : tale.Replace(Asked, Now(ManageSave.GI().getSaveData().getFuBenCondi(), ManagePerson.GI().m_oPlayerPD) is { } step
            ? $"先{step.做}。{step.路}"
            : "眼下没有别的，坐会儿。", StringComparison.Ordinal);

    /// <summary>What he lacks to stand the thunder that is all that is left to him, apart from its pills; null when he would stand it, or it is far.</summary>
    public static NextThing? MissingForThunder(M_PData person) => ThunderAhead.Of(person) is { IsStood: true, Change: null } ? null : BeforeThunder(person);

    /// <summary>The same, and for whoever would stand it the friend who makes it much surer: there is nothing else to do before he steps up.</summary>
    public static NextThing? BeforeThunder(M_PData person) => ThunderAhead.Of(person) switch
    {
        { Book: { } book } => Unread(person) ?? Find(IsStance(book) ? "雷前扎根" : "雷前学艺", book.name, (int)person.getLS_Num(), book.buyLS),
        { Friend: { } friend } => Find(WithFriend + friend),
        { Body: > 0 and var body } => Find("筋骨", (int)person.BodyExp, body),
        { Change: { } change } => Find("雷前换格", change.Art, change.Other, ManageExplains.GI().getExplainByName(change.Art)?.type ?? "武技"),
        { IsStood: false } when !ManageSave.IsAncestor => Find("雷前帮手"), // no shop has another book for him
        _ => null,
    };

    /// <summary>Behind the first thunder there is more than journeys: a sect, and something to strike with.</summary>
    static NextThing? Company(M_PData person, DoneToday today) =>
        person.m_uJJ_Idx == 0 ? null
        : today.Of(DoneToday.InSect) == 0 ? Find("拜宗门")
        : Weapon(person) ?? (today.Of(DoneToday.Helped) == 0 ? Find("宗门差事") : null);

    /// <summary>Whoever strikes with bare hands may have something for them in his bag already.</summary>
    static NextThing? Weapon(M_PData person)
    {
        const string weapon = "武器";
        if (person.getPDEDByType(weapon) != null) return null;
        var own = person.m_dicGoodsNum.Select(goods => goods.Value.toED(goods.Key)).FirstOrDefault(piece => piece?.type == weapon && !piece.IsBeyond(person));
        int stones = (int)person.getLS_Num();
        return own != null ? Find("佩上", own.Called) : stones >= PriceOfWeapon ? Find("拍家伙", stones) : null;
    }

    /// <summary>Whoever has learned all that his stones can teach him before the first thunder learns more at night with pills that he eats by himself.</summary>
    static NextThing? ForTheNight(M_PData person)
    {
        const int aNight = 72, few = 12;
        if (person.m_uJJ_Idx > 0 || person.m_sLastXiuLian != Cultivation || XiuLianManage.getUserDY_Name(person, Cultivation) != null
            || LearnsSlowly(person) || KnowsOnlyBasics(person, Inner)) return null;
        var pill = ManageExplains.GI().getExplainByName(Breath)!;
        int stones = (int)person.getLS_Num() - (person.CountOf(FirstHat) < 1 ? PriceOfHat : 0), more = pill.getYaoAddV(1);
        double room = XiuLianManage.Room(Cultivation, person) - aNight * XiuLianManage.GainOfSession(Cultivation, person); // the night fills the rest without them
        int pills = Math.Min(aNight, (int)Math.Min(stones / pill.buyLS, room / more));
        return pills >= few && ThunderAhead.Later(person)?.Book == null
            ? Find("养气", pills, (int)person.getLS_Num(), pills * (int)pill.buyLS, pills * more) : null;
    }

    /// <summary>Whoever is tired eats, as long as he can; what he has found on his way only has to be cooked.</summary>
    static NextThing? Meal(M_PData person)
    {
        if (DoneToday.GI().Of(DoneToday.Meals) >= DoneToday.MostMeals) return null;
        var dishes = ManageExplains.GI().getShiWuList();
        if (dishes.Find(dish => person.getGoodNum(dish.name) >= 1) is { } served) return Find("吃饭", served.name);
        return dishes.Find(dish => dish.MatK!.TrueForAll(part => person.getGoodNum(part) >= 1)) is { } raw ? Find("下锅", raw.name) : null;
    }

    static NextThing? Yard(M_PData person) => Find("箱子", PointsOfYard, (int)XiuLianManage.Effort(PointsOfYard, person) / 10 * 10, XiuLianManage.Striving(person).Name);

    static bool HasEarned(int knots, IReadOnlyCollection<string> memories, M_PData person) => knots switch
    {
        0 => memories.Contains(HasTravelled),
        1 => DoneToday.GI().Of(DoneToday.HasSearched) > 0,
        2 => person.XiuZhenExp >= FoundationAt,
        3 => person.CountOf(FirstHat) >= 1 || person.m_uJJ_Idx > 0,
        5 => person.m_uJJ_Idx > 0,
        _ => knots < Knots,
    };

    /// <summary>What his stones are for, in this order, once they are enough.</summary>
    static NextThing? Purchase(M_PData person)
    {
        int stones = (int)person.getLS_Num();
        if (LearnsSlowly(person)) return stones >= PriceOfBook ? Frog(person) : null;
        if (ThunderAhead.Of(person) is { } thunder and ({ Book: not null } or { Body: > 0 })) return thunder.Book?.buyLS <= stones ? BeforeThunder(person) : null; // pills can wait
        if (IsBeforeFirstThunder(person) && ThunderAhead.Later(person)?.Book is { } art) return Early(person, art, stones);
        if (NeedsHat(person)) return stones >= PriceOfHat ? Find("买斗笠", stones, PriceOfHat) : null;
        if (stones >= PriceOfArt && KnowsOnlyBasics(person, Inner)) return Find("养劲", stones, PriceOfArt);
        return ThunderAhead.Later(person)?.Book is { } first && XiuLianJingJie.GI().NextThunder(person) is { } cap
            && (person.m_uJJ_Idx == 0 // the first thunder is far, and he wins many more fights with it until then
                || first.buyLS <= stones - cap.yaoV * (ManageExplains.GI().getExplainByName(cap.yaoK)?.buyLS ?? 0)) // he can have both
            ? Early(person, first, stones)
            : Pills(person, stones);
    }

    /// <summary>An art for the thunder that still is far: it serves in every fight until then.</summary>
    static NextThing? Early(M_PData person, explainsData art, int stones) =>
        art.buyLS <= stones ? Preparing(person, Find(IsStance(art) ? "早扎根" : "早学艺", art.name, stones, art.buyLS)) : null;

    /// <summary>What he still lacks of the pills for the thunder before which he stands, once he can pay for all of them.</summary>
    static NextThing? Pills(M_PData person, int stones)
    {
        if (XiuLianJingJie.GI().NextThunder(person) is not { } cap || person.XiuZhenExp < cap.to) return null;
        int missing = cap.yaoV - (int)person.CountOf(cap.yaoK), price = missing * (int)(ManageExplains.GI().getExplainByName(cap.yaoK)?.buyLS ?? 0);
        return price > 0 && price <= stones ? Find("买雷丹", Numerals.Count(missing), cap.yaoK, stones, price) : null;
    }

    /// <summary>Whoever only lacks pills that nobody sells for stones brews them, from herbs that he grows.</summary>
    static NextThing? Brewing(M_PData person, double points)
    {
        var goods = ManageExplains.GI();
        if (points < 1 || XiuLianJingJie.GI().NextThunder(person) is not { } cap || person.XiuZhenExp < cap.to || person.CountOf(cap.yaoK) >= cap.yaoV
            || goods.getExplainByName(cap.yaoK) is not { buyLS: 0, MatK: { } herbs }
            || ThunderAhead.Of(person) is not { Book: null, Body: 0 }) return null;
        var (today, missing) = (DoneToday.GI(), herbs.FindAll(herb => person.getGoodNum(herb) < 1));
        int has = (int)person.CountOf(cap.yaoK);
        if (missing.Count == 0) return Find("炼雷丹", cap.yaoK, has, cap.yaoV);
        missing.RemoveAll(herb => today.Of(DoneToday.Growing(herb)) > 0);
        var seeds = missing.ConvertAll(herb => herb + "种子").FindAll(seed => person.getGoodNum(seed) < 1);
        return missing.Count > 0 && today.Of(DoneToday.Grows) + missing.Count <= Beds && seeds.Sum(seed => goods.getExplainByName(seed)?.buyLS ?? 0) <= person.getLS_Num()
            ? Find("种雷药", string.Join('、', missing), cap.yaoK, has, cap.yaoV) : null;
    }

    /// <summary>
    /// He has no book that makes every hour of practice worth more: nothing else that he can buy pays as well, unless only thunder
    /// lets him grow.
    /// </summary>
    static bool LearnsSlowly(M_PData person) => KnowsOnlyBasics(person, Cultivation) && !IsFull(person);

    /// <summary>Nothing teaches him more before the thunder: what he still can use is stones, and a harder body.</summary>
    static bool IsFull(M_PData person) => XiuLianJingJie.GI().RoomFor("修真经验", person) == 0;

    /// <summary>He has half of the stones for it: journeys bring the rest, and the yard is worth twice as much afterwards.</summary>
    static bool IsSavingForBook(M_PData person) => LearnsSlowly(person) && person.getLS_Num() * 2 >= PriceOfBook;

    /// <summary>He sits over a homework that teaches him nothing more before the thunder, and another would: the word for changing it.</summary>
    static string? SitsInVain(M_PData person) =>
        (person.m_sLastXiuLian == Cultivation, IsFull(person), XiuLianJingJie.GI().RoomFor(Discipline.Body.Experience, person) == 0) switch
        {
            (true, true, false) => "换炼体",
            (false, false, true) => "炼体满了",
            _ => null,
        };

    /// <summary>Nobody strikes with it: it makes him stand longer.</summary>
    static bool IsStance(explainsData book) => ManageWuGong.GI().getBRByName(book.name) is BR_NG;

    static bool KnowsOnlyBasics(M_PData person, string kind) => person.GetWuGong4Bag(kind)?.Exists(art => !Books.IsBasic(art.lsName)) != true;

    static NextThing? Frog(M_PData person) => Find("听蛙", (int)person.getLS_Num(), PriceOfBook);

    /// <summary>A book that he was sent for lies in his bag, and nobody has learned from that yet.</summary>
    static NextThing? Unread(M_PData person) =>
        LearnsSlowly(person) && person.getGoodNum(Frogs) >= 1 ? Find("读书", Frogs)
        : KnowsOnlyBasics(person, Inner) && person.getGoodNum(Dough) >= 1 ? OnTheWay(Find("读书", Dough))
        : (ThunderAhead.Of(person) ?? ThunderAhead.Later(person))?.Book?.name is { } art && person.getGoodNum(art) >= 1 ? Preparing(person, Find("读书", art)) : null;

    /// <summary>Before his foundation no thunder is what he is on his way to.</summary>
    static NextThing? Preparing(M_PData person, NextThing? step) => person.m_uJJ_Idx > 0 || IsBeforeFirstThunder(person) ? step : OnTheWay(step);

    /// <summary>It makes him stronger, and brings him no nearer to his next realm.</summary>
    static NextThing? OnTheWay(NextThing? step)
    {
        step?.顺手 = true;
        return step;
    }

    /// <summary>The first thunder is the next thing that matters, and he has nothing to wear.</summary>
    static bool NeedsHat(M_PData person) => IsBeforeFirstThunder(person) && person.CountOf(FirstHat) < 1;

    static bool IsBeforeFirstThunder(M_PData person) => person.m_uJJ_Idx == 0 && person.XiuZhenExp >= FoundationAt;

    static bool IsReadyForThunder(M_PData person) =>
        XiuLianJingJie.GI().NextThunder(person) is { } cap
            && person.XiuZhenExp >= cap.to
            && person.CountOf(cap.yaoK) >= cap.yaoV;

    /// <summary>One that he hasn't come to the end of today: the easiest, until he walks some of them with ease. Of these it is the one that pays most.</summary>
    static FuBenOne_D? Journey(M_PData person, double points)
    {
        var journeys = Journeys(person, points).ToList();
        if (NeedsHat(person) && journeys.Exists(journey => journey.Stones > 0)) journeys.RemoveAll(journey => journey.Stones == 0);
        return journeys.FindAll(dungeon => dungeon.IsEasyFor(person)).MaxBy(dungeon => dungeon.Stones) ?? journeys.MinBy(dungeon => dungeon.jingjie);
    }

    /// <summary>Where he has been at the end once he takes the rewards without going. His own old days wait in the bedroom.</summary>
    static NextThing? Sweep(string what) => BestWalked is { } best ? Find(best.parent == OldDays ? what + "旧日子" : what, best.name, best.parent, best.Stones) : null;

    /// <summary>Of the journeys whose end he has seen, the one that pays most.</summary>
    static FuBenOne_D? BestWalked => FuBenD_Ma.GI().getD().Values
        .Where(journey => journey is { IsSwept: true, parent: "人界" or "仙界" or "魔界" or OldDays } && DoneToday.GI().Of(DoneToday.Lived(journey.CPart)) > 0)
        .MaxBy(journey => journey.Stones);

    static IEnumerable<FuBenOne_D> Journeys(M_PData person, double points) => FuBenD_Ma.GI().getD().Values
        .Where(dungeon => dungeon is { isUnShow: false, loop: false, isDayOne: false, isCity: false, parent: "" or "人界" or "仙界" or "魔界" }
            && dungeon.costName is [Points]
            && G_Fun.getListOne4Idx(dungeon.costNum, 0) <= points
            && !DoneToday.GI().IsOver(DoneToday.Journey + dungeon.id)
            && dungeon.IsWithinReach(person));

    static NextThing? Find(string what, params object[] told) => TownWords.GI().下一件.GetValueOrDefault(what) is not { } thing ? null
        : new() { 做 = Say(thing.做, told), 要 = Say(thing.要, told), 路 = Say(thing.路, told), 顺手 = thing.顺手, 只长本事 = thing.只长本事, 只给灵石 = thing.只给灵石, 只差灵石 = thing.只差灵石 };

    static string Say(string words, object[] told) => string.Format(CultureInfo.InvariantCulture, words, told);
}
