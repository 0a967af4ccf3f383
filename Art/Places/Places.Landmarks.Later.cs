namespace Varnok.Art;

partial class Places
{
    const string Earth = "#8a6a4a", Swept = "#ddd1ae";

    /// <summary>Places that are full on one day and empty on another.</summary>
    static IEnumerable<(string Name, Action<Landscape> Draw)> Later() =>
    [
        ("蒙着的大鼓", l => l.Line("M34 108L50 60M116 108L100 60M30 97H120", Wood, 6).Shape("M34 92C24 60 40 22 75 20C110 22 126 60 116 92C108 98 102 90 94 96C86 102 80 92 72 97C62 102 56 92 48 97C42 99 38 96 34 92Z", "#7d8a94")
            .Shape("M40 74C34 46 50 20 76 19C102 20 116 44 111 72C104 78 98 70 90 76C82 82 76 72 68 77C58 81 48 82 40 74Z", "#c3cbc6").Line("M58 30C50 42 48 56 50 70M76 22V70M94 30C101 42 103 56 101 68", "#7d8a94", 1.8, 0.7).Line("M31 82C56 90 96 90 119 81", "#a9794e", 4).Shape("M36 86C56 94 94 94 114 86L109 98C94 104 56 104 41 98Z", "#8a3a2c").Raw($"<path d='{Oval(50, 95, 2, 2)}{Oval(62, 97, 2, 2)}{Oval(75, 98, 2, 2)}{Oval(88, 97, 2, 2)}{Oval(100, 95, 2, 2)}' fill='#f0cf8a'/>")),
        ("空鼓楼", l => l.Shape("M18 92H132L138 110H12Z", "#a9a692").Shape(Oval(75, 92, 53, 10), "#c9c4ac").Raw($"<path d='{Oval(75, 93, 27, 6.4)}' fill='#e9e2c8' stroke='#8a7a5a' stroke-width='3'/>")
            .Line("M28 92V50M122 92V50M46 86V50M104 86V50", Wood, 6).Line("M26 58H124", Wood, 4).Roof(75, 52, 132, 34, "#4f6a72", "#26343b").Line("M104 66L110 84M110 66L104 84", "#d9bd84", 3)),
        ("满屋状子", l =>
        {
            Rooms(l);
            foreach (var x in new[] { 25.0, 75, 125 })
            {
                for (int i = 0; i < 5; i++) l.Shape(FormattableString.Invariant($"M{x - 15 + i % 2 * 2} {87 - i * 4.5}H{x + 14 - i % 3 * 2}V{90.5 - i * 4.5}H{x - 15 + i % 2 * 2}Z"), i % 2 == 0 ? "#fbf6ea" : "#e6d3a4");
                l.Line(FormattableString.Invariant($"M{x - 10} 71H{x + 7}"), Cinnabar, 1.6);
            }
            l.Shape("M44 100L58 96L61 103L47 107Z", "#fbf6ea").Shape("M92 104L104 100L107 106L95 110Z", "#f0dcae").Shape("M66 30L78 24L82 31L70 37Z", "#fbf6ea").Line("M49 101L56 99M97 104L102 103M71 31L77 28", "#5c5a52", 1.4);
        }),
        ("搬空的屋", l => Rooms(l).Line("M12 88L22 88M64 88H72M118 88H128", "#8b8a78", 1.6)),
        ("放着斗的城门", l => { Drawn(Streets(), "城门")(l); Small(l, 84, 64, 0.42, Drawn(Things(), "斗")); }),
        ("斗借走的城门", l => { Drawn(Streets(), "城门")(l); l.Raw($"<path d='{Oval(116, 108, 18, 4.6)}' fill='#e6dcc0' stroke='#8a7a5a' stroke-width='2.400'/>"); }),
        ("扫净的麦场", l => Floor(l).Line("M40 90C58 84 92 84 112 90M34 98C58 92 94 92 118 98", "#b9a97e", 1.6, 0.8).Shape("M96 96C88 76 92 62 104 60H124C136 62 140 76 132 96Z", "#6f5a4a").Shape("M96 96C88 76 92 62 104 60H110C102 70 100 84 104 96Z", "#a98a70").Shape("M94 56H134V63H94Z", "#b58a5e").Rock(114, 57, 26, 14, "#5a6468", "#c3c6ba")
            .Line("M30 92L50 40", "#a9794e", 4).Shape("M22 108C20 98 24 90 28 86L38 90C38 98 38 104 36 110Z", "#cfae5a").Line("M27 106L31 90M32 108L34 91", "#8a6a2c", 1.4)),
        ("空场", l => Floor(l).Raw($"<path d='{Oval(62, 96, 9, 3.4)}{Oval(88, 96, 6, 2.4)}{Oval(40, 92, 5, 2)}{Oval(108, 91, 5, 2)}' fill='#a8966e'/>").Line("M26 86C54 80 96 80 124 86", "#b9a97e", 1.5, 0.7)),
        ("空晾衣绳", l => l.Line("M14 108V34M136 108V34M14 76H136", "#8a6a44", 3.6).Line("M8 42C50 54 100 54 142 42", "#a98a5a", 2.6).Line("M34 44V54M56 47V57M80 48V58M104 46V56M122 43V53", "#c9945f", 4)),
        ("上着门板的铺面", l => l.Hall(75, 56, 96, 30, 4, "#6b4330", "#b58a5e", 0).Roof(75, 60, 128, 34, "#8a6a44", "#4a3a2c").Shape("M24 64H126V108H24Z", "#a9794e").Line("M41 66V107M58 66V107M75 66V107M92 66V107M109 66V107", "#5d3a2c", 2.2).Line("M22 80H128", "#6b4330", 5).Shape("M18 104H132V110H18Z", "#a9a692")),
        ("空垄", l => Bed(l)),
        ("幼苗", l => Bed(l).Line("M75 90V70M42 90V78M108 90V78", "#4a7a4e", 3.4).Shape("M75 74C62 74 56 66 56 58C68 58 74 64 75 74ZM75 72C76 62 84 56 94 56C94 66 86 72 75 72ZM42 80C34 80 30 75 30 70C38 70 42 74 42 80ZM42 80C42 74 47 70 54 70C54 76 49 80 42 80ZM108 80C100 80 96 75 96 70C104 70 108 74 108 80ZM108 80C108 74 113 70 120 70C120 76 115 80 108 80Z", "#6fae6a")),
    ];

    static Action<Landscape> Drawn(IEnumerable<(string Name, Action<Landscape> Draw)> marks, string name) => marks.First(mark => mark.Name == name).Draw;

    /// <summary>Three rooms in a row, their windows open.</summary>
    static Landscape Rooms(Landscape l) => l.Shape("M6 56H144V106H6Z", "#e3d8bf").Shape("M6 98H144V108H6Z", "#a9a692").Roof(75, 60, 142, 30, "#4f5d60", "#26343b", 0.86, 0.16)
        .Shape("M8 66H42V91H8ZM58 66H92V91H58ZM108 66H142V91H108Z", "#3a2f2a").Line("M8 66H42V91H8ZM58 66H92V91H58ZM108 66H142V91H108Z", Wood, 3).Line("M50 62V106M100 62V106", Wood, 5);

    static Landscape Floor(Landscape l) => l.Shape("M8 96C18 76 132 76 142 96C132 114 18 114 8 96Z", Swept).Line("M8 96C18 114 132 114 142 96", "#a8966e", 2.4, 0.7);

    /// <summary>A bed of fine earth behind its little fence.</summary>
    static Landscape Bed(Landscape l) => l.Shape("M16 90C30 78 44 92 58 82C72 76 84 92 98 82C112 76 122 84 134 90V108H16Z", Earth).Line("M24 92C34 86 44 96 56 90M64 92C76 84 86 96 98 90M104 92C114 86 122 92 130 94", "#b99a74", 2, 0.8)
        .Line("M14 108V88M34 108V90M54 108V90M96 108V90M116 108V90M136 108V88M10 97H140M10 104H140", "#a98a4a", 3);
}
