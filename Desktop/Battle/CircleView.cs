using Avalonia;
using Avalonia.Media;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Battle;

/// <summary>
/// The gold ring and the wet circle that closes upon it. A tap anywhere on it counts, from the moment the finger comes
/// down.
/// </summary>
sealed class CircleView : TapButton
{
    /// <summary>How large the circle begins; at 1 it covers the ring.</summary>
    const double Begins = 1.75, Covers = 0.707;

    TimingCircle? circle;
    string sign = "";

    public CircleView()
    {
        Classes.AddRange(["bare", "round"]);
        ClickMode = Avalonia.Controls.ClickMode.Press;
    }

    public void Follow(TimingCircle? now, string art)
    {
        if (now == null && circle == null && sign == art) return;
        (circle, sign) = (now, art);
        InvalidateVisual();
    }

    public override void Render(DrawingContext context)
    {
        var middle = new Point(Bounds.Width / 2, Bounds.Height / 2);
        double seconds = circle?.Seconds ?? 0,
            meets = Math.Min(1, seconds / TimingCircle.Meets),
            after = Math.Clamp((seconds - (circle?.HitAt ?? TimingCircle.Meets)) / TimingCircle.RingTime, 0, 1);
        double fades = 1 - after;
        Stamp.Draw(context, this, sign, middle, 1 - 0.1 * meets, opacity: fades);
        Stamp.Draw(context, this, "术/环", middle, 1 + 0.25 * after, opacity: fades);
        if (circle == null || circle.IsHit && after > 0.3) return;
        if (circle.IsHit || meets < 1)
            Stamp.Draw(context, this, "术/圈", middle, Covers * (circle.IsHit ? 0.9 : Begins + (1 - Begins) * meets),
                opacity: circle.IsHit ? fades : 1);
    }
}
