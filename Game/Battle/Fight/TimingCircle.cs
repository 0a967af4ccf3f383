namespace Varnok;

/// <summary>
/// The circle that closes on a ring. Who taps while they meet keeps a critical hit, or a piece of ore.
/// Too early or too late ends it at once.
/// </summary>
public sealed class TimingCircle
{
    /// <summary>The circle meets the ring, and the ring's own way from there to its end.</summary>
    public const float Meets = 0.5f, RingTime = 0.35f;

    const float Opens = 0.83f * Meets, RingOpen = 0.5f * RingTime;

    int steps;
    float ringFrom = Meets;

    /// <summary>Since it appeared.</summary>
    public float Seconds => steps * Stage.StepSeconds;

    /// <summary>When it was hit; null as long as it wasn't.</summary>
    public float? HitAt { get; private set; }

    public bool IsHit => HitAt != null;

    /// <summary>Closed, for better or worse.</summary>
    public bool IsOver { get; private set; }

    /// <summary>A tap counts now.</summary>
    public bool CanTap => !IsOver && Seconds >= Opens && Seconds < ringFrom + RingOpen;

    /// <summary>A sixtieth of a second.</summary>
    public void Step()
    {
        if (IsOver) return;
        steps++;
        IsOver = Seconds >= ringFrom + RingTime;
    }

    public void Tap()
    {
        if (IsOver) return;
        if (!CanTap || IsHit)
        {
            IsOver = true;
            return;
        }
        HitAt = Seconds;
        ringFrom = Math.Min(ringFrom, Seconds);
    }
}
