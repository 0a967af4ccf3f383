namespace Varnok;

/// <summary>Tells the player what a change of gear or arts was worth.</summary>
static class StrengthNews
{
    public static void Tell(M_PData who, int change)
    {
        if (change != 0) UIManage.GI().ShowCenterText($"{(who.m_bIsPlayer ? "你的" : "该人物")}战斗力{(change > 0 ? "增加" : "减少")}了{Math.Abs(change)}");
    }

    /// <summary>Does something to a person and tells what it was worth.</summary>
    public static void Watch(M_PData person, Action deed)
    {
        var before = Calculate.getFT(person);
        deed();
        Tell(person, Calculate.getFT(person) - before);
    }
}
