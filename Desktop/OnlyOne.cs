namespace Varnok.Desktop;

/// <summary>
/// Two games on one save would write over each other: the first one keeps the folder until it ends, however it ends.
/// </summary>
static class OnlyOne
{
    public const string AlreadyPlayed = "这份存档正在另一个窗口里玩着，谁也没有动它。\n先关掉那一个，再开这一个。";

    static readonly List<FileStream> held = [];

    /// <summary>Takes the folder's saves for this program; false when another one plays them.</summary>
    public static bool Take(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            held.Add(new FileStream(Path.Combine(folder, "playing"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
            return true;
        }
        catch (IOException problem) when (problem is not (DirectoryNotFoundException or PathTooLongException))
        {
            return !File.Exists(Path.Combine(folder, "playing")); // a full disk is no second game
        }
        catch (UnauthorizedAccessException) { return true; } // neither game can write there
    }

    /// <summary>The end of the program does the same.</summary>
    public static void Release()
    {
        foreach (var file in held) file.Dispose();
        held.Clear();
    }
}
