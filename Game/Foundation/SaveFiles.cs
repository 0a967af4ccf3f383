using System.Text;

namespace Varnok;

/// <summary>
/// Files that a player must never lose. A new text takes the old one's place only when it is complete, and what cannot
/// be read is put aside, not written over.
/// </summary>
public static class SaveFiles
{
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

    static void Write(string path, Action<Stream> write)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        string unfinished = path + ".new";
        using (var file = new FileStream(unfinished, FileMode.Create, FileAccess.Write, FileShare.None, 1 << 16))
        {
            write(file);
            file.Flush(flushToDisk: true);
        }
        File.Move(unfinished, path, overwrite: true);
    }

    /// <summary>The file's text, or an empty one without a file.</summary>
    public static string Read(string path) => File.Exists(path) ? File.ReadAllText(path) : "";

    /// <summary>Keeps an unreadable file under a name of its own, which it answers.</summary>
    public static string PutAside(string path)
    {
        string aside = $"{path}.{DateTime.Now:yyyyMMdd-HHmmss}.bad";
        for (int i = 2; File.Exists(aside); i++) aside = $"{path}.{DateTime.Now:yyyyMMdd-HHmmss}-{i}.bad";
        File.Move(path, aside);
        return aside;
    }
}
