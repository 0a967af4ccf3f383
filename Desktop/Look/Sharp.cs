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
    public const double Baked = 2;

    static readonly ConditionalWeakTable<Bitmap, Copy> Copies = [];

    /// <summary>For what has its window's size already.</summary>
    public static RenderOptions Quick { get; } = new() { BitmapInterpolationMode = BitmapInterpolationMode.LowQuality };

    /// <param name="source">The picture as it was baked.</param>
    /// <param name="where">What shows it.</param>
    /// <param name="width">How wide it is on the page, if that isn't what it was baked for.</param>
    public static Bitmap Of(Bitmap source, Visual where, double width = 0)
    {
        if (TopLevel.GetTopLevel(where) == null) return source;
        double baked = width > 0 ? source.PixelSize.Width / width : Baked;
        return Fit(source, Math.Round(Page.Pixels(where) / baked, 4));
    }

    /// <summary>Scales on a worker what the first picture of the window will need.</summary>
    /// <param name="names">Landscapes.</param>
    /// <param name="pageScale">Pixels for a unit of the page.</param>
    public static void Prepare(ReadOnlySpan<string> names, double pageScale)
    {
        foreach (var name in names) Aside.Run(() => { if (Pictures.Get(name) is { } picture) Fit(picture, Math.Round(pageScale / Baked, 4)); });
    }

    static Bitmap Fit(Bitmap source, double scale)
    {
        if (scale is <= 0 or >= 0.95) return source;
        if (Copies.TryGetValue(source, out var copy) && copy.Scale == scale) return copy.Picture;
        var size = new PixelSize(Math.Max(1, (int)Math.Round(source.PixelSize.Width * scale)), Math.Max(1, (int)Math.Round(source.PixelSize.Height * scale)));
        copy = new(scale, source.CreateScaledBitmap(size, BitmapInterpolationMode.HighQuality));
        Copies.AddOrUpdate(source, copy);
        return copy.Picture;
    }

    sealed record Copy(double Scale, Bitmap Picture);
}
