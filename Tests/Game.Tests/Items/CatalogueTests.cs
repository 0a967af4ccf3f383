/*
 * Starts a game on the shipped tables for each case and examines the catalogue that ManageExplains
 * builds from them. Some tests sweep over the whole catalogue, others look at single items whose
 * texts, prices or signs come from other tables. As real data is read, an edited table can fail a
 * test although no code has changed.
 */
namespace Varnok.Tests;

/// <summary>The catalogue of the shipped tables, with everything that is derived from them.</summary>
public sealed class CatalogueTests : IDisposable
{
    readonly Session session = Session.Open();
    readonly ManageExplains catalogue;

    public CatalogueTests()
    {
        session.StartGame();
        catalogue = ManageExplains.GI();
    }

    public void Dispose() => session.Dispose();

    [Fact]
    public void Nothing_in_the_tables_had_to_be_reported() =>
        Assert.DoesNotContain(session.Log.Lines, line => line.Contains("init") || line.Contains("GameInitEnd") || line.Contains("Count"));

    [Fact]
    public void Every_item_can_be_described()
    {
        foreach (var item in catalogue.getDicExplains().Values)
        {
            Assert.True(item.explain != "" && item.type != "" && item.showColor != "", item.name);
            // Only items with an AddKey are asked for their effects, here at level 1.
            if (item.AddKey != null) Assert.NotNull(item.getAddKV(1));
        }
    }

    [Fact]
    public void Other_tables_bring_their_own_items()
    {
        // The names come from the first entries of the tables, so the test does not hang on
        // particular ones. The catalogue must then know the item derived from each, such as the
        // fragment of an art or the drawing of a recipe.
        var art = ManageWuGong.GI().getRunWGList()[0].m_sName;
        var recipe = LianQi_Ma.GI().getD().Values.First().name;
        var talent = TianFuData.GI().getDic().Values.First().name;
        var special = catalogue.getYaoTypeList("特殊")![0].name;
        foreach (var name in new[] { art + "碎片", recipe + "图纸", talent, talent + "精魄", special + "丹方", "一阶金灵石", "二阶火之钥", "三阶补天石", "一阶食材", "一阶炼器符" })
            Assert.True(catalogue.getExplainByName(name) != null, name);
        Assert.Contains(special + "丹方", catalogue.getExplainByName(special)!.MatK!);
        // Nobody buys a recipe for he knows not what.
        Assert.Contains(catalogue.getExplainByName(special)!.getAddKV(1)!, catalogue.getExplainByName(special + "丹方")!.getExplain(1));
    }

    [Fact]
    public void A_seed_takes_over_the_price_of_its_plant()
    {
        // An empty catalogue takes the place of the shipped one, so that the plant made next is
        // what DeriveSeeds has to work on.
        catalogue.oExplainsDataList = new();
        var plant = New.Item("月下藤", "植物", 3, plant => (plant.ZhongZhi, plant.buyLS) = (true, 40));
        catalogue.DeriveSeeds();
        var seed = catalogue.getExplainByName("月下藤种子")!;
        // The price moves and is not doubled: the seed costs 40, the plant 0. The grade of 3 is
        // passed on to the seed.
        Assert.Equal((40d, 0d, 3), (seed.buyLS, plant.buyLS, seed.JJ_Idx));
        Assert.Equal(["炼丹童子", "青龙-材料 Lv.1"], seed.sellName!);
    }

    [Theory]
    [InlineData("防具", "头盔", true)]
    [InlineData("其他", "种子", true)]
    [InlineData("其他", "武器", false)]
    [InlineData("修炼", "碎片", true)]
    public void Types_stand_under_their_tab(string tab, string type, bool isThere) =>
        Assert.Equal(isThere, catalogue.isSubType(tab, type));

    /// <summary>
    /// The step lies between 9 and 10, and an index far past the end is held at 6.
    /// </summary>
    [Theory]
    [InlineData(9, 3)]
    [InlineData(10, 4)]
    [InlineData(999, 6)] // never above the highest realm there is
    public void Tribulations_lead_through_the_big_realms(int index, int realm) => Assert.Equal(realm, ManageExplains.getBigJJ(index));

    /// <summary>
    /// Null and an unknown name both give null, so callers have to check before they use the item.
    /// </summary>
    [Fact]
    public void An_item_that_does_not_exist_is_none()
    {
        Assert.Null(catalogue.getExplainByName(null));
        Assert.Null(catalogue.getExplainByName("没有的东西"));
    }

    [Theory]
    [InlineData("盖好锅盖", "聚灵阵法")]
    [InlineData("锅底一响", "晕眩强度")]
    [InlineData("剁骨刀", "减速几率:35%")]
    [InlineData("讨碗茶", "回复真气:20%")]
    public void A_book_names_what_its_art_does_besides_harm(string art, string effect) =>
        Assert.Contains(effect, catalogue.getExplainByName(art)!.getAddKV(1));

    /// <summary>
    /// The word it is looked up by differs from the name it shows.
    /// </summary>
    [Fact]
    public void The_plain_strike_is_explained_like_every_art()
    {
        var strike = catalogue.getExplainByName("普攻")!;
        Assert.Equal(("普通攻击", "物伤威力:1.00\n五行属性:无"), (strike.name, strike.getAddKV(1)));
    }

    /// <summary>
    /// An art of metal may carry a neutral sign and another none at all; what must not appear is
    /// the sign of a wrong element.
    /// </summary>
    [Theory]
    [InlineData("添柴诀", "火")]
    [InlineData("劈柴直拳", "手")] // of metal
    [InlineData("滚石下山", "")]
    public void A_book_bears_no_sign_of_another_element(string art, string seal) => Assert.Equal(seal, session.Looks.SealOf(art));
}
