using Avalonia.Controls;

namespace Varnok.Desktop.Battle;

public partial class BattleWinView : UserControl
{
    public BattleWinView() => InitializeComponent();
}
