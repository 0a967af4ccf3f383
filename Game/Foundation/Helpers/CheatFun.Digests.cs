using System.Text;

namespace Varnok;

// Digests tell a whole file from a bent one. They are no protection against somebody who wants to change it.
public static partial class CheatFun
{
    const int DigestLength = 64;
    const string BeforeDigest = "\n//"; // to whoever reads the text it is a remark

    static string DigestOf(ReadOnlySpan<byte> bytes) => Convert.ToHexString(System.Security.Cryptography.SHA256.HashData(bytes));

    /// <summary>A text with its digest behind it.</summary>
    public static string AddDigest(string text)
    {
        text += BeforeDigest;
        return text + DigestOf(Encoding.UTF8.GetBytes(text));
    }

    /// <summary>Is it as it was written? A text without a digest has nothing to say against itself.</summary>
    public static bool CheckDigest(ReadOnlySpan<byte> text)
    {
        if (text.Length < DigestLength + BeforeDigest.Length) return true;
        var content = text[..^DigestLength];
        return !content.EndsWith(Encoding.UTF8.GetBytes(BeforeDigest))
            || text[^DigestLength..].SequenceEqual(Encoding.ASCII.GetBytes(DigestOf(content)));
    }
}
