using System.Globalization;
using System.Text.RegularExpressions;

namespace Varnok;

/// <summary>Small chores with texts.</summary>
public sealed partial class G_Fun
{
    public static int String2Int(string s) => int.Parse(s, NumberStyles.Integer, CultureInfo.InvariantCulture);

    public static float String2Float(string s) => float.Parse(s, NumberStyles.Float, CultureInfo.InvariantCulture);

    public static List<int>? List_String2Int(List<string>? s) => s?.ConvertAll(String2Int);

    public static List<string>? List_Int2String(List<int>? s) =>
        s?.ConvertAll(number => number.ToString(CultureInfo.InvariantCulture));

    /// <summary>The texts without their line breaks.</summary>
    public static List<string>? getNoEnterS(List<string>? list) => list?.ConvertAll(text => text.Replace("\n", ""));

    /// <summary>Reads a point written as "x,y".</summary>
    public static (int x, int y) getDianPosS(string s)
    {
        int comma = s.IndexOf(',');
        if (comma < 0) throw new FormatException($"\"{s}\" is no point. Write it as x,y.");
        return (String2Int(s[..comma]), String2Int(s[(comma + 1)..]));
    }

    /// <summary>A number as people read it: 3, 2.5, 1,234.5.</summary>
    public static string Told(double amount) => Told(amount, decimals: 1);

    /// <summary>The same where hundredths count: whoever sells a hundred herbs at 0.15 has fifteen stones, and not twenty.</summary>
    public static string ToldExactly(double amount) => Told(amount, decimals: 2);

    static string Told(double amount, int decimals)
    {
        double told = Math.Round(Math.Round(amount, 6), decimals); // shares of a stone add up to a little less than one
        return told.ToString(told % 1 == 0 ? "0" : "#,0.##", CultureInfo.InvariantCulture);
    }

    /// <summary>A person's name as texts show it: 【韩雪】.</summary>
    public static string getPD_Name(string n) => $"【{n}】";

    /// <summary>The part after the first "_", or the whole text.</summary>
    public static string getAppID(string s) => s[(s.IndexOf('_') + 1)..];

    /// <summary>The part before the first "_", or the whole text.</summary>
    public static string getAppName(string s) => s.IndexOf('_') is >= 0 and var at ? s[..at] : s;

    /// <summary>The part after the first marker, or null without one.</summary>
    public static string? getBehindString(string _o, string _behind) =>
        _o.IndexOf(_behind, StringComparison.Ordinal) is >= 0 and var at ? _o[(at + _behind.Length)..] : null;

    /// <summary>The code of so many signs that stands in a friend's message; without one all that he wrote.</summary>
    public static string CodeIn(string message, int length) =>
        Regex.Match(message, $"(?<![0-9A-Za-z])[0-9A-Za-z]{{{length}}}(?![0-9A-Za-z])") is { Success: true } code ? code.Value : message;

    /// <summary>A gain carries its plus: "+3", "0", "-3".</summary>
    public static string getNumberString(int num) => num >= 1 ? $"+{num}" : $"{num}";

    public static string getSpaceStringByNum(int num) => new(' ', Math.Max(0, num));

    public static string FemaleS(bool _isFemale) => _isFemale ? "女" : "男";

    /// <summary>RRGGBBAA, as coloured texts want it.</summary>
    public static string color2String(Rgba col) => $"{Part(col.R)}{Part(col.G)}{Part(col.B)}{Part(col.A)}";

    static string Part(float channel) => ((int)(channel * 255)).ToString("X2", CultureInfo.InvariantCulture);
}
