using System.Globalization;

namespace Varnok;

/// <summary>How saves and tables write a cell of a map: x_-3_y_8.</summary>
public static class PlaceKey
{
    public static string Of(int x, int y) => string.Create(CultureInfo.InvariantCulture, $"x_{x}_y_{y}");

    public static string Of((int x, int y) cell) => Of(cell.x, cell.y);

    public static (int x, int y) Cell(string key) =>
        Find(key) ?? throw new FormatException($"\"{key}\" is no place. Write it as x_-3_y_8.");

    /// <summary>The same for a word that may be none.</summary>
    public static (int x, int y)? Find(string key) =>
        key.StartsWith("x_", StringComparison.Ordinal) && key.IndexOf("_y_", StringComparison.Ordinal) is >= 2 and var middle
            && int.TryParse(key[2..middle], CultureInfo.InvariantCulture, out int x) && int.TryParse(key[(middle + 3)..], CultureInfo.InvariantCulture, out int y)
            ? (x, y) : null;
}
