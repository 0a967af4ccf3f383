namespace Varnok;

/// <summary>The end of a battle that a card began.</summary>
/// <param name="IsWon">The player's side won.</param>
/// <param name="Place">Its place on the map; empty for none.</param>
/// <param name="Fighters">Who took part; nobody when strangers were fought.</param>
public sealed record BattleOutcome(bool IsWon, string Place, IReadOnlyList<CharacterBattleData> Fighters)
{
    /// <summary>Whom it was about; null for strangers.</summary>
    public CharacterBattleData? Opponent => Fighters.Count > 0 ? Fighters[0] : null;
}

/// <summary>A kind of battle, listed by the room that knows what it is about.</summary>
/// <param name="End">What its end brings.</param>
/// <param name="ShieldedSide">Which side has walls around it at a place: true for the left one, null for neither.</param>
public sealed record BattleKind(Action<BattleOutcome> End, Func<string, bool?>? ShieldedSide = null);
