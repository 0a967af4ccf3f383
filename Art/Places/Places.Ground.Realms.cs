using static System.FormattableString;

namespace Varnok.Art;

partial class Places
{
    /// <summary>What lies about where fire, water or the dark has the land to itself.</summary>
    static IEnumerable<Picture> Wastes() =>
    [
        .. Piece("焦木", 3, 110, 124, (l, i) => { l.Glow(54, 118, 40, 7, Soot, 0.6).Branch(54, 120, -1.5 - i * 0.1, 32 - i * 4, 10, Soot, i == 2 ? 2 : 4).Line("M53 116L55 104L52 94", Ember, 2.6, 0.9); if (i < 2) l.Smoke(60, 44, 38, "#6d6862", 0.6, 2); }),
        .. Piece("焦山", 3, 300, 270, (l, i) => { l.Veil = "#b3a290"; l.Peak(150, 14 + i * 24, 252 - i * 24, 86 + i * 14, "#3f3632", 0.72, "#7a5a48", 0.6, 44); }),
        .. Piece("火缝", 3, 170, 60, (l, i) =>
        {
            string crack = i switch
            {
                0 => "M12 40L44 30L62 38L96 22L120 30L158 18M62 38L74 52M96 22L90 10",
                1 => "M10 20L40 32L70 24L92 40L130 34L160 46M70 24L80 10M130 34L140 20",
                _ => "M16 30L50 26L76 40L108 30L152 36M76 40L70 54",
            };
            l.Glow(85, 30, 80, 26, "#e8622a", 0.5).Line(crack, "#3a2a24", 7, 0.8).Line(crack, Ember, 3).Line(crack, "#ffe0a0", 1.1);
        }),
        .. Piece("雷云", 3, 220, 130, (l, i) =>
        {
            if (i < 2) l.Line(i == 0 ? "M96 62L82 84H98L86 116" : "M120 62L132 82H116L126 108", "#c39a4a", 7).Line(i == 0 ? "M96 62L82 84H98L86 116" : "M120 62L132 82H116L126 108", "#fbf3c8", 4);
            l.Clouds(20, 64, 150 + i * 14, 46, "#6d7686", "#2f3644", 0.96, 5 + i % 2);
        }),
        .. Piece("水纹", 3, 190, 60, (l, i) => l.Line(i switch
        {
            0 => "M14 20C34 12 50 28 70 20C90 12 106 28 126 20M60 42C80 34 96 50 116 42C136 34 152 50 172 42",
            1 => "M30 16C50 8 66 24 86 16M70 34C90 26 106 42 126 34C146 26 160 40 176 34M14 48C30 42 44 54 58 48",
            _ => "M20 34C40 26 56 42 76 34C96 26 112 42 132 34M110 14C126 8 140 20 156 14",
        }, i == 1 ? "#4f8796" : "#fbfdfb", 2.6, 0.75)),
        .. Piece("荷", 3, 150, 70, (l, i) =>
        {
            l.Leaf(36, 44, 46, "#44705e", "#9dbb97").Leaf(88, 54, 40, "#4a7564", "#a9c4a0").Leaf(118, 34, 32, "#44705e", "#b3c9a4");
            if (i < 2) l.Lotus(i == 0 ? 70 : 108, i == 0 ? 40 : 32, 0.5);
        }),
        .. Piece("黑山", 3, 300, 300, (l, i) => { l.Veil = "#2c3542"; l.Peak(150, 14 + i * 24, 280 - i * 24, 74 + i * 20, "#0f141c", 0.7, "#3d4a5a", 0.6, 40); }),
        .. Piece("黑树", 3, 120, 130, (l, i) => l.Branch(58, 128, -1.4 - i * 0.16, 36, 9, "#151b24", 5)),
        // they belong to somebody who wonders the same about you
        .. Piece("眼", 2, 50, 30, (l, i) => l.Shape(Oval(16, 15, 4.4, i == 0 ? 5 : 2) + Oval(32, 15, 4.4, i == 0 ? 5 : 2), "#e9dfb4", 0.9).Shape(Oval(17.5, 15.5, 1.8, 2) + Oval(33.5, 15.5, 1.8, 2), "#151b24")),
    ];
}
