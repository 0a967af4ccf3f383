namespace Varnok;

public static partial class ManageWS4Normal
{
    /// <summary>Did the request succeed? Otherwise the player is told why, one message a line.</summary>
    public static bool ShowNormalRC(WS_NormalRC? rc)
    {
        if (rc is { isSuc: true }) return true;
        // A request that nobody here can answer belongs to the shared world.
        string tips = string.IsNullOrEmpty(rc?.tips) ? "该功能剧情模式无法使用。" : rc.tips;
        Loom.QueueOnMainThread(() =>
        {
            foreach (string line in tips.Split('\n')) UIManage.GI().ShowCenterText(line, false);
        });
        return false;
    }
}
