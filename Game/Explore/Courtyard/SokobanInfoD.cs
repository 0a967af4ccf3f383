namespace Varnok;

/// <summary>The courtyards, from easy to hard.</summary>
public sealed class SokobanInfoD
{
    public OrderedDictionary<string, List<SokobanInfoOneD>> data = [];
}

/// <summary>One courtyard.</summary>
public sealed class SokobanInfoOneD
{
    public int id;
    /// <summary>What is to be done there, in a word.</summary>
    public string type = "";
    /// <summary>The yard itself, as <see cref="BoardManager"/> reads it.</summary>
    public string content = "";
}
