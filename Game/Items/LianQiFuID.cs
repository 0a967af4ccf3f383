namespace Varnok;

/// <summary>Identity of a forging talisman (炼器符 LianQiFu).</summary>
public sealed class LianQiFuID
{
    public int quality;
    /// <summary>Grade of the talisman; names its catalogue row.</summary>
    public int lv;
    public int pd_id;
    public int num;
    public int s_e;
}
