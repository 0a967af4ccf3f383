namespace Varnok;

/// <summary>
/// The marks of the five elements (WH = WuHang) beside a fighter while the player chooses a target: with what he
/// strikes, or how he stands up to it.
/// </summary>
/// <param name="Attack">"火属性" for who strikes; empty for the others.</param>
/// <param name="Defences">What each element of a possible target changes: "水:-20%"; the strongest five.</param>
public sealed record BattleRoleV4WH(string Attack, IReadOnlyList<BattleRoleV4WH.Mark> Defences)
{
    const int Most = 5;

    /// <param name="Text">The element, and by how many percent the hit changes.</param>
    /// <param name="HurtsMore">The hit grows.</param>
    public readonly record struct Mark(string Text, bool HurtsMore);

    internal static BattleRoleV4WH AtkNow(BR_BaseAction technique) =>
        new(string.Concat(BR_NG.getListOne(technique.getWXType(0)).Select(part => part.atk)) + "属性", []);

    internal static BattleRoleV4WH DefRoleC(BattleRoleC attacker, BattleRoleC target)
    {
        var marks = new List<BR_NG.BR_NG_WH_FixOne>();
        var technique = attacker.getNowAction();
        foreach (var inner in target.getD().m_oBRDA!.getAllNG().Values.OfType<BR_NG>())
            if (inner.Meets(technique)) BR_NG.fixWuHang(0, attacker.getD(), target.getD(), technique, inner, marks);
        return new("", [.. marks.OrderByDescending(mark => Math.Abs(mark.rate)).Take(Most).OrderBy(mark => mark.rate)
            .Select(mark => new Mark($"{mark.wx}:{mark.rate:+0;-0;0}%", mark.rate >= 1))]);
    }
}
