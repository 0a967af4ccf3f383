using Varnok.Desktop.Items;

namespace Varnok.Desktop.Npc;

/// <summary>What is worn at one place of the body.</summary>
public sealed class GearSlot : SlotButton
{
    ValueLabel? Slot => DataContext as ValueLabel;

    protected override Widget? Watched => Slot?.V;

    protected override void Show() => Tile.Show(Slot!.V.Text, Slot.Text);

    protected override void OnClick()
    {
        base.OnClick();
        Slot?.V.Tap();
    }
}
