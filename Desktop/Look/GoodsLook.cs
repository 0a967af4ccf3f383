using Avalonia;
using Avalonia.Data.Converters;
using Avalonia.Media.Imaging;

namespace Varnok.Desktop.Look;

/// <summary>How goods of the catalogue look: their icon and the word for their grade.</summary>
public static class GoodsLook
{
    /// <summary>Kinds with a sign for those of their goods that have no drawing of their own.</summary>
    static readonly HashSet<string> Drawn =
    [
        "灵草", "植物", "矿石", "宝石", "食物", "丹药", "武器", "铠甲", "头盔", "鞋子", "饰品", "灵器", "符箓", "灵石", "武技", "法术", "内功", "心法",
        "碎片", "材料", "丹方", "图纸", "天赋", "礼物", "货币", "商城", "任务", "说明",
    ];

    /// <summary>The good of that name, with or without its level (老伙计+2).</summary>
    public static explainsData? Find(string? name) => string.IsNullOrEmpty(name) ? null : ManageExplains.GI().getExplainByName(name.Split('+')[0]);

    /// <summary>The colour of a good's grade for its name; other words keep the colour of their place.</summary>
    public static FuncValueConverter<string?, object?> NameBrush { get; } = new(name => Find(name) is { } good ? Grade.Text(good.JJ_Idx) : AvaloniaProperty.UnsetValue);

    /// <summary>What the name of an art is about gives the seal on its book.</summary>
    static readonly (string Letters, string Seal)[] Seals =
    [
        ("火灶灯炉柴烛炭灰烧汽", "火"), ("水溪河雨潮井船渡海露涧", "水"), ("山石崖岩峰坡", "山"), ("雷", "雷"), ("刀剑枪锤锣", "刃"), ("月星霜夜昨晴日", "月"), ("云雾雪风", "云"),
        ("门屋桥路村摊坟", "门"), ("麦花葱蒜松米面饭种瓜", "叶"), ("蛙鱼马鸟雁", "鸟"), ("手掌拳指腿脚肩推抢扫", "手"),
    ];

    /// <summary>The good's own drawing, or the sign of its kind.</summary>
    public static Bitmap? Picture(explainsData good)
    {
        if (Pictures.Find("物/" + good.name.Split('+')[0]) is { } own) return own;
        if (good.type == "丹药") return Pictures.Get($"物/丹药{Math.Clamp(good.JJ_Idx, 1, 9)}");
        if (good.type is "武技" or "法术" or "内功" or "心法" && Seals.FirstOrDefault(seal => good.name.AsSpan().IndexOfAny(seal.Letters) >= 0).Seal is { } about) return Pictures.Get($"物/{good.type}{about}");
        return Pictures.Get("物/" + (Drawn.Contains(good.type) ? good.type : "任务"));
    }

    /// <summary>三阶丹药</summary>
    public static string GradeWord(explainsData good) => $"{"零一二三四五六七八九"[Math.Clamp(good.JJ_Idx, 0, 9)]}阶{good.type}";
}
