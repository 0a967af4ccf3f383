namespace Varnok;

/// <summary>Which row of an art's group is meant.</summary>
public enum BR_BALVType
{
    基础 = 1,
    /// <summary>What each level adds outside battle.</summary>
    平时每级 = 2,
    /// <summary>What each level adds in battle.</summary>
    战时每级 = 3,
}
