namespace Varnok.Server;

/// <summary>A request is refused: nothing of it stays, and the player reads why.</summary>
/// <param name="why">What he reads.</param>
/// <param name="reply">What his game has to know besides.</param>
sealed class Refused(Refusal why, WS_NormalRC? reply = null) : Exception(why.Why)
{
    public WS_NormalRC Reply { get; } = With(reply ?? new(), why.Why);

    /// <summary>A rule of the game has answered: what it refuses is refused here.</summary>
    public static void If(Refusal? why)
    {
        if (why != null) throw new Refused(why);
    }

    static WS_NormalRC With(WS_NormalRC reply, string tips)
    {
        reply.tips = tips;
        return reply;
    }
}
