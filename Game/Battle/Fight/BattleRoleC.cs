namespace Varnok;

/// <summary>
/// A fighter while the fight runs (C = controller): his action value grows, he acts, buffs weigh on him.
/// </summary>
public sealed partial class BattleRoleC
{
    /// <summary>Action value at which a fighter is due.</summary>
    const float Due = 1;

    /// <summary>
    /// Of a hundred critical hits, those that a fighter catches who is left to himself: more than a hasty hand, fewer
    /// than a good one.
    /// </summary>
    public const int CaughtAlone = 75;

    readonly float growth = KV.GI().fBattleTimeScale * 2;

    public BattleRoleC(BattleRoleData fighter, MB_InitAction fight)
    {
        (m_oBRD, m_oInitMB) = (fighter, fight);
        fighter.m_oBRC = this;
        Calculate.initBRD(fighter, false);
        m_oInitData = fighter.clone();
    }

    /// <summary>The fighter as he is now.</summary>
    public BattleRoleData m_oBRD { get; }

    /// <summary>The fighter as he began; buffs are worked out from it.</summary>
    public BattleRoleData m_oInitData { get; }

    /// <summary>The fight he stands in.</summary>
    public MB_InitAction m_oInitMB { get; }

    /// <summary>What weighs on him, by name.</summary>
    public OrderedDictionary<string, BR_Buff> m_dicBuff { get; } = [];

    /// <summary>Who stepped in for him against the blow that is being struck.</summary>
    public List<BRC_Protect> m_oListProtectC { get; } = [];

    public BattleRoleData getD() => m_oBRD;
    public BattleRoleData getInitData() => m_oInitData;
    public MB_InitAction getInitA() => m_oInitMB;
    public List<BRC_Protect> getListProtectC() => m_oListProtectC;
    public float getActionV() => m_oBRD.fActionV;
    public bool getIsLeft() => m_oBRD.m_bIsLeft;
    public bool isPlayerC() => m_oBRD.m_bIsPlayerC;
    public BR_BaseAction getNowAction() => Actions.m_oNowAction;

    /// <summary>Growth of the action value with each step.</summary>
    public float getSpeed(bool isInit) => (isInit ? m_oInitData : m_oBRD).m_fSpeed * growth;

    BattleRoleData_A Actions => m_oBRD.m_oBRDA!;

    /// <summary>One step of game time. Answers whether he was due: then nobody else moves in this step.</summary>
    internal bool Step()
    {
        if (m_oBRD.getIsDead()) return false;
        if (m_dicBuff.Count > 0) StepBuffs();
        if (m_oBRD.m_fSpeed <= 0) return false;
        m_oBRD.fActionV += getSpeed(false);
        if (m_oBRD.fActionV < Due) return false;
        m_oBRD.fActionV = 0;
        if (m_oInitMB.IsTimeOver() || m_oInitMB.WaitsForPlayer(this)) return true; // nobody chooses what will never happen
        CatchAlone();
        DoAction();
        return true;
    }

    /// <summary>A critical hit has to be caught, also by those for whom no hand does it.</summary>
    public void CatchAlone()
    {
        if (getNowAction().isBR_BaoJi) getNowAction().isBR_BaoJi = m_oInitMB.Succeeds(CaughtAlone);
    }

    /// <summary>He does what he has chosen.</summary>
    public void DoAction()
    {
        m_oBRD.fActionV = 0;
        m_oInitMB.Pause();
        Actions.flushNG();
        m_oInitMB.m_oRoleDo.roleActionEnd(this);
        m_oInitMB.LandAtOnce();
    }

    /// <summary>Chooses another technique by its name.</summary>
    public void ChangeNowAction(string s)
    {
        if (getNowAction().m_sName != s) Actions.ChangeNowAction(s);
    }

    /// <summary>Lowers the levels that his inner arts have in this fight.</summary>
    public void subNG_LV(int v) => Actions.subNG_LV(v);
}
