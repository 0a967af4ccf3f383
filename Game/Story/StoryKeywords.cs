namespace Varnok;

/// <summary>The words by which menus speak to the story itself.</summary>
static class StoryKeywords
{
    public static Keywords All { get; } = new()
    {
        Results = new()
        {
            { "战胜凌霸", "the chief of the gang is beaten: the second chapter begins", _ => UIManage.GI().ShowSecondStartWin() },
            { "游戏胜利", "the story is won", _ => UIManage.GI().ShowGameEndWin(true, "") },
            { "游戏失败", "the story is lost", _ => UIManage.GI().ShowGameEndWin(false, "") },
            { "游戏失败-*", "the story is lost in a way of its own", call => UIManage.GI().ShowGameEndWin(false, "游戏失败-" + call.Rest) },
        },
        Answers = new()
        {
            { "第三章结束", "the last chapter closes", _ => UIManage.GI().ShowThirdEndWin() },
            { "下回合", "the day ends", _ => EndDay() },
        },
    };

    static void EndDay()
    {
        CharacterManage.GI().RemoveAllCharacterWin();
        TimeManage.GI().DayEnd();
    }
}
