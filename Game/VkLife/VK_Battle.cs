namespace Varnok;

/// <summary>A fight that one roll decides: who stands on either side, and where.</summary>
public sealed class VK_Battle(List<M_PData> f_pd, List<M_PData> to_pd, VK_HuoDongOneD? hd_d)
{
    /// <summary>The dungeon, null for duels.</summary>
    public VK_HuoDongOneD? hd_d = hd_d;
    public List<M_PData> to_pd = to_pd;
    public List<M_PData> f_pd = f_pd;
    /// <summary>Name of the place for the texts.</summary>
    public string n = "";

    /// <summary>One against one.</summary>
    public static VK_Battle Duel(M_PData first, M_PData second) => new([first], [second], null);
}
