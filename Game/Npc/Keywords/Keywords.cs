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

    /// <summary>costName: what must be given, or be true, before an answer counts.</summary>
    public KeywordTable<Action<PriceCall>> Prices { get; init; } = new();

    /// <summary>priorityName: when a node greets before all others.</summary>
    public KeywordTable<Action<GreetingCall>> Greetings { get; init; } = new();

    /// <summary>Entries of the year's activity menu that are no dungeon; told the entry's name.</summary>
    public KeywordTable<Action<string>> Activities { get; init; } = new();

    /// <summary>Notes every word of a node that no room knows; it would do nothing when a player comes there.</summary>
    internal void Check(MC_ActionOne_D node)
    {
        foreach (string word in node.rewardName ?? [])
            if (!Results.Contains(word) && !Answers.Contains(word) && !IsGoods(word)) Report(node, nameof(node.rewardName), word);
        foreach (string word in node.costName ?? [])
            if (!Prices.Contains(word) && !IsGoods(word)) Report(node, nameof(node.costName), word);
        foreach (string word in node.priorityName ?? [])
            if (!Greetings.Contains(word)) Report(node, nameof(node.priorityName), word);
    }

    internal static bool IsGoods(string word) => ManageExplains.GI().getExplainByName(word) != null;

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
            all.Prices.Add(room.Prices);
            all.Greetings.Add(room.Greetings);
            all.Activities.Add(room.Activities);
        }
        return all;
    }
}
