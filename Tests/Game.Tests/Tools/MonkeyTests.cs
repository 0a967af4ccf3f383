using Varnok.Tools;

namespace Varnok.Tests;

public class MonkeyTests
{
    /// <summary>The same as "Tools chaos", in small: no fault, no window that holds the player, no debts.</summary>
    [Theory]
    [InlineData(1, World.Life)]
    [InlineData(2, World.Life)]
    [InlineData(3, World.Story)]
    [InlineData(4, World.Story)]
    public void Touching_anything_breaks_nothing(int seed, World home)
    {
        using var monkey = new Monkey(seed, home);
        monkey.Play(touches: 1000);
        Assert.Empty(monkey.Problems);
        Assert.True(monkey.Windows.Count > 5, "It saw only " + string.Join(", ", monkey.Windows.Keys));
    }

    [Fact]
    public void Whatever_is_tapped_and_written_in_the_editor_it_opens_again()
    {
        using var monkey = new MapMonkey(seed: 1);
        monkey.Play(touches: 500);
        Assert.Empty(monkey.Problems);
        Assert.Contains(nameof(EM_ChangeData), monkey.Windows.Keys);
    }
}
