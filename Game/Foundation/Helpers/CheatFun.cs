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
        byte[] text = Encoding.UTF8.GetBytes(encryptString);
        return Convert.ToBase64String(Of(encryptKey, vector).Hide.TransformFinalBlock(text, 0, text.Length));
    }

    /// <summary>The text again, or an empty one when key, vector or text are wrong.</summary>
    public static string AES_Decrypt(string decryptString, string decryptKey, ReadOnlySpan<byte> vector)
    {
        try
        {
            byte[] hidden = Convert.FromBase64String(decryptString);
            return Encoding.UTF8.GetString(Of(decryptKey, vector).Show.TransformFinalBlock(hidden, 0, hidden.Length));
        }
        catch (Exception problem) when (problem is FormatException or CryptographicException or ArgumentException)
        {
            known = null; // it may have stopped halfway
            return "";
        }
    }

    sealed record Cipher(string Key, byte[] Vector, ICryptoTransform Hide, ICryptoTransform Show);

    [ThreadStatic] static Cipher? known;

    /// <summary>Who speaks does so again and again with the same key: each thread keeps what it has prepared.</summary>
    static Cipher Of(string key, ReadOnlySpan<byte> vector)
    {
        if (known != null && known.Key == key && vector.SequenceEqual(known.Vector)) return known;
        using var aes = Create(key);
        aes.IV = vector.ToArray();
        return known = new(key, aes.IV, aes.CreateEncryptor(), aes.CreateDecryptor());
    }

    static Aes Create(string key)
    {
        var aes = Aes.Create();
        aes.Key = Encoding.UTF8.GetBytes((key.Length > KeyLength ? key[..KeyLength] : key).PadRight(KeyLength));
        return aes;
    }
}
