namespace Varnok;

/// <summary>One word of what an answer costs. Nothing is taken until every word agrees.</summary>
public sealed class PriceCall(MC_ActionOne_D node, CharacterWin card) : KeywordCall(node)
{
    public CharacterWin Card { get; } = card;

    /// <summary>The answer doesn't count. Without a reason the player reads the usual line about what is missing.</summary>
    public void Refuse(string? reason = null)
    {
        IsRefused = true;
        if (reason == null) return;
        IsTold = true;
        UIManage.GI().Refuse(reason);
    }

    /// <summary>Taken once every word has agreed.</summary>
    public void Pay(Action payment) => Payments.Add(payment);

    internal bool IsRefused { get; private set; }
    internal bool IsTold { get; private set; }
    internal List<Action> Payments { get; } = [];
}
