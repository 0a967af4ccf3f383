namespace Varnok.Tools;

/// <summary>How a fight would go in other hands: the same people meet again and again.</summary>
public static class FightTries
{
    const int Tries = 12;

    /// <summary>Hands with an idea each, and the arts that they would have made ready for it.</summary>
    static readonly (FightHand Hand, Predicate<BR_BaseAction>? Wants)[] hands =
    [
        (FightHand.Automatic, null),
        (FightHand.Good with { Name = "blows alone", Idea = FightIdeas.Blows }, null),
        (FightHand.Good with { Name = "spells alone", Idea = FightIdeas.Spells }, null),
        (FightHand.Good, null),
        (FightHand.Good with { Name = "covers", Idea = FightIdeas.Cover }, FightIdeas.IsCover),
        (FightHand.Good with { Name = "heals", Idea = FightIdeas.Heal }, FightIdeas.IsHelp),
        (FightHand.Good with { Name = "binds", Idea = FightIdeas.Bind }, FightIdeas.IsBond),
        (FightHand.Good with { Name = "helpers first", Idea = FightIdeas.Helpers }, null),
        (FightHand.Good with { Name = "all of it", Idea = FightIdeas.All }, FightIdeas.IsCover),
    ];

    public static IEnumerable<string> Hands => hands.Select(one => one.Hand.Name);

    /// <summary>The part of the fights that each hand wins, in the order of <see cref="Hands"/>.</summary>
    public static double[] Of(MB_RecData fight)
    {
        var last = Session.Current.LastTechnique;
        double[] won = [.. hands.Select(one => Enumerable.Range(0, Tries).Count(seed => one.Hand.Wins(Again(fight, one.Wants), seed)) / (double)Tries)];
        Session.Current.LastTechnique = last;
        return won;
    }

    static MB_RecData Again(MB_RecData fight, Predicate<BR_BaseAction>? wants)
    {
        var again = new MB_RecData { m_aryRunRoleD = [.. fight.m_aryInitRoleD.Select(Rested)], m_sFengShui = fight.m_sFengShui };
        foreach (var (isLeft, shield) in fight.m_dicTeamBuff ?? []) again.addTeamBuff(isLeft, shield.m_uinitZQ, isAddInit: true);
        if (wants != null) MakeReady(again.m_aryRunRoleD[0], wants);
        return again;
    }

    /// <summary>Whoever means to win sleeps before.</summary>
    static BattleRoleData Rested(BattleRoleData fighter)
    {
        var rested = fighter.clone();
        (rested.hp, rested.mp) = (rested.max_hp, rested.max_mp);
        return rested;
    }

    /// <summary>Of what he knows he takes along the cheapest art that serves his idea, and his best blow.</summary>
    static void MakeReady(BattleRoleData hero, Predicate<BR_BaseAction> wants)
    {
        var known = hero.m_dicPD_WG.Keys.Select(ManageWuGong.GI().getBRByName).OfType<BR_BaseAction>().ToArray();
        if (known.Where(art => wants(art)).MinBy(art => art.m_uSubMp) is not { } idea) return;
        var blow = known.Where(art => art != idea && !art.isTargetSameTeam).MaxBy(art => art.m_fBodyAtk_BodyRate * hero.body_atk + art.m_fMofaAtk_MofaRate * hero.mofa_atk);
        hero.m_dicPD_WG = new(hero.m_dicPD_WG.Where(one => !one.Value.IsChoice && one.Key != idea.m_sName && one.Key != blow?.m_sName));
        Place(idea, 0);
        if (blow != null) Place(blow, 1);

        void Place(BR_BaseAction art, int slot) => hero.m_dicPD_WG[art.m_sName] = new(art.m_sName, 1, art.fA_ID, slot);
    }
}
