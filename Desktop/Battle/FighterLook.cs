using System.Runtime.CompilerServices;

namespace Varnok.Desktop.Battle;

/// <summary>Which body a fighter has, and what he holds.</summary>
sealed record FighterLook(string Body, string Held)
{
    /// <summary>They are drawn with what they hold, or have nothing to hold it with.</summary>
    static readonly HashSet<string> Unarmed = ["凌霸", "摸黑的凌霸", "守场木人", "鹅"];

    const int GrownUp = 30;

    static readonly ConditionalWeakTable<BattleRoleV, FighterLook> Known = [];

    public static FighterLook Of(BattleRoleV fighter) => Known.GetValue(fighter, Find);

    static FighterLook Find(BattleRoleV fighter)
    {
        var (person, seen) = (fighter.m_oBRC.getPerson(), fighter.m_oBRC.m_oBRD);
        var body = BodyOf(seen.m_sTouXiang ?? person?.m_sTouXiang, person?.isFeMale == true, fighter.Text);
        bool hasHands = Pictures.FileOf($"身/{body}{BattlePose.立}右") != null && !Unarmed.Contains(body);
        var weapon = hasHands ? (seen.m_sTouXiang != null ? seen.m_sWuQi : person?.getPDEDByType("武器")?.toED(person)?.name)?.Split('+')[0] ?? "" : "";
        return new(body, Pictures.FileOf("物/" + weapon) != null ? weapon : "");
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
