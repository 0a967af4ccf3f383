using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Interactivity;

namespace Varnok.Desktop.Explore;

/// <summary>The finger, or the left button of the mouse, moves the map. What begins as a drag is no tap on a place.</summary>
sealed class MapHand
{
    const double Threshold = 8;

    readonly Control land;
    readonly Func<DraggedMap?> map;
    readonly double scale;
    Point? last;
    bool isDragging;

    /// <param name="land">What the finger touches.</param>
    /// <param name="map">What it moves.</param>
    /// <param name="scale">How large the map is drawn.</param>
    public MapHand(Control land, Func<DraggedMap?> map, double scale = 1)
    {
        (this.land, this.map, this.scale) = (land, map, scale);
        land.AddHandler(InputElement.PointerPressedEvent, OnPressed, RoutingStrategies.Tunnel);
        land.AddHandler(InputElement.PointerMovedEvent, OnMoved, RoutingStrategies.Tunnel);
        land.AddHandler(InputElement.PointerReleasedEvent, OnReleased, RoutingStrategies.Tunnel);
        land.PointerCaptureLost += (_, _) => LetGo();
    }

    void OnPressed(object? sender, PointerPressedEventArgs e)
    {
        if (e.GetCurrentPoint(land).Properties.IsLeftButtonPressed) last = e.GetPosition(land);
    }

    void OnMoved(object? sender, PointerEventArgs e)
    {
        if (last is not { } from || map() is not { } moved) return;
        var to = e.GetPosition(land);
        if (!isDragging)
        {
            if (Point.Distance(from, to) < Threshold) return;
            isDragging = true;
            e.Pointer.Capture(land);
            moved.Press();
        }
        moved.Drag(((float)((from.X - to.X) / Ground.CellWide / scale), (float)((to.Y - from.Y) / Ground.CellTall / scale)));
        last = to;
        e.Handled = true;
    }

    void OnReleased(object? sender, PointerReleasedEventArgs e)
    {
        e.Handled |= isDragging;
        if (isDragging) e.Pointer.Capture(null);
        LetGo();
    }

    void LetGo()
    {
        if (isDragging) map()?.Release();
        (last, isDragging) = (null, false);
    }
}
