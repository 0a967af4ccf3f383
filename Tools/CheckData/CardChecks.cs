namespace Varnok.Tools;

/// <summary>The menus of cards: every word is one that the rules know.</summary>
static class CardChecks
{
    public static IEnumerable<TableProblem> WordsAreKnown(TableSet tables)
    {
        var words = Session.Current.Keywords;
        (string Field, Func<MC_ActionOne_D, IEnumerable<string>?> Words, Func<string, bool> IsKnown, IEnumerable<string> Right)[] columns =
        [
            ("rewardName", node => node.rewardName, word => words.Results.Contains(word) || words.Answers.Contains(word) || tables.ItemNames.Contains(word),
                [.. words.Results.Names, .. words.Answers.Names, .. tables.ItemNames]),
            ("costName", node => node.costName, word => words.Prices.Contains(word) || tables.ItemNames.Contains(word), [.. words.Prices.Names, .. tables.ItemNames]),
            ("priorityName", node => node.priorityName, words.Greetings.Contains, words.Greetings.Names),
        ];
        return from table in tables.All.OfType<Table<MC_ActionOne_D>>()
               from row in table.Rows
               from column in columns
               from word in column.Words(row.Value) ?? []
               where !column.IsKnown(word)
               select table.Problem(row.Key, column.Field, $"nobody knows the keyword \"{word}\"." + Nearest.Hint(word, column.Right));
    }
}
