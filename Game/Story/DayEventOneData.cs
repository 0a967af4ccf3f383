namespace Varnok;

/// <summary>Something that happens on one day of the story.</summary>
public sealed class DayEventOneData
{
    public string id = "";
    /// <summary>The rumour, and who spreads it.</summary>
    public string text = "", from = "";
    /// <summary>Day number of the story's calendar.</summary>
    public int Day;
    /// <summary>What the day begins with.</summary>
    public string eventKey = "", eventV = "";
    /// <summary>What the day ends with.</summary>
    public string dayEndKey = "", dayEndV = "";
    /// <summary>The painting of that night: a picture of 幕. It may depend on what was done, as that of a great scene does.</summary>
    [Names(Named.Cutscene)] public string scene = "";
}
