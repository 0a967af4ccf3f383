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
        // nobody has learnt from it how long the sword was
        ("剑痕墙", l => l.Shape("M10 42H140V108H10Z", "#efe8d6").Shape("M10 98H140V108H10Z", "#9aa096").Roof(75, 46, 146, 15, "#4f5d60", "#26343b", 0.94, 0.1).Shape("M16 54C52 60 104 78 136 96C100 88 48 72 16 54Z", "#26343b").Line("M20 53C56 58 106 75 136 92", "#fbf6ea", 1.8).Line("M44 66L38 76M70 75L74 86M98 82L94 72M58 64L62 58M112 90L108 97", "#8b8a78", 1.8, 0.9)
            .Raw($"<path d='{Oval(46, 106, 17, 5)}' fill='#8a6a34'/><path d='{Oval(46, 104, 16, 4.4)}' fill='#dcb868'/>")),
        // what it holds up is the rain
        ("倒扣的锅", l => l.Raw($"<path d='{Oval(75, 107, 62, 5)}' fill='#5d4a3a' opacity='.35'/>").Line("M48 50V96M102 50V96", "#4a3328", 5).Glow(75, 96, 40, 24, "#f6a840", 0.8).Line("M22 50V108M128 50V108", Wood, 6)
            .Shape("M8 50C16 2 134 2 142 50Z", "#39454b").Shape("M16 46C24 14 60 10 78 12C52 18 38 28 34 46Z", "#7d8c90", 0.75).Line("M6 51H144", "#232c30", 6).Line("M66 14C66 4 84 4 84 14", "#232c30", 5)
            .Shape("M60 104C56 90 70 90 70 78C80 84 78 90 82 86C92 94 90 102 88 104Z", "#d9552f").Shape("M68 104C66 96 74 96 74 88C82 94 82 100 80 104Z", "#fbd08a").Line("M56 106L94 102M56 102L94 106", Wood, 4.6).Sitting(38, 107, 0.58, "#557d92").Sitting(112, 107, 0.58, "#a8502a", turn: -1)),
        // the other shore is behind the steam; who arrives is given an apron
        ("洗碗池", l =>
        {
            l.Line("M16 78V16M134 78V16M12 22C50 28 100 28 138 22", "#8a6a44", 3.6);
            foreach (var (x, y, c) in new[] { (42.0, 25.0, "#f4ead4"), (75, 27, "#557d92"), (108, 25, "#f4ead4") }) l.Shape(Invariant($"M{x - 6} {y}H{x + 6}L{x + 7} {y + 8}H{x + 13}L{x + 11} {y + 30}H{x - 11}L{x - 13} {y + 8}H{x - 7}Z"), c).Line(Invariant($"M{x - 12} {y + 10}H{x + 12}"), Cinnabar, 2);
            l.Shape("M4 78C4 60 146 60 146 78L140 102C118 112 32 112 10 102Z", "#7f8a86").Line("M20 92H48M58 96H92M102 92H130M40 84V92M76 86V96M112 84V92", "#56625f", 1.8, 0.7).Raw($"<path d='{Oval(75, 78, 71, 15)}' fill='#c3c8ba'/><path d='{Oval(75, 78, 63, 11)}' fill='#8fc3cd'/>").Line("M26 80H50M92 84H120M62 74H84", "#fbf8ee", 1.8, 0.9);
            foreach (var (x, y) in new[] { (44.0, 82.0), (70, 88), (104, 82) }) l.Bowl(x, y, 19, isFull: false, "#fbf8ee");
            l.Bowl(126, 84, 22, isFull: false).Bowl(126, 76, 22, isFull: false).Bowl(127, 68, 22, isFull: false, "#e3c98e").Smoke(34, 74, 40, "#fbf8ee", 0.9, 3).Smoke(86, 74, 46, "#fbf8ee", 0.9, 4);
        }),
        // the one on the lowest step has been about to leave for eight hundred years
        ("候座阶", l =>
        {
            l.Line("M42 46V10M108 46V10M38 13H112", Gold, 4);
            for (int i = 0; i < 5; i++) l.Shape(Invariant($"M{46 + i * 12} 15C{49 + i * 12} 26 {44 + i * 12} 34 {46 + i * 12} 42H{56 + i * 12}C{59 + i * 12} 32 {55 + i * 12} 24 {57 + i * 12} 15Z"), i % 2 == 0 ? "#f6f1e4" : "#cfdcd9");
            for (int i = 0; i < 5; i++) { double y = 46 + i * 12.4, w = 36 + i * 8; l.Shape(Invariant($"M{75 - w} {y}H{75 + w}V{y + 13}H{75 - w}Z"), "#8b9690").Shape(Invariant($"M{75 - w} {y}H{75 + w}V{y + 5}H{75 - w}Z"), "#d2d4c8"); }
            foreach (var (x, y, robe) in new[] { (56.0, 51.0, "#a8502a"), (94, 63, "#557d92"), (50, 76, "#5b8a55"), (78, 76, "#8a6aa0"), (110, 88, "#c39a4a"), (38, 100, "#33505c"), (76, 101, Cinnabar) }) l.Sitting(x, y, 0.5, robe, turn: x < 75 ? 1 : -1);
        }),
        // two doors that nobody has closed for long: the rings are still on them
        ("门板桌", l => l.Raw($"<path d='{Oval(75, 107, 64, 5)}' fill='#5d4a3a' opacity='.35'/>").Line("M26 78L18 108M26 78L36 106M124 78L132 108M124 78L114 106", Wood, 5).Shape("M26 46H124L146 80H4Z", "#b0643c").Shape("M4 80H146V87H4Z", "#7a3a24").Line("M75 46V87", "#4a2418", 3)
            .Line("M36 52H69L66 74H24ZM81 52H114L126 74H84Z", "#7a3a24", 2, 0.8).Raw($"<path d='{Oval(62, 64, 6, 4)}{Oval(88, 64, 6, 4)}' fill='none' stroke='#e8bd58' stroke-width='3'/>").Bowl(44, 62, 17).Bowl(108, 62, 17).Bowl(34, 78, 19).Bowl(118, 78, 19).Smoke(44, 50, 26, "#fbf6ea", 0.9, 2).Smoke(108, 50, 26, "#fbf6ea", 0.9, 2)
            .Line("M75 84V90", "#e8bd58", 3).Shape("M62 104C58 94 68 90 75 90C82 90 92 94 88 104C82 108 68 108 62 104Z", "#557d92").Line("M70 91L64 86M80 91L86 86", "#557d92", 4)),
        ("望乡窗", l => l.Shape("M10 32H140V108H10Z", "#efe8d6").Shape("M10 98H140V108H10Z", "#9aa096").Roof(75, 36, 146, 15, "#4f5d60", "#26343b", 0.94, 0.1).Shape("M40 44H110V96H40Z", "#6b4330").Shape("M45 49H105V91H45Z", "#a9cdd8").Shape("M45 80C60 74 90 74 105 80V91H45Z", "#8fa86a")
            .Shape("M56 82V74H72V82Z", "#f6dda0").Shape("M52 75L58 66H70L76 75Z", "#c9a45e").Line("M80 84V70M101 84V70M80 72H101", "#6b4330", 1.8).Shape("M83 72H88V80H83ZM91 72H96V79H91Z", Cinnabar).Shape("M88 72H91V79H88Z", "#f4ead4")
            .Shape("M45 62C50 54 58 58 60 62C64 56 72 58 72 64C62 68 52 68 45 66ZM82 58C86 50 94 54 96 58C100 54 104 56 105 58V64H84Z", "#fbf8ee").Shape("M40 44L18 38V102L40 96ZM110 44L132 38V102L110 96Z", "#8a5a3c").Line("M34 50L24 47V92L34 90ZM116 50L126 47V92L116 90Z", "#4a2c1e", 1.8, 0.8)),
        // the wind comes in, and somebody below gets up to close his window
        ("缺口", l => Sky(l).Shape("M52 12L70 18L84 10L98 24L92 38L100 50L80 56L66 50L50 56L46 38L54 28Z", "#f6e9c0").Line("M62 46C58 66 50 70 48 84M78 50C74 72 62 78 60 92M92 46C90 74 76 84 74 100", "#fbf8ee", 3)),
        ("补上的缺口", l => Sky(l).Shape("M52 12L70 18L84 10L98 24L92 38L100 50L80 56L66 50L50 56L46 38L54 28Z", "#7f93b8").Line("M48 26L58 30M44 40L54 40M54 60L54 50M68 56L66 45M82 61L79 51M104 53L94 47M98 38L86 36M102 22L92 26M86 6L84 16M69 13L69 24M50 8L56 18", "#f6e0a0", 2.6).Line("M74 28V40M68 34H80", "#fbf3c8", 3)),
        ("天上的缝", l => l.Shape("M2 52C-4 34 8 10 26 10C40 0 60 6 78 4C104 -2 124 4 132 14C148 18 152 50 142 74C128 96 104 90 90 94C66 100 44 90 28 94C14 96 6 80 2 52Z", "#33507a").Line("M22 34V34M36 60V60M116 24V24M128 52V52M112 74V74M34 20V20M22 74V74", "#fbf3c8", 4).Shape("M84 8C70 34 66 66 78 92C92 70 96 34 84 8Z", "#f6e9c0")
            // it holds fast to whoever reaches in
            .Shape("M82 40L80 74L48 84L42 58Z", "#8a5a4c").Shape("M48 84L42 58L36 59L42 86Z", "#f4ead4").Shape("M42 62C32 58 22 62 16 68L20 72L12 78L18 81L16 87C26 90 36 86 42 82Z", "#ecd0b4").Line("M20 72L30 72M18 81L29 79", "#a8785c", 1.8)),
        // whoever looks in sees a star first, and himself second
        ("淬火池", l => l.Shape("M8 72C20 56 130 56 142 72L134 102C112 112 38 112 16 102Z", "#5c666c").Line("M24 90H50M62 96H94M104 90H128M50 82V90M98 84V96", "#39434a", 1.8, 0.8).Raw($"<path d='{Oval(75, 72, 67, 14)}' fill='#98a2a2'/><path d='{Oval(75, 72, 58, 10.5)}' fill='#14191f'/>")
            .Shape("M64 65L68 70L77 70L70 73L73 79L64 75L55 79L58 73L51 70L60 70Z", "#fbe9a8").Line("M96 70H116M90 76H106", "#51606c", 2).Line("M100 74L134 26M108 76L140 34", "#39434a", 4.4).Smoke(46, 66, 44, "#f4f6f2", 0.9, 3).Smoke(84, 62, 38, "#f4f6f2", 0.9, 3)),
        // whoever upset it is remembered by both sides
        ("歇火坡", l => l.Shape("M2 108C26 84 120 84 148 108Z", "#a9b878").Rock(54, 96, 18, 16, "#5d6a66", "#c8ccbe").Rock(98, 96, 18, 16, "#5d6a66", "#c8ccbe").Glow(76, 90, 34, 20, "#f6a840", 0.9).Shape("M64 98C62 88 72 88 72 80C80 86 80 90 84 84C92 92 90 98 88 98Z", "#d9552f")
            .Shape("M40 54H112C112 78 96 86 76 86C56 86 40 78 40 54Z", "#39454b").Shape("M46 58C46 74 56 82 66 84C52 76 50 66 52 58Z", "#7d8c90", 0.8).Raw($"<path d='{Oval(76, 54, 37, 8)}' fill='#232c30'/><path d='{Oval(76, 54, 31, 5.6)}' fill='#e3b45a'/>").Smoke(64, 50, 36, "#fbf6ea", 1, 3).Smoke(86, 50, 32, "#fbf6ea", 1, 3)
            .Figure(22, 106, 0.98, "#a8392a").Figure(130, 106, 0.98, "#33505c").Line("M30 76L48 58M122 76L104 58", "#a9794e", 3.4)),
        ("矿口的金丝雀", l => l.Rock(26, 108, 50, 74, "#4d5560", "#a9aeb4").Rock(124, 108, 50, 74, "#4d5560", "#a9aeb4").Shape("M30 108V40H120V108Z", "#241f1e").Line("M34 108V38M116 108V38M26 38H124", Wood, 6.4).Line("M75 40V48", Gold, 2.6)
            .Shape("M52 96V66C52 42 98 42 98 66V96Z", "#5d523c", 0.55).Shape("M62 84C58 72 66 64 76 66C78 58 92 58 91 68C92 82 82 90 72 90L58 98Z", "#f2c53c").Shape("M66 82C66 74 76 74 80 78C76 86 70 88 66 82Z", "#d99a24").Shape("M91 64L98 67L91 70Z", "#c2632f").Raw($"<path d='{Oval(86, 65, 1.8, 1.8)}' fill='#2f3538'/>")
            .Line("M52 96V66C52 42 98 42 98 66V96M62 96V52M75 96V48M88 96V52M48 97H102", "#e3c98e", 2.2)),
        // it is fresh, and one corner has soot on it
        ("停着的雪花", l =>
        {
            string arms = "";
            for (int i = 0; i < 6; i++)
            {
                double a = i * Math.PI / 3 + 0.2;
                string At(double far, double side) => Invariant($"{75 + Math.Sin(a) * far + Math.Cos(a) * side:0.#} {56 - Math.Cos(a) * far + Math.Sin(a) * side:0.#}");
                arms += $"M75 56L{At(46, 0)}M{At(34, -12)}L{At(24, 0)}L{At(34, 12)}M{At(45, -8)}L{At(37, 0)}L{At(45, 8)}";
            }
            l.Glow(75, 56, 64, 56, "#a9c8d8", 0.8).Line(arms, "#6f9ab4", 7).Line(arms, "#fbfdfc", 3.6).Raw($"<path d='{Oval(84.5, 12, 6.5, 5.5)}{Oval(92, 17, 3.4, 3)}' fill='#3a342e'/>");
        }),
        ("冻住的溪", l => l.Shape("M2 74C40 54 104 64 148 50V104C110 116 40 116 2 108Z", "#f1f4f0").Shape("M2 84C40 66 100 76 148 62V94C110 106 40 106 2 102Z", "#a9cfdc").Shape("M20 86C52 74 92 80 132 72C100 84 60 84 20 90Z", "#dff0f3").Line("M28 98L44 90L40 80M118 92L108 82L116 70M108 82L94 78", "#fbfdfc", 2.2)
            // a fish that was about to say something
            .Shape("M58 91C66 82 84 82 94 90L104 84V100L94 95C84 102 66 101 58 95L63 93Z", "#4f7f8c").Raw($"<path d='{Oval(67, 89, 2.2, 2.2)}' fill='#fbf8ee'/>").Line("M76 87C79 90 79 94 76 97", "#2f5f6a", 1.6).Reeds(8, 34, 82, 30, "#8fa3a0", 0.9, 10).Rock(132, 104, 28, 18, "#5d6a66", "#f1f4f0")),
        // both sides call, and neither means you
        ("暗廊", l =>
        {
            l.Roof(75, 32, 140, 22, "#3a4a54", "#1d262c");
            string[] deep = ["#4d5359", "#363c42", "#24292e", "#14181b"];
            for (int i = 0; i < 4; i++) l.Shape(Invariant($"M{12 + i * 13} {30 + i * 8}H{138 - i * 13}V{108 - i * 8}H{12 + i * 13}Z"), deep[i]).Line(Invariant($"M{14 + i * 13} {30 + i * 8}V{108 - i * 8}M{136 - i * 13} {30 + i * 8}V{108 - i * 8}"), Colours.Mix("#8a3a2c", "#14181b", i * 0.22), 6 - i);
            l.Line("M30 62C34 58 34 70 30 66M36 56C42 58 42 70 36 72M120 66C116 62 116 74 120 70M114 60C108 62 108 74 114 76", "#cfd6d2", 2.4, 0.85).Raw($"<path d='{Oval(75, 74, 3, 5)}' fill='#f3b95c'/>");
        }),
        ("柜", l => l.Raw($"<path d='{Oval(75, 107, 46, 5)}' fill='#5d4a3a' opacity='.35'/>").Shape("M98 100H116V108H98Z", "#b5603c").Shape("M34 98H46V108H34Z", "#5d3a2c").Shape("M30 16H120V100H30Z", "#8a5a3c").Shape("M26 10H124V19H26Z", "#b58a5e").Shape("M38 26H72V92H38Z", "#a9794e").Shape("M80 26H112V92H80Z", "#a9794e").Shape("M70 26H81V92H70Z", "#1f1a1a")
            .Shape("M71 88L76 74L81 88ZM71 74L75 62L80 72ZM72 58L76 46L81 58Z", "#8fd6dc").Raw($"<path d='{Oval(65, 60, 3, 5)}{Oval(87, 60, 3, 5)}' fill='{Gold}'/>").Line("M44 34H64M88 34H106M44 84H64M88 84H106", "#5d3a2c", 2, 0.6)),
        // all in it have the same date
        ("柜台", l => Counter(l, 64).Line("M30 24H120", Wood, 3.4).Line("M40 24V36M58 24V40M92 24V36M110 24V40", Gold, 2.4).Raw($"<path d='{Oval(40, 39, 3.6, 3.6)}{Oval(58, 43, 3.6, 3.6)}{Oval(92, 39, 3.6, 3.6)}{Oval(110, 43, 3.6, 3.6)}' fill='none' stroke='{Gold}' stroke-width='2.600'/>")
            .Shape("M48 60L56 48C64 46 70 48 75 51C80 48 86 46 94 48L102 60Z", "#fbf6ea").Line("M75 51V60M58 52H69M56 56H69M81 52H92M81 56H95", "#5c5a52", 1.6).Raw($"<path d='{Oval(122, 56, 6, 5)}' fill='{Gold}'/>").Line("M116 60H128", "#8a6420", 2.4)),
        // the names are written upright, and between them some that were tried and rubbed out
        ("名册", l =>
        {
            l.Raw($"<path d='{Oval(75, 106, 58, 5)}' fill='#5d4a3a' opacity='.35'/>").Line("M46 88L36 108M104 88L114 108", Wood, 5).Shape("M10 88L20 36C42 28 62 32 75 40C88 32 108 28 130 36L140 88C112 80 90 84 75 92C60 84 38 80 10 88Z", "#3f6672").Shape("M16 82L25 34C44 26 62 30 75 38C88 30 106 26 125 34L134 82C110 75 90 78 75 86C60 78 40 75 16 82Z", "#fbf6ea").Line("M75 38V86", "#a8966e", 2.4);
            for (int i = 0; i < 4; i++) l.Line(Invariant($"M{64 - i * 10} {41 - i}V{(i == 2 ? 52 : 74 - i)}M{86 + i * 10} {41 - i}V{(i == 1 ? 60 : 74 - i)}"), i == 2 ? "#b8ab8c" : "#3a342e", 3.4, 0.85);
            l.Shape("M28 66H38V76H28Z", Cinnabar);
        }),
        ("满地的信", l =>
        {
            foreach (var (x, y, turn, paper) in new[] { (30.0, 78.0, -14, "#f0dcae"), (72, 70, 10, "#fbf6ea"), (116, 76, -6, "#f0dcae"), (50, 94, 16, "#fbf6ea"), (96, 95, -18, "#fbf6ea"), (24, 101, 6, "#fbf6ea"), (126, 101, 12, "#f0dcae"), (74, 50, -8, "#fbf6ea") })
                l.Raw(Invariant($"<g transform='translate({x} {y}) rotate({turn})'><path d='M-19 -11H19V11H-19Z' fill='{paper}' stroke='#8a7a5c' stroke-width='1.600'/><path d='M-5 -11H5V11H-5Z' fill='{Cinnabar}' opacity='.85'/><path d='M-14 -5V5M13 -5V2' stroke='#3a342e' stroke-width='2.200'/></g>"));
        }),
        ("三百方砚台", l =>
        {
            for (int row = 0; row < 4; row++)
                for (int i = 0; i < 4 - row % 2; i++)
                {
                    double x = 24 + i * 34 + row % 2 * 17, y = 46 + row * 19;
                    l.Raw(Invariant($"<rect x='{x - 15}' y='{y - 12}' width='30' height='20' rx='5' fill='#1f2629'/><rect x='{x - 15}' y='{y - 15}' width='30' height='19' rx='5' fill='{((i + row) % 3 == 0 ? "#5f5a5a" : "#4a5560")}'/><ellipse cx='{x + 2}' cy='{y - 5}' rx='9' ry='5.500' fill='#14181b'/><path d='M{x - 4} {y - 7}h6' stroke='#9fb0b8' stroke-width='1.600'/>"));
                }
            l.Line("M104 26L140 58", "#c9a06c", 4).Shape("M98 18C104 16 110 22 109 28C104 31 98 26 98 18Z", Ink);
        }),
        // one drawer has been lent out
        ("匣子墙", l =>
        {
            l.Shape("M10 18H140V108H10Z", "#6b4330").Shape("M6 12H144V20H6Z", "#b58a5e");
            for (int row = 0; row < 4; row++)
                for (int i = 0; i < 5; i++)
                {
                    double x = 14 + i * 25, y = 24 + row * 21;
                    if (row == 1 && i == 3) l.Shape(Invariant($"M{x} {y}H{x + 22}V{y + 18}H{x}Z"), "#15110f");
                    else l.Shape(Invariant($"M{x} {y}H{x + 22}V{y + 18}H{x}Z"), (row + i * 2) % 3 == 0 ? "#b5834f" : "#a9794e").Shape(Invariant($"M{x + 5} {y + 3}H{x + 17}V{y + 9}H{x + 5}Z"), "#f4ead4").Raw(Invariant($"<circle cx='{x + 11}' cy='{y + 13.5}' r='2.200' fill='{Gold}'/>"));
                }
        }),
        // dry stone round it, and a place where it was warm
        ("一圈水印", l => l.Shape("M10 34C40 26 110 26 140 34V58H8Z", "#8fc3cd").Line("M24 40H54M72 36H106M108 46H130M36 50H62", "#fbf8ee", 2, 0.9).Shape("M8 52H142L149 98H1Z", "#d2d4c8").Shape("M1 98H149V109H1Z", "#8b9690").Line("M34 54L28 98M118 54L124 98", "#a3a99c", 1.8, 0.8)
            .Raw($"<path d='{Oval(75, 76, 31, 11)}' fill='none' stroke='#4f7480' stroke-width='6'/>").Line("M56 67C66 64 84 64 94 67", "#b3c3c0", 6.6).Line("M112 84V84M120 88V88M40 90V90", "#6f929c", 5)),
        // he has the chair; what people leave lies at her feet
        ("土地婆", l => l.Shape("M24 108V44C24 8 126 8 126 44V108Z", "#8b9690").Shape("M33 108V48C33 20 117 20 117 48V108Z", "#4a3a32").Glow(75, 66, 44, 46, "#f6c873", 0.7).Shape("M50 98C46 76 54 62 66 57H84C96 62 104 76 100 98Z", "#a8503c").Shape("M50 98C46 76 54 62 66 57C62 72 62 86 64 98Z", "#c9705c").Line("M84 57L69 80M66 57L75 69", "#f0dcae", 3)
            .Raw($"<path d='{Oval(75, 45, 13, 14)}' fill='#e3c098'/><path d='{Oval(75, 25, 7, 6)}' fill='#cfcabf'/>").Shape("M61 46C59 26 91 26 89 46C84 36 66 36 61 46Z", "#cfcabf").Line("M67 45C69 43 71 43 72 45M78 45C79 43 81 43 83 45M70 52C73 55 77 55 80 52", "#5d3a2c", 2).Line("M100 98V46C100 40 108 40 108 46", "#8a5a3c", 4).Line("M92 72L100 74", "#c9705c", 6)
            .Shape("M16 98H134V109H16Z", "#c3c8ba").Bowl(44, 100, 18).Raw($"<path d='{Oval(64, 97, 7, 5)}{Oval(75, 97, 7, 5)}{Oval(69.5, 90, 7, 5)}' fill='#fbf2de' stroke='#c9a878' stroke-width='1.200'/>")),
        ("先祖牌位", l =>
        {
            l.Raw($"<path d='{Oval(75, 107, 64, 5)}' fill='#5d4a3a' opacity='.35'/>").Shape("M10 84H140V92H10Z", "#b0643c").Shape("M16 92H134V108H16Z", "#7a3a24").Line("M48 92V108M75 92V108M102 92V108", "#4a2418", 2);
            foreach (var (x, top, w) in new[] { (40.0, 34.0, 22.0), (110, 34, 22), (75, 14, 26) })
                l.Shape(Invariant($"M{x - w / 2 - 5} 78H{x + w / 2 + 5}V84H{x - w / 2 - 5}Z"), "#5d3a2c").Shape(Invariant($"M{x - w / 2} 78V{top + 8}C{x - w / 2} {top - 3} {x + w / 2} {top - 3} {x + w / 2} {top + 8}V78Z"), "#8a3a2c").Shape(Invariant($"M{x - w / 2 + 5} {top + 10}H{x + w / 2 - 5}V73H{x - w / 2 + 5}Z"), "#e3c98e").Line(Invariant($"M{x - 4} {top + 16}H{x + 4}M{x - 4} {top + 22}H{x + 4}M{x} {top + 27}V{top + 32}M{x - 4} 70H{x + 4}"), "#3a2a22", 2.4);
            l.Shape("M50 74H66L64 84H52Z", "#6d7c70").Line("M55 74V58M61 74V61", "#c9a878", 1.8).Smoke(58, 58, 34, "#8a9694", 0.9, 2).Shape("M86 78H104L100 84H90Z", "#f4f1e6").Line("M90 77V77M95 75V75M100 77V77", "#c9a05e", 5);
        }),
        ("窖口", l =>
        {
            l.Rock(28, 108, 56, 62, "#5d5a52", "#b5ac98").Rock(124, 108, 54, 66, "#5d5a52", "#b5ac98").Shape("M30 108V58C30 22 120 22 120 58V108Z", "#8a7a62").Shape("M39 108V60C39 32 111 32 111 60V108Z", "#1f1a18").Glow(75, 60, 24, 20, "#e8a850", 0.6);
            for (int i = 0; i < 4; i++) l.Shape(Invariant($"M{57 - i * 6} {70 + i * 10}H{93 + i * 6}V{80 + i * 10}H{57 - i * 6}Z"), "#6d6458").Shape(Invariant($"M{57 - i * 6} {70 + i * 10}H{93 + i * 6}V{73.5 + i * 10}H{57 - i * 6}Z"), "#b5a88e");
            l.Sitting(66, 94, 0.62, "#557d92"); Small(l, 92, 70, 0.3, Jar);
        }),
        // the years on them are still to come
        ("酒坛间", l =>
        {
            l.Raw($"<path d='{Oval(75, 107, 66, 5)}' fill='#5d4a3a' opacity='.35'/>");
            foreach (var (x, y) in new[] { (32.0, 14.0), (74, 14), (4, 58), (53, 58), (101, 58) }) Small(l, x, y, 0.44, Jar);
            l.Line("M12 60H138", "#a9794e", 4);
        }),
        // the pestle is wrapped: somebody sleeps below
        ("捣药石", l => l.Raw($"<path d='{Oval(75, 107, 50, 5)}' fill='#5d4a3a' opacity='.35'/>").Line("M84 56L112 12", "#a9794e", 11).Line("M80 62L94 40", "#f4ead4", 17).Line("M78 52L92 60M84 43L98 51", Cinnabar, 2.4).Shape("M26 58H124C122 84 106 96 96 98V106H54V98C44 96 28 84 26 58Z", "#8b9690").Shape("M26 58H50C50 82 58 94 68 98V106H54V98C44 96 28 84 26 58Z", "#c3c8ba")
            .Shape("M24 54H126V62H24Z", "#d2d4c8").Shape("M40 54C38 42 48 40 54 46C58 38 66 42 66 54Z", "#5f9a62").Line("M52 54L48 42M58 54L60 42", "#3e6b4a", 1.8).Reeds(108, 122, 56, 14, "#5f9a62", 1, 5)),
        ("寄物架", l =>
        {
            l.Raw($"<path d='{Oval(75, 107, 62, 5)}' fill='#5d4a3a' opacity='.35'/>").Line("M16 108V16M134 108V16M10 24H140M12 66H138", Wood, 5.4);
            for (int i = 0; i < 5; i++) l.Line(Invariant($"M{30 + i * 23} 26V34"), "#d9bd84", 2).Shape(Invariant($"M{22 + i * 23} 34H{38 + i * 23}V{56 - i % 2 * 3}H{22 + i * 23}Z"), i % 2 == 0 ? "#c9a06c" : "#b58a5e").Line(Invariant($"M{30 + i * 23} 38V{51 - i % 2 * 3}"), "#3f2c1c", 2.6);
            // somebody's shadow hangs among them
            l.Shape("M34 72C36 66 46 66 48 72C46 78 56 82 54 104H28C26 84 36 78 34 72Z", "#2a2f35", 0.85);
            for (int i = 0; i < 3; i++) l.Line(Invariant($"M{74 + i * 23} 68V76"), "#d9bd84", 2).Shape(Invariant($"M{66 + i * 23} 76H{82 + i * 23}V{98 - i % 2 * 3}H{66 + i * 23}Z"), i % 2 == 0 ? "#b58a5e" : "#c9a06c").Line(Invariant($"M{74 + i * 23} 80V{93 - i % 2 * 3}"), "#3f2c1c", 2.6);
        }),
    ];

    /// <summary>A sealed one, 100 x 108.</summary>
    static void Jar(Landscape l)
    {
        l.Shape("M30 24C8 36 2 66 16 92C22 104 30 108 50 108C70 108 78 104 84 92C98 66 92 36 70 24Z", "#7d4a2c").Shape("M30 24C8 36 2 66 16 92C22 104 28 107 38 108C22 84 24 44 42 24Z", "#b8784a").Shape("M26 26C24 4 76 4 74 26C66 32 34 32 26 26Z", "#d9bd84").Line("M27 27C38 32 62 32 73 27", "#8a6420", 4).Shape("M50 34L80 64L50 94L20 64Z", Cinnabar);
        Small(l, 35.5, 47, 1.4, s => s.Line(Wine, "#f6dda0", 2.2));
    }

    /// <summary>A piece of the night over a roof.</summary>
    static Landscape Sky(Landscape l) =>
        Small(l, 2, 56, 0.5, s => House(s, "#6d7f80", "#f6dda0")).Shape("M2 52C-4 34 8 10 26 10C40 0 60 6 78 4C104 -2 124 4 132 14C148 18 152 40 142 54C128 66 104 60 90 64C66 70 44 60 28 64C14 66 6 60 2 52Z", "#33507a").Line("M22 34V34M36 50V50M116 24V24M128 42V42M110 54V54M34 20V20M18 48V48", "#fbf3c8", 4);

    /// <summary>A counter with the wall lit behind it.</summary>
    static Landscape Counter(Landscape l, double top) => l.Raw($"<path d='{Oval(75, 107, 68, 5)}' fill='#5d4a3a' opacity='.35'/>").Shape(Invariant($"M16 10H134V{top}H16Z"), "#f3d592")
        .Shape(Invariant($"M14 {top}H136V108H14Z"), "#7a4a30").Shape(Invariant($"M8 {top - 4}H142V{top + 5}H8Z"), "#b58a5e").Line(Invariant($"M24 {top + 14}H68V100H24ZM82 {top + 14}H126V100H82Z"), "#4a2c1e", 2, 0.7);
}
