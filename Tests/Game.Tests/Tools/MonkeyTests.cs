using Varnok.Tools;

namespace Varnok.Tests;

public class MonkeyTests
{
    /// <summary>The same as "Tools chaos", in small: no fault, no window that holds the player, no debts.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Touching_anything_breaks_nothing(int seed)
    {
        using var monkey = new Monkey(seed);
        monkey.Play(touches: 1000);
        Assert.Empty(monkey.Problems);
        Assert.True(monkey.Windows.Count > 5, "It saw only " + string.Join(", ", monkey.Windows.Keys));
    }
}
