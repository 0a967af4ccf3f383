namespace Varnok;

public sealed partial class UIManage
{
    /// <summary>What is said in the other realm.</summary>
    public void ShowChatWin() => Stage.Add(new ChatWinMa()).Init();

    /// <summary>What is said above; with a name, what is said with that person alone.</summary>
    public void ShowChatWin4FS(Window? from, string? name, int id)
    {
        bool isAwaited = ChatWinMaFS.GI() is { } below && below == (from as TopWinBase)?.m_oFromGo;
        if (!isAwaited) // nobody comes back to the pages that it takes the place of
            for (TopWinBase? open = ChatWinMaFS.GI(); open != null && open != from; open = open.m_oFromGo as TopWinBase) open.Destroy();
        Stage.Add(new ChatWinMaFS { m_oFromGo = from }).Init(name, id);
    }

    public void ShowFriendWin(WS_FR_GetListRC rc) => Stage.Add(new FriendMa()).Flush(rc);
}
