namespace Varnok;

/// <summary>Runs the actions between persons. Each of its files holds one of its tasks.</summary>
public sealed partial class VK_RelationGen
{
    public static VK_RelationGen GI() => Session.Current.Actions;
}
