using Varnok.Tools;

namespace Varnok.Server.Tests;

public sealed class TraderTests
{
    /// <summary>Taps without any sense in everything that trades, crafts and teaches: the player owns what his world says he owns.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public async Task Game_and_server_keep_the_same_books(int seed)
    {
        await using var world = await TestWorld.Open();
        using var session = world.Play("甲");
        var trader = new AboveTrader(seed, session, (goods, number) => world.Server.Give("甲", goods, number).GetAwaiter().GetResult());
        session.Run(() => trader.Play(taps: 600));
        Assert.True(trader.Problems.Count == 0, string.Join('\n', trader.Problems));
        Assert.True(trader.Deals > 20, $"Only {trader.Deals} taps changed anything.");
    }
}
