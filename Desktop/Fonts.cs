using Avalonia.Media;

namespace Varnok.Desktop;

/// <summary>Without a Chinese font every character is an empty box, and nothing else tells the player why.</summary>
static class Fonts
{
    public const string Advice = "On Debian or Ubuntu: apt install fonts-lxgw-wenkai";
    public const string Missing = "All texts of this game are Chinese, and no Chinese font is installed. " + Advice;

    public static bool HaveChinese { get; private set; } = true;

    public static void Check()
    {
        HaveChinese = FontManager.Current.TryMatchCharacter('炼', FontStyle.Normal, FontWeight.Normal, FontStretch.Normal, null, null, out _);
        if (!HaveChinese) Journal.Write(Missing);
    }
}
