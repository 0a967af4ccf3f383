/*
 * Carries the computed effects of one action over to one target. genCalAtk lets Walk go through
 * them: MP, drains, buffs and shield payments change the fighters at once, while damage and
 * healing are only added up in Sums. After that come the critical factor, the shares of
 * protectors, a new team shield and last the target's HP. In a watched fight the totals go on to
 * the fight as a BattleHit. Both fighters must already have their BattleRoleC.
 */
namespace Varnok;

/// <summary>Applies what an action does to a target: HP, MP, buffs, shields.</summary>
public static class MB_Calculate
{
    /// <summary>What the attacker's action does to a target. Nothing has changed yet.</summary>
    public static BattleOneResult getCalAtk(BattleRoleData _atk, BattleRoleData _def) =>
        _atk.m_oBRDA!.m_oNowAction.getEffectOneRole(_def);

    /// <summary>Lets it happen.</summary>
    public static BattleOneResult genCalAtk(BattleRoleData _atk, BattleRoleData _def, BattleOneResult result)
    {
        var (attacker, defender) = (_atk.m_oBRC!, _def.m_oBRC!);
        var isWatched = attacker.m_oInitMB.Watcher != null;
        if (isWatched) // what he drains comes to him when the blow lands, too
        {
            // Has to come before Walk, which already changes HP and MP of both.
            attacker.Await();
            defender.Await();
        }
        var sums = Walk(_atk, _def, result);
        // Waits until Walk is through, because the critical mark may come after the damage it
        // raises. With an added rate of 30 the factor is 0.3 + 1.2 = 1.5: 100 becomes 150, and
        // healing of -100 becomes -150. Drains and MP keep their values.
        if (sums.IsCritical)
        {
            sums.Body = (int)((_atk.m_uBaoJiAddRate / 100f + 1.2f) * sums.Body);
            sums.Mofa = (int)((_atk.m_uMofaBaoJiAddRate / 100f + 1.2f) * sums.Mofa);
        }
        var protectors = Protect(defender, result, isWatched);
        RaiseShield(attacker, sums.TeamShield);
        // What Walk has done stays done; only the HP step, which would change nothing, and the hit
        // are left out.
        if (sums is { Body: 0, Mofa: 0, TeamShield: 0, AddMP: 0 } && protectors.Count == 0)
        {
            if (!isWatched) return result;
            attacker.Landed(); // there is nothing to see
            defender.Landed();
            return result;
        }

        // Healing is negative here: at 80 of 100 HP, -50 is cut to 80 - 100 = -20. Damage is
        // positive and passes unchanged. The hit shows the cut value.
        sums.Body = Math.Max(sums.Body, _def.hp - _def.max_hp); // nobody gets back what he hasn't lost
        _def.SetHP(_def.hp - sums.Body - sums.Mofa);
        // Strike may call the watcher without asking whether there is one, hence the condition.
        if (isWatched) attacker.m_oInitMB.Strike(sums.ToHit(attacker, defender, protectors));
        return result;
    }

    /// <summary>
    /// Goes through the effects in their order. What the attacker gains and what shields pay happens here.
    /// </summary>
    static Sums Walk(BattleRoleData attacker, BattleRoleData defender, BattleOneResult result)
    {
        var sums = new Sums();
        // Order counts: hp_add replaces the Body gathered so far, and each gain starts from what
        // earlier ones left.
        foreach (var (kind, effects) in result.m_dicResult)
            foreach (var effect in effects)
                Apply(kind, effect.value, ref sums, attacker, defender);
        return sums;
    }

    /// <summary>
    /// Sums is a struct: without ref the additions would be lost with the copy.
    /// </summary>
    static void Apply(RE_Type kind, int value, ref Sums sums, BattleRoleData attacker, BattleRoleData defender)
    {
        switch (kind)
        {
            case RE_Type.hp_sub_body: sums.Body += value; break;
            case RE_Type.hp_sub_mofa: sums.Mofa += value; break;
            case RE_Type.hp_add: sums.Body = -value; break;
            case RE_Type.mp_add: sums.AddMP += Gain(defender.SetMP, defender.mp, value, defender.max_mp); break;
            case RE_Type.absorb_hp_add: sums.DrainedHP += Gain(attacker.SetHP, attacker.hp, value, attacker.max_hp); break;
            case RE_Type.absorb_mp_add: sums.DrainedMP += Gain(attacker.SetMP, attacker.mp, value, attacker.max_mp); break;
            case RE_Type.absorb_bodyAtk or RE_Type.absorb_mofaAtk: sums.Absorbed += value; break;
            case RE_Type.mp_sub4NG: defender.SetMP(defender.mp - value); break;
            case RE_Type.buff_t_absorb_Body or RE_Type.buff_t_absorb_Mofa:
                // Counted twice on purpose of display: ByTeamShield is the part of Absorbed that
                // the side's shield paid.
                sums.Absorbed += value;
                sums.ByTeamShield += value;
                defender.getTeamBuff()?.SubZhenQi(value);
                break;
            case RE_Type.buff_晕眩: sums.Lay(defender, "晕眩"); break;
            case RE_Type.buff_减速: sums.Lay(defender, "减速"); break;
            case RE_Type.暴击: sums.IsCritical = true; break;
            case RE_Type.聚灵: sums.TeamShield += value; break;
            case RE_Type.SubNG_LV: break; // inner arts keep their level while a fight lasts
            default: throw new ArgumentOutOfRangeException(nameof(kind), kind, "Nothing says what this effect does. Add it here.");
        }
    }

    /// <summary>Adds up to the most that somebody can hold; answers how much that was.</summary>
    static int Gain(Action<int> set, int now, int value, int most)
    {
        // At 90 of 100 a value of 30 gives 10. Whoever is full gets 0, and the setter isn't
        // called.
        var gained = Math.Max(Math.Min(value, most - now), 0);
        if (gained > 0) set(now + gained);
        return gained;
    }

    /// <summary>Companions who stepped in take their share. Whoever fell meanwhile takes none.</summary>
    static List<BRC_Protect> Protect(BattleRoleC defender, BattleOneResult result, bool isWatched)
    {
        List<BRC_Protect> protectors = [];
        foreach (var (key, effects) in result.m_dic_protect)
        {
            // The share of a skipped protector is dropped here, not handed back to the defender.
            if (defender.m_oInitMB.getBR(key) is not { } protector || protector.m_oBRD.getIsDead()) continue;
            var one = new BRC_Protect(protector, Sum(RE_Type.hp_sub_body), Sum(RE_Type.hp_sub_mofa), Sum(RE_Type.mp_sub4NG));
            protectors.Add(one);
            if (isWatched) protector.Await();
            protector.m_oBRD.SetMP(protector.m_oBRD.mp - one.m_oSubMP);
            // A share below zero counts as none, so stepping in heals nobody.
            protector.m_oBRD.SetHP(protector.m_oBRD.hp - Math.Max(0, one.m_uBody + one.m_uMofa));

            int Sum(RE_Type kind) => effects.TryGetValue(kind, out var all) ? all.Sum(effect => effect.value) : 0;
        }
        return protectors;
    }

    static void RaiseShield(BattleRoleC attacker, int value)
    {
        if (value != 0) attacker.m_oInitMB.getRecData().addTeamBuff(attacker.getIsLeft(), value, false);
    }

    /// <summary>What all effects on one target come to.</summary>
    struct Sums()
    {
        /// <summary>
        /// Body and Mofa are positive for damage, negative for healing; ToHit turns the signs
        /// round, so 30 damage is shown as -30.
        /// </summary>
        public int Body, Mofa, AddMP, DrainedHP, DrainedMP, Absorbed, ByTeamShield, TeamShield;
        public bool IsCritical;
        /// <summary>
        /// Exists only after new Sums(); default(Sums) would leave it null, and Lay would fail.
        /// </summary>
        readonly List<string> buffs = [];

        public readonly void Lay(BattleRoleData defender, string buff)
        {
            buffs.Add(buff);
            defender.m_oBRC!.addBuff(buff);
        }

        public readonly BattleHit ToHit(BattleRoleC attacker, BattleRoleC defender, List<BRC_Protect> protectors) => new()
        {
            Attacker = attacker,
            Defender = defender,
            Action = attacker.getNowAction(),
            Body = -Body,
            Mofa = -Mofa,
            AddMP = AddMP,
            IsCritical = IsCritical,
            Absorbed = Absorbed,
            ByTeamShield = ByTeamShield,
            DrainedHP = DrainedHP,
            DrainedMP = DrainedMP,
            Protectors = protectors,
            Buffs = buffs,
            TeamShield = TeamShield,
        };
    }
}
