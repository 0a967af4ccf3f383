using Varnok.Desktop.Items;

namespace Varnok.Desktop.Npc;

/// <summary>One slot of the battle and the art that lies in it.</summary>
public sealed class ArtSlot : SlotButton
{
    const double Waiting = 0.55;

    B_S_WG_Change? Slot => DataContext as B_S_WG_Change;

    protected override Widget? Watched => Slot;

    protected override void Show()
    {
        Tile.Show(Slot!.isPG ? "普通攻击" : Slot.Text, "武技", Slot.Text);
        Tile.IsChosen = Slot.IsChosen;
        Opacity = B_S_WG_Change.IsSpare(Slot.idx) && !Slot.IsChosen ? Waiting : 1;
    }

    protected override void OnClick()
    {
        base.OnClick();
        Slot?.Click();
    }
}
