namespace Varnok.Desktop.Explore;

/// <summary>The outermost cells of a map, from which its land reaches on to the rim.</summary>
public readonly record struct Extent(int Left, int Bottom, int Right, int Top)
{
    public double Width => (Right - Left) * Ground.CellWide + 2 * Ground.Rim;
    public double Height => (Top - Bottom) * Ground.CellTall + 2 * Ground.Rim;

    public static Extent Of(IReadOnlyCollection<(int X, int Y)> cells) =>
        new(cells.Min(cell => cell.X), cells.Min(cell => cell.Y), cells.Max(cell => cell.X), cells.Max(cell => cell.Y));

    /// <summary>With the cells of another one.</summary>
    public Extent With(Extent other) =>
        new(Math.Min(Left, other.Left), Math.Min(Bottom, other.Bottom), Math.Max(Right, other.Right),
            Math.Max(Top, other.Top));
}
