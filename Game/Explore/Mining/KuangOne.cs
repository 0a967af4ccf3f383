using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>
/// One piece of ore. It shows itself for about a second; who taps it must then catch it, in the moment in which a circle
/// closes on its ring.
/// </summary>
public sealed partial class KuangOne(KuangMa mine, KuangE kind, int idx) : Actor
{
    const float BeforeGrowth = 0.1f, Growth = 0.3f, InSight = 1, Taken = 0.35f;
    const string Sight = "sight";

    bool isClick, isCanClick, isDecided;

    /// <summary>Its hole, 0 to 15.</summary>
    public int Slot => idx;

    public string getName() => kind.ToString();

    public BtnC Button { get; } = new() { Name = kind.ToString(), Window = mine };

    /// <summary>How far it has come out, and how much of it is still seen.</summary>
    [ObservableProperty]
    public partial float Size { get; private set; }

    [ObservableProperty]
    public partial float Opacity { get; private set; } = 1;

    /// <summary>The circle that closes on it; null before it was tapped.</summary>
    public TimingCircle? Circle { get; private set; }

    /// <summary>It was caught.</summary>
    [ObservableProperty]
    public partial bool IsCaught { get; private set; }

    protected override void OnStart()
    {
        Button.cb = OnClick;
        Delay(BeforeGrowth, () => Tween(Growth, part => Size = part, Show));
    }

    protected override void OnStep()
    {
        if (Circle == null || isDecided || !mine.IsInFront) return;
        Circle.Step();
        OnPropertyChanged(nameof(Circle)); // it has moved
        if (!Circle.IsOver) return;
        isDecided = true;
        if (Circle.IsHit) Click(); else ClickEnd();
    }

    void Show()
    {
        isCanClick = true;
        Wait();
    }

    /// <summary>It is seen for so long, and no shorter because something lies over the mine.</summary>
    void Wait() => Delay(InSight, () => { if (mine.IsInFront) ClickEnd(); else Wait(); }, Sight);

    void OnClick()
    {
        if (Circle != null) Circle.Tap();
        else if (!isClick && isCanClick)
        {
            Cancel(Sight);
            isClick = true;
            Circle = new TimingCircle();
        }
    }

    void Click()
    {
        IsCaught = true;
        mine.AddOne(getName());
        Tween(Taken, part => Opacity = 1 - part, Remove);
    }

    /// <summary>Nobody caught it: it goes back.</summary>
    void ClickEnd()
    {
        isCanClick = false;
        Tween(Growth, part => Size = 1 - part, Remove);
    }

    void Remove()
    {
        mine.RemoveKuang(this);
        Destroy();
    }
}
