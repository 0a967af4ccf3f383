namespace Varnok;

/// <summary>Words in a place's name that speak of a woodcut.</summary>
public sealed class MapWoodcutOneD
{
    public string id = "";
    /// <summary>The woodcut.</summary>
    [Names(Named.Woodcut)] public string picture = "";
    /// <summary>One of them in the name is enough; the first row that hears one decides.</summary>
    public List<string> words = [];
    /// <summary>As an icon this woodcut says little; one of these, heard in the name, goes before it.</summary>
    [Names(Named.Woodcut)] public List<string> yields_to = [];
}
