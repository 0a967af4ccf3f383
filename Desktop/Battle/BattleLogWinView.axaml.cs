using Avalonia.Controls;
using Avalonia.Interactivity;
using Avalonia.Threading;

namespace Varnok.Desktop.Battle;

/// <summary>The whole log of a fight, open at its newest line.</summary>
public partial class BattleLogWinView : UserControl
{
    public BattleLogWinView() => InitializeComponent();

    protected override void OnLoaded(RoutedEventArgs e)
    {
        base.OnLoaded(e);
        if (DataContext is BattleLogWin window) Log.ItemsSource = window.Lines.Select(BattleLog.Whole).ToList();
        Dispatcher.UIThread.Post(Log.ToEnd);
    }
}
