namespace Varnok;

public static partial class ManageWS4Normal
{
    /// <summary>Did the request succeed? Otherwise the player is told why, one message a line.</summary>
    public static bool ShowNormalRC(WS_NormalRC? rc)
    {
        if (rc is not { isSuc: true }) Request.Refuse(rc?.tips);
        return rc is { isSuc: true };
    }
}
