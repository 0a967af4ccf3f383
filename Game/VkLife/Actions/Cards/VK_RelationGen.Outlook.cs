namespace Varnok;

// What the player reads before he practises: what a year brings, and what would bring more.
public sealed partial class VK_RelationGen
{
    /// <summary>The year's gain without pills, and the nearest way to a greater one.</summary>
    /// <param name="kind">"心法" for cultivation, "内功" for the body.</param>
    internal string PracticeOutlook(M_PData person, string kind)
    {
        var discipline = Discipline.Of(kind);
        var room = XiuLianJingJie.GI().RoomFor(discipline.Experience, person);
        if (room <= 0)
            return $"{(XiuLianJingJie.GI().IsLast(person) ? "" : "眼下卡在瓶颈上，")}再用功、再服丹也不长。{WayOn(person)}";
        if (HasDone(discipline.Name, person)) return discipline.IsBody ? $"今年打熬过了。{SparringOutlook(person)}" : "今年打坐过了，钟响了再来。";
        var gain = getPD_XL_Time(person) * XiuLianManage.GainOfSession(kind, person);
        if (gain >= room) return $"离{XiuLianJingJie.GI().EndAhead(person)}只剩{(int)room}，空手练就到了，丹先留着。{WayOn(person)}";
        var pills = PillOutlook(person, kind);
        return $"照眼下的底子，{(discipline.IsBody ? "打熬" : "")}一年长进{gain}，"
            + $"{ToNextRealm(discipline, person)}。{(discipline.IsBody ? SparringOutlook(person) : "")}{pills}"
            + (BetterArt(person, kind) is { } art
            ? $"《{art}》比它快，{(person.getWGData(art) == null ? "先去背包里学会它" : "换上再练")}。"
            : pills != "" ? "" : WaysToHurry(discipline, person));
    }

    /// <summary>What would make practice faster. Nobody is told to better what is at its best.</summary>
    static string WaysToHurry(Discipline discipline, M_PData person)
    {
        var own = person.GetEquipWuGong4Bag(discipline.Art)?.Row is { } practised ? discipline.RateOf(practised) : 0;
        var isThereBetter = VK_Gen.GI().getListD(discipline.Art)?.Exists(book => ManageWuGong.GI().getBRByName(book.name) is { } art && discipline.RateOf(art) > own) == true;
        var ways = isThereBetter ? $"换更好的{discipline.Art}（拍卖会有，自己的炉子也炼得出），" : "";
        if (!VK_Game.GI().isMaxOne(discipline.Name + "资质", person)) ways += $"养高{discipline.Name}资质，";
        return $"想再快，{ways}{(ways == "" ? "只能" : "或者")}服了丹再来。";
    }

    /// <summary>How far it is to the next small realm, or to what bars the way there. The last point of a realm still belongs to it.</summary>
    static string ToNextRealm(Discipline discipline, M_PData person)
    {
        var realms = XiuLianJingJie.GI();
        int own = (int)discipline.ExperienceOf(person), cap = realms.getCanToJJ(person.m_uJJ_Idx).to;
        int end = (discipline.IsBody ? realms.BodyRealm(person) : realms.CultivationRealm(person)).to;
        return end < cap ? $"离下一重还差{end + 1 - own}" : $"离{realms.EndAhead(person)}还差{cap - own}";
    }

    /// <summary>What a year of sparring brings instead.</summary>
    static string SparringOutlook(M_PData person) =>
        HasDone("对练", person) ? "今年跟人对练过了。"
        : VK_Relation_Action.GI().Find("炼体·对练·人") is { r_name: { } names, r_num_s: { } sums } && names.IndexOf("炼体经验") is >= 0 and var at
        && G_Fun.getMinMaxD(sums[at]) is { } gain ? $"找人对练长进{gain.min}到{gain.max - 1}，还长交情。" : "";

    /// <summary>Every session takes a pill: which ones a year would swallow, and what it would bring.</summary>
    string PillOutlook(M_PData person, string kind)
    {
        List<GoodsInfoData> used = [];
        var gain = YearOf(person, kind, UsefulPills(person, kind, getPD_XL_Time(person)), used);
        if (used.Count == 0) return "";
        if (XiuLianJingJie.GI().RoomFor(Discipline.Of(kind).Experience, person) is { } room) gain = Math.Min(gain, room);
        return $"服丹是一回一颗，今年最多吃掉{string.Join('、', used.Select(pill => $"{Math.Abs((int)pill.num)}颗{pill.baseN}"))}，长进{(int)gain}。";
    }

    /// <summary>An art that the person owns and by which a year brings him more than by the one in use, also by what is written on both.</summary>
    static string? BetterArt(M_PData person, string kind)
    {
        var books = person.m_dicGoodsNum.Where(goods => goods.Value.num >= 1).Select(goods => goods.Key)
            .Where(name => ManageExplains.GI().getExplainByName(name) is { IsTooDeep: false } item && item.type == kind);
        var known = person.m_dicPD_BagWG.GetValueOrDefault(kind)?.Select(art => art.lsName) ?? [];
        var best = books.Concat(known).MaxBy(RateOf);
        return best != null && RateOf(best) > RateOf(person.GetEquipWuGong4Bag(kind)?.lsName)
            && XiuLianManage.GainOfSession(kind, person, ManageWuGong.GI().getBRByName(best)!) > XiuLianManage.GainOfSession(kind, person) ? best : null;

        float RateOf(string? name) => name == null || ManageWuGong.GI().getBRByName(name) is not { } art ? 0 : MathF.Round(Discipline.Of(kind).RateOf(art), 1);
    }

    internal string AfterTribulation(M_PData person) =>
        (XiuLianJingJie.GI().IsLast(person) ? "" : $"往后能修到{XiuLianJingJie.GI().getCanToJJ(person.m_uJJ_Idx + XiuLianJingJie.BetweenThunders).name}，炼体也跟着松开，")
        + $"敏捷、体质等六项属性各+{XiuLianJingJie.BetweenThunders}";

    /// <summary>What somebody who can't grow any more does next: this year, next year, or never.</summary>
    internal string WayOn(M_PData person)
    {
        if (XiuLianJingJie.GI().IsLast(person) || XiuLianJingJie.GI().NextThunder(person) is not { } cap) return "再往上没有路了，你是走到头的人。";
        if (IsThunderOver(person)) return ThunderIsOver;
        if (getDuJieRate(person) == 0) return $"得先渡劫，可眼下接不住。{TribulationPower(person)}战力靠兵甲和功法涨，拍卖会买得着，自己的炉子也炼得出。";
        return $"得先渡劫：空手有{getDuJieRate(person)}%的把握，备足{TribulationPills(person, cap)}，有{getDuJieUpRate(person)}%。{MissingPills(person, cap)}";
    }

    const string ThunderIsOver = "今年的雷已经挨过了，明年再去接。";

    /// <summary>He has stood in the thunder this year.</summary>
    internal static bool IsThunderOver(M_PData person) => HasDone("渡劫", person);

    static bool HasDone(string action, M_PData person) =>
        ManageSave.GI().Playing?.TimesThisYear(action, person.getName()) > 0;

    /// <summary>The chances of the next tribulation, with empty hands and with pills; none is offered where there is none.</summary>
    internal string TribulationChances(M_PData person) => (IsThunderOver(person) ? ThunderIsOver : "") + (getDuJieRate(person) == 0
        ? "眼下上去是接不住的，吞多少丹都一样，只落一身伤。"
        : "空手去接，有[渡劫概率]的把握；备足[渡劫丹药]，能有[渡劫提升概率]。接不住，少不了一身伤；接住了，" + AfterTribulation(person) + "。"
            + (XiuLianJingJie.GI().NextThunder(person) is { } cap ? MissingPills(person, cap) : ""));
}
