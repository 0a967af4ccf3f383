using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;

namespace Varnok.Desktop.Look;

/// <summary>
/// What is drawn once and kept, at the window's own scale: <c>CacheMode="{x:Static l:Still.Picture}"</c>. It pays for
/// everything that moves as a whole, and for what lies above something that moves.
/// </summary>
public static class Still
{
    public static BitmapCache Picture { get; } = new() { SnapsToDevicePixels = true };

    /// <summary>Pixels for a unit of the page; from now on kept pictures have this scale.</summary>
    public static double Scale(Visual onPage)
    {
        if (TopLevel.GetTopLevel(onPage) is not { } screen) return Picture.RenderAtScale;
        double scale = Math.Round((onPage.TransformToVisual(screen)?.M11 ?? 1) * screen.RenderScaling, 4);
        if (scale > 0 && scale != Picture.RenderAtScale) Picture.RenderAtScale = scale;
        return scale;
    }
}
