/*
 * Lays out all that belongs to one fighter inside a button half a page wide. The constructor fixes
 * the places, turning page positions from Field into its own by subtracting Corner, by which
 * BattleWinView places the whole. After that Follow, called at each step, passes the fighter's
 * state on to the parts.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.Shapes;
using Avalonia.Media;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Battle;

/// <summary>A fighter on his half of a terrace. The whole half can be tapped.</summary>
sealed class FighterView : TapButton
{
    const double Half = Page.PageWidth / 2, Above = 118;

    static readonly IBrush Light = new RadialGradientBrush { GradientStops = { new(Color.Parse("#AAF6DFA0"), 0), new(Color.Parse("#00F6DFA0"), 1) } }.ToImmutable();

    readonly Figure figure;
    readonly Plate plate;
    readonly Canvas ring;
    readonly WaitingSpell spell;
    readonly ElementMarks marks = new();

    public FighterView(BattleRoleV fighter)
    {
        Fighter = fighter;
        Classes.Add("fighter");
        (Width, Height) = (Half, Field.Step);
        var foot = Field.Foot(fighter);
        // The feet lie 118 below the top. The height equals the step between terraces, so
        // neighbours on one side touch without overlapping: terrace 0 begins at 194, terrace 1 at
        // 341.
        Corner = new(fighter.IsLeft ? 0 : Half, foot.Y - Above);
        var feet = foot - Corner;
        (figure, plate, spell) = (new Figure(fighter), new Plate(fighter), new WaitingSpell(fighter));
        ring = new Canvas { IsVisible = false, Children = { Oval(150, 40, Light, null), Oval(128, 28, null, Field.Solid("#F3D28A")) } };
        Place(ring, feet);
        Place(figure, feet);
        Place(spell, Field.Hand(fighter) - Corner);
        // The middle of the marks is 100 units ahead of the feet, so their left edge is at 45 on
        // the left side and at -155 on the right.
        Place(marks, feet + new Vector(100 * Field.Ahead(fighter) - ElementMarks.Wide / 2, -132));
        Place(plate, new(fighter.IsLeft ? 16 : Half - 16 - Plate.Wide, 2));
        // Later children are drawn over earlier ones, so the ring lies under the figure.
        Content = new Canvas { Children = { ring, figure, plate, spell, marks } };
        Model = fighter;
    }

    public BattleRoleV Fighter { get; }

    /// <summary>Where it lies on the page.</summary>
    public Point Corner { get; }

    public void Follow(FigureBook book)
    {
        ring.IsVisible = Fighter.IsReady;
        figure.Follow(book);
        plate.Follow();
        spell.Follow();
        marks.Follow(Fighter);
        Opacity = Fighter.IsHidden ? 0.22 : 1;
    }

    static Ellipse Oval(double wide, double tall, IBrush? fill, IBrush? line)
    {
        var oval = new Ellipse { Width = wide, Height = tall, Fill = fill, Stroke = line, StrokeThickness = 3 };
        Place(oval, new(-wide / 2, -tall / 2 - 2));
        return oval;
    }

    static void Place(Control what, Point at) => (what[Canvas.LeftProperty], what[Canvas.TopProperty]) = (at.X, at.Y);
}
