using System.Globalization;
using Avalonia.Controls;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Items;

/// <summary>One thing of a bag: its tile, its name, how many, and whether it is worn.</summary>
public partial class BagCell : UserControl
{
    public BagCell()
    {
        InitializeComponent();
        Tap.Click += (_, _) => (DataContext as BagL_Click)?.Tap();
        DataContextChanged += (_, _) => { if (DataContext is BagL_Click cell) Show(cell); };
    }

    void Show(BagL_Click cell)
    {
        Shown.Remember(cell, this);
        var good = cell.m_oGID.toED(cell.m_oGID.Name ?? cell.m_sName);
        Tile.Show(good);
        string name = cell.Text.Split('\n')[0].Replace("+", "\u200B+", StringComparison.Ordinal); // beside a long name there is no room for its level
        Title.Markup = InkText.Plain(name) is { Length: > 4 } word && word[1] == '阶' ? name.Replace("阶", "阶\n", StringComparison.Ordinal) : name; // nor for the last letter of 一阶补天石
        if (good != null) Title.Foreground = Grade.Text(good.JJ_Idx);
        long count = (long)cell.m_oGID.num;
        CountRoom.IsVisible = count != 1;
        Count.Text = count < 100_000 ? count.ToString(CultureInfo.InvariantCulture) : $"{count / 10_000}万";
        Set.Text = cell.m_oTZ.Text;
        SetRoom.IsVisible = cell.m_oTZ.Text.Length > 0;
        Worn.IsVisible = cell.m_oBG.Tint == BagL_Click.WornColour;
    }
}
