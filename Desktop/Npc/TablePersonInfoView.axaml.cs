using Avalonia.Controls;
using Avalonia.Threading;

namespace Varnok.Desktop.Npc;

/// <summary>Somebody's numbers in plain rows. Among all others the player finds himself at once.</summary>
public partial class TablePersonInfoView : UserControl
{
    public TablePersonInfoView()
    {
        InitializeComponent();
        DataContextChanged += (_, _) =>
        {
            if (DataContext is not TablePersonInfo table) return;
            table.PropertyChanged += (_, change) =>
            {
                if (change.PropertyName == nameof(table.Page) && table.OwnPlace >= 0)
                    Dispatcher.UIThread.Post(() => List.ToRow(table.OwnPlace), DispatcherPriority.Loaded);
            };
        };
    }
}
