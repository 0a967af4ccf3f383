using Avalonia.Data.Converters;

namespace Varnok.Desktop.Editor;

/// <summary>The woodcuts of places, for lists of their names.</summary>
public static class Woodcuts
{
    public static IValueConverter ByName { get; } = new FuncValueConverter<string, Picture?>(name => Pictures.Find("地/" + name));
}
