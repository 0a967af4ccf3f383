namespace Varnok;

/// <summary>The words that begin a battle with whom the card shows.</summary>
static class BattleKeywords
{
    public static Keywords All { get; } = new()
    {
        Answers = new()
        {
            { "战斗", "a battle; battleEndTo tells what follows", Fight },
            { "请教", "a friendly bout, from which the player learns", Fight },
        },
    };

    static void Fight(AnswerCall call) => call.Card.GetReward4Battle(call.Index, call.Node, call.Word);
}
