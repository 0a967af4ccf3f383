/*
 * Checks that the line-up for a debate is made of copies, whose points and arts change without
 * touching the person behind them. Each test opens its own world, prepares the person inside
 * world.Change, then sends messages with BattleStateMenu.Debate, which act on the copy. Results
 * come from the LineUp answer or from world.Rules.Debates.TeamOf, where index 0 is the player
 * himself. Steps within a test build on one another, so their order matters.
 */
namespace Varnok.Server.Tests;

/// <summary>
/// Debates are fought by copies: points and arts are set apart, and whoever leaves the party leaves the line-up.
/// </summary>
public sealed class DebateTests
{
    [Fact]
    public async Task Copies_have_points_and_arts_of_their_own()
    {
        await using var world = await TestWorld.Open();
        var player = await world.Guest("甲");
        string[] arts = [];
        await world.Change("甲", who =>
        {
            // The 5 is what the copy may spend: below, 6 points are refused and 5 leave nothing
            // over.
            var me = who.Person;
            (me.m_uJJ_Idx, me.m_oJD.m_uPJ_Num) = (3, 5);
            // Books without an entry in ManageWuGong are passed over, and three have to remain,
            // since arts[2] is used below.
            arts = [.. ManageExplains.GI().getTypeList("武技").Where(book => ManageWuGong.GI().getBRByName(book.name) != null).Take(3).Select(book => book.name)];
            for (int slot = 0; slot < arts.Length; slot++) me.learnNewWG(isWG: true, arts[slot], slot, isAddBag: true, ForceIdx: true);
            who.Save.m_dicPD_SD["阿飞"] = world.Rules.Family.Person("阿飞", 20);
            me.AddDW("1", -1, "阿飞");
        });
        Task<WS_LD_PD_ListRC> LineUp() => player.Ask(DebateMessages.LineUp);
        Task<WS_NormalRC> Spend(int points) =>
            player.Ask(SheetMessages.SpendPoints, new() { tag = "甲", dicAdd = new() { ["力量"] = points }, state_type = BattleStateMenu.Debate });
        Assert.Equal([("甲", false), ("阿飞", true)], (await LineUp()).list.Select(one => (one.n, one.is_full_jd)));

        Assert.False((await Spend(6)).isSuc);
        Assert.True((await Spend(5)).isSuc);
        Assert.True((await LineUp()).list[0].is_full_jd);
        Assert.False((await player.Ask(ArtMessages.Place, new() { n = "没有的功法", pd_n = "甲", state_type = BattleStateMenu.Debate })).isSuc);
        // Both go to place 0, and whoever held it moves to the place the newcomer left: 0,1,2
        // becomes 2,1,0 and then 1,2,0.
        foreach (string art in (string[])[arts[2], arts[1]])
            Assert.True((await player.Ask(ArtMessages.Place, new() { n = art, pd_n = "甲", idx = 0, state_type = BattleStateMenu.Debate })).isSuc);
        await world.Change("甲", who =>
        {
            var copy = world.Rules.Debates.TeamOf(who)[0];
            Assert.Equal((5, arts[1], arts[2], arts[0]), (copy.JD_get("力量"), copy.m_sWaiGong1, copy.m_sWaiGong2, copy.m_sWaiGong3));
            Assert.Equal((0, arts[0]), (who.Person.JD_get("力量"), who.Person.m_sWaiGong1));
        });
        Assert.True((await player.Ask(SheetMessages.FreeCopy, new() { n = "甲" })).isSuc);
        Assert.False((await LineUp()).list[0].is_full_jd);
        await player.Ask(ArtMessages.Leave, new() { n = "阿飞" });
        Assert.Single((await LineUp()).list);
        // With 阿飞 gone only one is left, so asking for 2 is refused.
        Assert.False((await player.Ask(DebateMessages.Copy, new() { idx = 2 })).isSuc);

        await world.Change("甲", who => who.Person.addGoods4Bag("改名卡", 1));
        // The points freed above are spent again under the old name, so that the renamed copy can
        // show it kept them.
        Assert.True((await Spend(5)).isSuc);
        Assert.True((await player.Ask(UseMessages.Use, new() { n = "改名卡", _type = SWBPOneClickType.使用, num = 1, tag = "甲乙" })).isSuc);
        Assert.Equal(("甲乙", true), (await LineUp()).list.Select(one => (one.n, one.is_full_jd)).Single());
    }

    /// <summary>
    /// Both arts are inner ones, asked for at places 10 and 11. The second puts the first down, so
    /// only 挑担功 stays equipped in the copy.
    /// </summary>
    [Fact]
    public async Task Nobody_debates_with_two_arts_of_the_body()
    {
        await using var world = await TestWorld.Open();
        var player = await world.Guest("甲");
        string[] arts = ["担水功", "挑担功"];
        await world.Change("甲", who =>
        {
            foreach (string art in arts) who.Person.learnNewWG(isWG: false, art, 0, isAddBag: true);
        });
        for (int i = 0; i < arts.Length; i++) await player.Ask(ArtMessages.Place, new() { n = arts[i], pd_n = "甲", idx = 10 + i, state_type = BattleStateMenu.Debate });
        await world.Change("甲", who => Assert.Equal([arts[1]], world.Rules.Debates.TeamOf(who)[0].GetWuGong4Bag("内功")!.Where(art => art.isEquip).Select(art => art.lsName)));
    }

    /// <summary>
    /// An art from the bag has no place to give in exchange. Put at 0, it pushes 拔葱手 out; moved on
    /// to 3, it leaves 0 empty, and 拔葱手 doesn't come back.
    /// </summary>
    [Fact]
    public async Task Whoever_moves_an_art_to_a_free_place_leaves_the_other_one_free()
    {
        await using var world = await TestWorld.Open();
        var player = await world.Guest("甲");
        string[] arts = ["拔葱手", "擀面推掌", "劈柴直拳"];
        await world.Change("甲", who =>
        {
            foreach (var (slot, art) in arts[..2].Index()) who.Person.learnNewWG(isWG: true, art, slot, isAddBag: true, ForceIdx: true);
            who.Person.AddWuGong4Bag("武技", arts[2], 1, null);
        });
        foreach (int slot in (int[])[0, 3])
            Assert.True((await player.Ask(ArtMessages.Place, new() { n = arts[2], pd_n = "甲", idx = slot, state_type = BattleStateMenu.Debate })).isSuc);
        await world.Change("甲", who => Assert.Equal(
            [null, arts[1], null, arts[2]], Enumerable.Range(0, M_PData.OuterSlots).Select(slot => world.Rules.Debates.TeamOf(who)[0].OuterArtIn(slot)?.lsName)));
    }

    /// <summary>
    /// In the copy 拔葱手 moves from 0 to 2, while the person keeps it at 0. When he then learns 劈柴直拳
    /// at 2, that place is taken in the copy, so the art goes to 0, which was left, and not to 3,
    /// which is free as well.
    /// </summary>
    [Fact]
    public async Task What_he_learns_later_comes_to_the_place_that_was_left_free()
    {
        await using var world = await TestWorld.Open();
        var player = await world.Guest("甲");
        string[] arts = ["拔葱手", "擀面推掌", "劈柴直拳"];
        void Learn(M_PData person, int slot) => person.learnNewWG(isWG: true, arts[slot], slot, isAddBag: true, ForceIdx: true);
        await world.Change("甲", who => { for (int slot = 0; slot < 2; slot++) Learn(who.Person, slot); });
        Assert.True((await player.Ask(ArtMessages.Place, new() { n = arts[0], pd_n = "甲", idx = 2, state_type = BattleStateMenu.Debate })).isSuc);
        await world.Change("甲", who =>
        {
            Learn(who.Person, 2);
            Assert.Equal([arts[2], arts[1], arts[0], null], Enumerable.Range(0, M_PData.OuterSlots).Select(slot => world.Rules.Debates.TeamOf(who)[0].OuterArtIn(slot)?.lsName));
        });
    }
}
