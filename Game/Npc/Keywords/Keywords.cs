namespace Varnok;

/// <summary>
/// The words by which the tables of menus speak to the rules. Each room lists its own in one file;
/// <see cref="Session.Keywords"/> holds them all. Names of goods need no entry.
/// </summary>
public sealed class Keywords
{
    /// <summary>
    /// rewardName: what a node brings, whether an answer led to it or the end of a battle. There is not always a card.
    /// </summary>
    public KeywordTable<Action<NodeCall>> Results { get; init; } = new();

    /// <summary>rewardName: what only the answer of a card can do. These run after the node's results.</summary>
    public KeywordTable<Action<AnswerCall>> Answers { get; init; } = new();

    /// <summary>Which of them take action points, and how many: their buttons say so.</summary>
    public Dictionary<string, int> Effort { get; init; } = [];

    /// <summary>
    /// When some of them would only tell what is missing: the reason, short enough for the answer's slip; null while they help.
    /// </summary>
    public Dictionary<string, Func<CharacterWin, string?>> InVain { get; init; } = [];

    /// <summary>The same for a word, or for all that begin as it does: "学_*".</summary>
    public Func<CharacterWin, string?>? WhyInVain(string word) =>
        InVain.GetValueOrDefault(word) ?? InVain.GetValueOrDefault(word[..(word.LastIndexOf('_') + 1)] + "*");

    /// <summary>rewardName in the world above: what its server gives. The game leaves those words to it.</summary>
    public KeywordTable<Booked> Booked { get; init; } = new();

    /// <summary>costName: what must be given, or be true, before an answer counts.</summary>
    public KeywordTable<Action<PriceCall>> Prices { get; init; } = new();

    /// <summary>priorityName: when a node greets before all others.</summary>
    public KeywordTable<Action<GreetingCall>> Greetings { get; init; } = new();

    /// <summary>posTo: what happens on the map.</summary>
    public KeywordTable<Action<PlaceCall>> Places { get; init; } = new();

    /// <summary>cp_tag: who on the map answers a tap in his own way.</summary>
    public KeywordTable<Action<ServiceCall>> Services { get; init; } = new();

    /// <summary>Entries of the year's activity menu that are no dungeon; told the entry's name.</summary>
    public KeywordTable<Action<string>> Activities { get; init; } = new();

    /// <summary>Kinds of battle, and what their end brings.</summary>
    public KeywordTable<BattleKind> Battles { get; init; } = new();

    /// <summary>
    /// Every word of a node that no room knows, with the name of its field. Names of goods need no room.
    /// </summary>
    public IEnumerable<(string Field, string Word)> Unknown(MC_ActionOne_D node, Func<string, bool> isGoods) =>
    [
        .. Strange(nameof(node.rewardName), node.rewardName, word => Results.Contains(word) || Answers.Contains(word) || isGoods(word)),
        .. Strange(nameof(node.costName), node.costName, word => Prices.Contains(word) || isGoods(word)),
        .. Strange(nameof(node.priorityName), node.priorityName, Greetings.Contains),
    ];

    IEnumerable<(string, string)> Strange(string field, IEnumerable<string>? words, Func<string, bool> isKnown) =>
        (words ?? []).Where(word => !isKnown(word)).Select(word => (field, word));

    internal static bool IsGoods(string word) => ManageExplains.GI().getExplainByName(word) != null;

    /// <summary>Notes a word that nobody knows; it does nothing.</summary>
    internal static void Report(MC_ActionOne_D node, string field, string word) =>
        GameLog.Current.Error($"Node {node.id} ({node.name}), {field}: nobody knows the keyword \"{word}\".");

    /// <summary>The words of several rooms in one table.</summary>
    internal static Keywords Join(params Keywords[] rooms)
    {
        var all = new Keywords();
        foreach (var room in rooms)
        {
            all.Results.Add(room.Results);
            all.Answers.Add(room.Answers);
            foreach (var (word, points) in room.Effort) all.Effort.Add(word, points);
            foreach (var (word, reason) in room.InVain) all.InVain.Add(word, reason);
            all.Booked.Add(room.Booked);
            all.Prices.Add(room.Prices);
            all.Greetings.Add(room.Greetings);
            all.Places.Add(room.Places);
            all.Services.Add(room.Services);
            all.Activities.Add(room.Activities);
            all.Battles.Add(room.Battles);
        }
        return all;
    }
}
