namespace Varnok;

/// <summary>What the answers of a card can do, by the keyword that the table of menus uses.</summary>
public static class CardKeywords
{
    public static IReadOnlyDictionary<string, Action<CharacterWin>> All { get; } = new Dictionary<string, Action<CharacterWin>>
    {
        ["关闭对话框"] = _ => CharacterManage.GI().StartRemoveCharacterWin(),
    };
}
