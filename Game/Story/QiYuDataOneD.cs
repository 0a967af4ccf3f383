namespace Varnok;

/// <summary>One chance encounter (奇遇 QiYu).</summary>
public sealed class QiYuDataOneD
{
    /// <summary>The kind of those that make somebody more gifted.</summary>
    public const string Gift = "天赋添加";

    public string id = "", name = "", content = "", type = "";
    /// <summary>The reward as the player reads it, and its kind.</summary>
    public string showAdd = "", addType = "";
    /// <summary>The action into which it leads, if it does.</summary>
    public string a_name = "", a_content = "";
    [Names(Named.Card)] public string a_to_id = "";
    public int weight;
    [Names(Named.Gain)] public List<string>? AddKey;
    public List<int>? AddV;

    /// <summary>What it brings, and how much of it.</summary>
    public IEnumerable<(string What, int Number)> Gains => (AddKey ?? []).Zip(AddV ?? []);
}
