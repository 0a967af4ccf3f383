namespace Varnok;

/// <summary>What somebody may say to whoever meets him day after day.</summary>
public sealed class GreetingOneD
{
    public string id = "";
    public string who = "";
    /// <summary>What the player must remember for it. Such words go before those for any day.</summary>
    public List<string> need = [];
    /// <summary>Whoever remembers one of these doesn't hear it.</summary>
    [Names(Named.Memory)] public List<string> without = [];
    /// <summary>From which day to which it is said; without them, in the first month.</summary>
    public int[] days = [1, TimeManage.LastSingleDay];
    public List<string> told = [];
}

/// <summary>The greetings of those who are met day after day, or month after month.</summary>
public sealed class Greetings
{
    public const string File = "config_greetings.json";

    GreetingD table = new();

    public static Greetings GI() => Session.Current.Greetings;

    public void Init() => table = Manage.getWords<GreetingD>(File);

    /// <summary>
    /// The words from which somebody chooses today: first those of his menu, then those that something has given cause to, then
    /// those for any day; when all were heard, all again.
    /// </summary>
    /// <param name="menu">A single line is about this very day or this month, and nothing takes its place.</param>
    public List<string> Of(string name, List<string> menu)
    {
        int today = TimeManage.Today;
        bool isNews = menu.Count == 1 && (today < TimeManage.SecondPhase || !ChatWindow.GI().IsHeard(name, menu[0]));
        if (isNews || !Manage.IsStory || ShiLiMa.Besieges(name)) return menu; // nobody offers a chair to whom he has come to fight
        var memories = ManageCharacterAction.getListFuBenCondi();
        List<List<string>> ways =
        [
            menu,
            .. table.data.Values.Where(row => row.who == name && row.days[0] <= today && today <= row.days[1])
                .Where(row => row.need.TrueForAll(memories.Contains) && !row.without.Exists(memories.Contains))
                .OrderByDescending(row => row.need.Count).Select(row => row.told),
        ];
        return ways.Find(lines => !lines.TrueForAll(line => ChatWindow.GI().IsHeard(name, line))) ?? [.. ways.SelectMany(lines => lines)];
    }

    /// <summary>From month to month nobody greets with what he has said before: then a nod will do.</summary>
    public static bool IsWornOut(string name, List<string> words) => Manage.IsStory
        && TimeManage.Today >= TimeManage.SecondPhase && words.TrueForAll(line => ChatWindow.GI().IsHeard(name, line));

    public sealed class GreetingD { public OrderedDictionary<string, GreetingOneD> data = []; }
}
