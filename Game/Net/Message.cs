namespace Varnok;

/// <summary>
/// One kind of message between the game and a server. It is declared once, as a static field beside its records, and both
/// sides speak through that declaration; <see cref="Messages"/> finds them all. A new one stops five times:
/// <list type="number">
/// <item>its number in <see cref="WS_Enum"/>;</item>
/// <item>its records and its declaration, in the <c>…Messages.cs</c> of its room; <c>Here</c> answers whoever plays alone;</item>
/// <item>its answer in the same room of the server (<c>On</c>): a test misses it;</item>
/// <item>whoever asks: a button or a word of a table; <c>Tools doors</c> misses it;</item>
/// <item>the view of what comes back.</item>
/// </list>
/// </summary>
public abstract class Message(WS_Enum code, Type? asked, Type? told)
{
    public WS_Enum Code { get; } = code;

    /// <summary>The record that the game sends; none when only a server speaks.</summary>
    public Type? Asked { get; } = asked;

    /// <summary>The record that a server sends.</summary>
    public Type? Told { get; } = told;

    /// <summary>Reads a record that came from a game: its numbers are finite and whole.</summary>
    public static T? ReadAsked<T>(string text) => Read<T>(text, isAsked: true);

    /// <summary>Reads a record that came from a server: its numbers are finite.</summary>
    public static T? ReadTold<T>(string text) => Read<T>(text, isAsked: false);

    static T? Read<T>(string text, bool isAsked)
    {
        using var reader = new MessageReader(text, isAsked);
        return G_Fun.ReadJson<T>(reader);
    }

    public override string ToString() => $"{(int)Code} {Code}";
}
