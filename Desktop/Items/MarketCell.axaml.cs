/*
 * Fills itself from each new MarketOneClick in DataContext and passes a tap to the one that is
 * there at that moment.
 */
using Avalonia.Controls;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Items;

/// <summary>One thing at a market: its tile, its name and what it costs.</summary>
public partial class MarketCell : UserControl
{
    public MarketCell()
    {
        InitializeComponent();
        Tap.Click += (_, _) => (DataContext as MarketOneClick)?.Tap();
        DataContextChanged += (_, _) => { if (DataContext is MarketOneClick cell) Show(cell); };
    }

    void Show(MarketOneClick cell)
    {
        Shown.Remember(cell, this);
        Tile.Show(cell.Item);
        (Title.Text, Title.Foreground) = (cell.Text, Grade.Text(cell.Item.JJ_Idx));
        (Count.Text, CountRoom.IsVisible) = ($"{cell.Count}", cell.Count is 0 or > 1);
        // Without an m_oGID the comparison is null == true, which is false.
        Worn.IsVisible = cell.m_oGID?.isInBag() == true;
        Set.Text = cell.m_oGID?.getSubTZ();
        // Reads back the text just set, so a null hides the room too.
        SetRoom.IsVisible = !string.IsNullOrEmpty(Set.Text);
    }
}
