using static Varnok.Art.Woodcut;

namespace Varnok.Art;

/// <summary>What arts strike with when their name says it: a weight, a basket, a shoulder. Each looks to the left, its middle at 0.</summary>
public static partial class Battle
{
    const string Flesh = "#efcfae", Outline = "#8a5a40", Steely = "#7f959c", Shine = "#dfe7e6";

    /// <summary>Those that fall come from above; the others fly.</summary>
    static readonly (string Name, bool Falls, Func<string> Draw)[] Blows =
    [
        ("秤砣", true, () => L("M0 -84V-58", "#c9b183", 6) + "<ellipse cx='0' cy='-48' rx='13' ry='14' fill='none' stroke='#c39a4a' stroke-width='9'/>" + P("M-22 -38H22C24 -22 52 0 52 30C52 58 30 68 0 68C-30 68 -52 58 -52 30C-52 0 -24 -22 -22 -38Z", "#a87a34") + P("M-22 -38H-4C-10 -16 -32 4 -32 32C-32 50 -22 62 -6 68C-34 68 -52 56 -52 30C-52 0 -24 -22 -22 -38Z", "#ecd08a") + L("M-24 -32H24", "#7a5720", 6) + L("M4 14H28M16 4V46M6 46H28M6 30H26", "#5b3f16", 5)),
        ("石", true, () => P("M-66 22L-52 -30L-16 -58L34 -50L66 -12L58 38L16 62L-38 56Z", "#6a7478") + P("M-66 22L-52 -30L-16 -58L34 -50L8 -22L-24 -12L-30 26Z", "#c3c6ba") + L("M8 -22L66 -12M-24 -12L8 -22M-30 26L-38 56M-30 26L18 30L16 62M18 30L58 38", "#4a5458", 3, 0.7)),
        ("筐", false, () => P("M-62 -46C-76 -20 -76 20 -62 46L58 30V-30Z", "#b98a52") + O(-62, 0, 15, 47, "#e3bf86") + O(-61, 0, 9, 37, "#5d4326") + L("M-36 -44C-44 -18 -44 18 -36 44M-8 -40C-14 -16 -14 16 -8 40M22 -35C18 -14 18 14 22 35M-50 -22L58 -14M-50 2H58M-50 24L58 16", "#7a5630", 3.4) + L("M-30 -46C-10 -84 30 -74 40 -34", "#8a6034", 7)),
        ("锅", false, () => L("M34 0H92", "#5d3a2c", 14) + L("M36 -4H88", "#a9744c", 3) + P("M-40 -60C-84 -36 -84 36 -40 60C8 66 42 36 42 0C42 -36 8 -66 -40 -60Z", "#66757b") + O(-42, 0, 20, 60, "#a9b7ba") + O(-40, 0, 13, 49, "#39474c") + L("M-6 -46C16 -34 26 -18 27 0", "#dfe7e6", 5, 0.8)),
        ("锄", false, () => L("M92 36L-40 -18", "#8a6a42", 12) + L("M88 31L-36 -21", "#d0a870", 3) + P("M-30 -38L-54 -30C-60 -4 -74 26 -92 48L-58 60C-42 34 -30 6 -26 -18Z", Steely) + P("M-54 -30C-60 -4 -74 26 -92 48L-78 53C-62 28 -50 0 -46 -33Z", Shine) + O(-70, 66, 9, 6, "#8a6a4a") + O(-92, 62, 6, 5, "#8a6a4a")),
        ("刀", false, () => P("M-92 18C-84 -18 -40 -34 32 -32V20C-10 26 -50 24 -92 18Z", Steely) + P("M-92 18C-50 24 -10 26 32 20V6C-14 12 -54 12 -89 8Z", Shine) + P("M32 -38H42V28H32Z", "#c39a4a") + L("M50 -6H88", "#5d3a2c", 17) + L("M56 -14L62 2M68 -14L74 2M80 -14L86 2", "#c39a4a", 3)),
        ("肩", false, () => P("M84 -62C40 -62 -8 -60 -38 -38C-72 -14 -74 30 -52 58L84 62Z", "#4f7480") + P("M-38 -38C-72 -14 -74 30 -52 58L-26 59C-50 30 -46 -8 -14 -30C8 -44 40 -52 84 -52V-62C40 -62 -8 -60 -38 -38Z", "#86a7ad") + P("M84 -62H58L30 62H58Z", "#e6d9bd") + L("M-20 6C-12 24 -10 42 -14 58M8 -10C16 14 16 38 10 60", "#2f4953", 3.4, 0.8) + L("M-84 -30L-96 -38M-90 4H-104M-84 38L-96 46", "#f3d28a", 7)),
        ("脚", false, () => P("M94 -30L18 -28L22 30L94 36Z", "#6f9aa6") + L("M86 -16L34 -14M86 4L36 6", "#2f4953", 3, 0.7) + P("M26 -30C0 -32 -22 -44 -40 -64C-54 -78 -80 -70 -78 -48L-66 50C-62 66 -42 68 -28 58L28 34Z", "#8a5a3c") + P("M-58 -72C-72 -72 -80 -62 -78 -48L-66 50C-64 60 -54 66 -44 64C-54 24 -62 -24 -58 -72Z", "#f4ead4") + L("M26 -32L29 34", "#f4ead4", 8)),
        ("掌", false, () =>
        {
            string fingers = "";
            for (int i = 0; i < 4; i++) fingers += $"<rect x='{-88 + (i is 0 or 3 ? 14 : i == 1 ? 0 : 4)}' y='{-46 + i * 23}' width='80' height='22' rx='11' fill='{Flesh}' stroke='{Outline}' stroke-width='4'/>";
            return fingers + P("M-22 -46H36C50 -44 56 -30 56 -14V22C56 40 44 46 30 46H-22Z", Flesh) + $"<path d='M26 -40C10 -66 -10 -78 -24 -70C-34 -62 -20 -50 -8 -32Z' fill='#f6dcc0' stroke='{Outline}' stroke-width='4'/>" + L("M-14 -14C4 -18 22 -10 30 6M-14 14C0 8 16 14 24 30", Outline, 3, 0.7) + P("M44 -46H72V46H44Z", "#f4ead4") + L("M44 -24L72 -32M44 2L72 -6M44 28L72 20", "#a8392a", 4);
        }),
    ];

    static IEnumerable<Picture> BlowPictures() =>
        Blows.Select(blow => new Picture($"术/{blow.Name}", () => Svg(200, 200, "", At(0, 0, 0.96, 0, blow.Draw()))))
            .Concat(Blows.Where(blow => blow.Name != "肩") // it stays with its master
                .Select(blow => new Picture($"术/飞{blow.Name}", () => blow.Falls ? Falling(blow.Draw()) : Thrown(blow.Draw()))));

    /// <summary>In flight to the left, 420 x 150.</summary>
    static string Thrown(string thing) =>
        Svg(420, 150, Tail, P("M-70 -44C10 -52 90 -30 206 -34C130 -22 100 -20 60 -14C110 -10 150 0 196 4C130 10 90 6 50 12C100 20 120 26 160 32C80 40 10 48 -70 42Z", "url(#t)") + L("M-20 -52C30 -56 70 -46 120 -49M-10 52C30 56 60 46 92 48", "#f4ead4", 2.4, 0.7) + At(-118, 0, 0.84, 0, thing));

    /// <summary>From above, 200 x 280: the air stands over it.</summary>
    static string Falling(string thing) =>
        Svg(200, 280, "<linearGradient id='t' x1='0' y1='1' x2='0' y2='0'><stop offset='0' stop-color='#fffdf2' stop-opacity='.9'/><stop offset='1' stop-color='#f4ead4' stop-opacity='0'/></linearGradient>",
            P("M-46 60C-50 0 -40 -70 -44 -138C-30 -90 -28 -60 -22 -30C-18 -80 -6 -110 -4 -136C4 -100 8 -70 14 -30C22 -70 30 -100 38 -132C44 -70 50 0 46 60Z", "url(#t)") + At(0, 58, 1, 0, thing));
}
