using System.Security.Cryptography;
using System.Text;

namespace Varnok;

/// <summary>
/// Hides what travels to a game server. Keys and vector come from the configuration; none is built in.
/// </summary>
public static partial class CheatFun
{
    const int KeyLength = 32;

    /// <summary>Encrypts a text (AES, CBC) and gives it as Base64.</summary>
    public static string AES_Encrypt(string encryptString, string encryptKey, ReadOnlySpan<byte> vector)
    {
        var aes = Of(encryptKey);
        return Convert.ToBase64String(aes.EncryptCbc(Encoding.UTF8.GetBytes(encryptString), vector));
    }

    /// <summary>The text again, or an empty one when key, vector or text are wrong.</summary>
    public static string AES_Decrypt(string decryptString, string decryptKey, ReadOnlySpan<byte> vector)
    {
        try
        {
            var aes = Of(decryptKey);
            return Encoding.UTF8.GetString(aes.DecryptCbc(Convert.FromBase64String(decryptString), vector));
        }
        catch (Exception problem) when (problem is FormatException or CryptographicException or ArgumentException)
        {
            return "";
        }
    }

    [ThreadStatic] static Aes? known;
    [ThreadStatic] static string? knownKey;

    /// <summary>Who speaks does so again and again with the same key: each thread keeps the one that it has prepared.</summary>
    static Aes Of(string key)
    {
        if (knownKey != key) (known, knownKey) = (Create(key), key);
        return known!;
    }

    static Aes Create(string key)
    {
        var aes = Aes.Create();
        aes.Key = Encoding.UTF8.GetBytes((key.Length > KeyLength ? key[..KeyLength] : key).PadRight(KeyLength));
        return aes;
    }
}
