using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Battle;

/// <summary>What somebody shouts, above the heads of his terrace. A new line begins where the text has its first space.</summary>
sealed class Bubble : Canvas
{
    static readonly IBrush Paper = Field.Solid("#F8F1E0"), Line = Field.Solid("#8A6420");

    public Bubble(BattleRoleV speaker)
    {
        Speaker = speaker;
        IsHitTestVisible = false;
        var words = new Plaque
        {
            Fill = Paper, Line = Line, Notch = 9, Inset = 0, Shade = 5,
            Child = new TextBlock { Text = string.Join("\n", speaker.Speech.Split(' ', 2)), FontSize = 22, FontWeight = FontWeight.Bold, LineHeight = 29, Margin = new(14, 5) },
        };
        words.Measure(Size.Infinity);
        var size = words.DesiredSize;
        bool isLeft = speaker.IsLeft;
        var tip = new Avalonia.Controls.Shapes.Path { Data = Geometry.Parse(isLeft ? "M0 0 L26 0 L4 20 Z" : "M0 0 L26 0 L22 20 Z"), Fill = Paper, Stroke = Line, StrokeThickness = 2 };
        var at = Field.Foot(speaker) + new Vector(isLeft ? 44 : -44 - size.Width, -152 - size.Height);
        Put(tip, at + new Vector(isLeft ? 20 : size.Width - 46, size.Height - 2));
        Put(words, at);
    }

    public BattleRoleV Speaker { get; }

    void Put(Control what, Point at)
    {
        (what[LeftProperty], what[TopProperty]) = (at.X, at.Y);
        Children.Add(what);
    }
}
