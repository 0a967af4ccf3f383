namespace Varnok;

/// <summary>How time passes in a fight.</summary>
public sealed partial class MB_InitAction
{
    /// <summary>After each action everybody holds his breath: 1.35 seconds at the usual pace.</summary>
    const int PauseSteps = 81;

    /// <summary>Steps after which nobody expects anybody to move any more.</summary>
    const int LastStep = 100_000;

    readonly List<BattleRoleC> inOrder;
    int pauseLeft, next;
    bool isAtOnce;

    /// <summary>The choice that the player has to make; null when it isn't his turn.</summary>
    public PlayerTurn? Turn { get; private set; }

    /// <summary>The player's fighters choose for themselves. It can be switched at any time.</summary>
    public bool IsAutomatic
    {
        get;
        set
        {
            field = value;
            if (value) Turn?.DecideAlone();
            else isAtOnce = false; // whoever takes over a hurried fight sees his blows again
        }
    }

    /// <summary>The player chooses for nobody.</summary>
    internal bool IsLeftToItself => isAtOnce || IsAutomatic;

    /// <summary>A sixtieth of a second.</summary>
    public void Step()
    {
        LandHits();
        if (isAtOnce && IsLed) CatchUp();
        else if (pauseLeft > 0) pauseLeft--;
        else if (Awaited != null) StepAwaited(Awaited);
        else if (!IsOver && Turn == null) Advance();
    }

    /// <summary>Everything that is left, at once.</summary>
    public void Finish()
    {
        LandAll();
        isAtOnce = true;
        if (IsLed)
        {
            IsAutomatic = true; // the server says when it is over
            return;
        }
        Turn?.DecideAlone();
        for (var step = 0; !IsOver && step < LastStep; step++) Advance();
        if (!IsOver) battleEnd(HasMoreHealth());
        TellEnd();
    }

    /// <summary>
    /// Everybody's action value grows, until somebody is due. Those behind him have their step after his action: otherwise
    /// whoever stands first would be the fastest.
    /// </summary>
    void Advance()
    {
        while (next < inOrder.Count)
            if (inOrder[next++].Step()) return;
        next = 0;
    }

    internal void Pause()
    {
        (Turn, Awaited, hasChosen) = (null, null, false);
        pauseLeft = (int)(PauseSteps / KV.GI().BattlePace);
    }

    /// <summary>Hands the turn to the player, if the fighter is his and he is there to take it.</summary>
    internal bool WaitsForPlayer(BattleRoleC fighter)
    {
        if (WaitsForWord(fighter)) return true;
        if (!fighter.isPlayerC() || Watcher == null || isAtOnce || IsAutomatic || record.bIsLoadRecData) return false;
        Turn = new PlayerTurn(fighter);
        Watcher.Ready(fighter);
        return true;
    }
}
