namespace Varnok;

/// <summary>What the answers of a card can do, by the keyword that the table of menus uses.</summary>
public static class CardKeywords
{
    public static IReadOnlyDictionary<string, Action<CharacterWin>> All { get; } = new Dictionary<string, Action<CharacterWin>>
    {
        ["炼金开始"] = card => MainBaseWin.GI()?.WS_VK_GenFun(card.getPostD() as string ?? ""),
        ["炼金_前往灵池"] = _ => UIManage.GI().ShowLingChiWin(SimpleSelWin.getTop(), isShowBtns: false),
        ["关闭对话框"] = _ => CharacterManage.GI().StartRemoveCharacterWin(),
    };
}
