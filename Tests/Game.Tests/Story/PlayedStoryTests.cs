using Varnok.Tools;

namespace Varnok.Tests;

/// <summary>Whole stories, played through the windows of the game with its real tables.</summary>
public sealed class PlayedStoryTests
{
    const int LastDayOfChapter = 31;

    [Fact]
    public void The_first_month_goes_well_in_every_way()
    {
        var stories = new StorySummary[12];
        Parallel.For(0, stories.Length, i => stories[i] = Story.Play(seed: 100 + i, StoryWay.All.GetAt(i % StoryWay.All.Count).Key, LastDayOfChapter));
        Assert.Empty(stories.Where(story => story.Problem != null).Select(story => story.Problem!.Message));
        Assert.All(stories, story => Assert.True(story.LastDay > LastDayOfChapter || story.Ending == "凉饭", $"seed {story.Seed}: nobody slips past the last day"));
    }

    /// <summary>Who uses his month beats the rival more often than not; who sleeps through it, or does whatever comes along, doesn't.</summary>
    [Theory]
    [InlineData("kind", 20, 32)]
    [InlineData("random", 0, 10)]
    [InlineData("lazy", 0, 4)]
    public void The_month_decides_the_last_day(string way, int fewest, int most)
    {
        var won = 0;
        Parallel.For(0, 32, seed =>
        {
            if (Story.Play(seed, way, LastDayOfChapter).LastDay > LastDayOfChapter) Interlocked.Increment(ref won);
        });
        Assert.InRange(won, fewest, most);
    }

    /// <summary>What the bar above the map asks for can be done at that moment, with the answer that stands out, and leads to a won month.</summary>
    [Fact]
    public void Whoever_does_what_the_bar_says_wins_the_month()
    {
        var stories = new StorySummary[5];
        Parallel.For(0, stories.Length, seed => stories[seed] = Story.Play(seed, "led", LastDayOfChapter, hasPlans: seed % 2 == 0));
        Assert.Empty(stories.Where(story => story.Problem != null).Select(story => story.Problem!.Message));
        Assert.All(stories, story => Assert.True(story.LastDay > LastDayOfChapter, $"seed {story.Seed}: {story.Ending}"));
    }

    [Theory]
    [InlineData("kind")]
    [InlineData("random")]
    public void The_same_seed_gives_the_same_story(string way)
    {
        var (one, other) = (Story.Play(7, way, 12), Story.Play(7, way, 12));
        Assert.Equal(one.Mornings, other.Mornings);
        Assert.Equal(one.Nodes.Order(), other.Nodes.Order());
    }
}
