namespace Varnok;

// At home the family and the guests have their places, too.
public sealed partial class ExplorePosDataManage
{
    /// <summary>Where the children sleep, two to a room; the youngest where the beds are short.</summary>
    static readonly (int X, int Y)[] roomsOfCamp = [(0, 3), (1, 2), (-1, 2)], roomsAtHome = [(0, -5), (1, -4), (-1, -4)];

    static void init4FreeMap(ExplorePosC_D schedule)
    {
        if (Manage.GI() is not { m_uNowChapter: Manage.OnlineChapter, m_uChapterPart: MapPart.OtherRealm or MapPart.Home } game) return;
        bool isHome = game.m_uChapterPart == MapPart.Home;
        var rooms = isHome ? roomsAtHome : roomsOfCamp;
        var wives = ManageSave.GI().getPDByE(PD_SD_E.PD_Wife, HavePreE: false);
        foreach (string shop in schedule.data.Where(entry => wives.Exists(wife => wife.n == entry.Value.name)).Select(entry => entry.Key).ToList())
            schedule.data.Remove(shop); // most people stand at one place only, and hers is here now
        foreach (var wife in wives) AddOne(wife.n, schedule, 0, isHome ? -4 : 2);
        int child = 0;
        var young = ManageSave.GI().getPDByE(PD_SD_E.PD_Son, HavePreE: false).Concat(ManageSave.GI().Brothers);
        foreach (var son in young.Where(son => !son.isChengNian).OrderByDescending(son => son.BirthT))
        {
            var (x, y) = rooms.ElementAtOrDefault(child++ / 2);
            AddOne(son.n, schedule, x, y);
        }
        if (!isHome) foreach (string guest in ManageCharacterAction.GI().DW_Data) AddOne(guest, schedule, 0, -2);
    }
}
