namespace Varnok;

/// <summary>Blows and spells on their way. Their damage is done already; spectators see it when they land.</summary>
public sealed partial class MB_InitAction
{
    readonly List<BattleHit> hits = [];

    internal void Strike(BattleHit hit)
    {
        if (isAtOnce)
        {
            hit.Land();
            return;
        }
        hits.Add(hit);
        Watcher!.Strikes(hit);
        hit.Speak();
    }

    /// <summary>He has said something about a blow that is still on its way.</summary>
    internal bool IsSpeaking(BattleRoleC fighter) => hits.Exists(hit => hit.Speakers.Contains(fighter));

    void LandHits()
    {
        for (var i = 0; i < hits.Count; i++)
            if (hits[i].Fly()) Land(hits[i--]);
        TellEnd();
    }

    void Land(BattleHit hit)
    {
        hits.Remove(hit);
        hit.Land();
        Watcher!.Lands(hit);
    }
}
