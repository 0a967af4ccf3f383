namespace Varnok;

/// <summary>Takes what comes from the server, or from the answers that the game gives itself.</summary>
public static partial class ManageWS4Normal
{
    /// <summary>A text that comes unasked, for instance what the spirit pool has spent.</summary>
    public static void WS_FreeFlushTextChat(WS_FreeFlushTextChatRC said)
    {
        if (said.text == null) return;
        if (said.name.Length > 0) CharacterManage.GI().WhenRead(() => CharacterManage.GI().Listen(said.name, () => ChatWindow.GI().Narrate(said.text)));
        else if (said.type == 0) UIManage.GI().TellBelow(() => ChatWindow.GI().addText(said.text)); // it belongs to what he does just now
        else UIManage.GI().ShowCenterText(said.text);
    }
}
