using System.Collections.Specialized;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Interactivity;
using Avalonia.Threading;
using Avalonia.VisualTree;
using Varnok.Desktop.Battle;
using Varnok.Desktop.Explore;
using Varnok.Desktop.Look;

namespace Varnok.Desktop;

/// <summary>The page of 720 x 1280 units on which all windows of the stage lie, in the stage's order.</summary>
public sealed class Page : Panel
{
    public const double PageWidth = 720, PageHeight = 1280;

    /// <summary>A finger that taps twice hardly moves.</summary>
    const double SamePlace = 12;

    /// <summary>Whoever taps again within so many steps still drums, and looks at nothing.</summary>
    const int Drumming = 15;

    readonly Stage stage;

    /// <summary>His last tap, and what lay under it.</summary>
    (Point Place, long Frame, Button? Button, bool IsDropped) last = (new(double.NegativeInfinity, 0), 0, null, false);

    /// <summary>What has heard him last.</summary>
    Button? pressed;

    public Page(Stage stage, bool isOnDesk = false)
    {
        (this.stage, IsOnDesk, ClipToBounds) = (stage, isOnDesk, !isOnDesk);
        (Width, Height) = (PageWidth, PageHeight);
        KeyboardNavigation.SetTabNavigation(this, KeyboardNavigationMode.Cycle);
        Classes.Add("page");
        foreach (var window in stage.Windows) Children.Add(new Sheet(window, this));
        stage.Windows.CollectionChanged += OnWindowsChanged;
        AddHandler(PointerPressedEvent, DropHastyTaps, RoutingStrategies.Tunnel);
    }

    /// <summary>
    /// Pixels of the screen for a unit of the page on which this lies. What only moves or grows for a moment doesn't
    /// count.
    /// </summary>
    public static double Pixels(Visual part) =>
        TopLevel.GetTopLevel(part) is { } screen ? ((part.FindAncestorOfType<Page>(true) ?? part).TransformToVisual(screen)?.M11 ?? 1) * screen.RenderScaling : 1;

    /// <summary>
    /// A finger that taps again where it has just tapped means what lay there, or what it has pressed: anything else has come under it
    /// meanwhile. Of a drumming that has come too late once, all the rest does. Nor is a button pressed that nobody can have read yet.
    /// </summary>
    void DropHastyTaps(object? sender, PointerPressedEventArgs e)
    {
        var (place, button) = (e.GetPosition(this), ButtonAt(e));
        long since = stage.IsMotionOff ? Window.DoubleTap : stage.Frame - last.Frame;
        bool isNextBlow = button is TechniqueButton && pressed is null or TechniqueButton or CircleView; // they come back with every turn
        bool isDrumming = since < Drumming && !isNextBlow;
        bool isAwaited = isNextBlow || !isDrumming && button is MapPlace && pressed is MapPlace; // he sees the next place come
        bool isNew = button != last.Button && button != pressed && !isAwaited;
        bool isTooLate = Point.Distance(place, last.Place) < SamePlace
            && (isNew && since < Window.DoubleTap || isDrumming && last.IsDropped || stage.HasJustClosed && (isDrumming || button == null || button != pressed));
        last = (place, stage.Frame, button, isTooLate || button?.FindAncestorOfType<Sheet>() is { IsUnread: true });
        if (last.IsDropped) e.Handled = true;
        else if ((e.Source as Visual)?.FindAncestorOfType<Sheet>(includeSelf: true) is not { IsCover: true }) pressed = button;
    }

    public static Button? ButtonAt(RoutedEventArgs touch) => (touch.Source as Visual)?.FindAncestorOfType<Button>(includeSelf: true);

    /// <summary>The editor's desk reaches out on both sides of the page; everything else lies above it.</summary>
    public bool IsOnDesk { get; }

    /// <summary>The page that a card or question covers; none when another one covers it already.</summary>
    public Sheet? GroundBelow(Sheet above)
    {
        if (IsOnDesk) return null;
        var covering = Children.OfType<Sheet>()
            .LastOrDefault(sheet => sheet != above && sheet is { IsVisible: true, IsHitTestVisible: true, IsLeaving: false, IsClear: false, Bounds.Width: > 0 });
        return covering is { HasVeil: false } ? covering : null;
    }

    /// <summary>The window has another size: pictures are as large as they are seen.</summary>
    public void Refit()
    {
        foreach (var part in this.GetVisualDescendants())
        {
            part.InvalidateVisual();
            if (part is Still still) still.InvalidateMeasure();
        }
    }

    /// <summary>What lies below a landscape that fills the page need not be drawn.</summary>
    public void HideCovered()
    {
        bool isCovered = false;
        foreach (var sheet in Children.OfType<Sheet>().Reverse())
        {
            sheet.Opacity = isCovered ? 0 : 1;
            isCovered |= sheet.Covers;
        }
    }

    public void Leave() => stage.Windows.CollectionChanged -= OnWindowsChanged;

    void OnWindowsChanged(object? sender, NotifyCollectionChangedEventArgs change)
    {
        switch (change.Action)
        {
            case NotifyCollectionChangedAction.Add:
                for (int i = 0; i < change.NewItems!.Count; i++) Children.Insert(change.NewStartingIndex + i, new Sheet((Window)change.NewItems[i]!, this));
                break;
            case NotifyCollectionChangedAction.Remove:
                for (int i = 0; i < change.OldItems!.Count; i++) Remove(change.OldStartingIndex);
                break;
            default:
                while (Children.Count > 0) Remove(0);
                foreach (var window in stage.Windows) Children.Add(new Sheet(window, this));
                break;
        }
        GiveKeysToTheFront();
        Dispatcher.UIThread.Post(HideCovered, DispatcherPriority.Loaded); // landscapes have their size by then
    }

    /// <summary>
    /// Tab and Enter belong to the frontmost window; what was chosen below it no longer hears them. Whoever writes while something
    /// is asked for goes on writing.
    /// </summary>
    public void GiveKeysToTheFront()
    {
        if (stage.Windows.Any(window => window is WaitingMa)) return;
        var front = Children.OfType<Sheet>().LastOrDefault(sheet => sheet.IsVisible && sheet.IsHitTestVisible);
        foreach (var sheet in Children) KeyboardNavigation.SetTabNavigation(sheet, sheet == front ? KeyboardNavigationMode.Cycle : KeyboardNavigationMode.None);
        var focus = TopLevel.GetTopLevel(this)?.FocusManager;
        if (focus?.GetFocusedElement() is InputElement chosen && front?.IsVisualAncestorOf(chosen) != true)
        {
            if (chosen.Classes.Contains(":focus-visible") && Children.OfType<Sheet>().FirstOrDefault(sheet => sheet.IsVisualAncestorOf(chosen)) is { } left)
                left.Chosen = (chosen, chosen.FindAncestorOfType<RowList>() == null ? null : chosen.TranslatePoint(new(chosen.Bounds.Width / 2, chosen.Bounds.Height / 2), left));
            focus.Focus(null);
        }
        if (front?.Chosen is { } before)
            Dispatcher.UIThread.Post(() => Choose(front, before), DispatcherPriority.Loaded);
    }

    /// <summary>The largest list or text of the frontmost window moves: in a text there is nothing to come to by Tab.</summary>
    public bool Scroll(Key key)
    {
        const double line = 102;
        if (key is not (Key.Up or Key.Down or Key.PageUp or Key.PageDown)) return false;
        var front = Children.OfType<Sheet>().LastOrDefault(sheet => sheet.IsVisible && sheet.IsHitTestVisible);
        var read = front?.GetVisualDescendants().OfType<ScrollViewer>()
            .Where(room => room.IsEffectivelyVisible && room.Extent.Height > room.Viewport.Height && room.FindAncestorOfType<TextBox>() == null)
            .MaxBy(room => room.Viewport.Width * room.Viewport.Height);
        if (read == null) return false;
        double far = key is Key.Up or Key.Down ? line : read.Viewport.Height - line;
        read.Offset = new(read.Offset.X, read.Offset.Y + (key is Key.Up or Key.PageUp ? -far : far));
        return true;
    }

    /// <summary>Who plays by keyboard goes on where he left the window; in a list, with the row that stands there now.</summary>
    static void Choose(Sheet front, (InputElement Part, Point? InList) before)
    {
        var part = before.InList is { } place ? (front.InputHitTest(place) as Visual)?.FindAncestorOfType<Button>(includeSelf: true) : before.Part;
        if (part is not { IsEffectivelyVisible: true }) return;
        front.Chosen = null;
        part.Focus(NavigationMethod.Tab);
    }

    void Remove(int index)
    {
        ((Sheet)Children[index]).Leave();
        Children.RemoveAt(index);
        HideCovered();
        Children.OfType<Sheet>().LastOrDefault(sheet => sheet is { HasVeil: true, IsVisible: true, IsLeaving: false })?.SeeGround(this);
    }
}
