namespace Varnok.Tools;

/// <summary>What somebody may have in mind when he is due.</summary>
static class FightIdeas
{
    /// <summary>Whatever hurts most, on whoever is nearest to falling.</summary>
    public static (BR_BaseAction Technique, BattleRoleC Target) Hurt(PlayerTurn turn)
    {
        var target = turn.Fighter.m_oInitMB.getRoles(!turn.Fighter.getIsLeft(), true).MinBy(other => other.getD().hp)!;
        var attacks = turn.Techniques.Where(technique => PlayerTurn.CanPay(technique) && technique is { isTargetSameTeam: false, isTargetSelf: false });
        return (attacks.MaxBy(technique => Damage(turn.Fighter.getD(), target.getD(), technique))!, target);
    }

    static int Damage(BattleRoleData me, BattleRoleData target, BR_BaseAction technique)
    {
        var (body, spell) = (technique.BodyAtk_BodyRate + technique.BodyAtk_MofaRate > 0, technique.MofaAtk_BodyRate + technique.MofaAtk_MofaRate > 0);
        return (body ? Calculate.getBodyAtk(me, target, technique, new(), 1, true) : 0) + (spell ? Calculate.getMofaAtk(me, target, technique, new(), 1, true) : 0);
    }
}
