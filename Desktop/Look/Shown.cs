using System.ComponentModel;
using System.Runtime.CompilerServices;
using Avalonia;
using Avalonia.Controls;
using Avalonia.VisualTree;

namespace Varnok.Desktop.Look;

/// <summary>Remembers which control shows a widget of the game, so that a popup finds its place beside it.</summary>
public static class Shown
{
    static readonly ConditionalWeakTable<Widget, Control> Controls = [];

    static readonly ConditionalWeakTable<Control, PropertyChangedEventHandler> Listeners = [];

    /// <summary>Controls of this kind show their model anew whenever it changes, or gives way to another one.</summary>
    public static void By<T, TModel>(StyledProperty<TModel?> model, Action<T> show) where T : Control where TModel : Widget =>
        model.Changed.AddClassHandler<T>((control, change) =>
        {
            Follow(control, change, Listeners.GetValue(control, _ => (_, _) => show(control)));
            show(control);
        });

    /// <summary>The control's model was changed: from now on it listens to the new one.</summary>
    public static void Follow(Control control, AvaloniaPropertyChangedEventArgs change,
        PropertyChangedEventHandler listener)
    {
        if (change.OldValue is Widget old) old.PropertyChanged -= listener;
        if (change.NewValue is not Widget now) return;
        now.PropertyChanged += listener;
        Remember(now, control);
    }

    public static void Remember(Widget? widget, Control control)
    {
        if (widget != null) Controls.AddOrUpdate(widget, control);
    }

    /// <summary>Tells how large the window is, and again when it changes, for as long as the control is in it.</summary>
    public static void InWindow(Control control, Action<Size> fit)
    {
        TopLevel? window = null;
        void OnSized(object? sender, SizeChangedEventArgs e) => fit(e.NewSize);
        control.AttachedToVisualTree += (_, _) =>
        {
            if ((window = TopLevel.GetTopLevel(control)) == null) return;
            window.SizeChanged += OnSized;
            fit(window.ClientSize);
        };
        control.DetachedFromVisualTree += (_, _) =>
        {
            if (window != null) window.SizeChanged -= OnSized;
            window = null;
        };
    }

    /// <summary>Where it lies on the page; the middle when it is not shown.</summary>
    public static Box RectangleOf(Widget? widget)
    {
        if (widget != null && Controls.TryGetValue(widget, out var control)
            && control.FindAncestorOfType<Page>() is { } page && control.TranslatePoint(default, page) is { } corner)
            return new Box(corner.X, corner.Y, control.Bounds.Width, control.Bounds.Height);
        return new Box(Page.PageWidth / 2, Page.PageHeight / 2, 0, 0);
    }
}
