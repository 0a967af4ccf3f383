using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>The evening: a tap anywhere lets the night fall, the day turns in the dark, and the light comes back.</summary>
public sealed partial class TimeEndClick : Window
{
    /// <summary>Seconds for each half of the night.</summary>
    const float time = 1;

    bool isClick;

    public TimeEndClick()
    {
        Own(Words, Day, Anywhere);
        Anywhere.cb = OnClick;
    }

    public Label Words { get; } = new();
    /// <summary>What each quarter of the day brought; empty for a day without a plan.</summary>
    public Label Day { get; } = new();
    public BtnC Anywhere { get; } = new();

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
        Words.IsShown = Day.IsShown = false;
        Tween(time, part => Night = part, hideEnd);
    }

    void hideEnd()
    {
        TimeManage.GI().DayEnd();
        Delay(time, () => Tween(time, part => Night = 1 - part, Destroy));
    }

    public override void Back() => OnClick();
}
