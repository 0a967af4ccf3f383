/*
 * Keeps a running balance of what the players own, read from the SQLite file over a connection of
 * its own. The constructor and Begin set the balance to start from; Compare counts again, returns
 * the differences and makes the new count the next start. HaveChanged is the cheap question to ask
 * first, and it uses up its answer: a second call says no until somebody else commits again.
 * Impossible runs the laws and returns a finding the first time it turns up.
 */
using Microsoft.Data.Sqlite;

namespace Varnok.Tools;

/// <summary>
/// Everything that anybody owns, counted in the world's own file and by nobody who answers requests; and what can't be true in any
/// world, whatever was asked.
/// </summary>
sealed class Books : IDisposable
{
    /// <summary>Whoever has always lived there is no player, and comes with what he has.</summary>
    const string Held = """
        WITH player AS (SELECT character.* FROM character JOIN account ON account.id = character.account WHERE issued > 0)
        SELECT '灵石', (SELECT total(stones) FROM player) + (SELECT total(max) FROM lot WHERE ended IS NULL AND top IN (SELECT id FROM player))
        UNION ALL SELECT '铜钱', total(coins) FROM player UNION ALL SELECT '仙玉', total(jade) FROM account WHERE issued > 0
        UNION ALL SELECT '行动力', total(points) FROM player UNION ALL SELECT '修真', total(exp) FROM player UNION ALL SELECT '炼体', total(body) FROM player
        UNION ALL SELECT '积分', total(open) FROM share WHERE kind = '积分' AND c IN (SELECT id FROM player)
        UNION ALL SELECT key, total(num) FROM (SELECT c, key, data ->> 'num' AS num FROM bag UNION ALL SELECT c, key, data ->> 'num' FROM store
          UNION ALL SELECT c, key, num FROM lot WHERE ended IS NULL AND house = 0) WHERE c IN (SELECT id FROM player) GROUP BY key
        """;

    /// <summary>
    /// Each query returns the rows that break its law, the name in column 0 and the detail in
    /// column 1, as Impossible reads them. The law on children takes the greatest practised of all
    /// characters as the present: whoever was born later than that minus 18 * 43200 = 777600 is a
    /// child.
    /// </summary>
    static readonly (string Fault, string Where)[] laws =
    [
        ("has a number of things that is none", """
            SELECT name, key || ' ' || coalesce(num, 'nothing') FROM (SELECT c, key, data ->> 'num' AS num FROM bag UNION ALL SELECT c, key, data ->> 'num' FROM store)
            JOIN character ON character.id = c
            WHERE typeof(num) NOT IN ('integer', 'real') OR num <= 0 OR num <> round(num)
            """),
        ("owns what nobody can", """
            SELECT name, stones || ' ' || coins || ' ' || points || ' ' || exp || ' ' || body FROM character
            WHERE NOT (stones BETWEEN 0 AND 1e9 AND coins BETWEEN 0 AND 1e12 AND points BETWEEN 0 AND 1e4
              AND exp BETWEEN 0 AND 1e12 AND body BETWEEN 0 AND 1e12)
            """),
        ("goes on the journey of somebody who isn't with him", """
            SELECT name, bedroom.fb FROM bedroom JOIN character ON character.id = c
            JOIN (VALUES ('45', '韩不挪'), ('46', '韩不挪'), ('47', '孟添茶'), ('48', '孟添茶')) AS journey ON column1 = bedroom.fb
            WHERE NOT EXISTS (SELECT 1 FROM person WHERE person.c = bedroom.c AND person.name = column2)
            """),
        ("travels with somebody whom he doesn't know", """
            SELECT name, who FROM bedroom JOIN character ON character.id = c
            WHERE who NOT IN ('', '主角') AND NOT EXISTS (SELECT 1 FROM person WHERE person.c = bedroom.c AND person.name = who)
            """),
        ("has a city held by nobody", """
            SELECT character.name, garrison.name FROM garrison JOIN character ON character.id = c
            WHERE NOT EXISTS (SELECT 1 FROM person WHERE person.c = garrison.c AND person.name = garrison.name)
            """),
        ("is in a dungeon and somewhere else", "SELECT name, fb || ' and ' || place FROM run JOIN character ON character.id = c WHERE fb <> place"),
        ("is in a dungeon as a child, where no child is let in", """
            SELECT name, fb FROM run JOIN character ON character.id = c
            WHERE fb = 31 AND born > (SELECT max(practised) FROM character) - 18 * 43200
            """),
        ("has reached the end of a tale without its middle", """
            SELECT name, text FROM flag JOIN character ON character.id = c
            WHERE text = '副本_巧儿成亲' AND NOT EXISTS (SELECT 1 FROM flag AS before WHERE before.c = flag.c AND before.text = '副本_巧儿开铺')
            """),
        ("has a child who is called like somebody else", """
            SELECT character.name, person.name FROM person JOIN character ON character.id = c
            WHERE EXISTS (SELECT 1 FROM nick JOIN account ON account.id = nick.account WHERE issued > 0 AND nick.name = person.name)
              OR EXISTS (SELECT 1 FROM line WHERE line.account = 0 AND channel = 2 AND line.name = person.name)
            """),
        ("has shown a ticket that was never written", "SELECT name, ticket FROM account WHERE ticket > issued"),
    ];

    readonly SqliteConnection file;
    /// <summary>
    /// Holds fault and finding together, so a state that lasts is reported once, while the same
    /// fault with another number is new.
    /// </summary>
    readonly HashSet<string> known = [];
    Dictionary<string, double> before = [];
    /// <summary>
    /// No real version is negative, so the first HaveChanged says yes. It reads the old value on
    /// the left before the right side assigns the new one.
    /// </summary>
    long version = -1;

    public Books(string path)
    {
        // Read-only mode creates no file, so the world and its tables must exist before Begin
        // counts them. Without pooling, Dispose really closes the file, and its folder can be
        // deleted.
        file = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Mode = SqliteOpenMode.ReadOnly, Pooling = false }.ToString());
        file.Open();
        Begin();
    }

    /// <summary>Whatever has happened up to now is in order.</summary>
    public void Begin() => before = Count();

    /// <summary>Has anybody written anything since the last time?</summary>
    public bool HaveChanged() => version != (version = Read("PRAGMA data_version", row => row.GetInt64(0))[0]);

    /// <summary>What there is more of, and less of, since the last time.</summary>
    public (Dictionary<string, double> More, Dictionary<string, double> Less) Compare()
    {
        // The tuple is evaluated from left to right: last gets the old balance before Count
        // replaces it.
        var (last, held) = (before, before = Count());
        // Union takes in things that only one count has, the other standing at 0: from 5 pieces to
        // none is -5, which goes to Less with its sign. Rounding drops the noise of adding
        // doubles.
        var changes = last.Keys.Union(held.Keys).Select(what => (What: what, Change: Math.Round(held.GetValueOrDefault(what) - last.GetValueOrDefault(what), 4))).ToList();
        return (changes.Where(one => one.Change > 0).ToDictionary(), changes.Where(one => one.Change < 0).ToDictionary());
    }

    /// <summary>What has become impossible since the last time.</summary>
    public List<(string Fault, string Where)> Impossible() =>
        [.. from law in laws from found in Read(law.Where, row => $"{row.GetValue(0)}: {row.GetValue(1)}") where known.Add(law.Fault + found) select (law.Fault, found)];

    /// <summary>
    /// The highest bid on an open lot still counts as the bidder's stones, so that bidding alone is
    /// no loss. SQLite's total gives 0.0 for no rows, where sum would give null and GetDouble would
    /// throw.
    /// </summary>
    Dictionary<string, double> Count() => Read(Held, row => (row.GetString(0), row.GetDouble(1))).ToDictionary();

    List<T> Read<T>(string sql, Func<SqliteDataReader, T> read)
    {
        using var command = file.CreateCommand();
#pragma warning disable CA2100 // the text is the program's own
        command.CommandText = sql;
#pragma warning restore CA2100
        using var rows = command.ExecuteReader();
        // All rows are read here, so reader and command are closed before the next query begins.
        List<T> all = [];
        while (rows.Read()) all.Add(read(rows));
        return all;
    }

    public void Dispose() => file.Dispose();
}
