using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Items;

/// <summary>A place for one thing. While it is empty, a faint picture tells what belongs there.</summary>
public partial class SlotTile : UserControl
{
    public SlotTile() => InitializeComponent();

    /// <summary>Waits for a thing to be put here.</summary>
    public bool IsChosen { set => Ring.IsVisible = value; }

    /// <param name="name">What the game calls the thing, with its level (老伙计+2).</param>
    /// <param name="kind">What belongs here.</param>
    /// <param name="empty">What an empty place says; the kind if nothing else.</param>
    public void Show(string name, string kind, string? empty = null)
    {
        var good = GoodsLook.Find(name);
        Tile.Show(good);
        Place.IsVisible = good == null;
        Shadow.Source = good == null ? Pictures.Get("物/" + kind) : null;
        Title.Text = good == null ? empty ?? kind : name;
        Title.FontWeight = good == null ? FontWeight.Normal : FontWeight.Bold;
        if (good != null) Title.Foreground = Grade.Text(good.JJ_Idx); else Title.ClearValue(TextBlock.ForegroundProperty);
    }
}
