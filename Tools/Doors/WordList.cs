namespace Varnok.Tools;

/// <summary>The words of one list, and which of them somebody has got to hear.</summary>
/// <param name="name">What it is called.</param>
/// <param name="column">The column of a card in which its words stand; none for lists of the life.</param>
/// <param name="words">Each word with its rule.</param>
sealed class WordList(string name, string? column, IReadOnlyList<(string Name, object Rule)> words)
{
    const char Any = '*';

    readonly HashSet<string> heard = [];
    readonly List<Delegate> rules = [];

    public string Name => name;
    public string? Column => column;
    public bool IsOfLife => column == null;

    /// <summary>Everything that was said, word by word.</summary>
    public HashSet<string> Said { get; } = [];

    public IEnumerable<string> Unsaid => words.Select(word => word.Name).Where(word => !heard.Contains(word));

    /// <summary>The lists of cards, and those of a life's actions.</summary>
    public static IEnumerable<WordList> All(Keywords cards) =>
    [
        Of("rewardName", nameof(MC_ActionOne_D.rewardName), cards.Results), Of("rewardName", nameof(MC_ActionOne_D.rewardName), cards.Answers),
        Of("costName", nameof(MC_ActionOne_D.costName), cards.Prices), Of("priorityName", nameof(MC_ActionOne_D.priorityName), cards.Greetings),
        Of("posTo", nameof(MC_ActionOne_D.posTo), cards.Places), Of("cp_tag", nameof(ExplorePosC_One_D.cp_tag), cards.Services),
        Of("rewardName, battles", nameof(MC_ActionOne_D.rewardName), cards.Battles), Of("activities", null, cards.Activities),
        Of("conditions", null, ActionKeywords.Conditions), Of("modifiers", null, ActionKeywords.Modifiers), Of("placeholders", null, ActionKeywords.Placeholders),
        Of("results", null, ActionKeywords.Results), Of("rewards", null, ActionKeywords.Rewards),
        Of("targets", null, ActionKeywords.TargetTypes), Of("limits", null, ActionKeywords.LimitTags),
    ];

    static WordList Of<TRule>(string name, string? column, KeywordTable<TRule> words) =>
        new(name, column, [.. words.Select(word => (word.Name, (object)word.Rule!))]);

    /// <summary>A text of a table: a word of this list, or one that has such words in it.</summary>
    public void Say(string text)
    {
        if (!Said.Add(text)) return;
        foreach (var (word, rule) in words)
            if ((word == text || word.EndsWith(Any) && text.StartsWith(word[..^1], StringComparison.Ordinal)
                || IsOfLife && word.StartsWith('[') && text.Contains(word, StringComparison.Ordinal)) && heard.Add(word))
                rules.AddRange(rule as Delegate is { } one ? [one] : rule.GetType().GetProperties().Select(part => part.GetValue(rule)).OfType<Delegate>());
    }

    /// <summary>The rules of words that were said since somebody asked last.</summary>
    public List<Delegate> TakeNew()
    {
        List<Delegate> taken = [.. rules];
        rules.Clear();
        return taken;
    }
}
