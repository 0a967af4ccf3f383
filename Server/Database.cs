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
        try
        {
            file.Open();
            // The file belongs to this program alone, which needn't ask for it before every question. The log takes a write at once,
            // also when the program is killed right after it; the file itself follows later.
            Execute("PRAGMA locking_mode = EXCLUSIVE; PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL; PRAGMA foreign_keys = ON");
            CarryOver(path);
        }
        catch
        {
            file.Dispose();
            throw;
        }
    }

    /// <summary>
    /// Brings the file of an older program up to this one. New tables come by themselves; a table that was there before changes by
    /// a numbered step of its own. All steps happen or none, and what was there before them is kept beside the file.
    /// </summary>
    void CarryOver(string path)
    {
        string[] steps = [.. Texts(".Steps.")];
        int version = Number($"PRAGMA user_version");
        if (version > steps.Length) throw new ClosedWorldException($"{path} 是更新的程序写的，这个程序读不懂，也没有动它。换上新的程序再开。");
        bool isNew = Number($"SELECT count(*) FROM sqlite_master") == 0;
        if (!isNew && version < steps.Length) KeepCopy($"{Path.ChangeExtension(path, null)}.v{version}.db");
        Execute("BEGIN IMMEDIATE");
        IsChanging = true;
        try
        {
            foreach (string step in isNew ? [] : steps[version..]) Execute(step);
            foreach (string schema in Texts(".schema.")) Execute(schema);
            if (version < steps.Length) Execute($"PRAGMA user_version = {steps.Length}");
            Commit();
        }
        finally { Rollback(); }
    }

    void KeepCopy(string path)
    {
        string unfinished = path + ".new";
        File.Delete(unfinished);
        Prepare($"VACUUM INTO {unfinished}").ExecuteNonQuery();
        File.Move(unfinished, path, overwrite: true);
    }

    /// <summary>What the program knows about its file, in the order of names.</summary>
    static IEnumerable<string> Texts(string kind)
    {
        var program = typeof(Database).Assembly;
        foreach (string name in program.GetManifestResourceNames().Where(name => name.EndsWith(".sql", StringComparison.Ordinal) && name.Contains(kind, StringComparison.Ordinal)).Order(StringComparer.Ordinal))
        {
            using var text = new StreamReader(program.GetManifestResourceStream(name)!);
            yield return text.ReadToEnd();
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

    public void Commit()
    {
        if (IsChanging) Execute("COMMIT");
        IsChanging = false;
    }

    /// <summary>Forgets what was changed since the last commit. After some failures, a full disk for instance, the file has done so itself.</summary>
    public void Rollback()
    {
        if (IsChanging && SQLitePCL.raw.sqlite3_get_autocommit(file.Handle) == 0) Execute("ROLLBACK");
        IsChanging = false;
    }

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
