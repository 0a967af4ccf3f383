namespace Varnok;

/// <summary>Helpers that every room uses (G = game, Fun = functions), one file for each purpose.</summary>
public sealed partial class G_Fun
{
    /// <summary>Writes a line to the game's log.</summary>
    public static void Log(string? _s) => GameLog.Current.Write(_s);

    /// <summary>Writes an object's text form to the game's log.</summary>
    public static void Print(object? go) => GameLog.Current.Write(go?.ToString());
}
