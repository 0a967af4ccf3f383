namespace Varnok;

/// <summary>A faction (势力 ShiLi).</summary>
public sealed class ShiLiData
{
    /// <summary>Where each member is stationed.</summary>
    public Dictionary<string, string> dicPD_Name = [];
    /// <summary>Where its base camp lies.</summary>
    public string? BaseCampPosS;

    /// <summary>Takes a member in, unless it is one already.</summary>
    public void AddPD(string s, string inPlace) => dicPD_Name.TryAdd(s, inPlace);
}
