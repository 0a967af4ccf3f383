namespace Varnok;

public sealed partial class SettingMa
{
    const string News = "更新日志", PastLives = "前几生", GoBack = "返回";

    /// <summary>Asks what to read: how to begin, how to go further, or what is new.</summary>
    void Guides()
    {
        var card = new CharacterOne_D { name = "书架", explain = "想翻哪一本？" };
        card.AddMCA(["入门教程", "进阶教程", News, .. Session.Current.Screen.EarlierGames == null ? Array.Empty<string>() : [PastLives], GoBack], Read);
        CharacterManage.GI().ShowCharacterWin(card);
    }

    void Read(string book, CharacterWin card)
    {
        CharacterManage.GI().StartRemoveCharacterWin();
        if (book == PastLives) Session.Current.Screen.EarlierGames?.Invoke();
        else if (book != GoBack) UIManage.GI().ShowUpdate(Window, book == News ? "" : book);
    }
}
