/*
 * Plays the stories that the options ask for, has them reported, and returns 2 for options it
 * can't read, 1 when a story had a problem, else 0.
 */
using System.Diagnostics;

namespace Varnok.Tools;

/// <summary>Plays the story many times at once and reports to whoever writes and balances it.</summary>
static class PlayStory
{
    const string LastDay = "--until", Plans = "--plans";

    public static string Help => $"{PlayOptions.Help(StoryWay.All.Keys)} [{LastDay} DAY] [{Plans} 0|1]   plays the story N times and reports how it went";

    public static int Run(string[] args)
    {
        // Left out, the last day is no limit and plans are on, though Story.Play by itself has
        // them off.
        if (PlayOptions.Read(args, StoryWay.All.Keys, (LastDay, int.MaxValue), (Plans, 1)) is not { } options) return 2;
        var clock = Stopwatch.StartNew();
        var stories = options.Play((seed, way) => Story.Play(seed, way, options.Numbers[LastDay], options.Numbers[Plans] != 0));
        StoryReport.Write(stories, clock.Elapsed, Console.Out);
        return stories.Any(story => story.Problem != null) ? 1 : 0;
    }
}
