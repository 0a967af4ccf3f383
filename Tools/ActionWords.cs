/*
 * Prints a glossary of the keywords on the console, one titled block for each table. The words of
 * actions come from the static tables of ActionKeywords, those of cards from the Keywords of an
 * opened session, and Print writes both kinds. The brackets in a title show how such a word is
 * written in the data.
 */
namespace Varnok.Tools;

/// <summary>
/// Explains every word that the tables of actions and cards may use, straight from the rules behind them.
/// </summary>
static class ActionWords
{
    public static int Run(string[] args)
    {
        Print("Conditions (condiK; or an item's name)", ActionKeywords.Conditions);
        Print("Modifiers (cond_f_K, r_fixK; or 无)", ActionKeywords.Modifiers);
        Print("Results that are worked out (r_name)", ActionKeywords.Rewards);
        Print("Results (r_name; or an item's name, or [事件-X])", ActionKeywords.Results);
        Print("Targets (target_type)", ActionKeywords.TargetTypes);
        Print("Tags (target_limit; or [事件-X], [未曾-X], [在世-X], [当年-X], [十年前-X])", ActionKeywords.LimitTags);
        Print("Placeholders (texts)", ActionKeywords.Placeholders);
        // Unlike the action words, these hang on a session, so one must be opened before they can
        // be listed.
        var cards = Session.Open().Keywords;
        Print("Cards: results (rewardName; or an item's name)", cards.Results);
        Print("Cards: what only an answer can do (rewardName)", cards.Answers);
        Print("Cards: prices (costName; or an item's name)", cards.Prices);
        Print("Cards: conditions under which a node greets first (priorityName)", cards.Greetings);
        Print("Who on the map answers in his own way (cp_tag)", cards.Services);
        Print("Places of the yearly activity menu (name)", cards.Activities);
        Print("Kinds of battle", cards.Battles);
        return 0;
    }

    /// <summary>
    /// Generic because the tables hold different kinds of rules; only the name and meaning of a
    /// word are used.
    /// </summary>
    static void Print<TRule>(string title, KeywordTable<TRule> words)
    {
        Console.WriteLine(title);
        foreach (var word in words) Console.WriteLine($"  {word.Name}: {word.Meaning}");
        Console.WriteLine();
    }
}
