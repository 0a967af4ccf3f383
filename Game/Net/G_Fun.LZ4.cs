/*
 * Turns text into Base64 and back. Two little-endian 32-bit counts, the text's UTF-8 bytes and the
 * payload's bytes, stand before the payload. No flag marks compression: the reader infers it from
 * a payload shorter than the text, so both methods must keep the same comparison.
 */
using System.Buffers.Binary;
using System.Text;
using K4os.Compression.LZ4;

namespace Varnok;

/// <summary>
/// Texts as a server packs them: Base64 of both lengths and an LZ4 block, or of the text itself when that is shorter.
/// </summary>
public sealed partial class G_Fun
{
    const int LengthsBytes = 8, MostTextBytes = 64 << 20;

    public static string CompressToBufferLZ4(string s)
    {
        byte[] text = Encoding.UTF8.GetBytes(s), packed = new byte[LZ4Codec.MaximumOutputSize(text.Length)];
        int length = text.Length == 0 ? 0 : LZ4Codec.Encode(text, packed, LZ4Level.L00_FAST);
        // A tie is stored plain, since the reader takes equal counts as plain text.
        ReadOnlySpan<byte> payload = length < text.Length ? packed.AsSpan(0, length) : text;
        byte[] blob = new byte[LengthsBytes + payload.Length];
        BinaryPrimitives.WriteInt32LittleEndian(blob, text.Length);
        BinaryPrimitives.WriteInt32LittleEndian(blob.AsSpan(4), payload.Length);
        payload.CopyTo(blob.AsSpan(LengthsBytes));
        return Convert.ToBase64String(blob);
    }

    public static string DecompressBufferLZ4(string s)
    {
        byte[] blob = Convert.FromBase64String(s);
        if (blob.Length < LengthsBytes)
            throw new InvalidDataException("This is no packed text: its lengths are missing.");
        // Read unsigned, a negative count becomes huge and fails the checks below: -1 reads as
        // 4294967295. They run before the cast and the allocation.
        uint length = BinaryPrimitives.ReadUInt32LittleEndian(blob), packed = BinaryPrimitives.ReadUInt32LittleEndian(blob.AsSpan(4));
        if (length > MostTextBytes) throw new InvalidDataException($"A packed text of {length} bytes is not accepted.");
        if (packed > blob.Length - LengthsBytes) throw new InvalidDataException("The packed text is cut off.");
        var payload = blob.AsSpan(LengthsBytes, (int)packed);
        if (packed >= length) return Encoding.UTF8.GetString(payload);
        byte[] text = new byte[length];
        // Decode returns a negative number on failure, so this catches both broken and short
        // blocks.
        if (LZ4Codec.Decode(payload, text) != text.Length)
            throw new InvalidDataException("The packed text is damaged.");
        return Encoding.UTF8.GetString(text);
    }
}
