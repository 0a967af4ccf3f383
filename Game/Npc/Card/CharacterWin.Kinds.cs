namespace Varnok;

// What the kinds of cards (CW_TypeEnum) have of their own: a menu, a question, a text.
public sealed partial class CharacterWin
{
    static readonly Dictionary<CW_TypeEnum, string> menus = new()
    {
        [CW_TypeEnum.仅返回] = "100000",
        [CW_TypeEnum.仅遣散] = "100002",
        [CW_TypeEnum.攻陷] = "100008",
        [CW_TypeEnum.改名] = "200300",
        [CW_TypeEnum.隐居] = "200302",
        [CW_TypeEnum.副本] = "110003",
        [CW_TypeEnum.战斗信息] = "100020",
        [CW_TypeEnum.free_me_队友] = "100032",
        [CW_TypeEnum.free_赠送物品] = "100040",
        [CW_TypeEnum.种植] = "18",
        [CW_TypeEnum.宗门创建] = "200600",
        [CW_TypeEnum.宗门加入] = "200610",
        [CW_TypeEnum.捐献] = "200620",
        [CW_TypeEnum.比武] = "200630",
        [CW_TypeEnum.奇遇] = "200700",
        [CW_TypeEnum.举报] = "100050",
        [CW_TypeEnum.宗门战力要求] = "200640",
        [CW_TypeEnum.挂机] = "110010",
        [CW_TypeEnum.挂机奖励] = "110020",
        [CW_TypeEnum.副本失败] = "110030",
        [CW_TypeEnum.副本通过] = "110030",
        [CW_TypeEnum.人物副本] = "110040",
        [CW_TypeEnum.人物副本_提升] = "110050",
        [CW_TypeEnum.虚空之巅] = "61008",
    };

    /// <summary>The row by which a companion goes home.</summary>
    const string Parting = "190003";

    /// <summary>The menus that belong to kinds of cards and to nobody on the map.</summary>
    public static IReadOnlyDictionary<CW_TypeEnum, string> KindMenus => menus;

    static readonly Dictionary<CW_TypeEnum, (string Hint, InputValidation Allowed)> questions = new()
    {
        [CW_TypeEnum.改名] = ("请输入新的名字", InputValidation.Filename),
        [CW_TypeEnum.宗门创建] = ("请输入宗门的名字。", InputValidation.Filename),
        [CW_TypeEnum.宗门加入] = ("请输入宗门ID", InputValidation.Integer),
        [CW_TypeEnum.捐献] = ("请输入灵石数量", InputValidation.Integer),
        [CW_TypeEnum.宗门战力要求] = ("请输入成员战力要求", InputValidation.Integer),
    };

    static readonly Dictionary<CW_TypeEnum, string> texts = new()
    {
        [CW_TypeEnum.改名] = "\n一个人只能改一次名，想好了再落笔。\n孩子满了十八岁，可以在“世界”的“家族”里让他隐居。",
        [CW_TypeEnum.比武] = "\n桌上压着一张告示，念过的人都去喝水了：\n"
            + "“现在比武需选择自己的所在阶段的小组进行比试，分组以通过渡劫难度划分，不同小组的奖励会不同，金丹期包括金丹以下的所有境界。”\n"
            + "你该进哪一组，底下哪一组就亮着。",
        [CW_TypeEnum.宗门创建] = "\n创立之前需设定宗门名称，需注意的是创立宗门需要1000灵石以及修为在元婴期以上，名称若不和谐，被人举报后系统将自动改名。",
        [CW_TypeEnum.宗门加入] = "\n他不答话，拿凿子点点牌坊的腿。那儿糊着一张旧告示：\n"
            + "“加入宗门可以学习战斗功法以及生活技能，还可以领取宗门任务，你还在等什么，快找个宗门加入~”\n"
            + "知道宗门ID就写在下面。不知道，先看看有哪几家，点开一家就能加入。",
        [CW_TypeEnum.捐献] = "\n捐献灵石给宗门，可以获得一定数量的贡献值，最低数量不能低于10个。五个灵石记一点贡献，学宗门的功法要用。库房一天只收1000块。",
        [CW_TypeEnum.宗门战力要求] = "\n这里可以设定玩家加入本宗门所需的最低主角战斗力。只有高于此战斗力的玩家才可以加入本宗。",
    };

    /// <summary>The menu of the card's kind, or the one that the tables have under its title.</summary>
    MC_ActionOne_D? getMCA(CharacterOne_D _d, int friendship)
    {
        var tables = ManageCharacterAction.GI();
        if (m_oE_Type is CW_TypeEnum.队友 or CW_TypeEnum.驻守 && m_oPCBD is { } battle)
            return getMoreRoleBattle(battle, isOpponentKnown: m_oE_Type == CW_TypeEnum.队友);
        if (menus.TryGetValue(m_oE_Type, out string? id)) return Fitting(tables.getActionByID(id, isAllowNull: false));
        string? name = string.IsNullOrEmpty(_d.HJ_Name) ? _d.name : _d.HJ_Name;
        return name == null ? null : tables.Menu(name, m_oCOD, friendship);
    }

    /// <summary>It sends a companion home; nobody is led to that.</summary>
    internal const string Farewell = "退出队伍";

    /// <summary>Whoever comes along already isn't asked to: he may go home instead.</summary>
    MC_ActionOne_D? ForCompanions(MC_ActionOne_D? menu)
    {
        if (!DW_Ma.IsPartyHere || menu?.resultTo == null || !IsCompanion) return menu;
        int idx = menu.resultTo.FindIndex(id => ManageCharacterAction.GI().getActionByID(id, isAllowNull: true)?.rewardName?.Contains("加入队伍") == true);
        if (idx < 0 || idx >= menu.actionText?.Count) return menu;
        menu = menu.Clone();
        (menu.actionText![idx], menu.resultTo![idx]) = (Farewell, Parting);
        return menu;
    }

    /// <summary>The menu without what is not possible here; the tables keep it whole.</summary>
    MC_ActionOne_D? Fitting(MC_ActionOne_D? menu) => (m_oE_Type, m_oPostData) switch
    {
        (CW_TypeEnum.挂机, FuBenOne_D { isSetTarget: false }) => Without(menu, "在此历练", "设定奖励", "扫荡副本"),
        (CW_TypeEnum.挂机, FuBenOne_D { isDayOne: true }) => Without(menu, "在此历练", "扫荡副本"),
        (CW_TypeEnum.人物副本, FuBenOne_D dungeon) when !dungeon.isFT_RateFB() => Without(menu, "提升状态"),
        (CW_TypeEnum.种植, WS_ZZ_TuRangRC { zz_c: { } plant } soil) =>
            plant.IsMature(soil.nowT) ? Without(menu, "除虫", "浇水", "施肥")
            : plant.WaitsFor(soil.nowT) > 0 ? Without(menu, "除虫", "浇水", "施肥", "收获")
            : Without(menu, "收获"),
        (CW_TypeEnum.战斗信息, _) => Without(menu, "战斗属性", "装备"), // the numbers have tabs for these
        (CW_TypeEnum.仅遣散, _) => Without(menu, IsCompanion ? "加入队伍" : "遣散"),
        _ => menu,
    };

    bool IsCompanion => DW_Ma.IsCompanion(getCharacterName());

    /// <summary>A menu without some of its answers.</summary>
    internal static MC_ActionOne_D? Without(MC_ActionOne_D? menu, params string[] answers)
    {
        menu = menu?.Clone();
        foreach (string answer in answers)
        {
            int idx = menu?.actionText?.IndexOf(answer) ?? -1;
            if (idx < 0) continue;
            menu!.actionText!.RemoveAt(idx);
            if (idx < menu.resultTo?.Count) menu.resultTo.RemoveAt(idx);
        }
        return menu;
    }
}
