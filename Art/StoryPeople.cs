namespace Varnok.Art;

/// <summary>The persons and things of the story. What belongs to one alone lies in a drawing of their own, <c>story-FILE.svg</c>:
/// its layers come to, or take the place of, the general parts that the looks name.</summary>
partial class Faces
{
    /// <summary>How somebody is built and holds the head: breadth of the shoulders, size of the head, its turn and place. Sun tans the skin.</summary>
    sealed record Told(string Name, string File, bool IsMan, Age Age, Identity Looks, double Broad = 1, double Wide = 1, double Tall = 1, double Turn = 0, double X = 0, double Y = 0, double Sun = 0);

    const string Sunburn = "#a8683c";

    public static IEnumerable<Picture> Story() =>
        StoryPeople.Select(one => new Picture("人/" + one.Name, () => Build(one), IsOpaque: true, Waver: 0.55f))
            .Concat(StoryThings.Select(one => new Picture("人/" + one.Name, () => Frame(one.Wash, one.Motif, Part("story-" + one.File, "thing")), IsOpaque: true, Waver: 0.55f)));

    static string Build(Told one)
    {
        var (id, pose, file) = (one.Looks, PoseOf(one.IsMan, one.Age), "story-" + one.File);
        bool child = one.Age == Age.小;
        string Layer(string layer, string otherwise = "") => Part(file, layer) is { Length: > 0 } own ? own : otherwise;
        string hair = Named((child ? "child-" : "hair-") + id.Hair), robe = Named("robe-" + id.Robe), eyes = Named("eyes-" + id.Eyes), face = Named("face-" + pose.Face);
        string look = child ? Part("eyes-child", id.Eyes) : Part(eyes, "eyes"), brow = child ? "" : Group(pose.Brow, Part(Named("brow-" + id.Brow), "brow"));

        string head = FormattableString.Invariant($"translate({122 + one.X} {190 + one.Y}) rotate({one.Turn}) scale({one.Wide} {one.Tall}) translate(-122 -190)");
        string body = At(122, 300, one.Broad, 1, 0, 0);
        string figure =
            Layer("behind") +
            Group(head, Group(pose.Head, Layer("back", Part(hair, "back")) + Part(face, "neck"))) +
            Group(body, Group(pose.Body, Layer("robe", Part(robe, "robe")) + Layer("dress"))) +
            Group(head, Group(pose.Head, Part(face, "face") + Layer("look") + Group(pose.Eyes, Layer("eyes", look)) + Layer("brow", brow) +
                Layer("front", Part(hair, "front")) + Layer("beard", Part(Named("beard-" + id.Beard), "beard")) + Layer("worn") + Part(hair, "over"))) +
            Layer("before");

        var dyes = Dyes(id, one.Age, Sunburn, one.Sun);
        figure = Colour().Replace(figure, m => dyes.GetValueOrDefault(m.Value, m.Value));

        var blush = FormattableString.Invariant($"<radialGradient id=\"blush\"><stop offset=\"0\" stop-color=\"#e58f7c\" stop-opacity=\"{pose.Blush}\"/><stop offset=\"1\" stop-color=\"#e58f7c\" stop-opacity=\"0\"/></radialGradient>");
        return Frame(id.Wash, id.Motif, figure).Replace("<rect width=\"240\" height=\"300\" fill=\"#efe7d6\"/>", $"<defs>{Defs(eyes)}{Defs(robe)}{blush}</defs><rect width=\"240\" height=\"300\" fill=\"#efe7d6\"/>");
    }

    /// <summary>The story's own part of that name, or the general one.</summary>
    static string Named(string part) => Read("story-" + part).Length > 0 ? "story-" + part : part;

    // ---- tables ----

    static readonly Told[] StoryPeople =
    [
        new("秦天", "qin-tian", true, Age.中, new("", "swordsman", "almond", "thick", "plain", "", "#7f868a", "#d8cfba", "#a8452f", "#2b2a30", "#d9b48c", ""), Broad: 1.12, Sun: 0.16),
        new("妹妹", "mei-mei", false, Age.小, new("", "double-buns", "almond", "", "plain", "", "#d9a24a", "#f8efd8", "#b23a2b", "#2f2628", "#cfd9c4", ""), Wide: 0.79, Tall: 0.88, Y: -8, Broad: 1.14),
        new("阿飞", "a-fei", true, Age.中, new("", "ponytail", "almond", "up", "plain", "", "#b9a04c", "#efe4c4", "#3f7286", "#2e2c30", "#b9cdd0", ""), Broad: 0.74, Wide: -0.88, Tall: 1.04, Turn: 6, X: -12, Y: 2, Sun: 0.12),
        new("林依凝", "lin-yi-ning", false, Age.中, new("", "low-bun", "up", "willow", "plain", "", "#e9e6d8", "#b9cbb8", "#7a9a84", "#2d2b33", "#b7c9bd", "")),
        new("凌霸", "ling-ba", true, Age.中, new("", "swordsman", "tired", "angry", "plain", "trim", "#35584c", "#d6dcb0", "#c39a4a", "#26262c", "#6a5a48", ""), Broad: 1.3, Wide: 1.12, Tall: 1.08, Y: -8, Sun: 0.14),
        new("赌馆老板", "gambling-host", true, Age.中, new("", "melon-cap", "almond", "up", "plain", "goatee", "#74304a", "#e7cf94", "#c39a4a", "#4a4446", "#c79aa0", ""), Wide: 1.06, Tall: 0.96, Turn: 5, Broad: 1.06, Sun: 0.1),
        new("庞烈川", "pang-lie-chuan", true, Age.中, new("", "band", "sharp", "thick", "plain", "trim", "#46505e", "#d8d2c0", "#8f2f2a", "#2e2a2c", "#a9b4bc", "peak"), Broad: 1.26, Wide: 1.1, Tall: 1.02, Sun: 0.2),
        new("吃面的庞烈川", "pang-eating-noodles", true, Age.中, new("", "band", "smile", "thick", "plain", "trim", "#46505e", "#d8d2c0", "#8f2f2a", "#2e2a2c", "#d8c6a4", ""), Broad: 1.26, Wide: 1.1, Tall: 1.02, Sun: 0.2),
        new("薛颜", "xue-yan", false, Age.中, new("", "straight", "phoenix", "faint", "plain", "", "#5d5a78", "#dcd6e2", "#8a86a8", "#2b2a35", "#c5c3d2", ""), Wide: 0.97),
        new("罗宇浩", "luo-yu-hao", true, Age.中, new("", "tall", "sharp", "sword", "plain", "", "#6a3f86", "#f0d68c", "#b8402e", "#2a2630", "#d8c3a0", ""), Wide: 0.96, Tall: 1.03, Turn: 9, Y: -4, X: 2),
        new("练过的罗宇浩", "luo-yu-hao-trained", true, Age.中, new("", "tall", "sharp", "sword", "plain", "", "#6a3f86", "#f0d68c", "#b8402e", "#2a2630", "#d8c3a0", ""), Wide: 0.98, Turn: 4, Broad: 1.12, X: 2, Sun: 0.3),
        new("拿竹竿的罗宇浩", "luo-yu-hao-bamboo", true, Age.中, new("", "tall", "sharp", "sword", "plain", "", "#6a3f86", "#f0d68c", "#b8402e", "#2a2630", "#d8c3a0", ""), Wide: 0.98, Turn: 4, Broad: 1.12, X: 2, Sun: 0.3),
        new("捧剑鞘的", "scabbard-bearer", true, Age.中, new("", "cloth-cap", "down", "calm", "plain", "", "#6f6488", "#e9dcc0", "#c39a4a", "#2f2a2e", "#cdc3d2", ""), Broad: 0.84, Wide: 0.86, Tall: 1.04, Y: -4),
        new("扛梯老兵", "ladder-bearer", true, Age.中, new("", "band", "tired", "thick", "plain", "stubble", "#5f7080", "#d8d0b8", "#8f2f2a", "#3a3634", "#c3c8bc", ""), Turn: -5, X: -10, Y: 4, Broad: 1.08, Sun: 0.28),
        new("馒头师傅", "bun-baker", true, Age.中, new("", "cloth-cap", "smile", "thick", "plain", "", "#eee8d8", "#c9b48a", "#b8402e", "#3a3230", "#e3cfae", "smoke"), Wide: 1.24, Tall: 0.96, Broad: 1.2, Y: 2),
        new("林巧儿", "lin-qiao-er", false, Age.中, new("", "side-tail", "almond", "calm", "plain", "", "#c0705a", "#f6ead2", "#5f8f88", "#33282a", "#e4cdb0", "")),
        new("欧阳立", "ou-yang-li", true, Age.老, new("", "", "sharp", "long", "plain", "goat", "#8b6f4e", "#e9dcc0", "#5f7f8f", "#4a4744", "#cfc8b4", ""), Turn: -4, X: -6),
        new("殷正和", "yin-zheng-he", true, Age.老, new("", "", "down", "thick", "plain", "trim", "#33566e", "#eef0e8", "#33566e", "#4a4744", "#bcc8c8", ""), Wide: 1.14, Tall: 0.94, Turn: -7, Broad: 1.1, X: -4, Y: 2),
        new("虚空老人", "old-void", true, Age.老, new("", "bald", "closed", "long", "cloak", "", "#8f93b0", "#f1ecdf", "#8f93b0", "#4a4744", "#b4bdd4", ""), Tall: 1.06, Wide: 0.96, Y: -10),
        new("采药老者", "herb-gatherer", true, Age.老, new("", "straw-hat", "smile", "calm", "plain", "full", "#6f8a4e", "#e9ddb8", "#8f5a2f", "#4a4744", "#c6d2ae", "peak"), Wide: 1.02, Sun: 0.28, Turn: 3),
        new("杜斗", "du-dou", true, Age.中, new("", "crop", "up", "up", "plain", "", "#f1eee4", "#c9d6d8", "#8a6a42", "#3a3d45", "#d3c4a0", ""), Broad: 1.2, Wide: 0.86, Tall: 0.96, Turn: -10, X: -8, Y: 10),
        new("闻人缺", "wen-ren-que", false, Age.老, new("", "", "sharp", "sword", "plain", "", "#39524f", "#dfd9c4", "#8a6420", "#5a5c60", "#c9c6b4", ""), Wide: 0.95),
        new("吾幻极", "wu-huan-ji", true, Age.老, new("", "bald", "round", "long", "plain", "", "#4c4468", "#d9cdb4", "#8f5a7a", "#4a4744", "#b8b0c8", "moon"), Broad: 0.8, Wide: 0.96, Tall: 0.94, Y: 10),
        new("韩不挪", "han-bu-nuo", true, Age.中, new("", "crop", "smile", "thick", "plain", "stubble", "#4f6a86", "#e2d8bc", "#8f5a3a", "#2f2c30", "#c9ccc0", ""), Broad: 1.24, Wide: 1.08, Tall: 0.9, Y: 26, Sun: 0.12),
        new("孟添茶", "meng-tian-cha", true, Age.中, new("", "knot", "almond", "up", "plain", "moustache", "#9a5f3c", "#eadbb8", "#3f6672", "#3a2f2b", "#d4c6a2", ""), Wide: 1.04, Sun: 0.08),
        new("樊铁匠", "fan-the-smith", true, Age.灰, new("", "band", "almond", "thick", "plain", "trim", "#6a6258", "#c9b894", "#4a3a34", "#2c2828", "#8a5a48", ""), Broad: 1.2, Wide: 1.06, Turn: 12, Sun: 0.42),
        new("韩三娘", "han-san-niang", false, Age.中, new("", "side-tail", "sharp", "sword", "fur", "", "#7a5a3e", "#d8c4a0", "#4f7a5a", "#3a2a24", "#b9c4a4", "peak"), Sun: 0.24, Broad: 1.04),
        new("孙豆腐", "sun-tofu", true, Age.老, new("", "bald", "smile", "long", "plain", "moustache", "#7d97a0", "#f4efe0", "#c9b48a", "#4a4744", "#d9dccb", ""), Wide: 1.08, X: -14),
        new("葛更夫", "ge-the-watchman", true, Age.老, new("", "cloth-cap", "tired", "calm", "plain", "goat", "#3f4a6a", "#c9c8b8", "#8a5a3a", "#4a4744", "#7f88a4", "moon"), Broad: 0.78, Wide: 0.84, Tall: 1.12, Y: 6),
        new("吴嫂", "wu-sao", false, Age.中, new("", "high-bun", "smile", "calm", "plain", "", "#8a6f9a", "#f0e2c8", "#b8402e", "#2f2a2c", "#dcd0bc", ""), Wide: 1.04, X: -12, Sun: 0.12),
        new("豁牙", "huo-ya", true, Age.中, new("", "crop", "round", "up", "plain", "", "#3f7a8c", "#d9e0d0", "#b23a2b", "#2c2a2c", "#c4d3b4", "bamboo"), Wide: 1.18, Tall: 0.92, Broad: 1.26, Y: 12),
        new("疤六", "ba-liu", true, Age.中, new("", "wild", "sharp", "angry", "plain", "stubble", "#5f5a3c", "#d3c79c", "#8f5a2a", "#2c2828", "#d0bf9c", "bamboo"), Broad: 1.2, Wide: 1.08, Turn: -4, Sun: 0.26),
        new("马货郎", "ma-the-pedlar", true, Age.中, new("", "straw-hat", "smile", "calm", "plain", "moustache", "#b8783a", "#f0e0b8", "#3f6672", "#3a322e", "#d0d6bc", ""), Y: 8, Sun: 0.1),
        new("陆先生", "lu-the-letter-writer", true, Age.老, new("", "scholar", "smile", "willow", "plain", "long", "#5f6f8a", "#efe6d0", "#b23a2b", "#2b2d38", "#d6d2c0", "plum"), Y: 14, Wide: 0.96),
        new("叶知秋", "ye-zhi-qiu", true, Age.中, new("", "official", "almond", "calm", "plain", "goatee", "#a9b6b8", "#e4e0d0", "#6f8f94", "#5a5654", "#d3cdb8", ""), Wide: 0.97),
        new("田婶", "tian-shen", false, Age.中, new("", "kerchief", "smile", "thick", "plain", "", "#8a6a4e", "#e9dcb4", "#d9a040", "#4a3c36", "#cdd0a8", "reed"), Broad: 1.28, Wide: 1.12, Tall: 0.96, Sun: 0.3),
        new("白三娘", "bai-san-niang", false, Age.中, new("", "wrap", "squint", "calm", "plain", "", "#5f93a8", "#eef2ea", "#f4f0e2", "#4a3f3c", "#d3dcdc", ""), Sun: 0.24, Turn: -6, X: -4),
        new("吴不平", "wu-bu-ping", true, Age.老, new("", "cloth-cap", "sharp", "angry", "plain", "moustache", "#4a4f58", "#d6cfb8", "#8a3a2c", "#4a4744", "#c9c2ac", ""), Broad: 0.82, Wide: 0.9, Turn: 5),
        new("何半桥", "he-ban-qiao", false, Age.中, new("", "bob", "almond", "sword", "plain", "", "#c9883a", "#f0e4c4", "#3f6672", "#2e2a2c", "#bccfd3", ""), Sun: 0.14, Wide: 1.02),
        new("秋大鼓", "qiu-da-gu", true, Age.中, new("", "knot", "round", "up", "plain", "full", "#7a4a6a", "#e9d3b4", "#d9a43a", "#2f2a2c", "#c3c0cf", ""), Broad: 1.42, Wide: 1.04, Tall: 0.96, Y: 2),
        new("老笊", "lao-zhao", true, Age.中, new("", "band", "closed", "calm", "plain", "stubble", "#8fa8ae", "#e9e4c8", "#4f6a78", "#5a5654", "#d8d3bc", ""), Turn: 4, Sun: 0.3, Broad: 0.96),
        new("罗老板", "luo-the-seedsman", true, Age.中, new("", "", "one", "up", "plain", "goatee", "#7a8a52", "#ece0bc", "#a8502a", "#6b645e", "#cfd2bc", ""), Broad: 0.7, Wide: 0.84, Tall: 1.04, Y: 2, Sun: 0.14),
        new("当地修真者", "local-adept", true, Age.中, new("", "crop", "sharp", "calm", "plain", "stubble", "#5f7f5a", "#dccfa0", "#8a5a3a", "#33302f", "#c3d0a8", ""), Turn: -6, X: -6, Sun: 0.22),
        new("麻三刀", "ma-san-dao", true, Age.中, new("", "crop", "worry", "up", "plain", "", "#a98a5a", "#ebe0c0", "#4f7a5a", "#33302f", "#cfc4b4", ""), Broad: 0.84, Wide: 0.9, Turn: -5, X: -6),
        new("独轮老六", "one-wheel-six", true, Age.中, new("", "band", "sharp", "up", "plain", "stubble", "#6f7f4e", "#e0d6b0", "#8f5a3a", "#2e2a28", "#bcc9b4", "reed"), Wide: 1.06, Tall: 0.97, Turn: 8, X: 6, Sun: 0.24, Broad: 1.1),
        new("胡桥", "hu-qiao", true, Age.中, new("", "scholar", "worry", "calm", "plain", "moustache", "#4f7a7a", "#e4dcc0", "#a8502a", "#3a3634", "#c9d3d3", ""), Turn: -7, Wide: 0.98, Broad: 1.04),
        new("第二名", "the-second", true, Age.中, new("", "tall", "up", "sword", "plain", "", "#b9bcb4", "#6f8f94", "#c9ced0", "#33323a", "#bcc6cf", "peak"), Tall: 1.02, Turn: 22, X: 4, Y: -14, Wide: 0.92),
        new("卖茶的", "tea-seller", true, Age.中, new("", "band", "sharp", "angry", "plain", "stubble", "#8f8a5a", "#eadfb6", "#a8402c", "#2f2b2a", "#d9cba4", ""), Broad: 0.82, Wide: 0.88, Sun: 0.2),
        new("发抖的人", "shivering", true, Age.中, new("", "wild", "worry", "up", "plain", "stubble", "#6a7480", "#d98f85", "#5a626c", "#4a4644", "#c3ccd6", "snow"), Wide: 0.9, Tall: 0.86, Y: 24, X: -6, Broad: 0.98),
        new("刻碑的", "stone-cutter", true, Age.中, new("", "band", "sharp", "calm", "plain", "", "#7f8588", "#dcd8cc", "#5f7f8a", "#3a3a3e", "#c6c6be", ""), Wide: 1.06, Sun: 0.12, Broad: 1.06),
        new("抱坛子的女人", "jar-woman", false, Age.中, new("", "low-bun", "worry", "up", "plain", "", "#7f8f6a", "#e9dfc2", "#8a5a3a", "#3f3836", "#d9cdb8", ""), Turn: -5, X: -4),
        new("撑船的", "ferryman", true, Age.中, new("", "straw-hat", "almond", "calm", "straw", "full", "#4f7f86", "#d8d0ac", "#8a5a3a", "#35343a", "#a9c6c9", ""), X: -12, Y: 6, Sun: 0.22),
        new("班主", "troupe-master", true, Age.中, new("", "melon-cap", "almond", "up", "plain", "moustache", "#a23f38", "#f0d9a0", "#3f6672", "#3a3436", "#e3c9a8", ""), Wide: 0.98),
        new("卖烂菜的", "rotten-greens", true, Age.中, new("", "crop", "smile", "thick", "plain", "", "#8a9a4e", "#f0e6c0", "#a8663a", "#332e2c", "#d6d2a0", ""), Wide: 1.1, Tall: 0.94, Sun: 0.2, Y: 4),
        new("里正", "village-head", true, Age.中, new("", "melon-cap", "smile", "calm", "cloak", "moustache", "#6b4a34", "#d9c49a", "#8a5a2a", "#3f3a3a", "#d6cbb0", ""), Wide: 1.22, Tall: 0.94, Broad: 1.14, X: -8, Y: 6, Turn: -3),
        new("掌秤的老人", "scale-keeper", true, Age.老, new("", "cloth-cap", "one", "calm", "plain", "long", "#7a5a74", "#e6dcc0", "#c39a4a", "#4a4744", "#cdc9b4", ""), X: -10),
        new("排队的婆婆", "queueing-granny", false, Age.老, new("", "braid-scarf", "closed", "calm", "plain", "", "#8a7f96", "#ece2cc", "#5f7f6a", "#4a4744", "#d2cfc4", ""), Turn: -4, Broad: 0.92, Y: 10),
        new("盐行掌柜", "salt-merchant", true, Age.中, new("", "melon-cap", "smile", "up", "cloak", "goatee", "#2f5f6a", "#e0c98a", "#2f5f6a", "#3a3436", "#d5d9d4", ""), Turn: -20, X: -26, Y: 26, Wide: 1.1, Tall: 0.96, Broad: 1.08),
        new("小男孩", "boy-with-knife", true, Age.小, new("", "", "almond", "", "", "", "#8f9698", "#d8cfba", "#a8452f", "#2b2a30", "#d9c0a0", ""), Wide: 0.66, Tall: 0.66, Y: -52, X: -4),
        new("洗手的小男孩", "boy-washing", true, Age.小, new("", "", "almond", "", "plain", "", "#8f9698", "#d8cfba", "#a8452f", "#2b2a30", "#c9cbc0", ""), Wide: 0.94, Tall: 0.94, Turn: -4, Y: -4),
        new("庄家", "croupier", true, Age.中, new("", "cloth-cap", "worry", "angry", "plain", "stubble", "#2f6a58", "#e3cf94", "#c39a4a", "#55504e", "#d0b8a0", ""), Turn: -12, X: -4, Wide: 1.04, Sun: 0.08),
        new("看屋的人", "house-keeper", true, Age.老, new("", "", "down", "faint", "cloak", "thin", "#8d9092", "#b9bbb8", "#6f7476", "#4a4744", "#bfc2c0", ""), Tall: 1.06, Wide: 0.92, Y: 4, Turn: 3),
        new("说书人", "storyteller", true, Age.中, new("", "scholar", "smile", "up", "plain", "goatee", "#6a4a6e", "#e9dcc0", "#b8402e", "#33303a", "#d6cbb4", "bamboo"), Wide: 0.96, Turn: 5),
        new("白袍客", "white-robe", true, Age.中, new("", "", "closed", "faint", "cloak", "", "#f1eee4", "#dfe3de", "#b9c0c0", "#3a3d45", "#8f9aa6", "cloud"), Tall: 1.04, Wide: 0.9),
        new("赶羊的", "shepherd", true, Age.中, new("", "kerchief", "squint", "thick", "fur", "stubble", "#8a7a5a", "#e6d8b0", "#a8663a", "#55504a", "#d9cf9c", "reed"), Turn: -5, X: -6, Sun: 0.36),
        new("掉队的兵", "lost-soldier", true, Age.中, new("", "wild", "worry", "up", "armour", "", "#7a5a5f", "#d3c8b4", "#8f2f2a", "#33302f", "#c9bca4", "peak"), Broad: 0.9, Wide: 0.9, Y: 6, Sun: 0.14),
        new("挑盐的", "salt-porter", true, Age.中, new("", "band", "smile", "thick", "plain", "stubble", "#4f7a8c", "#eef0e8", "#f4f0e2", "#35343a", "#d3dcdc", ""), Broad: 1.12, Turn: 4, Sun: 0.3),
        new("卖纸的", "paper-seller", true, Age.中, new("", "knot", "round", "calm", "plain", "moustache", "#5a5f72", "#f0e8d0", "#3f4a52", "#2b2a30", "#cdc6b4", ""), Wide: 0.94, Turn: -4, Sun: 0.06),
        new("过河的", "river-crosser", true, Age.中, new("", "crop", "almond", "up", "plain", "", "#c9a05e", "#f0e4c4", "#3f6672", "#2e2a2c", "#a9c6c9", ""), Turn: 6, X: -8, Sun: 0.22),
        new("看鞋的", "shoe-keeper", true, Age.中, new("", "melon-cap", "down", "calm", "plain", "thin", "#7a6a8a", "#e6dcc8", "#5f7f6a", "#3a3634", "#cfc8bc", ""), Wide: 0.98, Y: 4),
        new("背麦的", "wheat-bearer", true, Age.中, new("", "kerchief", "squint", "thick", "plain", "stubble", "#8f6a44", "#ecdcae", "#a8502a", "#35302a", "#cfd6b4", ""), Y: 14, Broad: 1.16, Sun: 0.34),
        new("守门兵", "gate-guard", true, Age.中, new("", "crop", "round", "up", "armour", "", "#5f7080", "#d8d4c4", "#b23a2b", "#2f2c30", "#b9c4c6", ""), Wide: 0.9, Tall: 0.92, Y: 8, Broad: 1.16),
        new("卖剑人", "sword-seller", true, Age.中, new("", "tall", "worry", "up", "cloak", "goatee", "#7a3f4a", "#e6cf94", "#c39a4a", "#2f2a2e", "#cfc0b0", ""), Wide: 0.94),
        new("艾老东", "ai-lao-dong", true, Age.中, new("", "cloth-cap", "tired", "thick", "plain", "full", "#4f6a86", "#e4dcc4", "#c9603c", "#5f5a56", "#b9ccd0", ""), Wide: 1.1, Broad: 1.1, Sun: 0.2),
        new("抱孩子的", "child-bearer", false, Age.中, new("", "side-tail", "tired", "calm", "plain", "", "#8f9ab0", "#f0e6d4", "#b8707a", "#3a3236", "#c6c4d2", "moon"), Turn: -7, X: -4),
        new("宋婆婆", "song-granny", false, Age.老, new("", "", "smile", "thick", "plain", "", "#8a5a4a", "#ecdcc0", "#5f7f8a", "#4a4744", "#d3cdb8", ""), Wide: 1.02, Y: 8),
        new("宋裁缝", "song-tailor", true, Age.老, new("", "bald", "down", "calm", "plain", "thin", "#3f5a66", "#e6e0cc", "#b8402e", "#4a4744", "#c9cbc0", ""), Wide: 0.92, Turn: 4),
        new("迎新使者", "welcomer", true, Age.中, new("", "kerchief", "smile", "calm", "plain", "", "#a9bcc0", "#f4efe0", "#4f8a96", "#3a3436", "#c3d6d9", "cloud"), Wide: 1.04),
        new("牵线的陆姑姑", "aunt-lu", false, Age.老, new("", "high-bun", "smile", "willow", "plain", "", "#8f4a6a", "#f4e3da", "#c2382c", "#8a8a8c", "#e9cfc6", "plum"), Wide: 1.02),
        new("三界商人", "three-worlds-merchant", true, Age.中, new("", "", "smile", "thick", "cloak", "goatee", "#2f6f6a", "#f0d68c", "#b8402e", "#2f2a2e", "#e6cfa0", ""), Wide: 1.3, Tall: 0.98, Broad: 1.38, Sun: 0.06, Y: 4),
        new("神秘商人", "secret-merchant", true, Age.中, new("", "", "sharp", "calm", "cloak", "", "#33304a", "#8a7fb0", "#c39a4a", "#26242f", "#a9a4bf", "moon"), Y: 20, Wide: 0.98),
        new("掌灯人", "lamp-keeper", false, Age.中, new("", "", "down", "willow", "plain", "", "#3a4258", "#e9d3a0", "#c2603a", "#2a2a34", "#6f6a78", ""), Turn: -8, X: 2, Y: -2),
        new("管家", "steward", true, Age.老, new("", "cloth-cap", "tired", "calm", "plain", "moustache", "#5a4a3e", "#d3c8ac", "#3f4a52", "#4a4744", "#c9bca4", ""), Turn: -20, X: -42, Y: 34, Wide: 0.96, Broad: 1.06),
        new("扫地的僧人", "sweeping-monk", true, Age.中, new("", "monk", "closed", "thick", "monk", "", "#a8835a", "#6f5a48", "#8a5a3a", "#4a4744", "#d6cbb4", ""), Wide: 0.98, Tall: 0.96, Turn: -5),
        new("接雷的婆婆", "thunder-granny", false, Age.老, new("", "wool-cap", "round", "calm", "plain", "", "#5f6f8f", "#e6e0cc", "#b8503c", "#4a4744", "#a9aebf", ""), Turn: -6, Y: 6),
        new("小乞丐", "little-beggar", true, Age.小, new("", "wild", "smile", "", "plain", "", "#8a7a5a", "#c9b98c", "#7a8a5a", "#3a2c28", "#cfc8a8", ""), Turn: 6, Wide: 0.96, Tall: 0.96, Sun: 0.22),
    ];

    /// <summary>Pictures without a composed person: things, places, and those who never show a face.</summary>
    static readonly (string Name, string File, string Wash, string Motif)[] StoryThings =
    [
        ("摸黑的凌霸", "ling-ba-dark", "#2a2e3a", "moon"),
        ("鹅", "goose", "#b4c6bd", "reed"),
        ("守场木人", "wooden-keeper", "#c9cbb0", "bamboo"),
        ("倒下的木人", "wooden-keeper-down", "#c9cbb0", "bamboo"),
        ("幻影_善", "shade-kind", "#8fa3ae", "snow"),
        ("幻影_恶", "shade-wicked", "#cdb8b4", "smoke"),
        ("幻影_正", "shade-upright", "#d3cba8", "bamboo"),
        ("幻影_杀", "shade-killing", "#a9a8b0", "moon"),
        ("幻影_赌", "shade-wager", "#c3b0a0", "cloud"),
        ("幻影_择", "shade-choice", "#c9d0cc", "cloud"),
        ("幻影_武", "shade-fight", "#d0bfa4", "plum"),
        ("井绳", "well-rope", "#bccdd0", "cloud"),
        ("墙上的面具", "masks", "#b8a48c", "smoke"),
        ("稻草人", "scarecrow", "#d9cf9c", "reed"),
        ("末座的客人", "last-guest", "#9c8a74", "smoke"),
        ("雾里的锅铲声", "fog-spatula", "#c9d0cf", "cloud"),
        ("雾里的数数声", "fog-counting", "#ccd2d0", "cloud"),
        ("门缝里的光", "light-in-door", "#8a7664", "smoke"),
        ("缆桩", "mooring-post", "#b9c6cc", "reed"),
        ("戏箱", "opera-box", "#d8c0a0", "smoke"),
        ("秤盘", "scale-pan", "#cfc9b4", "smoke"),
        ("验秤簿", "scale-book", "#c3cdcc", "reed"),
        ("门框上的刀", "knife-in-doorframe", "#cdb79c", "smoke"),
        ("扣着的锅", "upturned-pan", "#d6c0a0", "smoke"),
        ("骰盅", "dice-cup", "#c3cbb0", "bamboo"),
        ("大骰盅", "great-dice-cup", "#b89a94", "flame"),
        ("小草鞋", "small-sandals", "#d9c9b0", "plum"),
        ("灯笼", "fork-lantern", "#8f9aa6", "cloud"),
        ("旧路牌", "old-signpost", "#c0cbc8", "reed"),
        ("光杆子", "bare-pole", "#d0d6bc", "peak"),
        ("熟透的柿子", "ripe-persimmon", "#d3cdb0", "smoke"),
        ("墙上的字", "words-on-wall", "#cfc3ac", "smoke"),
        ("一坛芥菜", "mustard-jar", "#cdd0a8", "smoke"),
        ("破草帽", "torn-hat", "#b3cbd0", "reed"),
        ("椅垫", "chair-cushion", "#d8bfc0", "lotus"),
        ("灶王爷", "kitchen-god", "#c9a888", "smoke"),
    ];
}
