namespace Varnok;

/// <summary>Something that a server tells unasked, whatever its record is.</summary>
public abstract class Push(WS_Enum code, Type? told) : Message(code, null, told)
{
    /// <summary>
    /// Takes the record that came as JSON, on whatever thread. A text without a record changes nothing.
    /// </summary>
    /// <param name="text">The record.</param>
    /// <param name="isAside">It came by itself, and not with the answer to something that the player did.</param>
    internal abstract void Receive(string text, bool isAside = false);
}

/// <summary>Something that a server tells unasked, and who takes it on the game's own thread.</summary>
public sealed class Push<TNews>(WS_Enum code, Action<TNews> taker) : Push(code, typeof(TNews)) where TNews : class
{
    internal override void Receive(string text, bool isAside = false)
    {
        if (ReadTold<TNews>(text) is not { } news) return;
        Loom.QueueOnMainThread(() =>
        {
            if (isAside) UIManage.GI().TellAside(() => taker(news));
            else taker(news);
        });
    }
}

/// <summary>A sign without a record.</summary>
public sealed class Sign(WS_Enum code, Action taker) : Push(code, null)
{
    internal override void Receive(string text, bool isAside = false) => Loom.QueueOnMainThread(taker);
}
