namespace Varnok;

/// <summary>A mood that the ground of a map may have, and how it is heard from the places.</summary>
public sealed class GroundLook
{
    public string id = "", name = "";
    /// <summary>Words that speak of it.</summary>
    public List<string> words = [];
    /// <summary>Where they are looked for: name, text or icon of a place.</summary>
    public List<string> heardIn = [];
    /// <summary>How much a place counts that speaks of it; all places together would be 1.</summary>
    public double weight;
    /// <summary>What it has without any word.</summary>
    public double start;
    /// <summary>One place with this icon, or whose name ends so, is nearly enough.</summary>
    public string sure = "";
    /// <summary>Maps that have it whatever their places say.</summary>
    public List<string> maps = [];
}
