namespace Varnok;

/// <summary>Something worth remembering, and how the chronicle tells it.</summary>
public sealed class LifeMoment
{
    public string id = "", name = "";
    /// <summary>Told in turn; a single line comes once in a life. {0}, {1} stand for what it was about.</summary>
    public List<string> lines = [];
}
