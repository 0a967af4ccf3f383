using Avalonia.Controls;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Items;

/// <summary>One thing to make: its tile, its name, and how likely it succeeds.</summary>
public partial class CraftCell : UserControl
{
    public CraftCell()
    {
        InitializeComponent();
        DataContextChanged += (_, _) => { if (DataContext is CraftRow row) Show(row); };
    }

    void Show(CraftRow row)
    {
        Tile.Show(row.Item);
        (Title.Text, Title.Foreground) = (row.lv > 1 ? $"{row.Item.name}+{row.lv - 1}" : Typography.Bind(row.Item.name), Grade.Text(row.Item.JJ_Idx));
        bool isCount = row.m_oTypeL.Length > 0 && char.IsAsciiDigit(row.m_oTypeL[0]); // of drawings; anything else is a word
        (Mark.Text, Count.Text, Worn.IsVisible) = (row.m_oTypeL, row.m_oTypeL, row.IsWorn);
        (MarkRoom.IsVisible, CountRoom.IsVisible) = (row.m_oTypeL.Length > 0 && !isCount, isCount);
        Groove.IsVisible = row.Rate >= 0;
        (Rate.Width, Rate.Background) = (Groove.Width * Math.Clamp(row.Rate, 0, 100) / 100, Chance.Brush(row.Rate));
    }
}
