namespace Varnok;

// What lies before somebody in the other realm, where he is somebody else, and on the summit.
public sealed partial class NextThing
{
    const string ThirdFloor = "青龙-功法 Lv.1";
    const string HomeFirst = "先回老宅：走到一座城边，点“查看此地”，里头有“回老宅”。\n";

    /// <summary>Nobody waits for a city that is so many times as strong as he: he may leave the realm before.</summary>
    const int FarOff = 4;

    /// <summary>Whose mind has learned so many times what his body can should harden himself first.</summary>
    const int FarBehind = 8;

    /// <summary>He takes a city, or trains for it. Where there is nothing, how he comes home; null where he isn't abroad.</summary>
    /// <param name="part">The part of the map where he is.</param>
    /// <param name="city">The weakest city that he may attack, and what it takes.</param>
    public static NextThing? Abroad(int part, (string Name, int Strength, bool IsNear, string Odds, string Way)? city)
    {
        if (part == MapPart.Summit) return Find("下虚空");
        if (part is not (MapPart.OtherRealm or MapPart.Cities)) return null;
        var player = ManagePerson.GI().m_oPlayerPD;
        int end = Manage.GI().EndOfRealm;
        if (end > 0 && player.XiuZhenExp >= end && !XiuLianManage.IsAscentALoss) return Find("飞升", city is { } left ? $"还想住，{left.Name}也还在那儿，{left.Odds}。" : "");
        var thunder = player.XiuZhenExp < end ? ThunderAhead.Of(player) : null; // where the realm ends none strikes any more
        if (thunder is { IsStood: true, IsBadDay: false } && IsReadyForThunder(player))
            return BeforeThunder(player) ?? FromHome(part, "接雷"); // no journey teaches him any more
        if (BookAbroad(player) is { } book) return book;
        if (city?.IsNear == true || Manage.GI().IsBeaten) thunder = null; // it can wait
        if (thunder != null && ForThunder(part, player, thunder) is { } needed) return needed;
        if (city is not { } next) return Find(part == MapPart.Cities ? "回老宅" : "回上界");
        bool isWayUp = player.XiuZhenExp < end && next.Strength > FarOff * player.getTeamFT(); // it counts more than any city
        if (!next.IsNear && !isWayUp && IsFrail(player)) return FromHome(part, "练筋骨");
        if (!next.IsNear && !MayTravel(player) && player.getXingDongLi() >= 1 && BooksAbroad(player).MinBy(other => other.buyMoney) is { } wish)
            return FromHome(part, "挖矿", wish.name, wish.buyMoney, (int)player.getTongQian());
        object[] siege = [next.Name, next.Strength, next.Odds, next.Way];
        var step = next.IsNear ? Find(part == MapPart.Cities ? "占城-城外" : "占城", siege) : FromHome(part, Training(player, isWayUp), siege);
        if (next.IsNear && player.getXingDongLi() < DoneToday.EffortOfAttack) step!.要 = $"行动力 {(int)player.getXingDongLi()}/{DoneToday.EffortOfAttack}，半个钟头回一点";
        else if (thunder is { Body: > 0 }) step!.要 = BodyFor(player, thunder);
        else if (isWayUp) step!.要 = $"修真 {(int)player.XiuZhenExp}/{end}，满了就能飞升";
        return step;
    }

    /// <summary>What he still lacks for the thunder that waits for him; null when only journeys bring him nearer to it.</summary>
    static NextThing? ForThunder(int part, M_PData player, ThunderAhead thunder) =>
        thunder.IsStood && !IsReadyForThunder(player) && player.getXingDongLi() >= 1 && XiuLianJingJie.GI().NextThunder(player) is { } cap
            ? FromHome(part, "备雷丹", cap.yaoK, (int)player.CountOf(cap.yaoK), cap.yaoV)
        : thunder.Body > 0 && player.m_sLastXiuLian == Cultivation ? FromHome(part, "雷前炼体", BodyFor(player, thunder))
        : !thunder.IsStood && thunder.Body == 0 && BooksAbroad(player).Count == 0 ? FromHome(part, "雷前帮手")
        : null;

    static string BodyFor(M_PData player, ThunderAhead thunder) =>
        $"接雷要炼体 {(int)player.BodyExp}/{thunder.Body}{(thunder.IsBodyEnough ? "" : "，还要硬帮手")}";

    /// <summary>What makes him stronger today for a city that is too strong for him.</summary>
    static string Training(M_PData player, bool isWayUp) =>
        MayTravel(player) ? "练兵" : player.getXingDongLi() >= 1 ? "添家伙" : HardensInVain(player, isWayUp) ? "练修真" : "歇兵";

    /// <summary>A journey of today is left that still teaches him something.</summary>
    static bool MayTravel(M_PData player) => XiuLianManage.CanStrive(player)
        && Journeys(player, player.getXingDongLi()).Any(journey => journey.parent.Length == 0 && journey.CPart != MapPart.RiverFerry);

    /// <summary>Whoever stands among the cities comes home first.</summary>
    static NextThing? FromHome(int part, string what, params object[] told)
    {
        var step = Find(what, told);
        if (part == MapPart.Cities) step?.路 = HomeFirst + step.路;
        return step;
    }

    /// <summary>His mind has run ahead of his body: one blow is enough for him.</summary>
    static bool IsFrail(M_PData person) =>
        person.m_sLastXiuLian == Cultivation && person.XiuZhenExp > FoundationAt && person.BodyExp * FarBehind < person.XiuZhenExp;

    /// <summary>He still hardens his body, though it has caught up, or though only his mind brings him home.</summary>
    static bool HardensInVain(M_PData person, bool isWayUp) =>
        person.m_sLastXiuLian == Inner && !IsFull(person) && (isWayUp || person.BodyExp * FarBehind >= 2 * person.XiuZhenExp);

    /// <summary>A kind of art of which he knows nothing: no journey makes him as strong as the first book about it.</summary>
    static NextThing? BookAbroad(M_PData person)
    {
        var books = BooksAbroad(person);
        if (books.Find(book => person.getGoodNum(book.name) >= 1) is { } own) return Find("读书", own.name);
        double copper = person.getTongQian();
        return books.Find(book => book.buyMoney <= copper) is { } next ? Find("三楼", next.name, next.buyMoney, (int)copper) : null;
    }

    static List<explainsData> BooksAbroad(M_PData person) =>
        ManageExplains.GI().getExplainBySellerName(ThirdFloor)!.FindAll(book => KnowsOnlyBasics(person, book.type));
}
