namespace Varnok;

/// <summary>One value that gear gave to a fighter.</summary>
public sealed class roleEquipEffectOne
{
    public string key = "";
    public int value;
}
