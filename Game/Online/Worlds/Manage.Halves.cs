namespace Varnok;

// The server has two halves: home, and the other realm with the void summit. One line leads to either.
public sealed partial class Manage
{
    /// <summary>The way to the other half leads to the ancestor's summit, not to the child.</summary>
    public bool isToFS_SD { get; private set; }

    /// <summary>He has chosen, or has come back from the other half.</summary>
    bool isAsked;

    /// <summary>Sets out for the other half: for the summit, or to play the child there.</summary>
    public static void ChangePortPre(bool isToFS, Action? refused = null) => RealmMessages.Cross.Ask(new() { isToFS = isToFS }, reply =>
    {
        if (SeverInfo.GI().getYJ() is not { } elsewhere) return;
        (GI().isToFS_SD, GI().isAsked) = (reply.isToFS, true);
        if (reply.m_oVC != null) Login4UserName.GI().m_oChangeVC = reply.m_oVC;
        ConnectIP(elsewhere.port);
    }, told =>
    {
        if (refused != null) refused();
        else if (told.tips == RealmMessages.NoChild) UIManage.GI().Refuse(told.tips);
    });

    /// <summary>Goes home again.</summary>
    public static void BackPort()
    {
        if (SeverInfo.GI().getDByID(GI().m_oDaQuID) is { } home) ConnectIP(home.port);
    }

    /// <summary>The ticket was good: whoever lives in this half of the world is played from now on.</summary>
    internal void loginEnd()
    {
        var kv = KV.GI();
        isAsked |= kv.isAutoEnterXianZu;
        if (SeverInfo.GI().isYJ() && !isToFS_SD) ChangeToSon();
        else if (kv.isAutoEnterRoom) ChangePortPre(isToFS: false, ChangeToXianZu);
        else ChangeToXianZu();
        kv.isAutoEnterRoom = kv.isAutoEnterXianZu = false;
    }

    /// <summary>Something has happened to him that he hasn't seen: he finds himself, and the place where he is, as they are now.</summary>
    static void ComeAgain()
    {
        if (ManageSave.IsAncestor) ChangeToXianZu();
        else ChangeToSon();
    }

    /// <summary>Plays the ancestor, or a new one.</summary>
    public static void ChangeToXianZu() => WorldMessages.Ancestor.Ask(new() { isYK = true }, reply =>
    {
        if (reply.m_oN_C != null) Login4UserName.GI().m_oChangeVC = reply.m_oN_C;
        if (reply.sd.Length > 0)
        {
            WS_GetFreeSaveDataFun4_FS(reply.sd, reply.fb_c, reply.rec_data);
            if (reply is not { fb_c: null, rec_data: null }) return;
            if (reply.hasChild && !GI().isAsked) AskWhoHeIs();
            else
            {
                RoomMa.HasPlayedChild = false;
                ClickStart();
            }
        }
        else Arrive();
    });

    /// <summary>Whoever also has a child in the other realm is asked once whom he plays.</summary>
    static void AskWhoHeIs()
    {
        GI().isAsked = true;
        UIManage.GI().ShowXianZuWin();
    }

    /// <summary>The gate is open and nothing is waiting: whoever wants to reads first what was said meanwhile, once.</summary>
    static void ClickStart()
    {
        if (KV.GI().isAutoOpenChat) Session.ReadLetters();
        KV.GI().isAutoOpenChat = false;
    }

    /// <summary>Somebody comes up for the first time, and looks as in his life.</summary>
    static void Arrive()
    {
        var hero = LifeHero.Read();
        WorldMessages.NewAncestor.Ask(new() { isYK = true, isFeMale = hero.IsFeMale ?? Login4UserName.GI().IsFeMale, face = hero.Face }, made =>
        {
            LiLianMa.MoveIn(MapPart.Home);
            WS_GetFreeSaveDataFun4_FS(made.sd, null, isNew: true);
        });
    }

    /// <summary>Plays the child in the other realm. Without one the way leads home.</summary>
    public static void ChangeToSon() => RealmMessages.Child.Ask(child =>
    {
        RoomMa.HasPlayedChild = true;
        WS_GetFreeSaveDataFun(child);
        if (child is { fb_c: null, rec_data: null }) ClickStart();
    }, reply =>
    {
        if (reply.isNoneSD) BackPort();
    });
}
