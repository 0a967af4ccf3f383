using Avalonia;
using Avalonia.Controls;
using Avalonia.Layout;
using Avalonia.Media;
using Avalonia.Media.Immutable;

namespace Varnok.Desktop.Look;

/// <summary>A count in a red round, at the corner of what it counts. At 0 it is gone.</summary>
public class Badge : Border
{
    public static readonly StyledProperty<NumQuanOne?> ModelProperty = AvaloniaProperty.Register<Badge, NumQuanOne?>(nameof(Model));

    readonly TextBlock count = new()
    {
        FontSize = 20,
        FontWeight = FontWeight.Bold,
        Foreground = new ImmutableSolidColorBrush(InkColour.Cream),
        HorizontalAlignment = HorizontalAlignment.Center,
        VerticalAlignment = VerticalAlignment.Center,
    };

    static Badge() => Shown.By<Badge, NumQuanOne>(ModelProperty, badge => badge.Show());

    public NumQuanOne? Model { get => GetValue(ModelProperty); set => SetValue(ModelProperty, value); }

    public Badge()
    {
        (Height, MinWidth, CornerRadius, Padding, IsHitTestVisible) = (30, 30, new(15), new(6, 0), false);
        (BorderThickness, BorderBrush, Background) = (new(2), new ImmutableSolidColorBrush(Color.Parse("#E9C889")), new ImmutableSolidColorBrush(Color.Parse("#B23A2B")));
        Child = count;
    }

    void Show()
    {
        IsVisible = Model is { IsShown: true };
        count.Text = Model?.Text;
    }
}
