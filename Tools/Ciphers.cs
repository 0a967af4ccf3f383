/*
 * Runs one cipher or hash from the command line and prints its result. Run looks the kind up in
 * kinds, checks the number of arguments against its Needs, opens a session on the folder, and
 * hands the settings and remaining arguments to the kind's function. Each function returns the
 * text to print, or null or an empty text for failure.
 */
namespace Varnok.Tools;

/// <summary>
/// Reads what was hidden, by this game or by others, with the key and the vector that server.json names.
/// </summary>
static class Ciphers
{
    public const string Help = "FOLDER KIND TEXT: reads or hides a text or a file with the key in that folder's server.json";

    /// <summary>Kinds by name, and what each needs.</summary>
    static readonly Dictionary<string, (string Needs, Func<ServerSettings, string[], string?> Run)> kinds = new()
    {
        ["aes"] = ("TEXT", (own, what) => CheatFun.AES_Decrypt(what[0], own.key, own.Vector)),
        ["aes-hide"] = ("TEXT", (own, what) => CheatFun.AES_Encrypt(what[0], own.key, own.Vector)),
        ["aes-file"] = ("FROM TO", (own, what) => Told(CheatFun.AES_DecryptFile(what[0], what[1], own.key, own.Vector))),
        ["aes-hide-file"] = ("FROM TO", (own, what) => Told(CheatFun.AES_EncryptFile(what[0], what[1], own.key, own.Vector))),
        ["des"] = ("TEXT", (own, what) => CheatFun.DesDecrypt(what[0], own.key, own.Vector.AsSpan(0, 8))),
        ["des-file"] = ("FROM TO", (own, what) =>
        {
            // DES works in blocks of 8 bytes, so it takes only the first 8 of the vector; a
            // shorter vector throws.
            CheatFun.DesDecryptFile(what[0], what[1], own.key, own.Vector.AsSpan(0, 8));
            return Told(File.Exists(what[1]));
        }
        ),
        ["rsa"] = ("TEXT KEYFILE", (_, what) => CheatFun.DecryptByRSA(what[0], File.ReadAllText(what[1]))),
        ["rc4"] = ("TEXT", (own, what) => CheatFun.DecryptRC4wq(what[0], own.key)),
        ["base64"] = ("TEXT", (_, what) => CheatFun.Base64Decrypt(what[0])),
        ["base64-hide"] = ("TEXT", (_, what) => CheatFun.Base64Encrypt(what[0])),
        ["sha256"] = ("TEXT", (_, what) => CheatFun.SHA256(what[0])),
        ["md5"] = ("TEXT", (_, what) => CheatFun.GetMD5_32(what[0])),
        ["md5-file"] = ("FILE", (_, what) => Told(CheatFun.CheckMD5(what[0]))),
    };

    /// <summary>
    /// Returns 2 for wrong arguments, 1 for an empty result and 0 otherwise.
    /// </summary>
    public static int Run(string[] args)
    {
        // Needs is both the help text and the count of arguments: "TEXT KEYFILE" asks for two
        // after the kind. Keep one word for each, with single spaces between.
        if (args.Length < 3 || !kinds.TryGetValue(args[1], out var kind) || args.Length - 2 != kind.Needs.Split(' ').Length)
        {
            Console.Error.WriteLine($"Write FOLDER and one of these:\n  {string.Join("\n  ", kinds.Select(known => $"{known.Key} {known.Value.Needs}"))}");
            return 2;
        }
        // The folder is handed over only here, so the session has to be open before the settings
        // are read.
        using var session = Session.Open(new Computer { DataFolder = args[0] });
        string? told = kind.Run(ServerSettings.Read(), args[2..]);
        Console.WriteLine(string.IsNullOrEmpty(told) ? "This key doesn't read it." : told);
        return string.IsNullOrEmpty(told) ? 1 : 0;
    }

    static string? Told(bool isDone) => isDone ? "ok" : null;
}
