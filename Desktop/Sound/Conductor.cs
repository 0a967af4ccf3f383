using System.Collections.Specialized;

namespace Varnok.Desktop;

/// <summary>Chooses the music by where the player is, and rings the year's bell. Whether anything is heard stays the player's setting.</summary>
sealed class Conductor
{
    const string Tavern = "酒馆", Danger = "险地", LastNight = "终局";
    static readonly string[] Dangerous = ["副本", "渡劫", "战斗结果", "宗门大比"];
    static readonly string[] Refusals = ["不足", "不能", "无法", "只能", "暂未"];

    readonly Stage stage;
    string playing = Manage.HomeMusic;

    public Conductor(Stage stage, MainBaseWin main)
    {
        this.stage = stage;
        stage.Windows.CollectionChanged += OnWindowsChanged;
        main.m_oTextList.CollectionChanged += OnChronicle;
    }

    void OnWindowsChanged(object? sender, NotifyCollectionChangedEventArgs change)
    {
        if (change.NewItems is [CenterText toast] && Refusals.Any(toast.m_oLabel.Text.Contains)) Manage.GI().playerMusic("不可");
        var wanted = stage.Windows.Select(Mood).LastOrDefault(mood => mood != null) ?? Manage.HomeMusic;
        if (wanted == playing) return;
        playing = wanted;
        Manage.GI().StartPlayMusic(wanted);
    }

    static string? Mood(Window window)
    {
        if (window is BattleWin) return Danger;
        var place = window switch
        {
            CharacterWin card => card.getCharacterName(),
            SimpleSelWin list => list.m_oTitle.Text,
            _ => null,
        };
        if (place == null || window.IsDestroyed) return null;
        if (MainBaseWin.GI()?.m_oPD?.m_uAge > MainBaseWin.LastYearAge && window is CharacterWin) return LastNight;
        if (place == Tavern) return Tavern;
        return Dangerous.Contains(place) || VK_HuoDong.GI().getD(place) is { IsDungeon: true } ? Danger : null;
    }

    void OnChronicle(object? sender, NotifyCollectionChangedEventArgs change)
    {
        if (change is { Action: NotifyCollectionChangedAction.Add, NewItems: [string line] } && line.Length < 6 && line.TrimStart().EndsWith('岁')) Manage.GI().playerMusic("下一年");
    }
}
