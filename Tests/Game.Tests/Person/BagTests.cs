/*
 * Checks the bag, the slots for worn gear, action points and the spirit pool on one person from
 * FewTables. The bag tests go through addGoods4Bag and subGoods4Bags, which return how much is
 * there afterwards. The pool tests go through AddD and SubD of PD_LingChiD, which keeps for each
 * element a whole average, a volume, a sum and the rest that the average can't hold.
 */
namespace Varnok.Tests;

/// <summary>What people carry, wear and put into the spirit pool.</summary>
public sealed class BagTests : IDisposable
{
    readonly FewTables tables = new();
    readonly M_PData person = FewTables.Person();

    public void Dispose() => tables.Dispose();

    [Fact]
    public void Stacks_grow_and_shrink_and_vanish()
    {
        Assert.Equal(3, person.addGoods4Bag("养气丹", 3));
        Assert.Equal(5, person.addGoods4Bag("养气丹", 2));
        // The enhanced sword is kept under its full name, while baseN loses the +2; the level
        // comes from the argument.
        person.addGoods4Bag("青钢剑+2", 1, lv: 3);
        Assert.Equal(("青钢剑", 3), (person.m_dicGoodsNum["青钢剑+2"].baseN, person.m_dicGoodsNum["青钢剑+2"].lv));
        Assert.Equal(4, person.subGoods4Bags("养气丹", 1));
        // Taking 9 of 4 stops at zero and removes the stack, and asking again for what is gone
        // gives zero too.
        Assert.Equal(0, person.subGoods4Bags("养气丹", 9));
        Assert.Equal(0, person.subGoods4Bags("养气丹", 9));
        Assert.Equal(1, person.getBagNum());
    }

    [Fact]
    public void Hundredths_of_a_stone_add_up_and_leave_nothing_behind()
    {
        // Ten times 0.1 in doubles is a little less than 1, and taking them away again would leave
        // a tiny stack in the bag, so amounts have to be rounded on the way.
        for (int i = 0; i < 10; i++) person.addGoods4Bag("灵石", 0.1);
        Assert.Equal(1, person.getLS_Num());
        for (int i = 0; i < 10; i++) person.subGoods4Bags("灵石", 0.1);
        Assert.Equal(0, person.getBagNum());
    }

    [Fact]
    public void Coins_are_counted_but_not_carried()
    {
        person.addGoods4Bag("铜钱", 30);
        person.subGoods4Bags("铜钱", 10);
        // Two methods with nearly the same name: getGoodsNum knows the coins, getGoodNum looks at
        // what is carried.
        Assert.Equal((20, 0, 0), (person.getGoodsNum("铜钱"), person.getGoodNum("铜钱"), person.getBagNum()));
    }

    [Fact]
    public void What_left_the_bag_is_no_longer_worn()
    {
        person.addGoods4Bag("木剑", 1);
        person.AddPD_ED("武器", "木剑", 1);
        person.subGoods4Bags("木剑", 1);
        Assert.Null(person.getPDEDByType("武器"));

        person.AddPD_ED("武器", "早已不见的剑", 1); // as an old save may have it
        Assert.True(Calculate.getFT(person) > 0);
    }

    [Fact]
    public void An_action_point_may_be_overdrawn_once()
    {
        person.setXDL(0.5);
        Assert.True(person.subXingDongLi());
        Assert.False(person.subXingDongLi());
        Assert.Equal(-0.5, person.getXDL());
    }

    /// <summary>
    /// The volume must shrink with the sum. At quality 40, drawing 37 leaves 3, and another 40
    /// makes 43; counted as two full units that would average 21 instead of 40.
    /// </summary>
    [Fact]
    public void The_same_herb_never_thins_what_is_left_of_it()
    {
        foreach (int quality in Enumerable.Range(1, 150))
            foreach (int drawn in (int[])[quality / 3, quality * 37 / 40, quality - 1])
            {
                var pool = new PD_LingChiD();
                pool.AddD("木", quality);
                pool.SubD("木", drawn);
                pool.AddD("木", quality);
                Assert.Equal((quality, (2 * quality) - drawn), (pool.getD("木").avg, pool.getD("木").sum));
            }
    }

    [Fact]
    public void Nothing_grows_in_a_big_pool()
    {
        var pool = new PD_LingChiD();
        foreach (int quality in (int[])[100, 96])
            for (int unit = 0; unit < 1000; unit++) pool.AddD("木", quality);
        Assert.Equal((98, 196_000), (pool.getD("木").avg, pool.getD("木").sum + pool.getD("木").rest));
    }

    [Fact]
    public void The_spirit_pool_keeps_an_average_and_runs_dry()
    {
        var pool = person.m_oLC_D;
        pool.AddD("木", 100);
        pool.AddD("木", 51);
        // 151 over two units is 75, and the odd one isn't part of the sum. Once 150 are drawn the
        // entry goes, and the odd one with it.
        Assert.Equal((75, 2f, 150), (pool.getD("木").avg, pool.getD("木").volume, pool.getD("木").sum));
        Assert.Equal(75, pool.getD("木").getEffectNum());
        Assert.Equal(150, pool.SubD("木", 150));
        Assert.Equal(0, pool.SubD("木", 1));
        Assert.Empty(pool.m_oDic);
        for (var unit = 0; unit < 20; unit++) pool.AddD("土", 18);
        for (var unit = 0; unit < 20; unit++) pool.AddD("土", 27); // better ones raise it, even one by one
        // 20 × 18 + 20 × 27 = 900 = 40 × 22 + 20. The first 27 makes 387 over 21 units, still 18
        // with 9 over; without that rest each single unit would be lost in rounding.
        Assert.Equal((22, 40f, 20), (pool.getD("土").avg, pool.getD("土").volume, pool.getD("土").rest));
        pool.SubD("土", 39 * 22);
        pool.AddD("土", 22);
        Assert.Equal((22, 2f), (pool.getD("土").avg, pool.getD("土").volume)); // the last unit isn't richer than forty were
        pool.RemoveD("土");
        pool.AddD("火", 0);
        pool.SubD("火", 0);
        Assert.Empty(pool.m_oDic);
    }
}
