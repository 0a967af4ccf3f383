namespace Varnok.Tools;

/// <summary>The menus of cards: every word is one that the rules know.</summary>
static class CardChecks
{
    /// <summary>The one card of the life that is opened without answers of its own.</summary>
    const string Alchemy = "炼金";

    /// <summary>
    /// A card shows the answers of the menu that bears its title, if there is one, instead of those it was opened with.
    /// </summary>
    public static IEnumerable<TableProblem> TitlesKeepTheirAnswers(TableSet tables) =>
        from table in tables.All.OfType<Table<MC_ActionOne_D>>()
        where table.File is "Varnok/config_varnok_action.json" || table == tables.GeneralMenus
        from row in table.Rows
        where !string.IsNullOrEmpty(row.Value.name) && (row.Value.name != Alchemy || table == tables.GeneralMenus)
        select table.Problem(row.Key, "name",
            $"every card with the title \"{row.Value.name}\" would lose its own answers to this menu. Leave the name out; answers find the node by its id.");

    /// <summary>
    /// Where the world above draws what a node brings, its server gives it: a word that only the game knows would bring
    /// nothing.
    /// </summary>
    public static IEnumerable<TableProblem> WordsAreServed(TableSet tables)
    {
        var words = Session.Current.Keywords;
        return from map in tables.Maps
               where map.Chapter == Manage.OnlineChapter
               from row in map.Menus.Rows
               where row.Value.rewardRand != null
               from word in row.Value.rewardName ?? []
               where !NodeCall.CountsWhenDrawn(word) && !words.Booked.Contains(word) && !words.Answers.Contains(word) && !tables.ItemNames.Contains(word)
               select map.Menus.Problem(row.Key, "rewardName", $"no server gives \"{word}\"." + Nearest.Hint(word, words.Booked.Names));
    }

    public static IEnumerable<TableProblem> WordsAreKnown(TableSet tables)
    {
        var words = Session.Current.Keywords;
        Dictionary<string, IEnumerable<string>> right = new()
        {
            ["rewardName"] = [.. words.Results.Names, .. words.Answers.Names, .. tables.ItemNames],
            ["costName"] = [.. words.Prices.Names, .. tables.ItemNames],
            ["priorityName"] = words.Greetings.Names,
        };
        return from table in tables.All.OfType<Table<MC_ActionOne_D>>()
               from row in table.Rows
               from strange in words.Unknown(row.Value, tables.ItemNames.Contains)
               select table.Problem(row.Key, strange.Field, $"nobody knows the keyword \"{strange.Word}\"." + Nearest.Hint(strange.Word, right[strange.Field]));
    }
}
