namespace Varnok;

public sealed partial class Session
{
    /// <summary>Tells about a fighter whom the player looks at; the room that keeps the cards does it.</summary>
    internal Action<BattleRoleC> ObserveFighter { get; set; } = _ => { };

    /// <summary>How the player fought last: by hand or not, and what a tap did.</summary>
    internal bool IsFightAutomatic { get; set; }
    internal int FightMode { get; set; }
}
