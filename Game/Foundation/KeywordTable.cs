using System.Collections;

namespace Varnok;

/// <summary>A word that a table may use, what it means, and the rule behind it.</summary>
public sealed record Keyword<TRule>(string Name, string Meaning, TRule Rule);

/// <summary>
/// The words of one column of a table, in order. A new word is one more line in its list. A name that ends with *
/// stands for every word that begins so; the rule is told what follows.
/// </summary>
public sealed class KeywordTable<TRule> : IEnumerable<Keyword<TRule>>
{
    const char Any = '*';

    readonly OrderedDictionary<string, Keyword<TRule>> words = [];
    readonly List<string> prefixes = [];

    /// <summary>Every word, for checking tables and suggesting the nearest right one.</summary>
    public IReadOnlyCollection<string> Names => words.Keys;

    public bool Contains(string name) => Find(name, out _) != null;

    /// <summary>The rule behind a word, or null when nobody knows it.</summary>
    public TRule? Find(string? name) => Find(name, out _);

    /// <inheritdoc cref="Find(string)"/>
    /// <param name="name">The word as a table has it.</param>
    /// <param name="rest">What follows the part that all words of its kind share; nothing for a word that stands alone.</param>
    public TRule? Find(string? name, out string rest)
    {
        rest = "";
        if (name == null) return default;
        if (words.TryGetValue(name, out var word)) return word.Rule;
        if (prefixes.Find(prefix => name.StartsWith(prefix, StringComparison.Ordinal)) is not { } start) return default;
        rest = name[start.Length..];
        return words[start + Any].Rule;
    }

    /// <summary>
    /// Adds a word. Two rooms that claim the same one would surprise each other, so the second is refused.
    /// </summary>
    internal void Add(string name, string meaning, TRule rule)
    {
        if (!words.TryAdd(name, new(name, meaning, rule)))
            throw new ArgumentException($"The keyword \"{name}\" has a rule already: {words[name].Meaning}. Give one of the two another name.");
        if (!name.EndsWith(Any)) return;
        prefixes.Add(name[..^1]);
        prefixes.Sort((one, other) => other.Length - one.Length); // 幻境_结果_ is heard before 幻境_
    }

    internal void Add(KeywordTable<TRule> others)
    {
        foreach (var word in others) Add(word.Name, word.Meaning, word.Rule);
    }

    public IEnumerator<Keyword<TRule>> GetEnumerator() => words.Values.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
