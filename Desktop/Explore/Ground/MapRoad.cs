using System.ComponentModel;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Avalonia.Media.Immutable;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Explore;

/// <summary>
/// A trodden way between two places. One that leads away from the present place is open and shows footprints.
/// </summary>
sealed class MapRoad : Control
{
    /// <summary>What the way is thick, and how far it bends.</summary>
    const double Around = 30;

    readonly ExploreLine line;
    readonly StreamGeometry way = new();
    readonly double scale;

    public MapRoad(ExploreLine line, MapSheet sheet, double scale)
    {
        (this.line, this.scale, IsHitTestVisible) = (line, scale, false);
        var (a, b) = line.From.x + line.From.y < line.To.x + line.To.y ? (line.From, line.To) : (line.To, line.From);
        Point from = sheet.At(a), to = sheet.At(b);
        var room = new Rect(from, to).Normalize().Inflate(Around * scale);
        (Width, Height) = (room.Width, room.Height);
        Corner = room.Position;
        Bend(from - room.Position, to - room.Position, salt: (a.x * 7 + a.y * 13 + (b.x - a.x) * 5 & 7) - 3);
        line.PropertyChanged += OnLineChanged;
        IsVisible = line.IsShown;
    }

    /// <summary>Where it lies on the sheet.</summary>
    public Point Corner { get; }

    public override void Render(DrawingContext context)
    {
        bool isOpen = line.IsSelected;
        context.DrawGeometry(null, Pen(isOpen ? "#A08A6420" : "#668A6420", isOpen ? 23 : 17), way);
        context.DrawGeometry(null, Pen(isOpen ? "#FBF3DC" : "#EADDB8", isOpen ? 17 : 12), way);
        context.DrawGeometry(null, isOpen ? Pen("#B23A2B", 5.5, new DashStyle([0.01, 2.6], 0)) : Pen("#8C8A6420", 2.4, new DashStyle([1.5, 4], 0)), way);
    }

    /// <summary>The map goes on without it.</summary>
    public void Leave() => line.PropertyChanged -= OnLineChanged;

    void OnLineChanged(object? sender, PropertyChangedEventArgs e)
    {
        IsVisible = line.IsShown;
        InvalidateVisual();
    }

    Pen Pen(string colour, double thick, IDashStyle? dash = null) =>
        new(new ImmutableSolidColorBrush(Color.Parse(colour)), thick * scale, dash, PenLineCap.Round);

    /// <summary>Slightly, each in its own way.</summary>
    void Bend(Point from, Point to, int salt)
    {
        var across = new Vector(to.Y - from.Y, from.X - to.X) * (salt * 0.035);
        using var pen = way.Open();
        pen.BeginFigure(from, false);
        pen.CubicBezierTo(from + (to - from) * 0.33 + across, from + (to - from) * 0.67 - across, to);
    }
}
