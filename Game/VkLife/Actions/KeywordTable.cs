using System.Collections;

namespace Varnok;

/// <summary>A word that the action table may use, what it means, and the rule behind it.</summary>
public sealed record Keyword<TRule>(string Name, string Meaning, TRule Rule);

/// <summary>The words of one column of the action table, in order. A new word is one more line in its list.</summary>
public sealed class KeywordTable<TRule> : IEnumerable<Keyword<TRule>>
{
    readonly OrderedDictionary<string, Keyword<TRule>> words = [];

    /// <summary>Every word, for checking tables and suggesting the nearest right one.</summary>
    public IReadOnlyCollection<string> Names => words.Keys;

    public bool Contains(string name) => words.ContainsKey(name);

    /// <summary>The rule behind a word, or null when nobody knows it.</summary>
    public TRule? Find(string? name) => name != null && words.TryGetValue(name, out var word) ? word.Rule : default;

    internal void Add(string name, string meaning, TRule rule) => words.Add(name, new(name, meaning, rule));

    public IEnumerator<Keyword<TRule>> GetEnumerator() => words.Values.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
