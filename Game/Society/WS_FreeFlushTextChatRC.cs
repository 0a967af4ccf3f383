namespace Varnok;

/// <summary>What a server says in plain words.</summary>
public static class TextMessages
{
    public static readonly Push<WS_FreeFlushTextChatRC> Said = new(WS_Enum.WS_FreeFlushTextChat, ManageWS4Normal.WS_FreeFlushTextChat);
}

/// <summary>A text that comes unasked: 0 goes to the log, anything else over the page.</summary>
public class WS_FreeFlushTextChatRC
{
    public string? text;
    public int type;
    /// <summary>Whose tale it is: then it stands on a card until it was read.</summary>
    public string name = "";
}
