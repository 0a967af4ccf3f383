using Avalonia.Controls;
using Avalonia.Layout;
using Avalonia.Media;

namespace Varnok.Desktop.Explore;

/// <summary>A round with a number in it; without one it isn't there.</summary>
sealed class MapCount : Border
{
    readonly TextBlock number = new() { FontWeight = FontWeight.Bold, HorizontalAlignment = HorizontalAlignment.Center, VerticalAlignment = VerticalAlignment.Center };

    public MapCount(double fontSize, double padding)
    {
        (CornerRadius, MinWidth, Height, Padding, VerticalAlignment) = (new(13), 26, 26, new(padding, 0), VerticalAlignment.Center);
        number.FontSize = fontSize;
        Child = number;
    }

    public void Show(string text, IBrush colour) =>
        (number.Text, number.Foreground, IsVisible) = (text, colour, text.Length > 0);
}
