/*
 * Smelts goods from the bag into the element pool and refines goods out of it, checking replies,
 * bag and pool after each call. Smelt and WS_VK_Gen are handed only a name and count, yet they act
 * on the player made by New.Player(), whose bag and pool the tests then read. xUnit builds a new
 * instance per case, so session, player and the 赤铁 entry start afresh and Dispose closes the
 * session. Refining and pill numbers involve chance, so those tests draw repeatedly.
 */
namespace Varnok.Tests;

/// <summary>Melting goods into the spirit pool, and refining others out of it.</summary>
public sealed class AlchemyTests : IDisposable
{
    /// <summary>
    /// Field initialisers run from top to bottom, so the session is open before New.Player() runs.
    /// </summary>
    readonly Session session = Session.Open();
    readonly M_PData player = New.Player();

    public AlchemyTests()
    {
        New.Item("赤铁", "矿石");
        New.Value("赤铁", jin: 25, huo: 25);
    }

    public void Dispose() => session.Dispose();

    (int avg, float volume) Pool(string element) =>
        (player.m_oLC_D.getD(element).avg, player.m_oLC_D.getD(element).volume);

    WS_VK_LingChiTouRuRC Smelt(string goods, int count) =>
        DB_Free4VK.GI().WS_VK_LingChiTouRu(new() { n = goods, num = count });

    [Fact]
    public void Every_unit_pours_its_essence_into_the_pool()
    {
        // Three units of 25 add a volume of 3, while the average is the yield of one unit: about
        // two thirds of 25, cut to 16.
        player.addGoods4Bag("赤铁", 5);
        Assert.True(Smelt("赤铁", 3).isSuc);
        Assert.Equal((16, 3f), Pool("金"));
        Assert.Equal((16, 3f), Pool("火"));
        Assert.Equal((0, 0f), Pool("木"));
        Assert.Equal(2, player.getGoodsNum("赤铁"));
    }

    [Fact]
    public void What_cannot_melt_stays_as_it_is()
    {
        New.Item("养气丹", "丹药");
        New.Item("石头", "任务");
        New.Recipe("青钢剑", "武器", "物伤 10~30");
        New.Value("青钢剑", jin: 30);
        foreach (var goods in new[] { "赤铁", "养气丹", "石头" }) player.addGoods4Bag(goods, 2);
        player.addGoods4Bag("青钢剑", 1);
        // Forged gear has its own bag key, so the key of the entry just added is read back rather
        // than using the name 青钢剑.
        var sword = player.m_dicGoodsNum.Keys.Last();
        player.AddPD_ED("武器", sword, 1);
        Assert.Equal("你没有那么多该物品", Smelt("赤铁", 3).tips);
        Assert.Equal("你没有那么多该物品", Smelt("玉", 1).tips);
        Assert.Equal("丹药类物品无法再次熔炼", Smelt("养气丹", 1).tips);
        Assert.Equal("该装备在使用中。", Smelt(sword, 1).tips);
        Assert.False(Smelt("石头", 1).isSuc); // it holds nothing
        // The refusals must take nothing: the counts are those put in, and the pool has not even
        // gained an empty element.
        Assert.Equal([2, 2, 2, 1], player.m_dicGoodsNum.Values.Select(goods => goods.num));
        Assert.Empty(player.m_oLC_D.m_oDic);
    }

    [Fact]
    public void A_sure_refinement_pays_its_cost_and_gives_its_product()
    {
        New.Item("剑谱", "武技");
        New.Value("剑谱", jin: 10);
        // Two pourings of 10 give volume 2 at average 10. That meets the cost of 10 in full, so
        // success is certain; one refinement takes one volume and leaves the average, hence (10,
        // 1).
        player.m_oLC_D.AddD("金", 10);
        player.m_oLC_D.AddD("金", 10);
        var reply = DB_Free4VK.GI().WS_VK_Gen(new() { n = "剑谱" });
        Assert.Equal((true, "剑谱"), (reply.isSuc, reply.n));
        Assert.Equal((10, 1f), Pool("金"));
        Assert.Equal(1, player.getGoodsNum("剑谱"));
    }

    [Fact]
    public void A_failed_refinement_costs_its_essence_and_gives_nothing()
    {
        New.Item("剑谱", "武技");
        New.Value("剑谱", jin: 1000);
        var replies = Enumerable.Range(0, 20).Select(_ =>
        {
            // Removing the element first keeps every try at volume 1 and average 5, whatever the
            // try before left behind.
            player.m_oLC_D.RemoveD("金");
            player.m_oLC_D.AddD("金", 5); // a chance of 5 in 1000
            return DB_Free4VK.GI().WS_VK_Gen(new() { n = "剑谱" });
        }).ToList();
        Assert.Contains(replies, reply => reply.tips == "炼金失败");
        Assert.Empty(player.m_oLC_D.m_oDic);
        // With the pool empty the chance is 0, which is refused outright instead of being tried
        // and lost.
        Assert.Equal("成功率太低，无法炼制", DB_Free4VK.GI().WS_VK_Gen(new() { n = "剑谱" }).tips);
    }

    [Fact]
    public void Refined_gear_is_forged_and_numbered()
    {
        New.Recipe("青钢剑", "武器", "物伤 10~30");
        New.Value("青钢剑", jin: 1);
        // Three volumes cover both refinements, and an average of 10 against a cost of 1 makes
        // them certain.
        for (var i = 0; i < 3; i++) player.m_oLC_D.AddD("金", 10);
        DB_Free4VK.GI().WS_VK_Gen(new() { n = "青钢剑" });
        DB_Free4VK.GI().WS_VK_Gen(new() { n = "青钢剑" });
        Assert.Equal(2, ManageSave.GI().getSaveData().m_oLQ_Num);
        Assert.Equal(2, player.m_dicGoodsNum.Count);
        Assert.All(player.m_dicGoodsNum.Values, piece => Assert.Equal(("青钢剑", "韩雪"), (piece.getLQD()!.name, piece.LQ_N)));
    }

    [Theory]
    [InlineData(false, false, 1, 9)]
    [InlineData(true, false, 1, 3)]
    [InlineData(false, true, 1, 1)]
    public void Rare_pills_come_in_small_numbers(bool isTribulation, bool isSpecial, int least, int most)
    {
        // The test asks for the exact least and greatest count, so it needs enough draws for both
        // ends of the range to turn up.
        var seen = Enumerable.Range(0, 300).Select(_ =>
        {
            DB_FreeLifeSkill.GI().getYaoNum(70, isTribulation, isSpecial, out var count, out var level);
            Assert.InRange(level, 1, 7);
            return count;
        }).ToHashSet();
        Assert.Equal((least, most), (seen.Min(), seen.Max()));
    }
}
