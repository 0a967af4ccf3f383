namespace Varnok;

/// <summary>
/// What one does above (FS = 飞升): each deed is a question to the server, and what its answer changes.
/// </summary>
public static partial class FS_Ma
{
    /// <summary>Masters, pupils and friends.</summary>
    public static void WS_FR_GetList(int page) => FriendMessages.Friends.Ask(new() { page = page }, found =>
    {
        if (FriendMa.GI() is { } open) open.Flush(found);
        else UIManage.GI().ShowFriendWin(found);
    });
}
