namespace Varnok.Tests;

/// <summary>One roll decides a fight; this is its chance.</summary>
public class RateTests
{
    [Theory]
    [InlineData(100_000, 100_000, 50)]
    [InlineData(150_000, 100_000, 100)]
    [InlineData(50_000, 100_000, 0)]
    [InlineData(120_000, 100_000, 70)]
    [InlineData(80_000, 100_000, 31)] // single precision: a lead of -19.999998
    [InlineData(99_600, 100_000, 50)]
    [InlineData(1, 2_000_000_000, 0)]
    [InlineData(2_000_000_000, 1, 100)]
    [InlineData(0, 0, 100)] // nobody to fight
    public void Chance_follows_the_lead_in_power(int own, int enemy, int chance) =>
        Assert.Equal(chance, VK_Game.WinChance(own, enemy));
}
