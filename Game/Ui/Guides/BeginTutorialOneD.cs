namespace Varnok;

/// <summary>One page that explains the game.</summary>
public sealed class BeginTutorialOneD
{
    public string id = "", content = "", title = "";
    /// <summary>入门教程 or 进阶教程.</summary>
    public string type = "";
    /// <summary>The world that it explains.</summary>
    public World world;
    /// <summary>Place within its guide.</summary>
    public int idx;
}
