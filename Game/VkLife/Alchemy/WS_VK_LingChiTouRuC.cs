namespace Varnok;

/// <summary>Asks to smelt goods into the spirit pool (灵池投入 LingChi TouRu).</summary>
public sealed class WS_VK_LingChiTouRuC
{
    /// <summary>Bag key of the goods.</summary>
    public string? n;
    public int num;
}

public sealed class WS_VK_LingChiTouRuRC : WS_NormalRC;
