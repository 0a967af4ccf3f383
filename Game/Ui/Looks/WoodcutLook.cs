namespace Varnok;

/// <summary>The woodcut that a place on a map gets for a word in its name. The first row that fits decides.</summary>
public sealed class WoodcutLook
{
    public string id = "";
    public List<string> words = [];
    /// <summary>The woodcut: a picture of 地.</summary>
    public string mark = "";
    /// <summary>Icons that only say that one can buy or walk there: this woodcut knows better.</summary>
    public List<string> finerThan = [];
}
