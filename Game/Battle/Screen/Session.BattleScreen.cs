namespace Varnok;

public sealed partial class Session
{
    internal BattleWin? BattleScreen { get; set; }
}
