namespace Varnok;

/// <summary>Speaks with the shared world about what everybody there needs.</summary>
public static partial class ManageWS
{
    /// <summary>Asks for the lines of a channel that are newer than those known.</summary>
    public static void WS_FreeGetChatList(ChatMode e, int to_id = 0) => ChatMessages.Lines.Ask(new()
    {
        m_oE = e,
        startNum = IsReadAnew(e) ? 0 : ChatCache.GetChatMaxID(e),
        to_id = e == ChatMode.ShiTu ? to_id : 0,
    }, rc => Heard(rc, to_id));

    /// <summary>Lines that are known may be gone: an offer was taken up, or the player belongs to another sect.</summary>
    static bool IsReadAnew(ChatMode e) => e is ChatMode.YueZhan or ChatMode.ZongMen;

    /// <summary>Asks how many lines wait unread.</summary>
    public static void WS_FreeGetChatNum(bool isSend = true)
    {
        bool isAbove = ManageSave.IsAncestor;
        ChatMessages.Unread.Ask(new()
        {
            s_e = isAbove ? ManageSave.getSDE() : default,
            startNum = isAbove ? ManageSetting.GI().GetInt(ChatCache.World) : 0,
            w = ChatCache.GetChatMaxID(ChatMode.World),
            s = ChatCache.GetChatMaxID(ChatMode.SystemE),
            JZ = ChatCache.GetChatMaxID(ChatMode.JiaZu),
            yz = isAbove ? ChatCache.GetChatMaxID(ChatMode.YueZhan) : 0,
            zm = isAbove ? ChatCache.GetChatMaxID(ChatMode.ZongMen) : 0,
        }, Counted, isSend: isSend);
    }

    /// <param name="heard">Done when the words were taken.</param>
    /// <param name="unsaid">Done when they were refused.</param>
    public static void WS_FreeSendChatMsg(string text, ChatMode e, int to_id = 0, Action? heard = null, Action? unsaid = null) =>
        ChatMessages.Say.Ask(new() { c = text, m_oE = e, to_id = to_id }, said =>
        {
            heard?.Invoke();
            if (said.m_oE is not (ChatMode.ShiTu or ChatMode.ZongMen)) Manage.GI().m_uChatTimes--;
            Session.Current.ReadsChat?.FlushTimes();
            WS_FreeGetChatList(said.m_oE, to_id); // others may have spoken before him
        }, _ => unsaid?.Invoke());

    /// <summary>A channel has news: whoever looks at it reads on, and the others learn how much waits.</summary>
    public static void WS_FreeFlushChatMode(WS_FreeFlushChatModeRC news)
    {
        if (!ManageSave.GI().HasGame || (!ManageSave.IsAncestor && Manage.GI().m_uZY == 0)) return;
        if (Session.Current.ReadsChat is { } page && page.m_oE == news.m_oE) page.Show(news.m_oE, isOnlyFlush: false);
        if (news.m_oE == ChatMode.ShiTu) Session.Current.HearOfFriends?.Invoke();
        WS_FreeGetChatNum();
    }

    /// <param name="rc">The lines.</param>
    /// <param name="friend">Whose letters they are.</param>
    static void Heard(WS_FreeGetChatListRC rc, int friend)
    {
        if (rc.m_oE == ChatMode.ShiTu)
        {
            WS_FreeGetChatNum(); // he has read one friend, and others may have written
            if (Session.Current.ReadsChat?.m_oTo_ID != friend) return; // he has opened another one's letters meanwhile
        }
        if (rc.m_oE == ChatMode.SystemE) foreach (var line in rc.list_h) line.n = "系统";
        if (IsReadAnew(rc.m_oE)) ChatCache.Forget(rc.m_oE);
        ChatCache.SaveChatMsg(rc.m_oE, rc.list_h, 0);
        Changed();
        if (Session.Current.ReadsChat is { } page && page.m_oE == rc.m_oE) page.Show(rc.m_oE, isOnlyFlush: true); // he may read another by now
    }

    static void Changed()
    {
        WorldMenu.GI()?.SetChatNum(ChatCache.Unread());
        Session.Current.ReadsChat?.UpdataNum();
    }

    static void Counted(WS_FreeGetChatNumRC rc)
    {
        if (rc.needClearFS)
        {
            ChatCache.Clear();
            ChatCache.RemoveSave(); // the other realm there is another one, too
        }
        if (ManageSave.IsAncestor) ManageSetting.GI().SetInt(ChatCache.World, rc.startNum);
        Keep(ChatMode.World, rc.w);
        Keep(ChatMode.SystemE, rc.s);
        Keep(ChatMode.JiaZu, rc.JZ);
        if (ManageSave.IsAncestor)
        {
            Keep(ChatMode.YueZhan, rc.yz);
            Keep(ChatMode.ZongMen, rc.zm);
            ChatCache.SaveChatMsg(ChatMode.ShiTu, [], rc.st); // whoever reads one friend hasn't read the others
        }
        Changed();

        // What stands before his eyes was counted before it came.
        static void Keep(ChatMode channel, int unread) =>
            ChatCache.SaveChatMsg(channel, [], Session.Current.ReadsChat?.m_oE == channel ? 0 : unread);
    }
}
