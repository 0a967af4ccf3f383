namespace Varnok;

/// <summary>A faction (势力 ShiLi).</summary>
public sealed class ShiLiData
{
    /// <summary>Where each member is stationed.</summary>
    public Dictionary<string, string> dicPD_Name = [];
    /// <summary>Where its base camp lies.</summary>
    public string? BaseCampPosS;
}
