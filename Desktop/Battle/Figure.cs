/*
 * Draws a fighter around the origin, which is the point between his feet. At each step Follow
 * picks the picture for his pose from the FigureBook and sets a matrix computed from the pose and
 * its age. The picture is repainted only when it changes; motion alone just alters the transform.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Avalonia.Media.Immutable;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Battle;

/// <summary>
/// A paper figure on its feet. It leans into a blow, is pushed back by one, and sinks when it is beaten.
/// </summary>
sealed class Figure : Control
{
    const double Lunge = 24, Push = 16, Hop = 14;

    /// <summary>Seconds: into a blow, back from it, shaken by one, down for good.</summary>
    const double Forward = 0.09, Back = 0.16, Shaken = 0.32, Falls = 0.26;

    static readonly ImmutableSolidColorBrush Shadow = Field.Solid("#7A0B1216");

    readonly BattleRoleV fighter;
    readonly MatrixTransform motion = new();
    /// <summary>
    /// The last pose seen for longer than 0.3 seconds. It outlasts the change to a new pose, so
    /// Motion still knows during the 0.16 seconds of Back that a blow came before.
    /// </summary>
    BattlePose before;
    PaintedFigure? painted;

    public Figure(BattleRoleV fighter)
    {
        this.fighter = fighter;
        (ClipToBounds, IsHitTestVisible, RenderTransform, RenderTransformOrigin) = (false, false, motion, RelativePoint.TopLeft);
    }

    /// <summary>Once for every step.</summary>
    public void Follow(FigureBook book)
    {
        // Get waits if the picture is still being painted, and gives null if there is none; then
        // only the shadow is drawn.
        var now = book.Get(fighter, IsStillUp ? BattlePose.受 : fighter.Pose);
        if (now != painted)
        {
            painted = now;
            InvalidateVisual();
        }
        var matrix = Motion();
        if (matrix != motion.Matrix) motion.Matrix = matrix;
        if (fighter.PoseSeconds > 0.3) before = fighter.Pose;
    }

    /// <summary>Who falls is first hit.</summary>
    bool IsStillUp => fighter.Pose == BattlePose.倒 && fighter.PoseSeconds < Falls / 2;

    Matrix Motion()
    {
        double t = fighter.PoseSeconds, ahead = Field.Ahead(fighter);
        // Fast at first, then slowing: half the time gives 0.875 of the way, so a lunge of 24 has
        // reached 21 after 0.045 seconds.
        static double Out(double part) => 1 - Math.Pow(1 - Math.Clamp(part, 0, 1), 3);
        // A fall squeezes the hit figure to 0.75 of its height in 0.13 seconds; then the fallen
        // picture takes over at about 0.97 and grows to 1.
        return fighter.Pose switch
        {
            BattlePose.击 => Matrix.CreateTranslation(Lunge * ahead * Out(t / Forward), 0),
            BattlePose.立 when before == BattlePose.击 && t < Back => Matrix.CreateTranslation(Lunge * ahead * (1 - Out(t / Back)), 0),
            BattlePose.受 when t < Shaken => Matrix.CreateTranslation(-Push * ahead * Math.Sin(Math.PI * Out(t / Shaken)), 0),
            BattlePose.倒 when t < Falls => Matrix.CreateScale(1, IsStillUp ? 1 - t / Falls * 0.5 : 0.75 + 0.25 * Out(t / Falls)),
            BattlePose.胜 when t < Falls => Matrix.CreateTranslation(0, -Hop * Math.Sin(Math.PI * t / Falls)),
            _ => Matrix.Identity,
        };
    }

    public override void Render(DrawingContext context)
    {
        context.DrawEllipse(Shadow, null, new Point(0, -2), 54, 9);
        if (painted == null) return;
        using (context.PushRenderOptions(Sharp.Quick)) context.DrawImage(painted.Picture, painted.Place);
    }
}
