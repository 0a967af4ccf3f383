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
    ];
}
