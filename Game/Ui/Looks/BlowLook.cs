namespace Varnok;

/// <summary>A thing with which arts strike (秤砣, 肩 ...), and the words in their names that speak of it.</summary>
public sealed class BlowLook
{
    public string id = "", name = "";
    public List<string> words = [];
}
