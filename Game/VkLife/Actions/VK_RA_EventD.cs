namespace Varnok;

/// <summary>An event that was picked: the row and its two persons.</summary>
public sealed class VK_RA_EventD
{
    public required M_PData to_pd;
    public required M_PData f_pd;
    public required VK_RelationActionOneD vk_d;
    /// <summary>It happens to somebody else, yet the player hears of it.</summary>
    public bool isPlayerMsg;
}
