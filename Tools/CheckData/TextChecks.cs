/*
 * Checks the strings of the tables in two independent ways. Markup takes every string in the
 * written rows, at any depth, and lets Fault judge it; Lengths takes only the fields listed in
 * places and counts their characters. Fault and BeginsWithMark share the pattern of Mark, so a new
 * kind of mark must be added there, and in Fault the closing mark that it expects.
 */
using System.Text.RegularExpressions;
using Newtonsoft.Json.Linq;

namespace Varnok.Tools;

/// <summary>Texts that a player reads: their markup is whole, and they fit the place where they are shown.</summary>
static partial class TextChecks
{
    /// <summary>The most characters that a field's place can show.</summary>
    static readonly (string Table, string Field, int Most)[] places =
    [
        ("Varnok/config_explain.json", "name", 7), ("Varnok/config_explain.json", "explain", 120),
        ("100/config_lianqi.json", "name", 6), ("100/config_lianqi.json", "explan", 120),
        ("config_dati.json", "Question", 24), ("config_dati.json", "Answer", 8), ("config_dati.json", "Right", 8),
        ("Varnok/config_game_VK_relation_action.json", "actionText", 16),
        ("Varnok/config_game_VK_relation_action.json", "showTitle", 12),
        ("Varnok/config_game_VK_relation_action.json", "showText", 400),
        ("Varnok/config_game_VK_relation_action.json", "showText_again", 400),
        ("Varnok/config_game_VK_relation_action.json", "success", 400),
        ("Varnok/config_game_VK_relation_action.json", "success_again", 400),
        ("Varnok/config_game_VK_relation_action.json", "failed", 400),
        ("Varnok/config_game_VK_relation_action.json", "failed_again", 400),
        ("Varnok/config_game_VK_HuoDong.json", "name", 8), ("Varnok/config_game_VK_JiuGuan.json", "name", 6),
        ("Varnok/config_game_VK_job.json", "name", 5), ("Battle/config_persons.json", "Name", 7),
        ("General/config_begin_tutorial.json", "title", 10), ("General/config_begin_tutorial.json", "content", 400),
    ];

    /// <summary>
    /// The groups leave out the brackets, so Fault compares "u" or "/url". Six or eight hex digits
    /// open a colour, which [-] closes. Other bracketed words, such as [abc], are no marks and pass
    /// as plain text.
    /// </summary>
    [GeneratedRegex(@"\[(?<close>-|/u|/url)\]|\[(?<open>u|url=[^\]]*|[0-9A-Fa-f]{6}(?:[0-9A-Fa-f]{2})?)\]")]
    private static partial Regex Mark();

    /// <summary>It begins in a colour, or underlined.</summary>
    public static bool BeginsWithMark(string line) => Mark().Match(line) is { Success: true, Index: 0 };

    /// <summary>
    /// The whole text is judged first, so a mark may open on one line and close on a later one.
    /// Only a faulty text is searched for a line that fails by itself, to quote it in Told; if none
    /// does, the whole text is quoted.
    /// </summary>
    public static IEnumerable<TableProblem> Markup(TableSet tables) =>
        from table in tables.All
        from row in table.Written
        from text in row.Value.Descendants().OfType<JValue>().Where(value => value.Type == JTokenType.String)
        let fault = Fault((string)text!)
        where fault != null
        let line = ((string)text!).Split('\n').FirstOrDefault(line => Fault(line) != null, (string)text!)
        select table.Problem(row.Key, text.Path, fault) with { Told = $"“{line}”里的方括号不成对，没有保存。" };

    /// <summary>
    /// Exactly Most characters still fit. The brackets aren't counted, but what stands between them
    /// is.
    /// </summary>
    public static IEnumerable<TableProblem> Lengths(TableSet tables) =>
        from place in places
        from table in tables.All.Where(table => table.File == place.Table)
        from row in table.Written
        from text in Texts(row.Value[place.Field])
        where text.Count(letter => letter is not ('[' or ']')) > place.Most
        select table.Problem(row.Key, place.Field, $"\"{text}\" has {text.Length} characters; {place.Most} fit there.");

    /// <summary>
    /// A list is measured entry by entry, and a row without the field gives nothing to measure.
    /// </summary>
    static IEnumerable<string> Texts(JToken? value) =>
        value is JArray list ? list.Select(entry => entry.ToString()) : value == null ? [] : [value.ToString()];

    /// <summary>What is wrong with a text's brackets and marks, or null.</summary>
    static string? Fault(string text)
    {
        // Half a mark, such as "[u", never matches the pattern, so only this count finds it.
        if (text.Count(c => c == '[') != text.Count(c => c == ']')) return $"a bracket is missing in \"{text}\".";
        // Holds the closing marks still awaited, innermost on top. Marks must nest: in
        // "[u][FFEB04]a[/u][-]" the "/u" meets the awaited "-" and is reported.
        var open = new Stack<string>();
        foreach (Match mark in Mark().Matches(text))
        {
            if (mark.Groups["open"] is { Success: true } start)
                open.Push(start.Value == "u" ? "/u" : start.Value.StartsWith("url=", StringComparison.Ordinal) ? "/url" : "-");
            else if (!open.TryPop(out var expected) || expected != mark.Groups["close"].Value)
                return $"{mark.Value} closes nothing in \"{text}\".";
        }
        return open.TryPop(out var missing) ? $"[{missing}] is missing in \"{text}\"." : null;
    }
}
