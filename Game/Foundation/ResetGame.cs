namespace Varnok;

/// <summary>Ends the running life for good, so that the next one begins in a new world.</summary>
public static class ResetGame
{
    /// <summary>Deletes every save and goes back to the start. The settings stay.</summary>
    public static void Again()
    {
        ManageSave.GI().m_bIsLoadData = false;
        ManageSave.GI().DeleteData();
        Session.Current.StartAgain();
    }
}
