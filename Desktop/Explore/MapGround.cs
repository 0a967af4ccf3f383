using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Avalonia.Media.Imaging;
using Avalonia.Threading;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Explore;

/// <summary>The ground of a map as one picture, painted at the window's own scale: moving it is a mere copy.</summary>
sealed class MapGround : Control
{
    /// <summary>More would take a hundred megabytes on the largest maps.</summary>
    const double MostPixels = 12e6;

    /// <summary>Pixels for a unit of the page when the last map was shown: most likely the next one needs the same.</summary>
    static double lastScale = Math.Min(Options.Current.Width / Page.PageWidth, Options.Current.Height / Page.PageHeight);

    /// <summary>Pixel upon pixel.</summary>
    static readonly RenderOptions Copy = new() { BitmapInterpolationMode = BitmapInterpolationMode.None };

    readonly string name;
    readonly double mapScale;
    readonly Extent extent;
    readonly MapSpot[] spots;
    readonly ((int, int), (int, int))[] ways;
    Task<Bitmap>? coming;
    Bitmap? painted;
    double scale;

    /// <summary>Begins to paint at once; meanwhile the places are laid out.</summary>
    public MapGround(ExploreManage map, double mapScale, Extent extent)
    {
        (Width, Height, this.mapScale, this.extent, IsHitTestVisible) = (extent.Width * mapScale, extent.Height * mapScale, mapScale, extent, false);
        name = map.MapName;
        spots = [.. map.getKuang().Values.Select(place => new MapSpot(place.m_sName, place.m_uPosX, place.m_uPosY, place.m_oData.iconFileName, place.m_oData.description))];
        ways = [.. map.Lines.Select(line => (line.From, line.To))];
        scale = Allowed(lastScale);
        coming = PaintAside(scale);
    }

    public override void Render(DrawingContext context)
    {
        double wanted = Allowed(PageScale());
        if (painted == null) painted = coming!.Result;
        if (Math.Abs(wanted - scale) > 0.001) PaintAnew(wanted);
        bool isExact = coming is { IsCompletedSuccessfully: true } && coming.Result == painted && scale < GroundPiece.Baked;
        using (context.PushRenderOptions(isExact ? Copy : Sharp.Quick)) context.DrawImage(painted, new Rect(painted.Size * (mapScale / scale)));
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnDetachedFromVisualTree(e);
        _ = coming!.ContinueWith(done => done.Result.Dispose(), TaskContinuationOptions.OnlyOnRanToCompletion);
    }

    /// <summary>The window has another size: until the new ground is there the old one is stretched.</summary>
    async void PaintAnew(double wanted)
    {
        scale = wanted;
        var (old, next) = (coming!, PaintAside(wanted));
        coming = next;
        var fresh = await next;
        if (coming != next) return;
        painted = fresh;
        (await old).Dispose();
        InvalidateVisual();
    }

    Task<Bitmap> PaintAside(double pixelsForAUnit)
    {
        var session = Session.Current;
        return Task.Run(() =>
        {
            Bitmap? ground = null;
            session.Run(() => ground = Ground.Paint(name, spots, ways, scale: pixelsForAUnit, extent: extent));
            return ground!;
        });
    }

    double PageScale() => TopLevel.GetTopLevel(this) is { } screen ? lastScale = (this.TransformToVisual(screen)?.M11 ?? 1) * screen.RenderScaling : lastScale;

    /// <summary>Pixels for a unit of the map on a page of this scale.</summary>
    double Allowed(double page)
    {
        double most = Math.Sqrt(MostPixels / (Width * Height)) * mapScale;
        return Math.Round(Math.Min(Math.Min(page * mapScale, most), GroundPiece.Baked), 4);
    }
}
