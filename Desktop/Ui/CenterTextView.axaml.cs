using System.ComponentModel;
using Avalonia;
using Avalonia.Controls;
using Avalonia.VisualTree;

namespace Varnok.Desktop.Ui;

/// <summary>A short message. Newer ones push the older down, so that none lies over another.</summary>
public partial class CenterTextView : UserControl
{
    const double Gap = 6;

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
            double top = Math.Max(Page.PageHeight / 2 - text.Y, free);
            Canvas.SetTop(view.Stroke, top);
            free = top + Math.Max(view.Stroke.Bounds.Height, view.Stroke.MinHeight) + Gap;
        }
    }
}
