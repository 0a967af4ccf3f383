namespace Varnok;

/// <summary>The words by which menus speak to the story itself.</summary>
static class StoryKeywords
{
    public static Keywords All { get; } = new()
    {
        Answers = new()
        {
            { "下回合", "the day ends", _ => EndDay() },
        },
    };

    static void EndDay()
    {
        CharacterManage.GI().RemoveAllCharacterWin();
        TimeManage.GI().DayEnd();
    }
}
