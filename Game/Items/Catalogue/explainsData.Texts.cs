namespace Varnok;

/// <summary>What a player reads of an item.</summary>
public sealed partial class explainsData
{
    public string preLV_S(int lv) => IsGradedPill(lv) ? "+" + (lv - 1) : "";

    public string Called => called.Length > 0 ? called : name;

    public string getNameLV(int lv) => Called + preLV_S(lv);

    public string getExplain(int lv) => IsGradedPill(lv)
        ? $"{explain}[FFEB04FF]它看起来有{Numerals.Of(lv - 1)}道丹纹。[-]{HowTaken(lv)}"
        : explain + HowTaken(lv);

    /// <summary>What it is good for. Only a life asks before it takes pills for practice: elsewhere they go by themselves.</summary>
    string HowTaken(int lv) => type == "宝石" && Manage.IsLife ? "\n能投进灵池，也能拿去典当。"
        : EffectOfPill is { } effect ? $"\n那颗丹，吃了{effect}。炼一炉，用掉一张。"
        : GiftsOfGear is { Length: > 0 } gifts
            ? $"\n那件{Gear!.type}，{string.Join('，', gifts)}。{(SkillOfGear is { } skill ? skill + "才打得了。" : "")}{ToForge}打一回，用掉一张。"
        : type != "丹药" || AddKey is not ("修真速度" or "炼体速度") ? ""
        : KV.isAbove ? $"\n不用喂。功课练{AddKey[..2]}的时候，你自己会吃，一颗管十分钟。{Faster(getYaoAddV(lv))}"
        : Manage.IsStory ? $"\n不用喂。回家在灶台边、柴房里练一回{AddKey[..2]}，你自己会吃一颗。"
        : "";

    /// <summary>The gear of which this is the drawing.</summary>
    LianQiOne_D? Gear => type == "图纸" ? LianQi_Ma.GI().getDByName(getPM_Name()) : null;

    /// <summary>What it takes to make it; null where everybody can.</summary>
    string? SkillOfGear => Gear is { skill_v: > 0 and var level, skill_k: var skill } ? $"{skill}学到{level}级" : null;

    /// <summary>Above, whoever thinks of buying the drawing reads what else he needs, and once he may try it, how often it would succeed.</summary>
    string ToForge
    {
        get
        {
            if (!KV.isAbove || Gear is not { MatK: { Count: > 0 } metals } gear) return "";
            var smith = ManagePerson.GI().m_oPlayerPD;
            string chance = smith.getZM_SK_LV(gear.skill_k ?? "") < gear.skill_v ? ""
                : $"，眼下{Math.Min(100, CraftWin.getLD_Rate(smith.m_oLS.lq_sld, gear.ShuLian, smith.m_oLS.lq_zz))}%打得成";
            var needs = metals.Select((metal, i) => gear.MatV?[i] is { } count ? $"{count}个{metal}" : metal);
            return $"要{string.Join('、', needs)}，找{(ManageSave.IsAncestor ? "铁三娘" : "炉房师傅")}{chance}。";
        }
    }

    /// <summary>What the pill does of which this is the recipe.</summary>
    string? EffectOfPill => type == "丹方" ? ManageExplains.GI().getExplainByName(getPM_Name())?.getAddKV(1) : null;

    /// <summary>What is made by it, in short lines; none for anything that is used itself.</summary>
    internal string[] GiftsOfProduct => EffectOfPill is { } effect ? [effect] : SkillOfGear is { } skill ? [.. GiftsOfGear, "要" + skill] : GiftsOfGear;

    /// <summary>What it gives.</summary>
    string[] GiftsOfGear => Gear is { AddK: { } gifts, AddV: { } ranges }
        ? [.. gifts.Zip(ranges, (gift, range) => $"{gift}+{range}")]
        : [];

    /// <summary>What ten minutes bring with the pill, beside what they bring anyway. Before a tribulation they bring nothing, and no pill is eaten.</summary>
    string Faster(int bonus)
    {
        var (practice, player) = (AddKey![..2], ManagePerson.GI().m_oPlayerPD);
        string art = Discipline.Of(practice).Art;
        if (XiuLianManage.Room(art, player) <= 0) return $"你的{practice}眼下涨不动，丹也就不化，先留着。";
        int bare = XiuLianManage.GainOfSession(art, player);
        return $"这十分钟本来长{bare}点{practice}经验，吃了长{bare + bonus}点。";
    }

    /// <summary>Name at an auction (拍卖 PaiMai), without the word for its kind.</summary>
    public string getPM_Name() => type switch
    {
        "图纸" or "丹方" or Pieces => name.Replace(type, "", StringComparison.Ordinal),
        _ => Called,
    };

    /// <summary>One character for its kind at an auction.</summary>
    public string getPM_Type() => type switch { "图纸" => "图", Pieces => "碎", "丹方" => "方", _ => "" };

    public string? getWG1() => NameIf("武技");

    public string? getWG2() => NameIf("法术");

    public string? getNG1() => NameIf("内功");

    public string? getNG2() => NameIf("心法");

    public static string getTypeSpriteName(string type) => type switch
    {
        "武器" => "Atk",
        "丹药" or "丹方" => "练气丹药",
        "碎片" or "内功" or "心法" or "武技" or "法术" => "修炼技能书",
        "任务" or "剧情" or "图纸" or "商城" or "植物" or "矿石" or "宝石" or "灵玉" or "炼器" or "精魄" or "天赋" => "卷轴",
        "食物" or "食材" => "食物",
        _ => "盾牌",
    };

    bool IsGradedPill(int lv) => type == "丹药" && lv >= 2;

    string? NameIf(string wanted) => type == wanted ? name : null;
}
