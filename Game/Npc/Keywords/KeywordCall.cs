namespace Varnok;

/// <summary>One word of a node while its rule runs.</summary>
public abstract class KeywordCall(MC_ActionOne_D node)
{
    /// <summary>The node that holds the word.</summary>
    public MC_ActionOne_D Node { get; } = node;

    /// <summary>The whole word, and what follows the * of its entry.</summary>
    public string Word { get; private set; } = "";
    public string Rest { get; private set; } = "";

    /// <summary>The number beside it. Where the table has none it is 1 for a price and 0 for a result.</summary>
    public float Amount { get; private set; }

    /// <summary>Nothing after this word counts any more.</summary>
    public void End() => IsOver = true;

    public bool IsOver { get; private set; }

    /// <summary>Runs the rule that the table has for a word. False when it has none.</summary>
    internal bool Run<TCall>(KeywordTable<Action<TCall>> table, string word, float amount) where TCall : KeywordCall
    {
        if (table.Find(word, out string rest) is not { } rule) return false;
        (Word, Rest, Amount) = (word, rest, amount);
        rule((TCall)this);
        return true;
    }
}
