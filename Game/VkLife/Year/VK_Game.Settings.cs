namespace Varnok;

// The numbers that the rules and tables name by text.
public sealed partial class VK_Game
{
    /// <summary>Popups choose a button by themselves: a life plays without anybody at the screen.</summary>
    public bool isAutoRun;

    /// <summary>Caps of the capped attributes; their floor is 0.</summary>
    public Dictionary<string, int> dic_max { get; } = new()
    {
        ["炼体资质"] = 100,
        ["修真资质"] = 100,
        ["炼金资质"] = 100,
        ["金"] = 100,
        ["木"] = 100,
        ["水"] = 100,
        ["火"] = 100,
        ["土"] = 100,
        ["心情"] = 100,
        ["魅力"] = 100,
    };

    /// <summary>Settings of the rules.</summary>
    public Dictionary<string, int> dic_Setting { get; } = new()
    {
        ["修炼次数"] = 40, // trainings a year from 25 on; before, as many as years of age
        ["渡劫概率"] = 60, // chance of a tribulation that is sure to be won in battle
        ["渡劫提升概率"] = 40, // added by pills
        ["请教1"] = 150,
        ["请教2"] = 300,
        ["请教3"] = 800,
        ["请教4"] = 1500,
        ["请教5"] = 2500,
        ["请教6"] = 3500,
        ["双修1"] = 150,
        ["双修2"] = 300,
        ["双修3"] = 800,
        ["双修4"] = 1500,
        ["双修5"] = 2500,
        ["双修6"] = 3500,
        ["双修效率"] = 2,
        ["事件修炼效率"] = 25, // percent of the experience owned that an event training gives
        ["参考战斗力"] = 100000, // fills a card's bar
        ["参考灵石"] = 10000, // fills a card's bar
    };

    /// <summary>Element aptitudes (五行 WuHang).</summary>
    public List<string> list_wh { get; } = ["金属性资质", "木属性资质", "水属性资质", "火属性资质", "土属性资质"];

    /// <summary>Training aptitudes (修炼 XiuLian).</summary>
    public List<string> list_xl { get; } = ["炼体资质", "修真资质"];

    /// <summary>Kinds of arts (武功 WuGong).</summary>
    public List<string> list_wg_type { get; } = ["武技", "内功", "心法", "法术"];

    public void init(bool run) => isAutoRun = run;

    /// <summary>A setting; 0 when there is none of that name.</summary>
    public int getSettingNum(string d) => dic_Setting.GetValueOrDefault(d);

    public List<string> getWG_Type() => list_wg_type;

    /// <summary>Is it a training aptitude?</summary>
    public bool isWL_List(string s) => list_xl.Contains(s);

    /// <summary>"金属性资质" is about "金"; null for any other text.</summary>
    public string? getWH_Pre(string s) => list_wh.Contains(s) ? s.Replace("属性资质", "") : null;

    /// <summary>Fill of a card's bar in percent, 2 to 100.</summary>
    public int getPD_SliderRate(string s, int v)
    {
        var percent = s is "参考战斗力" or "参考灵石" ? (int)((float)v / getSettingNum(s) * 100) : v;
        return Math.Clamp(percent, 2, 100);
    }
}
