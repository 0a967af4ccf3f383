namespace Varnok;

/// <summary>Somebody to show, or one of his values that has changed.</summary>
public sealed class TablePersonInfoPostData
{
    public string? key, value;
    /// <summary>It is about the player.</summary>
    public bool isPlayer;
    public M_PData? _data;
    /// <summary>The place in the party for which somebody is looked for.</summary>
    public int uJoinIdx;
}
