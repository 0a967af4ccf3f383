namespace Varnok;

/// <summary>What can be done with a thing.</summary>
public sealed partial class explainsData
{
    public const string Pieces = "碎片";
    internal const string Salve = "疗伤丹", BookHalf = "半本书籍";
    const string OtherHalf = "另半本书籍", WholeBook = "五行诀", Essence = "精魄", Coins = "铜钱", Points = "行动力";

    /// <summary>A talent can be split into so many essences, and made of them.</summary>
    public const int EssencesOfTalent = 10;

    /// <summary>Durability of a piece that nothing is wrong with.</summary>
    const int Whole = 500;

    /// <summary>How many pieces of an art one ponders at a time.</summary>
    public const int PiecesToPonder = 20;

    /// <summary>A book that nobody can learn from.</summary>
    public bool IsTooDeep => name == WholeBook;

    /// <summary>Coins on a string: whoever opens it has them.</summary>
    internal bool IsPurse => this is { type: "商城", AddKey: Coins };

    /// <summary>Each of them brings the same: whoever has several may want it at once.</summary>
    internal bool IsUsedUpAlike => IsPurse || type == "食物";

    /// <summary>In the world above gear asks for a realm.</summary>
    public bool IsBeyond(M_PData person) => KV.isAbove && person.m_uJJ_Idx < JJ;

    /// <summary>From when on somebody can wear it; null when he already can.</summary>
    internal string? WhyTooEarly(M_PData person) => IsBeyond(person) ? $"到了{XiuLianJingJie.GI().NeededFor(JJ)}才穿得上" : null;

    /// <summary>Somebody does something with it. The world's server and every game follow this one rule.</summary>
    public Refusal? Do(SWBPOneClickType action, GoodsUse use) => action switch
    {
        SWBPOneClickType.学习 when type == "天赋" => LearnTalent(use),
        SWBPOneClickType.学习 => Study(use),
        SWBPOneClickType.升级 when type == Essence => RaiseTalent(use),
        SWBPOneClickType.装备 => PutOn(use),
        SWBPOneClickType.卸下 => TakeOff(use),
        SWBPOneClickType.参悟 when IsOfArt => Ponder(use),
        SWBPOneClickType.修复 => Mend(use),
        SWBPOneClickType.合成 when type != "五行" => JoinBook(use),
        SWBPOneClickType.使用 => Use(use),
        _ => Refusal.NotHere, // presents and splitting: only the shared world knows them
    };

    Refusal? Use(GoodsUse use) => this switch
    {
        _ when use.Person.getGoodNum(use.Key) < use.Count => "你手里没有这么多。",
        { type: "食物", IsFoodOfTheStory: false, AddKey: Points } => Eat(use),
        { name: Salve } => Heal(use),
        _ when ManageExplains.GI().isTeShuDanYao(name) => TakePill(use),
        { IsPurse: true } => Open(use),
        _ => Refusal.NotHere,
    };

    Refusal? PutOn(GoodsUse use)
    {
        if (!IsGear) return Refusal.NotHere;
        use.Person.AddPD_ED(type, use.Key, use.Goods.lv);
        return null;
    }

    Refusal? TakeOff(GoodsUse use)
    {
        use.Person.SubEDByName(type);
        return null;
    }

    Refusal? Mend(GoodsUse use)
    {
        const int once = 100;
        if (WhyNoMending(use.Person, use.Goods) is { } reason) return reason;
        use.Person.subGoods4Bags(MendingStone(use.Person)!, 1);
        use.Goods.NaiJiu = Math.Min(Whole, use.Goods.NaiJiu + once);
        use.News.Add("修复成功");
        return null;
    }

    /// <summary>Only forged gear wears out.</summary>
    internal Refusal? WhyNoMending(M_PData person, GoodsInfoData piece) =>
        !piece.IsForged || piece.NaiJiu >= Whole ? "它还好好的。" : MendingStone(person) != null ? null
        : "你没有可用的补天石。" + TownWords.GI().WhereToFind(ManageExplains.getBTS_Name(JJ_Idx));

    /// <summary>One of the piece's grade, or else the next better one.</summary>
    string? MendingStone(M_PData person) =>
        Enumerable.Range(JJ_Idx, 10).Select(ManageExplains.getBTS_Name).FirstOrDefault(name => person.getGoodNum(name) >= 1);

    /// <summary>The same element's stone of the next grade, or of the one before; null where there is none.</summary>
    public explainsData? StoneBeside(int step) => WuXingData.GI().getWH_List().Find(element => ManageExplains.getWH_LS_Name(element, JJ_Idx) == name) is { } element
        ? ManageExplains.GI().getExplainByName(ManageExplains.getWH_LS_Name(element, JJ_Idx + step)) : null;

    Refusal? Eat(GoodsUse use)
    {
        int points = AddValue * use.Count;
        use.UseUp(use.Count);
        use.Person.m_uXingDongLi += points;
        use.News.Add($"你获得了{points}点{AddKey}");
        return null;
    }

    /// <summary>A purse.</summary>
    Refusal? Open(GoodsUse use)
    {
        int coins = AddValue * use.Count;
        use.UseUp(use.Count);
        use.Person.addGoods4Bag(Coins, coins);
        use.News.Add($"你获得了{coins}{Coins}");
        return null;
    }
}
