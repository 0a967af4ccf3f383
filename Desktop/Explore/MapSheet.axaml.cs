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
    const double Small = 0.8;

    readonly ExploreManage map;
    readonly double scale;
    readonly (int Left, int Top) corner;
    readonly BrushRing brush;
    readonly Still ring, pin;

    public MapSheet() : this(ExploreManage.GI()!) { }

    /// <param name="map">What it shows.</param>
    /// <param name="scale">How large, against the main screen's map.</param>
    /// <param name="nameSize">Names don't shrink with the map.</param>
    public MapSheet(ExploreManage map, double scale = 1, double nameSize = 26)
    {
        InitializeComponent();
        (this.map, this.scale, brush) = (map, scale, new BrushRing { Width = 214 * scale, Height = 95 * scale });
        var places = map.getKuang().Values;
        corner = (places.Min(place => place.m_uPosX), places.Max(place => place.m_uPosY));
        Width = Land.Width = ((places.Max(place => place.m_uPosX) - corner.Left) * Ground.CellWide + 2 * Ground.Rim) * scale;
        Height = Land.Height = ((corner.Top - places.Min(place => place.m_uPosY)) * Ground.CellTall + 2 * Ground.Rim) * scale;
        Land.Children.Add(new MapGround(map, scale, new(Width, Height)));
        foreach (var line in map.Lines)
        {
            var road = new MapRoad(line, this, scale);
            Land.Children.Add(Put(new Still { Child = road }, road.Corner));
        }
        Land.Children.Add(ring = new Still { Child = brush });
        foreach (var place in places.OrderByDescending(place => place.m_uPosY))
        {
            var shown = new Still { Around = 8, HorizontalAlignment = HorizontalAlignment.Center, Child = new MapPlace(place, scale, nameSize) };
            Land.Children.Add(Put(new Panel { Width = Ground.CellWide, Children = { shown } }, At(place.getPos()) - new Vector(Ground.CellWide / 2, MapPlace.Foot * scale)));
        }
        Land.Children.Add(pin = new Still { Around = 8, Child = Pin() });
        map.m_oKuangParent.PropertyChanged += OnMoved;
        MarkPresentPlace();
    }

    /// <summary>The foot of what stands on a cell.</summary>
    public Point At((float X, float Y) cell) => new((Ground.Rim + (cell.X - corner.Left) * Ground.CellWide) * scale, (Ground.Rim + (corner.Top - cell.Y) * Ground.CellTall) * scale);

    /// <summary>The sheet will not be seen again.</summary>
    public void Leave() => map.m_oKuangParent.PropertyChanged -= OnMoved;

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
        var here = At(place.getPos());
        Put(ring, here - new Vector(107, 61.5) * scale);
        Put(pin, here + (scale < Small ? new(38, -71) : new Vector(45, -134) * scale));
        brush.Draw(map);
    }

    static Control Put(Control what, Point corner)
    {
        (what[Canvas.LeftProperty], what[Canvas.TopProperty]) = (corner.X, corner.Y);
        return what;
    }

    /// <summary>Whoever plays is seen where he stands.</summary>
    Plaque Pin() => new()
    {
        Notch = 6, Inset = 0, LineWidth = 3, Shade = 5, IsHitTestVisible = false, Fill = MapPlace.Brush("NightBrush"), Line = MapPlace.Brush("GoldBrush"),
        Child = new Painting { Source = Pictures.Get("人/" + ManagePerson.GI().m_oPlayerPD.m_sTouXiang), Width = scale < Small ? 40 : 60, Height = scale < Small ? 49 : 74, Margin = new(scale < Small ? 4 : 5) },
    };
}
