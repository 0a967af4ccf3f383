/*
 * Rates single arts in the same unit as a fighter's strength, either from the art's own rates for
 * a given fighter or as the difference between two builds of a person.
 */
namespace Varnok;

public static partial class Calculate
{
    const int PeakLevel = 10;

    /// <summary>What one art is worth to a fighter.</summary>
    public static int getBattleFT4WG(BattleRoleData _d, BR_BaseAction _a)
    {
        var wearer = _d;
        float own = _a.getAddMP(_d);
        float extra = 0, gain = 0;
        if (_a is BR_NG inner)
        {
            // A blank fighter with only the speed copied, so the attack counted below comes from
            // the art and not from its owner.
            wearer = new BattleRoleData { m_fSpeed = _d.m_fSpeed };
            inner.Strengthen(wearer);
            own = (int)(Math.Max(1, _a.getBodyFixAtkRate() + _a.getMofaFixAtkRate()) * own);
            extra = 1;
            // Strength grows in proportion to speed, so reckoning with the added speed alone gives
            // what that speed is worth.
            if (inner.m_oAddBRD != null) gain = getBattleFT(_d, inner.getAddBRD()!.m_fSpeed);
        }
        // For an inner art without rates, a body_atk of 50 counts 2 * 50 = 100.
        var physical = (int)((_a.BodyAtk_MofaRate + _a.BodyAtk_BodyRate + 2 * extra + (_a.AbsorbBodyMPRate + _a.AbsorbHPBodyRate)) * wearer.body_atk);
        var spell = (int)((_a.MofaAtk_MofaRate + _a.MofaAtk_BodyRate + 2 * extra + (_a.AbsorbHPMofaRate + _a.AbsorbMPMofaRate)) * wearer.mofa_atk);
        var help = Math.Max(_a.getAddHP(wearer), ShieldWorth(_a, wearer));
        return (int)(gain + wearer.m_fSpeed * (own + physical + spell + help) * 10) * Math.Max(1, _a.getTargetNum()); // inner arts aim at nobody
    }

    /// <summary>How much stronger an art at its peak makes somebody who stands at the top of the realms.</summary>
    public static int getWG_FT(M_PData ret, string name)
    {
        if (ManageWuGong.GI().getBRByName(name) is not { } art) return 0;
        var realms = XiuLianJingJie.GI();
        // Changes the caller's person for good, and before the first measurement, so that the
        // difference holds only the art.
        ret.m_uBodyExp = ret.m_uXiuZhenExp = realms.getMax()?.to ?? 0;
        ret.m_uJJ_Idx = realms.getMaxKey();
        var before = getBRD_ByPData(ret, true).getFT();
        ret.learnNewWG(art is not BR_NG, art.m_sName, -1, PeakLevel, isAddBag: true);
        return getBRD_ByPData(ret, true).getFT() - before;
    }
}
