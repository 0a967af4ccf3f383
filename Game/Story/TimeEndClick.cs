using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>
/// The end of a turn: a tap anywhere sends the player home. Night falls, the day turns in the dark, and the light comes
/// back. What a whole month has brought is read before: in the morning others speak.
/// </summary>
public sealed partial class TimeEndClick : Window
{
    /// <summary>Seconds for each half of the night.</summary>
    const float time = 1;

    const string Passing = "passing";

    bool isClick;
    /// <summary>What comes next in the dark.</summary>
    Action? next;

    public TimeEndClick()
    {
        Own(Words, Date, News, Anywhere);
        Anywhere.cb = OnClick;
    }

    public Label Words { get; } = new();
    /// <summary>What came in the dark, under the date of the new month.</summary>
    public Label Date { get; } = new();
    public Label News { get; } = new() { IsShown = false };
    public BtnC Anywhere { get; } = new();

    /// <summary>Whoever hasn't lived his day yet does that first.</summary>
    public Action? Next { get; init; }

    /// <summary>0 is the evening, 1 deep night.</summary>
    [ObservableProperty]
    public partial float Night { get; private set; }

    /// <summary>Whatever the new day opens lies below it until it is light.</summary>
    public override Layer Layer => Layer.Wait;
    public override BtnC MainButton => Anywhere;

    /// <summary>The first tap counts; while the night passes each one hurries it, but none drives away what hasn't been read.</summary>
    public void OnClick()
    {
        if (IsUnread) return;
        if (next is { } hurried)
        {
            next = null;
            Cancel(Passing);
            hurried();
        }
        if (isClick) return;
        isClick = true;
        Destroy();
        Next?.Invoke();
    }

    /// <summary>Lets the night fall.</summary>
    /// <param name="inTheDark">What is put away meanwhile.</param>
    internal void Fall(Action? inTheDark)
    {
        isClick = true;
        Words.IsShown = false;
        next = () =>
        {
            Night = 1;
            inTheDark?.Invoke();
            (News.Text, Date.Text) = (Turn(), TimeManage.GI().getTimeS());
            News.IsShown = News.Text.Length > 0 && ManageTime.GI().IsMonth;
            next = News.IsShown ? Dawn : Destroy;
            if (News.IsShown) LetRead();
            else Delay(time, Dawn, Passing);
        };
        Tween(time, part => Night = part, next, Passing);
    }

    void Dawn()
    {
        News.IsShown = false;
        next = Destroy;
        Tween(time, part => Night = 1 - part, Destroy, Passing);
    }

    /// <summary>The day turns. Gives what was told of it; who greets in the morning says so himself.</summary>
    static string Turn()
    {
        List<string> news = [];
        void Hear(Told told)
        {
            if (!told.IsAside) news.Add(UI_Fun.StripMarkup(told.On("")));
        }
        ChatWindow.GI().Told += Hear;
        try { TimeManage.GI().DayEnd(); }
        finally { ChatWindow.GI().Told -= Hear; }
        return string.Join("\n\n", news);
    }

    public override void Back() => OnClick();
}
