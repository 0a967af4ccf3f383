using Varnok.Tools;

namespace Varnok.Tests;

public class TraderTests
{
    /// <summary>The same as "Tools chaos --trade", in small: whatever is tapped, purse and bag add up.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Purse_and_bag_add_up_after_every_tap(int seed)
    {
        var trader = StoryTrader.Play(seed, taps: 2000);
        Assert.True(trader.Problems.Count == 0, string.Join('\n', trader.Problems));
        Assert.True(trader.Deals > 50, $"Only {trader.Deals} taps changed anything.");
    }
}
