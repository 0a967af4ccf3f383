using Avalonia.Controls;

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
        if (list.Place is { scene.Length: > 0 } place) Board.Scene = Pictures.Get("景/" + place.scene);
        if (list.m_oCol1.Text.Length == 0) Rows.Margin = new(0, -8, 0, -9); // ten rows and a half: one sees that there is more
        if (list.Place is { empty.Length: > 0 } about) Rows.EmptyText = about.empty;
    }
}
