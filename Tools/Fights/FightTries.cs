namespace Varnok.Tools;

/// <summary>How a fight would go in other hands: the same people meet again and again.</summary>
public static class FightTries
{
    const int Tries = 12;

    /// <summary>Hands with an idea each, and the arts that they would have made ready for it.</summary>
    static readonly (FightHand Hand, Predicate<BR_BaseAction>? Wants)[] hands =
    [
        (FightHand.Automatic, null),
        (FightHand.Good, null),
        (FightHand.Good with { Name = "covers", Idea = FightIdeas.Cover }, FightIdeas.IsCover),
        (FightHand.Good with { Name = "heals", Idea = FightIdeas.Heal }, FightIdeas.IsHelp),
        (FightHand.Good with { Name = "binds", Idea = FightIdeas.Bind }, FightIdeas.IsBond),
        (FightHand.Good with { Name = "helpers first", Idea = FightIdeas.Helpers }, null),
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
        var again = new MB_RecData { m_aryRunRoleD = [.. fight.m_aryInitRoleD.Select(fighter => fighter.clone())], m_sFengShui = fight.m_sFengShui };
        foreach (var (isLeft, shield) in fight.m_dicTeamBuff ?? []) again.addTeamBuff(shield.name, isLeft, shield.m_uinitZQ, isAddInit: true);
        if (wants != null) MakeReady(again.m_aryRunRoleD[0], wants);
        return again;
    }

    /// <summary>An art that he knows takes the place of one that he could choose.</summary>
    static void MakeReady(BattleRoleData hero, Predicate<BR_BaseAction> wants)
    {
        PDWuGongData[] arts = [.. hero.m_dicPD_WG.Values.Where(art => ManageWuGong.GI().getBRByName(art.lsName) is { } known && wants(known)).OrderBy(art => art.idx)];
        if (arts is not [{ idx: >= M_PData.ChosenSlots } wanted, ..]) return;
        hero.m_dicPD_WG = new(hero.m_dicPD_WG.Select(one => new KeyValuePair<string, PDWuGongData>(one.Key, Moved(one.Value))));

        PDWuGongData Moved(PDWuGongData art) => art == wanted ? At(art, M_PData.ChosenSlots - 1) : art.idx == M_PData.ChosenSlots - 1 ? At(art, wanted.idx) : art;

        static PDWuGongData At(PDWuGongData art, int slot) => new(art.lsName, art.lsLV, art.id, slot);
    }
}
