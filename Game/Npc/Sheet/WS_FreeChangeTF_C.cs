namespace Varnok;

/// <summary>The wish to use a talent (天赋 TianFu) in a slot.</summary>
public sealed class WS_FreeChangeTF_C
{
    /// <summary>Full name of the person.</summary>
    public string pd_name = "";
    public string tf_name = "";
    /// <summary>Slot "1" to "3".</summary>
    public string to_idx = "";
}
