namespace Varnok;

/// <summary>How a place, or something that one does there, looks and sounds wherever it appears.</summary>
public sealed class PlaceLook
{
    public string id = "", name = "";
    /// <summary>A line about it, in a list.</summary>
    public string line = "";
    /// <summary>Its sign in a list: a picture of 物.</summary>
    [Names(Named.Icon)] public string icon = "";
    /// <summary>Who waits there: a picture of 人.</summary>
    [Names(Named.Portrait)] public string face = "";
    /// <summary>The landscape behind its page or card: a picture of 景.</summary>
    [Names(Named.Scene)] public string scene = "";
    /// <summary>What is played there; the music of the main screen without one.</summary>
    public string music = "";
    /// <summary>What its list says when nothing stands in it.</summary>
    public string empty = "";
}
