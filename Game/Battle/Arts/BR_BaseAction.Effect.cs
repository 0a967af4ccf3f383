namespace Varnok;

/// <summary>
/// What one use of an action does to one target. Nothing changes yet, and the order of the draws is fixed.
/// </summary>
public partial class BR_BaseAction
{
    /// <summary>The part of a blow that companions take who step in, and what is left for the target.</summary>
    const float ProtectorsPart = 0.6f, TargetsPart = 1 - ProtectorsPart;

    const int LeastStunChance = 30, BestStunChance = 80;

    public virtual BattleOneResult getEffectOneRole(BattleRoleData _br)
    {
        var attacker = m_oData!;
        var result = new BattleOneResult { sAtkRole = attacker.getD_Name(), sDefRole = _br.getD_Name(), isCheckWH = KV.isAbove };
        if (isBR_BaoJi) result.Add(RE_Type.暴击, 1);
        AddDamage(result, attacker, _br, CallProtectors(result, attacker, _br) ? TargetsPart : 1);
        if (m_sTeamBuff == "聚灵阵") result.Add(RE_Type.聚灵, ShieldStrength(attacker));
        if (Buff_YunXuanRate > 0 && Succeeds(attacker, StunChance(attacker, _br))) result.Add(RE_Type.buff_晕眩, 1);
        if (m_fBuff_JianSuRate > 0 && Succeeds(attacker, (int)(m_fBuff_JianSuRate * 100)))
            result.Add(RE_Type.buff_减速, 1);
        if (m_uSubNG_LV >= 1) result.Add(RE_Type.SubNG_LV, Calculate.getNG_SubLV(attacker, _br, this));
        if (m_fAddHp_BodyRate > 0 || m_fAddHp_MofaRate > 0) result.Add(RE_Type.hp_add, getAddHP(attacker));
        if (m_fAddMp_MaxRate > 0) result.Add(RE_Type.mp_add, getAddMP(attacker));
        return result;
    }

    static bool Succeeds(BattleRoleData attacker, int percent) => attacker.m_oBRC!.m_oInitMB.Succeeds(percent);

    void AddDamage(BattleOneResult result, BattleRoleData attacker, BattleRoleData target, float part)
    {
        if (attacker.mofa_atk >= 1)
        {
            var spell = Calculate.getMofaAtk(attacker, target, this, result, part, true);
            result.Add(RE_Type.hp_sub_mofa, spell);
            result.Add(RE_Type.absorb_hp_add, (int)(AbsorbHPMofaRate * spell));
            result.Add(RE_Type.absorb_mp_add, (int)(AbsorbMPMofaRate * spell));
        }
        if (m_fBodyAtk_BodyRate <= 0 && m_fBodyAtk_MofaRate <= 0) return;
        var blow = Calculate.getBodyAtk(attacker, target, this, result, part, true);
        result.Add(RE_Type.hp_sub_body, blow);
        result.Add(RE_Type.absorb_hp_add, (int)(AbsorbHPBodyRate * blow));
        result.Add(RE_Type.absorb_mp_add, (int)(AbsorbBodyMPRate * blow));
    }

    /// <summary>
    /// Companions of the target may step in and take most of it, as long as he stands. Everybody draws, also those who cannot move.
    /// </summary>
    bool CallProtectors(BattleOneResult result, BattleRoleData attacker, BattleRoleData target)
    {
        if (isTargetSameTeam || target.getIsDead()) return false;
        List<BattleRoleData>? protectors = null;
        foreach (var companion in attacker.m_oBRC!.m_oInitMB.getRoles(target.m_bIsLeft, true))
            if (companion.m_oBRD != target && Succeeds(attacker, companion.m_oBRD.m_uProtectRate) && companion.m_oBRD.m_fSpeed != 0)
                (protectors ??= []).Add(companion.m_oBRD);
        if (protectors == null) return false;
        foreach (var protector in protectors)
            result.m_dic_protect[protector.getD_Name()] = ShareOf(protector, attacker, ProtectorsPart / protectors.Count);
        return true;
    }

    OrderedDictionary<RE_Type, List<roleEffect>> ShareOf(BattleRoleData protector, BattleRoleData attacker, float part)
    {
        var taken = new BattleOneResult { isCheckWH = KV.isAbove };
        var blow = Calculate.getBodyAtk(attacker, protector, this, taken, part, false);
        var spell = Calculate.getMofaAtk(attacker, protector, this, taken, part, false);
        var share = new BattleOneResult();
        share.Add(RE_Type.mp_sub4NG, taken.Sum(RE_Type.mp_sub4NG));
        share.Add(RE_Type.hp_sub_body, blow);
        share.Add(RE_Type.hp_sub_mofa, spell);
        return share.m_dicResult;
    }

    /// <summary>
    /// A shield takes half of each hit, so more than the health behind it would never be used. Tending a full one still shows.
    /// </summary>
    int ShieldStrength(BattleRoleData attacker)
    {
        var standing = attacker.m_oBRC!.m_oInitMB.getRoles(attacker.m_bIsLeft, true).Count;
        var strength = (int)((isBR_BaoJi ? 1.5f : 1) * (getTeamBuffQiangDu() * attacker.mofa_atk / standing));
        return Math.Min(strength, Math.Max(RoomInShield(attacker), 1));
    }

    /// <summary>How much more a side's shield can hold.</summary>
    internal static int RoomInShield(BattleRoleData one) =>
        one.m_oBRC!.m_oInitMB.getRoles(one.m_bIsLeft, true).Sum(fighter => fighter.m_oBRD.max_hp) - (one.getTeamBuff()?.m_uZhenQi ?? 0);

    /// <summary>The better spirit sense stuns more easily.</summary>
    int StunChance(BattleRoleData attacker, BattleRoleData target)
    {
        var advantage = (attacker.ShenShiQD - target.ShenShiQD_FY) / 10;
        return (int)Math.Clamp(LeastStunChance + Buff_YunXuanRate * advantage, 0, BestStunChance);
    }
}
