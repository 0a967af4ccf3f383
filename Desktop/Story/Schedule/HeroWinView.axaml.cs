using Avalonia.Controls;

namespace Varnok.Desktop.Story;

/// <summary>The player's day. While it is told its log is followed to the last line; other pages begin at their first.</summary>
public partial class HeroWinView : UserControl
{
    public HeroWinView()
    {
        InitializeComponent();
        foreach (var paper in new Control[] { Hours, Sheet, Foot })
            paper.Tapped += (_, tap) =>
            {
                if (!tap.Handled) (DataContext as HeroWin)?.Paper.Click();
            };
        Log.ScrollChanged += (_, change) =>
        {
            if (change.ExtentDelta.Y == 0) return;
            if (DataContext is HeroWin { IsTelling: true }) Log.ScrollToEnd();
            else Log.ScrollToHome();
        };
    }
}
