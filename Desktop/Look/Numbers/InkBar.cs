using System.ComponentModel;
using System.Globalization;
using Avalonia;
using Avalonia.Animation;
using Avalonia.Animation.Easings;
using Avalonia.Controls;
using Avalonia.Controls.Primitives;
using Avalonia.Media;
using Avalonia.Media.Immutable;

namespace Varnok.Desktop.Look;

/// <summary>
/// A value bar drawn as one brush stroke on a ruled line; the number sits in a bead at the end of the stroke.
/// </summary>
public class InkBar : RangeBase
{
    public static readonly StyledProperty<IBrush?> StrokeProperty = AvaloniaProperty.Register<InkBar, IBrush?>(nameof(Stroke));
    public static readonly StyledProperty<string?> TextProperty = AvaloniaProperty.Register<InkBar, string?>(nameof(Text));

    public IBrush? Stroke { get => GetValue(StrokeProperty); set => SetValue(StrokeProperty, value); }
    public string? Text { get => GetValue(TextProperty); set => SetValue(TextProperty, value); }

    public static readonly StyledProperty<Bar?> ModelProperty = AvaloniaProperty.Register<InkBar, Bar?>(nameof(Model));

    /// <summary>A bar of the game: 0 to 1, and the number on it.</summary>
    public Bar? Model { get => GetValue(ModelProperty); set => SetValue(ModelProperty, value); }

    static readonly IBrush Groove = Solid("#1F3D3A2E"), Tick = Solid("#2E3D3A2E"), Bead = Solid("#FBF6EA"), Figure = new ImmutableSolidColorBrush(InkColour.Ink);
    static readonly ImmutablePen DryStreak = new(new ImmutableSolidColorBrush(Color.Parse("#38FFF8E8")), 1.3);
    static readonly BoxShadows BeadShadow = new(BoxShadow.Parse("0 2 4 0 #40221a10"));

    static ImmutableSolidColorBrush Solid(string colour) => new(Color.Parse(colour));

    static InkBar() => AffectsRender<InkBar>(ValueProperty, StrokeProperty, TextProperty);

    public InkBar() => Maximum = 1;

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property != ModelProperty) return;
        Shown.Follow(this, change, OnModelChanged);
        ShowModel();
        GrowFromNowOn();
    }

    /// <summary>Only what changes later grows; a bar that appears is simply there.</summary>
    public void GrowFromNowOn() =>
        Transitions = [new DoubleTransition { Property = ValueProperty, Duration = TimeSpan.FromMilliseconds(350), Easing = new CubicEaseOut() }];

    void OnModelChanged(object? sender, PropertyChangedEventArgs e) => ShowModel();

    void ShowModel()
    {
        if (Model == null) return;
        (Value, IsVisible) = (Model.Value, Model.IsShown);
        if (Model.Text.Length > 0) Text = Model.Text;
    }

    /// <summary>A number counts along while the stroke grows towards it.</summary>
    string? CountedText => Model is { Value: > 0 } && int.TryParse(Text, out int number)
        ? Math.Round(number * Math.Clamp(Value / Model.Value, 0, 2)).ToString(CultureInfo.InvariantCulture) : Text;

    static double Wobble(double x, int salt) =>
        Math.Sin(x * 0.071 + salt) * 0.6 + Math.Sin(x * 0.193 + salt * 2.1) * 0.4;

    public override void Render(DrawingContext context)
    {
        double w = Bounds.Width, h = Bounds.Height, thick = h * 0.5, y = h / 2;
        if (h <= 0) return; // hidden before it was ever laid out
        double v = Math.Clamp(Value / Maximum, 0.1, 1) * w;
        int salt = (int)(Bounds.Y / 7) % 11;

        // the groove: pale ink, a hair line below
        context.DrawRectangle(Groove, null, new RoundedRect(new Rect(0, y - thick / 2, w, thick), thick / 2));
        for (int i = 1; i < 10; i++) context.DrawRectangle(Tick, null, new Rect(w * i / 10 - 0.5, y - 2.5, 1, 5));
        if (Value <= 0 && string.IsNullOrEmpty(Text)) return;

        double end = string.IsNullOrEmpty(Text) ? v : Math.Min(v, w - 6); // a full one ends below its bead
        var shape = new StreamGeometry();
        using (var c = shape.Open())
        {
            c.BeginFigure(new Point(2, y), true);
            for (double x = 3; x < end; x += 6) c.LineTo(new Point(x, y - thick * (0.46 + 0.1 * Wobble(x, salt)) * Math.Min(1, 0.55 + x / 16)));
            for (double x = end; x > 3; x -= 6) c.LineTo(new Point(x, y + thick * (0.46 + 0.1 * Wobble(x, salt + 5)) * Math.Min(1, 0.55 + x / 16)));
            c.EndFigure(true);
        }
        context.DrawGeometry(Stroke, null, shape);
        if (string.IsNullOrEmpty(Text)) // no bead: the brush lifts off in three dry hairs
            for (int i = 0; i < 4; i++)
                context.DrawRectangle(Stroke, null,
                    new RoundedRect(new Rect(v - 8, y - thick * (0.46 - i * 0.245), Math.Min(w - v + 8, 12 + (i * 5 + salt) % 4 * 4), thick * 0.19), thick * 0.09));
        // dry streaks of the brush
        for (int i = 0; i < 4; i++)
        {
            double sy = y - thick * 0.28 + i * thick * 0.19, from = v * (0.15 + 0.13 * ((i * 7 + salt) % 5)), to = Math.Min(v - 34, from + v * 0.34);
            if (to > from) context.DrawLine(DryStreak, new Point(from, sy), new Point(to, sy + 0.6));
        }
        if (string.IsNullOrEmpty(Text)) return;
        var number = new FormattedText(CountedText!, CultureInfo.InvariantCulture, FlowDirection.LeftToRight,
            new Typeface(GetValue(TextBlock.FontFamilyProperty), weight: FontWeight.Bold), h * 0.74, Figure);
        double beadWidth = Math.Max(44, number.Width + 20);
        var bead = new Rect((w - beadWidth - 1) * v / w, 0.5, beadWidth, h - 1); // a short stroke is seen before it, and its edge within the bar
        context.DrawRectangle(Bead, new Pen(Stroke, 2), new RoundedRect(bead, h / 2), BeadShadow);
        context.DrawText(number, new Point(bead.Center.X - number.Width / 2, h / 2 - number.Height / 2));
    }
}
