namespace Varnok;

// Life in the world above begins with a save that its server has sent.
public sealed partial class Manage
{
    const int Above = 4;

    /// <summary>Plays an ancestor (FS = 飞升) of the world above from now on.</summary>
    /// <param name="d">His save, as JSON.</param>
    /// <param name="fb_c">The dungeon in which he is.</param>
    public static void WS_GetFreeSaveDataFun4_FS(string d, WS_SaveFB_C? fb_c)
    {
        var manage = GI();
        (manage.m_uNowChapter, manage.m_uChapterPart) = (OnlineChapter, Above);
        if (fb_c != null) FuBenD_Ma.GI().setOneTagDic(fb_c.OneTagDic);
        ManagePerson.GI().LoadDataByString(d, "", false);
        ManageWS.WS_FlushSeverInfo();
        ManageWS.WS_FreeGetChatNum();
        WorldMessages.Loaded.Ask(new() { s_e = ManageSave.getSDE() });
    }
}
