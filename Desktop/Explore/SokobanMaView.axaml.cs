using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;

namespace Varnok.Desktop.Explore;

/// <summary>The courtyard. Whoever has a keyboard walks by its arrows.</summary>
public partial class SokobanMaView : UserControl
{
    TopLevel? screen;
    SokobanMa? game;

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
        screen?.AddHandler(KeyDownEvent, OnWay, Avalonia.Interactivity.RoutingStrategies.Tunnel);
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnDetachedFromVisualTree(e);
        screen?.RemoveHandler(KeyDownEvent, OnWay);
    }

    void OnWay(object? sender, KeyEventArgs e)
    {
        char way = e.Key switch { Key.Up => 'u', Key.Down => 'd', Key.Left => 'l', Key.Right => 'r', _ => ' ' };
        if (way == ' ' || game is not { IsInFront: true }) return;
        game.ToPos(way);
        e.Handled = true;
    }
}
