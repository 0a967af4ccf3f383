using Avalonia.Controls;
using Varnok.Desktop.VkLife;

namespace Varnok.Desktop.Ui;

public partial class SimpleSelWinView : UserControl
{
    public SimpleSelWinView()
    {
        InitializeComponent();
        DataContextChanged += (_, _) => { if (DataContext is SimpleSelWin list) Show(list); };
    }

    void Show(SimpleSelWin list)
    {
        Board.Scene = PlaceLook.Scene(list.m_oTitle.Text);
        if (list.m_oCol1.Text.Length == 0) Rows.Margin = new(0, -8, 0, -9); // ten rows and a half: one sees that there is more
        if (list.m_oTitle.Text == "关系") Rows.EmptyText = "你谁也不认识，谁也不认识你。";
    }
}
