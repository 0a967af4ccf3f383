using Avalonia.Controls;
using Varnok.Desktop.VkLife;

namespace Varnok.Desktop.Ui;

public partial class SimpleSelWinView : UserControl
{
    public SimpleSelWinView()
    {
        InitializeComponent();
        DataContextChanged += (_, _) => { if (DataContext is SimpleSelWin list) Board.Scene = PlaceLook.Scene(list.m_oTitle.Text); };
    }
}
