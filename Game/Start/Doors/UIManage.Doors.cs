namespace Varnok;

public sealed partial class UIManage
{
    /// <summary>The start screen over the page of the game that is played; whatever else is open closes.</summary>
    public void ShowStartWin()
    {
        CharacterManage.GI().RemoveAllCharacterWin();
        StateMenuManage.ForgetPage();
        RemoveAllUI();
        FromScreen(new StartMenu(Worlds.IsOpen));
    }

    /// <summary>A small list of a kind, such as the saves of the story.</summary>
    public void ShowMiniWin(string type)
    {
        var list = new MiniWin();
        list.init(type);
        Stage.Add(list);
    }

    /// <summary>
    /// Before an older save of the story takes the place of the one that is played, the player hears both dates, and which
    /// story is lost when there are too many.
    /// </summary>
    public void AskForOlder(string slot, Action go)
    {
        string played = SaveData.Slots(World.Story).First();
        if (!SaveData.IsOlder(slot) || !SaveData.isFileExists(played))
        {
            go();
            return;
        }
        var lost = SaveData.MakesRoom(slot);
        ShowConfirmWin($"从{SaveData.DateOf(slot)?.toTurnS()}接着过么？\n现在的故事走到{SaveData.DateOf(played)?.toTurnS()}，会留在剧情存档里。"
            + (lost == null ? "" : $"\n那里放满了，放下的故事里走到{lost.toTurnS()}的那个就没了。"), go).IsLoss = lost != null;
    }
}
