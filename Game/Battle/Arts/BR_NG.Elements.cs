namespace Varnok;

/// <summary>
/// How an inner art's element stands up to that of an attack. It counts in the shared world alone; the marks beside the
/// fighters show it.
/// </summary>
public sealed partial class BR_NG
{
    /// <summary>An element pairing (WX = WuXing) and its part of the whole.</summary>
    public readonly record struct WX_CalClass(BR_WXType atk, BR_WXType def, float rate);

    /// <summary>By how many percent a hit changes because of an element.</summary>
    public sealed record BR_NG_WH_FixOne(BR_WXType wx, int rate);

    const float DayBonus = 1.15f, MostFactor = 1.5f;

    /// <summary>The elements that one is made of; a plain one is made of itself.</summary>
    public static List<WX_CalClass> getListOne(BR_WXType _type) => WuXingData.GI().getDByName(_type.ToString()) is { } compound
        ? [.. compound.n_list.Zip(compound.n_rate, (part, rate) => new WX_CalClass(Enum.Parse<BR_WXType>(part), BR_WXType.无, rate / 100f))]
        : [new(_type, BR_WXType.无, 1)];

    public static List<WX_CalClass> getList(BR_WXType _atk, BR_WXType _def) =>
        [.. from attack in getListOne(_atk) from defence in getListOne(_def) select new WX_CalClass(attack.atk, defence.atk, attack.rate * defence.rate)];

    /// <summary>What the element of the day adds to an art: all of its strength if the art is wholly of it.</summary>
    internal static float DayFactor(BR_WXType art, string? today) =>
        string.IsNullOrEmpty(today) ? 1 : 1 + (DayBonus - 1) * getListOne(art).Where(part => part.atk.ToString() == today).Sum(part => part.rate);

    /// <summary>The hit after both elements have met. What each of them did is added to the list.</summary>
    public static int fixWuHang(int _v, BattleRoleData _atk, BattleRoleData _def, BR_BaseAction _atkAction, BR_NG _ng,
        List<BR_NG_WH_FixOne> listFix)
    {
        if (!KV.isAbove) return _v;
        var (attack, defence) = (_atkAction.getWXType(0), _ng.getWXType(0));
        var today = _atk.m_oBRC?.m_oInitMB.getRecData().m_sFengShui;
        return getList(attack, defence).Sum(pair =>
        {
            float strength = _atk.GetWH(attack.ToString()) * (pair.atk.ToString() == today ? DayBonus : 1);
            float resistance = _def.GetWH(defence.ToString()) * (pair.def.ToString() == today ? DayBonus : 1);
            return fixWuHangOne((int)MathF.Round(pair.rate * _v), pair, strength, resistance, listFix);
        });
    }

    static int fixWuHangOne(int damage, WX_CalClass pair, float strength, float resistance,
        List<BR_NG_WH_FixOne> listFix)
    {
        if (pair.def == BR_WXType.无) return damage;
        if (pair.def == Calculate.getBKZ(pair.atk))
        {
            var factor = Math.Clamp(2 * resistance / strength, 1, MostFactor);
            AddToListFix(listFix, pair.def, Percent(pair, 1 / factor));
            return (int)MathF.Round(damage / factor);
        }
        if (pair.def == Calculate.getKZ(pair.atk))
        {
            var factor = Math.Clamp(2 * strength / resistance, 1, MostFactor);
            AddToListFix(listFix, pair.def, Percent(pair, factor));
            return (int)MathF.Round(damage * factor);
        }
        return damage;
    }

    /// <summary>Half of a thunderbolt is fire, and water weakens only that half.</summary>
    static int Percent(WX_CalClass pair, float factor) => (int)MathF.Round((factor - 1) * pair.rate * 100);

    static void AddToListFix(List<BR_NG_WH_FixOne> listFix, BR_WXType type, int rate)
    {
        var at = listFix.FindIndex(one => one.wx == type);
        if (at < 0) listFix.Add(new(type, rate));
        else listFix[at] = listFix[at] with { rate = listFix[at].rate + rate };
    }
}
