namespace Varnok;

/// <summary>Kinds of menu nodes.</summary>
public enum MCA_E
{
    Default = 0,
    /// <summary>Its text lists what the person carries (掉落).</summary>
    DiaoLuo = 1,
}
