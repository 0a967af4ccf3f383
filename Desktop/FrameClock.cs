using Avalonia.Controls;

namespace Varnok.Desktop;

/// <summary>
/// Lets game time pass with the screen's pictures: sixty steps a second, whatever the screen's own rate.
/// </summary>
public sealed class FrameClock(TopLevel screen)
{
    TimeSpan last;
    double owed;

    /// <summary>Whose time passes; none while a game starts.</summary>
    public Stage? Stage { get; set; }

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
        owed += Math.Min((now - last).TotalSeconds, 0.1); // after a pause the game goes on, it does not race
        last = now;
        for (; owed >= Stage.StepSeconds; owed -= Stage.StepSeconds) Step();
    }
}
