namespace Varnok.Tests;

/// <summary>What practice gives, and which pills it takes.</summary>
public sealed class PracticeTests : IDisposable
{
    readonly FewTables tables = new();
    readonly M_PData person = FewTables.Person();

    public PracticeTests()
    {
        FewTables.Art(new BR_NG { fA_ID = 3, m_sName = "吐纳", m_sType = BR_BAType.内功, m_fXiuZhenRate = 2 }, "心法");
        FewTables.Goods("大丹", "丹药", "修真速度", 30);
        FewTables.Goods("小丹", "丹药", "修真速度", 10);
        person.m_uX_ZhiZi = 50;
        person.learnNewWG(false, "吐纳", 0, isAddBag: true);
        person.addGoods4Bag("小丹", 5);
        person.addGoods4Bag("大丹", 2);
    }

    public void Dispose() => tables.Dispose();

    [Theory]
    [InlineData(false, true, 1, 60, 0, 5, 2)]    // the art alone: 2 × 0.5 × 20 a session
    [InlineData(true, true, 1, 130, 30, 4, 0)]   // two with the strong pill, one with the weak one
    [InlineData(true, false, 1, 150, 30, 5, 2)]  // a look ahead: nothing is used up
    [InlineData(false, true, 100, 45, 0, 5, 2)]  // the online world is slower
    public void Three_sessions(bool withPills, bool use, int chapter, double gain, int firstBonus, double weakLeft, double strongLeft)
    {
        Manage.GI().m_uNowChapter = chapter;
        var bonus = 0;
        double added = 0;
        XiuLianManage.UseYao("心法", person, ref bonus, 3, ref added, use, false, null, withPills);
        Assert.Equal((gain, firstBonus), (added, bonus));
        Assert.Equal((weakLeft, strongLeft), (person.getGoodNum("小丹"), person.getGoodNum("大丹")));
    }

    [Fact]
    public void Used_pills_are_noted()
    {
        var (bonus, added, used) = (0, 0d, new List<GoodsInfoData>());
        XiuLianManage.UseYao("心法", person, ref bonus, 3, ref added, true, false, used, true);
        Assert.Equal(["大丹-2", "小丹-1"], used.Select(pill => pill.baseN + pill.num));
    }

    [Fact]
    public void Nobody_gains_from_an_art_he_does_not_have()
    {
        var (bonus, added) = (0, 0d);
        XiuLianManage.UseYao("内功", person, ref bonus, 3, ref added, true, false, null, true);
        Assert.Equal(0, added);
    }
}
