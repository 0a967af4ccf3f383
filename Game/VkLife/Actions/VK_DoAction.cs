namespace Varnok;

/// <summary>An action row with its two persons; all three are null when there is nothing to run.</summary>
public sealed class VK_DoAction
{
    public VK_RelationActionOneD? a_d;
    public M_PData? f_pd;
    public M_PData? to_pd;
    /// <summary>Started from the relations list (关系 GuanXi), whose row changes with the outcome.</summary>
    public bool isGX;
}
