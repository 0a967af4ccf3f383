using System.Globalization;
using System.Numerics;

namespace Varnok;

// How cells, edges and map files are called.
public sealed partial class ExploreManage
{
    /// <summary>The position key of a cell: x_-3_y_8.</summary>
    public static string getPosS(int x, int y) => PlaceKey.Of(x, y);

    public static string getPosS((int x, int y) cell) => PlaceKey.Of(cell);

    public static string getPosS(Vector2 cell) => getPosS((int)cell.X, (int)cell.Y);

    /// <summary>The cell of a position key.</summary>
    public static (int x, int y) getVecFromS(string key) => PlaceKey.Cell(key);

    /// <summary>The key of a step from one cell to another; the way back has its own.</summary>
    public static string getStopPosS((int x, int y) from, (int x, int y) to) => getPosS(from) + "_" + getPosS(to);

    /// <summary>The four neighbours; diagonals are none.</summary>
    public static List<(int x, int y)> getRoundPos((int x, int y) cell) =>
        [(cell.x + 1, cell.y), (cell.x - 1, cell.y), (cell.x, cell.y + 1), (cell.x, cell.y - 1)];

    /// <summary>The file of the part where the player is.</summary>
    public static string getFileName(string prefix)
    {
        var game = Manage.GI();
        return getFileName(prefix, game.m_uNowChapter, game.m_uChapterPart);
    }

    /// <summary>The same for any part. Chapter 1 has but one.</summary>
    public static string getFileName(string prefix, int chapter, int part) =>
        chapter == 1 ? prefix + "_1.json" : string.Create(CultureInfo.InvariantCulture, $"{chapter}/{prefix}_{chapter}_{part}.json");

    /// <summary>The file of a chapter's part, or of the whole chapter for part -1.</summary>
    public static string getChapterS(string prefix, int c, int p) =>
        string.Create(CultureInfo.InvariantCulture, $"{c}/{prefix}_{c}{(p == -1 ? "" : $"_{p}")}.json");

    /// <summary>Where the player begins in a part of a chapter; nowhere in parts that others decide about.</summary>
    public static (int x, int y)? StartOf(int chapter, int part) => (chapter, part) switch
    {
        (1, _) => (0, -8),
        (2, 1) => (1, -2),
        (2, 3) => (0, -3),
        (2, _) => (0, 0),
        (3, 1) => (-1, 2),
        (3, >= 2 and <= 5) => (0, 0),
        (Manage.OnlineChapter, MapPart.OtherRealm or MapPart.Home or MapPart.Summit) => (0, 0),
        _ => null,
    };
}
