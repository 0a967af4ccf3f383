using System.Globalization;

namespace Varnok;

/// <summary>How saves and tables write a cell of a map: x_-3_y_8.</summary>
public static class PlaceKey
{
    public static string Of(int x, int y) => string.Create(CultureInfo.InvariantCulture, $"x_{x}_y_{y}");

    public static string Of((int x, int y) cell) => Of(cell.x, cell.y);

    public static (int x, int y) Cell(string key)
    {
        int middle = key.IndexOf("_y_", StringComparison.Ordinal);
        if (middle < 2 || !key.StartsWith("x_", StringComparison.Ordinal))
            throw new FormatException($"\"{key}\" is no place. Write it as x_-3_y_8.");
        return (int.Parse(key[2..middle], CultureInfo.InvariantCulture), int.Parse(key[(middle + 3)..], CultureInfo.InvariantCulture));
    }
}
