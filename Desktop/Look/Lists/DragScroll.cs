using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Interactivity;
using Avalonia.VisualTree;

namespace Varnok.Desktop.Look;

/// <summary>
/// The mouse drags lists as a finger does. A drag that begins on a button scrolls and does not press it.
/// </summary>
static class DragScroll
{
    const double Threshold = 8;

    static ScrollViewer? held;
    static Point from;
    static Vector offset;
    static bool isDragging;

    /// <summary>Once for all lists of the program.</summary>
    public static void Enable()
    {
        InputElement.PointerPressedEvent.AddClassHandler<ScrollViewer>(OnPressed, RoutingStrategies.Tunnel);
        InputElement.PointerMovedEvent.AddClassHandler<ScrollViewer>(OnMoved, RoutingStrategies.Tunnel);
        InputElement.PointerReleasedEvent.AddClassHandler<ScrollViewer>(OnReleased, RoutingStrategies.Tunnel);
    }

    static void OnPressed(ScrollViewer list, PointerPressedEventArgs e)
    {
        if (e.Pointer.Type != PointerType.Mouse || !e.GetCurrentPoint(list).Properties.IsLeftButtonPressed) return;
        if (e.Source is Visual source && source.FindAncestorOfType<Avalonia.Controls.Primitives.ScrollBar>(true) != null) return;
        if (list.FindAncestorOfType<TextBox>() != null || list.Extent.Height <= list.Viewport.Height) return;
        (held, from, offset, isDragging) = (list, e.GetPosition(list), list.Offset, false); // the innermost list comes last
    }

    static void OnMoved(ScrollViewer list, PointerEventArgs e)
    {
        if (held != list) return;
        if (!e.GetCurrentPoint(list).Properties.IsLeftButtonPressed) { held = null; return; }
        var way = e.GetPosition(list) - from;
        if (!isDragging && Math.Abs(way.Y) < Threshold) return;
        if (!isDragging) { isDragging = true; e.Pointer.Capture(list); }
        list.Offset = new Vector(offset.X, offset.Y - way.Y);
        e.Handled = true;
    }

    static void OnReleased(ScrollViewer list, PointerReleasedEventArgs e)
    {
        if (held != list) return;
        if (isDragging) { e.Pointer.Capture(null); e.Handled = true; }
        (held, isDragging) = (null, false);
    }
}
