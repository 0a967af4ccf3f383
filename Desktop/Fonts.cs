using Avalonia.Media;

namespace Varnok.Desktop;

/// <summary>Without a Chinese font every character is an empty box, and nothing else tells the player why.</summary>
static class Fonts
{
    public static bool HaveChinese { get; private set; } = true;

    public static void Check()
    {
        HaveChinese = FontManager.Current.TryMatchCharacter('炼', FontStyle.Normal, FontWeight.Normal, FontStretch.Normal, null, null, out _);
        if (!HaveChinese) Console.Error.WriteLine("No Chinese font is installed, so the texts will be boxes. On Debian or Ubuntu: apt install fonts-lxgw-wenkai");
    }
}
