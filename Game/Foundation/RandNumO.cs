namespace Varnok;

/// <summary>One entry of a draw by weight: it wins when the draw falls between <see cref="min"/> and <see cref="max"/>.</summary>
public sealed class RandNumO
{
    public int min;
    /// <summary>First number after the slot.</summary>
    public int max;
    /// <summary>What the draw answers for this entry.</summary>
    public int idx;
    public int weight;
    public string? tag;
    public object? go;
}
