using static Varnok.Art.Woodcut;

namespace Varnok.Art;

/// <summary>The friends of a life, known only from what is told about them. Those of the player's own year grow old with the player.</summary>
partial class Creatures
{
    static readonly (string Name, bool IsMan, Age[] Ages, Identity Looks, Func<string> Holds)[] Friends =
    [
        ("石满仓", true, [Age.小, Age.中, Age.老], new("", "cloth-cap", "smile", "thick", "plain", "full", "#b5643c", "#f0dcae", "#5f9c84", "#3a2c26", "#e0c49a", "smoke", "stubble"), Bun),
        ("纪小灯", false, [Age.小, Age.中, Age.老], new("", "side-bun", "almond", "sword", "plain", "", "#4a6a8f", "#f4ead4", "#c39a4a", "#26283a", "#c9cfdc", "moon"), Ledger),
        ("罗小禾", false, [Age.小, Age.中, Age.老], new("", "braid-scarf", "almond", "calm", "plain", "", "#5f8f7a", "#f0e6c8", "#3f6672", "#2f2a2c", "#cddcc0", "reed"), Salt),
        ("温三更", true, [Age.老], new("", "straw-hat", "sharp", "calm", "plain", "thin", "#6b6470", "#d9cdb0", "#8a3a2c", "#4a4744", "#cfc6b0", "bamboo"), () => BookPile() + L("M206 200V254M206 200H178", Brown, 4) + P("M176 204H200V232H176Z", Cream) + L("M182 212H194M182 219H194M182 226H190", Red, 2.400)),
        ("迟婆婆", false, [Age.老], new("", "braid-scarf", "smile", "calm", "cloak", "", "#6f8078", "#ece2c8", "#b23a2b", "#4a4744", "#cfd6cf", "snow"), () => L("M204 -6V196", "#a9854e", 7) + L("M204 10L200 24M204 44L200 58M204 78L200 92M204 112L200 126M204 146L200 160", "#6b4f28", 2) + P("M192 192H216L212 236H196Z", Red) + O(204, 192, 13, 11, "#e9c9af") + P("M20 300V262L30 256H44L54 262V300Z", "#8a6a4a") + L("M37 256V226M37 240L28 232M37 234L46 226", "#5a8474", 4)),
        ("葛大勺", true, [Age.中], new("", "wild", "smile", "thick", "plain", "full", "#e6dcc4", "#a8392a", "#a8392a", "#33302f", "#e3cba4", "smoke", "moustache"), Ladle),
        ("豆子", true, [Age.小], new("", "swordsman", "almond", "calm", "plain", "", "#7f9a5a", "#f0e2c2", "#b8392c", "#2b2d38", "#dfd8b4", "bamboo"), () => At(120, 262, 1.500, -5, P("M-26 -18H26V20H-26Z", "#3f6672") + P("M-26 -18H-16V20H-26Z", "#86a7ad") + P("M-4 -12H10V10H-4Z", Cream) + L("M-1 -8H7M0.500 -5H5.500V-1H0.500ZM1 2L2 5M5 2L4 5M-1 7H7", Ink, 1.200)) + O(84, 272, 12, 9, "#f3dcc8") + O(158, 264, 12, 9, "#f3dcc8")),
        ("陆先生", true, [Age.老], new("", "scholar", "smile", "willow", "plain", "long", "#5f6f8a", "#efe6d0", "#b23a2b", "#2b2d38", "#d6d2c0", "plum"), () => At(176, 246, 1, 6, P("M-36 -34H36V44H-36Z", "#fbf5e6") + L("M-26 -24V20M-14 -24V20M-2 -24V8", "#5c5a52", 2.400) + P("M8 26C4 12 18 6 24 14L32 10L28 20C30 30 12 34 8 26Z", "#d9a43a") + P("M22 10L26 4L29 11Z", Red) + L("M14 31V36M20 31V36", "#8a6420", 1.800))),
    ];

    static IEnumerable<Picture> FriendPictures() =>
        Friends.SelectMany(one => one.Ages.Select(age => new Picture($"人/{one.Name}{(one.Ages.Length == 1 || age == Age.中 ? "" : age)}", () => Faces.With(Faces.Build(one.Looks, one.IsMan, age), "", one.Holds()), IsOpaque: true, Waver: 0.55f)))
            .Append(new Picture("人/老四", () => Faces.Frame("#b9cfb4", "reed", Tortoise()), IsOpaque: true, Waver: 0.55f));

    static string Bun() => P("M142 262C138 226 168 208 196 212C226 216 238 240 232 264C216 278 158 278 142 262Z", "#f8eed8") + P("M142 262C138 226 168 208 190 212C168 224 160 246 168 272C156 270 146 266 142 262Z", "#ffffff") + P("M232 264C238 240 226 216 200 212L204 226L214 234L206 246L216 256L212 272C222 270 228 268 232 264Z", "#dcc7a0") + O(150, 274, 15, 11, "#efd0b6") + L("M142 270L154 274M144 278L154 280", "#b98565", 1.600) + O(60, 262, 3, 2.400, "#f8eed8") + O(72, 276, 2.400, 2, "#f8eed8");
    static string Ledger() => At(66, 262, 1, -8, P("M-44 -26H44V34H-44Z", "#3f4d66") + P("M-40 -30H-1V28H-40ZM1 -30H40V28H1Z", "#fbf5e6") + L("M-32 -20H-8M-32 -11H-8M-32 -2H-12M-32 7H-8M-32 16H-16M10 -20H32M10 -11H32M10 -2H26", "#5c5a52", 2)) + O(194, 226, 36, 36, "#f7c46a", 0.4) + At(194, 232, 1.200, 0, P("M-10 8L-8 -14H8L10 8Z", "#fbe6a8") + P("M0 -8C5 -2 4 4 0 5C-4 4 -5 -2 0 -8Z", "#d9552f") + P("M-12 8H12V13H-12ZM-9 -18H9V-13H-9Z", Brown) + L("M0 -18V-28", Brown, 2.400));
    static string Salt() => L("M-6 214L246 190", "#8a6a42", 8) + L("M206 194V226M24 211V238", "#a9854e", 2.600) + P("M176 228H236L228 296H184Z", "#efe8d6") + P("M176 228H194L198 296H184Z", "#ffffff") + L("M176 228H236", "#a9854e", 6) + P("M-6 240H54L46 304H2Z", "#efe8d6") + L("M-6 240H54", "#a9854e", 6) + P("M198 248H214V268H198Z", Red) + L("M202 252H210V264H202ZM202 258H210", Cream, 1.600);
    static string BookPile() => string.Concat(Enumerable.Range(0, 5).Select(i => At(60 + i % 2 * 8, 290 - i * 14, 1, i % 3 - 1, P("M-48 -12H48V2H-48Z", i % 2 == 0 ? "#3f6672" : "#8a5a3c") + P("M-44 -9H48V-1H-44Z", Cream) + P("M-48 -12H-40V2H-48Z", i % 2 == 0 ? "#26404a" : "#5d3a2c"))));
    static string Ladle() => P("M66 214L120 238L176 214L190 300H52Z", "#f4ead4") + L("M66 214L120 238L176 214", Red, 4) + L("M212 300L190 128", "#8a6a42", 9) + P("M160 86C158 122 172 140 192 138C214 136 224 114 218 82Z", "#7f959c") + P("M160 86C158 122 172 140 184 139C174 124 172 104 174 85Z", "#dfe7e6") + O(189, 84, 29, 8, "#c98a4a") + At(58, 266, 1, 0, P("M-34 18C-42 -14 -16 -30 -4 -22C12 -36 40 -18 34 16C24 36 -24 36 -34 18Z", "#9cb86a") + P("M-14 28C-24 4 -8 -14 2 -12C16 -10 20 10 12 29Z", "#eef2d4") + L("M0 28V-6M0 10L-10 0M0 12L10 2", "#c3cf96", 2.400));

    /// <summary>The fourth leg of the cauldron, two hundred years in place.</summary>
    static string Tortoise() =>
        O(120, 286, 104, 12, "#4a5248", 0.3) + P("M184 250C206 244 226 254 230 266C214 272 196 270 184 264Z", "#8fa36c") + P("M70 252L58 288H88L94 256ZM160 256L164 288H194L184 250Z", "#8fa36c") + L("M62 284V288M70 284V288M78 284V288M170 284V288M178 284V288M186 284V288", "#4a5c3a", 2.400)
        + P("M58 256C52 176 92 132 134 132C180 132 212 176 204 254C160 272 100 272 58 256Z", "#5f7a5c") + P("M58 256C52 176 92 132 134 132C104 146 86 190 92 264C78 262 66 260 58 256Z", "#a9bf94", 0.7) + L("M134 136L112 172L130 206L112 262M134 136L162 168L150 206L166 264M112 172L72 184M130 206H150M162 168L196 180M92 228L130 206M150 206L186 224", "#33483a", 3.400) + P("M54 250C100 268 164 268 208 248L206 262C160 280 100 280 56 264Z", "#c9b87c")
        + P("M66 250C44 244 34 214 36 186C20 178 14 152 26 134C38 116 70 116 78 138C84 156 76 172 74 186C76 206 86 222 92 232Z", "#9db27a") + P("M66 250C44 244 34 214 36 186C20 178 14 152 26 134C32 126 40 122 50 122C36 140 40 162 48 180C48 206 56 232 72 248Z", "#cfdba8", 0.7) + L("M36 146C41 152 49 152 54 146M60 146C64 151 70 151 74 146", "#33483a", 3.400) + P("M22 164C36 158 52 160 62 168C60 184 32 184 22 164Z", "#8a4a3c") + P("M28 168C38 163 50 165 58 170C48 174 36 174 28 168Z", "#e3a08c") + L("M50 196L64 200M52 210L66 212M58 224L72 224", "#6b8055", 2)
        // what it carried
        + P("M108 118H160L156 132H112Z", "#4e6258") + L("M116 112C110 100 122 94 116 82M134 110C128 98 140 92 134 78M152 112C146 100 158 94 152 82", "#9aa6a2", 4, 0.8);
}
