/*
 * Packs and unpacks byte arrays in memory; the file and text methods only wrap that pair.
 * CompressLZMA writes a head in front of the packed data, and DecompressLZMA relies on that head
 * for the decoder's settings and the size of its result. Both sides must therefore agree on its
 * layout. No state is kept between calls.
 */
using System.Buffers.Binary;
using System.Text;
using SharpCompress.Compressors.LZMA;

namespace Varnok;

/// <summary>LZMA in its stand-alone form: 5 bytes of properties, 8 of length, then the data.</summary>
public sealed partial class G_Fun
{
    const int HeaderLength = 13;

    /// <summary>Nothing the game packs is larger; a file that claims more is broken or means harm.</summary>
    const long MostBytes = 256 << 20;

    public static void CompressFileLZMA(string inFile, string outFile) =>
        SaveFiles.Write(outFile, CompressLZMA(File.ReadAllBytes(inFile)));

    public static void DecompressFileLZMA(string inFile, string outFile) =>
        SaveFiles.Write(outFile, DecompressLZMA(File.ReadAllBytes(inFile)));

    /// <summary>Expands a text that travelled as Base64.</summary>
    public static string DecompressStringLZMA(string s) =>
        Encoding.UTF8.GetString(DecompressLZMA(Convert.FromBase64String(s)));

    public static byte[] CompressLZMA(byte[] data)
    {
        using var packed = new MemoryStream();
        using var result = new MemoryStream();
        // No end marker is written (false), so the length in the head tells where the data stop.
        // Closing the encoder flushes its last bytes, hence packed is copied only after this
        // block.
        using (var encoder = LzmaStream.Create(new LzmaEncoderProperties(false, 1 << 22), false, packed))
        {
            encoder.Write(data);
            result.Write(encoder.Properties);
        }
        Span<byte> length = stackalloc byte[8];
        BinaryPrimitives.WriteInt64LittleEndian(length, data.LongLength);
        result.Write(length);
        packed.WriteTo(result);
        return result.ToArray();
    }

    public static byte[] DecompressLZMA(byte[] blob)
    {
        if (blob.Length < HeaderLength) throw new InvalidDataException("This is no LZMA data: its head is missing.");
        long length = BinaryPrimitives.ReadInt64LittleEndian(blob.AsSpan(5));
        // Checked before the array is made, since the number comes from the blob itself.
        if (length is < 0 or > MostBytes)
            throw new InvalidDataException($"LZMA data of {length} bytes are not accepted.");
        byte[] data = new byte[length];
        if (length == 0) return data;
        using var packed = new MemoryStream(blob, HeaderLength, blob.Length - HeaderLength);
        using var decoder = LzmaStream.Create(blob[..5], packed, packed.Length, length);
        // Fills the whole array or throws EndOfStreamException when the data end early, so no
        // half-filled result is returned.
        decoder.ReadExactly(data);
        return data;
    }
}
