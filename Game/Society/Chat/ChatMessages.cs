namespace Varnok;

/// <summary>What people say to each other in the shared world.</summary>
public static class ChatMessages
{
    /// <summary>The newest lines of a channel.</summary>
    public static readonly Request<WS_FreeGetChatListC, WS_FreeGetChatListRC> Lines = new(WS_Enum.WS_FreeGetChatList) { IsAside = true };

    /// <summary>How many lines of each channel nobody here has read.</summary>
    public static readonly Request<WS_FreeGetChatNumC, WS_FreeGetChatNumRC> Unread = new(WS_Enum.WS_FreeGetChatNum) { IsAside = true };

    public static readonly Request<WS_FreeSendChatMsgC, WS_FreeSendChatMsgRC> Say = new(WS_Enum.WS_FreeSendChatMsg);

    /// <summary>A channel has news.</summary>
    public static readonly Push<WS_FreeFlushChatModeRC> News =
        new(WS_Enum.WS_FreeFlushChatMode, ManageWS.WS_FreeFlushChatMode);

    /// <summary>Tells on somebody who can't behave.</summary>
    public static readonly Request<WS_FreeJuBaoC, WS_NormalRC> Report = new(WS_Enum.WS_FreeJuBao);
}

/// <summary>Channels.</summary>
public enum ChatMode
{
    Default,
    All,
    World,
    /// <summary>The camps: the righteous and the evil.</summary>
    ZhengYi,
    XieE,
    SystemE,
    /// <summary>Family.</summary>
    JiaZu,
    /// <summary>Challenges.</summary>
    YueZhan,
    /// <summary>Master and pupil, or any two friends.</summary>
    ShiTu,
    /// <summary>Sect.</summary>
    ZongMen,
}

/// <summary>What a line is: plain words, or a record as JSON that becomes a line with a link.</summary>
public enum ChatRC_OneEnum { Default, AtkCity, YueZhan, PaiMai, PaiMaiEnd, JiaZu = 6, Friend_Apply, ShiTu_Apply, ZongMen }

/// <summary>One line.</summary>
public sealed class WS_FreeGetChatListRC_One
{
    /// <summary>Who speaks.</summary>
    public string? n;
    /// <summary>His half of the world, by its number in the table of servers.</summary>
    public string? fs_dq;
    public string? chenghao;
    public string? c;
    public string? pre_c;
    /// <summary>Grows from line to line.</summary>
    public int c_id;
    /// <summary>Number of the speaker; 0 for nobody one could look up.</summary>
    public int pd_id;
    public int ZY;
    /// <summary>When, in Unix seconds.</summary>
    public int t;
    public ChatRC_OneEnum e;
}

public sealed class WS_FreeGetChatListC : GameQuestion
{
    public ChatMode m_oE;
    /// <summary>The newest line that is known already.</summary>
    public int startNum;
    /// <summary>With whom, in the channel of two.</summary>
    public int to_id;
}

public sealed class WS_FreeGetChatListRC
{
    public ChatMode m_oE;
    public List<WS_FreeGetChatListRC_One> list_h = [];
}

/// <summary>The newest known line of each channel: world, system, family, challenges, sect.</summary>
public sealed class WS_FreeGetChatNumC
{
    public SaveDataE s_e;
    /// <summary>Which world these lines were heard in.</summary>
    public int startNum;
    public int w, s, JZ, yz, zm;
}

/// <summary>Unread lines of each channel; st are those of friends.</summary>
public sealed class WS_FreeGetChatNumRC
{
    public int w, s, JZ, yz, st, zm;
    public int startNum;
    /// <summary>This is another world than the one whose lines are kept.</summary>
    public bool needClearFS;
}

public sealed class WS_FreeSendChatMsgC : GameQuestion
{
    public ChatMode m_oE;
    public string? c;
    public int to_id;
}

public sealed class WS_FreeSendChatMsgRC : WS_NormalRC
{
    public ChatMode m_oE;
    public WS_FreeGetChatListRC_One? one;
}

/// <summary>A channel has news.</summary>
public sealed class WS_FreeFlushChatModeRC
{
    public ChatMode m_oE;
}

public sealed class WS_FreeJuBaoC
{
    public int id;
}
