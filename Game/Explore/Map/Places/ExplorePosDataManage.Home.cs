namespace Varnok;

// At home the family and the guests have their places, too.
public sealed partial class ExplorePosDataManage
{
    const int OtherRealm = 1, Above = 4;

    /// <summary>Where the children sleep, two to a room.</summary>
    static readonly (int X, int Y)[] roomsBelow = [(0, 3), (1, 2), (-1, 2)], roomsAbove = [(0, -5), (1, -4), (-1, -4)];

    static void init4FreeMap(ExplorePosC_D schedule)
    {
        if (Manage.GI() is not { m_uNowChapter: Manage.OnlineChapter, m_uChapterPart: OtherRealm or Above } game) return;
        bool isAbove = game.m_uChapterPart == Above;
        var rooms = isAbove ? roomsAbove : roomsBelow;
        foreach (var wife in ManageSave.GI().getPDByE(PD_SD_E.PD_Wife, HavePreE: false)) AddOne(wife.n, schedule, 0, isAbove ? -4 : 2);
        int child = 0;
        foreach (var son in ManageSave.GI().getPDByE(PD_SD_E.PD_Son, HavePreE: false).Where(son => !son.isChengNian))
        {
            var (x, y) = rooms.ElementAtOrDefault(child++ / 2);
            AddOne(son.n, schedule, x, y);
        }
        if (!isAbove) foreach (string guest in ManageCharacterAction.GI().DW_Data) AddOne(guest, schedule, 0, -2);
    }
}
