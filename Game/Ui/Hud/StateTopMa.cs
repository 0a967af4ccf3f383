using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>What stands over a map: the date, the chapter, the action points, and the way to the player's own pages.</summary>
public sealed partial class StateTopMa : Widget
{
    public StateTopMa(Window screen)
    {
        (Window, Session.Current.TopBar) = (screen, this);
        foreach (var part in (Widget[])[Time, State, State.m_oChangeCB, State.m_oRightCB, State.m_oRightGo, Where, Chapter, ChapterName, m_oLeave, Next, Aim, Health])
            part.Parent = this;
        Show(true);
    }

    public StateTime Time { get; } = new();
    public StateTopClick State { get; } = new();

    /// <summary>What a place is called where no date counts.</summary>
    public Label Where { get; } = new();

    /// <summary>The world through which a journey leads; it takes the place of the chapter.</summary>
    public string? Journey { get; set; }

    /// <summary>Which chapter it is, and what it is called.</summary>
    public Label Chapter { get; } = new();
    public Label ChapterName { get; } = new();

    /// <summary>The way out of a place that isn't left on foot; it takes the place of the date.</summary>
    public BtnC m_oLeave { get; } = new() { Name = "离开", Text = "离开" };

    /// <summary>What the player could do next, where the world has something for him; a tap tells how.</summary>
    public BtnC Next { get; } = new() { Name = "下一件", IsShown = false };

    /// <summary>What is left of the player's health; seen as long as he is hurt.</summary>
    public Bar Health { get; } = new() { IsShown = false };

    public void ShowHealth(int now, int full) => (Health.Value, Health.IsShown) = ((float)now / full, now < full);

    /// <summary>What it is good for.</summary>
    public Label Aim { get; } = new();

    /// <summary>The date is shown; otherwise the way out.</summary>
    [ObservableProperty]
    public partial bool IsTime { get; private set; }

    public static StateTopMa? GI() => Session.Current.TopBar is { Window.IsDestroyed: false } bar ? bar : null;

    public void Show(bool isTime, string where = "") => (IsTime, Time.IsShown, m_oLeave.IsShown, Where.Text) = (isTime, isTime, !isTime, where);

    void ShowNext()
    {
        var ahead = IsTime || Manage.IsStory ? Session.Current.Ahead?.Invoke() : null;
        Next.IsShown = ahead != null;
        if (ahead is not var (what, way, aim)) return;
        (Next.Text, Next.cb) = (what, () => UIManage.GI().ShowExplain(Next, what, way));
        Aim.Text = aim.Length > 0 ? aim : "下一件";
    }

    /// <summary>Writes everything anew.</summary>
    /// <param name="points">The player's action points.</param>
    public void Flush(double points)
    {
        Time.FlushL();
        State.m_oRightGo.Text = $"{(int)points}";
        ShowNext();
        if (Chapters.GI().Now is not { } chapter) return;
        (Chapter.Text, ChapterName.Text) = Journey is { } world ? (world, "") : (chapter.number, chapter.name);
    }
}
