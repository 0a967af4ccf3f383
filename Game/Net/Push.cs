namespace Varnok;

/// <summary>Something that a server tells unasked, whatever its record is.</summary>
public abstract class Push(WS_Enum code, Type? told) : Message(code, null, told)
{
    /// <summary>
    /// Takes the record that came as JSON, on whatever thread. A text without a record changes nothing.
    /// </summary>
    internal abstract void Receive(string text);
}

/// <summary>Something that a server tells unasked, and who takes it on the game's own thread.</summary>
public sealed class Push<TNews>(WS_Enum code, Action<TNews> taker) : Push(code, typeof(TNews)) where TNews : class
{
    internal override void Receive(string text)
    {
        if (ReadTold<TNews>(text) is { } news) Loom.QueueOnMainThread(() => taker(news));
    }
}

/// <summary>A sign without a record.</summary>
public sealed class Sign(WS_Enum code, Action taker) : Push(code, null)
{
    internal override void Receive(string text) => Loom.QueueOnMainThread(taker);
}
