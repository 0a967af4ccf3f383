using static System.FormattableString;

namespace Varnok.Art;

partial class Places
{
    const string Rust = "#a8623a", Soot = "#2a2724", Ember = "#f08a3c", Pitch = "#191d26";

    /// <summary>The realms of the five elements, of thunder and of the dark: three places each, and what grows at their feet.</summary>
    static IEnumerable<(string Name, string Grass, Action<Landscape> Draw)> Realms() =>
    [
        .. from mark in Metal() select (mark.Name, "#9a8a5a", mark.Draw),
        .. from mark in Timber() select (mark.Name, "#6b8a5a", mark.Draw),
        .. from mark in Waters() select (mark.Name, "#5f8460", mark.Draw),
        .. from mark in Fire() select (mark.Name, "#5d4a40", mark.Draw),
        .. from mark in Soil() select (mark.Name, "#8a8a4e", mark.Draw),
        .. from mark in Thunder() select (mark.Name, "#4a4a4c", mark.Draw),
        .. from mark in Darkness() select (mark.Name, "#2b3440", mark.Draw),
    ];

    static IEnumerable<(string Name, Action<Landscape> Draw)> Metal() =>
    [
        // what has grown in the keyhole is in flower
        ("锈门", l =>
        {
            l.Shape("M14 108V26H136V108Z", "#7d8078").Line("M18 40H28M16 58H26M20 78H28M122 34H132M124 56H134M122 80H132", "#5a5e58", 1.8, 0.7).Shape("M28 108V46C28 6 122 6 122 46V108Z", "#4a3a34").Shape("M33 108V48C33 13 73 14 73 14V108ZM77 108V14C77 14 117 13 117 48V108Z", Rust)
                .Shape("M33 108V84C42 90 50 78 58 88C64 94 70 86 73 90V108ZM77 14C92 16 110 22 116 42C108 36 100 48 92 38C86 32 82 40 77 34Z", "#7a3f28", 0.8).Line("M34 40H72M78 40H116M34 92H72M78 92H116", "#5d3224", 4.4);
            string nails = "";
            for (int i = 0; i < 4; i++) nails += Oval(39 + i * 9.4, 40, 1.8, 1.8) + Oval(83 + i * 9.4, 40, 1.8, 1.8) + Oval(39 + i * 9.4, 92, 1.8, 1.8) + Oval(83 + i * 9.4, 92, 1.8, 1.8);
            l.Shape(nails, "#e0a878").Shape("M56 52H94V86H56Z", "#c9a05e").Shape(Oval(75, 65, 7, 7) + "M71 68H79L82 82H68Z", "#17130f")
                .Line("M75 72C74 58 80 50 88 40M77 62C70 60 66 56 64 50M80 54C88 56 94 54 98 50", "#5fa04a", 3.2);
            for (int i = 0; i < 5; i++) l.Shape(Invariant($"{Oval(Math.Round(89 + 6.4 * Math.Cos(i * 1.257), 1), Math.Round(34 + 6.4 * Math.Sin(i * 1.257), 1), 4.6, 4.6)}"), "#fbf3e0");
            l.Shape(Oval(89, 34, 3.8, 3.8), "#e8b030");
        }),
        // the rack has kept the shapes of what should hang there
        ("磨刀声里", l =>
        {
            l.Line("M20 108V10M130 108V10", Wood, 5).Shape("M14 4H136V46H14Z", "#a9794e").Line("M14 4H136M14 46H136", "#6b4330", 3.4);
            const string blades = "M24 13H52V29H24ZM66 13C76 12 84 20 84 29H66ZM96 11L122 15L118 29H98Z";
            l.Shape(blades + "M35 29H41V41H35ZM71 29H77V41H71ZM104 29H110V41H104Z", "#ecd8ae").Line(blades, "#6b4330", 1.4, 0.8).Line("M38 9V9M74 9V9M107 8V8", "#3a342e", 4);
            l.Line("M26 108L32 90M124 108L118 90", Wood, 5.4).Shape("M14 86H136V94H14Z", "#8a5a3c").Shape("M34 86V68C50 78 82 78 98 68V86Z", "#5f7078").Shape("M34 68C50 78 82 78 98 68L93 64C80 72 52 72 39 64Z", "#c3cfd0")
                .Shape("M110 86L107 69H129L126 86Z", "#6b4330").Shape(Oval(118, 69, 11, 3), "#9dc3cf").Line("M48 60C52 54 56 66 60 60C64 54 68 66 72 60C76 54 80 66 84 60M56 52C60 47 63 57 67 52C71 47 74 57 78 52", Cinnabar, 2.4).Line("M30 64L22 58M28 74H18M102 62L108 56", Cinnabar, 2.4);
        }),
        // one stands on its edge, and nobody bends down for it
        ("一地铜钱", l =>
        {
            l.Shape("M2 94C8 72 36 64 75 64C114 64 142 72 148 94C132 114 18 114 2 94Z", "#8a6420");
            for (int row = 0; row < 6; row++)
            {
                double near = row / 5.0, y = 68 + near * 36, half = 46 + Math.Sin(near * 2.7 + 0.2) * 18, r = 7 + near * 4.5, h = r * 0.5;
                int many = (int)(half * 2 / (r * 1.6));
                for (int i = 0; i <= many; i++)
                {
                    double x = Math.Round(75 - half + half * 2 * i / many + (row % 2 * 5 - 2), 1), at = Math.Round(y + (i * 5 + row * 3) % 4 - 2, 1);
                    l.Shape(Oval(x, at + 1.6, r, h), "#6b4a18").Shape(Oval(x, at, r, h), (i * 3 + row) % 4 == 0 ? "#c98f3c" : (i + row) % 3 == 0 ? "#b9a04a" : "#e0b454")
                        .Shape(Invariant($"M{x - r * 0.3:0.#} {at - h * 0.32:0.#}H{x + r * 0.3:0.#}V{at + h * 0.36:0.#}H{x - r * 0.3:0.#}Z"), "#4a3214");
                }
            }
            l.Shape(Oval(98, 61, 20, 20.5), "#8a6420").Shape(Oval(95, 60, 19.5, 20), "#e6bc5c").Raw($"<path d='{Oval(95, 60, 16, 16.5)}' fill='none' stroke='#8a6420' stroke-width='1.600'/>").Shape("M89 54H101V66H89Z", "#4a3214").Line("M95 46V51M92 48H98M95 69V74M92 71H98M82 57V63M108 57L111 63M111 57L108 63", "#7a5518", 1.9);
        }),
    ];

    static IEnumerable<(string Name, Action<Landscape> Draw)> Timber() =>
    [
        // just wide enough for somebody who isn't angry
        ("树根夹道", l =>
        {
            l.Shape("M58 111C66 92 68 62 72 30H79C82 62 84 92 94 111Z", "#efe2bc");
            foreach (int side in new[] { 1, -1 })
            {
                l.Raw(side > 0 ? "<g>" : "<g transform='translate(150 0) scale(-1 1)'>").Shape("M12 24H56C50 60 52 90 50 104H10Z", "#4a3424");
                foreach (var (way, thick) in new[] { ("M16 26C8 50 24 68 12 102", 12.0), ("M24 22C20 48 40 62 27 84C23 92 28 98 26 104", 12), ("M36 20C36 40 54 48 45 68C38 82 48 92 42 105", 12), ("M48 20C52 32 68 34 62 50C54 64 66 76 60 90C58 96 58 102 54 108", 9) })
                    l.Line(way, "#3f2a1c", thick + 3).Line(way, side > 0 ? "#94683f" : "#80583a", thick).Raw("<g transform='translate(-2 0)'>").Line(way, "#c99e6c", 2, 0.85).Raw("</g>");
                l.Line("M64 46C70 44 72 50 73 56M60 84C65 83 67 88 68 94", "#94683f", 3.4).Shape("M4 30C-2 14 12 4 26 6C36 -2 56 2 60 14C64 22 58 30 50 28C44 34 34 30 30 30C20 36 10 36 4 30Z", side > 0 ? "#6f9a5c" : "#5a8a54").Line("M14 18C20 14 26 16 30 20M36 14C42 10 48 12 52 16", "#b3c98a", 2, 0.8).Raw("</g>");
            }
            l.Figure(75, 109, 0.8, "#b5443a");
        }),
        // he went to eat, eighty years ago, and has hung up his hat
        ("没锯完的桥", l => l.Shape("M0 88C40 82 110 82 150 88V104C110 116 40 116 0 104Z", "#9dc3bf").Line("M26 98H52M62 106H92M100 96H126", "#3f6f7d", 1.7, 0.7).Shape("M0 76C14 72 26 76 30 84L24 110H0ZM150 76C136 72 124 76 120 84L126 110H150Z", "#8fa86a").Shape("M0 86C12 84 24 86 28 92L24 110H0ZM150 86C138 84 126 86 122 92L126 110H150Z", "#8a6a4a")
            .Shape("M4 56H146V82H4Z", "#8a5f42").Shape("M4 56H146V63H4Z", "#b58a5e").Line("M12 70H40M20 76H56M94 70H124M100 77H138M44 67H58", "#5d3a2c", 1.8, 0.8).Raw($"<path d='{Oval(146, 69, 4, 13)}' fill='#e6c28c'/>").Line("M146 62V76", "#a9794e", 1.6)
            .Line("M26 57C24 46 18 42 14 40M26 50C30 44 34 42 38 42M122 57C122 48 126 44 132 42", "#5a8a54", 2.6).Shape("M14 40C8 40 6 34 8 30C14 32 18 34 14 40ZM38 42C40 36 46 34 50 36C48 42 44 44 38 42ZM132 42C132 36 138 32 142 34C142 40 138 44 132 42Z", "#6fae6a")
            .Shape("M70 55H80V71H70Z", "#2a1e16").Shape("M68 20H82V68L79 64L76 69L73 64L70 69L68 66Z", "#c9d0d0").Line("M82 22L79 26L82 30L79 34L82 38L79 42L82 46L79 50L82 54", "#5d6a6c", 1.8).Line("M56 16H94", Wood, 7).Shape("M76 14C80 0 106 0 110 16C118 18 122 20 124 24C110 24 84 24 70 22C72 18 74 16 76 14Z", "#dcb85e").Line("M78 14C88 17 100 17 109 16", Cinnabar, 2.6)
            .Shape("M62 88C66 80 84 80 90 88Z", "#e9cf9a").Shape(Oval(64, 74, 1.8, 1.8) + Oval(86, 78, 1.8, 1.8) + Oval(70, 79, 1.6, 1.6), "#e9cf9a")),
        ("年轮中间", l =>
        {
            l.Shape("M8 62C6 80 0 100 4 108C14 112 20 102 30 108C50 114 60 106 76 110C94 114 108 106 122 110C134 112 140 104 147 106C148 94 142 78 142 62Z", "#7a5a3c").Line("M20 76C18 88 16 96 18 106M40 84V106M62 88V108M90 88V108M112 84V106M130 76C132 88 134 96 132 104", "#4a3424", 2.4, 0.7).Shape(Oval(75, 58, 68, 33), "#5d3f2a").Shape(Oval(75, 56, 66, 31), "#e9cd98");
            for (int i = 0; i < 5; i++) l.Raw(Invariant($"<path d='{Oval(75, 56, 57 - i * 10, 26.5 - i * 4.8)}' fill='none' stroke='#a9743c' stroke-width='{(i == 2 ? 4.2 : 2)}' opacity='.85'/>"));
            l.Line("M132 60L116 58M28 36L40 42", "#7a4f2a", 2).Sitting(74, 60, 0.86, "#3e7d62").Shape("M134 74C136 60 148 58 149 60C149 70 142 76 134 74Z", "#6fae6a");
        }),
    ];

    static IEnumerable<(string Name, Action<Landscape> Draw)> Waters() =>
    [
        // the fish has asked to be let through
        ("浅处", l => l.Shape("M2 78C10 38 140 38 148 78C146 112 4 112 2 78Z", "#8fc3cd").Shape("M14 82C26 56 124 56 136 82C130 101 20 101 14 82Z", "#b9dde0").Line("M30 64H44M108 62H122", "#fbf8ee", 1.8, 0.9).Rock(16, 92, 26, 14, "#5d6a66", "#c8ccbe").Rock(134, 94, 26, 15, "#5d6a66", "#c8ccbe")
            .Shape("M46 4H73L70 42H50ZM77 4H104L100 42H80Z", "#3f6672").Shape("M46 36H73V45H46ZM77 36H104V45H77Z", "#6f97a2").Shape("M52 45H66V76C70 78 74 82 73 88C66 92 54 92 50 86ZM84 45H98V76C104 78 110 82 108 88C102 92 88 92 84 86Z", "#ecc9a4").Raw($"<path d='{Oval(59, 72, 12, 4)}{Oval(91, 72, 12, 4)}' fill='none' stroke='#fbf8ee' stroke-width='2.200'/>")
            .Shape("M50 84C58 74 84 72 98 82L112 74V94L98 87C84 97 58 96 50 84Z", "#e07a3c").Shape("M72 76C78 70 86 70 90 77Z", "#c25a2a").Raw($"<path d='{Oval(60, 82.5, 2.4, 2.4)}' fill='#2b2d38'/>").Line("M70 79C73 83 73 87 70 91M80 80C83 84 83 87 80 91", "#fbe3c0", 1.8).Line("M34 98H50M100 99H114", "#fbf8ee", 1.8, 0.9)),
        // it is open, and its keeper gives change with his head down
        ("倒影街", l =>
        {
            const string water = "M0 22C30 12 120 12 150 22C156 60 148 96 124 108C96 116 54 116 26 108C2 96 -6 60 0 22Z";
            l.Shape(water, "#7fb6c2").Glow(75, 98, 26, 12, "#fbe9c0", 0.9).Shape(Oval(75, 99, 9, 7), "#e8744a").Raw("<g transform='translate(0 104) scale(1 -1)'>");
            Small(l, -17, 0, 0.76, s => House(s, "#9a4a38", "#ffe6a0")); Small(l, 53, 0, 0.76, s => House(s, "#3a5a4c", "#ffe6a0"));
            l.Shape("M6 54H26V74H6Z", "#f6e6c0").Shape(Oval(16, 64, 7.5, 7.5), Cinnabar).Shape("M13.500 61.500H18.500V66.500H13.500Z", "#f6e6c0").Lantern(128, 62, 0.34, "#d9482f", 0.6, 2).Figure(75, 83, 0.54, "#a8392a").Raw("</g>")
                .Shape("M0 22C30 12 120 12 150 22L150 27C120 18 30 18 0 27Z", "#f4faf8").Line("M8 62C20 58 28 66 40 62M104 54C116 50 126 58 140 54M18 90C30 86 38 94 50 90M98 94C110 90 118 98 130 94", "#f4faf8", 2.2, 0.85);
        }),
        // it is dry in there, and so is the umbrella
        ("水底的门", l =>
        {
            l.Shape("M2 20C30 8 120 8 148 20C154 60 148 100 124 108C96 114 54 114 26 108C2 100 -4 60 2 20Z", "#4f8796").Shape("M2 20C30 8 120 8 148 20C149 26 149 30 149 34C120 24 30 24 1 34C1 30 1 26 2 20Z", "#a9d3d8").Shape("M10 96C40 86 110 86 140 96C130 112 20 112 10 96Z", "#c9bb8a");
            l.Glow(78, 68, 44, 52, "#fbe3a0", 0.9).Shape("M46 100V32H104V100Z", "#4a2c1e").Shape("M52 100V38H98V100Z", "#fbe9b4").Shape("M52 38L82 44V106L52 100Z", "#a8392a").Line("M58 46L76 49V68L58 66ZM58 74L76 77V98L58 94Z", "#6b2018", 2.2).Shape(Oval(78, 74, 2.4, 3), Gold)
                .Line("M114 100L124 48", "#6b4330", 3).Shape("M112 96C108 80 114 62 122 52C128 64 126 84 118 98Z", "#d9a441").Line("M115 94L122 56", "#8a6420", 1.6).Line("M124 48C126 42 132 44 131 49", "#6b4330", 2.6)
                .Raw($"<path d='{Oval(26, 48, 4, 4)}{Oval(32, 36, 2.6, 2.6)}{Oval(134, 40, 3, 3)}' fill='none' stroke='#e6f4f2' stroke-width='1.800'/>").Shape("M12 70C18 62 30 62 36 70L43 64V77L36 71C30 79 18 79 12 70Z", "#f0b060").Raw($"<path d='{Oval(18, 69, 1.6, 1.6)}' fill='#2b2d38'/>").Line("M28 100C24 92 32 88 28 80M36 102C32 96 38 92 36 86", "#3e7d62", 3.2);
        }),
    ];

    static IEnumerable<(string Name, Action<Landscape> Draw)> Fire() =>
    [
        // whoever has crossed it can be followed
        ("余烬坡", l =>
        {
            l.Shape("M2 108C14 74 44 36 82 30C116 34 138 76 148 108Z", "#8d857c").Shape("M82 30C116 34 138 76 148 108H96C108 82 100 52 82 30Z", "#5f5852").Line("M24 92C34 88 42 94 52 90M34 74C42 70 50 76 58 72M108 86C116 82 124 88 132 86M96 58C102 54 108 60 114 58", "#c9c2b6", 2, 0.7);
            foreach (var (x, y, s) in new[] { (44.0, 104.0, 1.0), (66, 95, 0.92), (56, 82, 0.84), (76, 73, 0.76), (68, 61, 0.68), (84, 52, 0.6), (78, 42, 0.5) })
                l.Glow(x, y, 18 * s, 14 * s, "#e8622a", 1).Shape(Oval(x, Math.Round(y - 3 * s, 1), 4.6 * s, 6 * s) + Oval(x, Math.Round(y + 6.4 * s, 1), 3.4 * s, 2.6 * s), "#ffd27a");
            l.Branch(122, 84, -1.5, 13, 4.4, Soot, 3).Branch(28, 92, -1.7, 10, 3.6, Soot, 3).Smoke(100, 40, 38, "#7d7468", 0.9, 3).Smoke(40, 68, 36, "#7d7468", 0.7, 3);
        }),
        // it breathes; whoever stands still gets on all the same
        ("风箱谷", l =>
        {
            l.Glow(58, 64, 62, 50, Ember, 0.5).Shape("M2 108L10 20L26 8L34 30V108Z", "#4a4240").Shape("M98 108V34L108 14L122 22L126 60V108Z", "#3f3836").Line("M12 30L16 60L10 92M24 22L22 56L28 90M110 26L106 60L112 96M118 34L116 70L120 100", "#8a7468", 2, 0.7);
            for (int i = 0; i < 4; i++) l.Shape(Invariant($"M{32 + i * 17} 36L{40.5 + i * 17} 20L{49 + i * 17} 36V98L{40.5 + i * 17} 110L{32 + i * 17} 98Z"), "#b5543a").Shape(Invariant($"M{40.5 + i * 17} 20L{49 + i * 17} 36V98L{40.5 + i * 17} 110Z"), "#6e2c22").Line(Invariant($"M{40.5 + i * 17} 21V109"), "#f0a868", 1.6, 0.9);
            l.Shape("M122 70H138V84H122Z", "#2a2724").Line("M142 70C148 66 150 60 144 57M142 77H150M142 84C148 88 150 94 144 97", "#fbf3e0", 2.8).Line("M6 64H-2M2 50V78", "#8a5a3c", 5);
        }),
        // the smallest guest sits in the middle
        ("火种跟前", l =>
        {
            l.Glow(75, 78, 70, 44, "#f6a840", 0.75).Shape(Oval(75, 88, 68, 20), "#6b5a50").Shape(Oval(75, 87, 34, 9), "#f0a050", 0.6);
            void Empty(double x, double y, double w) => l.Bowl(x, y, w, isFull: false, "#f4ead4").Shape(Oval(x, Math.Round(y - w * 0.56, 1), w / 2, w * 0.15), "#fffaf0").Shape(Oval(x, Math.Round(y - w * 0.55, 1), w * 0.42, w * 0.1), "#c9bda4");
            foreach (var (x, y) in new[] { (42.0, 82.0), (75, 77), (108, 82) }) Empty(x, y, 23);
            l.Shape("M64 94C60 84 70 78 70 66C79 71 80 79 83 76C89 84 88 91 84 94C79 97 69 97 64 94Z", "#d9452a").Shape("M69 94C67 88 73 84 74 77C79 82 81 89 80 93C77 96 72 96 69 94Z", "#fbd77a");
            foreach (var (x, y) in new[] { (19.0, 97.0), (131, 97), (44, 109), (106, 109), (75, 113) }) Empty(x, y, 29);
        }),
    ];

    static IEnumerable<(string Name, Action<Landscape> Draw)> Soil() =>
    [
        // straight as a string, but for the family that lives there
        ("犁沟", l =>
        {
            l.Shape("M-2 110L30 36C60 30 92 30 120 36L152 110Z", "#b98a58");
            foreach (int side in new[] { -1, 1 })
                for (int k = 0; k < 4; k++)
                {
                    double foot = 75 + side * (9 + k * 19.5), bend = 75 + side * (24 + k * 8.5), top = 75 + side * (5 + k * 11.5);
                    l.Line(Invariant($"M{foot} 110L{75 + side * (9 + k * 17)} 92C{75 + side * (10 + k * 15)} 84 {bend} 82 {bend} 69C{bend} 56 {top} 58 {top} 48V35"), "#6b4526", 4.6 - k * 0.3);
                }
            l.Shape("M55 82C53 66 64 56 75 56C86 56 97 66 95 82C86 87 64 87 55 82Z", "#dcb27a").Shape("M62 83C60 68 68 63 75 63C82 63 90 68 88 83C82 85 68 85 62 83Z", "#2a1c12")
                .Shape("M65 85C63 72 69 66 75 66C81 66 87 72 85 85C80 87 70 87 65 85Z", "#d2aa80").Raw($"<path d='{Oval(67, 66, 4.6, 5)}{Oval(83, 66, 4.6, 5)}' fill='#a8784e'/><path d='{Oval(67, 66.5, 2.5, 3)}{Oval(83, 66.5, 2.5, 3)}' fill='#eeb8a0'/><path d='{Oval(71.5, 73, 1.8, 2)}{Oval(78.5, 73, 1.8, 2)}{Oval(75, 77, 2, 1.5)}' fill='#2a1c12'/>")
                // the plough has gone on
                .Line("M88 34L104 16L114 10M104 16L98 8", Wood, 4).Shape("M78 36L94 24L98 36Z", "#5d6a6c");
        }),
        // the radishes have let themselves out
        ("塌了一半的窖", l =>
        {
            l.Shape("M4 108C6 60 30 36 62 34C78 34 82 46 86 60C92 78 110 84 146 100V108Z", "#a07a4c").Shape("M4 108C6 60 30 36 62 34C66 34 70 36 73 38C40 44 22 70 20 108Z", "#c9a468").Shape("M26 108V78C26 58 62 58 62 78V108Z", "#2a1c12").Line("M26 108V78C26 58 62 58 62 78V108", "#7a5236", 5).Line("M70 44L96 72M84 40L74 66", "#7a5236", 5).Rock(92, 108, 32, 18, "#6b5236", "#b9955e").Rock(128, 110, 26, 12, "#6b5236", "#b9955e");
            foreach (var (x, y, s, turn) in new[] { (100.0, 66.0, 1.0, 14.0), (124, 84, 0.86, 24), (78, 88, 0.72, -8) })
                l.Raw(Invariant($"<g transform='translate({x} {y}) rotate({turn}) scale({s})'>")).Line("M0 -14C-2 -26 -8 -32 -14 -34M0 -14C0 -28 0 -34 1 -40M0 -14C4 -26 10 -30 16 -31", "#5fa04a", 4.6).Shape("M-13 -6C-14 -18 14 -18 13 -6C12 8 4 16 0 27C-4 16 -12 8 -13 -6Z", "#fbf6ea").Shape("M-13 -6C-14 -18 14 -18 13 -6C6 -1 -6 -1 -13 -6Z", "#c9547a").Line("M-7 6H-2M2 12H6", "#b9ac92", 1.5).Line("M-3 22L-8 32H-12M3 22L8 31H12", "#e9dcc0", 3).Raw("</g>");
        }),
        // the writing on the sign has closed its eyes too
        ("种子睡觉的地方", l =>
        {
            l.Shape("M4 108V70C4 44 146 44 146 70V108Z", "#6b4a30").Shape("M10 106V74C10 52 140 52 140 74V106Z", "#8f6a44");
            l.Line("M44 6L58 14M106 6L92 14", "#d9bd84", 2.2).Shape("M40 13H110V42H40Z", "#b58a5e").Line("M40 13H110V42H40Z", Wood, 2.4).Line("M50 27C54 32 62 32 66 27M84 27C88 32 96 32 100 27M53 31L51 34M58 32V35M63 31L65 34M87 31L85 34M92 32V35M97 31L99 34", "#3f2c1c", 2.4);
            foreach (var (x, tone) in new[] { (36.0, "#e3b86a"), (75, "#c98f5a"), (114, "#e9d29a") })
                l.Shape(Oval(x, 83, 19, 7), "#f6f1e4").Shape(Invariant($"M{x - 14} 84C{x - 15} 66 {x - 4} 58 {x + 2} 56C{x + 6} 60 {x + 15} 68 {x + 14} 84Z"), tone).Line(Invariant($"M{x - 8} 76C{x - 6} 79 {x - 3} 79 {x - 1} 76M{x + 3} 76C{x + 5} 79 {x + 8} 79 {x + 10} 76"), "#3f2c1c", 1.8);
            l.Shape("M12 86C24 80 34 88 46 84C58 80 66 88 78 84C90 80 102 88 114 84C124 81 132 84 138 86V108H12Z", "#4f7f6a").Line("M44 86V106M76 86V106M108 86V106M14 97H136", "#a9cbb4", 1.8, 0.8).Shape("M12 86C24 80 34 88 46 84C58 80 66 88 78 84C90 80 102 88 114 84C124 81 132 84 138 86V91C124 86 118 92 108 89C94 86 88 93 76 89C64 86 56 93 44 89C32 86 24 92 12 91Z", "#f0e6cc");
        }),
    ];

    static IEnumerable<(string Name, Action<Landscape> Draw)> Thunder() =>
    [
        // struck one after the other, as if from a list
        ("焦树林", l =>
        {
            for (int row = 0; row < 2; row++)
                for (int i = 0; i < 4 + row; i++)
                {
                    double s = 0.78 + row * 0.3, x = 75 + (i - (3 + row) / 2.0) * (27 + row * 2), foot = 84 + row * 24;
                    l.Raw(Invariant($"<g transform='translate({x} {foot}) scale({s})'>")).Glow(0, 0, 15, 5, "#3a2f2a", 0.8)
                        .Shape("M-6 2C-4 -12 -5 -32 -5 -44L-14 -56L-11 -58L-4 -50L-6 -66L-1 -56L1 -62L3 -50L12 -62L14 -59L5 -42C5 -28 5 -12 7 2Z", row == 0 ? "#4a4644" : Soot).Line("M4 -30L13 -40M-5 -24L-13 -32", row == 0 ? "#4a4644" : Soot, 3)
                        .Line("M0 -54L-2 -40L2 -30L-1 -16", Ember, 2.4).Line("M-4 -6V-34", "#8a8582", 1.3, 0.7).Raw("</g>");
                }
            l.Smoke(34, 44, 34, "#6d6862", 0.8, 2).Smoke(76, 40, 36, "#6d6862", 0.8, 2).Smoke(118, 44, 34, "#6d6862", 0.8, 2);
        }),
        // what is left over of the thunder is kept in them
        ("罐子阵", l =>
        {
            foreach (var (x, foot, s) in new[] { (18.0, 60.0, 0.72), (56, 58, 0.72), (94, 58, 0.72), (132, 60, 0.72), (33, 104, 1.08), (78, 107, 1.08), (122, 104, 1.08) })
                l.Glow(x, foot, 27 * s, 9 * s, "#e9dc6a", 1).Raw(Invariant($"<g transform='translate({x} {foot}) scale({s})'>"))
                    .Shape("M-9 -3V-8C-23 -14 -22 -30 -11 -40H11C22 -30 23 -14 9 -8V-3Z", s > 1 ? "#7a4a38" : "#6b4a40").Shape("M-9 -8C-23 -14 -22 -30 -11 -40H-3C-12 -30 -14 -16 -3 -8Z", "#b5805e").Shape("M-14 -5H14V1H-14Z", "#4a2c22").Line("M-11 -40H11", "#d0a078", 2.4)
                    .Line("M-17 0L-22 -5L-20 1L-26 2M17 0L22 -6L20 0L26 1", "#e8c020", 2.4).Shape("M4 -34L-7 -20H-1L-4 -10L8 -24H2L6 -34Z", "#f6e27a").Raw("</g>");
        }),
        // up there somebody mutters: a lace has been trodden on
        ("云脚底下", l => l.Line("M54 52V88M100 50V80", "#8d97a8", 14).Line("M50 54V84M96 52V76", "#c3cad4", 3).Clouds(10, 32, 130, 34, "#8d97a8", "#3a4358", 1, 6).Clouds(28, 22, 94, 22, "#b3bbc8", "#3a4358", 1, 5)
            .Shape("M44 84H64C66 94 76 96 88 88C90 98 86 106 78 108H44C41 100 42 92 44 84Z", "#33485c").Shape("M90 74H110C112 84 122 86 134 78C136 88 132 96 124 98H90C87 90 88 82 90 74Z", "#33485c").Line("M43 107H78C84 105 88 99 88 90M89 97H124C130 95 134 89 134 80", "#f4ead4", 3.4)
            .Line("M60 90L70 92M62 95L72 97M106 80L116 82M108 85L118 87", "#fbf3e0", 2.2).Line("M62 91C50 96 40 92 32 100C26 106 18 100 8 106M64 92C76 84 84 90 86 96M108 81C122 74 130 82 136 92C140 100 146 98 148 104", "#fbf3e0", 2.6).Line("M8 106V106M148 104V104", Gold, 5)),
    ];

    static IEnumerable<(string Name, Action<Landscape> Draw)> Darkness() =>
    [
        // the wick is still red, and the bed still warm
        ("灯灭了的屋", l => l.Roof(75, 30, 146, 22, "#2b3642", "#141a22", 0.84, 0.16).Shape("M10 30H140V108H10Z", "#232b38").Shape("M10 92H140V108H10Z", "#2f3542").Line("M12 30V108M138 30V108", "#141a22", 5).Shape("M22 40H48V62H22Z", "#11151d").Line("M35 40V62M22 51H48", "#3d4858", 2)
            .Shape("M58 78H134V96H58Z", "#5a4038").Line("M62 96V106M130 96V106M132 96V62", "#5a4038", 5).Shape("M60 70H132V80H60Z", "#8d9098").Shape("M106 62H128V72H106Z", "#c3c3c0").Shape("M58 68C70 62 84 70 98 66L104 72L96 90H58Z", "#4f6a8a").Shape("M98 66L108 74L96 82C92 76 94 70 98 66Z", "#a9b6c6").Line("M66 70L64 88M78 70L76 88", "#7f98b4", 1.8, 0.8)
            .Line("M22 108V90M48 108V90M18 88H52", "#5a4038", 4).Shape("M26 86H44V83H38V74H42L46 68H24L28 74H32V83H26Z", "#9a8450").Glow(35, 65, 7, 6, "#e0502a", 0.9).Line("M35 68V65", "#f0603a", 3).Line("M35 61C29 55 41 50 35 43C30 37 40 33 36 26", "#c3c9ce", 2.6, 0.9)),
        // half a step behind
        ("墙的里面", l =>
        {
            string bricks = "";
            for (int row = 0; row < 7; row++) for (int x = 8 + row % 2 * 11; x < 140; x += 22) bricks += Invariant($"M{x} {32 + row * 11}H{Math.Min(x + 17, 142)}");
            l.Shape("M4 22H146V108H4Z", "#39424f").Line(bricks, "#66727f", 2, 0.8).Roof(75, 26, 148, 13, "#2b3642", "#141a22", 0.95, 0.1);
            const string walker = "M-7 -44C-15 -34 -17 -16 -19 -7C-8 -3 6 -3 16 -8C13 -20 11 -34 5 -44ZM-14 -8L-19 1H-9L-5 -6ZM4 -6L10 1H20L12 -8ZM-10 -52A9 9 0 1 0 8 -52A9 9 0 1 0 -10 -52ZM-9 -62A4.500 4.500 0 1 0 0 -62A4.500 4.500 0 1 0 -9 -62Z";
            l.Raw($"<g transform='translate(48 104) scale(1.080)'><path d='{walker}' fill='#10141c' stroke='#a9b6c0' stroke-width='1.300'/><path d='M3 -54V-51' stroke='#f4ead4' stroke-width='3' stroke-linecap='round'/></g>")
                .Raw($"<g transform='translate(104 109) scale(1.080)'><path d='{walker}' fill='#26303a'/><path d='M-7 -44C-15 -34 -17 -16 -19 -7C-8 -3 6 -3 16 -8C13 -20 11 -34 5 -44Z' fill='#b5643c'/><path d='M0 -40C4 -30 10 -26 17 -25' stroke='#d98a5a' stroke-width='5' fill='none' stroke-linecap='round'/><path d='M2 -59C10 -57 10 -46 2 -45Z' fill='#ecc9a4'/></g>");
        }),
        // if there is more, nobody has seen it
        ("最里头", l => l.Glow(75, 56, 75, 60, Pitch, 1).Shape("M26 108C10 84 22 50 42 30C58 8 112 6 126 32C144 60 140 92 126 108Z", Pitch).Shape("M0 96H100L108 108H-4Z", "#7a6656").Line("M2 102H104M26 96L22 108M54 96L52 108", "#3a2f2a", 1.6)
            .Figure(42, 104, 1.2, "#b5643c").Line("M54 68L92 60", "#b5643c", 7).Line("M92 60L98 59", "#ecc9a4", 5).Raw("<linearGradient id='in' x1='0' x2='1'><stop offset='.200' stop-color='#191d26' stop-opacity='0'/><stop offset='.850' stop-color='#191d26'/></linearGradient><path d='M30 30H112V109H30Z' fill='url(#in)'/>")
            // but for the tips of two shoes
            .Shape("M98 106C96 99 104 97 112 99V106ZM114 107C112 100 120 98 128 100V107Z", "#4f6a8a").Line("M98 107H111M114 108H127", "#d9d2c0", 2.4)),
    ];
}
