/*
 * Run starts the game with a data folder of its own and reads its output until it ends. Each line
 * of the form "name: number" goes to Tell, which picks the limit by the name and prints both side
 * by side; other lines are passed over. The result is only a printed report: exceeding a limit
 * changes nothing else.
 */
using System.Diagnostics;
using System.Globalization;

namespace Varnok.Tools;

/// <summary>Lets the finished game measure its own window, and says how much of what is allowed it takes.</summary>
static class WindowBench
{
    /// <summary>What the game reports, in words, and what is allowed.</summary>
    static readonly Dictionary<string, (string What, double Allowed, string Unit)> Bars = new()
    {
        ["start"] = ("process start to a main screen that takes a tap", 1000, "ms"),
        ["memory"] = ("memory on the main screen", 250, "MB"),
        ["idle"] = ("idle, share of a core", 2, "%"),
        ["moving"] = ("forty moving things, share of a core", 33, "%"),
        ["map moving"] = ("walking on the map, share of a core", 33, "%"),
        ["map memory"] = ("memory on the map", 320, "MB"),
        ["fighting"] = ("five against five, share of a core", 33, "%"),
    };

    /// <summary>What moves while the pictures of a second are counted.</summary>
    static readonly Dictionary<string, string> Pictures = new()
    {
        ["pictures"] = "forty things move",
        ["map pictures"] = "walking on the map",
        ["fighting pictures"] = "five fight five",
    };

    public static void Run(string program)
    {
        if (!File.Exists(program)) { Console.WriteLine($"The window is not measured: build it first ({program} is missing)."); return; }
        var folder = Directory.CreateTempSubdirectory("varnok-bench").FullName;
        using var game = Process.Start(new ProcessStartInfo(program, ["--measure", "--software"])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            Environment = { ["VARNOK_DATA"] = folder },
        })!;
        game.ErrorDataReceived += (_, _) => { }; // a machine without loudspeakers complains at length
        // Standard error has to be drained while the loop below waits on standard output; a full
        // pipe would block the game, and both would wait forever.
        game.BeginErrorReadLine();
        bool isMeasured = false;
        while (game.StandardOutput.ReadLine() is { } line)
            if (line.Split(": ") is [var what, var value] && double.TryParse(value, CultureInfo.InvariantCulture, out double number))
            {
                isMeasured = true;
                Tell(what, number);
            }
        // The output can end before the process does, and the folder may go only when the game no
        // longer uses it.
        game.WaitForExit();
        Directory.Delete(folder, recursive: true);
        if (!isMeasured) Console.WriteLine("The window is not measured: there is no screen to open it on.");
    }

    static void Tell(string what, double value)
    {
        if (Pictures.TryGetValue(what, out string? scene))
            Console.WriteLine($"{"pictures a second while " + scene,-55}{value,9:F1}      at least 60");
        else if (Bars.TryGetValue(what, out var bar)) Print(bar.What, value, bar.Allowed, bar.Unit);
        else
        {
            // Names in neither table are openings. Six characters are cut off either way, so the
            // prefix of a repeated opening must be as long as "first ". For example "first Bag"
            // with 150 is printed as "Bag, first opening", at 75 percent of 200 ms.
            bool isFirst = what.StartsWith("first ", StringComparison.Ordinal),
                isLong = what.Contains("Sel", StringComparison.Ordinal) || what.Contains("Bag", StringComparison.Ordinal);
            Print($"{what[6..]}, {(isFirst ? "first opening" : "again")}", value,
                (isFirst, isLong) switch { (true, true) => 200, (true, false) => 100, (false, true) => 50, _ => 33 }, "ms");
        }
    }

    /// <summary>
    /// Up to 100 percent is within the limit. Pictures a second are printed in Tell instead,
    /// because there more is better.
    /// </summary>
    static void Print(string what, double value, double allowed, string unit) =>
        Console.WriteLine($"{what,-55}{value,9:F1} {unit,-3} {value / allowed,5:P0} of {allowed}");
}
