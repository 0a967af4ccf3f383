namespace Varnok;

/// <summary>What a link in a text carries: a good to explain, a battle to replay, somebody to look at.</summary>
public class ChatClickContent
{
    public string? battleID;
    /// <summary>A title (称号) to explain.</summary>
    public string? chenghao;
    public string? ed_name;
    /// <summary>"说明" explains the good <see cref="ed_name"/>.</summary>
    public string? type;
    public int yz_id;
    public int ls;
    public int pm_id;
    public int jb_id;

    /// <summary>An underlined name that explains the good when it is tapped.</summary>
    public static string LinkTo(string good) =>
        $"[url={G_Fun.getObToJosn(new ChatClickContent { ed_name = good, type = "说明" })}][u]{good}[/u][/url]";
}
