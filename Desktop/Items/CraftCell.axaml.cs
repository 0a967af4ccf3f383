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
        (Title.Text, Title.Foreground) = (row.lv > 1 ? $"{row.Item.name}+{row.lv - 1}" : row.Item.name, Grade.Text(row.Item.JJ_Idx));
        (Mark.Text, MarkRoom.IsVisible, Worn.IsVisible) = (row.m_oTypeL, row.m_oTypeL.Length > 0, row.IsWorn);
        Groove.IsVisible = row.Rate >= 0;
        (Rate.Width, Rate.Background) = (Groove.Width * Math.Clamp(row.Rate, 0, 100) / 100, Chance.Brush(row.Rate));
    }
}
