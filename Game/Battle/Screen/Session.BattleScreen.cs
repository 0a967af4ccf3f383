namespace Varnok;

public sealed partial class Session
{
    internal BattleWin? BattleScreen { get; set; }

    /// <summary>How the player fought last: by hand or not, and what a tap did.</summary>
    internal bool IsFightAutomatic { get; set; }
    internal int FightMode { get; set; }
}
