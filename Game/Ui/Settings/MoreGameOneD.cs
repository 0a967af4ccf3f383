namespace Varnok;

/// <summary>Another game that the settings point to.</summary>
public class MoreGameOneD
{
    public string? id;
    public string name = "";
    /// <summary>Its page on the web.</summary>
    public string? url;
    /// <summary>The way of distribution (渠道) on which it is offered.</summary>
    public string? qu_dao;
    /// <summary>Where players review it (评论).</summary>
    public string? ping_lun;
}
