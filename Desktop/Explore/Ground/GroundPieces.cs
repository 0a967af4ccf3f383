using SkiaSharp;

namespace Varnok.Desktop.Explore;

/// <summary>
/// One baked thing. It stands on the middle of its lower edge; where it is thick, nothing else may stand.
/// </summary>
public sealed class GroundPiece
{
    /// <summary>Pieces are baked this much larger than the map's units.</summary>
    public const float Baked = 1.34f;
    public const int Step = 10;

    public SKImage Picture { get; }
    public float Width { get; }
    public float Height { get; }
    /// <summary>Thick places, from the middle of the lower edge.</summary>
    public (short X, short Y)[] Body { get; }

    GroundPiece(string file)
    {
        using var bitmap = SKBitmap.Decode(file);
        bitmap.SetImmutable();
        Picture = SKImage.FromBitmap(bitmap);
        (Width, Height) = (bitmap.Width / Baked, bitmap.Height / Baked);
        var pixels = bitmap.GetPixelSpan();
        var body = new List<(short, short)>();
        for (int y = Step / 2; y < Height; y += Step)
            for (int x = Step / 2; x < Width; x += Step)
                if (pixels[(int)(y * Baked) * bitmap.RowBytes + (int)(x * Baked) * 4 + 3] > 120)
                    body.Add(((short)(x - Width / 2), (short)(y - Height)));
        Body = [.. body];
    }

    /// <summary>
    /// All variants of every kind; read side by side, for the ground that is being laid and no longer.
    /// </summary>
    public static Dictionary<string, GroundPiece[]> Load(string folder, IEnumerable<string> kinds)
    {
        var files = kinds.Distinct()
            .SelectMany(kind => Enumerable.Range(1, 9).Select(i => (kind, i, File: Path.Combine(folder, kind + i + ".webp"))))
            .Where(entry => File.Exists(entry.File)).ToArray();
        var pieces = new GroundPiece[files.Length];
        Parallel.For(0, files.Length, i => pieces[i] = new GroundPiece(files[i].File));
        return files.Select((entry, i) => (entry.kind, Piece: pieces[i])).GroupBy(entry => entry.kind)
            .ToDictionary(group => group.Key, group => group.Select(entry => entry.Piece).ToArray());
    }
}
