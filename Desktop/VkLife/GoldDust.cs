using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Avalonia.Media.Immutable;

namespace Varnok.Desktop;

/// <summary>One ring of gold dust for what is rare: it opens, thins out and is gone.</summary>
public sealed class GoldDust : Control
{
    const int Grains = 44;
    static readonly ImmutableSolidColorBrush Gold = new(Color.Parse("#E2B95C"));

    float part = 1;

    public GoldDust() => (IsHitTestVisible, ClipToBounds) = (false, false);

    /// <summary>Six tenths of a second, in the game's own time.</summary>
    public void Scatter(Actor owner) =>
        owner.Tween(0.6f, now => { part = now; InvalidateVisual(); }, key: nameof(GoldDust));

    public override void Render(DrawingContext context)
    {
        if (part >= 1) return;
        double open = 1 - Math.Pow(1 - part, 3), radius = 40 + 110 * open;
        var middle = new Point(Bounds.Width / 2, Bounds.Height / 2);
        using (context.PushOpacity(1 - part))
            for (int i = 0; i < Grains; i++)
            {
                double angle = i * 2.399963, away = radius * (0.86 + i * 7 % 11 / 36.0), size = 1.6 + i % 4;
                context.DrawEllipse(Gold, null, middle + new Vector(Math.Cos(angle) * away, Math.Sin(angle) * away),
                    size, size);
            }
    }
}
