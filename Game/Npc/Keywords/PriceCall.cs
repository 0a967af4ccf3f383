namespace Varnok;

/// <summary>One word of what an answer costs. Nothing is taken until every word agrees.</summary>
public sealed class PriceCall(MC_ActionOne_D node, CharacterWin card) : KeywordCall(node)
{
    public CharacterWin Card { get; } = card;

    /// <summary>The answer doesn't count.</summary>
    public void Refuse(string reason)
    {
        IsRefused = IsTold = true;
        UIManage.GI().Refuse(reason);
    }

    /// <summary>Something is missing; the player reads all of it in one line.</summary>
    /// <param name="what">With how much of it: "灵草 x2".</param>
    public void Lack(string what)
    {
        IsRefused = true;
        Missing.Add(what);
    }

    /// <summary>Taken once every word has agreed.</summary>
    public void Pay(Action payment) => Payments.Add(payment);

    internal bool IsRefused { get; private set; }
    internal bool IsTold { get; private set; }
    internal List<string> Missing { get; } = [];
    internal List<Action> Payments { get; } = [];
}
