using static System.FormattableString;

namespace Varnok.Art;

partial class Places
{
    /// <summary>What there is only once: each has the name of its own place or thing.</summary>
    static IEnumerable<(string Name, Action<Landscape> Draw)> Finds() =>
    [
        // the bow, sawn off and stood on end; the thwart is a shelf now, and below it grow spring onions
        ("半条船", l =>
        {
            l.Raw($"<path d='{Oval(75, 106, 50, 6)}' fill='#5d4a3a' opacity='.35'/>").Shape("M34 106C28 66 46 28 75 6C104 28 122 66 116 106Z", "#8a5a3c").Shape("M34 106C28 66 46 28 75 6C58 34 46 66 48 106Z", "#b58a5e")
                .Line("M40 84C38 58 52 32 70 16M110 84C112 58 98 32 80 16", "#6b3d24", 1.6, 0.6).Shape("M47 106C43 72 56 44 75 26C94 44 107 72 103 106Z", "#3a2a22").Line("M54 58C66 61 84 61 96 58", "#c9a06c", 6)
                .Shape("M46 92C58 84 92 84 104 92V106H46Z", "#6b4a34");
            foreach (var (x, tip, lean) in new[] { (55.0, 70.0, -4.0), (63, 62, -3), (71, 66, 2), (79, 60, -2), (87, 67, 4), (95, 72, 3) })
                l.Line(Invariant($"M{x} 90L{x + lean} {tip}M{x + 1} 84L{x + lean + 7} {tip + 7}"), "#5fa04a", 3.4).Line(Invariant($"M{x} 94V86"), "#f4f1e0", 4);
            l.Line("M138 100L121 24", "#a9794e", 3.4).Shape("M126 66L133 64L143 104C143 109 136 110 134 105Z", "#c98f5e").Line("M71 12C60 14 58 26 66 32C72 36 68 44 62 46", "#d9bd84", 3);
            // the sawn edge is still bright
            l.Shape("M32 102H118V109L112 105L106 110L100 105L94 110L88 105L82 110L76 105L70 110L64 105L58 110L52 105L46 110L40 105L32 109Z", "#e6c28c");
        }),
        // odd ones only, and all for the left foot
        ("鞋架", l =>
        {
            l.Raw($"<path d='{Oval(75, 107, 62, 5)}' fill='#5d4a3a' opacity='.35'/>").Line("M18 108V20M132 108V20", Wood, 5.4);
            string[] cloth = ["#33505c", "#c9a05e", Cinnabar, "#5b8a55", "#3a342e", "#8a6aa0", "#d98b4a"];
            for (int i = 0; i < 11; i++)
            {
                double x = 23 + i % 4 * 27 + (i > 7 ? 13 : 0), y = 44 + i / 4 * 27;
                l.Shape(Invariant($"M{x} {y - 5}C{x - 1} {y - 12} {x + 6} {y - 12} {x + 10} {y - 10}C{x + 14} {y - 6} {x + 18} {y - 8} {x + 21} {y - 15}C{x + 25} {y - 12} {x + 24} {y - 6} {x + 23} {y - 2}H{x}Z"), cloth[i * 3 % 7]).Line(Invariant($"M{x + 10} {y - 10}C{x + 14} {y - 6} {x + 18} {y - 8} {x + 21} {y - 15}"), "#f4ead4", 1.5).Line(Invariant($"M{x + 1} {y - 2}H{x + 22}"), "#f4ead4", 3);
            }
            l.Line("M14 47H136M14 74H136M14 101H136", "#a9794e", 5);
        }),
        // whoever pawns something stands on tiptoe
        ("高柜台", l => Counter(l, 48).Shape("M14 8H136V17H14Z", "#5d3a2c").Line("M22 17V46M36 17V46M50 17V46M100 17V46M114 17V46M128 17V46", "#5d3a2c", 4)
            .Shape("M58 46C58 36 66 33 75 33C84 33 92 36 92 46Z", "#3f4d56").Raw($"<path d='{Oval(75, 28, 9, 10)}' fill='#ecd0b4'/>").Shape("M64 24C65 13 85 13 86 24C80 21 70 21 64 24Z", Ink)
            .Raw($"<path d='{Oval(71, 28, 3.4, 3.4)}{Oval(79.5, 28, 3.4, 3.4)}' fill='#f6f2e4' stroke='{Ink}' stroke-width='1.300'/>").Figure(42, 108, 0.76, "#a8502a").Line("M48 78L53 56M36 78L31 58", "#a8502a", 4.4).Line("M53 56V54M31 58V56", "#e9c9a4", 4.4)),
    ];

    /// <summary>A counter with the wall lit behind it.</summary>
    static Landscape Counter(Landscape l, double top) => l.Raw($"<path d='{Oval(75, 107, 68, 5)}' fill='#5d4a3a' opacity='.35'/>").Shape(Invariant($"M16 10H134V{top}H16Z"), "#f3d592")
        .Shape(Invariant($"M14 {top}H136V108H14Z"), "#7a4a30").Shape(Invariant($"M8 {top - 4}H142V{top + 5}H8Z"), "#b58a5e").Line(Invariant($"M24 {top + 14}H68V100H24ZM82 {top + 14}H126V100H82Z"), "#4a2c1e", 2, 0.7);
}
