namespace Varnok;

/// <summary>The words that begin a battle with whom the card shows, and what those battles bring.</summary>
static class BattleKeywords
{
    public static Keywords All { get; } = new()
    {
        Answers = new()
        {
            { "战斗", "a battle; battleEndTo tells what follows", Fight },
            { "请教", "a friendly bout, from which the player learns", Fight },
        },
        Effort = new() { ["请教"] = 1 },
        Battles = new()
        {
            { "战斗", "the opponent's node says what follows", new BattleKind(RunResult) },
            { "请教", "the player has learned something", new BattleKind(Learn) },
        },
    };

    static void Fight(AnswerCall call) => call.Card.GetReward4Battle(call.Index, call.Node, call.Word);

    static void RunResult(BattleOutcome outcome)
    {
        if (outcome.Opponent is not { m_oData.battleEndTo: { } next } opponent || End(next, outcome.IsWon) is not { } id) return;
        ManageSave.GI().AddSaveP(ManageSave.Rewarded, id); // until tomorrow he may greet as somebody who has lost, or won
        Manage.GI().RunResultByID(id, opponent.name);
    }

    /// <summary>Which of the nodes after a battle tells its end.</summary>
    public static string? End(string[] next, bool isWon) =>
        isWon ? next.Skip(2).FirstOrDefault(ManageCharacterAction.GI().IsTrueNow) ?? next.FirstOrDefault() : next.ElementAtOrDefault(1);

    static void Learn(BattleOutcome outcome)
    {
        if (outcome.Opponent is { } opponent) CharacterManage.GI().Listen(opponent.name, () => Action4Win.GI().QingJiao(opponent.name, outcome.IsWon));
    }
}
