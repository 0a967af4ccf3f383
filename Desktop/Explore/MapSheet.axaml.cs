using System.ComponentModel;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Layout;
using Avalonia.Media;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Explore;

/// <summary>
/// A painted ground, the ways between neighbouring places, and the places themselves. One drawing serves the main screen
/// and the whole map. Nothing on it is drawn again while it moves.
/// </summary>
public partial class MapSheet : UserControl
{
    const double Small = 0.8, Shade = 8;

    readonly ExploreManage map;
    readonly double scale;
    readonly bool isOnPaper;
    readonly Extent extent;
    readonly BrushRing brush;
    readonly Still ring, pin;
    readonly List<MapRoad> roads = [];
    readonly List<MapPlace> places = [];

    /// <summary>Where no known way leads is seen as through mist.</summary>
    const double Unknown = 0.5;

    public MapSheet() : this(ExploreManage.GI()!) { }

    /// <param name="map">What it shows.</param>
    /// <param name="scale">How large, against the main screen's map.</param>
    /// <param name="nameSize">Names don't shrink with the map.</param>
    /// <param name="least">Cells that have land before they have places.</param>
    /// <param name="doors">What a tap on a place does, where it isn't a step.</param>
    public MapSheet(ExploreManage map, double scale = 1, double nameSize = 26, Extent? least = null,
        IReadOnlyDictionary<ExploreKuangClick, BtnC>? doors = null)
    {
        InitializeComponent();
        (this.map, this.scale, isOnPaper, brush) = (map, scale, doors != null, new BrushRing { Width = 214 * scale, Height = 95 * scale });
        var cells = map.getKuang().Values;
        extent = Extent.Of([.. cells.Select(place => place.getPos())]);
        if (least is { } land) extent = extent.With(land);
        (Width, Height) = (Land.Width, Land.Height) = (extent.Width * scale, extent.Height * scale);
        Land.Children.Add(new MapGround(map, scale, extent));
        foreach (var line in map.Lines)
        {
            var road = new MapRoad(line, this, scale);
            roads.Add(road);
            Land.Children.Add(new Still { Child = road, [Canvas.LeftProperty] = road.Corner.X, [Canvas.TopProperty] = road.Corner.Y });
        }
        Land.Children.Add(ring = new Still { Child = brush });
        var near = doors == null ? null : map.WithinReach();
        foreach (var place in cells.OrderByDescending(place => place.m_uPosY))
        {
            var sign = new MapPlace(place, doors?[place] ?? place, scale, nameSize);
            places.Add(sign);
            var shown = new Panel { Width = Ground.CellWide, Children = { new Still { Around = Shade, HorizontalAlignment = HorizontalAlignment.Center, Child = sign } } };
            if (near?.Contains(place.getPos()) == false) shown.Opacity = Unknown;
            shown.ZIndex = place.m_uPosY - extent.Bottom; // names below a place are read before the roof of the next
            Land.Children.Add(shown);
            Put(shown, place.getPos(), -Ground.CellWide / 2, -MapPlace.Foot * scale);
        }
        Land.Children.Add(pin = new Still { Around = Shade, Child = Pin(), ZIndex = extent.Top - extent.Bottom });
        map.m_oKuangParent.PropertyChanged += OnMoved;
        MarkPresentPlace();
    }

    /// <summary>The foot of what stands on a cell.</summary>
    public Point At((float X, float Y) cell) =>
        new((Ground.Rim + (cell.X - extent.Left) * Ground.CellWide) * scale,
            (Ground.Rim + (extent.Top - cell.Y) * Ground.CellTall) * scale);

    /// <summary>
    /// The cells that can be looked at without seeing the map's rim.
    /// </summary>
    /// <param name="around">What is seen around such a cell, as large as the sheet is drawn.</param>
    public (float Left, float Bottom, float Right, float Top) Middles(Rect around)
    {
        var (left, bottom, right, top) = map.Borders;
        float X(double x) => (float)((x / scale - Ground.Rim) / Ground.CellWide + extent.Left);
        float Y(double y) => (float)(extent.Top - (y / scale - Ground.Rim) / Ground.CellTall);
        var (first, lowest) = (X(-around.Left), Y(Height - around.Bottom));
        var (last, highest) = (Math.Max(first, X(Width - around.Right)), Math.Max(lowest, Y(-around.Top)));
        return (Math.Clamp(left, first, last), Math.Clamp(bottom, lowest, highest), Math.Clamp(right, first, last), Math.Clamp(top, lowest, highest));
    }

    /// <summary>Puts something on a cell, whether a place is there or not.</summary>
    public void Mark(Control what, (int X, int Y) cell, double x, double y)
    {
        Land.Children.Add(what);
        what.ZIndex = extent.Top - extent.Bottom;
        Put(what, cell, x, y);
    }

    public void Unmark(Control what) => Land.Children.Remove(what);

    /// <summary>The sheet will not be seen again.</summary>
    public void Leave()
    {
        map.m_oKuangParent.PropertyChanged -= OnMoved;
        foreach (var road in roads) road.Leave();
        foreach (var place in places) place.Leave();
    }

    void OnMoved(object? sender, PropertyChangedEventArgs e)
    {
        if (e.PropertyName is nameof(ExploreMap.isRunPosMove) or nameof(ExploreMap.m_oKuang)) MarkPresentPlace();
    }

    /// <summary>Red on a map means: here you are. The ring is drawn when the player has arrived.</summary>
    void MarkPresentPlace()
    {
        ring.IsVisible = pin.IsVisible = map.m_oKuangParent.m_oKuang != null;
        if (map.m_oKuangParent.m_oKuang is not { } place) return;
        ring.IsVisible = !map.m_oKuangParent.isRunPosMove;
        if (!ring.IsVisible) return;
        var here = place.getPos();
        Put(ring, here, -107 * scale, -61.5 * scale);
        bool isLast = isOnPaper && here.x == extent.Right, isHighest = isOnPaper && here.y == extent.Top; // beyond them the paper may end
        if (scale < Small) Put(pin, here, isLast ? -86 : 26, -71);
        else Put(pin, here, (isLast ? -115 : 45) * scale, (isHighest ? -112 : -134) * scale);
        brush.Draw(map);
    }

    void Put(Control what, (int X, int Y) cell, double x, double y)
    {
        Canvas.SetLeft(what, At(cell).X + x);
        Canvas.SetTop(what, At(cell).Y + y);
    }

    /// <summary>Whoever plays is seen where he stands.</summary>
    Plaque Pin() => new()
    {
        Notch = 6,
        Inset = 0,
        LineWidth = 3,
        Shade = 5,
        IsHitTestVisible = false,
        Fill = MapPlace.Brush("NightBrush"),
        Line = MapPlace.Brush("GoldBrush"),
        Child = new Painting
        {
            Source = Pictures.Get("人/" + ManagePerson.GI().m_oPlayerPD.m_sTouXiang),
            Width = scale < Small ? 40 : 60,
            Height = scale < Small ? 49 : 74,
            Margin = new(scale < Small ? 4 : 5),
        },
    };
}
