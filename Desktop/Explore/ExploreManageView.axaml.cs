using System.ComponentModel;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Avalonia.Threading;
using Avalonia.VisualTree;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Explore;

/// <summary>The story's main screen: the map glides below a head, and a board tells of the present place.</summary>
public partial class ExploreManageView : UserControl
{
    /// <summary>A place glides to the middle of what lies between the head and the board.</summary>
    static readonly Point Middle = new(360, 426);

    readonly TranslateTransform way = new();
    ExploreManage? map;
    MapSheet? sheet;

    public ExploreManageView()
    {
        InitializeComponent();
        _ = new MapHand(Land, () => map?.m_oKuangParent);
        DataContextChanged += (_, _) => Follow(DataContext as ExploreManage);
        DetachedFromVisualTree += (_, _) => Follow(null);
        AttachedToVisualTree += (_, _) => { if (TopLevel.GetTopLevel(this) is { } screen) screen.SizeChanged += OnScreenSized; };
        DetachedFromVisualTree += (_, e) => { if (e.RootVisual is TopLevel screen) screen.SizeChanged -= OnScreenSized; };
    }

    void Follow(ExploreManage? next)
    {
        if (map != null)
        {
            map.PropertyChanged -= OnMapChanged;
            map.m_oKuangParent.PropertyChanged -= OnMoved;
        }
        map = next;
        if (map != null)
        {
            map.PropertyChanged += OnMapChanged;
            map.m_oKuangParent.PropertyChanged += OnMoved;
        }
        Spread();
    }

    void OnScreenSized(object? sender, SizeChangedEventArgs e) => Dispatcher.UIThread.Post(() =>
    {
        Move(); // the page has its new size now
        foreach (var part in this.GetVisualDescendants())
        {
            part.InvalidateVisual(); // pictures too
            if (part is Still still) still.InvalidateMeasure();
        }
    }, DispatcherPriority.Loaded);

    void OnMapChanged(object? sender, PropertyChangedEventArgs e)
    {
        if (e.PropertyName == nameof(ExploreManage.m_oPlaceMapD)) Spread();
    }

    void OnMoved(object? sender, PropertyChangedEventArgs e)
    {
        if (e.PropertyName == nameof(ExploreMap.Middle)) Move();
    }

    /// <summary>Another part of the map has another sheet.</summary>
    void Spread()
    {
        sheet?.Leave();
        Land.Children.Clear();
        sheet = null;
        if (map is not { } shown || shown.getKuang().Count == 0) return;
        Land.Children.Add(sheet = new MapSheet(shown) { RenderTransform = way });
        Move();
    }

    /// <summary>Whole pixels only: anything between would blur the land and cost a new scaling with every picture.</summary>
    void Move()
    {
        if (sheet == null) return;
        var corner = Middle - sheet.At(map!.m_oKuangParent.Middle);
        double pixel = Page.Pixels(this);
        (way.X, way.Y) = (Math.Round(corner.X * pixel) / pixel, Math.Round(corner.Y * pixel) / pixel);
    }
}
