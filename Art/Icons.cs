namespace Varnok.Art;

/// <summary>Icons of goods and buttons. Pills wear the colour of their grade.</summary>
public static class Icons
{
    public static string Folder { get; set; } = "";

    /// <summary>What the game asks for, and the drawing that serves it.</summary>
    static readonly (string Name, string File)[] Kinds =
    [
        ("灵草", "herb"), ("矿石", "ore"), ("宝石", "gem"), ("丹药", "pill"), ("武器", "weapon"), ("铠甲", "armour"), ("头盔", "helmet"),
        ("鞋子", "boots"), ("饰品", "ring"), ("灵器", "artifact"), ("符箓", "talisman"), ("灵石", "stone"),
        ("武技", "book-skill"), ("法术", "book-spell"), ("内功", "book-inner"), ("心法", "book-heart"),
        ("植物", "plant"), ("食物", "food"), ("商城", "coins"), ("任务", "quest"), ("说明", "hint"), ("碎片", "shard"), ("材料", "material"),
        ("丹方", "recipe"), ("图纸", "plan"), ("天赋", "talent"), ("礼物", "gift"), ("货币", "currency"),
        ("修炼", "do-practice"), ("修真", "do-spirit"), ("炼体", "do-body"), ("渡劫", "do-thunder"), ("副本", "do-danger"), ("宗门大比", "do-contest"),
        ("杂货铺", "do-store"), ("典当铺", "do-pawn"), ("拍卖大会", "do-auction"), ("酒馆", "do-tavern"), ("医馆", "do-clinic"),
        ("险地地窟", "risk-cave"), ("险地幽林", "risk-wood"), ("险地水泽", "risk-water"), ("险地悬崖", "risk-cliff"), ("险地荒原", "risk-waste"), ("险地火谷", "risk-fire"), ("险地旧城", "risk-town"),
        ("印", "seal"), ("按钮炼金", "nav-alchemy"), ("按钮灵池", "nav-pool"), ("按钮关系", "nav-people"), ("按钮活动", "nav-place"), ("按钮状态", "nav-state"),
        ("按钮问题", "nav-question"), ("按钮乐声", "nav-music"), ("按钮战斗", "nav-battle"), ("按钮礼包", "nav-gift"), ("按钮笔墨", "nav-brush"), ("按钮主界面", "nav-home"), ("按钮新生", "nav-life"),
    ];

    /// <summary>Dark and light tone of the nine grades, readable on paper.</summary>
    internal static readonly string[] GradeTones = ["#6a675f", "#2b7530", "#08717a", "#7a6400", "#a24f06", "#b93784", "#861a45", "#7636a6", "#3e5599"];

    public static IEnumerable<Picture> All()
    {
        foreach (var (name, file) in Kinds) yield return new($"物/{name}", () => Read(file), Waver: 0);
        for (int grade = 1; grade <= 9; grade++)
        {
            string dark = GradeTones[grade - 1], light = Colours.Mix(dark, "#fff3e0", 0.42);
            yield return new($"物/丹药{grade}", () => Read("pill").Replace("#a8392a", dark).Replace("#b8432f", dark).Replace("#d9705a", light).Replace("#e58468", light), Waver: 0);
        }
    }

    internal static string Read(string file) => File.ReadAllText(Path.Combine(Folder, file + ".svg"));
}
