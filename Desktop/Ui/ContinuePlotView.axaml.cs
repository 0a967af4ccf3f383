/*
 * Swaps the prologue for the chapter page once the data context is a ContinuePlot with a scene.
 * Show loads the pictures, hands the text to Typed and gives the chapter two callbacks, GoesOn and
 * TurnPage, through which it can ask whether another line lies below the edge and move the page
 * on. While the label types, its property changes lead to a check whether the page is full.
 */
using System.ComponentModel;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.Primitives;

namespace Varnok.Desktop.Ui;

public partial class ContinuePlotView : UserControl
{
    public ContinuePlotView()
    {
        InitializeComponent();
        DataContextChanged += (_, _) => { if (DataContext is ContinuePlot { Scene.Length: > 0 } chapter) Show(chapter); };
    }

    void Show(ContinuePlot chapter)
    {
        (Prologue.IsVisible, Chapter.IsVisible, Prologue.Child) = (false, true, null);
        Ground.Source = Pictures.Get("景/素纸");
        Tale.Source = Pictures.Get("幕/" + chapter.Scene);
        Typed.Model = chapter.m_oTE;
        chapter.m_oTE.PropertyChanged += FollowTheBrush;
        Words.ScrollChanged += (_, _) => chapter.end();
        (chapter.GoesOn, chapter.TurnPage) = (() => Left >= Typed.LineHeight + Words.Padding.Bottom, TurnPage);
    }

    /// <summary>So much of the page lies below its edge.</summary>
    double Left => Words.Extent.Height - Words.Viewport.Height - Words.Offset.Y;

    /// <summary>
    /// Moves one line less than the viewport, so that the last line read stays in sight: with 600
    /// visible and lines of 40 it moves 560, or just Left if less remains.
    /// </summary>
    void TurnPage() => Words.Offset += new Vector(0, Math.Min(Left, Words.Viewport.Height - Typed.LineHeight));

    /// <summary>The page is full, or everything is written: whoever reads sees how much there is.</summary>
    void FollowTheBrush(object? sender, PropertyChangedEventArgs e)
    {
        if (sender is TypedLabel { IsTyping: false }) Words.VerticalScrollBarVisibility = ScrollBarVisibility.Auto;
        else if (Words.Viewport.Height > 0 && Typed.BrushBottom + Words.Padding.Top + Typed.LineHeight > Words.Viewport.Height)
            (DataContext as ContinuePlot)?.WriteOut();
    }
}
