namespace Varnok;

/// <summary>What may be taken into the other realm. Both sides ask the same rule.</summary>
public static class Luggage
{
    public const int MostKinds = 5, MostOfAKind = 99, MostFood = 20;

    /// <summary>What whoever packs for the first world is told.</summary>
    public const string Nothing = "这处修真界不可携带物品。";

    /// <summary>May anything go along at all?</summary>
    public static bool IsAllowed(int cap) => cap > 1;

    /// <summary>Can somebody wear it there? The first world bears nothing from elsewhere.</summary>
    public static bool IsBorne(explainsData gear, int cap) => IsAllowed(cap) && gear.JJ_Idx <= cap;

    /// <summary>He takes off what he can't wear there.</summary>
    public static void Unload(M_PData who, int cap)
    {
        foreach (var (slot, worn) in who.m_dicPDED.ToList())
            if (worn.toED(who) is not { } gear || !IsBorne(gear, cap)) who.m_dicPDED.Remove(slot);
    }

    /// <summary>Why it can't be taken along; null when it can.</summary>
    /// <param name="goods">Bag key to count.</param>
    /// <param name="owner">Whose bag it is.</param>
    /// <param name="cap">The realm that this world bears.</param>
    public static Refusal? Check(OrderedDictionary<string, int> goods, M_PData owner, int cap)
    {
        if (goods.Count > 0 && !IsAllowed(cap)) return Nothing;
        if (goods.Count > MostKinds) return "只能携带5种物品";
        int food = 0;
        foreach (var (key, count) in goods)
        {
            if (count < 1 || owner.getGoodNum(key) < count || owner.m_dicGoodsNum[key].toED(key) is not { } kind)
                return Refusal.NotOwned;
            if (count > MostOfAKind) return "一种物品最多只能携带99个";
            if (owner.getPDEDByName(key) != null) return Refusal.InUse;
            if (kind.type == "食物") food += count;
            else if (kind.JJ_Idx > cap) return $"异界无法承受超出{XiuLianJingJie.GI().getJJ4Idx(cap).name[..2]}期境界的物品\n更高境界物品只可携带食物类";
        }
        return food > MostFood ? "最多只能携带20个食物" : null;
    }
}
