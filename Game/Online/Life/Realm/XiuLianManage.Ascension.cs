namespace Varnok;

// Whoever has grown as far as his world lets him may leave it.
public sealed partial class XiuLianManage
{
    public static readonly Request<WS_FreeFS_StartFeiShengC, WS_FreeFS_StartFeiShengRC> Ascension = new(WS_Enum.WS_FreeFS_StartFeiSheng);

    /// <summary>What somebody lacks whose world still has room for him.</summary>
    public static string TooSmall(int end, double cultivation) => $"修真满{end}，云才托得住你。你现在是{(int)cultivation}。";

    internal static bool HasOutgrown => Player.XiuZhenExp >= Manage.GI().EndOfRealm;

    /// <summary>Ascends (飞升): the child takes the ancestor's place above.</summary>
    public static void FeiSheng()
    {
        if (!HasOutgrown) UIManage.GI().Refuse(TooSmall(Manage.GI().EndOfRealm, Player.XiuZhenExp));
        else UIManage.GI().AskBeforeLoss(
            "你确定要飞升么？如果上界已有先祖，将会替换他，继承背包物品，加成先祖一半修为以及使用先祖所有功法。"
                + (DoneToday.GI().Of(DoneToday.Relative) > 0
                    ? $"你当初是托远亲下来的，所以上去的还是原来的{Manage.GI().m_sNickName}：模样、岁数、家里人都照旧，本事只会多。"
                    : WhatBecomesOfHim
                        + $"上去以后，你就叫{Manage.GI().m_sNickName}；先祖的家里人，还有跟你上去的同伴，翻“家族”都找得着。")
                + StaysBehind,
            () =>
            {
                string name = Player.getName(); // from then on he bears his ancestor's
                Ascension.Ask(new(), reply => UIManage.GI().ShowFreeFeiShengWin(name, reply.told, Manage.BackPort));
            });
    }

    /// <summary>What the ancestor has learned; 0 where nobody says.</summary>
    static int Elder => DoneToday.GI().Of(DoneToday.Elder);

    static int Heritage => (int)Inherited(
        Discipline.Cultivation, (int)Player.XiuZhenExp, Elder, Math.Max(Player.m_uJJ_Idx, DoneToday.GI().Of(DoneToday.EldersThunders)));

    /// <summary>What somebody has learned who takes his ancestor's place: half of that one's comes on top of his own, up to the next thunder.</summary>
    /// <param name="discipline">What of it.</param>
    /// <param name="own">His own.</param>
    /// <param name="left">His ancestor's.</param>
    /// <param name="thunders">The thunders behind whichever of them has stood more.</param>
    public static double Inherited(Discipline discipline, double own, double left, int thunders) =>
        Math.Max(own, Math.Min(XiuLianJingJie.GI().getCanToJJ(thunders, discipline.IsBody, isHaveMax: true)!.to, own + (left / 2)));

    /// <summary>Would his house have less than before if he took his ancestor's place now?</summary>
    internal static bool IsAscentALoss => Heritage < Elder;

    static string WhatBecomesOfHim => Elder == 0 ? "先祖要是走得比你远，你上去会矮一截，往后再长。\n"
        : IsAscentALoss ? $"先祖修真{Elder}，换你上去，只有{Heritage}。不急着走，回上界让先祖接着修，也行。\n"
        : $"先祖修真{Elder}，换你上去，就有{Heritage}。\n";

    /// <summary>What nobody can take along: whoever he is married to here, his cities, what still grows, and the neighbours.</summary>
    static string StaysBehind =>
        $"\n带不走的：{string.Join("，", new[] { Spouse.Name, CityMa.GI().GetPlayerCityAdd().Count > 0 ? "打下的城" : null, "地里没收的药草", "这儿的街坊" }.OfType<string>())}。";
}

public sealed class WS_FreeFS_StartFeiShengC : GameQuestion;

public sealed class WS_FreeFS_StartFeiShengRC : WS_NormalRC
{
    /// <summary>Who he is from now on, as JSON, and the kind of that game.</summary>
    public string sd = "";
    public SaveDataE s_e;
    /// <summary>What has come to him by it, in a sentence.</summary>
    public string told = "";
}
