using Varnok.Tools;

namespace Varnok.Server.Tests;

public sealed class TraderTests
{
    /// <summary>
    /// Taps without any sense in everything that trades, crafts and teaches: the player owns what his world says he
    /// owns.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public async Task Game_and_server_keep_the_same_books(int seed)
    {
        await using var world = await TestWorld.Open();
        await world.Guest("甲");
        await world.Change("甲", me =>
        {
            me.Person.m_uJJ_Idx = 5;
            me.Person.m_uTongQian = 200_000;
            me.Save.m_dicPD_SD["韩不挪"] = world.Rules.Family.Person("韩不挪", 40);
            me.Person.TakeAlong("韩不挪");
        });
        using var session = world.Play("甲");
        var trader = new AboveTrader(seed, session, (goods, number) => world.Server.Give("甲", goods, number).GetAwaiter().GetResult());
        session.Run(() => trader.Play(taps: 900));
        Assert.True(trader.Problems.Count == 0, string.Join('\n', trader.Problems));
        Assert.True(trader.Deals > 10, $"Only {trader.Deals} taps changed anything.");
    }
}
