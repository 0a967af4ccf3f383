using Avalonia.Controls;
using Avalonia.Layout;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Story;

/// <summary>One of the numbers with which a hero begins.</summary>
public class RolledNumber : StackPanel
{
    const double Most = 300;

    readonly TextBlock name = new() { Width = 90, FontSize = 28 }, value = new() { Width = 80, FontSize = 28, FontWeight = Avalonia.Media.FontWeight.Bold, TextAlignment = Avalonia.Media.TextAlignment.Right };
    readonly InkBar bar = new() { Width = 340, Height = 26, VerticalAlignment = VerticalAlignment.Center };

    public RolledNumber()
    {
        (Orientation, Spacing, Height) = (Orientation.Horizontal, 14, 52);
        Children.AddRange([name, bar, value]);
        DataContextChanged += (_, _) =>
        {
            if (DataContext is not (string key, int number)) return;
            (name.Text, value.Text, bar.Value) = (key, $"{number}", number / (key is "炼体" or "境界" ? Most : 100));
        };
    }
}
