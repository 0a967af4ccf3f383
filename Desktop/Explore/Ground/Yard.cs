/*
 * Draws the board of a SokobanMa and redraws whenever the game reports a changed property. The
 * data context hands the game to Follow, which subscribes to it and picks the player's picture;
 * leaving the visual tree passes null and so unsubscribes. Render first sets cell, left and top,
 * on which the drawing methods rely, then lays the ground, and after it walls, crates and player
 * row by row.
 */
using System.ComponentModel;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Varnok.Desktop.Battle;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Explore;

/// <summary>
/// Any level becomes a courtyard: walls choose ridge and front by their neighbours, and one that stands alone is something to
/// look at. Row by row from the north, so that what stands covers what lies behind it.
/// </summary>
public sealed class Yard : Control
{
    const double BodyWide = 2, FootX = 0.5, FootY = 520 / 560.0; // of the drawing of a body

    SokobanMa? game;
    string body = "";
    bool looksRight;
    double cell, left, top;

    public Yard()
    {
        DataContextChanged += (_, _) => Follow(DataContext as SokobanMa);
        DetachedFromVisualTree += (_, _) => Follow(null);
    }

    void Follow(SokobanMa? next)
    {
        if (game != null) game.PropertyChanged -= OnGameChanged;
        game = next;
        if (game == null) return;
        game.PropertyChanged += OnGameChanged;
        // Read once for each game followed: a later change of the player's look does not reach the
        // drawing by itself.
        var player = ManagePerson.GI().m_oPlayerPD;
        body = "身/" + FighterLook.BodyOf(player.m_sTouXiang, player.isFeMale, player.getName()) + BattlePose.立;
    }

    void OnGameChanged(object? sender, PropertyChangedEventArgs e) => InvalidateVisual();

    public override void Render(DrawingContext context)
    {
        if (game?.Board is not { } board) return;
        // The smaller ratio lets the whole board fit, and the rest becomes equal margins: 10 by 10
        // cells in 800 by 600 give cell 60, left 100, top 0.
        cell = Math.Min(Bounds.Width / board.Columns, Bounds.Height / board.Rows);
        (left, top) = ((Bounds.Width - (cell * board.Columns)) / 2, (Bounds.Height - (cell * board.Rows)) / 2);
        using (context.PushRenderOptions(Sharp.Quick))
        {
            // The whole ground comes first: a figure in mid-step reaches into the next row, whose
            // ground would otherwise cover it.
            for (int row = 0; row < board.Rows; row++) for (int column = 0; column < board.Columns; column++) DrawGround(context, board, column, row);
            for (int row = 0; row < board.Rows; row++) DrawRow(context, board, row);
        }
    }

    void DrawGround(DrawingContext context, BoardManager board, int column, int row)
    {
        // Reckoned from the cell alone, so each redraw gives the same tile: column 1, row 1 makes
        // 25 % 11 = 3 and tile 1, while column 0, row 0 makes 0 and tile 2.
        int chance = ((row * 7) + (column * 13) + (row * column * 5)) % 11;
        Draw(context, $"院/地{(chance < 2 ? chance + 2 : chance % 2)}", column, row, more: 0.6); // moss and cracks are rare
        if (board.Goals.Contains((column, row))) Draw(context, "院/位", column, row);
    }

    void DrawRow(DrawingContext context, BoardManager board, int row)
    {
        for (int column = 0; column < board.Columns; column++)
            if (board.IsWall(column, row)) DrawWall(context, board, column, row);
        var (x, y) = BoardManager.Offset(game!.Way);
        // The board already holds the cells after the step, so figures are drawn back from there:
        // Stride 0.25 gives -0.75 of the offset, Stride 1 gives none.
        double back = game.Stride - 1;
        for (int i = 0; i < board.Crates.Count; i++)
        {
            var crate = board.Crates[i];
            if (crate.Row != row) continue;
            // Only the pushed crate slides along, and it looks settled on a goal only once the
            // stride is complete.
            bool isMoving = i == game.Pushed && back < 0;
            Draw(context, !isMoving && board.Goals.Contains(crate) ? "院/箱成" : "院/箱",
                crate.Column + (isMoving ? x * back : 0), row + (isMoving ? y * back : 0));
        }
        if (board.Player.Row == row) DrawPlayer(context, board.Player.Column + (x * back), row + (y * back));
    }

    void DrawWall(DrawingContext context, BoardManager board, int column, int row)
    {
        bool across = board.IsWall(column - 1, row) || board.IsWall(column + 1, row), along = board.IsWall(column, row - 1) || board.IsWall(column, row + 1);
        if (!across && !along) Draw(context, $"院/景{column % 3}", column, row - 0.05, 0.84); // low enough to hide nothing behind it
        else Draw(context, "院/" + (across && along ? "角" : along ? "竖" : "横") + (board.IsWall(column, row + 1) ? "" : "墙"), column, row, more: 0.6);
    }

    /// <summary>Bodies look to the left; to the right some have a drawing of their own.</summary>
    void DrawPlayer(DrawingContext context, double column, double row)
    {
        // Any way but 'r' and 'l' keeps the side last looked to, hence a field.
        looksRight = game!.Way == 'r' || (game.Way != 'l' && looksRight);
        string art = looksRight && Pictures.Find(body + "右") != null ? body + "右" : body;
        if (Pictures.Get(art) is not { } picture) return;
        double wide = cell * BodyWide, tall = wide * picture.Size.Height / picture.Size.Width;
        context.DrawImage(Sharp.Of(picture, this, wide), new Rect(left + ((column + 0.5) * cell) - (wide * FootX), top + ((row + 0.86) * cell) - (tall * FootY), wide, tall));
    }

    /// <summary>What stands in a cell rises above it.</summary>
    void Draw(DrawingContext context, string art, double column, double row, double width = 1, double more = 0)
    {
        // A picture that is not there is passed over. Otherwise its foot rests on the cell's lower
        // edge, and its height follows from its own proportions.
        if (Pictures.Get(art) is not { } picture) return;
        double wide = (cell * width) + more, tall = wide * picture.Size.Height / picture.Size.Width;
        context.DrawImage(Sharp.Of(picture, this, wide),
            new Rect(left + ((column + 0.5) * cell) - (wide / 2), top + ((row + 1) * cell) - tall, wide, tall));
    }
}
