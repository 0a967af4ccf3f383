namespace Varnok;

/// <summary>Tells the player what a change of gear or arts was worth.</summary>
static class StrengthNews
{
    public static void Tell(M_PData person, int change)
    {
        if (change == 0) return;
        var whose = person.m_bIsPlayer ? "你" : person.getName();
        UIManage.GI().ShowCenterText($"{whose}的战力{(change > 0 ? "涨" : "掉")}了{Math.Abs(change)}");
    }

    /// <summary>Does something to a person and tells what it was worth.</summary>
    public static void Watch(M_PData person, Action deed)
    {
        var before = Calculate.getFT(person);
        deed();
        Tell(person, Calculate.getFT(person) - before);
    }
}
