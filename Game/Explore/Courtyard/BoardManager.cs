namespace Varnok;

/// <summary>
/// A yard with chests and the places where they belong, read from its text: # wall, $ chest, . place, * chest on its place,
/// @ who pushes. Whoever walks into a chest pushes it, one chest by one cell, as long as nothing stands behind it.
/// </summary>
public sealed class BoardManager
{
    public const string Ways = "udlr";

    readonly HashSet<(int Column, int Row)> walls = [], goals = [];
    readonly List<(int Column, int Row)> crates = [];

    public BoardManager(string content)
    {
        string[] rows = content.Split('\n');
        (Rows, Columns) = (rows.Length, rows.Max(row => row.Length));
        for (int row = 0; row < rows.Length; row++)
            for (int column = 0; column < rows[row].Length; column++)
                switch (rows[row][column])
                {
                    case '#': walls.Add((column, row)); break;
                    case '$': crates.Add((column, row)); break;
                    case '.': goals.Add((column, row)); break;
                    case '*': crates.Add((column, row)); goals.Add((column, row)); break;
                    case '@': Player = (column, row); break;
                }
    }

    public int Rows { get; }
    public int Columns { get; }

    /// <summary>Cells are counted from the north-west.</summary>
    public (int Column, int Row) Player { get; private set; }

    public IReadOnlyList<(int Column, int Row)> Crates => crates;
    public IReadOnlySet<(int Column, int Row)> Goals => goals;

    /// <summary>Every place has its chest.</summary>
    public bool IsWin => crates.Count(goals.Contains) == goals.Count;

    public bool IsWall(int column, int row) => walls.Contains((column, row));

    public static (int X, int Y) Offset(char way) =>
        way switch { 'u' => (0, -1), 'd' => (0, 1), 'l' => (-1, 0), 'r' => (1, 0), _ => (0, 0) };

    /// <summary>One step; false when something is in the way.</summary>
    /// <param name="way">u, d, l or r.</param>
    /// <param name="pushed">Which chest went along; -1 for none.</param>
    public bool Step(char way, out int pushed)
    {
        var (x, y) = Offset(way);
        var next = (Player.Column + x, Player.Row + y);
        pushed = crates.IndexOf(next);
        if ((x, y) == (0, 0) || walls.Contains(next)) return false;
        if (pushed >= 0)
        {
            var behind = (next.Item1 + x, next.Item2 + y);
            if (walls.Contains(behind) || crates.Contains(behind)) return false;
            crates[pushed] = behind;
        }
        Player = next;
        return true;
    }
}
