namespace Varnok;

/// <summary>A question that a shared world's illusion realm asks.</summary>
public sealed class WS_HJ_DaTiRC : WS_NormalRC
{
    /// <summary>The question, the action that asked, and the person.</summary>
    public string dt_id = "", f_id = "", p_id = "";
    /// <summary>Seconds for the answer.</summary>
    public int t;
    public int x, y;
}
