using Avalonia;
using Avalonia.Media.Imaging;
using Avalonia.Platform;
using SkiaSharp;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Explore;

/// <summary>
/// Paints the ground of any map while the game runs. Call it on a worker; the answer is one opaque bitmap.
/// </summary>
public static partial class Ground
{
    /// <summary>From one cell of a map to the next, and from the outermost cells to the rim.</summary>
    public const double CellWide = 220, CellTall = 190, Rim = 400;

    static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "Art/土");

    /// <param name="name">The map's name, as its table's file ends (2_1): the seed.</param>
    /// <param name="spots">Its places.</param>
    /// <param name="paths">The ways between them.</param>
    /// <param name="mood">How it feels; without one its places tell.</param>
    /// <param name="scale">Pixels for a unit of the map, at most <see cref="GroundPiece.Baked"/>.</param>
    /// <param name="extent">How far the land reaches; as far as the places need it when not given.</param>
    public static Bitmap Paint(string name, IReadOnlyCollection<MapSpot> spots, IEnumerable<((int X, int Y) From, (int X, int Y) To)> paths,
        GroundMood? mood = null, double scale = 1, Extent? extent = null)
    {
        mood ??= GroundMood.Of(name, spots);
        var pieces = Aside.Run(() => GroundPiece.Load(Folder, [.. mood.Sowings.Select(sowing => sowing.Kinds), .. Extras(mood)]));
        using var file = SKImage.FromEncodedData(Path.Combine(Folder, "纸.jpg")); // kept until the sheet is read: it would be collected under the reader's hands
        using var sheet = file.ToRasterImage(true);
        var plan = new GroundPlan(name, spots, paths, extent ?? Extent.Of([.. spots.Select(spot => (spot.X, spot.Y))]));
        var (random, paper) = (plan.Random, mood.Papers[plan.Turn % mood.Papers.Length]);
        bool isBridged = plan.Places.Any(place => GroundPlan.IsCrossing(place.Name));
        if (mood.Water != null && (isBridged || random.Next(10) < (mood.Name == "城" ? 3 : 8)))
            plan.Flow(isBridged ? 96 : mood.Name is "野" ? 60 : mood.Name is "村" ? 80 : 48);
        Arrange(plan, mood, pieces.Result);
        foreach (var sowing in mood.Sowings)
            if (random.NextDouble() < sowing.Chance && (sowing.Word == "" || sowing.Word.Any(plan.Words.Contains)))
                plan.Sow(sowing, pieces.Result[sowing.Kinds]);

        var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(new SKRect(0, 0, plan.Width, plan.Height));
        Spread(canvas, plan, mood, paper);
        if (plan.River.Count > 2)
            River(canvas, plan, plan.Words.Contains('墨') && mood.Name == "城" ? ["#7d8a92", "#2b2d38"] : mood.Water!);
        using (var grain = new SKPaint { BlendMode = SKBlendMode.Modulate })
        {
            canvas.Save();
            canvas.Scale((float)(1 / scale)); // pixel upon pixel is quickest
            for (int y = 0; y < plan.Height * scale; y += sheet.Height) for (int x = 0; x < plan.Width * scale; x += sheet.Width) canvas.DrawImage(sheet, x, y, grain);
            canvas.Restore();
        }
        var gone = pieces.Result.Where(kind => mood.Gone.Contains(kind.Key)).SelectMany(kind => kind.Value).ToHashSet();
        foreach (var (put, isFlat) in plan.Flat.Select(put => (put, true)).Concat(plan.Standing.OrderBy(put => put.Foot).Select(put => (put, false))))
        {
            if (gone.Contains(put.Piece)) continue;
            var box = SKRect.Create(put.X - put.Piece.Width * put.Scale / 2, put.Foot - put.Piece.Height * put.Scale, put.Piece.Width * put.Scale, put.Piece.Height * put.Scale);
            if (mood.IsSnowy) canvas.SaveLayer(box, null);
            canvas.DrawImage(put.Piece.Picture, box, new SKSamplingOptions(SKFilterMode.Linear));
            if (!mood.IsSnowy) continue;
            Snow(canvas, box, isFlat);
            canvas.Restore();
        }
        using var picture = recorder.EndRecording();
        var answer = Develop(picture, (int)(plan.Width * scale), (int)(plan.Height * scale), (float)scale);
        foreach (var piece in pieces.Result.Values.SelectMany(variants => variants)) piece.Picture.Dispose();
        return answer;
    }

    /// <summary>Snow lies on top, and thins out towards the foot; on the ground it lies evenly.</summary>
    static void Snow(SKCanvas canvas, SKRect on, bool isFlat)
    {
        using var snow = new SKPaint
        {
            BlendMode = SKBlendMode.SrcATop,
            Color = Colour("#f4f8fa", isFlat ? 0.5 : 1),
            Shader = isFlat ? null : SKShader.CreateLinearGradient(new(0, on.Top), new(0, on.Bottom),
                [Colour("#ffffff", 0.82), Colour("#f4f8fa", 0.5), Colour("#e6eef2", 0.12)], [0, 0.32f, 0.7f], SKShaderTileMode.Clamp),
        };
        canvas.DrawRect(on, snow);
    }

    /// <summary>Every core paints a strip.</summary>
    static Bitmap Develop(SKPicture picture, int width, int height, float scale)
    {
        using var sheet = new SKBitmap(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul));
        int strips = Math.Clamp(Environment.ProcessorCount, 1, 8) * 2, tall = (height + strips - 1) / strips;
        var (pixels, rowBytes) = (sheet.GetPixels(), sheet.RowBytes);
        Parallel.For(0, strips, i =>
        {
            int top = i * tall, rows = Math.Min(tall, height - top);
            if (rows <= 0) return;
            using var surface = SKSurface.Create(new SKImageInfo(width, rows, SKColorType.Bgra8888, SKAlphaType.Premul), pixels + top * rowBytes, rowBytes);
            surface.Canvas.Translate(0, -top);
            surface.Canvas.Scale(scale);
            surface.Canvas.DrawPicture(picture);
        });
        return new Bitmap(PixelFormat.Bgra8888, AlphaFormat.Opaque, pixels, new PixelSize(width, height), new Vector(96, 96), rowBytes);
    }

    static SKColor Colour(string colour, double opacity = 1) => SKColor.Parse(colour).WithAlpha((byte)(opacity * 255));
}
