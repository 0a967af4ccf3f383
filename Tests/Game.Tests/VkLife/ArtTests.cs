/*
 * Teaches arts to the fixture's player and compares fighting strength, first over many orders of
 * learning, then for a single inner art weaker than the one in use.
 */
namespace Varnok.Tests;

/// <summary>What somebody learns in a life, and whether he fights better for it.</summary>
public sealed class ArtTests : LifeFixture
{
    [Fact]
    public void Nobody_grows_weaker_by_an_art_to_strike_with()
    {
        var arts = ManageWuGong.GI().getRunWGList();
        for (int first = 0; first < arts.Count; first++)
        {
            // Each starting art gets a fresh copy, since TakeUp changes the person. Within a run
            // the arts add up, so strength is compared with all earlier ones already learnt; steps
            // of 7, wrapped at the end of the list, vary the mix.
            var person = Player.DeepClone();
            for (int i = 0; i < 10; i++)
            {
                int before = Calculate.getFT(person);
                var art = arts[(first + i * 7) % arts.Count];
                person.TakeUp(art);
                Assert.True(Calculate.getFT(person) >= before, $"{art.m_sName} as number {i + 1} after {arts[first].m_sName}");
            }
        }
    }

    [Fact]
    public void Whoever_is_weaker_with_a_new_inner_art_hears_it()
    {
        const string strong = "落种", weak = "涧底照月";
        Player.TakeUp(ManageWuGong.GI().getBRByName(strong)!);
        Player.addGoods4Bag(weak, 1);
        var use = new GoodsUse(Player, Player.m_dicGoodsNum[weak], weak);
        ManageExplains.GI().getExplainByName(weak)!.Do(SWBPOneClickType.学习, use);
        Assert.Contains(use.News, line => line.Contains($"不如【{strong}】"));
    }
}
