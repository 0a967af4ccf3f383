using System.Security.Cryptography;
using System.Text;
using SkiaSharp;
using Svg.Skia;

namespace Varnok.Art;

/// <summary>One picture of the game: its name, its drawing, how much larger than the design it is baked, and how much its edges waver on the paper.</summary>
public sealed record Picture(string Name, Func<string> Svg, float Scale = 2, bool IsOpaque = false, float Waver = 1)
{
    /// <summary>Opaque pictures are full of paper grain: as JPEG they are a tenth of the size.</summary>
    public string File => Name + (IsOpaque ? ".jpg" : ".png");
}

/// <summary>Turns drawings into bitmaps, side by side, and only those that changed since the last time.</summary>
public static class Oven
{
    /// <summary>Raise it when the baking itself changes.</summary>
    const string Recipe = "5";

    public static void Bake(string folder, IReadOnlyList<Picture> pictures)
    {
        Directory.CreateDirectory(folder);
        var index = Path.Combine(folder, "index.txt");
        var before = File.Exists(index) ? File.ReadAllLines(index).ToHashSet() : [];
        var now = new string[pictures.Count];
        int baked = 0;
        Parallel.For(0, pictures.Count, i =>
        {
            var picture = pictures[i];
            var svg = picture.Svg();
            now[i] = $"{picture.File} {Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(Recipe + picture.Scale + picture.Waver + svg)))}";
            var file = Path.Combine(folder, picture.File);
            if (before.Contains(now[i]) && File.Exists(file)) return;
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            Draw(svg, picture, file);
            Interlocked.Increment(ref baked);
        });
        var wanted = pictures.Select(picture => Path.GetFullPath(Path.Combine(folder, picture.File))).Append(Path.GetFullPath(index)).ToHashSet();
        foreach (var old in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
            if (Path.GetExtension(old) is ".png" or ".jpg" && !wanted.Contains(Path.GetFullPath(old))) File.Delete(old);
        File.WriteAllLines(index, now);
        Console.WriteLine($"{baked} of {pictures.Count} pictures drawn");
    }

    static void Draw(string svg, Picture picture, string file)
    {
        using var drawing = new SKSvg();
        var bounds = (drawing.FromSvg(svg) ?? throw new InvalidDataException($"{picture.Name}: the drawing cannot be read")).CullRect;
        using var bitmap = new SKBitmap((int)MathF.Round(bounds.Width * picture.Scale), (int)MathF.Round(bounds.Height * picture.Scale));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear(SKColors.Transparent);
            canvas.Scale(picture.Scale);
            canvas.DrawPicture(drawing.Picture);
        }
        RicePaper.Settle(bitmap, picture.Scale * picture.Waver);
        using var stream = File.Create(file);
        bitmap.Encode(stream, picture.IsOpaque ? SKEncodedImageFormat.Jpeg : SKEncodedImageFormat.Png, 86);
    }
}
