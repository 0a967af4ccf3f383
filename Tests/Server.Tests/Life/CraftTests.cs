/*
 * Sends workshop requests (strengthening, brewing, talismans, forging) to a running world and
 * checks what they cost and yield. Begin brings 甲 in as guest before a test body runs. The tests
 * write goods and skill straight onto his character with world.Change, send the request with
 * guest.Ask, and read the character again in a later world.Change. A null tips in the answer is
 * taken as success, while a text there is the refusal he is shown.
 */
using Varnok.Tools;

namespace Varnok.Server.Tests;

/// <summary>What the workshops make of what they are given.</summary>
public sealed class CraftTests : WorldTests
{
    Visitor guest = null!;

    protected override async Task Begin() => guest = await world.Guest("甲");

    [Fact]
    public async Task Half_the_materials_are_not_risked_where_all_are_needed()
    {
        string key = "", material = "";
        await world.Change("甲", who =>
        {
            who.Person.addGoods4Bag("青钢剑", 1);
            (key, var sword) = who.Person.m_dicGoodsNum.Single(entry => entry.Value.IsForged);
            // The level is set before toED is called, so QH_K is read from the blade as it stands
            // at level 9.
            sword.lv = 9;
            who.Person.addGoods4Bag(material = sword.toED(key)!.QH_K![0], 5);
        });
        // Twelve tries, because a refusal that hung on chance would hardly come twelve times
        // running. The five pieces must all be left afterwards, so a refusal takes nothing.
        for (int i = 0; i < 12; i++) Assert.Equal("材料不足。", (await guest.Ask(CraftMessages.Strengthen, new() { n = key })).tips);
        await world.Change("甲", who => Assert.Equal(5, who.Person.getGoodNum(material)));
    }

    [Fact]
    public async Task A_blade_is_strengthened_however_full_the_bag_is()
    {
        string key = "";
        await world.Change("甲", who =>
        {
            who.Person.addGoods4Bag("青钢剑", 1);
            (key, var sword) = who.Person.m_dicGoodsNum.Single(entry => entry.Value.IsForged);
            foreach (string material in sword.toED(key)!.QH_K!) who.Person.addGoods4Bag(material, 99);
            // The pieces have different names, so they don't pile up on one entry. The next line
            // makes sure that the bag really is full, or the test would prove nothing.
            foreach (var piece in ManageExplains.GI().getTypeList(explainsData.Pieces).Take(101)) who.Person.addGoods4Bag(piece.name, 1);
            Assert.True(who.Person.IsBagFull);
        });
        Assert.Null((await guest.Ask(CraftMessages.Strengthen, new() { n = key })).tips);
        await world.Change("甲", who => Assert.Equal(2, who.Person.m_dicGoodsNum[key].lv));
    }

    [Fact]
    public async Task A_better_blade_makes_its_bearer_stronger_at_once()
    {
        string key = "";
        int before = 0;
        await world.Change("甲", who =>
        {
            who.Person.addGoods4Bag("青钢剑", 1);
            key = who.Person.m_dicGoodsNum.Single(entry => entry.Value.IsForged).Key;
            // The blade has to be worn as the 武器 before its level can count towards the power of
            // its bearer.
            who.Person.AddPD_ED("武器", key, 1);
        });
        // The right side is read before anything is assigned, so before gets the power with the
        // old level, and only then does the blade rise to 9.
        await world.Change("甲", who => (before, who.Person.m_dicGoodsNum[key].lv) = (who.Power, 9));
        await world.Change("甲", who => Assert.InRange(who.Power, before + 1, int.MaxValue));
    }

    [Fact]
    public async Task No_pill_is_better_than_the_tenth_grade()
    {
        await world.Change("甲", who =>
        {
            (who.Person.m_oLS.ld_sld, who.Person.m_oLS.ld_zz) = (1200, 100);
            who.Person.addGoods4Bag("灵草", 1);
        });
        Assert.Null((await guest.Ask(CraftMessages.Brew, new() { n = "养气丹" })).tips);
        // The grade in the name is one lower than lv: the pill filed under +9 has lv 10.
        await world.Change("甲", who => Assert.Equal(10, who.Person.m_dicGoodsNum["养气丹+9"].lv));
        Assert.Contains(guest.Heard, news => news.data?.Contains("本周的炼丹榜，你眼下第1", StringComparison.Ordinal) == true); // nobody wins on a board he has never heard of
    }

    /// <summary>
    /// One brew adds 3 to the practice, up to 200: 150 becomes 153, 199 would become 202 but stops
    /// at 200, and 200 stays.
    /// </summary>
    [Theory]
    [InlineData(150, 153)]
    [InlineData(199, 200)]
    [InlineData(200, 200)]
    public async Task A_pill_that_somebody_knows_by_heart_teaches_him_nothing_more(int practice, int then)
    {
        await world.Change("甲", who =>
        {
            (who.Person.m_oLS.ld_sld, who.Person.m_oLS.ld_zz) = (practice, 60);
            who.Person.addGoods4Bag("灵草", 1);
        });
        Assert.Null((await guest.Ask(CraftMessages.Brew, new() { n = "养气丹" })).tips);
        await world.Change("甲", who => Assert.Equal(then, who.Person.m_oLS.ld_sld));
    }

    [Fact]
    public async Task The_best_smith_makes_the_best_talisman()
    {
        await world.Change("甲", who =>
        {
            // The last entry of max_lv is taken as the highest level, so the test follows the
            // skill table if that grows.
            int highest = ZM_Skill_Ma.GI().getDByName("炼器")!.max_lv![^1];
            who.Person.m_oZM_SK.m_oDic["炼器"] = new() { lv = highest };
            (who.Person.m_uXingDongLi, who.Person.m_oLS.lq_zz) = (20, 60);
            who.Person.addGoods4Bag("陨铁", 99);
        });
        Assert.Null((await guest.Ask(CraftMessages.Talisman)).tips);
        await world.Change("甲", who =>
        {
            // Single also fails if the talismans made don't lie together under one key.
            var (key, talisman) = who.Person.m_dicGoodsNum.Single(goods => goods.Value.gi_type == "炼器符");
            Assert.NotNull(talisman.toED(""));
            // What follows the label has to be a bare number, or int.Parse throws.
            Assert.InRange(int.Parse(talisman.getAddKeyV_S(key)!.Split("炼器品质：")[1]), 60, 80); // of two talismans one is better
        });
    }

    [Fact]
    public async Task Whoever_may_not_forge_in_the_other_realm_hears_where_it_is_taught()
    {
        // The refusal belongs to the other realm, so the guest has to be there before he asks.
        await world.GoDown(guest);
        Assert.Contains("上界的宗门里教炼器，学到", (await guest.Ask(CraftMessages.Forge, new() { n = "更夫刀" })).tips);
    }
}
