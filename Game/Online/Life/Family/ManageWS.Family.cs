namespace Varnok;

public static partial class ManageWS
{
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
