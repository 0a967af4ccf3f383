namespace Varnok;

/// <summary>Records that are fought again: the same actions, the same end.</summary>
public static class BattleReplay
{
    public const string OtherVersion = "战斗系统已更新，不支持回放以前的战斗", CutOff = "这份战斗记录缺了几页，放不出来了。",
        OtherRules = "你这边的招式和那头对不上，看不下去了。那头替你打完，再告诉你输赢。";

    /// <summary>
    /// Why a record cannot be shown, for the player; null when it can. It is fought through once to be sure.
    /// </summary>
    public static string? WhyNot(MB_RecData record)
    {
        if (record.BattleVersion is not (0 or ManagerBattle.BattleVersion)) return OtherVersion;
        try
        {
            var end = new MB_InitAction(Prepare(record), isRehearsal: true);
            end.Finish();
            if (end.getRecData().isLeftWin == record.isLeftWin) return null;
            GameLog.Current.Error("Replay: the other side wins.");
        }
        catch (Exception problem) when (problem is not OutOfMemoryException) // it comes from outside and may be broken anywhere
        {
            GameLog.Current.Error("Replay: " + problem.Message);
        }
        return CutOff;
    }

    /// <summary>A record to be fought again. The one that was given stays as it is; both share what happened.</summary>
    public static MB_RecData Prepare(MB_RecData record)
    {
        var again = record.clone();
        again.m_aryRunRoleD = [.. record.m_aryInitRoleD.Select(fighter => fighter.clone())];
        foreach (var fighter in again.m_aryRunRoleD) fighter.m_bIsPlayerC = false;
        again.m_dicTeamBuff = [];
        foreach (var (side, shield) in record.m_dicTeamBuff ?? [])
            if (shield.m_uinitZQ > 0) again.m_dicTeamBuff.Add(side, shield.Refilled());
        (again.isOnlyShow, again.bIsLoadRecData) = (true, true);
        again.isImmediatelyEnd = again.bIsBattleHaveView = again.bIsSave = again.bIsPlotBattle = false;
        return again;
    }
}
