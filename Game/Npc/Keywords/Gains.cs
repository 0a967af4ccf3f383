namespace Varnok;

/// <summary>
/// What an encounter or a chore in the world above brings (AddKey): one of these words, an element, or goods.
/// </summary>
public static class Gains
{
    /// <summary>No gift for anything grows beyond this.</summary>
    public const int MostGift = 120;

    /// <summary>An element that nobody has looked into takes as much experience as with this gift.</summary>
    const int Unknown = 100;

    static readonly KeywordTable<Action<IReceiver, int>> words = new()
    {
        { "铜钱", "so many coins", (who, number) => who.Person.setTongQian(who.Person.getTongQian() + number) },
        { "行动力", "so many action points", (who, number) => who.Spend(-number) },
        { "炼体经验", "so much body experience", (who, number) => who.Train(number) },
        { "修真经验", "so much cultivation experience", (who, number) => who.Learn(number) },
        { "炼体", "a greater gift for the body", (who, number) => who.Person.m_uB_ZhiZi = Grown(who.Person.m_uB_ZhiZi, number) },
        { "修真", "a greater gift for cultivation", (who, number) => who.Person.m_uX_ZhiZi = Grown(who.Person.m_uX_ZhiZi, number) },
        { "炼丹", "a greater gift for brewing", (who, number) => who.Person.m_oLS.ld_zz = Grown(who.Person.m_oLS.ld_zz, number) },
        { "炼器", "a greater gift for forging", (who, number) => who.Person.m_oLS.lq_zz = Grown(who.Person.m_oLS.lq_zz, number) },
    };

    /// <summary>The words that are neither an element nor goods.</summary>
    public static IReadOnlyCollection<string> Words => words.Names;

    public static void Give(IReceiver who, string what, int number)
    {
        var person = who.Person;
        if (words.Find(what) is { } give) give(who, number);
        else if (WuXingData.GI().getWH_List().Contains(what)) person.SetWH_ZZ(what, Grown(GiftFor(what, person), number));
        else person.addGoods4Bag(what, number);
    }

    /// <summary>How great somebody's gift is for a craft or an element.</summary>
    public static int GiftFor(string what, M_PData person) => what switch
    {
        "炼体" => person.m_uB_ZhiZi,
        "修真" => person.m_uX_ZhiZi,
        "炼丹" => person.m_oLS.ld_zz,
        "炼器" => person.m_oLS.lq_zz,
        _ => person.GetWH_ZZ(what) is > 0 and var known ? known : Unknown,
    };

    /// <summary>What a gift becomes when it grows. One that is greater already stays.</summary>
    public static int Grown(int gift, int more) => Math.Max(gift, Math.Min(MostGift, gift + more));
}
