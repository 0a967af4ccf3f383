/*
 * Lets the player choose an earlier save of the current world while new saves are held back. Offer
 * holds them and queues Ask, which reads the slots after the first, lists them with the latest
 * game date on top and enters the chosen one.
 */
namespace Varnok;

/// <summary>When a life or a story can't be read any more, the player may go on from how it stood before.</summary>
static class EarlierSaves
{
    /// <summary>Asks as soon as the world stands. Until it is answered, what has begun meanwhile isn't saved.</summary>
    public static void Offer()
    {
        if (!SaveData.Slots(Session.Current.World).Skip(1).Any(SaveData.isFileExists)) return;
        Session.Current.Saves.IsHeld = () => true;
        Loom.QueueOnMainThread(Ask);
    }

    static void Ask()
    {
        // Released before anything can return early; otherwise a world without a readable save
        // would never be saved again.
        Session.Current.Saves.IsHeld = null;
        // Sorting comes before DistinctBy, which keeps the first of equal titles: of two saves at
        // the same age the later one stays. Titles must be unique here, as they are the keys that
        // lead back to the slots.
        var saves = Readable().OrderByDescending(save => Day(save.Game)).DistinctBy(save => Title(save.Game)).ToDictionary(save => Title(save.Game), save => save.Slot);
        if (saves.Count == 0) return;
        UIManage.GI().ShowSimpleWin(new()
        {
            title = Manage.IsStory ? "从哪一天接着讲" : "从哪一年接着过",
            ClickText = Manage.IsStory ? "接着讲" : "接着过",
            sel_listD = [.. saves.Keys.Select(save => new List<string> { save })],
            ClickCB = chosen => Manage.Enter(Session.Current.World, saves[chosen]),
            AskToLeave = leave => UIManage.GI().AskBeforeLoss(Manage.IsStory ? "从头讲起么？\n原来的故事就到这里了。" : "从头来过么？\n原来的一生就到这里了。", leave),
        }, Session.Current.Screen as Window);
        var list = SimpleSelWin.getTop();
        // Saving resumes once the list is destroyed, and isn't held at all if no list was found.
        Session.Current.Saves.IsHeld = () => list is { IsDestroyed: false };
    }

    static TimeData Date(SaveData game) => new() { m_uY = game.m_uYear, m_uM = game.m_uMonth, m_uD = game.m_uDay };

    static int Day(SaveData game) => Date(game).getNum();

    static string Title(SaveData game) => Manage.IsStory ? Date(game).toTurnS() : $"{game.m_oPlayer!.getName()} {game.m_oPlayer.m_uAge}岁";

    static IEnumerable<(string Slot, SaveData Game)> Readable()
    {
        foreach (string slot in SaveData.Slots(Session.Current.World).Skip(1).Where(SaveData.isFileExists))
        {
            // Declared outside the try, because C# allows no yield return inside a try that has a
            // catch.
            SaveData game;
            try { game = SaveData.Read(SaveData.PathOf(slot)); }
            catch (Exception problem) when (SaveFiles.IsUnreadable(problem)) { continue; }
            yield return (slot, game);
        }
    }
}
