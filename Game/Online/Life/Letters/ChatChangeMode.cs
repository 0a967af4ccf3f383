namespace Varnok;

/// <summary>The tab of a channel, with the number of lines that nobody here has read.</summary>
public sealed class ChatChangeMode : CountedBtn
{
    public ChatChangeMode(ChatPage page, string label, ChatMode channel)
    {
        (Window, Text, Name, m_oE) = (page, label, $"{channel}", channel);
        cb = () => page.Choose(channel);
    }

    public ChatMode m_oE { get; }
}
