namespace Varnok;

/// <summary>A realm (境界 JingJie): a named stretch of body or cultivation experience.</summary>
public sealed class JingJieOneData
{
    public string id = "";
    public string name = "";
    /// <summary>Experience with which the realm begins, and with which the next one does.</summary>
    public int from, to;
    /// <summary>0 body realm, 1 cultivation realm.</summary>
    public int type;
    /// <summary>Big realm, from 1: gives the colour.</summary>
    public int JJ_Idx;
    /// <summary>Sub-realm, from 1; nine make a big realm.</summary>
    public int sub_jj;
    /// <summary>Colour code, taken from the item catalogue.</summary>
    public string color = "";
    /// <summary>Pill that eases the tribulation at this realm, and how many of it.</summary>
    public string yaoK = "";
    public int yaoV;

    /// <summary>Up to this experience everybody grows freely; from here on a tribulation opens the way.</summary>
    const int FirstCap = 10000;

    public JJEnum getType() => (JJEnum)type;

    /// <summary>Does a tribulation bar the way at this realm?</summary>
    public bool IsCap => from >= FirstCap;

    /// <summary>The name of the realm with a text behind it, or that text alone, in the realm's colour.</summary>
    public string getColS(string insertS, bool isName) =>
        $"[{(string.IsNullOrEmpty(color) ? "00FF00" : color)}]{(isName ? name : "")}{insertS}[-]";
}
