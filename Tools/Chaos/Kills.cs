/*
 * Tests that saves survive a sudden end, with Run playing both parts. As parent it calls KillOnce
 * side by side, which starts this same program as a child, reads the turns it prints, kills it and
 * opens what is left in the folder. As child it goes to PlayUntilKilled, where Live or Tell plays
 * and Breathe prints each finished turn. Those printed numbers are the only word between the two,
 * and the saved turn is measured against them.
 */
using System.Diagnostics;
using System.Globalization;

namespace Varnok.Tools;

/// <summary>
/// Ends a playing program at any moment, in the middle of saving too, and looks at what is left: a save that can be played,
/// with all turns lived but perhaps the last, and the other world as it was.
/// </summary>
static class Kills
{
    public const string Help =
        "N   lets lives and stories be played and saved, kills the program twice N times, and looks at the saves";

    const string Child = "--play-in";

    public static int Run(string[] args)
    {
        // Must come before the check of the count, which would refuse a child's four arguments and
        // end with the usage message.
        if (args is [Child, var saves, var seed, var world])
            return PlayUntilKilled(saves, int.Parse(seed, CultureInfo.InvariantCulture), Enum.Parse<World>(world));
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
                // The second start uses the same folder, so it meets what the first kill left
                // behind. Each start has a seed of its own: i = 3 gives 6 and 7.
                for (var start = 0; start < 2 && problems[i] == null; start++)
                    problems[i] = KillOnce(folder, i * 2 + start, i % 2 == 0 ? World.Life : World.Story, ref whileSaving);
            }
            finally { Directory.Delete(folder, recursive: true); }
        });
        foreach (var problem in problems) if (problem != null) Console.WriteLine(problem);
        var broken = problems.Count(problem => problem != null);
        Console.WriteLine($"{count * 2} kills, {whileSaving} of them in the middle of a save: {broken} lost more than they may");
        return broken == 0 ? 0 : 1;
    }

    /// <summary>Says what is wrong with what the killed program left; null is well.</summary>
    static string? KillOnce(string folder, int seed, World world, ref int whileSaving)
    {
        var whim = new Random(seed);
        string save = FileOf(world), other = FileOf(world == World.Life ? World.Story : World.Life);
        SaveFiles.Write(other, "not to be touched");
        using var player = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, ["kills", Child, folder, $"{seed}", $"{world}"]) { RedirectStandardOutput = true })!;
        var told = 0;
        // Waits for 1 to 14 finished turns, or fewer if the child's output ends; told keeps the
        // last number read.
        for (var turns = whim.Next(1, 15); turns > 0 && player.StandardOutput.ReadLine() is { } line; turns--) told = int.Parse(line, CultureInfo.InvariantCulture);
        // Half of the kills wait up to 500 ms for the .new file, to strike while a save is being
        // written; the others come after a random delay below 40 ms.
        if (whim.Next(2) == 0) SpinWait.SpinUntil(() => File.Exists(save + ".new"), 500); else Thread.Sleep(whim.Next(40));
        player.Kill();
        // The child must be gone before its files are looked at, or it could still change them.
        player.WaitForExit();
        if (File.Exists(save + ".new")) Interlocked.Increment(ref whileSaving);
        while (player.StandardOutput.ReadLine() is { } line) told = int.Parse(line, CultureInfo.InvariantCulture);

        using var next = Session.Open(new Computer { DataFolder = folder }, world);
        next.StartGame();
        var saved = SaveData.Load();
        if (Directory.GetFiles(Path.GetDirectoryName(save)!, "*.bad").Length > 0)
            return $"seed {seed}: the save was not readable. {string.Join(' ', next.Log.Lines)}";
        if (SaveFiles.Read(other) != "not to be touched")
            return $"seed {seed}: playing the {world} changed another world's save";
        var turn = TurnOf(world, saved);
        // One turn may be lost: with 7 told, a save at 6 passes and one at 5 fails. A save that is
        // ahead passes too.
        return turn < told - 1 ? $"seed {seed}: turn {told} of the {world} was lived, but only {turn} is saved" : null;

        string FileOf(World one) => Path.Combine(folder, "save", SaveData.Slots(one).First() + ".data");
    }

    /// <summary>Years of a life; in its first month a story counts days.</summary>
    static int TurnOf(World world, SaveData saved) =>
        world == World.Life ? saved.m_uYear : saved.m_uMonth == 1 ? saved.m_uDay : 31;

    /// <summary>Lives turn after turn, tells each one when it is over, and takes a breath as players do.</summary>
    static int PlayUntilKilled(string saves, int seed, World world)
    {
        if (world == World.Life) Live(saves, seed);
        else Tell(saves, seed);
        // Once the game is over the child stays until the parent kills it, so the return is not
        // reached.
        Thread.Sleep(Timeout.Infinite);
        return 0;
    }

    static void Live(string saves, int seed)
    {
        using var life = new Life(seed, "lazy", saves);
        life.Begin();
        while (!life.Hands.IsOver)
        {
            life.PlayYear();
            Breathe(life.Hands.Save.m_uYear);
        }
    }

    static void Tell(string saves, int seed)
    {
        using var story = new Story(seed, "kind", saves);
        story.Begin();
        // TurnOf gives 31 for anything after the first month, so play stops there, before the told
        // day could outgrow what a save can show.
        while (!story.Hands.IsOver && StoryHands.Today < 31)
        {
            story.PlayTurn();
            Breathe(StoryHands.Today);
        }
    }

    static void Breathe(int turn)
    {
        Console.WriteLine(turn);
        Thread.Sleep(50);
    }
}
