namespace Varnok;

/// <summary>The family (家族 JiaZu) in the world above.</summary>
public static partial class ManageWS4JZ
{
    const int Home = 4;

    public static void WS_FreePD_Son_Remove(WS_FreePD_Son_RemoveRC gone)
    {
        if (Manage.GI() is not { m_uNowChapter: Manage.OnlineChapter, m_uChapterPart: Home }) return;
        ManageSave.GI().getPD_SD().Remove(gone.n);
        ManageWS.FlushNowMap();
    }
}
