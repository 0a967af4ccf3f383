namespace Varnok;

/// <summary>The one entry for gains and losses of goods: changes the bag and tells the player.</summary>
public sealed class DB_Free4Normal
{
    public static DB_Free4Normal GI() => Session.Current.BagChanges;

    /// <summary>
    /// Adds and takes goods of a person, the addition first. Only what is named here plays a part: the other parameters
    /// belong to the message that a server would get.
    /// </summary>
    /// <param name="b_n">Bag key: an item's name, if need be with "+" and a suffix.</param>
    /// <param name="pd">Whose bag.</param>
    /// <param name="isShowCenter">Show a toast.</param>
    /// <param name="lv">Level of a new stack.</param>
    /// <param name="isPostMsg">Tell the windows, and with <paramref name="isShowCenter"/> the player.</param>
    /// <param name="lq_d">Makes the gain a new forged item of this identity.</param>
    public void FlushPD_Bag(string b_n, double add, double sub, bool isSend, M_PData pd, SaveData? sd, int id, bool isShowCenter,
        int lv = 1, string? baseN = null, bool isPostMsg = true, LianQiID? lq_d = null, GoodsInfoData? gid = null,
        bool isSaveDB = false, LianQiFuID? lqf_d = null, int lq_zz = 0)
    {
        bool isSuffixed = b_n.Contains('+');
        string name = isSuffixed ? b_n[..b_n.IndexOf('+')]
            : lq_d != null ? LianQi_Ma.GI().getByGI_LQ_ID(lq_d.lq_id).name
            : b_n;
        double now = 0;
        AddGoods4BagBack back = new();
        if (add > 0) now = pd.addGoods4Bag(b_n, add, false, lv, name, null, back, lq_d, lq_d is null ? null : pd.getName());
        GoodsInfoData? lost = sub > 0 ? pd.m_dicGoodsNum.GetValueOrDefault(b_n) : null;
        if (sub > 0) now = pd.subGoods4Bags(b_n, sub, false);
        if (!isPostMsg) return;
        var news = new WS_FreeFlushGoods4GameRC
        {
            name = b_n, now = now, sub = sub, add = add, lv = lv, baseN = name, isShowC = isShowCenter, isUnAddSub = true,
        };
        // The same news that a server would send, without the way over its text.
        GoodsNews.Tell(news, lq_d != null || lqf_d != null || gid != null ? back.gid : null, lost);
    }
}
