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

    public static string Line(string name) => Lines.GetValueOrDefault(name, "");

    public static Bitmap? Icon(string name) => Pictures.Find("物/" + name);

    /// <summary>The place's own landscape, or the valley.</summary>
    public static Bitmap? Scene(string title) => Pictures.Find("景/" + title) ?? Pictures.Get("景/山谷");
}
