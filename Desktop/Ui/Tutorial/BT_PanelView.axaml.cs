/*
 * Places the tutorial's board and light for the step a BT_Panel shows. Changes of the panel only
 * invalidate the layout, and ArrangeOverride then finds the target, hands it to the light and
 * moves the board. A touch goes to Ground when the step has no target; otherwise it counts only on
 * the target itself.
 */
using System.ComponentModel;
using Avalonia;
using Avalonia.Controls;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Ui;

/// <summary>The tutorial's words on a small board, away from what they speak of.</summary>
public partial class BT_PanelView : UserControl
{
    const double Away = 90;

    BT_Panel? panel;

    public BT_PanelView()
    {
        InitializeComponent();
        Light.Touched += isOnTarget =>
        {
            if (panel?.Target == null) panel?.Ground.Click();
            else if (isOnTarget) panel.TapTarget();
        };
        DataContextChanged += (_, _) =>
        {
            if (panel != null) panel.PropertyChanged -= OnPanelChanged;
            panel = DataContext as BT_Panel;
            if (panel != null) panel.PropertyChanged += OnPanelChanged;
            InvalidateArrange();
        };
    }

    void OnPanelChanged(object? sender, PropertyChangedEventArgs e)
    {
        if (e.PropertyName is nameof(BT_Panel.Shown) or nameof(Window.IsActive)) InvalidateArrange();
    }

    protected override Size ArrangeOverride(Size finalSize)
    {
        if (panel is { Shown: { } step })
        {
            Box? target = panel.Target == null ? null : Shown.RectangleOf(panel.Target);
            Light.Show(target, step);
            More.IsVisible = target == null;
            // DesiredSize includes the margin set by the last pass, so that is taken off. A
            // contentPosY other than 0 wins over the target and counts upwards from the middle:
            // 100 puts the board's centre 100 above it, before clamping. Otherwise the board goes
            // above a target that begins in the lower half, and below any other.
            double tall = Board.DesiredSize.Height - Board.Margin.Top, top = step.contentPosY != 0 ? Page.PageHeight / 2 - step.contentPosY - tall / 2
                : target is not { } box ? Page.PageHeight / 2 - tall / 2
                : box.Y > Page.PageHeight / 2 ? box.Y - Away - tall - SpotLight.ArrowLength : box.Bottom + Away + SpotLight.ArrowLength;
            Board.Margin = new(0, Math.Clamp(top, 24, Page.PageHeight - tall - 24), 0, 0);
        }
        return base.ArrangeOverride(finalSize);
    }
}
