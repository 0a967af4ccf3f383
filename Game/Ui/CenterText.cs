using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>
/// One short message in the middle of the page: it appears, drifts down and fades, and takes no taps.
/// </summary>
public sealed partial class CenterText : Window
{
    const float Seconds = 2, FadeSeconds = 0.5f, Way = 160;

    readonly float top;

    public CenterText(string text, bool isBattleShow, LineKind kind)
    {
        Kind = kind;
        m_oLabel.Text = text;
        Appearance = 0;
        Y = top = isBattleShow ? 180 : 80;
    }

    public Label m_oLabel { get; } = new();

    /// <summary>What it is about; a refusal is heard too.</summary>
    public LineKind Kind { get; }

    /// <summary>Height above the middle of the page.</summary>
    [ObservableProperty]
    public partial float Y { get; private set; }

    public override Layer Layer => Layer.Toast;
    public override bool TakesTaps => false;

    protected override void OnStart() => Tween(Seconds, Drift, Destroy);

    void Drift(float part)
    {
        float passed = part * Seconds;
        Y = top - Way * part;
        Appearance = Math.Clamp(Math.Min(passed, Seconds - passed) / FadeSeconds, 0, 1);
    }
}
