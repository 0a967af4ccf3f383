namespace Varnok;

/// <summary>What one piece of gear, or one set, gave to a fighter.</summary>
public sealed class roleEquipEffect
{
    public List<roleEquipEffectOne> listREEO = [];
}
