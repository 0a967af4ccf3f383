using Avalonia;
using Avalonia.Controls;
using Avalonia.VisualTree;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Story;

/// <summary>The player's day. While it is told its log is followed, line by line; other pages begin at their first.</summary>
public partial class HeroWinView : UserControl
{
    public HeroWinView()
    {
        InitializeComponent();
        Tapped += (_, tap) =>
        {
            // a passing day is hurried from anywhere, between its buttons too; a finger that comes too late for that ends no evening
            if (tap.Handled || DataContext is not HeroWin { IsUnread: false } day || day.MainButton != day.Paper) return;
            if ((tap.Source as Visual)?.GetSelfAndVisualAncestors().Any(part => part is Button or ValueBlock) != true) day.Paper.Click();
        };
        Log.ScrollChanged += (_, change) =>
        {
            if (change.ExtentDelta.Y != 0 && !KV.GI().bIsFastMode && DataContext is HeroWin { IsTelling: true }) // nobody reads a day in a second: it waits at its first line
            {
                double read = Log.Extent.Height - change.ExtentDelta.Y; // whoever has hurried goes on where he was
                Log.Offset = new(0, Math.Max(0, Math.Min(read, Log.Extent.Height - Log.Viewport.Height)));
            }
            (DataContext as HeroWin)?.ShowWay(); // moving the page in here tells nobody again
        };
        DataContextChanged += (_, _) =>
        {
            if (DataContext is not HeroWin day) return;
            day.m_pDayEndA_Data.PropertyChanged += (_, _) => { if (!day.IsTelling) Log.ScrollToHome(); };
            (day.GoesOn, day.TurnPage) = (() => Left > Empty, () => Log.Offset += new Vector(0, Math.Min(Left, Log.Viewport.Height - Line)));
        };
    }

    /// <summary>A line, and what is empty below the last one.</summary>
    const double Line = 36, Empty = 20;

    /// <summary>So much of the day lies below the edge.</summary>
    double Left => Log.Extent.Height - Log.Viewport.Height - Log.Offset.Y;
}
