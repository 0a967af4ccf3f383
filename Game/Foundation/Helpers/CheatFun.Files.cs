using System.Security.Cryptography;
using System.Text;

namespace Varnok;

// Whole files, hidden with the same key as texts, and the plain forms in which secrets travel.
public static partial class CheatFun
{
    /// <summary>Writes a file that only the key reads; false when one of them can't be used.</summary>
    public static bool AES_EncryptFile(string InputFile, string OutputFile, string key, ReadOnlySpan<byte> vector) =>
        Turn(InputFile, OutputFile, key, vector, isHiding: true);

    /// <summary>Writes what a hidden file says; false when file, key or vector are wrong.</summary>
    public static bool AES_DecryptFile(string InputFile, string OutputFile, string key, ReadOnlySpan<byte> vector) =>
        Turn(InputFile, OutputFile, key, vector, isHiding: false);

    static bool Turn(string from, string to, string key, ReadOnlySpan<byte> vector, bool isHiding)
    {
        try
        {
            using var aes = Create(key);
            byte[] data = File.ReadAllBytes(from);
            SaveFiles.Write(to, isHiding ? aes.EncryptCbc(data, vector) : aes.DecryptCbc(data, vector));
            return true;
        }
        catch (Exception problem) when (IsWrong(problem)) { return false; }
    }

    /// <summary>The digest (SHA-256) of a text, as Base64.</summary>
    public static string SHA256(string str) => Convert.ToBase64String(System.Security.Cryptography.SHA256.HashData(Encoding.UTF8.GetBytes(str)));

    public static string Base64Encrypt(string str) => Convert.ToBase64String(Encoding.UTF8.GetBytes(str));

    public static string Base64Decrypt(string str) => Encoding.UTF8.GetString(Convert.FromBase64String(str));

    /// <summary>Is it the text's fault, the key's or the file's?</summary>
    static bool IsWrong(Exception problem) =>
        problem is FormatException or CryptographicException or ArgumentException or IOException or UnauthorizedAccessException;
}
