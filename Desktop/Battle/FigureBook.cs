using System.Collections.Concurrent;
using Avalonia;
using Avalonia.Media.Imaging;
using Avalonia.Platform;
using SkiaSharp;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Battle;

/// <summary>A figure in one pose, as large as the window shows it, and where it lies around its feet.</summary>
sealed record PaintedFigure(Bitmap Picture, Rect Place);

/// <summary>
/// The figures of one fight. A body, a pose and what the hand holds become one picture, painted on workers; nothing larger than
/// what is seen stays in memory.
/// </summary>
/// <param name="pixels">For a unit of the page.</param>
sealed class FigureBook(double pixels)
{
    /// <summary>A unit of the drawing on the page, and in its file.</summary>
    const double Scale = 0.36, Baked = 0.8;

    /// <summary>The drawing, its feet, and the room that a blade may need beyond it.</summary>
    const int Wide = 640, Tall = 560, FootX = 320, FootY = 520, Beyond = 60;

    /// <summary>A weapon's size in the drawing, and where on its picture the hilt is.</summary>
    const float Blade = 186, HiltX = 0.246f, HiltY = 0.755f;

    /// <summary>
    /// The leading hand, from the feet, and whither its blade points: degrees from upright, backwards positive.
    /// </summary>
    static readonly Dictionary<BattlePose, (float X, float Y, float Heading)> Grips = new()
    {
        [BattlePose.立] = (-111, -179, -28),
        [BattlePose.击] = (-162, -195, -88),
        [BattlePose.受] = (-99, -281, 24),
        [BattlePose.倒] = (-67, -47, -96),
        [BattlePose.胜] = (-73, -354, 8),
    };

    /// <summary>A child's hands are so much nearer to its feet.</summary>
    const float Child = 0.8f;

    readonly ConcurrentDictionary<(string Body, string Held, BattlePose Pose, bool LooksRight), Lazy<PaintedFigure?>> figures = [];

    public double Pixels => pixels;

    /// <summary>
    /// Begins with the pose in which everybody stands. The others follow, and leave the machine to whatever moves.
    /// </summary>
    public void Prepare(IReadOnlyList<BattleRoleV> fighters) => Aside.Run(() =>
    {
        Parallel.ForEach(fighters, fighter => Get(fighter, BattlePose.立));
        foreach (var pose in Enum.GetValues<BattlePose>()) foreach (var fighter in fighters) Get(fighter, pose);
    });

    public PaintedFigure? Get(BattleRoleV fighter, BattlePose pose)
    {
        var look = FighterLook.Of(fighter);
        return figures.GetOrAdd((look.Body, look.Held, pose, fighter.IsLeft), key => new(() => Paint(key.Body, key.Held, key.Pose, key.LooksRight))).Value;
    }

    PaintedFigure? Paint(string body, string held, BattlePose pose, bool looksRight)
    {
        float size = body is ['男' or '女', '小', ..] ? Child : 1;
        if ((looksRight ? Pictures.FileOf($"身/{body}{pose}右") : null) is { } turned)
            return PaintFile(turned, held, pose, true, size);
        return Pictures.FileOf($"身/{body}{pose}") is { } file ? PaintFile(file, held, pose, false, size) : null;
    }

    /// <summary>
    /// What it holds is the thing's own sign from the bag, laid under the body with the hilt in the hand.
    /// </summary>
    PaintedFigure? PaintFile(string file, string held, BattlePose pose, bool looksRight, float size)
    {
        float scale = (float)(Scale * pixels);
        using var sheet = new SKBitmap(new SKImageInfo((int)((Wide + 2 * Beyond) * scale), (int)((Tall + 2 * Beyond) * scale), SKColorType.Bgra8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(sheet))
        {
            canvas.Scale(scale);
            canvas.Translate(Beyond + FootX, Beyond + FootY);
            if (held.Length > 0 && Pictures.FileOf("物/" + held) is { } weapon)
            {
                var (x, y, heading) = Grips[pose];
                canvas.Save();
                canvas.Scale(looksRight ? -size : size, size);
                canvas.Translate(x, y);
                canvas.RotateDegrees(heading - 45);
                Draw(canvas, weapon, SKRect.Create(-HiltX * Blade, -HiltY * Blade, Blade, Blade), scale);
                canvas.Restore();
            }
            Draw(canvas, file, SKRect.Create(-FootX, -FootY, Wide, Tall), scale);
        }
        return Cut(sheet, scale);
    }

    /// <summary>Reads a picture no larger than it will be.</summary>
    static void Draw(SKCanvas canvas, string file, SKRect place, float scale)
    {
        using var codec = SKCodec.Create(file);
        var size = codec.GetScaledDimensions(Math.Min(1, place.Width * scale / codec.Info.Width));
        using var picture = SKBitmap.Decode(codec, new SKImageInfo(size.Width, size.Height, SKColorType.Bgra8888, SKAlphaType.Premul));
        using var image = SKImage.FromBitmap(picture);
        canvas.DrawImage(image, place, new SKSamplingOptions(SKFilterMode.Linear));
    }

    /// <summary>Cuts off what nobody has painted on.</summary>
    PaintedFigure? Cut(SKBitmap sheet, float scale)
    {
        var ink = sheet.GetPixelSpan();
        int left = sheet.Width, right = -1, top = sheet.Height, foot = -1;
        for (int y = 0; y < sheet.Height; y++)
            for (int x = 0; x < sheet.Width; x++)
                if (ink[y * sheet.RowBytes + x * 4 + 3] > 0) (left, right, top, foot) = (Math.Min(left, x), Math.Max(right, x), Math.Min(top, y), Math.Max(foot, y));
        if (right < 0) return null;
        var size = new PixelSize(right - left + 1, foot - top + 1);
        var picture = new Bitmap(PixelFormat.Bgra8888, AlphaFormat.Premul, sheet.GetPixels() + top * sheet.RowBytes + left * 4, size, new Vector(96, 96), sheet.RowBytes);
        double x0 = left - (Beyond + FootX) * scale, y0 = top - (Beyond + FootY) * scale;
        return new(picture, new Rect(Math.Round(x0) / pixels, Math.Round(y0) / pixels, size.Width / pixels, size.Height / pixels));
    }
}
