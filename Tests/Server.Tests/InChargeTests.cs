/*
 * Lets two players, 甲 and 乙, act in one world and checks that the rules, which keep the current
 * player in shared singletons, never mix them up. Requests go through guest and other; direct
 * checks run inside world.Rules.Do and put a character in charge with As. That scope has to be
 * disposed, for it brings back whoever was in charge before.
 */
using Varnok.Tools;

namespace Varnok.Server.Tests;

/// <summary>The game's rules speak of one player. Above there are many, and none is taken for another.</summary>
public sealed class InChargeTests : WorldTests
{
    const string Talent = "饭量大", Essence = Talent + "精魄";

    Visitor guest = null!, other = null!;

    protected override async Task Begin() => (guest, other) = (await world.Guest("甲"), await world.Guest("乙"));

    static WS_FreeUseGoodsC Use(string goods, SWBPOneClickType action) => new() { n = goods, _type = action, num = 1 };

    [Fact]
    public async Task A_refusal_tells_nobody_what_another_was_told()
    {
        // Each gets a different item, so that the two tips differ and a mixed-up one would show.
        await world.Change("乙", who => who.Person.addGoods4Bag(Talent, 1));
        await world.Change("甲", who => who.Person.addGoods4Bag(Essence, 1));
        Assert.True((await other.Ask(UseMessages.Use, Use(Talent, SWBPOneClickType.学习))).isSuc);
        Assert.StartsWith($"你还没有【{Talent}】天赋。", (await guest.Ask(UseMessages.Use, Use(Essence, SWBPOneClickType.升级))).tips);
        Assert.Equal($"你已经拥有【{Talent}】天赋。", await Again());

        // The first book was used up in learning, so another is needed to reach this refusal.
        async Task<string?> Again()
        {
            await world.Change("乙", who => who.Person.addGoods4Bag(Talent, 1));
            return (await other.Ask(UseMessages.Use, Use(Talent, SWBPOneClickType.学习))).tips;
        }
    }

    [Fact]
    public async Task Enough_essences_make_the_talent_and_the_next_one_raises_it()
    {
        // One more than the talent costs. A single one is refused, the full number makes the
        // talent, and the last raises it to 2 and leaves 0.
        await world.Change("甲", who => who.Person.addGoods4Bag(Essence, explainsData.EssencesOfTalent + 1));
        Assert.False((await guest.Ask(UseMessages.Use, Use(Essence, SWBPOneClickType.升级))).isSuc);
        Assert.True((await guest.Ask(UseMessages.Use, new() { n = Essence, _type = SWBPOneClickType.升级, num = explainsData.EssencesOfTalent })).isSuc);
        Assert.True((await guest.Ask(UseMessages.Use, Use(Essence, SWBPOneClickType.升级))).isSuc);
        await world.Change("甲", who => Assert.Equal((2, 0), (who.Person.m_oTF_D.learn_d.m_oHaveDic[Talent].lv, who.Person.getGoodNum(Essence))));
    }

    [Fact]
    public async Task Everybody_is_as_old_as_he_is_in_his_own_world()
    {
        const string child = "阿满";
        // The worlds now count from different beginnings, so an age reckoned by the wrong one
        // would not be 9.
        world.Pass(TimeSpan.FromSeconds(60 * Homes.Year)); // the other realm begins only now
        await world.Change("甲", who => who.Save.m_dicPD_SD[child] = world.Rules.Family.Person(child, 9));
        int near = (await other.Ask(RealmMessages.Worlds, new())).listR.First(one => one.jj_idx == 1).id;
        await other.Ask(RealmMessages.Depart, new() { r_id = near, zy = 1 });
        await other.Ask(RealmMessages.Child);
        await world.Rules.Do(() =>
        {
            using var _ = world.Rules.As(Find("甲"));
            Assert.Equal(9, ManagePerson.GI().getPDByName(child, isCheckSon: true)!.m_uAge);
        });
    }

    [Fact]
    public Task Whoever_was_in_charge_is_so_again_afterwards() => world.Rules.Do(() =>
    {
        var (first, second) = (Find("甲"), Find("乙"));
        using (world.Rules.As(first))
        {
            // The exception leaves the inner scope early, and the first has to be back in charge
            // all the same.
            Assert.Throws<Refused>((Action)Interrupted);
            Assert.Same(first.Person, ManagePerson.GI().m_oPlayerPD);
            Assert.Same(first.Save, ManageSave.GI().Playing);
        }
        // Outside every scope nobody is in charge.
        Assert.Null(ManagePerson.GI().m_oPlayerPD);

        void Interrupted()
        {
            using var _ = world.Rules.As(second);
            Assert.Same(second.Person, ManagePerson.GI().m_oPlayerPD);
            throw new Refused("不行");
        }
    });

    Character Find(string name) =>
        world.Rules.Characters.Find(world.Rules.Data.Number($"SELECT id FROM character WHERE name = {name}"))!;
}
