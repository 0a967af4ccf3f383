namespace Varnok;

public static partial class ManageWS
{
    /// <summary>Companions and relatives are now as the server tells.</summary>
    public static void WS_FreePD_SD_Flush(WS_FreePD_SD_FlushRC news)
    {
        if (!ManageSave.GI().HasGame) return;
        foreach (var person in news.l_sd) ManageSave.GI().SavePD_SD(person);
        if (!news.isUnFlushMap) FlushNowMap();
        Session.Current.Screen.Refresh();
    }

    /// <summary>The people of this part of the map, and their menus, are read anew.</summary>
    public static void FlushNowMap()
    {
        var manage = Manage.GI();
        if (manage.m_uNowChapter != Manage.OnlineChapter || ExploreManage.GI() is not { } map) return;
        CharacterManage.GI().start(manage.m_uNowChapter, manage.m_uChapterPart);
        map.initCharacterPosD();
        map.showNPC(map.getNowPosS(), isShowSpeak: false);
    }
}
