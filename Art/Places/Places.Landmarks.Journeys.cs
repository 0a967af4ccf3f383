using static System.FormattableString;

namespace Varnok.Art;

partial class Places
{
    /// <summary>What stands at the stations of small journeys in the world above.</summary>
    static IEnumerable<(string Name, Action<Landscape> Draw)> Journeys() =>
    [
        // cassia from the moon, just split
        ("柴堆", l =>
        {
            l.Line("M10 108V44M140 108V44", Wood, 5);
            for (int row = 0; row < 4; row++)
                for (int i = 0; i < 6 - row % 2; i++)
                {
                    double x = 24 + i * 20.4 + row % 2 * 10, y = 98 - row * 17;
                    l.Shape(Oval(x, y, 10.6, 9.6), "#6b4a34").Shape(Oval(x, y, 8.6, 7.6), (i + row) % 3 == 0 ? "#e9cf9a" : "#dcb87c").Raw(Invariant($"<path d='{Oval(x, y, 4.4, 3.8)}' fill='none' stroke='#a9743c' stroke-width='1.300'/>")).Line(Invariant($"M{x - 7} {y + 1}L{x - 1} {y}"), "#a9743c", 1.2);
                }
            l.Line("M52 38C64 28 84 26 106 14M78 27C82 20 82 14 78 8M92 21C98 24 106 26 112 24", "#5d4a3a", 2.8).Shape("M78 8C70 8 66 2 68 -1C76 0 80 4 78 8ZM106 14C108 6 116 4 122 6C120 12 114 16 106 14ZM112 24C116 20 124 22 126 26C122 30 116 28 112 24ZM60 32C54 28 52 22 54 18C60 20 64 26 60 32Z", "#5a8a54");
            foreach (var (x, y) in new[] { (70.0, 26.0), (76, 30), (84, 20), (90, 26), (98, 14), (100, 22), (84, 12) }) l.Shape(Oval(x, y, 3.2, 3), "#f0b83c");
        }),
        // either the feet or the ears
        ("铺头", l => l.Line("M16 108V70M134 108V84", Wood, 6).Shape("M10 54H22V100H10Z", "#7a5236").Shape("M12 84H138V100H12Z", "#a9794e").Line("M14 92H136", "#6b4330", 2).Shape("M22 72C30 64 46 66 50 76L50 84H22Z", "#f4ead4")
            .Shape(Oval(44, 66, 12, 11.5), "#ecc9a4").Shape("M32 66C30 50 50 48 56 58C48 58 42 60 40 70Z", Ink).Shape(Oval(43, 69, 3.4, 4.4), "#d9a884").Line("M50 67C52 69 54 69 55 67", Ink, 1.6).Shape("M54 84C54 62 76 58 92 64C102 66 108 74 108 84Z", "#557d92").Line("M66 64L64 84M82 62V84M98 67L99 84M56 74H106", "#a9c4cc", 1.8, 0.8).Shape("M52 84C52 74 56 66 62 63L66 66C60 70 58 78 58 84Z", "#f0e6cc")
            .Shape("M108 76H120C120 68 118 62 122 60C128 60 130 70 130 84H108Z", "#ecc9a4").Line("M120 62C121 58 126 57 128 61", "#d9a884", 2.4)),
        // round and round, less and less straight
        ("油缸后", l =>
        {
            l.Line("M116 100C130 102 140 94 138 84C136 76 144 70 147 74", "#d9a08a", 3).Shape("M30 50C16 70 22 98 44 108H106C128 98 134 70 120 50Z", "#6b3f28").Shape("M30 50C16 70 22 98 44 108H62C40 92 36 70 46 50Z", "#a8673c").Line("M28 68C54 78 98 78 122 68", "#4a2a1c", 2.4, 0.7).Shape(Oval(75, 48, 48, 13), "#8a5a3c").Shape(Oval(75, 47, 41, 9.5), "#e3a52e").Shape(Oval(62, 45, 16, 3.4), "#fbe08a")
                .Shape("M96 55C97 68 95 78 99 84C103 80 102 66 104 54ZM50 56C50 64 48 68 52 73C56 68 55 62 57 57Z", "#e3a52e").Line("M84 42L112 12", "#8a5a3c", 4);
            foreach (var (x, y) in new[] { (12.0, 92.0), (20, 102), (34, 106), (46, 113), (62, 110), (78, 115), (94, 110), (110, 114), (124, 106), (138, 104) })
                l.Shape(Oval(x, y, 3.4, 2.5) + Oval(x - 3.4, y - 3, 1.2, 1.1) + Oval(x, y - 4, 1.2, 1.1) + Oval(x + 3.4, y - 3, 1.2, 1.1), "#c98a1c");
        }),
        // the last name is cut least deep
        ("灯座", l => l.Glow(75, 30, 70, 42, "#f6b95c", 0.8).Line("M75 74V8H94", "#4d4036", 5).Lantern(94, 34, 0.62, "#e08a3c", 0.9, 2).Shape("M44 74H106L112 106H38Z", "#9aa096").Shape("M44 74H62L58 106H38Z", "#c8ccbe").Shape("M36 68H114V76H36Z", "#b3b8aa").Shape("M30 104H120V111H30Z", "#7f867c")
            .Line("M66 82V86M66 90V93M66 97V100M76 82V85M76 89V93M76 97V100M86 82V86M86 90V94M86 98V100", "#4a5458", 3.2).Line("M97 82V85M97 89V92", "#7f867c", 2.4)),
        // they have been looking at him for a hundred years, on tiptoe
        ("屏风后", l =>
        {
            foreach (var (x, hair) in new[] { (42.0, Ink), (76, "#6d7478"), (108, Ink) })
                l.Shape(Oval(x, 20, 9.4, 10), "#ecc9a4").Shape(Invariant($"M{x - 10} 20C{x - 12} 4 {x + 12} 4 {x + 10} 20C{x + 6} 12 {x - 6} 12 {x - 10} 20Z") + Oval(x, 6, 4, 4), hair).Shape(Oval(x - 3.4, 20, 1.5, 2) + Oval(x + 3.4, 20, 1.5, 2), Ink);
            foreach (double x in new[] { 30.0, 42, 70, 82, 106, 118 }) l.Shape(Invariant($"M{x - 4} 92H{x + 4}V102C{x + 6} 106 {x + 5} 109 {x} 109C{x - 5} 109 {x - 6} 106 {x - 4} 102Z"), x < 50 ? "#33505c" : x < 90 ? "#8a3a2c" : "#5b8a55");
            for (int i = 0; i < 4; i++)
            {
                double x = 8 + i * 34, up = i % 2 * 5, down = 5 - up;
                l.Shape(Invariant($"M{x} {24 + up}L{x + 33} {24 + down}V{94 + down}L{x} {94 + up}Z"), "#7a3a2a").Shape(Invariant($"M{x + 3.5} {29 + up}L{x + 29.5} {29 + down}V{84 + down}L{x + 3.5} {84 + up}Z"), "#f0e6cc").Line(Invariant($"M{x + 1.5} {94 + up}V{108}M{x + 31.5} {94 + down}V{108}"), "#5d2a1e", 2.6);
            }
            l.Shape("M12 78C24 50 32 52 40 72L46 66C58 36 70 44 78 74L86 70C96 56 102 58 108 72L120 62L138 80V82L12 84Z", "#6f97a2", 0.8).Shape(Oval(112, 44, 6, 6), Cinnabar).Line("M42 24V96M76 24V96M110 24V96", "#5d2a1e", 2);
        }),
        // it takes half a year; the snail was there first
        ("暗门", l =>
        {
            string stones = "";
            for (int row = 0; row < 6; row++) for (int x = 12 + row % 2 * 12; x < 136; x += 24) if (x is < 40 or > 96) stones += Invariant($"M{x} {24 + row * 14}h{(x < 40 ? Math.Min(18, 42 - x) : Math.Min(16, 141 - x))}");
            l.Shape("M6 14H144V108H6Z", "#7f786c").Line(stones, "#5a544a", 2.2, 0.8).Shape("M44 108V42C44 20 106 20 106 42V108Z", "#17130f").Glow(100, 74, 10, 34, "#f6c873", 0.9).Shape("M44 108V42C44 24 84 22 94 34V112Z", "#958d7e").Line("M50 44H88M48 58H70M76 58H92M48 72H60M66 72H92M48 86H76M82 86H92M48 99H62M68 99H92", "#5a544a", 2.2, 0.8).Line("M94 34V112", "#c9c0ac", 2.4)
                .Line("M45 52H52M45 92H52", "#3a342e", 5).Line("M104 107C112 110 124 109 132 107C136 105 136 100 138 97M133 105L132 98", "#c9a878", 4).Shape(Oval(118, 98, 10, 9.4), "#a8603c").Raw($"<path d='M118 98C120 94 125 97 122 101C117 105 111 100 113 95C116 89 124 90 126 95' fill='none' stroke='#f0cf9a' stroke-width='1.800'/>");
            Small(l, 8, 74, 0.32, Jar);
        }),
        // it has never flowered, and rather enjoys it
        ("铁树", l =>
        {
            l.Glow(75, 106, 50, 8, "#3a3f44", 0.7).Shape("M62 108C68 92 66 74 64 62H86C84 76 84 92 92 108Z", "#59666c").Shape("M62 108C68 92 66 74 64 62H72C74 76 74 94 70 108Z", "#9aa9ad").Line("M68 64C60 50 44 46 28 48M74 62C70 44 62 30 50 20M78 62C80 42 84 28 96 16M84 64C92 50 108 46 124 50M75 62V14", "#59666c", 5);
            string leaves = "", lit = "";
            foreach (var (x, y, turn) in new[] { (28.0, 48.0, -170.0), (38, 46, -120), (48, 47, -70), (50, 20, -140), (56, 28, -60), (60, 36, -170), (75, 14, -90), (74, 26, -30), (76, 30, -150), (96, 16, -50), (90, 24, -130), (86, 36, -20), (124, 50, -10), (114, 48, -60), (102, 49, -110) })
                for (int k = -1; k < 2; k++)
                {
                    double a = (turn + k * 34) * Math.PI / 180, c = Math.Cos(a), s = Math.Sin(a);
                    string leaf = Invariant($"M{x:0.#} {y:0.#}L{x + 8 * c - 3.4 * s:0.#} {y + 8 * s + 3.4 * c:0.#}L{x + 17 * c:0.#} {y + 17 * s:0.#}L{x + 8 * c + 3.4 * s:0.#} {y + 8 * s - 3.4 * c:0.#}Z");
                    if (k == 0) lit += leaf; else leaves += leaf;
                }
            l.Shape(leaves, "#6d7f88").Shape(lit, "#aebdc2").Shape(Oval(76, 72, 1.8, 1.8) + Oval(78, 84, 1.8, 1.8) + Oval(80, 97, 1.8, 1.8), "#dfe6e6");
            foreach (var (x, y) in new[] { (26.0, 54.0), (42, 52), (54, 50), (98, 54), (111, 54), (124, 56) }) l.Line(Invariant($"M{x} {y}V{y + 8}"), Cinnabar, 1.4).Shape(Invariant($"M{x - 4} {y + 8}H{x + 4}V{y + 26}H{x - 4}Z"), "#fbf3e0").Line(Invariant($"M{x} {y + 11}V{y + 22}"), "#5c5a52", 1.8);
        }),
        // whoever rests on the third one will rest a little longer
        ("石阶", l =>
        {
            for (int i = 6; i >= 0; i--)
            {
                double half = 64 - i * 6.4, y = 97 - i * 12.4;
                l.Shape(Invariant($"M{75 - half} {y}H{75 + half}V{y + 13}H{75 - half}Z"), "#7f8a84").Shape(Invariant($"M{75 - half + 3} {y - 6}H{75 + half - 3}L{75 + half} {y + 1}H{75 - half}Z"), i % 2 == 0 ? "#d2d4c8" : "#c3c7ba").Line(Invariant($"M{75 - half + 12 + i * 7 % 20} {y + 3}V{y + 10}M{75 + half - 22 - i * 5 % 16} {y + 3}V{y + 10}"), "#56625f", 1.5, 0.7);
            }
            l.Shape("M58 73C66 81 90 81 98 73L93 66H63Z", "#aab0a3").Line("M58 73C66 81 90 81 98 73", "#f4f2e6", 1.8).Rock(12, 108, 22, 30, "#5d6a66", "#c8ccbe").Rock(138, 108, 22, 34, "#5d6a66", "#c8ccbe").Reeds(18, 40, 76, 12, "#6b8a5a", 0.9, 8).Reeds(112, 132, 64, 12, "#6b8a5a", 0.9, 8);
        }),
    ];
}
