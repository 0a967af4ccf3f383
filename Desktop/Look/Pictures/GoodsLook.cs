using Avalonia.Data.Converters;
using Avalonia.Media;

namespace Varnok.Desktop.Look;

/// <summary>How goods of the catalogue look: their icon and the word for their grade.</summary>
public static class GoodsLook
{
    /// <summary>The good of that name, or that people call so, with or without its level (老伙计+2). Companions and rules are no goods, though the catalogue speaks of them.</summary>
    public static explainsData? Find(string? name) =>
        string.IsNullOrEmpty(name) || ManageExplains.GI().getExplainAsCalled(name.Split('+')[0]) is not { type: not "队友", IsThing: true } good ? null : good;

    /// <summary>The colour of a good's grade for its name, and ink for other words.</summary>
    public static FuncValueConverter<string?, IBrush> NameBrush { get; } = new(name => Grade.Text(Find(name)?.JJ_Idx ?? 0));

    /// <summary>The good's own drawing, or the sign of its kind.</summary>
    public static Picture? Picture(explainsData good)
    {
        if (Pictures.Find("物/" + good.name.Split('+')[0]) is { } own) return own;
        if (Pictures.Find("矿/" + good.name) is { } dug) return dug; // as it looked in the mine
        if (good.type == "种子" && Pictures.Find("物/" + good.name.Replace(good.type, "")) is { } herb) return herb;
        if (good.type == "五行" && Pictures.Find("物/" + good.name[(good.name.IndexOf('阶') + 1)..]) is { } stone) return stone; // 火灵石 of any grade
        if (good.type == "丹药") return Pictures.Get($"物/丹药{Math.Clamp(good.JJ_Idx, 1, 9)}");
        if (good.IsBook && Looks.GI().SealOf(good.name) is { Length: > 0 } about)
            return Pictures.Get($"物/{good.type}{about}");
        string kind = good.type switch
        {
            "食材" => "食物",
            "精魄" => "天赋",
            "种子" => "植物",
            "宝石" => "宝石",
            _ when good.name.EndsWith("灵石") => "灵石",
            _ when good.name.EndsWith('石') => "矿石",
            _ => good.type,
        };
        return Pictures.Find("物/" + kind) ?? Pictures.Get("物/任务");
    }

    /// <summary>Which elements a plant or an ore brings to the pool of a life: " · 木水".</summary>
    public static string Essence(explainsData good) =>
        Manage.IsLife && good.type is "植物" or "矿石" && VK_Gen.GI().getD4Name(good.name) is { } worth
            ? " · " + string.Concat(worth.dic.Where(element => element.Value > 0).Select(element => element.Key)) : "";

    /// <summary>三阶丹药; what a story or an errand needs has no grade.</summary>
    public static string GradeWord(explainsData good) =>
        good.type is "剧情" or "任务" ? "物件" : $"{"零一二三四五六七八九"[Math.Clamp(good.JJ_Idx, 0, 9)]}阶{good.type}";
}
