namespace Varnok;

/// <summary>What a reset does to an item (carried with its catalogue row).</summary>
public enum ResetEnum
{
    Default = 0,
    Remove = 1,
    Half = 2,
    Save = 3,
}
