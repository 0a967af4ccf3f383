namespace Varnok.Tools;

/// <summary>The workshop's console program. Each command is a class of its own.</summary>
static class Program
{
    /// <summary>Command name, what it does, and what runs it (answers the exit code).</summary>
    static readonly (string Name, string Help, Func<string[], int> Run)[] Commands =
    [
        ("show-person", "describes somebody: realm, attributes, arts, gear, strength", ShowPerson.Run),
        ("bench", "measures what must be fast", Bench.Run),
        ("action-words", "explains the words that the tables of actions and cards may use", ActionWords.Run),
        ("doors", Doors.Help, Doors.Run),
        ("refusals", Refusals.Help, Refusals.Run),
        ("messages", "lists what the game and a server tell each other", ListMessages.Run),
        ("check-data", CheckData.Help, CheckData.Run),
        ("play-lives", PlayLives.Help, PlayLives.Run),
        ("play-story", PlayStory.Help, PlayStory.Run),
        ("fight", Fight.Help, Fight.Run),
        ("chaos", Chaos.Help, Chaos.Run),
        ("bent-saves", BentSaves.Help, BentSaves.Run),
        ("kills", Kills.Help, Kills.Run),
        ("crowd", VisitorCrowd.Help, VisitorCrowd.Run),
        ("season", PlaySeason.Help, PlaySeason.Run),
        ("server-kills", ServerKills.Help, ServerKills.Run),
        ("auction-kills", AuctionKills.Help, AuctionKills.Run),
        ("ciphers", Ciphers.Help, Ciphers.Run),
        ("cheat", Cheat.Help, Cheat.Run),
    ];

    static int Main(string[] args)
    {
        foreach (var command in Commands)
            if (args.Length > 0 && args[0] == command.Name) return command.Run(args[1..]);
        Console.Error.WriteLine("Usage: Tools COMMAND ...");
        foreach (var (name, help, _) in Commands) Console.Error.WriteLine($"  {name,-14}{help}");
        return 2;
    }
}
