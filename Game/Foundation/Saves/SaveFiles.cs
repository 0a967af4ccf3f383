using System.Text;
using Newtonsoft.Json;

namespace Varnok;

/// <summary>
/// Files that a player must never lose. A new text takes the old one's place only when it is complete, and what cannot
/// be read is put aside, not written over.
/// </summary>
public static partial class SaveFiles
{
    /// <summary>More than a hundred lives: whatever is that large was not written by the game.</summary>
    const long MostBytes = 100_000_000;

    static readonly UTF8Encoding utf8 = new(encoderShouldEmitUTF8Identifier: false);

    /// <summary>Writes a file whole or not at all.</summary>
    public static void Write(string path, string text) => Write(path, writer => writer.Write(text));

    /// <inheritdoc cref="Write(string, string)"/>
    public static void Write(string path, byte[] data) => Write(path, (Stream file) => file.Write(data));

    /// <inheritdoc cref="Write(string, string)"/>
    public static void Write(string path, Action<TextWriter> write) => Write(path, (Stream file) =>
    {
        using var writer = new StreamWriter(file, utf8, 1 << 16, leaveOpen: true);
        write(writer);
    });

    /// <summary>Writes a file that nobody but this user can read.</summary>
    public static void WriteSecret(string path, byte[] data) => Write(path, file => file.Write(data), isSecret: true);

    static void Write(string path, Action<Stream> write, bool isSecret = false)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        string unfinished = path + ".new";
        var how = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write, Share = FileShare.None, BufferSize = 1 << 16 };
        if (isSecret && !OperatingSystem.IsWindows())
            how.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        var file = new FileStream(unfinished, how); // where another program is writing just now, its half is its own
        try
        {
            using (file)
            {
                write(file);
                file.Flush(flushToDisk: true);
            }
            File.Move(unfinished, path, overwrite: true);
        }
        catch (IOException)
        {
            File.Delete(unfinished); // on a full disk the half of it would only make matters worse
            throw;
        }
    }

    /// <summary>The file's text, or an empty one without a file.</summary>
    public static string Read(string path)
    {
        if (!File.Exists(path)) return "";
        using var file = OpenText(path);
        return file.ReadToEnd();
    }

    /// <summary>Opens a file of the player's, unless it is too large to be one.</summary>
    public static StreamReader OpenText(string path)
    {
        var file = File.OpenText(path);
        if (file.BaseStream.Length <= MostBytes) return file;
        file.Dispose();
        throw new IOException($"{path} is far too large to be a file of this game.");
    }

    /// <summary>Is it the file's fault, or the disk's, that it can't be read?</summary>
    public static bool IsUnreadable(Exception problem) =>
        problem is IOException or UnauthorizedAccessException or JsonException;

    /// <summary>Is there no room left on the disk? Windows has its own number for that.</summary>
    public static bool IsFull(Exception problem) => problem is IOException { HResult: var code } && (code & 0xFFFF) is 28 or 112;

    /// <summary>Keeps an unreadable file under a name of its own, which it answers.</summary>
    public static string PutAside(string path)
    {
        string aside = $"{path}.{DateTime.Now:yyyyMMdd-HHmmss}.bad";
        for (int i = 2; File.Exists(aside); i++) aside = $"{path}.{DateTime.Now:yyyyMMdd-HHmmss}-{i}.bad";
        File.Move(path, aside);
        return aside;
    }
}
