namespace Varnok;

// When an action is offered, and to whom.
public sealed partial class PlayerAction
{
    /// <summary>Is this one of its hours?</summary>
    public bool IsOn(TimeBase time) => condi_type switch
    {
        MATimePADataType.EveryDay => condi_parts.Contains(time.fDayPart) && time.getTimeWeekCount() >= FirstWeek,
        MATimePADataType.Time => condi_parts.Contains(time.toNumber()),
        _ => !ManageTime.GI().IsMonth && condi_parts.Any(code => IsInWeek(code, time)), // a month is planned in one, and no market lasts that long
    };

    /// <summary>What happens every day stands between what comes before it and what may wait.</summary>
    internal int Rank => condi_type == MATimePADataType.EveryDay ? 0 : priority;

    /// <summary>23.5: the third day of every second week, at 0.5.</summary>
    static bool IsInWeek(float code, TimeBase time)
    {
        int interval = (int)code / 10;
        return interval > 0 && (int)code % 10 == time.getTimeWeekIdx() && (time.getTimeWeekCount() - 1) % interval == 0
            && code - MathF.Floor(code) == time.fDayPart;
    }

    /// <summary>May somebody do it then? The first reason against it counts.</summary>
    public PACanDoCheck isCanUse(TimeBase time, M_PData person)
    {
        if (condi_type != MATimePADataType.EveryDay) return PACanDoCheck.BreakAndAdd;
        if (getIsBattlePA() && !person.m_bIsPlayer) return PACanDoCheck.Remove; // others keep their fights to themselves
        return isCanUse4GoodsKV(person) && isCanUse4DayTimes(time, person) && isCanUse4GenEventTimes(time, person) ? PACanDoCheck.Next : PACanDoCheck.Remove;
    }

    bool isCanUse4GoodsKV(M_PData person)
    {
        for (int i = 0; i < condi_goodsK_Enum.Length; i++)
            if (person.getKeyValue(condi_goodsK_Enum[i]) < Cost(i, person)) return false;
        return true;
    }

    /// <summary>What it takes away, as soon as it is tried.</summary>
    public IEnumerable<(goodsEnum Key, int Amount)> Costs(M_PData person) =>
        condi_goodsK_Enum.Index().Where(condition => At(condi_goodsType, condition.Index) != PACondiType.存在).Select(condition => (condition.Item, Cost(condition.Index, person)));

    /// <summary>How much condition <paramref name="i"/> asks for.</summary>
    int Cost(int i, M_PData person) =>
        At(condi_goodsV, i) * (At(condi_goodsType, i) == PACondiType.消耗4LV ? (person.getLSDByName(name)?.lsLV ?? 0) + 1 : 1);

    bool isCanUse4DayTimes(TimeBase time, M_PData person) => oneDayTimes == 0
        || person.getDPA(time.Day)?.m_dicPA.Count(slot => slot.Key != time.Part && slot.Value.name == name) is not { } times || times < oneDayTimes;

    /// <summary>An event comes once in a story.</summary>
    bool isCanUse4GenEventTimes(TimeBase time, M_PData person) => !isGenPA
        || person.m_bIsPlayer && !person.PlannedAt(name).Any(other => other != time);

    goodsEnum[] condi_goodsK_Enum = [];

    public override void initAddKey()
    {
        base.initAddKey();
        condi_goodsK_Enum = KeysOf(condi_goodsK);
    }
}
