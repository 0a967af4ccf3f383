using System.Runtime.InteropServices;
using SkiaSharp;

namespace Varnok.Art;

/// <summary>What the brush leaves on raw paper (宣纸): edges that waver, pigment that settles in grains, fibres that show through.
/// It works on the finished pixels, so that every place of the game is painted on the same sheet.</summary>
public static class RicePaper
{
    const int Side = 1024;

    static readonly Lazy<float[]> WaverX = new(() => Weave(22, 22, 3, 1)), WaverY = new(() => Weave(22, 22, 3, 2));
    static readonly Lazy<float[]> Pigment = new(() => Settled()), Fibre = new(() => Weave(26, 256, 3, 4)), Blot = new(() => Weave(5, 5, 4, 5)), Speck = new(() => Weave(512, 512, 1, 6));

    /// <summary>Smooth noise that repeats without a seam, about -1..1.</summary>
    static float[] Weave(int across, int down, int octaves, int seed)
    {
        var sheet = new float[Side * Side];
        float strength = 0.6f;
        for (int octave = 0; octave < octaves && Math.Max(across, down) <= Side; octave++, across *= 2, down *= 2, strength *= 0.55f)
        {
            var random = new Random(seed * 100 + octave);
            var knots = new float[across * down];
            for (int i = 0; i < knots.Length; i++) knots[i] = random.NextSingle() * 2 - 1;
            int columns = across, rows = down;
            float power = strength;
            Parallel.For(0, Side, y =>
            {
                float v = y * rows / (float)Side, ty = v - (int)v;
                int top = (int)v * columns, bottom = ((int)v + 1) % rows * columns;
                ty = ty * ty * (3 - 2 * ty);
                for (int x = 0; x < Side; x++)
                {
                    float u = x * columns / (float)Side, tx = u - (int)u;
                    int left = (int)u, right = (left + 1) % columns;
                    tx = tx * tx * (3 - 2 * tx);
                    float a = knots[top + left] + (knots[top + right] - knots[top + left]) * tx, b = knots[bottom + left] + (knots[bottom + right] - knots[bottom + left]) * tx;
                    sheet[y * Side + x] += (a + (b - a) * ty) * power;
                }
            });
        }
        return sheet;
    }

    /// <summary>Grains of pigment: scattered at random, then drawn together by the water, some more than others.</summary>
    static float[] Settled()
    {
        var random = new Random(3);
        var fine = new float[Side * Side];
        for (int i = 0; i < fine.Length; i++) fine[i] = random.NextSingle() * 2 - 1;
        fine = Drift(Drift(fine, 1), 1);
        var coarse = Drift(Drift(fine, 3), 4);
        for (int i = 0; i < fine.Length; i++) fine[i] = fine[i] * 2.2f + coarse[i] * 5;
        return fine;
    }

    /// <summary>The mean of the neighbours within a reach, first along the rows, then along the columns; the sheet has no edges.</summary>
    static float[] Drift(float[] sheet, int reach)
    {
        foreach (int step in (ReadOnlySpan<int>)[1, Side])
        {
            var from = sheet;
            var to = new float[from.Length];
            Parallel.For(0, Side, y =>
            {
                for (int x = 0; x < Side; x++)
                {
                    float sum = 0;
                    for (int k = -reach; k <= reach; k++)
                        sum += step == 1 ? from[y * Side + ((x + k) & (Side - 1))] : from[((y + k) & (Side - 1)) * Side + x];
                    to[y * Side + x] = sum / (reach * 2 + 1);
                }
            });
            sheet = to;
        }
        return sheet;
    }

    public static void Settle(SKBitmap bitmap, float scale)
    {
        int width = bitmap.Width, height = bitmap.Height;
        var pixels = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        var wet = pixels.ToArray();
        float[] wx = WaverX.Value, wy = WaverY.Value, pigment = Pigment.Value, fibre = Fibre.Value, blot = Blot.Value, speck = Speck.Value;
        float reach = 2.1f * scale;
        for (int y = 0; y < height; y++)
        {
            int row = (y & (Side - 1)) * Side;
            for (int x = 0; x < width; x++)
            {
                int n = row + (x & (Side - 1));
                float sx = Math.Clamp(x + wx[n] * reach, 0, width - 1.01f), sy = Math.Clamp(y + wy[n] * reach, 0, height - 1.01f);
                int ix = (int)sx, iy = (int)sy, at = iy * width + ix;
                uint tx = (uint)((sx - ix) * 256), ty = (uint)((sy - iy) * 256);
                uint a = wet[at], b = wet[Math.Min(at + 1, wet.Length - 1)], c = wet[Math.Min(at + width, wet.Length - 1)], d = wet[Math.Min(at + width + 1, wet.Length - 1)];
                float one = Channel(a, b, c, d, 0, tx, ty), two = Channel(a, b, c, d, 8, tx, ty), three = Channel(a, b, c, d, 16, tx, ty);
                float depth = 1 - (one + two + two + three) / 1020;
                // settled ink is uneven in itself; bare paper only shows its fibres, warm, because they are brown
                float ink = pigment[n] * Math.Clamp(depth * 0.5f - 0.07f, 0, 0.17f), paper = fibre[n] * 0.016f + blot[n] * 0.012f + speck[n] * 0.018f;
                pixels[y * width + x] = 0xff000000 | Tone(one * (1 + ink + paper * 1.5f)) | Tone(two * (1 + ink + paper)) << 8 | Tone(three * (1 + ink + paper * 0.7f)) << 16;
            }
        }
    }

    static float Channel(uint a, uint b, uint c, uint d, int shift, uint tx, uint ty)
    {
        uint top = (a >> shift & 255) * (256 - tx) + (b >> shift & 255) * tx, bottom = (c >> shift & 255) * (256 - tx) + (d >> shift & 255) * tx;
        return (top * (256 - ty) + bottom * ty) / 65536f;
    }

    static uint Tone(float value) => (uint)Math.Clamp(value + 0.5f, 0, 255);
}
