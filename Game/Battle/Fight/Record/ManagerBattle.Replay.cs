using Newtonsoft.Json;

namespace Varnok;

/// <summary>Shows recorded battles again.</summary>
public sealed partial class ManagerBattle
{
    const string RecordFile = "1.txt";

    /// <summary>The battle before the player's eyes, or the one he saw last.</summary>
    MB_RecData? last;

    /// <summary>The name of that battle.</summary>
    public string getLastName() => last?.sRecBattleName ?? "";

    void ListenForReplays()
    {
        Listen(NC_Msg.StartOneBattleRec4Save, message => Replay(message.data as MB_RecData ?? getLoadData()));
        Listen(NC_Msg.StartOneBattleRec, message => Replay(message.data as string == last?.sRecBattleName ? last : null));
    }

    /// <summary>Shows a record. One that cannot be shown is refused with a sentence.</summary>
    public bool Replay(MB_RecData? record)
    {
        if (record == null) return false;
        if (BattleReplay.WhyNot(record) is { } reason)
        {
            UIManage.GI().ShowCenterText(reason);
            return false;
        }
        var again = BattleReplay.Prepare(record);
        again.bIsBattleHaveView = true;
        return Begin(again);
    }

    /// <summary>Takes part in a fight that a server leads: its record grows while it is shown.</summary>
    public bool Join(MB_RecData record)
    {
        var joined = BattleReplay.Prepare(record);
        foreach (var (fighter, first) in joined.m_aryRunRoleD.Zip(record.m_aryInitRoleD))
            fighter.m_bIsPlayerC = first.m_bIsPlayerC;
        (joined.bIsBattleHaveView, joined.bIsNetBattle) = (true, true);
        return Begin(joined);
    }

    /// <summary>The record that lies in the player's folder; null when there is none.</summary>
    static MB_RecData? getLoadData()
    {
        var path = Path.Combine(Session.Current.Computer.DataFolder, RecordFile);
        if (!File.Exists(path)) return null;
        try { return G_Fun.getObFromJosn<MB_RecData>(File.ReadAllText(path)); }
        catch (Exception problem) when (problem is JsonException or IOException or UnauthorizedAccessException)
        {
            GameLog.Current.Error($"{path} is no battle record. {problem.Message}");
            UIManage.GI().ShowCenterText(BattleReplay.CutOff);
            return null;
        }
    }

    /// <summary>
    /// The replay went another way than its record: it ends there, as the record says. One that still grows doesn't say
    /// it: its server plays on alone.
    /// </summary>
    void GiveUp(MB_InitAction fight, ReplayException problem)
    {
        GameLog.Current.Error("Replay: " + problem.Message);
        UIManage.GI().ShowCenterText(fight.IsLed ? BattleReplay.OtherRules : BattleReplay.CutOff);
        if (!fight.IsLed)
        {
            fight.battleEnd(fight.getRecData().isLeftWin);
            return;
        }
        Close();
        fight.IsLost?.Invoke();
    }
}
