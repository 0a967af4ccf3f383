namespace Varnok;

/// <summary>An event that left its mark on the world.</summary>
public sealed class SaveDataEvent(string name, string type, bool isPassRemove)
{
    public string type = type;
    public string name = name;
    /// <summary>It is forgotten at the end of the year.</summary>
    public bool isPassRemove = isPassRemove;
    /// <summary>When it happened. Lives begun before 2027 don't know, and count it as long ago.</summary>
    public int year;
    /// <summary>With whom, if the player wasn't alone. Lives begun before 2027 don't know.</summary>
    public string with = "";
}
