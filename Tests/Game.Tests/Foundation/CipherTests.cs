/*
 * Holds CheatFun to fixed results, to RSA as .NET encrypts it and to its own file encryption. The
 * test framework builds a new instance for each case, so a case gets its own temporary folder and
 * an open session before its body runs, and Dispose deletes the folder with the files written
 * there.
 */
using System.Security.Cryptography;
using System.Text;

namespace Varnok.Tests;

/// <summary>What other programs have hidden and signed; the samples come from openssl and from the published ones.</summary>
public sealed class CipherTests : IDisposable
{
    static readonly byte[] vector = [.. Enumerable.Range(0, 16).Select(i => (byte)i)];
    readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public CipherTests() => Session.Open();

    public void Dispose() => Directory.Delete(folder, recursive: true);

    string At(string name) => Path.Combine(folder, name);

    [Fact]
    public void Texts_of_other_programs_are_read()
    {
        const string des = "D3bpE7ODb/tBG23pO2fH/Q==";
        // A DES key has 8 bytes. A longer key text must still work, while one of five characters
        // gives null and not an exception.
        Assert.Equal("丹途百年", CheatFun.DesDecrypt(des, "abcdefgh and more", vector.AsSpan(0, 8)));
        Assert.Null(CheatFun.DesDecrypt(des, "short", vector.AsSpan(0, 8)));
        // Latin1 maps each character to one byte, so the unreadable result can be compared as hex.
        Assert.Equal("BBF316E8D940AF0AD3", Convert.ToHexString(Encoding.Latin1.GetBytes(CheatFun.DecryptRC4wq("Plaintext", "Key"))));
        Assert.Equal("e3c0a7978a0aa3f1167c0934605a8b6a", CheatFun.GetMD5_32("丹途百年"));
        Assert.Equal("NzHoaXiD4Q+o1ZIbez1Z5DSL9fuTFsRvnGyFBe38E2c=", CheatFun.SHA256("丹途百年"));
        using var rsa = RSA.Create(2048);
        string hidden = Convert.ToBase64String(rsa.Encrypt(Encoding.Unicode.GetBytes("丹"), RSAEncryptionPadding.Pkcs1));
        Assert.Equal("丹", CheatFun.DecryptByRSA(hidden, rsa.ToXmlString(includePrivateParameters: true)));
        Assert.Null(CheatFun.DecryptByRSA(hidden, "no key"));
    }

    [Fact]
    public void A_hidden_file_comes_back_whole_and_a_wrong_key_writes_nothing()
    {
        // 5000 bytes are 312 AES blocks of 16 and half a block, so the last one is partial.
        byte[] data = [.. Enumerable.Range(0, 5000).Select(i => (byte)i)];
        File.WriteAllBytes(At("plain"), data);
        Assert.True(CheatFun.AES_EncryptFile(At("plain"), At("hidden"), "abcdef", vector));
        Assert.False(CheatFun.AES_DecryptFile(At("hidden"), At("wrong"), "abcdeg", vector));
        Assert.False(File.Exists(At("wrong")));
        Assert.True(CheatFun.AES_DecryptFile(At("hidden"), At("back"), "abcdef", vector));
        Assert.Equal(data, File.ReadAllBytes(At("back")));
    }

    /// <summary>
    /// The digest is the MD5 of the text before it, here of "abc". Three characters alone cannot
    /// hold its 32 digits.
    /// </summary>
    [Theory]
    [InlineData("abc900150983CD24FB0D6963F7D28E17F72", true)]
    [InlineData("abd900150983CD24FB0D6963F7D28E17F72", false)]
    [InlineData("abc", false)]
    public void A_digest_at_its_end_tells_a_whole_file(string text, bool isWhole)
    {
        File.WriteAllText(At("file"), text);
        Assert.Equal(isWhole, CheatFun.CheckMD5(At("file")));
    }
}
