using Avalonia.Controls;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Items;

/// <summary>One learned art: its book, how far it has come, and whether the person fights with it.</summary>
public partial class ArtRow : UserControl
{
    const double Whole = 212;

    public ArtRow()
    {
        InitializeComponent();
        Tap.Click += (_, _) => (DataContext as WuGongOneClick)?.m_oNameL.Tap();
        DataContextChanged += (_, _) => { if (DataContext is WuGongOneClick art) Show(art); };
    }

    void Show(WuGongOneClick art)
    {
        var book = GoodsLook.Find(art.m_sName);
        Tile.Show(book);
        Kind.Text = book == null ? "" : GoodsLook.GradeWord(book);
        Progress.Width = Math.Max(7, Whole * art.Progress);
    }
}
