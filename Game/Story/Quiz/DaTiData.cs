namespace Varnok;

/// <summary>One question (答题 DaTi).</summary>
public sealed class DaTiData
{
    public string id = "";
    /// <summary>The set it belongs to.</summary>
    public string name = "";
    public string Question = "";
    /// <summary>Wrong answers.</summary>
    public List<string> Answer = [];
    public string Right = "";

    public DaTiData Clone() => G_Fun.Copy(this);
}
