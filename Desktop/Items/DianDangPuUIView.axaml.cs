/*
 * Gives the board a fixed title and calls Goods.ToStart when the shop raises ScrollReset.
 */
using Avalonia.Controls;

namespace Varnok.Desktop.Items;

public partial class DianDangPuUIView : UserControl
{
    public DianDangPuUIView()
    {
        InitializeComponent();
        Board.Title = new Label { Text = "典当铺" };
        DataContextChanged += (_, _) => { if (DataContext is DianDangPuUI shop) shop.ScrollReset += Goods.ToStart; };
    }
}
