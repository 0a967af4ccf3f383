namespace Varnok.Art.Sounds;

/// <summary>
/// Music written in numbers, as a player of the zither writes it: 1 2 3 5 6 are the five tones, a comma behind a number is
/// an octave lower, an apostrophe an octave higher, a dash holds the tone for another beat, 0 is silence, ~ lets the left hand
/// press the string after the pluck, (1, 5, 1) plucks together.
/// </summary>
public sealed class Tune(double beat, double keynote)
{
    static readonly Dictionary<char, int> Halftones = new() { ['1'] = 0, ['2'] = 2, ['3'] = 4, ['4'] = 5, ['5'] = 7, ['6'] = 9, ['7'] = 11 };

    public double Beat => beat;

    public static int Beats(string score) => Tokens(score).Length;

    /// <summary>Plays the score into the sound; the instrument gets a tone, its length in seconds and its number.</summary>
    public void Play(Sound sound, string score, double gain, Func<double, double, int, bool, float[]> instrument, double late = 0)
    {
        var tokens = Tokens(score);
        for (int i = 0; i < tokens.Length; i++)
        {
            if (tokens[i] is "-" or "0") continue;
            int held = 1;
            while (i + held < tokens.Length && tokens[i + held] == "-") held++;
            var tones = tokens[i].Trim('(', ')').Split('.', StringSplitOptions.RemoveEmptyEntries);
            // a hand is never a clock: a little late, a little softer
            double human = (i * 7919 % 13 - 6) * 0.003, strength = 0.82 + i * 104729 % 19 / 100.0;
            for (int k = 0; k < tones.Length; k++)
                sound.Add(Math.Max(0, i * beat + human + late + k * 0.035), gain * strength / Math.Sqrt(tones.Length), instrument(Frequency(tones[k]), held * beat, i * 31 + k, tones[k].Contains('~')));
        }
    }

    double Frequency(string tone)
    {
        int octave = tone.Count(c => c == '\'') - tone.Count(c => c == ',');
        return keynote * Math.Pow(2, octave + Halftones[tone[0]] / 12.0);
    }

    static string[] Tokens(string score) => score.Split([' ', '\n', '|', '\r'], StringSplitOptions.RemoveEmptyEntries);
}
