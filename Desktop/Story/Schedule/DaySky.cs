using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Avalonia.Media.Immutable;

namespace Varnok.Desktop.Story;

/// <summary>
/// The hills from morning to night: the sun crosses the sky, the moon follows, and late in the day somebody lights a
/// lamp.
/// </summary>
public class DaySky : Control
{
    public static readonly StyledProperty<double> DayTimeProperty = AvaloniaProperty.Register<DaySky, double>(nameof(DayTime));

    const double Sunset = 0.76, Moonrise = 0.7, LampLit = 0.66;

    /// <summary>
    /// Colours of the sky above and below, of the far hills and of the near ones, at their times of the day.
    /// </summary>
    static readonly (double Time, Color Above, Color Below, Color Far, Color Near)[] lights =
    [
        Light(0, "#B9C9C6", "#F2D3BE", "#9FB3B3", "#7C9388"),
        Light(0.18, "#BBD6D9", "#EFE9D6", "#8FB0B2", "#6F9480"),
        Light(0.45, "#A9CFD8", "#EEF0DF", "#86AEB4", "#6B9678"),
        Light(0.66, "#C9CDB9", "#F3C98F", "#93A2A0", "#7A8465"),
        Light(0.78, "#5F6D85", "#D98E6C", "#5F6D7B", "#46554F"),
        Light(0.9, "#1F2B3A", "#3A4A5E", "#2A3948", "#1C2A2C"),
        Light(1, "#182230", "#2B3A4C", "#233140", "#17232A"),
    ];

    static readonly IBrush Sun = Solid("#C8402F"), Moon = Solid("#F6EBCF"), Lamp = Solid("#F2B655"), Wall = Solid("#6B5A45"), Roof = Solid("#4A3D30");

    /// <summary>0 is the morning, 1 the night.</summary>
    public double DayTime { get => GetValue(DayTimeProperty); set => SetValue(DayTimeProperty, value); }

    static DaySky() => AffectsRender<DaySky>(DayTimeProperty);

    public DaySky() => ClipToBounds = true;

    static (double, Color, Color, Color, Color) Light(double time, string above, string below, string far, string near) =>
        (time, Color.Parse(above), Color.Parse(below), Color.Parse(far), Color.Parse(near));

    static ImmutableSolidColorBrush Solid(string colour) => new(Color.Parse(colour));

    public override void Render(DrawingContext context)
    {
        var (w, h) = (Bounds.Width, Bounds.Height);
        int at = Math.Clamp(Array.FindLastIndex(lights, light => light.Time <= DayTime), 0, lights.Length - 2);
        var (from, to) = (lights[at], lights[at + 1]);
        double part = Math.Clamp((DayTime - from.Time) / (to.Time - from.Time), 0, 1);
        context.FillRectangle(new ImmutableLinearGradientBrush([new(0, Mix(from.Above, to.Above, part)), new(1, Mix(from.Below, to.Below, part))],
            startPoint: RelativePoint.TopLeft, endPoint: new(0, 1, RelativeUnit.Relative)), new(Bounds.Size));
        if (DayTime < Sunset + 0.06) Cross(DayTime / Sunset, Sun, h * 0.13);
        if (DayTime > Moonrise) Cross((DayTime - Moonrise) / (1 - Moonrise) * 0.45, Moon, h * 0.1);
        Hills(Mix(from.Far, to.Far, part), 0.5, 0.2, 1.7);
        Hills(Mix(from.Near, to.Near, part), 0.72, 0.1, 4.2);
        House(new(w * 0.74, h * 0.64));

        void Cross(double way, IBrush brush, double radius) => context.DrawEllipse(brush, null, new Point(w * (0.08 + way * 0.84), h * (0.72 - Math.Sin(Math.Clamp(way, 0, 1) * Math.PI) * 0.5)), radius, radius);

        void Hills(Color colour, double height, double rise, double salt)
        {
            var hills = new StreamGeometry();
            using (var line = hills.Open())
            {
                line.BeginFigure(new(0, h), true);
                for (double x = 0; x <= w + 12; x += 12) line.LineTo(new(x, h * (height - rise * (Math.Sin(x / w * 5 + salt) + 0.45 * Math.Sin(x / w * 13 + salt * 3)))));
                line.LineTo(new(w, h));
                line.EndFigure(true);
            }
            context.DrawGeometry(new ImmutableSolidColorBrush(colour), null, hills);
        }

        void House(Point ground)
        {
            context.FillRectangle(Wall, new(ground.X - 15, ground.Y - 12, 30, 14));
            if (DayTime > LampLit) context.FillRectangle(Lamp, new(ground.X - 4, ground.Y - 9, 9, 8));
            var roof = new PolylineGeometry([new(ground.X - 21, ground.Y - 11), new(ground.X - 10, ground.Y - 22), new(ground.X + 10, ground.Y - 22), new(ground.X + 21, ground.Y - 11)], isFilled: true);
            context.DrawGeometry(Roof, null, roof);
        }
    }

    static Color Mix(Color from, Color to, double part)
    {
        byte Of(byte one, byte other) => (byte)(one + (other - one) * part);
        return Color.FromRgb(Of(from.R, to.R), Of(from.G, to.G), Of(from.B, to.B));
    }
}
