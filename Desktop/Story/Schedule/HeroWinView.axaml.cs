using Avalonia.Controls;

namespace Varnok.Desktop.Story;

/// <summary>The player's day. While it passes its log is followed to its last line.</summary>
public partial class HeroWinView : UserControl
{
    public HeroWinView()
    {
        InitializeComponent();
        Sheet.Tapped += (_, tap) =>
        {
            if (!tap.Handled) (DataContext as HeroWin)?.Paper.Click();
        };
        Log.ScrollChanged += (_, change) =>
        {
            if (change.ExtentDelta.Y > 0 && DataContext is HeroWin { DayTime: < 1 }) Log.ScrollToEnd();
        };
    }
}
