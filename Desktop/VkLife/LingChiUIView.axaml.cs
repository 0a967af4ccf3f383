/*
 * Titles the board and lets the pool's ScrollReset bring the goods back to their start.
 */
using Avalonia.Controls;

namespace Varnok.Desktop.VkLife;

public partial class LingChiUIView : UserControl
{
    public LingChiUIView()
    {
        InitializeComponent();
        Board.Title = new Label { Text = "融合" };
        DataContextChanged += (_, _) => { if (DataContext is LingChiUI pool) pool.ScrollReset += Goods.ToStart; };
    }
}
