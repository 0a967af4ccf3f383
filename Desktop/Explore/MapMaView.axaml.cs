using System.ComponentModel;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Layout;
using Avalonia.Media;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Explore;

/// <summary>
/// The whole map on a hanging scroll. Small maps show whole; larger ones are dragged and open at the present place. It
/// unrolls downwards.
/// </summary>
public partial class MapMaView : UserControl
{
    const double PaperWide = 606, PaperTall = 884, Smallest = 0.55, Large = 1, Full = 986, Top = 154, Tall = 230;
    const float Unrolling = 0.2f;

    readonly TranslateTransform way = new();
    MapMa? shown;
    MapSheet? sheet;
    bool isWhole;

    public MapMaView()
    {
        InitializeComponent();
        DataContextChanged += (_, _) => Follow(DataContext as MapMa);
        DetachedFromVisualTree += (_, _) => Follow(null);
    }

    void Follow(MapMa? next)
    {
        if (shown != null) shown.Sheet.PropertyChanged -= OnMoved;
        sheet?.Leave();
        shown = next;
        if (shown == null) return;
        shown.Sheet.PropertyChanged += OnMoved;
        Spread(shown.Map);
        Unroll(0);
        shown.Tween(Unrolling, Unroll, key: nameof(Unroll));
    }

    void Spread(ExploreManage map)
    {
        var (left, bottom, right, top) = map.Borders;
        double fitting = Math.Min(PaperWide / ((right - left) * Ground.CellWide + MapPlace.Widest + 2), PaperTall / ((top - bottom) * Ground.CellTall + 190));
        double covering = Math.Max(PaperWide / ((right - left) * Ground.CellWide + 2 * Ground.Rim), PaperTall / ((top - bottom) * Ground.CellTall + 2 * Ground.Rim));
        double scale = Math.Max(covering, shown!.IsLarge ? Large : Math.Clamp(fitting, Smallest, Large));
        isWhole = scale <= fitting;
        Paper.Children.Add(sheet = new MapSheet(map, scale, nameSize: 20, doors: shown.Places) { RenderTransform = way });
        if (!isWhole)
        {
            var (first, lowest, last, highest) = sheet.Middles(new(-PaperWide / 2, -PaperTall / 2, PaperWide, PaperTall));
            var (west, east) = Filled(left, right, (PaperWide / scale - MapPlace.Widest) / Ground.CellWide, first, last);
            var (south, north) = Filled(bottom, top, (PaperTall / scale - Tall) / Ground.CellTall, lowest, highest);
            shown.Sheet.Keep((west, south, east, north));
            _ = new MapHand(Paper, () => shown?.Sheet) { Scale = scale };
        }
        Words.Text = string.Join('\n', shown.Title.AsEnumerable());
        More.IsVisible = !isWhole;
        Slip.IsVisible = isWhole; // anywhere else it would hang before a place
        Slip.HorizontalAlignment = map.getKuang().Values.Any(place => place.m_uPosX == right && place.m_uPosY > top - 2) ? HorizontalAlignment.Left : HorizontalAlignment.Right;
        Move();
    }

    /// <summary>Nobody sees empty land at one side while places are hidden at the other.</summary>
    /// <param name="from">The first cell with a place.</param>
    /// <param name="to">The last one.</param>
    /// <param name="seen">So many cells lie between the outermost places that the paper shows whole.</param>
    /// <param name="least">What can be in the middle anyway.</param>
    /// <param name="most">The same at the other end.</param>
    static (float, float) Filled(float from, float to, double seen, float least, float most)
    {
        float spare = Math.Min((float)seen, to - from) / 2;
        return (Math.Clamp(from + spare, least, most), Math.Clamp(to - spare, least, most));
    }

    void OnMoved(object? sender, PropertyChangedEventArgs e) => Move();

    /// <summary>A map that fits lies in the middle of its paper; of any other one sees no rim.</summary>
    void Move()
    {
        if (sheet == null) return;
        double pixel = Page.Pixels(this);
        var (x, y) = ((PaperWide - sheet.Width) / 2, LiveMap.Inside((PaperTall - sheet.Height) / 2 + 20, PaperTall - sheet.Height)); // woodcuts stand above their cells
        if (!isWhole)
        {
            var at = sheet.At(shown!.Sheet.Middle);
            (x, y) = (LiveMap.Inside(PaperWide / 2 - at.X, PaperWide - sheet.Width), LiveMap.Inside(PaperTall / 2 - at.Y, PaperTall - sheet.Height));
        }
        (way.X, way.Y) = (Math.Round(x * pixel) / pixel, Math.Round(y * pixel) / pixel);
    }

    void Unroll(float part)
    {
        double height = Full * part;
        Scroll.Height = height;
        Scroll.Clip = part < 1 ? new RectangleGeometry(new Rect(-40, -40, 728, height + 40)) : null;
        Canvas.SetTop(Rod, Top + height - 8);
    }
}
