using Avalonia;
using Avalonia.Controls;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Ui;

public partial class SimpleSelWinView : UserControl
{
    const double UsualRow = 102, LeastRow = 91, Room = 1006, RoomWithoutHeads = 1054;

    public SimpleSelWinView()
    {
        InitializeComponent();
        DataContextChanged += (_, _) => { if (DataContext is SimpleSelWin list) Show(list); };
    }

    void Show(SimpleSelWin list)
    {
        if (list.Place is { scene.Length: > 0 } place) Board.Scene = Pictures.Get("景/" + place.scene);
        bool hasHeads = list.m_oCol1.Text.Length > 0;
        Resources["RowHeight"] = HeightOf(list.listGo.Count, hasHeads ? Room : RoomWithoutHeads);
        Resources["RowLine"] = hasHeads ? new Thickness(0, 1, 0, 0) : new Thickness(0, 0, 0, 1); // without heads, a line on top would double the frame
        if (list.m_oRightTopL.Tapped != null) ShowHelp(list.m_oRightTopL);
        if (list.Place is { empty.Length: > 0 } about) Rows.EmptyText = about.empty;
    }

    /// <summary>A corner that explains something looks like what can be tapped.</summary>
    void ShowHelp(Varnok.Label about)
    {
        var help = new QuickButton { Classes = { "small" }, MinWidth = 112, Content = new InkText { Model = about, IsHitTestVisible = false } };
        help.Click += (_, _) => about.Tap();
        Corner.Children.Clear();
        Corner.Children.Add(help);
    }

    /// <summary>
    /// One row too many moves closer and is seen; of a longer list the last row is cut in half: it goes on.
    /// </summary>
    static double HeightOf(int rows, double room) =>
        rows * UsualRow <= room ? UsualRow : rows * LeastRow <= room ? Math.Floor(room / rows) : room / 10.5;
}
