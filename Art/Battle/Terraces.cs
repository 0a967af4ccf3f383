namespace Varnok.Art;

/// <summary>What all stages share: five terraces, a pair of slots on each, shade for the names at the sides and a dark near bank for the log.</summary>
public static partial class Battle
{
    /// <summary>From one terrace to the next.</summary>
    public const int Step = 147;

    static int Top(int k) => 190 + k * Step;

    static (double A, double B) Swing(int k) => k % 2 == 0 ? (20, -12) : (-14, 18);

    /// <summary>The upper edge of a terrace, or a line that follows it further down.</summary>
    static string Rim(int k, double down = 0)
    {
        var (a, b) = Swing(k);
        double y = Top(k) + down;
        return FormattableString.Invariant($"M-10 {y + a}C120 {y - a} 230 {y + b} 360 {y + 4}C490 {y - b} 600 {y + a} 730 {y + b}");
    }

    /// <summary>How high the edge lies at this place.</summary>
    static double RimAt(int k, double x)
    {
        var (a, b) = Swing(k);
        static double Curve(double t, double p, double q, double r, double s) => (1 - t) * (1 - t) * (1 - t) * p + 3 * (1 - t) * (1 - t) * t * q + 3 * (1 - t) * t * t * r + t * t * t * s;
        return Top(k) + (x < 360 ? Curve((x + 10) / 370, a, -a, b, 4) : Curve((x - 360) / 370, 4, -b, a, b));
    }

    /// <summary>One terrace: a dark lip, the ground, light along its edge, dusk towards the next one.</summary>
    static Landscape Ledge(this Landscape l, int k, string lip, string ground, string light, double bright = 0.55, double lipTall = 13)
    {
        string bank = $"{Rim(k)}V{Top(k) + Step + 60}H-10Z";
        return l.Shape(bank, lip).Raw($"<g transform='translate(0 {lipTall})'>").Shape(bank, ground).Line(Rim(k), light, 2, bright).Raw("</g>").Shade(-10, Top(k) + 70, 740, Step - 40, lip, 0, 0.5);
    }

    /// <summary>Courses of stones, bricks or boards on a terrace, from below its lip downwards.</summary>
    static Landscape Courses(this Landscape l, int k, double from, double tall, double wide, string joint, double opacity = 0.6, double thick = 1.8)
    {
        string rows = "", ends = "";
        for (int row = 0; from + row * tall < Step + 24; row++)
        {
            rows += Rim(k, from + row * tall);
            for (double x = -10 + (row * 0.5 + k * 0.3) % 1 * wide; x < 730; x += wide) ends += $"M{x:0} {RimAt(k, x) + from + row * tall:0}v{tall:0}";
        }
        return l.Line(rows, joint, thick, opacity).Line(ends, joint, thick, opacity);
    }

    /// <summary>Names and bars stand in the shade of the sides.</summary>
    static Landscape Sides(this Landscape l, string shade, double strong = 0.8, double weak = 0.6) => l
        .Raw("<clipPath id='field'><path d='M-10 210C120 170 230 178 360 194C490 202 600 210 730 178V1290H-10Z'/></clipPath><g clip-path='url(#field)'>")
        .Shade(0, 0, 180, 1280, shade, strong, weak, true).Shade(180, 0, 90, 1280, shade, weak, 0, true).Shade(450, 0, 90, 1280, shade, 0, weak, true).Shade(540, 0, 180, 1280, shade, weak, strong, true).Raw("</g>");

    /// <summary>The near bank, on which the log is read.</summary>
    static Landscape Near(this Landscape l, string ground, string light) =>
        l.Shape("M-10 934C120 920 250 938 380 928C520 918 640 936 730 924V1290H-10Z", ground).Line("M-10 934C120 920 250 938 380 928C520 918 640 936 730 924", light, 2.4, 0.7);

    /// <summary>She watches every fight and has not yet been impressed.</summary>
    const string Cat = "<ellipse cx='0' cy='4' rx='34' ry='6' fill='#0b1216' opacity='.6'/><path d='M-19 4C-28 -24 -18 -40 -12 -46C-18 -54 -18 -62 -15 -72L-6 -65H6L15 -72C18 -62 18 -54 12 -46C18 -40 28 -24 19 4Z' fill='#c9803f'/><path d='M12 -46C18 -40 28 -24 19 4H8C18 -14 12 -34 4 -44Z' fill='#eba966'/><path d='M-8 -58L-4 -52M0 -60V-52M8 -58L4 -52M-14 -26L-6 -24M-16 -16L-7 -14M-17 -6L-8 -5' stroke='#7c4a22' stroke-width='2.600' stroke-linecap='round'/><path d='M-16 2C-34 6 -42 -4 -38 -16' fill='none' stroke='#c9803f' stroke-width='7' stroke-linecap='round'/>";

    /// <summary>The same one at noon.</summary>
    const string CatAsleep = "<ellipse cx='0' cy='3' rx='52' ry='6' fill='#0b1216' opacity='.5'/><path d='M-43 0C-47 -22 -25 -30 -1 -28C5 -36 11 -38 13 -44L21 -38H31L39 -45C45 -32 43 -16 31 -12C33 -4 31 0 25 0Z' fill='#c9803f'/><path d='M13 -44L21 -38H31L39 -45C45 -32 43 -16 31 -12C19 -12 11 -24 13 -44Z' fill='#eba966'/><path d='M17 -24L23 -22M35 -25L29 -22M-29 -24L-25 -14M-15 -27L-12 -15M-2 -26L0 -16' fill='none' stroke='#7c4a22' stroke-width='2.200' stroke-linecap='round'/><path d='M-41 -2C-55 0 -59 12 -40 12' fill='none' stroke='#c9803f' stroke-width='7' stroke-linecap='round'/>";

    const string Fire = "<path d='M-26 4L22 -6M-22 -6L26 4' stroke='#6b4330' stroke-width='8' stroke-linecap='round'/>" + Flame;

    const string Flame = "<path d='M-14 0C-20 -14 -8 -18 -8 -30C2 -22 0 -16 6 -12C10 -16 10 -20 9 -24C20 -14 18 0 10 2Z' fill='#d9552f'/><path d='M-6 1C-10 -8 -2 -10 -2 -17C6 -10 8 -2 4 2Z' fill='#f8d27a'/>";

    /// <summary>A kettle on three sticks over a fire.</summary>
    const string Kettle = "<path d='M-34 6L0 -66L34 6M0 -66V6' fill='none' stroke='#5d4a3a' stroke-width='4' stroke-linecap='round'/>" + Fire
        + "<path d='M-17 -50H17C18 -38 12 -31 0 -31C-12 -31 -18 -38 -17 -50Z' fill='#39474c'/><path d='M-17 -50H-8C-8 -40 -6 -34 0 -31C-12 -31 -18 -38 -17 -50Z' fill='#7f959c'/><path d='M-20 -53H20V-48H-20Z' fill='#5d6d74'/>";
}
