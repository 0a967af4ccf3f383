using SkiaSharp;

namespace Varnok.Art;

/// <summary>The game's seal as a folder shows it: one file with a picture for each size.</summary>
static class ProgramIcon
{
    static readonly int[] Sizes = [16, 32, 48, 256];

    public static void Write(string picture, string file)
    {
        if (File.Exists(file) && File.GetLastWriteTimeUtc(file) >= File.GetLastWriteTimeUtc(picture)) return;
        using var seal = SKBitmap.Decode(picture);
        var pictures = Sizes.Select(size => Resize(seal, size)).ToList();
        using var writer = new BinaryWriter(File.Create(file));
        writer.Write([0, 0, 1, 0, (byte)Sizes.Length, 0]);
        int offset = 6 + 16 * Sizes.Length;
        for (int i = 0; i < Sizes.Length; i++)
        {
            byte side = (byte)Sizes[i]; // 256 is written as 0
            writer.Write([side, side, 0, 0, 1, 0, 32, 0]);
            writer.Write(pictures[i].Length);
            writer.Write(offset);
            offset += pictures[i].Length;
        }
        foreach (var bytes in pictures) writer.Write(bytes);
    }

    static byte[] Resize(SKBitmap seal, int size)
    {
        using var small = seal.Resize(new SKImageInfo(size, size), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return small.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }
}
