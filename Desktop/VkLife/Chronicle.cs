using System.Collections.Specialized;
using Avalonia;
using Avalonia.Animation;
using Avalonia.Animation.Easings;
using Avalonia.Controls;
using Avalonia.Controls.Primitives;
using Avalonia.Layout;
using Avalonia.Media;
using Avalonia.Media.Transformation;
using Avalonia.Styling;
using Avalonia.Threading;
using Varnok.Desktop.Look;

namespace Varnok.Desktop;

/// <summary>
/// The life's chronicle on its scroll. A line that begins a year becomes a mark, everything else a paragraph.
/// It opens at its end and draws the last lines only: a hundred years must not slow it down.
/// </summary>
public sealed class Chronicle : UserControl
{
    const int MostLines = 240;
    static readonly TimeSpan Apart = TimeSpan.FromMilliseconds(60), AllWithin = TimeSpan.FromMilliseconds(400);

    public static readonly StyledProperty<IReadOnlyList<LogLine>?> ItemsSourceProperty = AvaloniaProperty.Register<Chronicle, IReadOnlyList<LogLine>?>(nameof(ItemsSource));

    readonly StackPanel lines = new() { Spacing = 6 };
    readonly ScrollViewer scroll;
    int appearing;

    public IReadOnlyList<LogLine>? ItemsSource { get => GetValue(ItemsSourceProperty); set => SetValue(ItemsSourceProperty, value); }

    /// <summary>New lines are there at once; otherwise they appear one after the other.</summary>
    public bool IsAtOnce { get; set; }

    /// <summary>Free room around the lines. It scrolls with them, so that they fade at the very edge.</summary>
    public Thickness Room { get => scroll.Padding; set => scroll.Padding = value; }

    public Chronicle()
    {
        Content = scroll = new ScrollViewer
        {
            Padding = new(24, 14, 24, 18),
            VerticalScrollBarVisibility = ScrollBarVisibility.Hidden,
            Content = lines,
        };
        scroll.ScrollChanged += (_, _) => FadeAbove();
        scroll.SizeChanged += (_, _) => ToEnd(); // what stands above it has grown or shrunk
    }

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property != ItemsSourceProperty) return;
        if (change.OldValue is INotifyCollectionChanged old) old.CollectionChanged -= OnLinesChanged;
        if (change.NewValue is INotifyCollectionChanged now) now.CollectionChanged += OnLinesChanged;
        Fill();
    }

    void OnLinesChanged(object? sender, NotifyCollectionChangedEventArgs change)
    {
        if (change is { Action: NotifyCollectionChangedAction.Remove, OldStartingIndex: 0 } && ItemsSource!.Count >= MostLines) return; // the oldest one isn't drawn any more
        if (change.Action != NotifyCollectionChangedAction.Add || change.NewStartingIndex + change.NewItems!.Count != ItemsSource!.Count) { Fill(); return; }
        foreach (LogLine line in change.NewItems)
            if (!string.IsNullOrWhiteSpace(line.Text))
                lines.Children.Add(IsAtOnce || Session.Current.Stage.IsMotionOff ? Draw(line) : Appear(Draw(line)));
        if (lines.Children.Count > MostLines) lines.Children.RemoveRange(0, lines.Children.Count - MostLines);
        ToEnd();
    }

    void Fill()
    {
        lines.Children.Clear();
        if (ItemsSource == null) return;
        for (int i = Math.Max(0, ItemsSource.Count - MostLines); i < ItemsSource.Count; i++)
            if (!string.IsNullOrWhiteSpace(ItemsSource[i].Text)) lines.Children.Add(Draw(ItemsSource[i]));
        ToEnd();
    }

    /// <summary>Nothing vanishes above the first line. A seal of which only an edge is left would be a stain.</summary>
    void FadeAbove()
    {
        scroll.Classes.Set("fade", scroll.Offset.Y > 0);
        foreach (var mark in lines.Children.OfType<DockPanel>()) mark.Opacity = mark.Bounds.Y + Room.Top < scroll.Offset.Y ? 0 : 1;
    }

    void ToEnd() => Dispatcher.UIThread.Post(scroll.ScrollToEnd, DispatcherPriority.Loaded);

    /// <summary>A line as the chronicle writes it.</summary>
    public static Control Draw(LogLine line)
    {
        if (line.Kind != LineKind.Year) return new InkText { Model = line, Classes = { "body" } };
        var mark = new DockPanel { Margin = new(0, 10, 0, 0) };
        var seal = new Border { Classes = { "seal" }, Child = new TextBlock { Text = line.Text } };
        DockPanel.SetDock(seal, Dock.Left);
        mark.Children.Add(seal);
        mark.Children.Add(new Border
        {
            Height = 1,
            Margin = new(12, 0, 0, 0),
            Background = new SolidColorBrush(Color.Parse("#66B23A2B")),
            VerticalAlignment = VerticalAlignment.Center,
        });
        return mark;
    }

    /// <summary>New lines appear one after the other; a year's mark is stamped.</summary>
    Control Appear(Control line)
    {
        if (appearing == 0) Dispatcher.UIThread.Post(() => appearing = 0, DispatcherPriority.Background);
        var delay = TimeSpan.FromTicks(Math.Min(AllWithin.Ticks, Apart.Ticks * appearing++));
        var fade = new Animation
        {
            Delay = delay,
            Duration = TimeSpan.FromMilliseconds(160),
            FillMode = FillMode.Both,
            Easing = new CubicEaseOut(),
            Children = { Frame(0, 0), Frame(1, 1) },
        };
        line.Opacity = 0;
        line.AttachedToVisualTree += async (_, _) =>
        {
            await fade.RunAsync(line);
            line.Opacity = 1;
        };
        if (line is DockPanel { Children: [Border seal, ..] })
        {
            seal.RenderTransform = TransformOperations.Parse("scale(1.3)");
            seal.Transitions = [new TransformOperationsTransition
            {
                Property = RenderTransformProperty,
                Duration = TimeSpan.FromMilliseconds(160),
                Delay = delay,
                Easing = new CubicEaseOut(),
            }];
            seal.AttachedToVisualTree += (_, _) =>
                Dispatcher.UIThread.Post(() => seal.RenderTransform = TransformOperations.Parse("scale(1)"));
        }
        return line;

        static KeyFrame Frame(double cue, double opacity) =>
            new() { Cue = new Cue(cue), Setters = { new Setter(OpacityProperty, opacity) } };
    }
}
