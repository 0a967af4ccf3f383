using Avalonia.Data.Converters;

namespace Varnok.Desktop.Look;

/// <summary>The game counts heights from the middle of the page upwards.</summary>
public static class FromMiddle
{
    public static FuncValueConverter<float, double> Down { get; } = new(up => Page.PageHeight / 2 - up);
}
