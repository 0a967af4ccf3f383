namespace Varnok;

/// <summary>One city: where it lies, whom it belongs to, and how large and rich it is.</summary>
public sealed class ExploreCityPosD_One
{
    public string name = "", id = "";
    /// <summary>Its owners and its defenders, while nobody has taken it.</summary>
    public List<string>? appertain, defend;
    public int appertainID;
    public int[] pos = [];
    /// <summary>The map part on which it lies, and the one inside it; -1 when it can't be entered.</summary>
    public int C_Part, ToPart;
    public int Population, Prosperity;
}
