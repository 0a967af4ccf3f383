using System.Numerics;
using System.Runtime.InteropServices;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Varnok.Art;

/// <summary>Whatever stands on a stage is cut out of paper: a narrow rim is left around it.</summary>
static partial class Scissors
{
    /// <summary>How soft the edge is, how far the cut follows it, and from where on.</summary>
    const float Softness = 1.6f, Steepness = 8, Least = 0.8f;

    /// <summary>With this a drawing tells the colour of its paper.</summary>
    public const string Mark = "data-paper";

    public static void CutOut(SKBitmap bitmap, string svg, float scale)
    {
        if (Paper().Match(svg) is not { Success: true } paper) return;
        int width = bitmap.Width;
        var pixels = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        var alpha = new float[pixels.Length];
        for (int n = 0; n < pixels.Length; n++) alpha[n] = pixels[n] >> 24;
        float[] edge = Blur(Blur(alpha, 1, Softness * scale), width, Softness * scale);
        uint sheet = (uint)SKPMColor.PreMultiply(SKColor.Parse(paper.Groups[1].Value));
        for (int n = 0; n < pixels.Length; n++)
        {
            float bare = Math.Clamp(edge[n] / 255 * Steepness - Least, 0, 1) * (1 - alpha[n] / 255);
            if (bare == 0) continue;
            uint shown = 0;
            for (int shift = 0; shift < 32; shift += 8)
                shown |= (uint)Math.Min(255, (pixels[n] >> shift & 255) + (sheet >> shift & 255) * bare + 0.5f) << shift;
            pixels[n] = shown;
        }
    }

    [GeneratedRegex($"{Mark}='(#[0-9a-f]+)'")]
    private static partial Regex Paper();

    /// <summary>Spreads the figure along the rows (step 1) or the columns. At the ends of a stage there is nothing to spread.</summary>
    static float[] Blur(float[] sheet, int step, float softness)
    {
        int reach = (int)MathF.Ceiling(softness * 3);
        var weights = Enumerable.Range(-reach, 2 * reach + 1).Select(k => MathF.Exp(-k * k / (2 * softness * softness))).ToArray();
        float all = weights.Sum();
        var blurred = new float[sheet.Length];
        for (int k = -reach; k <= reach; k++)
        {
            float weight = weights[k + reach] / all;
            var from = sheet.AsSpan(Math.Max(0, k * step), sheet.Length - Math.Abs(k * step));
            var to = blurred.AsSpan(Math.Max(0, -k * step), from.Length);
            int i = 0;
            for (; i <= from.Length - Vector<float>.Count; i += Vector<float>.Count)
                (new Vector<float>(to[i..]) + new Vector<float>(from[i..]) * weight).CopyTo(to[i..]);
            for (; i < from.Length; i++) to[i] += from[i] * weight;
        }
        return blurred;
    }
}
