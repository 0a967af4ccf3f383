using Avalonia.Controls;

namespace Varnok.Desktop;

/// <summary>
/// Lets game time pass with the screen's pictures: sixty steps a second, whatever the screen's own rate.
/// </summary>
public sealed class FrameClock(TopLevel screen)
{
    /// <summary>In seconds. Nobody draws a window that lies folded away.</summary>
    const double Pause = 5;

    TimeSpan last;
    double owed;

    /// <summary>Whose time passes; none while a game starts.</summary>
    public Stage? Stage { get; set; }

    /// <summary>Time passes only by <see cref="Step"/>, however long the screen takes.</summary>
    public bool IsByHand { get; set; }

    /// <summary>After the steps of a picture.</summary>
    public event Action? Stepped;

    public void Start() => screen.RequestAnimationFrame(now => { last = now; Frame(now); });

    /// <summary>One step by hand, for pictures and tests.</summary>
    public void Step()
    {
        Stage?.Step();
        Stepped?.Invoke();
    }

    void Frame(TimeSpan now)
    {
        screen.RequestAnimationFrame(Frame);
        if (IsByHand) return;
        double passed = (now - last).TotalSeconds;
        owed += Math.Min(passed, 0.1); // after a pause the game goes on, it does not race
        last = now;
        for (; owed >= Stage.StepSeconds; owed -= Stage.StepSeconds) Step();
        if (passed >= Pause) Stage?.GoOn();
    }
}
