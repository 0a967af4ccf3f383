/*
 * Draws the worn item of a ValueLabel data context: V holds the item's text, the outer Text names
 * the place. Take moves the subscription to the new V and draws at once; later changes of that
 * label redraw through OnWornChanged.
 */
using System.ComponentModel;
using Avalonia.Controls;
using Avalonia.Media;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Npc;

/// <summary>What is worn at one place of the body; a faint picture tells what could be.</summary>
public partial class GearSlot : UserControl
{
    Label? worn;

    public GearSlot()
    {
        InitializeComponent();
        Tap.Click += (_, _) => worn?.Tap();
        DataContextChanged += (_, _) => Take(DataContext as ValueLabel);
    }

    void Take(ValueLabel? slot)
    {
        // Without this the former label would still redraw the slot.
        if (worn != null) worn.PropertyChanged -= OnWornChanged;
        worn = slot?.V;
        if (slot == null) return;
        worn!.PropertyChanged += OnWornChanged;
        Shown.Remember(worn, Place);
        Shadow.Source = Pictures.Get("物/" + slot.Text);
        Show();
    }

    void OnWornChanged(object? sender, PropertyChangedEventArgs e) => Show();

    void Show()
    {
        // Only the part before the plus is looked up: "X+3" finds X, while the title keeps the
        // whole text.
        var good = GoodsLook.Find(worn!.Text.Split('+')[0]);
        Tile.Show(good);
        Place.IsVisible = good == null;
        Title.Text = good == null ? (DataContext as ValueLabel)?.Text : worn.Text;
        if (good != null) Title.Foreground = Grade.Text(good.JJ_Idx); else Title.ClearValue(TextBlock.ForegroundProperty);
        Title.FontWeight = good != null ? FontWeight.Bold : FontWeight.Normal;
    }
}
