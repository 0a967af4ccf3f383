namespace Varnok;

public partial class BR_BaseAction
{
    public float getID() => fA_ID;
    public string getName() => m_sName;
    public int getLV() => uLV;
    public void setLV(int v) => uLV = v;
    public void setXinJing(int v) => uXinJing = v;
    public BattleRoleData? getD() => m_oData;
    public static bool IsNG(BR_BaseAction action) => action is BR_NG;

    /// <summary>A copy for a fighter: his own level, targets and owner; the table's lists stay shared.</summary>
    public BR_BaseAction clone()
    {
        var copy = (BR_BaseAction)MemberwiseClone();
        (copy.m_aryTargetD, copy.m_aryTargetD_Name) = ([.. m_aryTargetD], [.. m_aryTargetD_Name]);
        return copy;
    }

    /// <summary>What each level adds outside battle; null when the table doesn't say.</summary>
    public BR_BaseAction? getBR4PerLV() => LevelRow(BR_BALVType.平时每级);

    /// <summary>What each level adds in battle.</summary>
    public BR_BaseAction? getBR4BattlePerLV() => LevelRow(BR_BALVType.战时每级);

    BR_BaseAction? LevelRow(BR_BALVType kind)
    {
        if (ManageWuGong.GI().getWGByID_LV(fA_ID.ToString(), kind)?.clone() is not { } row) return null;
        row.m_oData = m_oData;
        if (row is BR_NG inner && this is BR_NG own) inner.m_bIsZhuNG = own.m_bIsZhuNG;
        return row;
    }

    /// <summary>A player may choose it: it lies in one of the first slots, or is the basic attack.</summary>
    public bool IsOffered => m_uIdx is < M_PData.ChosenSlots or BattleRoleData_A.BasicAttackSlot;

    /// <summary>It is aimed at the others.</summary>
    public bool IsStrike => !isTargetSameTeam && !isTargetSelf;

    /// <summary>What one use does to somebody whom so much of body and of spirit reaches, before anybody absorbs anything.</summary>
    public double BlowOf(double body, double spirit) =>
        (m_fBodyAtk_BodyRate + m_fMofaAtk_BodyRate) * body + (m_fBodyAtk_MofaRate + m_fMofaAtk_MofaRate) * spirit;

    /// <summary>It heals one's own side.</summary>
    public bool Heals => !IsStrike && m_fAddHp_BodyRate + m_fAddHp_MofaRate > 0;

    /// <summary>It does nothing else: it raises nothing that would last.</summary>
    public bool IsHealing => Heals && !IsShield;

    /// <summary>Whom it hits is dazed or slow for a while.</summary>
    public bool Hinders => m_fBuff_YunXuanRate + m_fBuff_JianSuRate > 0;

    /// <summary>It shields the whole side.</summary>
    public bool IsShield => m_sTeamBuff is { Length: > 0 };

    /// <summary>Can its owner pay for it?</summary>
    public bool BR_CanDoAction() => m_oData!.mp >= m_uSubMp;

    /// <summary>What the art does to physical damage on its owner; only inner arts do something.</summary>
    public virtual int getFixBodyAtkValue(int _v, BattleOneResult _result, BattleRoleData _atk, BattleRoleData _def,
        BR_BaseAction _atkAction) => _v;

    /// <summary>The same for spell damage.</summary>
    public virtual int getFixMofaAtkValue(int _v, BattleOneResult _result, BattleRoleData _atk, BattleRoleData _def,
        BR_BaseAction _atkAction) => _v;
}
