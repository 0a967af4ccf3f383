using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;

namespace Varnok.Desktop.Battle;

/// <summary>A paper lantern that rises when a fight is won.</summary>
sealed class Lantern : Control
{
    const float Seconds = 2;
    const double Way = 420;

    readonly Point rest;
    readonly double size;
    int steps;

    public Lantern(double x, double y, double size)
    {
        (rest, this.size) = (new(x, y), size);
        ClipToBounds = false;
    }

    public void Rise()
    {
        if (steps * Stage.StepSeconds >= Seconds) return;
        steps++;
        InvalidateVisual();
    }

    public override void Render(DrawingContext context)
    {
        double part = Math.Min(1, steps * Stage.StepSeconds / Seconds), left = Math.Pow(1 - part, 3);
        Stamp.Draw(context, this, "术/天灯", rest + new Vector(18 * Math.Sin(part * 5 + rest.X) * left, Way * left), size,
            opacity: part * 4);
    }
}
