/*
 * Offers the earlier years of a life in a selection window and enters World.Life with the slot of
 * the chosen one. If no year can be read, no window opens.
 */
namespace Varnok;

/// <summary>When a life can't be read any more, the player may go on from one of the years before.</summary>
static class EarlierYears
{
    public static void Offer()
    {
        static string Title(SaveData life) => $"{life.m_oPlayer!.getName()} {life.m_oPlayer.m_uAge}岁";
        // The latest year comes first: 12, 14 and 13 are listed as 14, 13, 12. Rows with the same
        // name and age shrink to one, since the title is the key to the slot.
        var years = Readable().OrderByDescending(year => year.Life.m_uYear).DistinctBy(year => Title(year.Life)).ToDictionary(year => Title(year.Life), year => year.Slot);
        if (years.Count == 0) return;
        UIManage.GI().ShowSimpleWin(new()
        {
            title = "从哪一年接着过",
            ClickText = "接着过",
            sel_listD = [.. years.Keys.Select(year => new List<string> { year })],
            ClickCB = chosen => Manage.Enter(World.Life, years[chosen]),
        }, Session.Current.Screen as Window);
    }

    static IEnumerable<(string Slot, SaveData Life)> Readable()
    {
        foreach (string slot in SaveData.Slots(World.Life).Skip(1).Where(SaveData.isFileExists))
        {
            SaveData life;
            // One unreadable year is passed over and the others are still offered; any other
            // exception goes on to the caller.
            try { life = SaveData.Read(SaveData.PathOf(slot)); }
            catch (Exception problem) when (SaveFiles.IsUnreadable(problem)) { continue; }
            yield return (slot, life);
        }
    }
}
