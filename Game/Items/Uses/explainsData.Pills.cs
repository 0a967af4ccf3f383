namespace Varnok;

/// <summary>Salves and pills.</summary>
public sealed partial class explainsData
{
    const int PartOfSalve = 3;

    /// <summary>A third of life and spirit, for him and everybody with him who is wounded.</summary>
    static Refusal? Heal(GoodsUse use)
    {
        if (WhyNoSalve(use.Person, use.Family) is { } reason) return reason;
        use.Person.Restore(PartOfSalve);
        foreach (var companion in use.Family)
        {
            if (companion is { nowSD_HP: -1, nowSD_MP: -1 }) continue;
            var person = companion.toPD(use.Person);
            person.Restore(PartOfSalve);
            (companion.nowSD_HP, companion.nowSD_MP) = (person.m_uPD_NowHP, person.m_uPD_NowMP);
        }
        use.UseUp();
        use.News.Add("气血和真气，各回了三分之一。");
        return null;
    }

    /// <summary>Why a salve would be wasted; null while he or somebody with him is wounded. Whoever stayed behind recovers by himself.</summary>
    internal static Refusal? WhyNoSalve(M_PData person, IEnumerable<PD_SD> family) =>
        person.IsRested && family.All(one => one is { nowSD_HP: -1, nowSD_MP: -1 } || person.m_dicPD_DW.Values.All(companion => companion.n != one.n))
            ? "你的状态已是最佳" : null;

    /// <summary>A special pill lifts one attribute up to its own bound; what stands higher stays.</summary>
    internal Refusal? TakePill(GoodsUse use)
    {
        if (ValueOf(use.Person) is not { } now) return Refusal.NotHere;
        int next = Math.Max(now, Math.Min(now + use.Count * getYaoAddV(use.Goods.lv), AddRange));
        use.UseUp(use.Count);
        SetValue(use.Person, next);
        use.News.Add($"你的{Lifts}+{next - now}");
        return null;
    }

    /// <summary>So many of them still lift him; one may always be tried.</summary>
    internal int UsefulFor(M_PData person, int lv) =>
        ValueOf(person) is { } now && getYaoAddV(lv) is > 0 and var gain ? Math.Max(1, (AddRange - now + gain - 1) / gain) : 1;

    /// <summary>Says that it can't lift somebody any further; null while it can.</summary>
    internal string? WhyInVain(M_PData person) => ManageExplains.GI().isTeShuDanYao(name) && ValueOf(person) is { } now && now >= AddRange
        ? $"你的{Lifts}已到{now}，再吃也不长了。" : null;

    /// <summary>What it lifts. In a life one gift serves for all that comes out of the furnace.</summary>
    string? Lifts => Manage.IsLife && AddKey is "炼丹资质" or "炼器资质" ? "炼金资质" : AddKey;

    int? ValueOf(M_PData person) => Lifts switch
    {
        "修真资质" => person.m_uX_ZhiZi,
        "炼体资质" => person.m_uB_ZhiZi,
        "炼器资质" => person.m_oLS.lq_zz,
        "炼丹资质" => person.m_oLS.ld_zz,
        "炼金资质" => person.m_oLS.vk_zz,
        "魅力" => person.GetMeiLi(),
        _ => null,
    };

    void SetValue(M_PData person, int value)
    {
        switch (Lifts)
        {
            case "修真资质": person.m_uX_ZhiZi = value; break;
            case "炼体资质": person.m_uB_ZhiZi = value; break;
            case "炼器资质": person.m_oLS.lq_zz = value; break;
            case "炼丹资质": person.m_oLS.ld_zz = value; break;
            case "炼金资质": person.m_oLS.vk_zz = value; break;
            case "魅力": person.m_uMeiLi = value; break;
        }
    }
}
