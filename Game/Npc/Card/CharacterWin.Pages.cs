namespace Varnok;

// Shops, lists and halls open from a card. They lie below cards, so the card makes room.
public sealed partial class CharacterWin
{
    int? pagesBefore;

    int OpenPages => Stage!.Windows.Count(window => window is TopWinBase { IsDestroyed: false });

    /// <summary>
    /// One of its answers was chosen: a page that opens from now on takes the card's place, even when a server thinks
    /// it over first.
    /// </summary>
    internal void MakeRoom() => pagesBefore = OpenPages;

    protected override void OnStep()
    {
        if (!(OpenPages > pagesBefore)) return;
        pagesBefore = null;
        CharacterManage.GI().Close(this);
    }
}
