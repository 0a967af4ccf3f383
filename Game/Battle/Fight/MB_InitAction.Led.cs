namespace Varnok;

/// <summary>
/// A fight of several players is led by a server. There it stops whenever somebody has to choose. In the players' games it is
/// the replay of a record that still grows, and stops where the record ends.
/// </summary>
public sealed partial class MB_InitAction
{
    Predicate<BattleRoleC>? isAsked;
    (string Fighter, int Seconds, bool IsOwn)? question;
    int questionSteps;
    bool hasChosen;

    /// <summary>Somebody who is due, and whose action is decided elsewhere.</summary>
    public BattleRoleC? Awaited { get; private set; }

    /// <summary>Takes what the player has chosen for his fighter, where a server leads.</summary>
    public Action<PlayerTurn>? Chosen { get; set; }

    /// <summary>Hears that this game can't follow the server any further.</summary>
    public Action? IsLost { get; set; }

    /// <summary>Seconds that whoever is due has left to choose; null when no server waits for him.</summary>
    public int? SecondsLeft =>
        IsAsked && !hasChosen ? Math.Max(0, question!.Value.Seconds - (int)(questionSteps * Stage.StepSeconds)) : null;

    /// <summary>The server waits for somebody, and here too he is due.</summary>
    bool IsAsked => question is { } asked && Awaited?.m_oBRD.getD_Name() == asked.Fighter;

    /// <summary>Somebody else has to choose.</summary>
    public bool IsWaiting => IsLed && Awaited != null && Turn == null && !hasChosen && !IsOver;

    /// <summary>A server leads this fight, and it runs still.</summary>
    public bool IsLed { get; }

    /// <summary>Goes on until somebody is due for whom a player chooses; null when it is over.</summary>
    public BattleRoleC? RunTo(Predicate<BattleRoleC> isAsked)
    {
        this.isAsked = isAsked;
        for (int step = 0; !IsOver && Awaited == null && step < LastStep; step++) Advance();
        if (!IsOver && Awaited == null) battleEnd(HasMoreHealth());
        return Awaited;
    }

    /// <summary>Whoever is due waits, if it isn't known yet what he does.</summary>
    bool WaitsForWord(BattleRoleC fighter)
    {
        if (isAsked?.Invoke(fighter) != true && !(IsLed && !HasWord)) return false;
        Awaited = fighter;
        return true;
    }

    /// <summary>The record knows how it goes on.</summary>
    bool HasWord => StepsDone < record.m_arySequenceAction.Count;

    /// <summary>The server waits for a choice.</summary>
    /// <param name="fighter">Whose it is.</param>
    /// <param name="seconds">How long it waits.</param>
    /// <param name="isOwn">It is this player who chooses.</param>
    public void Ask(string fighter, int seconds, bool isOwn)
    {
        question = (fighter, seconds, isOwn);
        questionSteps = 0;
    }

    /// <summary>
    /// Somebody is due. He acts as soon as the server has told what he does; until then the player may have to choose.
    /// </summary>
    void StepAwaited(BattleRoleC fighter)
    {
        if (HasWord) fighter.DoAction();
        else if (IsAsked)
        {
            if (Turn == null && question!.Value.IsOwn) Offer(fighter);
            questionSteps++;
            if (SecondsLeft == 0) Turn?.DecideAlone();
        }
    }

    /// <summary>The player joins it in its middle: what was done before is done, and not shown again.</summary>
    public bool IsBehind { get; set; }

    /// <summary>From now on he sees everything that happens.</summary>
    public void CatchUpOnce()
    {
        if (!IsBehind) return;
        LandAll(); // the first word of it may have come a moment before the others
        (IsBehind, isAtOnce) = (false, true);
        try { CatchUp(); }
        finally { isAtOnce = false; }
    }

    /// <summary>Everything that the server has told, without its pauses.</summary>
    void CatchUp()
    {
        for (int step = 0; !IsOver && step < LastStep; step++)
            if (Awaited == null) Advance();
            else
            {
                var fighter = Awaited;
                StepAwaited(fighter);
                if (Awaited == fighter) return;
            }
        TellEnd();
    }

    void Offer(BattleRoleC fighter)
    {
        fighter.m_oBRD.m_oBRDA!.genNowAction(false);
        fighter.getNowAction().updateTargetD(null);
        Turn = new PlayerTurn(fighter);
        if (IsAutomatic) Turn.DecideAlone();
        else Watcher!.Ready(fighter);
    }

    /// <summary>A choice was made: it happens, or the server hears of it.</summary>
    internal void Decide(BattleRoleC fighter)
    {
        if (!IsLed)
        {
            fighter.DoAction();
            return;
        }
        var turn = Turn!;
        (Turn, question, hasChosen) = (null, null, true);
        Chosen!(turn);
    }
}
