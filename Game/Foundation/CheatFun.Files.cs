using System.Security.Cryptography;
using System.Text;

namespace Varnok;

// Whole files: hidden with the key for files, or sealed with a digest at their end. A file is written whole or not at all.
public static partial class CheatFun
{
    const int SealLength = 32;

    /// <summary>Writes the hidden form of a file; false when that fails or no key is configured.</summary>
    public static bool AES_EncryptFile(string InputFile, string OutputFile) =>
        Rewrite(InputFile, OutputFile, (aes, data) => aes.EncryptCbc(data, KV.GI().Vector));

    /// <summary>Writes the readable form again.</summary>
    public static bool AES_DecryptFile(string InputFile, string OutputFile) =>
        Rewrite(InputFile, OutputFile, (aes, data) => aes.DecryptCbc(data, KV.GI().Vector));

    /// <summary>Is the file as it was when it was sealed?</summary>
    public static bool CheckMD5(string path) => Try(() =>
    {
        byte[] data = File.ReadAllBytes(path);
        return data.Length >= SealLength && MD5Buffer(data, 0, data.Length - SealLength) == Encoding.ASCII.GetString(data.AsSpan(data.Length - SealLength));
    });

    /// <summary>Seals a file, unless it already is.</summary>
    public static bool AddMD5(string path) => CheckMD5(path) || Try(() =>
    {
        byte[] data = File.ReadAllBytes(path);
        SaveFiles.Write(path, [.. data, .. Encoding.ASCII.GetBytes(MD5Buffer(data, 0, data.Length))]);
        return true;
    });

#pragma warning disable CA5351 // It finds damage, not forgery.
    public static string MD5Buffer(byte[] MD5File, int index, int count) => Convert.ToHexString(MD5.HashData(MD5File.AsSpan(index, count)));
#pragma warning restore CA5351

    static bool Rewrite(string from, string to, Func<Aes, byte[], byte[]> change) => KV.GI().FileKey.Length > 0 && Try(() =>
    {
        using var aes = Create(KV.GI().FileKey);
        SaveFiles.Write(to, change(aes, File.ReadAllBytes(from)));
        return true;
    });

    static bool Try(Func<bool> work)
    {
        try { return work(); }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException or CryptographicException or ArgumentException) { return false; }
    }
}
