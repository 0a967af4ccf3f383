using System.Collections.ObjectModel;

namespace Varnok;

/// <summary>
/// Keeps the one fight that runs before the player's eyes and lets time pass in it. Whoever wants a battle posts its record as
/// <see cref="NC_Msg.BattleReload"/>; one that nobody watches is over when the post returns.
/// </summary>
public sealed partial class ManagerBattle : NC_Parent
{
    /// <summary>Rules by which servers record battles; records of other rules are not replayed.</summary>
    public const int BattleVersion = 6;

    const int LogLines = 500;

    MB_InitAction? fight;

    /// <summary>The log of the fight, oldest line first.</summary>
    public ObservableCollection<string> TextList { get; } = [];

    public static ManagerBattle GI() => Session.Current.Battles;

    /// <summary>The fight on the screen; null when there is none.</summary>
    public MB_InitAction? getFirstIA() => fight;

    public void onStart()
    {
        Session.Current.Stage.Add(this);
        Listen(NC_Msg.BattleReload, message => Begin((MB_RecData)message.data!));
        Listen(NC_Msg.BattleForcedEnd, _ => EndShow());
        Listen(NC_Msg.startDayBattle, _ => NC.DC().Post(NC_Msg.endDayBattle, this)); // no day of the story leaves a battle behind
        ListenForReplays();
    }

    /// <summary>Adds a line to the log.</summary>
    public void addText(string? s)
    {
        if (string.IsNullOrEmpty(s)) return;
        if (TextList.Count == LogLines) TextList.RemoveAt(0);
        TextList.Add(s);
    }

    /// <summary>Begins a battle; any other one is over with it. False when a side has no fighters.</summary>
    public bool Begin(MB_RecData record)
    {
        if (record.WhyNoFight() is { } reason)
        {
            GameLog.Current.Error($"The battle {record.sRecBattleName} doesn't begin. {reason}");
            UIManage.GI().ShowCenterText("人没有到齐，这一仗打不起来。");
            return false;
        }
        Close();
        if (record.bIsBattleHaveView)
        {
            TextList.Clear();
            fight = new MB_InitAction(record, BattleWin.Open());
            last = record;
        }
        else new MB_InitAction(record).Finish();
        return true;
    }

    /// <summary>The player has seen the end: the screen goes, and the outcome counts.</summary>
    public void BattleEndClick()
    {
        if (fight is not { IsOver: true } ended) return;
        Close();
        var record = ended.getRecData();
        if (record is { bIsNetBattle: true, m_oRecType: not (MB_RecTypeE.Default or MB_RecTypeE.Fuben) })
            Manage.GI().NetBattleEnd(record);
        else Manage.GI().BattleEnd(record.isLeftWin, record is { bIsLoadRecData: true, bIsNetBattle: false });
    }

    /// <summary>Takes the fight off the screen without an outcome.</summary>
    void Close()
    {
        fight = null;
        BattleWin.GI()?.Destroy();
    }

    /// <summary>The fight is over elsewhere.</summary>
    public void Leave() => Close();

    /// <summary>A replay that somebody has seen enough of.</summary>
    void EndShow()
    {
        if (fight?.getRecData() is { bIsLoadRecData: true }) Close();
    }

    protected override void OnStep()
    {
        if (fight == null || !fight.IsLed && Stage.Top is not BattleWin) return; // the player reads the log, or about a fighter
        try { fight.Step(); }
        catch (ReplayException problem) { GiveUp(fight, problem); }
    }
}
