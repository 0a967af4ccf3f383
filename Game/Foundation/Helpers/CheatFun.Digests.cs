using System.Security.Cryptography;
using System.Text;

namespace Varnok;

// Digests tell a whole file from a bent one. They are no protection against somebody who wants to change it.
public static partial class CheatFun
{
    const int DigestLength = 32;
    const string BeforeDigest = "\n//"; // to whoever reads the text it is a remark

    /// <summary>The digest (MD5) of some bytes, as 32 capital hexadecimal digits.</summary>
    public static string MD5Buffer(ReadOnlySpan<byte> bytes) => Convert.ToHexString(MD5.HashData(bytes));

    /// <summary>A text with its digest behind it.</summary>
    public static string AddMD5(string text)
    {
        text += BeforeDigest;
        return text + MD5Buffer(Encoding.UTF8.GetBytes(text));
    }

    /// <summary>Is it as it was written? A text without a digest has nothing to say against itself.</summary>
    public static bool CheckMD5(ReadOnlySpan<byte> text)
    {
        if (text.Length < DigestLength + BeforeDigest.Length) return true;
        var content = text[..^DigestLength];
        return !content.EndsWith(Encoding.UTF8.GetBytes(BeforeDigest)) || text[^DigestLength..].SequenceEqual(Encoding.ASCII.GetBytes(MD5Buffer(content)));
    }
}
