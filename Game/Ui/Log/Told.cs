namespace Varnok;

/// <summary>Something that was told, before it became a line of the log.</summary>
/// <param name="Words">With its markup.</param>
/// <param name="Speaker">Who said it; nobody for what just happened.</param>
/// <param name="IsTale">Words to be read, not only what something cost or brought.</param>
/// <param name="IsAside">It has nothing to do with the player's deed.</param>
public sealed record Told(string Words, string Speaker = "", bool IsTale = false, bool IsAside = false)
{
    /// <summary>
    /// How it stands on somebody's card: his own words need no name, only the marks that part them from the tale.
    /// </summary>
    public string On(string card) => Speaker.Length == 0 || Speaker == card && HasSpeech ? Words
        : Speaker == card ? $"{Words[..Aloud]}“{Words[Aloud..].Replace('“', '‘').Replace('”', '’')}”" : $"{Speaker}：{Words}";

    /// <summary>Where he begins to speak: （他咳了一声。）is what one sees before.</summary>
    int Aloud => Words.StartsWith('（') ? Words.IndexOf('）') + 1 : 0;

    /// <summary>Sentences are quoted in it, and not only a word.</summary>
    bool HasSpeech => Words.Index().Any(one => one is { Item: '”', Index: > 0 } && "。！？…，".Contains(Words[one.Index - 1]));
}
