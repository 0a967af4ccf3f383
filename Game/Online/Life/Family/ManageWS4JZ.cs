namespace Varnok;

/// <summary>The family (家族 JiaZu) in the world above.</summary>
public static partial class ManageWS4JZ
{
    public static void WS_FreePD_Son_Remove(WS_FreePD_Son_RemoveRC gone)
    {
        if (!ManageSave.GI().HasGame) return;
        ManageSave.GI().getSaveData().Rename(gone.n, null);
        JiaZuUI_Ma.GI()?.Init();
        if (Manage.GI().m_uChapterPart == MapPart.Home) ManageWS.FlushNowMap();
    }

    /// <summary>
    /// Somebody crosses the player's way. Whoever is rescued may stay, if both are grown and the player says so; what a server says
    /// changes nothing in that.
    /// </summary>
    public static void WS_QY_Event(WS_QY_EventRC met)
    {
        var player = ManagePerson.GI().m_oPlayerPD;
        if (!Romance.IsAllowed(player, (met.sd ?? ManageSave.GI().getPD_SD(met.value1))?.toPD(player))) return;
        if (met.type == WS_QY_EventRC.Rescue)
            CharacterManage.GI().WhenRead(() => UIManage.GI().ShowYXJM_Win( // first what he brought home from his errand
                met.value1, (isYes, then) => EncounterMessages.Answer.Ask(new() { n = met.value1, isYes = isYes }, _ => then())));
        else if (met.type == WS_QY_EventRC.Wedding) CharacterManage.GI().WhenRead(() => UIManage.GI().ShowFree31EndWin(player.getName())); // first her yes
    }
}
