/*
 * Shows the V label of its ValueLabel data context on a tile and passes clicks on to that label.
 * Each new context first releases the former label, then subscribes to the new one and draws.
 */
using System.ComponentModel;
using Avalonia.Controls;
using Varnok.Desktop.Items;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Npc;

/// <summary>What is worn at one place of the body.</summary>
public sealed class GearSlot : Button
{
    readonly SlotTile tile = new();
    ValueLabel? slot;

    /// <summary>
    /// Styles are matched by type; this lets those for Button apply to the subclass.
    /// </summary>
    protected override Type StyleKeyOverride => typeof(Button);

    public GearSlot()
    {
        Classes.Add("bare");
        Content = tile;
    }

    protected override void OnClick()
    {
        base.OnClick();
        slot?.V.Tap();
    }

    protected override void OnDataContextChanged(EventArgs e)
    {
        base.OnDataContextChanged(e);
        if (slot != null) slot.V.PropertyChanged -= OnWornChanged;
        slot = DataContext as ValueLabel;
        if (slot == null) return;
        slot.V.PropertyChanged += OnWornChanged;
        Shown.Remember(slot.V, this);
        Show();
    }

    void OnWornChanged(object? sender, PropertyChangedEventArgs e) => Show();

    void Show() => tile.Show(slot!.V.Text, slot.Text);
}
