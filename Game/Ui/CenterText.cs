using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>
/// One short message in the middle of the page: it appears, drifts down and fades, and takes no taps.
/// </summary>
public sealed partial class CenterText : Window
{
    /// <summary>How long it stays, and how much longer for each character beyond a short line.</summary>
    const float Seconds = 2, SecondsOfSign = 0.1f, MostSeconds = 7;
    const int ShortLine = 12;
    const float FadeSeconds = 0.5f, WayOfSecond = 80, MostWay = 320;

    readonly float top, seconds;

    public CenterText(string text, bool isBattleShow, LineKind kind)
    {
        Kind = kind;
        m_oLabel.Text = Ended(text);
        Appearance = 0;
        seconds = Math.Clamp(Seconds + (UI_Fun.StripMarkup(text).Length - ShortLine) * SecondsOfSign, Seconds, MostSeconds);
        Y = top = isBattleShow ? 180 : 80;
    }

    /// <summary>With its full stop, whatever colours it has. One colour for all of it is the full stop's, too.</summary>
    internal static string Ended(string text)
    {
        const string end = "[-]";
        if (UI_Fun.StripMarkup(text) is not [.., var last] || !char.IsLetterOrDigit(last)) return text;
        return text[0] == '[' && text.IndexOf(end, StringComparison.Ordinal) == text.Length - end.Length ? text[..^end.Length] + "。" + end : text + "。";
    }

    public Label m_oLabel { get; } = new();

    /// <summary>What it is about; a refusal is heard too.</summary>
    public LineKind Kind { get; }

    /// <summary>Height above the middle of the page.</summary>
    [ObservableProperty]
    public partial float Y { get; private set; }

    public override Layer Layer => Layer.Toast;
    public override bool TakesTaps => false;

    protected override void OnStart() => Tween(seconds, Drift, Destroy);

    void Drift(float part)
    {
        float passed = part * seconds;
        Y = top - Math.Min(WayOfSecond * seconds, MostWay) * part;
        Appearance = Math.Clamp(Math.Min(passed, seconds - passed) / FadeSeconds, 0, 1);
    }
}
