/*
 * Shows a game's end from its model: the picture of its scene, if it names one, and the seal on
 * its main button.
 */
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
        (end.MainButton == end.m_oAgain ? Again : end.MainButton == end.m_oEarlier ? Earlier : Leave).Classes.Add("seal");
        // Leave is also the fallback for the seal, but is widened just for m_oBack.
        if (end.MainButton == end.m_oBack) Leave.Width = 340;
    }
}
