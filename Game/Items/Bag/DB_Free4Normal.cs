namespace Varnok;

/// <summary>The one entry for gains and losses of goods: changes the bag and tells the player.</summary>
public sealed class DB_Free4Normal
{
    public static DB_Free4Normal GI() => Session.Current.BagChanges;

    /// <summary>Adds and takes goods of a person, the addition first.</summary>
    /// <param name="b_n">Bag key: an item's name, if need be with "+" and a suffix.</param>
    /// <param name="pd">Whose bag.</param>
    /// <param name="isShowCenter">Tell the player.</param>
    /// <param name="lq_d">Makes the gain a new forged item of this identity.</param>
    public void FlushPD_Bag(string b_n, double add, double sub, M_PData pd, bool isShowCenter, LianQiID? lq_d = null)
    {
        var gained = new AddGoods4BagBack();
        if (add > 0)
            pd.addGoods4Bag(b_n, add, back: gained, lq_d: lq_d, lq_pd_n: lq_d == null ? null : pd.getName());
        var lost = sub > 0 ? pd.m_dicGoodsNum.GetValueOrDefault(b_n) : null;
        if (sub > 0) pd.subGoods4Bags(b_n, sub);
        if (!isShowCenter) return;
        // The same news that a server would send, without the way over its text.
        GoodsNews.Tell(new() { name = b_n, sub = sub, add = add, lv = 1, baseN = b_n.Split('+')[0], isShowC = true, isUnAddSub = true },
            lq_d == null ? null : gained.gid, lost);
    }
}
