using System.Text;

namespace Varnok.Art;

partial class Landscape
{
    /// <summary>One peak: a brushed outline that fades into mist, folds running down from the summit (披麻皴) and moss (苔点) on its ridges.</summary>
    public Landscape Peak(double cx, double top, double tall, double half, string ink, double strength, string? tint = null, double sharp = 0.72, int folds = 46)
    {
        int salt = random.Next(10000);
        double lean = R(-0.16, 0.16) * half;
        double W(double s, int side) =>
            half * Math.Pow(s, sharp) * (1 + 0.34 * Fractal(s * 5.5 + side * 40, salt) * Math.Min(1, s * 5))
            + half * 0.05 * Math.Sin(s * 9 + salt + side) * Math.Min(1, s * 8);
        double Cx(double s) => cx + lean * (1 - s) + half * 0.12 * Noise(s * 3, salt + 9);
        double X(double s, double u) => Cx(s) + u * W(s, u < 0 ? 0 : 1);

        string place = $"gradientUnits='userSpaceOnUse' x1='0' y1='{N(top)}' x2='0' y2='{N(top + tall)}'", wash = tint ?? ink;
        var body = Gradient(place, (0, ink, strength), (0.3, wash, strength * 0.62), (0.72, wash, strength * 0.2), (1, wash, 0));
        var line = Gradient(place, (0, ink, Math.Min(1, strength * 1.1)), (0.45, ink, strength * 0.6), (0.9, ink, 0));

        const int steps = 90;
        var d = new StringBuilder();
        for (int i = steps; i >= 0; i--) { double s = i / (double)steps; d.Append($"{(i == steps ? 'M' : 'L')}{N(X(s, -1) + half * 0.015 * Noise(s * 60, salt + 21))} {N(top + s * tall)}"); }
        for (int i = 1; i <= steps; i++) { double s = i / (double)steps; d.Append($"L{N(X(s, 1) + half * 0.015 * Noise(s * 60, salt + 22))} {N(top + s * tall)}"); }
        d.Append('Z');
        // the paper shows through behind the wash, so far peaks do not shine through near ones
        if (Veil is not null) Raw($"<path d='{d}' fill='{Gradient(place, (0, Veil, 1), (0.5, Veil, 0.75), (0.9, Veil, 0))}'/>");
        Raw($"<path d='{d}' fill='{body}'/>");

        var layers = new[] { new StringBuilder(), new StringBuilder(), new StringBuilder() };
        Span<(double, double)> p = stackalloc (double, double)[12];
        for (int k = 0; k < folds * 3; k++)
        {
            double u = R(-0.98, 0.98), s0 = Math.Pow(random.NextDouble(), 1.4) * 0.62, len = R(0.05, 0.26), drift = R(-0.1, 0.1);
            double w = R(0.8, 3.6) * Math.Min(2.2, half / 100) * (u > 0.1 ? 1.5 : 1); // the side away from the light is darker
            for (int i = 0; i < p.Length; i++)
            {
                double s = s0 + len * i / (p.Length - 1);
                p[i] = (X(s, Math.Clamp(u + drift * i / p.Length, -1, 1)) + half * 0.03 * Fractal(s * 14 + k * 7, salt + 3), top + s * tall);
            }
            layers[k % 3].Append(Touch(p, w, 0.3));
        }
        // the outline is drawn last, broken, as a half dry brush leaves it
        for (int k = 0; k < 14; k++)
        {
            double side = k % 2 == 0 ? -1 : 1, s0 = k / 2 * 0.075 + R(0, 0.03), len = R(0.06, 0.12);
            for (int i = 0; i < p.Length; i++) { double s = s0 + len * i / (p.Length - 1); p[i] = (X(s, side), top + s * tall); }
            layers[2].Append(Touch(p, R(1.2, 3) * Math.Min(1.6, half / 100 + 0.3), 0.4));
        }
        for (int k = 0; k < layers.Length; k++) Raw($"<path d='{layers[k]}' fill='{line}' opacity='{N2(0.34 + k * 0.22)}'/>");

        if (strength < 0.5) return this;
        var moss = new StringBuilder();
        for (int k = 0; k < folds; k++)
        {
            double s = Math.Pow(random.NextDouble(), 1.3) * 0.5 + 0.02, u = (k % 2 == 0 ? -1 : 1) * Math.Pow(random.NextDouble(), 0.25), r = R(0.6, 1.5);
            moss.Append(Dot(X(s, u) + R(-3, 3), top + s * tall + R(-3, 1), r * 1.3, r));
        }
        return Raw($"<path d='{moss}' fill='{line}' opacity='0.8'/>");
    }

    static string Dot(double x, double y, double rx, double ry) => $"M{N(x - rx)} {N(y)}a{N(rx)} {N(ry)} 0 1 0 {N(rx * 2)} 0a{N(rx)} {N(ry)} 0 1 0 {N(-rx * 2)} 0Z";

    /// <summary>A rock: lit from above, cut by a few hard strokes (斧劈皴).</summary>
    public Landscape Rock(double x, double foot, double w, double h, string dark, string light, double opacity = 1)
    {
        int salt = random.Next(10000), n = 22;
        var d = new StringBuilder($"M{N(x - w / 2)} {N(foot)}");
        var tops = new (double X, double Y)[n + 1];
        for (int i = 0; i <= n; i++)
        {
            double t = i / (double)n, arch = Math.Pow(Math.Sin(Math.PI * Math.Clamp(t, 0.02, 0.98)), 0.5);
            tops[i] = (x - w / 2 + w * t, foot - h * arch * (0.86 + 0.22 * Fractal(t * 4, salt)));
            d.Append($"L{N(tops[i].X)} {N(tops[i].Y)}");
        }
        d.Append($"L{N(x + w / 2)} {N(foot)}Z");
        Raw($"<g opacity='{N2(opacity)}'>").Shape(d.ToString(), Gradient("x1='0.2' y1='0' x2='0.7' y2='1'", (0, light, 1), (0.45, Colours.Mix(light, dark, 0.5), 1), (1, dark, 1)));
        var cuts = new StringBuilder();
        Span<(double, double)> p = stackalloc (double, double)[5];
        for (int k = 0; k < 16; k++)
        {
            var (px, py) = tops[random.Next(2, n - 1)];
            double slant = R(-0.1, 0.35) * w * 0.3, run = (foot - py) * R(0.25, 0.8), off = R(0, 0.2) * h;
            for (int i = 0; i < 5; i++) p[i] = (px + slant * i / 4 + w * 0.02 * Noise(i + k * 9, salt), Math.Min(foot, py + off + run * i / 4));
            cuts.Append(Touch(p, R(1.5, 5) * Math.Min(1.6, w / 120 + 0.3), 0.2));
        }
        return Shape(cuts.ToString(), dark, 0.55).Line("M" + string.Join("L", tops.Select(q => $"{N(q.X)} {N(q.Y)}")), dark, 1.6, 0.7).Raw("</g>");
    }

    /// <summary>A bank of clouds drawn with rolling lines (勾云): heads above, mist below.</summary>
    public Landscape Clouds(double x, double y, double w, double h, string fill, string ink, double opacity = 1, int heads = 7)
    {
        StringBuilder top = new($"M{N(x)} {N(y)}"), curls = new();
        double at = x, step = w / heads, level = y;
        for (int i = 0; i < heads; i++)
        {
            double wide = i == heads - 1 ? x + w - at : step * (i % 2 == 0 ? R(1.1, 1.5) : R(0.5, 0.85)), arch = Math.Sin(Math.PI * (i + 0.5) / heads);
            double rise = wide * R(0.5, 0.75), next = i == heads - 1 ? y : y - h * 0.5 * Math.Sin(Math.PI * (i + 1) / heads) * R(0.6, 1.1), peak = Math.Min(level, next) - rise * (0.6 + arch * 0.5);
            top.Append($"C{N(at - wide * 0.22)} {N(peak)} {N(at + wide * 1.2)} {N(peak)} {N(at + wide)} {N(next)}");
            double r = Math.Min(wide * 0.2, h * 0.2), cx = at + wide * 0.55, cy = (peak + Math.Min(level, next)) / 2 + r * 0.9;
            if (i % 2 == 0) curls.Append($"M{N(cx - r * 1.7)} {N(cy + r * 0.9)}C{N(cx - r * 2)} {N(cy - r * 1.1)} {N(cx + r * 1.2)} {N(cy - r * 1.5)} {N(cx + r)} {N(cy)}C{N(cx + r * 0.9)} {N(cy + r)} {N(cx - r * 0.7)} {N(cy + r * 0.8)} {N(cx - r * 0.3)} {N(cy - r * 0.1)}");
            at += wide;
            level = next;
        }
        string d = $"{top}C{N(x + w * 0.9)} {N(y + h * 0.6)} {N(x + w * 0.72)} {N(y + h)} {N(x + w / 2)} {N(y + h)}C{N(x + w * 0.28)} {N(y + h)} {N(x + w * 0.1)} {N(y + h * 0.6)} {N(x)} {N(y)}Z";
        var wash = Gradient($"gradientUnits='userSpaceOnUse' x1='0' y1='{N(y - h)}' x2='0' y2='{N(y + h)}'", (0, fill, 1), (0.5, fill, 0.9), (0.9, fill, 0));
        var line = Gradient($"gradientUnits='userSpaceOnUse' x1='0' y1='{N(y - h)}' x2='0' y2='{N(y + h * 0.2)}'", (0, ink, 0.9), (0.7, ink, 0.7), (1, ink, 0.1));
        return Raw($"<g opacity='{N2(opacity)}'>").Shape(d, wash).Line(top.ToString(), line, 1.8).Line(curls.ToString(), line, 1.5, 0.75).Raw("</g>");
    }

    /// <summary>Water seen from the shore: long level strokes, nearer ones thicker and wider apart.</summary>
    public Landscape Water(double y, double tall, string ink, double opacity, int lines = 60)
    {
        var layers = new[] { new StringBuilder(), new StringBuilder() };
        Span<(double, double)> p = stackalloc (double, double)[9];
        for (int i = 0; i < lines; i++)
        {
            double near = random.NextDouble(), yy = y + tall * near, x = R(-60, width), l = R(30, 130) * (0.5 + near), wave = R(0.6, 2.4) * (0.4 + near), phase = R(0, 6);
            for (int k = 0; k < p.Length; k++) p[k] = (x + l * k / 8, yy + Math.Sin(phase + k * 0.9) * wave);
            layers[i % 2].Append(Touch(p, R(0.8, 2.6) * (0.5 + near), 0.4));
        }
        return Shape(layers[0].ToString(), ink, opacity).Shape(layers[1].ToString(), ink, opacity * 0.5);
    }
}
