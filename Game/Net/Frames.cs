namespace Varnok;

/// <summary>
/// How envelopes are hidden on their way. The game and its server know the same key and the same vector.
/// </summary>
/// <param name="key">A text.</param>
/// <param name="vector">16 bytes.</param>
public sealed class Frames(string key, byte[] vector)
{
    /// <summary>Hides any text, for instance the record of a question that travels in a web address.</summary>
    public string Hide(string text) => CheatFun.AES_Encrypt(text, key, vector);

    /// <summary>The text again; empty when it was hidden with another key, or not at all.</summary>
    public string Show(string hidden) => CheatFun.AES_Decrypt(hidden, key, vector);

    /// <summary>What the game sends.</summary>
    public string Ask(WS_Msg msg) => Hide(msg.toJsonS());

    /// <summary>What came from a game. A damaged frame is an error.</summary>
    public WS_Msg? ReadAsked(string frame) => Read(Show(frame));

    /// <summary>What a server sends. What many are told one after the other is hidden once.</summary>
    public string Tell(WS_Msg msg)
    {
        if (told is { } known && known.Msg == msg) return known.Frame;
        string frame = Hide(G_Fun.CompressToBufferLZ4(msg.toJsonS()));
        told = new(msg, frame);
        return frame;
    }

    sealed record Told(WS_Msg Msg, string Frame);

    Told? told;

    /// <summary>What came from a server. A damaged frame is an error.</summary>
    public WS_Msg? ReadTold(string frame) => Read(G_Fun.DecompressBufferLZ4(Show(frame)));

    public static WS_Msg? Read(string json) => G_Fun.getObFromJosn<WS_Msg>(json);
}
