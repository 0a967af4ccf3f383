using Avalonia.Media;

namespace Varnok.Desktop.Look;

/// <summary>Keeps every colour that a text may carry readable on the ground it is drawn on.
/// The hue stays; only lightness and saturation move, so a yellow word still reads as "the yellow one".</summary>
public static class InkColour
{
    public static readonly Color Paper = Color.Parse("#F5EEDF"), Ink = Color.Parse("#2A2F35"), Night = Color.Parse("#26323A"), Cream = Color.Parse("#F4EAD4");

    /// <summary>
    /// The colours that the game itself writes: chosen by hand, so that the nine grades stay nine colours.
    /// </summary>
    static readonly Dictionary<uint, (string OnPaper, string OnDark)> Known = new()
    {
        [0xBABABA] = ("#6A675F", "#C9C6BC"),
        [0x1CBC00] = ("#2B7530", "#8CCB78"),
        [0x00C3C3] = ("#08717A", "#74CFD0"),
        [0xC3B100] = ("#7A6400", "#DCC65A"),
        [0xC36B00] = ("#A24F06", "#EBA55C"),
        [0xEF00A1] = ("#B93784", "#F39ACB"),
        [0xC30083] = ("#861A45", "#E58AA6"),
        [0xA200C3] = ("#7636A6", "#CFA2EC"),
        [0x7386C6] = ("#3E5599", "#A9B9EE"),
        [0xFFEB04] = ("#8C5E00", "#F2D67C"),
        [0xFFFF00] = ("#8C5E00", "#F2D67C"),
        [0xFF0000] = ("#AE2A1E", "#F08E7E"),
    };

    public static Color Readable(Color c, bool onDark = false, double contrast = 4.6)
    {
        if (Known.TryGetValue(c.ToUInt32() & 0xFFFFFF, out var known))
            return Color.Parse(onDark ? known.OnDark : known.OnPaper);
        var (l, a, b) = ToLab(c);
        double chroma = Math.Sqrt(a * a + b * b), hue = Math.Atan2(b, a);
        if (c is { R: > 250, G: > 250, B: > 250 }) return onDark ? Cream : Ink; // "white" is the plain text colour
        var ground = onDark ? Night : Paper;
        chroma = Math.Min(chroma, onDark ? 0.12 : 0.15);
        l = onDark ? Math.Max(l, 0.62) : Math.Min(l, 0.62);
        for (int i = 0; i < 80; i++, l += onDark ? 0.01 : -0.01)
        {
            var t = FromLab(l, chroma * Math.Cos(hue), chroma * Math.Sin(hue));
            if (Contrast(t, ground) >= contrast) return t;
        }
        return onDark ? Cream : Ink;
    }

    public static double Contrast(Color a, Color b)
    {
        double x = Luminance(a), y = Luminance(b);
        return (Math.Max(x, y) + 0.05) / (Math.Min(x, y) + 0.05);
    }

    static double Linear(byte v) { double s = v / 255.0; return s <= 0.04045 ? s / 12.92 : Math.Pow((s + 0.055) / 1.055, 2.4); }
    static byte Gamma(double v) { v = Math.Clamp(v, 0, 1); return (byte)Math.Round(255 * (v <= 0.0031308 ? v * 12.92 : 1.055 * Math.Pow(v, 1 / 2.4) - 0.055)); }
    static double Luminance(Color c) => 0.2126 * Linear(c.R) + 0.7152 * Linear(c.G) + 0.0722 * Linear(c.B);

    // OKLab: equal steps look equal to the eye
    static (double L, double A, double B) ToLab(Color c)
    {
        double r = Linear(c.R), g = Linear(c.G), b = Linear(c.B);
        double l = Math.Cbrt(0.4122214708 * r + 0.5363325363 * g + 0.0514459929 * b);
        double m = Math.Cbrt(0.2119034982 * r + 0.6806995451 * g + 0.1073969566 * b);
        double s = Math.Cbrt(0.0883024619 * r + 0.2817188376 * g + 0.6299787005 * b);
        return (0.2104542553 * l + 0.793617785 * m - 0.0040720468 * s,
            1.9779984951 * l - 2.428592205 * m + 0.4505937099 * s,
            0.0259040371 * l + 0.7827717662 * m - 0.808675766 * s);
    }

    static Color FromLab(double L, double a, double b)
    {
        double l = Math.Pow(L + 0.3963377774 * a + 0.2158037573 * b, 3);
        double m = Math.Pow(L - 0.1055613458 * a - 0.0638541728 * b, 3);
        double s = Math.Pow(L - 0.0894841775 * a - 1.291485548 * b, 3);
        return Color.FromRgb(
            Gamma(4.0767416621 * l - 3.3077115913 * m + 0.2309699292 * s),
            Gamma(-1.2684380046 * l + 2.6097574011 * m - 0.3413193965 * s),
            Gamma(-0.0041960863 * l - 0.7034186147 * m + 1.707614701 * s));
    }
}
