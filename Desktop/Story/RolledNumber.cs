using Avalonia.Controls;
using Avalonia.Layout;
using Avalonia.Markup.Xaml.MarkupExtensions;
using Avalonia.Media;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Story;

/// <summary>One of the numbers with which a hero begins.</summary>
public class RolledNumber : StackPanel
{
    const double Most = 300;

    readonly TextBlock name = new() { Width = 90, FontSize = 28, VerticalAlignment = VerticalAlignment.Center };
    readonly TextBlock value = new() { Width = 80, FontSize = 28, FontWeight = FontWeight.Bold, TextAlignment = TextAlignment.Right, VerticalAlignment = VerticalAlignment.Center };
    readonly InkBar bar = new() { Width = 360, Height = 32, VerticalAlignment = VerticalAlignment.Center };

    public RolledNumber()
    {
        (Orientation, Spacing, Height) = (Orientation.Horizontal, 14, 52);
        Children.AddRange([name, bar, value]);
        DataContextChanged += (_, _) =>
        {
            if (DataContext is not (string key, int number)) return;
            (name.Text, value.Text, bar.Value) = (key, $"{number}", number / (key is "炼体" or "境界" ? Most : 100));
            bar[!InkBar.StrokeProperty] = new DynamicResourceExtension(Pigment(key));
        };
    }

    static string Pigment(string key) =>
        key switch { "境界" => "修真", "家族" => "炼金", "资质" => "心情", "毅力" => "魅力", _ => key };
}
