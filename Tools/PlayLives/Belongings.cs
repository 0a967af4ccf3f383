using System.Numerics;

namespace Varnok.Tools;

/// <summary>What a person has gained so far, in a few numbers that can be compared.</summary>
/// <param name="Stones">Spirit stones.</param>
/// <param name="Goods">What the rest of the bag would bring at the pawnshop, and the essence of the spirit pool at the same rate.</param>
/// <param name="Experience">Of body and cultivation together.</param>
/// <param name="Gifts">Aptitudes, mood and charm.</param>
/// <param name="Friends">Friendship of everybody known.</param>
/// <param name="Standing">Steps in the sect and through tribulations.</param>
/// <param name="Power">Strength in a fight.</param>
public readonly record struct Belongings(double Stones, double Goods, double Experience, double Gifts, double Friends, double Standing, double Power)
    : IAdditionOperators<Belongings, Belongings, Belongings>
{
    public static Belongings Of(M_PData person)
    {
        double goods = 0, friends = 0;
        foreach (var (key, entry) in person.m_dicGoodsNum)
            if (key != "灵石") goods += entry.num * VK_Gen.GI().getSellLS(entry.getLQD()?.name ?? entry.toED(key)?.name ?? "");
        foreach (var pool in person.m_oLC_D.m_oDic.Values) goods += pool.sum * VK_Gen.GI().m_oDianDangRate;
        foreach (var known in person.m_oRelation_D.dic.Values) friends += known.friend;
        var gifts = person.m_uB_ZhiZi + person.m_uX_ZhiZi + person.m_uMeiLi + person.m_uXingQing + person.m_oWH_D.m_oZZ_Dic.Values.Sum();
        return new(person.getLS_Num(), goods, person.BodyExp + person.XiuZhenExp, gifts, friends,
            LifeSummary.RankOf(person) + person.m_uJJ_Idx / 3, Calculate.getFT(person));
    }

    /// <summary>Is anything more than it was?</summary>
    public bool IsGain =>
        Stones > 0 || Goods > 0 || Standing > 0 || Experience > 0 || Gifts > 0 || Friends > 0 || Power > 0;

    public static Belongings operator -(Belongings a, Belongings b) =>
        new(a.Stones - b.Stones, a.Goods - b.Goods, a.Experience - b.Experience, a.Gifts - b.Gifts, a.Friends - b.Friends, a.Standing - b.Standing, a.Power - b.Power);

    public static Belongings operator +(Belongings a, Belongings b) =>
        new(a.Stones + b.Stones, a.Goods + b.Goods, a.Experience + b.Experience, a.Gifts + b.Gifts, a.Friends + b.Friends, a.Standing + b.Standing, a.Power + b.Power);

    public static Belongings operator /(Belongings a, int times) =>
        new(a.Stones / times, a.Goods / times, a.Experience / times, a.Gifts / times, a.Friends / times, a.Standing / times, a.Power / times);
}
