using System.ComponentModel;
using Avalonia.Controls;
using Varnok.Desktop.Items;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Npc;

/// <summary>One slot of the battle and the art that lies in it.</summary>
public sealed class ArtSlot : Button
{
    readonly SlotTile tile = new();
    B_S_WG_Change? slot;

    protected override Type StyleKeyOverride => typeof(Button);

    public ArtSlot()
    {
        Classes.Add("bare");
        Content = tile;
    }

    protected override void OnClick()
    {
        base.OnClick();
        slot?.Click();
    }

    protected override void OnDataContextChanged(EventArgs e)
    {
        base.OnDataContextChanged(e);
        if (slot != null) slot.PropertyChanged -= OnSlotChanged;
        slot = DataContext as B_S_WG_Change;
        if (slot == null) return;
        slot.PropertyChanged += OnSlotChanged;
        Shown.Remember(slot, this);
        Show();
    }

    void OnSlotChanged(object? sender, PropertyChangedEventArgs e) => Show();

    void Show()
    {
        tile.Show(slot!.isPG ? "普通攻击" : slot.Text, "武技", slot.Text);
        tile.IsChosen = slot.IsChosen;
    }
}
