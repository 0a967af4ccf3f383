namespace Varnok;

/// <summary>Asks to refine one unit of a recipe out of the spirit pool.</summary>
public sealed class WS_VK_GenC
{
    /// <summary>Name of the item to make.</summary>
    public string? n;
    public int num;
}

public sealed class WS_VK_GenRC : WS_NormalRC
{
    /// <summary>What was made.</summary>
    public string? n;
}
