/*
 * Converts between texts and values without keeping state; the class's range readers build on its
 * number parsers.
 */
using System.Globalization;

namespace Varnok;

/// <summary>Small chores with texts.</summary>
public sealed partial class G_Fun
{
    public static int String2Int(string s) => int.Parse(s, NumberStyles.Integer, CultureInfo.InvariantCulture);

    /// <summary>
    /// Reads "0.5" alike where the machine's decimal sign is a comma; malformed text throws.
    /// </summary>
    public static float String2Float(string s) => float.Parse(s, NumberStyles.Float, CultureInfo.InvariantCulture);

    /// <summary>The texts without their line breaks.</summary>
    public static List<string>? getNoEnterS(List<string>? list) => list?.ConvertAll(text => text.Replace("\n", ""));

    public static string FemaleS(bool _isFemale) => _isFemale ? "女" : "男";

    /// <summary>RRGGBBAA, as coloured texts want it.</summary>
    public static string color2String(Rgba col) => $"{Part(col.R)}{Part(col.G)}{Part(col.B)}{Part(col.A)}";

    /// <summary>
    /// NaN and the infinities give false, as their remainder is NaN.
    /// </summary>
    public static bool DoubleIsInt(double d) => d % 1 == 0;

    /// <summary>
    /// Truncates: 0.5 gives 127, so "7F". Two digits need a channel from 0 to 1.
    /// </summary>
    static string Part(float channel) => ((int)(channel * 255)).ToString("X2", CultureInfo.InvariantCulture);
}
