/*
 * Moves goods between the bag and the storage room, one whole entry per tap. A tap only sends a
 * request; once that is answered, the list is asked for again and FlushCK redraws both sides from
 * it. The constructor takes the same path with the first list.
 */
namespace Varnok;

/// <summary>The storage room: a tap on a thing moves all of it.</summary>
public sealed class ChangKuWin : BaggageWin
{
    WS_MI_GetChangKuRC ck_rc = new();

    public ChangKuWin(WS_MI_GetChangKuRC rc)
    {
        m_oTitleL.Text = "储藏室";
        // ck_rc must be filled before SelFirst looks on both sides for a kind that has goods.
        FlushCK(rc);
        SelFirst();
    }

    protected override string Nothing => "目前没有物品保存";

    protected override IEnumerable<GoodsInfoData> Carried => Bag.Where(goods => goods.Name != "灵石");

    protected override IEnumerable<GoodsInfoData> Elsewhere => ck_rc.dic.Select(entry =>
    {
        entry.Value.Name = entry.Key;
        return entry.Value;
    });

    void FlushCK(WS_MI_GetChangKuRC rc)
    {
        foreach (var piece in rc.dic.Values.Where(goods => goods.IsForged)) ManageExplains.GI().addExp4LianQi(piece);
        ck_rc = rc;
        m_oRightTopL.Text = $"已存储：{rc.dic.Count}/{rc.max_num}";
        flush();
    }

    protected override void TapCarried(GoodsInfoData goods, Label at) =>
        Move(new() { n = goods.Name!, num = goods.num, add = true });

    protected override void TapElsewhere(GoodsInfoData goods, Label at)
    {
        // Without a number num stays 0, which takes out all of it.
        if (!Player.IsBagFull) Move(new() { n = goods.Name! });
        else
        {
            UIManage.GI().Refuse("背包已超出上限");
            UIManage.GI().Refuse("可在三界商人处出售多余物品");
        }
    }

    void Move(WS_MI_AddSubChangKuC ask) => StoreMessages.Move.Ask(ask, _ => StoreMessages.List.Ask(rc =>
    {
        // The page may have been closed before the list came.
        if (Alive(this) != null) FlushCK(rc);
    }));
}

public sealed partial class UIManage
{
    public void ShowChangKu(WS_MI_GetChangKuRC rc) => FromScreen(new ChangKuWin(rc));
}
