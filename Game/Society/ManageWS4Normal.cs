namespace Varnok;

/// <summary>Takes what comes from the server, or from the answers that the game gives itself.</summary>
public static partial class ManageWS4Normal
{
    /// <summary>A text that comes unasked, for instance what the spirit pool has spent.</summary>
    public static void WS_FreeFlushTextChat(string d)
    {
        if (G_Fun.getObFromJosn<WS_FreeFlushTextChatRC>(d) is not { text: { } text } push) return;
        Loom.QueueOnMainThread(() =>
        {
            if (push.type == 0) ChatWindow.GI().addText(text);
            else UIManage.GI().ShowCenterText(text);
        });
    }
}
