/*
 * Opens a world of its own for each test, lets one guest in, and looks at the people Natives.Of
 * lists for that guest's world. The ids are turned into characters by Characters.Find inside
 * world.Change, where the guest's own character is at hand for comparison.
 */
namespace Varnok.Server.Tests;

public sealed class NativeTests
{
    [Fact]
    public async Task Grown_people_of_every_realm_have_always_lived_at_home()
    {
        await using var world = await TestWorld.Open();
        await world.Guest("甲");
        List<(int Account, string Name, int Age, int Realm, int Power, int Gift)> people = [];
        await world.Change("甲", me =>
        {
            var ids = world.Rules.Natives.Of(me.World);
            // A second question must give the same ids in the same order.
            Assert.Equal(ids, world.Rules.Natives.Of(me.World));
            people = ids.ConvertAll(id => world.Rules.Characters.Find(id)!)
                .ConvertAll(who => (who.Account, who.Name, who.AgeAt(world.Rules.Clock.Now),
                    XiuLianJingJie.GI().getD((int)who.Person.XiuZhenExp, JJEnum.修真).JJ_Idx, who.Power, who.Person.m_uX_ZhiZi));
        });
        Assert.Equal(80, people.Count);
        Assert.All(people, one => Assert.True(one.Age >= 18 && one.Power > 0 && one.Gift > 0, one.Name));
        // Realms 4, 5 and 6 must each occur; others may occur besides.
        Assert.Superset(new HashSet<int> { 4, 5, 6 }, people.Select(one => one.Realm).ToHashSet());
    }

    [Fact]
    public async Task Whoever_has_just_come_finds_people_who_are_about_as_strong()
    {
        await using var world = await TestWorld.Open();
        await world.Guest("甲");
        // For a guest of power 300 this counts natives from 201 to 599.
        await world.Change("甲", me => Assert.True(
            world.Rules.Natives.Of(me.World).Count(id => world.Rules.Characters.Find(id)!.Power is var power && power > me.Power * 2 / 3 && power < me.Power * 2) >= 3));
    }
}
