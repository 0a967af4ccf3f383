using Varnok.Tools;

namespace Varnok.Tests;

/// <summary>Whole lives, played through the windows of the game with its real tables.</summary>
public sealed class PlayedLifeTests
{
    [Fact]
    public void Ten_lives_go_well_from_the_first_year_to_the_last()
    {
        var lives = new LifeSummary[10];
        Parallel.For(0, lives.Length, i => lives[i] = Life.Play(seed: 100 + i, WayToPlay.All.GetAt(i % WayToPlay.All.Count).Key));
        Assert.Empty(lives.Where(life => life.Problem != null).Select(life => life.Problem!.Message));
        Assert.All(lives, life => Assert.NotEqual("", life.Ending));
    }

    [Theory]
    [InlineData("good")]
    [InlineData("random")]
    public void The_same_seed_gives_the_same_life(string way)
    {
        var (one, other) = (Life.Play(7, way), Life.Play(7, way));
        Assert.Equal(one.Moments, other.Moments);
        Assert.Equal(one.Rows.Order(), other.Rows.Order());
    }
}
