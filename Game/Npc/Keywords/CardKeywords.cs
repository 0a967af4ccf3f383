namespace Varnok;

/// <summary>The words of the cards themselves: closing them, and who greets when.</summary>
static class CardKeywords
{
    public static Keywords All { get; } = new()
    {
        Answers = new()
        {
            { "关闭对话框", "the card closes", _ => CharacterManage.GI().StartRemoveCharacterWin() },
            { "子窗口", "the node itself is the next card, in place of this one", Opened },
            { "子窗口_跳转", "the node itself is the next card, above this one", Opened },
        },
        Greetings = new()
        {
            { "pos_*", "the person stands there: pos_3_7", call => call.Holds &= call.Place is { m_vPos: var at } && call.Rest == $"{at.x}_{at.y}" },
            { "副本_*", "a node has noted this with 副本添加_", call => call.Holds &= ManageCharacterAction.getListFuBenCondi().Contains(call.Word) },
            { "Day*", "today is that day of the story", Listed },
            { "当天已谈话", "the player talked with the person today", Listed },
            { "奖励已领取", "the player had this node's rewards today", Listed },
        },
    };

    /// <summary>The card was opened by <see cref="CharacterWin.ClickAction"/>, before anything of the node counts.</summary>
    static void Opened(AnswerCall call) { }

    static void Listed(GreetingCall call) =>
        call.Holds &= ManageSave.GI().isExistP(call.Word, call.Node.name ?? "") || ManageSave.GI().isExistP(call.Word, call.Node.id ?? "");
}
