using System.Globalization;
using System.Text;

namespace Varnok.Art;

/// <summary>
/// Draws the ink-wash landscapes (山水) of the game as SVG text.
/// The same seed always gives the same picture, so a finished picture can be baked once and stored.
/// </summary>
public sealed class Landscape(int width, int height, int seed)
{
    readonly StringBuilder defs = new();
    readonly StringBuilder body = new();
    readonly Random random = new(seed);
    int lastId;

    /// <summary>Colour of the paper behind a peak; it hides what lies farther off. None: the peaks are glazed over each other.</summary>
    public string? Veil { get; init; } = "#ece6d8";

    static string N(double v) => v.ToString("0.#", CultureInfo.InvariantCulture);
    static string N2(double v) => v.ToString("0.###", CultureInfo.InvariantCulture);
    double R(double from, double to) => from + random.NextDouble() * (to - from);

    /// <summary>Smooth one-dimensional noise, -1..1.</summary>
    static double Noise(double x, int salt)
    {
        static double H(int i, int s)
        {
            unchecked
            {
                uint h = (uint)(i * 374761393 + s * 668265263);
                h = (h ^ (h >> 13)) * 1274126177;
                return ((h ^ (h >> 16)) & 0xffffff) / (double)0xffffff * 2 - 1;
            }
        }
        int a = (int)Math.Floor(x);
        double t = x - a;
        t = t * t * (3 - 2 * t);
        return H(a, salt) * (1 - t) + H(a + 1, salt) * t;
    }

    static double Fractal(double x, int salt) =>
        Noise(x, salt) * 0.55 + Noise(x * 2.3, salt + 1) * 0.28 + Noise(x * 5.1, salt + 2) * 0.17;

    public Landscape Paper(string top, string bottom)
    {
        defs.Append($"<linearGradient id='sky' x1='0' y1='0' x2='0' y2='1'><stop offset='0' stop-color='{top}'/><stop offset='1' stop-color='{bottom}'/></linearGradient>");
        body.Append($"<rect width='{width}' height='{height}' fill='url(#sky)'/>");
        return this;
    }

    public Landscape Sun(double x, double y, double r, string colour, double opacity = 0.9)
    {
        body.Append($"<circle cx='{N(x)}' cy='{N(y)}' r='{N(r * 1.9)}' fill='{colour}' opacity='{N2(opacity * 0.16)}' filter='url(#soft)'/>");
        body.Append($"<circle cx='{N(x)}' cy='{N(y)}' r='{N(r)}' fill='{colour}' opacity='{N2(opacity)}' filter='url(#edge)'/>");
        return this;
    }

    /// <summary>One peak: a brushed outline that fades into mist, with folds running down from the summit (披麻皴).</summary>
    public Landscape Peak(double cx, double top, double tall, double half, string ink, double strength, string? tint = null, double sharp = 0.72, int folds = 46)
    {
        int id = ++lastId, salt = random.Next(10000);
        double lean = R(-0.16, 0.16) * half;
        double W(double s, int side) =>
            half * Math.Pow(s, sharp) * (1 + 0.34 * Fractal(s * 5.5 + side * 40, salt) * Math.Min(1, s * 5))
            + half * 0.05 * Math.Sin(s * 9 + salt + side);
        double Cx(double s) => cx + lean * (1 - s) + half * 0.12 * Noise(s * 3, salt + 9);

        defs.Append($"<linearGradient id='p{id}' gradientUnits='userSpaceOnUse' x1='0' y1='{N(top)}' x2='0' y2='{N(top + tall)}'>" +
                     $"<stop offset='0' stop-color='{ink}' stop-opacity='{N2(strength)}'/><stop offset='0.3' stop-color='{tint ?? ink}' stop-opacity='{N2(strength * 0.62)}'/>" +
                     $"<stop offset='0.72' stop-color='{tint ?? ink}' stop-opacity='{N2(strength * 0.2)}'/><stop offset='1' stop-color='{tint ?? ink}' stop-opacity='0'/></linearGradient>");
        defs.Append($"<linearGradient id='f{id}' gradientUnits='userSpaceOnUse' x1='0' y1='{N(top)}' x2='0' y2='{N(top + tall)}'>" +
                     $"<stop offset='0' stop-color='{ink}' stop-opacity='{N2(strength * 0.95)}'/><stop offset='0.45' stop-color='{ink}' stop-opacity='{N2(strength * 0.45)}'/><stop offset='0.85' stop-color='{ink}' stop-opacity='0'/></linearGradient>");

        const int steps = 60;
        var d = new StringBuilder();
        for (int i = steps; i >= 0; i--) { double s = i / (double)steps; d.Append($"{(i == steps ? 'M' : 'L')}{N(Cx(s) - W(s, 0))} {N(top + s * tall)}"); }
        for (int i = 1; i <= steps; i++) { double s = i / (double)steps; d.Append($"L{N(Cx(s) + W(s, 1))} {N(top + s * tall)}"); }
        d.Append('Z');
        body.Append("<g filter='url(#brush)'>");
        // the paper shows through behind the wash, so far peaks do not shine through near ones
        if (Veil is not null) defs.Append($"<linearGradient id='o{id}' gradientUnits='userSpaceOnUse' x1='0' y1='{N(top)}' x2='0' y2='{N(top + tall)}'><stop offset='0' stop-color='{Veil}' stop-opacity='1'/><stop offset='0.5' stop-color='{Veil}' stop-opacity='0.75'/><stop offset='0.9' stop-color='{Veil}' stop-opacity='0'/></linearGradient>");
        if (Veil is not null) body.Append($"<path d='{d}' fill='url(#o{id})'/>");
        body.Append($"<path d='{d}' fill='url(#p{id})'/>");
        for (int k = 0; k < folds; k++)
        {
            double u = R(-0.97, 0.97);
            double s0 = Math.Pow(random.NextDouble(), 1.5) * 0.55, len = R(0.06, 0.3), w = R(0.6, 3.4) * half / 120;
            if (u > 0.1) w *= 1.7; // the side away from the light is darker
            var p = new StringBuilder();
            for (int i = 0; i <= 10; i++)
            {
                double s = s0 + len * i / 10;
                double x = Cx(s) + u * (u < 0 ? W(s, 0) : W(s, 1)) + half * 0.035 * Fractal(s * 14 + k * 7, salt + 3);
                p.Append($"{(i == 0 ? 'M' : 'L')}{N(x)} {N(top + s * tall)}");
            }
            body.Append($"<path d='{p}' fill='none' stroke='url(#f{id})' stroke-width='{N(Math.Max(0.5, w))}' stroke-linecap='round' opacity='{N2(R(0.25, 0.8))}'/>");
        }
        body.Append("</g>");
        return this;
    }

    public Landscape Mist(double x, double y, double rx, double ry, double opacity, string colour = "#f4eee1")
    {
        body.Append($"<ellipse cx='{N(x)}' cy='{N(y)}' rx='{N(rx)}' ry='{N(ry)}' fill='{colour}' opacity='{N2(opacity)}' filter='url(#mist)'/>");
        return this;
    }

    /// <summary>A pine: bent trunk with flat clouds of needles.</summary>
    public Landscape Pine(double x, double y, double size, string ink, double opacity, int lean = 1)
    {
        body.Append($"<g opacity='{N2(opacity)}' stroke='{ink}' stroke-linecap='round' fill='none'>");
        double tx = x + lean * size * 0.34, ty = y - size;
        body.Append($"<path d='M{N(x)} {N(y)}C{N(x - lean * size * 0.12)} {N(y - size * 0.35)} {N(x + lean * size * 0.3)} {N(y - size * 0.5)} {N(tx)} {N(ty)}' stroke-width='{N(size * 0.05)}'/>");
        for (int k = 0; k < 7; k++)
        {
            double t = 0.4 + k * 0.1, dir = k % 2 == 0 ? lean : -lean;
            double bx = x + (tx - x) * t + dir * size * (0.34 - k * 0.035), by = y - size * t - size * 0.02;
            double ox = x + (tx - x) * t * 0.9;
            body.Append($"<path d='M{N(ox)} {N(by + size * 0.07)}Q{N((ox + bx) / 2)} {N(by - size * 0.01)} {N(bx)} {N(by + size * 0.02)}' stroke-width='{N(size * 0.022)}'/>");
            double w = size * (0.25 - k * 0.018);
            for (int i = 0; i < 40; i++)
            {
                double a = R(-1, 1), px = bx + a * w, py = by - Math.Sqrt(1 - a * a) * w * 0.16 * R(0.2, 1);
                double l = size * R(0.035, 0.08), an = -Math.PI / 2 + a * 1.1 + R(-0.35, 0.35);
                body.Append($"<path d='M{N(px)} {N(py)}l{N(Math.Cos(an) * l)} {N(Math.Sin(an) * l)}' stroke-width='{N(size * 0.011)}'/>");
            }
        }
        body.Append("</g>");
        return this;
    }

    public Landscape Crane(double x, double y, double s, string ink, double opacity = 0.8)
    {
        body.Append($"<g transform='translate({N(x)} {N(y)}) scale({N2(s)})' opacity='{N2(opacity)}'>" +
                     $"<path d='M0 0C-10 -9 -22 -16 -38 -17C-28 -11 -20 -4 -9 3C-4 6 4 6 8 3C18 -6 24 -16 27 -27C16 -21 7 -11 0 0Z' fill='#fbf8f0' stroke='{ink}' stroke-width='1'/>" +
                     $"<path d='M-38 -17C-31 -15 -25 -11 -20 -6L-24 -6C-29 -10 -33 -14 -38 -17ZM27 -27C25 -19 22 -12 18 -6L14 -5C19 -12 24 -19 27 -27Z' fill='{ink}'/>" +
                     $"<path d='M7 3C14 2 20 0 27 3L35 5L27 5.5C20 5 13 7 6 6Z' fill='{ink}'/><circle cx='26.500' cy='3' r='1.700' fill='#b23a2b'/>" +
                     $"<path d='M-8 4L-24 9M-7 5L-23 11' stroke='{ink}' stroke-width='1' fill='none'/></g>");
        return this;
    }

    public Landscape Pavilion(double x, double y, double s, string ink, double opacity = 0.85)
    {
        body.Append($"<g transform='translate({N(x)} {N(y)}) scale({N2(s)})' opacity='{N2(opacity)}' fill='{ink}'>" +
                     "<path d='M-26 -22C-16 -24 -6 -32 0 -42C6 -32 16 -24 26 -22L24 -19H-24ZM-1.200 -50H1.200V-40H-1.200Z'/><path d='M-34 -2C-22 -4 -16 -10 -14 -17H14C16 -10 22 -4 34 -2L31 1H-31Z'/>" +
                     "<path d='M-20 1H-17V22H-20ZM17 1H20V22H17ZM-6 1H-4V22H-6ZM4 1H6V22H4ZM-25 22H25V25H-25ZM-20 14H20V15.500H-20Z'/></g>");
        return this;
    }

    public Landscape Water(double y, double tall, string ink, double opacity)
    {
        for (int i = 0; i < 34; i++)
        {
            double yy = y + tall * Math.Pow(random.NextDouble(), 0.8), x = R(-20, width), l = R(40, 190);
            body.Append($"<path d='M{N(x)} {N(yy)}q{N(l / 4)} {N(R(-3, 3))} {N(l / 2)} 0t{N(l / 2)} 0' fill='none' stroke='{ink}' stroke-width='{N(R(0.5, 1.8))}' opacity='{N2(opacity * R(0.3, 1))}' stroke-linecap='round'/>");
        }
        return this;
    }

    public Landscape Raw(string svg) { body.Append(svg); return this; }

    /// <summary>Fibres and flecks of raw paper (宣纸) over everything.</summary>
    public Landscape Grain(double strength)
    {
        defs.Append("<filter id='grain' x='0' y='0' width='100%' height='100%'><feTurbulence type='fractalNoise' baseFrequency='0.012 0.11' numOctaves='4' seed='5'/>" +
                     $"<feColorMatrix type='matrix' values='0 0 0 0 0.42  0 0 0 0 0.33  0 0 0 0 0.2  {N2(strength)} 0 0 0 {N2(-strength * 0.42)}'/></filter>" +
                     "<filter id='speck' x='0' y='0' width='100%' height='100%'><feTurbulence type='fractalNoise' baseFrequency='0.7' numOctaves='2' seed='11'/>" +
                     $"<feColorMatrix type='matrix' values='0 0 0 0 0.35  0 0 0 0 0.27  0 0 0 0 0.17  0 {N2(strength)} 0 0 {N2(-strength * 0.5)}'/></filter>");
        body.Append($"<rect width='{width}' height='{height}' filter='url(#grain)'/><rect width='{width}' height='{height}' filter='url(#speck)'/>");
        return this;
    }

    public override string ToString() =>
        $"<svg xmlns='http://www.w3.org/2000/svg' width='{width}' height='{height}' viewBox='0 0 {width} {height}'><defs>" +
        "<filter id='brush' x='-10%' y='-10%' width='120%' height='120%'><feTurbulence type='fractalNoise' baseFrequency='0.045' numOctaves='3' seed='8' result='n'/><feDisplacementMap in='SourceGraphic' in2='n' scale='9' xChannelSelector='R' yChannelSelector='G'/></filter>" +
        "<filter id='edge' x='-20%' y='-20%' width='140%' height='140%'><feTurbulence type='fractalNoise' baseFrequency='0.06' numOctaves='2' seed='2' result='n'/><feDisplacementMap in='SourceGraphic' in2='n' scale='4' xChannelSelector='R' yChannelSelector='G'/><feGaussianBlur stdDeviation='0.6'/></filter>" +
        "<filter id='soft' x='-80%' y='-80%' width='260%' height='260%'><feGaussianBlur stdDeviation='18'/></filter>" +
        "<filter id='mist' x='-60%' y='-120%' width='220%' height='340%'><feGaussianBlur stdDeviation='24'/></filter>" +
        $"{defs}</defs>{body}</svg>";
}
