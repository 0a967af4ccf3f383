using Avalonia.Media.Imaging;
using Varnok.Desktop.Npc;

namespace Varnok.Desktop.VkLife;

/// <summary>How the places and doings of a year look in a list: an icon, a line about them, and the scene behind their page.</summary>
public static class PlaceLook
{
    static readonly Dictionary<string, string> Lines = new()
    {
        ["修炼"] = "打坐，练拳，挨一道雷", ["副本"] = "没有一处请过你", ["宗门大比"] = "五年一回，赢了升一级", ["杂货铺"] = "什么都卖，只是不问从哪来",
        ["典当铺"] = "柜台高过孩子的头", ["拍卖大会"] = "灭灯就是不要了", ["酒馆"] = "说一桩真事，换一碟盐豆", ["医馆"] = "先摸脉，后摸钱袋",
        ["修真"] = "坐到腿麻为止", ["炼体"] = "站到有人来劝为止", ["渡劫"] = "别站在树下",
        ["三层地窖"] = "腌菜坛排到灯照不见处", ["夜哭竹林"] = "竹节里存着人声", ["废丹坑"] = "炼废的丹在坑里发芽", ["旱渡口"] = "河走了，船没走",
        ["倒挂村"] = "炊烟往下飘", ["铁锈原"] = "一下雨就起来操练", ["听潮井"] = "离海八百里，夜夜涨潮", ["影子当铺"] = "只收影子",
        ["烫脚谷"] = "石头还没凉", ["雁不落泽"] = "水里的天早一季", ["侧卧山"] = "百年打一声鼾", ["悬河古道"] = "鱼朝下看你",
        ["万年雪窖"] = "越往下，冬天越早", ["书脊城"] = "字都跑出来当了兵", ["月背渔村"] = "网里是人间的梦", ["旧日坟场"] = "一天一块碑",
        ["星砧原"] = "地底下还有人打铁", ["回声海"] = "全是说出口的话", ["未生林"] = "树荫先到了", ["天地灶膛"] = "灰还温着", ["没上山"] = "你留在家里的那一百年",
    };

    /// <summary>Dangerous places of one kind share a sign and a landscape.</summary>
    static readonly Dictionary<string, string> Kinds = new()
    {
        ["三层地窖"] = "险地地窟", ["听潮井"] = "险地地窟", ["万年雪窖"] = "险地地窟", ["夜哭竹林"] = "险地幽林", ["未生林"] = "险地幽林",
        ["旱渡口"] = "险地水泽", ["雁不落泽"] = "险地水泽", ["悬河古道"] = "险地水泽", ["月背渔村"] = "险地水泽", ["回声海"] = "险地水泽",
        ["倒挂村"] = "险地悬崖", ["侧卧山"] = "险地悬崖", ["铁锈原"] = "险地荒原", ["旧日坟场"] = "险地荒原", ["星砧原"] = "险地荒原",
        ["废丹坑"] = "险地火谷", ["烫脚谷"] = "险地火谷", ["天地灶膛"] = "险地火谷", ["影子当铺"] = "险地旧城", ["书脊城"] = "险地旧城", ["没上山"] = "险地旧城",
    };

    /// <summary>Doings that happen in a place of another name.</summary>
    static readonly Dictionary<string, string> Rooms = new()
    {
        ["修真"] = "修炼", ["炼体"] = "修炼", ["比试结果"] = "宗门大比", ["饕餮分身"] = "终夜", ["战斗结果"] = "战斗", ["重置五行属性"] = "灵池", ["武器"] = "炼金", ["铠甲"] = "炼金", ["鞋子"] = "炼金", ["头盔"] = "炼金", ["饰品"] = "炼金",
        ["灵器"] = "炼金", ["武技"] = "炼金", ["法术"] = "炼金", ["内功"] = "炼金", ["心法"] = "炼金", ["丹药"] = "炼金",
    };

    public static string Line(string name) => Lines.GetValueOrDefault(name, "");

    public static Bitmap? Icon(string name) => Pictures.Find("物/" + Kinds.GetValueOrDefault(name, name));

    /// <summary>Who waits there: the keeper of the place, or the first of those who live in a dangerous one.</summary>
    public static Bitmap? Face(string name) =>
        Pictures.Find("人/" + Rooms.GetValueOrDefault(name, name)) ?? (VK_HuoDong.GI().getD(name)?.Opponents() is [var first, ..] ? Pictures.Find("人/" + first.m_sTouXiang) : null);

    /// <summary>The place's own landscape, or the valley.</summary>
    public static Bitmap? Scene(string title) => OwnScene(title) ?? Pictures.Get("景/山谷");

    /// <summary>Where a card takes place: by its own name, or by the one who comes. What is told of the last night stays in that room.</summary>
    public static Bitmap? Around(Window window) => window switch
    {
        CharacterWin card => OwnScene(card.getCharacterName()) ?? (CardPerson.Of(card) is { } person ? OwnScene(person.Name) : null),
        ConfirmWin when ManageSave.GI().Playing is { isGameEnd: true } => Pictures.Get("景/终夜"),
        _ => null,
    };

    /// <summary>The landscape of a place that has one.</summary>
    public static Bitmap? OwnScene(string title) => Pictures.Find("景/" + Kinds.GetValueOrDefault(title, Rooms.GetValueOrDefault(title, title)));
}
