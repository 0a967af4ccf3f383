namespace Varnok;

/// <summary>One entry of the map's schedule that a node runs; its id is the word.</summary>
/// <param name="isLast">No other follows: the map may be drawn anew.</param>
public sealed class PlaceCall(MC_ActionOne_D node, bool isLast) : KeywordCall(node)
{
    public bool IsLast { get; } = isLast;
}
