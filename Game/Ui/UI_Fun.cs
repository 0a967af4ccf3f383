using System.Text;

namespace Varnok;

/// <summary>Writes the markup of coloured texts: [RRGGBBAA]…[-].</summary>
public static class UI_Fun
{
    /// <summary>The text in a colour; white needs no markup.</summary>
    public static string getUILabelString(Rgba _c, string? _t) =>
        _c == Rgba.White ? _t ?? "" : $"[{G_Fun.color2String(_c)}]{_t}[-]";

    /// <summary>The same for the name of a colour, or for its digits.</summary>
    public static string getUILabelStringByS(string? _ColorS, string? _s) => _ColorS switch
    {
        "red" => getUILabelString(Rgba.Red, _s),
        "green" => getUILabelString(Rgba.Green, _s),
        "yellow" => getUILabelString(Rgba.Yellow, _s),
        "white" => _s ?? "",
        _ => $"[{_ColorS}]{_s}[-]",
    };

    /// <summary>Texts one below the other; empty ones take no line.</summary>
    public static string Lines(params IEnumerable<string?> texts) =>
        string.Join('\n', texts.Where(text => !string.IsNullOrEmpty(text)));

    /// <summary>A word in the colour it has everywhere.</summary>
    public static string getColorStringByTag(string _t) => getUILabelString(ManageColor.GI().getColorByTag(_t), _t);

    /// <summary>The text without its markup. What players write goes through here before it is shown.</summary>
    public static string StripMarkup(string text)
    {
        if (!text.Contains('[')) return text;
        var plain = new StringBuilder(text.Length);
        for (int i = 0; i < text.Length; i++)
        {
            int end = text[i] == '[' ? text.IndexOf(']', i) : -1;
            if (end > 0 && IsCode(text.AsSpan(i + 1, end - i - 1))) i = end;
            else plain.Append(text[i]);
        }
        return plain.ToString();
    }

    /// <summary>What others wrote, as it stands: no bracket of theirs becomes a colour or a link.</summary>
    public static string Quote(string? text) => (text ?? "").Replace('[', '［').Replace(']', '］');

    /// <summary>Is this between square brackets a code, or a word like [金]?</summary>
    public static bool IsCode(ReadOnlySpan<char> word)
    {
        if (word is "-" or "u" or "/u" or "/url" || word.StartsWith("url=")) return true;
        foreach (char digit in word) if (!char.IsAsciiHexDigit(digit)) return false;
        return word.Length is 6 or 8;
    }
}
