namespace Varnok;

/// <summary>The colours of words: "失败" is red wherever the game prints it.</summary>
public sealed class ManageColor
{
    readonly Dictionary<string, Rgba> m_dicColor = new()
    {
        ["晶石"] = Rgba.Azure,
        ["家族"] = Rgba.Azure,
        ["失败"] = Rgba.Red,
        ["晶石不足"] = Rgba.Red,
        ["已经满级"] = Rgba.Red,
        ["胜利"] = Rgba.Green,
        ["成功"] = Rgba.Green,
        ["升级"] = Rgba.Green,
        ["外功"] = Rgba.Red,
        ["内功"] = Rgba.Green,
        ["领悟几率"] = Rgba.Magenta,
        ["单价"] = Rgba.Magenta,
        ["出售单价"] = Rgba.Yellow,
        ["解锁"] = Rgba.Yellow,
        ["点击详情"] = Rgba.Orange,
    };

    public static ManageColor GI() => Session.Current.Colours;

    /// <summary>The word's colour; white for a word without one.</summary>
    public Rgba getColorByTag(string _tag) => m_dicColor.GetValueOrDefault(_tag, Rgba.White);

    /// <summary>Gives a word its colour, unless it has one.</summary>
    public void addToManageColorKey(string key, Rgba col) => m_dicColor.TryAdd(key, col);
}
