/*
 * Looks through the quiz questions for cards that can't be answered, sets that nothing asks and
 * questions that come twice. The four checks read the tables and don't depend on each other, so
 * one row can turn up in several. Three of them work on the questions alone; EverySetIsAsked also
 * needs the action table, where a row's showEvent can call for a set.
 */
namespace Varnok.Tools;

/// <summary>Quiz questions: one right answer among wrong ones that can be told apart.</summary>
static class QuizChecks
{
    /// <summary>
    /// The right answer is put behind the wrong ones, so four entries mean three wrong and one
    /// right. If Right repeats one of three wrong answers, four entries hold only three distinct
    /// ones and the row is reported. A missing Right becomes an empty entry. Too few answers win
    /// over the other message.
    /// </summary>
    public static IEnumerable<TableProblem> Answers(TableSet tables) =>
        from row in tables.Questions.Rows
        let answers = (List<string>)[.. row.Value.Answer ?? [], row.Value.Right ?? ""]
        where answers.Count < 4 || answers.Distinct().Count() < answers.Count || answers.Contains("") || answers.Contains("无")
        select tables.Questions.Problem(row.Key, "Answer", answers.Count < 4
            ? "three wrong answers are the least."
            : "an answer is empty, comes twice or reads 无; the card could not tell them apart.");

    public static IEnumerable<TableProblem> QuestionsAreAsked(TableSet tables) =>
        from row in tables.Questions.Rows
        where string.IsNullOrEmpty(row.Value.Question)
        select tables.Questions.Problem(row.Key, "Question", "nobody can answer what isn't asked.");

    /// <summary>Servers from before 2027 ask these in the illusion realms. Can go in 2028, together with config_dati/before_2027.json.</summary>
    const string AskedByOlderServers = "北巷旧事";

    /// <summary>Sets that the game itself asks: at a proposal, and in the illusion realms.</summary>
    static readonly string[] askedByName = ["林依凝", .. DaTiManage.SetsOfTheRealms, AskedByOlderServers];

    public static IEnumerable<TableProblem> EverySetIsAsked(TableSet tables)
    {
        // An action asks a set when its showEvent begins with QuizPrefix; what follows the prefix
        // is the name of the set.
        HashSet<string> asked = [.. askedByName, .. tables.Actions.Rows.Values.Select(row => row.showEvent ?? "")
            .Where(shown => shown.StartsWith(VK_RelationActionOneD.QuizPrefix)).Select(shown => shown[VK_RelationActionOneD.QuizPrefix.Length..])];
        // A set is reported once, at its first row, not once for each question.
        return from set in tables.Questions.Rows.GroupBy(row => row.Value.name)
               where !asked.Contains(set.Key)
               select tables.Questions.Problem(set.First().Key, "name",
                   $"nothing asks the set {set.Key}. Let a row of the action table show \"{VK_RelationActionOneD.QuizPrefix}{set.Key}\".");
    }

    /// <summary>
    /// The first row with a question stays unreported. If rows 5, 9 and 12 ask the same, 9 and 12
    /// are reported and both point to row 5.
    /// </summary>
    public static IEnumerable<TableProblem> QuestionsComeOnce(TableSet tables) =>
        from twins in tables.Questions.Rows.GroupBy(row => row.Value.Question)
        from later in twins.Skip(1)
        select tables.Questions.Problem(later.Key, "Question", $"row {twins.First().Key} asks the same.");
}
