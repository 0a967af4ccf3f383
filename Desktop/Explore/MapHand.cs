using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Interactivity;

namespace Varnok.Desktop.Explore;

/// <summary>
/// The finger, or the left or the middle button of the mouse, moves the map. What begins as a drag is no tap on a
/// place. Whoever goes through the places by key has the map follow him.
/// </summary>
sealed class MapHand
{
    const double Threshold = 8;

    readonly Control land;
    readonly Func<DraggedMap?> map;
    Point? last;
    bool isDragging;

    /// <param name="land">What the finger touches.</param>
    /// <param name="map">What it moves.</param>
    public MapHand(Control land, Func<DraggedMap?> map)
    {
        (this.land, this.map) = (land, map);
        land.AddHandler(InputElement.PointerPressedEvent, OnPressed, RoutingStrategies.Tunnel);
        land.AddHandler(InputElement.PointerMovedEvent, OnMoved, RoutingStrategies.Tunnel);
        land.AddHandler(InputElement.PointerReleasedEvent, OnReleased, RoutingStrategies.Tunnel);
        land.PointerCaptureLost += (_, _) => LetGo();
        land.GotFocus += OnReached;
    }

    /// <summary>How large the map is drawn.</summary>
    public double Scale { get; set; } = 1;

    /// <summary>Just before it takes the map.</summary>
    public Action? Taking { get; init; }

    void OnPressed(object? sender, PointerPressedEventArgs e)
    {
        if (e.GetCurrentPoint(land).Properties is { IsLeftButtonPressed: true } or { IsMiddleButtonPressed: true })
            last = e.GetPosition(land);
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
            Taking?.Invoke();
            moved.Press();
        }
        moved.Drag(((float)((from.X - to.X) / Ground.CellWide / Scale), (float)((to.Y - from.Y) / Ground.CellTall / Scale)));
        last = to;
        e.Handled = true;
    }

    void OnReleased(object? sender, PointerReleasedEventArgs e)
    {
        e.Handled |= isDragging;
        if (isDragging) e.Pointer.Capture(null);
        LetGo();
    }

    void OnReached(object? sender, FocusChangedEventArgs e)
    {
        if (e is not { NavigationMethod: NavigationMethod.Tab, Source: MapPlace place } || map() is not { } moved) return;
        Taking?.Invoke();
        moved.Seek(place.Cell);
    }

    void LetGo()
    {
        if (isDragging) map()?.Release();
        (last, isDragging) = (null, false);
    }
}
