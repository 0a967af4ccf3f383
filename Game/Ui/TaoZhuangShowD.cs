namespace Varnok;

/// <summary>What a popup tells about a set of gear (套装 TaoZhuang).</summary>
public class TaoZhuangShowD
{
    public string? name, explain, addV, num;
}
