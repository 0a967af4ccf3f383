using static Varnok.Art.Woodcut;

namespace Varnok.Art;

/// <summary>People of the world above, each with what one knows them by.</summary>
partial class Creatures
{
    const string Skin = "#f0d6c0", Crease = "#b98565", Shaft = "#8a6a42";

    static readonly (string Name, bool IsMan, Age Age, Identity Looks, Func<string> Behind, Func<string> Before)[] Neighbours =
    [
        ("缺东西的管事", true, Age.中, new("", "daoist", "almond", "thick", "plain", "", "#b9803a", "#f5ead0", "#7a3b2a", "#2b2d38", "#e3d3a4", "books", "moustache"), () => "", PushedUpGlasses),
        ("贴差事的", true, Age.中, new("", "scroll", "almond", "thick", "plain", "", "#7f9440", "#f3e6b8", "#2f7a6b", "#4a3226", "#cfd8a0", "willow", "stubble"), PasteBrush, Notice),
        ("卖签的", true, Age.老, new("", "cloth-cap", "smile", "calm", "plain", "thin", "#4a5a84", "#e6d8b0", "#c39a4a", "#4a4744", "#b4bcd2", "stars"), () => "", Lots),
        ("炼丹童子", true, Age.小, new("", "gourd", "smile", "calm", "plain", "", "#c08a2c", "#f5ead0", "#b8442c", "#2a2a2e", "#e9d79a", "smoke", Girth: 1.08), () => "", Soot),
        ("捧名册的弟子", true, Age.小, new("", "gauze-cap", "almond", "calm", "official", "", "#9a2f3c", "#d9a94e", "#b23a2b", "#2b2d38", "#e3cdb0", "tower"), () => "", TallRegister),
        ("画石灰线的人", true, Age.中, new("", "snow-short", "almond", "thick", "plain", "", "#7a7f68", "#efe9d6", "#a0443a", "#33302f", "#d3d6c4", "cloud", "stubble"), () => "", Lime),
        ("教头", true, Age.灰, new("", "wild", "sharp", "thick", "plain", "", "#c0643a", "#2f4650", "#b23a2b", "#33302f", "#c3cbb8", "peak", "stubble", "#c0602a", Girth: 1.06), () => "", TwoFists),
        ("炉房师傅", true, Age.中, new("", "cloth-cap", "almond", "thick", "plain", "", "#5a4a48", "#d9b48a", "#d9943a", "#2b2626", "#dba98a", "flame", "stubble", "#a8401c"), () => "", OneSpoonForAll),
        ("白虎堂主", false, Age.中, new("", "kerchief", "sharp", "sword", "plain", "", "#6f6a4a", "#e7d6a6", "#7a3f34", "#2e201c", "#b9b8a8", "peak", Skin: "#a8501c"), () => "", LampOnTheBrow),
        ("补后跟的女人", false, Age.中, new("", "braid-scarf", "almond", "thick", "plain", "", "#a06a34", "#f0e0c0", "#b8502c", "#3a2822", "#dccba8", "smoke"), () => "", Nails),
        ("铁三娘", false, Age.灰, new("", "side-bun", "sharp", "", "plain", "", "#6f2f34", "#e2b9a0", "#c39a4a", "#3a2a28", "#d9ab98", "flame"), () => "", CharcoalBrow),
        ("练话的人", true, Age.中, new("", "scholar", "almond", "willow", "plain", "", "#7c8f86", "#f1ead8", "#5f7f8f", "#2b2d38", "#c6cfbf", "plum"), () => "", TightScarf),
        ("树下的阿婆", false, Age.老, new("", "braid-scarf", "smile", "calm", "plain", "", "#5f8a6a", "#ece2cc", "#b8604c", "#4a4744", "#cddcb8", "willow"), () => "", EmptyBasket),
        ("刻碑的寡妇", false, Age.中, new("", "half-tied", "almond", "willow", "plain", "", "#e4e2d8", "#a9b2b0", "#7f8c92", "#2d2a33", "#b9c4c4", "reed"), () => "", Chisel),
        ("扶梯子的人", true, Age.中, new("", "tea-sprig", "almond", "calm", "plain", "", "#4c6b5c", "#ddd0ac", "#a8663a", "#35343a", "#bccbd2", "cloud", "moustache"), () => Rails(-10), HandOnTheRail),
    ];

    static IEnumerable<Picture> NeighbourPictures() =>
        Neighbours.Select(one => new Picture("人/" + one.Name, () => Faces.With(Faces.Build(one.Looks, one.IsMan, one.Age), one.Behind(), one.Before()), IsOpaque: true, Waver: 0.55f));

    /// <summary>A closed hand, its fingers to the left.</summary>
    static string Hand(double x, double y, double scale, double turn = 0) =>
        At(x, y, scale, turn, P("M-13 -6C-13 -13 -5 -15 3 -14C11 -13 15 -8 14 1C13 10 8 14 -1 13C-10 13 -14 7 -13 -6Z", Skin) + L("M-13 -5H-3M-13 1H-3M-12 7H-3M-5 -7C0 -3 6 -2 9 -5", Crease, 1.5));

    /// <summary>An arm that comes from below.</summary>
    static string Sleeve(double x, double y, string robe, string trim) =>
        At(x, y, 1, 0, P("M-19 0H19L30 70H-34Z", robe) + L("M-19 0L-34 70M19 0L30 70", Ink, 1.4, 0.4) + P("M-20 -4H20L22 9H-22Z", trim));

    static string PushedUpGlasses() =>
        "<g fill='#bfe0e2' fill-opacity='.35' stroke='#5a3a22' stroke-width='3.4'><ellipse cx='138' cy='101' rx='17' ry='14'/><ellipse cx='101' cy='101' rx='14' ry='14'/></g>" + L("M115 100C118 97 119 97 121 100M155 97L164 92M87 99L82 95", "#5a3a22", 3.2) + L("M130 103L137 92M95 103L101 92", "#ffffff", 2.6, 0.8);

    static string PasteBrush() => L("M148 214L204 60", Shaft, 8) + P("M192 62L218 72L222 22C212 8 196 4 190 14Z", "#e9dcb8") + L("M198 60L200 18M206 64L210 18", "#b9a274", 2) + L("M194 66L214 74", Brown, 6) + P("M190 14C196 4 212 8 222 22C222 34 214 28 210 38C204 28 196 32 190 14Z", "#fffaf0");

    static string Notice() => At(66, 256, 1, -6, P("M-44 -38H40V50H-44Z", "#f0e2bc") + L("M-34 -26H28M-34 -14H30M-34 -2H20", "#5c5a52", 3) + P("M8 8H30V30H8Z", Red)) + Hand(98, 276, 1.2);

    static string Lots()
    {
        string lots = "";
        for (int i = 0; i < 5; i++) lots += At(176 + i * 9 - 18, 232, 1, i * 9 - 18, P("M-4 -62H4V10H-4Z", i == 3 ? "#d9653c" : "#e3c88c") + P("M-4 -62H4V-50H-4Z", Red));
        return O(194, 176, 26, 24, "#f7b857", 0.4) + lots + P("M150 226H204L200 304H154Z", "#9a7a44") + P("M150 226H166L168 304H154Z", "#cfae70") + L("M152 242H202M154 284H200", "#5d4326", 3.4) + Hand(150, 264, 1.2, 8);
    }

    static string Soot() => P("M70 184C74 174 92 174 96 184C98 196 84 202 76 198C70 194 68 190 70 184Z", "#4a4442", 0.7) + O(150, 187, 7, 5, "#4a4442", 0.6) + O(104, 200, 3, 2.6, "#4a4442", 0.6) + O(66, 176, 2.6, 2.4, "#4a4442", 0.6);

    static string TallRegister() => P("M158 12H236V304H158Z", "#33496b") + P("M158 12H170V304H158Z", "#5f7a9c") + L("M164 30V296", Cream, 2) + P("M186 34H216V150H186Z", Cream) + L("M202 46L193 58M199 52H210C208 64 202 72 193 76M199 60L204 65M197 78H209V90H197ZM194 106V134M194 106H200V134M204 134V106H210V134M190 119H214", Ink, 2.8) + Hand(166, 262, 1.2);

    static string Lime() => L("M122 121C132 112 146 111 158 118M109 121C102 113 92 112 84 118", "#fffdf6", 7) + P("M150 238H228L220 304H158Z", Shaft) + P("M150 238H170L174 304H158Z", "#b9925e") + O(189, 238, 39, 9, "#fffdf6") + L("M154 262H225M157 288H222", "#4a3a2a", 3.4) + P("M158 242C160 262 170 262 172 244C178 256 184 254 186 246Z", "#fffdf6") + O(66, 262, 5, 4, "#fffdf6") + O(92, 286, 7, 5, "#fffdf6") + O(48, 290, 4, 3, "#fffdf6");

    static string TwoFists() => Sleeve(62, 270, "#c0643a", "#2f4650") + Sleeve(174, 280, "#c0643a", "#2f4650") + Swarthy(Hand(62, 254, 1.2) + Hand(172, 248, 2.5));

    static string Swarthy(string hand) => hand.Replace(Skin, "#d9a27c").Replace(Crease, "#8a5236");

    static string OneSpoonForAll() => P("M70 226L120 246L172 226L184 304H58Z", "#7a5238") + L("M70 226L120 246L172 226", "#3f2a20", 4) + L("M206 300L192 140", "#5f686c", 9) + P("M156 100C154 132 172 148 192 146C214 144 224 124 220 96Z", "#6f7c80") + P("M156 100C154 132 172 148 184 147C172 132 168 116 170 99Z", "#b9c4c6") + O(188, 98, 32, 9, "#f0863c") + O(182, 96, 18, 4, "#fbe0a0") + Swarthy(Hand(202, 262, 1.3));

    static string LampOnTheBrow() => O(126, 56, 44, 40, "#f9d07a", 0.45) + P("M112 44C112 32 140 32 140 44L138 68H114Z", "#fbe3a0") + P("M126 42C134 52 132 62 126 63C120 62 118 52 126 42Z", "#d9552f") + L("M112 44H140M114 68H138M126 34V28M119 45V67M133 45V67", Brown, 3.4);

    static string Nails() =>
        L("M112 176L96 190M116 177L104 195M121 177L113 198M126 176L123 198", "#5f6a70", 2.6) + L("M92 187L99 193M100 193L108 198M109 197L117 200M119 198L127 199", "#3a4246", 3)
        + P("M128 262C150 258 160 238 176 232C196 228 214 234 222 246L226 272H132C124 272 122 266 128 262Z", "#3f5a72") + P("M176 232C196 228 214 234 222 246C206 250 188 248 176 232Z", "#26343b") + P("M126 272H228V286H204V280H126Z", "#f0e2c0") + L("M134 276H222", Brown, 1.8) + Hand(212, 264, 1.2);

    /// <summary>One brow has grown. The other is drawn with charcoal, and is the better one.</summary>
    static string CharcoalBrow() => L("M108 119C101 114 93 113 86 117", "#5a4a46", 3) + L("M122 119C132 109 147 107 161 115", "#1f1c1e", 6.5)
        + Sleeve(180, 276, "#6f2f34", "#e2b9a0") + L("M186 292L170 192", Shaft, 9) + At(168, 188, 1, -9, P("M-34 -16H30V16H-34Z", "#5f6b70") + P("M-34 -16H30V-6H-34Z", "#a9b5b8")) + Hand(180, 258, 1.3);

    static string TightScarf() => P("M84 190C96 202 146 202 160 188C172 194 174 216 164 226C142 238 100 238 82 226C72 216 74 196 84 190Z", "#a8502a") + P("M84 190C96 202 146 202 160 188C164 190 167 194 168 199C144 212 100 212 78 200C79 195 81 192 84 190Z", "#d08050") + L("M78 214C102 226 144 226 168 212", "#6f2f1a", 2.4, 0.8) + P("M140 216L166 212L178 284L150 290Z", "#a8502a") + L("M152 284V296M160 283V295M168 281V293M176 280V291", "#a8502a", 3.4) + P("M136 206C146 200 166 202 168 214C164 228 146 230 138 224Z", "#c26a3c");

    static string EmptyBasket() => L("M56 240C60 178 180 178 184 240", "#8a6034", 8) + P("M40 238H200L180 304H60Z", "#b98a52") + O(120, 238, 80, 17, "#e3bf86") + O(120, 239, 68, 12, "#6b4a2a") + L("M54 262H188M60 282H182", "#7a5630", 4) + L("M74 256L82 302M98 258L102 302M122 258V302M146 258L142 302M168 256L160 302", "#7a5630", 2.4) + Hand(44, 262, 1.25) + At(198, 262, 1, 0, "<g transform='scale(-1 1)'>" + Hand(0, 0, 1.25) + "</g>");

    static string Chisel() => Sleeve(176, 274, "#e4e2d8", "#a9b2b0") + L("M178 216V290", "#a9794e", 13) + P("M171 214H185L183 160L173 166Z", "#8f9ba0") + P("M171 214H177L176 164L173 166Z", "#dfe7e6") + L("M171 222L185 227M171 229L185 234M171 236L185 241", "#c2303a", 4) + L("M185 229C196 226 200 236 194 244M185 233C196 238 194 250 200 254", "#c2303a", 3) + Hand(178, 262, 1.25);

    static string Rails(double y) => L($"M186 304L176 {y}M226 304L216 {y}", Shaft, 10) + L("M178 40H216M180 90H218M182 140H220M184 190H222M186 240H224M187 288H226", "#b98f5c", 8);

    static string HandOnTheRail() => At(0, 0, 1, 0, P("M130 304L170 236L196 252L184 304Z", "#4c6b5c") + L("M130 304L170 236", Ink, 1.4, 0.4) + P("M164 240L172 226L200 244L194 258Z", "#ddd0ac")) + Hand(184, 226, 1.3);
}
