namespace Varnok;

public static partial class ManageWS
{
    static M_PData Player => ManagePerson.GI().m_oPlayerPD;

    /// <summary>Asks for the clock, and for what practice has brought.</summary>
    public static void WS_FlushSeverInfo() => AskBase();

    /// <summary>Practises something else from now on. What the old method brought comes first.</summary>
    public static void WS_SetLastXL(string s) => WorldMessages.Practise.Ask(new() { m_sLast = s }, reply =>
    {
        AskBase(isPractising: true);
        if (reply.m_sLast is not { } method) return;
        string art = Player.GetEquipWuGong4Bag(method)?.lsName ?? "";
        ChatWindow.GI().Report($"你运起【{art}】进行自动修炼。若能有相关丹药或更强{method}，将会事半功倍。");
        Player.m_sLastXiuLian = method;
    });

    /// <summary>Who belongs to a camp sees its map anew.</summary>
    public static void WS_FreeFlushMap()
    {
        if (Manage.GI().m_uZY != 0) FlushNowMap();
    }

    /// <summary>Keeps family and companions as the server knows them.</summary>
    public static void WS_FreePD_SD_Flush(WS_FreePD_SD_FlushRC people)
    {
        if (!ManageSave.GI().HasGame || ManageSave.getSDE() == SaveDataE.Pk_Son && Manage.GI().m_uZY == 0) return;
        bool hasMoved = false;
        foreach (var person in people.l_sd ?? [])
        {
            var known = ManageSave.GI().getPD_SD(person.n);
            bool isNew = known?.e != person.e;
            if (isNew && person.e == PD_SD_E.PD_Wife) ManageSave.GI().AddFriend(person.n, PD_SD.LikesHisSpouse);
            hasMoved |= isNew || known?.isChengNian != person.isChengNian;
            ManageSave.GI().SavePD_SD(person);
            BattleStateMenu.GI()?.Renew(person.n);
        }
        CharacterManage.GI().MeetFamily();
        JiaZuUI_Ma.GI()?.Init();
        if (hasMoved) FlushNowMap(); // he has a place at home from now on, or has grown out of it
        if (!people.isUnFlushMap && people.l_sd != null) ExploreManage.GI()?.Refresh();
    }

    public static void WS_FreeFlushAddToSL(WS_FreeFlushAddToSL_RC follower)
    {
        if (Manage.GI().m_uZY != 0) ManageSave.GI().AddShiLiPD(follower.n, Manage.GI().m_sNickName);
    }

    /// <summary>Tells on somebody who can't behave.</summary>
    public static void WS_FreeJuBao(int id) => ChatMessages.Report.Ask(new() { id = id }, _ => UIManage.GI().ShowCenterText("举报成功"));

    /// <summary>Whoever has practised meanwhile, or begins to, sees himself at it. A newcomer sees the world first.</summary>
    static void AskBase(bool isPractising = false) => WorldMessages.Base.Ask(new() { m_sLast = Player.m_sLastXiuLian }, rc =>
    {
        var manage = Manage.GI();
        (manage.m_uChatTimes, manage.m_uSeverStartT, manage.m_sFengShui) = (rc.ChatTime, rc.start, rc.m_sFengShui ?? "");
        Session.Current.ReadsChat?.FlushTimes();
        SetTime(rc.now);
        if (ManageSave.GI().IsFB_SD) return; // the rest is about himself, and he plays another
        Session.Current.Diligence.Hear(rc.b, rc.x, rc.begun);
        string method = Player.m_sLastXiuLian;
        bool hasChanged = rc.m_sLast != method; // the answer tells of the old one, but he wants to know where the new one ends
        bool isFull = hasChanged ? XiuLianManage.Room(method, Player) <= 0 : rc.fullJJ == 1;
        if (rc.add >= 1 && (hasChanged || !isFull))
            ChatWindow.GI().Report($"在上次自动修炼期间，你获得了 {(long)rc.add} {Discipline.Of(rc.m_sLast).Experience}。");
        string full = isFull ? XiuLianJingJie.GI().getFullString(Discipline.Of(method).IsBody) : "";
        if (full.Length > 0 && !ChatWindow.GI().IsInSight(full)) ChatWindow.GI().addText(full);
        FlushDW_SD(rc);
        Session.Current.Screen.Refresh();
        if (!Manage.IsAtPractice || Practice(isPractising || rc.add > 0) is not { } page) return;
        page.SetTime(rc.start, rc.now);
        if (!isPractising && rc.add >= 1) page.TellGain(rc.add, rc.m_sLast);
    }, _ => Manage.ShowReLogin());

    /// <summary>It is so late in the world where one lives; whoever is played in a dungeon has days of his own.</summary>
    public static void SetTime(int now)
    {
        if (ManageSave.GI().IsFB_SD || Manage.GI().m_uSeverStartT is not (> 0 and var start) || now < start) return; // an older server doesn't say what time it is
        TimeManage.GI().SetTime4Free(start, now);
        if (ManageSave.GI().HasGame) ManageSave.GI().getSaveData().PassTime(start, now);
        XiuLianUI_Ma.GI()?.SetTime(start, now);
    }

    /// <summary>Each day has its element, and as many words for everybody.</summary>
    public static void HearOfToday(WS_FreeTodayRC today)
    {
        if (today.m_sFengShui.Length > 0)
        {
            (Manage.GI().m_uChatTimes, Manage.GI().m_sFengShui) = (today.ChatTime, today.m_sFengShui);
            Session.Current.ReadsChat?.FlushTimes();
            StateTime.GI()?.FlushL();
        }
        DoneToday.GI().Hear(today.dic, today.until, today.day);
        WorldMenu.GI()?.Recount();
    }

    /// <summary>Companions have practised meanwhile.</summary>
    static void FlushDW_SD(WS_FreeGetPD_BaseRC rc)
    {
        var log = ChatWindow.GI();
        foreach (var friend in rc.list_dw_sd)
        {
            if (ManageSave.GI().getPD_SD(friend.n) is not { } kept) continue;
            (kept.m_body, kept.m_uXiuZhen) = (friend.b, friend.x);
            List<ColorTextC> line = [new(friend.n + " 获得了", log.getDefaltCol())];
            if (friend.add_b > 0) line.AddRange(Gain(friend.add_b, " 炼体经验", Rgba.Yellow));
            if (friend.add_x > 0) line.AddRange(Gain(friend.add_x, " 修真经验", Rgba.Magenta));
            if (line.Count > 1) log.addText(ColorTextC.getColorListS([.. line, new("。", log.getDefaltCol())]));
        }

        static ColorTextC[] Gain(double number, string what, Rgba colour) => [new($" {G_Fun.Told(number)}", Rgba.White), new(what, colour)];
    }

    /// <summary>The page on which one watches it; it opens only for somebody who practises and is doing nothing else.</summary>
    static XiuLianUI_Ma? Practice(bool isPractising) => XiuLianUI_Ma.GI() ?? (isPractising && IsFree ? UIManage.GI().ShowXiuLianWin() : null);

    /// <summary>
    /// He has only the map before him, or is just coming in. The card on which he has chosen what to practise may still be on its way out,
    /// and the cover of this very answer lies there, too.
    /// </summary>
    static bool IsFree => Session.Current.Stage.Windows.LastOrDefault(window =>
        window is { IsDestroyed: false, IsActive: true, TakesTaps: true, IsLeaving: false, LeavesAtOnce: false }) is var front
            && (front is LoginWin || front == Session.Current.Screen);
}
