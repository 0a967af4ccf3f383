namespace Varnok;

public static partial class Calculate
{
    /// <summary>
    /// The fighter that a person is, with his arts, talents and skills, and with his gear when asked for.
    /// </summary>
    public static BattleRoleData getBRD_ByPData(M_PData d, bool isAddEquit)
    {
        var fighter = new BattleRoleData();
        SetSpiritSense(fighter, d);
        setBRD(fighter, d);
        fighter.setWG(d);
        fighter.m_oPD_WH = d.m_oWH_D.Clone();
        initBRD(fighter, true);
        if (isAddEquit) genBRD4Equipment(fighter, d);
        genBRD4TianFu(fighter, d);
        ZM_Skill_Ma.fixBattleSkill(fighter, d);
        // Whoever took his armour off since has lost what it held.
        if (d.m_uPD_NowHP != -1) fighter.hp = Math.Min(d.m_uPD_NowHP, fighter.max_hp);
        if (d.m_uPD_NowMP != -1) fighter.mp = Math.Min(d.m_uPD_NowMP, fighter.max_mp);
        if (d.m_fPD_FT_Rate is not (1 or 0)) fighter = Scaled(fighter, d.m_fPD_FT_Rate);
        if (fighter.max_hp == 0) fighter.hp = fighter.max_hp = 1; // a child who has never trained stands there all the same until it is hit
        fighter.setFT(getBattleFT(fighter));
        if (fighter.m_oBRDA == null) fighter.init(); // whoever is stronger or weaker than his numbers knows his arts all the same
        return fighter;
    }

    static void SetSpiritSense(BattleRoleData fighter, M_PData d)
    {
        var realms = XiuLianJingJie.GI();
        // Both experiences are measured by the realms of the body: the two kinds have the same bounds.
        var worth = 10 * (realms.getD((int)d.m_uBodyExp, JJEnum.炼体, isTo: true).sub_jj
            + realms.getD((int)d.m_uXiuZhenExp, JJEnum.炼体, isTo: true).sub_jj);
        fighter.ShenShiQD = getShenShiAtk(Math.Max(1, worth), d);
        fighter.ShenShiQD_FY = getShenShiDef(Math.Max(1, worth), d);
        fighter.jj_Base = worth + d.m_uJJ_Idx * addShenShi * 2;
    }

    /// <summary>Sets what somebody has without arts and gear.</summary>
    public static BattleRoleData setBRD(BattleRoleData ret, M_PData d)
    {
        ret.hp = ret.max_hp = getHP(d);
        ret.mp = ret.max_mp = getMP(d);
        ret.body_atk = getBodyAtk(d);
        ret.body_def = getBodyDef(d);
        ret.m_uXinJing = d.m_uXinJing;
        ret.mofa_atk = getXiuZhenAtk(d);
        ret.mofa_def = getXiuZhenDef(d);
        ret.m_bIsPlayerC = d.m_bIsPlayer;
        ret.setBRDSpeed(getSpeed(d));
        ret.name = d.getName();
        ret.m_uID = d.id;
        ret.uFT = 0;
        return ret;
    }

    /// <summary>Gives a fighter his actions and, when asked for, what his inner arts add.</summary>
    public static void initBRD(BattleRoleData ret, bool isAddBrd)
    {
        ret.init();
        if (!isAddBrd) return;
        foreach (var (_, art) in ret.m_oBRDA!.m_DicNG) ((BR_NG)art).Strengthen(ret);
    }

    /// <summary>A stronger or weaker fighter who is still the same person.</summary>
    public static BattleRoleData Scaled(BattleRoleData fighter, float rate)
    {
        var scaled = fighter * rate;
        (scaled.name, scaled.m_uID, scaled.m_bIsPlayerC, scaled.fRate) = (fighter.name, fighter.m_uID, fighter.m_bIsPlayerC, fighter.fRate * rate);
        (scaled.m_dicPD_WG, scaled.m_dicPD_NG, scaled.m_oPD_WH) = (fighter.m_dicPD_WG, fighter.m_dicPD_NG, fighter.m_oPD_WH);
        return scaled;
    }
}
