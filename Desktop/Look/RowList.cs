using Avalonia.Controls;
using Avalonia.Controls.Primitives;

namespace Varnok.Desktop.Look;

/// <summary>Rows that scroll. Only those in sight are drawn, and an empty list says that it is empty.</summary>
public class RowList : ItemsControl
{
    ScrollViewer? scroll;

    public void ToStart() => scroll?.ScrollToHome();

    protected override void OnApplyTemplate(TemplateAppliedEventArgs e)
    {
        base.OnApplyTemplate(e);
        scroll = e.NameScope.Find<ScrollViewer>("scroll");
    }
}
