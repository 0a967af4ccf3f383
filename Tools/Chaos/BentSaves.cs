/*
 * Damages good saves at one random spot each and checks that the game survives them. Run makes one
 * life and one story, then bends copies of them in parallel, each in a folder of its own.
 * IsRefused writes the bent text where the game looks for its first slot, plays three turns and
 * sees whether the save was put aside. An exception counts as a broken game, and Run groups these
 * by their description.
 */
using System.Diagnostics;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Varnok.Tools;

/// <summary>
/// Saves that somebody edited, badly. The game takes such a save or puts it aside, and either way it goes on.
/// </summary>
static class BentSaves
{
    public const string Help = "N [--seed S]   bends a save in N ways and starts the game with each";

    public static int Run(string[] args)
    {
        var seed = 1;
        if (args.Length is not (1 or 3) || !int.TryParse(args[0], out var count) || args.Length == 3 && (args[1] != "--seed" || !int.TryParse(args[2], out seed)))
        {
            Console.Error.WriteLine("How many saves? For instance: bent-saves 1000 --seed 7");
            return 2;
        }
        var clock = Stopwatch.StartNew();
        // Both are made once, before the threads start, and are shared as plain strings; Bend
        // parses its own copy.
        string life = StraightLife(), story = StraightStory();
        // Thread i writes only slot i, so no lock is needed; null means that the game went on.
        var problems = new (string What, string Problem)?[count];
        var refused = 0;
        Parallel.For(0, count, new() { MaxDegreeOfParallelism = Environment.ProcessorCount }, i =>
        {
            var world = i % 2 == 0 ? World.Life : World.Story;
            // The whim depends on seed and i alone, not on the order of threads: with seed 7, save
            // 3 is always bent by Random(10).
            var (text, what) = Bend(world == World.Life ? life : story, new Random(seed + i));
            var folder = Directory.CreateTempSubdirectory("varnok").FullName;
            try
            {
                if (IsRefused(text, world, folder)) Interlocked.Increment(ref refused);
            }
            catch (Exception problem) when (problem is not OutOfMemoryException) { problems[i] = ($"{world}: {what}", Monkey.Describe(problem)); }
            finally { Directory.Delete(folder, recursive: true); }
        });
        var kinds = problems.Where(problem => problem != null).GroupBy(problem => problem!.Value.Problem).OrderByDescending(kind => kind.Count()).ToList();
        foreach (var kind in kinds) Console.WriteLine($"{kind.Count()} times, for instance {string.Join("; ", kind.Take(3).Select(problem => problem!.Value.What))}\n{kind.Key}\n");
        Console.WriteLine($"{count} bent saves in {clock.Elapsed.TotalSeconds:0} s: {refused} put aside, {kinds.Sum(kind => kind.Count())} broke the game");
        // A save that was put aside is a good outcome; only exceptions make the exit code 1.
        return kinds.Count == 0 ? 0 : 1;
    }

    /// <summary>A life of some years, as the game writes it.</summary>
    static string StraightLife()
    {
        // The seed is fixed, so --seed changes the bends but not the save they start from.
        using var life = new Life(seed: 3, "good");
        life.Begin();
        for (var year = 0; year < 12; year++) life.PlayYear();
        return G_Fun.getObToJosn(life.Hands.Save, Formatting.Indented);
    }

    /// <summary>Changes or removes one thing anywhere in the text, and tells which.</summary>
    static (string Text, string What) Bend(string good, Random whim)
    {
        var save = JObject.Parse(good);
        JToken place = save;
        // Takes at least one step down from the root, then goes on with a chance of 3 in 4 as long
        // as there is something below.
        while (place.HasValues && (place == save || whim.Next(4) > 0))
            place = place.ElementAt(whim.Next(place.Count()));
        // A property can't be replaced by a bare value, so the bend applies to what it holds.
        if (place is JProperty property) place = property.Value;
        // Must be read now, since a token that has been replaced or removed no longer knows its
        // path.
        var path = place.Path;
        // The first entry, a real null, means removal; JValue.CreateNull() writes a null into the
        // save instead.
        JToken?[] others = [null, JValue.CreateNull(), "", "没有这个", -1, 0, 1e300, 2_000_000_000, true, new JObject(), new JArray(), new JArray(JValue.CreateNull())];
        var other = others[whim.Next(others.Length)];
        // A value can't be taken out of its property, so the whole member goes; an element of an
        // array can go by itself.
        if (other != null) place.Replace(other);
        else if (place.Parent is JProperty member) member.Remove();
        else place.Remove();
        return (save.ToString(), $"{path} = {other?.ToString(Formatting.None) ?? "nothing"}");
    }

    /// <summary>A story in its first month, as the game writes it.</summary>
    static string StraightStory()
    {
        var folder = Directory.CreateTempSubdirectory("varnok").FullName;
        // The block closes the story before its file is read and the folder deleted.
        using (var story = new Story(seed: 3, "kind", folder))
        {
            story.Begin();
            for (var day = 0; day < 12; day++) story.PlayTurn();
        }
        var text = SaveFiles.Read(FileOf(World.Story, folder));
        Directory.Delete(folder, recursive: true);
        return text;
    }

    static string FileOf(World world, string folder) =>
        Path.Combine(folder, "save", SaveData.Slots(world).First() + ".data");

    /// <summary>Starts with the save and lives on for three turns. Was it put aside?</summary>
    static bool IsRefused(string text, World world, string folder)
    {
        var file = FileOf(world, folder);
        SaveFiles.Write(file, text);
        if (world == World.Life) LiveThreeYears(folder);
        else LiveThreeDays(folder);
        // A .bad file beside the slot is the sign that the game refused the save.
        return Directory.GetFiles(Path.GetDirectoryName(file)!, "*.bad").Length > 0;
    }

    static void LiveThreeYears(string folder)
    {
        using var life = new Life(1, "lazy", folder);
        Session.Current.Stage.Add(new MainBaseWin());
        life.Hands.Finish();
        // A bent save may end the life early, and then there is no next year to press for.
        for (var year = 0; year < 3 && !life.Hands.IsOver; year++) life.Hands.Press(life.Hands.Screen.m_oNextYearC);
    }

    static void LiveThreeDays(string folder)
    {
        using var story = new Story(1, "random", folder);
        story.Begin();
        var way = new RandomDays(story.Hands);
        for (var day = 0; day < 3 && !story.Hands.IsOver; day++)
        {
            way.Turn();
            // The turn itself can end the story, so this is asked again before the night.
            if (!story.Hands.IsOver) way.EndTurn();
        }
    }
}
