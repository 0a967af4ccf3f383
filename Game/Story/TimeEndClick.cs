using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>
/// The end of a turn: a tap anywhere sends the player home. Night falls, the day turns in the dark, and the light comes
/// back.
/// </summary>
public sealed partial class TimeEndClick : Window
{
    /// <summary>Seconds for each half of the night.</summary>
    const float time = 1;

    bool isClick;

    public TimeEndClick()
    {
        Own(Words, Anywhere);
        Anywhere.cb = OnClick;
    }

    public Label Words { get; } = new();
    public BtnC Anywhere { get; } = new();

    /// <summary>Whoever hasn't lived his day yet does that first.</summary>
    public Action? Next { get; init; }

    /// <summary>0 is the evening, 1 deep night.</summary>
    [ObservableProperty]
    public partial float Night { get; private set; }

    /// <summary>Whatever the new day opens lies below it until it is light.</summary>
    public override Layer Layer => Layer.Wait;
    public override BtnC MainButton => Anywhere;

    /// <summary>Only the first tap counts.</summary>
    public void OnClick()
    {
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
        Tween(time, part => Night = part, () =>
        {
            inTheDark?.Invoke();
            TimeManage.GI().DayEnd();
            Delay(time, () => Tween(time, part => Night = 1 - part, Destroy));
        });
    }

    public override void Back() => OnClick();
}
