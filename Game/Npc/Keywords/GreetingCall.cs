namespace Varnok;

/// <summary>One condition under which a node greets before all others.</summary>
/// <param name="place">Where on the map the person stands, if anywhere.</param>
public sealed class GreetingCall(MC_ActionOne_D node, ExplorePosC_One_D? place) : KeywordCall(node)
{
    public ExplorePosC_One_D? Place { get; } = place;

    /// <summary>Whether everything asked so far is true. A rule usually does <c>call.Holds &amp;= …</c>.</summary>
    public bool Holds { get; set; } = true;
}
