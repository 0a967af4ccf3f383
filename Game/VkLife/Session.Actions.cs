namespace Varnok;

public sealed partial class Session
{
    /// <summary>Everything that can happen between two persons.</summary>
    public VK_Relation_Action ActionTable { get; } = new();

    /// <summary>What makes it happen.</summary>
    public VK_RelationGen Actions { get; } = new();
}
