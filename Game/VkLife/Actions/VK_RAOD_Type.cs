namespace Varnok;

/// <summary>Kind of an action row.</summary>
public enum VK_RAOD_Type
{
    /// <summary>None: such a row does nothing.</summary>
    无 = 0,
    /// <summary>Default: judged and applied at once.</summary>
    默认 = 1,
    /// <summary>Popup: a card whose buttons lead to other rows.</summary>
    弹窗 = 2,
    /// <summary>Random: its one condition decides between two other rows.</summary>
    随机 = 3,
}
