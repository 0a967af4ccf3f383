using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;

namespace Varnok.Desktop.Look;

/// <summary>
/// The one frame of the game: a board with hollowed corners (委角), a drawn edge and a fine second line inside.
/// </summary>
public class Plaque : Decorator
{
    public static readonly StyledProperty<IBrush?> FillProperty = AvaloniaProperty.Register<Plaque, IBrush?>(nameof(Fill));
    public static readonly StyledProperty<IBrush?> LineProperty = AvaloniaProperty.Register<Plaque, IBrush?>(nameof(Line));
    public static readonly StyledProperty<IBrush?> InnerLineProperty = AvaloniaProperty.Register<Plaque, IBrush?>(nameof(InnerLine));
    public static readonly StyledProperty<double> LineWidthProperty = AvaloniaProperty.Register<Plaque, double>(nameof(LineWidth), 2);
    public static readonly StyledProperty<double> NotchProperty = AvaloniaProperty.Register<Plaque, double>(nameof(Notch), 10);
    public static readonly StyledProperty<double> InsetProperty = AvaloniaProperty.Register<Plaque, double>(nameof(Inset), 5);
    public static readonly StyledProperty<double> ShadeProperty = AvaloniaProperty.Register<Plaque, double>(nameof(Shade));

    public IBrush? Fill { get => GetValue(FillProperty); set => SetValue(FillProperty, value); }
    public IBrush? Line { get => GetValue(LineProperty); set => SetValue(LineProperty, value); }
    public IBrush? InnerLine { get => GetValue(InnerLineProperty); set => SetValue(InnerLineProperty, value); }
    public double LineWidth { get => GetValue(LineWidthProperty); set => SetValue(LineWidthProperty, value); }
    public double Notch { get => GetValue(NotchProperty); set => SetValue(NotchProperty, value); }
    public double Inset { get => GetValue(InsetProperty); set => SetValue(InsetProperty, value); }
    /// <summary>Height of the board above the paper in units; 0 lies flat.</summary>
    public double Shade { get => GetValue(ShadeProperty); set => SetValue(ShadeProperty, value); }

    static Plaque() => AffectsRender<Plaque>(FillProperty, LineProperty, InnerLineProperty, LineWidthProperty,
        NotchProperty, InsetProperty, ShadeProperty);

    static readonly Avalonia.Media.Immutable.ImmutableSolidColorBrush ShadeBrush =
        new(Color.FromArgb(13, 0x28, 0x1c, 0x10));

    static StreamGeometry Board(Rect r, double n)
    {
        var s = new StreamGeometry();
        using var c = s.Open();
        var a = new Size(n, n);
        void Arc(double x, double y) => c.ArcTo(new Point(x, y), a, 0, false, SweepDirection.CounterClockwise);
        c.BeginFigure(new Point(r.Left + n, r.Top), true);
        c.LineTo(new Point(r.Right - n, r.Top)); Arc(r.Right, r.Top + n);
        c.LineTo(new Point(r.Right, r.Bottom - n)); Arc(r.Right - n, r.Bottom);
        c.LineTo(new Point(r.Left + n, r.Bottom)); Arc(r.Left, r.Bottom - n);
        c.LineTo(new Point(r.Left, r.Top + n)); Arc(r.Left + n, r.Top);
        c.EndFigure(true);
        return s;
    }

    /// <summary>
    /// Lays a painting into the board, as large as it must be to cover it, its foot on the board's foot.
    /// </summary>
    void Paint(DrawingContext context, Picture painting, Geometry board, Rect r)
    {
        var sharp = Sharp.Of(painting, this);
        double scale = Math.Max(r.Width / sharp.Size.Width, r.Height / sharp.Size.Height);
        var part = new Size(r.Width / scale, r.Height / scale);
        using (context.PushTransform(Matrix.Identity)) // a clip alone loses the scale of small copies of the page
        using (context.PushGeometryClip(board))
        using (context.PushRenderOptions(Sharp.Quick))
            context.DrawImage(sharp, new Rect(new Point((sharp.Size.Width - part.Width) / 2, sharp.Size.Height - part.Height), part), r);
    }

    public override void Render(DrawingContext context)
    {
        var r = new Rect(Bounds.Size).Deflate(LineWidth / 2);
        for (int i = 0; Shade > 0 && i < 6; i++)
            context.DrawGeometry(ShadeBrush, null, Board(r.Inflate(Shade * (0.5 - i * 0.12)).Translate(new Vector(0, Shade * 0.6)), Notch + 2));
        var board = Board(r, Notch);
        var painting = (Fill as ImageBrush)?.GetValue(PictureBrushExtension.PaintingProperty);
        if (painting != null) Paint(context, painting, board, r);
        context.DrawGeometry(painting == null ? Fill : null, Line is null ? null : new Pen(Line, LineWidth), board);
        if (InnerLine is not null && Inset > 0)
            context.DrawGeometry(null, new Pen(InnerLine, 1), Board(r.Deflate(Inset), Notch));
    }
}
