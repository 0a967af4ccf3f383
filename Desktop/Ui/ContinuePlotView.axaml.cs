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
        chapter.TurnPage = TurnPage;
    }

    /// <summary>Whoever skipped the writing hasn't seen the end yet.</summary>
    bool TurnPage()
    {
        double left = Words.Extent.Height - Words.Viewport.Height - Words.Offset.Y;
        if (left < Typed.LineHeight + Words.Padding.Bottom) return false;
        Words.Offset += new Vector(0, Math.Min(left, Words.Viewport.Height - Typed.LineHeight));
        return true;
    }

    /// <summary>The page is full, or everything is written: whoever reads sees how much there is.</summary>
    void FollowTheBrush(object? sender, PropertyChangedEventArgs e)
    {
        if (sender is TypedLabel { IsTyping: false }) Words.VerticalScrollBarVisibility = ScrollBarVisibility.Auto;
        else if (Words.Viewport.Height > 0 && Typed.BrushBottom + Words.Padding.Top + Typed.LineHeight > Words.Viewport.Height)
            (DataContext as ContinuePlot)?.WriteOut();
    }
}
