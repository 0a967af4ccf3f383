using Avalonia.Controls;

namespace Varnok.Desktop.Npc;

/// <summary>Somebody's numbers in plain rows.</summary>
public partial class TablePersonInfoView : UserControl
{
    public TablePersonInfoView() => InitializeComponent();
}
