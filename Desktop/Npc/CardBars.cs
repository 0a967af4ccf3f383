using Avalonia;
using Avalonia.Data.Converters;
using Avalonia.Media;

namespace Varnok.Desktop;

/// <summary>The strokes of a card's bars: each word borrows the attribute nearest to it.</summary>
public static class CardBars
{
    static readonly Dictionary<string, string> Strokes = new() { ["战力"] = "炼体", ["财富"] = "炼金", ["魅力"] = "魅力", ["关系"] = "心情" };

    public static FuncValueConverter<string?, IBrush?> Stroke { get; } = new(word =>
        Application.Current!.TryGetResource(Strokes.GetValueOrDefault(word ?? "", "修真"), null, out var brush) ? brush as IBrush : null);
}
