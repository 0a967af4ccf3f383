namespace Varnok;

/// <summary>A range of whole numbers.</summary>
public sealed class MinMaxD
{
    public int max;
    public int min;
}

/// <summary>A range of numbers.</summary>
public sealed class MinMaxFloatD
{
    public float max;
    public float min;
}
