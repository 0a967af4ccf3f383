namespace Varnok.Tools;

/// <summary>Quiz questions: one right answer among wrong ones that can be told apart.</summary>
static class QuizChecks
{
    public static IEnumerable<TableProblem> Answers(TableSet tables) =>
        from row in tables.Questions.Rows
        let answers = (List<string>)[.. row.Value.Answer ?? [], row.Value.Right ?? ""]
        where answers.Count < 4 || answers.Distinct().Count() < answers.Count || answers.Contains("") || answers.Contains("无")
        select tables.Questions.Problem(row.Key, "Answer", answers.Count < 4
            ? "three wrong answers are the least."
            : "an answer is empty, comes twice or reads 无; the card could not tell them apart.");

    public static IEnumerable<TableProblem> QuestionsComeOnce(TableSet tables) =>
        from twins in tables.Questions.Rows.GroupBy(row => row.Value.Question)
        from later in twins.Skip(1)
        select tables.Questions.Problem(later.Key, "Question", $"row {twins.First().Key} asks the same.");
}
