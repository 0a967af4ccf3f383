using Avalonia;
using Avalonia.Animation;
using Avalonia.Controls;
using Avalonia.Media;
using Avalonia.Media.Imaging;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Explore;

/// <summary>The ground of a map as one picture, painted at the window's own scale: moving it is a mere copy.</summary>
sealed class MapGround : Control
{
    /// <summary>More would take a hundred megabytes on the largest maps.</summary>
    const double MostPixels = 12e6;

    /// <summary>
    /// Pixels for a unit of the page when the last map was shown: most likely the next one needs the same.
    /// </summary>
    static double lastScale = Math.Min(Options.Current.Width / Page.PageWidth, Options.Current.Height / Page.PageHeight);

    /// <summary>Pixel upon pixel.</summary>
    static readonly RenderOptions Copy = new() { BitmapInterpolationMode = BitmapInterpolationMode.None };

    /// <summary>
    /// Longer no hand waits: places and ways are there first, and the land comes out of the paper below them.
    /// </summary>
    static readonly TimeSpan Patience = Options.Current is { Picture: null, Pictures: null } ? TimeSpan.FromMilliseconds(30) : Timeout.InfiniteTimeSpan,
        Appearing = TimeSpan.FromMilliseconds(160);

    /// <summary>What was seen last: the map is built anew every night, and its land stays the same.</summary>
    static readonly List<(string Land, double Scale, Bitmap Painted)> Last = [];
    const int Kept = 2;

    readonly string name, land;
    readonly double mapScale;
    readonly Extent extent;
    readonly string season = TimeManage.Season;
    readonly bool isNight;
    readonly MapSpot[] spots;
    readonly ((int, int), (int, int))[] ways;
    Painting? coming;
    Bitmap? painted;
    bool isLate;

    /// <summary>Pixels for a unit of the map, of what is there.</summary>
    double scale;

    /// <summary>Begins to paint at once; meanwhile the places are laid out.</summary>
    public MapGround(ExploreManage map, double mapScale, Extent extent)
    {
        (Width, Height, this.mapScale, this.extent, IsHitTestVisible) = (extent.Width * mapScale, extent.Height * mapScale, mapScale, extent, false);
        (name, isNight) = (map.MapName, map.IsNight);
        spots = [.. map.getKuang().Values.Select(place => new MapSpot(place.m_sName, place.m_uPosX, place.m_uPosY, place.m_oData.iconFileName, place.m_oData.description))];
        ways = [.. map.Lines.Select(line => (line.From, line.To))];
        land = $"{name} {season} {isNight} {extent} {string.Join(',', spots)} {string.Join(',', ways)}";
        Paint(Allowed(lastScale));
    }

    /// <summary>Until a window of another size has its new ground, the old one is stretched.</summary>
    public override void Render(DrawingContext context)
    {
        double now = Allowed(PageScale());
        if (coming == null || Math.Abs(now - coming.Scale) > 0.001) Paint(now);
        if (painted == null && coming!.Work.Wait(Patience)) Take(coming);
        if (painted == null) { isLate = true; return; }
        bool isExact = scale == coming!.Scale && scale < GroundPiece.Baked;
        using (context.PushRenderOptions(isExact ? Copy : Sharp.Quick))
            context.DrawImage(painted, new Rect(painted.Size * (mapScale / scale)));
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnDetachedFromVisualTree(e);
        if (painted != null) Last.Add((land, scale, painted));
        (painted, coming) = (null, null);
        if (Last.Count <= Kept) return;
        Last[0].Painted.Dispose();
        Last.RemoveAt(0);
    }

    async void Paint(double pixelsForAUnit)
    {
        if (Last.FindIndex(seen => seen.Land == land && seen.Scale == pixelsForAUnit) is >= 0 and var known)
        {
            Take(coming = new(Task.FromResult(Last[known].Painted), pixelsForAUnit));
            Last.RemoveAt(known);
            return;
        }
        var mine = coming = new(PaintAside(pixelsForAUnit), pixelsForAUnit);
        var fresh = await mine.Work.ConfigureAwait(ConfigureAwaitOptions.ForceYielding | ConfigureAwaitOptions.ContinueOnCapturedContext); // never while drawing
        if (coming != mine)
        {
            if (!mine.IsTaken) fresh.Dispose(); // nobody waits for it any more
            return;
        }
        if (mine.IsTaken && !isLate) return;
        if (!mine.IsTaken) Take(mine); // else it was taken for the picture behind a window, and the map itself still lies bare
        if (isLate) Appear();
        InvalidateVisual();
    }

    void Take(Painting ready)
    {
        painted?.Dispose();
        (painted, scale, ready.IsTaken) = (ready.Work.Result, ready.Scale, true);
    }

    void Appear()
    {
        isLate = false;
        Opacity = 0;
        Transitions = [new DoubleTransition { Property = OpacityProperty, Duration = Appearing }];
        Opacity = 1;
    }

    Task<Bitmap> PaintAside(double pixelsForAUnit)
    {
        var session = Session.Current;
        return Aside.Run(() =>
        {
            Bitmap? ground = null;
            session.Run(() =>
            {
                var mood = GroundMood.Of(name, spots).In(season);
                ground = Ground.Paint(name, spots, ways, isNight ? mood.Asleep() : mood, scale: pixelsForAUnit, extent: extent);
            });
            return ground!;
        });
    }

    double PageScale() => TopLevel.GetTopLevel(this) != null ? lastScale = Page.Pixels(this) : lastScale;

    /// <summary>Pixels for a unit of the map on a page of this scale.</summary>
    double Allowed(double page)
    {
        double most = Math.Sqrt(MostPixels / (Width * Height)) * mapScale;
        return Math.Round(Math.Min(Math.Min(page * mapScale, most), GroundPiece.Baked), 4);
    }

    /// <summary>Once taken, it may hang in another window already when this one hears that it is ready.</summary>
    sealed record Painting(Task<Bitmap> Work, double Scale)
    {
        public bool IsTaken { get; set; }
    }
}
