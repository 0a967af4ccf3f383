/*
 * Maps story words to handlers: results that end the story, announce a helper or note a late
 * night, and answers that open pages or close the day. Ending words go through End, which stops
 * the call before anything is shown. Promise reports on the line-up that Showdown gives, and
 * EndDay leads through CloseDay to the evening or the night. The class keeps no changing state;
 * the late night is stored in ManageTime.Kept.
 */
namespace Varnok;

/// <summary>The words by which menus speak to the story itself.</summary>
static class StoryKeywords
{
    public static Keywords All { get; } = new()
    {
        Results = new()
        {
            { "战胜凌霸", "the chief of the gang is beaten: the second chapter begins", call => End(call, () => UIManage.GI().ShowFirstEndWin(LastWords(call))) },
            { "游戏胜利", "the story is won", call => End(call, () => UIManage.GI().ShowGameEndWin(true, "")) },
            { "游戏失败", "the story is lost", call => End(call, () => UIManage.GI().ShowGameEndWin(false, "", LastWords(call))) },
            { "游戏失败-*", "the story is lost in a way of its own", call => End(call, () => UIManage.GI().ShowGameEndWin(false, "游戏失败-" + call.Rest)) },
            { "帮手", "the person has promised to fight beside the player on the last evening", Promise },
            { "熬夜", "the player is up late tonight: nobody tells of an evening that he spent otherwise", _ => ManageTime.Kept.UpLate = TimeManage.Today },
            { "游戏结束", "says so; nothing behind it counts", call => End(call, () => ChatWindow.GI().addText(call.Word)) },
        },
        Answers = new()
        {
            { "第三章结束", "the last chapter closes", _ => CharacterManage.GI().WhenRead(UIManage.GI().ShowThirdEndWin) },
            { "求亲", "a proposal; her questions come first", call => CharacterManage.GI().WhenRead(() => UIManage.GI().ShowProposal(call.Name)) },
            { "下回合", "the day ends", _ => EndDay() },
            { "free_入门指南", "the pages for beginners", _ => UIManage.GI().ShowUpdate(null, "入门教程") },
            { "free_进阶指南", "the pages for those who know their way", _ => UIManage.GI().ShowUpdate(null, "进阶教程") },
        },
        Effort = new() { ["求亲"] = 1 },
    };

    /// <summary>Nothing that stands behind such a word counts any more.</summary>
    static void End(NodeCall call, Action show)
    {
        // LastWords is called inside show, so it reads the node only after this call and Unhear
        // have run.
        call.End();
        CharacterManage.GI().Unhear(); // the page that opens tells it
        show();
    }

    static void Promise(NodeCall call)
    {
        var joining = Showdown.Joining;
        // Someone from the line-up of the last rehearsal who has no place now: with A and B stored
        // and B and C joining, Except leaves A. It is null when nothing was stored or nobody
        // dropped out.
        var moved = Showdown.LastJoining.Except(joining).FirstOrDefault();
        // A name outside the line-up gets the second sentence, with 他 where no pronoun is found;
        // moved is then not mentioned.
        string told = joining.Contains(call.Name)
            ? $"{call.Name}成了你的帮手，初一那天站在你旁边。" + (moved == null ? "" : $"旁边只站得下两个人，{moved}去守后院。")
            : $"{call.Name}初一也来。能动手的人已经齐了，{CharacterManage.GI().getDByName(call.Name)?.They ?? "他"}在边上照应。";
        ChatWindow.GI().addText(UI_Fun.getUILabelString(new Rgba(0, 1, 1), told));
        CharacterManage.GI().Mention(told);
    }

    /// <summary>What the node tells. The log lies below the page that opens now, where nobody would read it.</summary>
    static string LastWords(NodeCall call) =>
        string.Join("\n\n", [.. (call.Node.speakText ?? []).Take(1).Select(line => $"“{line}”"),
            .. call.Node.getShowText(call.Name) is { Length: > 0 } told ? new[] { told } : []]);

    static void EndDay() => CharacterManage.GI().WhenRead(CloseDay);

    static void CloseDay()
    {
        // The characters' windows go before either page opens. Only a day or month with a plan
        // gets the evening page; otherwise the night follows directly.
        CharacterManage.GI().RemoveAllCharacterWin();
        if (ManageTime.GI().HasPlan)
            UIManage.GI().ShowEvening(ManageTime.GI().IsMonth
                ? "闭上眼，这个月的活儿又过了一遍。点击屏幕任意地方看一看。"
                : "闭上眼，从早到晚的活儿又过了一遍。点击屏幕任意地方看一看。");
        else UIManage.GI().ShowNight(null);
    }
}
