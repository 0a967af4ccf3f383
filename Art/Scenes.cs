namespace Varnok.Art;

/// <summary>The finished landscapes, one method for each background.</summary>
public static class Scenes
{
    const string Ink = "#26343b", Blue = "#3f6672", Green = "#5a8474", Far = "#7f979c";

    public static IEnumerable<Picture> All() =>
    [
        new("景/家", Home, IsOpaque: true), new("景/山谷", Valley, IsOpaque: true), new("景/静室", Study, IsOpaque: true), new("景/素纸", Paper, IsOpaque: true),
        new("景/卷", Scroll, IsOpaque: true), new("景/笺", Card, IsOpaque: true),
    ];

    /// <summary>Main screen, 720 x 1280: peaks behind the head of the screen, open paper in the middle, mountains at the foot.</summary>
    public static string Home() => new Landscape(720, 1280, 7)
        .Paper("#dfe2da", "#efe7d6")
        .Peak(90, 120, 250, 170, Far, 0.3, null, 0.85, 12)
        .Peak(560, 112, 260, 190, Far, 0.36, null, 0.82, 14)
        .Mist(120, 210, 260, 20, 0.6)
        .Sun(392, 92, 32, "#c2432f", 0.9)
        .Peak(462, 92, 280, 78, Blue, 0.9, Green, 0.66, 54)
        .Peak(338, 116, 250, 80, Blue, 0.84, Green, 0.66, 46)
        .Pavilion(340, 110, 0.34, Ink, 0.75)
        .Peak(706, 112, 440, 120, Ink, 0.86, Blue, 0.62, 70)
        .Peak(2, 146, 440, 90, Ink, 0.8, Blue, 0.62, 60)
        .Mist(360, 216, 240, 16, 0.8)
        .Crane(268, 66, 0.5, Ink)
        .Crane(306, 42, 0.34, Ink, 0.7)
        .Mist(20, 520, 120, 60, 0.6)
        .Mist(700, 480, 120, 60, 0.6)
        .Peak(120, 1010, 330, 260, Far, 0.4, null, 0.8, 20)
        .Peak(620, 980, 330, 230, Far, 0.45, null, 0.8, 20)
        .Mist(360, 1170, 420, 40, 0.8)
        .Peak(-10, 1046, 380, 190, Ink, 0.88, Blue, 0.62, 70)
        .Peak(735, 1056, 380, 170, Ink, 0.88, Blue, 0.62, 70)
        .Mist(360, 1250, 420, 40, 0.7)
        .ToString();

    /// <summary>Inner side of a scroll: raw paper with a breath of far mountains at the foot.</summary>
    public static string Scroll() => new Landscape(648, 560, 31) { Veil = null }
        .Paper("#fbf6ea", "#f3ead7")
        .Peak(110, 400, 200, 170, Far, 0.14, null, 0.8, 10)
        .Peak(540, 370, 230, 150, Far, 0.17, null, 0.72, 14)
        .Peak(330, 450, 170, 130, Far, 0.12, null, 0.8, 8)
        .ToString();

    /// <summary>Ground of a card, 628 x 868: paper, a pale peak behind the title, mist at the foot.</summary>
    public static string Card() => new Landscape(628, 868, 5) { Veil = null }
        .Paper("#faf5e9", "#efe4ce")
        .Peak(520, 20, 260, 130, Far, 0.2, null, 0.72, 18)
        .Peak(400, 90, 190, 110, Far, 0.14, null, 0.8, 10)
        .Peak(70, 660, 240, 180, Far, 0.2, null, 0.76, 16)
        .Peak(560, 640, 260, 170, Far, 0.22, null, 0.72, 18)
        .ToString();

    /// <summary>Ground of the selection lists, 720 x 1280.</summary>
    public static string Valley() => new Landscape(720, 1280, 12)
        .Paper("#dde1d9", "#ece4d3")
        .Peak(600, 84, 240, 150, Far, 0.36, null, 0.8, 14)
        .Peak(420, 92, 220, 90, Far, 0.34, null, 0.74, 14)
        .Peak(342, 118, 200, 70, Far, 0.26, null, 0.74, 10)
        .Crane(400, 52, 0.46, Ink)
        .Mist(420, 150, 200, 22, 0.4)
        .Peak(726, 60, 420, 110, Ink, 0.7, Blue, 0.62, 60)
        .Peak(-14, 100, 420, 90, Ink, 0.6, Blue, 0.62, 50)
        .Peak(20, 1090, 260, 170, Ink, 0.6, Blue, 0.64, 50)
        .Peak(700, 1080, 280, 170, Ink, 0.6, Blue, 0.64, 50)
        .ToString();

    /// <summary>Where one looks at oneself: still water, a pine over it, and nothing behind the name.</summary>
    public static string Study() => new Landscape(720, 1280, 44)
        .Paper("#e3e3d9", "#eee5d3")
        .Peak(250, 92, 170, 190, Far, 0.2, null, 0.86, 8)
        .Peak(520, 74, 190, 150, Far, 0.26, null, 0.8, 10)
        .Mist(360, 176, 380, 18, 0.7)
        .Pine(724, 196, 190, Ink, 0.6, -1)
        .Water(230, 1040, Blue, 0.34)
        .Peak(-30, 980, 330, 110, Ink, 0.62, Green, 0.7, 44)
        .Peak(752, 1040, 300, 120, Ink, 0.6, Green, 0.7, 44)
        .Mist(360, 1262, 420, 22, 0.6)
        .ToString();

    /// <summary>Plain paper with fibres, for sheets and books.</summary>
    public static string Paper() => new Landscape(720, 1280, 3).Paper("#f3ecdc", "#ebe1cc").ToString();
}
