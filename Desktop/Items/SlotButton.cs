using System.ComponentModel;
using Avalonia.Controls;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Items;

/// <summary>A place for one thing that answers to a tap. What it shows follows a widget of the game.</summary>
public abstract class SlotButton : QuickButton
{
    Widget? watched;

    protected SlotTile Tile { get; } = new();

    protected SlotButton()
    {
        Classes.Add("bare");
        Content = Tile;
    }

    /// <summary>The widget that changes with what lies here.</summary>
    protected abstract Widget? Watched { get; }

    protected abstract void Show();

    protected override void OnDataContextChanged(EventArgs e)
    {
        base.OnDataContextChanged(e);
        if (watched != null) watched.PropertyChanged -= OnWatchedChanged;
        watched = Watched;
        if (watched == null) return;
        watched.PropertyChanged += OnWatchedChanged;
        Shown.Remember(watched, this);
        Show();
    }

    void OnWatchedChanged(object? sender, PropertyChangedEventArgs e) => Show();
}
