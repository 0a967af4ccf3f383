namespace Varnok;

/// <summary>Books bring on the arts that somebody knows.</summary>
public static class Books
{
    /// <summary>What one more book is worth.</summary>
    public const int Practice = 50;
    const int PeakLevel = 10;

    /// <summary>Has somebody learned everything that the books of an art can teach?</summary>
    public static bool IsMastered(M_PData person, string name) =>
        person.getWGData(name) is { } art && (art.lsLV >= PeakLevel || XiuLianWuGong.GI().getDByLV(art.lsLV + 1) == null);

    /// <summary>Somebody reads one more book of an art that he knows.</summary>
    /// <param name="news">Takes up what can be told about it.</param>
    public static Refusal? ReadOn(M_PData person, string name, ICollection<string> news)
    {
        var art = person.getWGData(name)!;
        if (Manage.IsInTrial) return "幻境中无法学习";
        if (IsMastered(person, name)) return "该技能已经到达顶峰。";
        if (person.getGoodNum(name) < 1) return "你并没有该功法书籍";
        if (name is "基础内功" or "基础心法") return "基础技能不可再升级。";
        int before = art.lsLV;
        person.subGoods4Bags(name, 1);
        person.learnWG(name, Practice);
        news.Add(art.lsLV == before ? $"你的【{name}】增加了{Practice} 熟练度" : $"【{name}】看起来已经【{XiuLianWuGong.GI().getDByLV(art.lsLV)?.name}】!");
        return null;
    }
}
