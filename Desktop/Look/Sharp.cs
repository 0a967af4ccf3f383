using System.Runtime.CompilerServices;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Avalonia.Media.Imaging;
using Avalonia.VisualTree;

namespace Varnok.Desktop.Look;

/// <summary>
/// Pictures at the window's real scale. Scaling well is slow, so it happens once for each picture and not with every frame.
/// </summary>
static class Sharp
{
    /// <summary>Pictures are baked at twice the size in which the page shows them.</summary>
    const double Baked = 2;

    static readonly ConditionalWeakTable<Bitmap, Copy> Copies = [];

    /// <summary>For what has its window's size already.</summary>
    public static RenderOptions Quick { get; } = new() { BitmapInterpolationMode = BitmapInterpolationMode.LowQuality };

    public static Bitmap Of(Bitmap source, Visual where)
    {
        if (TopLevel.GetTopLevel(where) is not { } screen) return source;
        double scale = Math.Round((where.TransformToVisual(screen)?.M11 ?? 1) * screen.RenderScaling / Baked, 4);
        if (scale is <= 0 or >= 0.95) return source;
        if (Copies.TryGetValue(source, out var copy) && copy.Scale == scale) return copy.Picture;
        var size = new PixelSize(Math.Max(1, (int)Math.Round(source.PixelSize.Width * scale)), Math.Max(1, (int)Math.Round(source.PixelSize.Height * scale)));
        copy = new(scale, source.CreateScaledBitmap(size, BitmapInterpolationMode.HighQuality));
        Copies.AddOrUpdate(source, copy);
        return copy.Picture;
    }

    sealed record Copy(double Scale, Bitmap Picture);
}
