using Avalonia.Controls;

namespace Varnok.Desktop.Online;

/// <summary>Ten places on a board; the columns mean what the board says.</summary>
public partial class RankBoardView : UserControl
{
    public RankBoardView() => InitializeComponent();
}
