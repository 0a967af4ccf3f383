using Avalonia;
using Avalonia.Media;
using Avalonia.Media.Imaging;

namespace Varnok.Desktop.Look;

/// <summary>
/// Pictures at the window's real scale. Scaling well is slow, so it happens once for each picture and not with every frame.
/// </summary>
static class Sharp
{
    /// <summary>Pictures are baked at twice the size in which the page shows them.</summary>
    public const double Baked = 2;

    /// <summary>For what has its window's size already.</summary>
    public static RenderOptions Quick { get; } = new() { BitmapInterpolationMode = BitmapInterpolationMode.LowQuality };

    /// <param name="source">The picture as it was baked.</param>
    /// <param name="where">What shows it.</param>
    /// <param name="width">How wide it is on the page, if that isn't what it was baked for.</param>
    public static Bitmap Of(Picture source, Visual where, double width = 0) =>
        source.At(Page.Pixels(where) * (width > 0 ? width : source.Size.Width / Baked));

    /// <summary>Reads on workers what the first picture of the window will need.</summary>
    /// <param name="names">Landscapes.</param>
    /// <param name="pageScale">Pixels for a unit of the page.</param>
    public static void Prepare(ReadOnlySpan<string> names, double pageScale)
    {
        foreach (var name in names) Aside.Run(() => Pictures.Get(name)?.At(Page.PageWidth * pageScale));
    }
}
