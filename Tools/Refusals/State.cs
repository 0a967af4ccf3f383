namespace Varnok.Tools;

/// <summary>How the player is when he taps.</summary>
sealed record State(string Name, Action<M_PData> Make)
{
    const int Plenty = 1_000_000, Several = 99, Stones = 10_000;

    public static readonly State[] All =
    [
        new("as he is", _ => { }),
        new("poor", player =>
        {
            player.saveTongQian(0);
            player.m_dicGoodsNum.Clear();
        }),
        new("rich", Enrich),
        new("rich, tired", player =>
        {
            Enrich(player);
            player.setXingDongLi(Manage.IsStory ? 1 : 0); // there the day ends with the last point
        }),
        new("rich, beaten", player =>
        {
            Enrich(player);
            player.m_uPD_NowHP = player.m_uPD_NowMP = 1;
        }),
        new("rich, strong", player =>
        {
            Enrich(player);
            player.m_uXiuZhenExp = player.m_uBodyExp = XiuLianJingJie.GI().getCanToJJ(player.m_uJJ_Idx).to; // only a tribulation makes him stronger
        }),
    ];

    /// <summary>Money, one thing of each kind, and whatever somebody here asks for.</summary>
    static void Enrich(M_PData player)
    {
        player.saveTongQian(Plenty);
        player.addGoods4Bag("灵石", Stones);
        var things = ManageExplains.GI().getDicExplains().Values.Where(goods => goods.IsThing).DistinctBy(goods => goods.type).Select(goods => goods.name);
        var asked = ManageCharacterAction.GI().getInitD(isClone: false).Values
            .SelectMany(node => node.Prices.Select(price => price.What).Concat(node.xg_k ?? []))
            .Where(goods => ManageExplains.GI().getExplainByName(goods) != null);
        foreach (string goods in things.Union(asked).Append("洛阳铲").ToList()) player.addGoods4Bag(goods, Several);
    }
}
