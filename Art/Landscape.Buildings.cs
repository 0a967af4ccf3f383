using System.Text;

namespace Varnok.Art;

partial class Landscape
{
    public Landscape Crane(double x, double y, double s, string ink, double opacity = 0.8) =>
        Raw($"<g transform='translate({N(x)} {N(y)}) scale({N2(s)})' opacity='{N2(opacity)}'>" +
            $"<path d='M0 0C-10 -9 -22 -16 -38 -17C-28 -11 -20 -4 -9 3C-4 6 4 6 8 3C18 -6 24 -16 27 -27C16 -21 7 -11 0 0Z' fill='#fbf8f0' stroke='{ink}' stroke-width='1'/>" +
            $"<path d='M-38 -17C-31 -15 -25 -11 -20 -6L-24 -6C-29 -10 -33 -14 -38 -17ZM27 -27C25 -19 22 -12 18 -6L14 -5C19 -12 24 -19 27 -27Z' fill='{ink}'/>" +
            $"<path d='M7 3C14 2 20 0 27 3L35 5L27 5.500C20 5 13 7 6 6Z' fill='{ink}'/><circle cx='26.500' cy='3' r='1.700' fill='#b23a2b'/>" +
            $"<path d='M-8 4L-24 9M-7 5L-23 11' stroke='{ink}' stroke-width='1' fill='none'/></g>");

    public Landscape Pavilion(double x, double y, double s, string ink, double opacity = 0.85) =>
        Raw($"<g transform='translate({N(x)} {N(y)}) scale({N2(s)})' opacity='{N2(opacity)}' fill='{ink}'>" +
            "<path d='M-26 -22C-16 -24 -6 -32 0 -42C6 -32 16 -24 26 -22L24 -19H-24ZM-1.200 -50H1.200V-40H-1.200Z'/><path d='M-34 -2C-22 -4 -16 -10 -14 -17H14C16 -10 22 -4 34 -2L31 1H-31Z'/>" +
            "<path d='M-20 1H-17V22H-20ZM17 1H20V22H17ZM-6 1H-4V22H-6ZM4 1H6V22H4ZM-25 22H25V25H-25ZM-20 14H20V15.500H-20Z'/></g>");

    /// <summary>A tiled roof seen from the front, eaves turned up; (x, y) is the middle of the eaves.</summary>
    public Landscape Roof(double x, double y, double w, double h, string tile = "#3d4f59", string edge = "#222d34", double ridge = 0.62, double lift = 0.3)
    {
        double a = w / 2, r = a * ridge, up = h * lift;
        string outline = $"M{N(x - a)} {N(y - up)}C{N(x - a * 0.86)} {N(y - up * 0.4)} {N(x - r * 1.1)} {N(y - h * 0.5)} {N(x - r)} {N(y - h)}L{N(x + r)} {N(y - h)}C{N(x + r * 1.1)} {N(y - h * 0.5)} {N(x + a * 0.86)} {N(y - up * 0.4)} {N(x + a)} {N(y - up)}C{N(x + a * 0.8)} {N(y)} {N(x + a * 0.5)} {N(y)} {N(x)} {N(y)}C{N(x - a * 0.5)} {N(y)} {N(x - a * 0.8)} {N(y)} {N(x - a)} {N(y - up)}Z";
        var tiles = new StringBuilder();
        int n = (int)(w / 11);
        for (int i = 1; i < n; i++)
        {
            double t = i / (double)n * 2 - 1, lower = Math.Abs(t) > 0.62 ? (Math.Abs(t) - 0.62) / 0.38 * up * 0.8 : 0;
            tiles.Append($"M{N(x + t * r)} {N(y - h + 3)}Q{N(x + t * r * 1.08)} {N(y - h * 0.5)} {N(x + t * a * 0.96)} {N(y - lower - 2)}");
        }
        return Shape(outline, Gradient("x1='0' y1='0' x2='0' y2='1'", (0, tile, 1), (1, Colours.Mix(tile, edge, 0.7), 1)))
            .Line(tiles.ToString(), edge, 1.5, 0.6).Line(tiles.ToString(), "#f4ead4", 0.6, 0.16)
            .Line($"M{N(x - a)} {N(y - up)}C{N(x - a * 0.8)} {N(y)} {N(x - a * 0.5)} {N(y)} {N(x)} {N(y)}C{N(x + a * 0.5)} {N(y)} {N(x + a * 0.8)} {N(y)} {N(x + a)} {N(y - up)}", edge, 4)
            .Shape($"M{N(x - r - 10)} {N(y - h - 9)}C{N(x - r)} {N(y - h - 4)} {N(x - r * 0.6)} {N(y - h - 4)} {N(x)} {N(y - h - 4)}C{N(x + r * 0.6)} {N(y - h - 4)} {N(x + r)} {N(y - h - 4)} {N(x + r + 10)} {N(y - h - 9)}L{N(x + r + 2)} {N(y - h + 3)}H{N(x - r - 2)}Z", edge);
    }

    /// <summary>A wall of posts and paper windows; light shines through when the glow is above 0.</summary>
    public Landscape Hall(double x, double y, double w, double h, int bays, string wood = "#5d3a2c", string paper = "#f0dcae", double glow = 0)
    {
        if (glow > 0) Glow(x, y + h / 2, w * 0.8, h * 1.5, "#f3b95c", glow);
        Raw($"<rect x='{N(x - w / 2)}' y='{N(y)}' width='{N(w)}' height='{N(h)}' fill='{wood}'/>");
        double bay = w / bays;
        for (int i = 0; i < bays; i++)
        {
            double l = x - w / 2 + bay * i + bay * 0.09, b = bay * 0.82, t = y + h * 0.1, v = h * 0.62;
            Raw($"<rect x='{N(l)}' y='{N(t)}' width='{N(b)}' height='{N(v)}' fill='{paper}'/>");
            var bars = new StringBuilder();
            for (int k = 1; k < 4; k++) bars.Append($"M{N(l + b * k / 4)} {N(t)}V{N(t + v)}M{N(l)} {N(t + v * k / 4)}H{N(l + b)}");
            Line(bars.ToString(), wood, Math.Max(0.8, bay * 0.022), 0.8);
        }
        return Shade(x - w / 2, y, w, h * 0.3, "#1d262c", 0.5, 0);
    }

    /// <summary>A hanging paper lantern with its light and tassel.</summary>
    public Landscape Lantern(double x, double y, double s, string colour = "#c2432f", double light = 0.5, double cord = 16)
    {
        Glow(x, y, 78 * s, 78 * s, "#f2a64c", light);
        return Raw($"<g transform='translate({N(x)} {N(y)}) scale({N2(s)})'><path d='M0 {N(-24 - cord)}V-22M0 22V44' stroke='#5d3a2c' stroke-width='1.6'/>" +
            $"<path d='M-12 -19C-28 -10 -28 10 -12 19H12C28 10 28 -10 12 -19Z' fill='{Gradient("", (0, "#f7c777", 1), (0.45, Colours.Mix(colour, "#f0a050", 0.45), 1), (1, colour, 1))}'/>" +
            "<path d='M-8 -19C-17 -8 -17 8 -8 19M8 -19C17 -8 17 8 8 19M0 -19V19' stroke='#7c2219' stroke-width='1.1' fill='none' opacity='0.55'/><path d='M-12 -23H12V-18H-12ZM-12 18H12V23H-12Z' fill='#8a6420'/><path d='M-3 26H3L5 46H-5Z' fill='#b8392c'/></g>");
    }

    /// <summary>A river boat with a woven roof; mirrored when s is negative.</summary>
    public Landscape Boat(double x, double y, double s, string ink = "#2f3f46", double opacity = 1) =>
        Raw($"<g transform='translate({N(x)} {N(y)}) scale({N2(s)} {N2(Math.Abs(s))})' opacity='{N2(opacity)}'>" +
            $"<path d='M-78 -12C-50 4 50 4 84 -16C74 6 54 14 30 15H-36C-58 14 -70 4 -78 -12Z' fill='{ink}'/><path d='M-70 -7C-46 8 50 8 76 -10' fill='none' stroke='#b79a6a' stroke-width='1.8'/>" +
            "<path d='M-34 -1C-34 -32 -18 -36 4 -36C26 -36 38 -30 38 -1Z' fill='#8d7148'/><path d='M-26 -1C-26 -26 -16 -33 -8 -35M-12 -1C-12 -24 -6 -34 0 -36M4 -1C4 -22 6 -32 8 -36M20 -1C20 -24 18 -32 14 -36M-33 -14H37M-30 -24H35' stroke='#5b4528' stroke-width='1.4' fill='none'/>" +
            $"<path d='M58 -10L92 -66' stroke='{ink}' stroke-width='2.4'/></g>").Shape(Dot(x, y + 20 * Math.Abs(s), 80 * Math.Abs(s), 5 * Math.Abs(s)), ink, 0.16 * opacity);

    /// <summary>A small person seen from behind, in a robe: scale for the landscape, never a portrait.</summary>
    public Landscape Figure(double x, double foot, double s, string robe, string ink = "#26343b") =>
        Raw($"<g transform='translate({N(x)} {N(foot)}) scale({N2(s)})'><path d='M-13 0C-14 -18 -12 -34 -5 -40H5C12 -34 14 -18 13 0C6 3 -6 3 -13 0Z' fill='{robe}'/><path d='M-9 -34C-16 -26 -17 -18 -15 -12M9 -34C16 -26 17 -18 15 -12M0 -36V-2' stroke='{ink}' stroke-width='1.3' fill='none' opacity='0.6'/><circle cx='0' cy='-46' r='7' fill='{ink}'/><circle cx='0' cy='-55' r='3.400' fill='{ink}'/></g>");

    /// <summary>The old three-legged cauldron (鼎) with embers under it.</summary>
    public Landscape Cauldron(double x, double foot, double s, double fire = 0.8, string bronze = "#4e6258")
    {
        if (fire > 0) Glow(x, foot - 8 * s, 130 * s, 90 * s, "#e8772e", fire * 0.7);
        var metal = Gradient("x1='0' y1='0' x2='1' y2='0.3'", (0, Colours.Mix(bronze, "#d9c79a", 0.4), 1), (0.4, bronze, 1), (1, Colours.Mix(bronze, "#14191c", 0.6), 1));
        Raw($"<g transform='translate({N(x)} {N(foot)}) scale({N2(s)})'><path d='M-40 -42L-50 2H-38L-24 -36ZM40 -42L50 2H38L24 -36ZM-6 -36H6L5 4H-5Z' fill='{Colours.Mix(bronze, "#14191c", 0.45)}'/>" +
            $"<path d='M-56 -86C-62 -50 -44 -30 0 -30C44 -30 62 -50 56 -86Z' fill='{metal}'/><path d='M-60 -94H60V-84H-60Z' fill='{Colours.Mix(bronze, "#d9c79a", 0.25)}'/>" +
            $"<path d='M-52 -94V-116H-34V-94H-40V-109H-46V-94ZM52 -94V-116H34V-94H40V-109H46V-94Z' fill='{bronze}'/>" +
            "<path d='M-50 -66H50M-48 -60H48' stroke='#c39a4a' stroke-width='1.6' opacity='0.7'/><path d='M-36 -50C-30 -58 -22 -58 -20 -50C-18 -44 -27 -43 -26 -49M-8 -50C-2 -58 6 -58 8 -50C10 -44 1 -43 2 -49M20 -50C26 -58 34 -58 36 -50C38 -44 29 -43 30 -49' stroke='#c39a4a' stroke-width='1.8' fill='none' opacity='0.8'/></g>");
        if (fire <= 0) return this;
        var coals = new StringBuilder();
        for (int i = 0; i < 26; i++) coals.Append(Dot(x + R(-38, 38) * s, foot + R(-4, 6) * s, R(2, 6) * s, R(1.5, 4) * s));
        return Shape(coals.ToString(), "#5b1f17").Shape(coals.ToString(0, coals.Length / 2 / 2).TrimEnd() is var half && half.LastIndexOf('Z') is var z && z > 0 ? half[..(z + 1)] : "", "#e8772e", fire)
            .Raw($"<g transform='translate({N(x)} {N(foot)}) scale({N2(s)})' opacity='{N2(fire)}'><path d='M-22 0C-30 -14 -16 -18 -18 -32C-6 -24 -10 -12 -4 -8C-2 -20 8 -20 6 -36C20 -24 12 -14 18 -10C24 -14 22 -20 22 -24C32 -12 28 0 20 4Z' fill='#d9552f'/><path d='M-12 2C-16 -8 -8 -10 -8 -18C0 -12 0 -6 4 -4C8 -10 8 -14 8 -20C16 -10 14 0 10 4Z' fill='#f3b44e'/></g>");
    }

    /// <summary>Smoke or steam: a few rising threads that widen and fade.</summary>
    public Landscape Smoke(double x, double y, double tall, string colour, double opacity, int threads = 5)
    {
        var fade = Gradient($"gradientUnits='userSpaceOnUse' x1='0' y1='{N(y)}' x2='0' y2='{N(y - tall)}'", (0, colour, 0.2), (0.3, colour, 1), (1, colour, 0));
        for (int k = 0; k < threads; k++)
        {
            double off = R(-10, 10), phase = R(0, 6), l = tall * R(0.6, 1);
            var p = new (double, double)[18];
            for (int i = 0; i < p.Length; i++) { double t = i / 17.0; p[i] = (x + off + Math.Sin(phase + t * 6) * tall * 0.07 * t * 2 + t * tall * 0.12, y - l * t); }
            Raw($"<path d='{Touch(p, R(3, 9) * Math.Max(0.5, tall / 160), 0.7)}' fill='{fade}' opacity='{N2(opacity * R(0.5, 1))}'/>");
        }
        return this;
    }
}
