namespace Varnok.Tools;

/// <summary>What somebody may have in mind when he is due.</summary>
public static class FightIdeas
{
    /// <summary>Below this part of their health companions need help.</summary>
    const float Hurting = 0.5f;

    /// <summary>Whatever hurts most, on whoever is nearest to falling.</summary>
    public static (BR_BaseAction Technique, BattleRoleC Target) Hurt(PlayerTurn turn) => Hurt(turn, Others(turn).MinBy(other => other.getD().hp)!);

    /// <summary>The same blow as always, on whoever the fight is about.</summary>
    public static (BR_BaseAction Technique, BattleRoleC Target) Blows(PlayerTurn turn) => Habit(turn, isSpell: false);

    /// <summary>The same spell as always.</summary>
    public static (BR_BaseAction Technique, BattleRoleC Target) Spells(PlayerTurn turn) => Habit(turn, isSpell: true);

    static (BR_BaseAction Technique, BattleRoleC Target) Habit(PlayerTurn turn, bool isSpell)
    {
        var first = Others(turn).MinBy(other => other.getD().m_uIdx)!;
        return Find(turn, technique => technique is { isTargetSameTeam: false, isTargetSelf: false } && technique.isMoFaAction == isSpell) is { } usual
            ? (usual, first) : Hurt(turn, first);
    }

    /// <summary>First something that the blows of the others break on, and again when it is used up.</summary>
    public static (BR_BaseAction Technique, BattleRoleC Target) Cover(PlayerTurn turn) => Cover(turn, Heal);

    /// <summary>Covers, and strikes those who help the others.</summary>
    public static (BR_BaseAction Technique, BattleRoleC Target) All(PlayerTurn turn) => Cover(turn, Helpers);

    static (BR_BaseAction Technique, BattleRoleC Target) Cover(PlayerTurn turn, Func<PlayerTurn, (BR_BaseAction Technique, BattleRoleC Target)> otherwise) =>
        turn.Fighter.getD().getTeamBuff() is not { m_uZhenQi: > 0 } && Find(turn, IsCover) is { } cover ? (cover, turn.Fighter) : otherwise(turn);

    /// <summary>Sees to those who are badly hurt.</summary>
    public static (BR_BaseAction Technique, BattleRoleC Target) Heal(PlayerTurn turn)
    {
        var worst = turn.Fighter.m_oInitMB.getRoles(turn.Fighter.getIsLeft(), true).MinBy(Health)!;
        return Health(worst) < Hurting && Find(turn, IsHelp) is { } help ? (help, help.isTargetSelf ? turn.Fighter : worst) : Hurt(turn);
    }

    /// <summary>Whoever is strongest must not get a turn.</summary>
    public static (BR_BaseAction Technique, BattleRoleC Target) Bind(PlayerTurn turn)
    {
        var strongest = Others(turn).MaxBy(other => other.m_oInitData.getFT())!;
        return strongest.m_dicBuff.Count == 0 && Find(turn, IsBond) is { } bond ? (bond, strongest) : Hurt(turn);
    }

    /// <summary>Those first who heal and cover the others.</summary>
    public static (BR_BaseAction Technique, BattleRoleC Target) Helpers(PlayerTurn turn) =>
        Hurt(turn, Others(turn).OrderBy(other => !other.getD().m_oBRDA!.getAllActions().Exists(art => IsHelp(art) || IsCover(art))).ThenBy(other => other.getD().hp).First());

    public static bool IsCover(BR_BaseAction art) => art.m_sTeamBuff is { Length: > 0 };

    public static bool IsHelp(BR_BaseAction art) => art.m_fAddHp_MofaRate + art.m_fAddHp_BodyRate > 0;

    public static bool IsBond(BR_BaseAction art) => art.m_fBuff_YunXuanRate + art.m_fBuff_JianSuRate > 0;

    static List<BattleRoleC> Others(PlayerTurn turn) => turn.Fighter.m_oInitMB.getRoles(!turn.Fighter.getIsLeft(), true);

    static float Health(BattleRoleC fighter) => (float)fighter.getD().hp / fighter.getD().max_hp;

    static BR_BaseAction? Find(PlayerTurn turn, Predicate<BR_BaseAction> isWanted) =>
        turn.Techniques.FirstOrDefault(technique => PlayerTurn.CanPay(technique) && isWanted(technique));

    static (BR_BaseAction Technique, BattleRoleC Target) Hurt(PlayerTurn turn, BattleRoleC target)
    {
        var attacks = turn.Techniques.Where(technique => PlayerTurn.CanPay(technique) && technique is { isTargetSameTeam: false, isTargetSelf: false });
        return (attacks.MaxBy(technique => Calculate.Harm(turn.Fighter.getD(), target.getD(), technique))!, target);
    }
}
