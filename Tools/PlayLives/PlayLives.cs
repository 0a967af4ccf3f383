using System.Diagnostics;

namespace Varnok.Tools;

/// <summary>Plays many lives at once and reports to whoever balances the game.</summary>
static class PlayLives
{
    public static string Help =>
        PlayOptions.Help(WayToPlay.All.Keys) + "   plays N whole lives and reports how they went";

    public static int Run(string[] args)
    {
        if (PlayOptions.Read(args, WayToPlay.All.Keys) is not { } options) return 2;
        var clock = Stopwatch.StartNew();
        var lives = options.Play(Life.Play);
        LifeReport.Write(lives, clock.Elapsed, Console.Out);
        return lives.Any(life => life.Problem != null) ? 1 : 0;
    }
}
