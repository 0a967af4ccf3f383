using Avalonia;
using Avalonia.Media;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Battle;

/// <summary>
/// A small picture that is drawn anew with every step: scaled to the window once, then only moved, turned and faded.
/// </summary>
static class Stamp
{
    /// <summary>How wide each kind is at its largest.</summary>
    static double WidthOf(string art) => art switch
    {
        "术/飞剑" or "术/飞拳" or "术/劲风" => 150,
        "术/剑痕" or "术/拳印" => 126,
        "术/真气盾" => 150,
        "术/护盾" => 66,
        "术/天灯" => 111,
        "术/环" => 190,
        "术/圈" => 232,
        "术/飞秤砣" or "术/飞石" => 84,
        _ when art.StartsWith("术/飞", StringComparison.Ordinal) => 150,
        _ when art.EndsWith('飞') => 262,
        _ when art.EndsWith('散') => 170,
        _ => 120,
    };

    /// <param name="context">Where it is drawn.</param>
    /// <param name="owner">Who draws it.</param>
    /// <param name="art">Its name.</param>
    /// <param name="at">Its middle.</param>
    /// <param name="scale">1 is its largest size.</param>
    /// <param name="way">Whither it flies, for pictures that fly to the left.</param>
    /// <param name="opacity">0 is nothing.</param>
    public static void Draw(DrawingContext context, Visual owner, string art, Point at, double scale = 1,
        Vector way = default, double opacity = 1)
    {
        if (scale <= 0 || opacity <= 0 || Pictures.Get(art) is not { } picture) return;
        double wide = WidthOf(art), tall = wide * picture.Size.Height / picture.Size.Width;
        bool isFlipped = way.X > 0;
        double angle = way == default ? 0 : isFlipped ? Math.Atan2(way.Y, way.X) : Math.Atan2(-way.Y, -way.X);
        using (context.PushTransform(Matrix.CreateScale(isFlipped ? -scale : scale, scale) * Matrix.CreateRotation(angle) * Matrix.CreateTranslation(at)))
        using (context.PushOpacity(Math.Min(1, opacity)))
        using (context.PushRenderOptions(Sharp.Quick))
            context.DrawImage(Sharp.Of(picture, owner, wide), new Rect(-wide / 2, -tall / 2, wide, tall));
    }
}
