using static Varnok.Art.Sounds.Instruments;

namespace Varnok.Art.Sounds;

/// <summary>Every sound of the game by its name, and how loud its loudest moment is. Interface sounds stay far below the music.</summary>
public static class Soundbook
{
    /// <summary>Music begins with a breath, so that the loop closes in silence.</summary>
    const double Upbeat = 0.2;

    const double Interface = 0.24, Music = 0.72;

    public static readonly (string Name, double Peak, Func<Sound> Make)[] All =
    [
        ("菜单1", Interface, Tap), ("弹窗", Interface, Unroll), ("关闭", Interface * 0.8, RollUp), ("下一年", 0.5, YearBell),
        ("成功", 0.34, Success), ("失败", 0.3, Failure), ("不可", Interface * 0.8, Refusal), ("剑击", 0.26, Blade), ("法术", 0.28, Spell),
        ("家", Music, Home), ("酒馆", Music, Tavern), ("险地", Music * 0.9, Danger), ("终局", Music, Ending),
    ];

    /// <summary>Makes all of them, side by side.</summary>
    public static void Make(string folder)
    {
        Directory.CreateDirectory(folder);
        Parallel.ForEach(All, sound => sound.Make().Save(Path.Combine(folder, sound.Name + ".wav"), sound.Peak));
    }

    /// <summary>A small wooden clapper.</summary>
    static Sound Tap() => new Sound(0.09).Add(0, 1, Wood(1180, 0.06, 0.5, 1));

    /// <summary>A paper scroll let go: a rush, then a light tap.</summary>
    static Sound Unroll() => new Sound(0.42)
        .Add(0, 1, Breath(0.3, 900, 6500, x => Math.Pow(Math.Sin(Math.PI * Math.Pow(x, 0.6)), 2), 2))
        .Add(0.25, 0.28, Wood(620, 0.08, 0.4, 3));

    /// <summary>The same scroll rolled up: lower and shorter.</summary>
    static Sound RollUp() => new Sound(0.26).Add(0, 1, Breath(0.22, 500, 3600, x => Math.Pow(Math.Sin(Math.PI * Math.Pow(x, 1.5)), 2), 4));

    /// <summary>The great bell, far away: the only long sound.</summary>
    static Sound YearBell() => new Sound(2.6).Add(0, 1, Bell(98, 2.6, 0.82)).Add(0, 0.12, Breath(0.3, 60, 700, x => 1 - x, 5)).Room(0.5);

    /// <summary>Two rising notes.</summary>
    static Sound Success() => new Sound(1.5).Add(0, 0.8, String(392, 1.2, 0.35, 6)).Add(0.16, 1, String(587.3, 1.3, 0.3, 7)).Room(0.5);

    /// <summary>The lid falls on the cauldron.</summary>
    static Sound Failure() => new Sound(0.8).Add(0, 1, Wood(132, 0.4, 0.5, 8)).Add(0.13, 0.45, Wood(118, 0.35, 0.3, 9)).Add(0.21, 0.2, Wood(126, 0.3, 0.2, 10)).Room(0.3);

    /// <summary>A fingertip on a closed box.</summary>
    static Sound Refusal() => new Sound(0.16).Add(0, 1, Wood(240, 0.12, 0.15, 11));

    /// <summary>A blade through the air, and what it meets.</summary>
    static Sound Blade() => new Sound(0.6)
        .Add(0, 0.7, Breath(0.14, 1400, 7000, x => Math.Pow(Math.Sin(Math.PI * Math.Pow(x, 1.6)), 2), 12))
        .Add(0.09, 0.5, Wood(310, 0.12, 0.5, 13)).Add(0.09, 0.3, Bell(1180, 0.45, 0.7)).Room(0.2);

    /// <summary>A drop spreads in water: a soft rush and one low string.</summary>
    static Sound Spell() => new Sound(1)
        .Add(0, 0.8, Breath(0.5, 240, 2600, x => Math.Pow(1 - x, 2) * Math.Min(1, x * 12), 14))
        .Add(0.02, 0.7, String(196, 0.9, 0.6, 15)).Room(0.45);

    /// <summary>Evenings at the old alchemy room: a zither with much silence, and wind.</summary>
    static Sound Home()
    {
        const string melody = """
            5, - - 6, | 1 - - - | 0 0 2 1 | 6, - - - | 0 0 0 0 | 5, 6, 1 2 | 3~ - - - | - 0 2 1 | 2 - - - | 0 0 0 0 |
            5 - - 3 | 2 - 1 - | 6, - - - | 0 0 1 6, | 5, - - - | - 0 0 0 | 1 2 3 5 | 6~ - - - | 5 3 2 - | 3 - - - | 0 0 0 0 |
            2 - - 1 | 6, - 5, - | 1 - - - | - 0 0 0
            """;
        const string ground = """
            1,, - - - | - - - - | 0 0 0 0 | 6,, - - - | - - 0 0 | 1,, - - - | - - - - | 0 0 0 0 | 5,, - - - | - 0 0 0 |
            1,, - - - | 5,, - - - | 6,, - - - | 0 0 0 0 | 1,, - - - | - - 0 0 | 1,, - - - | 6,, - - - | 0 0 0 0 | 5,, - - - | 0 0 0 0 |
            5,, - - - | 0 0 0 0 | (1,,.5,,) - - - | - - 0 0
            """;
        return Compose(0.72, 261.6, melody, ground, 0.45, 1);
    }

    /// <summary>The tavern by the river: quicker fingers, and somebody beats time on the table.</summary>
    static Sound Tavern()
    {
        const string melody = """
            3 5 6 - | 5 3 2 - | 1 2 3 5 | 2 - - 0 | 3 5 6 1' | 6 5 3 - | 2 3 2 1 | 6, - - 0 |
            1 1 2 3 | 5 - 3 - | 6 5 3 2 | 3 - - 0 | 5 6 1' 6 | 5 3 2 - | 1 6, 5, 6, | 1 - - 0 |
            0 0 3 5 | 6 - 5 3 | 0 0 2 3 | 5 - 3 2 | 1 2 3 2 | 1 6, 5, - | 6, 1 2 3 | 1 - - 0
            """;
        const string ground = """
            1, 0 5, 0 | 1, 0 5, 0 | 6,, 0 3, 0 | 5,, 0 2, 0 | 1, 0 5, 0 | 6,, 0 3, 0 | 5,, 0 2, 0 | 6,, 0 0 0 |
            1, 0 5, 0 | 1, 0 5, 0 | 6,, 0 3, 0 | 6,, 0 3, 0 | 1, 0 5, 0 | 5,, 0 2, 0 | 6,, 0 5,, 0 | 1, 0 0 0 |
            1, 0 5, 0 | 6,, 0 3, 0 | 5,, 0 2, 0 | 1, 0 5, 0 | 6,, 0 3, 0 | 5,, 0 2, 0 | 5,, 0 5,, 0 | 1, 0 0 0
            """;
        const string table = "0 0 1 0 | 0 0 1 0 | 0 0 1 0 | 0 0 1 1";
        var sound = Compose(0.36, 293.7, melody, ground, 0.3, 0.35);
        var tune = new Tune(0.36, 180);
        for (int i = 0; i < 6; i++) tune.Play(sound, table, 0.09, (tone, _, n, _) => Wood(tone, 0.12, 0.4, n), i * 16 * 0.36 + Upbeat);
        return sound;
    }

    /// <summary>A gorge at night: low strings, a far bell, and wind that does not mean well.</summary>
    static Sound Danger()
    {
        const string melody = """
            6,, - - - | 0 0 0 6, | 5,~ - - - | 0 0 0 0 | 6,, - - - | 0 0 1 6, | 3, - - - | 0 0 0 0 |
            6,, - - 6,, | 0 0 2 1 | 6,~ - - - | - 0 0 0 | 3,, - - - | 0 0 5, 3, | 6,, - - - | 0 0 0 0
            """;
        var sound = Compose(0.62, 220, melody, "6,, - - - | - - - - | 5,, - - - | - - - - | 6,, - - - | - - - - | 3,, - - - | - - - - | 6,, - - - | - - - - | 2,, - - - | - - - - | 3,, - - - | - - - - | 6,, - - - | - - - -", 0.6, 1.8);
        return sound.Add(9.9, 0.2, Bell(146, 5, 0.7)).Add(29.7, 0.16, Bell(130, 5, 0.7));
    }

    /// <summary>The last night: the evening tune once more, slower, and a flute that answers.</summary>
    static Sound Ending()
    {
        const string melody = """
            5, - - 6, | 1 - - - | 0 0 2 1 | 6, - - - | 0 0 0 0 | 5, 6, 1 2 | 3 - - - | 0 0 2 1 | 1 - - - | 0 0 0 0 | 0 0 0 0 | 0 0 0 0 |
            (1,.5,.3) - - - | 0 0 0 0 | (6,,.3,.1) - - - | 0 0 0 0 | (5,,.2,.5,) - - - | (1,.5,.1) - - - | - - 0 0 | 0 0 0 0
            """;
        const string flute = """
            0 0 0 0 | 0 0 0 0 | 0 0 0 0 | 0 0 0 0 | 0 0 0 0 | 0 0 0 0 | 0 0 0 0 | 0 0 0 0 | 0 0 0 0 | 5 - - 6 | 1' - - - | 0 0 2' 1' |
            6 - - - | 5 - 3 - | 2 - - - | 3 - 5 - | 2 - - 1 | 1 - - - | - - 0 0 | 0 0 0 0
            """;
        var sound = Compose(0.86, 233.1, melody, "1,, - - - | - - - - | 0 0 0 0 | 6,, - - - | - - 0 0 | 1,, - - - | - - - - | 0 0 0 0 | 1,, - - - | - - - - | 6,, - - - | - - - -", 0.5, 1);
        new Tune(0.86, 466.2).Play(sound, flute, 0.11, (tone, length, n, _) => Flute(tone, length * 0.96, n), Upbeat);
        return sound;
    }

    static Sound Compose(double beat, double keynote, string melody, string ground, double softness, double wind)
    {
        var tune = new Tune(beat, keynote);
        var sound = new Sound(Tune.Beats(melody) * beat, isLoop: true);
        tune.Play(sound, ground, 0.55, (tone, length, n, slide) => String(tone, Math.Max(3.2, length), 0.75, n + 500), Upbeat);
        tune.Play(sound, melody, 0.6, (tone, length, n, slide) => String(tone, Math.Clamp(length * 1.6, 1.6, 4.5), softness, n, slide ? 0.059 : 0), Upbeat);
        sound.Room(0.42);
        // gusts overlap, so that the air never stops and has no seam either
        double length = sound.Length / (double)Sound.Rate;
        for (double at = 0, i = 0; at < length - 1; at += 5.5, i++)
            sound.Add(at, 0.05 * wind, Breath(11, 110, 480 + i * 37 % 300, x => Math.Pow(Math.Sin(Math.PI * x), 2), 900 + (int)i));
        return sound.Settle();
    }
}
