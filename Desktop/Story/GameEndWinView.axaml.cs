using Avalonia.Controls;

namespace Varnok.Desktop.Story;

public partial class GameEndWinView : UserControl
{
    public GameEndWinView()
    {
        InitializeComponent();
        DataContextChanged += (_, _) => { if (DataContext is GameEndWin end) Show(end); };
    }

    void Show(GameEndWin end)
    {
        Tale.Source = end.Scene.Length == 0 ? null : Pictures.Get("幕/" + end.Scene);
        if (end.MainButton != end.m_oBack) return;
        Leave.Classes.Add("seal");
        Leave.Width = 340;
    }
}
