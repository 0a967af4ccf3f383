namespace Varnok;

/// <summary>Words and a painting between two chapters, or at the end of the story.</summary>
public sealed class CutsceneOneD
{
    public string id = "";
    /// <summary>Where it is told; for those who write.</summary>
    public string about = "";
    /// <summary>The painting: a picture of 幕.</summary>
    [Names(Named.Cutscene)] public string scene = "";
    /// <summary>How the first paragraph begins, by what went before.</summary>
    public Dictionary<string, string> opening = [];
    /// <summary>{0} stands for a name. Lines may ask for memories like those of a tale.</summary>
    public List<string> paragraphs = [];
}
