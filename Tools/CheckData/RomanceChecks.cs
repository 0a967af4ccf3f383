/*
 * Searches every text of every table, sentence by sentence, for a word of romance next to the name
 * of a young person. Both must stand in the same sentence to be reported.
 */
using Newtonsoft.Json.Linq;

namespace Varnok.Tools;

/// <summary>No table tells of romance with anybody under 18, whatever the table is for.</summary>
static class RomanceChecks
{
    public static IEnumerable<TableProblem> NobodyIsTooYoung(TableSet tables)
    {
        // An age of 0 doesn't count as young; ages from 1 to just below AdultAge do.
        var young = tables.Persons.Rows.Values.Where(person => person.m_uAge is > 0 and < Romance.AdultAge).Select(person => person.getName()).ToList();
        // Descendants reaches texts at any depth of a row. A sentence gives one problem, with the
        // first young name found.
        return from table in tables.All
               from row in table.Written
               from text in row.Value.Descendants().OfType<JValue>().Where(value => value.Type == JTokenType.String).Select(value => (string)value!)
               from sentence in text.Split('。', '！', '？', '\n')
               let word = Romance.WordIn(sentence)
               where word != null
               let name = young.Find(sentence.Contains)
               where name != null
               select table.Problem(row.Key, null, $"\"{word}\" is for grown-ups, and {name} is none: {sentence}")
                   with
               { Told = $"“{word}”是成年人的事，{name}还没有成年，没有保存。" };
    }
}
