namespace Varnok;

/// <summary>One page that explains the game.</summary>
public sealed class BeginTutorialOneD
{
    public string id = "", content = "", title = "";
    /// <summary>入门教程 or 进阶教程.</summary>
    public string type = "";
    /// <summary>Place within its guide.</summary>
    public int idx;
}
