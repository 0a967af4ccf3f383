namespace Varnok;

/// <summary>Strength (战斗力 FT): the one number by which fighters compare.</summary>
public static partial class Calculate
{
    /// <summary>Strength of a person with arts and gear.</summary>
    public static int getFT(M_PData d) => d.Strength();

    /// <summary>Strength of body and spirit alone.</summary>
    public static int getBattleFT(M_PData d) => getBattleFT(setBRD(new BattleRoleData(), d));

    /// <summary>Strength of a fighter: his best blow, what he can stand, and how fast he is.</summary>
    /// <param name="d">The fighter.</param>
    /// <param name="_speed">Another speed to reckon with; -1 for his own.</param>
    public static int getBattleFT(BattleRoleData d, float _speed = -1)
    {
        var speed = _speed == -1 ? d.m_fSpeed : _speed;
        var best = new BestActions();
        if (d.m_oBRDA != null)
        {
            var physicalCritical = CriticalFactor(d.m_uBaoJiRate, d.m_uBaoJiAddRate);
            var spellCritical = CriticalFactor(d.m_uMoFaBaoJiRate, d.m_uMofaBaoJiAddRate);
            foreach (var (_, action) in d.m_oBRDA.m_dicAction)
                best.Consider(action, d, physicalCritical, spellCritical);
        }

        var weight = best.Weight;
        if (d.jj_Base != 0)
            weight *= Math.Max(Math.Min(1.11f, (float)d.ShenShiQD / d.jj_Base), Math.Min(1.11f, (float)d.ShenShiQD_FY / d.jj_Base));

        var hp = d.max_hp + 3 * d.per_hp_add + best.Shield;
        var mp = d.max_mp + 3 * d.per_mp_add;
        var stamina = hp + best.Heal + Nearest(1.5f * best.HpDrain) + 2 * (Nearest(1.5f * best.MpDrain) + mp);
        var protection = d.m_uProtectRate / 200f + 1;
        return Nearest(weight * (speed * (best.Damage + stamina + 2 * d.body_def * protection + protection * (2 * d.mofa_def)) * 8));
    }

    /// <summary>What an art raises for the whole side counts like healing, and a little more.</summary>
    static float ShieldWorth(BR_BaseAction action, BattleRoleData fighter) => action.getTeamBuffQiangDu() * fighter.mofa_atk * 1.2f;

    static float CriticalFactor(int chance, int extraDamage) => 1 + chance / 100f * (extraDamage / 100f + 1.2f);

    static int Nearest(float value) => (int)MathF.Round(value);

    /// <summary>The best that a fighter's actions can do, each kind by itself.</summary>
    struct BestActions()
    {
        public int Damage;
        /// <summary>How much more everything counts because the other may be stunned: never less than one.</summary>
        public float Weight = 1;
        public int Heal, HpDrain, MpDrain;
        /// <summary>What all inner arts together absorb.</summary>
        public int Shield;

        public void Consider(BR_BaseAction action, BattleRoleData fighter, float physicalCritical, float spellCritical)
        {
            var targets = action.getTargetNum();
            var spread = 1 + (targets - 1) * 0.5f;
            var physical = action.BodyAtk_MofaRate * fighter.body_atk + action.BodyAtk_BodyRate * fighter.body_atk;
            var spell = action.MofaAtk_MofaRate * fighter.mofa_atk + action.MofaAtk_BodyRate * fighter.mofa_atk;
            Damage = Math.Max(Damage, Nearest(spread * (physicalCritical * physical)) + Nearest(spread * (spellCritical * spell)));
            Weight = Math.Max(Weight, 1 + 0.11f * targets * action.Buff_YunXuanRate);

            var mpDrain = (fighter.m_uMofaBaoJiAddRate / 100f + 1.2f)
                * (fighter.m_uMoFaBaoJiRate / 100f * (physicalCritical * (physical * action.AbsorbBodyMPRate) + spellCritical * (spell * action.AbsorbMPMofaRate)));
            if (mpDrain > MpDrain) MpDrain = Nearest(mpDrain);
            var hpDrain = physicalCritical * (physical * action.AbsorbHPBodyRate) + spellCritical * (spell * action.AbsorbHPMofaRate);
            if (hpDrain > HpDrain) HpDrain = Nearest(hpDrain);

            var heal = spread * (action.AddHp_MofaRate * fighter.mofa_atk + action.AddHp_BodyRate * fighter.body_atk);
            if (heal > Heal) Heal = Nearest(heal);
            var teamBuff = ShieldWorth(action, fighter);
            if (teamBuff > Heal) Heal = Nearest(teamBuff);

            Shield += Nearest(0.5f * (action.getMofaFixAtkRate() * fighter.max_mp) + 0.5f * (action.getBodyFixAtkRate() * fighter.max_mp));
        }
    }
}
