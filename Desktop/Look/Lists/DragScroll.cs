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
    const double Threshold = 8, MoreOfWheel = 100;

    /// <summary>How a list coasts: its speed in each sixtieth of a second, and what is left of it in the next.</summary>
    const double Fastest = 40, Slowest = 0.3, Slowing = 0.86, StepMilliseconds = 1000 / 60.0;

    /// <summary>A hand that has rested for so many milliseconds leaves the list where it is.</summary>
    const ulong Resting = 100;

    static ScrollViewer? held;
    static Point from;
    static Vector offset;
    static bool isDragging;

    /// <summary>The list that was let go while it moved, and how far a list moves in one step.</summary>
    static ScrollViewer? coasting;
    static double speed;
    static ulong movedAt;

    /// <summary>Once for all lists of the program.</summary>
    public static void Enable()
    {
        InputElement.PointerPressedEvent.AddClassHandler<ScrollViewer>(OnPressed, RoutingStrategies.Tunnel);
        InputElement.PointerMovedEvent.AddClassHandler<ScrollViewer>(OnMoved, RoutingStrategies.Tunnel);
        InputElement.PointerReleasedEvent.AddClassHandler<ScrollViewer>(OnReleased, RoutingStrategies.Tunnel);
        InputElement.PointerWheelChangedEvent.AddClassHandler<ScrollViewer>(OnWheel, RoutingStrategies.Bubble, handledEventsToo: true);
    }

    /// <summary>By itself a notch of the wheel moves half a row: this makes it one and a half.</summary>
    static void OnWheel(ScrollViewer list, PointerWheelEventArgs e)
    {
        if (e.Handled && (e.Source as Visual)?.FindAncestorOfType<ScrollViewer>(true) == list)
            list.Offset = new Vector(list.Offset.X, list.Offset.Y - e.Delta.Y * MoreOfWheel);
    }

    static void OnPressed(ScrollViewer list, PointerPressedEventArgs e)
    {
        if (e.Pointer.Type != PointerType.Mouse || !e.GetCurrentPoint(list).Properties.IsLeftButtonPressed) return;
        if (e.Source is Visual source && source.FindAncestorOfType<Avalonia.Controls.Primitives.ScrollBar>(true) != null) return;
        (coasting, speed, movedAt) = (null, 0, e.Timestamp);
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
        double before = list.Offset.Y;
        list.Offset = new Vector(offset.X, offset.Y - way.Y);
        double now = (list.Offset.Y - before) * StepMilliseconds / Math.Max(1, e.Timestamp - movedAt);
        (speed, movedAt) = (Math.Clamp((speed + now) / 2, -Fastest, Fastest), e.Timestamp);
        e.Handled = true;
    }

    static void OnReleased(ScrollViewer list, PointerReleasedEventArgs e)
    {
        if (held != list) return;
        if (isDragging) { e.Pointer.Capture(null); e.Handled = true; }
        if (isDragging && e.Timestamp - movedAt < Resting) coasting = list;
        (held, isDragging) = (null, false);
    }

    /// <summary>Sixtieth of a second after sixtieth: a list that is let go coasts, slower and slower.</summary>
    public static void Step()
    {
        if (coasting is not { } free) return;
        double place = free.Offset.Y + speed;
        speed *= Slowing;
        free.Offset = new Vector(free.Offset.X, place);
        if (Math.Abs(speed) < Slowest || place < 0 || place > free.Extent.Height - free.Viewport.Height) coasting = null;
    }
}
