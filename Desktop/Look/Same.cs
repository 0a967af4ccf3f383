using Avalonia.Data.Converters;

namespace Varnok.Desktop.Look;

/// <summary>Is it this one? The parameter names the page that a part of a view belongs to.</summary>
public static class Same
{
    public static FuncValueConverter<string?, string, bool> Text { get; } = new((value, wanted) => value == wanted);
}
