namespace Varnok.Art.Sounds;

/// <summary>What the game's sounds are made of: strings, bells, wood, wind and paper.</summary>
public static class Instruments
{
    const int Rate = Sound.Rate;

    /// <summary>A plucked string: a burst of noise goes round in a loop as long as the tone and loses its edges.</summary>
    /// <param name="frequency">Tone in hertz.</param>
    /// <param name="seconds">How long it may ring.</param>
    /// <param name="softness">0 is a nail on silk, 1 a fingertip.</param>
    /// <param name="seed">Two plucks never sound quite alike.</param>
    /// <param name="slide">The left hand presses after the pluck: the tone rises by this share.</param>
    public static float[] String(double frequency, double seconds, double softness, int seed, double slide = 0)
    {
        var noise = new Random(seed);
        var wave = new float[(int)(seconds * Rate)];
        // the loop is a whole number of samples long; an all-pass filter adds the missing part, or the tone would be out of tune
        double period = Rate / frequency - 0.5;
        var loop = new float[(int)(period - 0.5)];
        double rest = period - loop.Length;
        float tuning = (float)((1 - rest) / (1 + rest)), keep = (float)Math.Pow(0.001, 1 / (frequency * Math.Clamp(1100 / frequency, 1.8, 7)));
        float bright = (float)(0.42 - 0.34 * softness), before = 0, into = 0, outOf = 0, first = 0, second = 0;
        var burst = new float[loop.Length];
        for (int i = 0; i < burst.Length; i++) burst[i] = (float)(noise.NextDouble() * 2 - 1);
        for (int i = 0; i < 2 * loop.Length; i++) // the second round ends as it began: a loop without a step
        {
            first += bright * (burst[i % loop.Length] - first);
            second += bright * (first - second);
            loop[i % loop.Length] = second;
        }
        float middle = loop.Average();
        for (int i = 0; i < loop.Length; i++) loop[i] -= middle;
        float strength = 0.35f / MathF.Sqrt(loop.Average(sample => sample * sample) + 1e-9f); // soft plucks are as loud as hard ones
        for (int i = 0; i < loop.Length; i++) loop[i] *= strength;
        before = into = outOf = loop[^1]; // as if it had always been swinging
        for (int i = 0; i < wave.Length; i++)
        {
            ref float place = ref loop[i % loop.Length];
            float now = place, soft = keep * 0.5f * (now + before);
            before = now;
            outOf = tuning * (soft - outOf) + into;
            into = soft;
            place = outOf;
            wave[i] = now * Math.Min(1, i / 60f); // the finger leaves the string, it does not snap
        }
        return Decay(slide == 0 ? wave : Press(wave, slide), seconds * 0.8);
    }

    /// <summary>The left hand presses the ringing string: its tone slides up and stays there.</summary>
    static float[] Press(float[] wave, double slide)
    {
        var pressed = new float[wave.Length];
        double read = 0;
        for (int i = 0; i < pressed.Length && read < wave.Length - 1; i++)
        {
            int at = (int)read;
            float part = (float)(read - at);
            pressed[i] = wave[at] * (1 - part) + wave[at + 1] * part;
            read += 1 + slide * Math.Clamp((i / (double)Rate - 0.15) / 0.12, 0, 1);
        }
        return pressed;
    }

    /// <summary>A bronze bell: partials that do not fit together, the high ones gone first.</summary>
    public static float[] Bell(double frequency, double seconds, double brightness = 1)
    {
        (double Ratio, double Gain, double Life)[] partials = [(0.5, 0.5, 1), (1, 1, 0.85), (1.19, 0.5, 0.7), (1.5, 0.3, 0.5), (2, 0.45, 0.45), (2.74, 0.25, 0.28), (3.76, 0.16, 0.18), (5.2, 0.1, 0.1)];
        var wave = new float[(int)(seconds * Rate)];
        foreach (var (ratio, gain, life) in partials)
            for (int i = 0; i < wave.Length; i++)
            {
                double t = i / (double)Rate, beat = 1 + 0.12 * Math.Sin(t * 4.1 * ratio);
                wave[i] += (float)(gain * Math.Pow(brightness, ratio) * beat * Math.Exp(-t * 5 / (seconds * life)) * Math.Sin(2 * Math.PI * frequency * ratio * t));
            }
        return wave;
    }

    /// <summary>A wooden clapper or a lid: a short tone with a knock before it.</summary>
    public static float[] Wood(double frequency, double seconds, double knock, int seed)
    {
        var noise = new Random(seed);
        var wave = new float[(int)(seconds * Rate)];
        for (int i = 0; i < wave.Length; i++)
        {
            double t = i / (double)Rate, body = Math.Exp(-t * 7 / seconds);
            wave[i] = (float)(body * (Math.Sin(2 * Math.PI * frequency * t) + 0.4 * Math.Sin(2 * Math.PI * frequency * 2.76 * t) * Math.Exp(-t * 90))
                + knock * (noise.NextDouble() * 2 - 1) * Math.Exp(-t * 260));
        }
        return wave;
    }

    /// <summary>Air or paper: noise between two borders that swells and sinks. The borders may wander.</summary>
    public static float[] Breath(double seconds, double low, double high, Func<double, double> swell, int seed)
    {
        var noise = new Random(seed);
        var wave = new float[(int)(seconds * Rate)];
        float below = 0, above = 0;
        float openLow = (float)(1 - Math.Exp(-2 * Math.PI * low / Rate)), openHigh = (float)(1 - Math.Exp(-2 * Math.PI * high / Rate));
        for (int i = 0; i < wave.Length; i++)
        {
            float raw = (float)(noise.NextDouble() * 2 - 1);
            above += openHigh * (raw - above);
            below += openLow * (above - below);
            wave[i] = (above - below) * (float)swell(i / (double)wave.Length);
        }
        return wave;
    }

    /// <summary>A bamboo flute: breath around a pure tone that trembles once it stands.</summary>
    public static float[] Flute(double frequency, double seconds, int seed)
    {
        var air = Breath(seconds, frequency * 0.8, frequency * 2.2, _ => 1, seed);
        var wave = new float[air.Length];
        double phase = 0;
        for (int i = 0; i < wave.Length; i++)
        {
            double t = i / (double)Rate, tremble = 1 + 0.006 * Math.Sin(2 * Math.PI * 4.6 * t) * Math.Clamp(t / 0.6, 0, 1);
            phase += 2 * Math.PI * frequency * tremble / Rate;
            double shape = Math.Clamp(t / 0.09, 0, 1) * Math.Clamp((seconds - t) / 0.28, 0, 1);
            wave[i] = (float)(shape * (Math.Sin(phase) + 0.22 * Math.Sin(2 * phase) + 0.08 * Math.Sin(3 * phase) + 0.5 * air[i]));
        }
        return wave;
    }

    static float[] Decay(float[] wave, double seconds)
    {
        int tail = (int)Math.Min(wave.Length, 0.15 * Rate);
        for (int i = 0; i < wave.Length; i++) wave[i] *= (float)Math.Exp(-i / (double)Rate * 2.2 / seconds);
        for (int i = 0; i < tail; i++) wave[^(i + 1)] *= i / (float)tail;
        return wave;
    }
}
