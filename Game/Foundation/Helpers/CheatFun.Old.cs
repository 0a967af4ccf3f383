using System.Security.Cryptography;
using System.Text;

namespace Varnok;

// Ciphers and digests that are weak by today's measure. They read what others wrote; the game writes nothing with them.
#pragma warning disable CA5350, CA5351
public static partial class CheatFun
{
    const int DesKey = 8, MD5Length = 32;

    /// <summary>A text hidden with DES, or nothing when text, key or vector are wrong.</summary>
    public static string? DesDecrypt(string strText, string sDecrKey, ReadOnlySpan<byte> vector)
    {
        try { return Encoding.UTF8.GetString(Des(Convert.FromBase64String(strText), sDecrKey, vector)); }
        catch (Exception problem) when (IsWrong(problem)) { return null; }
    }

    /// <summary>Writes what a file says that was hidden with DES. A wrong one changes nothing.</summary>
    public static void DesDecryptFile(string m_InFilePath, string m_OutFilePath, string sDecrKey, ReadOnlySpan<byte> vector)
    {
        try { SaveFiles.Write(m_OutFilePath, Des(File.ReadAllBytes(m_InFilePath), sDecrKey, vector)); }
        catch (Exception problem) when (IsWrong(problem)) { G_Fun.Log($"{m_InFilePath} was not read. {problem.Message}"); }
    }

    static byte[] Des(byte[] hidden, string key, ReadOnlySpan<byte> vector)
    {
        using var des = DES.Create();
        des.Key = Encoding.UTF8.GetBytes(key[..DesKey]);
        return des.DecryptCbc(hidden, vector);
    }

    /// <summary>A text hidden with RSA, or nothing. The key is written as XML.</summary>
    public static string? DecryptByRSA(string ciphertext, string privateKey)
    {
        try
        {
            using var rsa = RSA.Create();
            rsa.FromXmlString(privateKey);
            return Encoding.Unicode.GetString(rsa.Decrypt(Convert.FromBase64String(ciphertext), RSAEncryptionPadding.Pkcs1));
        }
        catch (Exception problem) when (IsWrong(problem) || problem is System.Xml.XmlException) { return null; }
    }

    /// <summary>RC4 over letters instead of bytes.</summary>
    public static string DecryptRC4wq(string str, string ckey)
    {
        int[] state = [.. Enumerable.Range(0, 256)];
        for (int i = 0, j = 0; i < state.Length; i++)
        {
            j = (j + state[i] + ckey[i % ckey.Length]) % state.Length;
            (state[i], state[j]) = (state[j], state[i]);
        }
        int at = 0, other = 0;
        return string.Concat(str.Select(letter =>
        {
            at = (at + 1) % state.Length;
            other = (other + state[at]) % state.Length;
            (state[at], state[other]) = (state[other], state[at]);
            return (char)(letter ^ state[(state[at] + state[other]) % state.Length]);
        }));
    }

    /// <summary>The digest (MD5) of a text, in small letters.</summary>
    public static string GetMD5_32(string input) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(input)));

    /// <summary>Does the digest at a file's end belong to what stands before it?</summary>
    public static bool CheckMD5(string path)
    {
        try
        {
            byte[] file = File.ReadAllBytes(path);
            return file.Length >= MD5Length && Convert.ToHexString(MD5.HashData(file.AsSpan(..^MD5Length))) == Encoding.ASCII.GetString(file, file.Length - MD5Length, MD5Length);
        }
        catch (Exception problem) when (IsWrong(problem)) { return false; }
    }
}
