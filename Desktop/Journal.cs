namespace Varnok.Desktop;

/// <summary>
/// Notes what went wrong: on the console, and for those who started without one in log.txt beside the saves.
/// </summary>
static class Journal
{
    const int MostNotes = 500, MostBytes = 200_000;
    static readonly Lock guard = new();
    static string? file;
    static string last = "";
    static int notes;
    static readonly HashSet<string> faults = [];

    /// <summary>
    /// From now on the notes go into this folder too, behind those of earlier starts: whoever opens the game again after it has
    /// broken off still finds out why.
    /// </summary>
    public static void Open(string folder)
    {
        lock (guard) file = Path.Combine(folder, "log.txt");
        Keep(() =>
        {
            if (new FileInfo(file) is { Exists: true, Length: > MostBytes }) File.Move(file, Path.Combine(folder, "log-before.txt"), overwrite: true);
        });
    }

    public static void Write(string note)
    {
        lock (guard)
        {
            if (note == last || notes == MostNotes) return; // a fault that comes with every picture is one fault
            (last, notes) = (note, notes + 1);
            Console.Error.WriteLine(note);
            if (file == null) return;
            Keep(() =>
            {
                Directory.CreateDirectory(Path.GetDirectoryName(file)!);
                File.AppendAllText(file, $"{DateTime.Now:yyyy-MM-dd HH:mm:ss} {note}{Environment.NewLine}");
            });
        }
    }

    /// <summary>Something has failed. What returns sixty times a second counts once.</summary>
    public static void Count(Exception problem)
    {
        string fault = problem.ToString();
        Write(fault);
        lock (guard) if (!faults.Add(fault)) return;
        if (Session.IsOpen) ManageSetting.GI().AddErrorTimes();
    }

    static void Keep(Action write)
    {
        try { write(); }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException) { } // the console has it
    }
}
