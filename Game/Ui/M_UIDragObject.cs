namespace Varnok;

/// <summary>
/// Moves something by hand: it follows the finger, goes on for a while when it is let go, and comes back inside its
/// borders.
/// </summary>
/// <param name="owner">Its time runs there.</param>
/// <param name="moved">Hears where it lies now.</param>
public sealed class M_UIDragObject(Window owner, Action<float, float> moved)
{
    /// <summary>How quickly a push is lost, and a border pulls back; both a second.</summary>
    const float Friction = 9, Pull = 12;
    /// <summary>What each movement of the finger adds to the push.</summary>
    const float Push = 14;
    /// <summary>Slower is at rest.</summary>
    const float AtRest = 0.002f;

    (float X, float Y) place, momentum;

    /// <summary>Where it may come to rest.</summary>
    public (float Left, float Bottom, float Right, float Top) Borders { get; set; }

    /// <summary>A finger holds it.</summary>
    public bool IsPressed { get; private set; }

    /// <summary>A finger lays hold of it, where it lies now, or lets it go.</summary>
    public void OnPress(bool pressed, (float X, float Y) now)
    {
        if (pressed == IsPressed) return;
        IsPressed = pressed;
        if (!pressed) return;
        (place, momentum) = (now, default);
        owner.Cancel(nameof(M_UIDragObject));
        owner.Repeat(Stage.StepSeconds, Stage.StepSeconds, Step, nameof(M_UIDragObject));
    }

    /// <summary>The finger moves. Outside the borders it drags a weight.</summary>
    public void OnDrag((float X, float Y) way)
    {
        if (!IsPressed) return;
        momentum = (momentum.X + way.X * Push, momentum.Y + way.Y * Push);
        var (x, y) = Outside();
        Move(x == 0 ? way.X : way.X / 3, y == 0 ? way.Y : way.Y / 3);
    }

    /// <summary>It stays where it is.</summary>
    public void Stop()
    {
        (IsPressed, momentum) = (false, default);
        owner.Cancel(nameof(M_UIDragObject));
    }

    void Step()
    {
        const float time = Stage.StepSeconds;
        float left = MathF.Exp(-Friction * time);
        momentum = (momentum.X * left, momentum.Y * left);
        if (IsPressed) return;
        var (x, y) = Outside();
        float back = 1 - MathF.Exp(-Pull * time);
        if (x != 0) momentum.X = 0;
        if (y != 0) momentum.Y = 0;
        if (MathF.Abs(momentum.X) + MathF.Abs(momentum.Y) + MathF.Abs(x) + MathF.Abs(y) < AtRest)
        {
            Move(-x, -y);
            Stop();
        }
        else Move(momentum.X * time - x * back, momentum.Y * time - y * back);
    }

    /// <summary>How far it lies beyond its borders.</summary>
    (float X, float Y) Outside() =>
        (place.X - Math.Clamp(place.X, Borders.Left, Borders.Right), place.Y - Math.Clamp(place.Y, Borders.Bottom, Borders.Top));

    void Move(float x, float y)
    {
        if (x == 0 && y == 0) return;
        place = (place.X + x, place.Y + y);
        moved(place.X, place.Y);
    }
}
