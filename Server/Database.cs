using Microsoft.Data.Sqlite;

namespace Varnok.Server;

/// <summary>
/// The file in which a world lives. Only the rules' thread asks it. What belongs to one request is one transaction: it sees one
/// state, and all its changes are kept or none.
/// </summary>
sealed class Database : IDisposable
{
    /// <summary>
    /// So many transactions lie in the log before they are carried over into the file. From so many pages on the log begins anew,
    /// and whoever changes something brings over all of it himself if it should ever become so long.
    /// </summary>
    const int Soon = 1000, Long = 8000, TooLong = 64_000;

    /// <summary>Kilobytes of the file that stay in memory once they were read.</summary>
    const int MostKept = 32 << 10;

    /// <summary>A statement's plan depends on its text alone (SQLITE_DBCONFIG_ENABLE_QPSG); otherwise each comparison is planned anew.</summary>
    const int KeepsPlans = 1007;

    /// <summary>So long somebody else may write, a tool that looks after the file for instance.</summary>
    static readonly TimeSpan patience = TimeSpan.FromSeconds(30);

    const string CarryOver = "PRAGMA wal_checkpoint(PASSIVE)";

    readonly string path;
    readonly SqliteConnection file;

    /// <summary>By the very texts that the program holds: they needn't be compared.</summary>
    readonly Dictionary<string, Statement> prepared = new(ReferenceEqualityComparer.Instance);
    bool isOpen;

    /// <summary>The disk has refused something, and the log has not been carried over since.</summary>
    bool isFull;
    int logged;
    Task<bool> carrying = Task.FromResult(false);

    /// <param name="path">The file; a new one if there is none.</param>
    /// <param name="isOwn">One player's own world has time to wait for the disk, and a power cut takes nothing from him either.</param>
    public Database(string path, bool isOwn)
    {
        this.path = path;
        file = Connect();
        try
        {
            file.Open();
            SQLitePCL.raw.sqlite3_db_config(file.Handle, KeepsPlans, 1, out _);
            // The log takes a write at once, also when the program is killed right after it; the file itself follows later.
            Execute(
                $"PRAGMA journal_mode = WAL; PRAGMA synchronous = {(isOwn ? "FULL" : "NORMAL")}; "
                    + $"PRAGMA foreign_keys = ON; PRAGMA cache_size = {-MostKept}; PRAGMA wal_autocheckpoint = {TooLong}");
            Update();
            EmptyLog();
            SQLitePCL.raw.sqlite3_busy_timeout(file.Handle, (int)patience.TotalMilliseconds);
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    /// <summary>
    /// A program that was simply ended has left its changes in the log. A player's own world is always left so: its file would hold
    /// nothing for whoever copies it, and each start would read a longer log.
    /// </summary>
    void EmptyLog()
    {
        try { Execute("PRAGMA wal_checkpoint(TRUNCATE)"); }
        catch (SqliteException) { } // on a full disk the log keeps it until the next time
    }

    /// <summary>
    /// Brings the file of an older program up to this one. New tables come by themselves; a table that was there before changes by
    /// a numbered step of its own. All steps happen or none, and what was there before them is kept beside the file.
    /// </summary>
    void Update()
    {
        string[] steps = [.. Texts(".Steps.")];
        int version = Number($"PRAGMA user_version");
        if (version > steps.Length) throw new ClosedWorldException($"{path} 是更新的程序写的，这个程序读不懂，也没有动它。换上新的程序再开。");
        bool isNew = Number($"SELECT count(*) FROM sqlite_master") == 0;
        Close(); // a copy is made between two transactions
        if (!isNew && version < steps.Length) KeepCopy($"{Path.ChangeExtension(path, null)}.v{version}.db");
        try
        {
            Begin();
            foreach (string step in isNew ? [] : steps[version..]) Execute(step);
            foreach (string schema in Texts(".schema.")) Execute(schema);
            if (version < steps.Length) Execute($"PRAGMA user_version = {steps.Length}");
            Close();
        }
        finally { Rollback(); }
    }

    void KeepCopy(string path)
    {
        string unfinished = path + ".new";
        File.Delete(unfinished);
        using var copy = file.CreateCommand();
        copy.CommandText = "VACUUM INTO $path";
        copy.Parameters.AddWithValue("$path", unfinished);
        copy.ExecuteNonQuery();
        File.Move(unfinished, path, overwrite: true);
    }

    /// <summary>What the program knows about its file, in the order of names.</summary>
    static IEnumerable<string> Texts(string kind)
    {
        var program = typeof(Database).Assembly;
        foreach (string name in program.GetManifestResourceNames()
                .Where(name => name.EndsWith(".sql", StringComparison.Ordinal) && name.Contains(kind, StringComparison.Ordinal))
                        .Order(StringComparer.Ordinal))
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
        int rows = Ask(sql).Run();
        IsChanging |= rows > 0;
        return rows;
    }

    /// <summary>Adds a row; answers its number.</summary>
    public int Add(FormattableString sql)
    {
        Change(sql);
        return Number($"SELECT last_insert_rowid()");
    }

    /// <summary>Keeps what was changed. Whoever has only read leaves the file open for the next one.</summary>
    public void Commit()
    {
        if (IsChanging) Close();
    }

    /// <summary>Nothing is asked for a while: others may tidy up.</summary>
    public void Close()
    {
        if (isOpen) Known("COMMIT").Run();
        isOpen = false;
        if (IsChanging) KeepLogShort();
        IsChanging = false;
    }

    /// <summary>Forgets what was changed since the last commit. After some failures, a full disk for instance, the file has done so itself.</summary>
    public void Rollback()
    {
        if (isOpen && SQLitePCL.raw.sqlite3_get_autocommit(file.Handle) == 0) Known("ROLLBACK").Run();
        else isFull |= isOpen;
        isOpen = IsChanging = false;
    }

    /// <summary>
    /// The log begins anew only when all of it has been carried over, and while somebody always writes there is always a rest.
    /// That is brought over between two requests: it is short.
    /// </summary>
    void KeepLogShort()
    {
        logged++;
        if (!carrying.IsCompleted) return;
        if (carrying.Result)
        {
            carrying = Task.FromResult(false);
            try { Known(CarryOver).Run(); }
            catch (SqliteException) { } // what was committed is kept, and the log keeps the rest until the next time
        }
        else if (logged >= Soon) (logged, carrying) = (0, Task.Run(CarryOverBeside));
    }

    /// <summary>Brings what lies in the log into the file. That may take the disk a while, and nobody waits for it.</summary>
    /// <returns>The log has become long, and all but a short rest of it is in the file.</returns>
    bool CarryOverBeside()
    {
        try
        {
            using var beside = Connect();
            beside.Open();
            using var command = beside.CreateCommand();
            command.CommandText = CarryOver;
            if (Pages() < Long) return false;
            Pages(); // what came meanwhile
            return true;

            int Pages()
            {
                using var told = command.ExecuteReader();
                return told.Read() ? told.GetInt32(1) : 0;
            }
        }
        catch (SqliteException) { return false; } // the log keeps it until the next time
    }

    /// <summary>The first column of the first row; 0 without one.</summary>
    public int Number(FormattableString sql)
    {
        using var row = Ask(sql);
        return row.Next() ? (int)row.GetDouble(0) : 0;
    }

    public List<T> All<T>(FormattableString sql, Func<Statement, T> read)
    {
        using var row = Ask(sql);
        List<T> all = [];
        while (row.Next()) all.Add(read(row));
        return all;
    }

    public T? First<T>(FormattableString sql, Func<Statement, T> read) where T : class
    {
        using var row = Ask(sql);
        return row.Next() ? read(row) : null;
    }

    public void Dispose()
    {
        carrying.Wait();
        foreach (var statement in prepared.Values) statement.Forget();
        file.Dispose();
    }

    SqliteConnection Connect() => new(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());

    void Begin()
    {
        if (isOpen) return;
        if (isFull) isFull = !HasCarriedOver();
        Known("BEGIN").Run();
        isOpen = true;
    }

    /// <summary>
    /// Whoever makes a little room on a full disk makes it for the file, before the log takes it: once all of the log is carried over, it
    /// begins anew and needs no more than it has.
    /// </summary>
    bool HasCarriedOver()
    {
        try
        {
            using var told = Known(CarryOver);
            return told.Next() && told.GetInt32(1) == told.GetInt32(2);
        }
        catch (SqliteException) { return false; }
    }

    /// <summary>Whatever stands in the braces of a statement travels beside it and can never become a part of it.</summary>
    Statement Ask(FormattableString sql)
    {
        Begin();
        var statement = Known(sql.Format, sql.ArgumentCount);
        if (statement.IsBusy) throw new InvalidOperationException("This is asked while its last answer is still being read: " + sql.Format);
        for (int i = 0; i < sql.ArgumentCount; i++) statement.Bind(i + 1, sql.GetArgument(i));
        return statement;
    }

    /// <summary>A statement that is read once and asked again and again.</summary>
    Statement Known(string text, int arguments = 0) => prepared.TryGetValue(text, out var known) ? known
        : prepared[text] = new(file.Handle!, string.Format(
            System.Globalization.CultureInfo.InvariantCulture, text, [.. Enumerable.Range(1, arguments).Select(i => $"?{i}")]));

    void Execute(string sql)
    {
        using var command = file.CreateCommand();
#pragma warning disable CA2100 // the text is the program's own
        command.CommandText = sql;
#pragma warning restore CA2100
        command.ExecuteNonQuery();
    }
}
