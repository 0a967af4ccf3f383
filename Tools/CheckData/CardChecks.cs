namespace Varnok.Tools;

/// <summary>The menus of cards: every word is one that the rules know.</summary>
static class CardChecks
{
    public static IEnumerable<TableProblem> WordsAreKnown(TableSet tables)
    {
        var words = Session.Current.Keywords;
        Dictionary<string, IEnumerable<string>> right = new()
        {
            ["rewardName"] = [.. words.Results.Names, .. words.Answers.Names, .. words.Closed.Names, .. tables.ItemNames],
            ["costName"] = [.. words.Prices.Names, .. tables.ItemNames],
            ["priorityName"] = words.Greetings.Names,
        };
        return from table in tables.All.OfType<Table<MC_ActionOne_D>>()
               from row in table.Rows
               from strange in words.Unknown(row.Value, tables.ItemNames.Contains)
               select table.Problem(row.Key, strange.Field, $"nobody knows the keyword \"{strange.Word}\"." + Nearest.Hint(strange.Word, right[strange.Field]));
    }
}
