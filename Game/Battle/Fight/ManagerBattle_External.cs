namespace Varnok;

/// <summary>
/// Battles of a story, which nobody watches. Their end is heard as <see cref="NC_Msg.BattleEnd"/>, a step later.
/// </summary>
public static class ManagerBattle_External
{
    /// <summary>
    /// The player against those whom a story names. False when none of them is there: then nothing will be heard.
    /// </summary>
    public static bool StartPlotBattle(IEnumerable<string> names)
    {
        var record = new MB_RecData { sRecBattleName = "sRecBattleName", bIsPlotBattle = true };
        record.m_aryRunRoleD.Add(Lineup.FighterOf(ManagePerson.GI().m_oPlayerPD, isLeft: true, slot: 0));
        foreach (var name in names.Take(MB_InitAction.Slots))
        {
            if (ManagePerson.GI().getPDByBattleName(name) is { } person)
                record.m_aryRunRoleD.Add(Lineup.FighterOf(person, isLeft: false, record.m_aryRunRoleD.Count - 1));
            else GameLog.Current.Error($"Nobody is called {name}: the story's battle goes on without him.");
        }
        if (record.WhyNoFight() != null) return false;
        Loom.QueueOnMainThread(() => ManagerBattle.GI().Begin(record));
        return true;
    }
}
