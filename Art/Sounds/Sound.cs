using System.Buffers.Binary;
using System.Text;

namespace Varnok.Art.Sounds;

/// <summary>
/// One sound being made. Everything is added into a ring: what rings on past the end goes on at the start, so that
/// music which loops has no seam. Short sounds are as long as their echo.
/// </summary>
public sealed class Sound(double seconds, bool isLoop = false)
{
    public const int Rate = 32000;

    readonly float[] samples = new float[(int)(seconds * Rate)];

    public int Length => samples.Length;
    public bool IsLoop => isLoop;

    /// <summary>Adds a wave that begins at a moment.</summary>
    public Sound Add(double at, double gain, ReadOnlySpan<float> wave)
    {
        int from = (int)(at * Rate);
        for (int i = 0; i < wave.Length; i++)
        {
            int place = from + i;
            if (place >= samples.Length) { if (!isLoop) break; place %= samples.Length; }
            samples[place] += (float)gain * wave[i];
        }
        return this;
    }

    /// <summary>A room around it: four echoes of different lengths, darker each time.</summary>
    public Sound Room(double share)
    {
        var dry = (float[])samples.Clone();
        foreach (var (delay, gain) in new[] { (0.043, 0.7), (0.071, 0.55), (0.113, 0.45), (0.187, 0.32), (0.289, 0.2) })
        {
            int steps = (int)(delay * Rate);
            float soft = 0;
            for (int i = 0; i < dry.Length; i++)
            {
                int from = i - steps;
                if (from < 0) { if (!isLoop) continue; from += dry.Length; }
                soft += 0.35f * (dry[from] - soft);
                samples[i] += (float)(share * gain) * soft;
            }
        }
        return this;
    }

    /// <summary>Rounds off the loudest plucks, so that the quiet tones between them are heard.</summary>
    public Sound Settle()
    {
        float usual = MathF.Sqrt(samples.Average(sample => sample * sample)) * 6;
        for (int i = 0; i < samples.Length; i++) samples[i] = usual * MathF.Tanh(samples[i] / usual);
        return this;
    }

    /// <summary>Sets the loudest moment and writes the file; refuses what would click or clip.</summary>
    public void Save(string file, double peak)
    {
        float loudest = samples.Max(Math.Abs);
        if (loudest == 0) throw new InvalidDataException($"{file} is silent.");
        float scale = (float)peak / loudest;
        if (!isLoop) Fade(0.004, 0.02);
        else if (Math.Abs(samples[0] - samples[^1]) * scale > 0.06) throw new InvalidDataException($"{file} jumps where it begins anew.");

        var bytes = new byte[44 + samples.Length * 2];
        void Text(int at, string text) => Encoding.ASCII.GetBytes(text, bytes.AsSpan(at));
        void Int(int at, int value) => BinaryPrimitives.WriteInt32LittleEndian(bytes.AsSpan(at), value);
        void Short(int at, int value) => BinaryPrimitives.WriteInt16LittleEndian(bytes.AsSpan(at), (short)value);
        Text(0, "RIFF"); Int(4, bytes.Length - 8); Text(8, "WAVEfmt "); Int(16, 16);
        Short(20, 1); Short(22, 1); Int(24, Rate); Int(28, Rate * 2); Short(32, 2); Short(34, 16);
        Text(36, "data"); Int(40, samples.Length * 2);
        for (int i = 0; i < samples.Length; i++) Short(44 + i * 2, (int)MathF.Round(samples[i] * scale * short.MaxValue));
        File.WriteAllBytes(file, bytes);
    }

    void Fade(double intro, double outro)
    {
        int first = (int)(intro * Rate), last = (int)(outro * Rate);
        for (int i = 0; i < first && i < samples.Length; i++) samples[i] *= i / (float)first;
        for (int i = 0; i < last && i < samples.Length; i++) samples[^(i + 1)] *= i / (float)last;
    }
}
