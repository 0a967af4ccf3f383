using Microsoft.Data.Sqlite;

namespace Varnok.Server;

/// <summary>
/// The file in which a world lives. Only the rules' thread touches it. Reading is free; the first change of a request opens
/// the transaction in which all its changes are kept or none.
/// </summary>
sealed class Database : IDisposable
{
    readonly SqliteConnection file;
    readonly Dictionary<string, SqliteCommand> prepared = [];

    public Database(string path)
    {
        file = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());
        file.Open();
        // The log takes a write at once, also when the program is killed right after it; the file itself follows later.
        Execute("PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL; PRAGMA foreign_keys = ON");
        foreach (string part in typeof(Database).Assembly.GetManifestResourceNames().Where(name => name.EndsWith(".sql", StringComparison.Ordinal)))
        {
            using var schema = new StreamReader(typeof(Database).Assembly.GetManifestResourceStream(part)!);
            Execute(schema.ReadToEnd());
        }
    }

    /// <summary>Has this request changed anything yet?</summary>
    public bool IsChanging { get; private set; }

    /// <summary>Changes rows; answers how many.</summary>
    public int Change(FormattableString sql)
    {
        if (!IsChanging) Execute("BEGIN IMMEDIATE");
        IsChanging = true;
        return Prepare(sql).ExecuteNonQuery();
    }

    /// <summary>Adds a row; answers its number.</summary>
    public int Add(FormattableString sql)
    {
        Change(sql);
        return Number($"SELECT last_insert_rowid()");
    }

    public void Commit() => End("COMMIT");

    public void Rollback() => End("ROLLBACK");

    /// <summary>The first column of the first row; 0 without one.</summary>
    public int Number(FormattableString sql) => Prepare(sql).ExecuteScalar() is long number ? (int)number : 0;

    public List<T> All<T>(FormattableString sql, Func<SqliteDataReader, T> read)
    {
        using var rows = Prepare(sql).ExecuteReader();
        List<T> all = [];
        while (rows.Read()) all.Add(read(rows));
        return all;
    }

    public T? First<T>(FormattableString sql, Func<SqliteDataReader, T> read) where T : class
    {
        using var rows = Prepare(sql).ExecuteReader();
        return rows.Read() ? read(rows) : null;
    }

    public void Dispose()
    {
        foreach (var command in prepared.Values) command.Dispose();
        file.Dispose();
    }

    void End(string how)
    {
        if (IsChanging) Execute(how);
        IsChanging = false;
    }

    /// <summary>Whatever stands in the braces of a statement travels beside it and can never become a part of it.</summary>
    SqliteCommand Prepare(FormattableString sql)
    {
        if (!prepared.TryGetValue(sql.Format, out var command))
        {
            command = file.CreateCommand();
            string[] names = [.. Enumerable.Range(0, sql.ArgumentCount).Select(i => "$" + i)];
#pragma warning disable CA2100 // the text is the program's own
            command.CommandText = string.Format(System.Globalization.CultureInfo.InvariantCulture, sql.Format, names);
#pragma warning restore CA2100
            foreach (string name in names) command.Parameters.AddWithValue(name, null);
            prepared.Add(sql.Format, command);
        }
        for (int i = 0; i < sql.ArgumentCount; i++) command.Parameters[i].Value = sql.GetArgument(i) ?? DBNull.Value;
        return command;
    }

    void Execute(string sql)
    {
        using var command = file.CreateCommand();
#pragma warning disable CA2100 // the text is the program's own
        command.CommandText = sql;
#pragma warning restore CA2100
        command.ExecuteNonQuery();
    }
}

static class Columns
{
    public static string? Text(this SqliteDataReader row, int column) => row.IsDBNull(column) ? null : row.GetString(column);
}
