/*
 * Lets one player use goods of many kinds in a game connected to a test world, then checks that
 * the game and the server hold the same person. The person is furnished inside world.Change before
 * PlayApart opens the game, and from then on the game alone acts. Each action goes through Do,
 * which waits for its effect before the next one starts. Describe turns both copies into text, so
 * one string comparison covers them.
 */
namespace Varnok.Server.Tests;

/// <summary>
/// What is done with goods follows one rule on both sides: afterwards game and server know the same person.
/// </summary>
public sealed class TogetherTests
{
    [Fact]
    public async Task Game_and_server_agree_about_everything_that_was_done()
    {
        await using var world = await TestWorld.Open();
        await world.Guest("我");
        string sword = "", seed = "";
        bool isPlanted = false;
        (int, int) soil = default;
        await world.Change("我", who =>
        {
            sword = ManageExplains.GI().getTypeList("武器").First(item => item.JJ_Idx <= 1).name;
            seed = ManageExplains.GI().getTypeList("种子")[0].name;
            soil = world.Rules.Maps.Of(who.Place).Schedule.data.Values.First(entry => entry.cp_tag == "土壤").m_vPos;
            foreach (string goods in (string[])[sword, "劈柴直拳", "饭量大", "龙须糖", "洛阳铲", seed])
                who.Person.addGoods4Bag(goods, 3);
            who.Person.addGoods4Bag("劈柴直拳碎片", 40);
        });
        using var game = await world.PlayApart("我");
        // An action has a result only once isDone sees it in the game's own person, or in the
        // reply when planting, so later steps build on finished ones.
        void Do(Action action, Func<bool> isDone)
        {
            game.Run(action);
            Playing.Until(game, isDone);
        }
        M_PData me = null!;
        game.Run(() => me = ManagePerson.GI().m_oPlayerPD);
        Do(() => BagL_Click.Use(SWBPOneClickType.装备, sword, "我", 1), () => me.getPDEDByName(sword) != null);
        Do(() => BagL_Click.Use(SWBPOneClickType.学习, "劈柴直拳", "我", 1), () => me.getWGData("劈柴直拳") != null);
        Do(() => BagL_Click.Use(SWBPOneClickType.学习, "饭量大", "我", 1), () => me.m_oTF_D.learn_d.m_oHaveDic.Count == 1);
        // Three of each were put in the bag: one eaten leaves 2, and two moved to the store below
        // leave 1.
        Do(() => BagL_Click.Use(SWBPOneClickType.使用, "龙须糖", "我", 1), () => me.getGoodNum("龙须糖") == 2);
        Do(() => StoreMessages.Move.Ask(new() { n = "洛阳铲", num = 2, add = true }), () => me.getGoodNum("洛阳铲") == 1);
        Do(() => PlantingMessages.Plant.Ask(new() { n = seed, x = soil.Item1, y = soil.Item2, zz_num = 3 }, _ => isPlanted = true), () => isPlanted);

        string there = "";
        await world.Change("我", who => there = Describe(who.Person));
        Playing.Until(game, () => Describe(me) == there); // the last news may still be on its way
    }

    /// <summary>
    /// Goods and arts are sorted, because their order may differ between the two copies, and goods
    /// with a count of 0 are dropped, so a used-up entry equals a missing one. Gear is not sorted:
    /// its order has to agree as well.
    /// </summary>
    static string Describe(M_PData person) => $"""
        {string.Join(' ', person.m_dicGoodsNum.Where(goods => goods.Value.num > 0).Select(goods => $"{goods.Key}:{goods.Value.num}").Order(StringComparer.Ordinal))}
        {string.Join(' ', person.m_dicPDED.Select(gear => gear.Key + gear.Value.lsName))}
        {string.Join(' ', person.getDicPD_BagWG().SelectMany(arts => arts.Value).Select(art => $"{art.lsName}{art.lsLV}{art.idx}").Order(StringComparer.Ordinal))}
        {G_Fun.getObToJosn(person.m_oTF_D)} {person.m_uXingDongLi} {person.m_uTongQian}
        """;
}
