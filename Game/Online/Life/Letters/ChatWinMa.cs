/*
 * Gives the chat page its four tabs, titles and name links for the other realm. The base class
 * does the work: Init opens the system channel, and Show then calls Head once for the title and
 * the rule on top, and NameOf for each line.
 */
using System.Globalization;

namespace Varnok;

/// <summary>What is said in the other realm.</summary>
public sealed class ChatWinMa : ChatPage
{
    /// <summary>
    /// The camp tab depends on the sign of m_uZY: -1 leads to XieE, 0 or 1 to ZhengYi.
    /// </summary>
    public ChatWinMa() => Tabs =
    [
        new(this, "世界", ChatMode.World), new(this, "阵营", Manage.GI().m_uZY < 0 ? ChatMode.XieE : ChatMode.ZhengYi),
        new(this, System, ChatMode.SystemE), new(this, "家族", ChatMode.JiaZu),
    ];

    /// <summary>
    /// Null while no page, or another kind of page, reads the chat.
    /// </summary>
    public static ChatWinMa? GI() => Session.Current.ReadsChat as ChatWinMa;

    public void Init() => Open(ChatMode.SystemE);

    protected override string? Head(ChatMode channel)
    {
        string about = channel switch { ChatMode.SystemE => System, ChatMode.JiaZu => "家族", ChatMode.World => "世界", _ => "阵营" } + "消息";
        m_oTitle.Text = about;
        return channel switch
        {
            ChatMode.World => $"可以点击发送按钮发布新的{about}。",
            ChatMode.SystemE => "异界出的大事，和你自己的几笔账，都记在这儿。", // nobody writes here
            ChatMode.JiaZu => OfTheFamily,
            _ => "阵营里出的事记在这儿。想说话，去“世界”。",
        };
    }

    /// <summary>A tap on the name shows who that is.</summary>
    protected override string NameOf(WS_FreeGetChatListRC_One said) =>
        m_oE == ChatMode.SystemE ? System
        : said.pd_id == 0 ? UI_Fun.Quote(said.n)
        : Link(new() { jb_id = said.pd_id }, UI_Fun.Quote(said.n));

    /// <summary>
    /// Here colours are looked up by number, so the name is ignored.
    /// </summary>
    protected override string ColourKey(string name, int id) => id.ToString(CultureInfo.InvariantCulture);
}
