namespace Varnok;

public static partial class Calculate
{
    /// <summary>Physical damage of an action, at least 1.</summary>
    public static int getBodyAtk(BattleRoleData _atk, BattleRoleData _def, BR_BaseAction _atkAction,
        BattleOneResult _result, float rate, bool isTeamBuff)
    {
        var damage = Damage(_atk, _def, _atkAction.BodyAtk_BodyRate, _atkAction.BodyAtk_MofaRate, rate);
        return Math.Max(getFixBodyAtkValue(damage, _atk, _def, _atkAction, _result, isTeamBuff), 1);
    }

    /// <summary>Spell damage of an action; at least 1 when it is a spell at all.</summary>
    public static int getMofaAtk(BattleRoleData _atk, BattleRoleData _def, BR_BaseAction _atkAction,
        BattleOneResult _result, float rate, bool isTeamBuff)
    {
        var damage = Damage(_atk, _def, _atkAction.MofaAtk_BodyRate, _atkAction.MofaAtk_MofaRate, rate);
        damage = getFixMofaAtkValue(damage, _atk, _def, _atkAction, _result, isTeamBuff);
        return damage <= 0 && (_atkAction.MofaAtk_BodyRate > 0 || _atkAction.MofaAtk_MofaRate > 0) ? 1 : damage;
    }

    /// <summary>What a strike would do to somebody as both stand there now, if nobody steps in.</summary>
    public static int Harm(BattleRoleData attacker, BattleRoleData target, BR_BaseAction strike) =>
        (strike.m_fBodyAtk_BodyRate + strike.m_fBodyAtk_MofaRate > 0 ? getBodyAtk(attacker, target, strike, new(), 1, true) : 0)
        + getMofaAtk(attacker, target, strike, new(), 1, true);

    static int Damage(BattleRoleData attacker, BattleRoleData defender, float perBody, float perSpell, float rate)
    {
        var body = Math.Max(0, attacker.body_atk - defender.body_def);
        var spell = Math.Max(0, attacker.mofa_atk - defender.mofa_def);
        return Nearest((Nearest(perBody * body) + Nearest(perSpell * spell)) * rate);
    }

    /// <summary>
    /// Physical damage that is left behind the shield of the side and the inner arts of the defender.
    /// </summary>
    public static int getFixBodyAtkValue(int _v, BattleRoleData _atk, BattleRoleData _def, BR_BaseAction _atkAction,
        BattleOneResult _result, bool isTeamBuff)
    {
        if (isTeamBuff && _def.getTeamBuff() is { } shield) _v = shield.getFixValue(_v, _result, true);
        if (_def.m_oBRDA == null) return _v;
        foreach (var (_, art) in _def.m_oBRDA.m_dicAction)
            _v = art.getFixBodyAtkValue(_v, _result, _atk, _def, _atkAction);
        return _v;
    }

    /// <summary>The same for spell damage.</summary>
    public static int getFixMofaAtkValue(int _v, BattleRoleData _atk, BattleRoleData _def, BR_BaseAction _atkAction,
        BattleOneResult _result, bool isTeamBuff)
    {
        if (isTeamBuff && _def.getTeamBuff() is { } shield) _v = shield.getFixValue(_v, _result, false);
        if (_def.m_oBRDA == null) return _v;
        foreach (var (_, art) in _def.m_oBRDA.m_dicAction)
            _v = art.getFixMofaAtkValue(_v, _result, _atk, _def, _atkAction);
        return _v;
    }

    public static int getNG_SubLV(BattleRoleData _atk, BattleRoleData _def, BR_BaseAction _atkAction) =>
        _atkAction.m_uSubNG_LV;
}
