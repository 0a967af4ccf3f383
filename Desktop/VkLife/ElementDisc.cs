/*
 * Paints a coloured disc with rings, under a column of three texts: the element's sign, an amount
 * and an average. Element gives the sign and the colour that Render looks up. The two numbers come
 * from the Model label, whose text Show splits; the static constructor registers Show for that
 * property through Shown.By.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Layout;
using Avalonia.Media;
using Avalonia.Media.Immutable;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.VkLife;

/// <summary>
/// What the pool holds of one element: its character on a drop of its colour, the amount, and the average below.
/// </summary>
public class ElementDisc : Decorator
{
    public static readonly StyledProperty<Label?> ModelProperty = AvaloniaProperty.Register<ElementDisc, Label?>(nameof(Model));

    readonly TextBlock sign =
        new() { FontSize = 46, FontWeight = FontWeight.Bold, HorizontalAlignment = HorizontalAlignment.Center };
    readonly TextBlock sum =
        new() { FontSize = 30, FontWeight = FontWeight.Bold, HorizontalAlignment = HorizontalAlignment.Center };
    readonly TextBlock average = new() { FontSize = 21, HorizontalAlignment = HorizontalAlignment.Center };
    string element = "";

    static ElementDisc() => Shown.By<ElementDisc, Label>(ModelProperty, control => control.Show());

    public Label? Model { get => GetValue(ModelProperty); set => SetValue(ModelProperty, value); }

    public string Element { get => element; set => sign.Text = element = value; }

    public ElementDisc()
    {
        (Width, Height) = (180, 180);
        sign.Foreground = sum.Foreground = average.Foreground = new ImmutableSolidColorBrush(InkColour.Cream);
        Child = new StackPanel { VerticalAlignment = VerticalAlignment.Center, Children = { sign, sum, average } };
    }

    public override void Render(DrawingContext context)
    {
        var colour = ElementColour.Of(element);
        var middle = new Point(Width / 2, Height / 2);
        // Drawn from the outside in, and stronger towards the disc: ring 3 has radii of 109 and 99
        // at opacity 0.16, ring 1 has 91 and 85 at 0.48. Sideways they pass the control's width of
        // 180, which layout doesn't count.
        for (int ring = 3; ring > 0; ring--) // rings on the water
            context.DrawEllipse(null, new ImmutablePen(new ImmutableSolidColorBrush(colour, 0.16 * (4 - ring)), 1.6), middle, 82 + ring * 9, 78 + ring * 7);
        context.DrawEllipse(new ImmutableSolidColorBrush(colour, 0.9),
            new ImmutablePen(new ImmutableSolidColorBrush(Color.Parse("#C39A4A")), 2.5), middle, 80, 80);
        context.DrawEllipse(null, new ImmutablePen(new ImmutableSolidColorBrush(InkColour.Cream, 0.35), 1), middle, 73,
            73);
    }

    void Show()
    {
        // The first line is the amount, the second the average: 120 over 12 gives 120 and 平均 12.
        // Split returns at least one part, so a missing model or an empty text just leaves both
        // blank.
        var numbers = (Model?.Text ?? "").Split('\n');
        sum.Text = numbers[0];
        average.Text = numbers.Length > 1 ? "平均 " + numbers[1] : "";
    }
}
