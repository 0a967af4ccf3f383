namespace Varnok;

/// <summary>One dungeon (副本 FuBen) of the online world.</summary>
public sealed class FuBenOne_D
{
    public string name = "", id = "";
    /// <summary>The group under which it is listed.</summary>
    public string parent = "";
    /// <summary>The dungeon before this one; 0 for none.</summary>
    public int pre_id;
    /// <summary>Experience that one should bring along.</summary>
    public int jingjie;
    /// <summary>Its number on the world's map, unique.</summary>
    public int CPart;
    /// <summary>What entering takes.</summary>
    public List<string>? costName;
    public List<double>? costNum;
    public List<int>? costType;
    /// <summary>Where one arrives.</summary>
    public List<int>? pos;
}
