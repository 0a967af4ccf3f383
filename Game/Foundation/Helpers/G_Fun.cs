namespace Varnok;

/// <summary>Helpers that every room uses (G = game, Fun = functions), one file for each purpose.</summary>
public sealed partial class G_Fun
{
    /// <summary>Writes a line to the game's log.</summary>
    public static void Log(string? _s, int _type = 0) => GameLog.Current.Write(_s);

    /// <summary>Writes an object's text form to the game's log.</summary>
    public static void Print(object? go) => GameLog.Current.Write(go?.ToString());

    /// <summary>Writes an object's JSON to the game's log.</summary>
    public static void PrintObject(object? go) =>
        GameLog.Current.Write(getObToJosn(go, Newtonsoft.Json.Formatting.Indented));

    /// <summary>The text of a table file, by its key below the tables' folder.</summary>
    public static string? readFile(string filePath, bool isAllowNull = false) => Manage.getFile(filePath, isAllowNull);
}
