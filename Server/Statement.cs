using System.Globalization;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Varnok.Server;

/// <summary>
/// A question that the file has understood. While it is answered it is also the row that was reached. Whoever has heard enough disposes
/// of it, and it can be asked again.
/// </summary>
sealed class Statement : IDisposable
{
    readonly sqlite3 file;
    readonly sqlite3_stmt prepared;
    Dictionary<string, int>? columns;

    public Statement(sqlite3 file, string text)
    {
        this.file = file;
        SqliteException.ThrowExceptionForRC(raw.sqlite3_prepare_v2(file, text, out prepared), file);
    }

    /// <param name="place">Its place in the question, from 1.</param>
    /// <param name="value">A text, a number, bytes, yes or no, or nothing.</param>
    public void Bind(int place, object? value) => SqliteException.ThrowExceptionForRC(value switch
    {
        null => raw.sqlite3_bind_null(prepared, place),
        string text => raw.sqlite3_bind_text(prepared, place, text),
        byte[] bytes => raw.sqlite3_bind_blob(prepared, place, bytes),
        double part => raw.sqlite3_bind_double(prepared, place, part),
        _ => raw.sqlite3_bind_int64(prepared, place, Convert.ToInt64(value, CultureInfo.InvariantCulture)),
    }, file);

    /// <summary>Goes on to the next row, if there is one.</summary>
    public bool Next()
    {
        int told = raw.sqlite3_step(prepared);
        if (told == raw.SQLITE_ROW) return true;
        try { SqliteException.ThrowExceptionForRC(told, file); }
        finally { Dispose(); }
        return false;
    }

    /// <summary>Does what it says; answers how many rows it has changed.</summary>
    public int Run()
    {
        while (Next()) { }
        return raw.sqlite3_changes(file);
    }

    public void Dispose() => raw.sqlite3_reset(prepared);

    /// <summary>Its last answer is still being read.</summary>
    public bool IsBusy => raw.sqlite3_stmt_busy(prepared) != 0;

    /// <summary>It is never asked again.</summary>
    public void Forget() => prepared.Dispose();

    public bool IsDBNull(int column) => raw.sqlite3_column_type(prepared, column) == raw.SQLITE_NULL;
    public int GetInt32(int column) => (int)raw.sqlite3_column_int64(prepared, column);
    public double GetDouble(int column) => raw.sqlite3_column_double(prepared, column);
    public string GetString(int column) => Text(column)!;
    public byte[] GetBytes(int column) => raw.sqlite3_column_blob(prepared, column).ToArray();
    public string? Text(int column) => raw.sqlite3_column_text(prepared, column).utf8_to_string();

    // By their names: whoever adds a column moves no other.

    public string? Text(string column) => Text(Of(column));
    public int Int(string column) => GetInt32(Of(column));
    public double Real(string column) => GetDouble(Of(column));
    public bool Has(string column) => !IsDBNull(Of(column));

    int Of(string name) => (columns ??= Enumerable.Range(0, raw.sqlite3_column_count(prepared))
        .ToDictionary(i => raw.sqlite3_column_name(prepared, i).utf8_to_string()))[name];
}
