using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Interactivity;

namespace Varnok.Desktop.Explore;

/// <summary>The courtyard. Whoever has a keyboard walks by its arrows.</summary>
public partial class SokobanMaView : UserControl
{
    TopLevel? screen;
    SokobanMa? game;
    /// <summary>The arrow that is down: what comes of it after its first step are no other presses.</summary>
    Key held;

    public SokobanMaView()
    {
        InitializeComponent();
        DataContextChanged += (_, _) =>
        {
            if (game != null) game.PropertyChanged -= ShowPad;
            if ((game = DataContext as SokobanMa) != null) game.PropertyChanged += ShowPad;
            ShowPad(null, EventArgs.Empty);
        };
    }

    void ShowPad(object? sender, EventArgs e) => Pad.IsVisible = game is { Board: not null, IsSolved: false };

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        screen = TopLevel.GetTopLevel(this);
        screen?.AddHandler(KeyDownEvent, OnWay, RoutingStrategies.Tunnel);
        screen?.AddHandler(KeyUpEvent, LetGo, RoutingStrategies.Tunnel);
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnDetachedFromVisualTree(e);
        screen?.RemoveHandler(KeyDownEvent, OnWay);
        screen?.RemoveHandler(KeyUpEvent, LetGo);
    }

    void OnWay(object? sender, KeyEventArgs e)
    {
        char way = e.Key switch { Key.Up => 'u', Key.Down => 'd', Key.Left => 'l', Key.Right => 'r', _ => ' ' };
        if (way == ' ' || game is not { IsInFront: true }) return;
        if (e.Key == held) game.ToPos(way);
        else game.Tap(way);
        held = e.Key;
        e.Handled = true;
    }

    void LetGo(object? sender, KeyEventArgs e)
    {
        if (e.Key == held) held = Key.None;
    }
}
