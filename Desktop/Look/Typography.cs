using System.Buffers;
using System.Text.RegularExpressions;

namespace Varnok.Desktop.Look;

/// <summary>The game writes short and plain; a reader sees the signs that belong to Chinese text.</summary>
static partial class Typography
{
    const char Joiner = '\u2060';
    static readonly SearchValues<char> Signs = SearchValues.Create("x:(\u00A0+-");

    /// <summary>Lines break within a colour only, and never behind a quotation: here a new one may begin nevertheless.</summary>
    public const string Break = "\u200B\u2060";

    /// <summary>
    /// What a text needs before its marks are taken out: no paragraph ends in a line with one lone character, and a colon after a coloured
    /// word is as wide as any other.
    /// </summary>
    public static string Bind(string text) =>
        text.Length < ShortestBound ? text : LastWord().Replace(ColonAfterColour().Replace(text, "："), $"{Joiner}");

    /// <summary>The word stays on one line.</summary>
    public static string Unbroken(string word) => string.Join(Joiner, word.ToCharArray());

    /// <summary>
    /// 灵石x3 reads 灵石×3 and stays on one line, as do 晶石 +3 and 土+4, but not what several gain (六项属性各+3); what isn't counted in pieces grows: 魅力x3 reads 魅力+3.
    /// 战力:5 reads 战力：5, (20灵石) gets wide brackets.
    /// </summary>
    public static string Tidy(string text)
    {
        if (text.AsSpan().IndexOfAny(Signs) < 0) return text;
        text = Growth().Replace(text, "+");
        text = Count().Replace(text, match => Unbroken(match.Groups[1].Value) + (match.Groups[1].Length > 0 ? $"{Joiner}×" : "×"));
        text = Gain().Replace(text, match => Unbroken(match.Value));
        text = Colon().Replace(text, "：");
        text = Brackets().Replace(text, "（$1）");
        text = text.Replace("”（", $"”{Break}（", StringComparison.Ordinal); // else a sum takes the last words of a speech along to its line
        return Sum().Replace(text, match => match.Value.Sum(WidthOf) <= ShortSum ? Whole(match.Value).Replace("，", $"，{Joiner}", StringComparison.Ordinal) : Whole(match.Value));

        static string Whole(string sum) => Word().Replace(sum, match => Unbroken(match.Value));
    }

    static double WidthOf(char sign) => sign == Joiner ? 0 : char.IsAsciiDigit(sign) ? 0.65 : sign is '+' or '-' or '×' ? 0.85 : 1;

    /// <summary>So many characters' width goes to the next line together, and no bracket is torn.</summary>
    const int ShortSum = 18;

    /// <summary>The shortest name that is ever broken: 偷来的红薯.</summary>
    const int ShortestBound = 5;

    [GeneratedRegex(@"(?<=[^\n]{3}\p{Lo})(?=\p{Lo}(?:\[-\]|\[/u(?:rl)?\]|[。！？…，；：”」])*(?:\n|$))")] private static partial Regex LastWord();
    [GeneratedRegex(@"(?<=\p{Lo}\[-\]):")] private static partial Regex ColonAfterColour();

    [GeneratedRegex("(?<=心情|快乐|忧郁|魅力|好友度|经验|资质)x(?=[0-9])")] private static partial Regex Growth();
    [GeneratedRegex(@"(?:(?<=^|[（，、\s])(\p{Lo}{1,6})|(?<=^|\p{Lo}))x ?(?=\d)")] private static partial Regex Count();
    [GeneratedRegex(@"\p{Lo}{1,6}(?=\u00A0[+-])|(?<=^|[（(，、\s])\p{Lo}{1,10}(?<!各)[+-](?=\d)|各[+-](?=\d)")] private static partial Regex Gain();
    [GeneratedRegex(@"（[^（）]*[×+-]\d[^（）]*）")] private static partial Regex Sum();
    [GeneratedRegex(@"(?<=[（，])\p{Lo}{2,8}(?=[，）])")] private static partial Regex Word();
    [GeneratedRegex(@"(?<=\p{Lo}):|(?<=\d):(?=\p{Lo})")] private static partial Regex Colon();
    [GeneratedRegex(@"\(([^()]*\p{Lo}{2}[^()]*)\)")] private static partial Regex Brackets();
}
