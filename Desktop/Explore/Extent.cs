namespace Varnok.Desktop.Explore;

/// <summary>The outermost cells of a map, from which its land reaches on to the rim.</summary>
public readonly record struct Extent(int Left, int Bottom, int Right, int Top)
{
    public double Width => (Right - Left) * Ground.CellWide + 2 * Ground.Rim;
    public double Height => (Top - Bottom) * Ground.CellTall + 2 * Ground.Rim;

    /// <summary>The extent of these cells. A map on which somebody still draws has more land from the beginning.</summary>
    /// <param name="cells">Where places are.</param>
    /// <param name="least">How many cells around the first one belong to it in any case.</param>
    public static Extent Of(IReadOnlyCollection<(int X, int Y)> cells, int least = 0)
    {
        var extent = new Extent(cells.Min(cell => cell.X), cells.Min(cell => cell.Y), cells.Max(cell => cell.X), cells.Max(cell => cell.Y));
        return least == 0 ? extent : new(Math.Min(extent.Left, -least), Math.Min(extent.Bottom, -least), Math.Max(extent.Right, least), Math.Max(extent.Top, least));
    }
}
