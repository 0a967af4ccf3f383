using System.Collections.Concurrent;
using Avalonia;
using Avalonia.Media;
using Avalonia.Media.Imaging;
using Avalonia.Platform;
using SkiaSharp;

namespace Varnok.Desktop;

/// <summary>
/// A baked picture. It is read from its file as large as it is seen: a landscape takes fifteen megabytes as it was painted, and
/// two in a small window.
/// </summary>
public sealed class Picture : IImage
{
    /// <summary>Bytes of pictures that stay in memory: some twelve pages of a small window.</summary>
    const long Most = 25_000_000;

    static readonly Queue<(Picture Picture, int Width, long Bytes)> Last = [];
    static long held;

    readonly ConcurrentDictionary<int, Lazy<Bitmap>> sizes = [];
    readonly string file;

    public Picture(string file)
    {
        this.file = file;
        using var codec = SKCodec.Create(file) ?? throw new InvalidDataException($"{file} is no picture.");
        Size = new(codec.Info.Width, codec.Info.Height);
    }

    /// <summary>As it was baked.</summary>
    public Size Size { get; }

    /// <param name="width">In pixels. Nothing is larger than it was baked.</param>
    public Bitmap At(double width) =>
        sizes.GetOrAdd(Math.Clamp((int)Math.Round(width), 1, (int)Size.Width), wide => new(() => Read(wide))).Value;

    void IImage.Draw(DrawingContext context, Rect sourceRect, Rect destRect) =>
        context.DrawImage(At(Size.Width), sourceRect, destRect);

    Bitmap Read(int width)
    {
        var size = new PixelSize(width, Math.Max(1, (int)Math.Round(Size.Height * width / Size.Width)));
        using var codec = SKCodec.Create(file);
        if (codec == null) return Nothing(size);
        var alpha = codec.Info.IsOpaque ? SKAlphaType.Opaque : SKAlphaType.Premul;
        var near = codec.GetScaledDimensions((float)(width / Size.Width));
        if (near.Width < width) near = codec.GetScaledDimensions((float)Math.Min(1, width / Size.Width + 0.0624)); // some can only be read in eighths
        using var read = SKBitmap.Decode(codec, new SKImageInfo(near.Width, near.Height, SKColorType.Bgra8888, alpha));
        using var seen = near.Width == size.Width && near.Height == size.Height
            ? read
            : read.Resize(new SKImageInfo(size.Width, size.Height, SKColorType.Bgra8888, alpha), new SKSamplingOptions(SKFilterMode.Linear));
        Keep(width, seen.ByteCount);
        return Seen(seen, codec.Info.IsOpaque ? AlphaFormat.Opaque : AlphaFormat.Premul);
    }

    /// <summary>Whoever lays a new game over one that runs takes its pictures away; the page stays without them.</summary>
    static Bitmap Nothing(PixelSize size)
    {
        using var empty = new SKBitmap(size.Width, size.Height, SKColorType.Bgra8888, SKAlphaType.Premul);
        empty.Erase(SKColors.Transparent);
        return Seen(empty, AlphaFormat.Premul);
    }

    static Bitmap Seen(SKBitmap pixels, AlphaFormat alpha) =>
        new(PixelFormat.Bgra8888, alpha, pixels.GetPixels(), new(pixels.Width, pixels.Height), new Vector(96, 96), pixels.RowBytes);

    /// <summary>Those that were read long ago go; what is on the screen stays there.</summary>
    void Keep(int width, long bytes)
    {
        lock (Last)
        {
            Last.Enqueue((this, width, bytes));
            for (held += bytes; held > Most && Last.Count > 1;)
            {
                var old = Last.Dequeue();
                old.Picture.sizes.TryRemove(old.Width, out _);
                held -= old.Bytes;
            }
        }
    }
}
