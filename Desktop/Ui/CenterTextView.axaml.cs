using System.ComponentModel;
using Avalonia;
using Avalonia.Controls;
using Avalonia.VisualTree;

namespace Varnok.Desktop.Ui;

/// <summary>
/// A short message over the head of the page, where nobody is reading. Newer ones push the older down, so that none lies
/// over another.
/// </summary>
public partial class CenterTextView : UserControl
{
    const double Gap = 6, Head = 24;
    /// <summary>How much of its way it drifts here.</summary>
    const double Drift = 0.1;

    public CenterTextView() => InitializeComponent();

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        if (DataContext is CenterText text) text.PropertyChanged += OnDrifted;
        Place();
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnDetachedFromVisualTree(e);
        if (DataContext is CenterText text) text.PropertyChanged -= OnDrifted;
    }

    void OnDrifted(object? sender, PropertyChangedEventArgs e)
    {
        if (e.PropertyName == nameof(CenterText.Y)) Place();
    }

    void Place()
    {
        if (this.FindAncestorOfType<Page>() is not { } page) return;
        double free = 0;
        foreach (var view in page.Children.Reverse().Select(sheet => ((Panel)sheet).Children[^1]).OfType<CenterTextView>())
        {
            if (view.DataContext is not CenterText text) continue;
            double top = Math.Max(Head - text.Y * Drift, free);
            Canvas.SetTop(view.Stroke, top);
            free = top + Math.Max(view.Stroke.Bounds.Height, view.Stroke.MinHeight) + Gap;
        }
    }
}
