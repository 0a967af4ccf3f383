/*
 * Builds a speech bubble once, in the constructor, from the speaker's words at that moment. Place
 * is in page units, so BattleWinView can test it against other bubbles before it adds this one.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Battle;

/// <summary>
/// What somebody shouts, above the heads of his terrace. A new line begins where the text first pauses.
/// </summary>
sealed class Bubble : Canvas
{
    static readonly IBrush Paper = Field.Solid("#F8F1E0"), Line = Field.Solid("#8A6420");

    public Bubble(BattleRoleV speaker)
    {
        Speaker = speaker;
        IsHitTestVisible = false;
        var words = new Plaque
        {
            Fill = Paper,
            Line = Line,
            Notch = 9,
            Inset = 0,
            Shade = 5,
            Child = new TextBlock { Text = InLines(speaker.Speech), FontSize = 22, FontWeight = FontWeight.Bold, LineHeight = 29, Margin = new(14, 5) },
        };
        // Measured by hand, since the position depends on a size that layout has not yet given.
        words.Measure(Size.Infinity);
        var size = words.DesiredSize;
        bool isLeft = speaker.IsLeft;
        var tip = new Avalonia.Controls.Shapes.Path
        {
            Data = Geometry.Parse(isLeft ? "M0 0 L26 0 L4 20 Z" : "M0 0 L26 0 L22 20 Z"),
            Fill = Paper,
            Stroke = Line,
            StrokeThickness = 2,
        };
        // The near edge is 44 units ahead of the feet and the lower edge 152 above them; on the
        // right the width is subtracted, so the bubble grows towards the middle.
        var at = Field.Foot(speaker) + new Vector(isLeft ? 44 : -44 - size.Width, -152 - size.Height);
        Place = new(at, size);
        Put(tip, at + new Vector(isLeft ? 20 : size.Width - 46, size.Height - 2));
        Put(words, at);
    }

    public BattleRoleV Speaker { get; }

    /// <summary>What it covers on the page.</summary>
    public Rect Place { get; }

    static string InLines(string words)
    {
        // The last character is left out, so a pause at the very end opens no empty line: "好。走"
        // breaks after the stop, "好。" stays whole. The words must not be empty.
        int pause = words.AsSpan(0, words.Length - 1).IndexOfAny(' ', '。');
        return pause < 0 ? words : $"{words[..(pause + 1)].TrimEnd()}\n{words[(pause + 1)..]}";
    }

    void Put(Control what, Point at)
    {
        (what[LeftProperty], what[TopProperty]) = (at.X, at.Y);
        Children.Add(what);
    }
}
