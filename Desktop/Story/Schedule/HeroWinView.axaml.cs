using Avalonia.Controls;

namespace Varnok.Desktop.Story;

/// <summary>The player's day. While it is told its log is followed to the last line.</summary>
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
            if (change.ExtentDelta.Y > 0 && DataContext is HeroWin { IsTelling: true }) Log.ScrollToEnd();
        };
    }
}
