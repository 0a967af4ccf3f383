using System.ComponentModel;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Avalonia.Threading;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Explore;

/// <summary>
/// The map as it is played: a step lets it glide until the present place lies in the middle, and a hand may move it.
/// </summary>
public sealed class LiveMap : Canvas
{
    public static readonly StyledProperty<ExploreManage?> MapProperty = AvaloniaProperty.Register<LiveMap, ExploreManage?>(nameof(Map));

    readonly TranslateTransform way = new();
    readonly ScaleTransform distance = new();
    readonly MapHand hand;
    ExploreManage? followed;

    public LiveMap()
    {
        ClipToBounds = true;
        hand = new MapHand(this, () => followed?.m_oKuangParent) { Taking = KeepLand };
        Shown.InWindow(this, _ => Dispatcher.UIThread.Post(Move, DispatcherPriority.Loaded)); // the page has its size then
        DetachedFromVisualTree += (_, _) => Follow(null);
    }

    public ExploreManage? Map { get => GetValue(MapProperty); set => SetValue(MapProperty, value); }

    /// <summary>Where the present place comes to lie.</summary>
    public Point Middle { get; set; }

    /// <summary>How large places are drawn, and their names.</summary>
    public double PlaceScale { get; set; } = 1;
    public double NameSize { get; set; } = 26;

    /// <summary>
    /// Cells that have land before they have places. With them the land fills all that is seen of the map.
    /// </summary>
    public Extent? LeastLand { get; set; }

    /// <summary>The map's sheet; another part of the map, or a change of it, has another one.</summary>
    public MapSheet? Sheet { get; private set; }

    /// <summary>A new sheet lies there.</summary>
    public event Action? Spread;

    /// <summary>How near one looks, beside what the places are drawn for.</summary>
    public double Zoom
    {
        get => distance.ScaleX;
        set
        {
            distance.ScaleX = distance.ScaleY = value;
            Move();
        }
    }

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == MapProperty) Follow(Map);
    }

    void Follow(ExploreManage? next)
    {
        if (followed != null)
        {
            followed.PropertyChanged -= OnMapChanged;
            followed.m_oKuangParent.PropertyChanged -= OnMoved;
        }
        followed = next;
        if (followed != null)
        {
            followed.PropertyChanged += OnMapChanged;
            followed.m_oKuangParent.PropertyChanged += OnMoved;
        }
        Lay();
    }

    void OnMapChanged(object? sender, PropertyChangedEventArgs e)
    {
        if (e.PropertyName is nameof(ExploreManage.m_oPlaceMapD) or nameof(ExploreManage.IsNight)) Lay();
    }

    void OnMoved(object? sender, PropertyChangedEventArgs e)
    {
        if (e.PropertyName == nameof(ExploreMap.Middle)) Move();
    }

    void Lay()
    {
        Sheet?.Leave();
        Children.Clear();
        Sheet = null;
        if (followed is not { } shown || shown.getKuang().Count == 0) return;
        Children.Add(Sheet = new MapSheet(shown, PlaceScale, NameSize, LeastLand)
        {
            RenderTransformOrigin = RelativePoint.TopLeft,
            RenderTransform = new TransformGroup { Children = { distance, way } },
        });
        Move();
        Dispatcher.UIThread.Post(Move, DispatcherPriority.Loaded); // at first nothing has its size yet
        Spread?.Invoke();
    }

    /// <summary>Where a sheet must lie so that no rim is seen; one that is too small lies in the middle.</summary>
    internal static double Inside(double wanted, double last) => last > 0 ? last / 2 : Math.Clamp(wanted, last, 0);

    /// <summary>Where the land ends the map stands still; a hand moves it from there at once.</summary>
    void KeepLand()
    {
        if (LeastLand != null && Sheet != null) followed!.m_oKuangParent.Keep(Sheet.Middles(new(-Middle / Zoom, Bounds.Size / Zoom)));
    }

    /// <summary>
    /// Whole pixels only: anything between would blur the land and cost a new scaling with every picture.
    /// </summary>
    void Move()
    {
        if (Sheet == null) return;
        hand.Scale = PlaceScale * Zoom;
        var corner = Middle - Sheet.At(followed!.m_oKuangParent.Middle) * Zoom;
        if (LeastLand != null) corner = new(Inside(corner.X, Bounds.Width - Sheet.Width * Zoom), Inside(corner.Y, Bounds.Height - Sheet.Height * Zoom));
        double pixel = Page.Pixels(this);
        (way.X, way.Y) = (Math.Round(corner.X * pixel) / pixel, Math.Round(corner.Y * pixel) / pixel);
    }
}
