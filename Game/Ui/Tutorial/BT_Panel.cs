using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>
/// The tutorial's layer: words that write themselves, or an arrow at the one thing that can be tapped now.
/// </summary>
public sealed partial class BT_Panel : Window
{
    const float LettersPerSecond = 30;

    /// <summary>What the arrow points at, for whoever plays by keyboard.</summary>
    readonly BtnC pointed = new();
    int taps;

    public BT_Panel()
    {
        Own(m_oPlotL, Ground, pointed);
        pointed.cb = PressTarget;
        Ground.cb = () => NC.DC().Post(NC_Msg.Tutorial_OneClick_BG, this);
    }

    public TypedLabel m_oPlotL { get; } = new();

    /// <summary>The page around the words.</summary>
    public BtnC Ground { get; } = new();

    /// <summary>What is shown now.</summary>
    [ObservableProperty]
    public partial TutorialOneData? Shown { get; private set; }

    /// <summary>The thing to tap; the view finds its place on the page. Without one there are only words.</summary>
    public Widget? Target { get; private set; }

    /// <summary>The words are still being written.</summary>
    public bool isShowing => m_oPlotL.IsTyping;

    public override Layer Layer => Layer.Wait;
    public override BtnC? MainButton => Target == null ? Ground : pointed;

    /// <summary>Writes the words of a step.</summary>
    public void ShowPlot(string s, TutorialOneData d)
    {
        (Target, IsActive) = (null, true);
        Write(s);
        Shown = d;
    }

    /// <summary>Points at what a step wants to be tapped.</summary>
    public void ShowBtn(Widget target, TutorialOneData d)
    {
        (Target, taps, IsActive) = (target, 0, true);
        Write(d.content);
        Shown = d;
    }

    void Write(string s)
    {
        (m_oPlotL.Text, m_oPlotL.Typed) = (s, 0);
        Tween(s.Length / LettersPerSecond, part => m_oPlotL.Typed = (int)(s.Length * part), ShowOneEnd,
            nameof(m_oPlotL));
    }

    void ShowOneEnd() => NC.DC().Post(NC_Msg.Tutorial_OnePlotShowEnd, this);

    /// <summary>Writes the rest at once.</summary>
    public void Finish()
    {
        if (!isShowing) return;
        Cancel(nameof(m_oPlotL));
        m_oPlotL.Typed = m_oPlotL.Text.Length;
        ShowOneEnd();
    }

    /// <summary>The finger is on the target: the layer steps aside and lets it through.</summary>
    public void TapTarget()
    {
        if (Target is not { } target || Shown is not { } step || ++taps < (step.type == TutorialOneDataE.双击按钮 ? 2 : 1))
            return;
        IsActive = false;
        if (target is BtnC button) button.Click();
        else (target as Label)?.Tap();
        NC.DC().Post(NC_Msg.Tutorial_OneClick, this, step.btn_name);
    }

    /// <summary>Enter: the first one may have been meant for the words before.</summary>
    void PressTarget()
    {
        if (isShowing) Finish(); else TapTarget();
    }

    public override void Back() => Ground.Click();

    public override void TapGround() { }
}
