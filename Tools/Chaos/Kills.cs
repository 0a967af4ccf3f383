using System.Diagnostics;
using System.Globalization;

namespace Varnok.Tools;

/// <summary>
/// Ends a playing program at any moment, in the middle of saving too, and looks at what is left: a save that can be played,
/// with all years lived but perhaps the last.
/// </summary>
static class Kills
{
    public const string Help = "N   lets lives be played and saved, kills the program N times, and looks at the saves";

    const string Child = "--play-in";

    public static int Run(string[] args)
    {
        if (args is [Child, var saves, var seed]) return PlayUntilKilled(saves, int.Parse(seed, CultureInfo.InvariantCulture));
        if (args.Length != 1 || !int.TryParse(args[0], out var count) || count < 1)
        {
            Console.Error.WriteLine("How many kills? For instance: kills 300");
            return 2;
        }
        var problems = new string?[count];
        var whileSaving = 0;
        Parallel.For(0, count, new() { MaxDegreeOfParallelism = Environment.ProcessorCount / 2 }, i =>
        {
            var folder = Directory.CreateTempSubdirectory("varnok").FullName;
            try
            {
                for (var start = 0; start < 2 && problems[i] == null; start++) problems[i] = KillOnce(folder, i * 2 + start, ref whileSaving);
            }
            finally { Directory.Delete(folder, recursive: true); }
        });
        foreach (var problem in problems) if (problem != null) Console.WriteLine(problem);
        var broken = problems.Count(problem => problem != null);
        Console.WriteLine($"{count * 2} kills, {whileSaving} of them in the middle of a save: {broken} lost more than they may");
        return broken == 0 ? 0 : 1;
    }

    /// <summary>Says what is wrong with what the killed program left; null is well.</summary>
    static string? KillOnce(string folder, int seed, ref int whileSaving)
    {
        var whim = new Random(seed);
        using var player = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, ["kills", Child, folder, $"{seed}"]) { RedirectStandardOutput = true })!;
        var told = 0;
        for (var years = whim.Next(1, 15); years > 0 && player.StandardOutput.ReadLine() is { } line; years--) told = int.Parse(line, CultureInfo.InvariantCulture);
        var save = Path.Combine(folder, "save", SaveData.AutomaticSlot! + ".data");
        if (whim.Next(2) == 0) SpinWait.SpinUntil(() => File.Exists(save + ".new"), 500); else Thread.Sleep(whim.Next(40));
        player.Kill();
        player.WaitForExit();
        if (File.Exists(save + ".new")) Interlocked.Increment(ref whileSaving);
        while (player.StandardOutput.ReadLine() is { } line) told = int.Parse(line, CultureInfo.InvariantCulture);

        using var next = Session.Open(new Computer { DataFolder = folder });
        next.StartGame();
        var life = SaveData.Load();
        if (Directory.GetFiles(Path.GetDirectoryName(save)!, "*.bad").Length > 0) return $"seed {seed}: the save was not readable. {string.Join(' ', next.Log.Lines)}";
        return life.m_uYear < told - 1 ? $"seed {seed}: the year {told} was lived, but only {life.m_uYear} is saved" : null;
    }

    /// <summary>Lives year after year, tells each one when it is over, and takes a breath as players do.</summary>
    static int PlayUntilKilled(string saves, int seed)
    {
        using var life = new Life(seed, "lazy", saves);
        life.Begin();
        while (!life.Hands.IsOver)
        {
            life.PlayYear();
            Console.WriteLine(life.Hands.Save.m_uYear);
            Thread.Sleep(50);
        }
        Thread.Sleep(Timeout.Infinite);
        return 0;
    }
}
