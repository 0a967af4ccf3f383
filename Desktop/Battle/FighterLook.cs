using System.Runtime.CompilerServices;

namespace Varnok.Desktop.Battle;

/// <summary>The pictures of a blow: its sign, what flies, and what it leaves on the other.</summary>
sealed record Blow(string Sign, string Flies, string Leaves, bool IsSteel = false, bool Falls = false);

/// <summary>Which body a fighter has, what he holds, and with what he strikes.</summary>
sealed record FighterLook(string Body, string Held, Blow Blow)
{
    static readonly Blow Steel = new("术/剑痕", "术/飞剑", "术/剑痕", IsSteel: true), Fist = new("术/拳", "术/飞拳", "术/拳印"), Weight = new("术/拳印", "术/劲风", "术/拳印");

    /// <summary>They are drawn with the steel that they hold.</summary>
    static readonly HashSet<string> DrawnArmed = ["凌霸", "摸黑的凌霸", "罗宇浩", "练过的罗宇浩"];

    /// <summary>They hold nothing else, or have nothing to hold it with.</summary>
    static readonly HashSet<string> Unarmed = [.. DrawnArmed, "拿竹竿的罗宇浩", "守场木人", "鹅"];

    /// <summary>Blows that fall on the head instead of flying.</summary>
    static readonly HashSet<string> Falling = ["秤砣", "石"];

    const int GrownUp = 30;

    static readonly ConditionalWeakTable<BattleRoleV, FighterLook> Known = [];

    public static FighterLook Of(BattleRoleV fighter) => Known.GetValue(fighter, Find);

    /// <summary>An art whose name says with what it strikes shows that. Whoever has no hands strikes with his weight.</summary>
    public Blow BlowOf(BR_BaseAction art) => Looks.GI().BlowOf(art.getName()) switch
    {
        "" => Blow,
        var thing when Falling.Contains(thing) => new("术/" + thing, "术/飞" + thing, "术/拳印", Falls: true),
        _ when Blow == Weight => Blow,
        "剑" => Steel,
        "拳" => Fist,
        "刀" => new("术/刀", "术/飞刀", "术/剑痕", IsSteel: true),
        "肩" => Weight with { Sign = "术/肩" },
        var thing => new("术/" + thing, "术/飞" + thing, "术/拳印"),
    };

    static FighterLook Find(BattleRoleV fighter)
    {
        var (person, seen) = (fighter.m_oBRC.getPerson(), fighter.m_oBRC.m_oBRD);
        var body = BodyOf(seen.m_sTouXiang ?? person?.m_sTouXiang, person?.isFeMale == true, fighter.Text);
        bool hasHands = Pictures.FileOf($"身/{body}{BattlePose.立}右") != null && !Unarmed.Contains(body);
        var weapon = hasHands ? (seen.m_sTouXiang != null ? seen.m_sWuQi : person?.getPDEDByType("武器")?.toED(person)?.name)?.Split('+')[0] ?? "" : "";
        return new(body, Pictures.FileOf("物/" + weapon) != null ? weapon : "",
            weapon.Length > 0 || DrawnArmed.Contains(body) ? Steel : hasHands ? Fist : Weight);
    }

    /// <summary>
    /// The body that goes with somebody's portrait. Whoever is young, and has no beard yet that he could miss, has a grown-up's.
    /// </summary>
    public static string BodyOf(string? portrait, bool isFeMale, string name)
    {
        string face = string.IsNullOrEmpty(portrait) ? name : portrait;
        if (!Exists(face) && face is [var sex, '青', .. var identity]) face = sex + identity;
        return Exists(face) ? face : VK_TouXiang.GI().Of(name, isFeMale, GrownUp);
    }

    static bool Exists(string body) => body.Length > 0 && Pictures.FileOf($"身/{body}{BattlePose.立}") != null;
}
