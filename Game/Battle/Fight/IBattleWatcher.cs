namespace Varnok;

/// <summary>Whoever shows a fight, or counts in it. What it is told has already happened.</summary>
public interface IBattleWatcher
{
    /// <summary>Everybody stands in his place.</summary>
    void Began(MB_InitAction fight) { }

    /// <summary>A fighter of the player's is due, and the player chooses (<see cref="MB_InitAction.Turn"/>).</summary>
    void Ready(BattleRoleC fighter) { }

    /// <summary>A blow or a spell begins; it lands after <see cref="BattleHit.Flight"/>.</summary>
    void Strikes(BattleHit hit) { }

    /// <summary>It has landed.</summary>
    void Lands(BattleHit hit) { }

    /// <summary>Somebody says something, until the blow has landed.</summary>
    void Says(BattleRoleC fighter, string words) { }

    /// <summary>HP and MP that came back before an action.</summary>
    void Regains(BattleRoleC fighter, int hp, int mp) { }

    /// <summary>A line for the log, with its colours.</summary>
    void Tells(string line) => ManagerBattle.GI().addText(line);

    /// <summary>It is over, and the last blow has landed.</summary>
    void Over(MB_InitAction fight) { }
}
