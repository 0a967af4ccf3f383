namespace Varnok.Server;

/// <summary>A request is refused: nothing of it stays, and the player reads why.</summary>
/// <param name="tips">What he reads.</param>
/// <param name="reply">What his game has to know besides.</param>
sealed class Refusal(string tips, WS_NormalRC? reply = null) : Exception(tips)
{
    public WS_NormalRC Reply { get; } = With(reply ?? new(), tips);

    static WS_NormalRC With(WS_NormalRC reply, string tips)
    {
        reply.tips = tips;
        return reply;
    }
}
