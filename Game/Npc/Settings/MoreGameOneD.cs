namespace Varnok;

/// <summary>One other game, as one channel distributes it.</summary>
public sealed class MoreGameOneD
{
    public string id = "", name = "";
    /// <summary>Its web page.</summary>
    public string url = "";
    /// <summary>The channel that distributes it.</summary>
    public string qu_dao = "";
    /// <summary>Where that channel's players review it.</summary>
    public string ping_lun = "";
}
