namespace Varnok;

/// <summary>
/// A person's crafts (life skills): proficiencies (熟练度 sld) and aptitudes (资质 zz). An aptitude of 0 is not set yet.
/// </summary>
public sealed class LS_Data
{
    /// <summary>Brewing pills (炼丹).</summary>
    public int ld_sld;
    public int ld_zz;
    /// <summary>Forging gear (炼器).</summary>
    public int lq_sld;
    public int lq_zz;
    /// <summary>Alchemy (炼金), the craft of the spirit pool.</summary>
    public int vk_zz;
}
