using Newtonsoft.Json;

namespace Varnok;

/// <summary>
/// A battle as it is set up, and afterwards the record of everything that happened in it (MB = manager of battles).
/// </summary>
public sealed partial class MB_RecData
{
    /// <summary>The fighters of both sides; those of one side in the order of their slots.</summary>
    public List<BattleRoleData> m_aryRunRoleD = [];
    /// <summary>The same fighters as they were when the battle began: a replay begins with them.</summary>
    public List<BattleRoleData> m_aryInitRoleD = [];
    /// <summary>Every action, in the order in which they were done.</summary>
    public List<BR_BaseAction> m_arySequenceAction = [];
    /// <summary>Carried for the server.</summary>
    public OrderedDictionary<string, string> dicStepBattleRoleData = [];
    /// <summary>What each action did, by its step.</summary>
    public OrderedDictionary<int, BattleResult> dicBR = [];
    /// <summary>The shield of each side; true is the left one.</summary>
    public OrderedDictionary<bool, BR_TeamBuff>? m_dicTeamBuff;
    /// <summary>Names the battle among all that run.</summary>
    public string? sRecBattleName;
    public string? posName;

    // Battles of the story's days: the condition of the action behind them, both leaders, the action's name.
    public string? sRecSelCondi, sLeftLeader, sRightLeader, sPAName;

    // Battles of the shared world: the card's nodes behind them and after them, and the dungeon.
    public string? sFuBenToID, sFuBenID, sFuBenFromID;

    /// <summary>The left side has so many percent of its strength there; 0 stands for all of it.</summary>
    public int uLeftRate;

    /// <summary>Its action was made by the calendar itself.</summary>
    public bool bIsGenPA;
    public float uDayNum;
    public MB_RecTypeE m_oRecType;
    public bool isLeftWin;
    /// <summary>Only for show: the story doesn't wait for its end.</summary>
    public bool isOnlyShow;
    /// <summary>Fought to its end at once when nobody watches.</summary>
    public bool isImmediatelyEnd = true;
    /// <summary>Somebody watches.</summary>
    public bool bIsBattleHaveView;
    public bool bIsBattleLoadThread;
    /// <summary>A replay: every action is taken from the record.</summary>
    public bool bIsLoadRecData;
    public bool bIsSave;
    /// <summary>Fought for a story event, which waits for the end.</summary>
    public bool bIsPlotBattle;
    /// <summary>Fought at once, and its end panel closes by itself.</summary>
    public bool bIsFastBattle;
    /// <summary>Time ran out at this step; 0 is never.</summary>
    public int ChaoShiStep;
    /// <summary>Steps of a recorded battle; 0 is not known.</summary>
    public int maxStep;

    // What the shared world adds: both players, the element of the day, the place on the map.
    public string? r_UID;
    public string L_UID = "";
    public string? m_sFengShui;
    public int x, y, r_ID, L_ID;
    public SaveDataE l_s_e;
    public int startT, dayNum;
    /// <summary>It began with words.</summary>
    public bool isDebate;
    /// <summary>A server decides every step.</summary>
    public bool bIsNetBattle;
    /// <summary>The rules by which it was fought; 0 for battles of this device.</summary>
    public int BattleVersion;

    /// <summary>Nobody could have joined the left side's leader.</summary>
    [JsonIgnore] public bool IsAlone;

    /// <summary>The stage on which it is seen, a picture of 景; everybody's own game knows it.</summary>
    [JsonIgnore] public string Scene = BattleStages.Usual;
}
