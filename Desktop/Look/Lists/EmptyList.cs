using Avalonia;
using Avalonia.Controls;
using Avalonia.Layout;
using Avalonia.Media;

namespace Varnok.Desktop.Look;

/// <summary>What stands in an empty list, so that nobody takes it for a fault.</summary>
public class EmptyList : StackPanel
{
    public static readonly StyledProperty<string?> TextProperty = AvaloniaProperty.Register<EmptyList, string?>(nameof(Text));

    readonly InkText words = new()
    {
        Classes = { "small" },
        FontSize = 28,
        LineHeight = 42,
        TextAlignment = TextAlignment.Center,
        HorizontalAlignment = HorizontalAlignment.Center,
        TextWrapping = TextWrapping.Wrap,
        Margin = new(20, 0),
    };

    public string? Text { get => GetValue(TextProperty); set => SetValue(TextProperty, value); }

    public EmptyList()
    {
        (Spacing, VerticalAlignment, HorizontalAlignment) = (18, VerticalAlignment.Center, HorizontalAlignment.Center);
        Children.Add(new Avalonia.Controls.Shapes.Path
        {
            Data = Geometry.Parse("M0 70 L34 18 L48 40 L70 0 L112 70 Z"),
            Fill = new SolidColorBrush(InkColour.Ink),
            Opacity = 0.13,
            HorizontalAlignment = HorizontalAlignment.Center,
        });
        Children.Add(words);
    }

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == TextProperty) words.Markup = Text;
    }
}
