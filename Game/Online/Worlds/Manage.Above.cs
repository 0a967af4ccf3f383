namespace Varnok;

// Life in a shared world begins with a save that its server has sent.
public sealed partial class Manage
{
    const string LastRoom = "LastRoom_", LastHome = "LastHome_", HasReadHints = "HasReadHints";

    /// <summary>Practice is watched where one lives: at home above, and in the camp of the other realm.</summary>
    internal static bool IsAtPractice => GI() is { m_uNowChapter: OnlineChapter, m_uChapterPart: MapPart.OtherRealm or MapPart.Home } && !ManageSave.GI().IsFB_SD;

    internal static bool IsAtHome => GI() is { m_uNowChapter: OnlineChapter, m_uChapterPart: MapPart.Home } && !ManageSave.GI().IsFB_SD;

    /// <summary>Plays an ancestor (FS = 飞升) from now on.</summary>
    /// <param name="d">His save, as JSON.</param>
    /// <param name="fb_c">The dungeon in which he is.</param>
    /// <param name="rec_data">The fight in which he is.</param>
    /// <param name="isNew">He has just come up.</param>
    public static void WS_GetFreeSaveDataFun4_FS(string d, WS_SaveFB_C? fb_c, MB_RecData? rec_data = null, bool isNew = false)
    {
        GI().Begin(d, SeverInfo.GI().isYJ() ? MapPart.Summit : MapPart.Home, fb_c, isNew: isNew);
        if (HasMoved(LastHome, GI().m_oDaQuID)) ChatCache.Clear();
        ManageWS.WS_FlushSeverInfo();
        ManageWS.WS_FreeGetChatNum();
        WorldMessages.Loaded.Ask(new(), told =>
        {
            LiLianMa.GoOn(told.m_oFB_SD, told.fb_c);
            GoOnFighting(rec_data);
        });
    }

    /// <summary>Does the player come to another place than last time? What was said there, other people said.</summary>
    static bool HasMoved(string last, string place)
    {
        var (settings, key) = (ManageSetting.GI(), last + ChatCache.Elsewhere + GI().m_sID); // two servers may give him the same number
        bool isAnother = settings.GetString(key) != place;
        settings.SetString(key, place);
        return isAnother;
    }

    /// <summary>A present arrives. What no bag can hold is none.</summary>
    public static void WS_GM_Add_GiftFun(WS_GM_Add_GiftC gift)
    {
        if (gift.num is not (> 0 and < double.PositiveInfinity) || ManageExplains.GI().getExplainByName(gift.name) == null) return;
        ManagePerson.GI().m_oPlayerPD.addGoods4Bag(gift.name, gift.num);
        IShowsPerson.FlushAll();
        UIManage.GI().ShowCenterText(string.Create(System.Globalization.CultureInfo.InvariantCulture, $"你获得了{ManageExplains.Called(gift.name)}x{gift.num}。"));
        Session.Current.Screen.Refresh();
    }

    /// <summary>Plays a child in the other realm from now on.</summary>
    public static void WS_GetFreeSaveDataFun(WS_GetFreeSaveDataRC rc)
    {
        var manage = GI();
        if (HasMoved(LastRoom, rc.r_id.ToString(System.Globalization.CultureInfo.InvariantCulture))) ChatCache.RemoveSave();
        manage.Begin(rc.sd, MapPart.OtherRealm, rc.fb_c, () =>
        {
            (manage.m_sCityFreeS, manage.m_oFreeResD, manage.EndOfRealm) = (rc.CityD, rc.resD, rc.end);
            foreach (var (id, camp) in G_Fun.getObFromJosn<Dictionary<string, int>>(rc.dicZY) ?? []) manage.dic_ZY[id] = camp;
            manage.m_uZY = manage.dic_ZY.GetValueOrDefault(manage.m_sID);
        });
        const int inSight = 20;
        string who = $"你在异界，这一趟你是{ManagePerson.GI().m_oPlayerPD.getName()}。";
        if (ManageSave.GI().Playing?.m_oListAddText.TakeLast(inSight).Any(line => line.Contains(who, StringComparison.Ordinal)) != true) ChatWindow.GI().Report(who);
        if (rc.isGameOver) manage.LoseHome();
        ManageWS.WS_FlushSeverInfo();
        ManageWS.WS_FreeGetChatNum();
        ManageWS4DW.WS_FreeGetDWList();
        CityMa.AskIncome(isC: false);
        GoOnFighting(rc.rec_data);
    }

    /// <summary>The home of his family has fallen for the second time.</summary>
    internal void LoseHome()
    {
        IsBeaten = true;
        ChatWindow.GI().addText(ChatWindow.GI().getChuanWenS("你游戏已经结束，最后一次战斗可以观看家族消息的回放。"));
        ChatWindow.GI().Narrate("这一处没有你家的门了。想再来，回上界去望乡窗，退出这一处，再挑一处下去。");
    }

    static (string What, string Way, string Aim)? LookAhead()
    {
        if (NextThing.Abroad(GI().m_uChapterPart, ShiLiMa.Weakest()) is { } abroad)
            return (abroad.Text, abroad.路, GI().m_uChapterPart == MapPart.Summit ? "你在虚空之巅" : "你在异界");
        if (!IsAtHome || NextThing.Now(ManageSave.GI().getSaveData().getFuBenCondi(), ManagePerson.GI().m_oPlayerPD) is not { } step) return null;
        return (step.Text, step.路, NextThing.Behind(step, ManagePerson.GI().m_oPlayerPD) is { } aim ? "下一件，为了" + aim.Short : "");
    }

    /// <summary>Whoever has just come up reads who he is here; how to walk he reads once.</summary>
    static void Hint(bool isNew)
    {
        if (isNew) ChatWindow.GI().Narrate("这是很久以后的你，刚从云里爬上来。底下那点修为，上头不认，从头练起。往前望不到头的那张席叫正席，坐上去之前，先洗碗。");
        if (ManageSetting.GI().IsFirst(HasReadHints)) ChatWindow.GI().Report("新手提示：点击地图即可移动角色。");
    }

    /// <summary>Forgets who was played before, and begins where this save lives.</summary>
    void Begin(string save, int part, WS_SaveFB_C? dungeon, Action? tellWorld = null, bool isNew = false)
    {
        ClearTable();
        NC.DC().Post(NC_Msg.BattleForcedEnd, this); // the server has ended it alone
        RolePlay.Forget();
        ResetData();
        Session.Current.AskTheTime = ManageWS.WS_FlushSeverInfo;
        Session.Current.SeesPlace = SamePlace.Join;
        Session.Current.HearOfFriends = () => FriendMa.GI()?.Refresh();
        Session.Current.FollowAbove = ChatL_Click.Open;
        m_uZY = 0; // only the other realm has camps
        Session.Current.Ahead = LookAhead;
        Session.Current.OpenCamps = part == MapPart.OtherRealm ? YJ_Ma.WS_FreeSL_GetInfo : null;
        tellWorld?.Invoke();
        (m_uNowChapter, m_uChapterPart) = (OnlineChapter, part);
        ManagePerson.GI().LoadDataByString(save, "", false);
        WayAbove.GoOn(ManageSave.GI().getSaveData());
        ManageSave.GI().init();
        Session.Current.Diligence.Settle();
        if (StateTime.GI() is { } clock)
        {
            clock.SetType(1);
            clock.DayIsOver = () =>
            {
                TimeManage.GI().DayEnd4Free();
                ExploreManage.GI()?.initPlaceNameCol(); // a truce may have ended
            };
        }
        LayMenu();
        Hint(isNew);
        if (dungeon is { nowFB.Length: > 0 }) LiLianMa.AutoEnterFB(dungeon);
        else SetNowC_Part(part == MapPart.Summit ? new() { toPart = part } : LiLianMa.AtHome);
        LoginWin.GI()?.Arrive();
    }
}
