namespace Varnok;

/// <summary>The battle that a card is about: it shows who takes part before the first blow.</summary>
public sealed class PostCB_Data
{
    public List<CharacterBattleData> listCBD = [];
    /// <summary>The node that begins it, and the one it came from.</summary>
    public string resultTo = "", from_id = "";
    /// <summary>进攻 or 围攻 for a battle about a city.</summary>
    public string d_type = "";
    /// <summary>How strong those are who hold the city, and the best of them, where a server has just told it; otherwise 0.</summary>
    public int Strength, Strongest;
    /// <summary>Shows one of them whom only a server knows, by his place among them.</summary>
    public Action<int>? Look;

    /// <summary>Who takes part. Several of one name whom only a server knows are told apart: 当地修真者甲, 当地修真者乙.</summary>
    public List<string> Names => [.. listCBD.Select((one, at) => one.name + (Look == null ? "" : Letter(one.name, at)))];

    string Letter(string name, int at) =>
        listCBD.Count(one => one.name == name) == 1 ? "" : Numerals.Letter(listCBD.Take(at).Count(one => one.name == name));
}
