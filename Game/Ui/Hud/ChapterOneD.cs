namespace Varnok;

/// <summary>One chapter: its number in words, and its name.</summary>
public sealed class ChapterOneD
{
    public string id = "", name = "", number = "";
}
