/*
 * Shows one starting number of the hero as name, bar and value, with its meaning below. The
 * controls are built once; each new tuple of key and number refills them, and other data leaves
 * them as they were.
 */
using Avalonia.Controls;
using Avalonia.Layout;
using Avalonia.Markup.Xaml.MarkupExtensions;
using Avalonia.Media;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Story;

/// <summary>One of the numbers with which a hero begins, and what it is good for.</summary>
public class RolledNumber : StackPanel
{
    /// <summary>
    /// Full scale for 炼体 and 境界, where 150 gives the bar 0.5; the other keys are divided by 100.
    /// </summary>
    const double Most = 300;

    readonly TextBlock name = new() { Width = 90, FontSize = 28, VerticalAlignment = VerticalAlignment.Center };
    readonly TextBlock value = new() { Width = 80, FontSize = 28, FontWeight = FontWeight.Bold, TextAlignment = TextAlignment.Right, VerticalAlignment = VerticalAlignment.Center };
    readonly TextBlock meaning = new() { FontSize = 20, Margin = new(104, -4, 0, 0), Opacity = 0.75 };
    readonly InkBar bar = new() { Width = 360, Height = 32, VerticalAlignment = VerticalAlignment.Center };

    public RolledNumber()
    {
        Height = 76;
        Children.AddRange([new StackPanel { Orientation = Orientation.Horizontal, Spacing = 14, Height = 46, Children = { name, bar, value } }, meaning]);
        DataContextChanged += (_, _) =>
        {
            // The key must parse as a goodsEnum value, or Enum.Parse throws.
            if (DataContext is not (string key, int number)) return;
            (name.Text, value.Text, bar.Value) = (ManageGoods.GI().Word(Enum.Parse<goodsEnum>(key)), $"{number}", number / (key is "炼体" or "境界" ? Most : 100));
            meaning.Text = PlotRandomRole.Meaning(key);
            bar[!InkBar.StrokeProperty] = new DynamicResourceExtension(Pigment(key));
        };
    }

    /// <summary>
    /// Four keys borrow another key's colour; the rest, such as 炼体, are themselves the resource
    /// name.
    /// </summary>
    static string Pigment(string key) =>
        key switch { "境界" => "修真", "家族" => "炼金", "资质" => "心情", "毅力" => "魅力", _ => key };
}
