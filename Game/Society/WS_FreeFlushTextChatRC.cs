namespace Varnok;

/// <summary>A text that comes unasked: 0 goes to the log, anything else over the page.</summary>
public class WS_FreeFlushTextChatRC
{
    public string? text;
    public int type;
}
