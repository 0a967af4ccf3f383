using Newtonsoft.Json;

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

    /// <summary>Both in words.</summary>
    public string Pills => $"{Numerals.Count(yaoV)}颗{yaoK}";

    /// <summary>Up to this experience everybody grows freely; from here on a tribulation opens the way.</summary>
    const int FirstCap = 10000;

    public JJEnum getType() => (JJEnum)type;

    /// <summary>Does a tribulation bar the way at this realm?</summary>
    public bool IsCap => from >= FirstCap;

    /// <summary>The name of the realm with a text behind it, or that text alone, in the realm's colour.</summary>
    public string getColS(string insertS, bool isName) =>
        $"[{(string.IsNullOrEmpty(color) ? "00FF00" : color)}]{(isName ? name : "")}{insertS}[-]";
}

/// <summary>The realm table with its indexes.</summary>
public sealed class JingJieDataList
{
    public OrderedDictionary<string, JingJieOneData> data = [];
    [JsonIgnore] public Dictionary<string, JingJieOneData> name_data = [];
    /// <summary>First cultivation realm of each big realm.</summary>
    [JsonIgnore] public Dictionary<int, JingJieOneData> jj_idx_data = [];
    [JsonIgnore] public Dictionary<int, JingJieOneData> sub_jj_idx_data = [];
    /// <summary>Last cap of cultivation (x) and of the body (b).</summary>
    [JsonIgnore] public JingJieOneData? max_x_d, max_b_d;
}

/// <summary>What a row of the realm or aptitude table is about (境界 JingJie).</summary>
public enum JJEnum { 炼体, 修真, 炼体资质, 修真资质, 魅力, 无 }
