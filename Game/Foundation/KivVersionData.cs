namespace Varnok;

/// <summary>What the server says about the newest version.</summary>
public sealed class KivVersionData
{
    public int version;
    /// <summary>What to tell the player, and where the new version is.</summary>
    public string title = "", url = "";
    public string game_name = "";
    public bool isShowPingJia;
    public bool isUnShowAds;
}
