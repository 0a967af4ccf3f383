namespace Varnok;

/// <summary>One line of a list of values: 物伤 12, the first word in its colour.</summary>
public sealed record KeyValueO(string key, string value, Rgba keyColor)
{
    public string getKey() => key;
    public string getValue() => value;
}
