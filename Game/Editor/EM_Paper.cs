namespace Varnok;

/// <summary>A sheet at the right of the desk on which its maker writes. Nothing that isn't saved goes without a question.</summary>
public abstract class EM_Paper : TopWinBase
{
    /// <summary>Something stands there that nobody has saved.</summary>
    internal abstract bool IsChanged { get; }

    /// <summary>Saves it and closes; when it is refused it stays open.</summary>
    internal abstract void Save();

    /// <summary>What comes after the sheet that is just being saved; whoever asks something more before that passes it on.</summary>
    internal Action? TurnedTo { get; private set; }

    /// <summary>What was written goes, or is saved, only by a tap on the word for it. Whoever taps beside them writes on.</summary>
    /// <param name="then">What comes once the sheet is closed.</param>
    internal void AskToSave(Action? then = null) => UIManage.GI().ShowConfirmWin("写下的还没有保存。\n（还想接着写，点旁边。）", () =>
    {
        TurnedTo = then;
        Save();
        TurnedTo = null;
        if (IsDestroyed) then?.Invoke();
    }, () =>
    {
        Remove();
        then?.Invoke();
    }, "保存", "不要了").MayWait = true;

    protected void Leave()
    {
        if (IsChanged) AskToSave();
        else Remove();
    }

    public override void Back() => Leave();
}
