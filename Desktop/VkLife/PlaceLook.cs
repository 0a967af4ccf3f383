using Avalonia.Media.Imaging;

namespace Varnok.Desktop.VkLife;

/// <summary>How the places and doings of a year look in a list: an icon, a line about them, and the scene behind their page.</summary>
public static class PlaceLook
{
    static readonly Dictionary<string, string> Lines = new()
    {
        ["修炼"] = "打坐，练拳，挨一道雷", ["副本"] = "没有一处请过你", ["宗门大比"] = "五年一回，赢了升一级", ["杂货铺"] = "什么都卖，只是不问从哪来",
        ["典当铺"] = "柜台高过孩子的头", ["拍卖大会"] = "灭灯就是不要了", ["酒馆"] = "说一桩真事，换一碟盐豆", ["医馆"] = "先摸脉，后摸钱袋",
        ["修真"] = "坐到腿麻为止", ["炼体"] = "站到有人来劝为止", ["渡劫"] = "别站在树下",
    };

    /// <summary>Dangerous places of one kind share a sign and a landscape.</summary>
    static readonly Dictionary<string, string> Kinds = new()
    {
        ["三层地窖"] = "险地地窟", ["听潮井"] = "险地地窟", ["万年雪窖"] = "险地地窟", ["夜哭竹林"] = "险地幽林", ["未生林"] = "险地幽林",
        ["旱渡口"] = "险地水泽", ["雁不落泽"] = "险地水泽", ["悬河古道"] = "险地水泽", ["月背渔村"] = "险地水泽", ["回声海"] = "险地水泽",
        ["倒挂村"] = "险地悬崖", ["侧卧山"] = "险地悬崖", ["铁锈原"] = "险地荒原", ["旧日坟场"] = "险地荒原", ["星砧原"] = "险地荒原",
        ["废丹坑"] = "险地火谷", ["烫脚谷"] = "险地火谷", ["天地灶膛"] = "险地火谷", ["影子当铺"] = "险地旧城", ["书脊城"] = "险地旧城", ["没上山"] = "险地旧城",
    };

    public static string Line(string name) => Lines.GetValueOrDefault(name, "");

    public static Bitmap? Icon(string name) => Pictures.Find("物/" + Kinds.GetValueOrDefault(name, name));

    /// <summary>The place's own landscape, or the valley.</summary>
    public static Bitmap? Scene(string title) => Pictures.Find("景/" + Kinds.GetValueOrDefault(title, title)) ?? Pictures.Get("景/山谷");
}
