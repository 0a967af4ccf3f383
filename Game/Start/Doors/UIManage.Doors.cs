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
}
