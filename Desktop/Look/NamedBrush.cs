using Avalonia;
using Avalonia.Controls;
using Avalonia.Data.Converters;
using Avalonia.Media;

namespace Varnok.Desktop.Look;

/// <summary>Brushes for words of the game.</summary>
public static class NamedBrush
{
    /// <summary>The brush that the look keeps under that name: 修真, 炼体, 五行 and so on.</summary>
    public static FuncValueConverter<string?, IBrush?> Of { get; } = new(name =>
        name != null && Application.Current!.TryGetResource(name, null, out var brush) ? brush as IBrush : null);
}
