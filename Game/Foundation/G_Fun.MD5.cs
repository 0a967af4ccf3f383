using System.Text;

namespace Varnok;

public sealed partial class G_Fun
{
    /// <summary>The MD5 digest of a text, in small letters.</summary>
    public static string GetMD5(string msg)
    {
        byte[] text = Encoding.UTF8.GetBytes(msg);
        return CheatFun.MD5Buffer(text, 0, text.Length).ToLowerInvariant();
    }
}
