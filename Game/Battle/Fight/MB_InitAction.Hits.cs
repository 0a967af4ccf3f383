namespace Varnok;

/// <summary>Blows and spells on their way. Their damage is done already; spectators see it when they land.</summary>
public sealed partial class MB_InitAction
{
    readonly List<BattleHit> hits = [];

    internal void Strike(BattleHit hit)
    {
        hits.Add(hit);
        if (isAtOnce) return;
        Watcher!.Strikes(hit);
        hit.Speak();
    }

    /// <summary>In a hurried fight the blows of one action land together, as soon as all of them are struck.</summary>
    internal void LandAtOnce()
    {
        if (!isAtOnce) return;
        foreach (var hit in hits) hit.Land();
        hits.Clear();
    }

    /// <summary>He has said something about a blow that is still on its way.</summary>
    internal bool IsSpeaking(BattleRoleC fighter) => hits.Exists(hit => hit.Speakers.Contains(fighter));

    void LandHits()
    {
        for (var i = 0; i < hits.Count; i++)
            if (hits[i].Fly()) Land(hits[i--]);
        TellEnd();
    }

    /// <summary>What was seen to begin is seen to end, before everything else happens at once.</summary>
    void LandAll()
    {
        while (hits.Count > 0) Land(hits[0]);
    }

    void Land(BattleHit hit)
    {
        hits.Remove(hit);
        hit.Land();
        Watcher!.Lands(hit);
    }
}
