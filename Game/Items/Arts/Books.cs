namespace Varnok;

/// <summary>Books, and torn pieces of them, bring on the arts that somebody knows.</summary>
public static class Books
{
    /// <summary>What one more book is worth.</summary>
    public const int Practice = 50;
    const string MoreOfTheSame = "熟练度靠读书：同样的秘籍再读一本";
    public const string AtPeak = "该技能已经到达顶峰。";
    public const int PeakLevel = 10;
    const double PerPiece = 2.5;

    /// <summary>In the story one can also plan to practise.</summary>
    public static string HowToPractise => Manage.IsStory ? "内功心法排进日程也练得着。" + MoreOfTheSame : MoreOfTheSame;

    /// <summary>The same for an art of one kind: no plan teaches how to strike.</summary>
    public static string HowToPractiseOne(string kind) => kind is "内功" or "心法" ? HowToPractise : MoreOfTheSame;

    /// <summary>What so many pieces are worth.</summary>
    public static int WorthOf(int pieces) => (int)(pieces * PerPiece);

    /// <summary>Do the player's books bring somebody on? Below nobody takes any from him.</summary>
    public static bool AreFor(M_PData person) => person.getName() == ManagePerson.GI().m_oPlayerPD.getName()
        || KV.isAbove && ManageSave.GI().getPD_SD(person.getName()) != null;

    /// <summary>How many pieces an art can still use on its way to the peak.</summary>
    public static int PiecesFor(PDWuGongData art)
    {
        var levels = XiuLianWuGong.GI();
        int needed = -art.exp;
        for (int lv = art.lsLV; lv < PeakLevel && levels.getDByLV(lv + 1) != null; lv++) needed += levels.getDByLV(lv)!.needExp;
        return Math.Max(0, (int)Math.Ceiling(needed / PerPiece));
    }

    /// <summary>Has somebody learned everything that the books of an art can teach?</summary>
    public static bool IsMastered(M_PData person, string name) =>
        person.getWGData(name) is { } art && PiecesFor(art) == 0;

    /// <summary>What one more book would bring to somebody; null when he doesn't know the art yet.</summary>
    public static string? OneMore(M_PData person, string name) =>
        person.getWGData(name) == null ? null : IsMastered(person, name) ? "已练到顶，再读也不长了。" : "已学会，再读一本更精进。";

    /// <summary>Would one more book bring an art on?</summary>
    public static bool CanTeach(PDWuGongData art) => !IsBasic(art.lsName) && PiecesFor(art) > 0;

    /// <summary>Everybody begins with these, and nobody has written more about them.</summary>
    public static bool IsBasic(string art) => art is "基础内功" or "基础心法";

    /// <summary>Why somebody learns nothing from one more book of an art that he knows; null when he does.</summary>
    public static Refusal? WhyNotReadOn(M_PData person, string name) =>
        Manage.IsInTrial ? "幻境中无法学习"
        : IsMastered(person, name) ? AtPeak
        : person.getGoodNum(name) < 1 ? "你并没有该功法书籍"
        : IsBasic(name) ? "基础技能不可再升级。"
        : null;

    /// <summary>Somebody reads one more book of an art that he knows.</summary>
    /// <param name="news">Takes up what can be told about it.</param>
    public static Refusal? ReadOn(M_PData person, string name, ICollection<string> news)
    {
        if (WhyNotReadOn(person, name) is { } reason) return reason;
        person.subGoods4Bags(name, 1);
        news.Add(Practise(person.getWGData(name)!, Practice));
        return null;
    }

    /// <summary>Practice brings an art on. Gives what can be told about it.</summary>
    public static string Practise(PDWuGongData art, int practice)
    {
        int before = art.lsLV;
        art.Practise(practice);
        return art.lsLV == before
            ? $"你的【{art.lsName}】增加了{practice} 熟练度"
            : $"【{art.lsName}】看起来已经【{XiuLianWuGong.GI().getDByLV(art.lsLV)?.name}】!";
    }
}
