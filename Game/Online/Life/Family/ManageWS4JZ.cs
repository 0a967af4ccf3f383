namespace Varnok;

/// <summary>The family (家族 JiaZu) in the world above.</summary>
public static partial class ManageWS4JZ
{
    const int Home = 4;

    public static void WS_FreePD_Son_Remove(WS_FreePD_Son_RemoveRC gone)
    {
        if (!ManageSave.GI().HasGame) return;
        ManageSave.GI().getPD_SD().Remove(gone.n);
        if (Manage.GI().m_uChapterPart == Home) ManageWS.FlushNowMap();
    }
}
