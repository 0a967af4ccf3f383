namespace Varnok;

public sealed partial class Manage
{
    /// <summary>
    /// Sends a request by its number. Whoever knows its declaration asks there and is spared the texts.
    /// </summary>
    /// <param name="data">The request's record.</param>
    /// <param name="e">What it asks for.</param>
    /// <param name="a">Gets the reply as JSON, at once when the game answers by itself.</param>
    /// <param name="isSend">Send at once, not with the next batch.</param>
    public static void PostWS_Data(object data, WS_Enum e, Action<string>? a = null, bool isSend = true) =>
        Messages.Asked(e).Post(G_Fun.getObToJosn(data), a, isSend);
}
