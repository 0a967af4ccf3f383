using Varnok.Desktop.Look;

namespace Varnok.Desktop.Story;

/// <summary>The hill at the hour of the quarter.</summary>
public class QuarterPicture : Painting
{
    protected override void OnDataContextChanged(EventArgs e)
    {
        base.OnDataContextChanged(e);
        if (DataContext is Btn_CalendarSelTask quarter) Source = Pictures.Get("图/" + quarter.Name);
    }
}
