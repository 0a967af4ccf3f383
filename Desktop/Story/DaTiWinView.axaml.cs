/*
 * Fills the quiz board whenever a DaTiWin arrives as data context: a portrait looked up by name,
 * then one button per answer.
 */
using Avalonia.Controls;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Story;

public partial class DaTiWinView : UserControl
{
    public DaTiWinView()
    {
        InitializeComponent();
        DataContextChanged += (_, _) => { if (DataContext is DaTiWin quiz) Show(quiz); };
    }

    void Show(DaTiWin quiz)
    {
        Face.Source = Pictures.Find("人/" + quiz.m_oNameL.Text);
        Frame.IsVisible = Face.Source != null;
        // Without this the answers of an earlier quiz would stay.
        Answers.Children.Clear();
        foreach (var answer in quiz.m_listDaAnL)
            Answers.Children.Add(new TapButton { Model = answer, Width = 480, Height = 74 });
    }
}
