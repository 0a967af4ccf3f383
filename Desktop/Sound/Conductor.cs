using System.Collections.Specialized;

namespace Varnok.Desktop;

/// <summary>
/// Plays what belongs to the place where the player is. Whether anything is heard stays the player's setting.
/// </summary>
sealed class Conductor
{
    readonly Stage stage;
    string playing = Manage.HomeMusic;

    public Conductor(Stage stage)
    {
        this.stage = stage;
        stage.Windows.CollectionChanged += OnWindowsChanged;
    }

    void OnWindowsChanged(object? sender, NotifyCollectionChangedEventArgs change)
    {
        if (change.NewItems is [CenterText { Kind: LineKind.Refusal }]) Manage.GI().playerMusic("不可");
        var wanted = stage.Windows.Select(window => window.IsDestroyed ? null : window.Place?.music).LastOrDefault(music => !string.IsNullOrEmpty(music)) ?? Manage.HomeMusic;
        if (wanted == playing) return;
        playing = wanted;
        Manage.GI().StartPlayMusic(wanted);
    }
}
